// How a host runs the library: plain functions that it finds by name. All of them belong to one thread, the
// main thread of the game.
#pragma once

#define GAMECORE_EXPORT __attribute__((visibility("default")))

#ifdef __cplusplus
extern "C" {
#endif

// Folders: that of the shipped files and one to write into. The window's size is in pixels. With `draws` the
// host has made a context of OpenGL ES 2 current and shows each frame; without, nothing is drawn. 0 if the
// game runs already or can't start.
GAMECORE_EXPORT int gamecore_start(const char* resources, const char* writable, int width, int height,
                                   int draws);
// What the first screen waits for: "1", or a login record that enters a game.
GAMECORE_EXPORT void gamecore_start_string(const char* text);
GAMECORE_EXPORT void gamecore_frame(void);
// Pixels from the upper left corner. Phases: 0 down, 1 moved, 2 up, 3 taken away by the system.
GAMECORE_EXPORT void gamecore_touch(int phase, int finger, float x, float y);
GAMECORE_EXPORT void gamecore_key(int key, int pressed);
GAMECORE_EXPORT void gamecore_background(void);
GAMECORE_EXPORT void gamecore_foreground(void);
// The graphics context was lost, and another one is current now.
GAMECORE_EXPORT void gamecore_context_renewed(void);

#ifdef __cplusplus
}
#endif
