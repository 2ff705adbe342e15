#include "formats/layerNames.h"
#include "formats/listing.h"

#include "fileio/tolvaneTech.h"
#include "layers/newNames.h"
#include "setup/layerTable.h"
#include "setup/notice.h"

#include <QCoreApplication>
#include <QScopedValueRollback>
#include <QSettings>
#include <QTranslator>

#include <functional>
#include <memory>
#include <thread>

// Which layers files get that call them by name: alone, beside others, again, and after what the user has done.

namespace {

struct german : QTranslator {
    QString translate(const char*, const char* text, const char*, int) const override {
        return qstrcmp(text, "layer") ? QString() : "Ebene";
    }
    bool isEmpty() const override { return false; }
};

struct canvas : design {
    std::function<void()> meanwhile;  // what the user does while a file is read
    void tell(const QString&) override {
        if (meanwhile) std::thread(std::exchange(meanwhile, nullptr)).join();
    }
};

// One program at work. Each shape has a height of its own, by which its layer is known in whatever format.
class desk {
 public:
    explicit desk(bool atWindow) {
        wasLoaded = std::exchange(setup::loaded, atWindow);
        start();
    }
    ~desk() {
        current = nullptr;
        beside.clear();
        setup::loaded = wasLoaded;
    }

    // Words for each step: what is done, and the names or numbers of layers.
    void run(const QString& steps) {
        for (const QString& text : steps.split("; ")) {
            QStringList words = text.split(' ');
            const QString step = words.takeFirst();
            bool isDone = true;
            if (step == "open") isDone = current->openFile(drawing(words));
            if (step == "import") isDone = current->importFile(drawing(words));
            if (step == "update") isDone = current->updateFile(drawing(words));
            if (step == "refuse") isDone = !current->importFile(drawing(words, ""));
            if (step == "technology") isDone = current->importFile(technology(words[0]));
            if (step == "mask") isDone = current->openFile(mask(words));
            if (step == "save") isDone = current->saveFile(path("saved" + words[0]));
            if (step == "again") isDone = current->openFile(path("saved" + words[0]));
            if (step == "attach") isDone = current->importFile(path("saved" + words[0]));
            EXPECT_TRUE(isDone) << text.toStdString();
            if (step == "draw") draw(current.get(), words);
            if (step == "user") {
                const std::vector<layer> before(layers::num.begin(), layers::num.end());
                layers::num[words[0].toInt()].setName(words[1]);
                numberNewNames(before, current.get());
            }
            if (step == "reset")
                for (int n = 1; n < 9; ++n) layers::num[n].setName(standardLayerName(n));
            if (step == "pairs") setup::gdsMapLayer = setup::gdsAutoMapDatatypes = words[0] == "on";
            if (step == "maps") setup::gdsMapLayer = true, layers::num[words[0].toInt()].mapTo(words[1].toInt(), 20);
            if (step == "colour") tolvaneTech::kload(colours(words[0]));
            if (step == "meanwhile") current->meanwhile = [=, this] { run("user " + words.join(' ')); };
            if (step == "window") beside.push_back(std::exchange(current, std::make_unique<canvas>()));
            if (step == "back") std::swap(current, beside.back());
            if (step == "restart") start();
            if (step == "fresh") start(true);
            if (step == "abroad") QCoreApplication::installTranslator(&other), start();
        }
    }

    QString numbers() const {
        std::map<int, QString> found;
        for (cell* c : cellWalk(current->firstCell))
            for (element* e : c->elements())
                if (!e->depend()) {
                    const int n = e->getPoints().dimension().bottom();
                    found[n] = shapes.value(n) + '=' + QString::number(e->layerNum);
                }
        QStringList all;
        for (const auto& [n, text] : found) all << text;
        return all.join(' ');
    }

 private:
    QString path(const QString& name) const { return folder.filePath(name); }
    int heightOf(const QString& shape) {
        if (!shapes.contains(shape)) shapes << shape;
        return int(shapes.indexOf(shape));
    }

    QString written(const QString& ending, const QByteArray& text) {
        QFile file(path(QString::number(++files) + ending));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly) && file.write(text) > 0);
        return file.fileName();
    }
    QString technology(const QString& name) {
        return written(".lef", "LAYER " + name.toUtf8() + "\n  TYPE MASTERSLICE ;\nEND LIBRARY\n");
    }
    QString colours(const QString& layer) {
        return written(".lyp", "<layer-properties><properties><source>" + layer.toUtf8() +
                                   "/0@1</source><fill-color>#010203</fill-color></properties></layer-properties>");
    }
    QString drawing(const QStringList& names, const QByteArray& end = "  0\r\nENDSEC\r\n  0\r\nEOF\r\n") {
        QByteArray text = "  0\r\nSECTION\r\n  2\r\nENTITIES\r\n";
        for (const QString& name : names)
            text += "  0\r\nPOINT\r\n  8\r\n" + name.toUtf8() + "\r\n 10\r\n0\r\n 20\r\n" +
                    QByteArray::number(heightOf(name) * 0.001) + "\r\n";
        return written(".dxf", text + end);
    }
    void draw(design* d, const QStringList& numbers) {
        for (const QString& n : numbers) {
            const int y = heightOf('#' + n);
            d->currentCell->addBox(0, y, 1, y + 1, n.toInt());
        }
    }
    QString mask(const QStringList& numbers) {
        const QString name = path(QString("%1.gds").arg(++files));
        const QScopedValueRollback byAnotherProgram(setup::loaded, false);
        const QScopedValueRollback itsNumbers(setup::gdsMapLayer, false);
        design d;
        draw(&d, numbers);
        EXPECT_TRUE(d.saveFile(name));
        return name;
    }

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
        files += !files;
    }

    const keptLayers table;
    bool wasLoaded;
    german other;
    QTemporaryDir folder;
    int files = 0;
    QStringList shapes;
    std::unique_ptr<canvas> current;
    std::vector<std::unique_ptr<canvas>> beside;
};

TEST(layersOfFiles, situations) {
    const char* const alone = "0=1 GOLD=2 METAL=3";
    const struct {
        const char *steps, *atWindow, *byScript = atWindow;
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
        {"open A B POLY; technology POLY; open X POLY", "POLY=3 X=1", "POLY=2 X=1"},
        {"user 0 GOLD; mask 0; save .dxf; fresh; again .dxf", "#0=0"},
        // beside another window
        {"mask 1 2 3 4 5 6 7; window; open 0 GOLD METAL", "0=8 GOLD=9 METAL=10", alone},
        {"mask 1 2; window; mask 9; import 0 GOLD", "#9=9 0=3 GOLD=4", "#9=9 0=1 GOLD=2"},
        {"open 0 GOLD METAL; window; open GOLD X", "GOLD=2 X=4", "GOLD=1 X=2"},
        {"open 0 GOLD METAL; window; mask 1 2 3; import GOLD X", "GOLD=4 #1=1 #2=2 #3=3 X=5"},
        {"open 0 GOLD METAL; save .dxf; mask 2; window; again .dxf", "0=1 GOLD=4 METAL=3", alone},
        {"mask 1 2; save .dxf; open AA GOLD; window; again .dxf; import GOLD", "#1=1 #2=2 GOLD=3"},
        {"mask 1 2; save .cif; open AA GOLD; window; again .cif; save .cif; fresh; user 7 GOLD; again .cif",
         "#1=1 #2=2"},
        {"open AA GOLD; window; mask 1 2; back; mask 9; import GOLD", "GOLD=3 #9=9", "GOLD=1 #9=9"},
        {"open AA GOLD; window; draw 2; save .gds; back; mask 9; back; again .gds; import GOLD", "GOLD=2 #2=2",
         "GOLD=1 #2=2"},
        {"pairs on; mask 5 6; save .gds; attach .gds; open A B C D; save .gds; pairs off; again .gds",
         "A=1 B=2 C=3 D=4"},
        {"pairs on; mask 5 6; window; mask 7 8; back; save .gds; pairs off; again .gds", "#5=5 #6=6"},
        {"pairs on; open 0 GOLD METAL; save .gds; open X Y; again .gds; update METAL NEW GOLD 0",
         "0=1 GOLD=2 METAL=3 NEW=4"},
        {"pairs on; open 0 GOLD METAL; save .gds; restart; again .gds; update METAL GOLD 0", alone},
        {"pairs on; mask 5 6; window; open 0 GOLD METAL; save .gds; open X Y; again .gds; update METAL GOLD 0",
         "0=3 GOLD=4 METAL=5", alone},
        {"pairs on; mask 7 5 6; save .gds; open X; mask 5 6; attach .gds", "#7=3 #5=2 #6=1"},
        {"pairs on; mask 7 5 6; window; mask 5 4", "#5=2 #4=4", "#5=2 #4=1"},
        {"pairs on; open 0 GOLD METAL; save .gds; again .gds; window; mask 1 2 3; import METAL X",
         "METAL=4 #1=1 #2=2 #3=3 X=5", "METAL=4 #1=3 #2=2 #3=1 X=5"},
        {"pairs on; open 0 GOLD METAL; save .gds; mask 5 6; window; again .gds; update METAL GOLD 0",
         "0=4 GOLD=7 METAL=3", alone},
        {"pairs on; user 7 GOLD; draw 7 4; save .gds; again .gds; draw 7; import GOLD", "#7=7 #4=1 GOLD=7"},
        {"pairs on; mask 1 2 5 9; user 5 GOLD; import GOLD; save .gds; again .gds", "#1=4 #2=3 #5=2 #9=1 GOLD=5"},
        {"pairs on; mask 1 2 5 9; save .gds; user 5 GOLD; again .gds; import GOLD", "#1=4 #2=3 #5=2 #9=1 GOLD=5"},
        {"pairs on; mask 5 2 7; save .gds; mask; user 5 GOLD; again .gds", "#5=5 #2=2 #7=1"},
        {"pairs on; mask 5 2 7; save .dxf; again .dxf", "#5=5 #2=2 #7=7"},
        {"pairs on; draw 1 2; save .cif; mask 6 7 2; attach .cif", "#1=4 #2=1 #6=3 #7=2"},
        {"pairs on; mask 1 2; save .dxf; mask 6 7; window; again .dxf", "#1=4 #2=3", "#1=1 #2=2"},
        {"draw 1; import 0 GOLD; window; draw 2 3; import GOLD", "GOLD=3 #2=2 #3=3", "GOLD=1 #2=2 #3=3"},
        {"pairs off; mask 1 2; save .dxf; maps 1 68; mask 68; attach .dxf; pairs off", "#1=2 #2=3 #68=68"},
        // after numbers that an earlier file has brought
        {"pairs on; mask 5 6; open A B C D E; save .gds; again .gds; save .gds; pairs off; again .gds",
         "A=1 B=2 C=3 D=4 E=5"},
        // imported into a mask
        {"open 0 GOLD METAL; restart; mask 1 2 3; import 0 METAL", "0=4 METAL=5 #1=1 #2=2 #3=3"},
        {"open 0 GOLD METAL; mask 1; import METAL", "METAL=2 #1=1"},
        {"user 2 GOLD; mask 1 2; import X GOLD", "#1=1 #2=2 X=3 GOLD=2"},
        {"open 0 GOLD METAL; import METAL X", "0=1 GOLD=2 METAL=3 X=4"},
        // updated by a revised drawing
        {"open 0 GOLD METAL; update METAL NEW GOLD 0", "0=1 GOLD=2 METAL=3 NEW=4"},
        {"open 0 GOLD METAL; save .gds; open X Y; again .gds; update METAL NEW GOLD 0", "0=1 GOLD=2 METAL=3 NEW=4"},
        {"open 0 GOLD METAL; reset; open 0 GOLD METAL; save .gds; again .gds; update METAL NEW GOLD 0",
         "0=1 GOLD=2 METAL=3 NEW=4"},
        {"open 0 GOLD METAL; save .gds; restart; again .gds; update METAL GOLD 0", alone},
        {"open 0 GOLD METAL; save .svg; open X Y; again .svg", alone},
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
        {"open A GOLD; draw 5; save .dxf; fresh; user 5 GOLD; again .dxf", "A=1 GOLD=5 #5=2"},
        {"open A GOLD; draw 5; save .cif; fresh; user 5 GOLD; again .cif", "A=1 GOLD=5 #5=2"},
    };
    for (const auto& c : cases)
        for (bool atWindow : {true, false}) {
            desk d(atWindow);
            d.run(c.steps);
            EXPECT_EQ(d.numbers(), atWindow ? c.atWindow : c.byScript)
                << (atWindow ? "window: " : "script: ") << c.steps;
        }
}

TEST(layersOfFiles, aWindowKeepsItsNamesAndColours) {
    desk d(true);
    const auto looks = [] {
        QStringList all;
        for (int n : {1, 2}) all << layers::num[n].getName() << layers::num[n].pen.color().name();
        return all;
    };
    d.run("mask 1 2");
    const QStringList before = looks();
    d.run("window; open 0 GOLD");
    EXPECT_EQ(looks(), before);
    EXPECT_EQ(layers::num[4].getName(), "GOLD");
    EXPECT_TRUE(lastNotice().contains("another window")) << lastNotice().toStdString();
    EXPECT_EQ(layers::num[4].namedBy, namer::file);
    d.run("back; draw 4; back; open X");  // a layer that both use
    EXPECT_EQ(layers::num[4].getName(), "GOLD");
}

TEST(layersOfFiles, numbersGoWithTheirFile) {
    for (const char* next : {"open X", "restart"}) {
        desk d(true);
        d.run(QString("pairs on; mask 7 5 6; %1; mask; draw 3; save .gds; pairs off; again .gds").arg(next));
        EXPECT_EQ(d.numbers(), "#3=3") << next;
    }
}

// Also when the drawing is opened again.
TEST(layersOfFiles, coloursOfALayerFileStay) {
    desk d(true);
    d.run("open 0 GOLD; colour 2; open 0 GOLD; window; open GOLD; back; open 0 GOLD");
    EXPECT_EQ(layers::num[2].pen.color(), QColor(1, 2, 3));
}

TEST(layersOfFiles, hiddenOnesAreTold) {
    desk d(true);
    layers::num[1].disable();
    for (const char* names : {"open 0", "mask 1", "mask 2"}) {
        d.run(names);
        EXPECT_EQ(lastNotice().contains("hidden"), names != QString("mask 2")) << names;
        EXPECT_FALSE(layers::num[1].enabled);
    }
}

}  // namespace
