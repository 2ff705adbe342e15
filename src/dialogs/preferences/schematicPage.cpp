/*
 * Binds the colours of schematics to their swatches and paints the open windows again after each
 * store, so that new colours show at once.
 */
#include "dialogs/preferences/preferencePage.h"
#include "dialogs/setupWindow.h"
#include "setup/setup.h"
#include "ui_schematicPage.h"

namespace {

// The colours of schematics.
class schematicPage : public preferencePage {
 public:
    explicit schematicPage(setupWindow& dialog) : preferencePage(dialog) {
        // The form may end with the constructor, since the page owns the widgets and the
        // registered lambdas hold their own pointers.
        Ui::schematicPage form;
        form.setupUi(this);
        controls.add(form.wireColor, &setup::wireColor);
        controls.add(form.busColor, &setup::busColor);
        controls.add(form.pinColor, &setup::pinColor);
        controls.add(form.textColor, &setup::textColor);
        controls.add(form.deviceColor, &setup::deviceColor);
        controls.add(form.instanceColor, &setup::instanceColor);
    }
    void store() override {
        preferencePage::store();
        paintAll();
    }
};

}  // namespace

preferencePage* makeSchematicPage(setupWindow& dialog) { return new schematicPage(dialog); }
