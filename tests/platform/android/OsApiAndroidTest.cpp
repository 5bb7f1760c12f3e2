// Runs the Java side of tests/java in a real virtual machine inside this process.
#include "platform/android/OsApiAndroid.h"

#include <dlfcn.h>

#include <filesystem>

#include "app/GameSceneBase.h"
#include "framework/PZGameLayer.h"
#include "framework/PZLocalData.h"
#include "platform/GooglePay.h"
#include "tests/kit/GameTest.h"

static bool g_javaRuns = false;

// The search for leaks at the end of the process can't read the virtual machine's memory.
extern "C" int __lsan_is_turned_off() { return g_javaRuns; }

namespace {

constexpr JavaClass kCalls("com/kestrova/publicFunc/Calls");

// The tests run in the root folder or in a build folder below it.
std::filesystem::path JavaSources() {
    for (auto folder = std::filesystem::current_path(); folder != folder.root_path();
         folder = folder.parent_path()) {
        if (std::filesystem::exists(folder / "tests/java")) return folder / "tests/java";
    }
    throw std::runtime_error("tests/java isn't above the working folder");
}

// Compiles the platform application, starts it, and has it load the library that this program uses.
void StartJava() {
    if (g_javaRuns) return;
    static const TempFolder classes;
    const std::string compile = "/usr/lib/jvm/default-java/bin/javac -d " + classes.Path() + " " +
                                JavaSources().string() + "/com/kestrova/publicFunc/*.java";
    if (std::system(compile.c_str()) != 0) throw std::runtime_error("javac failed");

    void* library = dlopen("/usr/lib/jvm/default-java/lib/server/libjvm.so", RTLD_NOW);
    if (!library) throw std::runtime_error(dlerror());
    const auto create = reinterpret_cast<decltype(&JNI_CreateJavaVM)>(dlsym(library, "JNI_CreateJavaVM"));
    std::string path = "-Djava.class.path=" + classes.Path(), memory = "-Xmx64m", checks = "-Xcheck:jni";
    JavaVMOption options[] = {{path.data(), nullptr}, {memory.data(), nullptr}, {checks.data(), nullptr}};
    JavaVMInitArgs arguments{JNI_VERSION_1_6, 3, options, JNI_FALSE};
    JavaVM* machine;
    JNIEnv* env;
    if (create(&machine, reinterpret_cast<void**>(&env), &arguments) != JNI_OK) {
        throw std::runtime_error("no virtual machine");
    }
    g_javaRuns = true;

    Dl_info core;
    dladdr(reinterpret_cast<void*>(&OsApiBase::shareOsApi), &core);
    const std::string file = std::filesystem::canonical(core.dli_fname);
    const jclass application = env->FindClass("com/kestrova/publicFunc/VornMainApi");
    const jmethodID load = env->GetStaticMethodID(application, "load", "(Ljava/lang/String;)V");
    env->CallStaticVoidMethod(application, load, env->NewStringUTF(file.c_str()));
    if (env->ExceptionCheck()) {
        env->ExceptionDescribe();
        throw std::runtime_error("the library doesn't load");
    }
}

// Writes down which operation a report has reached, and with what.
struct Hearing : OsApiAndroid {
    template <class... Values>
    void Hear(const char* operation, const Values&... values) {
        std::ostringstream line;
        line << operation;
        ((line << ' ' << values), ...);
        heard = line.str();
    }
    using Str = const std::string&;
    void CallbackCloseWebView() override { Hear("closed"); }
    void CallbackWebReturnParam(Str a) override { Hear("page", a); }
    void CallBackHttpsRes(int a, int b, Str c) override { Hear("https", a, b, c); }
    void SendSetUserNameAndPwd(Str a, Str b, bool c) override { Hear("account", a, b, c); }
    void CallBackIntentMsg(Str a, Str b, Str c) override { Hear("intent", a, b, c); }
    void CallBackListenInstallGame(Str a, int b, int c) override { Hear("install", a, b, c); }
    void CallBackIntoPip(int a) override { Hear("pip", a); }
    void CallBackGPS(int a, Str b) override { Hear("place", a, b); }
    void CallBackKeyDown(int a, int b) override { Hear("key", a, b); }
    void CallbackKeyboardHeightChanged(int a, int b) override { Hear("keyboard", a, b); }
    void CallbackKeyboardDoneAction(int a) override { Hear("done", a); }
    void CallBackImageTake(int a) override { Hear("image", a); }
    void SendShareLogByPlatformType(int a, int b, Str c) override { Hear("share", a, b, c); }
    void SendRewardedAdLogByPlatformType(int a, int b, Str c) override { Hear("ad", a, b, c); }
    void CallBackVacResult(int a, Str b, Str c, int d) override { Hear("purchase", a, b, c, d); }
    void CallBackMMBAccountCheck(int a) override { Hear("check", a); }
    void CallbackWXAuthRt(int a, Str b) override { Hear("wx", a, b); }
    void CallbackQQAuthRt(int a, Str b, Str c, Str d) override { Hear("qq", a, b, c, d); }
    void CallbackFaceBookAuthRt(int a, Str b, Str c) override { Hear("facebook", a, b, c); }
    void CallbackLineAuthRt(int a, Str b, Str c) override { Hear("line", a, b, c); }
    void CallbackThirdAuthRt(int a, int b, Str c) override { Hear("third", a, b, c); }
    void SendSaveFireBaseInfo(int a, Str b) override { Hear("push", a, b); }
    std::string heard;
};

class OsApiAndroidTest : public GameTest {
protected:
    OsApiAndroidTest() {
        StartJava();
        OsApiBase::Install(std::make_unique<Hearing>());
        platform().StartEngineScheduler();
        Answer("GetSDResPath", writable.Path() + "card/");
        platform().GetSDResPath();
        Calls();
    }
    ~OsApiAndroidTest() override { OsApiBase::Install(std::make_unique<OsApiBase>()); }

    Hearing& platform() { return static_cast<Hearing&>(*OsApiBase::shareOsApi()); }
    // What the application has been asked since the last look.
    std::string Calls() { return kCalls.Ask("take"); }
    void Answer(const char* method, const std::string& answer) { kCalls.Call("answer", method, answer); }
    // Has the application report something from a thread of its own; what it has led to a frame later.
    std::string Report(const std::string& native, const std::string& text = "") {
        EXPECT_TRUE(kMainApi.Call("report", native, text)) << native;
        platform().heard.clear();
        Step();
        return platform().heard;
    }
};

TEST_F(OsApiAndroidTest, EveryReportReachesItsOperation) {
    const std::pair<const char*, const char*> kReports[] = {
        {"nativeWebViewClose", "closed"},
        {"nativeCallBackWebViewReturnParam", "page a"},
        {"nativeCallBackHttpsRes", "https 1 2 a"},
        {"nativeSendSetUserNameAndPwdReq", "account a b 1"},
        {"nativeCallBackIntentMsg", "intent a b c"},
        {"nativeCallBackInstallPackage", "install a 1 2"},
        {"nativeCallBackPipStateChange", "pip 1"},
        {"nativeCallBackGPS", "place 1 a"},
        {"nativeCallBackKeyDown", "key 1 2"},
        {"nativeCallBackKeyboardChanged", "keyboard 1 2"},
        {"nativeCallBackImeActionDone", "done 1"},
        {"nativeCallBackImageTake", "image 1"},
        {"nativeSendShareLogByPlatformType", "share 1 2 a"},
        {"nativeRewardedAdLoadLogByPlatformType", "ad 1 2 "},
        {"nativeCallBackVacResult", "purchase 1 a b 2"},
        {"nativeCallBackMMBCheck", "check 1"},
        {"nativeCallBackWXAuthReult", "wx 1 a"},
        {"nativeCallBackQQAuthReult", "qq 1 a b c"},
        {"nativeCallBackFBAuthReult", "facebook 1 a b"},
        {"nativeCallBackLineAuthReult", "line 1 a b"},
        {"nativeCallBackThirdAuthReult", "third 1 2 a"},
        {"nativeCallBackFireBaseMessaging", "push 1 a"},
    };
    for (const auto& [native, effect] : kReports) EXPECT_EQ(Report(native), effect) << native;

    platform().m_iMessageOpenResult = 0;
    Report("nativeCallBackMessageOpenResult");
    EXPECT_EQ(platform().m_iMessageOpenResult, 1);
    Report("nativeCallBackFireBaseExtraMessage");
    EXPECT_EQ(platform().m_iFireBaseEventTime, 3);
    EXPECT_EQ(platform().m_iFireBaseExtraFlag, 1);
}

TEST_F(OsApiAndroidTest, ReportsComeInOrderOneAFrame) {
    for (const char* native : {"nativeCallBackKeyDown", "nativeWebViewClose"})
        kMainApi.Call("report", native, "");
    Step();
    EXPECT_EQ(platform().heard, "key 1 2");
    Step();
    EXPECT_EQ(platform().heard, "closed");
}

TEST_F(OsApiAndroidTest, ALongTextIsCutBetweenCharacters) {
    std::string text;
    while (text.size() < 2000) text += "\U0001F3B0";
    EXPECT_EQ(Report("nativeCallBackWebViewReturnParam", text), "page " + text.substr(0, 1020));
}

TEST_F(OsApiAndroidTest, AStartTextMayBeACommandForTheLobby) {
    UserDefault* settings = UserDefault::getInstance();
    Report("nativeSendUserData", "user=");
    EXPECT_EQ(platform().m_strUserData, "user=a");
    Report("nativeSendUserData", "game_ProcessExtraData=room=123456&");
    EXPECT_EQ(platform().m_strUserData, "user=a");
    EXPECT_EQ(settings->getStringForKey("key_str_domain"), "room=123456&a");
}

TEST_F(OsApiAndroidTest, AnInvitationCountsUntilTheLobbyHasUsedOne) {
    UserDefault* settings = UserDefault::getInstance();
    Report("nativeCallBackAfLink", "first");
    Report("nativeCallBackAfLink", "second");
    EXPECT_EQ(settings->getStringForKey("key_af_link_code"), "seconda");
    settings->setStringForKey("key_af_link_code", "null");
    Report("nativeCallBackAfLink", "third");
    EXPECT_EQ(settings->getStringForKey("key_af_link_code"), "null");
}

TEST_F(OsApiAndroidTest, APaidPurchaseIsCheckedAndClosed) {
    const std::string receipt(3000, 'x');
    GoogleDataRes seen;
    GooglePay::shareGooglePay()->SetCheck(
        [&](const GoogleDataRes& purchase, const GooglePay::Answer& answer) {
            seen = purchase;
            answer(0, "");
        });
    EXPECT_EQ(Report("nativeCallBackGoogleVacData", receipt), "purchase 1   0");
    GooglePay::shareGooglePay()->SetCheck(nullptr);
    EXPECT_EQ(seen.m_strPurchaseData, receipt + "b");
    EXPECT_EQ(Calls(), "closeGoogleVac(0)\n");
}

// Every operation finds its method, and hands over its values in the order that the application expects.
TEST_F(OsApiAndroidTest, TheApplicationUnderstandsEveryCall) {
    OsApiBase& os = platform();
    const std::pair<std::function<void()>, const char*> kOperations[] = {
        {[&] { os.GetDeviceUserName(); }, "GetDeviceUserName()"},
        {[&] { os.GetDeviceManufacturer(); }, "GetDeviceManufacturer()"},
        {[&] { os.GetOpenGLVersion(); }, "getOpenGLVersion()"},
        {[&] { os.GetSysLanguageName(); }, "GetSysLanguageName()"},
        {[&] { os.GetCountryName(); }, "GetCountryName()"},
        {[&] { os.GetWifiMac(); }, "GetWifiMac()"},
        {[&] { os.GetIMSI(); }, "GetIMSI()"},
        {[&] { os.GetIMEI(); }, "GetIMEI()"},
        {[&] { os.GetICCID(); }, "GetICCID()"},
        {[&] { os.GetPhoneNum(); }, "GetPhoneNum()"},
        {[&] { os.GetNetStatusName(); }, "GetNetStatusName()"},
        {[&] { os.GetDevicePower(); }, "GetDevicePower()"},
        {[&] { os.SetScreenOrientation(1); }, "SetScreenOrientation(1)"},
        {[&] { os.GetScreenOrientation(); }, "GetScreenOrientation()"},
        {[&] { os.GetScreenHeight(); }, "GetScreenHeight()"},
        {[&] { os.GetScreenWidth(); }, "GetScreenWidth()"},
        {[&] { os.GetKeybordHeight(); }, "GetKeybordHeight()"},
        {[&] { os.GetPrivacyState(2); }, "GetXuNiJiState(2)"},
        {[&] { os.GetContactInfo(); }, "GetContactInfo()"},
        {[&] { os.GetSelfVersion(); }, "GetSelfVersion()"},
        {[&] { os.GetSelfPackageName(); }, "GetSelfPackageName()"},
        {[&] { os.GetAppVersionBegin("app"), os.GetAppVersionRt(); }, "GetAppVersionRt(app)"},
        {[&] { os.GetAppVersionCode("app"); }, "GetAppVersionCode(app)"},
        {[&] { os.GetSpreadName(); }, "getMetaInfo(spread_)"},
        {[&] { os.GetChannelSpread(); }, "getMetaInfo(channel_)"},
        {[&] { os.GameExit(); }, "GameExit(exit)"},
        {[&] { os.RestartApplication(); }, "RestartApplication()"},
        {[&] { os.CanOooPpp("app"); }, "CanOpenApp(app)"},
        {[&] { os.OooPpp("app", "a", "b", "c", "d"); }, "OpenApp(app,a,b,c,d)"},
        {[&] { os.InstattPpp("path"); }, "InstallApp(path)"},
        {[&] { os.StartListenInstallPackage("app", 1, 2); }, "StartListenInstallPackage(app,1,2)"},
        {[&] { os.InstallExtraPatch("a", "b"); }, "InstallExtraPatch(a,b)"},
        {[&] { os.DeleteTempApkFile("path"); }, "DeleteTempApkFile(path)"},
        {[&] { os.ShowOSMsg("a", "b", "c", "d"); }, "ShowOSMsg(a,b,c,d)"},
        {[&] { os.OpenWebView("url", kWebPage, "title"); }, "OpenWebView(url,title,0)"},
        {[&] { os.OpenWebViewWithSize("url", kWebPage, "a", "b", "c"); }, "OpenWebViewWithSize(url,a,b,c)"},
        {[&] { os.OpenBrowser("url"); }, "OpenBrowser(url)"},
        {[&] { os.SendHttpsReq("url", 5); }, "SendHttpsReq(url,5)"},
        {[&] { os.GameShare(1, "a", "t", "x", "u", "i", "b", "c", 2, "p"); },
         "GameShare(1,a,t,x,u,i,b,c,2,p)"},
        {[&] { os.GameImgShare(1, "a", "b", 2, 3, "c"); }, "GameImgShare(1,a,b,2,3,c)"},
        {[&] { os.gameShareOneLink(1, "t", "x", "u", 77, "i", "a", "b", 2, "p"); },
         "gameShareOneLink(1,77,t,x,u,i,a,b,2,p)"},
        {[&] { os.gameShareOneLinkWithContent(1, "t", "x", "u", "77", 9, "i", "a", "b", 2, "p"); },
         "gameShareOneLink(1,77,t,x,u,i,a,b,2,p)"},
        {[&] { os.StartLoadAd(3); }, "StartLoadAd(3)"},
        {[&] { os.StartFirstLoadAd(3); }, "StartFirstLoadAd(3)"},
        {[&] { os.OnShowAd(3); }, "OnShowAd(3)"},
        {[&] { os.GetShowAdAvailbility(); }, "GetShowAdAvailbility()"},
        {[&] { os.googleVac("order", "product"); }, "googleVac(order,product)"},
        {[&] { os.WWVac("a", "b", "c", "d", "e", "f", "g"); }, "WXVac(a,b,c,d,e,f,g)"},
        {[&] { os.MMBAccountCheck(); }, "CheckAlixAccount()"},
        {[&] { os.facebookLogin(); }, "facebookLogin()"},
        {[&] { os.facebookLogingOut(); }, "facebookLogingOut()"},
        {[&] { os.lineLogin(); }, "lineLogin()"},
        {[&] { os.lineLogingOut(); }, "lineLogingOut()"},
        {[&] { os.WXAuthRequest("a"); }, "WXAuth(a)"},
        {[&] { os.QQAuthRequest("a"); }, "QQAuth(a)"},
        {[&] { os.ThirdAuthRequest(4, "a"); }, "ThirdAuth(4,a)"},
        {[&] { os.SetInputString("a"); }, "SetInputString(a)"},
        {[&] { os.CheckNickNameCorrect("a"); }, "CheckNickNameCorrect(a)"},
        {[&] { os.CopyTextToSysClipBoard("\U0001F3B0"); }, "CopyTextToSysClipBoard(\U0001F3B0)"},
        {[&] { os.GetSysClipBoardText(); }, "GetSysClipBoardText()"},
        {[&] { os.GetImageFromLocal(); }, "GetImageFromLocal(1)"},
        {[&] { os.GetImageFromCamera(); }, "GetImageFromCamera(1)"},
        {[&] { os.GetImagePhotoPath(); }, "GetImagePhotoPath()"},
        {[&] { os.SendImageToSysPhoto("a", "b"); }, "SendImageToSysPhoto(a,b)"},
        {[&] { os.SendSMS("number", "text"); }, "SendSMS(number,text)"},
        {[&] { os.SetInterceptSmsContent("a"); }, "SetInterceptSmsContent(a)"},
        {[&] { os.GetFireBaseToken(); }, "GetFireBaseToken()"},
        {[&] { os.ReportDeviceActivate(); }, "ReportDeviceActivate()"},
        {[&] { os.ReportEventRegister("a", "b", "c"); }, "ReportEventRegister(a,b,c)"},
        {[&] { os.ReportEventLogin("a", "b"); }, "ReportEventLogin(a,b)"},
        {[&] { os.ReportEventLogout("a", "b"); }, "ReportEventLogout(a,b)"},
        {[&] { os.ReportEventOrder("a", "b", 1, "c", "d"); }, "ReportEventOrder(a,b,1,c,d)"},
        {[&] { os.ReportIntoGame("a", "b", "c"); }, "ReportIntoGame(a,b,c)"},
        {[&] { os.ReportEndGame("a", "b", "c", 5000000000); }, "ReportEndGame(a,b,c,5000000000)"},
        {[&] { os.ReportIntoActivity("a", "b", "c"); }, "ReportIntoActivity(a,b,c)"},
        {[&] { os.ReportShare("a", "b", "c"); }, "ReportShare(a,b,c)"},
        {[&] { os.ReportCustomEvent("a", "b", "c", "d"); }, "ReportEndGame(a,b,c,d)"},
        {[&] { os.SdkThirdApiCommand("cmd", "a", "b", "c", "d", "e"); }, "sdkThirdApiCommand(cmd,a,b,c,d,e)"},
        {[&] { os.sdkThirdGetCommInfo("type", "a"); }, "sdkThirdGetCommInfo(type,a)"},
        {[&] { os.GetAesEncryptStr("text", "key"); }, "GetAesEncryptStr(text,key)"},
        {[&] { os.DeleteLowVerRes("path"); }, "DeleteLowVerRes(path)"},
    };
    for (const auto& [operation, call] : kOperations) {
        operation();
        EXPECT_EQ(Calls(), std::string(call) + "\n");
    }
    EXPECT_EQ(os.ConvertToPointedCode("ISO-8859-1", "utf-8", "\xE9"), "\u00E9");
    EXPECT_EQ(os.ConvertToPointedCode("no such set", "utf-8", "a"), "");
}

TEST_F(OsApiAndroidTest, AnswersAreReadWithCare) {
    OsApiBase& os = platform();
    Answer("CanSendSMS", "10");
    EXPECT_FALSE(os.CanSendSMS());
    Answer("GetNetWorkOperator", "4");
    EXPECT_EQ(os.GetNetWorkOperator(), 0);
    Answer("GetCountryName", "(null)");
    EXPECT_EQ(os.GetCountryName(), "");
    float longitude = 0, latitude = 0;
    Answer("SetJWDBase", "13.5,52.25");
    EXPECT_TRUE(os.GetJWD(longitude, latitude));
    EXPECT_EQ(latitude, 52.25f);
}

TEST_F(OsApiAndroidTest, TheDeviceKeepsItsAddress) {
    PZLocalData::sharedLocalData()->setStringForKey("local_mac_addr", "four");
    Answer("GetMacAddr", "02:00:00:00:00:01");
    EXPECT_EQ(platform().GetMacAddr(), "02:00:00:00:00:01");
    OsApiBase::Install(std::make_unique<Hearing>());
    Answer("GetMacAddr", "02:00:00:00:00:02");
    EXPECT_EQ(platform().GetMacAddr(), "02:00:00:00:00:01");
}

constexpr JavaClass kHost("com/kestrova/publicFunc/GameHost");
constexpr const char* kDesign =
    "[game position info]\ng_iWindowWidth = 1280\ng_iWindowHeight = 720\ng_fContentScaleFactor = 1\n";

TEST_F(OsApiAndroidTest, TheApplicationStartsTheGameAndDrivesItsFrames) {
    Clock::useRealTime();
    shipped.Write("tv/agent.txt", "[agent_info]\ntv_game_type = 1");
    shipped.Write("tv/conf_common/pt_base_ip5.conf", kDesign);
    Answer("GetOsVersion", "13");
    EXPECT_EQ(kHost.Ask("start", shipped.Path() + "tv/", writable.Path()), "running");
    EXPECT_TRUE(GameSceneBase::m_pLoginLayer);
    EXPECT_EQ(OsApiBase::shareOsApi()->GetOsVersion(), "tv13");
    EXPECT_EQ(Director::getInstance()->getWindow()->getFrameSize(), Size(1600, 720));

    // An activity that is made anew finds the game as it was.
    EXPECT_EQ(kHost.Ask("start", shipped.Path(), writable.Path()), "refused");
    EXPECT_EQ(OsApiBase::shareOsApi()->m_strUserData, "1");
}

TEST_F(OsApiAndroidTest, TheApplicationLendsItsSoundsKeyboardAndViews) {
    shipped.Write("pt_base_ip5.conf", kDesign);
    kHost.Ask("start", shipped.Path(), writable.Path());
    Calls();
    Ship("sound click.mp3 1");
    const int sound = AudioEngine::play2d("click.mp3", true, 0.5f);
    AudioEngine::pause(sound);
    AudioEngine::stop(sound);
    EXPECT_EQ(Calls(),
              "openSound(1,click.mp3)\nsetSoundLoop(1,1)\nsetSoundVolume(1,0.500000)\nplaySound(1)\n"
              "pauseSound(1)\ncloseSound(1)\n");

    const RefPtr<ui::EditBox> field = ui::EditBox::create({200, 50}, nullptr);
    field->setInputFlag(ui::EditBox::InputFlag::Password);
    field->openKeyboard();
    const RefPtr<ui::WebView> page = ui::WebView::create();
    std::string heard;
    page->setOnDidFinishLoading([&](ui::WebView*, const std::string& url) { heard += url; });
    page->setJavascriptInterfaceScheme("game");
    page->setOnJSCallback([&](ui::WebView*, const std::string& url) { heard += " " + url; });
    page->loadHTMLString("<p>", "rules");
    page->evaluateJS("f()");
    page->stopLoading();
    const RefPtr<ui::VideoPlayer> video = ui::VideoPlayer::create();
    video->addEventListener([&](Ref*, ui::VideoPlayer::EventType event) {
        if (event == ui::VideoPlayer::EventType::Completed) heard += " end";
    });
    video->setFileName("https://example.com/film");
    video->seekTo(2);
    video->stop();
    EXPECT_TRUE(kHost.Call("use"));
    EXPECT_EQ(field->getText(), "ab");
    EXPECT_EQ(heard, "rules game://shop end");
    EXPECT_EQ(Calls(),
              "openKeyboard(1,3)\nloadPage(1,rules,<p>,0)\nrunScript(1,f())\nstopLoading(1)\n"
              "openVideo(2,https://example.com/film,0)\nseekVideo(2,2.000000)\ncontrolVideo(2,3)\n"
              "closeKeyboard()\n");

    Scene* stage = Director::getInstance()->getRunningScene();
    page->setContentSize({300, 200});
    page->setPosition({250, 500});
    stage->addChild(page);
    Step();
    page->removeFromParent();
    EXPECT_EQ(Calls(),
              "placeView(1,260.000000,120.000000,300.000000,200.000000)\n"
              "placeView(1,0.000000,0.000000,0.000000,0.000000)\n");
}

}  // namespace
