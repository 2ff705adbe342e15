#pragma once

#include <memory>

class cell;
class errorreport;
class layoutDesign;

// GDSII and OASIS files describe cells in ways of their own, and neither takes what the other one says.
enum class descriptionFormat { none, gdsii, oasis };

// What a file of this format says of its cells; null when that is nothing. Reports what only another format keeps.
std::unique_ptr<cell> savedDescriptions(const layoutDesign& design, descriptionFormat format, errorreport* report);

// The cell in which readers leave them, each as a placement with properties. One without a name is a record of OASIS.
inline constexpr char describingCell[] = "$$$CONTEXT_INFO$$$";
