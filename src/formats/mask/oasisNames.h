#pragma once

#include "database/elementList.h"
#include "geometry/propertyItem.h"

#include <QHash>
#include <QString>

#include <cstdint>
#include <vector>

class cell;
class element;
class errorreport;
class oasisInput;

// The name of the properties that GDSII has, too. Their values are a number and a text.
inline const QString gdsProperty = QStringLiteral("S_GDS_PROPERTY");
// Makes a numbered property of both values, which have this name.
bool joinGdsProperty(propertyItem* number, const propertyItem& text);

// A name in a record: the text itself, or the number under which a table holds it. The table may follow later.
struct oasisName {
    QString text;
    std::int64_t number = -1;  // -1: the text is known
};

// One of the tables of names. A file numbers all of its records or none.
class oasisTable {
 public:
    void read(oasisInput& in, bool numbered);
    oasisName find(quint64 number) const;

 private:
    QHash<quint64, QString> names;
    quint64 next = 0;
};

// The name tables of a file, and who still waits for a name from them. Numbers that the file never explains end as
// names of their own.
class oasisNames {
 public:
    oasisTable cells, texts, propertyNames, propertyTexts;

    void await(cell* c, const oasisName& name) { waitingCells.push_back({c, name.number}); }
    void await(element* text, const oasisName& name) { waitingTexts.push_back({text, name.number}); }
    void awaitCell(element* reference, const oasisName& name) { waitingReferences.push_back({reference, name.number}); }
    // Property `index` of `count` elements from a node on, which share their list.
    void awaitProperty(elementList* first, std::int64_t count, qsizetype index, const oasisName& name,
                       const oasisName& value);

    // Once the file has been read.
    QString property(const oasisName& name) const;
    QString propertyText(const oasisName& name) const;

    void resolve(errorreport& report);  // when the file has been read

 private:
    template <typename what>
    struct waiting {
        what* one;
        std::int64_t number;
    };
    struct waitingProperty {
        elementList* first;
        std::int64_t count;
        qsizetype index;
        std::int64_t name, value;
    };

    void complete(const waitingProperty& p) const;

    std::vector<waiting<cell>> waitingCells;
    std::vector<waiting<element>> waitingTexts, waitingReferences;
    std::vector<waitingProperty> waitingProperties;
};
