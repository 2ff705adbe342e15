#pragma once

#include <QHash>
#include <QString>

class sElement;
class schematicDisplay;

// Gives copied and new devices of the current sheet names of their own: the component's prefix and the first free
// number. Many at a time cost little. The caller has the change lock.
class deviceNames {
 public:
    explicit deviceNames(schematicDisplay& display);  // with all that will be renamed on the sheet already

    void rename(sElement* element);  // tells the layout too; does nothing to other elements than devices

 private:
    void release(const QString& name);
    QString firstFree(const QString& prefix);

    schematicDisplay& display;
    QHash<QString, int> taken;     // how often
    QHash<QString, int> firstTry;  // by prefix: all numbers below are taken
};
