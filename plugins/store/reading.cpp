/*
 * Plays stored layouts, sheets, components and netlists back as signals. viewFile::read() hands
 * over one record at a time, and the values of a record have to be taken in the order in which
 * they stand. Layouts go through a layoutReader, which follows placed cells recursively, gives
 * them names in the design and fits their coordinates to the unit of the view that was asked for.
 * Signals such as setProperties or setGlobal name no object, so they must directly follow the one
 * they belong to. Signals go out while a file is still being read, so some may be out before
 * damage is found.
 */
#include "store.h"

#include <QFile>
#include <QSet>

#include <algorithm>
#include <cmath>
#include <stdexcept>

// Views on their way out of their files.

namespace {

// A turn as it was written, and as the program reads it.
struct turn {
    explicit turn(const QString& text) : mirrored(text.startsWith(u'M')) {
        const double any = text.mid(text.indexOf(u'R') + 1).toDouble();
        // The inner steps bring -90 to 270 and 90 to 450, which the outer fmod takes back to 90.
        // Infinity or no number leaves the angle at 0.
        if (std::isfinite(any)) angle = std::fmod(std::fmod(any, 360) + 360, 360);
    }
    QString read() const {
        // Without a mirror the sense of the rotation changes: R90 comes out as R270.000, while
        // MR90 stays MR90.000. Angle 0 is left alone, or it would be written as R360.000.
        const double read = mirrored || angle == 0 ? angle : 360 - angle;
        return (mirrored ? "M" : "") + (read == 0 ? QString() : 'R' + QString::number(read, 'f', 3));
    }
    bool isOrthogonal() const { return std::fmod(angle, 90) == 0; }
    bool isUpright() const { return std::fmod(angle, 180) == 0; }
    // A vector of the parent in the directions of the placed cell. Right angles only.
    QPoint inward(QPoint v) const {
        // The mirror has to come before the quarter turns, each of which takes (x, y) to (y, -x):
        // at 90 degrees (100, 0) becomes (0, -100).
        if (mirrored) v.ry() = -v.y();
        for (int quarter = 0; quarter < angle / 90; quarter++) v = {v.y(), -v.x()};
        return v;
    }

    bool mirrored;
    double angle = 0;  // from 0 on, below 360
};

}  // namespace

// --- Layouts: a cell comes after those that it places. ---

class store::layoutReader {
 public:
    explicit layoutReader(store* s) : from(*s) {}

    // The name of the cell in the design; it is read unless the design has it.
    QString load(const QString& given, const QString& cell, const QString& view, const QString& path = {}) {
        const QString library = from.nameOf(given);
        const QStringList key{library, cell, view};
        if (names.contains(key)) return names[key];
        QString name = cell;
        // When inv is taken, the one from library lib becomes inv_lib, then inv_lib2, inv_lib3 and
        // so on.
        for (int n = 1; taken.contains(name); n++) name = cell + '_' + library + (n > 1 ? QString::number(n) : "");
        // The name is entered before the file is read, so a cell that places itself, even through
        // others, gets its name back instead of being read without end.
        taken.insert(names[key] = name);
        // The answer comes through setCellExists() before emit returns, which takes a direct
        // connection. Clearing the flag first makes no answer a no.
        from.cellExists = false;
        emit from.existCell(name);
        if (from.cellExists) return name;
        // At depth 0 stands the view that was asked for: when that is missing, it ends in an
        // exception, not in this signal.
        if (depth && isMissing(key)) {
            emit from.missingCell(name, library, cell, view);
            return name;
        }
        if (depth > 500) throw std::runtime_error("Cells are placed too deeply.");
        depth++;
        read(from.fileOf(library, path, cell, view), name, key);
        depth--;
        return name;
    }

 private:
    // A placed cell may be in no library yet, or be a drawing of another kind. Views of others are an error.
    bool isMissing(const QStringList& key) const {
        if (from.folderOf(key[0], {}).isEmpty()) return true;
        const QString file = from.fileOf(key[0], {}, key[1], key[2]), kind = viewFile::kind(file);
        // No kind means no file or a file that isn't a view. Only the first counts as missing; the
        // second goes on to read(), which throws.
        return kind.isEmpty() ? !QFile::exists(file) : kind != viewFile::layout;
    }

    void read(const QString& file, const QString& name, const QStringList& origin) {
        // Placed cells set the factor for their own units while this one is being read, so each
        // read puts back what it found.
        const double outerFactor = factor;
        bool begun = false;
        const auto begin = [&] {
            if (std::exchange(begun, true)) return;
            emit from.addCell(name);
            from.tellOrigin(origin);
        };
        viewFile::read(file, {viewFile::layout}, [&](record r) {
            if (r.is("units")) return takeUnits(r);
            begin();
            play(r);
        });
        // A view without shapes has not begun yet, and still becomes an empty cell.
        begin();
        emit from.endCell();
        factor = outerFactor;
    }

    // The view that was asked for sets the unit; cells of others are fitted to it.
    void takeUnits(record& r) {
        const double userunits = r.real(), databaseunits = r.real();
        if (!(userunits > 0 && databaseunits > 0)) throw record::damage();
        if (depth == 1) {
            unit = databaseunits;
            emit from.setUnits(userunits, databaseunits);
        }
        // Without infinity, by which 0 is no number.
        factor = unit > 0 && databaseunits > 0 ? std::min(ratio(databaseunits, unit), 1e100) : 1;
    }

    // Units are decimal fractions: 1e-10 / 1e-9 is a little less than a tenth, and would round halves the wrong way.
    static double ratio(double a, double b) {
        // Dividing the larger by the smaller lets a whole ratio be recognized: 1e-10 to 1e-9
        // becomes 1 / 10. Then 5 is fitted to 0.5 and rounds to 1, where a little less would give
        // 0.
        if (a < b) return 1 / ratio(b, a);
        const double exact = a / b, whole = std::round(exact);
        return std::abs(exact - whole) < 1e-6 ? whole : exact;
    }

    int fit(double v) {
        // Halves go up on both sides of zero, 2.5 to 3 and -2.5 to -2, so a shape rounds alike
        // wherever whole steps move it.
        const double exact = v * factor, fitted = std::floor(exact + 0.5);
        // The flag is set only when something is really rounded, so the message goes out once in a
        // load.
        if (std::abs(exact - fitted) > 1e-6 && !std::exchange(isRounded, true))
            emit from.reportError(tr("Cells with finer units are rounded."), 3, {});
        return int(std::clamp(fitted, -2147483647.0, 2147483647.0));
    }
    QPoint fit(QPoint p) { return {fit(p.x()), fit(p.y())}; }
    QPolygon fit(QPolygon points) {
        for (QPoint& p : points) p = fit(p);
        return points;
    }

    void play(record& r) {
        // Placements have no layer, so they must branch off before two numbers are taken for layer
        // and datatype.
        if (r.is("cell")) return reference(r, false);
        if (r.is("array") || r.is("lattice")) return reference(r, true);
        if (r.is("node")) return;
        const int layer = r.number(), datatype = r.number();
        if (r.is("box")) {
            // Corners are fitted, not sizes, so that neighbours still touch: at factor 0.1, boxes
            // from 0 to 15 and from 15 to 30 become 0 to 2 and 2 to 3.
            const QPoint lower = fit(r.point()), upper = fit(r.point());
            box(lower, upper, layer, datatype);
        } else if (r.is("polygon")) {
            emit from.addPolygon(fit(r.points()), layer, datatype);
        } else if (r.is("path")) {
            // C++ leaves the order of arguments open, so values are read into variables first and
            // at most one is read inside the call.
            const QPolygon points = fit(r.points());
            const int width = fit(r.number());
            emit from.addPath(points, layer, datatype, width, r.number(), 0, 0);
        } else if (r.is("text")) {
            const QString text = r.text();
            const QPoint p = fit(r.point());
            const int presentation = r.number();
            const QString trans = turn(r.text()).read();
            emit from.addText(text, p, fit(r.number()), layer, datatype, presentation, trans);
        } else {
            return;
        }
        tellProperties(r.text());
    }

    void tellProperties(const QString& properties) {
        if (!properties.isEmpty()) emit from.setProperties(properties);
    }

    // One of more than half the plane has no width that fits into 32 bits.
    void box(QPoint lower, QPoint upper, int layer, int datatype) {
        // Int would overflow here: from -2000000000 to 2000000000 the width is 4000000000, which
        // fails the check, and the corners go out as a polygon.
        const qint64 width = qint64(upper.x()) - lower.x(), height = qint64(upper.y()) - lower.y();
        if (int(width) == width && int(height) == height)
            emit from.addBox(lower.x(), lower.y(), int(width), int(height), layer, datatype);
        else
            emit from.addPolygon({{lower, {upper.x(), lower.y()}, upper, {lower.x(), upper.y()}}}, layer, datatype);
    }

    void reference(record& r, bool isArray) {
        const QString library = r.text(), cell = r.text(), view = r.text();
        // Not fitted yet, because array() adds its steps to the exact point before it rounds.
        const QPoint p = r.point();
        const turn t(r.text());
        const QString device = r.text();
        if (!r.texts().isEmpty()) from.tellParameters(cell);
        r.texts();
        const QString name = load(library, cell, view);
        if (isArray) return array(r, name, p, t, device);
        emit from.addCellRef(name, fit(p), t.read(), device);
        for (int i = 0; i < 2; i++) r.texts();  // pins and nets
        tellProperties(r.text());
    }

    // The signal of an array has steps along the axes of the placed cell only; others come after it. Where an array
    // becomes several, one of them is the device.
    void array(record& r, const QString& name, QPoint p, const turn& t, const QString& device) {
        const bool isLattice = r.is("lattice");
        const QPoint columnStep = isLattice ? r.point() : QPoint(r.number(), 0);
        const QPoint rowStep = isLattice ? r.point() : QPoint(0, r.number());
        const int columns = r.number(), rows = r.number();
        const QString properties = r.text();
        const int nx = period(columnStep, columns), ny = period(rowStep, rows);
        // Counted over the whole load, and in double, as the product of two ints could overflow.
        // An array that stays in one piece adds 0.
        copies += std::max(double(nx) * ny - 1, 0.0);
        if (copies > mostCopies) throw std::runtime_error("An array is too large to be fitted to other units.");
        const bool followsAxes = t.isOrthogonal() && !isLattice;
        const QPoint right = distance(columnStep, nx, rowStep, 0), upward = distance(columnStep, 0, rowStep, ny);
        // Along the axes right has only an x and upward only a y, so the sum holds both: (100, 0)
        // and (0, 200) give (100, 200), which an angle of 90 turns into (200, -100).
        const QPoint spacing = followsAxes ? t.inward(right + upward) : QPoint();
        for (int i = 0; i < nx; i++) {
            for (int j = 0; j < ny; j++) {
                const QPoint first = distance(columnStep, i, rowStep, j, p);
                const QString owner = i || j ? QString() : device;
                // Of 5 columns dealt to 2 arrays, the first gets (5 - 1 - 0) / 2 + 1 = 3 and the
                // second (5 - 1 - 1) / 2 + 1 = 2.
                int across = (columns - 1 - i) / nx + 1, up = (rows - 1 - j) / ny + 1;
                if (t.isOrthogonal() && !t.isUpright()) std::swap(across, up);
                emit from.addCellRefArray(name, first, spacing.x(), spacing.y(), across, up, t.read(), owner);
                if (!followsAxes) emit from.setSteps(right, upward);
                tellProperties(properties);
            }
        }
    }

    // The sum is formed in double and rounded once, so the errors of single steps don't add up and
    // large arrays don't overflow.
    QPoint distance(QPoint columnStep, int i, QPoint rowStep, int j, QPoint from = {}) {
        return {fit(from.x() + double(i) * columnStep.x() + double(j) * rowStep.x()),
                fit(from.y() + double(i) * columnStep.y() + double(j) * rowStep.y())};
    }

    // One whose steps aren't whole any more is dealt out to several, so that its columns don't drift from their
    // places: to as many as there are columns until the distance is whole again.
    int period(QPoint step, int count) const {
        const auto error = [&](int length, int n) {
            const double distance = double(length) * n * factor;
            return std::abs(distance - std::round(distance));
        };
        // The error at the far end of the longest array. For 5 columns with step 25 at factor 0.1,
        // n = 1 gives 0.5 * 4 = 2, but n = 2 gives a whole distance of 5: two arrays, with columns
        // at 0, 5, 10 and at 3, 8.
        const auto drift = [&](int n) { return std::max(error(step.x(), n), error(step.y(), n)) * ((count - 1) / n); };
        // At n = count each column stands alone and has no step that could drift, so the search
        // ends there at the latest. A count of 0 or 1 gives 1.
        int n = 1;
        while (n < count && n <= mostCopies && drift(n) > 0.01) n++;
        return n;
    }

    static constexpr double mostCopies = 1e7;  // so that a small file can't fill the memory

    store& from;
    QHash<QStringList, QString> names;  // of the cells, by library, cell and view
    QSet<QString> taken;
    int depth = 0;
    // While unit is 0, because the view that was asked for has told none, nothing is scaled.
    double unit = 0, factor = 1;
    double copies = 0;  // that arrays have become more than one of
    bool isRounded = false;
};

// Library, cell and view have the numbers 1, 3 and 4.
void store::tellOrigin(const QStringList& names) {
    for (int i = 0; i < 3; i++) emit addCellNumData(i ? i + 2 : 1, names[i]);
}

void store::tellParameters(const QString& cell) { emit reportError(tr("Parameters of a cell are ignored."), 1, cell); }

// Each call gets a reader of its own, so names, unit and the count of copies start afresh.
void store::loadRazive(QString library, QString cell, QString view, QString path) {
    layoutReader(this).load(library, cell, view, path);
}

QString store::loadDeviceCell(QString library, QString cell, QString view, QString path, QStringList names,
                              QStringList) {
    if (!names.isEmpty()) tellParameters(cell);
    return layoutReader(this).load(library, cell, view, path);
}

// --- Sheets ---

static QString componentName(const QString& cell, const QString& view) {
    return view == u"symbol" || view == u"MaskwerkComponent" ? cell : view + '@' + cell;
}

void store::loadSchematic(QString library, QString cell, QString view, QString path) {
    tellOrigin({library, cell, view});
    // Ports give their node by number, so its record has to come before them; an unknown number
    // gives an empty name.
    QHash<int, QString> nodes;
    viewFile::read(fileOf(library, path, cell, view), {viewFile::sheet}, [&](record r) {
        if (r.is("node")) {
            const int number = r.number();
            nodes[number] = r.text();
        } else if (r.is("wire")) {
            emit addWire(r.points());
        } else if (r.is("wireLabel")) {
            const QString name = r.text();
            const QPoint p = r.point();
            emit addWireLabel(p, name, r.point());
        } else if (r.is("ground")) {
            emit addGround(r.point());
        } else if (r.is("port")) {
            const QString name = nodes.value(r.number());
            emit addPort(r.point(), name);
            emit setGlobal(r.flag());
        } else if (r.is("placement")) {
            const QString from = nameOf(r.text()), master = r.text(), as = r.text(), device = r.text();
            const QPoint p = r.point();
            emit addPlacement(componentName(master, as), as == u"MaskwerkComponent" ? from : from + ".oa", p,
                              turn(r.text()).read());
            if (device != u"unnamed") emit setDataString("devicename", device);  // so one without a name was written
        } else if (r.is("data")) {
            const QString name = r.text();
            emit setDataString(name, r.text());
        } else if (r.is("point")) {
            const int kind = r.text() == u"labelOffset" ? 1 : 0;
            emit setDataPoint(kind, r.point());
        } else if (r.is("text")) {
            const QPoint p = r.point();
            const QString color = r.text();
            emit addText(p, color, r.text());
        } else if (r.is("polyline") || r.is("polygon")) {
            const bool open = r.is("polyline");
            const QPolygon points = r.points();
            open ? emit addPolyline(points, r.text()) : emit addPolygon(points, r.text());
        } else if (r.is("rect") || r.is("circle")) {
            const bool angular = r.is("rect");
            const QPoint p1 = r.point(), p2 = r.point();
            angular ? emit addRect(p1, p2, r.text()) : emit addCircle(p1, p2, r.text());
        }
    });
}

// --- Components: what the program has stored of one tells everything, its symbol included. ---

void store::loadComponent(QString name, QString library) {
    // Stored data goes before the symbol view. When it exists but can't be read, that is an error,
    // not a reason to fall back.
    if (QFile data(componentFile(library, name)); data.exists()) {
        if (!viewFile::openToRead(&data)) throw std::runtime_error("Can't read " + data.fileName().toStdString());
        emit compData(QString::fromUtf8(data.readAll()), 0);
        return;
    }
    viewFile::read(symbolFile(library, name), {viewFile::symbol}, [&](record r) {
        if (r.is("port")) {
            const QPoint p = r.point();
            emit compPort(p, r.text());
        } else if (r.is("globalPort")) {
            emit compPort({}, r.text());
            emit compSetGlobal(true);
        } else if (r.is("pinShape")) {
            const QPolygon points = r.points();
            // The shape is drawn, and its port sits in the middle of the bounding rectangle:
            // corners (0, 0) and (10, 20) give (5, 10).
            emit compPolygon(points, "pinColor");
            emit compPort(points.boundingRect().center(), r.text());
        } else if (r.is("text")) {
            const QPoint p = r.point();
            const QString color = r.text();
            emit compText(p, color, r.text());
        } else if (r.is("polyline") || r.is("polygon")) {
            const bool open = r.is("polyline");
            const QPolygon points = r.points();
            open ? emit compPolyline(points, r.text()) : emit compPolygon(points, r.text());
        } else if (r.is("rect") || r.is("circle")) {
            const bool angular = r.is("rect");
            const QPoint p1 = r.point(), p2 = r.point();
            QString color = r.text();
            if (color.startsWith("instanceLayer:")) color = "instanceColor";
            angular ? emit compRect(p1, p2, color) : emit compCircle(p1, p2, color);
        } else if (r.is("label")) {
            emit compData(r.text(), 4);
            emit compOffset(r.point());
        }
    });
}

// --- Netlists: of a layout the nets are named at the pins, of a sheet they are numbered. Number 0 is ground. ---

void store::loadCellNetlist(QString library, QString cell, QString view) {
    const QString file = fileOf(library, {}, cell, view);
    const bool isLayout = viewFile::kind(file) == viewFile::layout;
    int count = 0;
    QHash<QString, int> numbers;
    QString device, master;
    QStringList pins, names, values;
    QList<int> nodes;
    // Tells the device gathered so far, if it has a name. The lists are emptied in either case, so
    // that nothing passes to the next device.
    const auto finish = [&] {
        if (!device.isEmpty()) emit netlistAddDevice(device, master, pins, nodes, names, values);
        device.clear();
        for (QStringList* list : {&pins, &names, &values}) list->clear();
        nodes.clear();
    };
    viewFile::read(file, {viewFile::sheet, viewFile::layout}, [&](record r) {
        if (r.is("node")) {
            int number = r.number();
            const QString name = r.text();
            // Nets of a layout get 1, 2, 3 in the order of their records; a sheet keeps the stored
            // numbers.
            if (isLayout) number = name == u"0" || name == u"Node_0" ? 0 : ++count;  // older files have the second name
            numbers[name] = number;
            emit netlistAddNode(name, number, r.number() > 0);
        } else if (r.is("cell")) {
            // Values without use are still taken, each by the method for its kind, since a point
            // fills two places and a list one.
            r.text();
            master = r.text();
            r.text();
            r.point();
            r.text();
            device = r.text();
            names = r.texts();
            values = r.texts();
            pins = r.texts();
            // A net without a node record before this one gets -1, so each net still has its
            // number.
            for (const QString& net : r.texts()) nodes += numbers.value(net, -1);
            finish();
        } else if (r.is("placement")) {
            // In a sheet, data and pins follow their placement as records of their own, so a
            // device is complete only at the next placement or at the end.
            finish();
            r.text();
            master = r.text();
            r.text();
            device = r.text();
        } else if (r.is("data")) {
            names += r.text();
            values += r.text();
        } else if (r.is("pin")) {
            nodes += r.number();
            pins += r.text();
        }
    });
    // The last device of a sheet has no placement after it. After a layout the name is already
    // cleared, and nothing is told.
    finish();
}
