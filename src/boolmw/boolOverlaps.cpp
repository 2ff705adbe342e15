/*
 * Replaces links of one line that lie over each other by pieces that meet in their ends only and
 * carry the sums of steps and slits. The links are sorted so that those of one line stand in a
 * row, and each overlapping run is cut at its begins and ends by lineJoiner. They come back in the
 * order of their lines, not from left to right.
 */
#include "boolmw/boolCrossings.h"
#include "database/abortCheck.h"

namespace {

// Groups links by the line that they lie on, and orders each group along it.
bool liesBefore(const boolLink& a, const boolLink& b) {
    if (a.isUpright() || b.isUpright()) {
        if (!a.isUpright() || !b.isUpright()) return a.isUpright();
        return isBefore(a.begin, b.begin);
    }
    // The same order as cross() and side() give below, found by comparing alone.
    if (a.isLevel() && b.isLevel()) return a.begin.y != b.begin.y ? a.begin.y < b.begin.y : a.begin.x < b.begin.x;
    // A positive turn puts a first: from (0, 0), the link to (4, 1) comes before that to (4, 4),
    // as 4 * 4 - 1 * 4 = 12. Parallel lines follow from the lower to the upper.
    const int turn = signOf(cross(a.end - a.begin, b.end - b.begin));
    if (turn != 0) return turn > 0;
    const int aside = side(a.begin, a.end, b.begin);
    return aside != 0 ? aside > 0 : a.begin.x < b.begin.x;
}

bool onOneLine(const boolLink& a, const boolLink& b) {
    return side(a.begin, a.end, b.begin) == 0 && side(a.begin, a.end, b.end) == 0;
}

class lineJoiner {
 public:
    explicit lineJoiner(std::vector<boolLink>& result) : joined(result) {}

    // Links on one line that overlap in a row.
    void join(const boolLink* from, const boolLink* to) {
        changes.clear();
        for (const boolLink* l = from; l != to; l++) {
            changes.push_back({l->begin, l->step, l->slits});
            changes.push_back({l->end, -l->step, -l->slits});
        }
        std::sort(changes.begin(), changes.end(),
                  [](const change& a, const change& b) { return isBefore(a.at, b.at); });
        boolLink piece = *from;
        piece.step = {};
        piece.slits = 0;
        // A piece ends only where the place changes, so the order of changes at one point does not
        // matter. Links from 0 to 10 and from 4 to 6, each of step 1, give 0-4 with 1, 4-6 with 2
        // and 6-10 with 1.
        for (const change& c : changes) {
            if (c.at != piece.begin) {
                piece.end = c.at;
                add(piece);
            }
            piece.begin = c.at;
            piece.step = piece.step + c.step;
            piece.slits += c.slits;
        }
    }

    void add(const boolLink& link) {
        if (link.isNeedless()) return;
        if (!joined.empty()) {
            boolLink& last = joined.back();
            // Undoes cuts that changed nothing. A link with a line number of its own stays apart,
            // even where it goes straight on.
            if (last.end == link.begin && last.step == link.step && last.slits == link.slits && last.line < 0 &&
                link.line < 0 && side(last.begin, last.end, link.end) == 0) {
                last.end = link.end;
                return;
            }
        }
        joined.push_back(link);
    }

 private:
    struct change {
        point64 at;
        windings step;
        int slits;
    };

    std::vector<boolLink>& joined;
    std::vector<change> changes;
};

}  // namespace

void mergeOverlapping(std::vector<boolLink>& links) {
    abortCheck check;
    std::sort(links.begin(), links.end(), [&](const boolLink& a, const boolLink& b) {
        check();
        return liesBefore(a, b);
    });
    std::vector<boolLink> joined;
    joined.reserve(links.size());
    lineJoiner joiner(joined);
    const boolLink* const end = links.data() + links.size();
    for (const boolLink *from = links.data(), *to; from != end; from = to) {
        // The farthest end so far, not that of the latest link: after 0-10 and 2-3, a link from 5
        // still overlaps. One that begins just at the reach starts a new run.
        point64 reach = from->end;
        for (to = from + 1; to != end && isBefore(to->begin, reach) && onOneLine(*from, *to); to++)
            if (isBefore(reach, to->end)) reach = to->end;
        if (to == from + 1)
            joiner.add(*from);
        else
            joiner.join(from, to);
    }
    links.swap(joined);
}
