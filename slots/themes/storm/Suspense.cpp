// How Storm raises the tension: its two characters, the board that comes closer and shakes, and the warning.
#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/storm/Storm_GameLogic.h"
#include "slots/themes/storm/Storm_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

enum BoardAction { kJolt = 123, kRumble, kZoom };  // their tags
constexpr const char *kManRoars = "storm_man_roar", *kWomanRoars = "storm_woman_roar";

// It ends where it began, so that several may run at once.
ActionInterval* Shake(float secondsAMove) {
    constexpr Vec2 kPath[] = {{2, 2}, {-2, -2}, {2, -2}, {-2, 2}, {4, 4}, {-4, -4}, {0, 0}};
    Steps moves;
    Vec2 last;
    for (const Vec2& place : kPath)
        moves.emplace_back(MoveBy::create(secondsAMove, place - std::exchange(last, place)));
    return Sequence::create(std::move(moves));
}

void RunTagged(Node* node, BoardAction tag, Action* action) {
    node->stopActionByTag(tag);
    action->setTag(tag);
    node->runAction(action);
}

}  // namespace

// --- the characters

void Storm_MainUILayer::playStormEffect(Reaction reaction) {
    for (const auto& [role, roar, throws] :
         {std::tuple(m_pRoleL.get(), kManRoars, kLeftThrows), {m_pRoleR.get(), kWomanRoars, kRightThrows}}) {
        const auto play = [role = role](const Motion& motion) {
            role->setVisible(true);
            PlayMotion(role, motion);
        };
        if (reaction == kAppear) {
            role->setVisible(false);
            RunLater(role, 0.4f, [play] { play({"appear", "idle"}); });
        } else if (reaction == throws || reaction == kBothThrow) {
            RunLater(role, 0.5f, [play, roar = roar] {
                Slot_BaseSound::PlayEffectSound(roar, 0.2f);
                play({"throw", "idle"});
            });
        } else if (reaction == kConjure) {
            play({"bonus", "bonus_loop"});
        } else if (reaction == kIdle) {
            play({.loop = "idle"});
        }
    }
}

// The left one throws the fixed balls, the right one those that climb.
void Storm_MainUILayer::ThrowNewBalls() {
    bool hasFixed = false, hasClimbing = false;
    for (const int cell : CellsOf(Storm::kBall)) {
        const int kind = Storm_GameLogic::m_gameInfo.iIconLevel[cell];
        hasFixed |= IsNew(cell) && kind == Storm::kFixedBall;
        hasClimbing |= IsNew(cell) && kind == Storm::kClimbingBall;
    }
    if (hasFixed || hasClimbing)
        playStormEffect(!hasClimbing ? kLeftThrows : hasFixed ? kBothThrow : kRightThrows);
}

// --- the board

void Storm_MainUILayer::SetMainNodeDd() {
    if (!m_pRollerNode->getActionByTag(kJolt)) RunTagged(m_pRollerNode.get(), kJolt, Shake(0.05f));
}

void Storm_MainUILayer::Zoom(float scale, float delay, float seconds) {
    RunTagged(m_pRollerNode.get(), kZoom,
              Sequence::create(DelayTime::create(delay), ScaleTo::create(seconds, scale)));
}

Node* Storm_MainUILayer::BeginCloseUp(const CloseUp& look) {
    if (m_pMainNode->getChildByName(look.name)) return nullptr;
    Node* overlay = AddSkeleton(m_pMainNode.get(), "eff_spine_XK_slot_Riro_frame_eff", {.loop = look.clip});
    overlay->setName(look.name);
    const auto leave = [&](Node* bar, float y) {
        bar->stopAllActions();
        bar->runAction(MoveTo::create(look.barsLeave, Vec2(Middle().x, y)));
    };
    leave(m_pBottomUILayer.get(), -100);
    leave(m_pTopUILayer.get(), 2 * Middle().y + 100);
    Zoom(1.2f, look.zoomDelay, look.zoom);
    if (!m_pRollerNode->getActionByTag(kRumble))
        RunTagged(m_pRollerNode.get(), kRumble, RepeatForever::create(Shake(0.1f)));
    if (m_pTurboBetAni) m_pTurboBetAni->setVisible(false);
    return overlay;
}

bool Storm_MainUILayer::EndCloseUp(const CloseUp& look, float zoomSeconds) {
    constexpr float kBarsReturn = 0.3f;
    Node* overlay = m_pMainNode->getChildByName(look.name);
    if (!overlay) return false;
    overlay->setName({});
    overlay->stopAllActions();
    overlay->runAction(Sequence::create(FadeOut::create(look.fadeOut), RemoveSelf::create()));
    m_pBottomUILayer->stopAllActions();
    m_pTopUILayer->stopAllActions();
    SlideBarsIn({.seconds = kBarsReturn, .eases = false});
    Zoom(1, 0, zoomSeconds);
    for (const BoardAction shake : {kJolt, kRumble}) m_pRollerNode->stopActionByTag(shake);
    m_pRollerNode->setPosition(Middle());
    RunLater(this, kBarsReturn, [this] {
        if (m_pTurboBetAni) m_pTurboBetAni->setVisible(true);
    });
    return true;
}

// --- what the room announces

// It's over after three seconds, or when the symbols have landed.
void Storm_MainUILayer::ShowStormFeature() {
    playStormEffect(kConjure);
    for (const char* roar : {kManRoars, kWomanRoars}) Slot_BaseSound::PlayEffectSound(roar);
    if (Node* overlay = BeginCloseUp(kStormCloseUp))
        RunLater(overlay, 2.7f, [this] { EndCloseUp(kStormCloseUp, 0.3f); });
}

void Storm_MainUILayer::EndStormFeature() {
    if (Storm_GameLogic::m_gameInfo.iStormType != Storm::kStormFeature) return;
    playStormEffect(kIdle);
    EndCloseUp(kStormCloseUp);
}

void Storm_MainUILayer::ShowMegaPrizeWarning() {
    constexpr float kSeconds = 3, kFade = 0.3f;
    Slot_BaseSound::PlayEffectSound("storm_megaprize");
    Node* shade = LayerColor::create({0, 0, 0, 200});
    addChild(shade);
    shade->runAction(Sequence::create(DelayTime::create(kSeconds - kFade), FadeTo::create(kFade, 0),
                                      RemoveSelf::create()));
    Node* warning = AddSkeleton(this, "slot_warning_Eff_Riro", {"warning"}, Middle());
    warning->setName("warning");
    RemoveAfter(warning, kSeconds);
}

}  // namespace SLOTCOMMON_NS
