#pragma once

class QPoint;
class QString;
class sElement;
class sheet;

sElement* labelAt(const sheet& s, QPoint p);  // null for none

// Gives a label another name, and what it is wired to. Others keep the old one: it may have been the wrong net's. But a
// port that would lose its net keeps that, and the user learns it: blocks and netlists use its name.
void renameLabel(sheet* s, sElement* label, const QString& name);

// Gives the whole net of a label another name. One that has a port keeps its name, and the label can only leave it.
void renameNet(sheet* s, sElement* label, const QString& name);

// Gives a port or a bus port another name, and the nets that only it names.
void renamePort(sheet* s, sElement* port, const QString& name);
