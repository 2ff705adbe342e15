#pragma once

#include <sys/resource.h>
#include <unistd.h>

// From now on the system gives this process no more threads. The limit counts for users without privileges only, so
// this is for the child of a death test.
inline void refuseThreads() {
    const rlimit one{1, 1};
    if (setrlimit(RLIMIT_NPROC, &one) || (geteuid() == 0 && setresuid(65534, 65534, 65534))) _exit(2);
}
