#pragma once

// How many elements and list nodes the current thread has deleted. Who keeps a pointer into a design for the next call
// of the same thread has to look the object up again when the number has changed. See partWatch for longer than that.
extern constinit thread_local unsigned deletedParts __attribute__((tls_model("initial-exec")));
