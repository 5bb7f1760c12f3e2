#include "slots/themes/panda/Panda_FrameUILayer.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/effects/JackpotPlates.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/themes/panda/Panda_GameLogic.h"
#include "slots/themes/panda/Panda_RandomLayer.h"
#include "slots/themes/panda/Panda_TipsNode.h"

namespace SLOTCOMMON_NS {

namespace {

struct PlateLook {
    const char* name;
    float x, valueX, width, textWidth;
    int light;  // its animation
};

// From the mini one on.
constexpr PlateLook kPlateLooks[] = {{"mini", 350, 350, 205, 180, 2},
                                     {"minor", 125, 125, 205, 180, 3},
                                     {"major", -100, -100, 205, 185, 1},
                                     {"grand", -335, -336, 220, 203, 0}};
constexpr int kGrandPlate = Panda::kGrand - Panda::kMini;
constexpr float kPlateHeight = 255;
constexpr Vec2 kRespinCountPlace{50, 80};

Label* AddPanelNumber(Node* panel, const std::string& text, const Vec2& place) {
    return AddDigits(panel, "Panda_spin_num.fnt", text, place);
}

}  // namespace

void Panda_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddJackpots();
    AddFreePanel();
    AddRespinPanel();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
}

// --- the jackpots

void Panda_FrameUILayer::AddJackpots() {
    m_pPlates = make<JackpotPlates>();
    addChild(m_pPlates.get());
    for (int jackpot = Panda::kMini; jackpot <= Panda::kGrand; ++jackpot) {
        const PlateLook& look = kPlateLooks[jackpot - Panda::kMini];
        AddSlotPicture(this, FormatText("Panda_jbp_%s.png", look.name), {look.x, kPlateHeight});
        AddSlotStretched(this, "Panda_jbp_num_bg.png", {look.width, 34}, {look.valueX, 226});
        Label* label = AddDigits(this, "Panda_jbp_num.fnt", "0", {look.valueX, 228});
        label->setName(look.name);
        label->setAdditionalKerning(-2);
        m_pPlates->AddLevel({.label = label,
                             .valueOf = [=](int bet) { return Panda_GameLogic::JackpotOf(jackpot, bet); },
                             .maxWidth = look.textWidth});
    }
}

void Panda_FrameUILayer::setBonusValue(int betIndex) {
    m_pPlates->SetPool(kGrandPlate, Panda_GameLogic::m_baseInfo.llGrandPool);
    m_pPlates->ShowBet(betIndex);
}

// The one that follows a pool that has been won shows at once, unless it's larger already.
void Panda_FrameUILayer::setBonusGrand(int64_t pool) {
    const bool isSmaller = pool <= std::exchange(m_llWonPool, 0);
    isSmaller ? m_pPlates->SetPool(kGrandPlate, pool) : m_pPlates->RunPool(kGrandPlate, pool);
}

void Panda_FrameUILayer::ResetBonusGrand() {
    m_llWonPool = m_pPlates->ShownPool(kGrandPlate);
    m_pPlates->SetPool(kGrandPlate, 0);
}

void Panda_FrameUILayer::stopCollectBonusEffect(float) {
    setBonusGrand(Panda_GameLogic::m_baseInfo.llGrandPool);
}

void Panda_FrameUILayer::SetJPGetAniByIndex(int fullMachines) {
    if (std::exchange(m_iLitJackpot, fullMachines) == fullMachines) return;
    if (m_pLight) m_pLight->removeFromParent();
    if (fullMachines < Panda::kMini || fullMachines > Panda::kGrand) return;
    const PlateLook& look = kPlateLooks[fullMachines - Panda::kMini];
    m_pLight =
        AddSkeleton(this, "eff_spine_slot_panda_jp", {.loop = look.light}, {look.x - 4, kPlateHeight - 23});
    m_pLight->setName(FormatText("light_%s", look.name));
}

// --- respins

void Panda_FrameUILayer::stopEnterBonusEffect(float) {
    if (m_pMainUILayer) m_pMainUILayer->CallBackEnterBonusGame();
}

void Panda_FrameUILayer::AddRespinPanel() {
    Node* panel = AddSlotPicture(this, "Panda_spin_bg.png", {-551, 71});
    AddSlotPicture(panel, "Panda_spin_title_respin.png", {89, 135});
    m_pRespinLabel = AddPanelNumber(panel, "0", kRespinCountPlace);
    m_pRespinLabel->setName("respins");
    AddPanelNumber(panel, "/3", {110, 80});
    panel->setVisible(false);
    m_pRespinPanel = panel;
}

void Panda_FrameUILayer::setBonusTimesNumber(int respins, bool quiet) {
    m_pRespinPanel->setVisible(respins >= 0);
    if (respins < 0) {
        m_iLastRespins = Panda::kRespins;
        return;
    }
    m_pRespinLabel->setString(std::to_string(respins));
    const int before = std::exchange(m_iLastRespins, respins);
    if (quiet || respins != Panda::kRespins || before >= Panda::kRespins || m_pResetAni) return;

    m_pRespinLabel->setVisible(false);
    m_pResetAni =
        AddSkeleton(m_pRespinPanel.get(), "eff_spine_slot_panda_respincshf", {before}, kRespinCountPlace);
    Slot_BaseSound::PlayEffectSound("panda_bonus_cshf");
    RunLater(m_pResetAni.get(), SecondsOf(m_pResetAni.get(), before), [this] {
        m_pRespinLabel->setVisible(true);
        std::exchange(m_pResetAni, nullptr)->removeFromParent();
    });
}

// --- free games

void Panda_FrameUILayer::AddFreePanel() {
    constexpr Vec2 kScatterPlace{89.45f, 190.4f};
    Node* panel = AddSlotPicture(this, "Panda_spin_bg.png", {551, -31});
    AddSlotPicture(panel, "Panda_spin_title_freespin.png", {89, 115});
    m_pScatter = AddSlotPicture(panel, "Panda_spin_scatter.png", kScatterPlace);
    m_pScatter->setName("collected_scatter");
    m_pProgress =
        PutAt(panel, ProgressTimer::create(CreateSlotPicture("Panda_spin_scatter_jd.png")), kScatterPlace, 5);
    m_pProgress->setName("collected");
    m_pProgress->setType(ProgressTimer::Type::Bar);
    m_pProgress->setMidpoint({0, 1});
    m_pProgress->setBarChangeRate({0, 1});
    m_pProgress->setPercentage(100);
    m_pFreeLabel = AddPanelNumber(panel, "0/0", {89, 57});
    m_pFreeLabel->setName("free_spins");
    m_pFreeLabel->setAdditionalKerning(-3);
    panel->setVisible(false);
    m_pFreePanel = panel;
}

void Panda_FrameUILayer::setFreeAccumNumber(int left, int total) {
    m_pFreePanel->setVisible(left >= 0 && total > 0);
    if (!m_pFreePanel->isVisible()) SetFreeAccumPerNumber(0);
    m_pFreeLabel->setString(FormatText("%d/%d", std::min(left, total), total));
    m_pFreeLabel->setScale(total <= 9 ? 1 : total <= 99 ? 0.58f : total <= 999 ? 0.45f : 0.34f);
}

// The bar covers what is still to be collected.
void Panda_FrameUILayer::SetFreeAccumPerNumber(int count) {
    const int needed = Panda_GameLogic::m_baseInfo.iFreeGameStatusGrade;
    m_iCollected = count == kOneMore ? AddAmount(m_iCollected, 1) : std::max(count, 0);
    m_pProgress->setPercentage(m_iCollected < needed ? 100 - 100.0f * m_iCollected / needed : 0);
}

void Panda_FrameUILayer::setFreeTitleSprShow(bool visible) {
    m_pScatter->setVisible(visible);
    m_pProgress->setVisible(visible);
}

void Panda_FrameUILayer::ShowFreeAccumAni(AccumAni kind) {
    const bool wasComplete = std::exchange(m_bComplete, kind == kComplete);
    if (kind == kComplete && wasComplete) return;
    if (m_pAccumAni) m_pAccumAni->removeFromParent();
    kind == kCollect ? m_pScatter->setVisible(false) : setFreeTitleSprShow(false);
    if (kind == kHandOver) return;

    const Size panel = m_pFreePanel->getContentSize();
    m_pAccumAni = AddSkeleton(m_pFreePanel.get(), Panda::kWheelAni, {},
                              {panel.width / 2 + 551, panel.height / 2 - 101}, 3);
    if (kind == kComplete) {
        PlayMotion(m_pAccumAni.get(), {.loop = Panda::kTaiJiZhuan});
        return CallFuncFirstShow();
    }
    RunLater(m_pAccumAni.get(), PlayMotion(m_pAccumAni.get(), {Panda::kTaiJiLight}),
             [this] { CallBackAccunAniEnd(); });
}

void Panda_FrameUILayer::CallBackAccunAniEnd() {
    m_pScatter->setVisible(true);
    m_pAccumAni->removeFromParent();
}

// --- the tip

void Panda_FrameUILayer::CallFuncFirstShow() {
    constexpr const char* kSetting = "panda_free_taiji_show";
    UserDefault* settings = UserDefault::getInstance();
    if (settings->getIntegerForKey(kSetting) > 0) return;
    settings->setIntegerForKey(kSetting, 1);
    settings->flush();
    ShowFreeGameTips();
}

void Panda_FrameUILayer::ShowFreeGameTips() {
    constexpr const char* kName = "FreeTaijiTips";
    constexpr int kTipText = 10;
    if (!m_pMainUILayer || m_pMainUILayer->getChildByName(kName)) return;
    Node* tip =
        Panda_TipsNode::CreateTipsNode(Slot_BaseText::g_szGameText[kTipText], 18, {255, 236, 133}, 300);
    if (!tip) return;
    const Vec2 corner = getPosition() + m_pFreePanel->getBoundingBox().origin;
    PutAt(m_pMainUILayer.get(), tip, corner + Vec2(-158, 230), 100)->setName(kName);
    RemoveAfter(tip, 3);
}

bool Panda_FrameUILayer::onTouchBegan(Touch* touch, Event*) {
    return m_bComplete && m_pFreePanel->isVisible() &&
           m_pScatter->getBoundingBox().containsPoint(m_pFreePanel->convertToNodeSpace(touch->getLocation()));
}

void Panda_FrameUILayer::onTouchEnded(Touch* touch, Event* event) {
    if (onTouchBegan(touch, event)) ShowFreeGameTips();
}

}  // namespace SLOTCOMMON_NS
