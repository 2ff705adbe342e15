#include "components/componentImport.h"

#include "components/component.h"
#include "components/components.h"
#include "components/libraryFile.h"

#include <QCoreApplication>
#include <QFileDialog>
#include <QInputDialog>
#include <QMessageBox>

static QString tr(const char* text) { return QCoreApplication::translate("editComponent_", text); }

static QString choose(QWidget* parent, QStringList names) {
    names.sort();
    bool chosen = false;
    const QString name =
        QInputDialog::getItem(parent, tr("Component"), tr("Select Component"), names, 0, false, &chosen);
    return chosen ? name : QString();
}

static std::unique_ptr<component> fromLibrary(QWidget* parent, const QString& file) {
    components::addLib(file);
    const QString name = choose(parent, components::getComponents(file));
    const component* found = name.isEmpty() ? nullptr : components::findComponent(name, file);
    if (!found) return nullptr;
    QReadLocker guard(&component::lock);
    return std::make_unique<component>(*found);
}

std::unique_ptr<component> importComponent(QWidget* parent) {
    const QString file = QFileDialog::getOpenFileName(parent, tr("Import to Library"), {},
                                                      "library (*.mwk);;" + tr("All Files") + " (*)");
    if (file.isEmpty()) return nullptr;
    if (!libraryFile::open(file)) {
        QMessageBox::critical(parent, tr("Import to Library"), tr("Can not open File.") + '\n' + file);
        return nullptr;
    }
    return fromLibrary(parent, file);
}
