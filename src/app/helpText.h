#pragma once

// Names one help topic, 3 to 408; 0 means none. A command's topic is also its identity outside the command
// catalogue: icons, short keys, drawing modes and help pages are looked up by it.
enum helpText : int {};
