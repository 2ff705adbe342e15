#pragma once

#include <QString>

class layoutDesign;

// The import libraries as a window changes them. Their list is every window's, but a bundle has one of its own, which
// changes in its own window only.
namespace windowLibraries {

void add(layoutDesign& design, const QString& fileName, bool received = false);
void removeAt(layoutDesign& design, qsizetype place);  // in the list of all
void removeAll(layoutDesign& design, bool received = false);

}  // namespace windowLibraries
