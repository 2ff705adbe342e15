/*
 * Keeps a box of libraries and a list of the shown library's components in step with the registry.
 * A change of the library, whether the user makes it or the registry's signal brings it, ends in
 * showComponents(), which fills the list anew. Choices are carried over by name, as each refill
 * deletes the items.
 */
#include "components/componentChooser.h"

#include "components/components.h"

#include <QSignalBlocker>

#include <algorithm>

componentChooser::componentChooser(QWidget* parent) : QWidget(parent) {
    setupUi(this);
    comboBox->topic = helpText(308);
    comboBox->addItems(components::getLibs());  // the registry's signal source is there from now on
    showLibrary(comboBox->findText("openCellLibrary") < 0 ? "devices" : "openCellLibrary");
    showComponents();
    connect(components::selfpointer, &components::libChanged, this, &componentChooser::showLibraries);
    connect(comboBox, &QComboBox::currentIndexChanged, this, &componentChooser::showComponents);
}

void componentChooser::showLibraries(const QStringList& libs) {
    const QString before = library();
    {
        // Without the blocker, each step of the refill could signal a new index and refill the
        // component list for a library that is shown only in between, and the choice would be
        // gone.
        const QSignalBlocker quiet(comboBox);
        comboBox->clear();
        comboBox->addItems(libs);
        showLibrary(before);
    }
    showComponents();
}

void componentChooser::showLibrary(const QString& name) {
    // Searches from the end and stops at 0 untested, so the first entry serves both as a match and
    // as the fallback. An empty box starts at -1, which max() lifts to 0.
    int i = comboBox->count() - 1;
    while (i > 0 && !components::isSameLib(comboBox->itemText(i), name)) i--;
    comboBox->setCurrentIndex(std::max(i, 0));
}

// The choice stays while its library still has it.
void componentChooser::showComponents() {
    const QListWidgetItem* item = componentList->currentItem();
    const QString before = item ? item->text() : QString();
    componentList->clear();
    componentList->addItems(components::getComponents(library()));
    if (!before.isEmpty()) choose(before);
}

void componentChooser::choose(const QString& name) {
    const auto same = componentList->findItems(name, Qt::MatchFixedString | Qt::MatchCaseSensitive);
    if (!same.isEmpty()) componentList->setCurrentItem(same.first());
}

component* componentChooser::chosen() const {
    const QListWidgetItem* item = componentList->currentItem();
    return item ? components::findComponent(item->text(), library()) : nullptr;
}
