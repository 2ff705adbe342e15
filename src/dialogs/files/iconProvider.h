#pragma once

#include <QFileIconProvider>

// Gives layout and schematic files their icons in the program's file dialogs. It must outlive the dialog.
class iconProvider : public QFileIconProvider {
 public:
    QIcon icon(const QFileInfo& file) const override;
    using QFileIconProvider::icon;
};
