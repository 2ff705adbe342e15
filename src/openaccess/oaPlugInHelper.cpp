/*
 * Keeps the state that one transfer shares between its steps, and converts the plug-in's texts to
 * the program's types and back. A transfer object takes the mutex and marks the running thread;
 * its destructor empties maps, stacks and pointers, so that the next transfer meets nothing of an
 * earlier design. reportError() uses the thread mark to choose which report gets a message. The
 * list of symbols still to be written lies in the settings instead, and so outlasts the run.
 */
#include "openaccess/oaPlugInHelper.h"

#include "components/component.h"
#include "fileio/loadProgress.h"
#include "openaccess/oaPlugInCore.h"
#include "openaccess/transfer.h"
#include "schematic/sElement.h"
#include "setup/changeSettings.h"
#include "setup/setup.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QSettings>
#include <QThread>

// The texts of the plug-in, and the state of a transfer.

// A symbol that couldn't be written is for the next save, which may be that of another run.
static const QString oldSymbolsKey = QStringLiteral("openaccess/oldSymbols");

static QStringList oldSymbols() { return QSettings().value(oldSymbolsKey).toStringList(); }
static QString symbolName(const component& c) { return c.getLibrary() + '|' + c.getName(); }

bool oaPlugInHelper::hasOldSymbol(const component& c) { return oldSymbols().contains(symbolName(c)); }

void oaPlugInHelper::setOldSymbol(const component& c, bool isOld) {
    if (isOld == hasOldSymbol(c)) return;
    changeSettings([&](QSettings& store) {
        // Read again from the store that is handed in, so that the change applies to what it holds
        // now and not to the copy compared above.
        QStringList names = store.value(oldSymbolsKey).toStringList();
        // The cast gives both branches the type void: append() returns nothing, removeAll() a
        // count.
        isOld ? names.append(symbolName(c)) : void(names.removeAll(symbolName(c)));
        store.setValue(oldSymbolsKey, names);
    });
}

// The guard is initialised before the body runs, so a second transfer waits here and touches no
// field of the first one.
oaPlugInHelper::transfer::transfer(oaPlugInHelper* h, errorreport* caller) : helper(h), guard(&h->transferMutex) {
    helper->transferThread = QThread::currentThreadId();
    helper->report.clear();
    helper->externalReport = caller;
}

// The body runs before the guard is destroyed, so everything is cleared with the mutex still held.
// The report stays readable until the next transfer begins. The thread mark goes last: isBusy()
// turns false only when the rest is done.
oaPlugInHelper::transfer::~transfer() {
    helper->progress.reset();
    helper->cellMap.clear();
    helper->missingCells.clear();
    helper->cellStack.clear();
    helper->masters.clear();
    helper->drawing = nullptr;
    helper->targetCell = nullptr;
    helper->lastElement = nullptr;
    helper->blocks.clear();
    helper->targetSheet = nullptr;
    helper->lastSElement = nullptr;
    helper->externalReport = nullptr;
    helper->transferThread = nullptr;
}

void oaPlugInHelper::requireLibrary(const oaView& target) const {
    // name() itself puts in two bars. A third belongs to one of the names: library "a|b" gives
    // "a|b|c|v", four parts, where oaView::named() takes exactly three.
    if (target.name().count(u'|') > 2)
        throw fileFailure(tr("Names with \"|\" can't be opened again: %1")
                              .arg(target.library + ' ' + target.cell + ' ' + target.view));
    if (!plugIn->checkLib(target.library, {}, false))
        throw fileFailure(tr("There is no OpenAccess library %1. Create or register it first.").arg(target.library));
}

// Without "@" indexOf() gives -1, and mid(0) is the whole name. Only the first "@" divides:
// "a@b@c" gives "b@c".
QString oaPlugInHelper::toCellName(const QString& name) { return name.mid(name.indexOf(u'@') + 1); }

QString oaPlugInHelper::toViewName(const QString& name) {
    const qsizetype at = name.indexOf(u'@');
    return at < 0 ? QStringLiteral("symbol") : name.left(at);
}

// Applies the steps in the order of the text. For "MR90.000" the M mirrors, then the number runs
// from index 2 to the end and rotates by 90. Other letters are skipped, and an R without a number
// rotates by 0.
strans oaPlugInHelper::toTrans(const QString& text) {
    strans t;
    for (qsizetype i = 0; i < text.size(); i++) {
        if (text[i] == u'M') t.toggleMirror_x();
        if (text[i] != u'R') continue;
        qsizetype end = i + 1;
        while (end < text.size() && !text[end].isLetter()) end++;
        t.rotate(text.mid(i + 1, end - i - 1).toDouble());
        // The loop's own increment then lands on the letter that ended the number.
        i = end - 1;
    }
    return t;
}

QString oaPlugInHelper::transToString(const strans& t) {
    QString text = t.getMirror_x() ? QStringLiteral("M") : QStringLiteral("");
    // The format 'f' writes no exponent, whose letter would end the number early in toTrans(). No
    // mirror and no rotation give an empty text.
    if (t.getAngle() > 1e-6) text += 'R' + QString::number(t.getAngle(), 'f', 3);
    return text;
}

QColor oaPlugInHelper::toColor(const QString& text) {
    if (text == u"deviceColor") return setup::deviceColor;
    if (text == u"pinColor") return setup::pinColor;
    if (text == u"instanceColor") return setup::instanceColor;
    if (text == u"textColor") return setup::textColor;
    return sElement::getColor(text);
}

// Names and values by turns. What is no whole number stands in an array of its own.
QString oaPlugInHelper::propertiesToString(const QList<propertyItem>& properties) {
    QJsonArray list;
    for (const propertyItem& p : properties) {
        list += p.isNum() ? QJsonValue(p.getNum()) : QJsonValue(p.getString());
        const auto kind = p.valueKind();
        // Even a property without a value needs its second entry, or the pairs after it would
        // shift.
        if (kind == propertyItem::noValue) list += QJsonValue();
        if (kind == propertyItem::integerValue) list += p.getValueInt();
        if (kind == propertyItem::textValue) list += p.getValueString();
        // JSON has a single number type. The array keeps 2.0 apart from 2: a property "w" is
        // written as "w",[2] for the float and as "w",2 for the integer.
        if (kind == propertyItem::floatValue) list += QJsonArray{p.getValueDouble()};
    }
    return QString::fromUtf8(QJsonDocument(list).toJson(QJsonDocument::Compact));
}

// toInt() returns its default for what is no whole number in the range of int: 2.5 gives 0 and 1,
// which differ, while 7 gives 7 twice.
static bool isInteger(const QJsonValue& v) { return v.isDouble() && v.toInt(0) == v.toInt(1); }

// An infinite one is written as null.
static bool isFloat(const QJsonValue& v) { return v.toArray().size() == 1 && (v[0].isDouble() || v[0].isNull()); }

// All or nothing: one damaged pair discards the pairs already read, so no caller gets half a list.
// Text that is no JSON array ends as an empty list too.
QList<propertyItem> oaPlugInHelper::toProperties(const QString& text) {
    const QJsonArray list = QJsonDocument::fromJson(text.toUtf8()).array();
    if (list.size() % 2) return {};
    QList<propertyItem> properties;
    for (qsizetype i = 0; i < list.size(); i += 2) {
        const QJsonValue name = list[i], value = list[i + 1];
        const bool isWhole = (name.isString() || isInteger(name)) &&
                             (value.isNull() || value.isString() || isInteger(value) || isFloat(value));
        if (!isWhole) return {};
        propertyItem& p = properties.emplaceBack();
        name.isString() ? p.setName(name.toString()) : p.setName(name.toInt());
        if (value.isDouble()) p.setValue(value.toInt());
        if (value.isString()) p.setValue(value.toString());
        if (value.isArray()) p.setValue(float(value[0].toDouble(qInf())));
    }
    return properties;
}

// A component that is loaded for a sheet tells its troubles to the sheet's report.
void oaPlugInHelper::reportError(QString text, int severity, QString detail) {
    errorreport* target = externalReport ? externalReport : &report;
    // This also holds when no transfer runs, as the mark is null then. Without a componentReport
    // the message is dropped.
    if (transferThread != QThread::currentThreadId()) target = componentReport;
    if (target) target->addItem(text, severity::level(std::clamp(severity, 0, 4)), detail);
}
