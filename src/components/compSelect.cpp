/*
 * Runs the dialog and keeps the library shown for the next call, unless the user cancels.
 */
#include "components/compSelect.h"

component* compSelect::dialog() {
    static QString library;  // that was used last
    compSelect question;
    if (!library.isEmpty()) question.chooser->showLibrary(library);
    if (question.exec() != QDialog::Accepted) return nullptr;
    library = question.chooser->library();
    return question.chooser->chosen();
}
