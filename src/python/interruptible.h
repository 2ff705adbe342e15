#pragma once

// Python raises its KeyboardInterrupt when a call returns. While this lives, Ctrl+C also ends the long work that the
// call is in, as an abort of the user ends that of a worker; what it has done until then stays. For Python's main
// thread; the calls of others aren't interrupted.
class interruptible {
 public:
    explicit interruptible(bool takesLong);
    ~interruptible();
    interruptible(const interruptible&) = delete;
    interruptible& operator=(const interruptible&) = delete;

    bool hasEnded() const;  // the work, or a part of it
    static void raise();    // for a call that has no result because of Ctrl+C; its thread has Python

 private:
    const bool isOutermost;
};
