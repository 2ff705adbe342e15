#include "dialogs/layerEntry.h"

#include "layers/layers.h"

#include <QApplication>
#include <QKeyEvent>

// The first enabled layer from `from` on, in steps of 1 or -1; -1 for none.
static int findEnabled(int from, int step) {
    for (int n = from; layers::contains(n); n += step)
        if (layers::at(n).isEnabled()) return n;
    return -1;
}

template <typename Test>
static int findName(Test fits) {
    for (int n = 0; n < layers::count; n++)
        if (layers::at(n).isEnabled() && fits(layers::at(n).getName())) return n;
    return -1;
}

layerEntry::layerEntry(QWidget* parent) : QWidget(parent) {
    setupUi(this);
    for (auto [button, picture] : {std::pair(plus, ":/icons/arrowup.png"), std::pair(minus, ":/icons/arrowdown.png")}) {
        QIcon icon(picture);
        icon.addFile(":/icons/arrowno.png", {}, QIcon::Disabled);
        button->setIcon(icon);
    }
    setValue(0);
    for (QLineEdit* field : {editNum, editName}) field->installEventFilter(this);
    connect(plus, &QPushButton::clicked, this, &layerEntry::layerUp);
    connect(minus, &QPushButton::clicked, this, &layerEntry::layerDown);
    connect(editNum, &QLineEdit::textEdited, this, &layerEntry::numEdited);
    connect(editName, &QLineEdit::textEdited, this, &layerEntry::nameEdited);
    connect(editNum, &QLineEdit::editingFinished, this, &layerEntry::numFinshed);
    connect(editName, &QLineEdit::editingFinished, this, &layerEntry::numFinshed);  // an emptied name comes back
    connect(editName, &QLineEdit::returnPressed, this, &layerEntry::nameFinshed);
}

int layerEntry::value() { return current; }

QString layerEntry::currentName() const { return current < 0 ? spezialName : layers::at(current).getName(); }

void layerEntry::setSpezial(QString name) {
    spezialName = name;
    spezialEnabled = true;
}

void layerEntry::showSpezial() {
    current = -1;
    editName->setText(spezialName);
    editNum->setText("-");
    setEnable();
}

void layerEntry::setEnable() {
    minus->setEnabled(findEnabled(current - 1, -1) >= 0 || (current >= 0 && spezialEnabled));
    plus->setEnabled(findEnabled(current + 1, 1) >= 0);
}

void layerEntry::take(int layer) {
    current = layer;
    setEnable();
    emit valueChanged(layer);
}

void layerEntry::setValue(int layer) {
    if (layer < 0 && spezialEnabled) showSpezial();
    if (!layers::contains(layer)) return;
    if (!layers::at(layer).isEnabled()) layer = 0;
    typedName = layers::at(layer).getName();
    editName->setText(typedName);
    editNum->setText(QString::number(layer));
    take(layer);
}

void layerEntry::layerUp() {
    if (int next = findEnabled(current + 1, 1); next >= 0) setValue(next);
}

void layerEntry::layerDown() {
    const int next = findEnabled(current - 1, -1);
    if (next >= 0) {
        setValue(next);
    } else if (spezialEnabled) {
        showSpezial();
    }
}

void layerEntry::numEdited(QString text) {
    bool number = true;
    const int n = text.isEmpty() ? 0 : text.toInt(&number);
    if (number && layers::contains(n)) {
        if (layers::at(n).isEnabled()) {
            editName->setText(layers::at(n).getName());
            return take(n);
        }
        if (n * 10 < layers::count) return editName->clear();  // more digits may follow
        if (current < 0) return editNum->setText("-");
    } else if (spezialEnabled) {
        return showSpezial();
    }
    editNum->setText(QString::number(current));
    emit valueChanged(current);
}

bool layerEntry::showsCurrent() const {
    bool number = false;
    const int n = editNum->text().toInt(&number);
    return number ? n == current : current < 0 && editNum->text() == "-";
}

void layerEntry::numFinshed() {
    if (!showsCurrent()) setValue(current);
}

// Who has typed no layer sees which one he has before he accepts it: neither that Return nor that click does so.
bool layerEntry::eventFilter(QObject* field, QEvent* e) {
    const int key = e->type() == QEvent::KeyPress ? static_cast<QKeyEvent*>(e)->key() : 0;
    const bool isReturn = key == Qt::Key_Return || key == Qt::Key_Enter;
    const bool isLeft = e->type() == QEvent::FocusOut && static_cast<QFocusEvent*>(e)->reason() == Qt::MouseFocusReason;
    if (!(isReturn || isLeft) || showsCurrent()) return QWidget::eventFilter(field, e);
    setValue(current);
    editNum->selectAll();
    auto* const clicked = isLeft ? qobject_cast<QPushButton*>(QApplication::focusWidget()) : nullptr;
    const auto release = [clicked] { clicked->setDown(false); };
    if (clicked && clicked->isDefault())
        connect(clicked, &QPushButton::pressed, clicked, release, Qt::SingleShotConnection);
    return isReturn;
}

void layerEntry::nameEdited(QString text) {
    if (text.isEmpty()) {
        typedName.clear();
        return editNum->clear();
    }
    int n = findName([&](const QString& name) { return name == text; });
    if (n >= 0) {
        typedName = text;
        editNum->setText(QString::number(n));
        return take(n);
    }
    n = findName([&](const QString& name) { return name.startsWith(text); });
    if (n < 0) {
        const QString name = currentName();
        editName->setText(name);
        return editName->setSelection(typedName.size(), name.size());
    }
    // Deleting the completed part leaves what was typed: then one character more goes.
    typedName = text == typedName ? text.chopped(1) : text;
    const QString name = layers::at(n).getName();
    editNum->setText(QString::number(n));
    editName->setText(name);
    editName->setSelection(typedName.size(), name.size());
    take(n);
}

void layerEntry::nameFinshed() { editNum->setFocus(Qt::OtherFocusReason); }

#include "moc_layerEntry.cpp"
