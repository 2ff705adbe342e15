#pragma once

#include "netlist/netListReader.h"

// Reads SPICE decks: a netlist for the elements outside of definitions, and one for each ".subckt".
class spiceReader {
 public:
    explicit spiceReader(netListReader& input) : input(input) {}
    void read();

 private:
    void statement(const QString& line);
    void control(const QString& line);
    void element(const QString& line, int pins);
    void call(const QString& line);
    void nameCells();

    // The call of a sub-circuit with values, until it is known whether the file defines it.
    struct valuedCall {
        std::size_t netlist;
        qsizetype device;
        QString values;
    };

    netListReader& input;
    std::size_t current = 0;
    std::vector<std::size_t> outer;  // the netlists around the open definitions
    std::vector<valuedCall> calls;
};
