#pragma once

// The finest step of a grid that is round in the user's units, and a whole number of database units.
int finestGridStep(double userunits);
