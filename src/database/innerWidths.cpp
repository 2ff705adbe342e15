#include "database/innerWidths.h"

#include "database/edgeFrame.h"
#include "database/edgeTree.h"
#include "database/element.h"

namespace {

bool neighbours(int i, int j, int edges) { return std::abs(i - j) <= 1 || std::abs(i - j) == edges - 1; }

}  // namespace

void innerWidths(const pointArray& outline, double limit, const std::function<void(QPoint, QPoint, double)>& found) {
    const edgeTree edges(outline);
    const int n = outline.size() - 1;
    for (int i = 0; i < n; i++) {
        const QPoint a = outline.at(i), b = outline.at(i + 1);
        const edgeFrame frame(a, b);
        const int l = frame.length();
        edges.search(rectangle::grown(rectangle::between(a, b), saturate(limit + 1)), [&](int j) {
            const QPoint start = outline.at(j), end = outline.at(j + 1);
            const edgeFrame::place s = frame.map(start), e = frame.map(end);
            if (neighbours(i, j, n) || s.x <= e.x) return true;
            for (const auto& [place, corner] : {std::pair(s, start), std::pair(e, end)})
                if (place.y > 0 && place.x >= 0 && place.x <= l && place.y < limit)
                    found(frame.unmap({place.x, 0}), corner, place.y);
            if (s.y < 1 || e.y < 1) return true;
            if (s.x < 0 && element::distance(start, a) < limit) found(a, start, element::distance(start, a));
            if (e.x > l && element::distance(end, b) < limit) found(b, end, element::distance(end, b));
            return true;
        });
    }
}
