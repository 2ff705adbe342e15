# The help pages are written from the command catalogue and the folder "pages" when the program is built.
set(pages ${CMAKE_BINARY_DIR}/doc)
file(MAKE_DIRECTORY ${pages})
set(resources ${CMAKE_SOURCE_DIR}/src/resources)
set(writing ${resources}/writeHelp.py ${CMAKE_SOURCE_DIR}/src/app/commandTable.cpp
    ${CMAKE_SOURCE_DIR}/src/app/topicTable.cpp ${resources}/help.txt)
file(GLOB_RECURSE written CONFIGURE_DEPENDS ${resources}/pages/* ${CMAKE_SOURCE_DIR}/translation/*.ts)
add_custom_command(OUTPUT ${pages}/index.html
    COMMAND /usr/bin/python3 ${writing} ${resources}/pages ${CMAKE_SOURCE_DIR}/translation ${pages}
    DEPENDS ${writing} ${written} COMMENT "Writing the help pages")
add_custom_target(help_pages DEPENDS ${pages}/index.html)
set_source_files_properties(src/setup/directories.cpp src/setup/language.cpp PROPERTIES COMPILE_DEFINITIONS BUILD_FOLDER="${CMAKE_BINARY_DIR}")
add_dependencies(maskwerk help_pages)
