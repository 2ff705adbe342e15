#pragma once

class propertyItem;
class reference;

// A rule check marks the reference that places its markers. The mark is a property, so that it goes with the reference
// wherever that goes. Files that keep no properties have only the name of the placed cell (reference::marksErrorsOf).
void setErrorMark(reference* r);
bool hasErrorMark(const reference& r);
bool isErrorMark(const propertyItem& p);
