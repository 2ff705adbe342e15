#include "dialogs/selectElement.h"

#include "database/element.h"
#include "database/elementList.h"
#include "database/knownRows.h"
#include "layers/layers.h"

#include <algorithm>
#include <mutex>
#include <queue>

static constexpr int pageSize = 23;  // the rows behind it turn the page and reduce the list

selectElement::selectElement(const cell* c, QPoint point, int mode) : owner(c), point(point), mode(mode) {
    setupUi(this);
    setModal(true);
    fillList();
    connect(elements, &QListWidget::clicked, this, &selectElement::doClicked);
}

bool selectElement::offers(element* e) const {
    if (!e || (selectedOnly && !e->select)) return false;
    if (e->isCellref() || e->isCellrefArray()) return mode != 2;
    return mode != 1 && (!layers::contains(e->layerNum) || layers::at(e->layerNum).visible);
}

static void addCommand(QListWidget* list, const QString& text) {
    auto* row = new QListWidgetItem(text, list);
    QFont font = list->font();
    font.setItalic(true);
    row->setFont(font);
}

std::vector<chainPart> selectElement::holdingNearest(std::size_t count) const {
    std::priority_queue<double> nearest;
    std::mutex mutex;
    const auto look = [&](elementList* node) {
        constexpr double anywhere = 1e98;
        const double d = offers(node->thisElement) ? node->thisElement->nearestDistance(point) : anywhere;
        const std::lock_guard guard(mutex);
        if (d < anywhere) nearest.push(d);
        if (nearest.size() > count) nearest.pop();
        return nearest.size() < count ? anywhere : nearest.top();
    };
    return knownRows::found(owner).nearest(
        point, everything, [&look](double) { return look; },
        selectedOnly ? knownRows::everySelected : knownRows::every);
}

void selectElement::fillList() {
    struct candidate {
        double distance;
        std::size_t place;
        elementList* node;
    };
    using candidates = std::vector<candidate>;
    const auto add = [this](candidates& found, elementList* node) {
        if (!offers(node->thisElement)) return;
        if (const double d = node->thisElement->nearestDistance(point); d < 1e99) found.push_back({d, 0, node});
    };
    auto near = listInRuns<candidates>(holdingNearest(pageOffset + pageSize + 1), add);
    for (std::size_t i = 0; i < near.size(); i++) near[i].place = i;
    // Only what the page shows needs its order; of equal distances the later element comes first.
    const std::size_t end = std::min<std::size_t>(near.size(), pageOffset + pageSize + 1);
    std::partial_sort(near.begin(), near.begin() + end, near.end(), [](const candidate& a, const candidate& b) {
        return a.distance != b.distance ? a.distance < b.distance : a.place > b.place;
    });

    elements->clear();
    page.clear();
    for (std::size_t i = pageOffset; i < end && page.size() < pageSize; ++i) {
        page.append(near[i].node);
        elements->addItem(near[i].node->thisElement->elementName());
    }
    if (end <= std::size_t(pageOffset + pageSize)) return;
    addCommand(elements, tr("and more ..."));
    if (!selectedOnly && pageOffset == 0) addCommand(elements, tr("list selected elements only"));
}

void selectElement::doClicked(QModelIndex index) {
    if (index.row() < pageSize) return;
    if (index.row() == pageSize)
        pageOffset += pageSize;
    else
        selectedOnly = true;
    fillList();
}

elementList* selectElement::get() const {
    const QList<QListWidgetItem*> chosen = elements->selectedItems();
    return chosen.isEmpty() ? nullptr : page.value(elements->row(chosen.first()));
}

void selectElement::accept() { QDialog::accept(); }

elementList* selectElement::getElement(const cell* c, QPoint p, int mode) {
    selectElement dialog(c, p, mode);
    return dialog.exec() == Accepted ? dialog.get() : nullptr;
}

#include "moc_selectElement.cpp"
