#include "slots/framework/bars/Slot_BaseTopUILayer.h"

#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/hooks/ItemHooks.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "framework/SoundManage.h"
#include "lobby/logic/DailyKeys.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/hooks/PopActHooks.h"
#include "slots/framework/bars/Slot_BaseTopMenu.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/ButtonSound.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kTips = "pTips";
constexpr int kNotNowText = 7, kOpenMenuText = 22, kChooseText = 23;

}  // namespace

// --- building

Slot_BaseTopUILayer::Slot_BaseTopUILayer(Slot_BaseMainUILayer* screen)
    : m_pMainUILayer(screen),
      m_bVertical(VK_LogicLayer::IfVerticalSlotGame(Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID)) {
    m_layout = LayoutOf(m_bVertical);
}

Slot_BaseTopUILayer::Layout Slot_BaseTopUILayer::LayoutOf(bool portrait) {
    const float right = Director::getInstance()->getWinSize().width / 2, left = -right;
    if (portrait) {
        return {
            .money = {250, 48},
            .actCoin = {136, 48},
            .menuFrame = {68, 264},
            .moneyTextWidth = 155,
            .coinIconPlace = {left + 51, 0},
            .moneyPlace = {left + 160, 0},
            .moneyTextPlace = {118, 26},
            .addPlace = {left + 262, 1},
            .actCoinPlace = {right - 333, 0},
            .actCoinIconPlace = {12, 24},
            .actCoinTextPlace = {75, 26},
            .menuPlace = {right - 69, 0},
            .menuFramePlace = {right - 69, -130},
            .bagPlace = {right - 156, -4},
        };
    }
    return {
        .money = {280, 48},
        .actCoin = {120, 48},
        .menuFrame = {68, 196},
        .moneyTextWidth = 193,
        .coinIconPlace = {left + 58, 4},
        .moneyPlace = {left + 182, 2},
        .moneyTextPlace = {140, 26},
        .addPlace = {left + 314, 4},
        .actCoinPlace = {left + 428, 2},
        .actCoinIconPlace = {8, 23},
        .actCoinTextPlace = {65, 26},
        .menuPlace = {right - 75, -2},
        .menuFramePlace = {right - 75, -93},
        .bagPlace = {right - 151, 4},
    };
}

void Slot_BaseTopUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_ui.plist", "slot_top_u_new.plist", "gamebase_coin_u.plist",
                     "slot_jbdj_word_ui.plist", "VK_prop_img_ui.plist"});
    const SoundAttribute& sound = SoundManage::shareSoundManage()->GetAllAttribute();
    m_bSoundOn = sound.bOpenMusic || sound.bOpenSound;
    CreateMoney();
    CreateActCoin();
    CreateMenuButton();
    CreateJbdjIcon();
    CreateFlash();
}

void Slot_BaseTopUILayer::CreateMoney() {
    Node* box = AddStretched(this, "Slot_v_RD_top_bg.png", m_layout.money, m_layout.moneyPlace);
    AddFrame(this, "VK_icon_jb_slot.png", m_layout.coinIconPlace, {.scale = 0.65f});
    m_pMoneyLabel = AddNumber(box, m_layout.moneyTextPlace);
    m_pMoneyLabel->setName("money");
    m_pMoneyLabel->setScale(0.96f);
    m_pAddBtn = AddButton(this, "Slot_v_RD_top_btn_add.png", m_layout.addPlace);
}

void Slot_BaseTopUILayer::CreateActCoin() {
    Node* box = AddStretched(this, "Slot_v_RD_top_bg.png", m_layout.actCoin, m_layout.actCoinPlace);
    box->setVisible(false);
    m_pActCoinBg = box;
    AddActCoinButton();
    m_pActCoinLabel = AddNumber(box, m_layout.actCoinTextPlace);
    m_pActCoinLabel->setName("act_coin");
    AddFrame(box, VK_LogicLayer::GetActIconSprName(kActivityCoinInGame), m_layout.actCoinIconPlace);
}

void Slot_BaseTopUILayer::AddActCoinButton() {
    Node* box = m_pActCoinBg.get();
    PutAt(box, CreateEmptyButton(box->getContentSize(), {}, [this] { OnBtnAct(); }), MiddleOf(*box));
}

void Slot_BaseTopUILayer::CreateMenuButton() {
    m_pMenuFrame =
        AddStretched(this, "Slot_v_RD_top_btn_more_frame.png", m_layout.menuFrame, m_layout.menuFramePlace);
    m_pMenuFrame->setVisible(false);
    m_pMenuBtn = AddButton(this, "Slot_v_RD_top_btn_more.png", m_layout.menuPlace);
}

void Slot_BaseTopUILayer::CreateJbdjIcon() {
    const bool isRoom = Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID == kSlotVU777Zavoda;
    const Vec2 place = isRoom ? Vec2(481 - GameSceneBase::m_ptROffset.x / 2, -4) : m_layout.bagPlace;
    Node* holder = PutAt(this, Node::create(), place, -1);
    m_pJbdjNode = holder;
    m_pJbdjBtn = AddButton(holder, "DJk_icon_bb.png", {});
    m_pJbdjBtn->setScale(0.6f);
    m_pJbdjBtn->setZoomScale(0);
    AddFrame(holder, "DJk_wz_bb.png", {0, -25});
}

void Slot_BaseTopUILayer::CreateFlash() {
    constexpr float kWidth = 1560, kHeight = 70;
    auto* flash = LayerColor::create({0, 0, 0, 200}, kWidth, kHeight);
    flash->setIgnoreAnchorPointForPosition(false);
    flash->setAnchorPoint({0.5f, 0.5f});
    flash->setPositionY(m_bVertical && GameSceneBase::m_ptBOffset.y > 0 ? 60.0f : 0.0f);
    flash->setVisible(false);
    addChild(flash);
    m_pColorBar = flash;
    AddText(flash, Slot_BaseText::g_szSlotText[kNotNowText], {22}, MiddleOf(*flash));
}

ui::Button* Slot_BaseTopUILayer::AddButton(Node* parent, const std::string& picture, const Vec2& place) {
    const auto click = [this](Ref* sender) { OnClickBtn(sender); };
    return PutAt(parent, CreateButton(picture, picture, click, {.zoom = 0.1f}), place);
}

Label* Slot_BaseTopUILayer::AddNumber(Node* box, const Vec2& place) {
    return AddDigits(box, "lanterns47_jbp_nf.fnt", "0", place, {.kerning = -3});
}

// --- buttons

void Slot_BaseTopUILayer::setBtnStatus(int status) {
    // A pick, a choice or a wheel that waits in vain mustn't cover the way out. Message boxes stay in front.
    constexpr int kInFrontOfFeatures = 500;
    setLocalZOrder(status == kBroken ? kInFrontOfFeatures : 0);
    m_iBtnStatus = status;
    if (m_pMainUILayer) m_pMainUILayer->SetBuyFeatureLayerOpacity(status == kIdle);
}

void Slot_BaseTopUILayer::OnClickBtn(Ref* sender) {
    PlayButtonSound();
    if (m_iBtnStatus == kSpinning) return showColor();
    if (sender == m_pMenuBtn.get()) return CreateMenuLayer();
    if (!m_pMainUILayer || m_iBtnStatus == kBroken || !m_pMainUILayer->CanShowShop()) return showColor();
    if (sender == m_pAddBtn.get()) m_pMainUILayer->CallBackUserBuy();
    if (sender == m_pJbdjBtn.get()) m_pMainUILayer->CreateJbdjLayer();
    if (sender == m_pNetBtn.get()) m_pNetNumBg->setVisible(!m_pNetNumBg->isVisible());
}

void Slot_BaseTopUILayer::showColor() {
    if (!m_pColorBar) return;
    m_pColorBar->stopAllActions();
    m_pColorBar->setVisible(true);
    RunLater(m_pColorBar.get(), 2, [this] { m_pColorBar->setVisible(false); });
}

void Slot_BaseTopUILayer::RefreshJbdjIcon() {
    if (m_pJbdjNode) m_pJbdjNode->setVisible(true);
}

// --- menu

Slot_BaseTopMenu* Slot_BaseTopUILayer::CreateMenu(bool soundOn, bool portrait) {
    return make<Slot_BaseTopMenu>(this, soundOn, portrait);
}

void Slot_BaseTopUILayer::CreateMenuLayer() {
    CloseMenu();
    m_pTopMenu = CreateMenu(m_bSoundOn, m_bVertical);
    (m_pMenuFrame ? m_pMenuFrame.get() : this)->addChild(m_pTopMenu.get());
    if (m_pMenuFrame) m_pMenuFrame->setVisible(true);
    if (m_pNetNode) m_pNetNode->setVisible(false);
    if (m_iGuideStep == 1) setGuideWithID(kMenuGuide, 2);
}

void Slot_BaseTopUILayer::CloseMenu() {
    if (!m_pTopMenu) return;
    m_pTopMenu->removeFromParent();
    m_pTopMenu = nullptr;
    if (m_pMenuFrame) m_pMenuFrame->setVisible(false);
    if (m_pNetNode) m_pNetNode->setVisible(true);
}

void Slot_BaseTopUILayer::CallBackTopMenu(int choice) {
    // First of all, or the windows that a choice opens would hear no touches.
    CloseMenu();
    if (m_iGuideStep == 2) setGuideWithID(0, 0);
    if (choice == Slot_BaseTopMenu::kSound)
        m_bSoundOn = !m_bSoundOn;
    else
        Local().EndAutoSpins("the menu opens a window");  // what opens covers "stop"
    if (!m_pMainUILayer) return;
    switch (choice) {
        case Slot_BaseTopMenu::kSound: return m_pMainUILayer->CallBackSoundSetting();
        case Slot_BaseTopMenu::kQuit: return m_pMainUILayer->CallBackExitGame();
        case Slot_BaseTopMenu::kRules: return m_pMainUILayer->CallBackOpenRule();
    }
}

void Slot_BaseTopUILayer::setGuideWithID(int id, int step) {
    m_iGuideStep = id == kMenuGuide && (step == 1 || step == 2) ? step : 0;
    if (m_pGuideBg) m_pGuideBg->removeFromParent();
    if (m_iGuideStep == 0) return;
    const Vec2 place{m_iGuideStep == 1 ? 474.0f : 404.0f, -70};
    Node* bubble = AddStretched(this, "rivo_tips.png", {300, 74}, place, {.insets = {70, 30, 10, 10}});
    m_pGuideBg = bubble;
    Label* text =
        AddText(bubble, Slot_BaseText::g_szSlotText[m_iGuideStep == 1 ? kOpenMenuText : kChooseText],
                {18, {255, 236, 133}, kSystem}, {150, 32});
    text->setDimensions(260, 0);
    // Its arrow points to the left in the picture.
    bubble->setScaleX(-1);
    text->setScaleX(-1);
}

// --- coins

void Slot_BaseTopUILayer::setMoney(int64_t money) {
    m_money.Show(money);
    unscheduleUpdate();
    ShowMoney();
}

void Slot_BaseTopUILayer::addMoney(int64_t amount, int) {
    if (amount <= 0) return;
    m_money.Add(amount);
    scheduleUpdate();
}

void Slot_BaseTopUILayer::update(float) {
    m_money.Step();
    if (!m_money.IsRunning()) unscheduleUpdate();
    ShowMoney();
}

void Slot_BaseTopUILayer::ShowMoney() {
    if (!m_pMoneyLabel) return;
    m_pMoneyLabel->setString(ComMethod::GetMonyString(m_money.Shown(), kGrouped));
    FitMoney(m_money.Shown());
}

void Slot_BaseTopUILayer::FitMoney(int64_t) {
    ComMethod::SetLabelScaleByMaxWidth(m_pMoneyLabel.get(), m_layout.moneyTextWidth, 5);
}

void Slot_BaseTopUILayer::setActCoin(int coins) {
    constexpr int kWide = 999;
    if (!Slot_BaseGameLogic::m_baseActInfo.m_bActCoin || !m_pActCoinBg || m_pActCoinBg->isVisible()) return;
    unschedule(&Slot_BaseTopUILayer::updateActCoin);
    m_actCoin.Show(coins);
    m_pActCoinBg->setVisible(true);
    m_pActCoinLabel->setScale(coins > kWide ? 0.8f : 1.0f);
    ShowActCoin();
    CheckShowActTips();
}

void Slot_BaseTopUILayer::addActCoin(int coins) {
    if (coins <= 0) return;
    m_actCoin.Add(coins);
    schedule(&Slot_BaseTopUILayer::updateActCoin, 1 / 60.0f);
}

void Slot_BaseTopUILayer::updateActCoin(float) {
    m_actCoin.Step();
    ShowActCoin();
    if (m_actCoin.IsRunning()) return;
    unschedule(&Slot_BaseTopUILayer::updateActCoin);
    CheckShowActTips();
}

void Slot_BaseTopUILayer::ShowActCoin() {
    if (m_pActCoinLabel) m_pActCoinLabel->setString(ComMethod::GetMonyString(m_actCoin.Shown(), kGrouped));
}

// Once a day the bar says by itself what the coins are good for.
void Slot_BaseTopUILayer::CheckShowActTips() {
    const PopActInfo* activity = PopActHooks::info();
    const Slot_BaseLogicInfo& player = Slot_BaseGameLogic::m_baseLogicInfo;
    if (!activity || player.m_iActiCoin < activity->lobby_window_act_coin_num) return;
    const std::string key = FormatText(KeyOf(DailyKey::kSlotActivityTip), player.m_iUserID);
    UserDefault* store = UserDefault::getInstance();
    if (store->getIntegerForKey(key) != 0) return;
    ShowActCoinTips();
    store->setIntegerForKey(key, 1);
    store->flush();
}

void Slot_BaseTopUILayer::ShowActCoinTips() {
    const PopActInfo* activity = PopActHooks::info();
    if (!activity || activity->btn_tips_text.empty() || !m_pActCoinBg || getChildByName(kTips)) return;
    Label* text = CreateText(activity->btn_tips_text, {24, {238, 203, 128}, kRegular, kLeft});
    const float oneLine = text->getContentSize().height;
    if (m_bVertical) text->setMaxLineWidth(300);
    const float more = text->getContentSize().height - oneLine;
    Node* bubble = AddStretched(this, "slot_main_tips.png", {WidthOf(text) + 30, 74 + more},
                                m_pActCoinBg->getPosition() + Vec2(-37, -60 - more / 2),
                                {.anchor = kLeft, .insets = {60, 22, 7, 28}, .name = kTips});
    PutAt(bubble, text, {14, 33 + more / 2});
    RemoveAfter(bubble, 5);
}

void Slot_BaseTopUILayer::OnBtnAct() {
    if (Node* tips = getChildByName(kTips)) return tips->removeFromParent();
    ShowActCoinTips();
}

// --- the connection

void Slot_BaseTopUILayer::CreateNetNode() {
    AddPlist("slot_net_test_ui.plist");
    Node* holder = Node::create();
    holder->setPosition((m_pMenuBtn ? m_pMenuBtn->getPosition() : m_layout.menuPlace) + Vec2(0, -55));
    holder->setVisible(!m_pTopMenu);
    addChild(holder);
    m_pNetNode = holder;
    for (int i = 0; i < 3; ++i)
        m_pWifiIcon[i] = AddFrame(holder, FormatText("slot_game_wifi_%d.png", i + 1), {});

    m_pNetBtn = AddButton(holder, "", {});
    m_pNetBtn->setName("wifi");
    m_pNetBtn->setContentSize({50, 50});
    m_pNetNumBg = AddFrame(holder, "slot_game_wifi_num_bg.png", {0, -32});
    m_pNetNumBg->setVisible(false);
    m_pNetLabel = AddText(m_pNetNumBg.get(), "", {20}, {37, 13});
    ComMethod::enableCascadeOpacityRecursively(holder);
}

void Slot_BaseTopUILayer::RefreshNetTest(int milliseconds) {
    struct Speed {
        int below;  // milliseconds
        Color3B color;
    };
    static const Speed kSpeeds[] = {{100, {59, 254, 55}}, {300, {255, 215, 31}}, {INT_MAX, {255, 84, 84}}};
    constexpr int kMostShown = 999;

    if (!m_pNetNode) CreateNetNode();
    size_t speed = 0;
    while (milliseconds >= kSpeeds[speed].below && speed + 1 < std::size(kSpeeds)) ++speed;
    for (size_t i = 0; i < m_pWifiIcon.size(); ++i) m_pWifiIcon[i]->setVisible(i == speed);
    m_pNetLabel->setString(std::to_string(std::min(milliseconds, kMostShown)) + "ms");
    m_pNetLabel->setColor(kSpeeds[speed].color);
    if (speed == 2) m_pNetNumBg->setVisible(true);
}

}  // namespace SLOTCOMMON_NS
