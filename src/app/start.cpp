/*
 * Prepares the program for its first window: the names that locate the settings, then the settings
 * and layer tables, then style, palette and icon. init() may be called repeatedly. It loads the
 * settings while initDone is unset, and does the part for windows as soon as a call finds a
 * QApplication.
 */
#include "setup/setup.h"

#include "app/externalToolManager.h"
#include "app/style/raziveStyle.h"
#include "app/typeOver.h"
#include "database/elementCount.h"
#include "layers/layers.h"
#include "setup/layerTable.h"

#include <QApplication>
#include <QDesktopServices>
#include <QDir>
#include <QIcon>
#include <QPalette>
#include <QSettings>
#include <QStyle>
#include <QStyleFactory>
#include <QUrl>

#include <algorithm>
#include <cstdlib>

void setup::setOrganization() {
    QCoreApplication::setOrganizationName("Halvorn");
    QCoreApplication::setOrganizationDomain(webDomain);
    QCoreApplication::setApplicationName(applicationName);
}

// The present windowStyle is also the default, so it survives a missing entry.
QString setup::readStyle() { return windowStyle = QSettings().value("setup/style", windowStyle).toString(); }

void setup::releaseNotes() {
    if (*changeLogAddress) QDesktopServices::openUrl(QUrl(QString(changeLogAddress) + buildDate));
}

// --- The palette of some platforms is too harsh for the program's bevels ---

static QColor changed(const QColor& color, int by) {
    // Clamping keeps each part valid: 240 + 30 gives 255.
    const auto part = [by](int value) { return std::clamp(value + by, 0, 255); };
    return QColor(part(color.red()), part(color.green()), part(color.blue()));
}

// Brightness is judged by the red part alone. With a grey button of 240 and a dark of 160, the gap
// of 80 exceeds 70, so Dark becomes 210 and Mid 225. The new colours no longer meet any of the
// conditions, so a second run changes nothing.
static void correctPalette() {
    QPalette palette = QApplication::palette();
    const QColor button = palette.color(QPalette::Active, QPalette::Button);
    const int dark = palette.color(QPalette::Active, QPalette::Dark).red();
    const int light = palette.color(QPalette::Active, QPalette::Light).red();
    bool corrected = false;
    const auto set = [&](QPalette::ColorRole role, const QColor& color) {
        palette.setColor(role, color);
        corrected = true;
    };
    if (button.red() - dark > 70) {
        set(QPalette::Dark, changed(button, -30));
        set(QPalette::Mid, changed(button, -15));
    }
    if (light - button.red() > 40) {
        set(QPalette::Light, changed(button, 30));
        set(QPalette::Midlight, changed(button, 15));
    }
    const auto tip = [&](QPalette::ColorRole role) { return palette.color(QPalette::Inactive, role).red(); };
    if (std::abs(tip(QPalette::ToolTipBase) - tip(QPalette::ToolTipText)) <= 99) {
        set(QPalette::ToolTipBase, QColor(255, 255, 200));
        set(QPalette::ToolTipText, Qt::black);
    }
    const QColor highlight = palette.color(QPalette::Active, QPalette::Highlight);
    if (highlight.blue() > 200 && highlight.red() <= 99) {
        set(QPalette::Highlight, QColor(167, 184, 206));
        set(QPalette::HighlightedText, Qt::black);
    }
    if (corrected) QApplication::setPalette(palette);
}

// --- Start ---

bool setup::installStyle(const QString& name) {
    // The factory gives null for a name it doesn't know; the style in use then stays.
    QStyle* style = name == "razive" ? new raziveStyle : QStyleFactory::create(name);
    if (!style) return false;
    QApplication::setStyle(style);
    correctPalette();
    return true;
}

static void prepareWindows() {
    // The program's plug-ins come first; Qt's own stay, or pictures and printers would be gone.
    const QDir plugins(QCoreApplication::applicationDirPath() + "/../plugins");
    if (plugins.exists()) QCoreApplication::addLibraryPath(plugins.absolutePath());
    QApplication::setWindowIcon(QIcon(":/raziveIcon"));
    // A style that could be installed has corrected the palette already; only a failure leaves it
    // to this line.
    if (!setup::installStyle(setup::readStyle())) correctPalette();
    if (!setup::showMenuIcons) QCoreApplication::setAttribute(Qt::AA_DontShowIconsInMenus);
    qApp->installEventFilter(new typeOver(qApp));
    externalToolManager::init();
}

// A script may work on designs before there is an application object, or without one.
void setup::init() {
    static bool windowsPrepared = false;
    if (!initDone) {
        // First, because the settings opened below are located by these names.
        setOrganization();
        loadEarlySettings();
        qRegisterMetaType<elementCount>("elementCount");
        loadSettings();
        loadLayerTable(QSettings());
        layers::loadTechnologySetting();
        initDone = true;
        windowsPrepared = false;
    }
    // Without a QApplication, a script leaves here with its settings loaded. A later call that
    // finds one skips the loading and prepares the windows.
    if (windowsPrepared || !qobject_cast<QApplication*>(QCoreApplication::instance())) return;
    // Set beforehand, so that a nested call of init() returns at once.
    windowsPrepared = true;
    prepareWindows();
}
