#include "app/widgets/lineEdit.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"

#include <QToolBar>

// The line for typed commands, hidden until it is asked for.

void razive::addCommandLineDock() {
    const QString title = tr("Command Line Tools");
    commandLineTools = new QToolBar(title, this);
    commandLineTools->setObjectName(title);
    addToolBar(Qt::BottomToolBarArea, commandLineTools);
    commandLineTools->hide();

    commandLine = new lineEdit;
    commandLine->topic = helpText(196);
    commandLineTools->addWidget(commandLine);
    connect(commandLine, &QLineEdit::returnPressed, this, &razive::commandLineEnter);
    connect(drawing, &drawingField::tabPressed, this, &razive::commandlineActivate);
}

void razive::commandlineActivate() {
    if (!commandLineTools) return;
    commandLine->setText(getText("Command Line", ""));
    commandLineEnter();
}
