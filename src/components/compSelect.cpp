#include "components/compSelect.h"

component* compSelect::dialog() {
    compSelect question;
    return question.exec() == QDialog::Accepted ? question.chooser->chosen() : nullptr;
}
