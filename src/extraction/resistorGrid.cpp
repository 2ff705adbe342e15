#include "extraction/resistorGrid.h"

#include "database/abortCheck.h"

#include <algorithm>
#include <cmath>
#include <utility>

resistorGrid::resistorGrid(const QImage& picture)
    : width(picture.width()), height(picture.height()), numbers(std::size_t(width) * height, -1) {
    for (int x = 0; x < width; x++)
        for (int y = 0; y < height; y++) {
            const QRgb colour = picture.pixel(x, y);
            if (qAlpha(colour) == 0) continue;
            numbers[std::size_t(x) * height + y] = int(nodes.size());
            node n;
            if (colour == qRgb(255, 255, 255)) n.kind = high, n.potential = 1;
            if (colour == qRgb(0, 0, 0)) n.kind = low;
            nodes.push_back(n);
        }
    const auto link = [this](int from, int to, int side, double conductance) {
        if (to < 0 || conductance == 0) return;
        nodes[from].neighbours[side] = to;
        nodes[to].neighbours[side - 2] = from;
        nodes[from].links[side] = nodes[to].links[side - 2] = conductance;
    };
    for (int x = 0; x < width; x++)
        for (int y = 0; y < height; y++)
            if (const int i = number(x, y); i >= 0) {
                const double here = conducts(x, y);
                link(i, number(x + 1, y), 2, (here + conducts(x, y - 1)) / 2);
                link(i, number(x, y + 1), 3, (here + conducts(x - 1, y)) / 2);
            }
}

// Marks the parts that touch both contacts. Behind a single contact there is no field: everything has its potential.
bool resistorGrid::findLive() {
    bool flows = false;
    std::vector<char> seen(nodes.size());
    std::vector<int> part;
    for (int start = 0; start < int(nodes.size()); start++) {
        if (seen[start] || nodes[start].kind != open) continue;
        bool touches[3] = {};
        part.assign(1, start);
        seen[start] = true;
        for (std::size_t done = 0; done < part.size(); done++)
            for (const int n : nodes[part[done]].neighbours) {
                if (n < 0) continue;
                touches[nodes[n].kind] = true;
                if (seen[n] || nodes[n].kind != open) continue;
                seen[n] = true;
                part.push_back(n);
            }
        const bool isLive = touches[high] && touches[low];
        for (const int n : part) {
            nodes[n].isLive = isLive;
            nodes[n].potential = touches[high] ? (isLive ? 0.5 : 1.0) : 0.0;
        }
        flows |= isLive;
    }
    return flows;
}

bool resistorGrid::solve() {
    if (findLive()) {
        if (!solveAlong(fromContact())) relax();
        return true;
    }
    return current() > 0;  // the contacts themselves touch
}

// The unknown nodes in the order in which they are reached from the white pixels.
std::vector<int> resistorGrid::fromContact() const {
    std::vector<int> order;
    std::vector<char> seen(nodes.size());
    const auto reach = [&](const node& from) {
        for (const int n : from.neighbours)
            if (n >= 0 && nodes[n].isLive && !seen[n]) {
                seen[n] = true;
                order.push_back(n);
            }
    };
    for (const node& n : nodes)
        if (n.kind == high) reach(n);
    for (std::size_t done = 0; done < order.size(); done++) reach(nodes[order[done]]);
    return order;
}

// A long narrow conductor, such as a meander: along it the equations have a narrow band, which is factorised as it is.
// False: the band is wide, and nothing has happened.
bool resistorGrid::solveAlong(const std::vector<int>& order) {
    constexpr int widest = 100;
    constexpr std::size_t most = 40'000'000;  // entries
    const int n = int(order.size());
    std::vector<int> place(nodes.size(), -1);
    for (int i = 0; i < n; i++) place[order[i]] = i;
    int band = 0;
    for (int i = 0; i < n; i++)
        for (const int other : nodes[order[i]].neighbours)
            if (other >= 0 && place[other] >= 0) band = std::max(band, i - place[other]);
    if (band > widest || std::size_t(n) * (band + 1) > most) return false;

    std::vector<double> factor(std::size_t(n) * (band + 1)), x(n);  // a row ends with its diagonal
    const auto row = [&](int i) { return factor.data() + std::size_t(i) * (band + 1) + band - i; };
    for (int i = 0; i < n; i++) {
        if (i % 1024 == 0) abortCheck::now();
        const node& here = nodes[order[i]];
        double* const r = row(i);
        for (int k = 0; k < 4; k++) {
            const int other = here.neighbours[k];
            if (other < 0) continue;
            r[i] += here.links[k];
            if (place[other] < 0)
                x[i] += here.links[k] * nodes[other].potential;
            else if (place[other] < i)
                r[place[other]] = -here.links[k];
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
        for (int k = 0; k < 4; k++) {
            const int other = here.neighbours[k];
            if (other < 0) continue;
            row.sum += here.links[k];
            if (place[other] >= 0) (k < 2 ? row.before[k] : row.behind[k - 2]) = {place[other], here.links[k]};
            rest[i] += here.links[k] * nodes[other].potential;  // that of a contact, or the first guess
        }
        rest[i] -= row.sum * x[i];
    }
    factorise(&rows);
    iterate(rows, std::move(rest), 20 * std::max(width, height), &x);
    for (std::size_t i = 0; i < live.size(); i++) nodes[live[i]].potential = x[i];
}

double resistorGrid::current() const {
    double sum = 0;
    for (const node& n : nodes) {
        if (n.kind != high) continue;
        for (int k = 0; k < 4; k++) {
            const int other = n.neighbours[k];
            if (other >= 0 && (nodes[other].isLive || nodes[other].kind == low))
                sum += n.links[k] * (1 - nodes[other].potential);
        }
    }
    return sum;
}
