#include "view3d/prism3d.h"

#include <cstdint>
#include <map>

namespace {

double twiceArea(QPoint a, QPoint b, QPoint c) {
    const QPointF p = QPointF(b) - a, q = QPointF(c) - a;
    return p.x() * q.y() - p.y() * q.x();
}

// How often each edge of the triangles is run along in its direction, less the times against it. What remains is the
// border of the cap.
class border {
 public:
    void add(QPoint from, QPoint to) {
        if (!take(to, from)) ++count[{key(from), key(to)}];
    }
    bool take(QPoint from, QPoint to) {
        const auto found = count.find({key(from), key(to)});
        if (found == count.end()) return false;
        if (--found->second == 0) count.erase(found);
        return true;
    }
    template <class use>
    void forEach(use edge) const {
        for (const auto& [ends, times] : count)
            for (int i = 0; i < times; i++) edge(point(ends.first), point(ends.second));
    }

 private:
    static std::uint64_t key(QPoint p) { return std::uint64_t(std::uint32_t(p.x())) << 32 | std::uint32_t(p.y()); }
    static QPoint point(std::uint64_t key) { return QPoint(int(key >> 32), int(std::uint32_t(key))); }
    std::map<std::pair<std::uint64_t, std::uint64_t>, int> count;
};

}  // namespace

prism3d::prism3d(const pointArray& outline) {
    border open;
    for (const pointArray& t : outline.triangulate()) {
        const QPoint a = t.at(0), b = t.at(1), c = t.at(2);
        const double area = twiceArea(a, b, c);
        triangles.append(area > 0 ? pointArray{a, c, b} : pointArray{a, b, c});
        const pointArray& kept = triangles.last();
        for (int i = 0; i < 3; i++) open.add(kept.at(i), kept.at((i + 1) % 3));
    }
    // In the order of the outline. The rest, if any, stands where the triangles have corners that the outline hasn't.
    for (qsizetype i = 1; i < outline.size(); i++)
        if (open.take(outline.at(i), outline.at(i - 1))) walls.emplace_back(outline.at(i - 1), outline.at(i));
    open.forEach([&](QPoint from, QPoint to) { walls.emplace_back(to, from); });
}
