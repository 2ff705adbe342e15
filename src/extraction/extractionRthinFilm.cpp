/*
 * Cuts the contacts out of a resistive film and places resistors between the contacts that each
 * remaining piece of film joins. Contacts are grouped by node into terminals; the resistance
 * between two terminals is calculated in squares, kept for pieces of the same form, and multiplied
 * by the sheet resistance. The nodes come from the netlist, which prepare builds, so it has to run
 * before doExtraction. Three terminals are treated apart, because their pairwise values count the
 * same film more than once.
 */
#include "database/element.h"
#include "database/outlines.h"
#include "drawing/drawingField.h"
#include "extraction/extractionMethods.h"
#include "extraction/extractionModule.h"
#include "geometry/pointSum.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"

#include <cmath>
#include <map>
#include <mutex>
#include <optional>
#include <utility>

// Contacts of one node are one.
void extractionRthinFilm::prepare() { raziveWindow->netlistTool->buildConnect(); }

// Where a slanted contact was cut out of the film, rounding can leave a gap.
static bool isBeside(element* body, element* contact, const layerShapes& films) {
    // The films are the uncut ones: a contact up to 1 unit away from the body counts only if it
    // also touches film there.
    return (*body && *contact) ||
           (outlineGap(outlineOf(*body), outlineOf(*contact)).distance <= 1 && films.touching(contact) >= 0);
}

void extractionRthinFilm::doExtraction() {
    const int film = getLayer("layerResistance");
    contactLayer = getLayer("layerContact");
    sheetResistance = getDouble("rsquare");
    setDetailsResistance(getInt("resolution"));
    if (film < 0 || contactLayer < 0) return;
    cell* const bodies = getWorkCell();
    // Without this cut the film would run on beneath its contacts instead of ending at them.
    combine("A-B", searched, film, contactLayer, bodies, film);

    const bool isConductor = layers::at(film).type == layerTypesType::conductor;
    const layerShapes &all = shapesOf(bodies, film), &contacts = shapesOf(searched, contactLayer);
    for (int i = 0; i < all.count(); i++) {
        QList<terminal> terminals;  // contacts of one node are one, and so are those without a node
        for (const int c : contacts.near(all[i])) {
            if (!isBeside(all[i], contacts[c], shapesOf(searched, film))) continue;
            const pointArray points = contacts[c]->getPoints();
            const QString node = contacts.node(c);
            if (node.isEmpty())
                problem = extractionModule::tr("Devices may be missing: contacts lie on no technology layer.");
            const auto known =
                std::find_if(terminals.begin(), terminals.end(), [&](const terminal& t) { return t.node == node; });
            if (known == terminals.end())
                terminals.append({node, {points}, points.value(0)});
            else
                known->contacts.append(points);
        }
        // A conducting film gives its contacts one node, so they all fall into one terminal and no
        // resistor comes of them.
        if (terminals.size() == 1 && terminals[0].contacts.size() > 1 && isConductor)
            problem =
                extractionModule::tr("Devices may be missing: the layer \"%1\" is a conductor, and joins contacts.")
                    .arg(layers::at(film).getName());
        if (terminals.size() > 1) placeResistors(all[i]->getPoints(), terminals);
    }
}

void extractionRthinFilm::placeResistor(double ohms, const terminal& a, const terminal& b) {
    // NaN isn't finite either, so it gets the message and is then left out like an infinite value.
    if (std::isnan(ohms))
        problem = extractionModule::tr("Devices may be missing: a resistor is too fine for its size.");
    if (!std::isfinite(ohms)) return;  // no current flows between them
    place(getPorts(2), {contactLayer, contactLayer}, {a.anchor, b.anchor},
          {{"$resSci", sci(ohms)}, {"$resEng", eng(ohms)}});
}

namespace {

// Those computed since the program started, by the forms of film and contacts and the resolution. Several threads
// extract.
class knownSquares {
 public:
    // Returns a copy of the value, since another thread may change the map as soon as the lock is
    // released.
    std::optional<double> find(const std::vector<int>& form) {
        const std::lock_guard guard(lock);
        const auto known = squares.find(form);
        return known == squares.end() ? std::nullopt : std::optional(known->second);
    }
    void add(std::vector<int> form, double value) {
        const std::lock_guard guard(lock);
        // Two threads may have calculated the same form at once; emplace then keeps the first
        // value.
        squares.emplace(std::move(form), value);
    }

 private:
    std::mutex lock;
    std::map<std::vector<int>, double> squares;
};

}  // namespace

// Many resistors of a layout are alike, wherever they lie. A long one takes seconds.
double extractionRthinFilm::ohmsBetween(const pointArray& body, const terminal& a, const terminal& b) {
    static knownSquares squares;
    // The key holds the resolution, then each outline as its size and its offsets from the body's
    // first point, so a copy that is only shifted matches. The sizes keep apart outlines whose
    // numbers would otherwise run together. Sheet resistance stays out of the key: a stored 10
    // squares gives 500 ohms at 50 ohms per square.
    std::vector<int> form{details};
    const auto add = [&](const pointArray& outline) {
        form.push_back(int(outline.size()));
        for (const QPoint p : outline) {
            const QPoint d = difference(p, body.first());
            form.insert(form.end(), {d.x(), d.y()});
        }
    };
    add(body);
    for (const terminal* t : {&a, &b}) {
        form.push_back(int(t->contacts.size()));
        for (const pointArray& contact : t->contacts) add(contact);
    }
    if (const std::optional<double> known = squares.find(form)) return sheetResistance * *known;
    // No lock is held here, so a long calculation doesn't hold up the other threads.
    const double value = calcResistance(body, a.contacts, b.contacts);
    squares.add(std::move(form), value);
    return sheetResistance * value;
}

void extractionRthinFilm::placeResistors(const pointArray& body, const QList<terminal>& t) {
    const auto between = [&](int i, int j) { return ohmsBetween(body, t[i], t[j]); };
    // Each pair is calculated on its own, without regard to the other contacts: two terminals give
    // one resistor, four give six.
    if (t.size() != 3) {
        for (int i = 0; i < t.size(); i++)
            for (int j = i + 1; j < t.size(); j++) placeResistor(between(i, j), t[i], t[j]);
        return;
    }
    const double r01 = between(0, 1), r02 = between(0, 2), r12 = between(1, 2);
    // One of the three may lie between the others.
    constexpr double nearly = 1.05;
    // With r01 = r12 = 100 and r02 = 200, 1.05 * 200 exceeds 100 + 100, so terminal 1 is in the
    // middle. The path from 0 to 2 is then already the two others in series, and a third resistor
    // would count it twice.
    const bool hasMiddle0 = nearly * r12 > r01 + r02, hasMiddle1 = nearly * r02 > r01 + r12,
               hasMiddle2 = nearly * r01 > r02 + r12;
    // The measured values stay where neither a middle nor a star is found. If terminal 2 is cut
    // off, r02 and r12 are infinite, r0 becomes NaN and fails its test, and only the resistor
    // between 0 and 1 is placed.
    double d01 = r01, d02 = r02, d12 = r12;
    if (hasMiddle0)
        d12 = INFINITY;
    else if (hasMiddle1)
        d02 = INFINITY;
    else if (hasMiddle2)
        d01 = INFINITY;
    else if (const double r0 = (r01 + r02 - r12) / 2, r1 = (r01 + r12 - r02) / 2, r2 = (r02 + r12 - r01) / 2;
             r0 > 0 && r1 > 0 && r2 > 0 && std::isfinite(r0 + r1 + r2)) {
        // A star within the film, as a triangle of resistors between the contacts.
        d01 = r0 + r1 + r0 * r1 / r2;
        // With all three measured at 200, each arm of the star is 100 and each side of the
        // triangle 100 + 100 + 100 = 300. Check: 300 beside 600 is 200 again.
        d02 = r0 + r2 + r0 * r2 / r1;
        d12 = r1 + r2 + r1 * r2 / r0;
    }
    placeResistor(d12, t[1], t[2]);
    placeResistor(d01, t[0], t[1]);
    placeResistor(d02, t[0], t[2]);
}
