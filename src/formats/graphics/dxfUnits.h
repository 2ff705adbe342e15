#pragma once

// As the header of a DXF file states a unit; 0 for one that it has no number for.
int dxfUnitNumber(double metres);
