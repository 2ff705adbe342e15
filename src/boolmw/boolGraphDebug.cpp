/*
 * Dumps a work graph as CIF text, with a wire of width 0 for each link, on a layer chosen by the
 * windings beside it. Pictures taken along the way pile up in m_debugtext; writing the file adds
 * one of the current links and the end mark.
 */
#include "boolmw/boolGraph.h"
#include "setup/setup.h"

#include <QFile>

#include <cstdio>

static const char* layerOf(const boolLink& l) {
    const bool leftA = l.above.a != 0, leftB = l.above.b != 0, rightA = l.below().a != 0, rightB = l.below().b != 0;
    const bool grows = l.step.a + l.step.b > 0;
    static constexpr const char* names[] = {"active", "left",     "right",     "both",
                                            "inc",    "left+inc", "right+inc", "both+inc"};
    // An edge with nothing above it and step {1, 0} gives 0 + 2 + 4 = 6, "right+inc". The sum can
    // reach 10, hence the bound below.
    const int number = leftA + leftB + 2 * (rightA + rightB) + 4 * grows;
    return number < 8 ? names[number] : "other";
}

QString boolGraph::picture(const QString& name) const {
    QString text = "DS 1 1 10;\r\n9 bool_debug_" + name + ";\r\nL active;\r\n";
    for (const boolLink& l : links)
        text += QString("L %1;\r\nW 0 %2,%3 %4,%5 ;\r\n")
                    .arg(QLatin1String(layerOf(l)))
                    .arg(l.begin.x)
                    .arg(l.begin.y)
                    .arg(l.end.x)
                    .arg(l.end.y);
    return text + "DF;\r\n";
}

void boolGraph::debugAdd(const QString& name) { m_debugtext += picture(name); }

void boolGraph::debug(const QString& fileName) const {
    if (!setup::debug) return;
    std::printf("boolDebug to file %s\n", qPrintable(fileName));
    QFile file(fileName);
    if (file.open(QIODevice::WriteOnly)) file.write((m_debugtext + picture("final") + "E\r\n").toUtf8());
}
