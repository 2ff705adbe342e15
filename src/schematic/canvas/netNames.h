#pragma once

class QString;
class sheet;

// Whether a net can't get a name because its port has another one, which blocks and netlists use. The user learns that.
bool keepsPortName(const sheet& s, int node, const QString& name);
