#pragma once

#include <cstddef>
#include <functional>

// Frees parts of a design that nobody needs any more: when they are many, on another thread, while the caller goes on.
// What a script may hold ends at once. The program's end waits for the rest.
void freeParts(std::size_t count, std::function<void()> work);
