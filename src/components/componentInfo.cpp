#include "components/componentInfo.h"

#include "components/component.h"
#include "dialogs/messageBox.h"

#include <QDesktopServices>
#include <QUrl>

// A component may have come inside a foreign schematic: only a web page is opened, and only when the description is
// nothing else.
void showComponentInfo(QWidget* parent, const component* c) {
    component::lock.lockForRead();
    const QString description = c->description, name = c->name;
    component::lock.unlock();
    if (description.trimmed().isEmpty()) return;
    const QUrl page(description.trimmed(), QUrl::StrictMode);
    const bool web = page.isValid() && (page.scheme() == u"http" || page.scheme() == u"https");
    if (web && QDesktopServices::openUrl(page)) return;
    messageBox::information(parent, name, description);
}
