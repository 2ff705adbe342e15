#pragma once

#include <QString>

// What scripts pass as a text: see text.sip.
using text = QString;
