#pragma once

class layoutDesign;

// The lock of a command of the user, for as long as it lives.
class commandLock {
 public:
    // Unless the command only looks, the user is told when the design is busy.
    enum purpose { looking, selecting, adding, changing };
    commandLock(layoutDesign& design, purpose p);
    ~commandLock();
    explicit operator bool() const { return taken; }  // whether the command has the design
    commandLock(const commandLock&) = delete;
    commandLock& operator=(const commandLock&) = delete;

 private:
    layoutDesign& design;
    const purpose wanted;
    const bool taken;
};
