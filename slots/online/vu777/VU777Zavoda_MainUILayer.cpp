/*
 * Builds the room's main screen and plays its entrance. onCreate adds background, machine, bars
 * and seats, with the top bar and seats outside their final places, and starts timers that slide
 * them in. CallBackEnterAniEnd ends the entrance by setting m_bHasEntered; until then checks for
 * free games are ignored, and other seats' big wins are held back through the logic's m_bFaceBusy.
 * The accessors at the end give the machine's parts their room types, and need onCreate to have
 * run.
 */
#include "slots/online/vu777/VU777Zavoda_MainUILayer.h"

#include "app/GameSceneBase.h"
#include "common/messages/VK_QvLobbyTipsNode.h"
#include "framework/RunLater.h"
#include "slots/effects/NearWin.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/online/vu777/VU777Zavoda_GameLogic.h"
#include "slots/online/vu777/machine/VU777Zavoda_BottomUILayer.h"
#include "slots/online/vu777/machine/VU777Zavoda_EffectJiTaiLight.h"
#include "slots/online/vu777/machine/VU777Zavoda_EffectMain.h"
#include "slots/online/vu777/machine/VU777Zavoda_FrameUILayer.h"
#include "slots/online/vu777/machine/VU777Zavoda_Roller.h"
#include "slots/online/vu777/machine/VU777Zavoda_TopUILayer.h"
#include "slots/online/vu777/popups/VU777Zavoda_RuleUILayer.h"
#include "slots/online/vu777/seats/VU777Zavoda_GameUILayer.h"

namespace SLOTONLINE_NS {

namespace {

constexpr float kMachineY = 360;
// So far the top bar and the own seat come down when the room opens, and the other seats come in.
constexpr float kFromAbove = 100, kFromSide = 120;

// This must agree with the places in AddSeats, where seats 0 and 4 are the ones measured from
// leftX and shifted sideways.
bool IsOnTheLeft(int seat) { return seat == 0 || seat == 4; }

// The move is relative, so the node must start exactly this far from its final place, and a second
// call would carry it past.
void SlideBy(Node* node, const Vec2& way) { node->runAction(EaseSineOut::create(MoveBy::create(0.4f, way))); }

void ZoomOut(Node* node, float from, float seconds) {
    node->setScale(from);
    node->runAction(EaseSineOut::create(ScaleTo::create(seconds, 1)));
}

}  // namespace

// --- building

void VU777Zavoda_MainUILayer::onCreate() {
    AddSheets(this, {"VK_lobby_ui.plist", "lanterns47_frame_u.plist", "cz777_word_ui.plist",
                     "cz777_sprite_ui.plist", "cz777_lobby_ui.plist", "gamebase_top_u.plist",
                     "gamebase_coin_u.plist"});
    m_bRefusesInOwnBox = true;
    m_bChecksBetLock = false;
    // While this is set SendQueFaceUI shows nothing, so big wins of other seats wait in the queue
    // during the entrance.
    Logic777().m_bFaceBusy = true;

    AddBackground();
    AddMachine();
    AddTopBar(make<VU777Zavoda_TopUILayer>(this));
    m_pTopUILayer->setPosition(TopBarPlace() + Vec2(0, kFromAbove));
    AddSeats();
    AddBottomBar(make<VU777Zavoda_BottomUILayer>(this));
    m_pFaceLayer = PutAt(this, Node::create());
    m_pFaceLayer->setName("FaceLayer");
    for (const char* suspense : {kSlowSymbolsSound, kSlowFeatureSound}) SilenceAtFastStop(this, suspense);

    ZoomOut(m_pBackNode.get(), 1.3f, 0.5f);
    ZoomOut(m_pMachineNode.get(), 1.38f, 0.6f);
    // Each slide takes 0.4 seconds: the top bar moves from 0.4 to 0.8 and the side seats from 0.5
    // to 0.9, which is when the entrance ends. A longer slide needs a later last timer.
    RunLater(this, 0.4f, [this] { CallBackTopEnter(); });
    RunLater(this, 0.5f, [this] { CallBackPlayerEnter(); });
    RunLater(this, 0.9f, [this] { CallBackEnterAniEnd(); });
}

void VU777Zavoda_MainUILayer::AddBackground() {
    m_pBackNode = PutAt(this, Node::create(), {Middle().x, kMachineY});
    AddSlotPicture(m_pBackNode.get(), "cz777_lobby_bg.jpg");
    const auto add = [this](int animation, const Vec2& place) {
        return PutAt(m_pBackNode.get(), make<VU777Zavoda_AniBackGround>("eff_spine_cz777_cj", animation),
                     place);
    };
    const float width = 2 * Middle().x;
    // The side pieces move towards the middle as the window gets narrower: at a width of 1280 by
    // 112, and 50 up; at 1560 not at all.
    const float inwards = (1560 - width) * 0.4f, y = width <= 1280 ? 50 : 0;
    add(kBackOverlay, {})->CallBackAniStart(true);
    m_pBackLeft = add(kBackLeft, {inwards, y});
    m_pBackRight = add(kBackRight, {-inwards, y});
    for (const auto& side : {m_pBackLeft, m_pBackRight}) side->CallBackAniStart(true);
    m_pWinLight = add(kBackWinLight, {});
    // Hidden until FlashWinLight needs it.
    m_pWinLight->setVisible(false);
}

void VU777Zavoda_MainUILayer::AddMachine() {
    constexpr Vec2 kReelPlaces[kAllReels] = {{-376, -66}, {-132, -66}, {112, -66}, {346, -60}};
    Node* machine = PutAt(this, Node::create(), {Middle().x, kMachineY});
    // Frame, reels, light and effects are children of this one node, so the zoom in onCreate
    // scales them together about its origin.
    m_pMachineNode = machine;
    AddFrame(make<VU777Zavoda_FrameUILayer>(this), {}, machine);
    for (int reel = 0; reel < kAllReels; ++reel)
        AddReel(make<VU777Zavoda_Roller>(this), reel, kReelPlaces[reel], {}, machine);
    // Added after the reels, so that at equal z-order these pictures are drawn over them.
    AddSlotPicture(machine, "cz777_lobby_slot1_2.png", {-132, -66});
    AddSlotPicture(machine, "cz777_lobby_slot2_2.png", {344, -61});
    m_pReelLight = PutAt(machine, make<VU777Zavoda_EffectJiTaiLight>());
    AddEffects(make<VU777Zavoda_EffectMain>(this), VU777Zavoda_EffectMain::kPlace, machine);
    AddSlotPicture(machine, "cz777_lobby_slot_cover2.png", {340, 57});
}

void VU777Zavoda_MainUILayer::AddSeats() {
    const Size window = Director::getInstance()->getWinSize();
    const Vec2 left = GameSceneBase::m_ptLOffset / 2, right = GameSceneBase::m_ptROffset / 2;
    const float leftX = left.x + 62, rightX = window.width - 62 + right.x;
    const float upperY = window.height / 2 + 80 + GameSceneBase::m_ptTOffset.y / 2;
    // These are the places before the entrance. Seat 0 starts 120 left of leftX and slides right
    // by 120; seat 1 starts 100 too high and comes down with the top bar.
    const Vec2 places[kSeats] = {{leftX - kFromSide, upperY},
                                 {leftX, window.height - 52 + kFromAbove},
                                 {rightX + kFromSide, upperY},
                                 {rightX + kFromSide, right.y + 230},
                                 {leftX - kFromSide, left.y + 230}};
    for (int seat = 0; seat < kSeats; ++seat)
        AddSeat(make<VU777Zavoda_GameUILayer>(this), seat, places[seat]);
}

// --- entering

void VU777Zavoda_MainUILayer::CallBackUserLoginOK() {
    RefreshAllActivtiyIconLayer();
    for (int seat = 0; seat < kSeats; ++seat) CallBackAddPlayerToTable(seat);
    ShowPlayer();
    m_pBottomUILayer->showRuleTips({-585, 37}, kArrowBottom, 0);
    PlayMusic();
    AddNextFrameToDo(&Slot_BaseMainUILayer::CallBackCreateTurboBet);
}

// It would free the bars before the machine has come to rest.
void VU777Zavoda_MainUILayer::NextFrameCheckFreeGame(Ref* sender) {
    if (m_bHasEntered) SlotOnline_MainUILayer::NextFrameCheckFreeGame(sender);
}

void VU777Zavoda_MainUILayer::CallBackTopEnter() {
    SlideBy(m_pTopUILayer.get(), {0, -kFromAbove});
    SlideBy(GetSeat(kOwnSeat), {0, -kFromAbove});
    m_pReelLight->PlayLunBoLight(2, 0, false);
    m_pReelLight->SetJianTouLight(false);
}

void VU777Zavoda_MainUILayer::CallBackPlayerEnter() {
    // The own seat is left out because CallBackTopEnter has already moved it.
    for (int seat = 0; seat < kSeats; ++seat)
        if (seat != kOwnSeat) SlideBy(GetSeat(seat), {IsOnTheLeft(seat) ? kFromSide : -kFromSide, 0});
}

void VU777Zavoda_MainUILayer::CallBackEnterAniEnd() {
    // Set ahead of the calls below, since NextFrameCheckFreeGame does nothing while it is false.
    m_bHasEntered = true;
    AddBulletins();
    CallBackFaceUIBigWinEnd(0);
    // If something other than the idle state has begun during the entrance, it is left to run.
    if (m_iMainUiType == kSpinIdle) ReturnToIdle();
    FlashWinLight();
}

// --- for all of it

void VU777Zavoda_MainUILayer::FlashWinLight() {
    VU777Zavoda_AniBackGround* light = m_pWinLight.get();
    // The Hide of an earlier flash may still be pending and would cut the new one short.
    light->stopAllActions();
    light->setVisible(true);
    // CallBackAniStart runs while the sequence is being built, so the animation starts at once,
    // and what it returns is the delay before hiding.
    light->runAction(Sequence::create(DelayTime::create(light->CallBackAniStart(false)), Hide::create()));
}

void VU777Zavoda_MainUILayer::CallBackUpdateFrame() { Frame().ResetShowMoney(Local().m_iBetIndex); }

Node* VU777Zavoda_MainUILayer::CreateRules() { return make<VU777Zavoda_RuleUILayer>(this); }

std::string VU777Zavoda_MainUILayer::MusicName(bool) const {
    // The choice depends on the logic's respin mode alone; the argument is ignored.
    return Logic777().m_bRespinMode ? "cz777_respin_bgm" : "cz777_main_bgm";
}

// The cast relies on AddMachine, which puts a VU777Zavoda_FrameUILayer there.
VU777Zavoda_FrameUILayer& VU777Zavoda_MainUILayer::Frame() const {
    return static_cast<VU777Zavoda_FrameUILayer&>(*m_pFrameUILayer.get());
}

VU777Zavoda_EffectMain& VU777Zavoda_MainUILayer::Effects() const {
    return static_cast<VU777Zavoda_EffectMain&>(*m_pEffectMain.get());
}

VU777Zavoda_Roller& VU777Zavoda_MainUILayer::MachineReel(int reel) const {
    return *Reel<VU777Zavoda_Roller>(reel);
}

}  // namespace SLOTONLINE_NS
