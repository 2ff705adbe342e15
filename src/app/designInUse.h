#pragma once

#include <functional>

class QWidget;
class scriptCalls;
class workerThread;

// GUI thread: delivers the calls of other threads while busy() holds. Nothing that the user does gets through
// meanwhile, so when it takes long, he is asked whether to end what has the design: `worker()`, or where that is null,
// a script.
void serveWhileInUse(QWidget* window, const scriptCalls* scripts, const std::function<workerThread*()>& worker,
                     const std::function<bool()>& busy);

inline int patienceInUse = 3000;  // ms until he is asked: before the host asks about a script that doesn't return
