#pragma once

#include "database/componentParameter.h"
#include "schematic/elementName.h"
#include "schematic/pointElement.h"

#include <QList>

#include <memory>

class component;
class symbol;
struct netListChars;

// A component placed on a sheet: a device of the netlist. The registry owns the component; symbol, label and layout
// come from there, the values from here.
//
// Two names stand for fields instead of parameters: "devicename" and "cellname".
class componentPlacement : public pointElement {
 public:
    componentPlacement() = default;
    componentPlacement(component* c, QPoint p, const strans& t);
    componentPlacement(const QString& name, const QString& library, QPoint p, const strans& t);
    componentPlacement(const QString& attributes, const QString& content);  // from a record of a sheet
    std::unique_ptr<sElement> copy() const override;

    schematicKind getKind() const override { return schematicKind::device; }
    using sElement::paint;
    void paint(raziveImagePainter* painter) const override;
    void paintHighlighted(QPainter* painter, const strans& t) const override;
    strans turned(strans view) const;  // a view of the point as a view of the symbol
    QPoint onSheet(QPoint p) const;    // where a point of the symbol lies

    void map(const strans& t) override;
    double pointDistance(QPoint p) const override;
    pointArray getPoints() const override { return {point, labelOffset}; }
    pointArray getSnapPoints() const override;
    strans getTrans() const override { return trans; }
    bool wirePoint(QPoint p) override;
    bool snapWire(QPoint* p, double* best) const override;
    bool snapBus(QPoint* p, double* best) const override;

    int getServices() const override {
        return elementService::editParameter | elementService::moveLabel | elementService::move |
               elementService::changeComponent | elementService::componentInfo;
    }
    void setLabelOffset(QPoint p) override { labelOffset = p; }
    void moveLabel(QPoint offset) override { labelOffset += offset; }
    QPoint usualLabelOffset() const;  // that the component has for new placements
    bool isMissing() const;           // no open library has its component: a placeholder stands for it
    bool findMissing();               // whether one has it now; also for a component that was given up
    void replaceMissing(component* found);
    void loseComponent();                   // to the placeholder
    void keepPins(const QString& records);  // of a symbol, for as long as the component lacks them
    QString getPins() const;                // such records
    void takeParameters();                  // that the component has now; the values stay
    QString prefix() const;                 // of its name
    void cleanCellnames() override { cellname = QStringLiteral(""); }

    void addParameter(const QString& name, const QString& value) override;  // a new text when there is none
    void setParameter(const QString& name, const QString& value) override;  // never a new one
    void addParameter(int index, const QString& value);                     // -1 is the device name
    QString getParameter(const QString& name) const override;
    int getIntParameter(const QString& name) const override;        // -1 without an integer of that name
    double getDoubleParameter(const QString& name) const override;  // 0 without a number of that name
    int findParameter(const QString& name) const;                   // -1 for the device name, -2 for none
    bool existParameter(const QString& name) const;
    QString spelledParameter(const QString& name) const;  // "value" for "Value", where it has only that one
    componentParameter getComponentParameter(const QString& name) const;
    QList<componentParameter> getParsedParameter() const;  // as texts, with their expressions evaluated
    QString getParameter() const;                          // all of them as name=value
    void clearCache();

    std::shared_ptr<symbol> getSymbol() const;  // of the component, null without one; or with the pins that it lacks
    // The texts of the component; with another name for the device, where one is given.
    QString getNetlist(const QString& format, const netListChars& chars, const QString& name = {}) const;
    QString getModel(const QString& format, const netListChars& chars, const QString& name = {}) const;

    QString write() const override;
    void toRazive(cell* c, QSet<QPoint>*, QSet<QPoint>*) const override;

    static const QString pinPlaces;  // the name of such records among the values of a device

    component* comp = nullptr;  // null only after an empty record
    strans trans;               // magnification, angle and mirror flag count; the place is the point
    QPoint labelOffset;         // of the label from the point; not turned with the symbol
    QString cellname;           // of the layout cell that belongs to it
    elementName devicename;
    QList<componentParameter> parameters;  // the component's, in its order, then those that only this one has

    // Which device it is: other states of its sheet have it, too, whatever its name is there.
    quint64 identity = another();
    void becomeAnother() { identity = another(); }

 private:
    static quint64 another();
    void bind(component* c);
    void bindPlaced(const QString& name, const QString& library);
    void bindMissing(const QString& name, const QString& library);  // a placeholder that remembers what it stands for
    bool snap(QPoint* p, double* best, bool busPorts) const;
    bool showsKeptPins() const;
    const componentParameter* find(const QString& name, int type = -1) const;
    void takeValues(const QList<componentParameter>& values);  // of a record, or from before the component changed

    std::shared_ptr<symbol> keptPins;  // with what is known of the component's picture
};

// Whether a layout that follows the schematic has to look at a device again: another component, name, place, value
// or cell.
bool operator!=(const componentPlacement& a, const componentPlacement& b);
