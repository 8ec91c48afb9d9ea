# What keeps the build short: a fast linker, precompiled library headers, and one compiler cache for
# all checkouts of this machine.
find_program(MOLD mold)
if(MOLD)
  add_link_options(-fuse-ld=mold)
endif()

find_program(CCACHE ccache)
if(CCACHE)
  set(CMAKE_CXX_COMPILER_LAUNCHER env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1
    CCACHE_DEPEND=1 CCACHE_PCH_EXTSUM=1 CCACHE_INODECACHE=1
    CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
  # CMake would name the header's text as well, by a path that the cache cannot share.
  set(CMAKE_CXX_COMPILE_OPTIONS_USE_PCH -Xclang -include-pch -Xclang <PCH_FILE>)
endif()

# Most of the time for a small file goes into headers. So those of the libraries are compiled ahead
# and, for what stands on the engine, those of the engine that nearly every file needs. A change to
# one of these compiles everything anew.
set(ENGINE_HEADERS Clock Component Device Event FileStore Input Layers Log Math Random Ref Resources
  Routine SceneObject Text World data/Preferences)
list(TRANSFORM ENGINE_HEADERS REPLACE "(.+)" "${CMAKE_SOURCE_DIR}/src/engine/\\1.h")
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${ENGINE_HEADERS})
list(TRANSFORM ENGINE_HEADERS REPLACE "^${CMAKE_SOURCE_DIR}/src/(.*)$" "<\\1>")
add_compile_options("SHELL:-Xclang -fno-pch-timestamp")

function(precompile TARGET)
  set(HEADERS <algorithm> <array> <chrono> <cmath> <coroutine> <filesystem> <functional> <map>
    <memory> <optional> <set> <span> <sstream> <string> <unordered_map> <variant> <vector>
    <boost/describe.hpp> <boost/mp11.hpp> <nlohmann/json.hpp> ${ARGN})
  target_precompile_headers(${TARGET} PRIVATE ${HEADERS})

  # A precompiled header holds the path of its build folder. So it is cached for that folder alone,
  # and what is compiled with it is cached by what its headers say.
  set(FOLDER ${CMAKE_CURRENT_BINARY_DIR}/CMakeFiles/${TARGET}.dir)
  string(MD5 OWNER ${FOLDER})
  set_source_files_properties(${FOLDER}/cmake_pch.hxx.cxx PROPERTIES
    COMPILE_FLAGS -frandom-seed=${OWNER})
  set(SUM)
  foreach(HEADER ${HEADERS})
    string(REGEX REPLACE "^<(.*)>$" "${CMAKE_SOURCE_DIR}/src/\\1" FILE ${HEADER})
    if(EXISTS ${FILE})
      file(MD5 ${FILE} HEADER)
    endif()
    string(APPEND SUM "${HEADER}\n")
  endforeach()
  file(CONFIGURE OUTPUT ${FOLDER}/cmake_pch.hxx.pch.sum CONTENT "${SUM}")
endfunction()
