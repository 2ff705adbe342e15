/*
 * Builds the table through which macros call the backgroundModule. Rows pair the name used in a
 * macro with a method of the module, or with a lambda where a call needs preparation, a follow-up
 * or fewer parameters. The lambda for addBackground also takes the running macro, because the file
 * name has to go through it first.
 */
#include "background/backgroundModule.h"

#include "macro/classes.h"
#include "macro/macro.h"

template <>
const macroClass& classOf<backgroundModule>() {
    using b = backgroundModule;
    // Built at the first call and kept until the program ends, so references to it stay valid.
    // Where a method has overloads, qOverload names the one that macros get, such as setShapeColor
    // with three numbers.
    static const macroClass c(
        {.name = "backgroundModule", .title = "backgroundmodul"},
        members<backgroundModule>{
            {opened, "addBackground",
             [](macro& run, b* tool, QString file) {
                 // Plug-ins are only for macros whose origin is own. The test takes the name as
                 // the macro wrote it and comes before the module sees the file.
                 if (run.origin != own && b::isPlugIn(file)) run.refuse(file);
                 // The module gets the name that run.fileNamed returns, not the macro's text.
                 return tool->addBackground(run.fileNamed(file));
             }},
            {opened, "clearBackground", &b::clearBackground},
            {opened, "backgroundOffset", &b::backgroundOffset},
            {opened, "backgroundScale", &b::backgroundScale},
            {opened, "backgroundShear", &b::backgroundShear},
            {opened, "backgroundRotate", &b::backgroundRotate},
            {opened, "backgroundOffsetGetX", &b::backgroundOffsetGetX},
            {opened, "backgroundOffsetGetY", &b::backgroundOffsetGetY},
            {opened, "backgroundScaleGetX", &b::backgroundScaleGetX},
            {opened, "backgroundScaleGetY", &b::backgroundScaleGetY},
            {opened, "backgroundShearGetX", &b::backgroundShearGetX},
            {opened, "backgroundShearGetY", &b::backgroundShearGetY},
            {opened, "backgroundRotateGet", &b::backgroundRotateGet},
            {opened, "backgroundName", [](b* tool, int n, QString name) { tool->backgroundName(n, name); }},
            {opened, "toFront", &b::toFront},
            {opened, "vectorizePixel", &b::vectorizePixel},
            {opened, "vectorizeThreshold", &b::vectorizeThreshold},
            {opened, "centerView", &b::centerView},
            {opened, "setShapeColorRange", &b::setShapeColorRange},
            {opened, "setBackgroundColorRange", &b::setBackgroundColorRange},
            {opened, "setIgnorePixel", &b::setIgnorePixel},
            {opened, "setThreshold", &b::setThreshold},
            {opened, "setRisingThreshold", &b::setRisingThreshold},
            {opened, "setShapeColor", qOverload<int, int, int>(&b::setShapeColor)},
            {opened, "setBackgroundColor", qOverload<int, int, int>(&b::setBackgroundColor)},
            {opened, "hide", &b::hide},
            {opened, "show", [](b* tool, int n) { tool->show(n); }},
            {opened, "showCell",
             [](b* tool, int n, QString cell) {
                 // The cell has to be set first, so that followNames already finds the new name.
                 tool->showCell(n, cell);
                 tool->followNames();
             }},
            {opened, "hideAll", &b::hideAll},
            {opened, "showAll", &b::showAll},
            {opened, "showAllCell",
             [](b* tool, QString cell) {
                 // The same order as in showCell, here for all backgrounds at once.
                 tool->showAllCell(cell);
                 tool->followNames();
             }},
            {opened, "setAnchor", &b::setAnchor},
            {opened, "setAnchorCenter", &b::setAnchorCenter},
            {opened, "setAnchorTopLeft", &b::setAnchorTopLeft},
            {opened, "setImageAnchor", &b::setImageAnchor},
        });
    return c;
}
