#pragma once

#include "netlist/netList.h"

#include <QMap>
#include <QSet>

// A line of a netlist for simulators, taken apart.
struct deviceLine {
    QString letter = {};                 // X for a call; a Qucs file has a word there
    QString model = {}, kind = {};       // or the circuit that it calls; and what its statement says: "nmos"
    QMap<QString, QString> values = {};  // by the words before them, in small letters; sizes in metres
};

// What names stand for in a netlist, by small letters: its ".param" statements. Not what a definition declares: each
// call may have its own value for that. What is included needs its deck for them.
QHash<QString, QString> namedValues(const netList& n, const netList* deck = nullptr);

// What statements say of models, by their names; both in small letters: "nmos vto=0.7" for ".model N1 NMOS(VTO=0.7)".
QHash<QString, QString> modelsIn(const QStringList& statements);

// Such a statement begins with "nmos vdmos". Its transistor isn't the same when it is turned.
bool isPowerTransistor(const QString& statement);

// That a cell or a component has when it is called "nmos", "pmos", "npn" or "pnp"; empty for other names.
QString transistorKindOf(const QString& name);

// Takes the lines of a file apart, and those that a layout would have there: values as that file means them.
class lineReader {
 public:
    lineReader(const netList& reference, const QHash<QString, QString>& models);
    deviceLine read(const netListDevice& device, bool isQucs, double unit) const;
    QString valueOf(const QString& name, const QString& text, bool isQucs, double unit) const;

    QHash<QString, QString> models;
    double scale = 1;  // that simulators multiply sizes by: ".option scale=1u"

 private:
    const QHash<QString, QString> names;  // with their values
};
