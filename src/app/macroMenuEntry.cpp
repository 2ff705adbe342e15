#include "app/macroMenuEntry.h"

#include "app/mainWindow.h"

macroMenuEntry::macroMenuEntry(QString* file, macroMenuEntry** list, mainWindow* window, QString* name, QString* help,
                               menus* menu)
    : window(window), file(*file), name(*name), help(*help), next(*list), menu(menu) {
    *list = this;
}

void macroMenuEntry::start() { window->macroStart(file, name); }

#include "moc_macroMenuEntry.cpp"
