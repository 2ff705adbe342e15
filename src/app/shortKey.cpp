/*
 * Turns key codes into short key texts and back, finds what a key press may mean, and paints a
 * short key on a widget. Writing and reading share namedKeys and modifiers(), so the text of a key
 * that has a name leads back to that key. At most one modifier is understood. paint() splits its
 * text with the same helpers.
 */
#include "app/shortKey.h"

#include "layers/layer.h"

static constexpr std::pair<int, const char*> namedKeys[] = {
    {Qt::Key_Space, "Space"}, {Qt::Key_Insert, "Insert"}, {Qt::Key_Delete, "Delete"}, {Qt::Key_Clear, "Clear"},
    {Qt::Key_Home, "Home"},   {Qt::Key_End, "End"},       {Qt::Key_Left, "Left"},     {Qt::Key_Up, "Up"},
    {Qt::Key_Right, "Right"}, {Qt::Key_Down, "Down"},     {Qt::Key_PageUp, "PageUp"}, {Qt::Key_PageDown, "PageDown"},
    {Qt::Key_F1, "F1"},       {Qt::Key_F2, "F2"},         {Qt::Key_F3, "F3"},         {Qt::Key_F4, "F4"},
    {Qt::Key_F5, "F5"},       {Qt::Key_F6, "F6"},         {Qt::Key_F7, "F7"},         {Qt::Key_F8, "F8"},
    {Qt::Key_F9, "F9"},       {Qt::Key_F10, "F10"},       {Qt::Key_F11, "F11"},       {Qt::Key_F12, "F12"},
};

// The word in written, without its plus, must also stand in read, or a text from getModifiers()
// could not be read back. Words are compared with their case.
struct modifier {
    Qt::KeyboardModifier flag;
    const char* written;
    QStringList read;
    const char* picture;
};

static const QList<modifier>& modifiers() {
    static const QList<modifier> table = {
        {Qt::ShiftModifier, "Shift+", {"shift", "Shift", "SHIFT"}, ":/icons/shifticon.png"},
        {Qt::ControlModifier, "Ctrl+", {"ctrl", "Ctrl", "CTRL", "Control", "Command"}, ":/icons/ctlicon.png"},
        {Qt::AltModifier, "Alt+", {"alt", "ALT", "Alt"}, ":/icons/alticon.png"},
        {Qt::MetaModifier, "Meta+", {"Meta", "META"}, ":/icons/metaicon.png"},
    };
    return table;
}

// A text has lower case, and must lead back to its key.
static bool isLetter(int key) {
    // QChar holds 16 bits, while Qt's codes for keys without a character start at 0x01000000.
    if (key > 0xffff) return false;
    const QChar letter(key);
    // The key 0xff (ÿ) fails here: its upper case is U+0178, another code.
    return letter.isLetter() && letter.toLower().toUpper() == letter;
}

static bool isCharacterKey(int key) {
    // The period and the slash lie between the two ranges, so getKey() gives "none" for them.
    return (key >= Qt::Key_QuoteDbl && key <= Qt::Key_Minus) || (key >= Qt::Key_0 && key <= Qt::Key_At) ||
           isLetter(key);
}

// A plus sign in the first place is the plus key itself.
static QString keyPart(const QString& text) {
    // "Ctrl++" gives "+", and "Ctrl+Shift+a" gives "Shift+a", which names no key.
    qsizetype plus = text.indexOf('+', 1);
    return (plus < 0 ? text : text.mid(plus + 1)).trimmed();
}

QString shortKey::getKey(int key) {
    if (isCharacterKey(key)) return QString(QChar(key).toLower());
    for (auto [code, name] : namedKeys)
        if (code == key) return name;
    return "none";
}

QString shortKey::getModifiers(Qt::KeyboardModifiers flags) {
    for (const modifier& m : modifiers())
        if (flags == m.flag) return m.written;
    return {};
}

int shortKey::getShortkeyKey(QString text) {
    QString name = keyPart(text);
    for (auto [code, keyName] : namedKeys)
        if (name == QLatin1String(keyName)) return code;
    // Case counts: "d" gives Qt::Key_D, but "D" and "f5" give 0.
    if (name.size() != 1 || name[0].isUpper()) return 0;
    int key = name[0].toUpper().unicode();
    return isCharacterKey(key) ? key : 0;
}

Qt::KeyboardModifiers shortKey::getShortkeyModifiers(QString text) {
    qsizetype plus = text.indexOf('+');
    if (plus < 0) return {};
    QString word = text.left(plus).trimmed();
    for (const modifier& m : modifiers())
        if (m.read.contains(word)) return m.flag;
    return {};
}

// AltGr and Shift choose what a key writes.
QList<QKeyCombination> shortKey::meanings(const QKeyEvent& press) {
    const Qt::KeyboardModifiers held = press.modifiers();
    const Qt::KeyboardModifiers modifiers = held & ~(Qt::GroupSwitchModifier | Qt::KeypadModifier);
    const int key = press.key();
    QList<QKeyCombination> all = {QKeyCombination(modifiers, Qt::Key(key))};
    const bool isLatin = (key >= Qt::Key_0 && key <= Qt::Key_9) || (key >= Qt::Key_A && key <= Qt::Key_Z);
    // The keys 1 to 9 and 0 have the scan codes 10 to 19 there, so place runs from 1 to 10, and
    // place % 10 turns the last into 0. A code below 9 wraps round to a huge unsigned number and
    // fails the range. On a French layout the key that writes & has code 10 and so means 1 as
    // well.
    const quint32 place = press.nativeScanCode() - 9;  // in the row of digits, on X11 and Wayland
    if (!isLatin && !(held & (Qt::ShiftModifier | Qt::GroupSwitchModifier)) && place >= 1 && place <= 10)
        all << QKeyCombination(modifiers, Qt::Key(Qt::Key_0 + place % 10));
    return all;
}

Qt::KeyboardModifiers layer::getShortkeyModifiers() const { return shortKey::getShortkeyModifiers(shortkey); }
int layer::getShortkeyKey() const { return shortKey::getShortkeyKey(shortkey); }

void shortKey::paint(QWidget* widget, QString text) {
    if (text.isEmpty()) return;
    Qt::KeyboardModifiers flags = getShortkeyModifiers(text);
    QString name = keyPart(text);

    QPainter painter(widget);
    QRect area = widget->rect();
    for (const modifier& m : modifiers()) {
        if (flags != m.flag) continue;
        QPixmap picture(m.picture);
        painter.drawPixmap(QPointF(0, widget->height() - picture.deviceIndependentSize().height()), picture);
        // Raising the bottom edge by 4 moves the centred name up by 2.
        area.setBottom(area.bottom() - 4);
    }

    // Indexed by the length of the name: "a" gets 10 points, "F5" gets 8, and five letters or more
    // get 5.
    static constexpr int pointSizes[] = {10, 10, 8, 8, 6, 5};
    painter.setFont(QFont("Arial", pointSizes[std::min<qsizetype>(name.size(), 5)], QFont::Bold));
    if (name == "Backspace") name = "BSp";
    if (name == "PgDown") name = "PgDn";

    // A light halo keeps the name readable on any picture.
    constexpr int flagsOfText = Qt::AlignCenter | Qt::TextDontClip | Qt::TextWordWrap;
    painter.setPen(Qt::white);
    // A negative margin narrows the area: the first two shifts move the centred name by 1 to the
    // left or up, the last two move the whole area by 2 to the right or down. Black must come
    // last, on top.
    for (QMargins shift : {QMargins(0, 0, -2, 0), QMargins(0, 0, 0, -2), QMargins(-2, 0, 2, 0), QMargins(0, -2, 0, 2)})
        painter.drawText(area.marginsAdded(shift), flagsOfText, name);
    painter.setPen(Qt::black);
    painter.drawText(area, flagsOfText, name);
}
