/*
 * Links menu nodes into a list, gives each a slash-joined path built from its parent's, and finds
 * a node by that exact path.
 */
#include "app/menus.h"

#include "app/menuAction.h"

// next has to take the old head before the body overwrites it.
menus::menus(menus* parent, QString* title, menus** list, QWidget* owner)
    : QObject(owner), name(parent ? parent->name + '/' + *title : *title), menu(new menuAction), next(*list) {
    menu->setTearOffEnabled(true);
    *list = this;
}

menus::~menus() { delete menu; }

QMenu* menus::addMenu(menus* parent, QString* title, menus** list, QWidget* owner) {
    return (new menus(parent, title, list, owner))->menu;
}

menus* menus::findMenu(QString* path, menus* head) {
    while (head && head->name != *path) head = head->next;
    return head;
}

#include "moc_menus.cpp"
