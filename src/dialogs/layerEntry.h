#pragma once

#include "ui_layerEntryDialog.h"

#include <QWidget>

// Chooses an enabled layer by number, by the beginning of its name or by arrows. May offer one special entry, -1.
class layerEntry : public QWidget, public Ui::layerEntryDialog {
    Q_OBJECT

 public:
    explicit layerEntry(QWidget* parent);

    void setSpezial(QString name);
    void setEnable();  // of the arrows

 signals:
    void valueChanged(int layer);

 public slots:
    void setValue(int layer);  // a disabled layer gives 0
    int value();
    void layerUp();
    void layerDown();
    void numEdited(QString text);
    void nameEdited(QString text);
    void numFinshed();
    void nameFinshed();

 protected:
    bool eventFilter(QObject* field, QEvent* e) override;

 private:
    bool showsCurrent() const;  // not while more digits may follow
    QString currentName() const;
    void showSpezial();
    void take(int layer);

    int current = 0;
    QString typedName;  // what the user typed of a completed name
    QString spezialName;
    bool spezialEnabled = false;
};
