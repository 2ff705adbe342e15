/*
 * Holds the table of rules and turns the names of checks into text and back. Each row ties a
 * command to name patterns, form fields and a function that passes the answers to designRules.
 * Answers are found by position, so the order of a row's fields and the indices in its function
 * belong together. nameOf and recordedNameOf put layers into a pattern; knownPartsOf matches a
 * name against the patterns, for shownRuleName to translate it and ruleIdentity to compare it. In
 * a pattern, %1 stands for the first layer, and brackets enclose what disappears with an unused
 * one.
 */
#include "drc/ruleTable.h"

#include "app/commands.h"
#include "design/layoutDesign.h"
#include "drc/designRules.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"

#include <QCoreApplication>
#include <QRegularExpression>

#include <algorithm>
#include <functional>
#include <optional>

using r = designRules;
using in = const ruleInput&;

// --- Fields that many forms have

static ruleField layer(const char* group = "layer", int value = ruleField::activeLayer) {
    // The layer number travels in the field's double, and the form casts it back to int. Besides
    // real layers it may be one of the markers of ruleField, such as activeLayer.
    return {ruleField::layer, group, "", double(value)};
}
static ruleField length(const char* group, double value, const char* text = "", double maximum = 1000000) {
    return {ruleField::length, group, text, value, maximum};
}
static ruleField choice(const char* group, const char* texts) { return {ruleField::choice, group, texts}; }
static ruleField flag(const char* text, bool on = false) { return {ruleField::flag, "options", text, double(on)}; }
static ruleField picture(const char* group, const char* file) { return {ruleField::picture, group, file}; }
static ruleField percent(const char* text, double value) {
    return {ruleField::number, "density", text, value, 100, "%"};
}
static ruleField merge() { return flag("merge before check"); }
static ruleField mergeJoining() { return flag("merge before check\n(avoids error on joining elements)"); }

// A length between two layers.
static std::vector<ruleField> twoLayers(const char* group, const char* file) {
    // onTwoLayers relies on this order: one length, then the two layers as layers[0] and
    // layers[1].
    return {picture(group, file), length(group, 0), layer("layer 1"), layer("layer 2", ruleField::afterActiveLayer)};
}

static std::vector<ruleField> distanceFields() {
    std::vector<ruleField> fields = twoLayers("minimum distance", "drcmindistance");
    // Position 2 is behind the picture and the length, so the choice joins their box. Behind the
    // layers it would open a second box with the same title.
    fields.insert(fields.begin() + 2, choice("minimum distance", "Minimum|Maximum"));
    return fields;
}

static std::vector<ruleField> distanceOrOverlapFields() {
    std::vector<ruleField> fields = twoLayers("minimum distance", "drcmindisover");
    fields.push_back(flag("mark off contact violations", true));
    fields.push_back(picture("options", "drcmindisoveroff"));
    return fields;
}

static std::vector<ruleField> insideFields() {
    ruleField outside = flag("or complete outside");
    // Tied to "Minimum", the first choice; checkInside reads the flag for that choice alone. The
    // field has to stay behind the choice in the list below.
    outside.onlyFor = 0;
    return {picture("inside", "drcinside"),
            length("inside", 0),
            choice("inside", "Minimum|Exact|Maximum"),
            layer("layer must be inside"),
            layer("in Layer", 1),
            layer("in Layer (alternative)", ruleField::notUsed),
            layer("in Layer (alternative)", ruleField::notUsed),
            outside};
}

// Makes a plain function of a member of designRules, so that a row can name it directly. It reads
// nothing but layers[0], which is also all that a rule without fields gets.
template <void (r::*check)(int)>
static void onLayer(r& rules, in i) {
    (rules.*check)(i.layers[0]);
}

template <void (r::*check)(int, int, int)>
static void onTwoLayers(r& rules, in i) {
    (rules.*check)(i.lengths[0], i.layers[0], i.layers[1]);
}

static void checkInside(r& rules, in i) {
    // The numbers follow the texts "Minimum|Exact|Maximum" of insideFields. All four methods need
    // the same signature, since the expression has a single pointer type.
    const auto check = i.choice == 1   ? &r::exactInside
                       : i.choice == 2 ? &r::maximumInside
                       : i.flags[0]    ? &r::minimumInsideOrOutside
                                       : &r::minimumInside;
    (rules.*check)(i.lengths[0], i.layers[0], i.layers[1], i.layers[2], i.layers[3]);
}

static void checkAngles(r& rules, in i) {
    // The flag is the merge box. The number field is read for the third choice only, though the
    // form delivers it for all of them.
    if (i.choice == 0) return rules.angle90OnLayer(i.layers[0], i.flags[0]);
    if (i.choice == 1) return rules.angle45OnLayer(i.layers[0], i.flags[0]);
    rules.maximumAngleOnLayer(i.numbers[0], i.layers[0], i.flags[0]);
}

static void checkDimensions(r& rules, in i) {
    // The form asks for the short side first, but the rules take the long one first: with 1 and 5
    // entered, the call gets the length for 5 and then the one for 1.
    const auto check = i.choice == 0   ? &r::minimumDimensionOnLayer
                       : i.choice == 1 ? &r::maximumDimensionOnLayer
                                       : &r::exactDimensionOnLayer;
    (rules.*check)(i.lengths[1], i.lengths[0], i.layers[0], i.flags[0]);
}

static std::vector<ruleCommand> makeTable() {
    // The panel lays the rows out six to a line in this order. The entry with this command has no
    // check and fills place 23, the last cell of the fourth line, so that noElement starts the
    // fifth. A row added or removed further up shifts all buttons behind it.
    constexpr int free = 0;
    return {
        {commands::minimumSize,
         1,
         "Minimum Size %1",
         "DRC Min Size",
         {layer(), picture("minimum size", "drcminsize"), length("minimum size", 1), mergeJoining(),
          flag("mark sharp angles as error", true)},
         [](r& rules, in i) { rules.minimumSize(i.lengths[0], i.layers[0], i.flags[0], i.flags[1]); }},
        {commands::overlappingElements,
         2,
         "Overlapping Elements on Layer %1",
         "DRC Overlapping Elements",
         {layer(), picture("overlapping elements", "drcoverlappingelements")},
         onLayer<&r::overlapingElements>},
        {commands::minimumElementDistance,
         3,
         "Minimum Element Distance %1",
         "DRC Min Element Distance",
         {layer(), picture("minimum distance", "drcelementdistance"), length("minimum distance", 1), mergeJoining()},
         [](r& rules, in i) { rules.minimumElementDistance(i.lengths[0], i.layers[0], i.flags[0]); }},
        {commands::minimumNotches,
         4,
         "Minimum Notches %1",
         "DRC Min Notches",
         {layer(), picture("minimum notch size", "drcnotches"), length("minimum notch size", 1), merge(),
          flag("mark slots as error"), picture("options", "drcslots")},
         [](r& rules, in i) { rules.minimumNotchOnLayer(i.lengths[0], i.layers[0], i.flags[0], i.flags[1]); }},
        {commands::noHoles,
         5,
         "No Holes %1",
         "DRC No Holes",
         {layer(), picture("no holes", "drcnohole"), merge()},
         [](r& rules, in i) { rules.noHolesOnLayer(i.layers[0], i.flags[0]); }},
        {commands::widthDependentDistance,
         0,
         "Width Dependent Distance %1",
         "DRC Width Dependent Distance",
         {layer(), picture("width and minimum distance", "drcelementdistance2"),
          length("width and minimum distance", 1, "width"), length("width and minimum distance", 1, "distance"),
          mergeJoining()},
         [](r& rules, in i) { rules.widthDependentDistance(i.lengths[1], i.lengths[0], i.layers[0], i.flags[0]); }},

        {commands::dimensionCheck,
         6,
         "Minimum Dimension %1|Maximum Dimension %1|Exact Dimension %1",
         "DRC Dimension",
         {layer(), picture("dimension", "drcdimension2"), length("dimension", 1, "Width / Short Side", 2e9),
          length("dimension", 1, "Length / Long Side", 2e9), choice("dimension", "Minimum|Maximum|Exact"), merge()},
         checkDimensions},
        {commands::areaCheck,
         7,
         "Minimum Area %1|Maximum Area %1",
         "DRC Area",
         {layer(), {ruleField::number, "area", "", 1, 2e9, "^2"}, choice("area", "Minimum|Maximum"), merge()},
         [](r& rules, in i) {
             // An area is a number field, so it arrives as typed, whereas lengths are converted by
             // the form. The layer comes first here, unlike in most calls with a length.
             const auto check = i.choice == 0 ? &r::minimumAreaOnLayer : &r::maximumAreaOnLayer;
             (rules.*check)(i.layers[0], i.numbers[0], i.flags[0]);
         }},
        {commands::angleCheck,
         8,
         "angle-90deg %1|angle-45deg %1|acute angle %1",
         "DRC Angle",
         {layer(),
          choice("angle", "90° angles|45° angles|acute angles bigger than"),
          {ruleField::number, "angle", "", 90, 360, "°", 2},
          merge()},
         checkAngles},
        {commands::perimeterCheck,
         9,
         "Minimum Perimeter %1|Maximum Perimeter %1",
         "DRC Perimeter",
         {layer(), length("perimeter", 1, "", 2e9), choice("perimeter", "Minimum|Maximum"), merge()},
         [](r& rules, in i) {
             // The perimeter is a length field and so already converted, but it too is passed
             // behind the layer.
             const auto check = i.choice == 0 ? &r::minimumPerimeterOnLayer : &r::maximumPerimeterOnLayer;
             (rules.*check)(i.layers[0], i.lengths[0], i.flags[0]);
         }},
        {commands::densityCheck,
         26,
         "Density %1",
         "DRC Density",
         {layer(), percent("Minimum", 30), percent("Maximum", 70), length("box size", 20)},
         [](r& rules, in i) { rules.densityOnLayer(i.layers[0], i.lengths[0], i.numbers[0], i.numbers[1]); }},
        {commands::selfIntersection,
         25,
         "self-intersection on Layer %1",
         "DRC No Self-Intersection",
         {layer(), picture("no self-intersection", "drcselfintersection")},
         onLayer<&r::noSelfintersectionOnLayer>},

        {commands::minimumDistance, 10, "Minimum Distance %1 and %2|Maximum Distance %1 to %2", "DRC Min Distance",
         distanceFields(),
         [](r& rules, in i) {
             (i.choice == 0 ? onTwoLayers<&r::minimumDistance> : onTwoLayers<&r::maximumDistance>)(rules, i);
         }},
        {commands::minimumDistanceOrOverlap, 11, "Minimum Distance Or Overlap %1 and %2", "DRC Min Distance",
         distanceOrOverlapFields(),
         [](r& rules, in i) { rules.minimumDistanceOrOverlap(i.lengths[0], i.layers[0], i.layers[1], i.flags[0]); }},
        {commands::inside, 12, "Inside %1 and %2[ / %3][ / %4]", "DRC Inside", insideFields(), checkInside},
        {commands::enclosure, 13, "Minimum Enclosure %1 and %2", "DRC Enclosure",
         twoLayers("enclosure distance", "drcenclosure"), onTwoLayers<&r::minimumEnclosure>},
        {commands::minimumOverlap, 14, "Minimum Overlap %1 and %2", "DRC Min Overlap",
         twoLayers("overlap", "drcoverlap"), onTwoLayers<&r::minimumOverlap>},
        {commands::overlapDistance, 15, "Minimum Overlap Distance %1 and %2", "DRC Overlap Distance",
         twoLayers("overlap distance", "drcoverdis"), onTwoLayers<&r::minimumOverlapDistance>},

        {commands::layerCombination,
         16,
         "Layer Combination %1 %2[ %3][ %4][ %5]",
         "DRC Layer Combination",
         {picture("", "drclayercomb"), layer("Layer 1", 1), layer("Layer 2", 2), layer("Layer 3", ruleField::notUsed),
          layer("Layer 4", ruleField::notUsed), layer("Layer 5", ruleField::notUsed)},
         [](r& rules, in i) {
             // The last three may be "not used"; their values are passed on as they are, and the
             // name drops their bracketed parts.
             rules.layerCombination(i.layers[0], i.layers[1], i.layers[2], i.layers[3], i.layers[4]);
         }},
        {commands::onGrid,
         17,
         "On Grid %1",
         "DRC On Grid",
         {layer(), picture("on grid", "drcongrid"), length("on grid", 1)},
         [](r& rules, in i) { rules.onGrid(i.lengths[0], i.layers[0]); }},
        {commands::onlyCircle,
         18,
         "only Circle on Layer %1",
         "Only circle check on layer:",
         {},
         onLayer<&r::onlyCircleOnLayer>},
        {commands::onlyRectangle,
         0,
         "only Rectangle on Layer %1",
         "Only rectangle check on layer:",
         {},
         onLayer<&r::onlyRectangleOnLayer>},
        {commands::noZeroWidth,
         0,
         "0 width on Layer %1",
         "No zero width path check on layer:",
         {},
         onLayer<&r::noZeroWidthOnLayer>},
        {free, 0, "", "", {}, nullptr},

        {commands::noElement,
         19,
         "no Element on Layer %1",
         "No element check on layer:",
         {},
         onLayer<&r::noElementOnLayer>},
        {commands::noPath, 20, "no Path on Layer %1", "No path check on layer:", {}, onLayer<&r::noPathOnLayer>},
        {commands::noBox, 21, "no Box on Layer %1", "No box check on layer:", {}, onLayer<&r::noBoxOnLayer>},
        {commands::noPolygon,
         22,
         "no Polygon on Layer %1",
         "No polygon check on layer:",
         {},
         onLayer<&r::noPolygonOnLayer>},
        {commands::noText, 23, "no Text on Layer %1", "No text check on layer:", {}, onLayer<&r::noTextOnLayer>},
        {commands::noCircle,
         24,
         "no Circle on Layer %1",
         "No circle check on layer:",
         {},
         onLayer<&r::noCircleOnLayer>},
    };
}

std::span<const ruleCommand> ruleTable() {
    // Built at the first call and constant from then on, so spans and references into it stay
    // valid until the program ends.
    static const std::vector<ruleCommand> table = makeTable();
    return table;
}

const ruleCommand& ruleOf(int command) {
    const auto table = ruleTable();
    const auto found =
        std::find_if(table.begin(), table.end(), [=](const ruleCommand& c) { return c.command == command; });
    // The command must be in the table; the assertion tests this in debug builds only.
    Q_ASSERT(found != table.end());
    return *found;
}

// --- Names

using layerNames = QList<std::optional<QString>>;  // none: the layer is not used

static QString withLayers(QString name, const layerNames& layers) {
    // Removes the bracketed part of each unused layer. With the third and fourth unused, "Inside
    // %1 and %2[ / %3][ / %4]" becomes "Inside %1 and %2". The class [^[] stops a match from
    // running over a second opening bracket; otherwise removing %4 would take the part of %3
    // along.
    for (int i = 0; i < layers.size(); i++)
        if (!layers[i]) name.remove(QRegularExpression("\\[[^[]*%" + QString::number(i + 1) + "\\]"));
    // Done before layers are filled in, so that brackets in a layer's name survive.
    name.remove('[').remove(']');
    for (qsizetype at = 0; (at = name.indexOf('%', at)) >= 0;) {  // a layer may be called "%1"
        // One digit is read, so a pattern can have nine layers at most. A number without an entry
        // in the list gives an empty text.
        const QString layer = layers.value(name.mid(at + 1, 1).toInt() - 1).value_or(QString());
        name.replace(at, 2, layer);
        // Going on behind the inserted text keeps it from being read as a pattern: for layers "%1"
        // and "B", "Minimum Distance %1 and %2" gives "Minimum Distance %1 and B".
        at += layer.size();
    }
    return name;
}

static QString nameWith(const ruleCommand& rule, const ruleInput& in, const std::function<QString(int layer)>& called) {
    const QStringList all = QString::fromUtf8(rule.names).split('|');
    layerNames used;
    // Negative layers count as not used. The position is kept as an empty entry, so the following
    // layers still meet their own placeholders.
    for (const int n : in.layers) used << (n < 0 ? std::nullopt : std::optional(called(n)));
    // Limiting the index lets a rule with one name serve all its choices: choice 2 of "Inside"
    // takes name 0, while choice 2 of the dimension rule takes "Exact Dimension %1".
    return withLayers(all[std::min<qsizetype>(in.choice, all.size() - 1)], used);
}

QString ruleCommand::nameOf(const ruleInput& in) const {
    // The name stays untranslated, which is what lets knownPartsOf find it again.
    return nameWith(*this, in, [](int layer) { return layers::at(layer).getName(); });
}

QString ruleCommand::recordedNameOf(const ruleInput& in, const layoutDesign& design) const {
    return nameWith(*this, in, [&design](int layer) {
        const QString name = design.layersOfFiles->nameInDrawings(layer);
        // A layer without a name in the design's drawings is recorded by its number, which
        // knownPartsOf accepts as well.
        return name.isEmpty() ? QString::number(layer) : name;
    });
}

namespace {

// The names of the table, and how to know them again. Those with more words come first: others may begin like them.
struct knownName {
    // The pattern as the table has it, with placeholders and brackets, so it can be translated and
    // filled again. The expression captures one text for each placeholder, by position; the table
    // must therefore number them in rising order.
    QByteArray text;
    QRegularExpression form;
};

std::vector<knownName> knownNames() {
    std::vector<knownName> known;
    for (const ruleCommand& rule : ruleTable())
        for (const QString& text : QString::fromUtf8(rule.names).split('|', Qt::SkipEmptyParts)) {
            // escape puts a backslash before brackets and percent signs too, which is why the
            // replacements look for the escaped forms. "[ / %3]" ends up as an optional group
            // around one capture.
            QString form = QRegularExpression::escape(text);
            form.replace("\\[", "(?:").replace("\\]", ")?");
            // Layers stand side by side, and "layer 1" is one of them.
            for (const char* layer : {"(.*?)", "([^\\d ]\\S* \\d+|.*?)"}) {
                // In "Layer Combination layer 1 layer 2" the first form splits at every space and
                // finds "layer" and "1" as separate layers. The second lets a word and a number
                // stay together and finds "layer 1" and "layer 2".
                const QString whole = QString(form).replace(QRegularExpression("\\\\%\\d"), layer);
                known.push_back({text.toUtf8(), QRegularExpression(QRegularExpression::anchoredPattern(whole))});
            }
        }
    // Without this order "Minimum Distance Or Overlap A and B" would be tried first as a minimum
    // distance with "Or Overlap A" as its layer. The sort is stable, so of the two forms of one
    // name the simpler is still tried first.
    std::ranges::stable_sort(known, std::greater(), [](const knownName& n) { return n.text.size(); });
    return known;
}

}  // namespace

// A name of the table, and what stands in it for the layers. None: a macro has given the name.
static std::optional<std::pair<QByteArray, layerNames>> knownPartsOf(const QString& name) {
    // The expressions are compiled once. They do not depend on the layers, which are looked up
    // anew in each call.
    static const std::vector<knownName> known = knownNames();
    for (const auto& [text, form] : known) {
        const QRegularExpressionMatch match = form.match(name);
        if (!match.hasMatch()) continue;
        layerNames used;
        for (int i = 1; i <= form.captureCount(); i++)
            used << (match.hasCaptured(i) ? std::optional(match.captured(i)) : std::nullopt);
        const auto isLayer = [](const auto& layer) {
            bool isNumber = false;
            // toInt has to run before isNumber is read; the comma ensures that.
            return !layer || layers::findLayer(*layer) >= 0 || (layer->toInt(&isNumber), isNumber);
        };
        // A fitting form is not enough: if some part is neither a known layer nor a number, the
        // search goes on with the next form, and a name that fails them all is returned as
        // unknown.
        if (std::ranges::all_of(used, isLayer)) return std::pair(text, used);
    }
    return {};
}

QString shownRuleName(const QString& name) {
    const auto known = knownPartsOf(name);
    // The pattern is translated before the layers go in, since translations are kept for the text
    // with placeholders. A name that is not from the table is returned unchanged.
    return known ? withLayers(QCoreApplication::translate("drc", known->first), known->second) : name;
}

// Gives the same text for the same check on the same layers, whatever the layers are called in the
// name. The result is made from the untranslated pattern with layer numbers; an unknown name is
// its own identity.
QString ruleIdentity(const QString& name, const std::vector<int>& checked) {
    auto known = knownPartsOf(name);
    if (!known) return name;
    layerNames& used = known->second;
    // A layer that is not found by name keeps its text, as does one that was recorded as a number.
    for (auto& layer : used)
        if (const int n = layer ? layers::findLayer(*layer) : -1; n >= 0) layer = QString::number(n);
    // If the checked layers are given, they replace all that the name says, but the number of
    // places stays that of the pattern.
    if (!checked.empty()) used = layerNames(used.size());
    for (qsizetype i = 0; const int n : checked)
        if (n >= 0 && i < used.size()) used[i++] = QString::number(n);
    return withLayers(known->first, used);
}
