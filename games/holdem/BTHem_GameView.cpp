#include "games/holdem/BTHem_GameView.h"

#include "app/table/ChatData.h"
#include "common/GlobalGameInfo.h"
#include "common/VK_QV_GameTextBase.h"
#include "games/holdem/BTHem_GameConf.h"
#include "games/holdem/BTHem_GameDearLayer.h"
#include "games/holdem/BTHem_GameTopLayer.h"
#include "games/holdem/BTHem_GameWordTips.h"
#include "games/holdem/BTHem_TipsAni.h"
#include "games/holdem/cards/BTHem_DealCardLayer.h"
#include "games/holdem/cards/BTHem_TableCardLayer.h"
#include "games/holdem/chips/BTHem_BetUI.h"
#include "games/holdem/guide/BTHem_BonusRuleLayer.h"
#include "games/holdem/guide/BTHem_GameRuleLayer.h"
#include "games/holdem/guide/BTHem_GuideLayer.h"
#include "games/holdem/seats/BTHem_GameSeatLayer.h"
#include "games/holdem/seats/BTHem_PlayerDetailsInfo.h"

namespace ns_bouns_them_qv_game {

namespace {

constexpr unsigned short kBackgroundMask = 2, kTableMask = 4;

Node* CreateLayerWith(Camera* camera, int depth, unsigned short flag) {
    camera->setDepth(depth);
    camera->setCameraFlag(flag);
    Node* layer = Layer::create();
    layer->addChild(camera);
    return layer;
}

}  // namespace

// The view connects before it's on stage, and the shell needs the table from then on.
BTHem_GameView::BTHem_GameView(PZLoadingBase* loading) : A_GameView(loading, 0) {
    log("BTHem_GameView ctor");
    BTHem_TableInfo::DestoryInstance();
    BTHem_TableInfo& table = State();
    table.SetTablePlayerMax(kSeats);
    table.m_iGameID = kGameId;
    table.m_pGameView = this;
    table.m_bGuide = !UserDefault::getInstance()->getBoolForKey(kGuideComplete);
}

// The next view may have come before this one goes.
BTHem_GameView::~BTHem_GameView() {
    if (BTHem_TableInfo::BelongsTo(this)) BTHem_TableInfo::DestoryInstance();
}

void BTHem_GameView::onEnter() {
    const int language = g_GlobalGameInfo.m_iLanguageType;
    BTHem_TableInfo::GetInstance();
    for (const char* sheet : {"bonus_texas_game.plist", "bonus_texas_card.plist", "bonus_texas_chip.plist",
                              "bonus_texa_word.plist"})
        AddPlist(sheet);
    PlayBKMusic();
    ChatData::GetInstance()->LoadLocalQuickText(language, kGameId);
    VK_QV_GameTextBase::GetInstance()->ReadGameText(kGameId, language);
    CreateCameraLayer();
    PutAt(this, Sprite::create("VK_jjdz_game_bg.jpg"), ScreenMiddle(), -100)
        ->setCameraMask(kBackgroundMask, false);
    A_GameView::onEnter();
    AddTableWidgets();
}

void BTHem_GameView::onExit() {
    A_GameView::onExit();
    // The table's cards go on to the next view.
    m_p3DLayer->removeAllChildren();
    BTHem_GameConf::DestroyGameConf();
}

void BTHem_GameView::AddTopLayerPlist() {
    A_GameView::AddTopLayerPlist();
    AddPlist("bonusdz_game_userinfo_res.plist");
}

// --- cameras

void BTHem_GameView::CreateCameraLayer() {
    const Size window = Director::getInstance()->getWinSize();
    log("BTHem_GameView::CreateCameraLayer width=%d height=%d", static_cast<int>(window.width),
        static_cast<int>(window.height));
    Camera* flat = Camera::createOrthographic(window.width, window.height, 0, 1);
    m_pUICameraLayer = PutAt(this, CreateLayerWith(flat, -2, kBackgroundMask), {}, -100);

    Camera* tilted = Camera::createPerspective(60, window.width / window.height, 1, 1000);
    tilted->setPosition3D({0, -300, 500});
    tilted->lookAt({});
    m_p3DLayer = PutAt(this, CreateLayerWith(tilted, -1, kTableMask));
}

void BTHem_GameView::AddChildTo3DCameraLayer(Node* node, int zOrder) {
    m_p3DLayer->addChild(node, zOrder);
    Set3DCameraMask();
}

void BTHem_GameView::Set3DCameraMask() { m_p3DLayer->setCameraMask(kTableMask); }

void BTHem_GameView::SetOtherCameraState(bool visible) {
    for (Node* layer : {m_pUICameraLayer.get(), m_p3DLayer.get()}) {
        if (layer) layer->setVisible(visible);
    }
}

// --- building and clearing

void BTHem_GameView::AddTableWidgets() {
    addChild(make<BTHem_GameDearLayer>(), 3);
    AddChildTo3DCameraLayer(&TableCards(), 0);
    addChild(make<BTHem_DealCardLayer>(), 22);
    addChild(&BetPanel(), 30);
    addChild(make<BTHem_TipsAni>(), 31);
    addChild(BTHem_GameRuleLayer::GetInstance(), 102);
    addChild(BTHem_BonusRuleLayer::GetInstance(), 103);
    m_pShowdownSteps = PutAt(this, Node::create());
}

void BTHem_GameView::InitGameElement() {
    m_pPlayerInfo = {};
    m_pGameTopLayer = nullptr;
    m_pSeatLayer = nullptr;
    m_pGuideLayer = nullptr;
    m_pBonusAni = m_pHandTipsAni = nullptr;
    m_bStakesAnnounced = false;
    m_resultHold.Release();
}

void BTHem_GameView::AddGameElement() {
    if (!m_pGameTopLayer) {
        m_pGameTopLayer = make<BTHem_GameTopLayer>();
        m_pGameTopLayer->initGameTopLayer(this);
        AddChildToGameView(m_pGameTopLayer, 22, false);
    }
    if (!m_pSeatLayer) m_pSeatLayer = PutAt(this, make<BTHem_GameSeatLayer>());
    m_pSeatLayer->ShowSetState();
}

void BTHem_GameView::ClearViewInfo(bool removeLayers) {
    for (int timer = BTI_NEXT_GAME; timer <= BTI_STAKES; ++timer) KillTimer(timer);
    m_pShowdownSteps->stopAllActions();
    ShowCardTypeAniEnd();
    m_resultHold.Release();
    m_result = {};
    m_iPotIndex = m_iPotCount = 0;
    m_bStakesAnnounced = false;

    BTHem_DealCardLayer::GetInstance()->Reset();
    TableCards().ResetToNextGame();
    State().ResetToNextGame(removeLayers);
    BetPanel().HideBtn();
    for (Seat* seat : Seats()) {
        seat->ResetToNextGame();
        State().SetPlayerExInfo(*seat);
    }
}

void BTHem_GameView::OneGameResetGameInfo() {
    A_GameView::OneGameResetGameInfo();
    ClearViewInfo(false);
}

void BTHem_GameView::ResetAllGameInfo() {
    A_GameView::ResetAllGameInfo();
    for (int place = 0; place < kSeats; ++place) RemoveSeat(place);
    OneGameResetGameInfo();
    WordTips().CloseGameWordTips(false);
    BTHem_PlayerDetailsInfo::sharePlayerDetailsInfo()->ClosePlayerDetailsInfo();
}

void BTHem_GameView::OnTimer(int id) {
    KillTimer(id);
    if (id > BTI_SHOW_NEXT_POT && id <= BTI_SHOW_NEXT_POT + kSeats + 1) return ShowNextPot();
    switch (id) {
        case BTI_NEXT_GAME: return ReadyToNextGame();
        case BTI_LOSSES: return PlayAllPlayerCoinFlyAniFormPot();
        case BTI_WINS: return ShowPlayerWinBet();
        case BTI_DEAL: return BTHem_DealCardLayer::GetInstance()->DealAllPlayerCardAni();
        case BTI_CARD_TYPE_END: return ShowCardTypeAniEnd();
        case BTI_READY: return SendReadyReq();
        case BTI_STAKES: return OpenStakes();
        default: return;
    }
}

// --- small things

void BTHem_GameView::CallBackQuitGameLog() {
    SetOtherCameraState(false);
    A_GameView::CallBackQuitGameLog();
}

// The guide has no connection to close or to renew.
void BTHem_GameView::CallBackGameEnterBackGround() {
    if (!State().m_bGuide) A_GameView::CallBackGameEnterBackGround();
}

void BTHem_GameView::CallBackGameEnterForeGround() {
    if (!State().m_bGuide) A_GameView::CallBackGameEnterForeGround();
}

void BTHem_GameView::CallBackShowRule() { BTHem_GameRuleLayer::GetInstance()->ShowRuleAni(true); }

void BTHem_GameView::ShowMyDelayTime(int milliseconds) { m_pGameTopLayer->SetNetTime(milliseconds); }

void BTHem_GameView::SetGameActInfo(Vec2& place, float& value) {
    A_GameView::SetGameActInfo(place, value);
    place = AtRightCorner({588, 180});
}

}  // namespace ns_bouns_them_qv_game
