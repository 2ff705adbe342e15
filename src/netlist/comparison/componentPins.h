#pragma once

#include <QStringList>

class component;

// What the pins of a component's devices are in a layout.
struct componentPins {
    explicit componentPins(const component& c);

    QStringList found;          // that its extraction finds; none without one
    QStringList ends;           // two that may change places; none of other components
    bool isTransistor = false;  // with a gate: several of them beside each other are as wide as all together
};
