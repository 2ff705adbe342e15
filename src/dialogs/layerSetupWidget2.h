#pragma once

#include "layers/layer.h"
#include "ui_layerSetupWidget.h"

#include <QColor>
#include <QList>
#include <QWidget>

// One layer in the list of the layer manager: a working copy of its record. The widgets hold state, name and file
// layer, the members hold what the manager's edit page shows.
class layerSetupWidget2 : public QWidget, public Ui::layerSetupWidget {
    Q_OBJECT

 public:
    layerSetupWidget2(QWidget* parent, int layer);

    void setup();  // loads the record
    void save();   // what the user has changed; a disabled layer loses its technology role
    const layer& before() const { return shown; }
    layer after() const;

    QString getName() const { return layerName->text(); }
    void setName(const QString& name) { layerName->setText(name); }
    int getMapLayer() const { return mapLayer->value(); }
    int getMapDatatype() const { return mapDatatype->value(); }
    void setMapping(int layer, int datatype);
    int getTypeParameter(int index) const { return typeParameters.value(index, -1); }
    int setTypeParameter(int index, int value);  // the list grows as needed; returns the value

    const int layerIndex;
    int style = 0;
    int level3d = 0;
    int thickness3d = 0;
    int type = 0;
    QList<int> typeParameters;
    QString shortkey;
    QColor color;

 public slots:
    void setEnabled();  // the fields follow the enable box
    void setEnabled(bool on);
    void trigEnter();

 signals:
    void entered(int layer);  // the user went into the name field

 protected:
    bool eventFilter(QObject* object, QEvent* e) override;

 private:
    void writeTo(layer* l) const;

    layer shown;  // the record when it was loaded
};
