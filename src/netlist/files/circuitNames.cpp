/*
 * Keeps sub-circuits apart that have one name but different definitions. apply gets the definition
 * from the model, namesIn finds the circuits in it, wordFor picks a word for each, and renamed
 * puts the words into the text. Equal names with equal models get the same word again, so
 * definition and calls fit together though they are written at different times. Names for keep and
 * take have to come before apply, since a word that was given out doesn't change later. check only
 * reads a netlist and reports names that are still double.
 */
#include "netlist/files/circuitNames.h"

#include "components/component.h"
#include "netlist/files/deviceLines.h"
#include "setup/errorreport.h"

#include <QCoreApplication>
#include <QRegularExpression>

// Inner ones belong to the one around them.
static QStringList definedIn(const QString& text, const QString& format) {
    const QLatin1String start(meansSpice(format) ? ".subckt " : ".Def:"),
        end(meansSpice(format) ? ".ends" : ".Def:End");
    QStringList names;
    // Counts the open definitions. For ".subckt a", ".subckt b", ".ends", ".ends" it goes 1, 2, 1,
    // 0, and only a is listed, as it was met at 0.
    int depth = 0;
    for (QStringView line : QStringView(text).split(u'\n')) {
        line = line.trimmed();
        // The end is tested first, because ".Def:End" begins with ".Def:" as well.
        if (line.startsWith(end, Qt::CaseInsensitive))
            depth--;
        else if (line.startsWith(start, Qt::CaseInsensitive) && depth++ == 0)
            names += line.mid(start.size()).toString().simplified().section(u' ', 0, 0);
    }
    return names;
}

// A call names the circuit behind its nodes and in front of its values.
static QString renamed(QString text, const QString& name, const QString& word, const QString& format) {
    // A gap is a blank or a line break with the "+" that continues a SPICE line, so calls over
    // several lines are found too. The name is escaped, since it may have characters that mean
    // something in a pattern.
    const QString gap = R"((?:[ \t\r]|\n[ \t]*\+))", own = QRegularExpression::escape(name);
    // The first pattern finds the definition and its end, the second the calls. Behind the name of
    // a call there must be the end, a comment, "params:" or a "name=". In "X1 a inv inv w=1u" the
    // first inv is a node and stays, because the word behind it has no "=".
    const QString spice[] = {R"(^([ \t]*\.(?:subckt|ends)[ \t]+))" + own + R"((?=\s|\z))",
                             R"(^([ \t]*x(?:[^=\n]|\n[ \t]*\+)*(?:)" + gap + "|[);]))" + own + "(?=" + gap +
                                 R"(*(?:\n|\z|[$;]|params:|[^\s=]+)" + gap + "*=))"};
    const QString qucs[] = {R"(^([ \t]*\.Def:))" + own + R"((?=\s|\z))", R"(^([ \t]*Sub:.*\sType="))" + own + "(?=\")"};
    // "\1" puts back what stood in front of the name. The name behind is only looked at ahead, so
    // nothing else changes.
    for (const QString& pattern : meansSpice(format) ? spice : qucs)
        text.replace(QRegularExpression(
                         pattern, QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption),
                     "\\1" + word);
    return text;
}

// If "inv" is kept, this gives "inv_1", and keeps that at once, so the next sheet of this name
// gets "inv_2".
QString circuitNames::take(const QString& name) {
    QString word = name;
    for (int n = 1; kept.contains(word.toLower()); n++) word = name + '_' + QString::number(n);
    keep(word);
    return word;
}

QString circuitNames::wordFor(const QString& name, const QString& model, const QStringList& others,
                              const QString& format, bool isOfSheet) {
    // The sheet of a block is counted for each place, such as "spice 3 ", so it can have its own
    // name again in another definition. Components share one key for the format.
    const QString here = isOfSheet ? format + ' ' + QString::number(place) + ' ' : format + ' ';
    // A reference into the hash: the loop below fills the entry itself, so nothing may be added to
    // words before it is done.
    QString& word = words[{here + name.toLower(), model}];
    if (!word.isEmpty()) return word;
    // A block may have its sheet's name although that is kept; only a second one in the same place
    // is refused. A word with a number must also differ from the other circuits in the model, or
    // two of them would become one.
    const auto isTaken = [&] {
        if (isOfSheet && word == name) return defined.contains(here + word.toLower());
        return kept.contains(word.toLower()) || defined.contains(format + ' ' + word.toLower()) ||
               (word != name && others.contains(word, Qt::CaseInsensitive));
    };
    // Goes on where the last search stopped: the second model of "inv" gets "inv_1", the third
    // "inv_2", if these are free.
    int& count = counts[format + ' ' + name.toLower()];
    for (word = name; isTaken();) word = name + '_' + QString::number(++count);
    defined << format + ' ' + word.toLower() << here + word.toLower();
    return word;
}

circuitNames::newNames circuitNames::namesIn(const QString& model, const QString& format, bool isOfSheet) {
    newNames list;
    const QStringList names = definedIn(model, format);
    if (isOfSheet && names.size() != 1) return list;  // the user's format brings what others define, too
    // wordFor is asked for unchanged names too, because it notes them as defined. The list has
    // only those that change.
    for (const QString& name : names)
        if (const QString word = wordFor(name, model, names, format, isOfSheet); word != name)
            list.emplace_back(name, word);
    return list;
}

QString circuitNames::apply(const QString& text, const component* c, const QString& format,
                            const std::function<QString()>& model) {
    if (!(meansSpice(format) || meansQucs(format)) || !c->definesCircuits(format)) return text;
    const QString definition = model();
    // model() has to run before this reference is taken, since adding to last could move the
    // entry. The place is compared as well as the text, because the words for sheets depend on it.
    lastModel& known = last[{c, format}];
    if (known.place != place || known.text != definition)
        known = {place, definition, namesIn(definition, format, c->isOfSheet())};
    QString result = text;
    // The names are replaced one after the other. That works because wordFor gives no numbered
    // word that is another name in the same model.
    for (const auto& [name, word] : std::as_const(known.names)) result = renamed(result, name, word, format);
    return result;
}

// Models with the name of another one in the same definition. Conditions exclude some, and the standard one of a kind,
// such as "D D", gives way to the user's.
static QStringList modelsOfOneName(const QString& netlist) {
    static const QRegularExpression statement(
        R"(^[ \t]*\.(subckt|ends|if|endif|model)\b(.*(?:\n[ \t]*\+.*)*))",
        QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    QStringList names;
    // The first entry is for models outside of definitions. It is kept even if there is an ".ends"
    // too many, so models.last() exists at any time.
    QList<QHash<QString, QString>> models{{}};  // by name, in each definition that is open
    int conditions = 0;
    for (const QRegularExpressionMatch& m : statement.globalMatch(netlist)) {
        const QString word = m.captured(1).toLower(), text = m.captured(2).simplified().toLower();
        if (word == u"subckt") models += QHash<QString, QString>();
        if (word == u"ends" && models.size() > 1) models.removeLast();
        if (word.endsWith(u"if")) conditions += word == u"if" ? 1 : -1;
        const QString name = text.section(u' ', 0, 0);
        // ".model D D" has become "d d" here, which is the standard one that is passed over.
        if (word != u"model" || conditions > 0 || text == name + ' ' + name) continue;
        // The first text of a name stays the measure. Blanks, line continuations and case are gone
        // from it, so only a real difference counts.
        QString& known = models.last()[name];
        if (known.isEmpty()) known = text;
        if (known != text) names += name;
    }
    return names;
}

void circuitNames::check(const QString& netlist, const QString& format, errorreport* report) {
    if (!(meansSpice(format) || meansQucs(format))) return;
    QSet<QString> known;
    for (const QString& name : definedIn(netlist, format)) {
        if (known.contains(name.toLower()))
            report->addLoss(
                QCoreApplication::translate(
                    "schematicDisplay",
                    "Different components define a sub-circuit of the same name: simulators take one of them."),
                name);
        known.insert(name.toLower());
    }
    for (const QString& name : meansSpice(format) ? modelsOfOneName(netlist) : QStringList())
        report->addLoss(QCoreApplication::translate(
                            "schematicDisplay", "Different models have the same name: simulators take one of them."),
                        name);
}
