#pragma once

#include "netlist/files/netListReader.h"

// Reads the netlists of Qucs: a netlist for the components outside of definitions, and one for each ".Def:".
class qucsReader {
 public:
    explicit qucsReader(netListReader& input) : input(input) {}
    void read();

 private:
    void define(const QString& line);
    void component(const QString& line);

    netListReader& input;
    std::size_t current = 0;
    std::vector<std::size_t> outer;  // the netlists around the open definitions
};
