#include "pending.h"

#include "macro/macro.h"

macro::macro(bool* abortFlag) : abortFlag(abortFlag) {}
macro::macro(razive* window, bool* abortFlag) : raziveWindow(window), abortFlag(abortFlag) {}
macro::~macro() {}
void macro::manageMutexes() { pending("macro::manageMutexes"); }
void macro::load(QString*) { pending("macro::load"); }
int macro::execute() {
    pending("macro::execute");
    return 1;
}
int macro::execute(errorreport*, QString) {
    pending("macro::execute");
    return 1;
}
