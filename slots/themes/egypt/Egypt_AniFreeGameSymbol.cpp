#include "slots/themes/egypt/Egypt_AniFreeGameSymbol.h"

#include "common/ComMethod.h"
#include "common/pieces/Skeletons.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/egypt/Egypt_MainUILayer.h"
#include "slots/themes/egypt/Egypt_Roller.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr float kChoosingScale = 0.78f, kPanelSeconds = 0.2f;
enum PanelOrder { kUnderPanel, kPanelFrame, kPanelLight, kPanelIcons, kAbovePanel };
// In frames, whatever their length.
constexpr int kFirstHop = 9, kQuickHop = 7, kQuickUntil = 61, kHopSlowsBy = 9, kLanding = 180;

}  // namespace

Egypt_AniFreeGameSymbol::Egypt_AniFreeGameSymbol(Egypt_MainUILayer* screen, const Egypt::Collected& collected,
                                                 Mode mode)
    : m_pMainUILayer(screen), m_mode(mode), m_collected(collected) {}

void Egypt_AniFreeGameSymbol::onEnter() {
    PZGameLayer::onEnter();
    m_pContainer = Node::create();
    addChild(m_pContainer.get());
    m_pContainer->addChild(CreateSlotHalves("slot_aj_fg_k.png", 0.25f), kPanelFrame);
    int highest = 0;
    for (int index = 0; index < Egypt::kSymbols; ++index) {
        m_pIcon[index] = make<Egypt_Icon>(nullptr);
        m_pIcon[index]->setPosition(PlaceOf(index));
        m_pContainer->addChild(m_pIcon[index].get(), kPanelIcons);
        m_pIcon[index]->setHsIcon(Egypt::kFirstSymbol + index);
        if (IsCollected(index)) highest = index;
    }
    m_pContainer->setScale(m_mode == kNewSeries ? kChoosingScale : kRestScale);
    if (m_mode == kNewSeries) return addSymbolID(highest);
    m_pContainer->setPosition(kRestPlace);
    ShowCollected();
}

void Egypt_AniFreeGameSymbol::ShowCollected() {
    for (int index = 0; index < Egypt::kSymbols; ++index)
        IsCollected(index) ? m_pIcon[index]->SetChooseType() : m_pIcon[index]->SetNoChooseType();
}

// --- the choice

void Egypt_AniFreeGameSymbol::addSymbolID(int index) {
    Slot_BaseSound::PlayEffectSound("egypt_symbol_choosing_bj");
    log("addSymbolID ---- [%d]", index);
    m_iChosen = index;
    m_collected[index] = 1;
    m_vcCandidates.clear();
    for (int other = 0; other < Egypt::kSymbols; ++other)
        if (other == index || !IsCollected(other)) m_vcCandidates.push_back(other);
    m_iSteps = 0;
    m_iNextHop = kFirstHop;
    scheduleUpdate();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);

    if (m_pDimmer) m_pDimmer->removeFromParent();
    m_pDimmer = ComMethod::AddBgLayerColor(this, 200, kPanelSeconds);
    m_pContainer->stopAllActions();
    m_pContainer->runAction(
        Spawn::create(ScaleTo::create(kPanelSeconds, kChoosingScale), MoveTo::create(kPanelSeconds, Vec2())));
    if (!m_pGlow.front())
        m_pGlow = {AddSkeleton(m_pContainer.get(), kSkeleton, {.loop = "loop_d"}, {}, kUnderPanel),
                   AddSkeleton(m_pContainer.get(), kSkeleton, {.loop = "loop_u"}, {}, kAbovePanel)};
    for (const auto& glow : m_pGlow) {
        glow->setOpacity(0);
        glow->runAction(FadeIn::create(kPanelSeconds));
    }
}

void Egypt_AniFreeGameSymbol::UpdateChooseIcon() {
    if (m_iSteps == kLanding) return SetEndRes();
    if (m_iSteps == m_iNextHop) Hop();
    ++m_iSteps;
}

void Egypt_AniFreeGameSymbol::Hop() {
    Slot_BaseSound::PlayEffectSound("egypt_symbol_choosing_hit");
    for (const int index : m_vcCandidates) m_pIcon[index]->SetNoChooseType();
    ChooseIcon(m_vcCandidates[Random::between(0, static_cast<int>(m_vcCandidates.size()) - 1)]);
    m_iInterval = m_iSteps < kQuickUntil ? kQuickHop : m_iInterval + kHopSlowsBy;
    m_iNextHop += m_iInterval;
}

void Egypt_AniFreeGameSymbol::ChooseIcon(int index) {
    m_pIcon[index]->SetChooseType();
    if (!m_pLight) {
        m_pLight = AddSkeleton(m_pContainer.get(), "slot_nearwin_Eff_aj", {.loop = 0}, {}, kPanelLight);
        m_pLight->setName("pAniLight");
        m_pLight->setScale(1.2f);
    }
    m_pLight->setPosition(PlaceOf(index));
}

void Egypt_AniFreeGameSymbol::SetEndRes() {
    constexpr float kShown = 1;
    unscheduleUpdate();
    Slot_BaseSound::PlayEffectSound("egypt_symbol_choosing");
    log("SetEndRes0");
    ShowCollected();
    ChooseIcon(m_iChosen);
    m_pIcon[m_iChosen]->setScale(1.3f);
    m_pIcon[m_iChosen]->runAction(ScaleTo::create(0.3f, 1));
    FlashSkeleton(m_pContainer.get(), kSkeleton, "select", PlaceOf(m_iChosen), kAbovePanel);

    for (const auto& node : {m_pDimmer, m_pGlow.front(), m_pGlow.back()})
        node->runAction(Sequence::create(DelayTime::create(kShown), FadeTo::create(kPanelSeconds, 0)));
    m_pContainer->runAction(Sequence::create(
        DelayTime::create(kShown), CallFunc::create([this] { m_pMainUILayer->XuanZeEnd(); }),
        Spawn::create(ScaleTo::create(kPanelSeconds, kRestScale), MoveTo::create(kPanelSeconds, kRestPlace)),
        DelayTime::create(0.1f), CallFunc::create([this] { HasLanded(); })));
}

void Egypt_AniFreeGameSymbol::HasLanded() {
    RemoveAfter(AddSkeleton(m_pContainer.get(), kSkeleton, {"shake"}, {}, kAbovePanel), 0.83f);
    m_pMainUILayer->SetAddFreeLayerZorder();
    std::exchange(m_pLight, nullptr)->removeFromParent();
    log("success");
    setTouchEnabled(false);
    m_pMainUILayer->CallBackFreeGameRandEnd();
}

}  // namespace SLOTCOMMON_NS
