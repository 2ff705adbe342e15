#pragma once

#include "ui_layerEntryDialog.h"

#include <QWidget>

#include <functional>

// Chooses an enabled layer by number, by the beginning of its name or by arrows. May offer one special entry, -1. What
// names none of them stays where it was typed, marked, and no valueDialog is accepted with it.
class layerEntry : public QWidget, public Ui::layerEntryDialog {
    Q_OBJECT

 public:
    explicit layerEntry(QWidget* parent);

    void setSpezial(QString name);
    void offerDisabled();
    void setEnable();                              // of the arrows
    QLineEdit* unclear() const { return marked; }  // the field whose text names nothing, or null

 signals:
    void valueChanged(int layer);

 public slots:
    void setValue(int layer);  // a disabled layer gives 0
    int value();               // the last one that was named
    void layerUp();
    void layerDown();
    void numEdited(QString text);
    void nameEdited(QString text);
    void numFinshed();
    void nameFinshed();

 private:
    enum { special = -1, nothing = -2 };
    bool offers(int layer) const;
    int nextOffered(int from, int step) const;
    int find(const std::function<bool(const QString& name)>& fits) const;
    int byName(const QString& text) const;
    int byNumber(const QString& text) const;
    QString nameOf(int layer) const;
    static QString numberOf(int layer);
    void show(int layer);
    void take(int layer);
    void mark(QLineEdit* field);

    int current = 0;
    QString typedName;  // what the user typed of a completed name
    QString spezialName;
    bool spezialEnabled = false, disabledToo = false;
    QLineEdit* marked = nullptr;
};
