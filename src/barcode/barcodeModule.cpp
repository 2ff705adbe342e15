/*
 * Draws a text as barcode boxes and reads linear codes back from drawn shapes. The chosen kind
 * picks a row of the table, whose functions encode the text to bar widths or an image, and
 * drawBars or drawModules turn these into boxes. Reading goes the other way: the shapes under a
 * level line become spans, the spans relative widths, and the widths a text. `data` carries the
 * text in both directions, so the kind and `data` must be set before boxes is called.
 */
#include "barcode/barcodeModule.h"

#include "app/commands.h"
#include "barcode/barcodeKind.h"
#include "barcode/barcodeMode.h"
#include "database/cell.h"
#include "database/element.h"
#include "database/elementIterator.h"
#include "design/recording.h"
#include "drawing/drawingField.h"
#include "geometry/rectangle.h"
#include "ui_dataEntryDialog.h"

#include <QPointer>
#include <QRegularExpressionValidator>

barcodeModule::barcodeModule(drawingField* drawing, razive*)
    : drawing(drawing), mode(std::make_unique<barcodeMode>(this, drawing)) {}

// startMode hands out a bare pointer to `mode`, so the field changes to its command mode while
// that object still exists.
barcodeModule::~barcodeModule() { drawing->setCommandMode(); }

layoutDesign& barcodeModule::design() const { return *drawing; }

QList<int> barcodeModule::menu() {
    return {9,
            commands::code39,
            commands::code39,
            commands::code39Mod43,
            commands::code128,
            commands::code128A,
            commands::code128B,
            commands::code128C,
            commands::datamatrix,
            commands::qrCode,
            commands::microQRCode};
}

void barcodeModule::startMode() {
    drawing->setMode(mode.get());
    drawing->setMouseHelp();
}

void barcodeModule::setCode39Mode() { setCode39(), startMode(); }
void barcodeModule::setCode39Mod43Mode() { setCode39Mod43(), startMode(); }
void barcodeModule::setCode128Mode() { setCode128(), startMode(); }
void barcodeModule::setCode128AMode() { setCode128A(), startMode(); }
void barcodeModule::setCode128BMode() { setCode128B(), startMode(); }
void barcodeModule::setCode128CMode() { setCode128C(), startMode(); }
void barcodeModule::setDatamatrixMode() { setDatamatrix(), startMode(); }
void barcodeModule::setQrCodeMode() { setQrCode(), startMode(); }
void barcodeModule::setMicroQrCodeMode() { setMicroQrCode(), startMode(); }

// Within the table, as only choose sets `type` and its callers pass 0 to 8 for nine rows.
const barcodeKind& barcodeModule::kind() const { return barcodeKinds()[type]; }
QString barcodeModule::getCode() const { return kind().name; }
QRegularExpression barcodeModule::codeChars() const {
    // Lets the dot in the QR patterns stand for line breaks too.
    return QRegularExpression(kind().characters, QRegularExpression::DotMatchesEverythingOption);
}

bool barcodeModule::getData() {
    data.clear();
    // exec runs an event loop in which the window, and this module with it, may go; `data` is
    // touched afterwards only if it hasn't.
    const QPointer<barcodeModule> alive(this);
    QDialog dialog;
    Ui::dataEntryDialog form;
    form.setupUi(&dialog);
    form.dataEdit->setValidator(new QRegularExpressionValidator(codeChars(), &dialog));
    if (dialog.exec() != QDialog::Accepted || !alive) return false;
    data = form.dataEdit->text();
    return !data.isEmpty();
}

// --- Drawing ---

// Every bar as high as the rectangle. Bars and spaces are rounded one by one; none when one would vanish.
static QList<QRect> drawBars(const QList<float>& widths, const QRect& area) {
    // Database units per unit of width. Since each bar is rounded alone, equal bars stay equal but
    // the sum may miss the area: 1, 1, 1 in 11 units gives 4, 4, 4, one unit too wide.
    const double scale = rectangle::width(area) / std::accumulate(widths.begin(), widths.end(), 0.0);
    QList<QRect> boxes;
    int x = area.left();
    bool isBar = true;
    for (float width : widths) {
        const int w = roundAway(width * scale);
        if (w < 1) return {};
        const int end = saturatedSum(x, w);
        if (isBar) boxes << rectangle::make(x, area.bottom(), end, area.top());
        x = end;
        isBar = !isBar;
    }
    return boxes;
}

// Square modules from the upper left corner on.
static QList<QRect> drawModules(const QImage& image, const QRect& area) {
    // The tighter side decides. Rounding may go past it: 20 by 20 modules in a width of 192 and a
    // height of 300 give 9.6, so 10 units each and 200 in all.
    const int size = roundAway(
        std::min(double(rectangle::height(area)) / image.height(), double(rectangle::width(area)) / image.width()));
    if (size < 1) return {};
    const auto place = [size](int corner, int modules) { return saturate(corner + std::int64_t(modules) * size); };
    QList<QRect> boxes;
    for (int x = 0; x < image.width(); x++)
        for (int y = 0; y < image.height(); y++)
            if (image.pixelIndex(x, y))
                boxes << rectangle::make(place(area.left(), x), place(area.top(), -y - 1), place(area.left(), x + 1),
                                         place(area.top(), -y));
    return boxes;
}

QList<QRect> barcodeModule::boxes(QPoint a, QPoint b) {
    const QRect area = rectangle::between(a, b);
    QList<QRect> drawn;
    bool holds;
    if (kind().bars) {
        // The encoders leave out what they don't know, and the code would say something else.
        const QList<float> bars = kind().bars(data, float(ratio));
        // The bars are decoded again for comparison. The end is enough, because Code 128 C puts a
        // 0 before an odd number of digits: 123 comes back as 0123. A text with the guard
        // character is refused.
        holds = kind().read(bars).endsWith(data) && !(kind().guard && data.contains(QLatin1Char(kind().guard)));
        if (holds) drawn = drawBars(bars, area);
    } else {
        const QImage image = kind().image(data);
        holds = !image.isNull();
        if (holds) drawn = drawModules(image, area);
    }
    if (!holds)
        drawing->showMessage(tr("%1 can not hold this text!").arg(getCode()));
    else if (drawn.isEmpty())
        drawing->showMessage(tr("The area is too small for this barcode!"));
    return drawn;
}

bool barcodeModule::placeBarcode(QPoint a, QPoint b) {
    const QList<QRect> code = boxes(a, b);
    recordLayer(*drawing);
    for (const QRect& box : code) drawing->currentCell->addBox(box, drawing->activeLayer);
    return !code.isEmpty();
}

// True tells only that two points were there: they are used up even when the text can't be drawn.
bool barcodeModule::addBarcode(const QString& text) {
    if (drawing->givenCount() < 2) return false;
    data = text;
    const bool placed = placeBarcode(drawing->given(1), drawing->given(0));
    drawing->clearPoints();
    if (placed) drawing->setModifyAdded();
    return true;
}

// --- Reading ---

namespace {
struct span {
    int from, to;
    bool operator<(const span& other) const { return from < other.from; }
};
}  // namespace

// Where an outline covers a level line.
static void addCovered(const pointArray& outline, int y, std::vector<span>* spans) {
    std::vector<int> crossings;
    // Works on pairs of neighbours, so the outline has to repeat its first point at the end.
    for (qsizetype i = 1; i < outline.size(); i++) {
        const QPoint p = outline[i - 1], q = outline[i];
        // A point on the line counts as below it, so a border that passes through a corner there
        // crosses once, and level edges drop out before the division.
        if ((p.y() <= y) == (q.y() <= y)) continue;
        const double part = (double(y) - p.y()) / (double(q.y()) - p.y());
        crossings.push_back(roundAway(p.x() + part * (double(q.x()) - p.x())));
    }
    std::sort(crossings.begin(), crossings.end());
    for (std::size_t i = 1; i < crossings.size(); i += 2) spans->push_back({crossings[i - 1], crossings[i]});
}

// The bars under a line, from the left. Shapes that touch are one bar; one that the line doesn't enter is none.
static std::vector<span> barsUnder(cell* c, int layer, int left, int right, int y) {
    std::vector<span> covered, bars;
    elementIterator shapes(c, elementIterator::iterateLayer, layer);
    shapes.setRegion(QPoint(left, y), QPoint(right, y), true);
    while (shapes.next()) {
        shapes.toPolygon();
        if (shapes.currentElement->isPolygon()) addCovered(shapes.currentElement->getPoints(), y, &covered);
    }
    std::sort(covered.begin(), covered.end());
    // Sorted by start, a span can only touch the last bar: 0 to 10 and 10 to 20 become 0 to 20.
    for (const span& s : covered) {
        if (!bars.empty() && s.from <= bars.back().to)
            bars.back().to = std::max(bars.back().to, s.to);
        else
            bars.push_back(s);
    }
    // Keeps the bars that begin to the right of the line's start and no later than its end.
    std::erase_if(bars, [&](const span& s) { return s.from <= left || s.from > right; });
    // A bar from 100 under a line that ends at 140 gets 120 as its end.
    if (!bars.empty() && bars.back().to > right)
        bars.back().to = int((std::int64_t(bars.back().from) + right + 1) / 2);  // it goes on behind the line
    return bars;
}

void barcodeModule::readBarcode(QPoint a, QPoint b) {
    data.clear();
    const int y = int((std::int64_t(a.y()) + b.y()) / 2);
    const std::vector<span> found =
        barsUnder(drawing->currentCell, drawing->activeLayer, std::min(a.x(), b.x()), std::max(a.x(), b.x()), y);
    if (found.size() < 3 || !kind().read) return;

    QList<float> widths;
    for (std::size_t i = 0; i < found.size(); i++) {
        if (i) widths << float(double(found[i].from) - found[i - 1].to);
        widths << float(double(found[i].to) - found[i].from);
    }
    // At least 1, since rounding can leave a bar without width and this is a divisor. Widths of
    // 200, 400, 200 become 1, 2, 1.
    const float narrowest = std::max(*std::min_element(widths.begin(), widths.end()), 1.0f);
    for (float& width : widths) width /= narrowest;
    data = kind().read(widths);
    if (!data.isEmpty() && !data.endsWith('!')) return;
    // On a mask it may be mirrored, or stand on its head.
    std::reverse(widths.begin(), widths.end());
    const QString back = kind().read(widths);
    // The backward text is kept if there was none before, or if it doesn't end in '!'.
    if (!back.isEmpty() && (data.isEmpty() || !back.endsWith('!'))) data = back;
}

#include "moc_barcodeModule.cpp"
