#pragma once

#include <QList>
#include <QPen>
#include <QString>

#include <mutex>

class QBrush;

// Who has named a layer. A user's macros, technologies and dialogs do it for him.
enum class namer { nobody, file, user };

// The technology role of a layer.
enum class layerTypesType : int { none = 0, via = 1, conductor = 2 };

// One drawing layer: how it looks, whether it is shown and editable, where it lies in the 3D view, which GDSII and
// OASIS layer feeds it, and its technology role. A plain value; the table of all layers is layers::num. All lengths are
// database units.
class layer {
 public:
    // Layers are copied for pictures, and set by readers and macros on their threads: everything that can run beside
    // another thread uses the functions, which take turns.
    QString name = QStringLiteral("???");
    QPen pen{QColor(255, 0, 0)};  // its colour is the layer's colour
    int style = 0;                // fill style, see getBrush()
    bool visible = true;          // drawn and selectable
    bool enabled = true;          // in use
    bool locked = false;          // selection skips it, and it can't become the active layer
    int level3d = 0;
    int thickness3d = 0;  // 0: no part of the 3D setup
    QString shortkey;     // modifier names and a key name joined by "+"
    // The GDSII/OASIS layer of this layer; the table starts with the layer's own number. Set by mapTo(), but for files.
    int mapToLayer = 0;
    int mapToDatatype = -1;  // negative: every datatype of mapToLayer
    layerTypesType type = layerTypesType::none;
    // Via: level (-2 marks the global via), width, distance to the upper and to the lower conductor, spacing, shape
    // (0 square, 1 square/round, 2 round). Conductor: level, width, spacing.
    QList<int> typeParameters;

    QString getName() const;
    void setName(QString text);
    layer copy() const;  // also while another thread names it
    void become(const layer& other);
    static std::unique_lock<std::recursive_mutex> hold();  // nobody does so as long as this is kept

    namer namedBy = namer::nobody;
    // By which the drawings of a design find it again, whatever it is called by then. What has one was chosen by them.
    // "#3": there lies what was copied from the layer 3 of another design, which has no name.
    QString inDrawings;
    // What has been said of the layer: in a copy of a design's table by the files of that, else since others know of
    // it.
    bool isNamed = false, isPainted = false, isMapped = false;
    bool isMappedByName = false;  // the user has named it in a mask, and it has its number from there

    void mapTo(int fileLayer, int datatype);
    void setColor(int red, int green, int blue);  // the low 8 bits of each
    int red() const { return pen.color().red(); }
    int green() const { return pen.color().green(); }
    int blue() const { return pen.color().blue(); }
    void setStyle(int number) { style = number; }
    int getStyle() const { return style; }
    QString getShortkey() const;
    void setShortkey(const QString& keys);

    bool isEnabled() const { return enabled; }
    void enable() {
        enabled = visible = true;
        locked = false;
    }
    void disable() { enabled = visible = false; }
    void set3dView(int level, int thickness);

    int getType() const;  // 1 via, 2 conductor, else 0
    // Both replace the parameters by the defaults of the type.
    void setType(layerTypesType newType);
    void setType(int newType);
    int getTypeParameter(int index) const;        // -1 for a parameter that the type lacks
    void setTypeParameter(int index, int value);  // such a parameter changes nothing

    Qt::KeyboardModifiers getShortkeyModifiers() const;
    int getShortkeyKey() const;

    // The brush of a fill style, 0 to 39, without colour; any other number fills nothing. GUI or painting threads only
    // after the application object exists.
    static QBrush getBrush(int style);
    static constexpr int styles = 40;

    bool operator==(const layer&) const = default;
};
