#pragma once

#include <QHash>
#include <QSet>
#include <QStringList>

class component;
struct netListChars;

// The models that the devices of a netlist need, each text once: first that of a device, then what stands behind it
// when it is a block with a sheet of its own.
class modelTexts {
 public:
    explicit modelTexts(const QString& format) : format(format) {}

    void add(const QString& text);
    void addOf(const component* c, const QString& model);
    void enter(const component* c);  // what its sheet needs, and the sheets in there

    // Whether a model is the same for all devices of its component, such as the include of a file. One that holds the
    // name or values of its device belongs beside it: other blocks have devices of that name, too.
    bool isShared(const QString& model, const component* c, const netListChars& chars);

    const QString format;
    QStringList texts;

 private:
    QSet<QString> known;
    QSet<const component*> entered;
    QHash<const component*, QString> common;  // models that hold no name nor values of a device
};
