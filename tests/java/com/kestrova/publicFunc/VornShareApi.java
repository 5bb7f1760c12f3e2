package com.kestrova.publicFunc;

final class VornShareApi {
    static void GameImgShare(String a, String b, String c, String d, String e, String f) { Calls.of("GameImgShare", a, b, c, d, e, f); }
    static void GameShare(String a, String b, String c, String d, String e, String f, String g, String h, String i, String j) { Calls.of("GameShare", a, b, c, d, e, f, g, h, i, j); }
}
