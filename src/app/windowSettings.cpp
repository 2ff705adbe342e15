/*
 * Brings windows back to where they were closed, with their tool bars, and stores both again. The
 * setup functions pick the constant for their kind of window, which holds its keys and first
 * values, and call its methods: restoring reads a QSettings directly, saving runs inside
 * changeSettings(). Positions are stored with the window frame and sizes without it, so saving and
 * restoring must agree on that.
 */
#include "app/windowSettings.h"

#include "app/mouseHelp.h"
#include "schematic/schematic.h"
#include "setup/changeSettings.h"
#include "setup/setup.h"
#include "textedit/textEdit.h"

#include <QApplication>
#include <QCryptographicHash>
#include <QScreen>
#include <QSettings>

#include <algorithm>

// The frame isn't known before the window is shown.
static constexpr QSize frame(10, 40);

// One axis, frame included: where a window lies as a whole on the part of the screen that is free for it.
struct span {
    int first, length;

    // A length of 100 or less is no usable screen and limits nothing. Otherwise room is left for
    // the frame: with 1080 free pixels and a border of 40, a wanted 1200 becomes 1040.
    int size(int wanted, int border) const { return length > 100 ? std::min(wanted, length - border) : wanted; }
    // Takes the size with its frame. On 1920 free pixels from 0, a window of 610 stored at 1850
    // counts as beyond the screen and goes to beyondScreen; one stored at 1500 is only pushed back
    // to 1310.
    int place(int at, int size, int beforeScreen, int beyondScreen) const {
        const int last = first + length - 1;
        if (at < first) at = first + beforeScreen;
        if (last > 100 && at + 100 >= last) at = first + beyondScreen;
        // The maximum is applied last, so a window that is too large still keeps its left or top
        // edge on the screen.
        return std::max(first, std::min(at, first + length - size));
    }
};

// A window right on top of another one would look like that.
static bool hidesAnother(QPoint place, const QMainWindow* window) {
    const QWidgetList all = QApplication::topLevelWidgets();
    return std::any_of(all.begin(), all.end(), [&](const QWidget* w) {
        return w != window && w->isVisible() && qobject_cast<const QMainWindow*>(w) &&
               (w->pos() - place).manhattanLength() < 20;
    });
}

// Derived from the key of the size: "textedit/size" gives "textedit/sizeMaximized".
static QString maximizedKey(const char* size) { return QLatin1String(size) + QLatin1String("Maximized"); }

void windowSettings::restorePlace(const QSettings& store, QMainWindow* window) const {
    const QPoint p = store.value(pos, firstPos).toPoint();
    const QSize s = store.value(size, firstSize).toSize();
    const QRect screen = QGuiApplication::primaryScreen()->availableGeometry();
    const span x{screen.left(), screen.width()}, y{screen.top(), screen.height()};
    const QSize fitted(x.size(s.width(), frame.width()), y.size(s.height(), frame.height()));
    const auto place = [&](QPoint at) {
        return QPoint(x.place(at.x(), fitted.width() + frame.width(), offScreen[0].x(), offScreen[1].x()),
                      y.place(at.y(), fitted.height() + frame.height(), offScreen[0].y(), offScreen[1].y()));
    };
    QPoint at = place(p);
    // A step adds up to 56, well over the 20 below which a window counts as hidden. Near an edge
    // place() may push the window back to the same spot, so the tries are limited.
    for (int tries = 0; tries < 10 && hidesAnother(at, window); ++tries) at = place(at + QPoint(28, 28));
    // Size and place are set for a maximized window, too: they are what it returns to.
    window->resize(fitted);
    window->move(at);
    if (store.value(maximizedKey(size)).toBool()) window->setWindowState(window->windowState() | Qt::WindowMaximized);
}

// Qt can hang on an arrangement that is damaged.
static QString checksumKey(const char* toolbars) { return QLatin1String(toolbars) + QLatin1String("Checksum"); }
static QString checksum(const QByteArray& state) {
    return QString::fromLatin1(QCryptographicHash::hash(state, QCryptographicHash::Sha1).toHex());
}

void windowSettings::restoreToolbars(const QSettings& store, QMainWindow* window) const {
    // A store that names no language counts as "en".
    if (store.value(language, "en").toString() != setup::language) return;
    const QByteArray state = store.value(toolbars).toByteArray();
    const QString sum = store.value(checksumKey(toolbars)).toString();
    // An arrangement that was stored without a checksum is accepted as it is.
    if (sum.isEmpty() || sum == checksum(state)) window->restoreState(state);
}

void windowSettings::savePlace(QSettings& store, const QMainWindow* window) const {
    const bool large = window->isMaximized() || window->isFullScreen();
    // geometry() leaves the frame out and pos() includes it, so the difference is the frame's left
    // and top width. A normal geometry at (110, 140) with a border of (10, 40) is stored as (100,
    // 100).
    const QPoint border = window->geometry().topLeft() - window->pos();
    // Full screen isn't remembered: such a window opens at its normal size the next time.
    store.setValue(maximizedKey(size), window->isMaximized());
    store.setValue(pos, large ? window->normalGeometry().topLeft() - border : window->pos());
    store.setValue(size, large ? window->normalGeometry().size() : window->size());
}

void windowSettings::saveToolbars(QSettings& store, const QMainWindow* window) const {
    const QByteArray state = window->saveState();
    store.setValue(toolbars, state);
    store.setValue(checksumKey(toolbars), checksum(state));
    store.setValue(language, setup::language);
}

// --- Text editor and schematic ---

static const windowSettings textEditor{"textedit/pos", "textedit/size", "textedit/toolbars", "textedit/language",
                                       {10, 45},       {600, 400},      {{45, 45}, {45, 45}}};
static const windowSettings schematicEditor{"schematic/pos",      "schematic/size", "schematic/toolbars2",
                                            "schematic/language", {10, 45},         {1000, 700},
                                            {{45, 45}, {45, 45}}};

void setup::loadSettings(textEdit* window) {
    const QSettings store;
    textEditor.restorePlace(store, window);
    textEditor.restoreToolbars(store, window);
}

void setup::saveSettings(textEdit* window) {
    init();
    changeSettings([window](QSettings& store) {
        textEditor.savePlace(store, window);
        textEditor.saveToolbars(store, window);
    });
}

void setup::loadSettings(schematic* window) {
    QSettings store;
    schematicEditor.restorePlace(store, window);
    // This comes before the dock is handled, because a restored arrangement may make it float.
    schematicEditor.restoreToolbars(store, window);
    // A dock that floats on its own would be lost among other windows.
    if (window->mouseHelpDock) window->mouseHelpDock->setFloating(false);
    loadSchematicSettings(&store);
}

void setup::saveSettings(schematic* window) {
    init();
    changeSettings([window](QSettings& store) {
        schematicEditor.savePlace(store, window);
        schematicEditor.saveToolbars(store, window);
        saveSettings();
    });
}

// --- View mode ---

int setup::getViewMode() { return QSettings().value("setup/defaultviewmode", 1).toInt(); }

void setup::setViewMode(int mode) {
    changeSettings([mode](QSettings& store) {
        store.setValue("setup/defaultviewmode", mode);
        // The arrangement of the old mode doesn't fit the new one: the next window to close won't store it again.
        store.setValue("setup/newviewmode", true);
        // These keys have no window prefix, so what the text editor and the schematic have stored
        // stays untouched.
        store.setValue("pos", QPoint(10, 45));
        store.remove("size");
        store.remove("toolbars");
    });
}
