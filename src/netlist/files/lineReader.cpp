#include "netlist/files/lineReader.h"

#include "netlist/calledCircuits.h"
#include "netlist/files/includedFiles.h"
#include "netlist/files/qucsWords.h"
#include "netlist/files/spiceElements.h"
#include "netlist/files/spiceValue.h"

#include <QRegularExpression>

#include <optional>

// Those for one range of sizes have a number: elements name N1 where the models are N1.1 and N1.2.
QHash<QString, QString> modelsIn(const QStringList& statements) {
    static const QRegularExpression model(
        "^\\s*\\.model\\s+(\\S+?)(\\.\\d+)?\\s+(\\w[^\\n]*(?:\\n[ \\t]*\\+[^\\n]*)*)",
        QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    static const QRegularExpression between("[()+\\s]+");
    QHash<QString, QString> models;
    for (const QString& statement : statements)
        for (const QRegularExpressionMatch& m : model.globalMatch(statement)) {
            QString about = m.captured(3).toLower().replace(between, " ").trimmed();
            // A power transistor says in another word which channel it has.
            if (about.startsWith(u"vdmos")) about.prepend(about.contains(" pchan") ? "pmos " : "nmos ");
            for (const QString& name : {m.captured(1), m.captured(1) + m.captured(2)})
                models.insert(name.toLower(), about);
        }
    return models;
}

bool isPowerTransistor(const QString& statement) { return statement.section(' ', 1, 1) == u"vdmos"; }

QString transistorKindOf(const QString& name) {
    static const QStringList kinds{"nmos", "pmos", "npn", "pnp"};
    return kinds.value(kinds.indexOf(name.toLower()));
}

// Those of other files, of its own and of the netlist itself.
static QStringList statementsFor(const netList& n) {
    return (n.included ? n.included->models : QStringList()) + n.modelsOfFile + n.models;
}

QHash<QString, QString> namedValues(const netList& n, const netList* deck) {
    QHash<QString, QString> values;
    for (const QString& statement : (deck && !n.included ? statementsFor(*deck) : QStringList()) + statementsFor(n))
        if (statement.startsWith(u".param", Qt::CaseInsensitive))
            for (const componentParameter& p : spiceParameters(statement.simplified().section(u' ', 1)))
                values.insert(p.name.toLower(), p.getValue());
    for (const componentParameter& p : spiceParameters(n.parameters)) values.remove(p.name.toLower());
    return values;
}

lineReader::lineReader(const netList& reference, const QHash<QString, QString>& models)
    : models(models), names(namedValues(reference)) {
    for (const QString& statement : statementsFor(reference))
        if (statement.startsWith(u".opt", Qt::CaseInsensitive))
            for (const componentParameter& p : spiceParameters(statement.simplified().section(u' ', 1)))
                if (p.name.toLower() == u"scale") scale = numberIn(p.getValue().section(u' ', 0, 0), true).value_or(1);
}

// A number where the file tells it.
QString lineReader::valueOf(const QString& name, const QString& text, bool isQucs, double unit) const {
    const std::optional<double> number = isQucs ? numberIn(text, false) : computed(text, names);
    return number ? QString::number(*number * (name == u"w" || name == u"l" ? unit : 1), 'g', 15) : text;
}

deviceLine lineReader::read(const netListDevice& device, bool isQucs, double unit) const {
    static const QRegularExpression name("(?:^|\\s)[\\w.]+\\s*=");
    const QString told = device.cellname.section(' ', 1).simplified();
    const bool isElement = isQucs ? !told.isEmpty() : isSpiceElement(device);
    deviceLine line{isElement ? device.cellname.section(' ', 0, 0) : QString('X')};
    QList<componentParameter> values = device.parameters;
    if (!isElement) {
        line.model = circuitName(device);
    } else if (isQucs) {
        values = qucsParameters(told);
    } else {
        // A value without a name goes by the letter, as in "R1 a b R=10k". That of a transistor or diode is its area.
        const auto named = name.match(told);
        QString first = (named.hasMatch() ? told.left(named.capturedStart()) : told).trimmed();
        values = spiceParameters(told.mid(first.size()));
        const QString word = first.section(' ', 0, 0);
        const bool isPassive = QStringView(u"RCL").contains(line.letter);
        // The statement of a model may be in a library that the file doesn't include. Alone, it is a value, such as
        // DNP.
        static const QRegularExpression identifier("^[A-Za-z_]\\w* ");
        const bool isName = models.contains(word.toLower()) || (told.contains(identifier) && !computed(word, names));
        if (isPassive ? isName : QStringView(u"DJMOQSUZ").contains(line.letter)) {
            line.model = word;
            first = first.section(' ', 1);
        }
        if (const QString number = first.section(' ', 0, 0); numberIn(number, true)) first = number;  // then a model
        componentParameter unnamed;
        unnamed.name = isPassive ? line.letter : QStringLiteral("area");
        unnamed.setString(first);
        values.prepend(unnamed);
    }
    for (const componentParameter& p : std::as_const(values))
        if (const QString key = p.name.toLower(); !p.getValue().isEmpty() && !line.values.contains(key))
            line.values.insert(key, valueOf(key, p.getValue(), isQucs, unit));
    line.kind = isQucs ? line.values.value("type").toLower() : models.value(line.model.toLower()).section(' ', 0, 0);
    return line;
}
