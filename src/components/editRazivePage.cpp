/*
 * Translates between the text of a component's layout rules, in raziveFullInfo, and a form for the
 * simple case. The checked radio button selects a ruleKind, and none of them means free text.
 * raziveUpdate() writes the text from the fields, while raziveOptimize() parses the text and picks
 * a kind if it fits. Both keep filling true as they work, so that a change they make to a field
 * can't start raziveUpdate() again.
 */
#include "components/component.h"
#include "components/components.h"
#include "components/editComponent_.h"
#include "fileio/filedialog.h"
#include "netlist/files/netListLines.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaView.h"
#include "schematic/sElement.h"
#include "schematic/symbol.h"

#include <QDir>
#include <QFileDialog>
#include <QFileInfo>
#include <QScopedValueRollback>

// One rule of one kind for every device fits into the fields. Any other text is edited as it stands.
struct editComponent_::ruleKind {
    const char* section;
    // A pointer to member, so that one static table serves each dialog; this->*button gives the
    // dialog's own radio button.
    QRadioButton* Ui::editComponentDialog::*button;
    const char* comment;  // names the columns
    // Which fields the rule uses, in the order of its columns. For oa, the file field holds the
    // library and the pin field the view.
    bool hasFile, hasCell, hasPins;
};

std::span<const editComponent_::ruleKind> editComponent_::ruleKinds() {
    using form = Ui::editComponentDialog;
    static const ruleKind kinds[] = {
        {"cell", &form::raziveCell, "#for parameter\trazive file\tcell", true, true, false},
        {"package", &form::razivePackage,
         "#for parameter\trazive-file\tcellname\t[portname pinnumber ] (nc for not connected)", true, true, true},
        {"oa", &form::raziveOpenAccess, "#for parameter\tlib\tcell\tview", true, true, true},
        {"macro", &form::raziveMacro, "#for parameter\tmacro-file\tpins", true, false, true},
        {"ignore", &form::raziveIgnore, "# ignored for parameter", false, false, false},
    };
    return kinds;
}

const editComponent_::ruleKind* editComponent_::chosenKind() const {
    for (const ruleKind& kind : ruleKinds())
        if ((this->*kind.button)->isChecked()) return &kind;
    return nullptr;
}

// Enables what a kind needs and empties the rest; without a kind the text itself is edited.
void editComponent_::showKind(const ruleKind* kind) {
    const bool oa = kind && (this->*kind->button) == raziveOpenAccess;
    raziveLabelFile->setText(oa ? tr("lib name") : tr("file name"));
    raziveLabelPinInfo->setText(oa ? tr("view name") : tr("pin info"));
    const bool file = kind && kind->hasFile, cell = kind && kind->hasCell, pins = kind && kind->hasPins;
    raziveFilename->setEnabled(file);
    raziveChoose->setEnabled(file);
    raziveCellname->setEnabled(cell);
    razivePinInformation->setEnabled(pins);
    if (!file) raziveFilename->clear();
    if (!cell) raziveCellname->clear();
    if (!pins) razivePinInformation->clear();
    // With a kind chosen, raziveUpdate() overwrites this text, so it can be typed only without
    // one.
    raziveFullInfo->setEnabled(!kind);
}

// Fills only empty fields, so that what is typed stays. For a component "my cell", the cell
// becomes my_cell and the macro file my_cell.razive, but the oa cell keeps its blank.
void editComponent_::fillDefaults(const ruleKind& kind) {
    const bool oa = this->*kind.button == raziveOpenAccess, macro = this->*kind.button == raziveMacro;
    const QString name = componentName->text(), joined = QString(name).replace(' ', '_');
    QString oaLibrary = library->text().remove(".oa");
    // A path is cut down to its file name: /libs/tech.oa gives tech, as the plain tech.oa does.
    if (oaLibrary.contains('/')) oaLibrary = QFileInfo(library->text()).baseName();
    if (kind.hasFile && raziveFilename->text().isEmpty())
        raziveFilename->setText(oa ? oaLibrary : macro ? joined + ".razive" : QStringLiteral("."));
    if (kind.hasCell && raziveCellname->text().isEmpty()) raziveCellname->setText(oa ? name : joined);
    if (oa && razivePinInformation->toPlainText().isEmpty()) razivePinInformation->setPlainText("razive");
    if (this->*kind.button != razivePackage || !razivePinInformation->toPlainText().trimmed().isEmpty() || !shownSymbol)
        return;
    QStringList pins;
    // Numbers the ports from 1 in the order of the symbol's elements. With its name already in the
    // list, the second port finds three words, and 3 / 2 + 1 = 2.
    for (const sElement* e : shownSymbol->elements())
        if (e->isPort()) pins << e->getParameter("name") << QString::number(pins.size() / 2 + 1);
    setRazivePins(pins);
}

void editComponent_::raziveUpdate() {
    if (filling) return;
    const QScopedValueRollback guard(filling, true);
    const ruleKind* kind = chosenKind();
    showKind(kind);
    if (!kind) return;
    fillDefaults(*kind);
    const QString pins = razivePinInformation->toPlainText();
    QStringList rule{"*"};
    if (kind->hasFile) rule += netListWords::word(raziveFilename->text());
    if (kind->hasCell) rule += netListWords::word(raziveCellname->text());
    // A view is a single word. Pins are several, and simplified() turns their line ends into
    // blanks, as the rule has to stay on one line: "A 1" above "B 2" becomes "A 1 B 2".
    if (kind->hasPins) rule += raziveOpenAccess->isChecked() ? netListWords::word(pins) : pins.simplified();
    raziveFullInfo->setPlainText(QStringLiteral("[%1]\n").arg(kind->section) + kind->comment + '\n' + rule.join('\t') +
                                 '\n');
}

// Begins with free text and leaves it so unless the text has exactly one rule, in a known section
// and for "*". The text itself isn't changed here.
void editComponent_::raziveOptimize() {
    const QScopedValueRollback guard(filling, true);
    raziveExtended->setChecked(true);
    showKind(nullptr);
    QString section, rule, ruleSection;
    int rules = 0;
    // A \r\n becomes two line ends, and the empty part between them is skipped.
    for (const QString& line : raziveFullInfo->toPlainText().replace('\r', '\n').split('\n', Qt::SkipEmptyParts)) {
        if (line.startsWith('#')) continue;
        if (line.startsWith('[')) {
            section = line.mid(1).section(']', 0, 0).trimmed();
        } else if (!line.trimmed().isEmpty() && rules++ == 0) {
            // Only the first rule is kept, but all are counted, since a second one rules the form
            // out.
            rule = line.trimmed();
            ruleSection = section;
        }
    }
    netListWords words(rule);
    const auto kind = std::ranges::find(ruleKinds(), ruleSection, [](const ruleKind& k) { return QString(k.section); });
    // The call of next() also consumes the "*", so the reads below start at the second column.
    if (rules != 1 || kind == ruleKinds().end() || words.next() != u"*") return;
    QRadioButton* const button = this->*kind->button;
    // This kind has no fields, so further words would be lost when the text is written again.
    if (button == raziveIgnore && !words.atEnd()) return;
    button->setChecked(true);
    showKind(&*kind);
    if (button == raziveOpenAccess) {
        const oaView v = oaView::inRule(&words);
        raziveFilename->setText(v.library);
        raziveCellname->setText(v.cell);
        return razivePinInformation->setPlainText(v.view);
    }
    if (kind->hasFile) raziveFilename->setText(words.next());
    if (kind->hasCell) raziveCellname->setText(words.next());
    QStringList pins;
    while (!words.atEnd()) pins += words.next();
    if (button == razivePackage) setRazivePins(pins);
    if (button == raziveMacro) {
        // raziveUpdate() puts the pin field into the rule without calling word(), so the field has
        // to hold finished words.
        for (QString& pin : pins) pin = netListWords::word(pin);
        razivePinInformation->setPlainText(pins.join('\n'));
    }
}

// A pin and its number a line.
void editComponent_::setRazivePins(const QStringList& words) {
    QString text;
    // The words A, 1, B, 2 give the lines "A 1" and "B 2". After a last name without a number,
    // neither blank nor line end follows.
    for (qsizetype i = 0; i < words.size(); i++)
        text += netListWords::word(words[i]) + (i % 2 ? "\n" : i + 1 < words.size() ? " " : "");
    razivePinInformation->setPlainText(text);
}

void editComponent_::setRaziveFile() {
    if (raziveOpenAccess->isChecked()) {
        QString lib, cellName, view;
        if (!oaAPI::getView(&lib, &cellName, &view)) return;
        raziveFilename->setText(lib);
        raziveCellname->setText(cellName);
        // A text edit signals changes made by code too; raziveUpdate() is to run once, below, when
        // all three fields are set.
        const QScopedValueRollback guard(filling, true);
        razivePinInformation->setPlainText(view);
    } else {
        const QString file =
            raziveMacro->isChecked()
                ? QFileDialog::getOpenFileName(this, tr("Select Macro"), {},
                                               tr("Maskwerk Macro") + "(*.razive);;" + tr("All Files") + " (*)")
                : filedialog::getOpenFileName();
        if (file.isEmpty()) return;
        const QFileInfo libraryFile(chosenLibrary());
        // The path is kept relative to the library's directory: for a library in /pdk/lib,
        // /pdk/cells/a.razive becomes ../cells/a.razive.
        raziveFilename->setText(libraryFile.absoluteDir().relativeFilePath(file));
    }
    raziveUpdate();
}
