/*
 * Writes the violations of the current cell as a macro, and drops those that lie on the shapes of
 * a layer. Both work on a copy of the list, so its lock isn't held while text is built or shapes
 * are searched.
 */
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "design/recording.h"
#include "drc/checkRun.h"
#include "setup/saveWhole.h"

#include <QCoreApplication>
#include <QLocale>

// A saved list is a macro that builds it anew.
bool designRules::saveViolationList(QString fileName) {
    record("saveViolationList(" + macroLiteral(fileName) + ")");
    const qsizetype slash = fileName.lastIndexOf('/');
    // The title has the file name without its folder: "out/errors.txt" gives "errors.txt". Without
    // a slash, or with one only at the start, the name stays whole.
    QString text = macroProgram("drc errors: " + (slash > 0 ? fileName.mid(slash + 1) : fileName),
                                "automatic generated macro with drc violations",
                                "point p1,p2;\nrazive->drcTool->clearViolationView();\n");
    // The value is written with as many digits as it takes to read the same double again. The
    // status goes along, so that reviews outlive the file.
    for (const drcErrorItem& item : violations.all())
        text += "p1.set(" + layoutDesign::str(item.point1) + ");\np2.set(" + layoutDesign::str(item.point2) +
                ");\nrazive->drcTool->addViolation(" + macroLiteral(item.name) + "," +
                QString::number(item.value, 'g', QLocale::FloatingPointShortest) + ",p1, p2, " +
                QString::number(violationList::typeOf(item.helpCode)) + "," + QString::number(item.status) + ");\n";
    text += "}\n\n\n";
    const QString reason = saveWhole(fileName, text.toUtf8());
    if (!reason.isNull())
        design->tell(QCoreApplication::translate("drc", "Can not write the violation list: ") + reason);
    return reason.isNull();
}

void designRules::removeNoDrcViolations(int layer) {
    const std::vector<drcErrorItem> items = violations.all();
    std::vector<QRect> points;
    // Violation i owns the points 2i and 2i + 1, so i / 2 leads back from a point: point 7 belongs
    // to violation 3. One covered point is enough to drop it.
    for (const drcErrorItem& item : items)
        for (QPoint p : {item.point1, item.point2}) points.push_back(QRect(p, p));
    const boxIndex index(points);
    std::vector<bool> covered(items.size());
    layerTree tree = treeOf(design->currentCell, {layer});
    if (getCheckArea() != wholeCell) tree.flatten(areaOf(getCheckArea()));
    layerTree::each(tree.top(), layerTree::everywhere(), {}, [&](const layerTree::shape& s, QPoint at) {
        // The copy for the exact test is made at the first point inside the box of a shape that
        // isn't upright, and serves its further points. For an upright shape the hit in its box
        // decides.
        std::unique_ptr<element> shape;
        index.search(s.boxAt(at), [&](int i) {
            if (covered[i / 2]) return;
            if (!shape && !s.upright) shape = s.copyAt(at);
            covered[i / 2] = s.upright || (txt(0, rectangle::lower(points[i]), {}) && *shape);
        });
    });
    // The list asks for its items in their order, so call i must mean item i of the copy. New ones
    // are appended and come after the end of covered.
    std::size_t i = 0;
    // What was added meanwhile stays.
    violations.remove([&](const drcErrorItem&) { return i < covered.size() && covered[i++]; });
    record(macroCall("removeNoDrcViolations", macroLayer(*design, layer)));
    stateChanged();
}
