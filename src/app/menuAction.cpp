#include "app/menuAction.h"

#include "app/action_.h"
#include "app/helpWindow.h"

menuAction::menuAction() {
    // QMenu answers What's-This clicks with its entries' texts; here each entry has a page.
    setAttribute(Qt::WA_CustomWhatsThis, false);
    setWhatsThis("CategoryFeature");
}

static void showHelpOf(QAction* entry) {
    auto* command = dynamic_cast<action_*>(entry);
    if (command && command->topic) {
        helpWindow::showHelp(command->topic);
        QWhatsThis::leaveWhatsThisMode();
    } else {
        QWhatsThis::leaveWhatsThisMode();
        helpWindow::showHelp(QString("CategoryFeature"));
    }
}

bool menuAction::event(QEvent* e) {
    switch (e->type()) {
        case QEvent::QueryWhatsThis:
            e->accept();
            return true;
        case QEvent::WhatsThis:
            showHelpOf(actionAt(static_cast<QHelpEvent*>(e)->pos()));
            e->accept();
            hide();
            return true;
        case QEvent::ShortcutOverride:  // the key press comes next, and would end the mode
        case QEvent::KeyPress:
            if (!static_cast<QKeyEvent*>(e)->matches(QKeySequence::WhatsThis)) break;
            if (e->type() == QEvent::KeyPress) QWhatsThis::enterWhatsThisMode();
            e->accept();
            return true;
        default:
            break;
    }
    return QMenu::event(e);
}
