#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "layers/layers.h"
#include "layoutwindow/editor.h"
#include "view3d/view3dModule.h"
#include "view3d/workThread3d.h"

#include <QElapsedTimer>

// These need OpenGL, which a display gives: xvfb-run -a.
struct pictures : testing::Test {
    void SetUp() override {
        if (workThread3d::depthBits() < 0) GTEST_SKIP() << "no OpenGL here";
        layers::reset3dView();
        layers::num[1].set3dView(0, 1000);
        layers::num[2].set3dView(2000, 1000);
        e = std::make_unique<editor>();
        e->window->resize(1200, 700);
        e->window->show();
        e->drawing->scale(QPoint(-1000, -1000), QPoint(41000, 21000));
    }
    void TearDown() override { layers::reset3dView(); }
    QImage shot(const char* name) {
        const QImage image = e->window->view3dTool->picture();
        if (const QByteArray folder = qgetenv("PICTURES"); !folder.isEmpty()) image.save(folder + "/" + name + ".png");
        return image;
    }
    std::unique_ptr<editor> e;
};

TEST_F(pictures, placed_cells_show_the_same_solid) {
    cell* step = e->drawing->addCell("step");
    step->addPolygon({{0, 0}, {6000, 0}, {6000, 2000}, {2000, 2000}, {2000, 6000}, {0, 6000}, {0, 0}}, 1);
    step->addBox(500, 500, 1000, 1000, 2);
    cell* top = e->drawing->currentCell;
    strans mirrored, turned;
    mirrored.toggleMirror_x();
    turned.rotate(-90);
    top->addCellref(step, QPoint(0, 0));
    top->addCellref(step, QPoint(8000, 6000))->setTrans(mirrored);
    top->addCellref(step, QPoint(22000, 0))->setTrans(turned);
    top->addCellrefArray(step, QPoint(24000, 0), QPoint(32000, 8000), 2, 2);
    e->window->view3dTool->renderAll();
    QApplication::processEvents();
    shot("above");
    e->window->view3dTool->set3dPerspective(-50, 0, 20);
    shot("side");
    e->window->view3dTool->set3dPerspective(184, 1, 0);
    shot("below");
}
