#pragma once

class layoutDesign;

// Whether a window runs a script. What that edits before it begins a step of its own is one as well, so that the user
// takes back all of it and no more.
void scriptRuns(bool now);
void beginStep(layoutDesign* design);  // which the script asks for
