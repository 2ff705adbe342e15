/*
 * Fills one row of the dialog from a placed component and writes what the user enters straight
 * back. The constructor chooses a text field or a list by the parameter's type, updateContents()
 * takes value, visibility and enabling from the placement, and valueChanged() stores the input and
 * may start a callback. A negative index stands for the device name, for which parameter() must
 * not be called.
 */
#include "components/parameterEdit.h"

#include "app/shownText.h"
#include "app/widgets/typedNumber.h"
#include "components/component.h"
#include "components/editParameter_.h"
#include "schematic/componentPlacement.h"

parameterEdit::parameterEdit(componentPlacement* p, int index, editParameter_* dialog)
    : QWidget(dialog), placement(p), parameterIndex(index), parameterDialog(dialog) {
    setupUi(this);
    // Both signals come from the user's input: setText() and setCurrentIndex() don't emit them, so
    // filling the row neither stores a value nor starts a callback.
    connect(parameterValue, &QLineEdit::textEdited, this, &parameterEdit::valueChanged);
    connect(parameterCombo, &QComboBox::textActivated, this, &parameterEdit::valueChanged);
    if (index < 0) {
        parameterCombo->hide();
        parameterUnit->hide();
        parameterName->setText(tr("Devicename"));
        parameterValue->setText(placement->devicename);
        return;
    }
    const componentParameter& shownOne = parameter();
    parameterName->setText(shownOne.name);
    parameterUnit->setText(shownOne.unit);
    parameterUnit->setHidden(shownOne.unit.isEmpty());
    for (QWidget* w : {static_cast<QWidget*>(parameterName), static_cast<QWidget*>(parameterValue),
                       static_cast<QWidget*>(parameterCombo)})
        w->setToolTip(asTip(shownOne.info));
    const bool isList = shownOne.type == componentParameter::isList;
    parameterValue->setHidden(isList);
    parameterCombo->setHidden(!isList);
    parameterCombo->addItems(shownOne.listValues);
    if (shownOne.type == componentParameter::isInt) {
        auto* digits = new QIntValidator(parameterValue);
        QLocale plain = QLocale::c();  // whatever the desktop's language writes
        // Without this the C locale would take "1,000" as a number with a group separator.
        plain.setNumberOptions(QLocale::RejectGroupSeparator);
        digits->setLocale(plain);
        parameterValue->setValidator(digits);
    }
    if (shownOne.type == componentParameter::isDouble)
        parameterValue->setValidator(new numberValidator(parameterValue));
    // Has to be set before updateContents(), where meant() passes it on with the text of a string.
    replaced = shownOne.getExactValue();
    parameterValue->setText(replaced);
    updateContents();
}

// Looked up by index at each call, since a kept reference may dangle once the list changes.
const componentParameter& parameterEdit::parameter() const { return placement->parameters.at(parameterIndex); }

// As it is kept. The field has it as it was typed, or nobody could type "1,2,3".
QString parameterEdit::meant(const QString& text) const {
    return parameter().type == componentParameter::isString ? typedValue(text, replaced) : text;
}

// Anything but these three spellings counts as true, so an empty condition or "False" does too.
static bool holds(const QString& condition) { return !QStringList{"false", "FALSE", "nil"}.contains(condition); }

void parameterEdit::updateContents() {
    if (parameterIndex < 0) return;
    shown = holds(parameter().display);
    setVisible(shown);
    parameterValue->setEnabled(holds(parameter().edit));
    parameterCombo->setEnabled(holds(parameter().edit));
    const QString value = parameter().getExactValue();
    // What is being typed, such as "1." or "1e-", may stand for the value already.
    componentParameter typed = parameter();
    typed.setString(meant(parameterValue->text()));
    if (typed.getExactValue() != value) parameterValue->setText(replaced = value);
    parameterCombo->setPlaceholderText(value);  // that of a file may be no choice
    // No match gives -1, which clears the choice and lets the placeholder show the value.
    parameterCombo->setCurrentIndex(parameterCombo->findText(value, Qt::MatchFixedString | Qt::MatchCaseSensitive));
}

bool parameterEdit::takeFocus() {
    // isHidden() tells which field was chosen even before the dialog is on screen, when
    // isVisible() is still false for both.
    QWidget* const field = parameterValue->isHidden() ? static_cast<QWidget*>(parameterCombo) : parameterValue;
    if (!shown || !field->isEnabled()) return false;
    field->setFocus();
    parameterValue->selectAll();
    return true;
}

// What the component has now: the device may still have one that the user didn't want.
static QString callbackOf(const componentPlacement& device, const QString& parameter) {
    for (const componentParameter& p : device.comp ? device.comp->getParameters() : QList<componentParameter>())
        if (p.name == parameter) return p.callback.trimmed();
    return {};
}

void parameterEdit::valueChanged(const QString& text) {
    if (parameterIndex < 0) {
        placement->devicename = text;
        return;
    }
    const QString value = meant(text);
    // An edit that leaves the value as it was ends here and runs no callback.
    if (value == parameter().getExactValue()) return;
    placement->addParameter(parameterIndex, value);
    const QString callback = callbackOf(*placement, parameter().name);
    if (callback.endsWith(".razive")) parameterDialog->runCallback(callback);
}
