/*
 * Declares the dialog that is built from a rule's field list; ask is the only way in, because the
 * constructor is private, and it returns nothing if the user cancels.
 */
#pragma once

#include "dialogs/userLength.h"
#include "dialogs/valueDialog.h"
#include "drc/ruleTable.h"

#include <functional>
#include <optional>

class QBoxLayout;
class QComboBox;
class drawingField;

// Asks for the parameters of a rule. A picture shows what each length means.
class ruleForm : public valueDialog {
 public:
    static std::optional<ruleInput> ask(const ruleCommand& rule, const drawingField& drawing);

 private:
    ruleForm(const ruleCommand& rule, const drawingField& drawing);
    void add(const ruleField& field);
    QBoxLayout* boxFor(const ruleField& field);
    QWidget* widgetFor(const ruleField& field);
    QWidget* layerField(const ruleField& field);
    QWidget* numberField(const ruleField& field);
    QWidget* choiceField(const ruleField& field);
    QWidget* flagField(const ruleField& field);

    const userLength lengths;
    const int activeLayer;
    QBoxLayout *body, *groups;
    QBoxLayout *group = nullptr, *column = nullptr;  // where the next fields go
    QString groupTitle;
    // Null until a choice field has been added; fields added later may depend on it.
    QComboBox* choices = nullptr;
    // One for each field with a value, in table order. They hold pointers to the widgets and must
    // run while the form exists.
    std::vector<std::function<void(ruleInput&)>> readers;
};
