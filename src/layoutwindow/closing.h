#pragma once

class QWidget;

// Calls of scripts that wait on the GUI thread, while the user goes on. What has started such a script may be a menu or
// a button of any window: none is deleted before they have ended.
inline int waitingScripts = 0;

// Qt ends the program with its last visible window, but not with one that has waited hidden for who uses its design.
void closeHidden(QWidget* window);
