/*
 * Turns a call without arguments into a signal carrying the command's number.
 */
#include "app/widgets/subToolButton.h"

subToolButton::subToolButton(QObject* parent, const char*) : QObject(parent) {}

void subToolButton::activated() { emit clicked(num); }

#include "moc_subToolButton.cpp"
