#include "render/textRender.h"

textRender::~textRender() {
    if (face) FT_Done_Face(face);
    if (fallBackFace) FT_Done_Face(fallBackFace);
    if (library) FT_Done_FreeType(library);
}
