#include "database/elementRuns.h"

#include "setup/system.h"

#include <exception>
#include <mutex>
#include <system_error>
#include <thread>
#include <vector>

static constexpr int longest = 16384;  // nodes; less isn't worth a thread

void inRuns(elementList* first, const std::function<void(int, elementList*, int)>& work) {
    std::mutex mutex;  // guards what follows
    elementList* next = first;
    int runs = 0;
    std::exception_ptr failure;

    // Finding a run takes a small part of the time that the work takes.
    struct run {
        int number;
        elementList* first;
        int count;
    };
    const auto take = [&] {
        const std::lock_guard guard(mutex);
        run r{runs++, next, 0};
        for (; next && r.count < longest; r.count++) next = next->nextElement;
        return r;
    };
    const auto finish = [&](run r) {
        for (; r.count > 0; r = take()) try {
                work(r.number, r.first, r.count);
            } catch (...) {
                const std::lock_guard guard(mutex);
                failure = std::current_exception();
            }
    };

    const run begin = take();
    std::vector<std::thread> others;
    if (next) try {
            for (int i = 1; i < system::getProcessors(); i++) others.emplace_back([&] { finish(take()); });
        } catch (const std::system_error&) {  // the system gives no more
        }
    finish(begin);
    for (std::thread& t : others) t.join();
    if (failure) std::rethrow_exception(failure);
}
