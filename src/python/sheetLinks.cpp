/*
 * Carries out what a script assigns to the links and contents of the nodes of a schematic's sheets
 * and of a sheet's elements, and copies sheets for it. A setter converts the value and refuses
 * what lies elsewhere or would give a list without end. Then changeBy works out which nodes come
 * and leave, and setLink makes the change. A node that leaves is not deleted but kept in a set
 * beside its list, from where it can return. Changes to the listed sheets run inside changeSheets,
 * which compares the list before and after.
 */
#include "python/sheetLinks.h"

#include "components/component.h"
#include "components/components.h"
#include "formats/schematic/targetSheet.h"
#include "python/listLinks.h"
#include "python/scriptChange.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"

#include <algorithm>
#include <optional>
#include <utility>

// Shared by all sheets and schematics: nodes outside a list whose own link may still lead into
// one.
static cutOffNodes<sElementList, &sElementList::nextElement> cutOffElements;
static cutOffNodes<sheetList, &sheetList::nextSheet> cutOffSheets;

void leadOn(sheetList* node) { cutOffSheets.add(node); }

// The pointer does not say which kind of node ends, so both tables are told.
void endSheetLinks(void* part) {
    cutOffElements.end(part);
    cutOffSheets.end(part);
}

// The subject is asked for before Python is released. The copy is made only after the refusal is
// ruled out, and the lock lasts until it is finished. A refusal gives null with an exception set.
template <class part, class Copy>
static part* copied(part* original, const sipTypeDef* type, Copy copy) {
    PyObject* const object = sipGetPyObject(original, type);
    const std::unique_ptr<scriptChange> lock = lockBesidePython(scriptEffect::reads, subjectOf(original));
    const char* const why = lock->refusal(object);
    if (why) PyErr_SetString(PyExc_RuntimeError, why);
    return why ? nullptr : copy();
}

sheet* copyOf(sheet* original) {
    return copied(original, sipType_sheet, [=] { return original->copy().release(); });
}

// The copy has its own sheet but shares the next node with the original. No node of the list leads
// to it, so it has to be entered as one that leads in.
sheetList* copyOf(sheetList* original) {
    return copied(original, sipType_sheetList, [=] {
        auto* const node = new sheetList;
        node->thisSheet = original->thisSheet->copy();
        node->nextSheet = original->nextSheet;
        leadOn(node);
        return node;
    });
}

// In the list, or beside it.
template <class node, class Matches>
static node* find(node* first, node* node::*next, const QSet<node*>& beside, Matches matches) {
    for (; first; first = first->*next)
        if (matches(first)) return first;
    for (node* n : beside)
        if (matches(n)) return n;
    return nullptr;
}

template <class node>
struct listChange {
    QSet<node*> left;
    QList<node*> came;
};

// What happens to a list when the link of `leader`, or the first one, leads elsewhere; nothing where it would have no
// end. Scripts go through sheets of thousands of elements, so only what changes is looked at.
template <class node, node* node::*next>
static std::optional<listChange<node>> changeBy(node* leader, node* first, node* to, const QSet<node*>& beside,
                                                const cutOffNodes<node, next>& cutOff) {
    listChange<node> all;
    // No link leads to this leader, so whatever it leads to can't come back to it, and the walk is
    // spared.
    if (to != leader && beside.contains(leader) && !cutOff.leadsTo(leader)) return all;
    // Goes on to the first node that is listed already, or to the end; from there the list stays
    // as it is.
    for (; to && beside.contains(to); to = to->*next) {
        if (to == leader) return {};
        all.came += to;
    }
    // A leader beside the list only had to be tested for a loop; the list itself keeps its nodes.
    if (beside.contains(leader)) return listChange<node>();
    node* n = leader ? leader->*next : first;
    for (; n && n != to; n = n->*next) all.left += n;
    if (n != to) return {};  // that is in front of the leader
    return all;
}

// Makes it, and keeps what leaves the list. A node beside that may lead into it.
template <class node, node* node::*next>
static void setLink(cutOffNodes<node, next>* cutOff, node* leader, node** first, node* to, QSet<node*>* beside,
                    const listChange<node>& change) {
    (leader ? leader->*next : *first) = to;
    for (node* n : change.came) *beside -= n;
    *beside += change.left;
    for (node* n : change.left) cutOff->add(n);
    if (beside->contains(leader)) cutOff->add(leader);
}

// --- Elements ---

static sheet* sheetOf(const sElementList* node) { return static_cast<sheet*>(node->home); }  // symbols are out of reach

// What comes back may find its name taken. It gets another one before it can be seen on the sheet.
static void nameDevices(const sheet* s, const QList<sElement*>& coming) {
    elementName::changes++;  // the sheet knows names by the order of its elements
    const auto isFree = [s](const sElement* e) {
        return !e || !e->isDevice() || !s->findDevicename(static_cast<const componentPlacement*>(e)->devicename);
    };
    // Two that come together may bear the same name, which a look at the sheet alone would miss.
    if (coming.size() < 2 && std::ranges::all_of(coming, isFree)) return;  // mostly, they move one by one
    QSet<QString> taken;
    for (const sElement* e : s->elements())
        if (e->isDevice()) taken += static_cast<const componentPlacement*>(e)->devicename;
    for (sElement* e : coming) {
        if (!e || !e->isDevice()) continue;
        auto* const device = static_cast<componentPlacement*>(e);
        QString name = device->devicename;
        // With prefix R and R1 and R2 taken, a coming R1 becomes R3.
        for (int n = 1; taken.contains(name); n++) name = device->prefix() + QString::number(n);
        if (name != device->devicename) device->devicename = name;
        taken += name;
    }
}

static bool relink(sheet* s, sElementList* leader, sElementList* to) {
    if (to && to->home != s) return refuse(elsewhere);
    // Both refusals come before the first name or link is touched, so a refused call leaves the
    // sheet as it was.
    const auto change = changeBy(leader, s->firstElement, to, s->beside, cutOffElements);
    if (!change) return refuse(endless);
    QList<sElement*> coming;
    for (const sElementList* n : change->came) coming += n->thisElement;
    nameDevices(s, coming);
    setLink(&cutOffElements, leader, &s->firstElement, to, &s->beside, *change);
    return true;
}

bool setFirstElement(PyObject* value, sheet* s) {
    sElementList* first = nullptr;
    return given(value, sipType_sElementList, &first) && relink(s, nullptr, first);
}

bool setNextElement(PyObject* value, sElementList* node) {
    sElementList* next = nullptr;
    return given(value, sipType_sElementList, &next) && relink(sheetOf(node), node, next);
}

// Two elements of a sheet change places. Another one gets a place beside the list first.
bool setElement(PyObject* value, sElementList* node) {
    sElement* e = nullptr;
    if (!given(value, sipType_sElement, &e)) return false;
    if (e == node->thisElement) return true;
    sheet* const s = sheetOf(node);
    const auto holds = [e](const sElementList* n) { return n->thisElement == e; };
    sElementList* place = e ? find(s->firstElement, &sElementList::nextElement, s->beside, holds) : nullptr;
    if (!place) {
        // An element found nowhere on this sheet is accepted only while Python owns it; otherwise
        // it has another owner already.
        if (e && !sipIsOwnedByPython(reinterpret_cast<sipSimpleWrapper*>(value))) return refuse(elsewhere);
        // Also made for None: the swap then leaves the node empty, and this place keeps the old
        // element.
        place = new sElementList{e, nullptr, s};
        s->beside += place;
        if (e) sipTransferTo(value, nullptr);
    }
    QList<sElement*> coming;
    // Only an element whose node is beside can be new to the list; two listed ones swap with their
    // names.
    for (sElementList* n : {place, node})
        if (n->thisElement && s->beside.contains(n)) coming += n->thisElement;
    nameDevices(s, coming);
    std::swap(place->thisElement, node->thisElement);
    return true;
}

// --- Sheets ---

// As in a file that is read: its blocks have names of their own, and devices place the blocks of this schematic.
static void comeIn(schematicDesign* design, sheet* s) {
    // The sheet is listed by now, so its name is emptied before a free one is sought.
    const QString name = std::exchange(s->sheetName, QString());
    if (!name.isEmpty()) s->sheetName = freeSheetname(design, name);
    if (std::exchange(s->comesWithBlock, false)) s->subComponent->setLibrary(components::internalLibrary);
    design->nameBlocks();
    for (sElement* e : s->elements())
        if (e->isDevice()) design->bind(static_cast<componentPlacement*>(e));
}

static void leave(sheet* s) {
    // Noted before the component is removed, for comeIn to restore the library when the sheet
    // returns.
    s->comesWithBlock = s->subComponent && s->subComponent->getLibrary() == components::internalLibrary;
    s->removeComponent();
}

// Compares sheets, not nodes, so it serves for new links and for swapped contents alike. A sheet
// that merely moves is in both lists and is left alone. Those that leave go first, before blocks
// are named for those that come.
template <class Change>
static void changeSheets(schematicDesign* design, Change change) {
    const auto listed = [design] {
        QList<sheet*> all;
        for (const sheetList* n = design->firstSheet; n; n = n->nextSheet) all += n->thisSheet.get();
        return all;
    };
    const QList<sheet*> before = listed();
    change();
    const QList<sheet*> now = listed();
    for (sheet* s : before)
        if (!now.contains(s)) leave(s);
    for (sheet* s : now)
        if (!before.contains(s)) comeIn(design, s);
    // Needs at least one sheet in the list.
    if (!now.contains(design->currentSheet)) design->setSheet(now.first());
    design->setModifyChanged();
}

static bool relink(schematicDesign* design, sheetList* leader, sheetList* to) {
    // The whole chain is checked before any node of it is taken over.
    for (const sheetList* n = to; n; n = n->nextSheet)
        if (n->home && n->home != design) return refuse(elsewhere);
    // Nodes of the script's own join the set beside the list first, because changeBy knows only
    // nodes that are listed or beside. Ownership passes from Python to the schematic.
    for (sheetList* n = to; n; n = n->nextSheet) {
        if (std::exchange(n->home, design)) continue;
        n->thisSheet->home = design;
        design->besideSheets += n;
        sipTransferTo(sipGetPyObject(n, sipType_sheetList), nullptr);
    }
    // Used without a test: setNextSheet has to refuse a chain that returns to the leader
    // beforehand, and without a leader no such loop can arise.
    const auto change = changeBy(leader, design->firstSheet, to, design->besideSheets, cutOffSheets);
    changeSheets(design,
                 [&] { setLink(&cutOffSheets, leader, &design->firstSheet, to, &design->besideSheets, *change); });
    return true;
}

bool setFirstSheet(PyObject* value, schematicDesign* design) {
    sheetList* first = nullptr;
    return setGiven(value, sipType_sheetList, &first) && relink(design, nullptr, first);
}

bool setNextSheet(PyObject* value, sheetList* node) {
    sheetList* next = nullptr;
    if (!given(value, sipType_sheetList, &next)) return false;
    // Has to come before relink, which follows the chain to its end.
    if (reaches(next, node, &sheetList::nextSheet)) return refuse(endless);
    if (node->home) return relink(node->home, node, next);
    node->nextSheet = next;
    leadOn(node);
    // Keeps the Python object of the next node alive as long as this one; a later assignment
    // replaces the reference under the same key.
    sipKeepReference(sipGetPyObject(node, sipType_sheetList), 0, value);  // it may be a script's own, too
    return true;
}

// Within a schematic the two sheets change places, and a new one first gets a node beside the
// list, where the old one then stays. A node without a schematic simply takes the new sheet, and
// its old one is deleted.
bool setSheet(PyObject* value, sheetList* node) {
    sheet* s = nullptr;
    if (!setGiven(value, sipType_sheet, &s)) return false;
    if (s == node->thisSheet.get()) return true;
    schematicDesign* const design = node->home;
    const auto holds = [s](const sheetList* n) { return n->thisSheet.get() == s; };
    sheetList* place = design ? find(design->firstSheet, &sheetList::nextSheet, design->besideSheets, holds) : nullptr;
    if (!place && !sipIsOwnedByPython(reinterpret_cast<sipSimpleWrapper*>(value))) return refuse(elsewhere);
    if (!place) {
        sipTransferTo(value, nullptr);
        s->home = design;
    }
    if (!design) {
        node->thisSheet.reset(s);
        return true;
    }
    if (!place) {
        place = new sheetList;
        place->home = design;
        place->thisSheet.reset(s);
        design->besideSheets += place;
    }
    changeSheets(design, [&] { std::swap(place->thisSheet, node->thisSheet); });
    return true;
}
