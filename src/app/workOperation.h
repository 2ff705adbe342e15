#pragma once

#include <QString>

#include <span>

class razive;

// What guiWorkThread::startOperation() was asked to do.
struct workRequest {
    QString operation, s1, s2;
    int i1 = 0, i2 = 0, i3 = 0, i4 = 0, i5 = 0;
    bool b = false;
    double d1 = 0, d2 = 0;
};

enum class designLock { none, read, add, change };

// One long operation of a layout window. The steps run in their order:
//   U remember for undo     w the work itself      R record the statement     M mark the design changed
//   X release the lock      T tell the time it took
//   C refresh the cells     B refresh the layers   S count the selection      P repaint     D refresh the rule checks
struct workOperation {
    const char* name;
    designLock lock;
    const char* icon;  // below ":/icons/"
    const char* steps;
    void (*work)(razive*, const workRequest&);
    QString (*statement)(const workRequest&) = nullptr;
};

std::span<const workOperation> fileOperations();
std::span<const workOperation> editOperations();
std::span<const workOperation> ruleOperations();
