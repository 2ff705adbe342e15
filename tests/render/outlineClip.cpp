/*
 * Feeds outlines to outlineClip point by point and checks the points it collects and the two
 * answers it gives at the end. Fixed examples pin the exact output, random lines are measured
 * against the unclipped line, and very long ones test the precision. In the expected results an
 * end outside is moved to the border, with the places where the line meets the border put in
 * between, so the outline stays connected.
 */
#include "render/outlineClip.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

// The outline of a shape is brought into the window without changing what it covers there.
namespace {

// Both limits belong to the window: 99 is the last column and 49 the last row.
constexpr clipWindow window{0, 0, 99, 49};

// Runs one outline through a clip in the order it needs: start, a lineTo for each further point,
// then the answers. The outline must have at least one point, and nothing here closes it, so a
// closed shape repeats its first point.
struct clipped {
    std::vector<QPoint> points;
    bool crosses, encloses;

    explicit clipped(std::vector<QPointF> outline, const clipWindow& in = window) {
        outlineClip clip(in, &points);
        clip.start(outline[0]);
        for (std::size_t i = 1; i < outline.size(); i++) clip.lineTo(outline[i]);
        crosses = clip.crosses();
        encloses = clip.encloses();
    }
};

// An outline around the whole window has crosses false and encloses true; one off to a side has
// both false. No example has crosses without encloses.
struct example {
    const char* name;
    std::vector<QPointF> outline;
    std::vector<QPoint> expected;
    bool crosses, encloses;
};

// In "left side out" the start (-10, 10) becomes (0, 10), and the last edge meets x = 0 at y = 20,
// which gives (0, 20) before it returns to (0, 10). Points may repeat where a moved end and a
// crossing coincide, as in "a line through it". "past a corner" needs (99, 49), since a direct
// line from (0, 49) to (99, 46) would cut through the window. In "truncated toward the inside" the
// line is at about y = 28.6 for x = 0, and 28 is expected in both directions.
const example examples[] = {
    {"inside",
     {{10, 10}, {50, 10}, {50, 30}, {10, 30}, {10, 10}},
     {{10, 10}, {50, 10}, {50, 30}, {10, 30}, {10, 10}},
     true,
     true},
    {"left side out",
     {{-10, 10}, {50, 10}, {50, 30}, {10, 30}, {-10, 10}},
     {{0, 10}, {50, 10}, {50, 30}, {10, 30}, {0, 20}, {0, 10}},
     true,
     true},
    {"three corners out",
     {{-10, -10}, {150, 10}, {50, 80}, {10, 30}, {-10, -10}},
     {{0, 0}, {70, 0}, {99, 3}, {99, 10}, {99, 46}, {95, 49}, {50, 49}, {25, 49}, {10, 30}, {0, 10}, {0, 0}},
     true,
     true},
    {"the window itself",
     {{0, 0}, {99, 0}, {99, 49}, {0, 49}, {0, 0}},
     {{0, 0}, {99, 0}, {99, 49}, {0, 49}, {0, 0}},
     false,
     true},
    {"above", {{-10, -10}, {200, -20}, {300, -5}, {-10, -10}}, {{0, 0}, {99, 0}, {0, 0}}, false, false},
    {"behind a corner", {{-10, -10}, {-20, -5}, {-10, -10}}, {{0, 0}}, false, false},
    {"left of it",
     {{-50, 10}, {-20, 10}, {-20, 30}, {-50, 30}, {-50, 10}},
     {{0, 10}, {0, 10}, {0, 30}, {0, 30}, {0, 10}},
     false,
     false},
    {"all around it",
     {{-10, -10}, {200, -10}, {200, 100}, {-10, 100}, {-10, -10}},
     {{0, 0}, {99, 0}, {99, 49}, {0, 49}, {0, 0}},
     false,
     true},
    {"a line through it", {{-10, 20}, {200, 20}}, {{0, 20}, {0, 20}, {99, 20}, {99, 20}}, true, true},
    {"past a corner", {{-59, 152}, {200, 46}}, {{0, 49}, {99, 49}, {99, 46}}, true, true},
    {"truncated toward the inside",
     {{-96, 79}, {5, 26}, {-96, 79}},
     {{0, 49}, {0, 28}, {5, 26}, {0, 28}, {0, 49}},
     true,
     true},
    {"upright edges",
     {{30, 20}, {30, 80}, {60, 20}, {30, 20}},
     {{30, 20}, {30, 49}, {46, 49}, {60, 20}, {30, 20}},
     true,
     true},
    {"a band",
     {{-20, 25}, {150, 25}, {150, 30}, {-20, 30}, {-20, 25}},
     {{0, 25}, {0, 25}, {99, 25}, {99, 25}, {99, 30}, {99, 30}, {0, 30}, {0, 30}, {0, 25}},
     true,
     true},
    {"over a corner",
     {{10, -5}, {-5, 10}, {-5, -5}, {10, -5}},
     {{10, 0}, {5, 0}, {0, 5}, {0, 10}, {0, 0}, {10, 0}},
     true,
     true},
};

}  // namespace

TEST(outlineClip, examples) {
    for (const example& e : examples) {
        const clipped result(e.outline);
        // Compares order and repeated points too, so a change that merely adds or drops a
        // duplicate fails here.
        EXPECT_EQ(result.points, e.expected) << e.name;
        EXPECT_EQ(result.crosses, e.crosses) << e.name;
        EXPECT_EQ(result.encloses, e.encloses) << e.name;
    }
}

TEST(outlineClip, everyLinePassesWhereItWouldWithoutTheWindow) {
    // The fixed seed repeats the same lines in each run, so a failure can be reproduced.
    std::srand(1);
    const auto any = [] { return QPointF(std::rand() % 400 - 150, std::rand() % 300 - 125); };
    for (int i = 0; i < 100000; i++) {
        const QPointF a = any(), b = any();
        const clipped result({a, b});
        const QPointF d = b - a;
        const double length = std::hypot(d.x(), d.y());
        for (QPoint p : result.points) {
            ASSERT_TRUE(window.contains(p));
            // A new point may arise only on the border; inside, just the ends of the line are
            // allowed.
            const bool onBorder = p.x() == 0 || p.x() == 99 || p.y() == 0 || p.y() == 49;
            const bool isEnd = p == a.toPoint() || p == b.toPoint();
            ASSERT_TRUE(onBorder || isEnd);
        }
        // The middle of what the line has inside lies near the clipped line.
        for (int k = 0; k <= 8 && length > 0; k++) {
            const QPointF p = a + d * (k / 8.0);
            // Close to the border the result may run along it instead of following the line, so
            // only samples at least 2 away from it count.
            if (p.x() < 2 || p.x() > 97 || p.y() < 2 || p.y() > 47) continue;
            double nearest = 1e9;
            for (std::size_t n = 1; n < result.points.size(); n++) {
                const QPointF u = result.points[n - 1], v = QPointF(result.points[n]) - u;
                const double square = QPointF::dotProduct(v, v);
                // Limiting t to 0 to 1 measures to the segment, not to the endless line through
                // it. Repeated points give a segment of length zero, where the division must not
                // happen.
                const double t = square > 0 ? std::clamp(QPointF::dotProduct(p - u, v) / square, 0.0, 1.0) : 0;
                const QPointF gap = p - u - v * t;
                nearest = std::min(nearest, std::hypot(gap.x(), gap.y()));
            }
            // The tolerance leaves room for crossings put on whole pixels. A line of length zero
            // skips this loop, as it may leave no segment to measure.
            ASSERT_LT(nearest, 1.5) << a.x() << ' ' << a.y() << ' ' << b.x() << ' ' << b.y();
        }
    }
}

TEST(outlineClip, farEndsKeepTheSlope) {
    // Through (20, 10) and (21, 12), to the ends of the world and beyond.
    const clipped near({{20 - 1e9, 10 - 2e9}, {20 + 1e9, 10 + 2e9}});
    // The near ends still fit into a 32-bit int, with 2e9 just below 2^31; these do not, so
    // converting them before clipping would lose the line.
    const clipped far({{20 - 1e12, 10 - 2e12}, {20 + 1e12, 10 + 2e12}});
    for (const clipped& c : {near, far}) {
        // With slope 2 the line meets y = 0 at x = 15 and y = 49 at 39.5, for which 39 is
        // expected.
        EXPECT_THAT(c.points, testing::Contains(QPoint(15, 0)));
        EXPECT_THAT(c.points, testing::Contains(QPoint(39, 49)));
    }
}
