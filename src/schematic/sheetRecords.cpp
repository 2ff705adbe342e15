/*
 * Turns a sheet into its text record and back. Reading first takes out the component that the
 * sheet stands for, or makes a deleted one again, and only then sorts the other records by kind
 * and adds their elements, so that a placement can find that component. Writing puts the elements
 * first and the component last; read() searches for its tags, so the order does not matter. The
 * last two functions go over the same elements to hash the content and to name the internal
 * components in use.
 */
#include "components/component.h"
#include "components/components.h"
#include "components/designFolder.h"
#include "schematic/componentPlacement.h"
#include "schematic/elementRecords.h"
#include "schematic/ground.h"
#include "schematic/sheet.h"

#include <QTextStream>

#include <vector>

namespace {

const QString deletedTag = QStringLiteral("<DeletedComponent ");

struct foundRecord {
    QString attributes, content;
};

// The records of a text by their kind, in one pass. Values are escaped: a bracket ends the lines of a component.
std::vector<QList<foundRecord>> collect(QStringView text) {
    std::vector<QList<foundRecord>> records(elementRecords().size());
    for (qsizetype start = text.indexOf(u'<'); start >= 0;) {
        // Without a closing bracket next becomes -1: the unfinished record is dropped by the test
        // below and the scan ends. With the brackets at 10 and 20 and a tag of 4 characters, from
        // is 15 and the attributes are the characters 15 to 19.
        const qsizetype close = text.indexOf(u'>', start), next = close < 0 ? -1 : text.indexOf(u'<', close);
        if (const elementRecord* record = elementRecordOf(text.mid(start + 1)); record && close >= 0) {
            const qsizetype from = start + 1 + sElement::tag(record->kind).size();
            const QStringView content = next < 0 ? text.mid(close + 1) : text.mid(close + 1, next - close - 1);
            // The lists have the order of the table, so the distance from its start is the index;
            // read() goes back from index to record the same way.
            records[record - elementRecords().data()].append(
                {text.mid(from, close - from).trimmed().toString(), content.trimmed().toString()});
        }
        start = next;
    }
    return records;
}

}  // namespace

void sheet::read(QString text) {
    const QString opening = QStringLiteral("<SubComponent"), closing = QStringLiteral("</SubComponent>");
    // The component that the sheet stands for comes first: the sheet may place it.
    if (const qsizetype start = text.indexOf(opening + ' '); start >= 0) {
        const qsizetype end = text.indexOf(closing, start), close = text.indexOf(u'>', start);
        const qsizetype from = start + opening.size(), bodyEnd = end < 0 ? text.size() : end;
        removeComponent();
        // Always a new one: another open schematic may have a component of the same name.
        subComponent = components::addComponent(
            sElement::getString(text.mid(from, close < 0 ? -1 : close - from).trimmed()), components::internalLibrary);
        if (close >= 0) subComponent->readComponent(text.mid(close + 1, bodyEnd - close - 1).trimmed());
        if (const designFolder* const file = designFolder::current()) {
            const QWriteLocker change(&component::lock);
            subComponent->origin.folder = file->folder();
        }
        // The record is cut out, or collect() would take the component's own lines for elements of
        // the sheet. Without an end tag, everything from its start goes.
        text.remove(start, end < 0 ? text.size() : end + closing.size() - start);
    }
    // So does one that was deleted: made again, it is the same.
    if (const qsizetype start = text.indexOf(deletedTag); start >= 0) {
        const qsizetype from = start + deletedTag.size();
        // The fields stand in the order that saveMWX() writes: name, component text, former
        // library. split() gives at least one, and value() below gives an empty string where the
        // second is missing.
        const QStringList fields = text.mid(from, text.indexOf(u'>', from) - from).split(u' ');
        removeComponent();
        subComponent = components::addComponent(sElement::getString(fields[0]), components::internalLibrary);
        subComponent->readComponent(sElement::getString(fields.value(1)));
        subComponent->setLibrary(components::deletedLibrary);
        const QWriteLocker change(&component::lock);
        if (fields.size() > 2)
            subComponent->origin.formerLibrary = sElement::getString(fields[2]);  // some files lack it
    }
    const std::vector<QList<foundRecord>> records = collect(text);
    for (std::size_t i = 0; i < records.size(); i++)
        for (const foundRecord& found : records[i])
            if (const auto& record = elementRecords()[i]; record.read)
                addElement(record.read(found.attributes));
            else if (found.attributes.endsWith(" ground devices"))  // once a component, each with a net of its own
                addElement(std::make_unique<ground>(found.attributes));
            else
                addElement(std::make_unique<componentPlacement>(found.attributes, found.content));
}

void sheet::saveMWX(QTextStream* stream) const {
    *stream << "<Sheet " << sElement::putSigns(sheetName, nameSigns) << ">\n";
    for (const sElement* e : elements()) *stream << e->write();
    if (isBlock()) {
        QString block = subComponent->writeComponent();
        // The last end tag is the outer one. Eleven characters are that tag without its closing
        // bracket, which stays in place behind the new name.
        const qsizetype end = block.lastIndexOf("</Component>");
        block.replace(end, 11, "</SubComponent");
        *stream << block.replace(0, 2, "\n<Sub");
    } else if (subComponent) {
        *stream << deletedTag << sElement::putString(subComponent->getName()) << ' '
                << sElement::putString(subComponent->writeComponent()) << ' '
                << sElement::putString(subComponent->getLibraryBase()) << ">\n";
    }
    *stream << "</Sheet>\n";
}

// The netlist texts of its block follow from the sheets.
std::size_t sheet::state() const {
    QString text = sheetName + '\n';
    for (const sElement* e : elements()) text += e->write();
    if (!subComponent) return qHash(text);
    QReadLocker guard(&component::lock);
    // Copied under the lock, so that the netlists and models can be cleared and the rest hashed
    // without touching the component that other threads use.
    component block = *subComponent;
    guard.unlock();
    block.netlists.clear();
    block.models.clear();
    return qHashMulti(0, text, block.library, block.writeComponent());
}

QStringList sheet::dependInternals() const {
    QStringList names;
    for (const sElement* e : elements()) {
        const component* c = e->isDevice() ? static_cast<const componentPlacement*>(e)->comp : nullptr;
        if (c && c->getLibrary() == components::internalLibrary) names += c->getName();
    }
    return names;
}
