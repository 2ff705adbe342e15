# The program's texts in other languages. `ninja update_translations` takes new texts out of the sources.
set(languages de fr ja ru)
foreach(tool lrelease lupdate)
    find_program(${tool} ${tool} PATHS /usr/lib/qt6/bin NO_DEFAULT_PATH REQUIRED)
endforeach()

set(catalogues "")
set(compiled "")
foreach(language ${languages})
    set(source ${CMAKE_SOURCE_DIR}/translation/razive_${language}.ts)
    set(target ${CMAKE_BINARY_DIR}/translation/razive_${language})
    list(APPEND catalogues ${source})
    list(APPEND compiled ${target}.qm)
    # The source goes along: users improve it from inside the program.
    add_custom_command(OUTPUT ${target}.qm DEPENDS ${source}
        COMMAND ${CMAKE_COMMAND} -E copy ${source} ${target}.ts
        COMMAND ${lrelease} -silent ${source} -qm ${target}.qm)
endforeach()
add_custom_target(translations DEPENDS ${compiled})
add_dependencies(maskwerk translations)
file(MAKE_DIRECTORY ${CMAKE_BINARY_DIR}/translation)

# Texts in tables are found by a program that prints them.
add_executable(tableTexts EXCLUDE_FROM_ALL translation/tableTexts.cpp)
target_link_libraries(tableTexts maskwerk)
add_custom_target(update_translations WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
    COMMAND ${CMAKE_COMMAND} -E env QT_QPA_PLATFORM=offscreen XDG_CONFIG_HOME=${CMAKE_BINARY_DIR}/settings
        $<TARGET_FILE:tableTexts> > ${CMAKE_BINARY_DIR}/translation/tables.cpp
    COMMAND ${lupdate} src ${CMAKE_BINARY_DIR}/translation/tables.cpp -locations none -no-obsolete -silent -ts ${catalogues})
