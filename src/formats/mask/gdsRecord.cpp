/*
 * Tells whether a record's text ends cleanly, and reads 8-byte reals that lie wholly within the
 * data.
 */
#include "formats/mask/gdsRecord.h"

#include "formats/mask/gds.h"

#include <algorithm>

bool gdsRecord::isText() const {
    const quint8* const end = data + size;
    return std::all_of(std::find(data, end, 0), end, [](quint8 c) { return c == 0; });
}

double gdsRecord::real8(int i) const { return 8 * i + 8 <= size ? gds::real8(data + 8 * i) : 0; }
