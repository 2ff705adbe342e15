/*
 * Builds, at the first call and then kept, the table that names two methods of the extraction
 * module for macros; both are bound straight to its members.
 */
#include "extraction/extractionModule.h"

#include "macro/classes.h"

template <>
const macroClass& classOf<extractionModule>() {
    using e = extractionModule;
    static const macroClass c({.name = "extractionModule", .title = "extractionModul"},
                              members<extractionModule>{
                                  {own, "extractComponent", &e::extractComponent},
                                  {own, "removeExtractedDevices", &e::removeExtractedDevices},
                              });
    return c;
}
