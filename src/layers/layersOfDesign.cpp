#include "layers/layersOfDesign.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/workerThread.h"
#include "design/layoutDesign.h"
#include "fileio/fileFormat.h"
#include "layers/freeLayer.h"
#include "layers/layerMacro.h"
#include "layers/namesOfFiles.h"
#include "layers/sharedLevels.h"
#include "setup/layerTable.h"
#include "setup/setup.h"

#include <QBitArray>
#include <QCoreApplication>
#include <QScopedValueRollback>

#include <algorithm>
#include <new>
#include <tuple>
#include <utility>

std::shared_ptr<layersOfDesign::layersOfFiles> layersOfDesign::shown = std::make_shared<layersOfFiles>();
std::shared_ptr<layersOfDesign::layersOfFiles> layersOfDesign::active = shown;
thread_local std::shared_ptr<layersOfDesign::layersOfFiles> layersOfDesign::ofThread;
std::map<int, layersOfDesign::shownLayer> layersOfDesign::covered;

static std::mutex turn;  // guards all that designs say, what is shown, and the program's table where that changes it
static int runs = 0;     // of macros and scripts

struct layersOfDesign::state {
    std::vector<layer> users;
    layersOfFiles all;
};

// --- What of a layer is whose ---

static void takeNumbers(layer* l, const layer& from) {
    l->mapToLayer = from.mapToLayer;
    l->mapToDatatype = from.mapToDatatype;
}

static void forgetMarks(layer* l) { l->isNamed = l->isPainted = l->isMapped = false; }

// A number in masks that has come with a name or a role goes with it.
static void dropNumber(int n, layer* l) {
    if (!l->isMappedByName || isNamedLayer(n, *l) || l->type != layerTypesType::none) return;
    l->mapToLayer = n;
    l->mapToDatatype = -1;
    l->isMappedByName = false;
}

// What has no mark of its own, as far as it has changed.
static void changeRest(layer* l, const layer& from, const layer& to) {
    const auto set = [&](auto... part) { ((from.*part == to.*part ? void() : void(l->*part = to.*part)), ...); };
    set(&layer::style, &layer::visible, &layer::enabled, &layer::locked, &layer::level3d, &layer::thickness3d,
        &layer::shortkey, &layer::type, &layer::typeParameters);
}

// What the files say of a layer, on top of what the user does. The number in masks that he has set is for his name:
// where a drawing calls the layer otherwise, it isn't meant. One that has only come with the name, from a mask of
// another window, isn't for layers that this design has in files.
layer layersOfDesign::withFiles(layer l, const own& inDesign) {
    const layer& own = inDesign.is;
    const bool isOther = own.isNamed && own.name != l.name && l.namedBy == namer::user && !own.inDrawings.isEmpty();
    if (isOther || own.isMapped || (inDesign.isInUse && l.isMappedByName)) takeNumbers(&l, own);
    if (own.isNamed) l.name = own.name, l.namedBy = own.namedBy;
    if (own.isPainted) l.pen.setColor(own.pen.color());
    l.isNamed = own.isNamed, l.isPainted = own.isPainted, l.isMapped = own.isMapped;
    l.inDrawings = own.inDrawings;
    changeRest(&l, inDesign.was, own);
    if (const auto& said = inDesign.inBundle; said && said->isNamed) l.name = said->name, l.namedBy = said->namedBy;
    if (const auto& said = inDesign.inBundle; said && said->isPainted) l.pen.setColor(said->pen.color());
    return l;
}

// --- What a bundle says ---

// Of a layer that it has only put out of use, it says nothing else.
static bool saysAll(const layer& said) { return said.enabled || said.isNamed; }

static void takeRest(layer* l, const layer& from) {
    l->style = from.style;
    l->level3d = from.level3d;
    l->thickness3d = from.thickness3d;
    l->shortkey = from.shortkey;
    l->type = from.type;
    l->typeParameters = from.typeParameters;
}

// Names and colours are there already. Nobody would see what lies on a layer that is out of use.
void layersOfDesign::putIntoBundle(int n, layer* shown, const layer& said, bool hasShapes) {
    const bool isInUse = said.enabled || (shown->enabled && shown->visible && hasShapes);
    if (!isInUse || saysAll(said)) takeRest(shown, said);
    if (!isInUse && !saysAll(said)) shown->name = standardLayerName(n), shown->namedBy = namer::nobody;
    shown->enabled = isInUse;
}

// The levels of a technology follow each other: those of another one say nothing of this.
static void changeRole(layer* said, const layer& from, const layer& to, bool isOfOther) {
    const QList<int>&before = from.typeParameters, &now = to.typeParameters;
    QList<int>& own = said->typeParameters;
    if (said->type != to.type || own.size() != now.size()) {
        if (from.type == to.type) return;
        said->type = to.type;
        own = now;
    }
    const bool hasLevel = !isOfOther || now.value(0) < 0;  // a global via has none
    for (qsizetype i = !hasLevel; i < now.size(); ++i)
        if (from.type != to.type || now[i] != before.value(i)) own[i] = now[i];
}

// As far as it was set in the design's window, or by a file that has joined the design. Who names and paints a layer
// anew, as technologies do, means all of it, also what was so already.
void layersOfDesign::changeInBundle(layersOfFiles* of, int n, const layer& from, const layer& to, bool isInDialog) {
    if (!of->displayedInBundle) return;
    const bool isAll = to.isNamed && to.isPainted && !(from.isNamed && from.isPainted) && !isInDialog;
    const auto isSet = [&](auto... part) { return ((from.*part != to.*part) || ...); };
    const bool isNamed = to.name != from.name || to.isNamed > from.isNamed;
    const bool isPainted = to.pen.color() != from.pen.color() || to.isPainted > from.isPainted;
    const bool isLevelOfOther = of->isOfOther && to.type == from.type && to.getTypeParameter(0) >= 0 &&
                                to.typeParameters.sliced(1) == from.typeParameters.mid(1);
    const bool isFilled = isSet(&layer::style), hasKey = isSet(&layer::shortkey),
               hasRole = isSet(&layer::type, &layer::typeParameters) && !isLevelOfOther,
               hasHeight = isSet(&layer::level3d, &layer::thickness3d);
    const bool isSetUp = isNamed || isPainted || isFilled || hasKey || hasHeight || hasRole;
    const bool isUse = to.enabled != from.enabled || (isInDialog && isSetUp && to.enabled);
    if (!isSetUp && !isUse) return;
    std::optional<layer>& inBundle = (*of)[n].inBundle;
    const layer before = inBundle.value_or(layer());
    if (!inBundle || !saysAll(before)) {
        const bool isInUse = isUse || !inBundle ? to.enabled : false;
        inBundle = to;
        inBundle->isNamed = inBundle->isPainted = true;
        inBundle->enabled = isInUse;
    }
    layer& said = *inBundle;
    if (isNamed) said.name = to.name, said.namedBy = to.namedBy, said.isNamed = true;
    if (isPainted) said.pen.setColor(to.pen.color()), said.isPainted = true;
    if (isFilled) said.style = to.style;
    if (hasKey) said.shortkey = to.shortkey;
    const bool isPair = hasHeight && !isInDialog;  // set3dView() means both
    if (isPair || isSet(&layer::level3d)) said.level3d = to.level3d;
    if (isPair || isSet(&layer::thickness3d)) said.thickness3d = to.thickness3d;
    if (isAll) takeRest(&said, to);
    if (hasRole && !isAll) changeRole(&said, from, to, of->isOfOther);
    if (isUse) said.enabled = to.enabled;
    of->displayedInBundle = std::max(of->displayedInBundle, n + 1);
    if (!of->isOfOther || isAll || said.getTypeParameter(0) < 0) return;
    const bool isNew = before.type != said.type, hasHeights = said.level3d || said.thickness3d;
    int top = -1;
    for (const auto& [other, own] : *of)
        if (own.inBundle && other != n) top = std::max(top, own.inBundle->getTypeParameter(0));
    if (isNew) said.setTypeParameter(0, top + 1);
    of->needsLevels |=
        hasHeights && (isNew || before.level3d != said.level3d || before.thickness3d != said.thickness3d);
}

// Who displays more layers than the bundle leaves them out, unless they are used.
int layersOfDesign::countInBundle(const layoutDesign& design) const {
    const std::lock_guard guard(turn);
    const int own = all->displayedInBundle;
    int count = layers::displayedCount();
    if (!own || count <= own) return own ? own : count;
    const QBitArray used = layersIn(design.firstCell);
    while (count > own && !used[count - 1]) --count;
    return count;
}

layer& layersOfDesign::ofUser(int n) {
    const auto found = covered.find(n);
    return found == covered.end() ? layers::ofProgram.records[n] : found->second.users;
}

// The user has changed a layer, and saw it with what his files say. Of that, nothing becomes his that he hasn't set,
// but that the layer of a pair keeps it. In a dialog, what a drawing has brought changes for that only.
void layersOfDesign::take(int n, const layer& seen, const layer& now, layer* users, layersOfFiles* of, by who) {
    const bool isInDialog = who == by::dialog;
    auto& [own, was, isInUse, inBundle] = (*of)[n];
    const bool isOfDrawing = isInDialog && !own.inDrawings.isEmpty();
    const bool isNamed = now.name != seen.name || now.namedBy != seen.namedBy || now.isNamed > seen.isNamed;
    const bool isUsers = isNamed && !(isOfDrawing && own.isNamed);
    const bool isPainted = now.pen.color() != seen.pen.color() || now.isPainted > seen.isPainted;
    const bool isMapped =
        std::pair(now.mapToLayer, now.mapToDatatype) != std::pair(seen.mapToLayer, seen.mapToDatatype);
    const bool hasRole = now.type != seen.type && now.type != layerTypesType::none;
    const bool isOfMask = own.isMapped && own.inDrawings.isEmpty();
    if (isMapped || (isOfMask && ((isUsers && isNamedLayer(n, now)) || hasRole))) {
        takeNumbers(users, now);
        takeNumbers(&own, now);
        users->isMappedByName = !isMapped;
    }
    if (isUsers) {
        users->name = now.name;
        users->namedBy = now.namedBy == namer::file ? namer::user : now.namedBy;
        own.isNamed = false;
    } else if (isNamed) {
        own.name = now.name;
    }
    if (isPainted && !(isOfDrawing && own.isPainted)) own.isPainted = false;
    if (isPainted) (own.isPainted ? own : *users).pen.setColor(now.pen.color());
    if (isPainted) namesOfFiles::paint(of->file, n, own);
    const bool isLess = who == by::shapes && !now.visible;
    if (isLess) changeRest(&own, seen, now), changeRest(&was, now, seen);
    for (layer* l : {users, &own, &was})
        if (!isLess) changeRest(l, seen, now);
    dropNumber(n, users);
    if (who == by::macro || isInDialog) changeInBundle(of, n, seen, now, isInDialog);
}

// --- The table of the program ---

void layersOfDesign::takeOver(by who) {
    for (auto& [n, l] : covered) {
        const layer now = layers::ofProgram.records[n].copy();
        if (now == l.seen) continue;
        take(n, l.seen, now, &l.users, shown.get(), who);
        l.seen = now;
    }
    for (int n = 0; n < layers::count; ++n)
        if (!covered.contains(n)) dropNumber(n, &layers::ofProgram.records[n]);
}

layersOfDesign::forEye::forEye(bool goesByShapes) : goesByShapes(goesByShapes) {
    const std::lock_guard guard(turn);
    takeOver();
    if (!goesByShapes) return;
    for (int n = 0; n < layers::count; ++n) (*shown)[n];
    show(shown);
}

layersOfDesign::forEye::~forEye() {
    const std::lock_guard guard(turn);
    takeOver(goesByShapes ? by::shapes : by::eye);
}

void layersOfDesign::show(const std::shared_ptr<layersOfFiles>& next) {
    takeOver();
    std::map<int, shownLayer> before = std::exchange(covered, {}), wanted;
    next->isOfOther = false;
    const auto become = [](int n, const layer& l) {
        if (layer& there = layers::ofProgram.records[n]; there != l) there.become(l);
    };
    for (const auto& [n, own] : *next) {
        const auto known = before.find(n);
        const layer users = known == before.end() ? layers::ofProgram.records[n].copy() : known->second.users;
        layer seen = withFiles(users, own);
        forgetMarks(&seen);
        wanted[n] = {users, seen};
        if (own.inBundle &&
            std::tie(own.inBundle->type, own.inBundle->typeParameters) != std::tie(users.type, users.typeParameters))
            next->isOfOther = true;
    }
    for (const auto& [n, l] : before)
        if (!wanted.contains(n)) become(n, l.users);
    for (const auto& [n, l] : wanted) become(n, l.seen);
    covered = std::move(wanted);
    shown = next;
}

void layersOfDesign::showActive() {
    if (!runs && shown != active) show(active);
}

void layersOfDesign::becomeActive() {
    const std::lock_guard guard(turn);
    active = all;
    showActive();
}

// Beside the user, whose windows have the table again as soon as they look.
void layersOfDesign::showToThread() {
    static bool isAsked = false;
    show(ofThread);
    if (runs || !setup::loaded || shown == active || isAsked) return;
    isAsked = QMetaObject::invokeMethod(
        QCoreApplication::instance(),
        [] {
            const std::lock_guard guard(turn);
            isAsked = false;
            showActive();
        },
        Qt::QueuedConnection);
}

void layersOfDesign::openedByThread() {
    const std::lock_guard guard(turn);
    ofThread = all;
    showToThread();
}

layersOfDesign::forRun::forRun(const layoutDesign* design) : isInFile(workContext::own.layers != &layers::ofProgram) {
    if (isInFile) return;
    const std::lock_guard guard(turn);
    before = ofThread;
    if (design || !before) ofThread = design ? design->layersOfFiles->all : active;
    ++runs;
    show(ofThread);
}

layersOfDesign::forRun::~forRun() {
    if (isInFile) return;
    const std::lock_guard guard(turn);
    ofThread = before;
    --runs;
    if (ofThread)
        showToThread();
    else if (!runs)
        show(active);
}

std::unique_lock<std::mutex> layersOfDesign::showThoseOfThread() {
    std::unique_lock guard(turn);
    if (ofThread && shown != ofThread) showToThread();
    return guard;
}

void layersOfDesign::copyUsers(layer* to) {
    for (int n = 0; n < layers::count; ++n) to[n].become(layers::ofProgram.records[n]);
    for (const auto& [n, l] : covered) to[n] = l.users;
}

std::vector<layer> layersOfDesign::ofUser() {
    const std::lock_guard guard(turn);
    takeOver();
    std::vector<layer> all(layers::count);
    copyUsers(all.data());
    return all;
}

std::shared_ptr<const layersOfDesign::state> layersOfDesign::now() const {
    std::vector<layer> users = ofUser();
    const std::lock_guard guard(turn);
    return std::make_shared<state>(state{std::move(users), *all});
}

void layersOfDesign::putBack(const state& before) {
    const std::lock_guard guard(turn);
    takeOver();
    *all = before.all;
    for (int n = 0; n < layers::count; ++n) ofUser(n).become(before.users[n]);
    show(shown);
}

// --- Files ---

static bool isOfBundle(const QString& file) { return fileFormat::of(file) == fileFormat::find("bundle.razive"); }

// The readers switch the mapping on where only its automatic companion is: what was saved before that counts, too.
static void beginMapping() {
    const auto follow = [](bool& mapping, bool automatic) {
        if (automatic && !mapping) mapping = true;
    };
    follow(setup::gdsMapLayer, setup::gdsAutoMapDatatypes);
    follow(setup::oasisMapLayer, setup::oasisAutoMapDatatypes);
}

layersOfDesign::atWork::atWork(const layoutDesign& design, work kind, const QString& file, bool tellsLayers)
    : design(design),
      file(file),
      of(design.layersOfFiles.get()),
      kind(kind),
      tellsLayers(tellsLayers),
      isBundle((kind == work::open || kind == work::save) && design.hasWindow() && isOfBundle(file)) {
    if (workContext::own.layers != &layers::ofProgram) return;  // a file that opens another one goes on with it
    if (kind != work::look) beginMapping();
    {
        const std::lock_guard guard(turn);
        takeOver();
        table = of->spare ? std::move(of->spare) : std::make_unique_for_overwrite<layerTable>();
        copyUsers(table->records);
        for (layer& l : table->records) forgetMarks(&l);
        for (const auto& [n, own] : *of->all) {
            table->records[n] = withFiles(layersOfDesign::ofUser(n).copy(), own);
            if (kind == work::setUp) forgetMarks(&table->records[n]);
        }
    }
    if (kind == work::save && isBundle) writeBundle();
    workContext::own.layers = table.get();
    layers::calLayerColor();
    if (kind != work::look) before.assign(layers::num.begin(), layers::num.end());
    if (!tellsLayers && (kind == work::open || kind == work::join)) recall();
}

void layersOfDesign::atWork::writeBundle() {
    const std::lock_guard guard(turn);
    QBitArray used;
    for (const auto& [n, own] : *of->all) {
        if (!own.inBundle) continue;
        if (used.isEmpty() && !own.inBundle->enabled) used = layersIn(design.firstCell);
        putIntoBundle(n, &table->records[n], *own.inBundle, !own.inBundle->enabled && used[n]);
    }
    if (!std::exchange(of->all->needsLevels, false)) return;
    const QScopedValueRollback own(workContext::own.layers, table.get());
    sharedLevels::followHeights();
}

// What the program remembers of a file. One that joins a design leaves the layers alone that this has.
void layersOfDesign::atWork::recall() {
    const std::map<int, layer> known = namesOfFiles::of(file);
    if (known.empty()) return;
    const QBitArray used = layersIn(kind == work::join ? design.firstCell : nullptr);
    QBitArray taken = used;
    for (const auto& [n, own] : *of->all) {
        layer said = own.is;
        said.enable();
        taken.setBit(n, taken[n] || said != layer());  // not only the bundle's, or whether it is in use
    }
    const auto isMappedByUser = [&](int n) {
        return !mapsPairs() && (before[n].mapToLayer != n || before[n].mapToDatatype >= 0);
    };
    for (auto [n, l] : known) {
        const std::pair<int, int> pair = pairInMasks(l);
        const auto isOnAnother = [&, own = n](const auto& other) {  // as well, which only masks part
            return other.first != own && other.second.isMapped && pairInMasks(other.second) == pair;
        };
        const bool isOwn = pair == std::pair(n, 0);
        if (isMappedByUser(n) || (isOwn && (!mapsPairs() || std::ranges::any_of(known, isOnAnother))))
            l.isMapped = false;
        if (isOwn && !l.isMapped) l.mapToDatatype = -1;
        const auto hasPair = [&](int i) {
            return (before[i].isMapped || used[i] || isMappedByUser(i)) && pairInMasks(before[i]) == pair;
        };
        int there = l.isMapped ? 0 : layers::count;
        while (there < layers::count && !hasPair(there)) ++there;
        if (there < layers::count) {
            if (before[there].inDrawings == l.inDrawings) table->records[there].isMapped = true;
            continue;
        }
        const int on = !taken[n] ? n : l.isMapped ? freeLayer(taken) : 0;
        if (!on) continue;
        taken.setBit(on);
        l.namedBy = namer::file;
        if (l.name == mappedLayerName(l) && isNamedLayer(on) && pairInMasks(table->records[on]) == pair)
            l.isNamed = false;  // the user has called it otherwise since
        table->records[on] = withFiles(table->records[on], {l, l});
    }
}

// The user may have painted layers since the file was saved.
void layersOfDesign::atWork::repaint() {
    for (const auto& [n, known] : namesOfFiles::of(file))
        for (int i = 0; i < layers::count && !known.inDrawings.isEmpty(); ++i) {
            layer& there = table->records[i];
            if (there.inDrawings != known.inDrawings) continue;
            there.isPainted = known.isPainted;
            there.pen.setColor((known.isPainted ? known : before[i]).pen.color());
        }
}

layersOfDesign::atWork::~atWork() {
    if (!table) return;
    workContext::own.layers = &layers::ofProgram;
    if (kind == work::look) {
        const std::lock_guard guard(turn);
        of->spare = std::move(table);
    } else if (!isRefused) {
        try {
            keep();
        } catch (const std::bad_alloc&) {  // the shapes have the numbers of their layers all the same
        }
    }
}

// What the user opens shows in its window only. A script has a thread of its own, or a worker that isn't one.
bool layersOfDesign::isOfUser() {
    if (!setup::loaded || ofThread) return false;
    const QThread* const worker = workContext::own.worker;
    return QThread::currentThread() == (worker ? worker : QCoreApplication::instance()->thread());
}

void layersOfDesign::atWork::keep() {
    const QBitArray used = layersIn(setup::mapsLayers() && kind != work::setUp ? design.firstCell : nullptr);
    const QBitArray inPairs = kind == work::save ? standingForPairs(used) : used;
    const int displayed = isBundle && kind == work::save ? of->countInBundle(design) : layers::count;
    if (kind == work::save) remember(inPairs);
    if (kind == work::open && tellsLayers) repaint();
    const std::lock_guard guard(turn);
    takeOver();
    if (kind == work::open || kind == work::save) of->all->file = file;
    if (isBundle) keepBundle(displayed);
    for (int n = 0; n < layers::count && kind != work::save; ++n) {
        if (table->records[n] != before[n]) keep(n);
    }
    for (int n = 0; n < layers::count; ++n) {
        if (!used[n]) continue;
        own& inDesign = (*of->all)[n];
        inDesign.isInUse = true;
        takeNumbers(&inDesign.is, table->records[n]);
        if (kind != work::save) continue;
        const layer& saved = table->records[n];
        inDesign.is.isMapped = saved.isMapped || (mapsPairs() && inPairs[n] && saved.inDrawings.isEmpty());
    }
    const bool isLoad = kind == work::open || kind == work::join;
    if (isLoad && !isOfUser()) {
        ofThread = of->all;
        showToThread();
    } else {
        show(isLoad && !workContext::own.worker ? of->all : shown);  // the thread of the windows goes on with it
    }
}

void layersOfDesign::atWork::keep(int n) {
    const bool hasWindow = setup::loaded;
    layer& now = table->records[n];
    layer users = layersOfDesign::ofUser(n).copy();
    own& inDesign = (*of->all)[n];
    if (kind == work::setUp || (isTechnology && hasWindow)) {
        take(n, before[n], now, &users, of->all.get(), kind == work::setUp ? by::dialog : by::macro);
    } else {
        now.isNamed &= !isStandardLayerName(n, now.name);  // a bundle names all layers
        if (now.isNamed) now.namedBy = namer::file;
        layer common = hasWindow ? now : users;
        std::tie(common.visible, common.enabled, common.locked) = std::tie(users.visible, users.enabled, users.locked);
        changeRest(&users, before[n], common);
        if (kind != work::open) {
            layer joined = now;
            if (!now.isNamed) joined.name = before[n].name;
            changeInBundle(of->all.get(), n, before[n], joined, false);
        }
        inDesign = {now, common, false, inDesign.inBundle};
    }
    if (layer& there = layersOfDesign::ofUser(n); there != users) there.become(users);
}

// What its macro has just said, or was written into it.
void layersOfDesign::atWork::keepBundle(int displayed) {
    for (int n = 0; n < displayed; ++n) {
        layer l = table->records[n];
        if (kind == work::save) l.isNamed = l.isPainted = l.enabled || isSetUp(n, l);
        const bool isSaid = l.isNamed || !l.enabled;  // others display fewer layers
        if (!isSaid && n >= layers::displayedCount()) continue;
        own& inDesign = (*of->all)[n];
        inDesign.inBundle = std::nullopt;
        if (!isSaid) continue;
        if (kind == work::open) l.namedBy = isStandardLayerName(n, l.name) ? namer::nobody : namer::file;
        if (!saysAll(l)) takeRest(&l, layer());
        inDesign.inBundle = l;
        of->all->displayedInBundle = n + 1;
    }
}

// A format that isn't mapped may have brought several datatypes of one layer.
QBitArray layersOfDesign::atWork::standingForPairs(QBitArray used) const {
    if (!used.count(true)) return used;
    for (cell* c : cellWalk(design.firstCell))
        for (element* e : c->elements())
            if (const int n = e->layerNum; e->datatype && layers::contains(n) && table->records[n].mapToDatatype < 0)
                used.clearBit(n);
    return used;
}

void layersOfDesign::atWork::remember(const QBitArray& inPairs) const {
    std::map<int, layer> known;
    for (int n = 0; n < layers::count; ++n) {
        layer l = table->records[n];
        l.isMapped = inPairs[n];
        if (l.isMapped || l.isNamed || l.isPainted || !l.inDrawings.isEmpty()) known[n] = l;
    }
    namesOfFiles::remember(file, known);
}

QString layersOfDesign::nameInDrawings(int n) const {
    const std::lock_guard guard(turn);
    takeOver();
    const auto found = all->find(n);
    if (found == all->end()) return {};
    const auto isCalledSo = [&name = found->second.is.name](const auto& other) {
        const layer& l = other.second.is;
        return l.isNamed && isOfDrawing(l) && l.name == name;
    };
    return std::ranges::find_if(*all, isCalledSo) == found ? found->second.is.name : QString();
}

void layersOfDesign::forgetEmptied(layoutDesign& design) {
    const std::lock_guard guard(turn);
    for (auto& [n, own] : *all)
        if (own.is.inDrawings.startsWith('#') && !design.useLayer(n)) own.is.inDrawings.clear();
}

void layersOfDesign::forget() {
    const std::lock_guard guard(turn);
    libraries = std::nullopt;
    if (all->empty()) return;
    takeOver();
    *all = {};
    show(shown);
}
