/*
 * Builds the docks around the canvas, shares out the height of a dock column when another one
 * opens, and adapts the status bar to the window. The layer, mouse and 3D docks are made on demand
 * and kept in members of the window. For the status bar, tables of widths choose a presentation
 * for each widget, so a new step is a new row.
 */
#include "app/layerdock/layerTool.h"
#include "app/layerdock/layerbutton.h"
#include "app/mouseHelp.h"
#include "app/mouseWidget.h"
#include "app/widgets/gridwidget.h"
#include "app/widgets/poswidget.h"
#include "app/widgets/selectwidget.h"
#include "app/widgets/timewidget.h"
#include "drawing/drawingField.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "view3d/view3dModule.h"

#include <QDockWidget>
#include <QStyle>

#include <algorithm>

// The docks around the canvas, and how much the status bar shows at a window's width.

void razive::addLayerDock() {
    layerTools = new layerTool(this, "Layertools");
    addDockWidget(Qt::LeftDockWidgetArea, layerTools);
    const auto endKeys = [this] {
        // A floating dock is a window of its own: the main window has to become active before its
        // canvas can get the keys.
        if (layerTools->isFloating()) activateWindow();
        drawing->setFocus();
    };
    connect(layerTools, &layerTool::shortkeyFinished, this, endKeys);
    connect(layerTools, &QDockWidget::visibilityChanged, this, [this, endKeys](bool isVisible) {
        if (!isVisible && layerTools->hasFocus()) endKeys();
    });

    constexpr int groupSize = 32;
    const QString name = mainWindow::tr("Layer");
    mainMenu->addMenu(getMenu(name));
    layerTools->toggleViewAction()->setText(tr("Layer List"));
    getMenu(name)->addAction(layerTools->toggleViewAction());
    const int count = std::min(layers::displayedCount(), layerTools->buttonCount);
    for (int n = 0; n < count; n++) {
        // Groups start at multiples of 32, and the last one may be shorter: with 50 layers, button
        // 40 gives 32 and min(64, 50) - 1 = 49, thus "Layer 32 - 49".
        const int first = n - n % groupSize, last = std::min(first + groupSize, count) - 1;
        layerTools->buttons[n]->setWhatsThis("no documentation");
        const QString range = QString(" %1 - %2").arg(first).arg(last);
        QMenu* const group = getMenu("Layer/Layer" + range);
        group->setTitle(name + range);
        group->addMenu(&layerTools->buttons[n]->menu);
    }
}

void razive::addMouseHelp() {
    if (mouseHelp) return;
    mouseHelp = new ::mouseHelp(this);
    addDockWidget(Qt::LeftDockWidgetArea, mouseHelp);
    connect(mouseWidget::mouseInfo, &mouseWidget::changed, mouseHelp->helpWidget, &mouseWidget::updateHelp);
}

void razive::add3dDock() {
    if (!view3dTool) view3dTool = made.view3dTool;  // a script may have taken it away
    if (view3dTool) return;
    made.view3dTool = view3dTool = new view3dModule(drawing, this);
    view3dTool->setupButtons();
}

static int leastHeight(const QDockWidget* dock) {
    return std::max(dock->minimumHeight(), dock->minimumSizeHint().height());
}

// A dock that joins others gets the height that it had the last time, where that leaves them enough, or else its share.
// Qt would give it the least that it can live with, or the others less than that.
void razive::openPanel(QDockWidget* dock) {
    // Read before the dock is shown, as the layout may change it then. The column is measured
    // before that too, while the dock isn't part of it.
    const int own = dock->height();
    const bool joins = dock->isHidden() && !dock->isFloating();
    QList<QDockWidget*> column;
    QList<int> heights;
    int before = 0, needed = 0;
    for (auto* d : findChildren<QDockWidget*>()) {
        if (!d->isVisible() || d->isFloating() || dockWidgetArea(d) != dockWidgetArea(dock)) continue;
        column << d;
        heights << d->height();
        before += d->height();
        needed += leastHeight(d);
    }
    dock->show();
    if (!joins || column.isEmpty()) return;
    const int least = leastHeight(dock);
    const int room = before - style()->pixelMetric(QStyle::PM_DockWidgetSeparatorExtent, nullptr, this);
    const int others = int(column.size());
    // With 600 pixels and two other docks the limit is 600 * 2 / 4 = 300, which leaves the others
    // 150 each. Above it the dock gets an equal share, 600 / 3 = 200.
    const bool leavesEnough = own <= before * 2 / (others + 2);  // it has twice the height of another one at most
    const int wanted = own > least && leavesEnough ? own : before / (others + 1);
    const int height = std::max(least, std::min(wanted, room - needed));
    // Both have a lower bound: spare is a divisor below and must not be zero, and a column that is
    // too small must not give negative heights.
    const int spare = std::max(before - needed, 1), rest = std::max(room - height - needed, 0);
    for (qsizetype i = 0; i < column.size(); i++) {
        const int needs = leastHeight(column[i]);
        // Each dock keeps its least height and a proportional part of what it had beyond that. Two
        // docks of 300 that need 100 each have 400 to spare; if 196 of that remain, each gets 100
        // + 200 * 196 / 400 = 198.
        heights[i] = needs + (heights[i] - needs) * rest / spare;
    }
    resizeDocks(column << dock, heights << height, Qt::Vertical);
}

// The presentations of a status widget: each holds from its window width on, up to the next.
template <typename Widget>
struct presentation {
    int from;
    void (Widget::*show)();
};

// The last row whose width is reached wins, so rows must be in ascending order. The first one also
// holds below its own width. The table's size is deduced, and a widget that doesn't exist is
// skipped.
template <typename Widget, std::size_t n>
static void present(Widget* widget, int width, const presentation<Widget> (&table)[n]) {
    if (!widget) return;
    auto show = table[0].show;
    for (const auto& p : table)
        if (width >= p.from) show = p.show;
    (widget->*show)();
}

void razive::setStatusBarSize(int width) {
    present(gridStatus, width,
            {{0, &gridwidget::setSmall}, {700, &gridwidget::setNormal}, {1400, &gridwidget::setWide}});
    present(timeStatus, width,
            {{0, &timewidget::setOff}, {1000, &timewidget::setNormal}, {1500, &timewidget::setWide}});
    present(selectStatus, width,
            {{0, &selectwidget::setOff},
             {520, &selectwidget::setSmall},
             {620, &selectwidget::setNormal},
             {900, &selectwidget::setWide},
             {1200, &selectwidget::setExtraWide}});
    present(posStatus, width, {{0, &poswidget::setSmall}, {650, &poswidget::setNormal}, {750, &poswidget::setWide}});
}
