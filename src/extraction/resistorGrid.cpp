#include "extraction/resistorGrid.h"

#include "database/abortCheck.h"

#include <algorithm>
#include <cmath>
#include <tuple>
#include <utility>

namespace {

double dot(QPointF a, QPointF b) { return a.x() * b.x() + a.y() * b.y(); }

int cellAt(double v) { return int(std::floor(v + 0.5)); }

// A side between two squares that lies in the conductor, at least a part of it.
struct openSide {
    int line, cell;  // behind which column, in which row
    float share;
};

// Those between the columns of a net; where x and y of the outline have changed places, between its rows.
std::vector<openSide> openSides(const QPolygonF& outline, bool isTurned) {
    std::vector<std::pair<int, double>> crossings;
    const auto at = [&](qsizetype i) { return isTurned ? outline[i].transposed() : outline[i]; };
    for (qsizetype i = 0; i + 1 < outline.size(); i++) {
        QPointF a = at(i), b = at(i + 1);
        if (a.x() > b.x()) std::swap(a, b);
        for (int line = int(std::ceil(a.x() - 0.5)); line + 0.5 < b.x(); line++)
            crossings.emplace_back(line, a.y() + (line + 0.5 - a.x()) / (b.x() - a.x()) * (b.y() - a.y()));
    }
    std::ranges::sort(crossings);
    std::vector<openSide> sides;
    for (std::size_t i = 0; i + 1 < crossings.size(); i += 2) {
        const auto [line, from] = crossings[i];
        const double to = crossings[i + 1].second;
        for (int cell = cellAt(from); cell - 0.5 < to; cell++) {
            const double share = std::min(to, cell + 0.5) - std::max(from, cell - 0.5);
            if (share > 1e-6) sides.push_back({line, cell, float(share)});
        }
    }
    return sides;
}

}  // namespace

resistorGrid::resistorGrid(QSize size, const QPolygonF& outline, const std::vector<contact>& high,
                           const std::vector<contact>& low)
    : width(size.width()), height(size.height()), numbers(std::size_t(width) * height, -1) {
    const std::vector<openSide> across = openSides(outline, false), upward = openSides(outline, true);
    const auto at = [this](int x, int y) -> int& { return numbers[std::size_t(x) * height + y]; };
    for (const openSide& s : across) at(s.line, s.cell) = at(s.line + 1, s.cell) = 0;
    for (const openSide& s : upward) at(s.cell, s.line) = at(s.cell, s.line + 1) = 0;
    int count = 0;
    for (int& n : numbers)
        if (n == 0) n = count++;
    nodes.resize(count);
    const auto link = [this](int from, int to, int side, float share) {
        nodes[from].neighbours[side] = to;
        nodes[to].neighbours[side - 2] = from;
        nodes[to].links[side - 2] = nodes[from].links[side] += share;  // a cut line to a hole divides a side
    };
    for (const openSide& s : across) link(at(s.line, s.cell), at(s.line + 1, s.cell), 2, s.share);
    for (const openSide& s : upward) link(at(s.cell, s.line), at(s.cell, s.line + 1), 3, s.share);
    connect(high, &node::toHigh);
    connect(low, &node::toLow);
}

// Calls found(x, y, from, to) for the parts of a contact in each square that it borders, as lengths from its begin on.
template <typename function>
static void eachSquare(const resistorGrid::contact& c, QPointF along, double length, function found) {
    std::vector<double> cuts{0, length};
    for (const auto& [from, to, slope] :
         {std::tuple(c.from.x(), c.to.x(), along.x()), {c.from.y(), c.to.y(), along.y()}})
        for (double line = std::ceil(std::min(from, to) - 0.5) + 0.5; line < std::max(from, to); line++)
            cuts.push_back((line - from) / slope);
    std::ranges::sort(cuts);
    const QPointF inside = c.from + 1e-6 * QPointF(-along.y(), along.x());
    for (std::size_t i = 1; i < cuts.size(); i++) {
        if (cuts[i] - cuts[i - 1] < 1e-6) continue;
        const QPointF middle = inside + (cuts[i] + cuts[i - 1]) / 2 * along;
        found(cellAt(middle.x()), cellAt(middle.y()), cuts[i - 1], cuts[i]);
    }
}

// A node reaches the contact within its square. One that lies behind the contact's border is none: its neighbours reach
// the contact instead.
void resistorGrid::connect(const std::vector<contact>& contacts, float node::*reach) {
    struct border {
        int node;
        double distance = INFINITY;  // of the nearest part
        double height = 0;           // of the node above that
        QPointF inward = {};
        double length = 0;  // of all parts in the square
    };
    std::vector<border> borders;
    std::vector<int> places(nodes.size(), -1);
    for (const contact& c : contacts) {
        const QPointF way = c.to - c.from;
        const double length = std::hypot(way.x(), way.y());
        if (length == 0) continue;
        const QPointF along = way / length, inward(-along.y(), along.x());
        eachSquare(c, along, length, [&](int x, int y, double from, double to) {
            const int n = number(x, y);
            if (n < 0) return;
            if (places[n] < 0) {
                places[n] = int(borders.size());
                borders.push_back({n});
            }
            border& b = borders[places[n]];
            b.length += to - from;
            const QPointF node = QPointF(x, y) - c.from;
            const double height = dot(node, inward), beside = dot(node, along);
            const double distance = std::hypot(height, beside - std::clamp(beside, from, to));
            if (std::pair(distance, -height) < std::pair(b.distance, -b.height))
                b = {n, distance, height, inward, b.length};
        });
    }
    const auto isBehind = [&](int n) { return places[n] >= 0 && borders[places[n]].height < 0; };
    static const QPointF ways[4] = {{-1, 0}, {0, -1}, {1, 0}, {0, 1}};
    for (const border& b : borders) {
        node& here = nodes[b.node];
        if (b.height >= 0) {
            here.*reach += float(b.length / std::max(b.height, 1e-3));
            continue;
        }
        const double whole = dot({here.links[2] - here.links[0], here.links[3] - here.links[1]}, b.inward);
        const double part = std::min(1.0, b.length / std::max(whole, 1e-6));  // the border may go on beside the contact
        for (int side = 0; side < 4; side++) {
            const int other = here.neighbours[side];
            if (other < 0) continue;
            nodes[other].neighbours[(side + 2) % 4] = -1;
            const double climb = dot(ways[side], b.inward), height = climb + b.height;
            const double nearer = height > 0 ? std::max(height / climb, 1e-3) : 1;  // than the node behind the border
            if (!isBehind(other)) nodes[other].*reach += float(part * here.links[side] / nearer);
        }
        here = {};
    }
    for (int& n : numbers)
        if (n >= 0 && isBehind(n)) n = -1;
}

// Marks the parts that touch both contacts. Behind a single contact there is no field: everything has its potential.
bool resistorGrid::findLive() {
    bool flows = false;
    std::vector<char> seen(nodes.size());
    std::vector<int> part;
    for (int start = 0; start < int(nodes.size()); start++) {
        if (seen[start]) continue;
        bool touchesHigh = false, touchesLow = false;
        part.assign(1, start);
        seen[start] = true;
        for (std::size_t done = 0; done < part.size(); done++) {
            const node& here = nodes[part[done]];
            touchesHigh |= here.toHigh > 0;
            touchesLow |= here.toLow > 0;
            for (const int n : here.neighbours) {
                if (n < 0 || seen[n]) continue;
                seen[n] = true;
                part.push_back(n);
            }
        }
        const bool isLive = touchesHigh && touchesLow;
        for (const int n : part) {
            nodes[n].isLive = isLive;
            nodes[n].potential = touchesHigh ? (isLive ? 0.5 : 1.0) : 0.0;
        }
        flows |= isLive;
    }
    return flows;
}

bool resistorGrid::solve() {
    if (!findLive()) return false;
    if (!solveAlong(fromContact())) relax();
    return true;
}

// The unknown nodes in the order in which they are reached from the contact at 1 V.
std::vector<int> resistorGrid::fromContact() const {
    std::vector<int> order;
    std::vector<char> seen(nodes.size());
    const auto reach = [&](int n) {
        if (n < 0 || seen[n]) return;
        seen[n] = true;
        order.push_back(n);
    };
    for (int n = 0; n < int(nodes.size()); n++)
        if (nodes[n].isLive && nodes[n].toHigh > 0) reach(n);
    for (std::size_t done = 0; done < order.size(); done++)
        for (const int n : nodes[order[done]].neighbours) reach(n);
    return order;
}

// A long narrow conductor, such as a meander: along it the equations have a narrow band, which is factorised as it is.
// Step by step, it would take as many steps as it is long. False: the band is wide, and nothing has happened.
bool resistorGrid::solveAlong(const std::vector<int>& order) {
    const int n = int(order.size());
    std::vector<int> place(nodes.size(), -1);
    for (int i = 0; i < n; i++) place[order[i]] = i;
    int band = 0;
    for (int i = 0; i < n; i++)
        for (const int other : nodes[order[i]].neighbours)
            if (other >= 0) band = std::max(band, i - place[other]);
    if ((band > 100 && std::pow(band, 3) > 6.0 * n) || double(n) * (band + 1) > mostAlong) return false;

    std::vector<double> factor(std::size_t(n) * (band + 1)), x(n);  // a row ends with its diagonal
    const auto row = [&](int i) { return factor.data() + std::size_t(i) * (band + 1) + band - i; };
    for (int i = 0; i < n; i++) {
        if (i % 1024 == 0) abortCheck::now();
        const node& here = nodes[order[i]];
        double* const r = row(i);
        r[i] = here.toHigh + here.toLow;
        x[i] = here.toHigh;
        for (int k = 0; k < 4; k++) {
            const int other = here.neighbours[k];
            if (other < 0) continue;
            r[i] += here.links[k];
            if (place[other] < i) r[place[other]] = -here.links[k];
        }
        const int first = std::max(0, i - band);
        for (int j = first; j <= i; j++) {
            const double* const above = row(j);
            double sum = r[j];
            for (int k = std::max(first, j - band); k < j; k++) sum -= r[k] * above[k];
            r[j] = j < i ? sum / above[j] : std::sqrt(sum);
        }
        for (int k = first; k < i; k++) x[i] -= r[k] * x[k];
        x[i] /= r[i];
    }
    for (int i = n - 1; i >= 0; i--) {
        const double* const r = row(i);
        x[i] /= r[i];
        for (int k = std::max(0, i - band); k < i; k++) x[k] -= r[k] * x[i];
        nodes[order[i]].potential = x[i];
    }
    return true;
}

namespace {

struct link {
    int to = 0;
    double conductance = 0;  // 0: there is none
};

double along(const link (&links)[2], const std::vector<double>& v) {
    return links[0].conductance * v[links[0].to] + links[1].conductance * v[links[1].to];
}

double dot(const std::vector<double>& a, const std::vector<double>& b) {
    double sum = 0;
    for (std::size_t i = 0; i < a.size(); i++) sum += a[i] * b[i];
    return sum;
}

struct equation {
    link before[2], behind[2];  // to unknown neighbours
    double sum = 0;             // of all links
    double pivot = 0;           // of an incomplete factorisation
};

// What the factorisation leaves out is taken from the diagonal, nearly all of it.
void factorise(std::vector<equation>* rows) {
    constexpr double share = 0.97;
    for (equation& row : *rows) {
        row.pivot = row.sum;
        for (const link& l : row.before) {
            if (l.conductance == 0) continue;
            const equation& other = (*rows)[l.to];
            const double left = other.behind[0].conductance + other.behind[1].conductance - l.conductance;
            row.pivot -= l.conductance * (l.conductance + share * left) / other.pivot;
        }
        if (!(row.pivot > 0.1 * row.sum)) row.pivot = row.sum;
    }
}

// Conjugate gradients, with the factorisation as preconditioner. `rest` is what the first guess x leaves.
void iterate(const std::vector<equation>& rows, std::vector<double> rest, int mostSteps, std::vector<double>* x) {
    const int n = int(rows.size());
    std::vector<double> z(n), product(n);
    const auto precondition = [&] {
        for (int i = 0; i < n; i++) z[i] = (rest[i] + along(rows[i].before, z)) / rows[i].pivot;
        for (int i = n - 1; i >= 0; i--) z[i] += along(rows[i].behind, z) / rows[i].pivot;
    };
    precondition();
    std::vector<double> way = z;
    double size2 = dot(rest, z);
    const double enough = size2 * 1e-16;
    for (int step = 0; step < mostSteps && size2 > enough; step++) {
        abortCheck::now();
        for (int i = 0; i < n; i++)
            product[i] = rows[i].sum * way[i] - along(rows[i].before, way) - along(rows[i].behind, way);
        const double far = size2 / dot(way, product);
        for (int i = 0; i < n; i++) {
            (*x)[i] += far * way[i];
            rest[i] -= far * product[i];
        }
        precondition();
        const double next = dot(rest, z);
        for (int i = 0; i < n; i++) way[i] = z[i] + next / size2 * way[i];
        size2 = next;
    }
}

}  // namespace

// Solves the equations step by step. It takes about as many steps as the picture has pixels on a side.
void resistorGrid::relax() {
    std::vector<int> live;
    std::vector<int> place(nodes.size(), -1);
    for (int i = 0; i < int(nodes.size()); i++)
        if (nodes[i].isLive) {
            place[i] = int(live.size());
            live.push_back(i);
        }
    std::vector<equation> rows(live.size());
    std::vector<double> x(live.size(), 0.5), rest(live.size());
    for (std::size_t i = 0; i < live.size(); i++) {
        equation& row = rows[i];
        const node& here = nodes[live[i]];
        row.sum = here.toHigh + here.toLow;
        rest[i] = here.toHigh - row.sum * x[i];  // what the first guess leaves
        for (int k = 0; k < 4; k++) {
            const int other = here.neighbours[k];
            if (other < 0) continue;
            row.sum += here.links[k];
            (k < 2 ? row.before[k] : row.behind[k - 2]) = {place[other], here.links[k]};
        }
    }
    factorise(&rows);
    iterate(rows, std::move(rest), 20 * std::max(width, height), &x);
    for (std::size_t i = 0; i < live.size(); i++) nodes[live[i]].potential = x[i];
}

double resistorGrid::current() const {
    double sum = 0;
    for (const node& n : nodes)
        if (n.isLive) sum += n.toHigh * (1 - n.potential);
    return sum;
}
