#pragma once

#include "netlist/files/includedFiles.h"
#include "netlist/files/netListReader.h"
#include "netlist/files/spiceConditions.h"
#include "netlist/files/spiceElements.h"

#include <map>

class QFile;

// Reads SPICE decks: a netlist for the elements outside of definitions, and one for each ".subckt".
class spiceReader {
 public:
    explicit spiceReader(netListReader& input) : spiceReader(input, std::make_shared<includedFiles>()) {}
    void read();
    static bool hasTitle(const QString& text);  // in its first line

 private:
    spiceReader(netListReader& input, std::shared_ptr<includedFiles> included)
        : input(input), included(std::move(included)) {}

    void readText();
    void statement(const QString& line);
    void control(const QString& line);
    includedFiles::state readIncluded(const QString& path, const QString& name);
    static QString circuitsIn(QFile& file, const QString& part);
    void reportIncluded();
    void element(const QString& line, spiceNodes pins);
    bool isNode(QChar letter, QStringView rest) const;
    void call(const QString& line);
    int nodeOf(const QString& name);
    void nameGlobalNodes();
    void nameDefinitions();
    void nameCalls();

    // The call of a sub-circuit with values, until it is known whether the file defines it.
    struct valuedCall {
        std::size_t netlist;
        qsizetype device;
        QString values;
    };

    // From ".if" to ".endif". Later statements may change the parameters that its conditions look at.
    struct conditional {
        std::size_t netlist;
        std::vector<spiceStatement> statements;
    };
    void decide(const conditional& c);

    struct keyword {
        const char* begin;
        void (spiceReader::*read)(const QString& line);
    };
    static const keyword keywords[];
    static const keyword* keywordOf(const QString& line);  // null for what is for the simulator only
    void keepText(const QString& line);
    void beginCircuit(const QString& line);
    void endCircuit(const QString& line);
    void takeGlobalNodes(const QString& line);
    void include(const QString& line);
    void takeParameters(const QString& line);
    void beginBlock(const QString& line);
    void beginCondition(const QString& line);

    netListReader& input;
    std::size_t current = 0;
    QString written;   // the statement in the lines of the file: some models need them
    QString blockEnd;  // of lines that are no statements
    int openConditions = 0;
    std::vector<conditional> conditions;
    QSet<QString> modelNames;                   // of the file, in lower case
    QHash<QString, QString> parameters;         // of the file, by names in lower case
    std::vector<QHash<QString, int>> nodes{1};  // of each netlist, by names in lower case
    std::vector<std::size_t> outer;             // the netlists around the open definitions
    std::vector<std::size_t> within{0};         // for each netlist, the one around its definition
    std::map<std::pair<std::size_t, QString>, std::size_t> definitions;  // by where they are known, and their name
    std::shared_ptr<includedFiles> included;
    std::vector<std::pair<QString, includedFiles::state>> inclusions;  // by their statements
    bool callsUnknown = false;                                         // sub-circuits that no file defines
    std::vector<valuedCall> calls;
};
