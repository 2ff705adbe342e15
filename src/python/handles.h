#pragma once

class QObject;
struct _sipTypeDef;

// Python objects stand for windows, cells, elements ... that the program owns. When one of those ends, its Python
// object lets go of it, and raises RuntimeError from then on instead of reaching for freed memory.

// Called when a Python object is about to be made for a QObject of the program.
void follow(QObject* object, const _sipTypeDef* type);

// Called once, when the module is imported.
void followUntilExit();
