#include "pending.h"

#include "macro/macro.h"

// clang-format off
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
void macro::define(QString, QString) { pending("macro::define"); }
void macro::executeSingle(QString, errorreport*) { pending("macro::executeSingle"); }
void macro::setNotewerk(textEdit*) { pending("macro::setNotewerk"); }
void macro::setRazive(razive*) { pending("macro::setRazive"); }
void macro::setSchematic(schematic*) { pending("macro::setSchematic"); }
