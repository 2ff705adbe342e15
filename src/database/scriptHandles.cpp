#include "database/scriptHandles.h"

void (*scriptHandles::ended)(void* part) = nullptr;
void (*scriptHandles::objectEnded)(QObject* object) = nullptr;
constinit std::atomic<int> scriptHandles::held = 0;
constinit std::array<std::atomic<int>, 1 << 14> scriptHandles::counts{};
