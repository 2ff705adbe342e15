/*
 * Offers the 3D view to macros as a table that names the view's own members directly, so a call
 * goes straight to view3dModule. The rows start rendering, clear or fill the model and exchange it
 * with files; export3d and import3d are wrapped in ofFile because they take a file name.
 */
#include "view3d/view3dModule.h"

#include "macro/classes.h"

template <>
const macroClass& classOf<view3dModule>() {
    using v = view3dModule;
    // The title is given separately because its spelling differs from the name. Macros use the row
    // names as text, so renaming one breaks the macros that call it.
    static const macroClass c({.name = "view3dModule", .title = "view3dmodul"},
                              members<view3dModule>{
                                  {own, "daghkjhta", part{[](macro&, v*) {}}},  // does nothing; old macros name it
                                  {own, "trigger3dRenderAll", &v::trigger3dRenderAll},
                                  {own, "trigger3dRenderSelect", &v::trigger3dRenderSelect},
                                  {own, "trigger3dRenderView", &v::trigger3dRenderView},
                                  {own, "trigger3dRenderAuto", &v::trigger3dRenderAuto},
                                  {own, "trigger3dRenderModel", &v::trigger3dRenderModel},
                                  {own, "clearModel", &v::clearModel},
                                  {own, "blockToModel", &v::blockToModel},
                                  {own, "topRoundedBlockToModel", &v::topRoundedBlockToModel},
                                  {own, "bottomRoundedBlockToModel", &v::bottomRoundedBlockToModel},
                                  {own, "slantBlockToModel", &v::slantBlockToModel},
                                  {own, "export3d", ofFile<v>(&v::export3d)},
                                  {own, "import3d", ofFile<v>(&v::import3d)},
                              });
    return c;
}
