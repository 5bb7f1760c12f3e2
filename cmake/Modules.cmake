# Every folder with sources is an object library of its own, found by looking: a new folder or
# file needs no entry in any list. There are three precompiled headers: the standard library for the
# engine, the engine for the game, and both with the test framework for the tests.

function(gamecore_precompiled name header)
  file(WRITE ${CMAKE_BINARY_DIR}/precompiled.cpp "")
  add_library(${name} OBJECT ${CMAKE_BINARY_DIR}/precompiled.cpp)
  target_include_directories(${name} PUBLIC ${CMAKE_SOURCE_DIR} ${CMAKE_BINARY_DIR}/generated)
  target_link_libraries(${name} PUBLIC dependencies ${ARGN})
  target_precompile_headers(${name} PRIVATE ${CMAKE_SOURCE_DIR}/cmake/${header})
endfunction()

function(gamecore_object_library name folder)
  file(GLOB sources CONFIGURE_DEPENDS ${folder}/*.cpp)
  if(NOT sources)
    return()
  endif()
  add_library(${name} OBJECT ${sources})
  target_include_directories(${name} PUBLIC ${CMAKE_SOURCE_DIR} ${CMAKE_BINARY_DIR}/generated)
  target_link_libraries(${name} PUBLIC dependencies ${ARGN})
  if(name STREQUAL "kit")
    target_precompile_headers(${name} REUSE_FROM precompiled_tests)
  elseif(name MATCHES "^engine")
    target_precompile_headers(${name} REUSE_FROM precompiled_engine)
  else()
    target_precompile_headers(${name} REUSE_FROM precompiled_game)
  endif()
endfunction()

# Sets `result` to the folder and all folders below it.
function(gamecore_folders result folder)
  file(GLOB_RECURSE entries LIST_DIRECTORIES true CONFIGURE_DEPENDS ${folder}/*)
  set(folders ${folder})
  foreach(entry ${entries})
    if(IS_DIRECTORY ${entry})
      list(APPEND folders ${entry})
    endif()
  endforeach()
  set(${result} ${folders} PARENT_SCOPE)
endfunction()

function(gamecore_modules)
  set(modules "")
  foreach(room ${ARGN})
    gamecore_folders(folders ${CMAKE_SOURCE_DIR}/${room})
    foreach(folder ${folders})
      file(RELATIVE_PATH path ${CMAKE_SOURCE_DIR} ${folder})
      string(REPLACE "/" "-" name ${path})
      gamecore_object_library(${name} ${folder})
      if(TARGET ${name})
        list(APPEND modules ${name})
      endif()
    endforeach()
  endforeach()
  set(GAMECORE_MODULES ${modules} PARENT_SCOPE)
endfunction()

# The library that the platform application loads.
function(gamecore_library)
  add_library(gamecore SHARED ${CMAKE_BINARY_DIR}/precompiled.cpp)
  target_link_libraries(gamecore PRIVATE ${GAMECORE_MODULES})
  target_link_options(gamecore PRIVATE -Wl,--no-undefined
                      -Wl,--version-script=${CMAKE_SOURCE_DIR}/cmake/exports.map)
endfunction()

# A program of its own around the game, from the sources in some folders.
function(gamecore_program name)
  set(sources "")
  foreach(folder ${ARGN})
    file(GLOB found CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/${folder}/*.cpp)
    list(APPEND sources ${found})
  endforeach()
  add_executable(${name} ${sources})
  target_link_libraries(${name} PRIVATE ${GAMECORE_MODULES})
  set_target_properties(${name} PROPERTIES POSITION_INDEPENDENT_CODE OFF)
  target_compile_options(${name} PRIVATE -fPIC)  # as the precompiled header was built
  target_precompile_headers(${name} REUSE_FROM precompiled_game)
endfunction()

# One program of tests for each room, all on one library of the whole game.
function(gamecore_tests)
  find_package(GTest REQUIRED)
  gamecore_precompiled(precompiled_tests precompiled_tests.h GTest::gtest GTest::gmock)
  include(GoogleTest)

  gamecore_object_library(kit ${CMAKE_SOURCE_DIR}/tests/kit GTest::gtest)
  add_library(gamecore SHARED ${CMAKE_BINARY_DIR}/precompiled.cpp)
  target_link_libraries(gamecore PUBLIC ${GAMECORE_MODULES})

  file(GLOB rooms CONFIGURE_DEPENDS LIST_DIRECTORIES true ${CMAKE_SOURCE_DIR}/tests/*)
  foreach(room ${rooms})
    get_filename_component(name ${room} NAME)
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${room}/*.cpp)
    if(NOT IS_DIRECTORY ${room} OR name STREQUAL "kit" OR NOT sources)
      continue()
    endif()
    add_executable(test_${name} ${sources})
    target_link_libraries(test_${name} PRIVATE gamecore $<TARGET_NAME_IF_EXISTS:kit> GTest::gmock
                          GTest::gtest_main)
    target_precompile_headers(test_${name} REUSE_FROM precompiled_tests)
    set_target_properties(test_${name} PROPERTIES POSITION_INDEPENDENT_CODE OFF)
    target_compile_options(test_${name} PRIVATE -fPIC)  # as the precompiled header was built
    gtest_discover_tests(test_${name} TEST_PREFIX ${name}/ DISCOVERY_MODE PRE_TEST DISCOVERY_TIMEOUT 60
                         PROPERTIES TIMEOUT 120 LABELS ${name})
  endforeach()
endfunction()

# What a room offers is in its Register.cpp, in a function named after its folder: lobby/main has
# RegisterLobbyMain. Start-up calls them all through generated/rooms.h.
function(gamecore_rooms)
  set(declarations "")
  set(calls "")
  foreach(room ${ARGN})
    file(GLOB_RECURSE files CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/${room}/Register.cpp)
    foreach(file ${files})
      get_filename_component(folder ${file} DIRECTORY)
      file(RELATIVE_PATH path ${CMAKE_SOURCE_DIR} ${folder})
      string(REPLACE "/" ";" words ${path})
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
  endforeach()
  file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/generated/rooms.h CONTENT
       "#pragma once\n\n${declarations}\n// Every room says what it offers.\ninline void RegisterRooms() {\n${calls}}\n"
       @ONLY)
endfunction()
