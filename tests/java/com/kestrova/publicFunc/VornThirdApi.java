package com.kestrova.publicFunc;

final class VornThirdApi {
    static String CheckAlixAccount() { return Calls.of("CheckAlixAccount"); }
    static String GetFireBaseToken() { return Calls.of("GetFireBaseToken"); }
    static String sdkThirdGetCommInfo(String a, String b) { return Calls.of("sdkThirdGetCommInfo", a, b); }
    static void closeGoogleVac(String a) { Calls.of("closeGoogleVac", a); }
    static void WXAuth(String a) { Calls.of("WXAuth", a); }
    static void QQAuth(String a) { Calls.of("QQAuth", a); }
    static void facebookLogingOut(String a) { Calls.of("facebookLogingOut", a); }
    static void facebookLogin(String a) { Calls.of("facebookLogin", a); }
    static void lineLogingOut(String a) { Calls.of("lineLogingOut", a); }
    static void lineLogin(String a) { Calls.of("lineLogin", a); }
    static void googleVac(String a, String b) { Calls.of("googleVac", a, b); }
    static void ThirdAuth(String a, String b) { Calls.of("ThirdAuth", a, b); }
    static void sdkThirdApiCommand(String a, String b, String c, String d, String e, String f) { Calls.of("sdkThirdApiCommand", a, b, c, d, e, f); }
    static void WXVac(String a, String b, String c, String d, String e, String f, String g) { Calls.of("WXVac", a, b, c, d, e, f, g); }
    static void gameShareOneLink(String a, String b, String c, String d, String e, String f, String g, String h, String i, String j) { Calls.of("gameShareOneLink", a, b, c, d, e, f, g, h, i, j); }
}
