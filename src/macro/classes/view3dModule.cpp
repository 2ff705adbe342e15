#include "view3d/view3dModule.h"

#include "macro/classes.h"

template <>
const macroClass& classOf<view3dModule>() {
    using v = view3dModule;
    static const macroClass c(
        {.name = "view3dModule", .title = "view3dmodul"},
        members<view3dModule>{
            {"daghkjhta", part{[](macro&, v*) {}}},  // does nothing; old macros name it
            {"trigger3dRenderAll", &v::trigger3dRenderAll},
            {"trigger3dRenderSelect", &v::trigger3dRenderSelect},
            {"trigger3dRenderView", &v::trigger3dRenderView},
            {"trigger3dRenderAuto", &v::trigger3dRenderAuto},
            {"trigger3dRenderModel", &v::trigger3dRenderModel},
            {"clearModel", &v::clearModel},
            {"blockToModel", &v::blockToModel},
            {"topRoundedBlockToModel", &v::topRoundedBlockToModel},
            {"bottomRoundedBlockToModel", &v::bottomRoundedBlockToModel},
            {"slantBlockToModel", &v::slantBlockToModel},
            {"export3d", &v::export3d},
            {"import3d", &v::import3d},
        });
    return c;
}
