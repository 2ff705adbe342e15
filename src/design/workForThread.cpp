/*
 * Keeps for each thread a stack of the threads waiting on it; objects have to end in the reverse
 * order of their creation, in the same thread.
 */
#include "design/workForThread.h"

#include <QVarLengthArray>

static thread_local QVarLengthArray<std::thread::id, 4> waitingThreads;

workForThread::workForThread(std::thread::id waiting) { waitingThreads.append(waiting); }
workForThread::~workForThread() { waitingThreads.removeLast(); }

bool workForThread::isFor(std::thread::id thread) {
    return thread == std::this_thread::get_id() || waitingThreads.contains(thread);
}
