#pragma once

#include "database/cellList.h"
#include "drawing/drawingField.h"
#include "setup/setup.h"
#include "setup/system.h"

#include <QApplication>
#include <QDir>
#include <QFile>
#include <QFileInfo>
#include <QTemporaryDir>

#include <cstdint>
#include <cstdlib>

// The readers believe in a small machine: what they let a file multiply stays far below the memory limit of a run.
std::uint64_t system::freeMem() { return 50000000; }

// Writes an input to a file in memory. The first time it makes the application, with settings of its own.
inline QString fuzzFile(const QString& name, const std::uint8_t* data, std::size_t size) {
    static int argc = 1;
    static char program[] = "fuzz", *argv[] = {program, nullptr};
    static QTemporaryDir folder("/dev/shm/fuzzXXXXXX");
    static const bool prepared = [] {
        qputenv("QT_QPA_PLATFORM", "offscreen");
        qputenv("XDG_CONFIG_HOME", folder.path().toUtf8());
        qInstallMessageHandler([](QtMsgType, const QMessageLogContext&, const QString&) {});
        return new QApplication(argc, argv);
    }();
    (void)prepared;
    setup::showReport = -1;
    QFile file(folder.filePath(name));
    QDir().mkpath(QFileInfo(file).path());
    if (!file.open(QIODevice::WriteOnly)) std::abort();
    file.write(reinterpret_cast<const char*>(data), qint64(size));
    return file.fileName();
}

// Opens, imports, updates and saves a file. What was saved has to open again.
inline int fuzzDesign(const QString& file, const QString& saved) {
    static drawingField& design = *new drawingField;
    design.paintEnabled = false;
    setup::gdsMapLayer = setup::oasisMapLayer = false;  // a reader may have switched it on
    const bool opened = design.openFile(file);
    design.importFile(file);
    design.updateFile(file);
    if (!design.saveFile(saved) || (opened && !design.openFile(saved))) std::abort();
    return 0;
}

// The same for one input under a name that tells its format. One that is only read is saved in another one.
inline int fuzzReader(const char* name, const std::uint8_t* data, std::size_t size, const char* savedName) {
    const QString file = fuzzFile(name, data, size);
    return fuzzDesign(file, QFileInfo(file).path() + "/saved-" + savedName);
}
