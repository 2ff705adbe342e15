#pragma once

#include <QHash>
#include <QList>
#include <QObject>
#include <QString>
#include <QStringList>

// Reads the layer settings of other tools into the layer table. A file that can't be read changes nothing.
class tolvaneTech : public QObject {
    Q_OBJECT
 public:
    static void kload(QString fileName);  // XML layer properties (".lyp")
    static void load(QString fileName);   // a technology file in lists with parentheses

    void process();                         // resets the layer table, then applies fileText
    void process(QList<QStringList> vias);  // lower conductor, via, upper conductor: stacks them and numbers the levels
    int toDatabaseunits(QString value);

    QString fileText;
    double databaseunitsPerUnit = 1;
    QStringList layerStack;            // conductors and vias from the bottom to the top
    QHash<QString, int> layerNumbers;  // by name

 private:
    void entry(const QString& section, const QStringList& values, QList<QStringList>* vias);
    void nameLayer(const QString& name, int number);
    void via(const QStringList& values);
    void spacing(const QStringList& values);
    void enclosure(const QStringList& values);
};
