/*
 * Fills a component from what arrives while the plug-in reads one, and writes a component's symbol
 * back as an OpenAccess view. loadComponent() points targetComponent at a component of its own
 * under the mutex; the comp...() methods add drawings, ports and data to it, and ignore calls that
 * come while no target is set. An exception ends the reading but keeps what has arrived so far.
 * For the way back, run() wraps a piece of work in a transfer and a report, and writeSymbol()
 * creates the view, fills it and then saves it.
 */
#include "components/component.h"
#include "macro/string.h"
#include "openaccess/cdfParser.h"
#include "openaccess/oaPlugInCore.h"
#include "openaccess/transfer.h"
#include "schematic/drawingShape.h"
#include "schematic/symbol.h"
#include "setup/setup.h"

#include <QThread>

#include <algorithm>
#include <cstdio>

// Components from OpenAccess, and their symbols back. Nobody else knows a component while it is read here.

// --- Reading ---

component oaPlugInHelper::newComponent(const QString& name, const QString& library) {
    component c;
    c.name = name;
    // writeSymbol() chops these three characters off again before it calls the plug-in.
    c.library = library + ".oa";
    c.prefix = "I_";
    c.schematicSymbol = std::make_shared<symbol>();
    c.description = "Import from OpenAcces database " + library;
    return c;
}

// Lists and menus read a component again and again. A sheet that is opened or saved tells of it each time, but not
// right after somebody else has.
bool oaPlugInHelper::isToldAlready(const QString& c, bool inTransfer) {
    constexpr int pause = 1000;  // milliseconds
    const auto told = toldFailures.constFind(c);
    // Outside a transfer an entry keeps a failure quiet until the entry is removed. In a transfer
    // only a recent one does: told 400 ms ago it stays quiet, told 1500 ms ago it is told again
    // and the clock starts anew.
    if (told != toldFailures.cend() && !(inTransfer && told->hasExpired(pause))) return true;
    toldFailures[c].start();
    return false;
}

// What comes back damaged is told again. A component that is being read has the mutex: the next list will do.
void oaPlugInHelper::forgetFailures(const QString& library, const QStringList& stored) {
    if (!componentMutex.tryLock()) return;
    toldFailures.removeIf([&](const auto& told) {
        // Keys are "library|name". For the library "lib" the key "lib|nand" passes the first test
        // and mid(4) leaves "nand" to look up. The bar keeps the keys of a library "lib2" out.
        return told.key().startsWith(library + '|') && !stored.contains(told.key().mid(library.size() + 1));
    });
    componentMutex.unlock();
}

// Troubles show in the report of the sheet that needs the component, or in one of its own.
component oaPlugInHelper::loadComponent(const QString& name, const QString& library) {
    component made = newComponent(name, library);
    const QMutexLocker guard(&componentMutex);
    errorreport own;
    own.setTitle(tr("Load of OpenAccess component") + " \"" + name + '"');
    const bool inTransfer = transferThread == QThread::currentThreadId();
    errorreport* const reports = !inTransfer ? &own : externalReport ? externalReport : &report;
    componentReport = reports;
    targetComponent = &made;
    lastCompElement = nullptr;
    try {
        plugIn->setGlobalNodes(setup::netlistGlobalNodes);
        plugIn->loadComponent(name, library);
        // A component that loads well loses its entry, so that a later failure is told at once.
        toldFailures.remove(library + '|' + name);
    } catch (const std::exception& e) {
        // What was read before the exception stays in the component; this mark tells that it isn't
        // all.
        made.origin.found = componentOrigin::partial;
        const QString reason = fileFailure::textOf(e);
        // Call this once for each failure: it also starts the clock that the next call looks at.
        const bool isNew = !isToldAlready(library + '|' + name, inTransfer);
        if (isNew && inTransfer) reports->addItem(reason, severity::error, name);  // the transfer goes on without it
        if (isNew && !inTransfer) reports->abort(reason);
    }
    // The component and perhaps the report are locals, so nothing may point at them after the
    // return.
    targetComponent = nullptr;
    lastCompElement = nullptr;
    componentReport = nullptr;
    if (!inTransfer && !own.getMostErrorMessage().isEmpty()) own.showReport();
    return made;
}

void oaPlugInHelper::compRect(QPoint p1, QPoint p2, QString color) {
    if (targetComponent) lastCompElement = targetComponent->schematicSymbol->addRect(p1, p2, toColor(color));
}
void oaPlugInHelper::compCircle(QPoint p1, QPoint p2, QString color) {
    if (targetComponent) lastCompElement = targetComponent->schematicSymbol->addCircle(p1, p2, toColor(color));
}
void oaPlugInHelper::compText(QPoint p, QString color, QString text) {
    if (targetComponent) lastCompElement = targetComponent->schematicSymbol->addText(p, toColor(color), text);
}
void oaPlugInHelper::compPolyline(QPolygon points, QString color) {
    if (targetComponent)
        lastCompElement = targetComponent->schematicSymbol->addPolyline(pointArray(points), toColor(color));
}
void oaPlugInHelper::compPolygon(QPolygon points, QString color) {
    if (targetComponent)
        lastCompElement = targetComponent->schematicSymbol->addPolygon(pointArray(points), toColor(color));
}
void oaPlugInHelper::compPort(QPoint p, QString name) {
    if (targetComponent) lastCompElement = targetComponent->schematicSymbol->addPort(p, name);
}
void oaPlugInHelper::compOffset(QPoint offset) {
    if (targetComponent) targetComponent->labelOffsets[0] = offset;
}
void oaPlugInHelper::compSetGlobal(bool global) {
    // Concerns the element drawn last, so this call has to come before the next one is drawn.
    if (lastCompElement) lastCompElement->setGlobal(global);
}

// --- What describes a component besides its symbol ---

// Puts a line for each port in place of the first "$ports(...)", or of another command of this kind.
static void expandPorts(QString* text, const QString& command, const QStringList& ports) {
    const qsizetype start = text->indexOf(command);
    if (start < 0) return;
    const qsizetype inside = start + command.size();
    // The command ends with its open parenthesis, which therefore stands at inside - 1.
    const int close = pseudoClasses::string(*text).matchParenthesis(int(inside) - 1);
    if (close < 1) return;
    const QString line = text->mid(inside, close - inside);
    QString lines;
    // Each port gets its own copy of the line: "$ports( $portname)" with the ports A and B becomes
    // " A B". Without ports the whole command disappears.
    for (const QString& port : ports) lines += QString(line).replace("$portname", port.trimmed());
    text->replace(start, close + 1 - start, lines);
}

void oaPlugInHelper::addSubcircuit(const QString& data) {
    const QString marker = QStringLiteral("-space#text-");
    const qsizetype at = data.indexOf(marker);
    // Data such as X-space#text-"(A B)" gives the name X and the ports A and B. Without the
    // marker, left(-1) returns the whole text as the name, and there are no ports.
    const QString name = data.left(at);
    QString list = at < 0 ? QString() : data.mid(at + marker.size());
    list.remove(u'"').remove(u'(').remove(u')');
    const QStringList ports = list.split(u' ', Qt::SkipEmptyParts);
    for (auto i = setup::netlistSubFormat.cbegin(); i != setup::netlistSubFormat.cend(); ++i) {
        QString& known = targetComponent->netlists[i.key()];
        // A template that is there already is kept; the general formats only fill the gaps.
        if (!known.isEmpty()) continue;
        known = i->toString().replace("$sheetname", name);
        expandPorts(&known, "$ports(", ports);
        expandPorts(&known, "$allports(", ports);
    }
}

void oaPlugInHelper::compData(QString data, int type) {
    component* const c = targetComponent;
    if (!c) return;
    // Types 5 and 8 need the count from before this call: one to check a number, the other to find
    // what was added.
    const qsizetype before = c->parameters.size();
    if (type == 0) {
        const QString block = data.trimmed();
        const bool isWhole = block.startsWith("<Component") && block.endsWith("</Component>");
        // The last line may lack its end.
        const QString lines = isWhole ? block : block.left(block.lastIndexOf(u'\n') + 1);
        // The reading comes first in this condition, so that a damaged block still gives its
        // complete lines before the exception.
        if (!c->readComponent(lines) || !isWhole) throw fileFailure(tr("Damaged component: ") + c->name);
    } else if (type == 1) {
        // The constructor does all the work, and the object isn't needed afterwards.
        cdfParser(data, c);
    } else if (type == 2) {
        c->razive = data;
    } else if (type == 3 || type == 7) {
        c->prefix = data;
    } else if (type == 4) {
        c->label += data;
    } else if (type == 5) {
        const qsizetype open = data.indexOf(u'('), close = data.indexOf(u')', open);
        // The data counts from 1: "f(3)" gives 2, the index of the third parameter. Text that
        // isn't a number becomes 0 in toInt(), thus -1, and the next line drops it.
        const int number = data.mid(open + 1, close - open - 1).toInt() - 1;
        if (open < 0 || close < 0 || number < 0 || number >= before) return;
        const QString& name = c->parameters[number].name;
        c->label += name + "=$" + name + '\n';
    } else if (type == 6) {
        addSubcircuit(data);
    } else if (type == 8) {
        c->readParameter(data, false);
        // Parameters that come after others are hidden. If there were none before, the new ones
        // keep their display.
        for (qsizetype i = before; before && i < c->parameters.size(); i++) c->parameters[i].display = "false";
    }
}

// --- Writing a symbol ---

bool oaPlugInHelper::run(const QString& title, const std::function<void()>& work) {
    const transfer working(this);
    report.setTitle(title);
    bool written = false;
    try {
        work();
        written = true;
    } catch (const std::exception& e) {
        report.abort(fileFailure::textOf(e));
    }
    // Messages can also come without an exception: the report then shows, and the result is still
    // true.
    if (!report.getMostErrorMessage().isEmpty()) report.showReport();
    return written;
}

void oaPlugInHelper::writeSymbol(component* c) {
    const QString name = c->getName(), library = c->getLibrary().chopped(3);
    plugIn->createSymbol(library, toCellName(name), toViewName(name));
    if (setup::debug)
        std::printf("save symbol start (%s): %s %s %s\n", qPrintable(name), qPrintable(library),
                    qPrintable(toCellName(name)), qPrintable(toViewName(name)));
    const auto picture = c->getSymbol();
    if (picture) writeSymbol(*picture);
    QPoint offset;
    QString label;
    {
        // Only the copies are made under the lock, so that nobody waits for the plug-in calls
        // below.
        QWriteLocker guard(&component::lock);
        offset = c->labelOffsets[0];
        label = c->label;
    }
    plugIn->writeLabel(label, offset);
    plugIn->saveView();
    // An exception in the calls above skips this, and the mark stays as it was.
    setOldSymbol(*c, false);
}

// A polygon in the colour of pins around a pin is the pin's shape.
void oaPlugInHelper::writeSymbol(const symbol& picture) {
    // Pins wait here by position until a polygon claims them in the second pass. The third pass
    // writes those that are left as points; a pin without a name looks like a claimed one there
    // and is passed over.
    QHash<QPoint, QString> pins;
    for (const sElement* e : picture.elements()) {
        if (!e->isPort()) continue;
        if (e->isGlobal())
            plugIn->writeGlobalPin(e->getParameter("name"));
        else
            pins[e->getPoint()] = e->getParameter("name");
    }
    for (const sElement* e : picture.elements()) {
        // writePinShape() has to stay last in this condition, because it writes the shape and
        // takes the pin.
        if (e->isPolygon() && e->getColor() == setup::pinColor && writePinShape(e, &pins)) continue;
        const bool isBox = e->isRect() && e->getColor() == setup::instanceColor;
        writeDrawing(e, isBox ? "instanceLayer:" : "");
    }
    for (const sElement* e : picture.elements())
        if (e->isPort() && !e->isGlobal() && !pins.value(e->getPoint()).isEmpty())
            plugIn->writePin(e->getParameter("name"), e->getPoint());
}

bool oaPlugInHelper::writePinShape(const sElement* e, QHash<QPoint, QString>* pins) {
    pointArray points = static_cast<const drawingShape*>(e)->points;
    if (points.isEmpty()) return false;
    points.removeLast();
    const QRect box = points.boundingRect();
    // The sum needs 64 bits, since two large coordinates can overflow an int. Edges at -10 and 20
    // give 5, and the pin has to be exactly there.
    const auto middle = [](int a, int b) { return int((qint64(a) + b) / 2); };
    // take() removes the pin, so a second polygon around it is written as a plain drawing.
    const QString name = pins->take({middle(box.left(), box.right()), middle(box.top(), box.bottom())});
    if (name.isEmpty()) return false;
    // A box has points in its corners only. With edges at 0 and 10 both ways, a point (5, 0) makes
    // the shape a polygon.
    const bool isBox = std::ranges::all_of(points, [&box](QPoint p) {
        return (p.x() == box.left() || p.x() == box.right()) && (p.y() == box.top() || p.y() == box.bottom());
    });
    if (isBox)
        plugIn->writePinRect(box.left(), box.bottom(), box.right(), box.top(), name);
    else
        plugIn->writePinPolygon(points, name);
    return true;
}
