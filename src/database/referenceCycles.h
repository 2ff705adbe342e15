#pragma once

class cellList;
class errorreport;

// The end of every reader and file update, once its references point at cells: removes each reference that closes a
// cycle, and each below a depth that no real design has, and reports them. Returns how many it removed. The report may
// be null.
int removeReferenceCycles(cellList* design, errorreport* report);
