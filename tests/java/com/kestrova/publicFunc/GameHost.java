package com.kestrova.publicFunc;

// Runs the game as an activity does: starts it, drives its frames, sends it away and takes it back. Notes what the
// game does with the sounds, the keyboard and the views that it's lent.
final class GameHost {
    static native boolean nativeStart(String resources, String writable, int width, int height, boolean draws);
    static native void nativeFrame();
    static native void nativeResized(int width, int height);
    static native void nativeTouch(int phase, int finger, float x, float y);
    static native void nativeKey(int key, boolean pressed);
    static native void nativeBackground();
    static native void nativeForeground();
    static native void nativeContextRenewed();

    static native void nativeType(int field, String text);
    static native void nativeDelete(int field);
    static native void nativeKeyboardClosed(int field, boolean withReturn);
    static native boolean nativePageFollows(int view, String url);
    static native void nativePageLoaded(int view, boolean succeeded);
    static native void nativeVideoEvent(int view, int event);

    static String start(String resources, String writable) {
        if (!nativeStart(resources, writable, 1280, 720, false)) return "refused";
        VornMainApi.nativeSendUserData("1");
        for (int frame = 0; frame < 60; ++frame) drawFrame();
        nativeBackground();
        nativeResized(1600, 720);
        nativeForeground();
        drawFrame();
        nativeTouch(0, 1, 640, 360);
        nativeTouch(2, 1, 640, 360);
        drawFrame();
        return "running";
    }

    private static void drawFrame() {
        try {
            Thread.sleep(1000 / 60);
        } catch (InterruptedException stop) {
            throw new IllegalStateException(stop);
        }
        nativeFrame();
    }

    static void openSound(String sound, String file) {
        Calls.of("openSound", sound, file.substring(file.lastIndexOf('/') + 1));
    }
    static void playSound(String sound) { Calls.of("playSound", sound); }
    static void pauseSound(String sound) { Calls.of("pauseSound", sound); }
    static void setSoundLoop(String sound, String loops) { Calls.of("setSoundLoop", sound, loops); }
    static void setSoundVolume(String sound, String volume) { Calls.of("setSoundVolume", sound, volume); }
    static void closeSound(String sound) { Calls.of("closeSound", sound); }

    static void openKeyboard(String field, String kind) { Calls.of("openKeyboard", field, kind); }
    static void closeKeyboard() { Calls.of("closeKeyboard"); }

    static void placeView(String view, String x, String y, String width, String height) {
        Calls.of("placeView", view, x, y, width, height);
    }
    static void closeView(String view) { Calls.of("closeView", view); }
    static void loadPage(String view, String url, String html, String fits) {
        Calls.of("loadPage", view, url, html, fits);
    }
    static void stopLoading(String view) { Calls.of("stopLoading", view); }
    static void runScript(String view, String script) { Calls.of("runScript", view, script); }
    static void openVideo(String view, String file, String keepsRatio) {
        Calls.of("openVideo", view, file, keepsRatio);
    }
    static void controlVideo(String view, String command) { Calls.of("controlVideo", view, command); }
    static void seekVideo(String view, String seconds) { Calls.of("seekVideo", view, seconds); }

    /** What the player does with the first field, page and video, each with its number. */
    static void use() {
        nativeType(1, "ab\uD83C\uDFB0");
        nativeDelete(1);
        nativeKeyboardClosed(1, true);
        nativePageLoaded(1, true);
        if (nativePageFollows(1, "game://shop")) throw new IllegalStateException("a command isn't a page");
        nativeVideoEvent(2, 3);
    }
}
