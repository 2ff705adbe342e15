/*
 * Compares the names of members in the macro language and in Python over a whole list of classes
 * at once. pythonClasses reads the stub file into a table of classes, classesOf collects the macro
 * descriptions, and missing turns each difference into "class.member". The differences of all
 * classes gather in two lists, which expectOnly compares with the intended ones. Classes in the
 * windows list are checked in one direction only.
 */
#include "macro/classes.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QFile>
#include <QRegularExpression>
#include <QSet>

namespace {

// The members of each class of the Python module, by the stubs beside it.
QHash<QString, QSet<QString>> pythonClasses() {
    QFile stubs(QCoreApplication::applicationDirPath() + "/mwcore.pyi");
    // A failure here doesn't end the function: the table stays empty, and the test then stops at
    // its first class.
    EXPECT_TRUE(stubs.open(QIODevice::ReadOnly));
    static const QRegularExpression head("^class (\\w+)\\((.*)\\)"), member("^    (?:def )?([A-Za-z]\\w*)(?:\\(| = )");
    QHash<QString, QSet<QString>> classes;
    QString current;
    for (const QString& line : QString::fromUtf8(stubs.readAll()).split('\n')) {
        if (const auto found = head.match(line); found.hasMatch()) {
            QSet<QString> inherited;
            // The bases are looked up in what has been read so far, so a class gets inherited
            // members only if its base stands above it in the stubs. An unknown base adds nothing.
            for (const QString& base : found.captured(2).split(", ")) inherited |= classes.value(base);
            // Starts the entry with the inherited names and makes this the class that the
            // following member lines belong to.
            classes[current = found.captured(1)] = inherited;
        } else if (const auto found = member.match(line); found.hasMatch()) {
            classes[current] << found.captured(1);
        }
    }
    return classes;
}

template <class... T>
QList<const macroClass*> classesOf() {
    // Keeps addresses, so classOf must give references to objects that last. The same address for
    // the same class also lets windows.contains work below.
    return {&classOf<T>()...};
}

QStringList missing(const QString& name, const QSet<QString>& has, const QSet<QString>& wanted) {
    QStringList names;
    // What is wanted but not there: with has {a} and wanted {a, b} for the class cell, the result
    // is "cell.b".
    for (const QString& member : wanted - has) names << name + '.' + member;
    return names;
}

void expectOnly(QStringList found, QStringList intended) {
    // Sorting both sides lets the lists below be grouped by reason, whatever order the sets give.
    found.sort();
    intended.sort();
    EXPECT_EQ(found.join(' ').toStdString(), intended.join(' ').toStdString());
}

}  // namespace

// Who adds a member to one of the two languages adds it to the other one, or says here that it belongs to one alone.
TEST(pythonNames, areThoseOfTheMacros) {
    const auto python = pythonClasses();
    const auto shared = classesOf<QPoint, QRect, pointArray, strans, layerTranslator, QString, QStringList, cell,
                                  cellList, element, elementList, booleanHandler, layers, layer, setup,
                                  backgroundModule, barcodeModule, component, components, drc, view3dModule>();
    // Beside what macros know, a script has the events, signals, modes and locks of these.
    const auto windows = classesOf<drawingField, razive, project>();

    QStringList onlyMacros, onlyPython;
    for (const macroClass* c : shared + windows) {
        // The name comes from the description itself, so the stubs must use the macro name of the
        // class.
        const QString name = c->about.name;
        // Without this, a class that Python lacks would show up as a long list of single members.
        ASSERT_TRUE(python.contains(name)) << name.toStdString();
        const QStringList names = c->members();
        const QSet<QString> macro(names.begin(), names.end());
        onlyMacros << missing(name, python[name], macro);
        // A member that only Python has is no difference for the windows, so it isn't collected.
        if (!windows.contains(c)) onlyPython << missing(name, macro, python[name]);
    }
    expectOnly(
        onlyMacros,
        {// names of older macros
         "cell.CDeselect", "drawingField.cellref", "drawingField.moveOrgin", "layers.num", "view3dModule.daghkjhta",
         // the rest
         "backgroundModule.toFront", "barcodeModule.placeBarcode", "cell.findElement", "drawingField.removeOverlap",
         "drawingField.searchPattern", "drawingField.writeViewMacro", "element.runden", "layers.needLayer",
         "razive.getBool", "razive.trigger3dRenderAll", "razive.trigger3dRenderAuto", "razive.trigger3dRenderSelect",
         "setup.setDeviceColor", "setup.setInstanceColor", "setup.setPinColor", "setup.setTextColor",
         "setup.updateCheck", "string.split"});
    // An entry has to go once both languages have the member, since a name that is no longer found
    // fails the comparison too.
    expectOnly(onlyPython,
               {// names of Qt's polygon
                "pointArray.at", "pointArray.first", "pointArray.last", "pointArray.remove", "pointArray.replace",
                // the rest
                "setup.extraTranslator", "backgroundModule.initDock", "cell.cDeselect", "cell.dependNotSaved",
                "drc.initDock", "layers.number", "rect.height", "rect.width"});
}
