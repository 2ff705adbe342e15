#pragma once

#include <QHash>
#include <QSet>
#include <QString>

#include <functional>

class component;
class errorreport;

// What the sub-circuits of one netlist are called. Components of several libraries, or one with several values, may
// define different ones with one name. Sheets and cells have theirs first, then each component that comes; the others
// get a number, where they are defined and where they are called.
class circuitNames {
 public:
    void keep(const QString& name) { kept.insert(name.toLower()); }
    QString take(const QString& name);  // for a sheet

    // What a component writes for a device, its model or a call of that, with the names that count here.
    QString apply(const QString& text, const component* c, const QString& format,
                  const std::function<QString()>& model);

    // Tells of those that are defined twice all the same, as by what stands in one model.
    static void check(const QString& netlist, const QString& format, errorreport* report);

 private:
    using newNames = QList<std::pair<QString, QString>>;
    newNames namesIn(const QString& model, const QString& format);
    QString wordFor(const QString& name, const QString& model, const QStringList& others, const QString& format);

    struct lastModel {  // that a component had: most of its devices have the same
        QString text;
        newNames names;
    };

    QSet<QString> kept;                                           // all names are in lower case, for simulators
    QSet<QString> defined;                                        // by format and name
    QHash<QString, int> counts;                                   // how many had a name
    QHash<std::pair<QString, QString>, QString> words;            // by format and name, and the model
    QHash<std::pair<const component*, QString>, lastModel> last;  // by format
};
