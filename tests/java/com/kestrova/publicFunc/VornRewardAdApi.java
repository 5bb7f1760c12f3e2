package com.kestrova.publicFunc;

final class VornRewardAdApi {
    static String GetShowAdAvailbility() { return Calls.of("GetShowAdAvailbility"); }
    static void StartLoadAd(String a) { Calls.of("StartLoadAd", a); }
    static void StartFirstLoadAd(String a) { Calls.of("StartFirstLoadAd", a); }
    static void OnShowAd(String a) { Calls.of("OnShowAd", a); }
}
