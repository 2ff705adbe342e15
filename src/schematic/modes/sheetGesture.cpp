#include "schematic/modes/sheetGesture.h"

#include "schematic/schematicDisplay.h"

#include <QInputDialog>
#include <QPointer>

int gesture(const schematicDisplay& d, Qt::MouseButton button) { return gesture(button, d.keyModifiers); }

bool leaves(int gesture) { return gesture == ctrlClick || gesture == middleClick; }

bool changeSheet(schematicDisplay& d, const std::function<bool()>& work) {
    if (!d.mutexChangeGuiTryLock()) return false;
    d.prepareUndo();
    if (work()) d.updateNetlistConnections();
    d.mutexChangeUnlock();
    return true;
}

void addToSheet(schematicDisplay& d, const std::function<bool()>& add) {
    if (!changeSheet(d, add)) return;
    d.setModifyAdded();
    d.paint();
}

// The press never sees its release: nothing may wait for it.
bool askText(schematicDisplay& d, const QString& title, const QString& label, QString* text) {
    d.mouseButtons = {};
    const QPointer<schematicDisplay> alive(&d);
    bool accepted = false;
    *text = QInputDialog::getText(&d, title, label, QLineEdit::Normal, *text, &accepted);
    return accepted && alive;
}
