#pragma once

// An error that nobody catches, in a slot or in a method that the program calls, is written to standard error. Without
// this the binding ends the program, with every unsaved design. A script that has its own way keeps it.
void outliveErrors();

// Whether sys.exit() in such a method only ends that, which is written like an error, or the program. As the editor has
// it while its windows are open.
void exitEndsCall(bool only);
