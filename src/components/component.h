#pragma once

#include "database/componentParameter.h"

#include <QHash>
#include <QList>
#include <QMap>
#include <QPoint>
#include <QReadWriteLock>
#include <QRect>
#include <QStringList>

#include <memory>
#include <optional>
#include <utility>
#include <vector>

class QPainter;
class cell;
class componentPlacement;
class raziveImagePainter;
class sheet;
class strans;
class symbol;
struct netListChars;

// How a component stands to what its library has of it.
struct componentOrigin {
    // Partial: the library has more of it than could be read, so it must not be stored there. Damaged: it can't be read
    // there any more, and is here as it was.
    enum reading { whole, partial, damaged };

    // What its library had when it was read or saved here.
    struct {
        size_t state = 0;       // 0 for nothing
        QString file;           // the state of its file at that time
        QString name, library;  // that it had there
    } known;
    reading found = whole;
    QString formerLibrary;    // of one that was given up
    QString folder;           // of the file that a block came with, also where it was copied since
    bool isOfOthers = false;  // who have changed it there: a block of a schematic that is the same hasn't followed yet
    bool isNewer = false;     // than its library has it, until its schematic is saved
};

// An entry of a component library: what every placed one of its kind takes its symbol, label, parameters, netlist texts
// and layout from. Name and library together identify it. The registry keeps its components to the end of the program,
// so that placements may point to them.
//
// Canvases and workers of all windows read components at any time. Whoever writes fields of one that others may know
// holds the lock for writing. The members lock for themselves; they must not be called under it.
class component {
 public:
    component() = default;
    component(QString name, QString library, QString text);  // from a block of a library file; enters the registry

    static QReadWriteLock lock;

    QString getName() const;
    QString getLibrary() const;
    QString getHome() const;        // its library, of one that was given up the one that it was in
    void setName(QString newName);  // these three keep the registry in step and touch no file
    void setLibrary(QString newLibrary);
    void setNameLibrary(QString newName, QString newLibrary);

    void setSymbol(sheet* source);
    std::shared_ptr<symbol> getSymbol() const;  // a symbol that is replaced lives until nobody paints it any more
    void paint(raziveImagePainter* painter) const;
    void paintHighlighted(QPainter* painter, const strans& t) const;
    QRect getSymbolSize() const;
    QStringList getPortnames() const;
    QPoint getDefaultOffset(double angle) const;  // of a label
    QList<componentParameter> getParameters() const;
    bool existParameter(const QString& wantedName) const;

    // The block of a library file. Reading keeps what the text does not name, and the name; it is false when a part of
    // the text has no end.
    QString writeComponent() const;
    QString writeParameter() const;
    bool readComponent(const QString& text);
    void readParameter(const QString& text, bool clear);

    QString getLibraryPath() const;  // the folder of the library; empty without a file
    QString getLibraryBase() const;  // files name it by that
    QString textForLibrary() const;  // with what its sheet says for formats that the user has no texts for
    // False when the library file isn't there or could not be written; the reason is one that the user should know.
    bool saveToLib(QString* reason = nullptr) const;
    // Leaves the line in its place, which tells where the component is now.
    bool removeFromLib(QString* reason = nullptr, const QByteArray& renamed = {}) const;
    std::optional<component> stored() const;  // as its library has it now; none when that lacks it
    void remember();                          // that this is known here
    bool refresh();                           // by what others have changed there since; false: none
    bool isPartial() const { return origin.found == componentOrigin::partial; }
    bool isChangedHere() const;  // and not stored
    bool isRenamedHere() const;  // or moved; its library has it as it was. Under the lock.
    size_t state() const;        // another one after any change but one of its sheet
    // How the file of a component is now: another text after each save of it. Empty when nobody can tell.
    static QString fileState(const QString& name, const QString& library);
    // By others, as the state of its file tells. `files` keeps those of libraries: each is looked at once.
    bool mayHaveChanged(QHash<QString, QString>* files) const;

    // That it runs where its library is the user's: the files of its layout rules and callbacks.
    QStringList macros() const;
    void removeMacros(const QStringList& files);

    // Texts name values by $ and the parameter's name. In which order the values go there: longer names first, and of
    // equally long ones those of the component, the last one first; then those that only a device has. A value may name
    // the ones behind it.
    static std::vector<int> fillingOrder(const component* c, const QList<componentParameter>& values);

    // Labels name the values of a placement.
    static QString parseParameter(QString text, const componentPlacement* placement);
    QString processLabel(const componentPlacement* placement) const;
    QList<std::pair<QPoint, QString>> shownLabel(const componentPlacement* placement) const;   // lines, from the origin
    void paintLabels(raziveImagePainter* painter, const componentPlacement* placement) const;  // at the origin
    void toRazive(cell* target, const componentPlacement* placement) const;

    // What a device of this component puts into a netlist of a format, and the model that the device needs. Pin and
    // condition commands stay in the texts, for the netlist that they go to.
    QString getNetlist(const QString& format, netListChars chars, const QList<componentParameter>& values,
                       const QString& devicename) const;
    QString getModel(const QString& format, netListChars chars, const QList<componentParameter>& values,
                     const QString& devicename) const;
    QString processParameter(QString text, netListChars chars, const QList<componentParameter>& values,
                             const QString& devicename) const;
    QString spiceLetters() const;                       // that its device names may begin with: DX for "$spicename(DX)"
    bool lacksPins() const;                             // missing or damaged: they may come back
    bool hasNetlist(const QString& format = {}) const;  // in any format, where none is given
    bool definesCircuits(const QString& format) const;  // in its model, unless it is a sheet without values
    bool isOfSheet() const;                             // that gives it its texts
    // Those that the user has written stay. Under the lock.
    void takeSheetTexts(const QMap<QString, QString>& ofDevices, const QMap<QString, QString>& ofModels);

    std::shared_ptr<symbol> schematicSymbol;  // copies share it; nobody changes it any more
    QString description;
    QString label;   // template of the text beside a placed component
    QString prefix;  // of device names
    QString razive;  // rules that find the layout cell
    QList<componentParameter> parameters;
    QMap<QString, QString> renamedParameters;  // to their present names: values of devices go there
    QMap<double, QPoint> labelOffsets;         // by angle; mirrored placements look 360 degrees lower
    QMap<QString, QString> netlists;           // templates by format
    QMap<QString, QString> models;
    // Of a component that stands for a sheet, and in no file: the models that its devices need by format, and the
    // components of the sheets among them.
    QMap<QString, QStringList> innerModels;
    QList<const component*> innerSheets;
    QMap<QString, QString> sheetNetlists, sheetModels;  // for formats that it has no texts of its own for
    QString extractionMethod, extractionParameter, extractionDeviceParameter;
    // Of its OpenAccess cell, that it has its netlist texts from, or "library|cell|view"; empty for texts of its own.
    QString schematicView;
    QStringList ownFormats;  // whose texts the user has written, of a component that has the others from its cell
    QString name;
    QString library;  // as the registry lists it
    componentOrigin origin;
    int edition = 0;  // another one after each OK of its editor: macros draw the cells of its devices anew

 private:
    bool read(const QString& text);
    void showDamage(bool damaged);
    void addParameters(const QString& text);
    QString getText(const QMap<QString, QString>& own, const QMap<QString, QString>& ofSheet,
                    const QString& format) const;
    QStringList labelLines(const componentPlacement* placement, bool evaluated) const;
};
