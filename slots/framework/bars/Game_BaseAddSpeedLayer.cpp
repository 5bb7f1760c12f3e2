#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"

#include <algorithm>
#include <cmath>

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "app/net/GameLogicLayer.h"
#include "common/LobbyTexts.h"
#include "common/animation/ExSkeletonAnimation.h"
#include "common/animation/SpineCache.h"
#include "common/pictures/SpriteInverseOp.h"
#include "common/pieces/Pieces.h"
#include "engine/script/ScriptHost.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/hooks/ShopHooks.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int kLastLevel = 4;
constexpr const char* kLevelTexts[] = {"*1", "*2", "*4", "*8", "*16"};
constexpr const char* kLevelKey = "xk_slot_speed_index";
constexpr const char* kGuideKey = "xk_slot_speed_guide";
constexpr int kGuideDone = 100;
constexpr int kGuideOrder = 9999;
constexpr float kDragDistance = 20;

// Lines of the table of activity texts.
enum { kTextVipNeeded = 90, kTextGuide1 = 91, kTextGuide2 = 92, kTextShopClosed = 95 };

void Store(const char* key, int value) {
    UserDefault::getInstance()->setIntegerForKey(key, value);
    UserDefault::getInstance()->flush();
}

// A strip that lies to the left of the button. The picture stands upright, so it's turned, and what lies on
// it is turned back.
Node* AddTipsStrip(Node* parent, const Size& size, const Vec2& button) {
    Node* strip = AddStretched(parent, "slot_main_tips.png", size, button + Vec2(-35, 0),
                               {.anchor = {0.5f, 1}, .insets = {60, 22, 7, 28}});
    strip->setRotation(90);
    return strip;
}

void AddTipsText(Node* strip, const std::string& text, float fontSize, const Vec2& place) {
    AddText(strip, text, {fontSize, {238, 203, 128}}, place)->setRotation(-90);
}

int MinimumVip() { return VK_LogicLayer::m_LobbyInfo.iSlotAddSpeedVip; }
bool IsVipTooLow() { return MinimumVip() > 0 && VK_LogicLayer::GetVip() < MinimumVip(); }

}  // namespace

Game_BaseAddSpeedLayer* Game_BaseAddSpeedLayer::create(IGameBaseCallBack* host) {
    return make<Game_BaseAddSpeedLayer>(host);
}

Game_BaseAddSpeedLayer::Game_BaseAddSpeedLayer(IGameBaseCallBack* host) : m_pCallBack(host) {
    m_fSlotsTimeScale = 1;
    m_iSlotsMinSpinGap = 360;
}

void Game_BaseAddSpeedLayer::init(int order, int gameId, int replay) {
    m_iOrder = order;
    m_iGameID = gameId;
    m_iReplay = replay;
}

void Game_BaseAddSpeedLayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("game_top_add_speed.plist");
    AddPlist("gamebase_bottom_u.plist");
    ReadActData();
    setLocalZOrder(m_iOrder);

    const Vec2 place = StartPlace();
    CreateButton(place);
    setTouchMode(TouchMode::OneByOne);
    setSwallowsTouches(false);
    setTouchEnabled(true);

    const int stored = UserDefault::getInstance()->getIntegerForKey(kLevelKey);
    const bool isLocked = IsVipTooLow() && m_iReplay == 0;
    m_pLockSprite->setVisible(isLocked);
    m_iSpeedIndex = isLocked || stored < 0 || stored > kLastLevel ? 0 : stored;
    m_fSlotsTimeScale = ScaleOfLevel();
    UpdateBtn();

    CreateVipTips(place);
}

void Game_BaseAddSpeedLayer::onExit() {
    SaveSpeed();
    ResetSlotsTimeScale();
    PZGameLayer::onExit();
}

Vec2 Game_BaseAddSpeedLayer::StartPlace() const {
    const bool isScript = VK_LogicLayer::IfCGameGameID(m_iGameID);
    if (isScript || VK_LogicLayer::IfVerticalSlotGame(m_iGameID)) {
        const float fromTop = GameSceneBase::m_ptBOffset.y > 0 ? 90 : 40;
        return {isScript ? 205.f : 129.f, Director::getInstance()->getWinSize().height / 2 - fromTop};
    }
    const Vec2 edge = SideShift();
    return edge + Vec2(588, m_iGameID == kSlotVU777Zavoda ? -215 : -100);
}

void Game_BaseAddSpeedLayer::CreateButton(const Vec2& place) {
    const std::string picture = "slot_top_btn_fast1.png";
    auto* button = ui::Button::create(picture, picture, picture, ui::TextureResType::Plist);
    button->setName("pBtnSpeed");
    button->setTouchEnabled(false);  // the layer tells taps from drags
    button->setPosition(place);
    button->setScale(0.95f);
    addChild(button);
    m_pSpeedBtn = button;

    m_pBtnIcon = AddFrame(button, "Slot_top_btn_fast.png", MiddleOf(*button) + Vec2(2, 0));
    m_pSpeedLabel = AddDigits(button, "gametop_btn_fast_n.fnt", kLevelTexts[0], {34.5f, 3}, {.z = 1});
    m_pLockSprite = AddFrame(button, "solt_js_s.png", {56.87f, 54.11f}, {.z = 1});
}

void Game_BaseAddSpeedLayer::CreateVipTips(const Vec2& place) {
    Node* strip = AddTipsStrip(this, {80, 400}, place);
    const std::string level = ShopHooks::vipName(AddAmount(MinimumVip(), -1));
    AddTipsText(strip, FormatText(VK_QvActivityTTFText::g_szActivityText[kTextVipNeeded], level), 24,
                {32, 200});

    const std::string picture = "Slot_grand_btn_1.png";
    auto* buy = ui::Button::createWithExtraAbove(picture, picture, picture, "Slot_grand_btn_1_sj.png",
                                                 ui::TextureResType::Plist);
    buy->addClickEventListener([this](Ref* sender) { OnClickBuyBtn(sender); });
    buy->setPosition({74.32f, 200});
    buy->setRotation(-90);
    strip->addChild(buy);

    strip->setVisible(false);
    m_pVipTipsFrame = strip;
}

void Game_BaseAddSpeedLayer::CreateGuide(const Vec2& place) {
    Node* guide = Node::create();
    addChild(guide);
    m_pGuideNode = guide;

    const Vec2 middle = ScreenMiddle();
    auto* hole = Scale9Sprite::create("guideMask.png");
    hole->setPreferredSize({80, 90});
    hole->setPosition(middle + place);
    guide->addChild(
        SpriteInverseOp::createWithStencilNodes({middle.x * 2, middle.y * 2}, {0, 0, 0, 128}, {hole}));

    Node* strip = AddTipsStrip(guide, {90, 580}, place);
    strip->setScale(0.8f);
    AddTipsText(strip, VK_QvActivityTTFText::g_szActivityText[kTextGuide1], 30, {29.38f, 283});
    AddTipsText(strip, VK_QvActivityTTFText::g_szActivityText[kTextGuide2], 30, {62.32f, 283});

    auto* hand = ExSkeletonAnimation::createWithBinaryFile("vorn_guide_EFF_universal.skel",
                                                           "vorn_guide_EFF_universal.atlas");
    hand->setAnimation(0, "xsyd", true);
    PutAt(guide, hand, place, 30, "SprHandle");
}

void Game_BaseAddSpeedLayer::ReadActData() {
    const std::string file = FileUtils::getInstance()->getWritablePath() + "slot_game_info_2.conf";
    ClearConfInfo(file);
    if (!FileUtils::getInstance()->isFileExist(file)) {
        log("Game_BaseAddSpeedLayer --- slot_game_info_2 not found");
        return;
    }
    constexpr int kSections = 100;
    for (int i = 0; i < kSections; ++i) {
        const std::string section = std::to_string(i);
        const auto number = [&](const char* key, const char* otherwise) {
            int value = 0;
            GetConfValue(value, key, file, section, otherwise);
            return value;
        };
        if (number("game_id", "0") != m_iGameID) continue;

        m_iSlotsMinSpinGap = number("min_spin_gap", "360");
        m_iSpeGameSpeedNum = number("special_gameplay_speed", "0");
        const bool isOld = VK_LogicLayer::m_LobbyInfo.iVersion < number("versionx16", "129");
        std::string text;
        GetConfValue(text, isOld ? "speed_up_mul" : "speed_up_mul_x16", file, section);
        const std::vector<int> speeds = ToInts(text, ",");
        // Time mustn't stand still or run backwards.
        const bool isUsable = speeds.size() == m_iSpeedMul.size() && std::ranges::min(speeds) > 0;
        if (isUsable) std::ranges::copy(speeds, m_iSpeedMul.begin());
        return;
    }
}

void Game_BaseAddSpeedLayer::UpdateBtn() {
    const bool isCapped = m_iSpeGameControl != 0 && m_iSpeedIndex >= m_iSpeGameSpeedNum;
    if (!isCapped) Director::getInstance()->setTimeScale(m_fSlotsTimeScale);
    Director::getInstance()->getEventDispatcher()->dispatchCustomEvent("CHANGE_SPEEN_BTN");
    if (!m_pSpeedBtn) return;

    m_pSpeedLabel->setString(kLevelTexts[m_iSpeedIndex]);
    m_pSpeedBtn->removeChildByName("pAddAni");
    if (SkeletonAnimation* glow = SpineCache::GetInstance()->getSpine("slot_accelerator_EFF_universal")) {
        glow->setAnimation(0, m_iSpeedIndex > 0 ? "x2" : "x1", true);
        PutAt(m_pSpeedBtn.get(), glow, MiddleOf(*m_pSpeedBtn.get()), 0, "pAddAni");
    }
    m_pBtnIcon->stopAllActions();
    if (m_iSpeedIndex > 0) {
        m_pBtnIcon->runAction(RepeatForever::create(
            Sequence::create(ScaleTo::create(0.3f, 0.95f), ScaleTo::create(0.3f, 1.05f))));
    }
}

void Game_BaseAddSpeedLayer::OnClickBtn(Ref*) {
    if (!m_pSpeedBtn || !m_pSpeedBtn->isEnabled()) return;
    if (IsLocked()) {
        m_pVipTipsFrame->stopAllActions();
        m_pVipTipsFrame->setVisible(true);
        m_pVipTipsFrame->runAction(Sequence::create(DelayTime::create(6), Hide::create()));
        return;
    }
    m_iSpeedIndex = m_iSpeedIndex < kLastLevel ? m_iSpeedIndex + 1 : 0;
    m_fSlotsTimeScale = ScaleOfLevel();
    m_bSpeedChanged = true;
    SaveSpeed();
    UpdateBtn();
}

void Game_BaseAddSpeedLayer::OnClickBuyBtn(Ref*) {
    IGameBaseCallBack* host = m_pCallBack.get();
    if (!host) {
        ScriptHost::getInstance()->executeGlobalFunction("onNotificationOpenShopToLua");
    } else if (host->CanShowShop()) {
        host->CallBackUserBuy2(0);
    } else {
        GameSceneBase::ShowMsgBox(0, VK_QvActivityTTFText::g_szActivityText[kTextShopClosed],
                                  kMsgStripCountdown, this, {}, {}, 3);
    }
}

bool Game_BaseAddSpeedLayer::onTouchBegan(Touch* touch, Event* event) {
    m_bDragging = false;
    m_bTouchInBtn =
        m_pSpeedBtn && m_pSpeedBtn->getBoundingBox().containsPoint(convertToNodeSpace(touch->getLocation()));
    if (m_bTouchInBtn) event->stopPropagation();
    return true;
}

void Game_BaseAddSpeedLayer::onTouchMoved(Touch* touch, Event*) {
    if (!m_pSpeedBtn || IsLocked() || m_pGuideNode) return;
    const Vec2 point = convertToNodeSpace(touch->getLocation());
    const bool isOnButton = m_pSpeedBtn->getBoundingBox().containsPoint(point);
    if (isOnButton && IsFarFromButton(point)) m_bDragging = true;
    if (m_bDragging) m_pSpeedBtn->setPosition(point);
}

void Game_BaseAddSpeedLayer::onTouchEnded(Touch* touch, Event*) {
    if (!m_pSpeedBtn) return;
    const Vec2 point = convertToNodeSpace(touch->getLocation());
    const bool isOnButton = m_pSpeedBtn->getBoundingBox().containsPoint(point);
    const bool wasDragging = std::exchange(m_bDragging, false);
    const bool beganInButton = std::exchange(m_bTouchInBtn, false);
    if (m_pGuideNode) {
        if (!isOnButton) return;
        EndGuide(kGuideDone);
        GameLogicLayer::shareGameLogicLayer()->RecordGameStateNew(kUseSlotSpeedGuide, 0, m_iGameID, 0, 0);
        return;
    }
    setLocalZOrder(m_iOrder);
    if (!isOnButton) {
        m_pVipTipsFrame->stopAllActions();
        m_pVipTipsFrame->setVisible(false);
    }
    if (wasDragging) {
        KeepButtonInWindow();
    } else if (isOnButton) {
        OnClickBtn(this);
    } else if (beganInButton && !IsLocked() && IsFarFromButton(point)) {
        m_pSpeedBtn->setPosition(point);
        KeepButtonInWindow();
    }
}

void Game_BaseAddSpeedLayer::onTouchCancelled(Touch*, Event*) {
    m_bDragging = m_bTouchInBtn = false;
    if (!m_pGuideNode) setLocalZOrder(m_iOrder);
}

bool Game_BaseAddSpeedLayer::IsFarFromButton(const Vec2& point) const {
    const Vec2 way = point - m_pSpeedBtn->getPosition();
    return std::abs(way.x) >= kDragDistance || std::abs(way.y) >= kDragDistance;
}

void Game_BaseAddSpeedLayer::KeepButtonInWindow() {
    constexpr float kMargin = 10;
    const Size window = Director::getInstance()->getWinSize();
    const Vec2 most(window.width / 2 - kMargin, window.height / 2 - kMargin);
    const Vec2 place = m_pSpeedBtn->getPosition();
    m_pSpeedBtn->setPosition(std::clamp(place.x, -most.x, most.x), std::clamp(place.y, -most.y, most.y));
}

void Game_BaseAddSpeedLayer::ShowGuide() {
    // Without its picture the player couldn't tap the button, which alone ends the guide.
    if (!m_pSpeedBtn || m_pSpeedBtn->getContentSize() == Size() || m_pGuideNode) return;
    CreateGuide(m_pSpeedBtn->getPosition());
    setLocalZOrder(kGuideOrder);
    setSwallowsTouches(true);
}

void Game_BaseAddSpeedLayer::EndGuide(int count) {
    setLocalZOrder(m_iOrder);
    setSwallowsTouches(false);
    if (m_pGuideNode) m_pGuideNode->removeFromParent();
    Store(kGuideKey, count);
}

void Game_BaseAddSpeedLayer::RemoveGuideTips(float) {
    EndGuide(UserDefault::getInstance()->getIntegerForKey(kGuideKey) + 1);
}

void Game_BaseAddSpeedLayer::SaveSpeed() { Store(kLevelKey, m_iSpeedIndex); }

void Game_BaseAddSpeedLayer::ResetSlotsTimeScale() {
    m_fSlotsTimeScale = 1;
    m_iSpeedIndex = 0;
    Director::getInstance()->setTimeScale(1);
}

void Game_BaseAddSpeedLayer::SmallGameGuideReset() {
    m_iSpeedIndex = 0;
    m_fSlotsTimeScale = ScaleOfLevel();
    UpdateBtn();
}

void Game_BaseAddSpeedLayer::SmallGameGuideLockBtn(bool enabled) {
    if (m_pSpeedBtn) m_pSpeedBtn->setEnabled(enabled);
}

void Game_BaseAddSpeedLayer::ResetLock() {
    if (m_pLockSprite) m_pLockSprite->setVisible(IsVipTooLow());
}

void Game_BaseAddSpeedLayer::setSpeGameControl(int control) {
    if (m_iSpeGameSpeedNum <= 0) return;
    m_iSpeGameControl = control;
    if (control == 0) {
        UpdateBtn();
    } else if (m_iSpeedIndex >= m_iSpeGameSpeedNum) {
        Director::getInstance()->setTimeScale(static_cast<float>(m_iSpeedMul[m_iSpeGameSpeedNum - 1]) / 100);
    }
}

}  // namespace SLOTCOMMON_NS
