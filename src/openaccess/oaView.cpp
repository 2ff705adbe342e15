/*
 * Works out which library, cell and view a text means, and carries them to and from properties.
 * named() starts from a file path or three joined names; for a path, the plug-in must accept the
 * library before takeRealNames() asks for its cells and views. inRule() starts from the words of a
 * layout rule and searches the known libraries when these words name no existing view.
 */
#include "openaccess/oaView.h"

#include "fileio/fileFailure.h"
#include "fileio/knownFiles.h"
#include "netlist/files/netListLines.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaPlugInCore.h"
#include "setup/setup.h"

#include <QCoreApplication>
#include <QFileInfo>

#include <algorithm>
#include <cstdio>

static QString tr(const char* text) { return QCoreApplication::translate("oaView", text); }

// Takes the last folder or file off a path. A "/" at its very start separates nothing.
static QString takeLast(QString* path) {
    const qsizetype slash = path->lastIndexOf(u'/');
    // Covers a path without any "/" as well. The path then stays as it was: "/libs" and "libs"
    // both give an empty name.
    if (slash <= 0) return {};
    const QString last = path->mid(slash + 1);
    path->truncate(slash);
    return last;
}

// Plug-ins may have other names for the folders of cells and views.
static void takeRealNames(oaView* v, const QString& fileName, oaPlugInCore* plugIn) {
    const auto isIn = [&fileName](const oaView& view) {
        const QString file = oaAPI::getViewFile(view);
        // A view without a known file counts as a match, so the names taken from the path are kept
        // then.
        return file.isEmpty() || QFileInfo(file) == QFileInfo(fileName);
    };
    if (isIn(*v)) return;
    for (const QString& cell : plugIn->getCellNames(v->library))
        for (const QString& view : plugIn->getViewNames(v->library, cell))
            if (isIn({v->library, cell, view, {}})) {
                v->cell = cell;
                v->view = view;
                return;
            }
}

oaView oaView::named(const QString& name, oaPlugInCore* plugIn, const char* debugText) {
    oaView v;
    if (!name.endsWith(QLatin1String(".oa"))) {
        // Joined names are returned without asking the plug-in, and with an empty path.
        const QStringList parts = name.split(u'|');
        if (parts.size() != 3) throw fileFailure(tr("Not a valid file name"));
        return {parts[0], parts[1], parts[2], {}};
    }
    // "/data/lib/inv/layout/layout.oa" loses its file name, then gives view "layout" and cell
    // "inv". The path is copied while it still ends in the library's folder, "/data/lib", and only
    // then "lib" is taken off.
    QString rest = name;
    takeLast(&rest);
    v.view = takeLast(&rest);
    if (rest.lastIndexOf(u'/') > 0) {
        v.cell = takeLast(&rest);
        v.path = rest;
        v.library = takeLast(&rest);
    }
    if (setup::debug)
        std::printf("%s %s %s %s %s\n", debugText, qPrintable(v.view), qPrintable(v.cell), qPrintable(v.library),
                    qPrintable(v.path));
    // The plug-in may know the library's name from elsewhere.
    if (!plugIn->checkLib(v.library, v.path, false) || QFileInfo(plugIn->getLibPath(v.library)) != QFileInfo(v.path))
        throw fileFailure(tr("Not a valid OpenAccess Library"));
    takeRealNames(&v, name, plugIn);
    return v;
}

// Those that a line begins with, and what follows them.
static QList<std::pair<QString, QString>> namesAt(const QString& line, const QStringList& names) {
    // The added blanks make whole words match: "lib" fits the line "lib" but not "library x".
    // Several names may fit, as "my" and "my lib" both do for "my lib inv".
    QList<std::pair<QString, QString>> found;
    for (const QString& name : names)
        if ((line + ' ').startsWith(name + ' ')) found.emplace_back(name, line.mid(name.size() + 1));
    return found;
}

bool oaView::exists() const { return oaAPI::getViewNames(library, cell).contains(view); }

// The order matters: the file is only asked for when the view exists.
bool oaView::isAsKnownTo(const knownFiles& files) const {
    return exists() && !files.changedElsewhere(oaAPI::getViewFile(*this), name());
}

oaView oaView::inRule(netListWords* fields) {
    // The whole line is kept before words are taken from it, because the search below divides it
    // anew.
    const QString line = fields->rest(), usual = "razive";
    // Braces evaluate from left to right, which the order of library, cell and view depends on.
    oaView v{fields->nextButLast(), fields->next(), fields->next(), {}};
    if (v.view.isEmpty()) v.view = usual;
    if (v.exists()) return v;
    QList<std::pair<oaView, QString>> found;
    for (const auto& [library, cells] : namesAt(line, oaAPI::getLibs()))
        for (const auto& [cell, views] : namesAt(cells, oaAPI::getCellNames(library)))
            for (const auto& [view, rest] :
                 namesAt(views.isEmpty() ? usual : views, oaAPI::getViewNames(library, cell)))
                found.emplace_back(oaView{library, cell, view, {}}, rest);
    // With no match or several, the plain words stand and fields remains behind them. With one,
    // fields goes on after the view that was found: "my lib inv" can mean library "my lib", cell
    // "inv" and the usual view.
    if (found.size() != 1) return v;
    *fields = netListWords(found[0].second);
    return found[0].first;
}

// Names without a property keep their value; of several properties with one number the last
// counts.
void oaView::takeFrom(const QList<propertyItem>& properties) {
    for (const propertyItem& p : properties) {
        if (!p.isNum()) continue;
        if (p.getNum() == 1) library = p.getValueString();
        if (p.getNum() == 3) cell = p.getValueString();
        if (p.getNum() == 4) view = p.getValueString();
    }
}

void oaView::addTo(QList<propertyItem>* properties, std::initializer_list<int> numbers) const {
    for (const int number : numbers) {
        const auto has = [number](const propertyItem& p) { return p.isNum() && p.getNum() == number; };
        // A property that is there already wins, even if its value differs from this view's.
        if (std::ranges::none_of(*properties, has))
            properties->append(propertyItem(number, number == 1 ? library : number == 3 ? cell : view));
    }
}
