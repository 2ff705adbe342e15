/*
 * Starts with half of the free memory and takes off what is granted; a refusal takes nothing.
 */
#include "fileio/copyBudget.h"

#include "setup/system.h"

copyBudget::copyBudget() : left(double(system::freeMem()) / 2) {}

bool copyBudget::grant(double copies, qsizetype bytesOfEach) {
    const double bytes = copies * double(bytesOfEach);
    if (bytes > left) return false;
    left -= bytes;
    return true;
}
