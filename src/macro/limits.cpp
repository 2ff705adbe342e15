#include "fileio/fileFormat.h"
#include "macro/interpreter.h"
#include "macro/macro.h"
#include "macro/macroClass.h"

#include <QDir>
#include <QFileInfo>

#include <algorithm>
#include <cstring>

// A bundle, a dump, a technology macro or a list of violations comes from whoever made it. Opening it must not do more
// than opening a layout. The tables in classes/ say which members such a macro may call.

void macro::checkAllowed(const char* className, const QList<macroMember>& forms) const {
    // Pictures and netlists evaluate while others read the schematic.
    const char* const member = forms.first().name;
    if (onlyValues && !std::strcmp(className, "sElement") && !QLatin1String(member).startsWith(QLatin1String("get")))
        throw failure::error;
    if (std::ranges::any_of(forms, [this](const macroMember& form) { return form.callers < origin; }))
        refuse(QString("%1::%2").arg(className, member));
}

void macro::refuse(const QString& what) const { running->fail(refusal(what)); }

QString macro::refusal(const QString& what) {
    return tr("\"%1\" is switched off in macros that are opened as files. If you trust this one, run it with "
              "\"Execute Macro\".")
        .arg(what);
}

// --- Files

QString macro::placeOf(const QFileInfo& file) { return QDir(file.path()).canonicalPath() + '/' + file.fileName(); }

// The current folder of the program stays as it is: other windows and scripts use files at the same time.
QString macro::folder() const { return ownFolder.isEmpty() ? QDir::currentPath() : ownFolder; }

void macro::setFolder(const QString& name) {
    const QFileInfo chosen(folder(), name);
    if (chosen.isDir()) ownFolder = chosen.canonicalFilePath();
}

// Libraries of OpenAccess go by their names, wherever they lie.
static bool isView(const QString& name) { return name.endsWith(QLatin1String(".oa"), Qt::CaseInsensitive); }

QString macro::whole(const QString& name) const {
    const bool isLibrary = isView(name) && !name.contains('/');
    return name.isEmpty() || isLibrary ? name : QDir(folder()).absoluteFilePath(name);
}

QString macro::fileNamed(const QString& name) {
    if (origin == own) return whole(name);
    const QFileInfo file(folder(), name);
    const QString place = placeOf(file), inside = folder() + '/';
    const bool leadsOut = file.exists() && !file.canonicalFilePath().startsWith(inside);
    if (isView(name) || !place.startsWith(inside) || leadsOut) refuse(name);
    filesRead << place;
    return file.filePath();
}

QString macro::libraryNamed(const QString& name) const {
    return origin == own && QFileInfo(whole(name)).isFile() ? whole(name) : name;
}

bool macro::mayName(QString& file) const {
    file = whole(file);
    if (origin == own) return true;
    // A load macro that was renamed still tells its old name. Save asks for another one there. The user looks for his
    // work in the folder that he has opened.
    const fileFormat* format = fileFormat::of(file);
    const QString place = placeOf(QFileInfo(file));
    if ((format && format->isMacro && place.startsWith(folder() + '/')) || filesRead.contains(place)) return true;
    running->tell(tr("A received macro can't name the design after a file that it hasn't opened: ") + file);
    return false;
}

namedFile argument<namedFile>::from(macro& run, const variant& v) { return {run.fileNamed(v.getString())}; }
