#include "slots/themes/tgrc/Tgrc_MainUILayer.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_SoundManage.h"
#include "slots/themes/tgrc/Tgrc_BottomUILayer.h"
#include "slots/themes/tgrc/Tgrc_EffectMain.h"
#include "slots/themes/tgrc/Tgrc_FrameUILayer.h"
#include "slots/themes/tgrc/Tgrc_GameLogic.h"
#include "slots/themes/tgrc/Tgrc_PopUps.h"
#include "slots/themes/tgrc/Tgrc_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace MultiplierBoard;

namespace {

constexpr const char* kCharacter = "eff_spine_XK_tgrc_ren";
constexpr float kColumnDistance = 132, kTeaserSeconds = 3.33f;
constexpr int kScattersToWin = 4;

// One after the other; the last one again and again.
void PlayInTurn(SkeletonAnimation* skeleton, const std::vector<std::string>& clips) {
    if (!HasArt(skeleton) || clips.empty()) return;
    skeleton->setAnimation(0, clips.front(), clips.size() == 1);
    for (size_t i = 1; i < clips.size(); ++i) skeleton->addAnimation(0, clips[i], i + 1 == clips.size());
    skeleton->update(0);
}

}  // namespace

Tgrc_MainUILayer::Tgrc_MainUILayer()
    : Slot_MultiplierMainUILayer({.afterFall = 0.2f,
                                  .beforeBigWin = 0,
                                  .beforeNextSpin = 0,
                                  .entering = 0.8f,
                                  .chainText = 10,
                                  .scattersToWin = kScattersToWin,
                                  .keepsStripOnResume = true}) {}

Tgrc_EffectMain& Tgrc_MainUILayer::Effects() const {
    return static_cast<Tgrc_EffectMain&>(*m_pEffectMain.get());
}

// --- the screen

void Tgrc_MainUILayer::onCreate() {
    constexpr float kFadeIn = 0.3f, kFadeDelay = 0.1f;
    for (const char* sheet :
         {"lanterns47_frame_u.plist", "tgrc_frame_ui.plist", "tgrc_icon_ui.plist", "tgrc_game_word_ui.plist"})
        AddPlist(sheet);
    m_pBgImage = AddSlotPicture(this, "tgrc_base_bg.jpg", Middle());
    m_pBgAni = AddSkeleton(this, "eff_spine_XK_tgrc_bg", {.loop = "base"}, Middle());
    m_pRenYyAni = AddSkeleton(this, "eff_spine_XK_tgrc_renyy", {}, Middle());
    AddBoard();
    m_pEffectNode = Node::create();
    addChild(m_pEffectNode.get());
    m_pRenAni = AddSkeleton(this, kCharacter, {}, Middle());
    m_pRenAni->setName("character");
    playTgrcEffect(kEnters);
    AddEffects(make<Tgrc_EffectMain>(this), Middle() + Vec2(-45, -240));
    AddBottomBar(make<Tgrc_BottomUILayer>(this));
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddOpacityAni(m_pBottomUILayer.get(), kFadeIn, kFadeDelay);
    AddOpacityAni(m_pTopUILayer.get(), kFadeIn, kFadeDelay);
    m_fFadeInTime = 0.7f;
    m_fFadeInDelay = kFadeDelay;
    ShowFreeGame(false);
}

// It rises from below.
void Tgrc_MainUILayer::AddBoard() {
    Node* board = Node::create();
    board->setPosition(-45, -200);
    addChild(board);
    m_pFrameImage = AddSlotPicture(board, "tgrc_frame_base.png", Middle());
    for (int line = 0; line < std::ssize(m_pLineSprites); ++line)
        m_pLineSprites[line] =
            AddSlotPicture(board, "tgrc_line_base.png", Middle() + Vec2(kColumnDistance * (line - 2), 0));
    for (int column = 0; column < kColumns; ++column)
        AddReel(make<Tgrc_Roller>(this), column, Middle() + Vec2(kColumnDistance * column - 329, 4), {},
                board);
    AddFrame(make<Tgrc_FrameUILayer>(this), Middle(), board);
    AddOpacityAni(board, 0.4f, 0.2f);
    board->runAction(Sequence::create(DelayTime::create(0.2f), MoveTo::create(0.4f, Vec2(-45, 20)),
                                      MoveTo::create(0.2f, Vec2(-45, -5))));
}

// The music plays already.
void Tgrc_MainUILayer::CallBackUserLoginOK() {
    if (Logic()->IsInReplayGame()) return DoReplayLogin();
    LetPlayerBegin();
    m_pBottomUILayer->showRuleTips({-585, 37}, kArrowBottom, 0);
}

void Tgrc_MainUILayer::playTgrcEffect(Reaction reaction) {
    const struct {
        std::vector<std::string> character, figure;
    } plays[] = {
        {{"loading", "idle"}, {"loading", "idle"}},    {{"idle"}, {"idle"}},
        {{"idle_1", "idle"}, {"idle_1", "idle"}},      {{"yujing", "idle_2", "idle"}, {"idle_2", "idle"}},
        {{}, {"youwin_appear", "youwin_appear_loop"}}, {{"freegame", "idle"}, {"freegame", "idle"}}};
    m_pRenAni->setVisible(reaction != kFreeGamesOver);
    PlayInTurn(m_pRenAni.get(), plays[reaction].character);
    PlayInTurn(m_pRenYyAni.get(), plays[reaction].figure);
}

Node* Tgrc_MainUILayer::CreateRules() { return make<Tgrc_RuleUILayer>(this); }

// --- the spin

void Tgrc_MainUILayer::resetRoll() {
    Slot_MultiplierMainUILayer::resetRoll();
    FrameAs().SetAddMoney(0);
    m_iScatterLandCount = 0;
}

float Tgrc_MainUILayer::DelayResult() {
    if (std::ranges::any_of(BonusCells(), [this](int cell) { return IsNew(cell); }))
        playTgrcEffect(kBonusCandy);
    const bool winsFreeGames = !IsFreeSpin() && Rule().getSlotPrizeResult().iScatterCount >= kScattersToWin;
    if (!winsFreeGames || Step().index != 0 || !Tgrc_GameLogic::GetScatterQiDai()) return 0;
    ShowTeaser();
    return kTeaserSeconds;
}

void Tgrc_MainUILayer::ShowTeaser() {
    constexpr Vec2 kShake[] = {{-5, -5}, {4, 4}, {3, -3}, {-2, 2}, {1, 1}, {0, 0}};
    playTgrcEffect(kTeaser);
    Node* teaser = AddSkeleton(m_pEffectNode.get(), kCharacter, {"yujing_panmian"}, Middle() + Vec2(0, 6));
    teaser->setName("teaser");
    RemoveAfter(teaser, kTeaserSeconds);
    Steps steps;
    steps.emplace_back(DelayTime::create(0.9f));
    steps.emplace_back(Place::create(Middle() + Vec2(6, 6)));
    for (const Vec2& shift : kShake) steps.emplace_back(MoveTo::create(0.1f, Middle() + shift));
    m_pFrameUILayer->runAction(Sequence::create(std::move(steps)));
}

void Tgrc_MainUILayer::CallBackRollReBound(int column, int row) {
    if (row == kRows - 1 && m_iMainUiType != kSpinFastStop)
        Slot_BaseSound::PlayEffectSound(FormatText("tgrc_reel_stop_%d", column + 1));
    ShowLanding(column * kRows + row);
}

void Tgrc_MainUILayer::ShowLanding(int cell) {
    FlyCoinOf(cell);
    const int symbol = Rule().getItemId(cell);
    Effects().playItemShowSpeEffect(cell, symbol, Values()[cell]);
    if (symbol == kMultiplier) {
        Slot_SoundManage::getInstance()->StopSoundByName("tgrc_symbol_drop_2");
        Slot_BaseSound::PlayEffectSound("tgrc_symbol_drop_2");
    }
    if (symbol != kScatter) return;
    const auto soundOf = [](int count) { return FormatText("tgrc_scatter_smart_%d", count); };
    m_iScatterLandCount = std::min(m_iScatterLandCount + 1, kScattersToWin);
    for (int count = 1; count <= m_iScatterLandCount; ++count)
        Slot_SoundManage::getInstance()->StopSoundByName(soundOf(count));
    Slot_BaseSound::PlayEffectSound(soundOf(m_iScatterLandCount));
}

Vec2 Tgrc_MainUILayer::PlaceOfCell(int column, int row) {
    return Effects().getPosition() + Effects().GetPos(column, row) + Vec2(-16, 21);
}

// The button stays locked through the chain, also in automatic play.
void Tgrc_MainUILayer::CallBackAllRollStop() {
    m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
    Slot_MultiplierMainUILayer::CallBackAllRollStop();
}

}  // namespace SLOTCOMMON_NS
