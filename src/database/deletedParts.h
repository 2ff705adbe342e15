#pragma once

// How many elements and list nodes the current thread has deleted. Who keeps a pointer into a design between operations,
// as the variable of a macro does, has to look the object up again when the number has changed.
extern constinit thread_local unsigned deletedParts __attribute__((tls_model("initial-exec")));
