/*
 * Builds a dialog from the field list of a rule and reads the answers back into a ruleInput. Each
 * field adds its widget and, unless it is a picture, a reader that appends or stores the value.
 * The readers run in table order once the dialog is accepted, so the n-th length field ends up as
 * lengths[n], counted from 0, and the same holds for layers, numbers and flags. While fields are
 * added, group and column remember where the next one goes.
 */
#include "drc/ruleForm.h"

#include "app/widgets/doubleSpinBox.h"
#include "dialogs/layerEntry.h"
#include "dialogs/pictureLabel.h"
#include "dialogs/selectLayer.h"
#include "drawing/drawingField.h"

#include <QCheckBox>
#include <QComboBox>
#include <QCoreApplication>
#include <QGroupBox>
#include <QHBoxLayout>
#include <QPushButton>

// Members of the form must write ::tr, since a plain tr would find the one inherited from QObject,
// which has another context. An empty text is returned without a lookup.
static QString tr(const char* text) { return *text ? QCoreApplication::translate("drc", text) : QString(); }

std::optional<ruleInput> ruleForm::ask(const ruleCommand& rule, const drawingField& drawing) {
    ruleInput in;
    // Such a rule needs a layer and nothing else, so layers[0] is the sole value its check may
    // read.
    if (rule.fields.empty()) {
        int layer = drawing.activeLayer;
        if (!selectLayer::dialog(&layer, ::tr(rule.title))) return {};
        in.layers << layer;
        return in;
    }
    ruleForm form(rule, drawing);
    if (form.exec() != Accepted) return {};
    for (const auto& read : form.readers) read(in);
    // With several names the choice already selects one of them. "Inside" has a single name for
    // three choices, so there the chosen text, such as "Exact", is put in front of the shown
    // values.
    const bool namesChoice = QByteArray(rule.names).contains('|');  // the rule has a name for each
    if (form.choices && !namesChoice) in.shown.prepend(form.choices->currentText());
    return in;
}

ruleForm::ruleForm(const ruleCommand& rule, const drawingField& drawing)
    : lengths(drawing), activeLayer(drawing.activeLayer), body(new QHBoxLayout), groups(new QVBoxLayout) {
    setWindowTitle(::tr(rule.title));
    auto* all = new QVBoxLayout(this);
    all->addLayout(body);
    body->addLayout(groups);
    for (const ruleField& field : rule.fields) add(field);

    auto* buttons = new QHBoxLayout;
    for (const auto& [text, slot] : {std::pair(QT_TRANSLATE_NOOP("drc", "OK"), &QDialog::accept),
                                     std::pair(QT_TRANSLATE_NOOP("drc", "Cancel"), &QDialog::reject)}) {
        auto* button = new QPushButton(::tr(text));
        connect(button, &QPushButton::clicked, this, slot);
        buttons->addWidget(button);
    }
    all->addLayout(buttons);
}

// Pictures stand beside the fields of their group, or of the whole form.
void ruleForm::add(const ruleField& field) {
    QWidget* widget = widgetFor(field);
    if (field.type == ruleField::picture) {
        // Without a group the picture goes to the left of all boxes.
        if (!*field.group) return body->insertWidget(0, widget);
        boxFor(field)->addWidget(widget);
        // The next field of this group opens a new column and so stands to the right of the
        // picture.
        column = nullptr;
        return;
    }
    QBoxLayout* box = boxFor(field);
    if (!column) box->addLayout(column = new QVBoxLayout);
    if (*field.text && (field.type == ruleField::length || field.type == ruleField::number))
        column->addWidget(new QLabel(::tr(field.text)));
    column->addWidget(widget);
    // A field tied to a choice must come after it in the table, or there is no box to follow yet.
    // The number of the angle rule is tied to 2, so it is enabled for the third entry only.
    if (field.onlyFor < 0 || !choices) return;
    const auto follow = [=, only = field.onlyFor](int choice) { widget->setEnabled(choice == only); };
    connect(choices, &QComboBox::currentIndexChanged, widget, follow);
    // The signal reports changes only, so the first state is set by hand.
    follow(choices->currentIndex());
}

QBoxLayout* ruleForm::boxFor(const ruleField& field) {
    const bool isLayer = field.type == ruleField::layer;  // each has a box of its own
    // Only the latest title is compared: fields share a box if they follow each other in the
    // table.
    if (group && !isLayer && groupTitle == field.group) return group;
    groupTitle = field.group;
    auto* box = new QGroupBox(::tr(field.group));
    groups->addWidget(box);
    column = nullptr;
    return group = new QHBoxLayout(box);
}

// --- Fields

QWidget* ruleForm::widgetFor(const ruleField& field) {
    switch (field.type) {
        case ruleField::layer:
            return layerField(field);
        case ruleField::length:
        case ruleField::number:
            return numberField(field);
        case ruleField::choice:
            return choiceField(field);
        case ruleField::flag:
            return flagField(field);
        case ruleField::picture:
            break;
    }
    auto* label = new pictureLabel;
    label->setFile(QString(":/images/%1.png").arg(field.text));
    label->setAlignment(Qt::AlignCenter);
    return label;
}

QWidget* ruleForm::layerField(const ruleField& field) {
    auto* layer = new layerEntry(nullptr);
    int first = int(field.value);
    // Negative or not, the markers are plain values of the field: "not used" stays one the user
    // can pick, while the other two are replaced by real layers, for example 6 for the one after
    // active layer 5.
    if (first == ruleField::notUsed) layer->setSpezial(QCoreApplication::translate("drc", "not used"));
    if (first == ruleField::activeLayer) first = activeLayer;
    if (first == ruleField::afterActiveLayer) first = activeLayer + 1;
    layer->setValue(first);
    readers.push_back([=](ruleInput& in) { in.layers << layer->value(); });
    return layer;
}

QWidget* ruleForm::numberField(const ruleField& field) {
    const bool isLength = field.type == ruleField::length;
    const QString unit = QString::fromUtf8(field.unit);
    auto* number = new doubleSpinBox(nullptr);
    // Decimals and maximum come before the value, because a spin box rounds and cuts what it is
    // given.
    number->setDecimals(isLength ? lengths.decimals : unit == "%" ? 0 : unit == "^2" ? 6 : 1);
    number->setMaximum(field.maximum);
    number->setValue(field.value);
    number->setAlignment(Qt::AlignRight | Qt::AlignVCenter);
    const QString shownUnit = isLength ? lengths.unit : unit == "^2" ? lengths.unit + "²" : unit;
    readers.push_back([=, this, text = ::tr(field.text)](ruleInput& in) {
        // A disabled field still delivers its value, which keeps the positions of the others, but
        // it is left out of the shown text. Disabling the row disables the number in it.
        isLength ? void(in.lengths << lengths.length(number->value())) : void(in.numbers << number->value());
        if (!number->isEnabled()) return;
        in.shown << (text + ' ' + QString::number(number->value(), 'g', 12) + ' ' + shownUnit).trimmed();
    });

    auto* row = new QWidget;
    auto* layout = new QHBoxLayout(row);
    layout->setContentsMargins(0, 0, 0, 0);
    layout->addWidget(number, 1);
    layout->addWidget(new QLabel(shownUnit));
    return row;
}

QWidget* ruleForm::choiceField(const ruleField& field) {
    // The form remembers one choice box, so a rule can have a single choice field.
    choices = new QComboBox;
    for (const QString& text : QString::fromUtf8(field.text).split('|')) choices->addItem(::tr(text.toUtf8()));
    readers.push_back([this](ruleInput& in) { in.choice = choices->currentIndex(); });
    return choices;
}

QWidget* ruleForm::flagField(const ruleField& field) {
    auto* box = new QCheckBox(::tr(field.text));
    box->setChecked(field.value != 0);
    readers.push_back([=](ruleInput& in) {
        in.flags << box->isChecked();
        // Just the first line is shown, so the hint in brackets under "merge before check" is
        // dropped.
        if (box->isChecked() && box->isEnabled()) in.shown << box->text().section('\n', 0, 0);
    });
    return box;
}
