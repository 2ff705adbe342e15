#pragma once

// Called once, when the module is imported. Scripts without a display aren't told what is missing for one.
void beQuietWithoutDisplay();
