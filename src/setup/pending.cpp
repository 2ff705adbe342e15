#include "pending.h"

#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QDebug>

// The text editor will show it. Until then the log does.
void errorreport::showReport(QString text, QString title, int rang) {
    if (rang > setup::showReport || (text.trimmed().isEmpty() && title.isEmpty())) return;
    pending("errorreport::showReport");
    qWarning().noquote() << text;
}
