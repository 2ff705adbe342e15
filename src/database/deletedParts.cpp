#include "database/deletedParts.h"

constinit thread_local unsigned deletedParts = 0;
