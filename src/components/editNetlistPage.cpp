/*
 * Edits a component's model and netlist texts, a pair for each format, through one pair of text
 * fields. The fields belong to currentFormat, so a switch first stores them in the maps models and
 * netlists, then changes currentFormat and fills them from the maps. While code changes the combo
 * box, filling is true.
 */
#include "components/component.h"
#include "components/editComponent_.h"
#include "formats/components/qucsDevices.h"
#include "setup/setup.h"

#include <QInputDialog>
#include <QScopedValueRollback>

void editComponent_::storeNetListModel() {
    if (currentFormat.isEmpty()) return;
    const auto store = [this](QMap<QString, QString>& texts, const QString& text) {
        // Blank text removes the entry, so a format without both texts drops out when
        // setNetlistModel() next lists the keys.
        if (text.trimmed().isEmpty())
            texts.remove(currentFormat);
        else
            texts[currentFormat] = text;
    };
    store(models, modelEdit->toPlainText());
    store(netlists, netlistEdit->toPlainText());
}

void editComponent_::setNetlistModel(const QString& format) {
    storeNetListModel();
    currentFormat = format;
    netlistEdit->setPlainText(netlists.value(format));
    modelEdit->setPlainText(models.value(format));
    for (QWidget* text : {netlistEdit, modelEdit})
        text->setEnabled(!format.isEmpty());  // typed for no format, they would get lost
    const QScopedValueRollback guard(filling, true);
    modelCombo->setCurrentIndex(modelCombo->findText(format, Qt::MatchFixedString | Qt::MatchCaseSensitive));
}

void editComponent_::setNetlistModel() {
    storeNetListModel();
    currentFormat.clear();
    QStringList formats = models.keys() + netlists.keys();
    formats.removeDuplicates();
    formats.sort();
    {
        const QScopedValueRollback guard(filling, true);
        modelCombo->clear();
        modelCombo->addItems(formats);
    }
    // Without formats this passes an empty string, which empties and disables both fields.
    setNetlistModel(formats.value(0));
}

// The texts of a new format come from a similar one.
void editComponent_::addNetlistModel() {
    QInputDialog dialog(this);
    dialog.setWindowTitle(tr("Add Model/Netlist"));
    dialog.setLabelText(tr("Enter Model/Netlist Name:"));
    dialog.setComboBoxItems(setup::netlistFormats());
    dialog.setComboBoxEditable(true);
    dialog.setTextValue({});
    const QString name = dialog.exec() ? dialog.textValue() : QString();
    if (name.isEmpty()) return;
    // Stored first, so that text just typed for the similar format is copied too.
    storeNetListModel();
    if (modelCombo->findText(name, Qt::MatchFixedString | Qt::MatchCaseSensitive) < 0) {
        const QScopedValueRollback guard(filling, true);
        modelCombo->addItem(name);
        const QString similar = name == u"spice" ? "hspice" : name == u"hspice" || name == u"qucs" ? "spice" : "";
        // A new qucs copies spice even if that is empty, since the other branch would convert from
        // qucs itself.
        if (name == u"qucs" || !netlists.value(similar).isEmpty()) {
            netlists[name] = netlists.value(similar);
            models[name] = models.value(similar);
        } else if (!similar.isEmpty()) {
            // Reached for spice without an hspice netlist, or hspice without a spice one.
            const spiceTexts texts = netListToSpice(netlists.value("qucs"));
            netlists[name] = texts.netlist;
            models[name] = texts.model;
        }
    }
    setNetlistModel(name);
}
