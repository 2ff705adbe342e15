#pragma once

#include <QHash>
#include <QScopedValueRollback>
#include <QSet>
#include <QString>

#include <functional>

class component;
class errorreport;

// What the sub-circuits of one netlist are called. Components of several libraries, or one with several values, may
// define different ones with one name. Sheets and cells have theirs first, then each component that comes; the others
// get a number, where they are defined and where they are called. A block has the name of its sheet once in each
// definition that calls it, since those with values stand in there.
class circuitNames {
 public:
    // While one of these is on the stack, names are for what stands in one definition.
    class inDefinition {
     public:
        explicit inDefinition(circuitNames& all) : outer(all.place, ++all.places) {}

     private:
        QScopedValueRollback<int> outer;
    };

    void keep(const QString& name) { kept.insert(name.toLower()); }
    QString take(const QString& name);  // for a sheet

    // What a component writes for a device, its model or a call of that, with the names that count here.
    QString apply(const QString& text, const component* c, const QString& format,
                  const std::function<QString()>& model);

    // Tells of those that are defined twice all the same, as by what stands in one model, and of models that are.
    static void check(const QString& netlist, const QString& format, errorreport* report);

 private:
    using newNames = QList<std::pair<QString, QString>>;
    newNames namesIn(const QString& model, const QString& format, bool isOfSheet);
    QString wordFor(const QString& name, const QString& model, const QStringList& others, const QString& format,
                    bool isOfSheet);

    struct lastModel {  // that a component had: most of its devices have the same
        int place = 0;
        QString text;
        newNames names;
    };

    int place = 0, places = 0;                                    // the definition that names are for; 0 for none
    QSet<QString> kept;                                           // all names are in lower case, for simulators
    QSet<QString> defined;                                        // by format and name
    QHash<QString, int> counts;                                   // how many had a name
    QHash<std::pair<QString, QString>, QString> words;            // by format and name, and the model
    QHash<std::pair<const component*, QString>, lastModel> last;  // by format
};
