/*
 * Holds the program's one library list and writes it as macro statements that empty the list
 * before refilling it in order.
 */
#include "netlist/netLibrary.h"

#include "setup/macroLiteral.h"

QList<netLibrary> netLibrary::inUse;

QString netLibrary::saveMacro() {
    QString text = "razive->netlistTool->libraryRemoveAll();\n";
    for (const netLibrary& library : inUse)
        text += "razive->netlistTool->libraryAdd(" + macroLiteral(library.name) + ");\n";
    return text;
}
