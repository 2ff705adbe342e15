#include "layers/layersOfDesign.h"

#include "design/layersElsewhere.h"
#include "design/layoutDesign.h"
#include "layers/layerChange.h"
#include "setup/layerTable.h"
#include "setup/setup.h"

#include <algorithm>
#include <new>
#include <tuple>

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

// The user's own names come first.
static void put(const namesOfFiles::looks& names, layer* table) {
    for (const auto& [n, l] : names) {
        if (table[n].namedBy == namer::user && table[n].name != standardLayerName(n)) continue;
        table[n].takeBack();
        if (!l.name.isNull()) table[n].nameByFile(l.name, l.color);
    }
}

// A file that opens another one, as a bundle does, goes on with it.
layersOfDesign::atWork::atWork(layoutDesign* design, work kind)
    : of(&design->layersOfFiles), kind(kind), hasWindow(setup::loaded) {
    if (workContext::own.layers != &layers::ofProgram) return;
    own = std::make_unique<layers::table>();
    if (hasWindow && kind != work::save) own->elsewhere = layersElsewhere(design);
    const std::lock_guard guard(turn);
    for (const layer& l : layers::ofProgram.records) before.push_back(l.copy());
    if (hasWindow)
        put(of->names, before.data());
    else if (shown)
        shown->takeFrom(before.data());
    std::copy(before.begin(), before.end(), own->records);
    const auto& soFar = of->brought ? of->brought : openedLast;
    if (!hasWindow && kind != work::open && soFar) soFar->addTo(own->records);
    workContext::own.layers = own.get();
}

// The names of other files say nothing about such a one.
void layersOfDesign::atWork::recall(const QString& fileName) {
    if (!own) return;
    for (layer& l : before) l.takeBack();
    std::copy(before.begin(), before.end(), own->records);
    put(namesOfFiles::of(fileName), own->records);
}

layersOfDesign::atWork::~atWork() {
    if (!own) return;
    workContext::own.layers = &layers::ofProgram;
    if (kind == work::save || isRefused) return;
    const std::lock_guard guard(turn);
    try {
        changes brought;
        if (kind == work::open) of->names.clear();
        for (int n = 0; n < layers::count; ++n) {
            layer& now = own->records[n];
            const layer& was = before[n];
            const bool isNew = !isTechnology && (now.name != was.name || now.namedBy != was.namedBy);
            if (isNew) now.nameByFile(now.name, now.pen.color());
            if (isNew || own->used[n] || of->names.contains(n))
                of->names[n] = {now.namedBy == namer::file ? now.name : QString(), now.pen.color()};
            if (now != was) brought.all.push_back({n, was, now});
        }
        if (!hasWindow) {
            of->brought = openedLast = std::make_shared<const changes>(std::move(brought));
            show(openedLast);
            return;
        }
        for (auto& [n, was, now] : brought.all) {
            if (own->elsewhere[n] && !isTechnology)
                std::tie(now.name, now.namedBy, now.pen) = std::tie(was.name, was.namedBy, was.pen);
            changeLayer(&layers::ofProgram.records[n], was, now);
        }
    } catch (const std::bad_alloc&) {  // the shapes have the numbers of their layers all the same
    }
}

void layersOfDesign::remember(const QString& fileName) const { namesOfFiles::remember(fileName, names); }

void layersOfDesign::forget(const layoutDesign* design) {
    auto& table = layers::ofProgram.records;
    const auto isOfFile = [](const layer& l) { return l.namedBy == namer::file; };
    if (!setup::loaded) return;
    const bool hasNames = std::any_of(std::begin(table), std::end(table), isOfFile);
    const QBitArray needed = hasNames ? layersElsewhere(design) : QBitArray(layers::count);
    const std::lock_guard guard(turn);
    names.clear();
    for (int n = 0; n < layers::count; ++n)
        if (!needed[n]) table[n].takeBack();
}

void layersOfDesign::addTo(QBitArray* layers) const {
    const std::lock_guard guard(turn);
    for (const auto& [n, look] : names) layers->setBit(n);
}
