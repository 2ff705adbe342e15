/*
 * Translates Qucs devices to SPICE by way of fixed tables. netListToSpice goes through a netlist
 * line by line; convertLine splits a line into kind, nodes and values, and spiceDevice makes an
 * element line and a model card of them. spiceName decides how each property is called in the card
 * or that it is dropped. Kinds missing from the first table keep their line unchanged.
 * qucsDeviceOf and spicePrefix answer from the same tables.
 */
#include "formats/components/qucsDevices.h"

#include "formats/schematic/qucs.h"
#include "netlist/files/netListLines.h"
#include "netlist/files/spiceValue.h"

#include <QRegularExpression>

#include <algorithm>
#include <optional>
#include <utility>

namespace {

// Qucs begins with the terminal that controls the others, or with the cathode.
constexpr struct {
    // The kind must match exactly. The prefix goes in front of the device name, the model is the
    // type in the .model card.
    const char *kind, *prefix, *model;
} kinds[] = {
    {"Diode", "D", "D"},       {"Schottky", "D", "D"},
    {"Zener", "D", "D"},       {"Varactor", "D", "D"},
    {"BJT_npn", "QN", "NPN"},  {"_BJT_npn", "QN", "NPN"},
    {"BJT_pnp", "QP", "PNP"},  {"_BJT_pnp", "QP", "PNP"},
    {"BJT", "Q", "NPN"},       {"_BJT", "Q", "NPN"},
    {"nMOSFET", "MN", "NMOS"}, {"n_MOSFET", "MN", "NMOS"},
    {"pMOSFET", "MP", "PMOS"}, {"p_MOSFET", "MP", "PMOS"},
    {"MOSFET", "M", "NMOS"},   {"_MOSFET", "M", "NMOS"},
    {"nJFET", "JN", "NJF"},    {"pJFET", "JP", "PJF"},
    {"JFET", "J", "PJF"},      {"R", "R", "R"},
    {"R_US", "R", "R"},        {"C", "C", "C"},
    {"C_polar", "C", "C"},
};

// Files of different ages agree on the first property of resistors and capacitors only.
constexpr const char
    *diode = "Is N Cj0 M Vj Fc Cp Isr Nr Rs Tt Ikf Kf Af Ffe Bv Ibv Temp Xti Eg Tbv Trs Ttt1 Ttt2 Tm1 Tm2 Tnom Area",
    *bipolar =
        "Type Is Nf Nr Ikf Ikr Vaf Var Ise Ne Isc Nc Bf Br Rbm Irb Rc Re Rb Cje Vje Mje Cjc Vjc Mjc Xcjc Cjs "
        "Vjs Mjs Fc Tf Xtf Vtf Itf Tr Temp Kf Af Ffe Kb Ab Fb Ptf Xtb Xti Eg Tnom Area",
    *fieldEffect =
        "Type Vt0 Kp Gamma Phi Lambda Rd Rs Rg Is N W L Ld Tox Cgso Cgdo Cgbo Cbd Cbs Pb Mj Fc Cjsw Mjsw Tt "
        "Nsub Nss Tpg Uo Rsh Nrd Nrs Cj Js Ad As Pd Ps Kf Af Ffe Temp Tnom",
    *junction = "Type Vt0 Beta Lambda Rd Rs Is N Isr Nr Cgs Cgd Pb Fc M Kf Af Ffe Temp Xti Vt0tc Betatce Tnom Area";
// Kinds and properties are lists divided by blanks and compared word by word, so "BJT" does not
// match "_BJT". Transistors with the underscore have three pins, those without it four.
constexpr struct {
    const char* kinds;
    int pins;
    const char* properties;
} devices[] = {
    {"R R_US", 2, "R"},
    {"C C_polar", 2, "C"},
    {"L", 2, "L I"},
    {"IProbe", 2, ""},
    {"Diode Schottky Zener Varactor", 2, diode},
    {"_BJT _BJT_npn _BJT_pnp", 3, bipolar},
    {"BJT BJT_npn BJT_pnp", 4, bipolar},
    {"_MOSFET n_MOSFET p_MOSFET", 3, fieldEffect},
    {"MOSFET nMOSFET pMOSFET", 4, fieldEffect},
    {"JFET nJFET pJFET", 3, junction},
    {"Vdc", 2, "U"},
    {"Idc", 2, "I"},
    {"Vac", 2, "U f Phase Theta"},
    {"Iac", 2, "I f Phase Theta"},
    {"Vrect", 2, "U TH TL Tr Tf Td"},
    {"Irect", 2, "I TH TL Tr Tf Td"},
    {"Vpulse", 2, "U1 U2 T1 T2 Tr Tf"},
    {"Ipulse", 2, "I1 I2 T1 T2 Tr Tf"},
    {"VCVS VCCS CCVS CCCS", 4, "G T"},
    {"Relais", 4, "Vt Vh Ron Roff Temp"},
    {"OpAmp", 3, "G Umax"},
};

// Properties that SPICE calls otherwise; without a name there, they stay behind. Some count for one family only.
constexpr struct {
    // An empty family counts for all kinds. Otherwise it must be part of the kind or equal to the
    // prefix.
    const char *family, *qucs, *spice;
} properties[] = {
    {"", "Ffe", ""},    {"BJT", "Fb", ""},  {"", "Type", ""},  {"", "Temp", ""},  {"", "Area", ""},  {"BJT", "Ab", ""},
    {"BJT", "Kb", ""},  {"", "Cjs", "CCS"}, {"", "Vaf", "VA"}, {"", "Var", "VB"}, {"", "Cp", ""},    {"", "Vje", "PE"},
    {"", "Mje", "ME"},  {"", "Vjc", "PC"},  {"", "Mjc", "MC"}, {"", "Vjs", "PS"}, {"", "Mjs", "MS"}, {"", "Vt0", "VTO"},
    {"", "Uo", "U0"},   {"", "Cj0", "CJO"}, {"", "V", ""},     {"", "I", ""},     {"", "Z", "Z0"},   {"", "Vt0tc", ""},
    {"D", "Tbv", ""},   {"D", "Trs", ""},   {"D", "Ttt1", ""}, {"D", "Ttt2", ""}, {"D", "Tm1", ""},  {"D", "Tm2", ""},
    {"", "Symbol", ""}, {"D", "Isr", ""},   {"D", "Nr", ""},   {"C", "C", "CAP"},
};

// Returns a pointer into the table, or null for an unknown kind.
const auto* find(const QString& kind) {
    const auto known = std::find_if(std::begin(kinds), std::end(kinds),
                                    [&](const auto& k) { return kind == QLatin1StringView(k.kind); });
    return known == std::end(kinds) ? nullptr : known;
}

// The first fitting row wins: Vje becomes PE. Nr is dropped for diodes, also for "Zener", which
// has no D in its name but has the prefix D; for a transistor it stays NR. An empty result means
// drop it, while a property without a row goes to upper case, as Bf to BF.
QString spiceName(const QString& property, const QString& kind, const QString& prefix) {
    for (const auto& p : properties) {
        const QLatin1StringView family(p.family);
        if (property == QLatin1StringView(p.qucs) && (family.isEmpty() || kind.contains(family) || prefix == family))
            return p.spice;
    }
    return property.toUpper();
}

}  // namespace

// An unknown kind gives a default device without properties.
qucsDevice qucsDeviceOf(const QString& kind) {
    const auto words = [](const char* text) {
        return QString(QLatin1StringView(text)).split(u' ', Qt::SkipEmptyParts);
    };
    for (const auto& device : devices)
        if (words(device.kinds).contains(kind)) return {device.pins, words(device.properties)};
    return {};
}

// Empty for kinds that have pins and properties above but no SPICE model here, such as Vdc.
QString spicePrefix(const QString& kind) {
    const auto* known = find(kind);
    return known ? known->prefix : QString();
}

spiceTexts spiceDevice(const QString& kind, const QStringList& nodes, const QList<std::pair<QString, QString>>& values,
                       const QString& element, const QString& model) {
    const auto* known = find(kind);
    // The empty texts tell convertLine to keep its line.
    if (!known) return {};
    QStringList ordered = nodes;
    const QLatin1StringView letter(known->prefix);
    // SPICE wants the collector, drain or anode first: base, collector, emitter become collector,
    // base, emitter. The two nodes of resistors and capacitors are left in their order.
    if (ordered.size() > 1 && letter != "R" && letter != "C") ordered.swapItemsAt(0, 1);
    // The card is opened here, filled by the loop and closed after it, so a device without values
    // still has a model.
    spiceTexts texts{element + ' ' + ordered.join(' ') + ' ' + model, ".model " + model + ' ' + known->model + "( "};
    for (const auto& [name, value] : values) {
        const std::optional<double> number = numberIn(value, false);
        // The area belongs to the element, not to the model, and spiceName drops it from the card.
        // A value of 1 is the usual one and is not written; text that is no number counts as 1.
        if (name == u"Area" && number.value_or(1) != 1) texts.netlist += " AREA=" + spiceValue(value);
        if (name == u"Bv" && number == 0) continue;  // no breakdown, where SPICE would take it for one at 0 V
        if (const QString key = spiceName(name, kind, known->prefix); !key.isEmpty() && !value.isEmpty())
            texts.model += key + '=' + spiceValue(value) + ' ';
    }
    texts.model += ')';
    return texts;
}

// KIND:$devicename node node Name="value" ..., where $parameters stands for all that the kind has.
static spiceTexts convertLine(const QString& line) {
    static const QString marker = QStringLiteral(":$devicename");
    // A value is either in quotes, group 2, or runs to the next blank, group 3. One of the two is
    // always empty, so joining them below gives the value.
    static const QRegularExpression pair(QStringLiteral("(\\w+)=(?:\"([^\"]*)\"|(\\S+))"));
    const qsizetype at = line.indexOf(marker);
    // Without the marker, or with nothing in front of it, there is no kind to look up.
    if (at < 1) return {line, {}};
    const QString kind = qucs::getSymbol(line.left(at), line), rest = line.mid(at + marker.size());
    QList<std::pair<QString, QString>> values;
    for (const auto& found : pair.globalMatch(rest))
        values.append({found.captured(1), found.captured(2) + found.captured(3)});
    // Each property gets a $spicevalue text in place of a number. Such a text is added after the
    // values that the line itself gives.
    if (rest.contains("$parameters"))
        for (const QString& name : qucsDeviceOf(kind).properties) values.append({name, "$spicevalue(" + name + ')'});
    static const QRegularExpression end(QStringLiteral("\\$parameters|\\w+="));
    // The nodes end where $parameters or the first name= begins. When neither is there, indexOf
    // gives -1 and left returns the whole rest.
    const QStringList nodes = rest.left(rest.indexOf(end)).simplified().split(' ', Qt::SkipEmptyParts);
    // For the kind Diode with the nodes k and a, the element line is "D$devicename a k
    // model_$devicename", and its card begins with ".model model_$devicename D(".
    const spiceTexts texts = spiceDevice(kind, nodes, values, spicePrefix(kind) + "$devicename", "model_$devicename");
    return texts.netlist.isEmpty() ? spiceTexts{line, {}} : texts;
}

// Empty lines are dropped. The models are collected apart from the elements, in the order of their
// devices.
spiceTexts netListToSpice(const QString& qucsNetlist) {
    QStringList lines, models;
    for (netListLines text(qucsNetlist); !text.atEnd();) {
        const QString line = text.next().trimmed();
        if (line.isEmpty()) continue;
        const spiceTexts texts = convertLine(line);
        lines += texts.netlist;
        if (!texts.model.isEmpty()) models += texts.model;
    }
    return {lines.join('\n'), models.join('\n')};
}
