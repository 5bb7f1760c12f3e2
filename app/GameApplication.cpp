#include "app/GameApplication.h"

#include "app/GameScene.h"
#include "app/StartUpSteps.h"
#include "app/scripts/GamebaseModule.h"
#include "engine/script/bindings/EngineBindings.h"
#include "framework/ConfigStore.h"
#include "framework/scripts/PzcommonModule.h"
#include "settings.h"

namespace {

void StartScripts() {
    constexpr const char* kSignature = "e@!q#c*lq";  // encrypted scripts begin with it
    ScriptHost* scripts = ScriptHost::getInstance();
    scripts->setKeyAndSign(std::string(settings::scriptKey), kSignature);
    offerEngineToScripts();
    OfferFrameworkToScripts();
    OfferTableGamesToScripts();
    for (const auto& [order, offer] : StartUpSteps::scriptModules) offer();
    scripts->executeString("g_app_info = {}");
}

}  // namespace

GameApplication::~GameApplication() { SimpleAudio::getInstance()->end(); }

bool GameApplication::applicationDidFinishLaunching() {
    FileUtils::getInstance()->setPopupNotify(false);
    StartScripts();
    Director* director = Director::getInstance();
    if (!director->getWindow()) director->setWindow(Window::create("demo", {1280, 720}));
    director->setAnimationInterval(1 / 60.0f);
    director->runWithScene(GameScene::create());
    return true;
}

void GameApplication::applicationDidEnterBackground() {
    m_bEnterBackGround = true;
    if (GameScene* scene = GameScene::Current()) scene->GameEnterBackGround();
    Director::getInstance()->pause();
    SimpleAudio::getInstance()->pauseBackgroundMusic();
    NotificationCenter::getInstance()->postNotification(g_strAppEnterBack);
    AudioEngine::pauseAll();
    FinishConfFlushes();
}

void GameApplication::applicationWillEnterForeground() {
    if (!std::exchange(m_bEnterBackGround, false)) return;
    GameScene* scene = GameScene::Current();
    const bool startsAnew = scene && scene->GameEnterForeGroundNew();
    Director::getInstance()->resume();
    SimpleAudio::getInstance()->resumeBackgroundMusic();
    if (!startsAnew) NotificationCenter::getInstance()->postNotification(g_strAppEnterFore);
    AudioEngine::resumeAll();
}
