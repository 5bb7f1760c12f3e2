/*
 * Decides from the columns that have landed whether the next reel deserves suspense, then
 * lengthens the roll, lights the next column and plays the sound. HoldReels, SlowNextReel and
 * LightNext all ask Follows first. The light lasts until a column no longer qualifies, a fast stop
 * comes, or update sees that the reels have stopped rolling; all three ways lead through End.
 */
#include "slots/effects/NearWin.h"

#include "common/ComMethod.h"
#include "common/pieces/Placing.h"
#include "framework/RunLater.h"
#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_SoundManage.h"

namespace SLOTCOMMON_NS {

// A column beyond the board counts as 0.
static int ScattersIn(int column) {
    const Slot_BaseGameRule& rule = ScreenState::Rule();
    int count = 0;
    for (int row = 0; row < rule.getRowCount() && column < rule.getColCount(); ++row)
        count += rule.getSlotPrizeResult().iScatterPos[rule.getPos(column, row)];
    return count;
}

NearWin::NearWin(Slot_BaseMainUILayer* screen, NearWinStyle style, Light light)
    : m_screen(screen), m_style(std::move(style)), m_light(std::move(light)) {}

NearWin* NearWin::Add(Slot_BaseMainUILayer* screen, NearWinStyle style, Light light) {
    auto* nearWin = make<NearWin>(screen, std::move(style), std::move(light));
    screen->addChild(nearWin);
    // The screen keeps this callback for itself, so it holds the node weakly and does nothing once
    // that is gone.
    screen->EndAtFastStop([ref = WeakRef<NearWin>(nearWin)] {
        if (ref) ref->End();
    });
    SilenceAtFastStop(screen, nearWin->m_style.sound);
    return nearWin;
}

NearWin* NearWin::Add(Slot_BaseMainUILayer* screen, NearWinStyle style) {
    return Add(screen, std::move(style), [screen](int column) {
        // The cast isn't checked: the screen's m_pEffectMain must exist and be a
        // Slot_BaseEffectMain whenever the light changes.
        auto& effects = static_cast<Slot_BaseEffectMain&>(*screen->m_pEffectMain.get());
        column == kOff ? effects.removeColLightEffect() : effects.playColLightEffect(column);
    });
}

bool NearWin::AreReelsRolling() const {
    return m_screen && m_screen->GetMainUiType() == Slot_BaseMainUILayer::kSpinRolling;
}

int NearWin::CountUpTo(int column) const {
    int count = 0;
    for (int landed = 0; landed <= column; ++landed) {
        const int symbols = m_style.countOf ? m_style.countOf(landed) : ScattersIn(landed);
        // With 2, 0 and 1 symbols in three columns this gives 3, or 2 if columns are counted.
        count += m_style.countsColumns ? symbols > 0 : symbols;
    }
    return count;
}

// The last column has no reel after it, so it never qualifies. The style's own function replaces
// the counting, but not these checks. A neededInFreeGames of 0 means that free games need as many
// as paid ones.
bool NearWin::Follows(int column) const {
    if (!AreReelsRolling() || column < 0 || column + 1 >= std::ssize(m_screen->m_pRoller)) return false;
    if (m_style.follows) return m_style.follows(column);
    const bool differs = m_style.neededInFreeGames > 0 && ScreenState::Base().iGameType == 1;
    return CountUpTo(column) >= (differs ? m_style.neededInFreeGames : m_style.needed);
}

// Each reel left is taken to bring one more at best. On five columns, a first scatter in column 2
// still counts, as 1 + 2 = 3; in column 3 it doesn't, as 1 + 1 = 2. A fourth one repeats the third
// sound.
bool NearWin::AnnounceScatter(int column) const {
    constexpr int kToWin = 3;
    const Slot_BaseGameRule& rule = ScreenState::Rule();
    const int landed = CountUpTo(column), reelsLeft = rule.getColCount() - 1 - column;
    if (ScattersIn(column) < 1 || landed + reelsLeft < kToWin) return false;
    Slot_BaseSound::PlayEffectSound("game_scatter_" + std::to_string(std::min(landed, kToWin)));
    return true;
}

// The extra grows with the reel's own number, not its distance from the column: with longer = 120
// and longerByColumn = 10, reels 3 and 4 get 150 and 160 after column 2. That keeps their stops
// apart.
void NearWin::HoldReels(int column) {
    if (!Follows(column)) return;
    for (int later = column + 1; later < std::ssize(m_screen->m_pRoller); ++later)
        if (const auto& reel = m_screen->m_pRoller[later])
            reel->addRollTime(m_style.longer + later * m_style.longerByColumn);
}

void NearWin::SlowNextReel(int column) {
    // Follows has to come first, as it also makes sure that column + 1 exists.
    if (Follows(column) && m_screen->m_pRoller[column + 1])
        m_screen->m_pRoller[column + 1]->setRollTime(m_style.nextRollTime);
}

// If the light is already on, it's called with the new column and no kOff in between, so a light
// function must move from one to the other itself.
bool NearWin::LightNext(int column) {
    if (!Follows(column)) {
        End();
        return false;
    }
    m_isLit = true;
    scheduleUpdate();
    if (!m_style.sound.empty()) Slot_BaseSound::PlayEffectSound(m_style.sound, m_style.soundDelay);
    m_light(column + 1);
    return true;
}

void NearWin::End() {
    // Clearing the flag before the call lets kOff through once, however many of the ways out
    // arrive, and even if the light calls End again.
    if (!std::exchange(m_isLit, false)) return;
    unscheduleUpdate();
    m_light(kOff);
}

void NearWin::update(float) {
    if (!AreReelsRolling()) End();
}

void SilenceAtFastStop(Slot_BaseMainUILayer* screen, const std::string& sound) {
    screen->EndAtFastStop([sound] { Slot_SoundManage::getInstance()->StopSoundByName(sound); });
}

// --- shades

Node* AddShade(Node* parent, const BoardShade& look) {
    Node* shade = LayerColor::create({0, 0, 0, 0}, look.size.width, look.size.height);
    // The layer is placed by its lower left corner, hence the half size: 100 by 300 around (0, 0)
    // starts at (-50, -150).
    PutAt(parent, shade, look.middle - Vec2(look.size.width, look.size.height) / 2, look.z);
    if (look.fadeIn > 0)
        shade->runAction(FadeTo::create(look.fadeIn, look.opacity));
    else
        shade->setOpacity(look.opacity);
    return shade;
}

// The names let each call find the shades of earlier ones, so it only adds or removes the
// difference. With column = 2, columns 0 and 1 are dark; 0 clears them all. Each column's shade
// lies one distance further and one z higher.
void DarkenColumns(Node* parent, int column, const BoardShade& first, float distance) {
    const auto nameOf = [](int dark) { return "dark column " + std::to_string(dark); };
    BoardShade look = first;
    if (parent->getChildByName(nameOf(0))) look.fadeIn = 0;  // it has begun already
    for (int dark = 0; dark < kSlotColumns; ++dark, look.middle.x += distance, ++look.z) {
        Node* shade = parent->getChildByName(nameOf(dark));
        if (shade && dark >= column) shade->removeFromParent();
        if (!shade && dark < column) AddShade(parent, look)->setName(nameOf(dark));
    }
}

// --- the prize warning

bool HoldForPrizeWarning(Slot_BaseMainUILayer* screen, int steps, float lockedSeconds) {
    // Asked twice, at the start and after the locked time. By then the reels may be at rest, and
    // the button's status must be left alone.
    const auto allowStop = [screen](int status) {
        const bool rolls = screen->GetMainUiType() == Slot_BaseMainUILayer::kSpinRolling;
        if (rolls && screen->m_pBottomUILayer) screen->m_pBottomUILayer->setSpinStopStatus(status);
        return rolls;
    };
    if (!allowStop(Slot_BaseBottomUILayer::kLocked)) return false;
    screen->doRemoveItemEffect(0);
    for (const auto& reel : screen->m_pRoller)
        if (reel) reel->addRollTime(steps);
    RunLater(screen, lockedSeconds, [allowStop] { allowStop(Slot_BaseBottomUILayer::kCanStop); });
    return true;
}

void DarkenBehind(Node* warning) {
    constexpr float kFade = 0.3f, kStay = 2.4f;
    Node* shade = ComMethod::AddBgLayerColor(warning, 191, kFade);
    // The wait includes the fade in, which runs meanwhile: 0.3 + 2.4, and 0.3 to fade out, make
    // the three seconds.
    shade->runAction(
        Sequence::create(DelayTime::create(kFade + kStay), FadeTo::create(kFade, 0), RemoveSelf::create()));
}

}  // namespace SLOTCOMMON_NS
