/*
 * Binds the controls of one preferences page to the settings for drawing layouts. The constructor
 * registers the pairs; load then fills the controls from the settings, and store writes back those
 * that changed. The font controls form a group of their own, so that store can tell whether
 * rendered letters are out of date. The grid belongs to a drawing rather than to setup, so its
 * controls are registered only while the dialog has a layout window. After storing, the windows
 * are painted again.
 */
#include "app/widgets/doubleSpinBox.h"
#include "dialogs/preferences/preferencePage.h"
#include "dialogs/setupWindow.h"
#include "drawing/drawingField.h"
#include "geometry/rounding.h"
#include "layoutwindow/razive.h"
#include "render/textRender.h"
#include "setup/setup.h"
#include "ui_displayPage.h"

#include <QGlyphRun>
#include <QPainter>
#include <QRawFont>

namespace {

// How layouts are drawn.
class displayPage : public preferencePage {
 public:
    explicit displayPage(setupWindow& dialog);
    void load() override;
    void store() override;

 private:
    void addColours();
    void addFont();
    void chooseFont();
    void addGrid();

    Ui::displayPage form;
    settingControls fonts;  // apart: letters are outlined anew after a change
};

displayPage::displayPage(setupWindow& dialog) : preferencePage(dialog) {
    // The widgets exist only after setupUi, so it has to come before any registration.
    form.setupUi(this);
    controls.add({{form.paintEngineNormal, 0}, {form.paintEngineTransparent, 1}, {form.paintEngineStacked, 2}},
                 &setup::paintEngine);
    controls.add(
        {{form.viewMousePoint, 0}, {form.viewMouseCross, 1}, {form.viewMouseLines, 2}, {form.viewMouseDualCross, 3}},
        &setup::mouseView);
    controls.add(form.viewCellrefName, &setup::displayCellName);
    controls.add(form.viewCellrefCell, &setup::displayCells);
    controls.add(form.viewCellrefOrigin, &setup::displayCellOrigin);
    controls.add(form.depthOfCellrefs, &setup::depthOfCellrefs);
    controls.add(form.renderText, &setup::displayText);
    controls.add(form.ignoreTextTrans, &setup::ignoreTextTrans);
    controls.add(form.fontSize, &setup::fontSize);
    addColours();
    addFont();
    form.gridWidget->setEnabled(dialog.raziveWindow);
    form.displaySurround->setEnabled(dialog.raziveWindow);
    // What follows keeps pointers into the drawing of the layout window. Without such a window
    // there is nothing to point to, so these controls stay disabled and unregistered, and load and
    // store pass them by.
    if (!dialog.raziveWindow) return;
    controls.add(form.displaySurround, &dialog.raziveWindow->drawing->surroundView);
    addGrid();
}

void displayPage::load() {
    preferencePage::load();
    fonts.show();
}

void displayPage::store() {
    drawingField* drawing = dialog.raziveWindow ? dialog.raziveWindow->drawing : nullptr;
    // Without a drawing this gives the same pair before and after storing, so the comparison below
    // is false and the null pointer is never followed.
    const auto grid = [=] {
        return drawing ? std::pair(drawing->gridauto, drawing->gridMinimum) : std::pair(false, 0);
    };
    // Taken before the controls write, since they change the drawing directly. The automatic grid
    // is worked out again only if its switch or its minimum changed and it is now on.
    const auto before = grid();
    controls.store();
    if (grid() != before && drawing->gridauto) drawing->setAutoGrid();
    // Copies of the old values, because fonts.store overwrites them. The reset is tied to a real
    // change and comes before the painting, which should already use the new letters.
    const QString font = setup::font;
    const int iteration = setup::fontIteration;
    fonts.store();
    if (setup::font != font || setup::fontIteration != iteration) textRender::reset();
    paintAll();
    if (drawing) dialog.raziveWindow->updateGrid();
}

void displayPage::addColours() {
    controls.add(form.viewMouseColor, &setup::mouseColor.chosen);
    controls.add(form.viewGridColor, &setup::gridColor);
    controls.add(form.viewSelectColor, &setup::selectColor.chosen);
    controls.add(form.viewHighlightColor, &setup::highlightColor.chosen);
    controls.add(form.viewZeroColor, &setup::zeroColor);
    controls.add(form.viewBackgroundColor, &setup::backgroundColor);
}

// --- The font of texts ---

// The name of a built-in font, written with it.
QIcon fontSample(int number, const QPalette& palette, double ratio) {
    // The font is loaded at device size: a ratio of 2 gives 30 pixels for a sample of 15, which
    // keeps it sharp on such a screen.
    const QRawFont font(QString(":/font%1").arg(number), 15 * ratio);
    const QString text = font.familyName() + " 0123 AaBb";
    QGlyphRun letters;
    letters.setRawFont(font);
    letters.setGlyphIndexes(font.glyphIndexesForString(text));
    QList<QPointF> places;
    // Glyph positions lie on the baseline, hence the start at the ascent. Each glyph stands at the
    // sum of the advances before it: with advances of 10 and 12 the places are 0 and 10, and the
    // pen ends at 22, the width of the text.
    QPointF at(0, font.ascent());
    for (QPointF step : font.advancesForGlyphIndexes(letters.glyphIndexes())) {
        places << at;
        at += step;
    }
    letters.setPositions(places);
    // The casts cut fractions off, so one pixel is added: a width of 22.6 gives 23.
    QPixmap picture(QSize(int(at.x()) + 1, int(font.ascent() + font.descent()) + 1));
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    painter.setPen(palette.color(QPalette::WindowText));
    painter.drawGlyphRun({}, letters);
    painter.end();
    // Set only after painting. Were it set earlier, the painter would scale its coordinates by the
    // ratio, though the glyphs already have device size.
    picture.setDevicePixelRatio(ratio);
    return picture;
}

void displayPage::addFont() {
    const std::vector<settingControls::choice> builtIn = {
        {form.fontInternal0, 0}, {form.fontInternal1, 1}, {form.fontInternal2, 2}, {form.fontInternal3, 3}};
    for (auto [button, number] : builtIn) {
        button->setIcon(fontSample(number, palette(), devicePixelRatio()));
        button->setIconSize(QSize(250, 20));
    }
    // A path stands for a file, a digit for a built-in font, and the first one for anything else.
    std::vector<settingControls::choice> all = builtIn;
    constexpr int external = 4;
    all.push_back({form.fontExternal, external});
    // The lambdas run long after this method has returned, so they copy the list of buttons. A
    // font of "2" checks the button with that number and "/fonts/a.ttf" the external one, while
    // "7" and an empty font fall back to 0.
    const auto show = [=, this] {
        const bool isFile = setup::font.size() > 1;
        form.fontFile->setText(isFile ? setup::font : QString());
        const int number = setup::font.toInt();
        settingControls::check(all, isFile ? external : number > 0 && number < external ? number : 0);
    };
    const auto chosen = [=, this] {
        const int number = settingControls::checked(all, 0);
        return number == external ? form.fontFile->text() : QString::number(number);
    };
    fonts.add(show, chosen, [=] { setup::font = chosen(); });
    fonts.add(form.fontIteration, &setup::fontIteration);
    connect(form.fontFileSelect, &QPushButton::clicked, this, [this] { chooseFont(); });
}

void displayPage::chooseFont() {
    const QString chosen =
        chooseFile(setupWindow::tr("Select Font"), form.fontFile->text(),
                   {setupWindow::tr("Supported Formats") + " (*.ttf *.otf *.ttc *.pfb *.bdf *.pfr *.pcf *cff *.cid)",
                    setupWindow::tr("All Files") + " (*)"});
    if (chosen.isEmpty()) return;
    // Only the form changes here; the setting follows with fonts.store. The button is checked too,
    // since the path counts only while it is.
    form.fontFile->setText(chosen);
    form.fontExternal->setChecked(true);
}

// --- The grid: one step for all, or the smallest automatic one ---

void displayPage::addGrid() {
    drawingField* drawing = dialog.raziveWindow->drawing;
    controls.add(form.gridAuto, &drawing->gridauto);
    connect(form.gridAuto, &QCheckBox::toggled, this, [this](bool on) { form.autoWidget->setCurrentIndex(on); });
    // The fields show user units, the drawing keeps whole database units. With userunits of 0.001
    // a gridX of 250 shows as 0.25, and an entry of 0.5 is stored as 500. The bound applies after
    // the conversion.
    const auto add = [&](doubleSpinBox* field, int* value, int least) {
        controls.add(
            [=, this] {
                field->setDecimals(std::max(3, dialog.unitDecimals));
                field->setValue(*value * drawing->userunits);
            },
            [=] { return field->value(); },
            [=] { *value = std::max(least, roundAway(field->value() / drawing->userunits)); });
    };
    // A step entered as 0 becomes 1, so this page never stores an empty or negative step. Offsets
    // may be negative and get no bound of their own.
    add(form.gridX, &drawing->gridX, 1);
    add(form.gridY, &drawing->gridY, 1);
    add(form.offsetX, &drawing->gridOffsetX, INT_MIN);
    add(form.offsetY, &drawing->gridOffsetY, INT_MIN);
    add(form.autoMin, &drawing->gridMinimum, 0);
}

}  // namespace

preferencePage* makeDisplayPage(setupWindow& dialog) { return new displayPage(dialog); }
