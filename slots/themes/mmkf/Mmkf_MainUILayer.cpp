#include "slots/themes/mmkf/Mmkf_MainUILayer.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "slots/effects/NearWin.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/mmkf/Mmkf_EffectMain.h"
#include "slots/themes/mmkf/Mmkf_GameLogic.h"
#include "slots/themes/mmkf/Mmkf_PopUps.h"
#include "slots/themes/mmkf/Mmkf_Roller.h"
#include "slots/themes/mmkf/Mmkf_TopTipsUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

using Mmkf_BottomUILayer = Slot_BaseBottomUILayer;

static constexpr const char* kSuspenseSound = "mmkf_nearwin";

// --- the screen

void Mmkf_MainUILayer::onCreate() {
    for (const char* sheet :
         {"mmkf_lobby_ui.plist", "mmkf_sprite_ui.plist", "mmkf_blur_sprite_ui.plist", "mmkf_word_ui.plist"})
        AddPlist(sheet);
    AddCafe();
    AddBoard();
    m_pTopTips = make<Mmkf_TopTipsUILayer>();
    m_pTopTips->setPosition(Middle().x, 643);
    addChild(m_pTopTips.get());
    AddEffects(make<Mmkf_EffectMain>(this), {Middle().x, 341});
    if (Base().iFreeLeft < 1) Effects().EnterGameShowWildIcon();
    AddBulletins();
    m_pPopUpHolder = AddHolder();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    m_pCatHolder = AddHolder();
    AddBottomBar(
        Mmkf_BottomUILayer::create(this, {.spinSound = "mmkf_btn_spin", .sheet = "Mmkf_bottom_ui.plist"}));
    m_pFreeNode = AddHolder();
    SilenceAtFastStop(this, kSuspenseSound);
}

Node* Mmkf_MainUILayer::AddHolder() {
    Node* holder = Node::create();
    holder->setCascadeOpacityEnabled(true);
    AddInMiddle(holder);
    return holder;
}

void Mmkf_MainUILayer::AddCafe() {
    m_pBackground = AddSlotPicture(this, "mmkf_bg.jpg", Middle());
    m_pFreeLight = AddHolder();
    m_pFreeLight->setName("free_light");
    m_pFreeLight->setOpacity(0);
    AddSlotPicture(m_pFreeLight.get(), "mmkf_free_frame_light.png", {-265, 17});
    AddSlotPicture(m_pFreeLight.get(), "mmkf_free_frame_light.png", {267, 17})->setScaleX(-1);
    m_pBackgroundHolder = AddHolder();
    ChangeAnimatedBackground(kCafeSkeleton);
}

void Mmkf_MainUILayer::ChangeAnimatedBackground(const char* skeleton) {
    m_pBackgroundHolder->removeAllChildren();
    AddSkeleton(m_pBackgroundHolder.get(), skeleton, {.loop = "animation"})->setName(skeleton);
}

void Mmkf_MainUILayer::AddBoard() {
    Node* frame = AddHolder();
    m_pReelFrame = frame;
    const auto addStrip = [frame](const char* picture, float firstX, int column) {
        Sprite* strip = AddSlotPicture(frame, picture, {firstX + Mmkf::kColumnDistance * column, -19});
        strip->setAnchorPoint({0, 0.5f});
        return strip;
    };
    m_pCat = AddSkeleton(frame, "eff_spine_mmkf_catpad", {.loop = kCatWaits});
    for (int column = 0; column < Mmkf::kColumns; ++column)
        m_vcFrameBackground.emplace_back(addStrip("mmkf_frame_bg.png", -429, column));
    for (int column = 0; column < Mmkf::kColumns - 1; ++column) addStrip("mmkf_frame_line.png", -260, column);
    AddSlotPicture(frame, "mmkf_frame.png", {1, 24});
    for (const float x : {-455, 456}) AddSlotPicture(frame, "mmkf_frame_num.png", {x, -19});
    m_pUpperBackground = AddSkeleton(frame, "eff_spine_mmkf_basebg_up", {.loop = "animation"}, {-2, 0});
    AddReels<Mmkf_Roller>({Middle().x - 336, 342}, Mmkf::kColumnDistance);
}

Mmkf_EffectMain& Mmkf_MainUILayer::Effects() const {
    return static_cast<Mmkf_EffectMain&>(*m_pEffectMain.get());
}

int Mmkf_MainUILayer::GetIconIdByPos(int column, int row) const {
    return Reel(column) ? Reel<Mmkf_Roller>(column)->GetIconIdByPos(row) : kEmptyCell;
}

Vec2 Mmkf_MainUILayer::PlaceOfCell(int column, int row) {
    return Effects().getPosition() + Effects().GetPos(column, row);
}

Node* Mmkf_MainUILayer::CreateRules() { return make<Mmkf_RuleUILayer>(this); }

void Mmkf_MainUILayer::NextFramePlayEnterEffect(Ref*) {
    GreetPlayer();
    m_pEnterEffect = make<Mmkf_EffectEnter>(this);
    AddInMiddle(m_pEnterEffect.get());
}

void Mmkf_MainUILayer::CallBackUserLoginOK() {
    Close(m_pEnterEffect);
    if (Logic()->IsInReplayGame()) return DoReplayLogin();
    PointAtRules();
    PlayMusic();
    Slot_BaseSound::PlayEffectSound("mmfk_loading_end");
    LetPlayerBegin();
}

// --- the spin

void Mmkf_MainUILayer::resetRoll() {
    Effects().ShowWildAndScatterSpeEffect();
    unschedule(&Slot_BaseMainUILayer::doShowOneLineEffect);
    doRemoveItemEffect(0, true);
}

void Mmkf_MainUILayer::doRemoveItemEffect(float, bool all) {
    for (const auto& reel : m_pRoller)
        reel->setRuleItemVisble(-1, -1, true, all ? Mmkf_Roller::kAll : Mmkf_Roller::kOnlyPlain);
    Effects().removeItemEffect(all);
}

int Mmkf_MainUILayer::ScattersUpTo(int column) {
    const int cells = std::min(column + 1, Mmkf::kColumns) * Mmkf::kRows;
    return static_cast<int>(std::ranges::count(Logic()->GetLastResult().grid.first(cells), Mmkf::kScatter));
}

bool Mmkf_MainUILayer::AreScattersLive(int column) const {
    return m_iMainUiType != kSpinFastStop && column % 2 == 0 && ScattersUpTo(column) > column / 2;
}

void Mmkf_MainUILayer::CallBackRollReBound(int column) {
    for (int row = 0; row < Mmkf::kRows; ++row) {
        Effects().playRuleItemShowSpeEffect(column, row, kWildSymbol);
        if (AreScattersLive(column)) Effects().playRuleItemShowSpeEffect(column, row, Mmkf::kScatter);
    }
    if (m_iMainUiType != kSpinFastStop) {
        WatchScatters(column);
        return Slot_BaseSound::PlayEffectSound("game_reel_stop", 0.05f);
    }
    if (column != Mmkf::kColumns - 1) return;
    if (Rule().getSlotPrizeResult().iScatterCount >= Mmkf::kScattersToWin)
        PlayMotion(m_pCat.get(), {"animation1"});
    Slot_BaseSound::PlayEffectSound("game_reel_stop");
}

// With two of them the last reel takes its time, and the cat knows already how it ends.
void Mmkf_MainUILayer::WatchScatters(int column) {
    constexpr int kLast = Mmkf::kColumns - 1, kNearWinSteps = 120;
    const Slot_BasePrizeResult& result = Rule().getSlotPrizeResult();
    const int landed = ScattersUpTo(column);
    if (column % 2 == 0 && landed == column / 2 + 1 && result.iScatterCols[column] > 0)
        Slot_BaseSound::PlayEffectSound(FormatText("mmkf_scatter_smart%d", landed), 0.05f);
    if (landed != 2) return;
    if (column == 2 && Reel(kLast)) {
        Effects().playColLightEffect(kLast);
        Slot_BaseSound::PlayEffectSound(kSuspenseSound, 0.1f);
        Reel(kLast)->addRollTime(kNearWinSteps);
    }
    if (column != 3 || result.iScatterCount < 2) return;
    PlayMotion(m_pCat.get(), result.iScatterCount == 2 ? Motion{"animation", kCatWaits}
                                                       : Motion{"animation1", "animation1_5lian"});
}

void Mmkf_MainUILayer::CallBackRollReStop(int column) {
    if (AreScattersLive(column)) return;
    for (const int cell : Effects().CellsWith(column, Mmkf::kScatter))
        Effects().ShowScatterIcon(column, Effects().RowOf(cell));
}

// --- its wins

void Mmkf_MainUILayer::doAllAniEffectEnd(float) {
    const bool hasScatters = Rule().getSlotPrizeResult().iScatterCount >= Mmkf::kScattersToWin;
    RunStep(&Slot_BaseMainUILayer::doShowAllLineEffect, hasScatters ? 0.5f : 0);
}

void Mmkf_MainUILayer::doShowAllLineEffect(float) {
    const std::vector<Slot_BasePrizeLine>& lines = Rule().getSlotPrizeLine();  // the last one is all of them
    const SlotCells* cells = lines.size() >= 2 ? &lines.back().iCells : nullptr;
    const bool hasWon = Mmkf_GameLogic::m_gameInfo.llWinMoney > 0;
    if (!hasWon && !cells)
        return scheduleOnce(&Slot_BaseMainUILayer::doCheckPopEffect, JudgeGameSpeeding() ? 0.5f : 0.2f);
    if (hasWon) PayWin(1);
    if (cells) {
        ShowWinningCells(*cells);
        m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    }
    PlayWinSound(cells);
    float seconds = 2;
    if (cells && Rule().judgeHave5OfAKind()) {
        Effects().play5OfAKindEffect(seconds);
        Slot_BaseSound::PlayEffectSound("rivo_5ofakind");
    }
    scheduleOnce(&Slot_BaseMainUILayer::doShowBigWinEffect, seconds);
}

void Mmkf_MainUILayer::ShowWinningCells(const SlotCells& cells) {
    doRemoveItemEffect(0);
    Effects().ShowWildAndScatterSpeEffect();
    Effects().ShowWin(cells);
}

void Mmkf_MainUILayer::PlayWinSound(const SlotCells* cells) const {
    constexpr int kSmallWin = 5;  // prices of a spin
    bool hasCat = false;
    for (int cell = 0; cells && cell < kSlotCells; ++cell) {
        const int symbol = Rule().getItemId(cell);
        hasCat |= (*cells)[cell] > 0 && symbol >= Mmkf::kFirstCat && symbol <= Mmkf::kLastCat;
    }
    if (MultipleOf(Mmkf_GameLogic::m_gameInfo.llWinMoney) > kSmallWin)
        return Slot_BaseSound::PlayEffectSound(hasCat ? "mmkf_cat_midwin" : "mmkf_main_midwin");
    Slot_BaseSound::PlayEffectSound(hasCat ? "mmkf_cat_smallwin" : "mmkf_main_smallwin", 0.1f);
}

void Mmkf_MainUILayer::CallBackEndBigWin() {
    if (JudgeGameSpeeding()) Slot_BaseSound::StopAllEffectSound();
    Slot_LineGameUILayer::CallBackEndBigWin();
}

}  // namespace SLOTCOMMON_NS
