#pragma once

class QString;

// Whether the comments of a file tell more of its layers than their names, or nothing at all.
bool tellMoreThanNames(const QString& fileName);
