/*
 * Gives each test a temporary folder with the library lib1, registered with the plug-in, and
 * clears the program's global lists afterwards. The destructor collects the libraries inside the
 * folder, deletes the folder and then calls forget() for each of them. Libraries elsewhere are
 * left alone.
 */
#pragma once

#include "components/component.h"
#include "components/components.h"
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

    // The next test has libraries of the same names, and nothing in them.
    ~openAccess() override {
        QStringList own;
        for (const QString& name : oaAPI::getLibs())
            if (oaAPI::getLibPath(name).startsWith(folder.path())) own += name + ".oa";
        for (const QString& known : std::as_const(own)) components::addLib(known);
        // The files go first, so forget() has to deal with nothing but the objects in memory.
        folder.remove();
        for (const QString& known : std::as_const(own)) forget(known);
    }

    static void forget(const QString& known) {
        // Deleted components of this library are revived first, so that the second loop catches
        // them too. It moves each object to the deleted library under a name that the next test
        // does not look for.
        const auto isAny = [](const component&) { return true; };
        for (const QString& name : components::getComponents(components::deletedLibrary))
            for (bool isFound = true; isFound;) isFound = components::revive(name, known, isAny);
        for (const QString& name : components::getComponents(known))
            while (component* const c = components::findComponent(name, known))
                components::rename(c, "of another test", components::deletedLibrary);
        components::removeLib(known);
    }

    QString addLibrary(const QString& name) {
        QDir(folder.path()).mkdir(name);
        oaAPI::registerLibrary(folder.filePath(name));
        return folder.filePath(name);
    }

    QTemporaryDir folder;
    QString library;
};
