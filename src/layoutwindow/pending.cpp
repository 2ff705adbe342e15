#include "pending.h"

#include "layoutwindow/razive.h"

// clang-format off
void razive::extractComponent() { pending("razive::extractComponent"); }
void razive::extractManual() { pending("razive::extractManual"); }
void razive::extractRemove() { pending("razive::extractRemove"); }
void razive::oaChooseViewGui() { pending("razive::oaChooseViewGui"); }
void razive::oaChooseWorkingLibrary() { pending("razive::oaChooseWorkingLibrary"); }
void razive::oaLoadNetlistGui() { pending("razive::oaLoadNetlistGui"); }
void razive::oaShowCellInfo() { pending("razive::oaShowCellInfo"); }
