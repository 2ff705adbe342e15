/*
 * Searches and bulk changes on the layer table that the calling thread has at hand. Access through
 * num follows workContext::own.layers, so the same call can affect the user's table, a design's or
 * a copy. Changes of use are enclosed in a forEye, which takes over earlier changes first and its
 * own at the end.
 */
#include "layers/layers.h"

#include "layers/layersOfDesign.h"

#include <QColor>

#include <algorithm>
#include <cstdlib>

// Has to stand above the mapping below: statics of one file are initialised in this order, and
// constructing the records later would undo it.
layers::lasting layers::users;
// File layer n feeds layer n also before any settings are loaded.
[[maybe_unused]] static const bool mapped = [] {
    for (int n = 0; n < layers::count; ++n) layers::num[n].mapToLayer = n;
    return true;
}();
const layer layers::outside;
int layers::displayedLayers = 256;

// Making an object changes the table at hand, although the members are static. Layer 10 is named
// "10" and gets the colour 40, 70, 250.
layers::layers() {
    for (int n = 0; n < count; ++n) {
        num[n].setName(QString::number(n));
        num[n].setColor(4 * n, 7 * n, 25 * n);
    }
}

layer* layers::getNum(int number) {
    if (contains(number)) return &num[number];
    // One record per thread, reset on each call, so an earlier stray write never shows. The next
    // such call overwrites what an older pointer sees.
    static thread_local layer forgotten;
    forgotten = outside;
    return &forgotten;
}

// --- Lookup ---

int layers::findLayer(QString name) {
    int users = -1, disabled = -1;
    const auto still = layer::hold();  // once: searches for devices ask thousands of times
    for (int n = 0; n < count; ++n) {
        const layer& l = num[n];
        if (l.name != name) continue;
        // A name from a file wins at once, even on a layer out of use. Otherwise the lowest
        // enabled match counts, then the highest disabled one.
        if (l.namedBy == namer::file) return n;
        if (!l.enabled)
            disabled = n;
        else if (users < 0)
            users = n;
    }
    return users < 0 ? disabled : users;
}

int layers::unusedLayer() {
    for (int n = count - 1; n >= 0; --n)
        if (num[n].type == layerTypesType::none) return n;
    return 0;
}

// By red, green and blue, hue and saturation. The latter two take long, and many layers are too far away without them.
static int nearestColor(const QColor& color, int end) {
    const int red = color.red(), green = color.green(), blue = color.blue();
    const int hue = color.hue(), saturation = color.saturation();
    // Above any possible distance (at most 765 for the colours, 360 for hue, 255 for saturation),
    // so the first enabled layer is always taken. Equal distances keep the lower number.
    int best = 0, bestDistance = 15360;
    for (int n = 0; n < end; ++n) {
        if (!layers::num[n].enabled) continue;
        const QColor own = layers::num[n].pen.color();
        int d = std::abs(own.red() - red) + std::abs(own.green() - green) + std::abs(own.blue() - blue);
        if (d < bestDistance) d += std::abs(own.hue() - hue) + std::abs(own.saturation() - saturation);
        if (d < bestDistance) bestDistance = d, best = n;
    }
    return best;
}

int layers::bestColor(QColor color) { return nearestColor(color, count); }
int layers::bestColorUsed(QColor color) { return nearestColor(color, displayedCount()); }

// --- States ---

void layers::showAllLayer() {
    const auto still = layer::hold();
    for (layer& l : num) l.visible = true;
}
void layers::hideAllLayer() {
    const auto still = layer::hold();
    for (layer& l : num) l.visible = false;
}
void layers::enableAllLayer() {
    // Declared first and thus destroyed last, after the loop. Its end reports the change as one
    // for the eye, which leaves a bundle's list of layers in use alone.
    const layersOfDesign::forEye onlyShown;
    const auto still = layer::hold();
    for (layer& l : num) l.enable();
}
void layers::disableAllLayer() {
    const layersOfDesign::forEye onlyShown;
    const auto still = layer::hold();
    for (layer& l : num) l.disable();
}
void layers::reset3dView() {
    for (layer& l : num) l.set3dView(0, 0);
}

#include "moc_layers.cpp"
