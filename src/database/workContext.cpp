/*
 * Gives each thread its own context, which starts with layers::ofProgram.
 */
#include "database/workContext.h"

#include "layers/layers.h"

constinit thread_local workContext workContext::own{.layers = &layers::ofProgram};
