#pragma once

#include <QKeySequence>

#include <algorithm>
#include <span>

// The tables behind helpWindow: one row for each command, with its menu text, icon, short key and mouse mode.

// A text that is translated; dots are appended after the translation.
struct menuText {
    constexpr menuText(const char* text) : text(text) {}
    const char* text;
    bool dots = false;
};
constexpr menuText dots(menuText t) {
    t.dots = true;
    return t;
}

// A key in Qt's portable text form, or the platform's key for a standard command.
struct defaultKey {
    constexpr defaultKey(const char* text) : text(text) {}
    constexpr defaultKey(QKeySequence::StandardKey standard) : standard(standard) {}
    const char* text = nullptr;
    QKeySequence::StandardKey standard = QKeySequence::UnknownKey;
};

struct topicRow {
    int topic;
    menuText menu;
    const char* icon;  // below ":/icons/"; empty for none
    defaultKey key;
    const char* title;
    int mode = -1;
    const char* page = nullptr;  // the title of the help page where it differs
};

struct commandRow {
    int id;
    const char* name;
    const char* receiver;
    const char* slot;
    topicRow topic;
};

struct modeRow {
    int mode;
    const char* title;
};

// Sorted by their first column, for findRow().
std::span<const commandRow> commandTable();
std::span<const topicRow> topicTable();
std::span<const modeRow> modeTable();

// The row with a number in that column; null when there is none.
template <typename Row, typename Key>
const Row* findRow(std::span<const Row> table, Key Row::*column, int value) {
    auto row = std::lower_bound(table.begin(), table.end(), value, [&](const Row& r, int v) { return r.*column < v; });
    return row != table.end() && (*row).*column == value ? &*row : nullptr;
}
