#pragma once

#include "geometry/pointArray.h"

#include <QSet>

#include <utility>
#include <vector>

class connection;
class sheet;

// Parts of lines, from one connection to the next, that have to find new ways because their ends have moved. Until then
// they are slanted, which connects only these ends: the sheet has the right nets all the time.
class openPieces {
 public:
    explicit openPieces(sheet& s);  // as it is before anything moves

    // Its line has both ends side by side. Of the ways that are wanted, the first free one counts. A straight piece may
    // slide along the lines on which it ends.
    struct piece {
        connection* line;
        pointArray part;
        std::vector<pointArray> wanted;
        bool isStraight = false;
    };
    void add(const piece& p);

    // What was connected at a place that a pin has left, and is no more, gets a new line to the pin. For that, the nets
    // have to be known.
    void connect(QPoint place, QPoint pin, bool isBus);

    bool isEmpty() const { return all.empty(); }
    void slant();  // all of them, when everything else is in its place
    void lead();   // one after the other; the nets are known

 private:
    struct gap : piece {
        bool isBus;
    };
    std::pair<pointArray, pointArray> wayOf(const gap& g) const;
    pointArray withoutEnds(pointArray way) const;
    bool extendsLine(QPoint from, QPoint end) const;
    pointArray placesBeside(const gap& g, QPoint end) const;
    void lay(const gap& g, const pointArray& way);
    void meet(connection* line, const gap& g, const pointArray& way);
    void joinLinesAt(QPoint p, const gap& g);
    std::vector<connection*> linesAt(QPoint p) const;
    void dropLooseEnd(QPoint end);
    void uniteLines(QPoint end);
    void smooth(QPoint corner);

    sheet& s;
    QSet<QPoint> freeEnds;
    std::vector<gap> all;
};
