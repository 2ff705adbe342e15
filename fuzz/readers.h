#pragma once

#include "database/cellList.h"
#include "drawing/drawingField.h"
#include "setup/setup.h"
#include "setup/system.h"

#include <QApplication>
#include <QDir>
#include <QFile>
#include <QTemporaryDir>

#include <cstdint>
#include <cstdlib>

// The readers believe in a small machine: what they let a file multiply stays far below the memory limit of a run.
std::uint64_t system::freeMem() { return 50000000; }

// The folder of the run. From the first call on there is an application, without a window.
inline const QTemporaryDir& fuzzFolder() {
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
    return folder;
}

inline void fuzzWrite(const QString& name, const void* data, std::size_t size) {
    const QString path = fuzzFolder().filePath(name);
    QDir().mkpath(QFileInfo(path).path());
    QFile file(path);
    if (!file.open(QIODevice::WriteOnly)) std::abort();
    file.write(static_cast<const char*>(data), qint64(size));
}

// Opens, imports, updates and saves a file of the folder. What was saved has to open again.
inline int fuzzDesign(const QString& name, const QString& savedName) {
    const QString path = fuzzFolder().filePath(name), saved = fuzzFolder().filePath("saved-" + savedName);
    static drawingField& design = *new drawingField;
    design.paintEnabled = false;
    setup::showReport = -1;
    setup::gdsMapLayer = setup::oasisMapLayer = false;  // a reader may have switched it on
    const bool opened = design.openFile(path);
    design.importFile(path);
    design.updateFile(path);
    if (!design.saveFile(saved) || (opened && !design.openFile(saved))) std::abort();
    return 0;
}

// The same for one input under a name that tells its format. One that is only read is saved in another.
inline int fuzzReader(const char* name, const std::uint8_t* data, std::size_t size, const char* savedName = nullptr) {
    fuzzWrite(name, data, size);
    return fuzzDesign(name, savedName ? savedName : name);
}
