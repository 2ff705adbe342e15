#pragma once

#include <QString>

#include <optional>
#include <vector>

class netList;

// The proof that a layout is the circuit that it is meant to be: it is told which devices belong together, and finds
// out all else anew. Returns the name of what is different, a device or a port; none when nothing is.
std::optional<QString> differenceIn(const netList& drawn, const netList& wanted,
                                    const std::vector<std::pair<int, int>>& devices);
