#pragma once

#include "fileio/fileOpenType.h"

#include <QByteArrayView>

class errorreport;
class layoutDesign;

// From the lengths of a LEF file, which are micrometres, or of a DEF file, which counts in parts of one, to those of
// the design. A file that is opened brings its own database unit; one that joins a design is fitted to the unit there.
class lefDefUnit {
 public:
    enum lengths { micrometres, parts };
    lefDefUnit(layoutDesign* design, errorreport* report, fileOpenType type, lengths kind);

    void set(QByteArrayView partsOfMicrometre);  // anything but a number above 0 changes nothing
    int length(double inFile);
    int length(QByteArrayView inFile);         // 0 for what is no number
    int fromMicrometres(double length) const;  // whatever the file counts in

 private:
    layoutDesign* design;
    errorreport* report;
    const bool isOpening;
    const lengths kind;
    double scale = 1;
    bool isReduced = false;  // a length lay between two units
};
