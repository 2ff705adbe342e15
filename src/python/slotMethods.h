#pragma once

// PyQt connects a signal straight to the program where a built-in method is a slot there, past the locks that a call of
// a script takes. A method of Python it calls as the script would: so that is what scripts get of each slot.
// Called once, when the module is imported.
void callSlotsAsScripts();
