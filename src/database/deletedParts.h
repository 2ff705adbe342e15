#pragma once

// How many elements and list nodes the current thread has deleted. Who keeps a pointer into a design for the next call
// of the same thread has to look the object up again when the number has changed. See partWatch for longer than that.
//
// Python loads this library late. A faster tls_model here would put all of its thread_local data into the few bytes
// that are left for such libraries, and OpenGL, which needs some, ends the program.
extern constinit thread_local unsigned deletedParts;
