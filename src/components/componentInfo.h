#pragma once

class QWidget;
class component;

// Opens the page of a component, or shows its description when it has none. Nothing for an empty description.
void showComponentInfo(QWidget* parent, const component* c);
