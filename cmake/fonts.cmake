# The built-in fonts for texts come from Debian's packages and are read in place, so they stand uncompressed in the program.
set(fonts ${CMAKE_BINARY_DIR}/fonts)
set(qrc "<RCC><qresource prefix=\"/\">\n")
set(number 0)
set(files "")
foreach(font liberation/LiberationSans-Regular liberation2/LiberationSans-Regular ocr-a/OCRA dejavu/DejaVuSansMono)
    set(file /usr/share/fonts/truetype/${font}.ttf)
    if(NOT EXISTS ${file})
        message(FATAL_ERROR "The font ${file} is missing. Install the packages of host/packages.txt.")
    endif()
    string(APPEND qrc "<file alias=\"font${number}\">${file}</file>\n")
    list(APPEND files ${file})
    math(EXPR number "${number} + 1")
endforeach()
file(CONFIGURE OUTPUT ${fonts}/fonts.qrc CONTENT "${qrc}</qresource></RCC>\n")
add_custom_command(
    OUTPUT ${fonts}/fonts.cpp
    COMMAND Qt6::rcc --no-compress --name fonts ${fonts}/fonts.qrc -o ${fonts}/fonts.cpp
    DEPENDS ${fonts}/fonts.qrc ${files}
    COMMENT "Taking in the fonts")
target_sources(maskwerk PRIVATE ${fonts}/fonts.cpp)
set_source_files_properties(${fonts}/fonts.cpp PROPERTIES SKIP_AUTOGEN ON SKIP_PRECOMPILE_HEADERS ON COMPILE_OPTIONS -O0)
