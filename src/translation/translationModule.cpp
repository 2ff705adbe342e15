/*
 * Runs the editing of the program's own translation. The first start has prepare write a working
 * copy and a numbered catalogue, then launches a second instance of the program that shows the
 * numbers. setItem puts the text with a given number into the dock, after storeChanges has taken
 * the previous edit into the catalogue in memory; complete writes that catalogue to disk. A filled
 * idsFile is the sign that prepare has succeeded, and the other steps do nothing without it.
 */
#include "translation/translationModule.h"

#include "app/mainWindow.h"
#include "dialogs/messageBox.h"
#include "setup/setup.h"
#include "translation/Translator.h"
#include "translation/translationDock.h"

#include <QCoreApplication>
#include <QDate>
#include <QDir>
#include <QFileInfo>
#include <QProcess>
#include <QSettings>
#include <QTranslator>
#include <QUuid>

#include <unistd.h>

// commentOf in qmFormat.cpp tests for the same words. If the two differ, the mark gets into the
// hashes of the compiled file and edited texts are no longer found.
static const QString changeMark = QStringLiteral("Maskwerk changed at ");

// How the program was started: by an interpreter, with a script. Macros change the current folder later on.
static const QStringList& startCommand() {
    static const QStringList command = [] {
        QStringList words{QCoreApplication::applicationFilePath()};
        const QFileInfo script(QCoreApplication::arguments().value(0));
        // When the first argument is a file other than the running program, the program is an
        // interpreter and the script has to be passed on. Canonical paths make a link to the
        // program count as the program itself.
        if (script.isFile() && script.canonicalFilePath() != QFileInfo(words[0]).canonicalFilePath())
            words += script.absoluteFilePath();
        return words;
    }();
    return command;
}

translationModule::translationModule(mainWindow* w) : window(w), dock(new translationDock(tr("Translation"))) {
    // The first call fixes the command for good, so it has to come while a relative script path
    // still fits the current folder.
    startCommand();
    translationWidget* form = dock->form;
    connect(form->start, &QToolButton::clicked, this, &translationModule::start);
    connect(form->complete, &QToolButton::clicked, this, &translationModule::complete);
    connect(form->item, &QSpinBox::valueChanged, this, &translationModule::setItem);
    form->sourceText->setEditable(false);
    form->sourceIcon->setPixmap(QPixmap(":/icons/en.png"));
    form->translatedIcon->setPixmap(QPixmap(":/icons/" + setup::currentLang + ".png"));
}

translationModule::~translationModule() { delete dock; }

void translationModule::initDock() {
    if (!setup::extraTranslator.isEmpty() || setup::currentLang == "en") return;
    window->addDockWidget(Qt::BottomDockWidgetArea, dock);
    dock->hide();
    dock->move(0, window->height());  // comes from below, and leaves no trace of itself on the layers
}

// There is one shared translator object, so it is taken out before it is loaded anew. If loading
// fails, it stays out.
void translationModule::setTranslator(QString fileName) {
    if (!setup::t.isEmpty()) QCoreApplication::removeTranslator(&setup::t);
    const QFileInfo file(fileName);
    if (setup::t.load(file.fileName(), file.path())) QCoreApplication::installTranslator(&setup::t);
}

// --- Starting: a second program shows each text with its number. ---

static QString workingCopy() {
    // A stem, to which callers add ".ts" or ".qm". With the build date in the name, a build of
    // another date does not find this copy and begins with the shipped file.
    return QDir::homePath() + "/Maskwerk/razive_" + setup::buildDate + '_' + setup::currentLang;
}

static QString shippedTsFile() {
    for (const QString& folder : setup::translatorPath())
        if (const QFileInfo file(folder + "/razive_" + setup::currentLang + ".ts"); file.exists())
            return file.absoluteFilePath();
    return {};
}

// The user's copy goes ahead of the shipped file, so that earlier edits are carried on.
QString translationModule::findTsFile() const {
    const QString copy = workingCopy() + ".ts";
    return QFileInfo::exists(copy) ? QFileInfo(copy).absoluteFilePath() : shippedTsFile();
}

// What the program has learnt to say since the copy was made. The texts of the copy keep their numbers.
static void addNewTexts(Translator* copy) {
    const QString file = shippedTsFile();
    ConversionData ignored;
    Translator shipped;
    // Without a readable shipped file the copy stays as it is, and no error is reported, since the
    // copy is enough to work with.
    if (file.isEmpty() || !shipped.load(file, ignored, "ts")) return;
    const auto key = [](const TranslatorMessage& m) {
        // storeChanges writes its mark into empty comments. The mark counts as empty here, or else
        // an edited text would look unknown and be added a second time.
        return QStringList{m.context, m.sourceText, m.comment.startsWith(changeMark) ? QString() : m.comment};
    };
    QHash<QStringList, int> places;
    for (int i = 0; i < copy->messageCount(); i++) places[key(copy->message(i))] = i;
    for (const TranslatorMessage& m : shipped.messages()) {
        // An unknown text goes to the end, which leaves the numbers of the others alone. A known
        // one is replaced in its place if it has no translation yet; otherwise the user's version
        // stays.
        const int place = places.value(key(m), -1);
        if (place < 0)
            copy->append(m);
        else if (copy->message(place).translation().isEmpty())
            copy->message(place) = m;
    }
}

void translationModule::complain(const QString& text) { messageBox::critical(window, "Maskwerk", text); }

// Another user may have put it there, or a link to a file of this one.
static bool isOfOthers(const QString& file) {
    const QFileInfo there(file);
    // The link is tested first because exists() follows links and is false for one that leads
    // nowhere. A file that does not exist yet passes, and can be created.
    return there.isSymLink() || (there.exists() && there.ownerId() != geteuid());
}

// Takes the catalogue by value, as the numbers must not get into the one that is edited and
// stored.
static QString saveNumbered(Translator numbered, ConversionData& data) {
    for (int i = 0; i < numbered.messageCount(); i++) {
        TranslatorMessage& m = numbered.message(i);
        // The third message, "Datei", becomes "#3 Datei". The number is the one that setItem
        // expects, so it counts from 1.
        m.setTranslation('#' + QString::number(i + 1) + ' ' + m.translation());
    }
    const QString stem = QDir::tempPath() + "/razive_IDs";
    // The plain name is tried first; the one with a random part serves when the plain one belongs
    // to somebody else or can not be written. An empty result means that both failed.
    for (const QString& file : {stem + ".qm", stem + QUuid::createUuid().toString(QUuid::Id128) + ".qm"})
        if (!isOfOthers(file) && numbered.save(file, data, "qm")) return file;
    return {};
}

bool translationModule::prepare() {
    sourceTsFile = findTsFile();
    if (sourceTsFile.isEmpty()) {
        complain(tr("No translation source file found!"));
        return false;
    }
    auto data = std::make_unique<ConversionData>();
    auto catalogue = std::make_unique<Translator>();
    catalogue->languageCode = Translator::guessLanguageCodeFromFileName(sourceTsFile);
    const bool loaded = catalogue->load(sourceTsFile, *data, "ts") && catalogue->messageCount() > 0;
    // The result is not looked at, since the folder may exist already; if it can not be made, the
    // saving below fails and is reported.
    QDir::home().mkdir("Maskwerk");
    const QString copy = workingCopy();
    // Just a working copy can lack texts; the shipped file needs no comparison with itself.
    if (loaded && sourceTsFile == copy + ".ts") addNewTexts(catalogue.get());
    const bool stored =
        loaded && catalogue->save(copy + ".qm", *data, "qm") && catalogue->save(copy + ".ts", *data, "ts");
    const QString numbered = stored ? saveNumbered(*catalogue, *data) : QString();
    if (numbered.isEmpty()) {
        complain(tr("The translation can not be prepared.") + "\n\n" + sourceTsFile + "\n" + data->errors.join('\n'));
        return false;
    }
    // These members are set after everything has worked. A failed run leaves idsFile empty, so the
    // next start tries again from the beginning.
    workQmFile = copy + ".qm";
    workTsFile = copy + ".ts";
    idsFile = numbered;
    conversionData = std::move(data);
    translator = std::move(catalogue);
    return true;
}

void translationModule::start() {
    // Later starts reuse the numbered file, and keep the catalogue with its edits and the current
    // item.
    if (idsFile.isEmpty()) {
        if (!prepare()) return;
        // Called directly because the spin box sends no signal when it already shows 1. If
        // setValue does send one, setItem sees the same number and returns.
        setItem(1);
        dock->form->item->setMaximum(translator->messageCount());
        dock->form->item->setValue(1);
    }
    // No shell takes part in startDetached, so the quotes reach the new program as part of the
    // argument.
    const QStringList command = startCommand() + QStringList{"-tr'" + idsFile + "'"};
    if (!QProcess::startDetached(command[0], command.mid(1))) complain(tr("The program can not be started again."));
}

// --- Editing ---

void translationModule::setItem(int i) {
    // The same number again must not load the text anew, as that would overwrite what has been
    // typed and not stored.
    if (idsFile.isEmpty() || workTsFile.isEmpty() || i == currentItem) return;
    if (i < 1 || i > translator->messageCount()) return;
    // Has to come before currentItem changes, because storeChanges writes the text of the dock
    // into the message that currentItem points to.
    storeChanges();
    currentItem = i;
    const TranslatorMessage& m = translator->message(i - 1);
    dock->form->sourceText->setPlainText(m.sourceText, false);
    dock->form->translatedText->setPlainText(m.translation(), false);
}

// The mark tells whoever gets the file what is new. A comment that the program asks for has to stay as it is.
void translationModule::storeChanges() {
    if (currentItem < 1) return;
    TranslatorMessage& m = translator->message(currentItem - 1);
    const QString text = dock->form->translatedText->toPlainText();
    // Just looking at a text leaves no mark.
    if (text == m.translation()) return;
    // The dock edits the first form of a plural text; its other forms stay.
    if (m.plural && !m.translations.isEmpty())
        m.translations[0] = text;
    else
        m.setTranslation(text);
    const bool isFree = m.comment.isEmpty() || m.comment.startsWith(changeMark);
    const QString mark = changeMark + QDate::currentDate().toString("yyyyMMdd");
    if (isFree) {
        m.comment = mark;
        return;
    }
    // Older marks are removed before the new one is added, so that repeated edits leave one line
    // with the latest date beside the remarks of others.
    QStringList remarks = m.translatorComment.split('\n');
    remarks.removeIf([](const QString& line) { return line.startsWith(changeMark); });
    m.translatorComment = (remarks.join('\n') + '\n' + mark).trimmed();
}

void translationModule::complete() {
    if (idsFile.isEmpty() || workTsFile.isEmpty()) return;
    storeChanges();
    // The message below is to show the errors of this attempt, not those of earlier ones.
    conversionData->errors.clear();
    // Both files are tried before the results are judged, so a failure of one does not keep the
    // other from being written.
    const bool source = translator->save(workTsFile, *conversionData, "ts");
    const bool compiled = translator->save(workQmFile, *conversionData, "qm");
    if (!source || !compiled)
        return complain(tr("The translation can not be stored.") + "\n\n" + conversionData->errors.join('\n'));
    const QString text =
        tr("File stored!<br>Improvements will take effect with the next restart.<br><br>Please mail "
           "file '<i>%1</i>' to <a href=\"mailto:%2\">%2</a> to add your improvement the Maskwerk "
           "project!");
    const QString address = QSettings().value("installation/supportAddress", "translation@maskwerk.org").toString();
    messageBox box(QMessageBox::Information, "Maskwerk Translation", {}, QMessageBox::Ok, window);
    box.setTextFormat(Qt::RichText);
    // Both values go in with one call, so a "%2" within the path is not taken for a place to fill.
    // They are escaped because the box shows rich text.
    box.setText(text.arg(workTsFile.toHtmlEscaped(), address.toHtmlEscaped()));
    box.exec();
}
