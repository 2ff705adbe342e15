#pragma once

#include "geometry/extent.h"
#include "render/composition.h"

#include <QList>
#include <QPointF>
#include <QRect>

#include <cstdint>
#include <optional>

class cell;
class element;
class raziveImagePainter;
class strans;
class textRender;
class txt;

// What lies within one pixel shows as a dot, in the colours of all its shapes.
struct dot {
    extent place;
    std::uint32_t color = 0;
    bool isVisible = false;
    bool isLabelled = false;  // letters of a fixed size show beyond it

    void add(const dot& other, composition kind) {
        isLabelled |= other.isLabelled;
        if (!other.isVisible) return;
        place.add(other.place);
        color = isVisible ? joined(color, other.color, kind) : other.color;
        isVisible = true;
    }
};

// The height of its letters in units of the design, or below 0 in pixels.
int letterSize(const txt* t);
// How far letters reach from their text, at the most, in sizes of them.
double letterReach(const txt* t);
// Takes the place of its letters into what is shown. Those of a fixed size need a scale, in pixels for each unit.
void addLetters(const txt* t, extent* shown, double scale = 0);
double writtenLength(const txt* t);  // in sizes of its letters
double writtenLength(const txt* t, textRender* letters);
// Of what its letters take, from the place of a text that isn't turned. The presentation is one of txt::presentation.
QList<QPointF> letterCorners(const txt* t, double size, int presentation);
QRect bitmapFrame(const txt* t, int size, const strans& trans, const strans& view);
// Whether a text doesn't grow with the design.
bool isLabel(const txt* t);

// How an element or a cell looks. Nothing when it is larger than a pixel or has marks that show beyond its place.
std::optional<dot> dotOf(element* e, const raziveImagePainter* painter);
std::optional<dot> dotOf(cell* c, const raziveImagePainter* painter);
dot lookOf(element* shape, const raziveImagePainter* painter);  // however large it is
