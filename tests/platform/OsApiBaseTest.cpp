#include "platform/OsApiBase.h"

#include <lua.hpp>

#include "framework/PZLocalData.h"
#include "tests/kit/GameTest.h"

namespace {

class OsApiBaseTest : public GameTest {
protected:
    OsApiBaseTest() { OsApiBase::Install(std::make_unique<OsApiBase>()); }
    ~OsApiBaseTest() override { OsApiBase::Install(std::make_unique<OsApiBase>()); }
    OsApiBase& platform() { return *OsApiBase::shareOsApi(); }
};

struct PageScreen : Layer, ILobbyView {
    explicit PageScreen(std::vector<std::string>& heard) : heard(heard) {}
    void CallbackWebReturnParam(const std::string& param) override {
        removeFromParent();
        heard.push_back(param);
    }
    std::vector<std::string>& heard;
};

TEST_F(OsApiBaseTest, AScreenMayLeaveWithoutSayingSo) {
    std::vector<std::string> heard;
    auto* screen = make<PageScreen>(heard);
    scene->addChild(screen);
    platform().SetWebViewDeleget(screen);
    Step();
    platform().CallbackWebReturnParam("first");
    platform().CallbackWebReturnParam("second");
    EXPECT_EQ(heard, std::vector<std::string>{"first"});
}

TEST_F(OsApiBaseTest, ScriptsHearWhenAPageCloses) {
    ScriptHost* scripts = ScriptHost::getInstance();
    scripts->executeString("function closed(flag, effect) seen = flag * 10 + effect end");
    lua_getglobal(scripts->getState(), "closed");
    const int handler = scripts->makeHandler(-1);
    lua_pop(scripts->getState(), 1);
    scripts->setObjectHandler(&platform(), OsApiBase::kScriptWebViewClosed, handler);
    platform().OpenWebView("https://page.test", kWebPage, "title");
    platform().CallbackCloseWebView();
    lua_getglobal(scripts->getState(), "seen");
    EXPECT_EQ(lua_tointeger(scripts->getState(), -1), 2);
    lua_pop(scripts->getState(), 1);
}

TEST_F(OsApiBaseTest, ARememberedPasswordIsNotStoredInTheClear) {
    platform().SendSetUserNameAndPwd("somebody", "geheim99", true);
    const std::string stored = PZLocalData::sharedLocalData()->getStringForKey("key_str_pwd");
    EXPECT_FALSE(stored.empty());
    EXPECT_EQ(stored.find("geheim"), std::string::npos);
}

TEST_F(OsApiBaseTest, ThePlaceIsReadOnlyWhenItIsKnown) {
    struct Located : OsApiBase {
        bool SetJWDBase(int) override { return true; }
    };
    auto located = std::make_unique<Located>();
    float longitude = 1, latitude = 2;
    located->m_szJWD = "106.5";
    EXPECT_FALSE(located->GetJWD(longitude, latitude));
    EXPECT_EQ(longitude, 1);
    located->m_szJWD = "106.5,-6.25";
    EXPECT_TRUE(located->GetJWD(longitude, latitude));
    EXPECT_EQ(latitude, -6.25f);
}

}  // namespace
