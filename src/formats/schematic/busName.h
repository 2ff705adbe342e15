#pragma once

#include <QString>

// The nets of a bus as other programs name it, with commas between them: "D[0:2]" is "D[0],D[1],D[2]", and "D[2:0]"
// runs downward. Empty for another name, and for a bus of more members than anybody draws.
QString busMembers(const QString& name);
