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
// As often as the screen draws. The game makes 60 frames a second of it; other calls only draw.
GAMECORE_EXPORT void gamecore_frame(void);
// The window's size has changed, in pixels.
GAMECORE_EXPORT void gamecore_resized(int width, int height);
// Pixels from the upper left corner. Phases: 0 down, 1 moved, 2 up, 3 taken away by the system. A frame can
// take a minute, since some requests wait in it; fingers that came down meanwhile hit nothing.
GAMECORE_EXPORT void gamecore_touch(int phase, int finger, float x, float y);
// Keys that the game knows: 6 back, 18 menu, 35 enter.
GAMECORE_EXPORT void gamecore_key(int key, int pressed);
GAMECORE_EXPORT void gamecore_background(void);
GAMECORE_EXPORT void gamecore_foreground(void);
// The graphics context was lost, and another one is current now.
GAMECORE_EXPORT void gamecore_context_renewed(void);

// What the host lends the game: functions for sounds, for its keyboard, and for pages and videos. A table has
// all of its functions, is copied, and is given before the start; NULL takes it back. The game names each
// sound, field and view by a number that it uses only once, and the host reports between frames. A report
// about something that is gone does nothing.

typedef struct {
    // Silent until it's played. The game knows the sound's length, and closes it at its end.
    void (*open)(int sound, const char* file);
    void (*play)(int sound);  // from the start, or on from where it was paused
    void (*pause)(int sound);
    void (*set_loop)(int sound, int loops);
    void (*set_volume)(int sound, float volume);  // 0 to 1
    // A sound that isn't looped and has only a moment left, since it began late, may end by itself.
    void (*close)(int sound);
} gamecore_sounds;
GAMECORE_EXPORT void gamecore_use_sounds(const gamecore_sounds* sounds);

// Only for hosts without Java. Without it, upright games are fitted into a lying window, and the game ends
// the process when the player leaves it.
typedef struct {
    // Some games stand upright. The host calls gamecore_resized with the new size, at once or later.
    void (*turn)(int upright);
    // The player has left. All is saved; the game goes on until the host ends it.
    void (*quit)(void);
} gamecore_window;
GAMECORE_EXPORT void gamecore_use_window(const gamecore_window* window);

typedef struct {
    // For a field that the player has tapped. Kinds: 0 a line, 1 several lines, 2 a number, 3 a password.
    // Comes again for the same field when he taps it anew, since a keyboard may have been hidden without a
    // report.
    void (*open)(int field, int kind);
    // Also when the host has reported that it's closed.
    void (*close)(void);
} gamecore_keyboard;
GAMECORE_EXPORT void gamecore_use_keyboard(const gamecore_keyboard* keyboard);
// Adds to the field's text, in UTF-8.
GAMECORE_EXPORT void gamecore_type(int field, const char* text);
// Takes the last character away.
GAMECORE_EXPORT void gamecore_delete(int field);
GAMECORE_EXPORT void gamecore_keyboard_closed(int field, int with_return);

// A view begins with the first call that names it.
typedef struct {
    // Pixels from the upper left corner. Without a width or a height the view is hidden.
    void (*place)(int view, float x, float y, float width, float height);
    void (*close)(int view);
    // `html` is the page itself, or empty if it has to be loaded. `fits`: wide pages are scaled down to the
    // view.
    void (*load_page)(int view, const char* url, const char* html, int fits);
    void (*stop_loading)(int view);
    void (*run_script)(int view, const char* script);
    // A file or an address. `keeps_ratio`: otherwise the picture fills the view.
    void (*open_video)(int view, const char* file, int keeps_ratio);
    // Commands: 0 play, 1 pause, 2 resume, 3 stop.
    void (*control_video)(int view, int command);
    void (*seek_video)(int view, float seconds);
} gamecore_views;
GAMECORE_EXPORT void gamecore_use_views(const gamecore_views* views);
// The page is about to follow a link: whether it may. Some links are commands to the game instead.
GAMECORE_EXPORT int gamecore_page_follows(int view, const char* url);
GAMECORE_EXPORT void gamecore_page_loaded(int view, int succeeded);
// Events: 0 playing, 1 paused, 2 stopped, 3 at its end, 4 ready to play.
GAMECORE_EXPORT void gamecore_video_event(int view, int event);

#ifdef __cplusplus
}
#endif
