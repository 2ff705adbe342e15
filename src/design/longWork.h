#pragma once

// Above these sizes, the worker of a window does what the GUI thread does at once below them. Who tries out a command
// tries it on both sides, and on cells of knownRows::length and crowdPicture::many elements: what is known of them,
// and how they are painted, changes there.
namespace longWork {

inline constexpr int selection = 10'000;  // elements that a command changes or copies
inline constexpr int design = 250'000;    // elements that a command looks through, or undo brings back

}  // namespace longWork
