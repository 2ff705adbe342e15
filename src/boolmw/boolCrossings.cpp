#include "boolmw/boolCrossings.h"

#include "boolmw/boolGraph.h"
#include "database/abortCheck.h"
#include "setup/system.h"

#include <cmath>
#include <new>
#include <numeric>

point64 crossingOf(boolLine s, boolLine t) {
    for (boolLine* l : {&s, &t})
        if (isBefore(l->b, l->a)) std::swap(l->a, l->b);
    if (isBefore(t.a, s.a) || (t.a == s.a && isBefore(t.b, s.b))) std::swap(s, t);
    const point64 along = s.b - s.a, other = t.b - t.a;
    const long double part = (long double)(cross(t.a - s.a, other)) / (long double)(cross(along, other));
    const auto at = [&](std::int64_t from, std::int64_t length) {
        return std::int64_t(std::floor(from + part * length + 0.5L));
    };
    return {at(s.a.x, along.x), at(s.a.y, along.y)};
}

namespace {

// A link within the part of the plane that is being searched. Doubles hold every coordinate exactly.
struct candidate {
    int link;
    double left, right, bottom, top;
};

// Shapes take a few. Links that nearly lie on one another and are as long as the plane can take millions.
constexpr int mostRounds = 1000;

struct cut {
    int link;
    point64 at;
};

bool isBetween(std::int64_t a, std::int64_t b, std::int64_t v) { return a < b ? a <= v && v <= b : b <= v && v <= a; }

bool inExtent(const boolLink& l, point64 p) {
    return isBetween(l.begin.x, l.end.x, p.x) && isBetween(l.begin.y, l.end.y, p.y);
}

bool isEnd(const boolLink& l, point64 p) { return p == l.begin || p == l.end; }

// Finds where links meet elsewhere than in common ends, by halving the plane until few links are left in each part.
class crossingSearch {
 public:
    crossingSearch(const std::vector<boolLink>& l, const std::vector<boolLine>& s, const std::vector<char>& m)
        : links(l), lines(s), moved(m) {}

    std::vector<cut> run() {
        stack.reserve(2 * links.size());
        for (int i = 0; i < int(links.size()); i++) {
            const boolLink& l = links[i];
            const auto [bottom, top] = std::minmax(l.begin.y, l.end.y);
            stack.push_back({i, double(l.begin.x), double(l.end.x), double(bottom), double(top)});
        }
        search(0, 0);
        return std::move(cuts);
    }

 private:
    static constexpr std::size_t few = 20;
    static constexpr int deepest = 120;
    static constexpr std::size_t many = 1 << 20;

    bool anyMoved(std::size_t from) const {
        return std::any_of(stack.begin() + from, stack.end(), [&](const candidate& c) { return moved[c.link]; });
    }

    // Searches the links on the stack from a place on, and takes them off.
    void search(std::size_t from, int depth) {
        check();
        const std::size_t to = stack.size(), n = to - from;
        if (n > 1 && anyMoved(from) && (n <= few || depth >= deepest || !halve(from, to, depth))) testPairs(from);
        stack.resize(from);
    }

    // False when no cut through the middle tells the links apart.
    bool halve(std::size_t from, std::size_t to, int depth) {
        const std::size_t n = to - from;
        double x = 0, y = 0;
        for (std::size_t i = from; i < to; i++) {
            x += stack[i].left + stack[i].right;
            y += stack[i].bottom + stack[i].top;
        }
        x = std::floor(x / (2 * n));
        y = std::floor(y / (2 * n));
        std::size_t left = 0, right = 0, bottom = 0, top = 0;
        for (std::size_t i = from; i < to; i++) {
            left += stack[i].left <= x;
            right += stack[i].right > x;
            bottom += stack[i].bottom <= y;
            top += stack[i].top > y;
        }
        const bool across = left + right <= bottom + top;
        const std::size_t first = across ? left : bottom, second = across ? right : top;
        if (std::max(first, second) == n || first + second > n + n / 2 + n / 4) return false;
        for (bool low : {true, false}) {
            for (std::size_t i = from; i < to; i++) {
                candidate c = stack[i];
                if (across ? low ? c.left <= x : c.right > x : low ? c.bottom <= y : c.top > y)
                    if (clip(c, across, low, across ? x : y)) stack.push_back(c);
            }
            search(to, depth + 1);
        }
        return true;
    }

    // Narrows a link's extent to one side of a cut, with some room for the rounding. The cut itself and the unit
    // after it belong to both sides. False when nothing is left.
    bool clip(candidate& c, bool across, bool low, double at) const {
        double& from = across ? c.left : c.bottom;
        double& to = across ? c.right : c.top;
        if (low)
            to = std::min(to, at + 1);
        else
            from = std::max(from, at);
        const boolLink& l = links[c.link];
        if (l.isUpright() || l.isLevel()) return true;
        const double slope = double(l.end.y - l.begin.y) / double(l.end.x - l.begin.x);
        const auto narrow = [](double& least, double& most, double a, double b) {
            least = std::max(least, std::min(a, b) - 4);
            most = std::min(most, std::max(a, b) + 4);
            return least <= most;
        };
        if (across)
            return narrow(c.bottom, c.top, l.begin.y + (c.left - l.begin.x) * slope,
                          l.begin.y + (c.right - l.begin.x) * slope);
        return narrow(c.left, c.right, l.begin.x + (c.bottom - l.begin.y) / slope,
                      l.begin.x + (c.top - l.begin.y) / slope);
    }

    void testPairs(std::size_t from) {
        const auto begin = stack.begin() + from, end = stack.end();
        if (end - begin > std::ptrdiff_t(few))
            std::sort(begin, end, [](const candidate& a, const candidate& b) { return a.left < b.left; });
        const bool sorted = end - begin > std::ptrdiff_t(few);
        for (auto a = begin; a != end; ++a) {
            check();
            for (auto b = a + 1; b != end; ++b) {
                if (b->left > a->right) {
                    if (sorted) break;
                    continue;
                }
                if (a->left <= b->right && a->bottom <= b->top && b->bottom <= a->top) test(a->link, b->link);
            }
        }
    }

    void test(int i, int j) {
        if (!moved[i] && !moved[j]) return;
        const boolLink &s = links[i], &t = links[j];
        if (s.isUpright() && t.isLevel()) return testSquare(j, i);
        if (s.isLevel() && t.isUpright()) return testSquare(i, j);
        const int tBegin = side(s.begin, s.end, t.begin), tEnd = side(s.begin, s.end, t.end);
        if (tBegin * tEnd > 0) return;
        const int sBegin = side(t.begin, t.end, s.begin), sEnd = side(t.begin, t.end, s.end);
        if (sBegin * sEnd > 0) return;
        if (tBegin * tEnd < 0 && sBegin * sEnd < 0) return cross(i, j);
        // An end on the other link.
        if (tBegin == 0) cutAt(i, t.begin);
        if (tEnd == 0) cutAt(i, t.end);
        if (sBegin == 0) cutAt(j, s.begin);
        if (sEnd == 0) cutAt(j, s.end);
    }

    void testSquare(int level, int upright) {
        const point64 at(links[upright].begin.x, links[level].begin.y);
        if (!inExtent(links[level], at) || !inExtent(links[upright], at)) return;
        cutAt(level, at);
        cutAt(upright, at);
    }

    // The lines that both were cut from know best where they cross. Where bent links cross elsewhere, the links say.
    void cross(int i, int j) {
        const boolLink &s = links[i], &t = links[j];
        const boolLine own[2] = {{s.begin, s.end}, {t.begin, t.end}};
        point64 at = crossingOf(own[0], own[1]);
        if (s.line >= 0 || t.line >= 0) {
            const boolLine first = s.line >= 0 ? lines[s.line] : own[0], second = t.line >= 0 ? lines[t.line] : own[1];
            if (::cross(first.b - first.a, second.b - second.a) != 0) {
                const point64 better = crossingOf(first, second);
                if (inExtent(s, better) && inExtent(t, better) && !(isEnd(s, better) && isEnd(t, better))) at = better;
            }
        }
        cutAt(i, at);
        cutAt(j, at);
    }

    void cutAt(int link, point64 at) {
        if (!inExtent(links[link], at) || isEnd(links[link], at)) return;
        cuts.push_back({link, at});
        if (cuts.size() % many == 0) expectRoom();
    }

    // Few shapes can cross so often that the pieces fill the memory. The system would end the program then, instead of
    // refusing them.
    void expectRoom() const {
        constexpr double reserve = 1e9, bytesOfOne = 300;  // with its pieces, and their place in the graph
        if (double(cuts.size()) * bytesOfOne + reserve > double(system::freeMem())) throw std::bad_alloc();
    }

    const std::vector<boolLink>& links;
    const std::vector<boolLine>& lines;
    const std::vector<char>& moved;  // the pairs without any such link are known to be apart
    std::vector<candidate> stack;
    std::vector<cut> cuts;
    abortCheck check;
};

// The pieces of a link between its cuts, in order.
void split(const boolLink& link, std::vector<point64>& at, std::vector<boolLine>& lines, std::vector<boolLink>& pieces,
           std::vector<char>& moved) {
    const bool rises = link.begin.y < link.end.y;
    std::sort(at.begin(), at.end(), [&](point64 a, point64 b) {
        return a.x != b.x ? a.x < b.x : rises ? a.y < b.y : a.y > b.y;
    });
    at.erase(std::unique(at.begin(), at.end()), at.end());
    at.push_back(link.end);
    int line = link.line;
    point64 from = link.begin;
    bool fromBeside = false;
    for (const point64 to : at) {
        const bool beside = side(link.begin, link.end, to) != 0;
        if (beside && line < 0) {
            line = int(lines.size());
            lines.push_back({link.begin, link.end});
        }
        pieces.emplace_back(from, to, -link.step, beside || fromBeside || link.line >= 0 ? line : -1);
        pieces.back().slits = link.slits;
        moved.push_back(beside || fromBeside);
        from = to;
        fromBeside = beside;
    }
}

}  // namespace

void splitAtCrossings(std::vector<boolLink>& links, std::vector<boolLine>& lines) {
    std::vector<char> moved(links.size(), true);
    for (int round = 0;; round++) {
        if (round == mostRounds) throw boolFailure{"crossings without end", links.front().begin};
        std::vector<cut> cuts = crossingSearch(links, lines, moved).run();
        if (cuts.empty()) return;
        std::vector<int> start(links.size() + 1);  // where the cuts of each link stand
        for (const cut& c : cuts) start[c.link + 1]++;
        std::partial_sum(start.begin(), start.end(), start.begin());
        std::vector<point64> places(cuts.size());
        std::vector<int> filled(start.begin(), start.end() - 1);
        for (const cut& c : cuts) places[filled[c.link]++] = c.at;

        std::vector<boolLink> pieces;
        std::vector<char> movedPieces;
        pieces.reserve(links.size() + cuts.size());
        movedPieces.reserve(links.size() + cuts.size());
        std::vector<point64> at;
        for (std::size_t i = 0; i < links.size(); i++) {
            if (start[i] == start[i + 1]) {
                pieces.push_back(links[i]);
                movedPieces.push_back(false);
                continue;
            }
            at.assign(places.begin() + start[i], places.begin() + start[i + 1]);
            split(links[i], at, lines, pieces, movedPieces);
        }
        links.swap(pieces);
        moved.swap(movedPieces);
    }
}
