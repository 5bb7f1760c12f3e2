#include "slots/themes/jjbx/Jjbx_MainUILayer.h"

#include <algorithm>

#include "slots/effects/NearWin.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/jjbx/Jjbx_BottomUILayer.h"
#include "slots/themes/jjbx/Jjbx_EffectMain.h"
#include "slots/themes/jjbx/Jjbx_FrameUILayer.h"
#include "slots/themes/jjbx/Jjbx_PopUps.h"
#include "slots/themes/jjbx/Jjbx_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr const char* kSuspenseSound = "jjbx_main_scatterlong";
constexpr int kSuspenseSteps = 120;

std::span<int> LitCellsOf(int column) {
    return std::span(StepBoard().m_iSeen).subspan(column * Jjbx::kRows, Jjbx::kRows);
}

}  // namespace

// --- the screen

Jjbx_MainUILayer::Jjbx_MainUILayer()
    : Slot_PotGameUILayer({.smallWinSound = "jjbx_main_smallwin", .midWinSound = "jjbx_main_midwin"},
                          "jjbx_bonus_bgm") {
    m_bHasSilentReplays = true;
}

void Jjbx_MainUILayer::onCreate() {
    constexpr Vec2 kBoard{0, -34};
    for (const char* sheet :
         {"lanterns47_frame_u.plist", "jjbx_frame_ui.plist", "jjbx_sprite_ui.plist", "jjbx_jp_ui.plist",
          "jjbx_jp_icon.plist", "jjbx_youwin_ui.plist", "jjbx_word_ui.plist"})
        AddPlist(sheet);
    Node* main = Node::create();
    main->setPosition(Middle().x, 360);
    addChild(main);
    m_pMainNode = main;
    m_pBgSprite = AddSlotPicture(main, "jjbx_bg_1.jpg");
    m_pAniBgMain = AddScene("eff_spine_jjbx_zyx_cj.json");
    m_pAniBgFree = AddScene("eff_spine_jjbx_mfyx_cj.json");
    m_pAniBgFree->setVisible(false);
    AddFrame(make<Jjbx_FrameUILayer>(this), {0, 3}, main);
    m_pBgFloorSprite = AddSlotPicture(main, "jjbx_bg_main_di.jpg", {0, -41});
    for (int column = 0; column < Jjbx::kCells / Jjbx::kRows; ++column)
        AddReel(make<Jjbx_Roller>(this), column, kBoard + Vec2(Jjbx::kCellWidth * (column - 2), 0), {}, main);
    AddEffects(make<Jjbx_EffectMain>(this), kBoard, main);
    Frame().setBonusTipsToEffectMain(&Effects());
    m_pBottomUILayer = make<Jjbx_BottomUILayer>(this);
    m_pBottomUILayer->setPosition(0, -304);
    main->addChild(m_pBottomUILayer.get());
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));

    const auto scattersIn = [](int column) {
        return static_cast<int>(Jjbx_EffectMain::CellsWith(column, Jjbx::kScatter).size());
    };
    m_pNearWin = NearWin::Add(this,
                              {.needed = 4,
                               .countOf = scattersIn,
                               .longer = kSuspenseSteps,
                               .sound = kSuspenseSound,
                               .soundDelay = 0.1f},
                              [this](int column) { Effects().MoveColLight(column); });
}

Node* Jjbx_MainUILayer::AddScene(const std::string& skeleton) {
    auto* scene = make<Slot_BaseAniSpine>(skeleton, Jjbx::kSceneAtlas, 0);
    m_pMainNode->addChild(scene);
    scene->CallBackAniStart(true);
    return scene;
}

Jjbx_EffectMain& Jjbx_MainUILayer::Effects() const {
    return static_cast<Jjbx_EffectMain&>(*m_pEffectMain.get());
}

Jjbx_FrameUILayer& Jjbx_MainUILayer::Frame() const {
    return static_cast<Jjbx_FrameUILayer&>(*m_pFrameUILayer.get());
}

Jjbx_Roller& Jjbx_MainUILayer::Roller(int column) const { return *Reel<Jjbx_Roller>(column); }

void Jjbx_MainUILayer::NextFramePlayEnterEffect(Ref*) {
    OpenWith(make<Jjbx_EffectEnter>(this), "jjbx_opening");
    Frame().setBonusJPValue();
}

void Jjbx_MainUILayer::DoReplayGameStart() {
    Close(m_pChooseLayer);
    Slot_PotGameUILayer::DoReplayGameStart();
}

Vec2 Jjbx_MainUILayer::PlaceOfCell(int column, int row) {
    return m_pMainNode->getPosition() + Slot_PotGameUILayer::PlaceOfCell(column, row);
}

Node* Jjbx_MainUILayer::CreateRules() { return make<Jjbx_RuleUILayer>(this); }

std::string Jjbx_MainUILayer::MusicName(bool freeGame) const {
    return !freeGame ? "jjbx_main_bgm" : Jjbx_GameLogic::IsStepUp() ? "jjbx_respin_bgm" : "jjbx_free_bgm";
}

// --- the result

void Jjbx_MainUILayer::resetRoll() {
    Slot_PotGameUILayer::resetRoll();
    Effects().removeWildEffect();
}

// The cells of the step-up board stay.
void Jjbx_MainUILayer::doRemoveItemEffect(float) {
    if (!Jjbx_GameLogic::IsStepUp()) return Slot_PotGameUILayer::doRemoveItemEffect(0);
    for (const auto& reel : m_pRoller) reel->setItemVisble(-1, true);
}

void Jjbx_MainUILayer::GiveResult() {
    const JjbxGameInfo& result = Jjbx_GameLogic::m_gameInfo;
    const bool isStepUp = Jjbx_GameLogic::IsStepUp();
    if (isStepUp && JudgeShowColLight() == 0) HoldLastCell(0);
    for (int column = 0; column < std::ssize(m_pRoller); ++column) {
        Roller(column).setSpinFlag(column, isStepUp ? result.iCellFlag : std::span<const int>());
        Roller(column).setPosItems(column, result.iCellValue);
    }
    Slot_PotGameUILayer::GiveResult();
}

// --- the reels stop

int Jjbx_MainUILayer::JudgeShowColLight() {
    const auto& lit = StepBoard().m_iSeen;
    if (std::ranges::count(lit, 1) != Jjbx::kCells - 1) return -1;
    return static_cast<int>(std::ranges::find(lit, 0) - lit.begin()) / Jjbx::kRows;
}

void Jjbx_MainUILayer::HoldLastCell(int column) {
    Slot_BaseSound::PlayEffectSound(kSuspenseSound, 0.1f);
    Effects().playColLightEffect(column);
    for (; column < std::ssize(m_pRoller); ++column) Roller(column).addRollTime(kSuspenseSteps);
}

void Jjbx_MainUILayer::CallBackRollReBound(int column) {
    const bool isFast = m_iMainUiType == kSpinFastStop;
    const std::span<int> lit = LitCellsOf(column);
    const bool isCovered = Jjbx_GameLogic::IsStepUp() && std::ranges::count(lit, 1) == Jjbx::kRows;
    if (isFast ? column + 1 == std::ssize(m_pRoller) : !isCovered)
        Slot_BaseSound::PlayEffectSound("jjbx_ReelStop");
    if (Jjbx_GameLogic::m_gameInfo.iFreeGame == 0) {
        m_pNearWin->LightNext(column);
        return m_pNearWin->HoldReels(column);
    }
    for (int row = 0; row < Jjbx::kRows; ++row)
        lit[row] |= StepBoard().CodeOf(column * Jjbx::kRows + row) != 0;
    if (!isFast && JudgeShowColLight() == column + 1) HoldLastCell(column + 1);
}

bool Jjbx_MainUILayer::ShowLanded(int column, int symbol, int mode) {
    Effects().playItemShowSpeEffect(column, symbol, mode);
    return !Effects().CellsWith(column, symbol).empty();
}

void Jjbx_MainUILayer::CallBackRollReStop(int column) {
    if (Jjbx_GameLogic::m_gameInfo.iFreeGame == 0) {
        if (ShowLanded(column, kWildSymbol, Jjbx_EffectMain::kLands))
            Slot_BaseSound::PlayEffectSound("jjbx_fly_fu");
        if (m_iMainUiType != kSpinFastStop) ShowLandedScatters(column);
        return;
    }
    if (Jjbx_GameLogic::m_baseInfo.iFreeGameType == Jjbx::kFreeGames)
        return Effects().playItemShowSpeEffect(column, Jjbx::kSmallCollector, Jjbx_EffectMain::kLands);
    if (const int last = JudgeShowColLight(); last == column || last == -1) Effects().removeColLightEffect();
    const bool hasSmall = ShowLanded(column, Jjbx::kSmallCollector, kStepUpLanding);
    const bool hasGreat = ShowLanded(column, Jjbx::kGreatCollector, kStepUpLanding);
    if (hasSmall || hasGreat) Slot_BaseSound::PlayEffectSound("jjbx_main_scatter");
}

// Only while there may still be six.
void Jjbx_MainUILayer::ShowLandedScatters(int column) {
    const int cellsLeft = Jjbx::kCells - (column + 1) * Jjbx::kRows;
    if (m_pNearWin->CountUpTo(column) + cellsLeft < Jjbx::kScattersToWin) return;
    if (ShowLanded(column, Jjbx::kScatter, Jjbx_EffectMain::kLands))
        Slot_BaseSound::PlayEffectSound("jjbx_main_scatter");
}

void Jjbx_MainUILayer::CallBackAllRollStop() {
    const bool wasFast = std::exchange(m_iMainUiType, kSpinStopped) == kSpinFastStop;
    const bool isLanding = Effects().getItemEffectCount() > 0;
    m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
    if (Jjbx_GameLogic::m_gameInfo.iFreeGame != 0) {
        if (!Jjbx_GameLogic::IsStepUp())
            return scheduleOnce(&Slot_BaseMainUILayer::doShowAllLineEffect, isLanding ? 0.8f : 0.3f);
        for (int column = 0; column < std::ssize(m_pRoller); ++column)
            Roller(column).SetAddSpinNoVisble(false, -1);
        return scheduleOnce(&Slot_BaseMainUILayer::doAllAniEffectEnd,
                            Effects().playAddSpinAni() > 0 ? 2 : 0.9f);
    }
    Effects().removeColLightEffect();
    doShowActCoinEffect(0);
    scheduleOnce(&Slot_BaseMainUILayer::CreateDropPropIcon, 0);
    const bool hasLastScatter =
        !wasFast && Rule().getSlotPrizeResult().iScatterCols[m_pRoller.size() - 1] > 0;
    const float seconds = !isLanding ? 0 : hasLastScatter ? 0.9f : 0.6f;
    RunStep(&Slot_BaseMainUILayer::doRemoveItemEffect, seconds - 0.01f);
    RunStep(&Slot_BaseMainUILayer::doShowAllLineEffect, seconds);
}

void Jjbx_MainUILayer::CallBackAniFlyEnd(int) {
    Frame().setBonusStatus(Jjbx_GameLogic::m_gameInfo.iBonusCollect);
    Frame().playCollectBonusEffect();
}

// --- after the wins

void Jjbx_MainUILayer::doAllAniEffectEnd(float) {
    if (IsFreeSpin())
        return Jjbx_GameLogic::IsStepUp() ? Effects().playBuBuGaoFuAniEffect(0)
                                          : Effects().doShowFreeGameEffect(0);
    if (Rule().getSlotPrizeResult().iScatterCount >= Jjbx::kScattersToWin) return ShowFreeGameScatters();
    scheduleOnce(&Slot_BaseMainUILayer::doCheckPopEffect, Jjbx_GameLogic::WonJackpot() > 0 ? 1 : 0);
}

void Jjbx_MainUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&Jjbx_MainUILayer::doCheckPopEffect)) return;
    const JjbxBaseInfo& info = Jjbx_GameLogic::m_baseInfo;
    if (info.iBonusType == Jjbx::kFullBoard) return CallBack15ScatterEnd(0);
    if (!HasWonBonusGame() && info.iFreeGameType == Jjbx::kChoice) return doEnterChooseFreeGame(0);
    Slot_PotGameUILayer::doCheckPopEffect(0);
}

}  // namespace SLOTCOMMON_NS
