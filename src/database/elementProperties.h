/*
 * Keeps a list of properties behind one shared pointer that is null until something is written.
 * Reading goes through list(), which is const and leaves the sharing alone. Writing goes through
 * edit(), which sets a mark and makes sure that the block belongs to this object only.
 */
#pragma once

#include "database/changeMarks.h"
#include "geometry/propertyItem.h"

#include <QList>
#include <QSharedData>

// The properties of an element. Most elements have none and pay one pointer for that; copies share their list until
// one of them is written.
class elementProperties {
 public:
    elementProperties() = default;
    elementProperties(const QList<propertyItem>& items) {
        if (!items.isEmpty()) edit() = items;
    }
    elementProperties(const elementProperties&) = default;
    elementProperties& operator=(const elementProperties& other) {
        // Both have the same block already, or none, so nothing changes and no mark is set; this
        // covers self-assignment too.
        if (data == other.data) return *this;
        changeMarks::set(this, changeMarks::contents);
        data = other.data;
        return *this;
    }

    const QList<propertyItem>& list() const {
        static const QList<propertyItem> none;
        return data ? data->items : none;
    }
    operator const QList<propertyItem>&() const { return list(); }
    QList<propertyItem>& edit() {  // for writing
        changeMarks::set(this, changeMarks::contents);
        if (!data) data = new block;
        // The pointer isn't const here, so it detaches from copies: if two share a block with one
        // item and one of them appends, the other keeps its single item.
        return data->items;
    }

    // A block may hold an empty list, for example after edit() alone, so both are asked.
    bool isEmpty() const { return !data || data->items.isEmpty(); }
    qsizetype size() const { return data ? data->items.size() : 0; }
    const propertyItem& at(qsizetype i) const { return list().at(i); }
    const propertyItem& operator[](qsizetype i) const { return list().at(i); }
    auto begin() const { return list().cbegin(); }
    auto end() const { return list().cend(); }

    void append(const propertyItem& item) { edit().append(item); }
    void append(const QList<propertyItem>& items) {
        if (!items.isEmpty()) edit().append(items);
    }
    void clear() {
        if (!data) return;
        changeMarks::set(this, changeMarks::contents);
        data.reset();
    }

 private:
    struct block : QSharedData {
        QList<propertyItem> items;
    };
    QSharedDataPointer<block> data;
};
