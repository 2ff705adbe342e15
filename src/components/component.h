#pragma once

#include "components/componentParameter.h"

#include <QList>
#include <QMap>
#include <QPoint>
#include <QRect>
#include <QStringList>

#include <algorithm>
#include <memory>

class QPainter;
class cell;
class componentPlacement;
class raziveImagePainter;
class sheet;
class strans;
class symbol;
struct netListChars;

// An entry of a component library: what every placed one of its kind takes its symbol, label, parameters, netlist texts
// and layout from. Name and library together identify it. The registry keeps its components to the end of the program,
// so that placements may point to them.
class component {
 public:
    component() = default;
    component(QString name, QString library, QString text);  // from a block of a library file; enters the registry

    QString getName() const { return name; }
    QString getLibrary() const { return library; }
    void setName(QString newName);  // these three keep the registry in step and touch no file
    void setLibrary(QString newLibrary);
    void setNameLibrary(QString newName, QString newLibrary);

    void setSymbol(sheet* source);
    void paint(raziveImagePainter* painter);
    void paintHighlighted(QPainter* painter, strans transformation);
    QRect getSymbolSize();
    QStringList getPortnames();
    QPoint getDefaultOffset(double angle) const { return labelOffsets.value(angle); }
    bool existParameter(QString wantedName) const {
        return std::any_of(parameters.begin(), parameters.end(), [&](const auto& p) { return p.name == wantedName; });
    }

    // The block of a library file.
    QString writeComponent();
    QString writeParameter();
    void readComponent(QString text);
    void readParameter(QString text, bool clear);

    QString getLibraryPath();  // the folder of the library
    QString getLibraryBase();
    bool saveToLib();  // false when the file could not be written
    bool removeFromLib();

    QString parseParameter(QString text, componentPlacement* placement);
    QString processLabel(componentPlacement* placement);
    void paintLabels(raziveImagePainter* painter, componentPlacement* placement);
    void toRazive(cell* target, componentPlacement* placement);

    // What a device of this component puts into a netlist of a format, and the model that the device needs. Pin and
    // condition commands stay in the texts, for the netlist that they go to.
    QString getNetlist(const QString& format, netListChars chars, const QList<componentParameter>& values,
                       const QString& devicename) const;
    QString getModel(const QString& format, netListChars chars, const QList<componentParameter>& values,
                     const QString& devicename) const;
    QString processParameter(QString text, netListChars chars, const QList<componentParameter>& values,
                             const QString& devicename) const;

    std::shared_ptr<symbol> schematicSymbol;  // copies share it
    QString description;
    QString label;   // template of the text beside a placed component
    QString prefix;  // of device names
    QString razive;  // rules that find the layout cell
    QList<componentParameter> parameters;
    QMap<double, QPoint> labelOffsets;  // by angle; mirrored placements look 360 degrees lower
    QMap<QString, QString> netlists;    // templates by format
    QMap<QString, QString> models;
    QString extractionMethod, extractionParameter, extractionDeviceParameter;
    QString name;
    QString library;  // as the registry lists it
};
