#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"

#include <QObject>
#include <QString>

class layoutDesign;

// AP cells: lines of comma-separated boxes, wires, contacts and labels on a lambda grid. Read only.
class ap : public QObject {
    Q_OBJECT
 public:
    explicit ap(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
    static fileResult save(QString fileName, layoutDesign* design);  // refuses
};
