#pragma once

#include <QAction>

// One recent file in a menu; invisible without a path.
class lastOpenItem : public QAction {
    Q_OBJECT

 public:
    explicit lastOpenItem(QObject* parent);
    void setPath(QString file);

 signals:
    void openFile(QString file);

 private:
    QString path;
};
