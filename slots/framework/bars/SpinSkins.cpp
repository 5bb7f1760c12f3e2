// The look that a prop gives the bar for a while.
#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "common/animation/SpineCache.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/logic/ServerTime.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int kSkinTimer = 45;
constexpr int kCountdown = 300;  // seconds
constexpr const char* kEffects = "slot_spinskin_EFF_universal";
// Lines of the lobby's texts.
enum { kTrialText = 720, kOverText = 724, kBoughtText = 725 };
// Where the prop comes from.
enum Source { kOnTrial = 1, kBought = 2 };

}  // namespace

void Slot_BaseBottomUILayer::ShowOwnSkin() {
    const VK_LogicLayer* logic = VK_LogicLayer::shareLogicLayer();
    if (!logic->CheckSlotSpinSkinStart()) return;
    const int prop = VK_LogicLayer::m_LobbyInfo.iSpinSkinValue;
    ChangeSpinSkinByType(prop, logic->GetPropInfo(prop).iBuff1);
}

void Slot_BaseBottomUILayer::ChangeSpinSkinByType(int propId, int source) {
    m_iSkinSource = source;
    m_iSkinType = propId;
    m_iSkinEndTime = VK_LogicLayer::shareLogicLayer()->GetPropInfo(propId).iLastTime;
    if (propId == kPropSpinSkin || propId == 0) {
        const bool skin = propId != 0;
        const BarLook& look = LookOf(skin);
        for (const char* sheet : look.sheets) AddPlist(sheet);
        setSpinStyle();
        if (skin) PutSkinOn(m_stSpinStyle);
        ShowLook(look);
        ShowSkinExtras(skin ? &look : nullptr);
    }
    setSpinStopStatus(m_iBtnStatus);
}

// What only a skin has: an effect below the spin button, and the countdown.
void Slot_BaseBottomUILayer::ShowSkinExtras(const BarLook* skin) {
    KillTimer(kSkinTimer);
    m_iSkinLoopOn = 0;
    for (const char* name : {"zd_loop_d", "pNodeTimeTips"}) m_pTipsNode->removeChildByName(name);
    if (!skin) return;
    if (SkeletonAnimation* effect = SpineCache::GetInstance()->getSpine(kEffects)) {
        effect->setAnimation(0, "zd_loop_d", true);
        effect->setPosition(skin->spinPlace);
        effect->setVisible(false);
        AddPart("zd_loop_d", effect, -1);
    }
    AddSkinCountdown(*skin);
    SetTimer(kSkinTimer, 1);
}

void Slot_BaseBottomUILayer::AddSkinCountdown(const BarLook& skin) {
    // The bubble's picture points upwards: it stands on its head, and what is in it stands upright again.
    auto* bubble = Scale9Sprite::createWithSpriteFrameName("slot_main_tips.png", {60, 22, 7, 28});
    bubble->setPreferredSize({279, 80});
    bubble->setScaleY(-1);
    bubble->setPosition(skin.countdownPlace);
    bubble->setVisible(false);
    AddPart("pNodeTimeTips", bubble, 2);

    m_pSkinTimeLabel = AddText(bubble, "", {22}, {143.09f, 40});
    m_pSkinTimeLabel->setScaleY(-1);
    const auto close = [this] {
        m_iClosedCountdown = m_iSkinEndTime;
        m_pTipsNode->removeChildByName("pNodeTimeTips");
    };
    PutAt(bubble, CreateButton(skin.countdownClose, "close_countdown", close, {.zoom = 0.1f}), {259, 20});
}

Node* Slot_BaseBottomUILayer::GetTimeTipsNode() { return m_pTipsNode->getChildByName("pNodeTimeTips"); }

void Slot_BaseBottomUILayer::OnTimer(int id) {
    if (id != kSkinTimer || m_iSkinEndTime < 0) return;
    const int left = SecondsToServerTime(m_iSkinEndTime);
    if (left <= 0) return EndSkin();
    Node* bubble = GetTimeTipsNode();
    if (!bubble || (left <= kCountdown && m_pAutoPanel->isVisible())) return;
    bubble->setVisible(left <= kCountdown && m_iClosedCountdown != m_iSkinEndTime);
    const std::string time = ComMethod::GetLeftTimeString(left);
    const LanguageTable& texts = VK_QvGameText::g_szGameText;
    m_pSkinTimeLabel->setString(m_iSkinSource == kBought    ? FormatText(texts[kBoughtText], time)
                                : m_iSkinSource == kOnTrial ? texts[kTrialText] + " " + time
                                                            : "");
}

void Slot_BaseBottomUILayer::EndSkin() {
    if (m_iSkinSource == kOnTrial || m_iSkinSource == kBought) {
        GameSceneBase::ShowMsgBox(0, VK_QvGameText::g_szGameText[kOverText], kMsgStrip, this, {}, {}, 3);
    }
    ChangeSpinSkinByType(0, 0);
    if (m_pMainUILayer) m_pMainUILayer->CallBackChangeTurboBetType(0, 1);
}

bool Slot_BaseBottomUILayer::BurnsWhileStoppable() const {
    return Slot_BaseGameLogic::m_baseLocalInfo.m_iAutoSpinNum != 0;
}

void Slot_BaseBottomUILayer::ShowSkinStatus() {
    if (m_iSkinType != kPropSpinSkin || !m_pSpinEffect) return;
    const bool runs = m_iBtnStatus == kCanStop && BurnsWhileStoppable();
    m_pSpinEffect->setVisible(runs ? LookOf(true).burnsAboveStop : m_iBtnStatus == kCanSpin);
    if (m_iBtnStatus == kLocked || runs == (m_iSkinLoopOn != 0)) return;
    m_iSkinLoopOn = runs;
    m_pSpinEffect->setAnimation(0, runs ? "zd_loop_u" : "idle", true);
    if (Node* below = m_pTipsNode->getChildByName("zd_loop_d")) below->setVisible(runs);
}

void Slot_BaseBottomUILayer::CallBackSetDianJiTx(int kind) {
    if (kind != 1) return;
    SkeletonAnimation* effect = SpineCache::GetInstance()->getSpine(kEffects);
    if (!effect) return;
    effect->setAnimation(0, "danji", false);
    effect->setPosition(m_pSpinBtn->getPosition());
    AddPart("Tx1", effect, 60);
    RemoveAfter(effect, 0.4f);
}

}  // namespace SLOTCOMMON_NS
