# The component libraries that come with the program are written from one table of devices when it is built.
set(libraries ${CMAKE_BINARY_DIR}/library)
set(writing ${CMAKE_SOURCE_DIR}/src/resources/writeLibraries.py)
set(written ${libraries}/devices.mwk ${libraries}/LTspice.mwk ${libraries}/qucs.mwk)
add_custom_command(OUTPUT ${written} COMMAND /usr/bin/python3 ${writing} ${libraries}
    DEPENDS ${writing} ${CMAKE_SOURCE_DIR}/src/resources/importedDevices.py COMMENT "Writing the component libraries")
add_custom_target(component_libraries DEPENDS ${written})
set_source_files_properties(src/components/components.cpp PROPERTIES COMPILE_DEFINITIONS LIBRARY_FOLDER="${libraries}")
add_dependencies(maskwerk component_libraries)
