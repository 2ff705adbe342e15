#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"
#include "geometry/strans.h"

#include <QList>
#include <QObject>
#include <QPoint>
#include <QString>
#include <QStringList>

#include <map>

class cell;
class layoutDesign;
class errorreport;
class fileRead;
class fileWrite;

// SOURCE files: one file for each cell, in blocks of 256 words that no record crosses. Words have their low byte first,
// positions their high word first. An object serves one load or one save.
class source : public QObject {
    Q_OBJECT
 public:
    explicit source(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    // --- whole designs
    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
    static fileResult save(QString fileName, layoutDesign* design);  // changes the design: cell names, database unit

    static double databaseUnit();  // metres

    // Existing files beside the chosen one that a save would replace although they were neither read nor written with
    // it, or have changed since.
    static QStringList foreignFiles(const QString& fileName, layoutDesign* design);
    static void rememberFiles(const QString& chosen, const QStringList& files);  // that belong together

    errorreport* report = nullptr;
    fileWrite* file = nullptr;
    qint64 counter = 0;  // writing: words in the current block; reading: records
    layoutDesign* design = nullptr;
    QStringList names;  // of the cells that references name

    // --- one cell
    QString open(QString fileName, QString cellName);  // empty, or why it can't be read
    void save(cell* c);
    const std::map<const cell*, QString>* cellNames = nullptr;  // in the files being written

    // --- reading items; readPos and readPoint also append the words as they stand to a list
    static int readWord(fileRead* file);
    static int readSignedWord(fileRead* file);
    static int readLayer(fileRead* file);
    static int readPos(fileRead* file, QList<int>* words = nullptr);
    static QPoint readPoint(fileRead* file, QList<int>* words = nullptr);
    static QString readString(fileRead* file, int length);

    // --- writing records: blockTest(n), the header bytes, items, count(n), with n the words of the whole record
    void blockTest(int words);
    void count(int words) { counter += words; }
    void writeHeader(int words, int code);
    void writeLayer(int value);  // an unsigned word
    void writePos(int value);
    void writeSignedWord(int value);
    void writeString(QString text, bool cellName);
    void writeOrientation(strans t);
    static QString cellname(QString name);  // what SOURCE keeps of a name
};
