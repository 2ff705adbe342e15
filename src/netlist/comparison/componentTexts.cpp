/*
 * Translates a netlist into the terms of a layout, so that the two can be compared: devices of the
 * reference get the names, components, pins and values that the layout has for them, and what
 * can't be settled is collected in an uncompared. The free nameDevices() builds a componentTexts
 * for one pair of netlists. This reads the reference's lines first, then settles what the drawn
 * components write, and then looks for the best writer of every line. Sizes, multiples and open
 * pins are evened out on both sides at the end, as that needs the components found before. Both
 * netlists are changed in place.
 */
#include "netlist/comparison/componentTexts.h"

#include "components/component.h"
#include "design/extractedDevices.h"
#include "netlist/comparison/comparedValue.h"
#include "netlist/comparison/componentPins.h"
#include "netlist/comparison/drawnNames.h"
#include "netlist/comparison/writtenDevices.h"
#include "netlist/files/deviceLines.h"
#include "netlist/files/qucsWords.h"
#include "netlist/files/simulatorNames.h"
#include "netlist/files/spiceElements.h"
#include "netlist/files/spiceWord.h"

#include <algorithm>
#include <tuple>
#include <utility>

namespace {

// Holds what one run over a pair of netlists shares. It keeps references to both and to the
// definitions, so they have to outlive it. nameDevices() is to be called once: it overwrites
// parameters and drops pins that its own steps read.
class componentTexts {
 public:
    componentTexts(netList* layout, netList* reference, const QHash<QString, QString>& models,
                   const callDefinitions& definitions);
    uncompared nameDevices();

 private:
    // A device of the reference as its line has it, or as the element that its definition consists of.
    struct reading {
        netListDevice device;
        deviceLine line;
    };
    // How a line tells what writes it, the surest way last.
    enum rules { none, ofOtherKind, byLetter, byPlainLetter, byKind, byName };
    // The best writer found for a line; a null text means that there is none. The pointers lead
    // into the lists of drawn and into the readings of name(), so a match must not outlive those.
    struct match {
        const writtenDevice* text = nullptr;
        const reading* line = nullptr;
        rules rule = none;
        QStringList others = {};  // components that may be meant as well
    };

    void addNames();
    component* usedFor(component* c) const;
    QStringList pinsOf(const netListDevice& device, const writtenDevice& text) const;
    rules ruleFor(const writtenDevice& text, const reading& read, const reading& call) const;
    match find(const std::vector<writtenDevice>& written, const std::vector<reading>& readings) const;
    void name(netListDevice* device, const deviceLine& own);
    void takePins(netListDevice* device, const writtenDevice& text, QStringList shown);
    void takeValues(netListDevice* device, const deviceLine& line, const writtenDevice& text);
    void noteOpenValues(const netListDevice& device, const deviceLine& own, const deviceLine& inner,
                        const writtenDevice& text);
    // Works out the pins of a component at the first request and keeps them. A std::map leaves its
    // entries in place when others are added, so callers may hold on to the reference. The
    // component must not be null.
    const componentPins& knownPins(const component* c) { return kinds.try_emplace(c, *c).first->second; }
    void takeSize(netListDevice* device, const component* c);
    void takeMultiple(netListDevice* device, const writtenDevice& text, const deviceLine& line);
    void takeOwnMultiple(netListDevice* device);
    QString cellFor(const netListDevice& device) const;
    bool hasValuesOfSheet(netListDevice device) const;
    void takeDrawnValues();
    void findOpenPins();
    void dropBulks();

    netList &layout, &reference;
    const callDefinitions& definitions;
    // To be declared before drawn, whose constructor gets its address: members are initialized in
    // this order.
    lineReader lines;
    writtenDevices drawn;
    std::vector<const writtenDevices::kind*> kindsWithCells;
    // The first device of each component, from which takePins() learns how the layout calls the
    // pins.
    std::map<const component*, const netListDevice*> examples;  // of the layout
    std::map<const component*, componentPins> kinds;
    drawnNames names, cells;
    // Starts with the keys given to the constructor; nameDevices() adds the model of every line
    // before anything is matched.
    QSet<QString> models;  // that the reference knows, in small letters
    uncompared rest;
};

componentTexts::componentTexts(netList* layout, netList* reference, const QHash<QString, QString>& models,
                               const callDefinitions& definitions)
    : layout(*layout),
      reference(*reference),
      definitions(definitions),
      lines(*reference, models),
      drawn(*layout, reference->isQucs, &lines),
      names(!reference->included),
      cells(!reference->included),
      models(models.keyBegin(), models.keyEnd()) {
    addNames();
}

// The names of a layout need no letter.
void componentTexts::addNames() {
    // A component may have several texts; the first one decides how its names look.
    std::map<const component*, const writtenDevice*> texts;
    for (const writtenDevice& text : drawn.inSpice) texts.try_emplace(text.writer, &text);
    for (const netListDevice& device : std::as_const(layout.devices)) {
        names.add(device.devicename);
        cells.add(device.cellname);
        const auto known = texts.find(device.libcomponent);
        if (known == texts.end()) continue;
        const auto& [writer, text] = *known;
        const QString letters = writer->spiceLetters();
        // A name is entered in both spellings, as either may be in the file. Without letters of
        // its own, the component puts its text in front: "R1" after an "X" becomes "XR1", and if
        // the text is short, the first character goes, which gives "X1".
        for (const QString& word : {spiceWord(device.devicename), spiceOperand(device.devicename)})
            names.add(device.devicename,
                      letters.isEmpty() ? text->before + word.mid(text->isShort) : withLetter(letters, word));
    }
    // Calls have lost their X, which blocks of the layout may have.
    for (const netListDevice& device : std::as_const(layout.devices))
        if (!device.libcomponent && device.devicename.size() > 1 && device.devicename[0].toUpper() == u'X')
            names.add(device.devicename, device.devicename.mid(1));
}

// Of open libraries that have a component of one name, the layout uses one.
component* componentTexts::usedFor(component* c) const {
    // The maps are keyed by pointer, so a component of the same name from another library would
    // not be found in them. Null, and a component that the layout doesn't have by name either,
    // come back unchanged.
    if (c && !drawn.shown.contains(c))
        for (const auto& [used, pins] : drawn.shown)
            if (used->getName() == c->getName()) return used;
    return c;
}

// The pins at the nodes of a line, by name where a definition names all of them, or else by their places: a bulk or a
// well at the end may lack on either side. None: the text has others.
QStringList componentTexts::pinsOf(const netListDevice& device, const writtenDevice& text) const {
    // The result has an entry for each node that counts in the line, in its order: the pin's name,
    // or hidden where the text has no such pin. An empty list tells find() that this text can't
    // have written the line.
    const QStringList& nodes = text.nodes;
    drawnNames own(!reference.included);
    for (const QString& node : nodes)
        if (writtenDevice::isPin(node)) own.add(node);
    QStringList pins;
    // A connection without a name takes the one that its definition has at this place. Names that
    // the text doesn't know become hidden instead of being left out, so that the places still
    // agree with the connections.
    for (qsizetype i = 0; i < device.connections.size(); i++) {
        const QString& name = device.connections[i].name;
        const QString pin = own.of(name.isEmpty() ? device.ports.value(i) : name);
        pins += own.contain(pin) ? pin : writtenDevice::hidden;
    }
    const auto isNamed = [&](const QString& node) { return !writtenDevice::isPin(node) || pins.contains(node); };
    // Names count only if every pin of the text is among them; a single one missing makes places
    // decide.
    if (std::ranges::all_of(nodes, isNamed)) return pins;
    const int count = isSpiceElement(device) ? spiceNodeCount(device) : device.connectionsCount();
    // With three nodes, the fourth pin of the text is left off, which takePins() then notes as an
    // open bulk. Other counts don't fit.
    if (text.isTransistor) return count == 3 || count == 4 ? nodes.mid(0, count) : QStringList();
    // For texts with two or three nodes, a third one may be the well. A line with three nodes fits
    // a text with two, and the last becomes hidden; a line with two fits a text with three only if
    // the third is hidden there.
    const bool hasWell = count == 3 && nodes.size() == 2, lacksWell = count == 2 && nodes.size() == 3;
    if (count != nodes.size() && !hasWell && !(lacksWell && nodes[2] == writtenDevice::hidden)) return {};
    for (int i = 0; i < count && i < nodes.size(); i++) {
        // Some texts write a fixed net at a node. The line must have the same one there, where
        // ground may go by any of its names.
        const QString fixed = writtenDevice::nodeIn(nodes[i]), node = reference.getNodeName(device.connections[i].node);
        const bool isSame = simulatorNames::isGround(fixed) ? simulatorNames::isGround(node) : fixed == node;
        if (!fixed.isEmpty() && !isSame) return {};
    }
    return hasWell ? nodes + QStringList(writtenDevice::hidden) : nodes.mid(0, count);
}

// It is read as a value, but may be a model.
static QString loneWord(const deviceLine& line) {
    // In a line such as "R1 a b rpoly", the last word is found under "r", the letter of the line.
    // It counts only if it begins with a letter and the line has no model besides.
    const QString word = line.values.value(line.letter.toLower());
    return line.model.isEmpty() && !word.isEmpty() && word[0].isLetter() ? word : QString();
}

// What a component's devices are, whichever way it writes them.
static QString letterOf(const writtenDevice& text) {
    // An X says nothing of the device behind a call, so the component's prefix has to. Transistors
    // are M unless the prefix begins with Q.
    if (text.line.letter != u"X") return text.line.letter;
    const QString prefix = text.writer->prefix.left(1).toUpper();
    return text.isTransistor ? prefix == u"Q" ? prefix : QString('M') : prefix;
}

componentTexts::rules componentTexts::ruleFor(const writtenDevice& text, const reading& read,
                                              const reading& call) const {
    const deviceLine &own = text.line, &line = read.line;
    const bool areKnown = !own.kind.isEmpty() && !line.kind.isEmpty();
    // This comes before the names: where both kinds are known and differ, even a matching model
    // can't make the text more than one of another kind.
    if (areKnown && own.kind != line.kind)
        return line.letter == own.letter || line.letter == letterOf(text) ? ofOtherKind : none;
    const bool isLike = line.letter == own.letter || line.letter == u"X" || own.letter == u"X";
    // The model may be that of the element inside or that of the call around it, so both are
    // tried. For a line that is no such element, the two are the same.
    for (const QString& model : {line.model, call.line.model})
        if (isLike && text.isNamedBy(model, call.device.devicename)) return byName;
    if (areKnown) return byKind;
    if (call.line.letter == u"X" && cells.know(call.line.model)) return none;  // it names the cell
    // From here on only letters are left. The plain one needs a text without a model, since one
    // that names a model was not found by it above.
    if (line.letter == own.letter && own.model.isEmpty() && line.letter != u"X") return byPlainLetter;
    // A call has no letter of its own to go by, so the elements that its device may be are asked
    // for.
    const QString letters = line.letter == u"X" ? elementsLike(read.device) : line.letter;
    return !letters.isEmpty() && letters.contains(letterOf(text)) ? byLetter : none;
}

// What writes a line. A name that both sides know stands for itself only, as long as there is another one.
componentTexts::match componentTexts::find(const std::vector<writtenDevice>& written,
                                           const std::vector<reading>& readings) const {
    match found;
    std::tuple<bool, bool, rules, bool> best;
    for (const writtenDevice& text : written)
        for (const reading& read : readings) {
            const rules rule = ruleFor(text, read, readings[0]);
            if (rule == none || pinsOf(read.device, text).isEmpty()) continue;
            // A text whose model the reference knows too is meant for lines with that model. It
            // ranks behind others unless the line names it.
            const QString& model = text.line.model;
            const bool isForItself = !model.isEmpty() && models.contains(model.toLower());
            const bool isAlike = (read.line.letter == u"X") == (text.line.letter == u"X");
            // Compared from left to right. A text found by kind whose model the reference knows
            // gives (false, false, byKind), one found by its plain letter gives (false, true,
            // byPlainLetter): the second wins, although its rule is weaker.
            const std::tuple rank(rule == byName, !isForItself && rule != ofOtherKind, rule, isAlike);
            if (!found.text || rank > best) {
                // A better match starts with an empty list of others, so those of a lower rank are
                // forgotten. On a tie the first text stays and the other component is only noted,
                // which makes a match by letter ambiguous in name().
                found = {&text, &read, rule};
                best = rank;
            } else if (rank == best && found.text->writer != text.writer) {
                found.others += text.writer->getName();
            }
        }
    return found;
}

// A cell that was linked by hand has other names for the pins.
void componentTexts::takePins(netListDevice* device, const writtenDevice& text, QStringList shown) {
    QStringList pins = pinsOf(*device, text);
    if (text.isTransistor && writtenDevice::isPin(text.nodes[3]) && !pins.contains(text.nodes[3]))
        drawn.openBulks.insert({text.writer, text.nodes[3]});
    const auto isShown = [&shown](const QString& pin) { return shown.contains(pin); };
    // Where there are as many pins as the layout shows but not one name in common, the names can
    // only be assigned in sorted order: D, G and S at a cell with pins 3, 1 and 2 become 1, 2 and
    // 3. For R, C and L this is not reported as a guess.
    if (std::ranges::count_if(pins, writtenDevice::isPin) == shown.size() && std::ranges::none_of(pins, isShown)) {
        shown.sort();
        for (QString& pin : pins)
            if (writtenDevice::isPin(pin)) pin = shown.takeFirst();
        device->hasGuessedPins = !QStringView(u"RCL").contains(text.line.letter);
    }
    // From the end, so that removing a connection leaves the places of those before it in step
    // with pins. If several are hidden, the first of them remains as the bulk.
    for (qsizetype i = device->connections.size(); i-- > 0;)
        if (i < pins.size() && writtenDevice::isPin(pins[i])) {
            device->connections[i].name = pins[i];
        } else {
            if (i < pins.size()) device->compared.bulk = device->connections[i];
            device->connections.removeAt(i);
        }
}

void componentTexts::takeSize(netListDevice* device, const component* c) {
    const componentPins& pins = knownPins(c);
    // Starts at 1 without a name. The first of the component's size names that the device has a
    // parameter for replaces that, so the order of pins.sizes matters.
    joinedValue size(pins.kind, {}, 1);
    for (const QString& name : pins.sizes)
        for (const componentParameter& p : std::as_const(device->parameters))
            if (size.name.isEmpty() && p.name.compare(name, Qt::CaseInsensitive) == 0)
                size = {pins.kind, p.name, comparedValue(p.getValue()).number};
    // Also true if the value is no number, which a plain "<= 0" would miss. A width needs its
    // parameter, while other kinds do with the 1.
    if (!(size.value > 0) || (pins.kind == joinedValue::width && size.name.isEmpty())) return;
    // Carried over, as the new size would lose what takeDrawnValues() has set.
    size.isMeasured = device->compared.size.isMeasured;
    device->compared.size = size;
}

static void repeat(netListDevice* device, double times) {
    joinedValue& size = device->compared.size;
    size.repeat(times);
    // The parameter has to follow the size, or the two would contradict each other when parameters
    // are compared.
    for (componentParameter& p : device->parameters)
        if (p.name == size.name) p.setString(QString::number(size.value, 'g', 15));
}

// "m=2" stands for two of them side by side, unless the component has an m of its own. So does "mult=2" where there is
// no m: foundries have both for the same.
void componentTexts::takeMultiple(netListDevice* device, const writtenDevice& text, const deviceLine& line) {
    // If a line has both, only the m counts.
    const QString name = line.values.contains("m") ? "m" : "mult", times = line.values.value(name);
    const double count = times.toDouble();
    if (times.isEmpty() || count == 1 || text.line.values.contains(name)) return;
    const joinedValue& size = device->compared.size;
    const auto isDrawn = [&text](const QString& value) { return text.line.values.contains(value); };
    if (!(count > 0) || size.kind == joinedValue::none ||
        (size.name.isEmpty() && std::ranges::any_of(knownPins(text.writer).sizes, isDrawn)))
        return void(rest.values.push_back({device->devicename, name + '=' + times}));
    repeat(device, count);
}

// The same where the component has one: the layout may have each of them.
void componentTexts::takeOwnMultiple(netListDevice* device) {
    // A device matched by its letter alone may have no component, but still the one that it is
    // like. takeSize() must have run before, since a device without a kind of size keeps its
    // multiples.
    const component* const c = device->libcomponent ? device->libcomponent : device->compared.like;
    QStringList names = c && device->compared.size.kind != joinedValue::none ? knownPins(c).times : QStringList();
    if (names.isEmpty()) return;
    if (reference.included || reference.isQucs) names = {"m", "mult"};  // as lines call them
    double count = 0;
    // The parameters found go even if they are 1, so that a device with "m=1" equals one without.
    // Of two, the larger counts, not the product: m=2 and mult=2 make 2, as both say the same.
    // Zero or less stays as a parameter.
    device->parameters.removeIf([&](const componentParameter& p) {
        const double times = names.contains(p.name) ? comparedValue(p.getValue()).number : 0;
        count = std::max(count, times);
        return times > 0;
    });
    if (count > 0 && count != 1) repeat(device, count);
}

void addValue(QList<componentParameter>* list, const QString& name, const QString& value) {
    list->emplaceBack().name = name;
    list->last().setString(value);
}

// What the file leaves open is not compared.
void componentTexts::takeValues(netListDevice* device, const deviceLine& line, const writtenDevice& text) {
    device->parameters.clear();
    // Only what the component writes itself is taken; what else the line has is left to
    // noteOpenValues(). If the component writes w=1u, a line with "w=wn" is reported, since a word
    // can't be held against a number. Where the drawn value is no plain one either, the words are
    // compared as they are.
    for (const auto& [name, drawn] : text.line.values.asKeyValueRange())
        if (const QString value = line.values.value(name);
            comparedValue(value).isPlain || (!value.isEmpty() && !comparedValue(drawn).isPlain))
            addValue(&device->parameters, name, value);
        else if (!value.isEmpty())
            rest.values.push_back({device->devicename, value});
}

// Values that only the line has, where nothing else can be compared. A model may make the value of a resistor from its
// size. Of transistors, a W or an L tells less than both. Of a call, those count that reach the element inside: what
// this has anyway, its name tells.
void componentTexts::noteOpenValues(const netListDevice& device, const deviceLine& own, const deviceLine& inner,
                                    const writtenDevice& text) {
    // Multiples are left out because takeMultiple() deals with them.
    QStringList open = inner.values.keys();
    open.removeIf([&](const QString& name) {
        return name == u"m" || name == u"mult" || inner.values.value(name).isEmpty() || text.line.values.contains(name);
    });
    if (open.isEmpty()) return;
    // With parameters to compare, only a missing W or L of a transistor is worth a note. It is
    // kept by model, so that many devices of one model give a single entry.
    if (!device.parameters.isEmpty()) {
        open.removeIf([](const QString& name) { return name != u"w" && name != u"l"; });
        if (text.isTransistor && !open.isEmpty()) rest.ofModels.insert(own.model, open.join(", "));
    } else if (QStringView(u"RCL").contains(own.letter)) {
        if (!text.line.values.isEmpty()) rest.values.push_back({device.devicename, device.cellname.mid(2)});
    } else {
        rest.ofCalls.insert(own.model, open.join(", "));
    }
}

// The one that the component has for these values.
QString componentTexts::cellFor(const netListDevice& device) const {
    // These point into drawn.kinds, so nothing may move its elements after takeDrawnValues() has
    // collected them. name() sets byValues before it asks here, as hasValuesOfSheet() does before
    // its own comparison.
    for (const writtenDevices::kind* kind : kindsWithCells)
        if (kind->device.libcomponent == device.libcomponent && device == kind->device) return kind->cell;
    return {};
}

// A word that stands alone is one where the component has no such value.
static QString modelIn(const deviceLine& line, const writtenDevice& text) {
    const QString word = loneWord(line);
    // If the component does write such a value, the word is an open value for takeValues() to
    // report. The result is empty then, as a lone word implies a line without a model.
    return word.isEmpty() || text.line.values.contains(line.letter.toLower()) ? line.model : word;
}

void componentTexts::name(netListDevice* device, const deviceLine& own) {
    // The first reading is the line itself. A second one, the element inside, follows only for a
    // call whose definition has a single element and whose name is no cell of the layout.
    std::vector<reading> readings{{*device, own}};
    const bool isCall = own.letter == u"X";
    const definedCall defined = isCall ? definitions(*device) : definedCall();
    // What the call says itself goes before the defaults of the definition.
    for (const auto& [name, value] : defined.defaults.asKeyValueRange())
        if (!readings[0].line.values.contains(name))
            readings[0].line.values.insert(name, lines.valueOf(name, value, false, lines.scale));
    if (defined.element && !cells.know(own.model))
        readings.push_back({*defined.element, lines.read(*defined.element, false, lines.scale)});
    match found = find(reference.isQucs ? drawn.inQucs : drawn.inSpice, readings);
    // Qucs netlists may contain lines in the manner of Spice, so those texts are tried where the
    // others have nothing.
    if (!found.text && reference.isQucs) found = find(drawn.inSpice, readings);
    const writtenDevice* const text = found.text;
    if (!isCall) device->compared.model = own.model;
    if (!text) {
        device->compared.cell = device->compared.model;
        for (componentParameter& p : device->parameters)  // in the unit of the file
            if (const QString value = own.values.value(p.name.toLower()); !value.isEmpty()) p.setString(value);
        return;
    }
    // A match of another kind counts as known too; only one by letter is a guess.
    const bool isKnown = found.rule != byLetter;
    // What a definition declares has had its effect on a size that only the element inside has.
    const auto isCalledWith = [&](const QString& size) { return readings[0].line.values.contains(size.toLower()); };
    const bool isOfCall =
        found.line == &readings[0] && std::ranges::any_of(knownPins(text->writer).sizes, isCalledWith);
    // The element was made with the values of the call, so an m declared by the definition is
    // already in it. It is removed even if the call gives it, or takeMultiple() would count it
    // once more.
    if (readings.size() > 1 && !isOfCall)
        for (const char* times : {"m", "mult"})
            if (defined.defaults.contains(times)) readings[0].line.values.remove(times);
    // What the component writes itself counts first: a call, or the element inside.
    deviceLine line = found.line->line;
    // Fills in what the matching line lacks. An m is an exception: where the definition has an
    // element, the last reading that has one decides, so that of the element goes before that of
    // the call.
    for (const reading& other : readings)
        for (const auto& [name, value] : other.line.values.asKeyValueRange())
            if (!line.values.contains(name) || (name == u"m" && defined.element)) line.values.insert(name, value);
    // takePins() goes by places, so the connections must be those of the reading that was matched.
    device->connections = found.line->device.connections;
    const QString model = isKnown ? QString() : modelIn(own, *text);
    if (!model.isEmpty()) rest.addModel(model, QStringList(text->writer->getName()) + found.others);
    // Remembered to see below whether values were reported, and to take them back if the model
    // turns out to be unknown.
    const qsizetype before = rest.values.size();
    takeValues(device, line, *text);
    if (defined.isOfSeveral && device->parameters.isEmpty() && !text->line.values.isEmpty())
        rest.ofModels.insert(own.model, QStringList(text->line.values.keys()).join(", "));
    if (model.isEmpty() && rest.values.size() == before) {
        deviceLine inner = readings.back().line;
        if (readings.size() > 1) {
            // Read without the values of the call, to tell what the definition fixes. A call with
            // w=2u leaves an inner "w=w" open, while a plain "l=1u" goes. If the call has no
            // values, whatever is written inside goes. So defined.written must be set wherever
            // there is an element.
            const deviceLine written = lineReader({}, {}).read(asRead(*defined.written), false, 1);
            const bool isTold = !readings[0].line.values.isEmpty();
            for (const auto& [name, value] : written.values.asKeyValueRange())
                if (!isTold || comparedValue(value).isPlain) inner.values.remove(name);
        }
        noteOpenValues(*device, own, inner, *text);
    }
    // Reads the parameters that takeValues() has just set, and has to come before takeMultiple(),
    // which multiplies this size.
    takeSize(device, text->writer);
    takeMultiple(device, *text, line);
    if (!model.isEmpty()) rest.values.resize(before);  // that it isn't known says enough
    QString named;  // a call may be what the layout names, though the element inside has another model
    // The later one wins: if the layout knows both names, it is the model of the matched line that
    // stays.
    for (const QString& name : {own.model.toLower(), line.model.toLower()})
        if (drawn.models.contains(name)) named = name;
    if (!text->hasOwnModel()) addValue(&device->parameters, "model", named);
    // There must be a device of this component in the layout, as at() throws without one.
    takePins(device, *text, examples.at(text->writer)->getConnectionNames());
    device->libcomponent = nullptr;  // what the file says counts, whatever a library has under that name
    device->compared.isOfOtherKind = device->compared.isApart = found.rule == ofOtherKind;
    if (!isKnown) device->compared.like = text->writer;
    // More than one component would fit, and only by letter, so none is chosen: the device keeps
    // just its likeness, and its model stands for the cell.
    if (!isKnown && !found.others.isEmpty()) {
        device->compared.cell = device->compared.model;
        return;
    }
    const bool isOwn = text->hasOwnModel() && text->isNamedBy(own.model, device->devicename);  // as in saved netlists
    if (text->isTransistor) device->compared.model = isOwn ? text->writer->getName() : own.model;
    device->compared.isModelDrawn = drawn.models.contains(own.model.toLower());
    // A call found by its letter alone gets no component, so dropBulks() leaves its pins as they
    // are.
    if (!isCall || isKnown) device->libcomponent = text->writer;
    device->compared.byValues = true;
    device->compared.cell = cellFor(*device);
}

// The sheet may have changed since the device was placed.
bool componentTexts::hasValuesOfSheet(netListDevice device) const {
    // A copy is taken as parameter, so that byValues can be set without changing the device in the
    // layout. Where there is no schematic, or no device of this name in it, nothing contradicts
    // the values.
    const qsizetype place = reference.origin == netList::schematic ? reference.devices.named(device.devicename) : -1;
    device.compared.byValues = true;  // its cell would do
    return place < 0 || reference.devices[place] == device;
}

// As their components write them. One without any leaves them open.
void componentTexts::takeDrawnValues() {
    for (writtenDevices::kind& kind : drawn.kinds) {
        const QMap<QString, QString>& usual = drawn.kinds[drawn.standardKinds.at(kind.device.libcomponent)].values;
        const auto isUsual = [&](const QString& size) { return kind.values.value(size) == usual.value(size); };
        if (!kind.cell.isEmpty()) kindsWithCells.push_back(&kind);
        // A cell can stand for any size only if the component writes a w or an l that could
        // differ.
        kind.isForAny &= !kind.cell.isEmpty() && (kind.values.contains("w") || kind.values.contains("l"));
        kind.hasUsualSize = isUsual("w") && isUsual("l");
        if (!kind.isWritten) continue;
        kind.device.setAllParameters({});
        for (const auto& [name, value] : kind.values.asKeyValueRange()) addValue(&kind.device.parameters, name, value);
        // A model that the reference doesn't know is left empty, as nothing there could equal it.
        // name() likewise adds an empty one where the layout doesn't know the model.
        if (!kind.model.isEmpty())
            addValue(&kind.device.parameters, "model", models.contains(kind.model) ? kind.model : QString());
    }
    for (qsizetype i = 0; i < layout.devices.size(); i++) {
        // Below zero, the device belongs to no kind. Others have a component, which the next lines
        // rely on.
        if (drawn.kindOf[i] < 0) continue;
        const writtenDevices::kind& kind = drawn.kinds[drawn.kindOf[i]];
        netListDevice& device = layout.devices[i];
        device.compared.model = device.libcomponent->getName();
        device.compared.size.isMeasured = device.isExtracted && knownPins(device.libcomponent).isMeasured;
        // A cell of the usual size is taken at its word if the sheet agrees; if the sheet has
        // other values now, the cell was probably not chosen for its size.
        device.compared.isOfAnySize = kind.isForAny && kind.cell == device.cellname && !device.compared.isMeasured &&
                                      !(kind.hasUsualSize && hasValuesOfSheet(device));
        if (device.allParameters().isEmpty()) continue;
        device.compared.cell = kind.cell;
        const bool isOfSimulator = reference.included || reference.isQucs;
        if (isOfSimulator && kind.isWritten) device.setAllParameters(kind.device.parameters);
    }
}

// A search may find less than its component has, such as no bulk: that counts where placed devices show it. Where it
// finds a single pin, as of a capacitor to ground, the other one tells what the device is.
void componentTexts::findOpenPins() {
    std::map<const component*, QStringList> others;
    for (const netListDevice& device : std::as_const(layout.devices)) {
        component* const c = device.libcomponent;
        const QStringList found = c ? knownPins(c).found : QStringList();
        // With fewer than two pins found, as for the capacitor above, the others can't be called
        // open.
        if (found.size() < 2) continue;
        const auto [entry, isNew] = others.try_emplace(c);
        if (isNew) {
            entry->second = c->getPortnames();
            entry->second.removeIf([&found](const QString& pin) { return found.contains(pin); });
        }
        // One device is enough to open a pin for its whole component. If an extracted one lacks
        // it, that suffices; if a placed one does, the pin stays as long as the layout shows it
        // elsewhere.
        for (const QString& pin : std::as_const(entry->second))
            if (!device.getConnectionNames().contains(pin) && (device.isExtracted || !drawn.shown[c].contains(pin)))
                drawn.openBulks.insert({c, pin});
    }
}

// Either side may lack them. So they have no part in the pairing.
void componentTexts::dropBulks() {
    for (netList* list : {&layout, &reference})
        for (netListDevice& device : list->devices)
            device.connections.removeIf([&](const netListDeviceConnection& pin) {
                // Looked up by component, so it has to run after name() has given the reference
                // its components. The pin removed is kept as the bulk.
                const bool isOpen = drawn.openBulks.contains({device.libcomponent, pin.name});
                if (isOpen) device.compared.bulk = pin;
                return isOpen;
            });
}

uncompared componentTexts::nameDevices() {
    std::vector<deviceLine> own;
    for (netListDevice& device : reference.devices) {
        if (reference.origin == netList::loaded) device.libcomponent = usedFor(device.libcomponent);
        const QString kept = reference.isQucs ? keptElement(device) : QString();
        if (!kept.isEmpty()) device.cellname = kept;
        const bool isLine = device.isOrdered || isSpiceElement(device);
        // Devices that are no lines get an empty entry, so that own has the same places as
        // reference.devices. The loop is finished before any matching, because takeDrawnValues()
        // and find() ask for the models of the whole netlist.
        own.push_back(isLine ? lines.read(device, reference.isQucs && kept.isEmpty(), lines.scale) : deviceLine());
        models.insert(own.back().model.toLower());
    }
    takeDrawnValues();
    if (reference.included || reference.isQucs) drawn.joinAlike(&layout, &reference, models);
    // Needed by takePins(), so it comes before the loop that calls name().
    for (const netListDevice& device : std::as_const(layout.devices))
        examples.try_emplace(device.libcomponent, &device);
    for (qsizetype i = 0; i < reference.devices.size(); i++) {
        netListDevice& device = reference.devices[i];
        if (!own[i].letter.isEmpty()) name(&device, own[i]);
        device.compared.statement = lines.models.value(own[i].model.toLower());
        const QString drawn = names.of(device.devicename);
        // An element's letter tells what it is. If the layout's name begins with another one, the
        // device keeps its own.
        const bool isOther = isSpiceElement(device) && drawn.left(1).toUpper() != device.devicename[0].toUpper();
        if (!isOther && drawn != device.devicename)
            reference.devices.rename(i, drawn);  // else all it has is its letter
    }
    for (netList* list : {&layout, &reference})
        for (netListDevice& device : list->devices) {
            // Covers the layout and those devices of the reference that name() gave no size. The
            // multiples come after it, since they are applied to the size.
            if (device.libcomponent && device.compared.size.kind == joinedValue::none)
                takeSize(&device, device.libcomponent);
            takeOwnMultiple(&device);
        }
    findOpenPins();
    if (!drawn.openBulks.isEmpty()) dropBulks();
    return rest;
}

}  // namespace

void uncompared::addModel(const QString& name, const QStringList& components) {
    QStringList& known = models[name];
    known += components;
    known.removeDuplicates();
}

void uncompared::add(const uncompared& other, const QString& block) {
    // Devices of a placed cell are told apart by its name: "M1" in block "amp" becomes "amp/M1".
    // Without a block the names stay as they are.
    const QString place = block.isEmpty() ? QString() : block + '/';
    for (const auto& [device, value] : other.values) values.append({place + device, value});
    for (const auto& [device, difference] : other.measured) measured.append({place + device, difference});
    for (const auto& [name, components] : other.models.asKeyValueRange()) addModel(name, components);
    // For a name that both have, the entry of the other one replaces the one here.
    ofCalls.insert(other.ofCalls);
    ofModels.insert(other.ofModels);
    for (const auto list : {&uncompared::guessed, &uncompared::idle, &uncompared::idleThere})
        for (const QString& device : other.*list) this->*list += place + device;
    // These are names of cells, files and models, which mean the same in any block, so they get no
    // place and are kept once however often a cell is placed.
    for (const auto list : {&uncompared::undefined, &uncompared::parts, &uncompared::files, &uncompared::sizes,
                            &uncompared::anySizes, &uncompared::sameModels}) {
        this->*list += other.*list;
        (this->*list).removeDuplicates();
    }
}

uncompared nameDevices(netList* drawn, netList* reference, QHash<QString, QString> models,
                       const callDefinitions& definitions) {
    // Inserting replaces what is there under the same name, so the reference's models go before
    // those of its file, and both before those passed in.
    for (const QStringList& own : {reference->modelsOfFile, reference->models})  // they count before others
        if (!own.isEmpty()) models.insert(modelsIn(own));
    return componentTexts(drawn, reference, models, definitions).nameDevices();
}
