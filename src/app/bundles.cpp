#include "app/closedSheets.h"
#include "app/guiWorkThread.h"
#include "app/project.h"
#include "background/backgroundModule.h"
#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "drawing/drawingField.h"
#include "fileio/fileFormat.h"
#include "fileio/fileSet.h"
#include "fileio/filegeneral.h"
#include "formats/mask/gds.h"
#include "formats/mask/savedLayer.h"
#include "layers/layerMacro.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/razive.h"
#include "setup/macroLiteral.h"
#include "macro/macro.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/openToRead.h"
#include "setup/setup.h"

#include <QBitArray>
#include <QDir>
#include <QFileInfo>
#include <QRegularExpression>

#include <algorithm>
#include <vector>

// Bundles: designs that are saved as macros.

// The names beside a bundle begin like its own.
static QString baseOf(const QString& fileName) {
    const QString suffix = ".bundle.razive", name = QFileInfo(fileName).fileName();
    return name.endsWith(suffix, Qt::CaseInsensitive) ? name.chopped(suffix.size()) : QFileInfo(fileName).baseName();
}

QString filegeneral::layoutOfBundle(const QString& fileName) {
    return fileName.isEmpty() ? QString() : QFileInfo(fileName).path() + '/' + baseOf(fileName) + ".gds.gz";
}

QString filegeneral::sheetsOfBundle(const QString& fileName) {
    return QFileInfo(fileName).path() + '/' + baseOf(fileName) + ".mwx";
}

bool filegeneral::isOfBundle(const QString& file) {
    for (const QString& suffix : QStringList{".gds.gz", ".mwx"})
        if (file.endsWith(suffix)) return QFileInfo::exists(file.chopped(suffix.size()) + ".bundle.razive");
    return false;
}

// Other programs may have ended the lines as Windows does.
static QString textOf(const QString& macro) {
    QFile file(macro);
    return openToRead(file) ? QString::fromUtf8(file.readAll()).remove('\r') : QString();
}

// What stands between the quotes.
static QString unescaped(QString literal) {
    static const QRegularExpression escaped(R"(\\(.))");
    return literal.replace(escaped, "\\1");
}

// The first of its layout, sheets and pictures that didn't come along.
static QString missingFile(const QString& fileName) {
    if (!fileFormat::isBundle(fileName)) return {};
    static const QRegularExpression opened(R"re((?:openFile|addBackground)\("((?:[^"\\]|\\.)+)"\);)re");
    const QDir folder = QFileInfo(fileName).dir();
    for (const auto& statement : opened.globalMatch(textOf(fileName)))
        if (const QString name = unescaped(statement.captured(1)); !folder.exists(name)) return name;
    return {};
}

// As it lists them. In the program's list, they may have come from this file or from the user.
static QList<netLibrary> librariesIn(const QString& fileName) {
    static const QRegularExpression added(R"re(libraryAdd\("((?:[^"\\]|\\.)*)"(,true)?\);)re");
    QList<netLibrary> all;
    for (const auto& statement : added.globalMatch(textOf(fileName)))
        all += {.name = unescaped(statement.captured(1)), .received = statement.hasCaptured(2)};
    return all;
}

QStringList filegeneral::layerStatements(const QString& bundle) {
    QStringList all = textOf(bundle).split('\n');
    all.removeIf([](const QString& line) {
        return !line.startsWith("layers::") || line == "layers::enableAllLayer();" || line.endsWith(".disable();");
    });
    return all;
}

// A layout has the numbers that its macro gives the layers. Without a mapping they aren't found by those.
static bool needsMapping(const QString& fileName) {
    static const QRegularExpression number("num\\[(\\d+)\\]\\.(mapToLayer= (?!\\1;)|mapToDatatype= \\d)");
    return !setup::mapsLayers() && number.match(textOf(fileName)).hasMatch();
}

static QString openStatements(const QString& window, const QString& file) {
    return window + "->drawing->openFile(" + macroLiteral(file) + ");\n" + window + "->filename=path+" +
           macroLiteral("/" + file) + ";\n";
}

static QString layoutStatements(const QString& file, const layoutDesign& design) {
    QString before, after;
    for (auto [n, number] : layersApart(design)) {
        before += numberMacro(n, number, -1);
        after += numberMacro(n, layers::num[n].mapToLayer, layers::num[n].mapToDatatype);
    }
    return before + openStatements("razive", file) + after;
}

// A step that the user has set. An automatic one follows the view.
static QString gridStatements(const drawingField* canvas) {
    if (!canvas || canvas->gridauto) return {};
    QString text = "razive->drawing->gridauto=false;\n";
    const std::pair<const char*, int> values[] = {{"gridX", canvas->gridX},
                                                  {"gridY", canvas->gridY},
                                                  {"gridOffsetX", canvas->gridOffsetX},
                                                  {"gridOffsetY", canvas->gridOffsetY}};
    for (const auto& [name, value] : values) text += QString("razive->drawing->%1=%2;\n").arg(name).arg(value);
    return text;
}

// A layout opens with its only top cell. Nobody wants to come back to an empty one.
static QString cellStatement(layoutDesign* design) {
    cell* const shown = design->shownCell();
    const bool isOther = shown && shown->firstElement && design->findTopCells() != QList{shown};
    return isOther ? "razive->drawing->setCell(" + macroLiteral(shown->cellName) + ");\n" : QString();
}

// All lines that a save writes, but for those that open files. @ stands for any values.
static bool isWrittenHere(const QString& line) {
    static const QString value = R"re((?:"(?:[^"\\]|\\.)*"|-?[\d.]+|bgNum|true|false))re";
    static const QStringList lines{
        R"(|#!/usr/bin/razive|#name=technology file: .*|#help=technology file automatically generated)",
        R"(int main\(\)\{|\}|file f;|string path=f\.currentPath\(\);|razive-\>closeDesign\(\);)",
        R"(layers::(enableAllLayer|reset3dView|technologyLayer(RemoveAll|Add|SetParameter))\(@\);)",
        R"(layers::num\[@\]\.(disable|setStyle|setColor|set3dView)\(@\);)",
        R"(layers::num\[@\]\.(name|shortkey|mapToLayer|mapToDatatype)= ?@;)",
        R"(razive-\>netlistTool-\>library(RemoveAll|Add)\(@\);|razive-\>drawing-\>grid(auto|X|Y|OffsetX|OffsetY)=@;)",
        R"(razive-\>drawing-\>setCell\(@\);)",
        R"(//restoring background images|int bgNum;|bgNum=layout-\>backgroundTool-\>addBackground\(@\);)",
        R"(razive-\>backgroundTool-\>(clearBackground|background\w+|hide|show|showCell)\(@\);)"};
    static const QRegularExpression known(
        QRegularExpression::anchoredPattern(lines.join('|').replace('@', '(' + value + "(," + value + ")*)?")));
    return known.match(line).hasMatch();
}

bool filegeneral::isAsSaved(const QString& fileName) {
    const QString base = baseOf(fileName);
    const QStringList opened =
        (openStatements("razive", base + ".gds.gz") + openStatements("schematic", base + ".mwx")).split('\n');
    const QStringList lines = textOf(fileName).split('\n');
    const auto stays = [&](const QString& line) { return opened.contains(line) || isWrittenHere(line.trimmed()); };
    return !needsMapping(fileName) && std::ranges::all_of(lines, stays);  // a save without one drops the numbers
}

// As after opening the bundle, sheets without a file go on in this one, and so do those of the bundle that the design
// leaves. A file of their own has them as they were.
static void keepFile(schematic* window, const QString& saved, const QString& left, bool unsaved) {
    if (window->filename.isEmpty() || window->filename == left) {
        window->setFileName(saved);
        window->setTitle(saved);
    } else if (unsaved && window->filename != saved) {
        window->drawing->setModifyChanged();
    }
}

// The schematic belongs to a window of its own, whose user may be at work.
static fileResult saveSchematic(schematic* window, const QString& fileName, razive* layout, bool* areWritten) {
    schematicDisplay* const drawing = window->drawing;
    const bool hasToLock = drawing->ofThread() == schematicDesign::hold::none;  // a macro may have it already
    if (hasToLock && !drawing->lockForScript(true, abortCheck::isAbortedNow)) {
        errorreport::showReport(guiWorkThread::tr("Error: Operation in progress. Please wait!"), fileName,
                                severity::error);
        return fileResult::failed;
    }
    const bool unsaved = drawing->modified();
    const QString file = QFileInfo(fileName).absoluteFilePath(), leaves = layout->leftBundle();
    const QString left = leaves.isEmpty() ? leaves : filegeneral::sheetsOfBundle(leaves);
    *areWritten = layout->savesSheets(*drawing, file);
    const fileResult saved = *areWritten ? drawing->saveFile(fileName) : fileResult::done;
    if (hasToLock) drawing->mutexReadUnlock();
    if (*areWritten && saved == fileResult::done)
        QMetaObject::invokeMethod(window, [=] { keepFile(window, file, left, unsaved); });
    return saved;
}

// Bundles belong to windows; a design without one has neither schematic nor pictures, and runs no macro.
static razive* windowOf(layoutDesign* design) {
    auto* canvas = dynamic_cast<drawingField*>(design);
    return canvas ? qobject_cast<razive*>(canvas->parent()) : nullptr;
}

// The macro names the files without their folder: when it runs, the folder of the macro is the current one.
fileResult filegeneral::saveBundle(QString fileName, layoutDesign* design) {
    const QString base = baseOf(fileName), folder = QFileInfo(fileName).path() + "/";
    const QString layoutFile = base + ".gds.gz", schematicFile = base + ".mwx";
    auto* canvas = dynamic_cast<drawingField*>(design);
    auto* window = windowOf(design);
    schematic* partner = closedSheets::orOpen(window);

    // Closing a design leaves its pictures in the window.
    QString text = "file f;\nstring path=f.currentPath();\nrazive->closeDesign();\n" +
                   layoutStatements(layoutFile, *design) + cellStatement(design) + gridStatements(canvas) +
                   "razive->backgroundTool->clearBackground();\n";
    bool pictures = true;
    if (canvas && canvas->background) text += canvas->background->saveBundle(fileName, &pictures);
    // The sheets first: their user may close them while a large layout is written.
    bool hasSheets = false;
    if (partner && saveSchematic(partner, folder + schematicFile, window, &hasSheets) == fileResult::failed)
        return fileResult::failed;
    const QString sheets = openStatements("schematic", schematicFile), before = textOf(fileName);
    const bool isOwn = partner || (window && window->bundleFile() == fileName);  // nobody may have opened its sheets
    if (hasSheets || (isOwn && before.contains(sheets))) text += sheets;
    const fileResult saved = gds::saveForBundle(folder + layoutFile, design);
    if (saved == fileResult::failed) return saved;
    design->files.saved(folder + layoutFile);
    writeBundleMacro(fileName, text, design);
    if (errorreport::getLastRang() > 1) {
        if (window && !design->layersOfFiles->libraries()) design->layersOfFiles->listLibraries(netLibrary::inUse());
        return pictures ? saved : fileResult::failed;
    }
    errorreport report;
    report.setTitle(tr("Save of Maskwerk-Bundle") + " \"" + fileName + "\"");
    report.abort(tr("The bundle could not be written. The layout is in %1").arg(folder + layoutFile));
    report.showReport();
    return fileResult::failed;
}

QStringList filegeneral::foreignBundleFiles(const QString& fileName, layoutDesign* design) {
    QStringList files{layoutOfBundle(fileName)}, changed;
    if (auto* canvas = dynamic_cast<drawingField*>(design); canvas && canvas->background)
        files << canvas->background->bundleFiles(fileName);
    for (const QString& file : files)
        if (design->files.changedElsewhere(file)) changed << file;
    files.removeIf([design](const QString& file) { return design->files.isOfDesign(file); });
    files = notNamedBy(fileName, files) + changed;
    files.removeDuplicates();
    return files;
}

bool filegeneral::replacesDesign(const QString& fileName) {
    const fileFormat* format = fileFormat::of(fileName);
    return format && format->isMacro && format != fileFormat::find("dump.razive");
}

// Why a macro stays closed, and what opens all the same.
static QString needsWindow(const QString& fileName) {
    const QString layout = filegeneral::layoutOfBundle(fileName);
    const QString reason = filegeneral::tr("The file is a macro, which runs only in a window.");
    return QFileInfo::exists(layout)
               ? reason + ' ' + filegeneral::tr("The layout beside it opens without one: %1").arg(layout)
               : reason;
}

// Saved without a mapping, a bundle has its shapes under the layers' own numbers, whatever those of this user are.
static int runBundle(razive* window, const QString& fileName, macroOrigin origin, const layoutDesign& design) {
    if (!setup::gdsMapLayer || !fileFormat::isBundle(fileName) || textOf(fileName).contains("].mapToLayer="))
        return window->executeReceivedMacro(fileName, origin);
    const std::vector<layer> users(layers::num.begin(), layers::num.end());
    const auto give = [](int n, int number, int datatype) {
        layers::num[n].mapToLayer = number;
        layers::num[n].mapToDatatype = datatype;
    };
    for (int n = 0; n < layers::count; ++n) give(n, n, -1);
    const int code = window->executeReceivedMacro(fileName, origin);
    const QBitArray used = layersIn(design.firstCell);
    for (int n = 0; n < layers::count; ++n)
        if (!used[n]) give(n, users[n].mapToLayer, users[n].mapToDatatype);
    return code;
}

fileResult filegeneral::openBundle(QString fileName, layoutDesign* design, fileOpenType type) {
    QString name, help;
    razive* window = windowOf(design);
    const bool replaces = type == fileOpenType::open || replacesDesign(fileName);
    // The macro finds a design to work on, as any other one does.
    if (!design->firstCell) design->currentCell = design->addCell()->thisCell;
    const bool isMacro = macro::isMacro(&fileName, &name, &help, nullptr);
    errorreport report;
    report.setTitle(tr("Load of Maskwerk-Bundle") + " \"" + fileName + "\"");
    if (window && isMacro) {
        if (runBundle(window, fileName, replaces ? macroOrigin::opened : macroOrigin::joined, *design))
            return fileResult::failed;
        if (fileFormat::isBundle(fileName)) design->layersOfFiles->listLibraries(librariesIn(fileName));
        const QString missing = missingFile(fileName);
        const QString notice = !missing.isEmpty() ? tr("The bundle needs %1 beside it.").arg(missing)
                               : needsMapping(fileName)
                                   ? tr("Choose \"map layer on open/save\" in Setup > Fileformat, and open it "
                                        "again: the layers of the bundle have numbers of their own.")
                                   : QString();
        if (notice.isEmpty()) return fileResult::done;
        addNotice(&report, notice);
        report.showReport();
        return missing.isEmpty() ? fileResult::done : fileResult::failed;
    }
    report.abort(isMacro ? needsWindow(fileName) : tr("File cannot be loaded. No valid macro!"));
    report.showReport();
    return fileResult::failed;
}
