/*
 * Keeps a number field, a name field and two arrows in agreement about one current layer.
 * setValue() and the arrows go through show(), which writes both fields; typing is looked up by
 * byNumber() or byName(), and the other field follows. Both ways end in take(), the only place
 * that changes the current layer. Text that names nothing leaves that layer as it was and marks
 * the field instead.
 */
#include "dialogs/layerEntry.h"

#include "layers/layers.h"

layerEntry::layerEntry(QWidget* parent) : QWidget(parent) {
    setupUi(this);
    for (auto [button, picture] : {std::pair(plus, ":/icons/arrowup.png"), std::pair(minus, ":/icons/arrowdown.png")}) {
        QIcon icon(picture);
        icon.addFile(":/icons/arrowno.png", {}, QIcon::Disabled);
        button->setIcon(icon);
    }
    setValue(0);
    connect(plus, &QPushButton::clicked, this, &layerEntry::layerUp);
    connect(minus, &QPushButton::clicked, this, &layerEntry::layerDown);
    connect(editNum, &QLineEdit::textEdited, this, &layerEntry::numEdited);
    connect(editName, &QLineEdit::textEdited, this, &layerEntry::nameEdited);
    connect(editNum, &QLineEdit::editingFinished, this, &layerEntry::numFinshed);
    connect(editName, &QLineEdit::returnPressed, this, &layerEntry::nameFinshed);
}

int layerEntry::value() { return current; }

void layerEntry::setSpezial(QString name) {
    spezialName = name;
    spezialEnabled = true;
}

void layerEntry::offerDisabled() { disabledToo = true; }

bool layerEntry::offers(int layer) const {
    return layers::contains(layer) && (disabledToo || layers::at(layer).isEnabled());
}

// In steps of 1 or -1; -1 for none.
int layerEntry::nextOffered(int from, int step) const {
    // Stops at the first number outside the table, so a start beyond either end gives -1 at once.
    for (int n = from; layers::contains(n); n += step)
        if (offers(n)) return n;
    return -1;
}

void layerEntry::setEnable() {
    // The special entry lies below the lowest offered layer: the lower arrow reaches it from
    // there, but leads no further.
    minus->setEnabled(nextOffered(current - 1, -1) >= 0 || (current >= 0 && spezialEnabled));
    plus->setEnabled(nextOffered(current + 1, 1) >= 0);
}

// --- Choosing ---

void layerEntry::setValue(int layer) {
    if (layer < 0 && spezialEnabled) show(special);
    // A number outside the table changes nothing, except a negative one where there is a special
    // entry. Layer 0 is the fallback without being asked whether it is offered.
    if (layers::contains(layer)) show(offers(layer) ? layer : 0);
}

void layerEntry::layerUp() {
    // Without this test, going up from the last layer would pass -1 on and choose the special
    // entry. layerDown() passes it on for just that purpose.
    if (int next = nextOffered(current + 1, 1); next >= 0) setValue(next);
}

void layerEntry::layerDown() { setValue(nextOffered(current - 1, -1)); }

void layerEntry::show(int layer) {
    typedName = nameOf(layer);
    editName->setText(typedName);
    editNum->setText(numberOf(layer));
    take(layer);
}

void layerEntry::take(int layer) {
    current = layer;
    mark(nullptr);
    setEnable();
    // Listeners never hear of the special entry; value() returns it as -1.
    if (layer != special) emit valueChanged(layer);
}

void layerEntry::mark(QLineEdit* field) {
    marked = field;
    for (QLineEdit* each : {editNum, editName}) {
        QPalette colors;
        const QColor ground = palette().color(QPalette::Base);
        // Moves the ground towards red on light and dark palettes alike: white becomes 255, 170,
        // 170 and black 127, 0, 0.
        const QColor red((ground.red() + 255) / 2, ground.green() * 2 / 3, ground.blue() * 2 / 3);
        if (each == field) colors.setColor(QPalette::Base, red);
        each->setPalette(colors);
    }
}

// --- Typing ---

QString layerEntry::nameOf(int layer) const { return layer == special ? spezialName : layers::at(layer).getName(); }
QString layerEntry::numberOf(int layer) { return layer == special ? "-" : QString::number(layer); }

int layerEntry::find(const std::function<bool(const QString& name)>& fits) const {
    for (int n = 0; n < layers::count; n++)
        if (offers(n) && fits(layers::at(n).getName())) return n;
    // Layers come before the special entry, and of several that fit, the lowest number wins.
    return spezialEnabled && fits(spezialName) ? special : nothing;
}

int layerEntry::byName(const QString& text) const {
    // Every name begins with an empty text, so it would find the first layer.
    if (text.isEmpty()) return nothing;
    // The whole name goes first: otherwise "metal1" could find a "metal10" that has a lower
    // number.
    const int whole = find([&](const QString& name) { return name == text; });
    return whole != nothing ? whole : find([&](const QString& name) { return name.startsWith(text); });
}

int layerEntry::byNumber(const QString& text) const {
    bool isNumber = false;
    const int n = text.toInt(&isNumber);
    // A number that isn't offered names nothing, even if some layer's name begins with it.
    if (isNumber) return offers(n) ? n : nothing;
    return text == "-" && spezialEnabled ? special : byName(text);
}

// Who types a name there means the next layer by the next one.
void layerEntry::numEdited(QString text) {
    const bool isName = !text.isEmpty() && text != "-" && !text[0].isDigit();
    editName->setFocusPolicy(isName ? Qt::ClickFocus : Qt::StrongFocus);
    const int n = byNumber(text);
    typedName = n == nothing ? QString() : nameOf(n);
    editName->setText(typedName);
    n == nothing ? mark(editNum) : take(n);
}

void layerEntry::nameEdited(QString text) {
    const int n = byName(text);
    if (n == nothing) {
        typedName = text;
        editNum->clear();
        return mark(editName);
    }
    const QString name = nameOf(n);
    // Deleting the completed part leaves what was typed: then one character more goes.
    typedName = text == typedName && text != name ? text.chopped(1) : text;
    editNum->setText(numberOf(n));
    if (text != name) {
        editName->setText(name);
        editName->setSelection(typedName.size(), name.size());
    }
    take(n);
}

// It may have a name.
void layerEntry::numFinshed() {
    // A name typed here gives way to its layer's number when editing ends, but marked text stays
    // for the user to correct.
    if (!marked) editNum->setText(numberOf(current));
}

void layerEntry::nameFinshed() { editNum->setFocus(Qt::OtherFocusReason); }

#include "moc_layerEntry.cpp"
