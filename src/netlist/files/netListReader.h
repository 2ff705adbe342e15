#pragma once

#include "netlist/netList.h"
#include "setup/errorreport.h"

#include <QByteArray>

#include <vector>

enum netlistformat {
    netlistAutomatic,
    netlistOpenAccess,
    netlistVHDL,
    netlistSpice,
    netlistQucs,
    netlistAlliance,
    netlistPads,
    netlistEagle,
    netlistAllegro,
    netlistProtel,
    netlistOrcad
};

// A netlist file on its way in. A reader takes the text apart, reports what it had to leave out, and never stops early.
class netListReader {
 public:
    netListReader(const QString& text, const QString& cellname, errorreport* report)
        : text(text), cellname(cellname), report(report) {}

    // False: there is no reader for the format, or for what the text really is. OpenAccess has its own elsewhere.
    bool read(netlistformat format);

    // The text of a file: in the encoding it marks or that its first letter shows, else in UTF-8, else in Latin-1.
    static QString decode(const QByteArray& file, char16_t first = 0);
    static netlistformat detect(const QString& text);
    static const char* usingMessage(netlistformat format);  // "Using Spice format"

    // The next word of a line, which keeps the rest. A word in quotes may hold blanks. The last word without quotes is
    // not taken: the result is empty, and the word is what the line holds.
    static QString getParameter(QString* line);

    QString partlist;  // the text of the file that an Eagle netlist goes with
    QString folder;    // of the file: what it includes lies there

    std::vector<netList> netlists;  // the first one is that of the file's own devices
    QStringList globalNodes;        // as the file declares them

 private:
    friend class spiceReader;
    friend class qucsReader;

    void readAlliance();
    void readPads();
    void readEagle();
    void readAllegro();
    void readProtel();
    void readOrcad();

    bool readAs(netlistformat format);
    netList& first();
    void skip(const char* message, const QString& detail, severity::level rang = severity::strongWarning);
    // Puts the pin of a reference such as U1.3 on a node.
    void connectPin(netList& list, int node, const QString& device, const QString& pin, const QString& pinDetail,
                    const QString& deviceDetail);
    void connectPins(netList& list, int node, const QString& pins);  // such as "U1.3 R2.1"

    QString text;
    QString cellname;
    errorreport* report;
};
