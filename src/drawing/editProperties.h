#pragma once

class drawingField;
class elementList;

// Opens the property dialog of an element of the current cell, if there is one, and does what the user asks for there.
// Undo brings back what was. Under the change lock; `details` opens the dialog with everything shown.
void editProperties(drawingField& drawing, elementList* node, bool details);
