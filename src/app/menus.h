#pragma once

#include <QMenu>
#include <QObject>
#include <QPointer>

// A node of a window's menu tree: a menu that can be found again by its path, such as "Main/Draw/Boolean Tools".
// The node owns its menu; the window owns the node.
class menus : public QObject {
    Q_OBJECT

 public:
    // Puts the new node at the head of the list. Its menu gets no title and no place: the caller gives it both.
    menus(menus* parent, QString* title, menus** list, QWidget* owner);
    ~menus() override;

    static QMenu* addMenu(menus* parent, QString* title, menus** list, QWidget* owner);
    static menus* findMenu(QString* path, menus* head);  // null when no node has exactly this path

    QString name;
    QPointer<QMenu> menu;
    menus* next;
};
