#pragma once

#include "app/helpWindow.h"

// A command's row of the catalogue, as one value.
struct catalogueRow {
    QString name, receiver, menuText;
    const char* slot = nullptr;
    helpText topic{};
    QKeySequence key;
    QIcon icon;

    catalogueRow(helpWindow* window, int id) {
        window->getFunctionInfo2(id, &name, &receiver, &slot, &topic, &menuText, &key, &icon);
    }
};
