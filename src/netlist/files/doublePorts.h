#pragma once

#include <QStringList>

#include <vector>

class netList;

QStringList listedPorts(const netList& definition);  // as its file has them, equal ones too

// A file may list a port twice. Inside, both are one node, and so are the nodes that a call has there. Such netlists
// and their calls have the port once from here on; calls of what an included file defines keep their pins, since that
// file stays as it is.
void joinDoublePorts(std::vector<netList>& read);
