/*
 * Combines a placement's numbers into one matrix, flipping y by a negative scale.
 */
#include "background/picturePlacement.h"

affine picturePlacement::getMatrix() const {
    affine matrix;
    matrix.translate(offsetX, offsetY);
    matrix.scale(scaleX, -scaleY);
    matrix = affine{1, shearY, shearX, 1, 0, 0} * matrix;
    matrix.rotate(rotation);
    return matrix;
}
