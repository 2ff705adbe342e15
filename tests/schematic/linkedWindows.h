#pragma once

#include "components/component.h"
#include "components/components.h"
#include "layoutwindow/editor.h"
#include "netlist/netListModule.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"

#include <QTest>

// A schematic window and the layout window beside it.
struct linkedWindows : testing::Test {
    linkedWindows() : sheets(project::newSchematic()), layout(project::getRazive(sheets)), d(sheets->drawing) {
        waitForPictures(layout->drawing);
        part = components::addComponent("part", components::internalLibrary);
        part->readComponent(
            "<Prefix X>\n<Razive>\n[cell]\n#condition\tfilename\tcellname\n*\t.\tpartCell\n</Razive>\n"
            "<Symbol>\n<Port 0 0 a>\n<Port 0 40 b>\n</Symbol>");
    }
    ~linkedWindows() override {
        delete sheets;
        delete layout;
    }
    netList* netlist() { return layout->netlistTool->getSchematicNetList(d->currentSheet->sheetName); }
    std::string cells() {  // of the layout
        QStringList names = layout->drawing->cellNames().values();
        names.sort();
        return names.join(' ').toStdString();
    }
    componentPlacement* device(const QString& name) {
        return static_cast<componentPlacement*>(d->currentSheet->findDevicename(name));
    }
    // Clicks on the middle of the canvas, where a unit of the sheet is a pixel.
    void place(int x, int y = 0) {
        d->setPlaceComponentMode(part);
        d->setView(1, 0, 0);
        const QPoint p(d->width() / 2 + x, d->height() / 2 - y);
        QTest::mouseMove(d, p);
        QTest::mouseClick(d, Qt::LeftButton, {}, p);
        d->setEditMode();
    }
    void drawRectangle() {
        d->setRectMode();
        for (const QPoint p : {QPoint(9, 9), QPoint(60, 60)}) {
            QTest::mouseMove(d, p);
            QTest::mouseClick(d, Qt::LeftButton, {}, p);
        }
        d->setEditMode();
    }
    // Types into the dialog of a device: its name is in the first line, then come its values.
    void edit(componentPlacement* which, int line, const QString& text) {
        d->selectedElement = which;
        QTimer::singleShot(0, [=] {
            auto* dialog = static_cast<QDialog*>(QApplication::activeModalWidget());
            emit dialog->findChildren<QLineEdit*>().at(line)->textEdited(text);
            dialog->accept();
        });
        d->editParameterElementUsed();
    }

    schematic* sheets;
    razive* layout;
    schematicDisplay* d;
    component* part;
};
