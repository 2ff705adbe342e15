#pragma once

// What the boolean engine does with its two groups of polygons.
enum BOOL_OP { OP_OR = 1, OP_AND, OP_EXOR, OP_A_SUB_B, OP_B_SUB_A };
enum GroupType { GROUP_A, GROUP_B };
