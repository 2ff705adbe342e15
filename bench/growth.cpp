/*
 * Writes a random design for each size on the command line, opens it in KLayout if that can be
 * started, and then takes it through a fixed series of steps, printing time and memory for each.
 * Every one of these three jobs runs in a child process of its own, so none inherits the memory of
 * another. They share only the file, which the first job writes and the other two read. Within the
 * last job the steps build on each other, so their order is part of what is measured.
 */
#include "boolmw/booleanThreadManager.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "database/pointerPicking.h"
#include "design/command.h"
#include "design/commandLock.h"
#include "design/layoutDesign.h"
#include "layers/layers.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <QApplication>
#include <QElapsedTimer>
#include <QFile>
#include <QProcess>
#include <QTemporaryDir>

#include <cstdio>
#include <cstdlib>
#include <random>
#include <sys/wait.h>
#include <unistd.h>

// How time and memory grow with a design: rectangles written as polygons, a hundredth as many references, on 16 layers.
// For each size a row with milliseconds, and what the process took in megabytes by then and, in brackets, at most on
// the way; growth.md keeps them. KLayout opens the same file:
//
//     bench_growth 200000 2000000 21000000

namespace {

// What the process takes now, or took at most since the last call of forgetPeak().
double megabytes(const char* key) {
    QFile file("/proc/self/status");
    if (!file.open(QIODevice::ReadOnly)) return 0;
    // A line such as "VmRSS:   12345 kB" is reduced to single spaces and its second field taken.
    // The kB there are 1024 bytes, so this one gives 12.6.
    for (const QByteArray& line : file.readAll().split('\n'))
        if (line.startsWith(key)) return line.simplified().split(' ')[1].toDouble() * 1024 / 1e6;
    return 0;
}

void forgetPeak() {
    QFile file("/proc/self/clear_refs");
    // On Linux a 5 sets the peak, VmHWM, back to the present resident size.
    if (file.open(QIODevice::WriteOnly)) file.write("5");
}

void write(int shapes, const QString& file) {
    layoutDesign design;
    cell* part = design.addCell("PART");
    part->addPolygon({{0, 0}, {900, 0}, {900, 900}, {0, 900}, {0, 0}}, 1);
    cell* top = design.addCell("TOP");
    std::mt19937 random(1);
    // Gives each shape an area of about 1000 by 1000 whatever their number: 2,000,000 shapes get a
    // side of 1,414,000. Windows of a fixed size thus hold similar numbers of shapes in all
    // designs.
    const int side = int(std::sqrt(double(shapes))) * 1000;
    const auto any = [&](int below) { return int(random() % unsigned(below)); };
    for (int i = 0; i < shapes; i++) {
        // The four values are drawn in this order, so the fixed seed repeats the same shapes.
        // Width and height lie between 50 and 1549.
        const int x = any(side), y = any(side), right = x + 50 + any(1500), upper = y + 50 + any(1500);
        top->addPolygon({{x, y}, {right, y}, {right, upper}, {x, upper}, {x, y}}, 1 + i % 16);
    }
    for (int i = 0; i < shapes / 100; i++) top->addCellref(part, QPoint(any(side), any(side)));
    design.setCell(top);
    design.saveFile(file);
}

// The whole cell, or a part of it around the middle.
void paint(layoutDesign& design, double part = 1) {
    // Kept between calls, so only the first full view pays for creating the image and starting its
    // threads.
    static raziveImage image(1600, 1000);
    static const bool once = (image.setMultiThread(), true);
    (void)once;
    QPoint lower, upper;
    unsigned long long count;
    design.currentCell->paintInfoGet(&lower, &upper, &count);
    strans view;
    // The middle of the image of 1600 by 1000 pixels, where the middle of the design is to appear.
    view.translate(800, 500);
    view.setMirror_x();
    // With part = 1 the height of the design fills the 1000 pixels. A part of 0.1 magnifies ten
    // times in both directions and so shows a hundredth of the area, and 0.001 shows a millionth.
    view.scale(1000.0 / (double(upper.y()) - lower.y()) / part);
    // Halved before adding, since the sum of two large coordinates could overflow an int.
    view.translate(-(lower.x() / 2 + upper.x() / 2), -(lower.y() / 2 + upper.y() / 2));
    layers::calLayerColor();
    image.setDrawTrans(view);
    image.reset();
    design.currentCell->paint(image.painter.get(), true);
    // Painting goes on in other threads, so without this wait the step would end before the image
    // is complete.
    image.waitFinished();
}

// A window around about ten shapes.
QRect ten(layoutDesign& design) {
    QPoint lower, upper;
    unsigned long long count;
    design.currentCell->paintInfoGet(&lower, &upper, &count);
    const int x = lower.x() / 2 + upper.x() / 2, y = lower.y() / 2 + upper.y() / 2;
    // The first corner has the larger y, so topLeft() is the upper left corner in the design,
    // where y grows upwards, and height() is negative.
    return QRect(QPoint(x, y + 1500), QPoint(x + 1500, y));
}

// As a drag of the mouse does it.
void selectTen(layoutDesign& design) {
    const auto select = [&] {
        // Makes a repeated call select the same shapes instead of adding to an earlier selection.
        design.currentCell->deselectAll();
        design.currentCell->fSelect(ten(design));
        design.currentCell->cSelect(ten(design));
    };
    selectInDesign(design, select, {});
}

void pick(layoutDesign& design) {
    const commandLock lock(design, commandLock::looking);
    elementUnderPointer(design.currentCell, ten(design).topLeft(), 100, everything, false);
}

void move(layoutDesign& design) {
    // Moves whatever an earlier step left selected: first the ten, later everything.
    changeCurrentCell(design, [&] { design.currentCell->moveSelect(QPoint(100, 0)); }, {});
}

void undo(layoutDesign& design) {
    changeWithoutUndo(design, [&] { design.undo(); }, {});
}

void redo(layoutDesign& design) {
    changeWithoutUndo(design, [&] { design.redo(); }, {});
}

void changePlaced(layoutDesign& design) {
    // Remembered to return to, because the change is made in PART, the cell that TOP places.
    const cell* top = design.currentCell;
    design.setCell(QStringLiteral("PART"));
    changeCurrentCell(design, [&] { design.currentCell->addBox(0, 0, 500, 500, 2); }, {});
    // Taken back at once, so PART is as before when the later steps paint and flatten it.
    design.undo();
    design.setCell(top);
}

// Of the design, placed in so many columns and rows.
void merge(layoutDesign& design, int placed = 1) {
    const QPoint lower = design.currentCell->minimum(), upper = design.currentCell->maximum();
    cell wafer, result;
    // The pitch is the extent of the cell, so the copies stand edge to edge. With placed = 7 they
    // form 7 by 7, which is 49. The array and the result live in local cells, and the design stays
    // as it is.
    wafer.addCellrefArray(design.currentCell, QPoint(0, 0), upper - lower, placed, placed);
    booleanThreadManager manager;
    manager.setSource(&wafer, 1, -1);
    manager.setDest(&result, 1);
    manager.doMerge();
}

// All steps work on one design: a move needs the selection before it, and an undo needs a change.
// Saving overwrites the file that was opened, so this job has to come last for its size.
void measure(int shapes, const QString& file) {
    layoutDesign design;
    const struct {
        const char* name;
        std::function<void()> work;
    } steps[] = {
        {"open", [&] { design.openFile(file); }},
        {"full view", [&] { paint(design); }},
        {"again", [&] { paint(design); }},
        {"a hundredth of it", [&] { paint(design, 0.1); }},
        {"select ten", [&] { selectTen(design); }},
        {"again", [&] { selectTen(design); }},
        {"pick", [&] { pick(design); }},
        {"a hundredth of it", [&] { paint(design, 0.1); }},
        {"a millionth", [&] { paint(design, 0.001); }},
        {"move them", [&] { move(design); }},
        {"again", [&] { move(design); }},
        {"undo", [&] { undo(design); }},
        {"redo", [&] { redo(design); }},
        {"change the placed cell", [&] { changePlaced(design); }},
        {"full view", [&] { paint(design); }},
        {"select all", [&] { design.currentCell->selectAll(); }},
        {"move all", [&] { move(design); }},
        {"undo", [&] { undo(design); }},
        {"redo", [&] { redo(design); }},
        {"prepare undo", [&] { design.prepareUndo(); }},
        {"undo", [&] { design.undo(); }},
        {"save", [&] { design.saveFile(file); }},
        {"merge a layer", [&] { merge(design); }},
        {"merge it placed 49 times", [&] { merge(design, 7); }},
        {"flatten", [&] { design.currentCell->selectAll(), design.currentCell->flatAllSelect(); }},
    };
    std::printf("%9d", shapes);
    for (const auto& step : steps) {
        // Before the clock starts, so that the peak belongs to this step alone and the reset costs
        // it no time.
        forgetPeak();
        QElapsedTimer clock;
        clock.start();
        step.work();
        std::printf("  %s %lld ms %.0f (%.0f) MB", step.name, static_cast<long long>(clock.elapsed()),
                    megabytes("VmRSS:"), megabytes("VmHWM:"));
        // Shows each result as soon as it is there, and keeps it on the screen if a later step
        // ends the process.
        std::fflush(stdout);
    }
    std::printf("\n");
}

void openInKlayout(int, const QString& file) {
    QFile script(file + ".rb");
    if (!script.open(QIODevice::WriteOnly)) return;
    // The script takes its own time around the reading, which leaves out the start of the program.
    // It counts memory in pages of 4096 bytes.
    script.write(
        "start = Time.now\nlayout = RBA::Layout::new\nlayout.read($design)\n"
        "puts \"#{((Time.now - start) * 1000).round} ms #{File.read('/proc/self/statm').split[1].to_i * 4096 / "
        "1000000} MB\"\n");
    // Closing flushes the text to disk before the other process reads it.
    script.close();
    QProcess other;
    other.start("klayout", {"-b", "-rd", "design=" + file, "-r", script.fileName()});
    // Waits without a limit. If the program cannot be started this is false, and the row goes on
    // without an entry for it.
    if (other.waitForFinished(-1)) std::printf("  KLayout  open %s", other.readAllStandardOutput().constData());
}

}  // namespace

int main(int argc, char** argv) {
    qputenv("QT_QPA_PLATFORM", "offscreen");
    const QTemporaryDir folder;
    const QString file = folder.filePath("design.gds");
    for (int i = 1; i < argc; i++)
        for (auto* work : {write, openInKlayout, measure}) {  // a process each, as a user starts the program
            // The parent waits for each child before it starts the next, so the jobs never compete
            // and each finds the file complete.
            if (const pid_t child = fork(); child != 0) {
                waitpid(child, nullptr, 0);
                continue;
            }
            QApplication application(argc, argv);
            setup::init();
            work(std::atoi(argv[i]), file);
            // Needed because _exit() does not write out what stdio still buffers.
            std::fflush(stdout);
            // Leaves without running destructors; that of folder would delete the file the next
            // child needs.
            _exit(0);
        }
}
