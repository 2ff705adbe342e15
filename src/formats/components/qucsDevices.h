#pragma once

#include <QList>
#include <QString>
#include <QStringList>

// Devices of Qucs as SPICE has them: an element with its nodes, and the model that it names.
struct spiceTexts {
    QString netlist, model;  // both empty for a kind that SPICE doesn't have
};
spiceTexts spiceDevice(const QString& kind, const QStringList& nodes, const QList<std::pair<QString, QString>>& values,
                       const QString& element, const QString& model);
// What a device has in every file of Qucs, by the name of its symbol. Its properties stand there without names.
struct qucsDevice {
    int pins = 0;
    QStringList properties;
};
qucsDevice qucsDeviceOf(const QString& kind);  // empty for an unknown one
QString spicePrefix(const QString& kind);      // of device names; empty for a kind that SPICE doesn't have

// The template of a component's netlist text, line by line. What is no such device stays.
spiceTexts netListToSpice(const QString& qucsNetlist);
