#pragma once

#include <functional>

class elementIterator;
class layoutDesign;

// For formats that know nothing of a hierarchy: hands out every shape and text of the shown cell and of what it
// places, where it lies there. Throws a fileFailure when the user aborts, or when the file would be larger than the
// memory.
void eachFlatShape(layoutDesign* design, const std::function<void(elementIterator&)>& use);
