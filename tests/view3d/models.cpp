/*
 * Checks the 3D side of a layout: the DXF export, models built from layers, the scene and mesh for
 * the view, and layer heights taken from a cross-section. Shapes are drawn into a cell, exported
 * or converted, and the resulting triangles are judged by two numbers, whether they close and what
 * volume they enclose. Expected values are therefore areas times heights that can be worked out by
 * hand. Layer settings are shared by the whole program, so the fixture resets them before and
 * after each test.
 */
#include "app/guiWorkThread.h"
#include "app/workOperation.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "geometry/placing.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/editor.h"
#include "macro/programs.h"
#include "view3d/dxf3d.h"
#include "view3d/mesh3d.h"
#include "view3d/sceneGroups.h"
#include "view3d/view3dModule.h"
#include "view3d/workThread3d.h"

#include <QDir>
#include <QFile>
#include <QLineEdit>
#include <QTemporaryDir>

#include <functional>
#include <map>
#include <optional>

namespace {

using corner = std::array<int, 3>;

// Whether every edge of the faces meets its opposite, so that nothing is open, and how much they enclose.
struct solid {
    // An edge is stored under its ordered pair of corners and counted up in one direction, down in
    // the other. In a closed surface each edge is passed as often one way as the other, so each
    // sum ends at 0.
    explicit solid(const QList<triangle3d>& faces) {
        std::map<std::pair<corner, corner>, int> edges;
        for (const triangle3d& t : faces) {
            const auto at = [&](int i) { return corner{t.points[i].x, t.points[i].y, -t.points[i].z}; };
            const corner a = at(0), b = at(1), c = at(2);
            // Edges of no length, as in faces without area, are left out.
            for (const auto& [from, to] : {std::pair{a, b}, {b, c}, {c, a}})
                if (from != to) from < to ? edges[{from, to}]++ : edges[{to, from}]--;
            // A sixth of the determinant of a, b and c is the signed volume between the face and
            // the origin; over a closed surface the parts outside cancel out. The subtraction
            // makes up for the mirrored z. The products are taken in double because coordinates of
            // a million would overflow an int.
            volume -= (double(a[0]) * (double(b[1]) * c[2] - double(b[2]) * c[1]) -
                       double(a[1]) * (double(b[0]) * c[2] - double(b[2]) * c[0]) +
                       double(a[2]) * (double(b[0]) * c[1] - double(b[1]) * c[0])) /
                      6;
        }
        for (const auto& edge : edges) isClosed &= edge.second == 0;
    }
    // An empty list also counts as closed, so the volume has to be checked along with it.
    bool isClosed = true;
    double volume = 0;
};

struct models : testing::Test {
    models() {
        layers::reset3dView();
        // The other layers stay without a thickness, and the export leaves them out.
        layers::num[1].set3dView(100, 198);  // one unit more on each side: 200 high
    }
    ~models() override { layers::reset3dView(); }

    // Writes the current drawing and reads the file back, so that both directions are tested at
    // once. ASSERT can't be used here, because the function returns a value.
    QList<triangle3d> exported() {
        const QString file = folder.filePath("layout.dxf");
        dxf3d writer;
        writer.mode = 1;
        EXPECT_TRUE(writer.save(file, e.drawing, nullptr));
        QList<triangle3d> faces;
        EXPECT_TRUE(dxf3d().open(file, e.drawing, &faces));
        return faces;
    }

    QTemporaryDir folder;
    // Has to stand before top and view, which are taken from it.
    editor e;
    cell* top = e.drawing->currentCell;
    view3dModule* view = e.window->view3dTool;
};

// A square of 1000 with a hole of 400, joined by a cut from (0,500) to (300,500) that is passed
// there and back: 1000000 - 160000 = 840000.
const pointArray withHole{{0, 0},     {1000, 0},  {1000, 1000}, {0, 1000},  {0, 500}, {300, 500}, {300, 700},
                          {700, 700}, {700, 300}, {300, 300},   {300, 500}, {0, 500}, {0, 0}};

}  // namespace

TEST_F(models, shapes_are_exported_as_closed_solids) {
    const struct {
        const char* name;
        std::function<void(cell*)> draw;
        double area;
    } cases[] = {
        {"box", [](cell* c) { c->addBox(0, 0, 1000, 500, 1); }, 500000},
        {"triangle",
         [](cell* c) {
             c->addPolygon({{0, 0}, {1000, 0}, {0, 1000}, {0, 0}}, 1);
         },
         500000},
        {"hole", [](cell* c) { c->addPolygon(withHole, 1); }, 840000},
        {"path",
         [](cell* c) {
             c->addPath({{0, 0}, {1000, 0}, {1000, 1000}}, 1, 100);
         },
         200000},
    };
    for (const auto& c : cases) {
        cell* shape = e.drawing->addCell(c.name);
        c.draw(shape);
        // Removes the placements of the round before, which would add to the volume.
        top->selectAll();
        top->deleteSelect();
        strans mirrored, turned;
        // Mirroring reverses the order of corners. Without a correction the copy would still be
        // closed but inside out, and its volume would count as negative.
        mirrored.toggleMirror_x();
        turned.rotate(-90);
        top->addCellref(shape, QPoint(0, 0));
        top->addCellref(shape, QPoint(5000, 0))->setTrans(mirrored);
        top->addCellref(shape, QPoint(0, 5000))->setTrans(turned);
        // Three single placements and 3 x 2 in the array make the 9 copies.
        top->addCellrefArray(shape, QPoint(20000, 0), QPoint(22000, 2000), 3, 2);
        const solid s(exported());
        EXPECT_TRUE(s.isClosed) << c.name;
        EXPECT_NEAR(s.volume, 9 * c.area * 200, 1) << c.name;
    }
    // From 298 down by 198 is again 100 to 298. The drawing still holds the path of the last case,
    // with its area of 200000.
    layers::num[1].set3dView(298, -198);  // the same, down from its level
    EXPECT_NEAR(solid(exported()).volume, 9 * 200000 * 200, 1);
}

TEST_F(models, a_layer_becomes_a_model) {
    top->addPolygon(withHole, 1);
    top->addBox(900, 900, 1000, 1000, 1);  // overlaps it
    view->blockToModel(1, 2, 0, 100);
    solid s(view->model.triangles());
    EXPECT_TRUE(s.isClosed);
    // The box shares 100 x 100 with the polygon, so it adds 1000000 - 10000 = 990000; the overlap
    // must count once.
    EXPECT_NEAR(s.volume, (840000 + 990000) * 100.0, 1);
    EXPECT_EQ(view->model.triangles().first().layerNum, 2);

    // The stump of a pyramid, with a hole that widens upward and whose corners are cut off.
    view->clearModel();
    top->selectAll();
    top->deleteSelect();
    top->addPolygon(withHole, 1);
    // The sides move in by 50 over the height of 100: the outside shrinks from 1000 to 900 and the
    // hole grows from 400 to 500.
    view->slantBlockToModel(1, 1, 0, 100, 0, -50);
    s = solid(view->model.triangles());
    EXPECT_TRUE(s.isClosed);
    // Volume of a pyramid stump of height 100 between squares with the sides a and b.
    const auto stump = [](double a, double b) { return 100 * (a * a + a * b + b * b) / 3; };
    // 70000000 between the two stumps. The hole doesn't reach into its four corners, and each
    // leaves a tetrahedron of 100 * 50 * 50 / 6.
    EXPECT_NEAR(s.volume, stump(1000, 900) - stump(400, 500) + 4 * 100 * 50 * 50 / 6.0, 1);
    view->clearModel();
    view->topRoundedBlockToModel(1, 1, 0, 100, 7);
    EXPECT_TRUE(solid(view->model.triangles()).isClosed);
}

TEST_F(models, macros_build_them_and_keep_them_in_files) {
    top->addBox(0, 0, 1000, 500, 1);
    const QString file = folder.filePath("model.dxf");
    // Wraps the statements into a main() with v as the 3D tool, runs them and returns the report,
    // in which errors are searched.
    const auto run = [&](const QString& statements) {
        return program("int main(){view3dModule *v=razive->view3dTool;\n" + statements + "}", {}, e.window).report;
    };
    const std::string done = run("v->daghkjhta; v->trigger3dRenderAll(); v->blockToModel(1,2,0,100);");
    EXPECT_EQ(done.find("Errors"), std::string::npos) << done;
    EXPECT_EQ(view->renderRequest, 1);
    const QList<triangle3d> block = view->model.triangles();
    // Six sides of two triangles each.
    EXPECT_EQ(block.size(), 12);
    EXPECT_NEAR(solid(block).volume, 5e7, 1);

    // In the view, files hold the model; each of its faces is read back with a second one without area.
    run("v->import3d(\"" + file + "\");");
    EXPECT_EQ(view->renderRequest, 1) << "there is no such file";
    {
        // Optional, so that the answer is prepared only where a message is expected, yet lives
        // until renderModel() is through.
        std::optional<whenAsked> withoutOpenGL;
        if (workThread3d::depthBits() < 0) withoutOpenGL.emplace("OK");
        view->renderModel();
    }
    run("v->export3d(\"" + file + "\"); v->clearModel(); v->import3d(\"" + file + "\"); v->trigger3dRenderView();");
    EXPECT_EQ(view->model.triangles().size(), 24);
    EXPECT_NEAR(solid(view->model.triangles()).volume, 5e7, 1);
    // One argument is missing. The next line shows that names of members are case-sensitive.
    EXPECT_NE(run("v->topRoundedBlockToModel(1,2,0,100);").find(", expected."), std::string::npos);
    EXPECT_NE(run("v->clearmodel();").find("Class view3dmodul has no member clearmodel"), std::string::npos);
}

TEST_F(models, the_export_dialog_records_what_runs_again) {
    top->addBox(0, 0, 1000, 500, 1)->select = true;
    const QString file = folder.filePath("chip.dxf");
    // Runs the dialog once and returns the commands that it recorded. The name is typed without
    // its ending, and the file must still be chip.dxf.
    const auto recorded = [&] {
        {
            whenAsked named([&](QDialog* dialog) { acceptFile(dialog, folder.filePath("chip")); });
            view->screenshot3dGui();
        }
        // The export runs in the work thread, so the file is complete only when that has stopped.
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        EXPECT_TRUE(QFile::exists(file));
        return e.recorded();
    };
    const QStringList written("razive->view3dTool->export3d(\"" + file + "\");");
    EXPECT_EQ(recorded(), written);
    // Without this, the file of the first run would satisfy the check in the second.
    QFile::remove(file);
    view->trigger3dRenderAll();
    // The wish for what to render is recorded before the export, so that the macro exports the
    // same thing when it runs again.
    EXPECT_EQ(recorded(), QStringList("razive->view3dTool->trigger3dRenderAll();") + written);
}

// Before the view has rendered anything.
TEST_F(models, a_script_exports_what_it_wants_to_see) {
    cell* const inner = e.drawing->addCell("inner");
    // The box of 300 x 1000 and the polygon of 700 x 1000 touch and make up 1000000 together.
    inner->addBox(0, 0, 300, 1000, 1);
    inner->addPolygon({{300, 0}, {1000, 0}, {1000, 1000}, {300, 1000}, {300, 0}}, 1);
    strans turned;
    turned.rotate(90);
    top->addCellref(inner, {1000, 0})->setTrans(turned);
    const QRect shown = e.drawing->getVisibleRect();
    // Which side of the rectangle is larger depends on the direction of the axes, so both are
    // compared.
    const int right = std::max(shown.left(), shown.right()), upper = std::max(shown.top(), shown.bottom());
    // Only 100 x 200 of this huge box reach into the visible corner. The volumes thus tell whether
    // the whole drawing, 1e12, or the visible part, 20000, was exported.
    top->addBox(right - 100, upper - 200, 1000000, 1000000, 1);
    const QString file = folder.filePath("wanted.dxf");
    const auto volume = [&](const QString& wish) {
        program("int main(){view3dModule *v=razive->view3dTool; v->" + wish + "(); v->export3d(\"" + file + "\");}", {},
                e.window);
        QList<triangle3d> faces;
        EXPECT_TRUE(dxf3d().open(file, e.drawing, &faces));
        EXPECT_TRUE(solid(faces).isClosed);
        return solid(faces).volume;
    };
    EXPECT_NEAR(volume("trigger3dRenderAll"), 200 * (1e6 + 1e12), 1);
    EXPECT_NEAR(volume("trigger3dRenderView"), 200 * (1e6 + 100 * 200), 1);
    EXPECT_EQ(view->wishForShown(), "trigger3dRenderView();");
    // The model is 100 high instead of the layer's 200, so the next volume can come only from the
    // model.
    view->blockToModel(1, 1, 0, 100);
    EXPECT_NEAR(volume("trigger3dRenderModel"), 100 * (1e6 + 1e12), 1);
    top->deselectAll();
    // Nothing is selected, so nothing is written and the file of the call before is read again.
    EXPECT_NEAR(volume("trigger3dRenderSelect"), 100 * (1e6 + 1e12), 1) << "an empty file took the place of a good one";
}

// Another window is in front, whose drawing has another name there.
TEST_F(models, a_file_has_the_layer_names_of_its_design) {
    // The layer table belongs to the given design as long as the atWork object lives, so the name
    // is stored there.
    const auto drawOn = [](layoutDesign& d, const char* name) {
        const layersOfDesign::atWork file(d, layersOfDesign::work::open);
        layers::num[1].setName(name);
        layers::num[1].isNamed = true;
    };
    layoutDesign other;
    drawOn(*e.drawing, "GOLD");
    drawOn(other, "VIA");
    // Now layer 1 is called VIA in the current table, and the export has to fetch GOLD from the
    // design it writes.
    other.layersOfFiles->becomeActive();
    top->addBox(0, 0, 1000, 500, 1);
    exported();
    e.drawing->layersOfFiles->becomeActive();
    QFile file(folder.filePath("layout.dxf"));
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    EXPECT_TRUE(file.readAll().contains("GOLD"));
}

TEST_F(models, the_user_hears_of_an_empty_file) {
    QString told;
    QObject::connect(e.drawing, &drawingField::message, [&](const QString& text) { told = text; });
    const auto hint = [&] {
        // Message and file are cleared first, so that each answer comes from this call.
        told.clear();
        QFile::remove(folder.filePath("chip.dxf"));
        view->exportDXF(folder.filePath("chip.dxf"));
        return told;
    };
    // Layer 2 has no thickness: even when selected, the element gives no body.
    element* const flat = top->addBox(0, 0, 1000, 500, 2);
    EXPECT_EQ(hint(), "Nothing selected!");
    flat->select = true;
    EXPECT_EQ(hint(), "The file is empty: nothing lies on a visible layer with a thickness.");
    top->addBox(0, 0, 1000, 500, 1)->select = true;
    EXPECT_EQ(hint(), "");
}

TEST_F(models, an_endless_export_ends_with_its_window) {
    cell* inner = e.drawing->addCell("inner");
    inner->addBox(0, 0, 10, 10, 1);
    // 900 million boxes, so the export is sure to be running still when the window closes.
    top->addCellrefArray(inner, QPoint(0, 0), QPoint(20, 20), 30000, 30000)->select = true;
    // Counts the drawing as saved, so that the question about the running export is the one to
    // answer.
    e.drawing->setModifySaved();
    e.window->doShow();
    e.window->workThread->startOperation(operations::export3d,
                                         [&] { view->exportDXF(folder.filePath("endless.dxf")); });
    {
        const whenAsked abort("Yes");
        e.window->close();
    }
    serveUntil([&] { return !e.window; });
    // The unfinished file has to be gone as well.
    EXPECT_TRUE(QDir(folder.path()).isEmpty());
}

TEST_F(models, the_visible_area_is_cut_out) {
    cell* inner = e.drawing->addCell("inner");
    inner->addPolygon(withHole, 1);
    inner->addBox(0, 0, 1000, 1000, 2);
    layers::num[2].set3dView(500, 100);
    strans turned;
    turned.rotate(-90);
    top->addCellref(inner, QPoint(1000, 0))->setTrans(turned);
    // A triangle that both the right and the upper border of the region cut.
    top->addPolygon({{0, 1000}, {1000, 1000}, {500, 2000}, {0, 1000}}, 1);
    const extent region{QPoint(-200, 250), QPoint(500, 1500)};
    scene3d scene(1000);
    sceneCopy(scene, [] { return false; }).visible(top, region);
    sceneGroups(scene, [] { return false; }).sort();
    double area[3] = {};
    // Walks down the tree of cells, combining the inner placement with the outer one, and sums up
    // the area on each layer. It is a std::function because it calls itself.
    const std::function<void(int, const affine&)> add = [&](int cell, const affine& place) {
        for (const scene3d::part& p : scene.cells[cell].parts) {
            if (p.isCell) {
                add(scene.placed[p.index].cell, scene.placed[p.index].place * place);
                continue;
            }
            const extent b = placedBox(p.box, place);
            EXPECT_TRUE(region.contains(b.lower) && region.contains(b.upper));
            // A negative index means a plain box; otherwise it points to an outline. The outline's
            // own area will do, since turning doesn't change it.
            area[p.layer] += p.index < 0 ? double(b.upper.x() - b.lower.x()) * (b.upper.y() - b.lower.y())
                                         : std::abs(scene.outlines[p.index].area());
        }
    };
    add(scene.top, affine());
    // The region leaves 500 x 750 of the square, less 200 x 400 of the hole. Of the triangle
    // remains a strip 500 wide at y = 1000 and 250 at y = 1500: 750 / 2 * 500 = 187500.
    EXPECT_NEAR(area[1], 500 * 750 - 200 * 400 + 187500, 1);
    EXPECT_NEAR(area[2], 500 * 750, 1);
}

TEST_F(models, cells_that_the_border_cuts_alike_share_a_copy) {
    cell* inner = e.drawing->addCell("inner");
    for (int i = 0; i < 100; i++) inner->addBox(i * 10, i * 10, 10, 10, 1);
    top->addCellrefArray(inner, QPoint(0, 0), QPoint(1000, 1000), 30000, 30000);
    scene3d scene(1000);
    // Both limits run through the middle of a cell, 500 into a step of 1000. About 100000 cells
    // are cut, but in only eight ways, at four sides and four corners. With the whole cell that
    // makes nine kinds of at most 100 boxes, far below 2000.
    sceneCopy(scene, [] { return false; }).visible(top, {QPoint(1500, 1500), QPoint(25000500, 25000500)});
    std::size_t parts = 0;
    for (const scene3d::cellParts& c : scene.cells) parts += c.parts.size();
    EXPECT_LT(parts, 2000);
}

// Triangles are summed without their sign, so an area that is filled twice or lies outside the
// outline makes the sum too large. The arrowhead is 5000 - 2000 and comes twice, starting at
// different corners, since a simple fan from the first corner would be right for only one of them.
// The bow tie is two triangles of 2500, whose signed areas would cancel out.
TEST_F(models, the_view_fills_each_outline_once) {
    const struct {
        pointArray outline;
        double area;
    } cases[] = {
        {{{0, 0}, {100, 0}, {100, 100}, {0, 100}, {0, 0}}, 10000},
        {{{0, 0}, {100, 50}, {0, 100}, {40, 50}, {0, 0}}, 3000},  // an arrowhead
        {{{40, 50}, {0, 0}, {100, 50}, {0, 100}, {40, 50}}, 3000},
        {{{0, 0}, {100, 100}, {100, 0}, {0, 100}, {0, 0}}, 5000},  // a bow tie
        {withHole, 840000},
    };
    for (const auto& c : cases) {
        cell* own = e.drawing->addCell("outline");
        own->addPolygon(c.outline, 1);
        scene3d scene(1000);
        sceneCopy(scene, [] { return false; }).all(own);
        mesh3d mesh;
        mesh.add(scene, scene.cells.front().parts.at(0));
        double area = 0;
        // Three indices into corners make one triangle.
        for (std::size_t i = 0; i < mesh.upperCaps.size(); i += 3) {
            const auto at = [&](int k) { return mesh.corners[mesh.upperCaps[i + k]]; };
            area += std::abs((at(1).x - at(0).x) * (at(2).y - at(0).y) - (at(2).x - at(0).x) * (at(1).y - at(0).y)) / 2;
        }
        EXPECT_NEAR(area, c.area, 1);
    }
}

// The drawing is read as a cut through the chip, with y as the height. Layer 4 has boxes from 250
// to 350 and from 150 to 300, which together give a level of 150 and a thickness of 200. Layer 1
// isn't drawn and loses the heights that the fixture gave it.
TEST_F(models, a_cross_section_sets_the_heights_of_all_layers) {
    top->addBox(0, -300, 5000, 500, 3);
    top->addBox(0, 250, 2000, 100, 4);
    top->addBox(3000, 150, 2000, 150, 4);
    view->setup3d();
    const auto heights = [](int n) { return std::pair(layers::num[n].level3d, layers::num[n].thickness3d); };
    EXPECT_EQ(heights(3), std::pair(-300, 500));
    EXPECT_EQ(heights(4), std::pair(150, 200));
    EXPECT_EQ(heights(1), std::pair(0, 0));

    // Contacts on two layers, in turn.
    for (int i = 0; i < 80; i++) top->addBox(i * 10, i % 2 * 50, 5, i % 2 ? 100 : 150, 6);
    view->setup3d();
    EXPECT_EQ(heights(6), std::pair(0, 150));

    // Heights that were typed stay when the cell is none, or when the user says so.
    layers::num[1].set3dView(7, 70);
    // Layer 4 now also lies far above the rest, so the drawing isn't taken for a cross-section and
    // the heights stay.
    element* const far = top->addBox(3000, 5000, 10, 10, 4);
    view->setup3d();
    EXPECT_EQ(heights(1), std::pair(7, 70));
    // On a layer of its own the box fits into a cross-section again.
    far->layerNum = 5;
    for (const char* answer : {"No", "Yes"}) {
        whenAsked user(answer);
        view->setup3dGui();
        EXPECT_EQ(heights(1), *answer == 'N' ? std::pair(7, 70) : std::pair(0, 0));
    }
    EXPECT_EQ(heights(5), std::pair(5000, 10));
    view->setup3dGui();  // nothing changes
}
