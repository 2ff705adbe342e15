#pragma once

#include <QSet>
#include <QStringList>

class component;

// The models that the devices of a netlist need, each text once: first that of a device, then what stands behind it
// when it is a block with a sheet of its own.
class modelTexts {
 public:
    explicit modelTexts(const QString& format) : format(format) {}

    void add(const QString& text);
    void enter(const component* c);  // what its sheet needs, and the sheets in there

    const QString format;
    QStringList texts;

 private:
    QSet<QString> known;
    QSet<const component*> entered;
};
