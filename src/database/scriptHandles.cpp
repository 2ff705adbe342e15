/*
 * Defines the state behind the held-part check: a counter table, a total, a per-thread switch and
 * two replaceable callbacks.
 */
#include "database/scriptHandles.h"

#include "database/partWatch.h"

void (*scriptHandles::ended)(void* const* parts, std::size_t count) = partWatch::end;
void (*scriptHandles::objectEnded)(QObject* object) = nullptr;
constinit thread_local bool scriptHandles::isEnded = false;
constinit std::atomic<int> scriptHandles::held = 0;
constinit std::array<std::atomic<int>, 1 << 14> scriptHandles::counts{};
