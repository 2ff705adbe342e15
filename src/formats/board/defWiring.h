#pragma once

#include "formats/board/defVias.h"

#include <QHash>

// The wires, shapes and vias of the nets of a DEF file, and the rules and styles of wires that it defines.
class defWiring {
 public:
    defWiring(defFile* file, defVias* vias) : file(file), text(file->text), vias(vias) {}

    // Each takes a statement of its section, behind what names it, up to its semicolon.
    void defineRule(QByteArrayView name);
    void defineStyle();
    void take(bool specialNet);

 private:
    using widths = QHash<int, int>;  // by layer

    void takeClause();
    void beginWire();
    void takeWireWord();
    void takePoint();
    void takeVia(const defVias::via& via);
    void takeShape(QByteArrayView kind);
    void takePlacedVias();
    void useRule(QByteArrayView name);

    int width() const;
    void finishWire();
    void drawStraight(pointArray line, int begin, int end);
    void restartAt(QPoint p);

    defFile* file;
    lefDefText& text;
    defVias* vias;
    QHash<QByteArrayView, widths> rules;
    QHash<QByteArrayView, pointArray> styles;

    // --- the net
    bool isSpecial = false;
    widths netRule;
    bool inWire = false;  // what follows belongs to a wire, else it is passed over
    QPoint current;       // the last point of any wire

    // --- the wire
    int layer = 0;
    int ownWidth = -1;  // -1: that of the rule or the layer
    widths rule;
    QByteArrayView styleName;
    pointArray points;
    int firstReach = -1, lastReach = -1;  // how far it goes beyond its ends; -1: as its kind of net does
};
