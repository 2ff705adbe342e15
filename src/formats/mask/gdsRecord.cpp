#include "formats/mask/gdsRecord.h"

#include "formats/mask/gds.h"

double gdsRecord::real8(int i) const { return 8 * i + 8 <= size ? gds::real8(data + 8 * i) : 0; }
