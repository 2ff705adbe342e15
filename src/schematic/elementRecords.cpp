/*
 * Keeps one table that ties each kind of element to a flag and a function that makes it from its
 * attributes. elementRecordOf picks the entry by the tag at the start of a text, and the caller
 * can then use its maker. The entry for devices has a null maker, so that must be checked before a
 * call.
 */
#include "schematic/elementRecords.h"

#include "schematic/bus.h"
#include "schematic/busPort.h"
#include "schematic/ground.h"
#include "schematic/polyline.h"
#include "schematic/port.h"
#include "schematic/sArc.h"
#include "schematic/sCircle.h"
#include "schematic/sPolygon.h"
#include "schematic/sRect.h"
#include "schematic/sText.h"
#include "schematic/wire.h"
#include "schematic/wireLabel.h"

template <class element>
static std::unique_ptr<sElement> make(const QString& attributes) {
    return std::make_unique<element>(attributes);
}

std::span<const elementRecord> elementRecords() {
    using kind = schematicKind;
    // Static, since the returned span and the pointers from elementRecordOf refer to it after the
    // call.
    static constexpr elementRecord records[] = {
        {kind::wire, false, make<wire>},
        {kind::bus, false, make<bus>},
        {kind::port, true, make<port>},
        {kind::busPort, true, make<busPort>},
        {kind::device, false, nullptr},
        {kind::ground, false, make<ground>},
        {kind::polyline, true, make<polyline>},
        {kind::circle, true, make<sCircle>},
        {kind::arc, true, make<sArc>},
        {kind::polygon, true, make<sPolygon>},
        {kind::rect, true, make<sRect>},
        {kind::text, true, make<sText>},
        {kind::wireLabel, false, make<wireLabel>},
    };
    return records;
}

// The longest tag counts: "Busport" begins like "Bus".
const elementRecord* elementRecordOf(QStringView text) {
    const elementRecord* found = nullptr;
    for (const elementRecord& record : elementRecords()) {
        const auto tag = sElement::tag(record.kind);
        // Comparing sizes makes the result independent of the table's order. Without a match,
        // found stays null.
        if (text.startsWith(tag) && (!found || tag.size() > sElement::tag(found->kind).size())) found = &record;
    }
    return found;
}
