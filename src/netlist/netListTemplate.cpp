/*
 * Fills in templates by working off their commands kind by kind, and fills in the pins of devices
 * by a simpler search. expandTemplate() builds an expansion, whose source may call
 * expandTemplate() again for the texts of devices. These nested calls share one record for each
 * thread, current, which counts what is brought in and lists the texts being put together. The
 * outermost netListGeneration resets it, and an allowed netListGathering keeps its entry there as
 * long as it lives. Past the limit, commands stay in the text.
 */
#include "netlist/netListTemplate.h"

#include "netlist/netList.h"
#include "netlist/netListGroups.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QCoreApplication>

#include <cstdio>
#include <optional>
#include <vector>

namespace {

// How many characters the commands in texts of devices may bring into one netlist. Their work counts as well, so that
// all of it takes about a second.
constexpr qsizetype mostAdded = 1 << 26, perCommand = 256, perDevice = 128, perName = 64;

// Stands in a command that was left, so that none of the texts around it tries again.
constexpr QChar leftMark(0xffff);

struct running {
    const void* subject;
    QString kind, format;
    bool operator==(const running&) const = default;
};

struct generation {
    int holders = 0;
    std::vector<running> gatherings;
    int counted = 0;  // commands on the stack whose work counts
    qsizetype added = 0;
    bool isCut = false;
    QStringList missed;

    // False from where it goes too far.
    bool add(qsizetype length) {
        // Once the limit is passed, isCut stays true, even if a later gathering lowers the sum
        // again. A sum of exactly 67108864 still fits.
        added += length;
        isCut |= added > mostAdded;
        return !isCut;
    }
};
thread_local generation current;

class expansion {
    using getter = QString (netListSource::*)(const QString& format, const netListChars&);

 public:
    expansion(QString text, netListChars chars, netListSource& source) : text(text), chars(chars), source(source) {}

    QString run();

 private:
    void setSign(const char* word, QString netListChars::*sign, const char* message);
    void setGround();
    void replaceDirective(const QString& word, const std::function<void(const QString&)>& apply);
    void list(const char* word, netListSource::names which, const char* nameWord, const char* otherWord);
    std::optional<QString> ask(getter get, const QString& format);
    void insertTexts(const char* word, getter get, const char* message);
    void conditions(const char* word, bool wanted);

    bool hasGroups() const { return !chars.parameterStartChar.isEmpty() && !chars.parameterEndChar.isEmpty(); }

    // A template itself may ask for all that a design holds. It has few commands; more of them come out of names.
    bool isFree() { return current.gatherings.empty() && commands++ < 16; }

    QString text;
    netListChars chars;
    netListSource& source;
    int commands = 0;
};

// The commands whose argument ends at the next end string. They are taken one by one from the start of the text, since
// each may change the signs of the next one.
void expansion::replaceDirective(const QString& word, const std::function<void(const QString&)>& apply) {
    while (!chars.parameterEndChar.isEmpty()) {
        const QString key = chars.opening(word);
        const qsizetype pos = text.indexOf(key);
        if (pos < 0) return;
        // What stands behind it moves each time.
        if (!current.gatherings.empty() && !current.add((text.size() - pos) / 64)) return;
        const qsizetype argument = pos + key.size();
        // The search starts at pos, so an end sign within the key counts as open, like a missing
        // one. Then the rest of the text is the argument, but only the key is removed:
        // "$groundnode(0" hands over "0" and leaves "0" in the text.
        qsizetype end = text.indexOf(chars.parameterEndChar, pos);
        const bool open = end < argument;
        if (open) end = argument;
        // Worked out before apply(), which may set an end sign of another length.
        const qsizetype behind = open ? argument : end + chars.parameterEndChar.size();
        apply(text.mid(argument, open ? -1 : end - argument).trimmed());
        text.remove(pos, behind - pos);
    }
}

void expansion::setSign(const char* word, QString netListChars::*sign, const char* message) {
    replaceDirective(word, [&](const QString& value) {
        const netListChars before = chars;
        chars.*sign = value;
        // Outside sheets, signs that can't close a group are taken back, though the command still
        // leaves the text. A sheet keeps them, so the other commands ask hasGroups() before they
        // start.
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

// One copy of the command's text for each name, in the order of their letters' codes.
void expansion::list(const char* word, netListSource::names which, const char* nameWord, const char* otherWord) {
    const QString key = chars.opening(word);
    qsizetype pos = text.indexOf(key);
    if (pos < 0 || !hasGroups()) return;
    QStringList names = source.getNames(which);
    if (which != netListSource::nodes) {
        for (QString& name : names) name = name.trimmed();
        names.removeAll({});  // a port without a name connects nothing
    }
    names.sort();
    // A line for each name is always allowed to a template.
    const auto fits = [&, nameLength = names.join(QString()).size()](QStringView item) {
        // An estimate, made before anything is copied. For 10 names with 30 letters in all and the
        // argument "R$nodeNum $nodename;, " it is 10 * (22 + 64) + 30 * 2 = 920. A free command
        // has 10 * 8 * 64 = 5120 without charge; only what exceeds that is added to the sum.
        const qsizetype length = names.size() * (item.size() + perName) + nameLength * item.count(chars.commandChar);
        const qsizetype usual = isFree() ? names.size() * 8 * perName : 0;
        return length <= usual || current.add(length - usual);
    };

    // The groups give positions in text, so text must not change before the loop is over. The
    // result grows in done.
    netListGroups groups(text, word, chars);
    QString done;
    qsizetype from = 0;
    for (; pos >= 0; pos = text.indexOf(key, from)) {
        const qsizetype begin = pos + key.size(), end = groups.closing(pos);
        // A command that isn't closed or is too large keeps its opening, and the search goes on
        // right behind that. Lists inside it can still be filled in.
        if (end < 1 || !fits(QStringView(text).mid(begin, end - begin))) {
            done += QStringView(text).mid(from, begin - from);
            from = begin;
            continue;
        }
        done += QStringView(text).mid(from, pos - from);
        const QString argument = text.mid(begin, end - begin);
        // An empty separator would be found at 0 and leave the item empty. With -1, left() takes
        // the whole argument.
        const qsizetype separator =
            chars.parameterSeparationChar.isEmpty() ? -1 : argument.indexOf(chars.parameterSeparationChar);
        const QString item = argument.left(separator);
        const QString between =
            separator < 0 ? QString() : argument.mid(separator + chars.parameterSeparationChar.size());
        bool first = true;
        for (const QString& name : names) {
            QString copy = item;
            const QString pin = chars.opening("node"), word = source.getWord(name);
            // The form inside a pin command comes first, since the plain replacement would take it
            // away.
            for (const QString& command : {chars.commandChar + nameWord, chars.commandChar + otherWord}) {
                copy.replace(pin + command, pin + name);  // pins are asked for by their names
                copy.replace(command, word);
            }
            if (const QString number = chars.commandChar + "nodeNum"; copy.contains(number))
                copy.replace(number, QString::number(source.getNumber(name)));
            if (!first) done += between;
            done += copy;
            first = false;
        }
        from = end + chars.parameterEndChar.size();
    }
    text = done += QStringView(text).mid(from);
}

// What a command brings in; nothing where that goes too far.
std::optional<QString> expansion::ask(getter get, const QString& format) {
    if (isFree()) return (source.*get)(format, chars);
    // While this is above zero, gatherings that the getter opens are charged for their devices.
    // The command itself costs 256 even if it brings nothing, and then the length of what it
    // brings.
    current.counted++;
    const QString found = current.add(perCommand) ? (source.*get)(format, chars) : QString();
    current.counted--;
    return current.add(found.size()) ? std::optional(found) : std::nullopt;
}

void expansion::insertTexts(const char* word, getter get, const char* message) {
    if (!hasGroups()) return;
    const QString key = chars.opening(word);
    QString done;
    qsizetype from = 0;
    for (qsizetype pos = text.indexOf(key); pos >= 0;) {
        const qsizetype begin = pos + key.size(), end = text.indexOf(chars.parameterEndChar, begin);
        if (end < 0) break;
        const QString format = text.mid(begin, end - begin);
        const std::optional<QString> inserted = ask(get, format);
        if (!inserted) {
            // The mark goes in behind the first character of the key, so that the key no longer
            // matches when a text around this one is worked off.
            done += QStringView(text).mid(from, pos + 1 - from);
            done += leftMark;
            from = pos + 1;
            pos = text.indexOf(key, begin);
            continue;
        }
        done += QStringView(text).mid(from, pos - from);
        // The text brought in goes to done while the search stays in text. So this kind of command
        // isn't looked for in it here, but the kinds that follow in run() are.
        done += *inserted;
        if (setup::debug) std::printf("%s \"%s\" includes\n", message, qPrintable(format));
        from = end + chars.parameterEndChar.size();
        // A command right behind an empty text is not seen.
        pos = text.indexOf(key, from + std::max<qsizetype>(0, chars.parameterEndChar.size() - inserted->size()));
    }
    text = done += QStringView(text).mid(from);
}

// The text behind the first separator stays or goes. What stays is looked through as well.
void expansion::conditions(const char* word, bool wanted) {
    if (!hasGroups()) return;
    const QString key = chars.opening(word), separator = chars.parameterSeparationChar;
    const qsizetype endSize = chars.parameterEndChar.size();
    netListGroups groups(text, word, chars);
    std::vector<qsizetype> ends;  // of the texts that stay and are being looked through
    QString done;
    qsizetype from = 0, search = 0;
    for (;;) {
        const qsizetype pos = text.indexOf(key, search);
        if (pos < 0) break;
        // The innermost text is at the back, so nested ones are finished from the inside out, and
        // each loses its end sign.
        while (!ends.empty() && ends.back() <= pos) {
            done += QStringView(text).mid(from, ends.back() - from);
            from = ends.back() + endSize;
            ends.pop_back();
        }
        if (pos < from) {  // signs that overlap
            search = from;
            continue;
        }
        // With the usual signs, "x$notEmpty(a;b)y" has begin 11, end 14 and split 1. "x" is
        // copied, from goes to 13 and 14 is put on ends; behind the loop "b" and "y" follow, which
        // makes "xby".
        const qsizetype begin = pos + key.size(), end = groups.closing(pos);
        if (end < 1) {
            search = pos + 1;
            continue;
        }
        done += QStringView(text).mid(from, pos - from);
        const QStringView argument = QStringView(text).mid(begin, end - begin);
        const qsizetype split = argument.indexOf(separator);
        // Without a separator the command goes in either case. What goes is skipped as a whole,
        // with the conditions inside it.
        if (split >= 0 && (split > 0) == wanted) {
            from = begin + split + separator.size();
            ends.push_back(end);
            search = wanted ? from + 1 : from;  // a condition at the very start of such a text stays
        } else {
            from = search = end + endSize;
        }
    }
    for (; !ends.empty(); ends.pop_back()) {
        done += QStringView(text).mid(from, ends.back() - from);
        from = ends.back() + endSize;
    }
    text = done += QStringView(text).mid(from);
}

// The order matters. Signs come first, since all else is found by them: after "$commandChar(%)"
// the next sign must be set with "%". Ground is named before the nodes are listed, so that the
// list shows the new name. Conditions come last and so test what the other commands brought in:
// "$notEmpty($model(spice);text)" depends on whether there are models. For a netlist, the sheet
// name is left to getNetlist().
QString expansion::run() {
    setSign("commandChar", &netListChars::commandChar, "command");
    setSign("parameterStartChar", &netListChars::parameterStartChar, "start");
    setSign("parameterEndChar", &netListChars::parameterEndChar, "end");
    setSign("parameterSeparationChar", &netListChars::parameterSeparationChar, "sep");
    if (source.isSheet()) text.replace(chars.commandChar + "sheetname", netListWord(source.getSheetname()));
    setGround();
    list("nodes", netListSource::nodes, "nodename", "nodeName");
    list("ports", netListSource::ports, "portname", "portName");
    list("allports", netListSource::allports, "portname", "portName");
    list("globalports", netListSource::globalports, "portname", "portName");
    insertTexts("netlist", &netListSource::getDevices, "netlist");
    insertTexts("model", &netListSource::getModels, "models");
    conditions("notEmpty", true);
    conditions("empty", false);
    return text;
}

}  // namespace

QString expandTemplate(QString text, netListChars chars, netListSource& source) {
    const netListGeneration own;
    const QString filled = expansion(text, chars, source).run();
    // Inner texts keep their marks, because the texts around them will be searched again. Only the
    // outermost one is rid of them.
    return current.isCut && current.gatherings.empty() ? QString(filled).remove(leftMark) : filled;
}

static QString expandPins(const QString& text, const netListChars& chars, const char* word,
                          const std::function<QString(const QString&)>& replacement) {
    const QString key = chars.opening(word);
    qsizetype pos = text.indexOf(key);
    if (pos < 0 || chars.parameterStartChar.isEmpty() || chars.parameterEndChar.isEmpty()) return text;
    QString done;
    qsizetype from = 0;
    for (; pos >= 0; pos = text.indexOf(key, from)) {
        const qsizetype begin = pos + key.size(), end = text.indexOf(chars.parameterEndChar, begin);
        done += QStringView(text).mid(from, pos - from);
        // Without an end sign the rest of the text is taken as the pin's name, but it also stays
        // in the text, as from is then set right behind the key.
        done += replacement(text.mid(begin, end < 0 ? -1 : end - begin).trimmed());
        from = end < 0 ? begin : end + chars.parameterEndChar.size();
    }
    return done += QStringView(text).mid(from);
}

// A text may ask for a pin by the word that a list of ports made of its name.
static int nodeAt(const netListDevice& device, const QString& pin) {
    if (const int node = device.getNode(pin); node >= 0) return node;
    for (const netListDeviceConnection& c : device.connections)
        if (netListWord(c.name) == pin) return c.node;
    return -1;
}

QString expandPins(const QString& text, const netListChars& chars, const netListDevice& device,
                   const netList& netlist) {
    const QString named = expandPins(text, chars, "node", [&](const QString& pin) {
        // A pin that is unknown or has no node leaves nothing where its command stood.
        const int node = nodeAt(device, pin);
        return node < 0 ? QString() : netlist.getNodeWord(netlist.getNodeName(node));
    });
    return expandPins(named, chars, "nodeNum", [&](const QString& pin) {
        const int node = nodeAt(device, pin);
        return node < 0 ? QString() : QString::number(node);
    });
}

netListGeneration::netListGeneration() {
    if (current.holders++ == 0) current = {.holders = 1};
}

// The record is kept until the next outermost one resets it.
netListGeneration::~netListGeneration() { current.holders--; }

void netListGeneration::miss(const QString& part) {
    if (current.holders > 0) current.missed += part;
}

void netListGeneration::addLoss(errorreport* report) const {
    for (const QString& part : std::as_const(current.missed))
        report->addLoss(QCoreApplication::translate("netListModule",
                                                    "The simulator of this format has no such device or statement."),
                        part);
    if (!current.isCut) return;
    report->addLoss(QCoreApplication::translate(
        "netListModule", "The netlist still holds commands: texts of its components ask for too much."));
}

netListGathering::netListGathering(const void* subject, const char* kind, const QString& format, qsizetype devices) {
    constexpr std::size_t deepest = 50;  // formats that call each other
    std::vector<running>& gatherings = current.gatherings;
    const running here{subject, kind, format};
    // The devices are charged for only if depth and repetition allow the text, and only below a
    // command that counts. The member whole is built before this, so outside any generation the
    // record is already fresh.
    isAllowed = gatherings.size() < deepest &&
                std::find(gatherings.begin(), gatherings.end(), here) == gatherings.end() &&
                (current.counted == 0 || current.add(devices * perDevice));
    // This lets the sum fall below zero: 1000 devices lower it by 256000.
    if (current.counted == 0) current.added -= 2 * devices * perDevice;  // a large netlist has more to ask for
    if (isAllowed) gatherings.push_back(here);
}

netListGathering::~netListGathering() {
    // A refused one has no entry. Without the test, that of the text around it would go.
    if (isAllowed) current.gatherings.pop_back();
}
