#include "components/component.h"
#include "components/components.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaView.h"
#include "schematic/componentPlacement.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"

namespace {

// A box with the pins of a circuit: half of them upward on its left side, the rest downward on its right side, the
// global ones below.
QString boxWithPins(const QStringList& pins, const QStringList& globals) {
    const int rows = (int(pins.size()) + 1) / 2, half = 15 * rows / 2;
    QString text = QStringLiteral("<Rect -40 -%1 40 %1 wire>\n").arg(half);
    for (int i = 0; i < pins.size(); i++) {
        const bool left = i < rows;
        const int y = left ? 7 - half + 15 * i : half - 7 - 15 * (i - rows), end = left ? -50 : 50,
                  edge = left ? -40 : 40;
        const QString name = sElement::putString(pins[i]);
        text += QStringLiteral("<Port %1 %2 ").arg(end).arg(y) + name + ">\n";
        text += QStringLiteral("<Line %1 %2 %3 %2 wire>\n").arg(end).arg(y).arg(edge);
        text += QStringLiteral("<Text %1 %2 wire ").arg(left ? end : edge).arg(y) + name + ">\n";
    }
    for (int i = 0; i < globals.size(); i++)
        text += QStringLiteral("<Port 0 %1 ").arg(-half - 15 - 15 * i) + sElement::putString(globals[i]) + " global>\n";
    return text;
}

QStringList globalPins(const componentPlacement* placement) {
    QStringList names;
    const auto picture = placement->getSymbol();
    if (!picture) return names;
    for (const sElement* e : picture->elements())
        if (e->isPort() && e->isGlobal()) names += e->getParameter("name");
    return names;
}

}  // namespace

std::unique_ptr<symbol> sheet::getSymbol() const {
    QStringList pins, globals;
    QString drawing;
    bool circuit = false;
    for (const sElement* e : elements()) {
        if (e->isDevice()) {
            circuit = true;
            globals += globalPins(static_cast<const componentPlacement*>(e));
            continue;
        }
        if (e->isWire()) continue;
        drawing += e->write();
        if (e->isPort()) (e->isGlobal() ? globals : pins) += e->getParameter("name");
        if (e->isBusport())
            for (const QString& net : e->getParameter("name").split(u',')) pins += net.trimmed();
    }
    globals.removeDuplicates();
    pins.removeAll({});
    return std::make_unique<symbol>(sheetName + "_symbol", circuit ? boxWithPins(pins, globals) : drawing);
}

// The name stands above the picture, however that is turned.
static QMap<double, QPoint> labelPlaces(QRect picture) {
    QMap<double, QPoint> places;
    for (int angle : {0, 90, 180, 270}) {
        constexpr int line = 20;  // the text hangs below its place
        const QPoint level(picture.left(), picture.top() + line), upright(-picture.top(), picture.right() + line);
        places[angle] = places[angle - 360] = angle % 180 ? upright : level;
    }
    return places;
}

// Its picture, texts and the rule that finds its layout.
static void describe(component* c, sheet* s, const QString& layoutRule) {
    c->setSymbol(s);
    const QMap<double, QPoint> places = labelPlaces(c->getSymbolSize());
    QWriteLocker change(&component::lock);
    c->labelOffsets = places;
    c->description = "created from sheet '" + s->sheetName + "'";
    c->prefix = "sub";
    c->label = s->sheetName;
    c->razive = layoutRule;
}

void sheet::useAsComponent() {
    const bool isInternal = subComponent && subComponent->getLibrary() == components::internalLibrary;
    if (!properties.isEmpty() && !isInternal) return useInOpenAccess();
    if (!subComponent) subComponent = components::addComponent(sheetName, components::internalLibrary);
    describe(subComponent, this, "[cell]\n#condition\tfilename\tcellname\n*\t.\t" + sheetName + '\n');
    updateSubcell();
}

// One that the library has already stays as it is there. The sheet would store one that was read only in part over it.
void sheet::useInOpenAccess() {
    oaView origin{{}, sheetName, "razive", {}};
    origin.takeFrom(properties);
    const QString library = origin.library + ".oa", rule = origin.library + '\t' + origin.cell + "\trazive\n";
    components::addLib(library);
    if (oaAPI::existComponent(origin.library, origin.cell)) {
        subComponent = components::findComponent(origin.cell, library);
        if (subComponent && subComponent->isPartial) subComponent = nullptr;
    } else {
        if (!subComponent) subComponent = components::addComponent(origin.cell, library);
        describe(subComponent, this, "[oa]\n#condition\tlib\tcell\tview\n*\t" + rule);
        oaAPI::writeSymbol(subComponent);
    }
    updateSubcell();
}
