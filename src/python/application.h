#pragma once

// RuntimeError when there is no application object for windows.
bool applicationRuns();

// The same, and in another thread than that of the windows.
bool mayMakeWidgets();
