/*
 * Turns a component into a block of tagged sections and reads such a block back into the fields.
 * Writing goes through section() and held(), reading through blockReader and released(), and the
 * two sides must stay in step: what one escapes the other has to restore. Sections are looked up
 * by kind, so their order in the text doesn't matter. The public methods take component::lock,
 * while read() and addParameters() count on the caller holding it for writing.
 */
#include "components/component.h"

#include "schematic/sElement.h"
#include "schematic/symbol.h"

#include <QRegularExpression>

#include <cmath>

namespace {

// Texts stand in a block as they are. Only what would open or end a section there, or the file around it, gives up its
// bracket.
const QString tag = QStringLiteral(
    "/?(Component|SubComponent|RenamedComponent|Sheet|Description|Parameter|RenamedParameter|Razive|Prefix|Label|"
    "Symbol|Offsetlabel|"
    "Netlist|Model|Extraction|Schematic|MaskwerkSchematic)");

// Ampersands go first, or the "&lt;" made for a bracket would be escaped a second time. "<Label"
// becomes "&lt;Label", and a text that already says "&lt;Label" becomes "&amp;lt;Label", so both
// come back as they were. The names match as beginnings, so "<Labels" is escaped too.
QString held(QString text) {
    static const QRegularExpression bracket("<(?=" + tag + ')'), likeHeld("&(?=(amp;)*lt;" + tag + ')');
    return text.replace(likeHeld, QStringLiteral("&amp;")).replace(bracket, QStringLiteral("&lt;"));
}

// Undoes held() in reverse order. With ampersands first, "&amp;lt;Label" would turn into
// "&lt;Label" and then wrongly into "<Label".
QString released(QString text) {
    static const QRegularExpression bracket("&lt;(?=" + tag + ')'), likeHeld("&amp;(?=(amp;)*lt;" + tag + ')');
    return text.replace(bracket, QStringLiteral("<")).replace(likeHeld, QStringLiteral("&"));
}

QString section(const QString& tag, const QString& header, const QString& text) {
    return '<' + tag + (header.isEmpty() ? QString() : ' ' + held(header)) + ">\n" + held(text) + "\n</" + tag + ">\n";
}

// The sections of a block, found by their opening text wherever they stand.
class blockReader {
 public:
    // Only a reference to the text is kept, so the text must outlive the reader.
    explicit blockReader(const QString& text) : text(text) {}

    // The next tag of a kind, from the start of the text when another kind was asked for before.
    bool nextTag(const QString& tag) {
        if (tag != current) pos = 0;
        current = tag;
        // A position of -1 means that this kind is used up, which ends the while loops in read().
        // It also follows a tag without its closing bracket, so that one is still reported once.
        const qsizetype start = pos < 0 ? -1 : text.indexOf('<' + tag, pos);
        if (start < 0) return false;
        pos = text.indexOf(u'>', start);
        isWhole = isWhole && pos >= 0;
        // For "<Prefix _>" at 0, from is 7 and the bracket is at 9, so the header is " _", trimmed
        // to "_".
        const qsizetype from = start + 1 + tag.size();
        header = text.mid(from, pos < 0 ? -1 : pos - from).trimmed();
        return true;
    }

    // The same with the text up to the end tag, or to the end when there is none. The line feed in front of an end tag
    // belongs to the tag.
    bool next(const QString& tag) {
        if (!nextTag(tag)) return false;
        const qsizetype close = pos;
        value.clear();
        if (close < 0) return true;
        pos = text.indexOf("</" + tag + '>', close);
        isWhole = isWhole && pos >= 0;
        // In "<Label>\nab\n</Label>" the bracket is at 6 and the end tag at 11, so three
        // characters from 7 are taken and trimmed to "ab". Without the test, an end tag right
        // behind the bracket would give a length of -1, which means the whole rest to mid().
        if (pos < 0)
            value = text.mid(close + 1).trimmed();
        else if (pos > close + 2)
            value = text.mid(close + 1, pos - close - 2).trimmed();
        return true;
    }

    QString header, value;
    bool isWhole = true;  // whatever was found has its end

 private:
    const QString& text;
    QString current;
    qsizetype pos = 0;
};

double angleOf(const QString& word) {
    const double angle = word.toDouble();
    return std::isfinite(angle) ? angle : 0;
}

}  // namespace

QString component::writeParameter() const {
    QString text;
    for (const componentParameter& parameter : getParameters()) text += parameter.write() + '\n';
    return text;
}

QString component::writeComponent() const {
    const QString parameterText = writeParameter();
    QReadLocker guard(&lock);
    QString text = "\n<Component " + sElement::putString(name) + ">\n";
    text += section("Description", {}, description);
    // Parameters go out unescaped and are read that way, since their definitions are in brackets
    // themselves.
    text += "<Parameter>\n" + parameterText + "\n</Parameter>\n";
    for (const auto& [before, now] : renamedParameters.asKeyValueRange())
        text += "<RenamedParameter " + sElement::putString(before) + ' ' + sElement::putString(now) + ">\n";
    text += section("Razive", {}, razive);
    text += "<Prefix " + sElement::putString(prefix) + ">\n";
    text += section("Label", {}, label);
    text += schematicSymbol ? schematicSymbol->writeSymbol() : QStringLiteral("<Symbol>\n\n</Symbol>\n");
    for (auto i = labelOffsets.begin(); i != labelOffsets.end(); ++i)
        if (!i->isNull()) text += QStringLiteral("<Offsetlabel %1 %2 %3>\n").arg(i.key()).arg(i->x()).arg(i->y());
    for (auto i = netlists.begin(); i != netlists.end(); ++i) text += section("Netlist", i.key(), *i);
    for (auto i = models.begin(); i != models.end(); ++i) text += section("Model", i.key(), *i);
    if (!extractionMethod.isEmpty())
        text += "<Extraction " + held(extractionMethod) + ">\n" +
                section("ExtractionParameter", {}, extractionParameter) +
                section("ExtractionDeviceParameter", {}, extractionDeviceParameter) + "</Extraction>\n";
    // The view comes first and the formats behind it, as read() takes the first word for the view.
    // Formats without a view aren't written.
    if (!schematicView.isEmpty()) {
        QString words;
        for (const QString& word : QStringList(schematicView) + ownFormats) words += ' ' + sElement::putString(word);
        text += "<Schematic" + words + ">\n";
    }
    return text + "</Component>\n\n";
}

bool component::readComponent(const QString& text) {
    QWriteLocker guard(&lock);
    return read(text);
}

void component::readParameter(const QString& text, bool clear) {
    QWriteLocker guard(&lock);
    if (clear) parameters.clear();
    addParameters(text);
}

// A field whose section is absent keeps its value, and entries of the maps are added or replaced
// but not removed. A false result means that some tag or section had no end; what was found has
// been taken over even then.
bool component::read(const QString& text) {
    blockReader block(text);
    while (block.nextTag("Offsetlabel"))
        if (const QStringList words = block.header.split(u' ', Qt::SkipEmptyParts); words.size() > 2)
            labelOffsets[angleOf(words[0])] = QPoint(words[1].toInt(), words[2].toInt());
    while (block.next("Model")) models[released(block.header)] = released(block.value);
    while (block.next("Netlist")) netlists[released(block.header)] = released(block.value);
    // The symbol gets its text as it stands, just as writeSymbol() is written without held().
    if (block.next("Symbol")) schematicSymbol = std::make_shared<symbol>(block.header, block.value);
    if (block.next("Label")) label = released(block.value);
    if (block.next("Razive")) razive = released(block.value);
    // Old parameters must go first: addParameters() skips names that are already there, so their
    // old definitions would win.
    if (block.next("Parameter")) {
        parameters.clear();
        addParameters(block.value);
    }
    while (block.nextTag("RenamedParameter"))
        if (const QStringList words = block.header.split(u' ', Qt::SkipEmptyParts); words.size() > 1)
            renamedParameters[sElement::getString(words[0])] = sElement::getString(words[1]);
    if (block.nextTag("Prefix")) prefix = sElement::getString(block.header);
    if (block.nextTag("Schematic")) {
        ownFormats = block.header.split(u' ', Qt::SkipEmptyParts);
        for (QString& word : ownFormats) word = sElement::getString(word);
        schematicView = ownFormats.isEmpty() ? QString() : ownFormats.takeFirst();
    }
    if (block.next("Description")) description = released(block.value);
    // Inside an extraction, a missing section empties its field. Without the extraction tag all
    // three fields stay as they are.
    if (block.nextTag("Extraction")) {
        extractionMethod = released(block.header);
        extractionParameter = block.next("ExtractionParameter") ? released(block.value) : QString();
        extractionDeviceParameter = block.next("ExtractionDeviceParameter") ? released(block.value) : QString();
    }
    return block.isWhole;
}

// Where the next definition begins. Files may have brackets in the values of options, too.
static qsizetype nextDefinition(const QString& text, qsizetype from) {
    // An equals sign starts a value that lasts to the end of the line. In "a=<b>\n<string lib>"
    // the first bracket is passed over and the second one returned.
    bool isOption = false;
    for (qsizetype i = from; i < text.size(); i++) {
        if (text[i] == u'<' && !isOption) return i;
        if (text[i] == u'=') isOption = true;
        if (text[i] == u'\n') isOption = false;
    }
    return -1;
}

// Definitions in brackets, their options behind them. The first definition of a name counts.
void component::addParameters(const QString& text) {
    if (text.size() < 3) return;
    for (qsizetype open = text.indexOf(u'<'); open >= 0;) {
        const qsizetype close = text.indexOf(u'>', open);
        // A definition that is cut off ends the reading, and those before it stay.
        if (close < 0) return;
        const qsizetype next = nextDefinition(text, close);
        const QString definition = text.mid(open + 1, close - open - 1);
        const QStringList words = definition.split(u' ', Qt::SkipEmptyParts);
        const QString wanted = words.size() < 2 ? QString() : sElement::getString(words[1]);
        // "<string a>" is compared by its second word, "a". A repeated one is dropped together
        // with its options, while a definition of fewer than two words has no name to compare and
        // is kept.
        if (words.size() < 2 ||
            std::ranges::none_of(parameters, [&](const componentParameter& p) { return p.name == wanted; }))
            parameters.append({definition, text.mid(close + 1, next < 0 ? -1 : next - close - 1)});
        open = next;
    }
}
