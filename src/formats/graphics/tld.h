#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"

#include <QObject>
#include <QString>

class layoutDesign;

// TLD and TLC layouts: lines of text behind tags such as <B>. A cell that a file places and nobody defines is looked
// for in a file of its name beside it. Read only.
class tld : public QObject {
    Q_OBJECT
 public:
    explicit tld(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
    static fileResult save(QString fileName, layoutDesign* design);  // refuses
};
