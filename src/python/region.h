#pragma once

#include <QRect>

// A part of the layout as scripts pass it: see region.sip.
struct region : QRect {};
