#include "render/cellStamps.h"

#include "database/cell.h"
#include "render/elementRun.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <cmath>

std::size_t cellStamps::hash::operator()(const look& l) const {
    std::size_t h = std::hash<cell*>()(l.source) + std::size_t(l.depth) * 4 + l.colorMode;
    for (double v : {l.m11, l.m12, l.m21, l.m22}) h = h * 31 + std::hash<double>()(v);
    return h;
}

bool cellStamps::isLabelled(cell* c) {
    const auto known = labelled.find(c);
    if (known != labelled.end()) return known->second;
    bool found = false;
    for (element* e : c->elements()) found = found || e->isText() || (e->depend() && isLabelled(e->depend()));
    return labelled[c] = found;
}

bool cellStamps::draw(cell* c, raziveImagePainter* painter) {
    QPoint lower, upper;
    unsigned long long shapes;
    c->paintInfoGet(&lower, &upper, &shapes);
    if (shapes < 8) return false;
    const affine& m = painter->trans.matrix;
    const QPointF a = painter->trans.mapDrawF(lower), b = painter->trans.mapDrawF(upper);
    const double w = double(upper.x()) - lower.x(), h = double(upper.y()) - lower.y();
    const double width = std::abs(m.m11) * w + std::abs(m.m21) * h, height = std::abs(m.m12) * w + std::abs(m.m22) * h;
    if (width > largest || height > largest || double(shapes) < 2 * (width + 1) * (height + 1)) return false;
    if (setup::displayText && isLabelled(c)) return false;

    constexpr int margin = 4;
    const QPointF corner((a.x() + b.x() - width) / 2, (a.y() + b.y() - height) / 2);
    const look key{c, m.m11, m.m12, m.m21, m.m22, painter->depth, painter->colorMode};
    QImage& stamp = made[key];
    if (stamp.isNull()) {
        if (pixels > room) return false;
        const auto image = painter->makeStamp(int(width) + 1 + 2 * margin, int(height) + 1 + 2 * margin);
        strans t = painter->trans;
        t.matrix.dx += margin - corner.x();
        t.matrix.dy += margin - corner.y();
        image->setDrawTrans(t);
        paintRun(c->firstElement, image->painter.get());
        if (painter->aborted()) return true;
        stamp = image->buffer;
        pixels += std::size_t(stamp.width()) * stamp.height();
    }
    const auto whole = [](double v) { return int(std::floor(v + 0.5)); };
    painter->drawImage(stamp, whole(corner.x()) - margin, whole(corner.y()) - margin);
    return true;
}
