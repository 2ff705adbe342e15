#pragma once

#include "geometry/propertyItem.h"

#include <QString>

#include <initializer_list>

class knownFiles;
class netListWords;
class oaPlugInCore;

// Where OpenAccess keeps a view of a cell.
struct oaView {
    QString library, cell, view;
    QString path;  // of the library; empty when only its name is known

    // From a file "library/cell/view/name.oa", whose library the plug-in has to accept, or from the names joined
    // by "|". Throws a fileFailure.
    static oaView named(const QString& name, oaPlugInCore* plugIn, const char* debugText);

    // The one that begins a layout rule. Older rules have names with blanks without quotes: they count where only one
    // view can be meant.
    static oaView inRule(netListWords* fields);

    QString name() const { return library + '|' + cell + '|' + view; }
    bool exists() const;
    bool isAsKnownTo(const knownFiles& files) const;  // others have neither deleted nor replaced it

    // Cells and sheets remember where they came from: in the properties 1 (library), 3 (cell) and 4 (view).
    void takeFrom(const QList<propertyItem>& properties);
    void addTo(QList<propertyItem>* properties, std::initializer_list<int> numbers) const;  // those that are missing
};
