#include "layers/layersOfDesign.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "fileio/fileFormat.h"
#include "layers/freeLayer.h"
#include "layers/layerMacro.h"
#include "layers/namesOfFiles.h"
#include "setup/layerTable.h"
#include "setup/setup.h"

#include <QBitArray>
#include <QScopedValueRollback>

#include <algorithm>
#include <atomic>
#include <map>
#include <mutex>
#include <new>
#include <thread>
#include <utility>

static std::mutex turn;  // guards the list of tables, and what goes from one to others

namespace {

void mark(layer* l, const layer& as) {
    l->isNamed = as.isNamed, l->isPainted = as.isPainted, l->isMapped = as.isMapped;
}
void forgetMarks(layer* l) { l->isNamed = l->isPainted = l->isMapped = false; }

// What is set as one.
template <auto... parts>
struct value {
    static bool isSame(const layer& a, const layer& b) { return ((a.*parts == b.*parts) && ...); }
    // Where it has changed, for a layer that had the same, or in any case.
    static void change(layer* l, const layer& from, const layer& to, bool inAnyCase) {
        if (!isSame(from, to) && (inAnyCase || isSame(*l, from))) ((l->*parts = to.*parts), ...);
    }
};
template <class... values>
struct all {
    static bool isSame(const layer& a, const layer& b) { return (values::isSame(a, b) && ...); }
    static void change(layer* l, const layer& from, const layer& to, bool inAnyCase) {
        (values::change(l, from, to, inAnyCase), ...);
    }
};
using naming = value<&layer::name, &layer::namedBy>;
struct color {  // however it was chosen
    static bool isSame(const layer& a, const layer& b) {
        return a.pen == b.pen || a.pen.color().rgb() == b.pen.color().rgb();
    }
    static void change(layer* l, const layer& from, const layer& to, bool inAnyCase) {
        if (!isSame(from, to) && (inAnyCase || isSame(*l, from))) l->pen = to.pen;
    }
};
using numbers = value<&layer::mapToLayer, &layer::mapToDatatype>;
using states = all<value<&layer::visible>, value<&layer::locked>, value<&layer::enabled>>;
using role = value<&layer::type, &layer::typeParameters>;
using looks = all<value<&layer::style>, value<&layer::shortkey>>;
using heights = value<&layer::level3d, &layer::thickness3d>;  // without a thickness, a layer isn't seen in 3D
using technology = all<heights, role>;
using everything = all<naming, color, numbers, states, looks, technology>;

}  // namespace

// `known` has the marks of what its files have said, `records` of what was set since.
struct layersOfDesign::ownTable : layerTable {
    unsigned design = 0;
    struct {
        QString file;  // opened or saved last, but for bundles, which tell all by themselves
        // Of the bundle that the design was opened from or saved to: how many layers it has, and which are in use.
        int displayedInBundle = 0;
        QBitArray inUse;
        bool isApart = false;        // nothing goes from other tables to it
        std::vector<layer> written;  // as the file has them
        std::optional<QList<netLibrary>> libraries, writtenLibraries;
        std::map<int, QString> emptied;  // what layers had `inDrawings` whose copies have gone
        std::map<int, int> standFor;     // as the design has them
    } own;
    std::atomic<bool> hasChanged = true;  // since the window has looked

    bool hasBundle() const { return own.displayedInBundle > 0; }
    // On all layers that are in use in one of them. Heights that only he has don't count.
    bool hasUsersTechnology() const {
        for (int n = 0; n < layers::count; ++n) {
            const layer &l = known[n], &users = layers::ofProgram.known[n];
            if (!own.inUse[n] && !users.enabled) continue;
            const bool hasHeight = l.level3d || l.thickness3d;
            if (!role::isSame(l, users) || (hasHeight && !heights::isSame(l, users))) return false;
        }
        return true;
    }
};

// --- The tables ---

// By the numbers of their designs. Some end with the program, after all that is static.
static std::map<unsigned, std::shared_ptr<layerTable>>& tables() {
    static auto* const open = new std::map<unsigned, std::shared_ptr<layerTable>>;
    return *open;
}

// Of a script, by its threads. Those that have opened nothing go by the first one.
static thread_local unsigned openedHere = 0;
static std::atomic<unsigned> openedFirst = 0;
static const std::thread::id firstThread = std::this_thread::get_id();

static void goOnInScript(unsigned design) {
    openedHere = design;
    if (design && std::this_thread::get_id() == firstThread) openedFirst = design;
}

thread_local layersOfDesign::atHand* layersOfDesign::innermost = nullptr;

static std::atomic<unsigned> designs = 0;

layersOfDesign::layersOfDesign() : number(++designs) {}

// Threads that work for the design keep its table.
layersOfDesign::~layersOfDesign() {
    const std::lock_guard guard(turn);
    if (designAtHand() == number) workContext::own.layers = &layers::ofProgram;
    tables().erase(number);
}

unsigned layersOfDesign::designOf(const layerTable& table) {
    const bool isOfDesign = &table != &layers::ofProgram && !table.isCopy;
    return isOfDesign ? static_cast<const ownTable&>(table).design : 0;
}

unsigned layersOfDesign::designAtHand() { return designOf(*workContext::own.layers); }

std::shared_ptr<layersOfDesign::ownTable> layersOfDesign::tableOf(unsigned design) {
    const auto found = tables().find(design);
    return found == tables().end() ? nullptr : std::static_pointer_cast<ownTable>(found->second);
}

static void beginKnowing(layerTable* table) {
    table->known.assign(std::begin(table->records), std::end(table->records));
}

void layersOfDesign::beginAnew(ownTable* table) {
    const auto still = layer::hold();
    for (int n = 0; n < layers::count; ++n) {
        table->records[n] = layers::ofProgram.records[n];
        forgetMarks(&table->records[n]);
    }
    beginKnowing(table);
    table->own = {};
}

std::shared_ptr<layersOfDesign::ownTable> layersOfDesign::made() const {
    if (auto table = tableOf(number)) return table;
    if (layers::ofProgram.known.empty()) beginKnowing(&layers::ofProgram);
    auto table = std::make_shared_for_overwrite<ownTable>();
    table->design = number;
    beginAnew(table.get());
    tables()[number] = table;
    return table;
}

// --- What is set ---

static void takeNumbers(layer* l, const layer& from) {
    l->mapToLayer = from.mapToLayer;
    l->mapToDatatype = from.mapToDatatype;
}

// A number in masks that has come with a name or a role goes with it.
static void dropNumber(int n, layer* l) {
    if (!l->isMappedByName || isNamedLayer(n, *l) || l->type != layerTypesType::none) return;
    l->mapToLayer = n;
    l->mapToDatatype = -1;
    l->isMappedByName = false;
}

void layersOfDesign::takeOver(layerTable& at, by who) {
    if (at.isCopy) return;
    if (at.known.empty()) return beginKnowing(&at);
    std::vector<int> changed;
    {
        const auto still = layer::hold();
        for (int n = 0; n < layers::count; ++n)
            if (const layer& l = at.records[n];
                l.isNamed || l.isPainted || l.isMapped || !everything::isSame(l, at.known[n]))
                changed.push_back(n);
    }
    if (changed.empty()) return;
    const share toUser = sharedBy(at);
    for (const int n : changed) {
        layer from = at.known[n];
        forgetMarks(&from);
        take(at, n, from, at.records[n].copy(), who, toUser);
    }
}

// Once for all that is set together. A technology that is read counts as a whole.
layersOfDesign::share layersOfDesign::sharedBy(const layerTable& at, bool isTechnology) {
    const ownTable* const bundle = designOf(at) ? static_cast<const ownTable*>(&at) : nullptr;
    if (!bundle || !bundle->own.isApart) return share::all;
    if (!bundle->hasUsersTechnology()) return share::nothing;
    return isTechnology ? share::all : share::common;
}

// Setting up a layer brings it into use, also where it is only shown. That its level follows those of others doesn't.
// Returns whether it was out of use before.
bool layersOfDesign::useInBundle(ownTable* bundle, int n, const layer& from, const layer& to, by who) {
    const bool isSetUp = to.isNamed > from.isNamed || to.isPainted > from.isPainted || !naming::isSame(from, to) ||
                         !color::isSame(from, to) || !heights::isSame(from, to) || !looks::isSame(from, to) ||
                         from.type != to.type || from.typeParameters.mid(1) != to.typeParameters.mid(1);
    const bool isUse = from.enabled != to.enabled || (who == by::dialog && isSetUp && to.enabled);
    if (!isSetUp && !isUse) return false;
    int& displayed = bundle->own.displayedInBundle;
    const bool wasInUse = bundle->own.inUse[n];
    if (isUse || n >= displayed) bundle->own.inUse.setBit(n, to.enabled);
    displayed = std::max(displayed, n + 1);
    return !wasInUse && to.enabled;
}

// What has been set of a layer, as far as it is the user's.
struct layersOfDesign::news {
    const int n;
    const layer &from, &to;
    bool isNamed, isPainted;
    bool isMappedByName = false;  // a layer of a mask
    bool isWhole = false;         // also what was so already
    bool comesIntoUse = false;    // in a bundle
};

// In a dialog, what a drawing has brought changes for that only.
void layersOfDesign::take(layerTable& at, int n, const layer& from, const layer& to, by who, share toUser) {
    ownTable* const design = designOf(at) ? static_cast<ownTable*>(&at) : nullptr;
    layer said = at.known[n];
    const bool isOfDrawing = who == by::dialog && !from.inDrawings.isEmpty();
    const bool isNamed = to.isNamed > from.isNamed || !naming::isSame(from, to);
    const bool isPainted = to.isPainted > from.isPainted || !color::isSame(from, to);
    const bool isOfMask = said.isMapped && from.inDrawings.isEmpty();

    layer now = to;
    news set{n, from, now, isNamed && !(isOfDrawing && said.isNamed), isPainted && !(isOfDrawing && said.isPainted)};
    const bool hasRole = from.type != to.type && to.type != layerTypesType::none;
    set.isMappedByName = isOfMask && ((set.isNamed && isNamedLayer(n, to)) || hasRole);
    // Who names and paints a layer anew means all of it, as technologies do.
    set.isWhole = to.isNamed && to.isPainted && who != by::dialog;
    if (isNamed && !set.isNamed) now.namedBy = from.namedBy;
    if (set.isNamed && now.namedBy == namer::file) now.namedBy = namer::user;
    if (!numbers::isSame(from, to)) now.isMappedByName = false;
    said.isNamed &= !set.isNamed;
    said.isPainted &= !set.isPainted;
    const auto still = layer::hold();
    for (layer* l : {&at.records[n], &at.known[n]}) {
        everything::change(l, from, now, true);
        l->isMappedByName = now.isMappedByName;
        dropNumber(n, l);
        forgetMarks(l);
    }
    mark(&at.known[n], said);
    const layer before = design ? layers::ofProgram.known[n] : from;
    if (design) {
        design->hasChanged = true;
        if (design->hasBundle() && (who == by::macro || who == by::dialog))
            set.comesIntoUse = useInBundle(design, n, from, to, who) && design->own.isApart;
        const bool isUnneeded = who == by::shapes && !to.visible;  // by this design only
        if (!isUnneeded && toUser != share::nothing) tellUser(set, design->own.isApart, toUser);
        layer &known = at.known[n], &users = layers::ofProgram.known[n];
        known.isNamed |= isNamed && users.name != known.name;
        known.isPainted |= isPainted && !color::isSame(users, known);
        if (isNamed || isPainted) namesOfFiles::change(design->own.file, n, known);
    }
    if (who != by::shapes) tellOthers(n, before, at);
}

// Where a file calls a layer otherwise, whether it is seen and in use is the file's own. Beside that, a layer that is
// out of use isn't seen in any case.
static void useAs(layer* l, const layer& from, const layer& to, bool inAnyCase) {
    if (l->name == to.name && (l->enabled || from.enabled != to.enabled)) states::change(l, from, to, inAnyCase);
}

// From a table that is apart, he gets no layer out of sight, but what is used there.
void layersOfDesign::tellUser(const news& set, bool isApart, share toUser) {
    const auto& [n, from, to, isNamed, isPainted, isMappedByName, isWhole, comesIntoUse] = set;
    const bool isMapped = !numbers::isSame(from, to), inAnyCase = toUser == share::all;
    for (layer* l : {&layers::ofProgram.records[n], &layers::ofProgram.known[n]}) {
        const bool hadNumber = numbers::isSame(*l, from), isNew = comesIntoUse && !l->enabled;
        if (isNamed && (inAnyCase || l->name == from.name)) l->name = to.name, l->namedBy = to.namedBy;
        if (isPainted && (inAnyCase || color::isSame(*l, from))) l->pen = to.pen;
        if (!isApart) useAs(l, from, to, true);
        if (isNew) l->enable();
        const bool isAll = isWhole && inAnyCase;
        looks::change(l, isAll ? *l : from, to, inAnyCase);
        technology::change(l, isAll || isNew ? *l : from, to, true);
        if ((isMapped || isMappedByName) && (inAnyCase || hadNumber)) {
            takeNumbers(l, to);
            l->isMappedByName = !isMapped;
        }
        dropNumber(n, l);
    }
}

// Where a drawing calls a layer otherwise, the user's number isn't meant, and one that has come with a name from a mask
// is only for designs to come.
static void takeFromUser(int n, layer* l, const layer& was, const layer& before, const layer& now) {
    const bool isOfDrawing = !was.inDrawings.isEmpty();
    if (l->name == before.name && !(isOfDrawing && was.isNamed)) l->name = now.name, l->namedBy = now.namedBy;
    if (!(isOfDrawing && was.isPainted)) color::change(l, before, now, false);
    useAs(l, before, now, false);
    looks::change(l, before, now, false);
    technology::change(l, before, now, false);
    if (l->name == now.name && !was.isMapped && !now.isMappedByName) numbers::change(l, before, now, false);
    dropNumber(n, l);
}

// `before`: as it was in the user's table.
void layersOfDesign::tellOthers(int n, const layer& before, const layerTable& at) {
    const layer& now = layers::ofProgram.known[n];
    for (const auto& [number, table] : tables()) {
        ownTable& other = static_cast<ownTable&>(*table);
        if (&other == &at || other.own.isApart) continue;
        layer& known = other.known[n];
        const layer was = known;
        for (layer* l : {&other.records[n], &known}) takeFromUser(n, l, was, before, now);
        if (known == was) continue;
        other.hasChanged = true;
        known.isNamed &= known.name == was.name;
        known.isPainted &= color::isSame(known, was);
    }
}

// --- Which table a thread has at hand ---

void layersOfDesign::goOn(unsigned design) {
    const std::shared_ptr<ownTable> table = tableOf(design);
    workContext::own.layers = table ? table.get() : &layers::ofProgram;
    if (!innermost) return;
    innermost->kept = table;
    if (innermost->isOfScript) goOnInScript(design);
}

void layersOfDesign::becomeActive() {
    const unsigned before = innermost ? innermost->outermost().before : designAtHand();
    if (workContext::own.layers->isCopy || before == number) return;
    const std::lock_guard guard(turn);
    takeOver(*workContext::own.layers);
    made();
    innermost ? void(innermost->outermost().before = number) : goOn(number);
}

void layersOfDesign::openedByThread() { goOnInScript(number); }

layersOfDesign::atHand::atHand(unsigned design, bool isOfScript)
    : outer(std::exchange(innermost, this)), isOfScript(isOfScript) {
    begin(design);
}

layersOfDesign::atHand::atHand(const layoutDesign* design) : atHand(design ? design->layersOfFiles->number : 0) {}

layersOfDesign::atHand::atHand(const layerTable& ofWaiting) : atHand(designOf(ofWaiting)) {}

// What reads a file goes on with that.
void layersOfDesign::atHand::begin(unsigned design) {
    isIdle = workContext::own.layers->isCopy;
    if (isIdle) return;
    before = designAtHand();
    if (!design || design == before) return;
    const std::lock_guard guard(turn);
    kept = tableOf(design);
    workContext::own.layers = kept ? kept.get() : &layers::ofProgram;
}

layersOfDesign::atHand::~atHand() {
    innermost = outer;
    if (!isIdle) workContext::own.layers = tableAgain(before);
}

layerTable* layersOfDesign::tableAgain(unsigned design) {
    if (!design) return &layers::ofProgram;
    const std::lock_guard guard(turn);
    const auto found = tables().find(design);
    return found == tables().end() ? &layers::ofProgram : found->second.get();
}

const layoutDesign* layersOfDesign::begun(const layoutDesign* design) {
    if (!design) return design;
    const std::lock_guard guard(turn);
    takeOver(*workContext::own.layers);
    design->layersOfFiles->made();
    return design;
}

layersOfDesign::forRun::forRun(const layoutDesign* design) : own(begun(design)) {}

layersOfDesign::forRun::~forRun() {
    const std::lock_guard guard(turn);
    takeOver(*workContext::own.layers);
}

unsigned layersOfDesign::ofScript() { return openedHere ? openedHere : designAtHand() ? 0 : openedFirst.load(); }

layersOfDesign::forCall::forCall(const layoutDesign* design)
    : atHand(design ? design->layersOfFiles->number : ofScript(), true) {}

layersOfDesign::forScript::forScript(const layoutDesign* design) : before(openedHere) {
    if (begun(design)) goOnInScript(design->layersOfFiles->number);
}

layersOfDesign::forScript::~forScript() {
    const std::lock_guard guard(turn);
    if (const std::shared_ptr<ownTable> table = tableOf(openedHere)) takeOver(*table);
    goOnInScript(before);
}

layersOfDesign::forWindows::forWindows() : script(std::exchange(innermost, nullptr)), before(designAtHand()) {
    if (script) workContext::own.layers = tableAgain(script->outermost().before);
}

layersOfDesign::forWindows::~forWindows() {
    innermost = script;
    if (!script) return;
    script->outermost().before = designAtHand();
    workContext::own.layers = tableAgain(before);
}

layersOfDesign::forUser::forUser() : before(std::exchange(workContext::own.layers, &layers::ofProgram)) {}

layersOfDesign::forUser::~forUser() {
    const std::lock_guard guard(turn);
    takeOver(layers::ofProgram);
    workContext::own.layers = before;
}

layersOfDesign::forEye::forEye(bool goesByShapes) : goesByShapes(goesByShapes) {
    const std::lock_guard guard(turn);
    takeOver(*workContext::own.layers);
}

layersOfDesign::forEye::~forEye() {
    const std::lock_guard guard(turn);
    takeOver(*workContext::own.layers, goesByShapes ? by::shapes : by::eye);
}

bool layersOfDesign::haveChanged() {
    const std::lock_guard guard(turn);
    takeOver(*workContext::own.layers);
    return made()->hasChanged.exchange(false);
}

std::vector<layer> layersOfDesign::ofUser() {
    const std::lock_guard guard(turn);
    takeOver(*workContext::own.layers);
    const auto still = layer::hold();
    return {std::begin(layers::ofProgram.records), std::end(layers::ofProgram.records)};
}

struct layersOfDesign::state {
    std::map<unsigned, std::pair<std::vector<layer>, decltype(ownTable::own)>> designs;
    std::vector<layer> users;
};

std::shared_ptr<const layersOfDesign::state> layersOfDesign::now() {
    auto all = std::make_shared<state>();
    all->users = ofUser();
    const std::lock_guard guard(turn);
    for (const auto& [design, table] : tables())
        all->designs[design] = {table->known, static_cast<const ownTable&>(*table).own};
    return all;
}

void layersOfDesign::putBack(const state& before) {
    const std::lock_guard guard(turn);
    const auto still = layer::hold();
    const auto set = [](layerTable& table, const std::vector<layer>& all) {
        std::ranges::copy(all, table.records);
        std::ranges::for_each(table.records, [](layer& l) { forgetMarks(&l); });
        table.known = all;
    };
    set(layers::ofProgram, before.users);
    for (const auto& [design, its] : before.designs) {
        const std::shared_ptr<ownTable> table = tableOf(design);
        if (!table) continue;
        for (int n = 0; n < layers::count; ++n)
            if (table->known[n] != its.first[n]) namesOfFiles::change(its.second.file, n, its.first[n]);
        set(*table, its.first);
        table->own = its.second;
        table->hasChanged = true;
    }
}

// --- Files ---

// The readers switch the mapping on where only its automatic companion is: what was saved before that counts, too.
static void beginMapping() {
    const auto follow = [](bool& mapping, bool automatic) {
        if (automatic && !mapping) mapping = true;
    };
    follow(setup::gdsMapLayer, setup::gdsAutoMapDatatypes);
    follow(setup::oasisMapLayer, setup::oasisAutoMapDatatypes);
}

// Who draws there should know where his shapes go in masks.
static void nameStanding(const std::map<int, int>& all, layerTable* table) {
    for (const auto& [n, inMasks] : all)
        if (layer& l = table->records[n]; !isNamedLayer(n, l)) {
            l.name = QString("%1/0").arg(inMasks);
            l.namedBy = namer::file;
        }
}

layersOfDesign::atWork::atWork(const layoutDesign& design, work kind, const QString& file, bool tellsLayers)
    : design(design),
      file(file),
      of(design.layersOfFiles.get()),
      kind(kind),
      tellsLayers(tellsLayers),
      isBundle((kind == work::open || kind == work::save) && design.hasWindow() && fileFormat::isBundle(file)) {
    if (workContext::own.layers->isCopy) return;  // a file that opens another one goes on with it
    if (kind != work::look) beginMapping();
    {
        const std::lock_guard guard(turn);
        takeOver(*workContext::own.layers);
        before = designAtHand();
        table = of->spare ? std::move(of->spare) : std::make_unique_for_overwrite<layerTable>();
        const std::shared_ptr<ownTable> own = kind == work::look ? tableOf(of->number) : of->made();
        const layerTable& from = own ? *own : layers::ofProgram;
        const auto still = layer::hold();
        for (int n = 0; n < layers::count; ++n) {
            table->records[n] = from.records[n];
            if (own && kind != work::setUp)
                mark(&table->records[n], own->known[n]);
            else
                forgetMarks(&table->records[n]);
        }
        if (own && (kind == work::look || kind == work::setUp)) nameStanding(own->own.standFor, table.get());
    }
    table->isCopy = true;
    table->opensBundle = isBundle && kind == work::open;
    if (kind == work::save && isBundle) useAsInBundle();
    workContext::own.layers = table.get();
    layers::calLayerColor();
    if (kind != work::look) beginKnowing(table.get());
    if (!tellsLayers && (kind == work::open || kind == work::join)) recall();
}

// Nobody would see what lies on a layer that is out of use.
void layersOfDesign::atWork::useAsInBundle() {
    const std::lock_guard guard(turn);
    const auto& own = of->made()->own;
    const QBitArray used = layersIn(own.displayedInBundle ? design.firstCell : nullptr);
    for (int n = 0; n < own.displayedInBundle; ++n) {
        layer& l = table->records[n];
        l.enabled = own.inUse[n] || (l.enabled && l.visible && used[n]);
    }
}

// What a file has said of a layer. The number in masks that the user has set is for his name: where a drawing calls the
// layer otherwise, it isn't meant.
static void say(layer* l, const layer& said) {
    const bool isOther =
        said.isNamed && said.name != l->name && l->namedBy == namer::user && !said.inDrawings.isEmpty();
    if (isOther || said.isMapped) takeNumbers(l, said);
    if (said.isNamed) l->name = said.name, l->namedBy = said.namedBy;
    if (said.isPainted) l->pen.setColor(said.pen.color());
    mark(l, said);
    l->inDrawings = said.inDrawings;
}

// What the program remembers of a file. One that joins a design leaves the layers alone that this has.
void layersOfDesign::atWork::recall() {
    const std::map<int, layer> known = namesOfFiles::of(file);
    if (known.empty()) return;
    const QBitArray used = layersIn(kind == work::join ? design.firstCell : nullptr);
    QBitArray taken = used;
    const std::vector<layer>& before = table->known;
    for (int n = 0; n < layers::count; ++n) {
        const layer& l = before[n];
        if (l.isNamed || l.isPainted || l.isMapped || !l.inDrawings.isEmpty()) taken.setBit(n);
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
        say(&table->records[on], l);
    }
}

// The user may have painted layers since the file was saved.
void layersOfDesign::atWork::repaint() {
    for (const auto& [n, known] : namesOfFiles::of(file))
        for (int i = 0; i < layers::count && !known.inDrawings.isEmpty(); ++i) {
            layer& there = table->records[i];
            if (there.inDrawings != known.inDrawings) continue;
            there.isPainted = known.isPainted;
            there.pen.setColor((known.isPainted ? known : table->known[i]).pen.color());
        }
}

layersOfDesign::atWork::~atWork() {
    if (!table) return;
    workContext::own.layers = tableAgain(before);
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

void layersOfDesign::atWork::keep() {
    const QBitArray used = layersIn(setup::mapsLayers() && kind != work::setUp ? design.firstCell : nullptr);
    const QBitArray inPairs = kind == work::save ? standingForPairs(used) : used;
    const int displayed = isBundle && kind == work::save ? of->countInBundle(design) : layers::count;
    if (kind == work::save) remember(inPairs);
    if (kind == work::open && tellsLayers) repaint();
    const std::lock_guard guard(turn);
    takeOver(*workContext::own.layers);
    const std::shared_ptr<ownTable> own = of->made();
    own->hasChanged = true;
    if (kind != work::setUp) own->own.standFor = design.fileLayerOf;  // nobody changes that now
    if ((kind == work::open || kind == work::save) && !isBundle) own->own.file = file;
    if (isBundle) keepBundle(own.get(), displayed);
    own->own.isApart |= isBundle && kind == work::open;
    const share toUser = sharedBy(*own, isTechnology);
    for (int n = 0; n < layers::count && kind != work::save; ++n)
        if (table->records[n] != table->known[n]) keep(own.get(), n, toUser);
    if (isBundle) {
        own->own.written.assign(table->records, table->records + own->own.displayedInBundle);
        own->own.writtenLibraries = own->own.libraries;
    }
    for (int n = 0; n < layers::count; ++n) {
        if (!used[n]) continue;
        const layer& now = table->records[n];
        for (layer* l : {&own->records[n], &own->known[n]}) takeNumbers(l, now), l->isMappedByName = false;
        if (kind == work::save)
            own->known[n].isMapped = now.isMapped || (mapsPairs() && inPairs[n] && now.inDrawings.isEmpty());
    }
    if (kind == work::open || kind == work::join) goOn(of->number);
}

// A standard name stands for none, unless a drawing has brought it.
void layersOfDesign::atWork::keep(ownTable* own, int n, share toUser) {
    const layer& before = table->known[n];
    layer& now = table->records[n];
    const bool isStandard = isStandardLayerName(n, now.name) && now.namedBy != namer::file;
    if (isTechnology && setup::loaded) {
        if (now.isNamed && isStandard) now.name = standardLayerName(n), now.namedBy = namer::nobody;  // in his language
        return take(*own, n, before, now, by::macro, toUser);
    }
    if (kind == work::setUp) return take(*own, n, before, now, by::dialog, toUser);
    if (now.isNamed && !isStandard) now.namedBy = namer::file;
    if (isStandard && isBundle) now.namedBy = namer::nobody;
    if (now.isNamed && isStandard && !isBundle) now.name = before.name, now.namedBy = before.namedBy;
    now.isNamed &= !isStandard;
    const auto still = layer::hold();
    for (layer* l : {&own->records[n], &own->known[n]}) {
        everything::change(l, before, now, true);
        l->inDrawings = now.inDrawings;
        l->isMappedByName = now.isMappedByName;
    }
    mark(&own->known[n], now);
    if (kind != work::open && own->hasBundle()) useInBundle(own, n, before, now, by::macro);
}

// What its macro has just said, or was written into it. It says nothing else of layers that are only out of use.
void layersOfDesign::atWork::keepBundle(ownTable* own, int displayed) {
    own->own.displayedInBundle = 0;
    own->own.inUse = QBitArray(layers::count, true);
    for (int n = 0; n < displayed; ++n) {
        layer& l = table->records[n];
        if (kind == work::open && !l.isNamed && l.enabled) continue;  // others display fewer layers
        own->own.displayedInBundle = n + 1;
        own->own.inUse.setBit(n, l.enabled);
        if (kind != work::open || l.isNamed) continue;
        l.name = standardLayerName(n);
        l.shortkey.clear();
        l.set3dView(0, 0);
        l.setType(layerTypesType::none);
    }
}

// A format that isn't mapped may have brought several datatypes of one layer, and so may a bundle. It stands for the
// plain shapes then, where it has some.
QBitArray layersOfDesign::atWork::standingForPairs(QBitArray used) const {
    if (!used.count(true)) return used;
    QBitArray plain(layers::count), others(layers::count);
    for (cell* c : cellWalk(design.firstCell))
        for (element* e : c->elements())
            if (const int n = e->layerNum; layers::contains(n) && table->records[n].mapToDatatype < 0 && !e->depend())
                (e->datatype ? others : plain).setBit(n);
    return used & (plain | ~others);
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

void layersOfDesign::belongTo(const QString& file) {
    const std::lock_guard guard(turn);
    auto& own = made()->own;
    const bool isBundle = fileFormat::isBundle(file);
    own.isApart |= isBundle;
    own.file = isBundle ? QString() : file;
}

bool layersOfDesign::hasOtherTechnology() const {
    const std::lock_guard guard(turn);
    takeOver(*workContext::own.layers);
    const std::shared_ptr<ownTable> table = tableOf(number);
    return table && sharedBy(*table) == share::nothing;
}

bool layersOfDesign::isOfBundle() const {
    const std::lock_guard guard(turn);
    const std::shared_ptr<ownTable> table = tableOf(number);
    return table && table->own.isApart;
}

// Who displays more layers than the bundle leaves them out, unless they are used.
int layersOfDesign::countInBundle(const layoutDesign& design) const {
    const std::lock_guard guard(turn);
    const int own = made()->own.displayedInBundle;
    int count = layers::displayedCount();
    if (!own || count <= own) return own ? own : count;
    const QBitArray used = layersIn(design.firstCell);
    while (count > own && !used[count - 1]) --count;
    return count;
}

std::optional<QList<netLibrary>> layersOfDesign::libraries() const {
    const std::lock_guard guard(turn);
    return made()->own.libraries;
}

void layersOfDesign::listLibraries(const std::optional<QList<netLibrary>>& all) {
    const std::lock_guard guard(turn);
    made()->own.libraries = all;
}

// Shapes bring layers into use, too, but who draws has to save in any case.
bool layersOfDesign::lacksInBundle() const {
    const std::lock_guard guard(turn);
    takeOver(*workContext::own.layers);
    const std::shared_ptr<ownTable> table = tableOf(number);
    if (!table || !table->hasBundle()) return false;
    const auto& own = table->own;
    if (own.displayedInBundle != int(own.written.size()) || own.libraries != own.writtenLibraries) return true;
    const auto still = layer::hold();
    for (int n = 0; n < own.displayedInBundle; ++n) {
        const layer& written = own.written[std::size_t(n)];
        layer now = table->records[n];
        now.enabled = own.inUse[n];
        if (!role::isSame(now, written) || layerInBundle(n, now) != layerInBundle(n, written)) return true;
    }
    return false;
}

QString layersOfDesign::nameInDrawings(int n) const {
    const std::lock_guard guard(turn);
    takeOver(*workContext::own.layers);
    const std::shared_ptr<ownTable> own = tableOf(number);
    if (!own || !layers::contains(n)) return {};
    const auto isCalledByDrawing = [&](int i) { return own->known[i].isNamed && isOfDrawing(own->known[i]); };
    if (!isCalledByDrawing(n)) return {};
    const QString name = own->known[n].name;
    for (int i = 0; i < n; ++i)
        if (isCalledByDrawing(i) && own->known[i].name == name) return {};
    return name;
}

void layersOfDesign::followCopies(layoutDesign& design, bool comeBack) {
    const std::lock_guard guard(turn);
    const std::shared_ptr<ownTable> own = tableOf(number);
    if (!own) return;
    const auto set = [&](int n, const QString& copy) {
        const auto still = layer::hold();
        for (layer* l : {&own->records[n], &own->known[n]}) l->inDrawings = copy;
    };
    std::erase_if(own->own.emptied, [&](const auto& layer) {
        const bool isUsed = design.useLayer(layer.first);
        if (isUsed && comeBack) set(layer.first, layer.second);
        return isUsed;
    });
    for (int n = 0; n < layers::count; ++n) {
        const QString copy = own->known[n].inDrawings;
        if (!copy.startsWith('#') || design.useLayer(n)) continue;
        own->own.emptied[n] = copy;
        set(n, {});
    }
}

void layersOfDesign::forget() {
    const std::lock_guard guard(turn);
    const std::shared_ptr<ownTable> own = tableOf(number);
    if (!own) return;
    takeOver(*own);
    beginAnew(own.get());
    own->hasChanged = true;
}
