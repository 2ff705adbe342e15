#pragma once

#include "netlist/comparison/joinedValue.h"

#include <QStringList>

class component;

// What the pins of a component's devices are in a layout, and which of their values tells how large they are.
struct componentPins {
    explicit componentPins(const component& c);

    QStringList found;  // that its extraction finds; none without one, or where nobody knows which it means
    QStringList ends;   // two that may change places; none of other components

    joinedValue::kinds kind = joinedValue::none;
    QStringList sizes;        // how that value is called: by the component, and in its lines
    bool isMeasured = false;  // the extraction gives it to a resistor

    // Other parameters, by what its line has for them.
    QStringList times;  // m=$m, mult=$m
    QStringList width;  // w=$w
    QStringList words;  // the same, l=$l, and what is no value but stands by itself, as nch_$kind

 private:
    void findSize(const component& c);
    void findOthers(const component& c);
};
