#pragma once

#include <QString>

class element;
class elementList;
class layoutDesign;
class strans;

// Statements of the macro language that make parts of a design anew.

// Sets everything that an element of this kind has, except attributes. The statements reach it as "e->" and its points
// as "points".
QString valueStatements(const layoutDesign& design, element* e);

// Turns a reference or text that is unturned yet; empty when there is nothing to turn.
QString transStatements(const strans& t);

// Adds the elements from `first` up to `end` to the cell that `target` gives, in this order and selected like them.
QString addingStatement(const layoutDesign& design, const QString& target, const elementList* first,
                        const elementList* end = nullptr);
