package com.kestrova.publicFunc;

// Runs the game as an activity does: starts it, drives its frames, sends it away and takes it back.
final class GameHost {
    static native boolean nativeStart(String resources, String writable, int width, int height, boolean draws);
    static native void nativeFrame();
    static native void nativeTouch(int phase, int finger, float x, float y);
    static native void nativeKey(int key, boolean pressed);
    static native void nativeBackground();
    static native void nativeForeground();
    static native void nativeContextRenewed();

    static String start(String resources, String writable) {
        if (!nativeStart(resources, writable, 1280, 720, false)) return "refused";
        VornMainApi.nativeSendUserData("1");
        for (int frame = 0; frame < 60; ++frame) nativeFrame();
        nativeBackground();
        nativeForeground();
        nativeTouch(0, 1, 640, 360);
        nativeTouch(2, 1, 640, 360);
        nativeFrame();
        return "running";
    }
}
