#pragma once

#include <QObject>
#include <QString>

// Reads layer definition files (".ldf") into the layer table.
class inductEx : public QObject {
    Q_OBJECT
 public:
    // Layers that the file doesn't describe are disabled. A file that can't be read changes nothing.
    static void kload(QString fileName, double databaseunits);  // metres
    static QString getValue(QString line);                      // what stands behind the "="
};
