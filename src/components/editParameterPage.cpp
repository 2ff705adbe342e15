/*
 * Moves parameter definitions between the list parameters and the fields of the form.
 * parameterRead() takes the fields into parameters[currentParameter], and parameterWrite() fills
 * them from there; a currentParameter of -1 means that the form belongs to none. Methods that add,
 * remove or move entries set it to -1 before updateParameterList(), which starts with a read and
 * would otherwise put the old form into whatever stands at that index now.
 */
#include "app/shownText.h"
#include "app/widgets/typedNumber.h"
#include "components/component.h"
#include "components/editComponent_.h"

#include <QRegularExpression>

#include <utility>

// The list shows the parameters; the form beside it edits the current one, and gives it back before another one comes.

void editComponent_::parameterRead() {
    if (currentParameter < 0 || currentParameter >= parameters.size()) return;
    if (parameterName->text().trimmed() == u"devicename") parameterName->setText("devicename_addition");  // taken
    componentParameter& parameter = parameters[currentParameter];
    const QString before = std::exchange(parameter.name, parameterName->text().trimmed());
    if (before != parameter.name) keepRenamed(before, parameter.name);
    // The former value is fetched here, before the type and the value change below.
    const QString value = parameterDefault->text().trimmed(), replaced = parameter.getExactValue();
    if (parameterTypeList->isChecked()) {
        static const QRegularExpression lineEnd(QStringLiteral("[\n\r]"));
        parameter.type = componentParameter::isList;
        parameter.listValues = parameterStringList->toPlainText().split(lineEnd, Qt::SkipEmptyParts);
        // The default stands first in the list and only once: default b with the lines a, b, c
        // gives b, a, c.
        parameter.listValues.removeAll(value);
        parameter.listValues.prepend(value);
        parameter.stringValue = value;
    } else if (parameterTypeString->isChecked()) {
        parameter.type = componentParameter::isString;
        parameter.stringValue = typedValue(value, replaced);
    } else if (parameterTypeInteger->isChecked()) {
        parameter.type = componentParameter::isInt;
        parameter.intValue = value.toInt();
    } else if (parameterTypeDouble->isChecked()) {
        parameter.type = componentParameter::isDouble;
        parameter.doubleValue = typedNumber(value);
    }
    // Reset before reading, so that an option deleted from the text doesn't stay behind.
    parameter.resetOptions();
    parameter.readOptions(parameterText->toPlainText());
}

// The values that devices have for it stay its own.
void editComponent_::keepRenamed(const QString& before, const QString& now) {
    // Keeps chains short: after a became b, renaming b to c turns the entry a to b into a to c.
    for (QString& known : renamedParameters)
        if (known == before) known = now;
    // Only names that own has become keys; a parameter added in this dialog has no earlier name to
    // follow.
    if (own->existParameter(before)) renamedParameters[before] = now;
    // A name given back needs no entry: a to b and back leaves a to a after the loop, which goes
    // here.
    renamedParameters.remove(now);
}

void editComponent_::parameterWrite() {
    const bool any = currentParameter >= 0 && currentParameter < parameters.size();
    const componentParameter shown = any ? parameters[currentParameter] : componentParameter();
    parameterBox->setEnabled(any);  // what is typed for no parameter would get lost
    parameterText->setPlainText(shown.getOptions());
    parameterName->setText(shown.name);
    parameterDefault->setText(shown.getExactValue());
    parameterStringList->setPlainText(shown.type == componentParameter::isList ? shown.listValues.join('\n') : "");
    if (any) {
        // In the order of valueType.
        QRadioButton* const types[] = {parameterTypeString, parameterTypeInteger, parameterTypeDouble,
                                       parameterTypeList};
        // The check keeps a type outside the four buttons from indexing past the array.
        if (shown.type >= 0 && shown.type < 4) types[shown.type]->setChecked(true);
        parameterListWidget->setCurrentRow(currentParameter);
    }
    listLabel->setVisible(any && shown.type == componentParameter::isList);
    parameterStringList->setVisible(any && shown.type == componentParameter::isList);
}

// Takes the form in, builds the list anew from the names and shows the same parameter again, or
// the first if none was current.
void editComponent_::updateParameterList() {
    parameterRead();
    parameterListWidget->clear();
    for (const componentParameter& parameter : std::as_const(parameters)) {
        auto* item = new QListWidgetItem(parameter.name, parameterListWidget);
        item->setToolTip(asTip(parameter.info));
    }
    showParameter(currentParameter < 0 ? 0 : currentParameter);
}

void editComponent_::showParameter(int index) {
    // Also handles an index past the end. With no parameters left, index 0 gives min(0, -1) = -1,
    // so the form is disabled.
    currentParameter = std::min(index, int(parameters.size()) - 1);
    parameterWrite();
}

// By its name, of equal ones the last.
void editComponent_::parameterClicked(QListWidgetItem* item) {
    int index = int(parameters.size()) - 1;
    while (index >= 0 && parameters[index].name != item->text()) index--;
    // A click on the current parameter returns before anything is reloaded, so what is typed in
    // the form stays.
    if (index < 0 || index == currentParameter) return;
    parameterRead();
    showParameter(index);
}

// Changes only what is visible; the type itself reaches the parameter with the next
// parameterRead().
void editComponent_::parameterTypeChanged() {
    listLabel->setVisible(parameterTypeList->isChecked());
    parameterStringList->setVisible(parameterTypeList->isChecked());
}

void editComponent_::parameterAddClicked() {
    parameterRead();
    parameters.emplaceBack();
    parameters.last().name = QStringLiteral("---");
    currentParameter = -1;
    updateParameterList();
    showParameter(int(parameters.size()) - 1);
}

void editComponent_::parameterRemoveClicked() {
    if (currentParameter < 0) return;
    parameters.removeAt(currentParameter);
    // The form still shows the removed parameter, and -1 keeps it from being read into the one
    // that moved up. Removing index 2 of three then shows min(2, 1) = 1.
    const int next = std::exchange(currentParameter, -1);
    updateParameterList();
    showParameter(next);
}

void editComponent_::parameterMove(int step) {
    const int target = currentParameter + step;
    if (currentParameter < 0 || target < 0 || target >= parameters.size()) return;
    // Has to come before the swap, after which currentParameter would point at the neighbour.
    parameterRead();
    parameters.swapItemsAt(currentParameter, target);
    currentParameter = -1;
    updateParameterList();
    showParameter(target);
}
