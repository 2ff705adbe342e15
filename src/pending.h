#pragma once

// Says once in the log that a member isn't built yet. Bodies that call it stand in the pending.cpp of their folder.
void pending(const char* member);
