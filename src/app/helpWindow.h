#pragma once

#include "app/helpText.h"

#include <QIcon>
#include <QKeySequence>
#include <QPixmap>
#include <QString>

// The command catalogue: what a command is called, who carries it out, its help topic, short key and icon, and what
// belongs to a help topic. Fixed tables; every call answers on its own and never fails.
class helpWindow {
 public:
    // The row of a command. All seven results are assigned at every call; a number without a command gives the name
    // "no function" and the receiver "NULL". slot is a static text in Qt's connect form.
    virtual void getFunctionInfo2(int id, QString* name, QString* receiver, const char** slot, helpText* topic,
                                  QString* menuText, QKeySequence* key, QIcon* icon);

    // --- by help topic
    static QString getMenuname(helpText topic);   // translated; the text of menu entries
    static QString getWhatsthis(helpText topic);  // the title, never translated; empty without one
    static QIcon getIcon(helpText topic);
    static QKeySequence getShortKey(helpText topic);
    // The same for the text editor, where plain keys type text: they get Ctrl, and Shift becomes Alt+Shift.
    static QKeySequence getNoNativeShortKey(helpText topic);
    static int getMode(helpText topic);  // the drawing mode that the command starts, -1 for none

    // A picture from the resources (":..." or a file below ":/icons/") as a square of the icon size.
    static QPixmap getPixmap(QString name);

    // --- help pages, online first when there is a site, else from the documentation folder
    static void showHelp();
    static void showHelp(helpText topic);
    static void showHelp(QString title);
    static void showModeHelp(int mode);
    static void setUrl(QString page);
};
