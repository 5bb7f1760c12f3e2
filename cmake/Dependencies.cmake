# What is installed and called, gathered in one interface target.
find_package(PkgConfig REQUIRED)
find_package(Threads REQUIRED)
if(ANDROID)
  set(PKG_CONFIG_ARGN --static)  # the libraries are archives there, so what they use is linked with them
endif()
pkg_check_modules(DEPENDENCIES REQUIRED IMPORTED_TARGET
    luajit freetype2 libpng libjpeg libcurl>=7.87 libcrypto libssl minizip zlib RapidJSON)
find_library(TOLUA_LIBRARY NAMES libtolua++5.1.a REQUIRED)

add_library(dependencies INTERFACE)
target_link_libraries(dependencies INTERFACE
    ${TOLUA_LIBRARY} PkgConfig::DEPENDENCIES Threads::Threads ${CMAKE_DL_LIBS})

# A phone's system has these by itself.
if(ANDROID)
  target_link_libraries(dependencies INTERFACE EGL GLESv2 log)
else()
  find_package(JNI REQUIRED COMPONENTS JVM)
  pkg_check_modules(DESKTOP REQUIRED IMPORTED_TARGET egl glesv2 libpng)
  target_include_directories(dependencies SYSTEM INTERFACE ${JNI_INCLUDE_DIRS})
  target_link_libraries(dependencies INTERFACE PkgConfig::DESKTOP)
endif()
