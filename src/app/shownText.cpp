#include "app/shownText.h"

#include <QApplication>
#include <QLabel>
#include <QMessageBox>
#include <QTextDocument>

#include <typeinfo>

QString asTip(const QString& text) { return Qt::mightBeRichText(text) ? Qt::convertFromPlainText(text) : text; }

namespace {

// Labels are polished before they are measured or painted. Those that a script makes keep Qt's default: they are of a
// class of their own. So do message boxes, since a script's can't be told from others.
class plainLabels : public QObject {
 public:
    using QObject::QObject;
    bool eventFilter(QObject* object, QEvent* event) override {
        auto* label = event->type() == QEvent::Polish ? qobject_cast<QLabel*>(object) : nullptr;
        if (label && typeid(*label) == typeid(QLabel) && label->textFormat() == Qt::AutoText &&
            !qobject_cast<QMessageBox*>(label->parentWidget()))
            label->setTextFormat(Qt::PlainText);
        return false;
    }
};

void showTextsAsTheyAre() { qApp->installEventFilter(new plainLabels(qApp)); }

}  // namespace

Q_COREAPP_STARTUP_FUNCTION(showTextsAsTheyAre)
