/*
 * Copies a component into the pages of a dialog and, on Ok, makes one component of the pages
 * again. edited() builds it from the fields, mayStore() and mayReplace() ask about what would be
 * lost, and accept() then writes the library before it changes the component in memory.
 * editedComponent is the live one, which others may change meanwhile; own is its copy from the
 * beginning, and shown is what filled the pages, own or an import. The live component is copied
 * and replaced under component::lock, which isn't held while the user is asked or the registry is
 * called.
 */
#include "components/editComponent_.h"

#include "app/helpWindow.h"
#include "components/component.h"
#include "components/componentImport.h"
#include "components/components.h"
#include "components/libWidget.h"
#include "components/libraryFile.h"
#include "dialogs/files/sfiledialog.h"
#include "dialogs/messageBox.h"
#include "dialogs/question.h"
#include "macro/macro.h"
#include "netlist/placing/libraryRules.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaPlugInHelper.h"
#include "openaccess/oaView.h"
#include "setup/setup.h"

#include <QFileInfo>
#include <QScopedValueRollback>

editComponent_::editComponent_(component* c, schematicDesign* d) : editedComponent(c), design(d) {
    setupUi(this);
    const std::pair<singleToolButton*, int> buttons[] = {
        {fullDisplay, 347},    {buttonHelp, 215},  {importButton, 371},  {removeButton, 22},
        {removeParameter, 22}, {addParameter, 24}, {parameterDown, 372}, {parameterUp, 373},
    };
    for (const auto& [button, topic] : buttons) {
        button->setHelpText(helpText(topic));
        button->setToolTip(helpWindow::getMenuname(helpText(topic)));
    }
    for (QWidget* later : {importButton, exportButton, removeButton}) later->hide();
    listWidget->setHorizontalScrollBarPolicy(Qt::ScrollBarAlwaysOff);
    // Without a scroll bar a long page name would be cut off, so the list gets at least the width
    // of its widest entry and both frame sides: 120 and a frame of 1 make 122.
    const int pageNames = listWidget->sizeHintForColumn(0) + 2 * listWidget->frameWidth();
    listWidget->setMaximumWidth(std::max(listWidget->maximumWidth(), pageNames));
    listWidget->setMinimumWidth(std::max(listWidget->minimumWidth(), pageNames));
    // Connected before the pages are filled, so filling them already sends signals to these slots;
    // showComponent() sets `filling` for that.
    connectPages();
    QReadLocker guard(&component::lock);
    // Copied under the lock, as other threads may write the component. Later comparisons need it
    // as it was when the dialog opened.
    own = std::make_shared<component>(*editedComponent);
    guard.unlock();
    // Both count as unchanged: what the library had, and what the component is now. With an
    // unknown state the list stays empty, and mayReplace() can't notice a change in the file.
    if (own->origin.known.state) shownStates = {own->origin.known.state, own->state()};
    // The same object until import() sets another; accept() compares the pointers to notice an
    // import.
    shown = own;
    showComponent(*own);
}

void editComponent_::connectPages() {
    using editor = editComponent_;
    const auto index = &QComboBox::currentIndexChanged;
    const auto clicked = &QAbstractButton::clicked;
    const std::pair<QAbstractButton*, void (editor::*)()> buttons[] = {
        {importButton, &editor::import},
        {removeButton, &editor::remove},
        {modelAdd, &editor::addNetlistModel},
        {setLibrary, &editor::setLib},
        {centerSymbol, &editor::symbolCenter},
        {editSymbol, &editor::symbolEdit},
        {raziveChoose, &editor::setRaziveFile},
        {buttonHelp, &editor::showHelp},
        {fullDisplay, &editor::displayAll},
        {removeParameter, &editor::parameterRemoveClicked},
        {addParameter, &editor::parameterAddClicked},
    };
    for (const auto& [button, slot] : buttons) connect(button, clicked, this, slot);
    connect(parameterDown, clicked, this, [this] { parameterMove(1); });
    connect(parameterUp, clicked, this, [this] { parameterMove(-1); });
    connect(labelPos, index, this, &editor::updatePreview);
    connect(labelX, &QSpinBox::valueChanged, this, &editor::setLabel);
    connect(labelY, &QSpinBox::valueChanged, this, &editor::setLabel);
    connect(symbolwidget, &symbolWidget::resized, this, &editor::updatePreview);
    connect(setNewSymbol, index, this, &editor::setSymbol);
    connect(modelCombo, index, this, [this] {
        if (!filling && modelCombo->currentText() != currentFormat) setNetlistModel(modelCombo->currentText());
    });
    for (QRadioButton* kind : pageRazive->findChildren<QRadioButton*>())
        connect(kind, clicked, this, &editor::raziveUpdate);
    connect(raziveFilename, &QLineEdit::textEdited, this, &editor::raziveUpdate);
    connect(raziveCellname, &QLineEdit::textEdited, this, &editor::raziveUpdate);
    // A QPlainTextEdit has no textEdited, so this signal also comes when the program sets the
    // text, unlike those of the two line edits above.
    connect(razivePinInformation, &QPlainTextEdit::textChanged, this, &editor::raziveUpdate);
    connect(parameterListWidget, &QListWidget::itemClicked, this, &editor::parameterClicked);
    for (QRadioButton* type : parameterBox->findChildren<QRadioButton*>())
        connect(type, clicked, this, &editor::parameterTypeChanged);
    connect(parameterName, &QLineEdit::textEdited, this, [this](const QString& text) {
        // Without a current parameter the index is -1, for which item() gives null, and typing
        // changes no entry.
        if (QListWidgetItem* item = parameterListWidget->item(currentParameter)) item->setText(text);
    });
    connect(extractionMethod, index, this, &editor::extractionChanged);
    connect(extractionDo, &QCheckBox::toggled, this, &editor::extractionEnabled);
}

// --- General page and the whole component

void editComponent_::showComponent(const component& c) {
    // The guard gives back the former value, so the one inside showExtraction() doesn't end this
    // one early.
    const QScopedValueRollback guard(filling, true);
    componentName->setText(c.name);
    // An import brings its name but not its library: it takes the place of the edited component
    // there, unless the user sets another library.
    library->setText(editedComponent->getLibrary());
    prefix->setText(c.prefix);
    description->setPlainText(c.description);
    labelInfo->setPlainText(c.label);

    // Belongs to the shown component, which may be an import; accept() converts the rules from
    // this folder to that of the library they go to.
    rulesFolder = c.getLibraryPath();
    raziveFullInfo->setPlainText(c.razive);
    raziveOptimize();

    parameters = c.parameters;
    renamedParameters = c.renamedParameters;
    currentParameter = -1;
    updateParameterList();

    labelOffsets = c.labelOffsets;
    showSymbols(c);

    netlists = c.netlists;
    models = c.models;
    currentFormat.clear();
    setNetlistModel();

    showExtraction(c);
}

// As the registry has it. A new file has its whole path: macros change the folder that others count from.
QString editComponent_::chosenLibrary() const {
    // Typed while the working folder is /work, "new.mwk" becomes "/work/new.mwk". A name such as
    // "amp.oa" stays, and so does an empty text, which mayStore() refuses.
    const QString text = library->text(), known = components::getFilename(text);
    const bool isFile = !text.isEmpty() && !components::isOpenAccess(text);
    return !known.isEmpty() ? known : isFile ? QFileInfo(text).absoluteFilePath() : text;
}

// What the user has changed is his from then on. Formats that he has emptied come from the sheet again.
QStringList editComponent_::writtenFormats() const {
    QStringList formats = shown->schematicView.isEmpty() ? QStringList() : netlists.keys() + models.keys();
    formats.removeDuplicates();
    formats.removeIf([this](const QString& format) {
        const auto agree = [&format](const QMap<QString, QString>& texts, const QMap<QString, QString>& others) {
            // Other spacing is no change: "R  a b" and "R a b" agree. A missing text counts as an
            // empty one.
            return texts.value(format).simplified() == others.value(format).simplified();
        };
        // Compared with what was shown, so texts that an import brought don't count as the user's.
        return !shown->ownFormats.contains(format) && agree(netlists, shown->netlists) && agree(models, shown->models);
    });
    return formats;
}

component editComponent_::edited() {
    // The fields hold the latest input for one parameter and one format; without these two calls
    // it would be missing from the lists copied below.
    parameterRead();
    storeNetListModel();
    QReadLocker guard(&component::lock);
    // Begins with the component as it is now, so whatever has no page keeps its present value.
    component c = *editedComponent;
    // Released here because chosenLibrary() asks the registry, which nobody may do while holding
    // the lock.
    guard.unlock();
    // Another program may have given it another name or place since.
    const bool isOwn = componentName->text() == own->name && library->text() == own->library;
    // Untouched fields leave the present name and library. A component that was given up meanwhile
    // gets those of the fields, which bring it back.
    if (!isOwn || c.library == components::deletedLibrary) {
        c.name = componentName->text();
        c.library = chosenLibrary();
    }
    c.prefix = prefix->text();
    c.description = description->toPlainText();
    c.label = labelInfo->toPlainText();
    c.parameters = parameters;
    c.renamedParameters = renamedParameters;
    // The values are present names: an entry from "w" to "width" goes when no parameter is called
    // "width" any more.
    c.renamedParameters.removeIf([this](const auto& names) {
        return !std::ranges::count(parameters, names.value(), &componentParameter::name);
    });
    c.labelOffsets = labelOffsets;
    c.razive = raziveFullInfo->toPlainText();
    c.schematicView = shown->schematicView;
    c.ownFormats = writtenFormats();
    c.netlists = netlists;
    c.models = models;
    if (shownSymbol) c.schematicSymbol = shownSymbol;
    c.origin.isNewer = false;  // it will be stored
    // A tick in extractionDo means no extraction; the three texts are then stored empty, whatever
    // the fields still show.
    const bool extracted = !extractionDo->isChecked();
    c.extractionMethod = extracted ? extractionMethod->currentData().toString() : QString();
    c.extractionParameter = extracted ? extractionParameter->toPlainText() : QString();
    c.extractionDeviceParameter = extracted ? extractionDeviceParameter->toPlainText() : QString();
    return c;
}

// Whether a component may have this name and library. Another one that has them already goes with the user's consent.
bool editComponent_::mayStore(const component& c) {
    if (c.name.trimmed().isEmpty()) {
        messageBox::critical(this, "Library Error", tr("The component needs a name."));
        return false;
    }
    // These libraries have no file to store into, so a component may stay in one but not move
    // there.
    const bool reserved =
        QStringList{components::internalLibrary, components::deletedLibrary, components::noLibrary}.contains(c.library);
    const bool own = c.library == editedComponent->getLibrary();
    const bool isPossible = !c.library.isEmpty() && (!reserved || own) && !QFileInfo(c.library).isDir();
    // checkLib() makes a missing file, so impossible names are sorted out before it.
    if (!isPossible || !components::checkLib(c.library)) {
        if (!isPossible || !components::lacksPlugIn(c.library))
            messageBox::critical(this, "Library Error", tr("Library not valid!"));
        return false;
    }
    const component* other = components::findComponent(c.name, c.library);
    // The file is asked besides the registry, as it may hold a component of this name that the
    // registry doesn't find.
    const auto file = libraryFile::open(c.library);
    if (other == editedComponent) return true;
    QString text = tr("The library has a component of this name already. Replace it?");
    if (!other && !(file && file->contains(c.name))) {
        // Former names are looked up only in a library that the registry knows. When "R1" has
        // become "R2", a new "R1" would be found by old schematics that mean "R2".
        const bool isKnown = !components::getFilename(c.library).isEmpty();
        const component* const former = isKnown ? components::findPlaced(c.name, c.library) : nullptr;
        if (!former || former == editedComponent) return true;
        text =
            tr("The component \"%1\" had this name before. Schematics saved at that time will place this one instead. "
               "Use the name?")
                .arg(former->getName());
    }
    return confirmedLoss(this, text);
}

// Another window or program may have changed it meanwhile. Who leaves that as it is finds it in the next editor.
bool editComponent_::mayReplace() {
    // With unknown states stored() isn't asked, and only a component that was given up meanwhile
    // leads to the question.
    const std::optional<component> stored = shownStates.isEmpty() ? std::nullopt : editedComponent->stored();
    const bool isGone =
        own->library != components::deletedLibrary && editedComponent->getLibrary() == components::deletedLibrary;
    if (!isGone && (!stored || shownStates.contains(stored->state()))) return true;
    if (confirmedLoss(this, changedQuestion(editedComponent->getName()))) return true;
    editedComponent->refresh();
    return false;
}

// A new component isn't in its library yet, which may be read-only.
static bool mayHold(const QString& library, const QString& name) {
    // Takes off ".oa", so only the OpenAccess branch may use it.
    const QString folder = library.chopped(3);
    // A library that can't be found counts as holding the component, so that its removal is tried
    // and a failure is told.
    if (components::isOpenAccess(library))
        return oaAPI::existComponent(folder, name) || !oaAPI::isLib(oaAPI::getLibPath(folder));
    const auto file = libraryFile::open(library);
    // A file that exists but can't be opened counts too, for the same reason; a missing one has
    // nothing to remove.
    return file ? file->contains(name) : QFileInfo::exists(library);
}

// Who doesn't know the library finds it there.
static QString placeOf(const QString& library) {
    const QString folder = components::isOpenAccess(library) ? oaAPI::getLibPath(library.chopped(3)) : QString();
    return folder.isEmpty() ? library : folder + ".oa";
}

// A library of the user runs the macros of its components. He decides about those that came with a file; what he has
// typed is his.
void editComponent_::askForMacros(component* c) {
    if (c->library == components::internalLibrary || components::isOfUser(shown->library)) return;
    component received = *shown;
    received.library = c->library;
    // The received rules get the same new folder as those in accept(), or their files would differ
    // in name from the same ones in c->macros().
    received.razive = libraryRules::moved(shown->razive, rulesFolder, c->getLibraryPath());
    QStringList macros = received.macros();
    // Asks only for what came and is still there: with a and b received, b deleted and d typed,
    // the question names a.
    macros.removeIf([own = c->macros()](const QString& file) { return !own.contains(file); });
    if (macros.isEmpty()) return;
    const QString text = tr("This component came with a file. In a library of yours it runs macros, which can do "
                            "whatever you can do:\n%1\nKeep them?")
                             .arg(macros.join('\n'));
    if (question(this, "Maskwerk", text, {tr("Yes"), tr("No")}, 1) != 0) c->removeMacros(macros);
}

// The new block is in its library before the old one goes: a full disk costs nothing but a message.
void editComponent_::accept() {
    // Brings in what other programs have done, before the name and the stored state are checked
    // against it.
    components::update(editedComponent->getLibrary());
    component c = edited();
    const QString oldName = editedComponent->getName(), oldLibrary = editedComponent->getLibrary();
    const bool moved = c.name != oldName || c.library != oldLibrary;
    if (((moved || isNewComponent) && !mayStore(c)) || !mayReplace()) return;
    // Has to come before askForMacros(), which compares file names as they count from the new
    // library.
    c.razive = libraryRules::moved(c.razive, rulesFolder, c.getLibraryPath());
    const bool entersLibrary = isNewComponent || c.library != oldLibrary;
    if (entersLibrary) askForMacros(&c);
    for (const componentParameter& p : std::as_const(c.parameters))
        macro::moveCallback(p.callback.trimmed(), rulesFolder, c.getLibraryPath());
    // The sheet stays in its cell.
    const bool isElsewhere = c.name != shown->name || c.library != shown->library;
    if (isElsewhere && !c.schematicView.isEmpty()) c.schematicView = oaPlugInHelper::sheetOf(*shown).name();
    // Looked up before the component takes the name, as afterwards the lookup could give the
    // component itself.
    component* const other = components::findComponent(c.name, c.library);
    const bool newSymbol = c.schematicSymbol != editedComponent->getSymbol();
    // A partial component is left out, so that it goes to the saving below, where a failure is
    // explained by the part that would be lost.
    const bool isReadOnly = libraryFile::isReadOnly(c.library) && !c.isPartial();
    const QString ownCopy = tr("The library is read-only. To keep the component, choose a library of your own.");
    // A change in place is accepted for this run of the program; a moved or new component has to
    // be stored, or the dialog stays open.
    if (isReadOnly && !moved && !isNewComponent) {
        messageBox::information(
            this, "Maskwerk",
            ownCopy + '\n' + tr("Until then, the changes are lost when the program ends.") + '\n' + c.library);
    } else if (QString failure = tr("Can not open File.");
               c.library != components::internalLibrary && !c.saveToLib(&failure)) {
        const QString reason = c.isPartial()
                                   ? tr("Only a part of the component could be read. Storing it would lose the rest.")
                               : isReadOnly ? ownCopy
                                            : failure;
        messageBox::critical(this, "Library Error", reason + '\n' + c.library);
        return;
    }
    const QByteArray renamed =
        libraryFile::renamed(oldName, c.name, c.library == oldLibrary ? QString() : placeOf(c.library));
    // A new component may never have been stored, and a read-only library keeps what it has;
    // neither is a failure to tell.
    const bool mayGo = moved && !libraryFile::isReadOnly(oldLibrary) && mayHold(oldLibrary, oldName);
    if (QString failure = tr("Can not open File."); mayGo && !editedComponent->removeFromLib(&failure, renamed))
        messageBox::critical(this, "Library Error", failure + '\n' + oldLibrary);
    // Schematics may still point to the replaced component, so it is given up, not destroyed, and
    // that before its name passes on.
    if (other && other != editedComponent) other->setLibrary(components::deletedLibrary);
    // Outside the lock, because a component tells the registry when it gets a name.
    editedComponent->setNameLibrary(c.name, c.library);
    if (entersLibrary && !components::isOpenLib(c.library)) components::addLib(c.library);
    if (moved && components::isOpenAccess(oldLibrary)) components::addLib(oldLibrary);  // a protected original is left
    {
        QWriteLocker change(&component::lock);
        // Counted from the live component under the lock, as c was copied earlier and may be
        // behind.
        c.edition = editedComponent->edition + 1;
        *editedComponent = std::move(c);
    }
    // c has been moved from, so everything from here on reads editedComponent.
    if (moved && shown == own) oaAPI::keepBlock(*editedComponent);
    // Besides a changed symbol, a move needs one written in the new cell, unless an original is
    // there.
    const bool needsSymbol =
        newSymbol || (moved && !oaAPI::hasOriginal(*editedComponent)) || oaPlugInHelper::hasOldSymbol(*editedComponent);
    if (needsSymbol && components::isOpenAccess(editedComponent->getLibrary())) oaAPI::writeSymbol(editedComponent);
    editedComponent->remember();
    QDialog::accept();
}

void editComponent_::remove() {
    if (isNewComponent) reject();
    const QString stored = editedComponent->getLibrary();
    // With an original underneath, deleting takes away only the modifications, and the original is
    // loaded again below.
    const bool isRestored = oaAPI::hasOriginal(*editedComponent);
    QString text = isRestored ? tr("Do you want to delete Maskwerk modifications\n"
                                   "and restore the original component?")
                              : tr("Do you want to delete this component?");
    if (!isRestored && libWidget::isPlaced(editedComponent))
        text += '\n' + tr("An open schematic uses it. When that is opened again, its devices will not be found.");
    if (!confirmedLoss(this, text)) return;
    if (QString failure = tr("Can not open File.");
        stored != components::internalLibrary && !editedComponent->removeFromLib(&failure)) {
        messageBox::critical(this, "Library Error", failure + '\n' + stored);
        return;
    }
    if (isRestored) {
        // Loaded before the lock is taken, so other threads wait only for the assignment.
        component original = oaAPI::loadComponent(editedComponent->getName(), stored.chopped(3));
        {
            const QWriteLocker change(&component::lock);
            *editedComponent = std::move(original);
        }
        return QDialog::accept();  // what places it follows
    }
    if (components::isOpenAccess(stored) && oaPlugInHelper::sheetOf(*editedComponent).exists())
        oaAPI::keepBlock(*editedComponent);
    // Given up, not destroyed, as devices may still point to it. This follows the removal from the
    // file, so a failure there leaves the component in its library.
    editedComponent->setLibrary(components::deletedLibrary);
    reject();
}

void editComponent_::setLib() {
    const QFileInfo file(sfiledialog::getLibraryName("library (*.mwk)"));
    if (file.fileName().isEmpty()) return;
    // A new name without an ending gets one: "parts" becomes "parts.mwk", but "parts.old" and an
    // existing "parts" stay. Only the field changes here; the file is made through mayStore() on
    // Ok.
    const bool isNew = !file.exists() && file.suffix().isEmpty();
    library->setText(file.filePath() + (isNew ? ".mwk" : ""));
}

void editComponent_::import() {
    const std::shared_ptr<const component> c = importComponent(this);
    if (!c) return;
    const QString text =
        tr("Replace the component \"%1\" by \"%2\", also where it is placed? \"New Component\" keeps both.");
    if (!isNewComponent && c->name != own->name && !confirmedLoss(this, text.arg(own->name, c->name))) return;
    // own stays, so the dialog still knows what the component was, while accept() judges macros
    // and the sheet by the import.
    shown = c;
    importedSymbol = c->getSymbol();
    showComponent(*c);
}

void editComponent_::displayAll() {
    importButton->show();
    removeButton->show();
    fullDisplay->hide();
}

void editComponent_::showHelp() { helpWindow::setUrl("EditComponent"); }
