#pragma once

#include "fileio/copyBudget.h"

#include <QByteArray>
#include <QDate>
#include <QFile>
#include <QPoint>
#include <QString>

#include <cstdint>

class cell;
class errorreport;

// Reads one MEBES pattern file. Its lengths are address units, in some records sixteenths of them; the header says how
// large one is.
class mebesPattern {
 public:
    // Looks for the name in lower case too.
    mebesPattern(QString fileName, double databaseunits, errorreport* report);

    void share(copyBudget* b) { budget = b; }  // with other files
    void open();                               // throws a fileFailure
    // Reads all figures into a cell. Throws a QString when the file is damaged or the user aborts.
    void read(cell* target, int layer);

    // From the header.
    QString name;
    QDate date;
    int version = 0;

 private:
    static constexpr int blockSize = 2048;

    // A coordinate before it is scaled: address units, and sixteenths of them.
    struct place {
        std::int64_t units;
        std::int64_t sixteenths = 0;
    };
    // Figures come once, or as columns and rows. They stand at an origin of the array or at their own place.
    struct array {
        bool active = false, once = false;
        std::int64_t x = 0, y = 0, pitchX = 0, pitchY = 0;
        int columns = 0, rows = 0;
    };
    struct figure {
        int height;                        // address units
        place x, y;                        // of its lower left corner
        std::int64_t width = 0;            // sixteenths, as the following
        std::int64_t right = 0, left = 0;  // how far the upper corners lie beside the lower ones
        bool upright = false;
    };

    void nextBlock();
    quint8 byte();
    std::int64_t word();
    std::int64_t longWord();

    void header();
    void setUnit(double micrometres);
    bool record();  // false behind the last one
    void repeatSetup();
    void repeatNext();
    figure readFigure(int code, int height);
    void put(const figure& f);
    void putOnce(const figure& f, place x, place y);
    int scaled(place p, std::int64_t a, std::int64_t b = 0) const;  // with sixteenths beside it

    QFile file;
    errorreport* report;
    QByteArray block;
    int position = 0;

    double micrometre;  // in database units
    double unit = 1;    // database units in an address unit
    bool wholeUnit = true;
    int stripeHeight = 1024;               // the largest height of a figure, unless the header has another
    std::int64_t segment = 0, stripe = 0;  // where the current ones begin
    array repeat;
    copyBudget ownBudget;
    copyBudget* budget = &ownBudget;
    cell* target = nullptr;
    int layer = 0;
};
