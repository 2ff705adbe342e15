#pragma once

class QWidget;

// Qt ends the program with its last visible window, but not with one that has waited hidden for who uses its design.
void closeHidden(QWidget* window);
