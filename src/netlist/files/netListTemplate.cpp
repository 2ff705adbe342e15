/*
 * Carries out the commands in netlist templates and in the texts of components. expandTemplate()
 * takes one text through expansion::run(): first the directives that set signs and ground, then
 * the lists of names, the inserted devices and models, and last the conditions. fillIn() and
 * expandPins() replace single commands by names, pins or node numbers. All of them draw on a room
 * for growth that is kept per thread and shared by nested netListGeneration objects; what doesn't
 * fit stays unexpanded and is told by addLoss().
 */
#include "netlist/files/netListTemplate.h"

#include "components/component.h"
#include "netlist/files/circuitNames.h"
#include "netlist/files/netListGroups.h"
#include "netlist/files/simulatorNames.h"
#include "netlist/netList.h"
#include "netlist/pinNames.h"
#include "setup/errorreport.h"
#include "setup/oneLine.h"
#include "setup/setup.h"

#include <QCoreApplication>

#include <cstdio>
#include <optional>
#include <vector>

namespace {

// Stands in names behind what could begin a command, until the text is done.
constexpr QChar inertMark(0xffff);

// What one generation has in common. holders counts the netListGeneration objects alive, and the
// first of them starts all of this anew. room shrinks with each fits() that succeeds and grows
// with each addDevice(). isCut remembers that some command was not carried out, missed what had no
// text.
struct generation {
    int holders = 0;
    qsizetype room = netListGeneration::spareRoom;
    bool isCut = false;
    QStringList missed;
    circuitNames circuits;
    commonPinOrder pinOrder;
};
// One for each thread, so generations that run side by side don't use up each other's room.
thread_local generation current;

class expansion {
    using getter = QString (netListSource::*)(const QString& format, const netListChars&);

 public:
    expansion(QString text, netListChars chars, netListSource& source, bool isOfDevices)
        : text(text), chars(chars), source(source), isOfDevices(isOfDevices) {}

    QString run();

 private:
    void setSign(const char* word, QString netListChars::*sign, const char* message);
    void setGround();
    void replaceDirective(const QString& word, const std::function<void(const QString&)>& apply);
    QString repeated(const QString& argument, const QStringList& names, const QStringList& nameWords) const;
    void list(const char* word, netListSource::names which, const char* nameWord, const char* otherWord);
    void insertTexts();
    void conditions(const char* word, bool wanted);

    bool hasGroups() const { return !chars.parameterStartChar.isEmpty() && !chars.parameterEndChar.isEmpty(); }
    // With the sign "$", a net called "$nodeNum" gets the mark behind its "$", so that no later
    // step takes the name for a command. run() removes the marks at the end.
    QString inert(QString name) const { return name.replace(chars.commandChar, chars.commandChar + inertMark); }

    // A template itself may ask for all that a design holds.
    bool fits(qsizetype length) const { return !isOfDevices || netListGeneration::fits(length); }

    QString text;
    netListChars chars;
    netListSource& source;
    const bool isOfDevices;
};

// The commands whose argument ends at the next end string. They are taken one by one from the start of the text, since
// each may change the signs of the next one.
void expansion::replaceDirective(const QString& word, const std::function<void(const QString&)>& apply) {
    while (!chars.parameterEndChar.isEmpty()) {
        const QString key = chars.opening(word);
        const qsizetype pos = text.indexOf(key);
        if (pos < 0) return;
        // What stands behind it moves each time.
        if (!fits((text.size() - pos) / 64)) return;
        const qsizetype argument = pos + key.size();
        // The search begins at pos, not at the argument, so that an end string within the opening
        // shows up as well. In that case, or without an end string, the argument is all the rest
        // of the text, but only the opening is removed. The text gets shorter either way, which
        // lets the loop come to its end.
        qsizetype end = text.indexOf(chars.parameterEndChar, pos);
        const bool open = end < argument;
        if (open) end = argument;
        // Worked out before apply(), which may change the end string: "$parameterEndChar(])" is
        // still closed by ")", and "]" counts from the next command on.
        const qsizetype behind = open ? argument : end + chars.parameterEndChar.size();
        apply(text.mid(argument, open ? -1 : end - argument).trimmed());
        text.remove(pos, behind - pos);
    }
}

void expansion::setSign(const char* word, QString netListChars::*sign, const char* message) {
    replaceDirective(word, [&](const QString& value) {
        const netListChars before = chars;
        chars.*sign = value;
        // Outside a sheet, a value that leaves no start or end string, or makes the two equal, is
        // taken back: the groups of the later steps could not be told apart. A sheet may set such
        // signs; the steps that need groups then return at once.
        if (!source.isSheet() && (!hasGroups() || chars.parameterStartChar == chars.parameterEndChar)) chars = before;
        if (setup::debug) std::printf("%s char to \"%s\" \n", message, qPrintable(value));
    });
}

void expansion::setGround() {
    replaceDirective("groundnode", [this](const QString& name) {
        source.nameGround(name);
        if (setup::debug) std::printf("set ground node to \"%s\"\n", qPrintable(name));
    });
}

// An item for each name, which stands in it behind either word. What follows the separator comes between the items.
QString expansion::repeated(const QString& argument, const QStringList& names, const QStringList& nameWords) const {
    const qsizetype separator =
        chars.parameterSeparationChar.isEmpty() ? -1 : argument.indexOf(chars.parameterSeparationChar);
    // Without a separator, left(-1) gives the whole argument. "$portname;, " with the ports A and
    // B has the item "$portname" and ", " in between, which makes "A, B" if their words are the
    // same as their names.
    const QString item = argument.left(separator), pin = chars.opening("node");
    const QString between = separator < 0 ? QString() : argument.mid(separator + chars.parameterSeparationChar.size());
    const QString numberCommand = chars.commandChar + "nodeNum";
    QStringList copies;
    for (const QString& name : names) {
        QString copy = item;
        for (const QString& word : nameWords) {
            const QString command = chars.commandChar + word;
            // Has to come before the general replacement, which would put the word of the name in
            // here, too.
            copy.replace(pin + command, pin + inert(name));  // pins are asked for by their names
            copy.replace(command, inert(source.getWord(name)));
        }
        if (copy.contains(numberCommand)) copy.replace(numberCommand, QString::number(source.getNumber(name)));
        copies += copy;
    }
    return copies.join(between);
}

// One copy of the command's text for each name, in the order of their letters' codes.
void expansion::list(const char* word, netListSource::names which, const char* nameWord, const char* otherWord) {
    const QString key = chars.opening(word);
    qsizetype pos = text.indexOf(key);
    if (pos < 0 || !hasGroups()) return;
    QStringList names = source.getNames(which);
    // Nodes keep their names as they are; only those of ports are trimmed and made unique.
    if (which != netListSource::nodes) {
        for (QString& name : names) name = name.trimmed();
        names.removeAll({});  // a port without a name connects nothing
        names.removeDuplicates();
    }
    names.sort();
    // An upper estimate, as if each command sign in the item became a name. Three names of 6
    // letters in all and the item "$nodename," ask for 3 * (10 + 1) + 6 * 1 = 39.
    const auto mayRepeat = [&, nameLength = names.join(QString()).size()](QStringView item) {
        return fits(names.size() * (item.size() + 1) + nameLength * item.count(chars.commandChar));
    };
    // Refers to text, as the views below do. Therefore the result grows in done, and text is only
    // replaced behind the loop.
    netListGroups groups(text, word, chars);
    QString done, argument, copies;
    qsizetype from = 0;
    for (; pos >= 0; pos = text.indexOf(key, from)) {
        const qsizetype begin = pos + key.size(), end = groups.closing(pos);
        const QStringView here = QStringView(text).mid(begin, std::max<qsizetype>(0, end - begin));
        // Only the opening is copied and the search goes on right behind it. In "$nodes($nodes(a)"
        // the first command is never closed and stays, but the second one is still found and
        // carried out.
        if (end < 1 || !mayRepeat(here)) {
            done += QStringView(text).mid(from, begin - from);
            from = begin;
            continue;
        }
        // The names are the same throughout the loop, so equal arguments in a row share their
        // copies.
        if (copies.isNull() || here != argument)
            copies = repeated(argument = here.toString(), names, {nameWord, otherWord});
        done += QStringView(text).mid(from, pos - from);
        done += copies;
        // The search goes on behind the command: its copies are not looked through for the same
        // word again.
        from = end + chars.parameterEndChar.size();
    }
    text = done += QStringView(text).mid(from);
}

// The lines of devices and their models. What comes in isn't searched, and these texts can't ask for others of their
// kind: such a command is empty on a sheet, and stays in a netlist.
void expansion::insertTexts() {
    if (!hasGroups()) return;
    struct {
        QString key;
        getter get;
        const char* message;
        qsizetype pos;
    } commands[] = {{chars.opening("netlist"), &netListSource::getDevices, "netlist", 0},
                    {chars.opening("model"), &netListSource::getModels, "models", 0}};
    for (auto& command : commands) command.pos = text.indexOf(command.key);
    QString done;
    qsizetype from = 0;
    for (;;) {
        // As an unsigned number, -1 is the greatest of all. A command that doesn't occur thus
        // comes last, and next.pos is negative only when neither is left.
        auto& next = *std::ranges::min_element(commands, {}, [](const auto& c) { return std::size_t(c.pos); });
        const qsizetype begin = next.pos + next.key.size(), end = text.indexOf(chars.parameterEndChar, begin);
        if (next.pos < 0 || end < 0) break;
        // A text of a component doesn't get its command carried out in either case below, so
        // addLoss() has to tell.
        current.isCut |= isOfDevices;
        if (isOfDevices && !source.isSheet()) {
            next.pos = text.indexOf(next.key, begin);
            continue;
        }
        const QString format = text.mid(begin, end - begin);
        done += QStringView(text).mid(from, next.pos - from);
        const QString inserted = isOfDevices ? QString() : (source.*next.get)(format, chars);
        done += inserted;
        if (setup::debug) std::printf("%s \"%s\" includes\n", next.message, qPrintable(format));
        from = end + chars.parameterEndChar.size();
        // The same command right behind an empty text is not seen.
        const qsizetype hidden = std::max<qsizetype>(0, chars.parameterEndChar.size() - inserted.size());
        // Places further on stay valid, since text itself doesn't change. With the end string ")"
        // and nothing inserted, hidden is 1: a command of the same word exactly at from is passed
        // over and remains as text, while one of the other word is still taken there.
        for (auto& command : commands)
            if (command.pos >= 0 && command.pos < from + hidden)
                command.pos = text.indexOf(command.key, &command == &next ? from + hidden : from);
    }
    text = done += QStringView(text).mid(from);
}

// The text behind the first separator stays or goes. What stays is looked through as well.
void expansion::conditions(const char* word, bool wanted) {
    if (!hasGroups()) return;
    const QString key = chars.opening(word), separator = chars.parameterSeparationChar;
    const qsizetype endSize = chars.parameterEndChar.size();
    netListGroups groups(text, word, chars);
    // The innermost one is at the back, so the ends get smaller towards it. For
    // "$notEmpty(x;a$notEmpty(;b)c)" the outer text stays and its end is put here, "a" is copied,
    // the inner command is dropped whole, and "c" follows: "ac".
    std::vector<qsizetype> ends;  // of the texts that stay and are being looked through
    QString done;
    qsizetype from = 0, search = 0;
    for (;;) {
        const qsizetype pos = text.indexOf(key, search);
        if (pos < 0) break;
        // Kept texts that end before this command are finished first: their remainder is copied
        // and their end string left out.
        while (!ends.empty() && ends.back() <= pos) {
            done += QStringView(text).mid(from, ends.back() - from);
            from = ends.back() + endSize;
            ends.pop_back();
        }
        if (pos < from) {  // signs that overlap
            search = from;
            continue;
        }
        const qsizetype begin = pos + key.size(), end = groups.closing(pos);
        // Not closed: from stays where it is, so the opening is copied later like plain text.
        if (end < 1) {
            search = pos + 1;
            continue;
        }
        done += QStringView(text).mid(from, pos - from);
        const QStringView argument = QStringView(text).mid(begin, end - begin);
        const qsizetype split = argument.indexOf(separator);
        // A split above 0 means that something stands before the separator, which "notEmpty" asks
        // for and "empty" forbids. Without a separator the whole command goes.
        if (split >= 0 && (split > 0) == wanted) {
            from = begin + split + separator.size();
            ends.push_back(end);
            search = wanted ? from + 1 : from;  // a condition at the very start of such a text stays
        } else {
            from = search = end + endSize;
        }
    }
    // Texts that were still open at the last command, from the inside out.
    for (; !ends.empty(); ends.pop_back()) {
        done += QStringView(text).mid(from, ends.back() - from);
        from = ends.back() + endSize;
    }
    text = done += QStringView(text).mid(from);
}

// The order matters. Signs come first, as all later steps search with them, and the ground is
// named before any names are fetched. Conditions come last, when lists and insertions have shown
// what is empty, and they also look through the lines of devices that were inserted. The marks
// have to stay until then.
QString expansion::run() {
    setSign("commandChar", &netListChars::commandChar, "command");
    setSign("parameterStartChar", &netListChars::parameterStartChar, "start");
    setSign("parameterEndChar", &netListChars::parameterEndChar, "end");
    setSign("parameterSeparationChar", &netListChars::parameterSeparationChar, "sep");
    if (source.isSheet()) fillIn(text, chars.commandChar + "sheetname", inert(netListWord(source.getSheetname())));
    setGround();
    list("nodes", netListSource::nodes, "nodename", "nodeName");
    list("ports", netListSource::ports, "portname", "portName");
    list("allports", netListSource::allports, "portname", "portName");
    list("globalports", netListSource::globalports, "portname", "portName");
    insertTexts();
    conditions("notEmpty", true);
    conditions("empty", false);
    return text.remove(inertMark);
}

}  // namespace

// If a caller already holds a generation, own joins it and shares its room; otherwise it starts a
// new one that lasts for this text. The signs are a copy, so directives in the text don't change
// those of the caller.
QString expandTemplate(QString text, netListChars chars, netListSource& source, bool isOfDevices) {
    const netListGeneration own;
    return expansion(text, chars, source, isOfDevices).run();
}

// Short names always fit in, since they can't grow.
static bool mayInsert(const QString& name, qsizetype count) {
    return name.size() <= 64 || netListGeneration::fits(count * name.size());
}

// All or nothing: a name of 100 letters for three commands asks for 300 at once, and if that
// doesn't fit, all three stay in the text.
void fillIn(QString& text, const QString& command, const QString& name) {
    if (const qsizetype count = text.count(command); count > 0 && mayInsert(name, count))
        text.replace(command, oneLine(name));
}

// The command's argument ends at the first end string, unless the device has a pin "D(0)".
static QString expandPins(const QString& text, const netListChars& chars, const char* word, const netListDevice& device,
                          const std::function<QString(const QString&)>& replacement) {
    const QString key = chars.opening(word);
    qsizetype pos = text.indexOf(key);
    if (pos < 0 || chars.parameterStartChar.isEmpty() || chars.parameterEndChar.isEmpty()) return text;
    QStringList withEnd;
    for (const netListDeviceConnection& pin : device.connections)
        if (pin.name.contains(chars.parameterEndChar)) withEnd += pin.name;
    QString done;
    qsizetype from = 0;
    for (; pos >= 0; pos = text.indexOf(key, from)) {
        const qsizetype begin = pos + key.size();
        qsizetype end = text.indexOf(chars.parameterEndChar, begin);
        // For the pin "D(0)" the first end string in "$node(D(0))" would give "D(0". The text goes
        // on with "D(0))", so the end moves to 4 behind begin. Of several such pins the longest
        // one wins.
        for (const QString& pin : std::as_const(withEnd))
            if (QStringView(text).mid(begin).startsWith(pin + chars.parameterEndChar))
                end = std::max(end, begin + pin.size());
        done += QStringView(text).mid(from, pos - from);
        // Without an end string the rest of the text is the argument, but only the opening is
        // replaced.
        const QString name = replacement(text.mid(begin, end < 0 ? -1 : end - begin).trimmed());
        const qsizetype behind = end < 0 ? begin : end + chars.parameterEndChar.size();
        done += mayInsert(name, 1) ? name : text.mid(pos, behind - pos);
        from = behind;
    }
    return done += QStringView(text).mid(from);
}

// A text may ask for a pin by the word that a list of ports made of its name, and a search may have other names for
// those of the component.
static int nodeAt(const netListDevice& device, const QString& pin) {
    // The exact name goes first, then its word: "CLK_IN" finds a pin "CLK IN". If two pins share a
    // word, the first connection counts.
    if (const int node = device.getNode(pin); node >= 0) return node;
    for (const netListDeviceConnection& c : device.connections)
        if (netListWord(c.name) == pin) return c.node;
    if (!device.isExtracted || !device.libcomponent) return -1;
    // Read by place: the entries of this list have to stand in the order of the device's
    // connections.
    const qsizetype place = pinsLike(device.getConnectionNames(), device.libcomponent->getPortnames()).indexOf(pin);
    return place < 0 ? -1 : device.connections[place].node;
}

QString expandPins(const QString& text, const netListChars& chars, const netListDevice& device, const netList& netlist,
                   simulatorNames* open) {
    // One made-up node for each open pin, so that a text that names the pin twice gets the same
    // node both times.
    QHash<QString, QString> openPins;
    const auto mayLack = [&](const QString& pin) {
        // A text that tests this pin can do without it. The pin must then stay empty, as a made-up
        // node would turn the test round.
        const QString command = chars.opening("node") + pin;
        return text.contains(chars.opening("notEmpty") + command) || text.contains(chars.opening("empty") + command);
    };
    const QString named = expandPins(text, chars, "node", device, [&](const QString& pin) {
        if (const int node = nodeAt(device, pin); node >= 0) return netlist.getNodeWord(netlist.getNodeName(node));
        if (!open || !device.libcomponent || !device.libcomponent->getPortnames().contains(pin) || mayLack(pin))
            return QString();
        QString& name = openPins[pin];
        if (name.isEmpty()) name = open->openNode();
        return name;
    });
    return expandPins(named, chars, "nodeNum", device, [&](const QString& pin) {
        // A pin without a node has an empty number here; no open node is made up for it.
        const int node = nodeAt(device, pin);
        return node < 0 ? QString() : QString::number(node);
    });
}

netListGeneration::netListGeneration() {
    // Only the outermost object resets the state. The assignment overwrites the counter just
    // raised, hence the 1 in it.
    if (current.holders++ == 0) current = {.holders = 1};
}

netListGeneration::~netListGeneration() { current.holders--; }

bool netListGeneration::fits(qsizetype length) {
    const bool there = length <= current.room;
    // A refusal takes nothing: with a room of 100, a request for 150 fails, and one for 80 still
    // succeeds and leaves 20.
    if (there) current.room -= length;
    current.isCut |= !there;
    return there;
}

// Several times what a device needs.
void netListGeneration::addDevice(qsizetype parameters) { current.room += 1024 + 128 * parameters; }

void netListGeneration::miss(const QString& part) {
    // Nothing is collected outside a generation, where no addLoss() would tell it.
    if (current.holders > 0) current.missed += part;
}

circuitNames& netListGeneration::circuits() {
    // Without a holder each call starts afresh, which also clears the names behind a reference
    // from an earlier call.
    if (current.holders == 0) current = {};
    return current.circuits;
}

commonPinOrder& netListGeneration::pinOrder() { return current.pinOrder; }

void netListGeneration::addLoss(errorreport* report) const {
    for (const QString& part : std::as_const(current.missed))
        report->addLoss(
            QCoreApplication::translate("netListModule",
                                        "The netlist lacks devices or statements that this format has no text for."),
            part);
    // However many commands were refused, this is reported once.
    if (!current.isCut) return;
    report->addLoss(QCoreApplication::translate(
        "netListModule", "Commands in texts of components were not carried out: they ask for too much."));
}
