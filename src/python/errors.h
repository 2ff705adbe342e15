#pragma once

// An error that nobody catches, in a slot or in a method that the program calls, is written to standard error. Without
// this the binding ends the program, with every unsaved design. A script that has its own way keeps it.
void outliveErrors();
