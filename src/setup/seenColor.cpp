/*
 * Gives black or white unless a channel stands out from the background by 64: on a dark (0, 0, 0),
 * (0, 63, 0) becomes white.
 */
#include "setup/seenColor.h"

#include "setup/lightBackground.h"
#include "setup/setup.h"

seenColor::operator QColor() const {
    const QColor back = setup::backgroundColor;
    const bool isLight = isLightBackground();
    const auto shows = [isLight](int part, int paper) { return (isLight ? paper - part : part - paper) >= 64; };
    if (shows(chosen.red(), back.red()) || shows(chosen.green(), back.green()) || shows(chosen.blue(), back.blue()))
        return chosen;
    return isLight ? QColor(Qt::black) : QColor(Qt::white);
}
