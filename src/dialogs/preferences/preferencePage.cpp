/*
 * Holds what several preferences pages share: painting windows again, binding a length that needs
 * conversion, and asking for folders and files. The choosers only return a path, and the calling
 * page decides what to do with it.
 */
#include "dialogs/preferences/preferencePage.h"

#include "app/widgets/doubleSpinBox.h"
#include "dialogs/setupWindow.h"
#include "drawing/drawingField.h"
#include "geometry/rounding.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"

#include <QApplication>
#include <QFileDialog>
#include <QFileInfo>

void preferencePage::paintAll() {
    for (layoutDesign* design : layoutDesign::open()) design->paint();
    for (QWidget* widget : QApplication::topLevelWidgets())
        if (auto* sheets = qobject_cast<schematic*>(widget)) sheets->drawing->paint();
}

// With windowUserunits of 0.001 a setting of 250 shows as 0.25 and is divided back to 250. The
// lambdas read units and decimals from the dialog each time they run, so they follow later
// changes.
void preferencePage::addLength(doubleSpinBox* field, int* setting) {
    if (!dialog.raziveWindow) field->setToolTip(setupWindow::tr("In database units"));
    const auto show = [=, this] {
        field->setDecimals(dialog.unitDecimals);
        field->setValue(*setting * dialog.windowUserunits);
    };
    controls.add(
        show, [=] { return field->value(); },
        [=, this] { *setting = roundAway(field->value() / dialog.windowUserunits); });
}

QString preferencePage::chooseFolder(const QString& title, const QString& present) {
    // Starts in the parent folder, so that the present folder itself can be selected in the list.
    QFileDialog chooser(this, title, present.isEmpty() ? QString() : present + "/..");
    chooser.setFileMode(QFileDialog::Directory);
    chooser.setOption(QFileDialog::ShowDirsOnly);
    chooser.setViewMode(QFileDialog::List);
    if (!present.isEmpty()) chooser.selectFile(present);
    if (chooser.exec() != QDialog::Accepted) return {};
    // An accepted dialog without a selection gives an empty text here instead of failing.
    const QString chosen = chooser.selectedFiles().value(0);
    return chosen.size() > 1 ? chosen : QString();  // the root is no such folder
}

QString preferencePage::chooseFile(const QString& title, const QString& present, const QStringList& filters) {
    const QFileInfo before(present);
    QFileDialog chooser(this, title, present.isEmpty() ? QString() : before.absolutePath());
    chooser.setFileMode(QFileDialog::ExistingFile);
    chooser.setViewMode(QFileDialog::List);
    if (!filters.isEmpty()) chooser.setNameFilters(filters);
    // Only a file that still exists is preselected; otherwise the dialog just opens in its folder.
    if (before.isFile()) chooser.selectFile(before.fileName());
    return chooser.exec() == QDialog::Accepted ? chooser.selectedFiles().value(0) : QString();
}
