#pragma once

#include <QObject>
#include <QStringList>

#include <functional>

class QMenu;
class QSettings;
class lastOpenItem;
class mainWindow;

// The nine recent files of a kind of window, as entries of a menu. All windows of one kind share the stored list.
class lastOpen : public QObject {
    Q_OBJECT

 public:
    // offset tells the kinds apart in the settings: 0 layout, 20 schematic, 40 text editor.
    lastOpen(QMenu* menu, mainWindow* window, int offset, const char* open);  // the slot that opens one

    void update();  // reads the stored list again

 public slots:
    void add(QString file);
    void remove(QString file);

 private:
    QStringList stored(const QSettings& settings) const;
    void change(const std::function<void(QStringList&)>& edit);

    int offset;
    QList<lastOpenItem*> items;
};
