#include "formats/schematic/qucs.h"

#include "fileio/fileFailure.h"
#include "fileio/loadFile.h"
#include "fileio/textValues.h"
#include "formats/schematic/qucsRecords.h"
#include "formats/schematic/targetSheet.h"
#include "geometry/pointSum.h"
#include "netlist/files/spiceReader.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"
#include "setup/setup.h"

#include <QDir>
#include <QRegularExpression>

namespace {

// The y axis of the file points down.
QPoint readPoint(recordFields* fields) {
    const int x = fields->number();
    return {x, -fields->number()};
}

void readWire(sheet* target, recordFields fields) {
    const QPoint a = readPoint(&fields), b = readPoint(&fields);
    target->addWire({a, b});
    const QString net = fields.next();
    if (!net.isEmpty())
        target->addWireLabel({std::min(a.x(), b.x()), std::min(a.y(), b.y())})->addParameter("name", net);
}

// Symbols are mirrored at the level axis unless the file mirrors them itself, and then turned. The library has its
// amplifier the other way up, and so have the sheets that users have drawn with it.
strans readOrientation(recordFields* fields, bool isAmplifier) {
    const bool mirrored = (fields->number() == 1) != isAmplifier;
    const int quarters = fields->number();
    strans t;
    t.rotate((mirrored ? -90.0 : 90.0) * quarters);
    if (!mirrored) t.setMirror_x();
    return t;
}

// Values without a name belong to the device's parameters in their order; each is followed by whether it is shown. The
// look of the symbol is the last one also in older files, which have fewer values in front of it.
void readValues(sElement* device, recordFields fields, bool equations) {
    auto* placement = static_cast<componentPlacement*>(device);
    static const QStringList looks{"european", "US", "neutral", "polar", "normal", "Schottky", "Zener", "Varactor"};
    const bool missing = !device->getParameter("name").isEmpty() && !device->getParameter("lib").isEmpty();
    for (int i = missing ? 2 : 0; !fields.atEnd(); i++) {
        const QString value = fields.next();
        fields.next();
        const qsizetype equals = value.indexOf(u'=');
        if (i > 0 && fields.atEnd() && looks.contains(value))
            placement->addParameter("Symbol", value);
        else if (!equations)
            placement->addParameter(i, value);
        else if (equals > 0)
            placement->addParameter(value.left(equals), value.mid(equals + 1));
        else
            placement->addParameter("Export", value);
    }
}

// The library has a device for each number of nodes.
QString spiceBlock(recordFields fields) {
    for (int i = 0; i < 2; i++) fields.next();
    return "SPICE" + QString::number(fields.next().split(u',').size());
}

// Wherever links lead to.
bool liesIn(const QString& folder, const QFileInfo& file) {
    return file.canonicalFilePath().startsWith(QFileInfo(folder).canonicalFilePath() + '/');
}

// The netlist gets the text of the file, without what makes it a deck of its own. A schematic from somebody else must
// not take in files that lie elsewhere: it may go back to him. Simulators find them by their names.
void readSpiceFile(sElement* block, const QString& folder, errorreport* report) {
    static const QRegularExpression prefix("(^|,)_net"),
        end("^[ \\t]*\\.end[ \\t]*\\r?$",
            QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    block->addParameter("Ports", block->getParameter("Ports").replace(prefix, " ").trimmed());
    const QString file = block->getParameter("File");
    if (file.isEmpty()) return;
    const QFileInfo place(QDir(folder), file);
    const bool isElsewhere = place.isFile() && !liesIn(folder, place);
    QString text = ".include \"" + (isElsewhere ? place.absoluteFilePath() : file) + '"';
    try {
        if (isElsewhere) throw fileFailure(qucs::tr("A file outside of the schematic's folder is only named."));
        text = netListReader::decode(contentOf(place.filePath(), qucs::tr("Can not open File.")));
        if (spiceReader::hasTitle(text)) text = text.section(u'\n', 1);
    } catch (const fileFailure& failure) {
        report->addItem(failure.text, severity::error, file);
    }
    block->addParameter("Text", text.remove(end).trimmed());
}

void nameLeftOut(sheet* target, QPoint p, const QString& name) {
    target->addText(p, setup::wireColor, '(' + name + ')');
}

// What is switched off is open, or a short circuit between its pins. Those of a missing device are unknown: it stays.
bool leaveOut(sheet* target, componentPlacement* device, bool isShort) {
    if (isShort && device->isMissing()) return false;
    pointArray pins;
    if (const auto picture = isShort ? device->getSymbol() : nullptr)
        for (QPoint pin : picture->getPorts()) pins << device->onSheet(pin);
    if (pins.size() > 1) target->addWire(pins);
    nameLeftOut(target, sum(device->point, device->labelOffset), device->devicename);
    target->deleteElement(device);
    return true;
}

void readDevice(sheet* target, recordFields fields, const QString& folder, errorreport* report) {
    const QString type = fields.next(), kind = qucs::getSymbol(type, fields.rest().toString());
    const QString name = fields.next();
    const int state = fields.number() & 3;  // 4 is added where the name is hidden
    const bool isShort = state == 2, isOff = isShort || state == 0;
    const QPoint p = readPoint(&fields);
    if (kind == u"GND") {
        if (isOff)
            nameLeftOut(target, p, kind);
        else
            target->addGround(p);
        return;
    }
    const QPoint label = readPoint(&fields);
    const strans t = readOrientation(&fields, kind == u"OpAmp");
    QString library = QStringLiteral("qucs"), device = kind;
    if (kind == u"Lib") {
        library = fields.next();
        fields.next();
        device = fields.next();
        fields.next();
    }
    const bool isSpice = kind == u"SPICE";
    if (isSpice) device = spiceBlock(fields);
    sElement* placement = target->addPlacement(device, library, p, t);
    placement->addParameter("devicename", name);
    placement->setLabelOffset(label);
    if (!placement->isDevice()) return;
    if (isOff && leaveOut(target, static_cast<componentPlacement*>(placement), isShort)) return;
    readValues(placement, fields, kind == u"Eqn");
    if (isSpice && !placement->getParameter("Ports").isEmpty()) readSpiceFile(placement, folder, report);
}

}  // namespace

// The first row that fits counts.
QString qucs::getSymbol(const QString& type, const QString& rest) {
    static constexpr struct {
        const char *type, *contains, *symbol;
    } rows[] = {{"R", "european", "R"},
                {"R", "", "R_US"},
                {"C", "neutral", "C"},
                {"C", "", "C_polar"},
                {"Diode", "Schottky", "Schottky"},
                {"Diode", "Zener", "Zener"},
                {"Diode", "Varactor", "Varactor"},
                {"BJT", "\"npn\"", "BJT_npn"},
                {"BJT", "\"pnp\"", "BJT_pnp"},
                {"_BJT", "\"npn\"", "_BJT_npn"},
                {"_BJT", "\"pnp\"", "_BJT_pnp"},
                {"MOSFET", "\"nfet\"", "nMOSFET"},
                {"MOSFET", "\"pfet\"", "pMOSFET"},
                {"_MOSFET", "\"nfet\"", "n_MOSFET"},
                {"_MOSFET", "\"pfet\"", "p_MOSFET"},
                {"JFET", "\"nfet\"", "nJFET"},
                {"JFET", "\"pfet\"", "pJFET"},
                {"SpicePar", "", "Eqn"},
                // Sheets from before these were in the library have them without their values, under the names of the
                // file. There, they stay missing.
                {"Tr", "", "Transformer"},
                {"DCFeed", "", "DC_Feed"},
                {"DCBlock", "", "DC_Block"},
                {"Pac", "", "PowerSource"},
                {".SP", "", ".SParameter"}};
    for (const auto& row : rows)
        if (type == QLatin1StringView(row.type) && rest.contains(QLatin1StringView(row.contains))) return row.symbol;
    return type;
}

fileResult qucs::open(schematicDesign* design, const QString& fileName) {
    return loadFile(tr("Open of MWX-File"), fileName, [&](errorreport* report) {
        const QString text = netListReader::decode(contentOf(fileName, tr("Can not open File.")));
        sheet* target = sheetForFile(design, fileName);
        eachRecord(section(text, u"<Wire", u"</Wire"), [&](recordFields f) { readWire(target, f); });
        const QString folder = QFileInfo(fileName).path();
        eachRecord(section(text, u"<Components", u"</Components>"),
                   [&](recordFields f) { readDevice(target, f, folder, report); });
        design->bindBlocks();
    });
}
