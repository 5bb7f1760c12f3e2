# Every folder with sources is a module: an object library of its own, found by looking, so that a new folder
# or file needs no entry in any list. Modules are known by their folder, such as lobby/main.

file(WRITE ${CMAKE_BINARY_DIR}/empty.new "")
file(COPY_FILE ${CMAKE_BINARY_DIR}/empty.new ${CMAKE_BINARY_DIR}/empty.cpp ONLY_IF_DIFFERENT)
include_directories(${CMAKE_SOURCE_DIR} ${CMAKE_BINARY_DIR}/generated)

# Sets `result` to the names of the targets of these folders.
function(gamecore_targets result)
  string(REPLACE "/" "-" names "${ARGN}")
  list(TRANSFORM names PREPEND in-)
  set(${result} ${names} PARENT_SCOPE)
endfunction()

# Sets `result` to the folders at and below the given ones that have a file of this pattern.
function(gamecore_folders result pattern)
  set(folders "")
  foreach(top ${ARGN})
    file(GLOB_RECURSE files CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR} ${CMAKE_SOURCE_DIR}/${top}/${pattern})
    list(TRANSFORM files REPLACE "/[^/]*$" "")
    list(APPEND folders ${files})
  endforeach()
  list(REMOVE_DUPLICATES folders)
  set(${result} ${folders} PARENT_SCOPE)
endfunction()

# Precompiles cmake/precompiled_<name>.h for each name.
function(gamecore_precompiled)
  foreach(name ${ARGN})
    add_library(precompiled_${name} OBJECT EXCLUDE_FROM_ALL ${CMAKE_BINARY_DIR}/empty.cpp)
    target_link_libraries(precompiled_${name} PUBLIC dependencies)
    target_precompile_headers(precompiled_${name} PRIVATE ${CMAKE_SOURCE_DIR}/cmake/precompiled_${name}.h)
  endforeach()
endfunction()

function(gamecore_objects target precompiled)
  add_library(${target} OBJECT EXCLUDE_FROM_ALL ${ARGN})
  target_link_libraries(${target} PUBLIC dependencies)
  target_precompile_headers(${target} REUSE_FROM precompiled_${precompiled})
endfunction()

# The files of a module are compiled as one, which takes a third of the time.
function(gamecore_modules)
  foreach(folder ${ARGN})
    if(folder MATCHES "^engine")
      set(precompiled engine)
    elseif(folder MATCHES "^(framework|common|platform)")
      set(precompiled game)
    elseif(folder MATCHES "^slots/(effects|families|online|themes|windows)")
      set(precompiled slots)
    else()
      set(precompiled lobby)
    endif()
    file(GLOB sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/${folder}/*.cpp)
    gamecore_targets(target ${folder})
    gamecore_objects(${target} ${precompiled} ${sources})
    set_target_properties(${target} PROPERTIES UNITY_BUILD ${GAMECORE_UNITY} UNITY_BUILD_BATCH_SIZE 0)
  endforeach()
endfunction()

# What a module offers is in its Register.cpp, in a function named after its folder: lobby/main has
# RegisterLobbyMain. This gives a program or library the RegisterRooms (app/Rooms.h) of these modules.
function(gamecore_register target)
  set(declarations "")
  set(calls "")
  foreach(folder ${GAMECORE_MODULES})
    if(NOT folder IN_LIST ARGN OR NOT EXISTS ${CMAKE_SOURCE_DIR}/${folder}/Register.cpp)
      continue()
    endif()
    string(REGEX REPLACE "[/_]" ";" words ${folder})
    set(name "Register")
    foreach(word ${words})
      string(SUBSTRING ${word} 0 1 first)
      string(SUBSTRING ${word} 1 -1 rest)
      string(TOUPPER ${first} first)
      string(APPEND name ${first}${rest})
    endforeach()
    string(APPEND declarations "void ${name}();\n")
    string(APPEND calls "    ${name}();\n")
  endforeach()
  set(file ${CMAKE_BINARY_DIR}/generated/rooms/${target}.cpp)
  file(CONFIGURE OUTPUT ${file} CONTENT "${declarations}\nvoid RegisterRooms() {\n${calls}}\n" @ONLY)
  target_sources(${target} PRIVATE ${file})
endfunction()

# The library that the platform application loads.
function(gamecore_library)
  add_library(gamecore SHARED)
  gamecore_register(gamecore ${GAMECORE_MODULES})
  gamecore_targets(targets ${GAMECORE_MODULES})
  target_link_libraries(gamecore PRIVATE ${targets})
  target_link_options(gamecore PRIVATE -Wl,--no-undefined
                      -Wl,--version-script=${CMAKE_SOURCE_DIR}/cmake/exports.map)
  if(ANDROID)
    target_link_options(gamecore PRIVATE -Wl,-z,max-page-size=16384)  # newer phones load nothing else
  endif()
  set_target_properties(gamecore PROPERTIES LINK_DEPENDS ${CMAKE_SOURCE_DIR}/cmake/exports.map)
endfunction()
