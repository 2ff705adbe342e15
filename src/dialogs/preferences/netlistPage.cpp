/*
 * Edits the settings for extracting and reading netlists, and the named templates for writing
 * them. Plain settings go through the registered controls, while each templateEditor works on its
 * own copies of the template maps. Its load copies the maps, a change of name moves the edited
 * texts into the copies before the next ones are shown, and store writes the copies back. Edits
 * therefore reach setup only through store.
 */
#include "app/project.h"
#include "dialogs/preferences/preferencePage.h"
#include "dialogs/setupWindow.h"
#include "layoutwindow/razive.h"
#include "netlist/placing/importLibrary.h"
#include "setup/setup.h"
#include "ui_netlistPage.h"

#include <QInputDialog>

namespace {

using textMap = QMap<QString, QVariant>;

// Named templates: a list of names, and an editor for each text that a name has. A template whose first text is blank
// is deleted.
class templateEditor {
 public:
    struct part {
        QPlainTextEdit* editor;
        textMap* setting;
        textMap texts = {};  // as edited
    };

    // The connection keeps the address of this object, so it must not be copied or moved
    // afterwards; netlistPage holds it in a unique_ptr.
    templateEditor(QComboBox* names, std::vector<part> parts) : names(names), parts(std::move(parts)) {
        QObject::connect(names, &QComboBox::currentIndexChanged, names, [this] { follow(); });
    }
    void load();
    void store();
    void add(const QString& name);

 private:
    void follow();
    void keep();
    void show(const QString& name);

    QComboBox* const names;
    std::vector<part> parts;
    QString current;  // whose texts the editors show; empty: nobody's
};

void templateEditor::load() {
    // Without a current name the old texts in the editors belong to nobody and can't get into the
    // fresh copies.
    current.clear();
    for (part& p : parts) p.texts = *p.setting;
    // Clearing and filling the list would otherwise call follow for each change of the index. The
    // first name is shown by hand instead; with an empty list that name is empty and the editors
    // are disabled.
    const QSignalBlocker quiet(names);
    names->clear();
    names->addItems(parts.front().texts.keys());
    show(names->itemText(0));
}

void templateEditor::store() {
    // keep empties current, but the editors still show this template. Without putting the name
    // back, later edits would be dropped, as keep ignores texts without a name.
    const QString name = current;
    keep();
    current = name;
    for (part& p : parts) *p.setting = p.texts;
}

void templateEditor::follow() {
    if (names->currentText() == current) return;
    // This has to come before show, which overwrites the editors.
    keep();
    show(names->currentText());
}

void templateEditor::add(const QString& name) {
    if (name.isEmpty()) return;
    // Names that differ only in case are separate templates, and an existing name is just
    // selected. A new one enters the maps only once one of its editors has been changed.
    if (names->findText(name, Qt::MatchExactly | Qt::MatchCaseSensitive) < 0) names->addItem(name);
    names->setCurrentIndex(names->findText(name, Qt::MatchExactly | Qt::MatchCaseSensitive));
}

// Templates have the line ends of the files that they make; editors know only one kind.
QString withLineEnds(QString text, const QString& before) {
    // Editors give "\n" only. A new template, with no text before, gets "\r\n", as does one that
    // had it; a text that had only "\n", or a single line, keeps "\n".
    if (before.isEmpty() || before.contains("\r\n")) text.replace("\n", "\r\n");
    return text;
}

void templateEditor::keep() {
    const QString name = std::exchange(current, {});
    const bool edited =
        std::any_of(parts.begin(), parts.end(), [](const part& p) { return p.editor->document()->isModified(); });
    if (name.isEmpty() || !edited) return;
    // The first text decides for all parts: if it is blank, the name goes from each map, even
    // where another text remains.
    const bool deleted = parts.front().editor->toPlainText().trimmed().isEmpty();
    for (part& p : parts) {
        if (deleted)
            p.texts.remove(name);
        else if (p.editor->document()->isModified() || !p.texts.contains(name))
            p.texts[name] = withLineEnds(p.editor->toPlainText(), p.texts.value(name).toString());
        p.editor->document()->setModified(false);
    }
}

void templateEditor::show(const QString& name) {
    for (part& p : parts) {
        // Setting the text also marks the document as unmodified, so keep later sees only edits by
        // the user.
        p.editor->setPlainText(p.texts.value(name).toString());
        p.editor->setEnabled(!name.isEmpty());
    }
    current = name;
}

// What netlists look like, and how they are extracted and read.
class netlistPage : public preferencePage {
 public:
    explicit netlistPage(setupWindow& dialog);
    void load() override {
        preferencePage::load();
        formats->load();
        subFormats->load();
    }
    void store() override {
        preferencePage::store();
        formats->store();
        subFormats->store();
    }

 private:
    void manageLibraries();

    Ui::netlistPage form;
    std::unique_ptr<templateEditor> formats, subFormats;
};

netlistPage::netlistPage(setupWindow& dialog) : preferencePage(dialog) {
    form.setupUi(this);
    using parts = std::vector<templateEditor::part>;
    formats = std::make_unique<templateEditor>(form.netListType, parts{{form.netlistExport, &setup::netlistFormat}});
    // The names come from the first map, netlistSubFormat, so blanking hierarchyNetlist deletes
    // the model text too.
    subFormats = std::make_unique<templateEditor>(
        form.hierarchyType,
        parts{{form.hierarchyNetlist, &setup::netlistSubFormat}, {form.hierarchyModel, &setup::netlistSubModelFormat}});
    // A cancelled input gives an empty name, which add ignores.
    connect(form.netlistTypeAdd, &QPushButton::clicked, this,
            [this] { formats->add(QInputDialog::getText(this, "Add Netlist Format", "Enter Netlist Name:")); });
    connect(form.hierarchyAdd, &QPushButton::clicked, this,
            [this] { subFormats->add(QInputDialog::getText(this, "Add Hierarchy Format", "Enter Type Name:")); });
    connect(form.netListManageImportLibraries, &QPushButton::clicked, this, [this] { manageLibraries(); });
    controls.add(form.autotriggerExtract, &setup::netlistAutotrigger);
    controls.add(form.netlistExtractAny, &setup::netlistExtractAllAsDevice);
    controls.add(form.globalNodes, &setup::netlistGlobalNodes);
    controls.add(form.prefixNodes, &setup::netlistUnnamedNodes);
    controls.add(form.netlistVhdlUpperNames, &setup::netListImportVhdlUpperNames);
    controls.add(form.netlistUseComponentLibraries, &setup::netListImportUseComponentLibrary);
}

void netlistPage::manageLibraries() {
    // If the dialog has no layout window, the one that project provides lends its netlist tool.
    razive* window = dialog.raziveWindow ? dialog.raziveWindow : project::getRazive();
    importLibrary(window->netlistTool).exec();
}

}  // namespace

preferencePage* makeNetlistPage(setupWindow& dialog) { return new netlistPage(dialog); }
