#include "extraction/resistorGrid.h"

#include "design/abortCheck.h"

#include <cmath>

resistorGrid::resistorGrid(const QImage& picture) : size(picture.width()), numbers(std::size_t(size) * size, -1) {
    for (int x = 0; x < size; x++)
        for (int y = 0; y < size; y++) {
            const QRgb colour = picture.pixel(x, y);
            if (qAlpha(colour) == 0) continue;
            numbers[std::size_t(x) * size + y] = int(nodes.size());
            node n;
            if (colour == qRgb(255, 255, 255)) n.kind = high, n.potential = 1;
            if (colour == qRgb(0, 0, 0)) n.kind = low;
            nodes.push_back(n);
        }
    for (int x = 0; x < size; x++)
        for (int y = 0; y < size; y++)
            if (const int i = number(x, y); i >= 0) {
                const int around[] = {number(x - 1, y), number(x, y - 1), number(x + 1, y), number(x, y + 1)};
                std::copy(around, around + 4, nodes[i].neighbours);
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
        relax();
        return true;
    }
    return flow().links > 0;  // the contacts themselves touch
}

// Conjugate gradients, with an incomplete factorisation as preconditioner. It takes about as many steps as the picture
// has pixels on a side.
void resistorGrid::relax() {
    std::vector<int> live;
    std::vector<int> place(nodes.size(), -1);
    for (int i = 0; i < int(nodes.size()); i++)
        if (nodes[i].isLive) {
            place[i] = int(live.size());
            live.push_back(i);
        }
    const int n = int(live.size());
    struct equation {
        int before[2] = {-1, -1}, behind[2] = {-1, -1};  // unknown neighbours
        double count = 0;                                // of all neighbours
    };
    std::vector<equation> rows(n);
    std::vector<double> x(n, 0.5), rest(n), pivot(n), z(n), way(n), product(n);
    for (int i = 0; i < n; i++) {
        equation& row = rows[i];
        for (int k = 0; k < 4; k++) {
            const int other = nodes[live[i]].neighbours[k];
            if (other < 0) continue;
            row.count++;
            (k < 2 ? row.before[k] : row.behind[k - 2]) = place[other];
            rest[i] += nodes[other].potential;  // that of a contact, or the first guess
        }
        rest[i] -= row.count * x[i];
    }

    // What the factorisation leaves out is taken from the diagonal, nearly all of it.
    constexpr double share = 0.97;
    for (int i = 0; i < n; i++) {
        pivot[i] = rows[i].count;
        for (const int j : rows[i].before)
            if (j >= 0) {
                const int others = (rows[j].behind[0] >= 0) + (rows[j].behind[1] >= 0) - 1;
                pivot[i] -= (1 + share * others) / pivot[j];
            }
        if (!(pivot[i] > 0.1 * rows[i].count)) pivot[i] = rows[i].count;
    }
    const auto precondition = [&] {
        for (int i = 0; i < n; i++) {
            double sum = rest[i];
            for (const int j : rows[i].before)
                if (j >= 0) sum += z[j];
            z[i] = sum / pivot[i];
        }
        for (int i = n - 1; i >= 0; i--) {
            double sum = 0;
            for (const int j : rows[i].behind)
                if (j >= 0) sum += z[j];
            z[i] += sum / pivot[i];
        }
    };
    const auto dot = [n](const std::vector<double>& a, const std::vector<double>& b) {
        double sum = 0;
        for (int i = 0; i < n; i++) sum += a[i] * b[i];
        return sum;
    };

    precondition();
    way = z;
    double size2 = dot(rest, z);
    const double enough = size2 * 1e-20;
    for (int step = 0; step < 20 * size && size2 > enough; step++) {
        abortCheck::now();
        for (int i = 0; i < n; i++) {
            double sum = rows[i].count * way[i];
            for (const int j : rows[i].before)
                if (j >= 0) sum -= way[j];
            for (const int j : rows[i].behind)
                if (j >= 0) sum -= way[j];
            product[i] = sum;
        }
        const double far = size2 / dot(way, product);
        for (int i = 0; i < n; i++) {
            x[i] += far * way[i];
            rest[i] -= far * product[i];
        }
        precondition();
        const double next = dot(rest, z);
        for (int i = 0; i < n; i++) way[i] = z[i] + next / size2 * way[i];
        size2 = next;
    }
    for (int i = 0; i < n; i++) nodes[live[i]].potential = x[i];
}

resistorGrid::outflow resistorGrid::flow() const {
    outflow out;
    for (const node& n : nodes) {
        if (n.kind != high) continue;
        out.pixels++;
        for (const int other : n.neighbours) {
            if (other < 0 || !(nodes[other].isLive || nodes[other].kind == low)) continue;
            out.current += 1 - nodes[other].potential;
            out.links++;
        }
    }
    return out;
}
