#pragma once

class QObject;
struct _sipTypeDef;

// Python objects stand for windows, cells, elements ... that the program owns. When one of those ends, its Python
// object lets go of it, and raises RuntimeError from then on instead of reaching for freed memory.

// Called when a Python object is about to be made for a QObject of the program.
void follow(QObject* object, const _sipTypeDef* type);

// A part of a schematic or a netlist that a script has from now on. Who has Python asks it without a lock where it
// lies, so it ends when the thread that deletes it has Python. Parts of layouts end at once.
void hold(const void* part);
void drop(const void* part);

// Called once, when the module is imported.
void followUntilExit();
