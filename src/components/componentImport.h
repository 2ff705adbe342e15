#pragma once

#include <memory>

class QWidget;
class component;

// Asks for a file, and for one of the components in it. The result is nobody else's: it is in no library. Null when
// the user chose none.
std::unique_ptr<component> importComponent(QWidget* parent);
