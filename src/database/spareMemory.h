#pragma once

// Gives the memory back to the system that shapes have left for the next ones.
void freeSpareMemory();
