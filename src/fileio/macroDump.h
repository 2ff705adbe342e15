#pragma once

#include <QString>

class element;
class elementList;

// Statements of the macro language that make parts of a design anew.

// Sets everything that an element of this kind has, except attributes. The statements reach it as "e->" and its points
// as "points".
QString valueStatements(element* e);

// Adds the elements from `first` up to `end` to the cell that `target` gives, in this order and selected like them.
QString addingStatement(const QString& target, const elementList* first, const elementList* end = nullptr);
