#pragma once

#include "ui_importLibraryDialog.h"

class netListModule;

// The user's list of import libraries, shared by all windows. Every change counts at once.
class importLibrary : public QDialog, private Ui::importLibraryDialog {
    Q_OBJECT

 public:
    explicit importLibrary(netListModule* tool);

 private:
    void rebuildLibraryList();
    void libraryAdd();
    void libraryRemove();

    netListModule* const tool;
};
