#pragma once

#include "netlist/netList.h"

#include <QSet>

#include <vector>

class errorreport;

// Reads structural VHDL: entities with their ports, and architectures that consist of component instances. Names count
// without regard to case, as the language has it.
class vhdlParser {
 public:
    vhdlParser(const QString& text, errorreport* report) : text(text), report(report) {}

    std::vector<netList> parse();  // up to the first error, which the report names with its row

 private:
    struct token {
        enum kinds { word, sign, number, open, close, semicolon, colon, comma, other, end };
        kinds kind = end;
        QString text = {};

        bool is(const char* keyword) const {
            return kind == word && text.compare(QLatin1String(keyword), Qt::CaseInsensitive) == 0;
        }
    };

    // --- words of the text
    token next();
    void skipLine();
    token readWord();
    token readNumber();
    token readSign();
    void skipString();
    QString row() const;

    token need(token::kinds kind, const char* problem);
    void needWord(const char* keyword, const char* problem);

    // --- declarations
    void readEntity();
    void readComponent();
    void readPort(bool ofComponent);
    void readSignal();
    QStringList readType(const QString& name);
    void readEnd(const char* what, const QString& name = {});  // any name when it is empty
    static QString imported(const QString& name);

    // --- bodies
    void readArchitecture();
    bool readDeclarations();
    void readInstances();
    void readPortMap(netListDevice* device);
    QString readFormal();
    QString readActual(bool* last);
    int nodeOf(const QString& name);
    void nameCalls();

    const QString text;
    errorreport* report;
    qsizetype pos = 0;
    qsizetype tokenStart = 0;  // where the search for the last token began
    std::vector<netList> netlists;
    std::size_t current = 0;
    std::vector<QHash<QString, int>> nodes;  // of each netlist, by names in lower case
    QSet<QString> signalNames;               // of the architecture that is read, likewise
};
