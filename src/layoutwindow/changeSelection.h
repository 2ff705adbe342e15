#pragma once

#include <QString>

#include <functional>

class razive;

// Changes the selected elements of the current cell, and records the call of the drawing that repeats it. What many of
// them take long for is done by the window's worker: the work has its values in it.
void changeSelection(razive* window, const std::function<void()>& work, const QString& call);
