#include "geometry/pointArray.h"

std::atomic<int> pointArray::notNeededPoints = 0;
std::atomic<int> pointArray::selfIntersections = 0;
