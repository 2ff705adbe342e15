/*
 * Binds the level of reports and the update check to their settings, using the load and store of
 * the base class unchanged.
 */
#include "dialogs/preferences/preferencePage.h"
#include "setup/setup.h"
#include "ui_miscPage.h"

namespace {

class miscPage : public preferencePage {
 public:
    explicit miscPage(setupWindow& dialog) : preferencePage(dialog) {
        // A local form will do: it only points to widgets, which the page owns, and the registered
        // lambdas copy those pointers.
        Ui::miscPage form;
        form.setupUi(this);
        controls.add({{form.showReportNever, -1},
                      {form.showReportFatalError, 0},
                      {form.showReportError, 1},
                      {form.showReportStrongWarning, 2},
                      {form.showReportWarning, 3},
                      {form.showReportInformation, 4},
                      {form.showReportAlways, 5}},
                     &setup::showReport);
        controls.add(form.updateCheck, &setup::updateCheck);
    }
};

}  // namespace

preferencePage* makeMiscPage(setupWindow& dialog) { return new miscPage(dialog); }
