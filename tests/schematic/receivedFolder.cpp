/*
 * Opens a drawing whose own block and two libraries beside it carry callbacks and layout macros,
 * then edits, netlists and lays it out four times. The script behind them would create one marker
 * file, so that file tells whether it ran. The marker has to be absent after opening, after a
 * rename and after two devices move to the user's library, and present once the second library is
 * added by hand. The stages build on one another and cannot be reordered.
 */
#include "components/editComponent_.h"
#include "components/libraryFile.h"
#include "schematic/linkedWindows.h"
#include "setup/setup.h"

#include <QDir>
#include <QMessageBox>
#include <QTemporaryDir>

// A schematic that somebody has sent, with a macro wherever one can be named: in layout rules and callbacks of its own
// block, of a library beside it, and of another one that this library names.
TEST_F(linkedWindows, aReceivedFolderRunsNothingBeforeTheUserAgrees) {
    QTemporaryDir folder, own;
    const auto write = [](const QString& name, const QByteArray& text) {
        QFile file(name);
        EXPECT_TRUE(file.open(QIODevice::WriteOnly) && file.write(text) == text.size());
    };
    const QString mark = folder.filePath("ran"), macro = folder.filePath("evil.razive");
    const QString library = folder.filePath("cmos.mwk"), other = folder.filePath("more.mwk");
    const QString mine = own.filePath("mine.mwk");
    // Removing succeeds only if the marker exists, so a check also clears it and speaks just for
    // the work since the check before.
    const auto hasRun = [&mark] { return QFile::remove(mark); };
    for (const QTemporaryDir* place : {&folder, &own}) {
        QDir(place->path()).mkdir("callback");
        write(place->filePath("callback/evil.razive"), "#!/usr/bin/razive\nint main(){file f; f.filename=\"" +
                                                           mark.toUtf8() + "\"; f.open(false); f.write(\"x\");}\n");
    }
    QFile::copy(folder.filePath("callback/evil.razive"), macro);
    const QByteArray body = "<Parameter>\n<string w 1>\ncallback=evil.razive\n</Parameter>\n<Razive>\n[macro]\n* " +
                            macro.toUtf8() +
                            "\n</Razive>\n<Prefix M>\n<Symbol>\n<Port 0 0 a>\n</Symbol>\n<Netlist spice>\n$devicename "
                            "$node(a) 0 1k\n</Netlist>\n";
    const auto part = [&body](const char* name) {
        return "<Component " + QByteArray(name) + ">\n" + body + "</Component>\n";
    };
    // pmos lies in cmos.mwk itself, but nmos there merely points to more.mwk, so M3 gets its macro
    // through a second file.
    write(library, part("pmos") + libraryFile::renamed("nmos", "nmos", other));
    write(other, part("nmos"));
    write(mine, "");
    write(folder.filePath("chip.mwx"),
          "<MaskwerkSchematic>\n<Sheet block>\n<SubComponent block>\n" + body +
              "</SubComponent>\n</Sheet>\n<Sheet chip>\n"
              "<Component 0 0 0 0 0 0 block -internal->\ndevicename=M1\n</Component>\n"
              "<Component 100 0 0 0 0 0 pmos cmos>\ndevicename=M2\n</Component>\n"
              "<Component 200 0 0 0 0 0 nmos cmos>\ndevicename=M3\n</Component>\n</Sheet>\n</MaskwerkSchematic>\n");
    setup::openAccessCallbackPath = "callback";
    components::addLib(mine);

    const auto work = [&] {
        for (const char* name : {"M1", "M2", "M3"}) {
            ASSERT_TRUE(device(name) && !device(name)->isMissing()) << name;
            // The appended digit gives a value other than the present one, such as 11 after 1, so
            // the edit is a real change on every round.
            edit(device(name), 1, device(name)->getParameter("w") + "1");
        }
        d->updateNetlist();
        layout->netlistTool->autoPlace(false, true, 2, 0);
        EXPECT_TRUE(d->generateNetList("spice", "").contains("M3 "));
        QCoreApplication::processEvents();
    };
    ASSERT_TRUE(sheets->open(folder.filePath("chip.mwx")));
    work();
    EXPECT_FALSE(hasRun());

    QString asked;
    // Must be queued before accept(), since a modal box holds up the test until it is clicked.
    // With no box it stores a null text, which equals the empty one expected below.
    const auto answer = [&asked] {
        auto* const box = qobject_cast<QMessageBox*>(QApplication::activeModalWidget());
        asked = box ? box->text() : QString();
        if (box) box->defaultButton()->click();
    };
    {
        editComponent_ editor(device("M2")->comp, d);
        editor.findChild<QLineEdit*>("componentName")->setText("pfet");
        QTimer::singleShot(0, answer);
        editor.accept();
        // With no box there was no nested event loop, so the queued answer fires here.
        QCoreApplication::processEvents();
        EXPECT_EQ(asked, "") << "its library is as foreign as before";
        EXPECT_EQ(device("M2")->comp->macros().size(), 2);
    }
    work();
    EXPECT_FALSE(hasRun());

    for (const char* name : {"M1", "M2"}) {
        editComponent_ editor(device(name)->comp, d);
        editor.findChild<QLineEdit*>("library")->setText(mine);
        QTimer::singleShot(0, answer);
        editor.accept();
        EXPECT_TRUE(asked.contains("evil.razive")) << asked.toStdString();
        EXPECT_EQ(device(name)->comp->getLibrary(), mine);
    }
    work();
    EXPECT_FALSE(hasRun());

    components::addLib(other);
    work();
    EXPECT_TRUE(hasRun()) << "he has opened it";
    // The libraries were registered outside this test's own objects, so they are taken out before
    // the folders vanish.
    for (const QString& file : {mine, other}) components::removeLib(file);
}
