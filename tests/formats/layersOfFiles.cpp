/*
 * Plays short scripts of user actions on real designs and files and checks on which layers, and
 * with what names and colours, the shapes come out. A desk stands for one running program: run()
 * takes the steps apart, writes the drawings or masks they ask for into a temporary folder and
 * lets the design in front read them. A shape gets its height from the word that asked for it, so
 * numbers(), names() and colours() can tell afterwards where it lies. The layer table belongs to
 * the whole process, so a listener, guards and destructors put it back between tests. Other tests
 * replay random histories from seeds or work on a canvas directly.
 */
#include "formats/layerNames.h"
#include "formats/listing.h"

#include "design/command.h"
#include "fileio/tolvaneTech.h"
#include "layers/layersOfDesign.h"
#include "layers/namesOfFiles.h"
#include "setup/errorreport.h"
#include "setup/layerTable.h"
#include "setup/notice.h"

#include <QBitArray>
#include <QCoreApplication>
#include <QMimeData>
#include <QScopedValueRollback>
#include <QSettings>
#include <QTranslator>

#include <functional>
#include <memory>
#include <random>
#include <set>
#include <thread>

// Which layers files get that call them by name: alone, beside others, again, and after what the user has done.

namespace {

// Each test of the program begins with the same layers, whatever others have done with theirs.
struct sameLayers : testing::EmptyTestEventListener {
    // Empty until the first test starts, then kept for the whole run, since each test end puts
    // back this one state.
    std::shared_ptr<const layersOfDesign::state> atStart;

    // Taken at the first test's start and not in begin(), which runs before main() while static
    // objects are still being set up.
    void OnTestStart(const testing::TestInfo&) override {
        if (atStart) return;
        design();  // the first one names them all anew
        atStart = layersOfDesign::now();
    }
    void OnTestEnd(const testing::TestInfo&) override {
        layersOfDesign::putBack(*atStart);
        // The steps "pairs" and "maps" turn on the mapping of GDS layers and leave it so; without
        // this the next test would begin with it.
        setup::gdsMapLayer = setup::oasisMapLayer = false;
    }
    // Returns a value so that a constant at namespace scope can call it before main(). The list of
    // listeners owns what is appended, so nothing here deletes it.
    static bool begin() {
        testing::UnitTest::GetInstance()->listeners().Append(new sameLayers);
        return true;
    }
};
const bool haveSameLayers = sameLayers::begin();

// Gives unnamed layers a German word, as a program started in another language would. For other
// texts the null string tells Qt that there is no translation, so the source text stays.
struct german : QTranslator {
    QString translate(const char*, const char* text, const char*, int) const override {
        return qstrcmp(text, "layer") ? QString() : "Ebene";
    }
    // A translator that has loaded no file calls itself empty, and installTranslator() reports
    // failure for such a one. This one has its single word in the code.
    bool isEmpty() const override { return false; }
};

struct canvas : design {
    std::function<void()> meanwhile;  // what the user does while a file is read
    // Emptying the function before it runs makes it happen once, at the first message, and a
    // message that comes from within finds nothing to do. The join makes the user's change
    // complete before the caller goes on.
    void tell(const QString&) override {
        if (meanwhile) std::thread(std::exchange(meanwhile, nullptr)).join();
    }
};

// As a file manager does, or later.
bool copyFile(const QString& from, const QString& to, bool isLater = false) {
    // QFile::copy() refuses to overwrite, so an older copy has to go first. The file is opened
    // afterwards because a time can be set on an open file only, and ReadWrite leaves its content
    // alone. The copy gets the time of its source, or one second more with isLater, since the bool
    // counts as 0 or 1.
    QFile::remove(to);
    QFile copy(to);
    return QFile::copy(from, to) && copy.open(QIODevice::ReadWrite) &&
           copy.setFileTime(QFileInfo(from).lastModified().addSecs(isLater), QFileDevice::FileModificationTime);
}

// One program at work. Each shape has a height of its own, by which its layer is known in whatever format.
class desk {
 public:
    explicit desk(bool atWindow) {
        canvas();  // the first one names all layers anew
        // Must come before start(), which looks at setup::loaded to decide whether the layers get
        // the names of a program with a window. The old value is kept for the destructor.
        wasLoaded = std::exchange(setup::loaded, atWindow);
        start();
    }
    // The designs go first, while the layers and setup::loaded are still those they worked with.
    // The members follow after this body, and the table, declared first, goes last and puts the
    // layers back.
    ~desk() {
        current = nullptr;
        beside.clear();
        setup::loaded = wasLoaded;
    }

    // Words for each step: what is done, and the names or numbers of layers.
    void run(const QString& steps) {
        // An empty text gives one empty step that matches nothing below, so run("") does nothing;
        // a test uses this to check before and after saving in one loop. Steps are parted by a
        // semicolon with a blank, so a semicolon inside a name does no harm.
        for (const QString& text : steps.split("; ")) {
            QStringList words = text.split(' ');
            const QString step = words.takeFirst();
            bool isDone = true;
            // Each call of drawing() writes a file with a new number. Two steps "open GOLD"
            // therefore open two files of equal content, not one file twice; "again" is the step
            // that reads the same file once more.
            if (step == "open") isDone = current->openFile(drawing(words));
            if (step == "import") isDone = current->importFile(drawing(words));
            if (step == "update") isDone = current->updateFile(drawing(words));
            if (step == "revise") current->updateFile(drawing(words));  // where the design has its cell
            // With an empty end the file breaks off within its ENTITIES section. The step counts
            // as done when the import fails.
            if (step == "refuse") isDone = !current->importFile(drawing(words, ""));
            if (step == "technology") isDone = current->importFile(technology(words[0]));
            if (step == "mask") isDone = current->openFile(mask(words));
            // The word is an ending such as ".dxf", or a whole name such as "a.dxf" where two
            // windows save their own files. The name becomes "saved.dxf" or "saveda.dxf", the same
            // for each save, so a later one replaces the earlier.
            if (step == "save") isDone = current->saveFile(path("saved" + words[0]));
            if (step == "again") isDone = current->openFile(path("saved" + words[0]));
            // A copy is taken along if there is one; its result is ignored because most scripts
            // have none. The saved file has to move and open under its new path.
            if (step == "moved") {  // with its folder
                QDir().mkpath(path("new"));
                QFile::rename(path("copy" + words[0]), path("new/copy" + words[0]));
                isDone = QFile::rename(path("saved" + words[0]), path("new/saved" + words[0])) &&
                         current->openFile(path("new/saved" + words[0]));
            }
            if (step == "copied")
                isDone = copyFile(path("saved" + words[0]), path("copy" + words[0])) &&
                         current->openFile(path("copy" + words[0]));
            // The link lies inside the folder it points to, so the same file is reached by a
            // second path.
            if (step == "linked")  // its folder
                isDone = QFile::link(folder.path(), path("link")) && current->openFile(path("link/saved" + words[0]));
            if (step == "bare") isDone = bare(path("saved" + words[0]));
            if (step == "attach") isDone = current->importFile(path("saved" + words[0]));
            // A failure is noted with its step, but the run goes on, so the final comparison is
            // reported too.
            EXPECT_TRUE(isDone) << text.toStdString();
            // Gives shapes their heights ahead of their use. Then the heights don't depend on
            // which of the later steps are run, and files from different runs can be compared byte
            // by byte.
            if (step == "know")
                for (const QString& shape : words) heightOf(shape);
            if (step == "draw") draw(current.get(), words);
            // Set with no atWork about it, so it counts as the user's own name and reaches the
            // other windows: "user 3 AU" is expected to rename layer 3 in the drawing and in the
            // mask behind it, "rename 3 AU" in the window in front alone.
            if (step == "user") layers::num[words[0].toInt()].setName(words[1]);
            if (step == "rename") {
                // Lives to the end of the block, so the name is given while the design in front is
                // being set up, as from a dialog.
                const layersOfDesign::atWork dialog(*current, layersOfDesign::work::setUp);
                layers::num[words[0].toInt()].setName(words[1]);
            }
            if (step == "tint") {  // as no number of DXF files does
                // The colour reads back as #ffee00, while colour number 2 of a drawing gives
                // #ffff00. So a test sees whether the tint itself was kept or only the nearest
                // number.
                const layersOfDesign::atWork dialog(*current, layersOfDesign::work::setUp);
                layers::num[words[0].toInt()].setColor(255, 238, 0);
            }
            // Reads back as #010203 and, like "user", is done outside any dialog, so it is a
            // choice of the user and not of one design.
            if (step == "paint") layers::num[words[0].toInt()].setColor(1, 2, 3);
            // The copied shapes are held by the desk and not by a window, so they can be pasted
            // after "window", "back" or a closed design.
            if (step == "copy") {
                current->currentCell->selectAll();
                current->writeMimeData(&copied);
            }
            if (step == "paste") changeCurrentCell(*current, [&] { current->readMimeData(&copied); }, {});
            if (step == "undo") current->undo();
            if (step == "redo") current->redo();
            if (step == "clear") current->currentCell->selectAll(), current->deleteSelect();
            if (step == "pairs") {  // "first": as a user has them who has only chosen the automatic mapping
                // "on" sets both switches and "off" clears both. Any other word, such as "first",
                // turns on the automatic mapping and leaves the mapping itself off.
                setup::gdsAutoMapDatatypes = words[0] != "off";
                setup::gdsMapLayer = words[0] == "on";
            }
            if (step == "block") isDone = current->importFile(mask(words, ".oas"));
            // The second word is the layer number in the file, and the datatype is fixed: "maps 2
            // 62" gives layer 2 the pair 62/20.
            if (step == "maps") setup::gdsMapLayer = true, layers::num[words[0].toInt()].mapTo(words[1].toInt(), 20);
            if (step == "colour") tolvaneTech::kload(colours(words[0]));
            // Only stores the deed; it happens at the first message of a later step. The words are
            // copied into the function because this step's list is gone by then.
            if (step == "meanwhile") current->meanwhile = [=, this] { run("user " + words.join(' ')); };
            // The window in front goes to the end of the list and a new, empty one takes its
            // place. "back" swaps with the end of the list, so it reaches the window left last,
            // and a second "back" returns.
            if (step == "window") beside.push_back(std::exchange(current, std::make_unique<canvas>()));
            if (step == "back") std::swap(current, beside.back());
            // Moves from the window behind to the one in front, so "window" has to come first:
            // "open 0 GOLD METAL; window; separate 2" leaves GOLD in the new window.
            if (step == "separate") beside.back()->separateLayer(current.get(), words[0].toInt());
            // Has to follow the swap above, so that the design now in front becomes the active
            // one. start() does the same for its new window.
            if (step == "window" || step == "back") current->layersOfFiles->becomeActive();
            if (step == "restart") start();
            if (step == "fresh") start(true);
            // The translator must be installed before start(), so that the layers are named in the
            // other language when the program begins again.
            if (step == "abroad") QCoreApplication::installTranslator(&other), start();
        }
    }

    const layoutDesign* shown() const { return current.get(); }
    // Needs a "window" step before it, because the list must not be empty.
    const layoutDesign* behind() const { return beside.back().get(); }
    // Gives for example "0=1 GOLD=2": the word that asked for each shape, and the number of the
    // layer it lies on.
    QString numbers() const {
        return ofShapes([](int layer) { return QString::number(layer); });
    }
    // Read without text mode, so line ends are compared as they were written.
    QByteArray saved(const QString& name) const {
        QFile file(path("saved" + name));
        EXPECT_TRUE(file.open(QIODevice::ReadOnly));
        return file.readAll();
    }
    QString names() const {
        // While it lives, the layer table shows the names of the design in front. Without it the
        // names read could be those of the user or of another window.
        const layersOfDesign::atWork own(*current);
        // Blanks become underscores because the answer is a list parted by blanks, which some
        // tests split again.
        return ofShapes([](int layer) { return layers::num[layer].getName().replace(' ', '_'); });
    }
    QString colours() const {
        const layersOfDesign::atWork own(*current);
        return ofShapes([](int layer) { return layers::num[layer].pen.color().name(); });
    }

 private:
    QString ofShapes(const std::function<QString(int)>& say) const {
        // The set sorts by height, so the answer follows the order in which the words were first
        // used and not that of the layers. Equal shapes on one layer count once; a shape on two
        // layers is told twice, as in "#5=2 #5=5".
        std::set<std::pair<int, int>> found;
        for (cell* c : cellWalk(current->firstCell))
            for (element* e : c->elements())
                if (!e->depend()) found.emplace(e->getPoints().dimension().bottom(), e->layerNum);
        QStringList all;
        for (auto [shape, layer] : found) all << shapes.value(shape) + '=' + say(layer);
        return all.join(' ');
    }
    QString path(const QString& name) const { return folder.filePath(name); }
    // The height is the word's place in the list: after "open 0 GOLD METAL" they are 0, 1 and 2.
    // Words are never taken out, so a height stays valid as long as the desk lives.
    int heightOf(const QString& shape) {
        if (!shapes.contains(shape)) shapes << shape;
        return int(shapes.indexOf(shape));
    }

    // The number is raised for each file, so no file is overwritten and none has the path of an
    // earlier one.
    QString written(const QString& ending, const QByteArray& text) {
        QFile file(path(QString::number(++files) + ending));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly) && file.write(text) > 0);
        return file.fileName();
    }
    // As files have been that told no more than the names.
    static bool bare(const QString& name) {
        QFile file(name);
        if (!file.open(QIODevice::ReadWrite)) return false;
        // Taken before anything is written and set again after the flush, so that the file still
        // has the time of its saving although its content has changed.
        const QDateTime saved = file.fileTime(QFileDevice::FileModificationTime);
        // Takes out the comments that begin with "of": in DXF the pair of lines with code 999, in
        // CIF the line that opens with a parenthesis. The comments that name the layers stay.
        const QByteArray text =
            QString::fromUtf8(file.readAll()).remove(QRegularExpression("999\r\nof .*\r\n|\\(of .*\r\n")).toUtf8();
        // Reading has left the position at the end, so after the cut it has to return to the
        // start; otherwise the text would begin behind a gap of zeros.
        return file.resize(0) && file.seek(0) && file.write(text) > 0 && file.flush() &&
               file.setFileTime(saved, QFileDevice::FileModificationTime);
    }
    QString technology(const QString& name) {
        return written(".lef", "LAYER " + name.toUtf8() + "\n  TYPE MASTERSLICE ;\nEND LIBRARY\n");
    }
    // The word is the layer number in a source like "2/0@1". The colour is the one that "paint"
    // gives.
    QString colours(const QString& layer) {
        return written(".lyp", "<layer-properties><properties><source>" + layer.toUtf8() +
                                   "/0@1</source><fill-color>#010203</fill-color></properties></layer-properties>");
    }
    // "GOLD:2" has a colour: 1 red, 2 yellow, 3 green, 5 blue. In names, "~" is a blank.
    QString drawing(const QStringList& layers, const QByteArray& end = "  0\r\nENDSEC\r\n  0\r\nEOF\r\n") {
        // The layer table and the shapes are built side by side in one pass and joined at the end.
        // A word without a colour gets no entry in the table, so its layer is known from its point
        // alone.
        QByteArray table = "  0\r\nSECTION\r\n  2\r\nTABLES\r\n  0\r\nTABLE\r\n  2\r\nLAYER\r\n";
        QByteArray text = "  0\r\nENDTAB\r\n  0\r\nENDSEC\r\n  0\r\nSECTION\r\n  2\r\nENTITIES\r\n";
        for (const QString& layer : layers) {
            const QString word = layer.section(':', 0, 0), color = layer.section(':', 1);
            const QByteArray name = word.toUtf8().replace('~', ' ');
            if (!color.isEmpty()) table += "  0\r\nLAYER\r\n  2\r\n" + name + "\r\n 62\r\n" + color.toUtf8() + "\r\n";
            // The point lies at a thousandth of the height, which comes back as a whole number in
            // the design: the third new word has height 2, is written as 0.002 and is found at 2.
            text += "  0\r\nPOINT\r\n  8\r\n" + name + "\r\n 10\r\n0\r\n 20\r\n" +
                    QByteArray::number(heightOf(word) * 0.001) + "\r\n";
        }
        return written(".dxf", table + text + end);
    }
    void draw(design* d, const QStringList& numbers) {
        for (const QString& n : numbers) {
            // The sign keeps numbers apart from drawings' layers with names like "1". The height
            // follows the text and the layer its value, so "09" and "9" are two shapes on one
            // layer 9, and a test can follow each of them.
            const int y = heightOf('#' + n);
            d->currentCell->addBox(0, y, 1, y + 1, n.toInt());
        }
    }
    // Saves through a design of its own with all mapping off, so the numbers in the file are the
    // plain ones given, whatever "pairs" or "maps" have set. The design is declared after the
    // guards and so is gone before they put the switches back.
    QString mask(const QStringList& numbers, const QString& ending = ".gds") {
        const QString name = path(QString::number(++files) + ending);
        const QScopedValueRollback byAnotherProgram(setup::loaded, false);
        const QScopedValueRollback itsNumbers(setup::gdsMapLayer, false),
            notAutomatic(setup::gdsAutoMapDatatypes, false);
        design d;
        draw(&d, numbers);
        EXPECT_TRUE(d.saveFile(name));
        return name;
    }

    // Ends the program and begins it again. The windows close first. Then the table is saved and
    // read back, as on a normal restart, or the store is emptied, as on somebody else's computer.
    // At the first call there is nothing to save yet, which is seen by files being 0.
    void start(bool isFresh = false) {
        current = nullptr;
        beside.clear();
        QSettings store(path("settings"), QSettings::IniFormat);
        if (isFresh)
            store.clear();
        else if (files)
            saveLayerTable(store);
        loadLayerTable(store);
        if (setup::loaded) nameLayers();
        current = std::make_unique<canvas>();
        current->layersOfFiles->becomeActive();
        // Turns 0 into 1 and leaves other values alone. From now on a start counts as a restart
        // and saves the table.
        files += !files;
    }

    // Has to stay the first member: it copies the layers before the constructor's body renames
    // them and puts them back after the other members are gone.
    const keptLayers table;
    bool wasLoaded;
    // Belongs to the desk because Qt keeps a pointer to it while it is installed; its destructor
    // takes it out of the application again.
    german other;
    QTemporaryDir folder;
    int files = 0;
    // A word's index is the height of its shapes, so the order matters and nothing may be removed
    // or sorted.
    QStringList shapes;
    std::unique_ptr<canvas> current;
    std::vector<std::unique_ptr<canvas>> beside;
    QMimeData copied;
};

// Runs each script with a window and without one and compares where the shapes lie. A word names a
// shape from a drawing and a sign with a number one from a mask or from "draw". In "user 7 GOLD;
// open 0 GOLD METAL" the user's GOLD draws the shape to 7, and the others take the first free
// layers: "0=1 GOLD=7 METAL=2".
TEST(layersOfFiles, situations) {
    const char* const alone = "0=1 GOLD=2 METAL=3";
    const struct {
        const char *steps, *numbers;
    } cases[] = {
        // opened by itself
        {"open 0 GOLD METAL", alone},
        {"open X Y Z; open 0 GOLD METAL", alone},
        {"open X Y Z; restart; open 0 GOLD METAL", alone},
        {"open X Y Z; abroad; open 0 GOLD METAL", alone},
        {"open 0 GOLD METAL; save .dxf; fresh; again .dxf", alone},
        {"open 0 GOLD METAL; save .cif; fresh; again .cif", alone},
        {"open 0 GOLD 1 2; save .dxf; again .dxf", "0=1 GOLD=2 1=3 2=4"},
        // the user has named a layer
        {"user 7 GOLD; open 0 GOLD METAL", "0=1 GOLD=7 METAL=2"},
        {"user 1 GOLD; user 2 SU8; draw 1 2; save .dxf; user 1 METAL1; user 2 VIA1; again .dxf", "#1=1 #2=2"},
        {"user 1 GOLD; user 2 SU8; draw 1 2; save .cif; user 1 METAL1; user 2 VIA1; again .cif", "#1=1 #2=2"},
        {"user 1 M1; draw 1; save .dxf; fresh; user 31 M1; again .dxf", "#1=31"},
        {"user 1 M; user 2 M; user 3 M; draw 1 3; save .dxf; again .dxf", "#1=1 #3=3"},
        {"open GOLD; window; user 1 M1; back; import M1; save .dxf; again .dxf", "GOLD=1 M1=2"},
        {"open GOLD SU8; save .dxf; user 1 SU8; user 2 GOLD; again .dxf", "GOLD=2 SU8=1"},
        {"open 0 GOLD METAL; save .dxf; user 1 GOLD; user 2 METAL; again .dxf", "0=3 GOLD=1 METAL=2"},
        {"user 1 GOLD; open GOLD; save .dxf; user 1 SU8; user 2 GOLD; again .dxf; update GOLD", "GOLD=2"},
        {"open GOLD METAL; rename 1 PAD; save .dxf; window; user 1 ACT; again .dxf; update GOLD METAL NEW",
         "GOLD=1 METAL=2 NEW=3"},
        {"user 1 ACTIVE; user 2 POLY; user 11 ACTIVE; user 12 POLY; draw 11 12; save .dxf; again .dxf",
         "#11=11 #12=12"},
        {"user 1 ACTIVE; user 2 POLY; user 11 ACTIVE; user 12 POLY; draw 11 12; save .cif; mask 1 2; attach .cif",
         "#11=11 #12=12 #1=1 #2=2"},
        {"user 0 GOLD; mask 0; save .dxf; fresh; again .dxf", "#0=0"},
        {"open 0 GOLD METAL; paint 2; window; open 0 CHROME", "0=1 CHROME=2"},
        // beside another window
        {"mask 1 2 3 4 5 6 7; window; open 0 GOLD METAL", alone},
        {"mask 1 2; window; mask 9; import 0 GOLD", "#9=9 0=1 GOLD=2"},
        {"open 0 GOLD METAL; window; open GOLD X", "GOLD=1 X=2"},
        {"open 0 GOLD METAL; window; mask 1 2 3; import GOLD X", "GOLD=4 #1=1 #2=2 #3=3 X=5"},
        {"open 0 GOLD METAL; save .dxf; mask 2; window; again .dxf", alone},
        {"mask 1 2; save .dxf; open AA GOLD; window; again .dxf; import GOLD", "#1=1 #2=2 GOLD=3"},
        // imported into a mask
        {"open 0 GOLD METAL; restart; mask 1 2 3; import 0 METAL", "0=4 METAL=5 #1=1 #2=2 #3=3"},
        {"open 0 GOLD METAL; mask 1; import METAL", "METAL=2 #1=1"},
        {"user 2 GOLD; mask 1 2; import X GOLD", "#1=1 #2=2 X=3 GOLD=2"},
        {"open 0 GOLD METAL; import METAL X", "0=1 GOLD=2 METAL=3 X=4"},
        {"open 0 GOLD; save .dxf; open 0 X GOLD; attach .dxf", "0=1 GOLD=3 X=2"},
        // updated by a revised drawing
        {"open 0 GOLD METAL; update METAL NEW GOLD 0", "0=1 GOLD=2 METAL=3 NEW=4"},
        {"open 0 GOLD METAL; rename 2 Au; update METAL NEW GOLD 0", "0=1 GOLD=2 METAL=3 NEW=4"},
        {"open 0 GOLD METAL; rename 2 Au; open 0 GOLD METAL", alone},
        {"open 0 GOLD METAL; rename 2 Au; save .gds; open X Y; again .gds; update METAL NEW GOLD 0",
         "0=1 GOLD=2 METAL=3 NEW=4"},
        {"open 0 GOLD METAL; rename 2 Au; save .oas; restart; again .oas; update METAL NEW GOLD 0",
         "0=1 GOLD=2 METAL=3 NEW=4"},
        {"open 0 GOLD METAL; rename 2 Au; save .dxf; restart; again .dxf; update METAL NEW GOLD 0",
         "0=1 GOLD=2 METAL=3 NEW=4"},
        {"open 0 GOLD METAL; rename 2 Au; save .dxf; fresh; again .dxf; update METAL NEW GOLD 0",
         "0=1 GOLD=2 METAL=3 NEW=4"},  // sent to somebody
        {"open 0 GOLD METAL; rename 2 Au; save .cif; fresh; again .cif; update METAL NEW GOLD 0",
         "0=1 GOLD=2 METAL=3 NEW=4"},
        {"open 0 GOLD METAL; rename 2 Au; save .dxf; fresh; open X GOLD; attach .dxf", "0=4 GOLD=2 METAL=3 X=1"},
        {"open 0 GOLD METAL; save .svg; open X Y; again .svg", alone},
        {"open 0 GOLD METAL; save .gds; moved .gds; update 0 VIA METAL GOLD", "0=1 GOLD=2 METAL=3 VIA=4"},
        {"open 0 GOLD METAL; save .oas; restart; moved .oas; update 0 VIA METAL GOLD", "0=1 GOLD=2 METAL=3 VIA=4"},
        // without a name
        {"mask 1 5; save .dxf; user 5 GOLD; again .dxf", "#1=1 #5=5"},
        {"mask 1 5; save .cif; user 5 GOLD; again .cif", "#1=1 #5=5"},
        {"mask 1 5; save .cif; abroad; again .cif", "#1=1 #5=5"},
        {"mask 1 5; save .dxf; mask 5; attach .dxf", "#1=1 #5=5"},
        {"user 5 GOLD; open X layer_5 layer_7", "X=1 layer_5=5 layer_7=7"},  // through another program
        // what the user does while a file is read, and refused files
        {"meanwhile 2 GOLD; open 0 METAL; open GOLD", "GOLD=2"},
        {"meanwhile 3 GOLD; refuse 0 METAL; open GOLD", "GOLD=3"},
        {"mask 1; refuse 0 GOLD; import X", "#1=1 X=2"},
        // never two on one
        {"open A GOLD; draw 5; save .dxf; fresh; user 5 GOLD; again .dxf", "A=1 GOLD=2 #5=5"},
        {"open A GOLD; draw 5; save .cif; fresh; user 5 GOLD; again .cif", "A=1 GOLD=2 #5=5"},
        // copied
        {"open 0 GOLD; copy; window; mask 2; paste", "0=1 GOLD=3 #2=2"},
        {"open 0 GOLD METAL; copy; window; mask 2; paste", "0=1 GOLD=4 METAL=3 #2=2"},
        {"mask 1; copy; window; open GOLD; paste; paste", "#1=2 GOLD=1"},
        {"mask 1; copy; window; open GOLD; paste; copy; back; paste", "#1=1 GOLD=2"},
        {"mask 1; copy; window; open GOLD; paste; rename 2 MARK; paste", "#1=2 GOLD=1"},
        {"mask 1; copy; window; open GOLD; paste; clear; draw 2; paste", "#1=3 #2=2"},
        {"mask 1; copy; window; open GOLD; paste; window; mask 2 1; copy; back; paste", "#1=2 GOLD=1 #2=3"},
        {"mask 1; copy; window; open GOLD; paste; undo; redo; paste", "#1=2 GOLD=1"},
        {"mask 1; copy; window; open GOLD; paste; undo; draw 2; paste", "#1=3 GOLD=1 #2=2"},
        {"open 0 GOLD; copy; rename 2 Au; paste", "0=1 GOLD=2"},
        {"user 1 M1; mask 1 2; copy; window; mask 1; paste", "#1=1 #2=2"},
        {"open 0 GOLD METAL; window; mask 10; user 10 METAL; copy; back; paste", "0=1 GOLD=2 METAL=3 #10=3"},
        {"mask 10; import METAL; window; mask 010; user 10 METAL; copy; back; paste", "#10=10 METAL=1 #010=10"},
        {"open 0 GOLD METAL; window; separate 2; import X GOLD", "GOLD=2 X=1"},
        {"open 0 GOLD METAL; window; mask 2; separate 2; import X GOLD", "GOLD=1 #2=2 X=3"},
        // with layers for pairs of numbers
        {"pairs on; draw 1 2 3; save .gds; again .gds", "#1=1 #2=2 #3=3"},
        {"pairs first; draw 1 2 3; save .gds; again .gds", "#1=1 #2=2 #3=3"},
        {"pairs on; mask 5 2 7; save .gds; open X; again .gds", "#5=3 #2=2 #7=1"},
        {"pairs on; draw 4; save .gds; window; draw 4; attach .gds; save .gds; pairs off; again .gds", "#4=4"},
        {"pairs on; open 0 GOLD; save .gds; attach .gds; save .gds; pairs off; again .gds", "0=1 GOLD=2"},
        {"pairs off; maps 2 62; maps 3 63; mask 2 3; save .gds; again .gds; save .gds; again .gds; pairs off",
         "#2=1 #3=4"},
        {"pairs on; mask 5 6; window; mask 7 8; back; save .gds; pairs off; again .gds", "#5=5 #6=6"},
        {"pairs on; open SU8; window; mask 9; user 1 M1; back; save .gds; pairs off; again .gds", "SU8=1"},
        {"pairs on; draw 1; save .gds; window; mask 68; user 1 MET1; back; save .gds; pairs off; again .gds", "#1=1"},
        {"pairs on; mask 68; user 1 MET1; window; draw 1; save .gds; pairs off; again .gds", "#1=68"},
        {"pairs on; mask 68; user 1 MET1; window; user 1 1; draw 1; save .gds; pairs off; again .gds", "#1=1"},
        {"pairs off; maps 1 61; draw 2; save .gds; window; mask 1; user 2 M1; back; save .gds; pairs off; again .gds",
         "#2=2"},
        {"pairs on; draw 3; save .gds; window; mask 3; user 1 M1; back; again .gds", "#3=3"},
        {"pairs on; draw 1; save .dxf; window; mask 5; user 1 M1; back; again .dxf", "#1=1"},
        {"pairs on; draw 2; save .dxf; window; mask 2; user 1 M1; back; attach .dxf", "#2=2"},
        {"pairs on; mask 9 3; draw 09; save .dxf; again .dxf; save .gds; pairs off; again .gds", "#9=9 #3=3 #09=255"},
        {"pairs on; mask 1 2 3; copy; window; mask 7 6; paste; save .gds; pairs off; again .gds",
         "#1=1 #2=2 #3=3 #7=7 #6=6"},
        {"pairs on; mask 2 1; copy; window; mask 02; paste; save .gds; pairs off; again .gds", "#2=2 #1=1 #02=2"},
        {"pairs on; mask 01; copy; window; paste; window; mask 1 2; copy; back; paste; "
         "save .gds; pairs off; again .gds",
         "#01=1 #1=1 #2=2"},
        {"pairs on; mask 3; user 1 M1; window; mask 1 3; copy; window; paste; save .gds; pairs off; again .gds",
         "#3=3 #1=1"},
        {"pairs on; mask 2; copy; window; paste; copy; back; paste; save .gds; pairs off; again .gds", "#2=2"},
        {"pairs on; open 0 METAL GOLD; copy; window; mask 2; paste; save .gds; copy; back; paste; "
         "save .gds; pairs off; again .gds",
         "0=1 METAL=255 GOLD=3 #2=2"},
        {"pairs on; open SU8; save .dxf; mask 9; user 1 M1; again .dxf; save .gds; pairs off; again .gds", "SU8=1"},
        {"pairs off; open SU8; save .dxf; user 1 M1; maps 1 68; again .dxf; save .gds; pairs off; again .gds", "SU8=1"},
        {"pairs off; open SU8; window; user 1 M1; maps 1 68; back; save .gds; pairs off; again .gds", "SU8=1"},
        {"pairs on; mask 5 6; save .gds; attach .gds; open A B C D; save .gds; pairs off; again .gds",
         "A=1 B=2 C=3 D=4"},
        {"pairs on; open 0 GOLD METAL; save .gds; open X Y; again .gds; update METAL NEW GOLD 0",
         "0=1 GOLD=2 METAL=3 NEW=4"},
        {"pairs on; open 0 GOLD METAL; save .gds; restart; again .gds; update METAL GOLD 0", alone},
        {"pairs on; mask 7 5 6; save .gds; open X; mask 5 6; attach .gds", "#7=3 #5=2 #6=1"},
        {"pairs on; mask 7 5 6; window; mask 5 4", "#5=2 #4=1"},
        {"pairs on; mask 1 2 5 9; user 5 GOLD; draw 5; save .gds; again .gds", "#1=4 #2=3 #5=2 #5=5 #9=1"},
        {"pairs on; mask 5 2 7; save .dxf; again .dxf", "#5=3 #2=2 #7=1"},
        {"pairs on; mask 5 2 7; user 2 M1; save .cif; fresh; again .cif; save .gds; pairs off; again .gds",
         "#5=5 #2=2 #7=7"},
        {"pairs on; mask 6 7; block 1 2", "#6=2 #7=1 #1=4 #2=3"},
        {"pairs on; mask 1 3; pairs off; block 01 02 03", "#1=2 #3=1 #01=1 #02=2 #03=3"},
        {"pairs on; mask 6 7; block 1 2; save .gds; pairs off; again .gds", "#6=6 #7=7 #1=1 #2=2"},
        {"pairs on; mask 7 5 6; window; separate 2; save .gds; pairs off; again .gds", "#5=5"},
        {"pairs off; maps 2 62; open GOLD METAL; pairs off", "GOLD=1 METAL=3"},
        {"pairs off; mask 1 2; save .dxf; maps 1 68; mask 68; attach .dxf; pairs off", "#1=2 #2=3 #68=68"},
    };
    for (const auto& c : cases)
        for (bool atWindow : {true, false}) {
            // A new desk for each script and mode, with its own folder and store, so no case finds
            // files or names of another.
            desk d(atWindow);
            d.run(c.steps);
            EXPECT_EQ(d.numbers(), c.numbers) << (atWindow ? "window: " : "script: ") << c.steps;
        }
}

// A customer's names are his, also where they look like those of layers without one.
TEST(layersOfFiles, drawingsGiveTheirNamesToNumberedLayers) {
    desk d(true);
    // Names that look like a number's default name in three languages keep that number, though the
    // user has named 5 and 6 and painted 7. The colours of the drawing count as well: layer 7 has
    // to turn blue.
    d.run("user 5 GOLD; user 6 SU8; paint 7; open X:1 layer_5:3 Ebene~6:2 layer~7:5 calque~8:1");
    // The empty script checks the drawing as opened, the second after saving, and the third with
    // an empty store, where the file alone can tell.
    for (const char* const again : {"", "save .dxf; again .dxf", "save .dxf; fresh; again .dxf"}) {
        d.run(again);
        EXPECT_EQ(d.numbers(), "X=1 layer_5=5 Ebene~6=6 layer~7=7 calque~8=8") << again;
        EXPECT_EQ(d.names(), "X=X layer_5=layer_5 Ebene~6=Ebene_6 layer~7=layer_7 calque~8=calque_8") << again;
        EXPECT_EQ(d.colours(), "X=#ff0000 layer_5=#00ff00 Ebene~6=#ffff00 layer~7=#0000ff calque~8=#ff0000") << again;
    }
}

TEST(layersOfFiles, scriptsFindTheLayersOfTheDesignFirst) {
    desk d(true);
    // The drawing puts GOLD on 3, then the user calls layer 2 GOLD. Back in the drawing's window
    // the search has to give 3, and -1 for a name that nobody has given.
    d.run("open X Y GOLD; user 1 METAL; window; user 2 GOLD; back");
    EXPECT_EQ(layers::findLayer("GOLD"), 3);
    EXPECT_EQ(layers::findLayer("SU8"), -1);
}

// Their numbers and the names of a drawing have nothing to do with each other, unless the user says so.
TEST(layersOfFiles, masksTellWhichLayersTheyShareWithADrawing) {
    // The drawing takes layers 1, 2 and 3, so a mask with 1, 3 and 7 shares those of 0 and METAL.
    // Where the user has named the layer himself, or no drawing is there, nothing is to be told.
    const std::pair<const char*, const char*> cases[] = {{"open 0 GOLD METAL; block 1 3 7", "On 0, METAL"},
                                                         {"open 0 GOLD METAL; block 7", ""},
                                                         {"user 2 GOLD; open GOLD; block 2", ""},
                                                         {"mask 1 2; import GOLD; block 1 3", "On GOLD"},
                                                         {"mask 1 2; block 1 2", ""}};
    for (const auto& [steps, shared] : cases) {
        desk(true).run(steps);
        // If the separator is missing, section() returns the whole text. An empty expectation
        // therefore demands that there is no notice at all, not just one in other words.
        EXPECT_EQ(lastNotice().section(" lie ", 0, 0), shared) << steps;
    }
}

// A film that has the number of the poly, as resistors do.
TEST(layersOfFiles, masksGiveOneNumberToTheConductor) {
    const QTemporaryDir folder;
    for (const char* format : {"gds", "oas"})
        for (const bool isAutomatic : {false, true})
            for (const int film : {5, 130})
                for (const int datatype : {-1, 0})
                    for (const auto role : {layerTypesType::conductor, layerTypesType::via}) {
                        // Made anew in each round, before the layers are changed, so that types
                        // and pairs of one combination don't reach the next.
                        const keptLayers before;
                        const QScopedValueRollback gds(setup::gdsMapLayer, true), oasis(setup::oasisMapLayer, true);
                        const QScopedValueRollback gdsAll(setup::gdsAutoMapDatatypes, isAutomatic),
                            oasisAll(setup::oasisAutoMapDatatypes, isAutomatic);
                        layers::num[30].setType(role);
                        // The film now has the conductor's number 30 in the file, with any
                        // datatype (-1) or with datatype 0, so the reader has to decide between
                        // two layers.
                        layers::num[film].mapTo(30, datatype);
                        canvas saved, opened;
                        // The width equals the layer's number, so a box can be recognised after
                        // reading wherever it lies: the one of width 30 has to be on layer 30
                        // again.
                        for (const int n : {30, film}) saved.currentCell->addBox(0, 0, n, 100, n);
                        const QString file = folder.filePath("a.") + format;
                        ASSERT_TRUE(saved.saveFile(file) && opened.openFile(file));
                        std::map<int, int> layerOf;  // by the lengths of the shapes
                        for (element* e : opened.currentCell->elements()) layerOf[e->maximum().x()] = e->layerNum;
                        // Checked before the next line, because looking up a missing width would
                        // add an entry for it.
                        EXPECT_EQ(layerOf.size(), 2);
                        EXPECT_EQ(layerOf[30], 30) << format << isAutomatic << film << datatype << int(role);
                    }
}

// Beside a conductor whose number they have, too, and in copies. In masks of others, who claims the pair has it, else
// the conductor.
TEST(layersOfFiles, shapesComeBackToTheirLayer) {
    const QTemporaryDir folder;
    for (const QString format : {"gds", "oas", "dxf", "cif"})
        for (const bool isAutomatic : {false, true})
            for (const int pads : {5, 130})
                for (const auto& [ofMetal, ofPads] : {std::pair(-1, 0), {-1, -1}, {0, 0}})
                    for (const int drawn : {30, pads}) {
                        const keptLayers before;
                        const QScopedValueRollback gds(setup::gdsMapLayer, true), oasis(setup::oasisMapLayer, true);
                        const QScopedValueRollback gdsAll(setup::gdsAutoMapDatatypes, isAutomatic),
                            oasisAll(setup::oasisAutoMapDatatypes, isAutomatic);
                        layers::num[30].setType(layerTypesType::conductor);
                        layers::num[30].mapTo(30, ofMetal);
                        layers::num[pads].setName("PADS");
                        layers::num[pads].mapTo(30, ofPads);
                        canvas design;
                        design.currentCell->addBox(0, 0, 9, 9, drawn);
                        const QString own = folder.filePath("own." + format), copy = folder.filePath("copy." + format),
                                      other = folder.filePath("other." + format);
                        // The second file has the content and time of the first, the third the
                        // same content but a time one second later. So the third passes for a file
                        // that this program hasn't saved, though it is equal byte by byte.
                        ASSERT_TRUE(design.saveFile(own) && copyFile(own, copy) && copyFile(own, other, true));
                        // Opens in the same design each time, so the box of the file before is
                        // replaced and the first element is the one just read.
                        const auto layerIn = [&](const QString& file) {
                            EXPECT_TRUE(design.openFile(file));
                            return design.currentCell->firstElement->thisElement->layerNum;
                        };
                        const bool isMask = format == "gds" || format == "oas";
                        for (const QString& file : {own, copy})
                            EXPECT_EQ(layerIn(file), drawn) << file.toStdString() << isAutomatic << ofMetal << ofPads;
                        // DXF and CIF carry names, so the layer is found even in a strange file.
                        // In a strange mask the claim decides: with -1 for the metal and 0 for the
                        // pads, a box drawn on 30 comes back on the pads; with equal claims it
                        // comes back on 30.
                        EXPECT_EQ(layerIn(other), !isMask             ? drawn
                                                  : ofMetal == ofPads ? 30
                                                                      : pads)
                            << format.toStdString() << isAutomatic << ofMetal << ofPads;
                    }
}

// Some have their datatype from another layer, or from a bundle.
TEST(layersOfFiles, plainShapesComeBackToTheirLayerBesideOthers) {
    const QTemporaryDir folder;
    const QString file = folder.filePath("own.gds");
    for (const bool isAutomatic : {false, true}) {
        const keptLayers table;
        const QScopedValueRollback mapping(setup::gdsMapLayer, true), all(setup::gdsAutoMapDatatypes, isAutomatic);
        layers::num[5].setType(layerTypesType::conductor);
        layers::num[9].setName("PADS");
        layers::num[9].mapTo(5, 0);
        canvas design;
        // Both boxes are on layer 5, but the one with datatype 0 has just the pair 5/0 that layer
        // 9 claims. It is the one checked below; the other is there to bring a second datatype
        // into the file.
        for (const int datatype : {0, 3}) design.currentCell->addBox(0, 0, 9, 9, 5)->setDatatype(datatype);
        ASSERT_TRUE(design.saveFile(file) && design.openFile(file));
        for (element* shape : design.currentCell->elements())
            if (!shape->datatype) {
                EXPECT_EQ(shape->layerNum, 5) << isAutomatic;
            }
    }
}

TEST(layersOfFiles, masksTellWhereTheyMakeOneLayerOfSeveral) {
    const QTemporaryDir folder;
    for (const bool isAutomatic : {false, true}) {
        const keptLayers before;
        const QScopedValueRollback mapping(setup::gdsMapLayer, true), all(setup::gdsAutoMapDatatypes, isAutomatic);
        canvas design;
        for (const int n : {5, 9}) {
            // Both layers get the pair 5/0, so the file can't keep their boxes apart, and the
            // notice has to name both numbers.
            layers::num[n].mapTo(5, 0);
            design.currentCell->addBox(0, 0, 9, 9, n);
        }
        ASSERT_TRUE(design.saveFile(folder.filePath("own.gds")));
        EXPECT_TRUE(lastNotice().contains("one layer of several in the file: 5 + 9.")) << isAutomatic;
    }
}

// At the window, a technology is the user's: files and windows that follow know its names.
TEST(layersOfFiles, aTechnologyNamesTheLayersOfTheUser) {
    for (bool atWindow : {true, false}) {
        desk d(atWindow);
        // The first drawing puts POLY on 3. At the window the technology makes that name the
        // user's, so the next drawing finds it there and X takes 1. In a script nothing is carried
        // over, and X and POLY get 1 and 2. POLY is told first because its height is older.
        d.run("open A B POLY; technology POLY; open X POLY");
        EXPECT_EQ(d.numbers(), atWindow ? "POLY=3 X=1" : "POLY=2 X=1");
    }
}

TEST(layersOfFiles, eachDesignHasItsNamesAndColours) {
    desk d(true);
    // Looks at layers 1 and 2 through the given design, whichever window is in front.
    const auto names = [](const layoutDesign* design) {
        const layersOfDesign::atWork own(*design);
        return layers::num[1].getName() + ' ' + layers::num[2].getName() + ' ' + layers::num[2].pen.color().name();
    };
    d.run("mask 2");
    {
        // Joins the names and colours to the design as a file would; the block ends it before the
        // next window opens.
        const layersOfDesign::atWork file(*d.shown(), layersOfDesign::work::join);
        layers::num[2].setName("met2");
        layers::num[2].setColor(9, 9, 9);
        layers::num[3].setName("met3");
    }
    d.run("window");
    {
        // The macro belongs to the window behind while the step changes the one in front.
        // Afterwards the table still has to show the names of the macro's design.
        const layersOfDesign::forRun macro(d.behind());
        d.run("separate 2");
        EXPECT_EQ(layers::num[3].getName(), "met3") << "a macro goes on with its own design";
    }
    EXPECT_EQ(names(d.shown()), "layer 1 met2 #090909") << "a part of a design looks as before";
    // The user has taken layer 1, so the drawing's A goes to 2. The new mask has no name for 2 and
    // shows the default one, while both show the user's M1 and his paint.
    d.run("user 1 M1; paint 2; open A GOLD; window; mask 1 2");
    // Both pointers stay valid because the steps below swap the windows but don't close them. Each
    // script before a comparison ends with the mask in front again.
    const layoutDesign *const mask = d.shown(), *const drawing = d.behind();
    EXPECT_EQ(names(mask), "M1 layer 2 #010203");
    EXPECT_EQ(names(drawing), "M1 A #010203");
    d.run("rename 2 own; back; rename 2 Au; user 1 METAL; back");
    EXPECT_EQ(names(mask), "METAL own #010203");
    EXPECT_EQ(names(drawing), "METAL Au #010203");
    EXPECT_EQ(layers::num[2].getName(), "own") << "the window in front has the table";
    // A macro's technology goes over a drawing's names; a dialog takes the name from a mask into the table.
    d.run("back; user 2 POLY; back; mask 1");
    EXPECT_EQ(names(drawing), "METAL POLY #010203");
    {
        // A name that the file brings belongs to the mask. Only the later "rename" of the same
        // layer brings it into the user's table, where the new window at the end finds it.
        const layersOfDesign::atWork file(*mask, layersOfDesign::work::join);
        layers::num[1].setName("met1");
    }
    EXPECT_EQ(names(mask).section(' ', 0, 0), "met1");
    d.run("rename 1 M1; window");
    EXPECT_EQ(layers::num[1].getName(), "M1");
}

TEST(layersOfFiles, numbersGoWithTheirFile) {
    for (const char* next : {"open X", "restart"}) {
        desk d(true);
        // The bare "mask" opens a mask without shapes, so the layers found for 7, 5 and 6 must not
        // cling to the window or the table. The 3 drawn afterwards has to be saved under its own
        // number.
        d.run(QString("pairs on; mask 7 5 6; %1; mask; draw 3; save .gds; pairs off; again .gds").arg(next));
        EXPECT_EQ(d.numbers(), "#3=3") << next;
    }
}

// Disks with coarse times give one to several files.
TEST(layersOfFiles, movedOnesAreKnownByTheirTimeWhereNoOtherHasIt) {
    const QTemporaryDir folder;
    const QString first = folder.filePath("a"), second = folder.filePath("b"), moved = folder.filePath("c");
    layer gold;
    gold.setName("GOLD");
    for (const QString& name : {first, second}) {
        QFile file(name);
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        // The contents differ but the sizes and times are equal, so time alone can't tell the two
        // files apart.
        ASSERT_TRUE(file.write(name.last(1).toUtf8()) && file.flush());
        ASSERT_TRUE(file.setFileTime(QDateTime::fromSecsSinceEpoch(1234567), QFileDevice::FileModificationTime));
        // Closed before it is remembered, so that the time on the disk is final.
        file.close();
        namesOfFiles::remember(name, {{1, gold}});
    }
    ASSERT_TRUE(QFile::rename(first, moved));
    // Two known files have this time, so the moved one can't be told for sure and nothing is
    // given. Once the second is forgotten, the time fits one entry alone and its names are found.
    EXPECT_TRUE(namesOfFiles::of(moved).empty());
    namesOfFiles::remember(second, {});
    EXPECT_EQ(namesOfFiles::of(moved)[1].name, "GOLD");
}

// Who has a mask and a customer's drawing open can call his own layers as he likes.
TEST(layersOfFiles, drawingsKeepTheirNames) {
    // The user's METAL draws the drawing's METAL to layer 3, where the mask has its shape too. So
    // both windows use layer 3, and the cases rename it from one side or the other.
    const QString both = "user 3 METAL; mask 3; window; open 0 GOLD METAL; ";
    const struct {
        // First what the window in front shows, then the one behind it. Where a script ends with
        // "window", the new one in front is empty and the second text is about the drawing read
        // again.
        const char *steps, *names, *ofMask;
    } cases[] = {
        {"back; rename 3 POLY; back", "0=0 GOLD=GOLD METAL=METAL", "#3=POLY"},
        {"back; rename 3 POLY; back; save .dxf; again .dxf", "0=0 GOLD=GOLD METAL=METAL", "#3=POLY"},
        {"back; rename 3 POLY; back; save .dxf; fresh; again .dxf; window", "", "0=0 GOLD=GOLD METAL=METAL"},
        {"back; rename 3 POLY; back; save .cif; fresh; again .cif; window", "", "0=0 GOLD=GOLD METAL=METAL"},
        {"rename 3 AU", "0=0 GOLD=GOLD METAL=AU", "#3=METAL"},
        {"user 3 AU", "0=0 GOLD=GOLD METAL=AU", "#3=AU"},  // a macro
    };
    for (const auto& c : cases) {
        desk d(true);
        d.run(both + c.steps);
        EXPECT_EQ(d.names(), c.names) << c.steps;
        d.run("back");
        EXPECT_EQ(d.names(), c.ofMask) << c.steps;
    }
}

// What the user does in two windows, each with files of its own.
struct history {
    explicit history(unsigned seed) : random(seed) {}
    // Gives 0 to n - 1, so n must be above 0.
    int upTo(int n) { return int(random() % unsigned(n)); }
    // Each word is taken with an even chance and put at a random place, which gives a random
    // choice in a random order. If none is taken the first word stands in, so a step has at least
    // one layer.
    QString some(const QStringList& all) {
        QStringList chosen;
        for (const QString& one : all)
            if (upTo(2)) chosen.insert(upTo(int(chosen.size()) + 1), one);
        return chosen.isEmpty() ? all[0] : chosen.join(' ');
    }
    QString step(int window) {
        // The window's letter keeps the files of the two windows apart, so neither reads or
        // overwrites what the other has saved.
        const QString file = (window ? "b" : "a") + QStringList{".dxf", ".cif", ".oas"}[upTo(3)];
        const QString names = some({"0", "GOLD", "METAL", "VIA"}), numbers = some({"1", "2", "3", "7"});
        // Six of nine values stand for one step each, and the remaining three deal with saved
        // files.
        switch (upTo(9)) {
            case 0:
                return "open " + names;
            case 1:
                return "mask " + numbers;
            case 2:
                return "import " + names;
            case 3:
                return "revise " + names;
            case 4:
                return "block " + numbers;
            case 5:
                return "draw " + numbers;
            default:
                // Reads back only what has been saved before, and "again" twice as often as
                // "attach". Otherwise the file is saved, so the first use of a name is always a
                // save.
                if (saved.contains(file) && upTo(2)) return (upTo(3) ? "again " : "attach ") + file;
                saved << file;
                return "save " + file;
        }
    }
    std::mt19937 random;
    QStringList saved;
};

TEST(layersOfFiles, eachWindowSavesWhatItWouldAlone) {
    // At least six seeds; the variable SEEDS asks for more, and an unset one counts as 0.
    const int seeds = std::max(qEnvironmentVariableIntValue("SEEDS"), 6);
    for (int seed = 1; seed <= seeds; ++seed) {
        history user{unsigned(seed)};
        std::vector<std::pair<int, QString>> steps;
        QString text = seed % 2 ? "pairs on" : "pairs off";
        for (int i = 0; i < 14; ++i) {
            const int window = user.upTo(2);
            steps.emplace_back(window, user.step(window));
            text += QString("; %1: %2").arg(window).arg(steps.back().second);
        }
        // Replays the history on a new desk and collects the bytes of each file that the given
        // window saves. With isAlone the steps of the other window are left out, and the files
        // must come out the same.
        const auto files = [&](int of, bool isAlone) {
            desk d(true);
            // The first part of the text is the "pairs" step. All shapes get their heights here,
            // since otherwise the steps left out would shift them and the files would differ for
            // that reason alone.
            d.run(text.section(';', 0, 0) + "; know 0 GOLD METAL VIA #1 #2 #3 #7; window");
            QList<QByteArray> saved;
            // After the step "window" the second one is in front, so that is where the count
            // begins; "back" is run whenever the next step belongs to the other.
            int window = 1;
            for (const auto& [in, step] : steps) {
                if (isAlone && in != of) continue;
                if (in != std::exchange(window, in)) d.run("back");
                d.run(step);
                if (in == of && step.startsWith("save ")) saved << d.saved(step.mid(5));
            }
            return saved;
        };
        for (int window : {0, 1}) EXPECT_EQ(files(window, false), files(window, true)) << text.toStdString();
    }
}

// Until a macro of the same window calls it otherwise. Copies lie on the user's layer of their name.
TEST(layersOfFiles, whatCameWithADrawingKeepsItsName) {
    const int seeds = std::max(qEnvironmentVariableIntValue("SEEDS"), 6);
    // Stops after the first seed that fails, so that its history stands alone in the report.
    for (int seed = 1; seed <= seeds && !HasFailure(); ++seed) {
        history user{unsigned(seed)};
        desk d(true);
        QString text = "window";
        d.run(text);
        // For each window, the names last seen for its shapes, and the shapes that no longer have
        // to keep theirs because the user has named their layer or they were pasted.
        struct {
            std::map<QString, std::set<QString>> names;  // by shapes
            std::set<QString> ofUser;
        } known[2];
        for (int i = 0, window = 1; i < 20; ++i) {
            const int in = user.upTo(2), change = user.upTo(8);
            const QString layer = QString::number(user.upTo(5)),
                          name = QStringList{"GOLD", "METAL", "AU"}[user.upTo(3)];
            if (in != std::exchange(window, in)) d.run("back");
            // Two of the eight values name a layer and one copies all shapes into the other window
            // and comes back; the rest are steps of the history.
            const QString step = change == 0   ? "user " + layer + ' ' + name
                                 : change == 1 ? "rename " + layer + ' ' + name
                                 : change == 2 ? "copy; back; paste; back"
                                               : user.step(in);
            text += QString("; %1: %2").arg(in).arg(step);
            // Has to look before the step runs, while the numbers still tell which shapes lie on
            // the layer to be named. A copy frees the shapes of this window in the other one, and
            // a user's name frees those on its layer in this one.
            for (const QString& shape : d.numbers().split(' '))
                if (change == 2 || (change == 0 && shape.endsWith('=' + layer)))
                    known[change ? 1 - in : in].ofUser.insert(shape.section('=', 0, 0));
            // Opening replaces the content, so the drawing's own names count again for all shapes.
            if (step.startsWith("open")) known[in].ofUser.clear();
            d.run(step);
            // Begins with the window in front. The "back" at the end of each round brings up the
            // other, and after two rounds the first is in front again.
            for (int each : {in, 1 - in}) {
                std::map<QString, std::set<QString>> now;
                for (const QString& shape : d.names().split(' ', Qt::SkipEmptyParts))
                    if (const QString own = shape.section('=', 0, 0);
                        !own.startsWith('#') && !known[each].ofUser.contains(own))
                        now[own].insert(shape.section('=', 1));
                // The window that wasn't worked in must keep its names whatever happened, and so
                // must the one in front when it was only copied from or saved. After other steps
                // the names seen are merely noted for the next round.
                if (each != in || change == 2 || step.startsWith("save")) {
                    for (const auto& [shape, names] : now)
                        EXPECT_EQ(names, known[each].names[shape]) << text.toStdString();
                }
                if (each == in && step.startsWith("open")) {
                    for (const auto& [shape, names] : now) EXPECT_EQ(names, std::set{shape}) << text.toStdString();
                }
                known[each].names = std::move(now);
                d.run("back");
            }
        }
    }
}

TEST(layersOfFiles, savedDrawingsKeepTheirColours) {
    // Colour numbers 1 and 3 give red and green. The middle one is the tint, which no colour
    // number gives, so it shows that the exact colour was kept.
    const char* const asBefore = "0=#ff0000 GOLD=#ffee00 METAL=#00ff00";
    const struct {
        const char *then, *colours;
    } cases[] = {
        {"again %1", asBefore},
        {"restart; again %1", asBefore},
        {"moved %1", asBefore},
        {"copied %1", asBefore},
        {"linked %1", asBefore},
        {"copied %1; rename 7 SU8; moved %1", asBefore},
        {"copied %1; tint 3; restart; copied %1", "0=#ff0000 GOLD=#ffee00 METAL=#ffee00"},
        {"window; paint 2; again %1", asBefore},
        {"paint 2; again %1", "0=#ff0000 GOLD=#010203 METAL=#00ff00"},
        {"tint 3; restart; again %1", "0=#ff0000 GOLD=#ffee00 METAL=#ffee00"},
        {"user 2 SU8; again %1", asBefore},
    };
    for (const char* format : {".dxf", ".cif", ".gds", ".oas"})
        for (const auto& c : cases)
            for (bool atWindow : {true, false}) {
                desk d(atWindow);
                // The marker is replaced wherever it stands, in the saving as well as in the steps
                // that follow, so one case serves all formats.
                const QString steps = (QString("open 0:1 GOLD:2 METAL:3; tint 2; save %1; ") + c.then).arg(format);
                d.run(steps);
                EXPECT_EQ(d.colours(), c.colours) << (atWindow ? "window: " : "script: ") << steps.toStdString();
            }
}

TEST(layersOfFiles, drawingsThatTellNamesOnlyAreRemembered) {
    for (const QString format : {".dxf", ".cif"}) {
        desk d(true);
        // "bare" takes out what the file tells beyond its names but keeps its time. The tint and
        // the numbers for the later update must then come from what the program has kept over the
        // restart.
        d.run(QString("open GOLD:2 M.1:3; tint 1; save %1; bare %1; restart; again %1").arg(format));
        EXPECT_EQ(d.names(), "GOLD=GOLD M.1=M.1") << format.toStdString();
        EXPECT_EQ(d.colours(), "GOLD=#ffee00 M.1=#00ff00") << format.toStdString();
        d.run("update NEW M.1 GOLD");
        EXPECT_EQ(d.numbers(), "GOLD=1 M.1=2 NEW=3") << format.toStdString();
    }
}

TEST(layersOfFiles, sentDrawingsTellNamesAndColours) {
    for (const char* format : {".dxf", ".cif"}) {
        desk d(true);
        // The name has signs that mean something in a CIF comment or command, and a percent sign
        // at its end. As the store is empty after "fresh", name and tint have to come out of the
        // file itself.
        d.run(QString("open 0:1 GOLD:2 METAL:3; tint 2; rename 2 Au(1);%; save %1; fresh; again %1").arg(format));
        EXPECT_EQ(d.names(), "0=0 GOLD=Au(1);% METAL=METAL") << format;
        EXPECT_EQ(d.colours(), "0=#ff0000 GOLD=#ffee00 METAL=#00ff00") << format;
        EXPECT_FALSE(errorreport::getLastReport().contains("Add layer")) << format;
    }
}

// Some programs keep the comments of a file that they change.
TEST(layersOfFiles, aColourThatAnotherProgramHasGivenCounts) {
    const QTemporaryDir folder;
    const QString name = folder.filePath("a.dxf");
    // Both files have a comment that gives #ffee00. Number 2 is yellow and agrees with it, so the
    // finer colour stands; number 1 is red and contradicts it, so the number counts.
    for (const auto& [number, color] : {std::pair(2, "#ffee00"), std::pair(1, "#ff0000")}) {
        QFile file(name);
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write("0\nSECTION\n2\nTABLES\n0\nTABLE\n2\nLAYER\n0\nLAYER\n2\nGOLD\n62\n" + QByteArray::number(number) +
                   "\n999\nlayer 2 GOLD\n999\nof GOLD colour=#ffee00\n0\nENDTAB\n0\nENDSEC\n0\nEOF\n");
        // Closes the file so that all of it is on the disk before the design reads it.
        file.close();
        const keptLayers table;
        design d;
        ASSERT_TRUE(d.openFile(name));
        const layersOfDesign::atWork own(d);
        EXPECT_EQ(layers::num[2].pen.color().name(), color);
    }
}

// Whatever stands in such comments, a drawing opens.
TEST(layersOfFiles, commentsMaySayAnything) {
    const QTemporaryDir folder;
    for (bool mapsPairs : {false, true})
        for (const char* comments :
             {"(of)", "(of )", "(layer 2 )(of )", "(layer 2 A)(of A)", "(layer 2 A)(of A = == x)",
              "(layer 2 is for wires)", "(layer 2 A)(of A layer=-1 user=-1 pair=-1/-1 colour=x called= drawing=)",
              "(layer 2 A)(of A user=1024 pair=99999999999/x called=%00%ff%0a%)",
              "(unnamed layer 5000/7 A)(of A layer=5000)", "(unnamed layer -1/-1 A)",
              "(unnamed layer 3/4 A)(unnamed layer 3/4 B)(of A layer=9)(of B layer=9)"}) {
            const QString name = folder.filePath("a.cif");
            QFile file(name);
            ASSERT_TRUE(file.open(QIODevice::WriteOnly));
            // The comments stand before a small cell with one box each on A and B. However odd
            // their numbers, signs or repeated names are, the two boxes must end on two different
            // layers.
            file.write(comments + QByteArray("DS 1 1 1;L A;B 2 2 1 1;L B;B 4 4 2 2;DF;E"));
            file.close();
            const keptLayers table;
            const QScopedValueRollback pairs(setup::gdsAutoMapDatatypes, mapsPairs),
                mapping(setup::gdsMapLayer, mapsPairs);
            design d;
            ASSERT_TRUE(d.openFile(name));
            EXPECT_EQ(layersIn(d.firstCell).count(true), 2) << comments;
            // The comment "layer 2 is for wires" has the form of a layer's name but has no "of"
            // comment beside it, so its words must not become one.
            EXPECT_LT(layers::findLayer("is for wires"), 0) << "what another program tells";
        }
}

// Also when the drawing is opened again.
TEST(layersOfFiles, coloursOfALayerFileStay) {
    desk d(true);
    // The layer file colours layer 2 after the drawing has put GOLD there. Opening further
    // drawings in both windows must leave that colour in the table.
    d.run("open 0 GOLD; colour 2; open 0 GOLD; window; open GOLD; back; open 0 GOLD");
    EXPECT_EQ(layers::num[2].pen.color(), QColor(1, 2, 3));
}

TEST(layersOfFiles, hiddenOnesAreTold) {
    desk d(true);
    // Done after the desk has begun, whose start reads the table anew; the desk puts the layer
    // back at its end.
    layers::num[1].disable();
    for (const char* names : {"open 0", "mask 1", "mask 2"}) {
        d.run(names);
        // The steps build on each other. The drawing takes layer 1 as a new one and shows it; the
        // mask means the user's layer 1, which is hidden, so it is told; mask 2 has no shape on
        // it, so nothing is told, though layer 1 stays hidden.
        EXPECT_EQ(lastNotice().contains("hidden"), names == QString("mask 1")) << names;
        EXPECT_EQ(layers::num[1].enabled, names == QString("open 0")) << "a drawing's layer is another one";
    }
}

}  // namespace
