#pragma once

#include "database/cell.h"
#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "openaccess/oaAPI.h"
#include "setup/setup.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QDir>
#include <QTemporaryDir>

// A library of the plug-in that keeps them in files.
class openAccess : public testing::Test {
 protected:
    openAccess() {
        setup::init();
        oaAPI::setPluginFilename(QCoreApplication::applicationDirPath() + "/plugins/libmaskwerkstore.so");
        library = addLibrary("lib1");
    }

    QString addLibrary(const QString& name) {
        QDir(folder.path()).mkdir(name);
        oaAPI::registerLibrary(folder.filePath(name));
        return folder.filePath(name);
    }

    QTemporaryDir folder;
    QString library;
};
