#pragma once

#include "database/box.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"

#include <tuple>

// Every kind of element that a design can hold. A test takes each of them through all writers, the clipboard and undo.
using elementKinds = std::tuple<box, path, polygon, txt, cellref, cellrefArray>;
