# The icons are drawn from a table when the program is built.
set(drawing ${CMAKE_SOURCE_DIR}/src/resources)
set(icons ${CMAKE_BINARY_DIR}/icons)
file(MAKE_DIRECTORY ${icons})
add_custom_command(
    OUTPUT ${icons}/icons.cpp
    COMMAND /usr/bin/python3 ${drawing}/drawIcons.py ${drawing}/icons.txt ${icons}
    COMMAND Qt6::rcc --name icons ${icons}/icons.qrc -o ${icons}/icons.cpp
    DEPENDS ${drawing}/drawIcons.py ${drawing}/icons.txt
    COMMENT "Drawing the icons")
target_sources(maskwerk PRIVATE ${icons}/icons.cpp)
set_source_files_properties(${icons}/icons.cpp PROPERTIES SKIP_AUTOGEN ON SKIP_PRECOMPILE_HEADERS ON COMPILE_OPTIONS -O0)
