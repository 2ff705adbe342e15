#include "layers/layersOfDesign.h"

#include "layers/layerChange.h"
#include "setup/setup.h"

#include <new>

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

static std::mutex turn;  // guards `shown`, and the table of the program where files change it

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

// A file that opens another one, as a bundle does, goes on with it.
layersOfDesign::atWork::atWork(layersOfDesign* design, work kind) : design(design), kind(kind) {
    if (setup::loaded || workContext::own.layers != &layers::ofProgram) return;
    own = std::make_unique<layers::table>();
    const std::lock_guard guard(turn);
    for (const layer& l : layers::ofProgram.records) before.push_back(l.copy());
    if (shown) shown->takeFrom(before.data());
    std::copy(before.begin(), before.end(), own->records);
    const auto& soFar = design->brought ? design->brought : openedLast;
    if (kind != work::open && soFar) soFar->addTo(own->records);
    workContext::own.layers = own.get();
}

layersOfDesign::atWork::~atWork() {
    if (!own) return;
    workContext::own.layers = &layers::ofProgram;
    if (kind == work::save) return;
    try {
        changes brought;
        for (int n = 0; n < layers::count; ++n)
            if (before[n] != own->records[n]) brought.all.push_back({n, before[n], own->records[n]});
        design->brought = openedLast = std::make_shared<const changes>(std::move(brought));
    } catch (const std::bad_alloc&) {  // the shapes have the numbers of their layers all the same
        return;
    }
    const std::lock_guard guard(turn);
    show(openedLast);
}
