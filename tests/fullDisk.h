#pragma once

#include <csignal>

#include <sys/resource.h>

// While it lives, no file grows beyond so many bytes: writing fails as on a full disk.
class fullDisk {
 public:
    explicit fullDisk(rlim_t room) : handler(std::signal(SIGXFSZ, SIG_IGN)) {
        getrlimit(RLIMIT_FSIZE, &before);
        const rlimit small = {room, before.rlim_max};
        setrlimit(RLIMIT_FSIZE, &small);
    }
    ~fullDisk() {
        setrlimit(RLIMIT_FSIZE, &before);
        std::signal(SIGXFSZ, handler);
    }
    fullDisk(const fullDisk&) = delete;
    fullDisk& operator=(const fullDisk&) = delete;

 private:
    rlimit before{};
    void (*handler)(int);
};
