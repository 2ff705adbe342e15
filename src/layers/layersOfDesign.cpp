#include "layers/layersOfDesign.h"

#include "database/cellList.h"
#include "design/layersElsewhere.h"
#include "design/layoutDesign.h"
#include "layers/freeLayer.h"
#include "layers/layerChange.h"
#include "setup/layerTable.h"
#include "setup/setup.h"

#include <algorithm>
#include <new>
#include <tuple>
#include <utility>

struct layersOfDesign::changes {
    struct change {
        int number;
        layer before, after;
    };
    std::vector<change> all;

    void addTo(layer* table) const {
        for (const change& c : all) changeLayer(&table[c.number], c.before, c.after);
    }
    void takeFrom(layer* table) const {
        for (const change& c : all) changeLayer(&table[c.number], c.after, c.before);
    }
};

std::shared_ptr<const layersOfDesign::changes> layersOfDesign::shown;
thread_local std::shared_ptr<const layersOfDesign::changes> layersOfDesign::openedLast;

static std::mutex turn;  // guards `shown`, the names of all designs, and the table of the program where files change it

void layersOfDesign::show(const std::shared_ptr<const changes>& next) {
    if (next == shown) return;
    if (shown) shown->takeFrom(layers::ofProgram.records);
    if (next) next->addTo(layers::ofProgram.records);
    shown = next;
}

std::unique_lock<std::mutex> layersOfDesign::showThoseOfThread() {
    std::unique_lock guard(turn);
    if (openedLast && !setup::loaded) show(openedLast);
    return guard;
}

// What the user has called a layer since comes first. Where he has named it before, the file has its number only.
static void put(const namesOfFiles::looks& names, layer* table) {
    for (const auto& [n, l] : names) {
        layer& on = table[n];
        const bool isUsers = on.namedBy == namer::user && on.name != standardLayerName(n) && on.name != l.users;
        const bool hasNumber = on.mapToLayer != n || on.mapToDatatype >= 0;
        if (isUsers && (on.name != l.name || hasNumber)) continue;
        const bool isTouched = l.isShown && on.namedBy != namer::file;  // "Reset", or another number
        on.takeBack();
        if (l.name.isNull()) continue;
        on.nameByFile(l.name, isUsers ? on.pen.color() : l.color);
        if (!isTouched) std::tie(on.mapToLayer, on.mapToDatatype) = std::tie(l.mapToLayer, l.mapToDatatype);
    }
}

static bool isNamedAlike(const layer& a, const layer& b) { return a.name == b.name && a.namedBy == b.namedBy; }

// Bundles name all layers and paint them. Where nobody has given a name, that says nothing.
static void takeLook(int n, layer* now, const layer& was) {
    if (now->namedBy == namer::file) return;
    if (now->name == standardLayerName(n)) std::tie(now->name, now->namedBy) = std::tie(was.name, was.namedBy);
    const bool isPainted = now->namedBy == namer::user && now->pen.color() != was.pen.color();
    const bool isMapped = now->mapToLayer != was.mapToLayer || now->mapToDatatype != was.mapToDatatype;
    if (isPainted || isMapped || !isNamedAlike(was, *now)) now->nameByFile(now->name, now->pen.color());
}

static namesOfFiles::look lookOf(const layer& l) {
    return {l.namedBy == namer::file ? l.name : QString(), l.pen.color(), l.mapToLayer, l.mapToDatatype};
}

// With automatic mapping, each pair of layer and datatype has a layer of its own. Where that is another one's by now,
// it gets the one that another window has for it, or a free one.
static namesOfFiles::looks inPairs(const namesOfFiles::looks& saved, const namesOfFiles::looks& own,
                                   const namesOfFiles::looks& elsewhere) {
    QBitArray taken(layers::count);
    for (const auto* names : {&saved, &own, &elsewhere})
        for (const auto& [n, look] : *names) taken.setBit(n);
    namesOfFiles::looks all;
    for (auto [n, look] : saved) {
        look.mapToDatatype = std::max(look.mapToDatatype, 0);
        const auto isSame = [pair = std::pair(look.mapToLayer, look.mapToDatatype)](const auto& other) {
            return pair == std::pair(other.second.mapToLayer, other.second.mapToDatatype);
        };
        if (std::any_of(own.begin(), own.end(), isSame)) continue;
        int on = n;
        if (own.contains(n) || elsewhere.contains(n)) {
            const auto there = std::find_if(elsewhere.begin(), elsewhere.end(), isSame);
            on = there == elsewhere.end() ? freeLayer(taken) : there->first;
        }
        taken.setBit(on);
        if (on) all[on] = look;
    }
    return all;
}

// A bundle names layers by their places in the table. Where another window has a different one, that of the bundle
// moves before its shapes come.
static void partFromOthers() {
    layers::table& own = *workContext::own.layers;
    std::vector<layer> moving;
    for (int n = 0; n < layers::count; ++n) {
        layer& brought = own.records[n];
        const layer there = layers::ofProgram.records[n].copy();
        layer users = there;
        users.takeBack();
        const bool isUsers = isNamedAlike(brought, users) && pairInMasks(brought) == pairInMasks(users);
        if (!own.elsewhere[n] || isUsers || pairInMasks(brought) == pairInMasks(there)) continue;
        if (isNamedLayer(n)) moving.push_back(brought);
        brought.become(users);
    }
    QBitArray taken = own.elsewhere;
    for (const layer& l : moving) {
        int on = 0;
        for (int n = 0; n < layers::count; ++n)
            if (own.elsewhere[n] && pairInMasks(layers::ofProgram.records[n]) == pairInMasks(l)) on = n;
        if (!on) on = freeLayer(taken);
        taken.setBit(on);
        if (on) own.records[on].become(l);
    }
}

// A file that opens another one, as a bundle does, goes on with it.
layersOfDesign::atWork::atWork(layoutDesign* design, work kind, const QString& fileWithoutNames)
    : of(design->layersOfFiles.get()), kind(kind), hasWindow(setup::loaded) {
    if (workContext::own.layers != &layers::ofProgram) {
        if (hasWindow && kind == work::open && setup::mapsLayers()) partFromOthers();
        return;
    }
    own = std::make_unique<layers::table>();
    namesOfFiles::looks names, elsewhere;
    if (hasWindow) elsewhere = layersElsewhere(design);
    for (const auto& [n, look] : elsewhere) own->elsewhere.setBit(n);
    // A script has drawn there, whatever the file of another design calls the layer.
    const bool drawsAlone = !hasWindow && kind == work::join && !of->brought;
    QBitArray used(layers::count);
    if (design->firstCell && (drawsAlone || (hasWindow && kind != work::open))) design->firstCell->useLayer(&used);
    if (kind != work::open) names = of->follow(hasWindow ? used : QBitArray(layers::count));
    namesOfFiles::looks saved = namesOfFiles::of(fileWithoutNames);
    if (mapsPairs()) saved = inPairs(saved, names, elsewhere);
    names.merge(saved);
    const std::lock_guard guard(turn);
    for (const layer& l : layers::ofProgram.records) before.push_back(l.copy());
    if (!hasWindow && shown) shown->takeFrom(before.data());
    std::copy(before.begin(), before.end(), own->records);
    for (int n = 0; hasWindow && n < layers::count; ++n) {
        before[n].takeBack();
        if (!names.contains(n)) own->records[n].takeBack();
    }
    const auto& soFar = of->brought ? of->brought : openedLast;
    if (!hasWindow && kind != work::open && soFar) soFar->addTo(own->records);
    for (int n = 0; drawsAlone && n < layers::count; ++n)
        if (used[n]) own->records[n].takeBack();
    put(names, own->records);
    workContext::own.layers = own.get();
}

layersOfDesign::atWork::~atWork() {
    if (!own) return;
    workContext::own.layers = &layers::ofProgram;
    if (isRefused) return;
    const std::lock_guard guard(turn);
    try {
        changes brought;
        for (int n = 0; n < layers::count; ++n) {
            if (kind == work::save && !own->used[n]) continue;  // it has the number that it had
            layer& now = own->records[n];
            const layer& was = before[n];
            if (!isTechnology) takeLook(n, &now, was);
            if (now.namedBy == namer::file || own->used[n]) {
                namesOfFiles::look& look = of->names[n] = lookOf(now);
                look.isShown = !own->elsewhere[n];
                if (!look.isShown) look.users = was.name;
            }
            if (now != was) brought.all.push_back({n, was, now});
        }
        if (!hasWindow && kind == work::save) return;
        if (!hasWindow) {
            of->brought = openedLast = std::make_shared<const changes>(std::move(brought));
            show(openedLast);
            return;
        }
        for (auto& [n, was, now] : brought.all) {
            layer& l = layers::ofProgram.records[n];
            if (own->elsewhere[n] && !isTechnology) {
                std::tie(now.name, now.namedBy, now.pen, now.mapToLayer, now.mapToDatatype) =
                    std::tie(was.name, was.namedBy, was.pen, was.mapToLayer, was.mapToDatatype);
                now.enabled |= was.enabled;
                now.visible |= was.visible;
            } else if (!isNamedAlike(was, now)) {
                l.takeBack();
            }
            changeLayer(&l, was, now);
        }
    } catch (const std::bad_alloc&) {  // the shapes have the numbers of their layers all the same
    }
}

void layersOfDesign::remember(const QString& fileName) {
    const std::lock_guard guard(turn);
    namesOfFiles::looks all = names;
    for (int n = 0; n < layers::count; ++n)
        if (workContext::own.layers->used[n]) all[n] = lookOf(layers::num[n]);  // it got its number right now
    namesOfFiles::remember(fileName, all);
}

// What other designs draw there is called as in theirs.
void layersOfDesign::forget(const layoutDesign* design) {
    std::unique_lock guard(turn);
    namesOfFiles::looks going = std::exchange(names, {});
    if (!setup::loaded || going.empty()) return;
    guard.unlock();
    namesOfFiles::looks elsewhere = layersElsewhere(design);
    guard.lock();
    for (auto& [n, look] : going) look = elsewhere[n];
    put(going, layers::ofProgram.records);
}

namesOfFiles::looks layersOfDesign::follow(const QBitArray& used) {
    const std::lock_guard guard(turn);
    for (int n = 0; n < layers::count; ++n)
        if (used[n]) names.try_emplace(n, lookOf(layers::ofProgram.records[n]));
    return names;
}
