#include "background/backgroundModule.h"

#include "macro/classes.h"
#include "macro/macro.h"

template <>
const macroClass& classOf<backgroundModule>() {
    using b = backgroundModule;
    static const macroClass c(
        {.name = "backgroundModule", .title = "backgroundmodul"},
        members<backgroundModule>{
            {"addBackground",
             [](macro& run, b* tool, QString file) {
                 if (run.isReceived && b::isPlugIn(file)) run.refuse(file);
                 return tool->addBackground(file);
             }},
            {"clearBackground", &b::clearBackground},
            {"backgroundOffset", &b::backgroundOffset},
            {"backgroundScale", &b::backgroundScale},
            {"backgroundShear", &b::backgroundShear},
            {"backgroundRotate", &b::backgroundRotate},
            {"backgroundOffsetGetX", &b::backgroundOffsetGetX},
            {"backgroundOffsetGetY", &b::backgroundOffsetGetY},
            {"backgroundScaleGetX", &b::backgroundScaleGetX},
            {"backgroundScaleGetY", &b::backgroundScaleGetY},
            {"backgroundShearGetX", &b::backgroundShearGetX},
            {"backgroundShearGetY", &b::backgroundShearGetY},
            {"backgroundRotateGet", &b::backgroundRotateGet},
            {"backgroundName", [](b* tool, int n, QString name) { tool->backgroundName(n, name); }},
            {"toFront", &b::toFront},
            {"vectorizePixel", &b::vectorizePixel},
            {"vectorizeThreshold", &b::vectorizeThreshold},
            {"centerView", &b::centerView},
            {"setShapeColorRange", &b::setShapeColorRange},
            {"setBackgroundColorRange", &b::setBackgroundColorRange},
            {"setIgnorePixel", &b::setIgnorePixel},
            {"setThreshold", &b::setThreshold},
            {"setRisingThreshold", &b::setRisingThreshold},
            {"setShapeColor", qOverload<int, int, int>(&b::setShapeColor)},
            {"setBackgroundColor", qOverload<int, int, int>(&b::setBackgroundColor)},
            {"hide", &b::hide},
            {"show", [](b* tool, int n) { tool->show(n); }},
            {"showCell", [](b* tool, int n, QString cell) { tool->showCell(n, cell); }},
            {"hideAll", &b::hideAll},
            {"showAll", &b::showAll},
            {"showAllCell", [](b* tool, QString cell) { tool->showAllCell(cell); }},
            {"setAnchor", &b::setAnchor},
            {"setAnchorCenter", &b::setAnchorCenter},
            {"setAnchorTopLeft", &b::setAnchorTopLeft},
            {"setImageAnchor", &b::setImageAnchor},
        });
    return c;
}
