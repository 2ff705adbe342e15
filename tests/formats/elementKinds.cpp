/*
 * Takes one sample of each element kind through copying, undo, clipboard and the file formats. The
 * kinds come from the tuple elementKinds, which is turned into the type list of a typed test
 * suite, so each test body runs once per kind. The fixture builds a cell to be placed and a top
 * cell that holds the sample; the tests compare listings taken before and after.
 */
#include "database/elementKinds.h"

#include "fileio/fileFormat.h"
#include "formats/listing.h"
#include "setup/errorreport.h"

#include <QMimeData>

// A new kind of element has to come through everything that takes elements. Without a sample here it doesn't compile.
namespace {

template <class kind>
element* sample(cell* placed);
template <>
element* sample<box>(cell*) {
    return new box(10, 20, 100, 50, 3);
}
template <>
element* sample<path>(cell*) {
    auto* e = new path({{0, 0}, {1000, 0}, {1000, 500}}, 3);
    e->setWidth(100);
    return e;
}
template <>
element* sample<polygon>(cell*) {
    return new polygon({{0, 0}, {300, 0}, {0, 400}, {0, 0}}, 3);
}
template <>
element* sample<txt>(cell*) {
    return new txt(3, {5, 7}, "label");
}
template <>
element* sample<cellref>(cell* placed) {
    return new cellref(placed, {100, 200});
}
template <>
element* sample<cellrefArray>(cell* placed) {
    return new cellrefArray(placed, {0, 0}, {3000, 2000}, 3, 2);
}

template <class kind>
struct eachKind : testing::Test {
    // Members are initialised in this order, and it matters: placed has to take the current cell
    // before top is added, and sample needs placed for the two kinds of reference.
    design d;
    cell* placed = d.currentCell;
    cell* top = d.addCell("top");
    element* e = sample<kind>(placed);
    eachKind() {
        placed->cellName = "placed";
        // Gives the references something to show; an empty cell would have no extent.
        placed->addBox(0, 0, 500, 500, 2);
        d.setCell(top);
        top->addElement(e);
    }
};

template <class tuple>
struct typesOf;
// Unpacks the tuple into the list that googletest wants. The general template has no body, so
// anything but a tuple fails to compile.
template <class... kinds>
struct typesOf<std::tuple<kinds...>> {
    using types = testing::Types<kinds...>;
};
TYPED_TEST_SUITE(eachKind, typesOf<elementKinds>::types);

TYPED_TEST(eachKind, isCopiedWhole) {
    // The base class depends on the template parameter, so its members are found through this->
    // alone.
    const std::unique_ptr<element> copy(this->e->copy());
    EXPECT_TRUE(dynamic_cast<TypeParam*>(copy.get()));
    EXPECT_EQ(design::listing(copy.get()), design::listing(this->e));
    // Without this, a kind whose hash is a constant 0 would pass the comparison below.
    EXPECT_NE(copy->hash(), 0u);
    EXPECT_EQ(copy->hash(), this->e->hash());
}

TYPED_TEST(eachKind, comesBackFromUndoAndClipboard) {
    const QString before = this->d.listing();
    // The undo state has to be stored before the deletion, and the clipboard filled before it too.
    // The last undo then goes back past both the pasting and the deletion.
    this->d.prepareUndo();
    this->d.selectAll();
    QMimeData data;
    this->d.writeMimeData(&data);
    this->d.deleteSelect();
    EXPECT_FALSE(this->top->firstElement);
    this->d.readMimeData(&data);
    EXPECT_EQ(this->d.listing(), before);
    this->d.undo();
    EXPECT_EQ(this->d.listing(), before);
}

// A format that takes a whole design gives each kind back; another one says that something is missing.
TYPED_TEST(eachKind, passesEveryFormat) {
    const QString before = this->d.listing();
    for (const fileFormat& format : fileFormat::all()) {
        // A round trip needs both directions, and a suffix by which the format is chosen.
        if (!format.save || !format.load || !*format.suffix) continue;
        if (QString(format.word).endsWith(".razive")) continue;  // macros, which run in a window
        const madeFile file(QString("a") + format.suffix);
        // Marks the design as changed, so that modified() after saving tells whether the file took
        // everything.
        this->d.setModifyChanged();
        const bool saved = this->d.saveFile(file.path);
        if (errorreport::getLastReport().contains("not supported yet")) continue;
        // An incomplete save is accepted just from formats that declare holdsPart; there is
        // nothing to compare then.
        if (!saved || this->d.modified()) {
            EXPECT_TRUE(format.holdsPart) << format.word;
            continue;
        }
        design again;
        EXPECT_TRUE(again.openFile(file.path)) << format.word;
        // The others write some kinds as another one, or in a coarser unit.
        if (QStringList{"gds", "oasis"}.contains(format.word)) {
            EXPECT_EQ(again.listing(), before) << format.word;
        }
        // The weaker demand for all formats that reach this point: at least one element has come
        // back.
        EXPECT_TRUE(again.currentCell->firstElement) << format.word;
    }
}

}  // namespace
