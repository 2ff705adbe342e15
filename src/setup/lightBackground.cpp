/*
 * Adds the three channels of the background, 0 to 765 together.
 */
#include "setup/lightBackground.h"

#include "setup/setup.h"

bool isLightBackground() {
    const QColor paper = setup::backgroundColor;
    return paper.red() + paper.green() + paper.blue() > 400;
}
