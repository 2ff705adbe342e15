#pragma once

#include "app/helpText.h"

#include <QIcon>
#include <QObject>
#include <QPointer>
#include <QToolButton>

// One command of a drop-down tool button; in use while it has a button.
class subToolButton : public QObject {
    Q_OBJECT

 public:
    explicit subToolButton(QObject* parent = nullptr, const char* name = nullptr);

    QIcon icon;
    QToolButton* button = nullptr;  // in the drop-down window, which owns it
    QPointer<QObject> receiver;
    const char* slot = nullptr;
    QString whatsThis;
    QString text2;
    QString text;
    helpText topic{};
    int num = 0;
    int mode = -1;

 signals:
    void clicked(int num);

 public slots:
    void activated();
};
