#pragma once

#include <QColor>

// What scripts pass as a color: see colorValue.sip.
using colorValue = QColor;
