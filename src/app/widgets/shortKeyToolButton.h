#pragma once

#include "app/helpText.h"
#include "app/shortKey.h"

#include <QHash>
#include <QToolButton>

// A tool button that knows its command's help topic and can show the command's short key on its face.
class shortKeyToolButton : public QToolButton, protected shortKey {
    Q_OBJECT

 public:
    explicit shortKeyToolButton(QWidget* parent);

    static QHash<helpText, QString> newShortcuts;  // keys given while the program runs
    static bool displayShortkey;                   // all buttons show their keys

    void setHelpText(helpText topic);
    void setIcon2(QIcon icon);  // at the icon size, small pictures scaled up to it
    static QString mapShortcut(helpText topic, QString defaultKey);

    helpText topic{};

 protected:
    void paintEvent(QPaintEvent* e) override;
};
