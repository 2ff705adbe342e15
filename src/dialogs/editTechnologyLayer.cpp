/*
 * Edits the definition of a technology layer as a via or a conductor, each with its own page. The
 * constructor connects the signals first and then fills the fields from the layer, so that the
 * checks and the page follow the values. The layer table stays unchanged until accept(), which
 * settles the level, frees the old layer if the number has changed, and stores the page that the
 * radio buttons choose. A negative layer number starts a new definition.
 */
#include "dialogs/editTechnologyLayer.h"

#include "dialogs/technologySizes.h"
#include "layers/layers.h"
#include "layers/sharedLevels.h"

#include <algorithm>
#include <QPushButton>

namespace {

// Of the parameters of a technology layer; lengths but for the first and the last.
enum viaParameter { viaLevel, cutWidth, overlapAbove, overlapBelow, cutSpace, viaShape };
// These index the same parameters as the list above: number 1 is the cut width of a via but the
// track width of a conductor, so the type has to be known before a value is read. Number 0 is the
// level in both.
enum conductorParameter { conductorLevel, trackWidth, trackSpace };
// Marks the global via in place of a real level. It differs from the -1 that stands for no shared
// level in the combo box.
constexpr int globalLevel = -2;

}  // namespace

editTechnologyLayer::editTechnologyLayer(int layer, double userunits, int level)
    : lengths(userunits, QString()), editedLayer(layer), level(level) {
    setupUi(this);
    setModal(true);
    explainTechnologySizes<Ui::editTechnologyLayerDialog>(*this);
    for (QLineEdit* field : fields()) {
        lengths.prepare(field);
        connect(field, &QLineEdit::textChanged, this, &editTechnologyLayer::checkInput);
    }
    // toggled comes from the button that goes off as well as from the one that goes on, so
    // setPage() may run twice for one click; it just reads the present state.
    for (QRadioButton* b : {layerVia, layerConductor, viaSquare, viaSquareRound, viaRound})
        connect(b, &QRadioButton::toggled, this, &editTechnologyLayer::setPage);
    connect(layerNr, &QSpinBox::valueChanged, this, &editTechnologyLayer::setLayerName);

    // Each entry carries a level, not a layer number. The edited layer is left out, so an entry
    // means sharing the level of another conductor.
    sameLevel->addItem("-", -1);
    for (int n : layers::conductorLayers())
        if (n != layer && layers::levelOf(n) >= 0) sameLevel->addItem(layers::at(n).getName(), layers::levelOf(n));
    // findData() gives -1 when no other conductor has this level; the maximum then selects the "-"
    // entry.
    if (layer >= 0 && layers::levelOf(layer) >= 0)
        sameLevel->setCurrentIndex(std::max(0, sameLevel->findData(layers::levelOf(layer))));
    // Kept so that accept() can tell a new choice from the one that was there at the start.
    sharedLevel = sameLevel->currentData().toInt();

    const int shown = std::max(layer, 0);
    layerNr->setValue(shown);
    // Called directly as well, because setValue() sends no signal when the box already shows that
    // number.
    setLayerName(shown);
    const int type = layer < 0 ? int(layerTypesType::none) : layers::at(layer).getType();
    if (type == int(layerTypesType::via)) {
        setViaValues(layer);
    } else {
        layerConductor->setChecked(true);
        if (type == int(layerTypesType::conductor)) {
            conductorWidth->setText(lengths.text(layers::at(layer).getTypeParameter(trackWidth)));
            conductorDistance->setText(lengths.text(layers::at(layer).getTypeParameter(trackSpace)));
        }
    }
    // Needed even after the buttons were set: one that was already checked sends no toggled
    // signal.
    setPage();
    if (layer < 0) return;
    QLineEdit* const width = layerVia->isChecked() ? viaWidth : conductorWidth;
    width->setFocus();
    width->selectAll();
}

QList<QLineEdit*> editTechnologyLayer::fields() const {
    return {viaWidth, viaSpace, viaDistanceTop, viaDistanceBottom, conductorDistance, conductorWidth};
}

// Those of the hidden page too: it may be the one that is stored.
void editTechnologyLayer::checkInput() {
    const QList<QLineEdit*> all = fields();
    OK->setEnabled(std::all_of(all.begin(), all.end(), [](const QLineEdit* f) { return f->hasAcceptableInput(); }));
}

void editTechnologyLayer::setLayerName(int layer) {
    layerName->setText(layers::at(layer).getName());
    // Choosing a number whose level parameter marks the global via loads that via and replaces
    // what was typed.
    if (layers::at(layer).getTypeParameter(viaLevel) == globalLevel) setViaValues(layer);
}

void editTechnologyLayer::setViaValues(int n) {
    const layer& via = layers::at(n);
    layerVia->setChecked(true);
    viaWidth->setText(lengths.text(via.getTypeParameter(cutWidth)));
    viaSpace->setText(lengths.text(via.getTypeParameter(cutSpace)));
    viaDistanceTop->setText(lengths.text(via.getTypeParameter(overlapAbove)));
    viaDistanceBottom->setText(lengths.text(via.getTypeParameter(overlapBelow)));
    // The same coding as in storeVia(): 1 is square-round, 2 is round, and other values show as
    // square.
    const int shape = via.getTypeParameter(viaShape);
    (shape == 1 ? viaSquareRound : shape == 2 ? viaRound : viaSquare)->setChecked(true);
    globalVia->setChecked(via.getTypeParameter(viaLevel) == globalLevel);
}

void editTechnologyLayer::setPage() {
    stackedWidget->setCurrentWidget(layerVia->isChecked() ? page : page_2);
    const char* picture = viaSquareRound->isChecked() ? ":/icons/viasquareround.png"
                          : viaRound->isChecked()     ? ":/icons/viaround.png"
                                                      : ":/icons/viasquare.png";
    viaType->setFile(picture);
}

void editTechnologyLayer::storeVia(int n) {
    layer& via = *layers::getNum(n);
    via.setType(layerTypesType::via);
    via.setTypeParameter(viaLevel, globalVia->isChecked() ? globalLevel : level);
    via.setTypeParameter(cutWidth, lengths.length(viaWidth->text()));
    via.setTypeParameter(cutSpace, lengths.length(viaSpace->text()));
    via.setTypeParameter(overlapAbove, lengths.length(viaDistanceTop->text()));
    via.setTypeParameter(overlapBelow, lengths.length(viaDistanceBottom->text()));
    via.setTypeParameter(viaShape, viaSquareRound->isChecked() ? 1 : viaRound->isChecked() ? 2 : 0);
}

void editTechnologyLayer::storeConductor(int n) {
    layer& conductor = *layers::getNum(n);
    conductor.setType(layerTypesType::conductor);
    conductor.setTypeParameter(conductorLevel, level);
    conductor.setTypeParameter(trackWidth, lengths.length(conductorWidth->text()));
    conductor.setTypeParameter(trackSpace, lengths.length(conductorDistance->text()));
}

// A definition that moves to another layer frees its old one, but for the global via.
void editTechnologyLayer::accept() {
    const int target = layerNr->value();
    int left = -1;
    if (editedLayer >= 0) {
        // A level that the layer already has takes precedence over the one given to the
        // constructor. Negative results, the global via's among them, leave that one in place.
        const int present = layers::levelOf(editedLayer);
        if (present >= 0) level = present;
        if (target != editedLayer && present != globalLevel) layers::getNum(editedLayer)->setType(layerTypesType::none);
    }
    // A conductor changes its level just when the choice differs from the initial one. If it
    // shares level 2 and "-" is chosen, left becomes 2 and level -1, which the next step turns
    // into a new level on top: 5 if the highest is 4. This has to come before that step.
    if (const int chosen = sameLevel->currentData().toInt(); layerConductor->isChecked() && chosen != sharedLevel) {
        left = level;
        level = chosen;
    }
    if (level < 0) level = layers::maxLevel() + 1;
    layerVia->isChecked() ? storeVia(target) : storeConductor(target);
    // Comes after storing, when the layer already has its new level; left is still -1 if no level
    // was given up.
    sharedLevels::close(left);
    QDialog::accept();
}

#include "moc_editTechnologyLayer.cpp"
