#pragma once

#include <QAction>
#include <QObject>
#include <QPointer>

class mainWindow;
class menus;

// A menu entry that runs a macro file. The window's macroList holds and deletes it.
class macroMenuEntry : public QObject {
    Q_OBJECT

 public:
    macroMenuEntry(QString* file, macroMenuEntry** list, mainWindow* window, QString* name, QString* help, menus* menu);

    mainWindow* window;
    QString file;
    QString name;
    QString help;
    macroMenuEntry* next;
    menus* menu;
    QPointer<QAction> action;

 public slots:
    void start();
};
