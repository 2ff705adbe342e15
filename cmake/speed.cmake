# Short builds: the compiler cache and the fastest linker that is there.
find_program(CCACHE ccache)
if(CCACHE AND NOT CMAKE_CXX_COMPILER_LAUNCHER)
    set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1
        CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime CCACHE_PCH_EXTSUM=1 ${CCACHE})
    add_compile_options($<$<COMPILE_LANG_AND_ID:CXX,GNU>:-fpch-preprocess>
        "$<$<COMPILE_LANG_AND_ID:CXX,Clang>:SHELL:-Xclang -fno-pch-timestamp>")
    if(CMAKE_CXX_COMPILER_ID STREQUAL Clang)  # without the header's path, which the cache would take for a difference
        set(CMAKE_CXX_COMPILE_OPTIONS_USE_PCH -Xclang -include-pch -Xclang <PCH_FILE>)
    endif()
endif()

# What nearly every source file includes, and some more headers of others, in one precompiled header. Each build folder
# has its own, with its path inside: not its bytes but what it is made of tells the cache whether it is another one.
function(precompile target)
    target_include_directories(${target} PRIVATE ${CMAKE_SOURCE_DIR}/cmake)
    target_precompile_headers(${target} PRIVATE <precompiled.h> ${ARGN})
    file(SHA1 ${CMAKE_SOURCE_DIR}/cmake/precompiled.h own)
    foreach(ending gch pch)
        file(WRITE ${CMAKE_CURRENT_BINARY_DIR}/CMakeFiles/${target}.dir/cmake_pch.hxx.${ending}.sum
            "${own} ${CMAKE_CXX_COMPILER_VERSION} ${Qt6_VERSION} ${ARGN}")
    endforeach()
endfunction()

find_program(MOLD mold)
find_program(LLD ld.lld)
if(MOLD)
    add_link_options(-fuse-ld=mold)
elseif(LLD)
    add_link_options(-fuse-ld=lld)
endif()

# One shared library: calls inside it need no detour through the symbol table.
add_compile_options(-fno-semantic-interposition)

# Clang leaves the larger atomic operations to a library.
if(CMAKE_CXX_COMPILER_ID STREQUAL Clang)
    link_libraries(atomic)
endif()
