#pragma once

#include <cstdint>

// Above these sizes, the worker of a window does what the GUI thread does at once below them. Tests have fewer
// elements: they try each command on both sides, and in cells of more than knownRows::length and crowdPicture::many
// elements. What is known of them, and how they are painted, changes there.
namespace longWork {

inline std::uint64_t selection = 10'000;  // elements that a command changes or copies
inline std::uint64_t design = 250'000;    // elements that a command looks through, or undo brings back

}  // namespace longWork
