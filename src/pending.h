#pragma once

// Says in the log, and to the user of a window, that a member isn't built yet. Bodies that call it stand in the
// pending.cpp of their folder.
void pending(const char* member);
