/*
 * Gives access to the basic data of a component while other threads may be reading or changing it.
 * One lock serves all components. The getters hold it only while they copy a value, and painting
 * and searching then work on the copy. Changes of name or library go through the registry, which
 * finds components by both.
 */
#include "components/component.h"

#include "components/components.h"
#include "schematic/sElement.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"

#include <algorithm>

QReadWriteLock component::lock;

component::component(QString n, QString l, QString text)
    : prefix(QStringLiteral("")), name(sElement::getString(n)), library(l) {
    // The text is read before the registry learns of the component, so nobody meets it half
    // filled. Without a library it isn't entered at all.
    read(text);
    if (!library.isEmpty()) components::enterName(name, library);
}

QString component::getName() const {
    QReadLocker guard(&lock);
    return name;
}

QString component::getLibrary() const {
    QReadLocker guard(&lock);
    return library;
}

QString component::getHome() const {
    QReadLocker guard(&lock);
    return library == components::deletedLibrary && !origin.formerLibrary.isEmpty() ? origin.formerLibrary : library;
}

void component::setName(QString newName) { setNameLibrary(newName, getLibrary()); }
void component::setLibrary(QString newLibrary) { setNameLibrary(getName(), newLibrary); }

bool component::lacksPins() const {
    return isPartial() || this == components::findComponent(components::placeholderName, components::noLibrary);
}

void component::setNameLibrary(QString newName, QString newLibrary) { components::rename(this, newName, newLibrary); }

// The sheet may place this very component, so the old symbol stays until the new one is made.
void component::setSymbol(sheet* source) {
    if (!source) return;
    // Made before the lock is taken, since getSymbol() locks for itself and the sheet may ask
    // components too.
    std::shared_ptr<symbol> made = source->getSymbol(getSymbol().get());
    QWriteLocker guard(&lock);
    // The old symbol is now in made, which is destroyed after guard: if this was its last owner,
    // it goes when the lock is already free.
    schematicSymbol.swap(made);
}

std::shared_ptr<symbol> component::getSymbol() const {
    QReadLocker guard(&lock);
    return schematicSymbol;
}

void component::paint(raziveImagePainter* painter) const {
    // The shared pointer keeps the symbol alive while it is painted, even if setSymbol() replaces
    // it meanwhile.
    if (const auto picture = getSymbol()) picture->paint(painter);
}

void component::paintHighlighted(QPainter* painter, const strans& t) const {
    if (const auto picture = getSymbol()) picture->paintHighlighted(painter, t);
}

QRect component::getSymbolSize() const {
    const auto picture = getSymbol();
    return picture ? picture->getSize() : QRect();
}

QStringList component::getPortnames() const {
    const auto picture = getSymbol();
    return picture ? picture->getPortnames() : QStringList();
}

QPoint component::getDefaultOffset(double angle) const {
    QReadLocker guard(&lock);
    // An angle without an entry gives the point (0, 0).
    return labelOffsets.value(angle);
}

QList<componentParameter> component::getParameters() const {
    QReadLocker guard(&lock);
    return parameters;
}

bool component::existParameter(const QString& wantedName) const {
    return std::ranges::any_of(getParameters(), [&](const componentParameter& p) { return p.name == wantedName; });
}
