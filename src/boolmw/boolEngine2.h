#pragma once

#include "boolmw/boolEngine.h"

#include <QObject>

// An engine that tells its progress by a signal.
class boolEngine2 : public QObject, public boolEngine {
    Q_OBJECT

 public:
    void SetState(QString text) override { emit sendState(text); }

 signals:
    void sendState(QString text);
};
