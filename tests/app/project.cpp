/*
 * Follows the windows kept in the table project::projects, whose entries pair a layout window with
 * a schematic one. The tests create, look up and close pairs, fill the table up, and let worker
 * threads ask for windows. They share this one static table, so the fixture empties it after each
 * test.
 */
#include "app/project.h"

#include "app/guiWorkThread.h"
#include "layoutwindow/razive.h"
#include "schematic/schematic.h"

#include <gtest/gtest.h>

#include <QThread>

class registry : public testing::Test {
 protected:
    // Each slot is nulled before its window is deleted, so code run by the destructor finds no
    // pointer to it here.
    void TearDown() override {
        for (project& entry : project::projects) {
            delete std::exchange(entry.raziveWindow, nullptr);
            delete std::exchange(entry.schematicWindow, nullptr);
        }
    }
};

TEST_F(registry, pairsWindows) {
    razive* first = project::getRazive();
    EXPECT_EQ(project::getRazive(), first);
    razive* second = project::newRazive(viewModeType::full);
    EXPECT_EQ(project::getNextRazive(second), first);
    EXPECT_FALSE(project::hasSchematic(first));

    schematic* partner = project::getSchematic(first);
    EXPECT_EQ(project::getSchematic(first), partner);
    EXPECT_EQ(project::getRazive(partner), first);

    // Closing only takes the window out of the table; the object lives on until the delete below.
    project::closeRazive(first);
    EXPECT_FALSE(project::validRazive(first));
    EXPECT_TRUE(project::validSchematic(partner));
    EXPECT_EQ(project::getNextRazive(first), nullptr);
    // The partner kept its entry, so its new layout goes into slot 0 again.
    razive* other = project::getRazive(partner);
    EXPECT_NE(other, first);
    EXPECT_EQ(project::projects[0].raziveWindow, other);
    delete first;

    EXPECT_FALSE(project::validRazive(nullptr));
    project::closeRazive(nullptr);
}

TEST_F(registry, endsWithItsTable) {
    razive* window = project::newRazive(viewModeType::full);
    // One window in all slots makes the table look full. Entry 127 is free, yet must not be handed
    // out.
    for (project& entry : project::projects) entry.raziveWindow = window;
    project::projects[127].raziveWindow = nullptr;
    EXPECT_EQ(project::newRazive(viewModeType::full), nullptr);
    EXPECT_EQ(project::newSchematic(), nullptr);
    // Otherwise TearDown would delete the same window once per entry.
    for (project& entry : project::projects) entry.raziveWindow = nullptr;
    delete window;
}

TEST_F(registry, buildsWindowsForWorkersOnTheGuiThread) {
    project::init();
    std::atomic<int> built = 0;
    QList<QThread*> workers;
    for (int t = 0; t < 4; t++) {
        workers << QThread::create([&] {
            for (int i = 0; i < 5; i++)
                if (razive* w = project::newRazive(viewModeType::basic); w && w->thread() == qApp->thread()) built++;
        });
        workers.last()->start();
    }
    // The windows are built on this thread, so it has to serve the workers instead of blocking
    // until they end.
    guiWorkThread::serveWhile(
        [&] { return !std::all_of(workers.begin(), workers.end(), [](QThread* w) { return w->isFinished(); }); });
    qDeleteAll(workers);
    EXPECT_EQ(built, 20);
    // A set drops repeats: 4 workers with 5 windows each must leave 20 different pointers.
    QSet<razive*> different;
    for (project& entry : project::projects)
        if (entry.raziveWindow) different << entry.raziveWindow;
    EXPECT_EQ(different.size(), 20);
}
