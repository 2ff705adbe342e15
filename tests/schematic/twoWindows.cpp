/*
 * Lets a simulated user draw, paste, save, open and close at random in two windows that share
 * three files, and checks the disk after each step. An act picks a window, a file and an action,
 * and a timer answers the dialogs that block it. The test then reads the files back and compares
 * their port names with the previous ones and with the window. As drawn ports are numbered, lost,
 * foreign or doubled content shows up in the names.
 */
#include "formats/schematic/sheetFormat.h"
#include "layoutwindow/editor.h"
#include "schematic/changeSheet.h"
#include "schematic/sElement.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"

#include <QDir>
#include <QSet>
#include <QTemporaryDir>
#include <QTest>

#include <algorithm>
#include <random>

namespace {

QStringList portsOf(const schematicDesign& design) {
    QStringList ports;
    for (const sheetList* node = design.firstSheet; node; node = node->nextSheet)
        for (sElement* e : node->thisSheet->elements())
            if (e->isPort()) ports += e->getParameter("name");
    ports.sort();
    return ports;
}

QStringList portsIn(const QString& file) {
    // A missing file counts as empty, just as one without an entry in before does, so files not
    // yet saved compare as unchanged.
    if (!QFileInfo::exists(file)) return {};
    schematicDesign design;
    EXPECT_EQ(sheetFormat::find(file)->load(&design, file), fileResult::done);
    return portsOf(design);
}

// Somebody who works in two windows with a few files, and answers each question by chance. Each port has another name.
class restlessUser {
 public:
    explicit restlessUser(unsigned seed) : random(seed) {
        for (schematic*& window : windows) window = project::newSchematic();
        // With an interval of 0 it also fires inside the event loop of a modal dialog, which is
        // what lets a blocked call in act() return.
        answers.callOnTimeout([this] { answer(qobject_cast<QDialog*>(QApplication::activeModalWidget())); });
        answers.start(0);
    }
    ~restlessUser() {
        answers.stop();
        for (schematic* window : windows) delete window;
    }

    QString act() {
        window = windows[any(2)];
        asked = false;
        chosen = files[any(int(files.size()))];
        schematicDisplay* d = window->drawing;
        switch (any(8)) {
            case 0:
                d->setSheet(d->blankSheet());
                [[fallthrough]];
            case 1:
                addToSheet(*d, [&] {
                    d->currentSheet->addPort({40 * ports, 0}, "p" + QString::number(ports));
                    d->currentSheet->read("<Rect 0 -100 40 -60 ffffff>");
                });
                ports++;
                return "draw";
            case 2:
                // This region encloses the rectangle from 0,-100 to 40,-60 but not the ports at y
                // 0, so a paste changes a window without doubling a port name.
                d->points = {{-10, -110}, {50, -50}};
                d->copyClipboardRegion();
                d = windows[any(2)]->drawing;
                d->pastClipboard();
                QTest::mouseClick(d, Qt::LeftButton);  // where the copies hang at the pointer
                return "paste";
            case 3:
            case 4:
                window->saveGui();
                return "save";
            case 5:
                window->saveAsGui();
                return "save as " + chosen;
            case 6:
                window->openGui(chosen);
                return "open " + chosen;
            default:
                window->closeDesignGui();
                return "close";
        }
    }

    // Has to be declared before files, whose initializer needs its path.
    const QTemporaryDir folder;
    const QStringList files{folder.filePath("a.mwx"), folder.filePath("b.mwx"), folder.filePath("c.mwx")};
    schematic* window = nullptr;  // of the last act
    bool asked = false;

 private:
    // Gives 0 to count - 1; count must not be 0, as it is the divisor.
    int any(int count) { return int(random() % unsigned(count)); }
    void answer(QDialog* dialog) {
        if (!dialog) return;
        asked = true;
        if (qobject_cast<QFileDialog*>(dialog)) return acceptFile(dialog, chosen);
        const auto buttons = dialog->findChildren<QPushButton*>();
        if (!buttons.isEmpty()) buttons[any(int(buttons.size()))]->click();
    }

    std::mt19937 random;
    schematic* windows[2];
    QTimer answers;
    QString chosen;
    int ports = 0;
};

}  // namespace

TEST(twoWindows, eachFileHoldsWhatStoodInAWindowWithItsName) {
    for (unsigned seed = 1; seed <= 4; seed++) {
        restlessUser user(seed);
        QHash<QString, QStringList> before;
        QSet<QString> saved;
        QStringList done;
        for (int step = 0; step < 100; step++) {
            done += user.act();
            SCOPED_TRACE(done.mid(std::max<qsizetype>(done.size() - 8, 0)).join(", ").toStdString());
            const QStringList shown = portsOf(*user.window->drawing);
            for (const QString& file : user.files) {
                const QStringList was = before.value(file), now = portsIn(file);
                if (now == was) continue;
                ASSERT_TRUE(done.last().startsWith("save") || user.asked);
                // After a close, the window no longer tells what was written, so shown is of no
                // use.
                if (done.last() != "close") {
                    ASSERT_EQ(now, shown) << file.toStdString();
                }
                if (!user.asked) {  // nothing of other files, and nothing twice
                    // A port that was there keeps its count, and a new one must come once and must
                    // not have been in any file before: a p7 once saved elsewhere would mean that
                    // foreign content got in.
                    for (const QString& port : now)
                        ASSERT_TRUE(now.count(port) == std::max<qsizetype>(was.count(port), 1) &&
                                    (was.contains(port) || !saved.contains(port)))
                            << port.toStdString();
                }
                before[file] = now;
                saved += QSet(now.begin(), now.end());
            }
        }
        // With few ports saved, the checks above would have had little to compare.
        EXPECT_GT(saved.size(), 10);
    }
}
