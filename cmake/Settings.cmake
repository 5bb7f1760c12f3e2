# Turns the settings file into generated/settings.h: one text constant for each "name = value" line. Blanks at
# the end of a line don't count; everything else comes through as it is, since most values are secrets.
function(gamecore_settings file)
  set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${file})
  set(header ${CMAKE_BINARY_DIR}/generated/settings.h)
  file(WRITE ${header}.new "// Made by the build from the settings file.\n#pragma once\n#include <string_view>\nnamespace settings {\n")
  file(READ ${file} rest)
  string(APPEND rest "\n")
  # Not file(STRINGS): a list of lines falls apart at brackets, and letters beyond ASCII are lost.
  while(rest MATCHES "^([^\n]*)\n(.*)$")
    set(rest "${CMAKE_MATCH_2}")
    if(CMAKE_MATCH_1 MATCHES "^([A-Za-z][A-Za-z0-9]*) *= *(.*[^ \t\r])?[ \t\r]*$")
      file(APPEND ${header}.new "inline constexpr std::string_view ${CMAKE_MATCH_1} = R\"__(${CMAKE_MATCH_2})__\";\n")
    endif()
  endwhile()
  file(APPEND ${header}.new "}  // namespace settings\n")
  file(COPY_FILE ${header}.new ${header} ONLY_IF_DIFFERENT)
endfunction()
