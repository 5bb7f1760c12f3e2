#include "slots/themes/bandito/Bandito_MainUILayer.h"

#include "framework/RunLater.h"
#include "slots/effects/NearWin.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/bandito/Bandito_BottomUILayer.h"
#include "slots/themes/bandito/Bandito_EffectMain.h"
#include "slots/themes/bandito/Bandito_FrameUILayer.h"
#include "slots/themes/bandito/Bandito_GameLogic.h"
#include "slots/themes/bandito/Bandito_PopUps.h"
#include "slots/themes/bandito/Bandito_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr const char* kSceneSkeleton = "slot_scene_Eff_xm";
constexpr Vec2 kNearWinFramePlace{27, 42};  // from the middle
// Column by column, the lowest first.
constexpr int kFirstScreen[Bandito::kCells] = {21, 60, 0, 90, 1,  40, 70, 50, 90, 51,
                                               0,  80, 1, 80, 90, 20, 31, 60, 0,  70};

// By their kinds; the first one is for all others.
struct RoleReaction {
    std::vector<const char*> once;
    const char* sound = nullptr;
    bool thenIdles = true;
};
const RoleReaction& ReactionOf(int kind) {
    static const RoleReaction kReactions[] = {{},
                                              {{"wild"}, "Viruzo_win_s"},
                                              {{"win"}, "Viruzo_win_l"},
                                              {{"preheat", "appear"}, "Viruzo_preheat_appear"},
                                              {{"trigger"}, "Viruzo_frame_appear1", false},
                                              {{"loading_transition"}},
                                              {{"nearwin"}},
                                              {{"appear"}}};
    return kReactions[kind > 0 && kind < std::ssize(kReactions) ? kind : 0];
}

ActionInterval* Eased(ActionInterval* action) { return EaseSineInOut::create(action); }

}  // namespace

Bandito_MainUILayer::Bandito_MainUILayer()
    : Slot_CascadeMainUILayer({.beforeReplay = 1.8f,
                               .hasGoldFrames = true,
                               .clearsOnStop = true,
                               .recountsReplays = true,
                               .bigWinSilences = true,
                               .ruleTips = Vec2(-585, 37)}) {}

Bandito_EffectMain& Bandito_MainUILayer::Effects() const {
    return static_cast<Bandito_EffectMain&>(*m_pEffectMain.get());
}

Bandito_FrameUILayer& Bandito_MainUILayer::Wheel() const {
    return static_cast<Bandito_FrameUILayer&>(*m_pFrameUILayer.get());
}

// --- the screen

void Bandito_MainUILayer::onCreate() {
    for (const char* sheet : {"lanterns47_frame_u.plist", "kyxb_symbol_ui.plist", "kyxb_game_word_ui.plist",
                              "kyxb_frame_ui.plist", "kyxb_btn_ui.plist", "bandito_frame_ui.plist",
                              "bandito_rule_ui.plist", "bandito_sprite_ui.plist", "bandito_game_word.plist"})
        AddPlist(sheet);
    AddSlotPicture(this, "slot_xm_freegame_bj.jpg", Middle());
    m_pBaseBg = AddSlotPicture(this, "slot_xm_basegame_bj.jpg", Middle());
    m_pSceneBg = AddSkeleton(this, kSceneSkeleton, {.loop = "base_bg"}, Middle());
    m_pNearWinFrame = AddSkeleton(this, kSceneSkeleton, {}, Middle() + kNearWinFramePlace);
    m_pNearWinFrame->setOpacity(0);
    AddFrame(make<Bandito_FrameUILayer>(this), Middle());
    AddBoard();
    AddEffects(make<Bandito_EffectMain>(this), Middle());
    m_pWildWish = AddSkeleton(this, "slot_nearwin_Eff_xm", {}, Middle());
    m_pWildWish->setOpacity(0);
    EndAtFastStop([this] {
        m_pWildWish->stopAllActions();
        m_pWildWish->setOpacity(0);
    });
    AddSides();
    m_pRole = AddSkeleton(this, "slot_role_Eff_xm", {}, Middle());
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBottomBar(make<Bandito_BottomUILayer>(this));
    AddScore();
    m_pNearWin = NearWin::Add(this, {.longer = 200, .nextRollTime = 90},
                              [this](int column) { playColLightEffect(column); });
    PlayEntry();
}

void Bandito_MainUILayer::AddBoard() {
    Node* board = Node::create();
    m_pReelNode = board;
    AddInMiddle(board);
    m_pReelShadow = AddSlotPicture(board, "slot_xm_game_db_yy.png", {375, -6});
    Node* back = AddSlotPicture(board, "slot_xm_game_db_2.png", {-6, 0});
    AddSlotPicture(back, "slot_xm_game_db_5.jpg", {401, 277});
    m_pFreeBadge = AddSlotPicture(back, "slot_xm_game_db_6.png", {402, 277});
    m_pFreeBadge->setVisible(false);
    m_pReelFrameAni = AddSkeleton(board, kSceneSkeleton, {}, {-3, 3});
    AddReels<Bandito_Roller>({-287, 14}, Bandito::kCellWidth, kFirstScreen, board);
    AddSlotPicture(board, "slot_xm_game_db_1.png", {-6, 297});
}

void Bandito_MainUILayer::AddSides() {
    Node* sides = Node::create();
    m_pSideNode = sides;
    AddInMiddle(sides);
    AddSlotPicture(sides, "slot_xm_game_db_3.png", {-291, -227})->setScaleX(-1);
    AddSlotPicture(sides, "slot_xm_game_db_3.png", {286.6f, -227});
    AddSkeleton(sides, kSceneSkeleton, {.loop = "qj"});
}

void Bandito_MainUILayer::AddScore() {
    m_pScore = AddSkeleton(this, "slot_feedback_Eff_xm", {}, Middle(), 2);
    m_pScoreLabel = Label::createWithBMFont("slot_xm_game_num.fnt", "");
    m_pScoreLabel->setName("score");
    AttachToSlot(m_pScore.get(), "num", m_pScoreLabel.get());
}

// All else comes when the character has made room.
void Bandito_MainUILayer::PlayEntry() {
    m_fFadeInTime = 0.9f;
    m_fFadeInDelay = 1;
    MoveBarsOut();
    m_pReelNode->setScale(0.9f);
    for (Node* part : std::initializer_list<Node*>{&Wheel(), m_pReelNode.get(), m_pSideNode.get()}) {
        enableCascadeOpacityRecursively(part);
        part->setOpacity(0);
    }
    const auto bringWheel = [this] {
        Wheel().showMultiple(true);
        RunLater(this, 0.3f, [this] { PlayMotion(m_pReelFrameAni.get(), {"frame_win"}); });
    };
    RunStages(m_pRole.get(), {ReactionOf(kEntry).once.front(), "idle"},
              {{"ui", [this] { ShowParts(); }}, {"wheel", bringWheel}});
}

void Bandito_MainUILayer::ShowParts() {
    constexpr float kSeconds = 0.5f;
    SlideBarsIn({});
    for (Node* part : std::initializer_list<Node*>{&Wheel(), m_pReelNode.get(), m_pSideNode.get()})
        part->runAction(Eased(FadeIn::create(kSeconds)));
    m_pReelNode->runAction(ScaleTo::create(kSeconds, 1));
}

void Bandito_MainUILayer::playPeopleEffect(int kind) {
    const RoleReaction& reaction = ReactionOf(kind);
    if (reaction.sound) Slot_BaseSound::PlayEffectSound(reaction.sound);
    bool isFirst = true;
    const auto play = [&](const char* animation, bool loops) {
        if (std::exchange(isFirst, false))
            m_pRole->setAnimation(0, animation, loops);
        else
            m_pRole->addAnimation(0, animation, loops);
    };
    for (const char* animation : reaction.once) play(animation, false);
    if (reaction.thenIdles) play("idle", true);
    if (kind == kWarning) DarkenBehind(m_pRole.get());
}

int Bandito_MainUILayer::getActGameOrderOfArrival() { return OrderInFrontOf(m_pBottomUILayer.get()); }

Node* Bandito_MainUILayer::CreateRules() { return make<Bandito_RuleUILayer>(this); }

Vec2 Bandito_MainUILayer::PlaceOfCell(int column, int row) {
    return Middle() + Vec2(Bandito::kCellWidth * column - 299, 232 - Bandito::kCellHeight * row);
}

// --- the spin

void Bandito_MainUILayer::DoReplayGameStart() {
    Wheel().playMultipleEff(Bandito_FrameUILayer::kBackToOne);
    Slot_CascadeMainUILayer::DoReplayGameStart();
}

int Bandito_MainUILayer::TakeSpin(int unitBet, int betNum) {
    if (Base().iFreeLeft < 1) Wheel().playMultipleEff(Bandito_FrameUILayer::kBackToOne);
    return Slot_CascadeMainUILayer::TakeSpin(unitBet, betNum);
}

void Bandito_MainUILayer::OnSpinResult() {
    const bool warns = Bandito_GameLogic::m_gameInfo.prizeWarning == 1 && HoldForPrizeWarning(this, 180);
    if (warns) playPeopleEffect(kWarning);
    if (IsFreeSpin() && Base().iFreeTotal > 0) WishForWilds(warns ? 3.5f : 0.5f);
    for (int column = 0; column < Bandito::kColumns; ++column) m_pNearWin->HoldReels(column);
}

void Bandito_MainUILayer::WishForWilds(float delay) {
    for (const auto& reel : m_pRoller) reel->addRollTime(120);
    Slot_BaseSound::PlayEffectSound("Viruzo_free_wild");
    const auto appear = [wish = m_pWildWish.get()] {
        wish->setOpacity(255);
        PlayMotion(wish, {"wild_wish_appear", "wild_wish_loop"});
    };
    m_pWildWish->runAction(Sequence::create(DelayTime::create(delay), CallFunc::create(appear),
                                            DelayTime::create(2), FadeOut::create(0.2f)));
}

// At a fast stop the button is heard in place of the reels.
void Bandito_MainUILayer::CallBackRollReBound(int column) {
    if (m_iMainUiType != kSpinFastStop) Slot_BaseSound::PlayEffectSound("Viruzo_reel_spin");
    for (int place = Bandito::kRows - 1; place >= 0; --place) CallBackFallBound(column, place);
    FlyActCoins(column);
}

void Bandito_MainUILayer::CallBackRollReStop(int column) {
    if (m_pNearWin->LightNext(column)) m_pNearWin->SlowNextReel(column);
}

// --- the near win

void Bandito_MainUILayer::playColLightEffect(int column) {
    Effects().playColLightEffectBlack(column);
    ShowNearWinAni(column != NearWin::kOff);
}

void Bandito_MainUILayer::ShowNearWinAni(bool on) {
    if (std::exchange(m_bNearWinShown, on) && on) return;
    const float seconds = on ? 4 : 0.5f;
    const auto zoom = [&](Node* node, const Vec2& rest, bool easesScale) {
        ActionInterval* scale = ScaleTo::create(seconds, on ? 1.2f : 1);
        node->stopAllActions();
        node->runAction(easesScale ? Eased(scale) : scale);
        node->runAction(Eased(MoveTo::create(seconds, Middle() + rest + Vec2(0, on ? 25 : 0))));
    };
    zoom(m_pNearWinFrame.get(), kNearWinFramePlace, true);
    zoom(&Effects(), {}, true);
    for (Node* part : {m_pReelNode.get(), m_pSideNode.get()}) zoom(part, {}, on);
    m_pNearWinFrame->runAction(on ? FadeTo::create(0.2f, 255) : Eased(FadeTo::create(1, 0)));
    m_pReelShadow->stopAllActions();
    m_pReelShadow->runAction(FadeTo::create(0.2f, on ? 0 : 255));
    scheduleOnce([this, on](float) { Wheel().showMultiple(!on); }, on ? 0 : 0.2f, "wheel");
    if (!on) return;
    playPeopleEffect(kNearWin);
    PlayMotion(m_pNearWinFrame.get(), {.loop = "frame_nearwin"});
}

}  // namespace SLOTCOMMON_NS
