#include "database/cell.h"

#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <thread>

// Scripts share their work out to forked processes, which have none of the threads.
TEST(helpingThreads, areNewInAForkedProcess) {
    constexpr int many = 100'000;
    cell a, b;
    for (int i = 0; i < many; i++) {
        a.addBox(i, 0, 1, 1, 1);
        b.addBox(i, 0, 1, 1, 1);
    }
    std::atomic<bool> ends = false;
    std::thread busy([&] {
        while (!ends) b.selectAll();
    });
    for (int i = 0; i < 10; i++) {
        a.deselectAll();
        const pid_t child = fork();
        if (child == 0) {
            alarm(10);  // ends it
            a.selectAll();
            _exit(a.countSelect().boxes == many ? 0 : 1);
        }
        int state = -1;
        waitpid(child, &state, 0);
        EXPECT_EQ(state, 0);
        if (HasFailure()) break;
    }
    ends = true;
    busy.join();
}
