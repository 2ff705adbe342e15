/*
 * Compares the members that the macro language registers for a class with those in the Python stub
 * file beside the test program. inPython reads one class and its bases out of the stubs by regular
 * expressions, and the test takes the difference in both directions. Each row of the table lists
 * the differences that are intended, so a member added on one side alone fails until it is added
 * on the other or listed.
 */
#include "boolmw/booleanHandler.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "drawing/drawingField.h"
#include "geometry/layerTranslator.h"
#include "layers/layers.h"
#include "macro/classes.h"
#include "setup/setup.h"

#include <QCoreApplication>
#include <QFile>
#include <QRegularExpression>
#include <QSet>
#include <gtest/gtest.h>

// What macros can do to a design, Python can do too, and the other way round. The type stubs say what Python has.

static QSet<QString> inPython(const QString& stubs, const QString& name) {
    const QRegularExpression start("^class " + name + "\\(([^)]*)\\):$", QRegularExpression::MultilineOption);
    const auto found = start.match(stubs);
    // A base that the stubs don't define, or an empty list of bases, gives no names, which also
    // ends the recursion.
    if (!found.hasMatch()) return {};
    // Exactly four blanks, so that deeper lines don't count, and a letter first, which leaves out
    // names such as __init__.
    static const QRegularExpression member(R"(^    (?:def )?([a-zA-Z]\w*)(?:\(| = ))",
                                           QRegularExpression::MultilineOption);
    // The body reaches up to the next class at the start of a line, or to the end of the text.
    const QString body = stubs.mid(found.capturedEnd()).section("\nclass ", 0, 0);
    QSet<QString> names;
    for (const auto& m : member.globalMatch(body)) names << m.captured(1);
    // Inherited members count as well.
    for (const QString& base : found.captured(1).split(", ")) names |= inPython(stubs, base);
    return names;
}

static std::string listed(const QSet<QString>& names) {
    // A QSet has no fixed order, so the names are sorted before they are compared as one text.
    QStringList sorted(names.begin(), names.end());
    sorted.sort();
    return sorted.join(' ').toStdString();
}

TEST(members, areThoseOfPython) {
    QFile file(QCoreApplication::applicationDirPath() + "/mwcore.pyi");
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    const QString stubs = QString::fromUtf8(file.readAll());
    // The expected names must be in sorted order with one blank between them, as listed() gives
    // them.
    struct {
        const char* name;
        const macroClass& cls;
        const char *macrosOnly, *pythonOnly;  // null: not compared
    } const classes[] = {
        {"point", classOf<QPoint>(), "", ""},
        {"rect", classOf<QRect>(), "", "height width"},
        {"strans", classOf<strans>(), "", ""},
        {"pointArray", classOf<pointArray>(), "", ""},
        {"layerTranslator", classOf<layerTranslator>(), "mapLayer", ""},
        {"layer", classOf<layer>(), "", ""},
        {"layers", classOf<layers>(), "num", "number"},
        {"setup", classOf<setup>(), "setDeviceColor setInstanceColor setPinColor setTextColor updateCheck", ""},
        {"element", classOf<element>(), "runden", ""},
        {"elementList", classOf<elementList>(), "", ""},
        {"cell", classOf<cell>(), "CDeselect", "cDeselect dependNotSaved"},
        {"cellList", classOf<cellList>(), "", ""},
        {"booleanHandler", classOf<booleanHandler>(), "", ""},
        // Python has the canvas, too: its signals, events, modes and locks.
        {"drawingField", classOf<drawingField>(), "cellref moveOrgin removeOverlap searchPattern writeViewMacro",
         nullptr},
    };
    for (const auto& c : classes) {
        const QStringList members = c.cls.members();
        const QSet<QString> macros(members.begin(), members.end()), python = inPython(stubs, c.name);
        EXPECT_EQ(listed(macros - python), c.macrosOnly) << c.name;
        if (c.pythonOnly) {
            EXPECT_EQ(listed(python - macros), c.pythonOnly) << c.name;
        }
    }
}
