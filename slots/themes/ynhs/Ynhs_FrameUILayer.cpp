/*
 * Draws the frame around the reels, the jackpot plates and the locks of the board. The frame and
 * leaves hang in the icon effect layer, the plates and locks in this one. SetUIState redraws the
 * frame and clears the locks when there are reels. Locks come up at once through
 * SetStaticLockState or one by one through PlaySmashEffect; both use AddLock, which fills m_locks,
 * and SetLockCount and RemoveLockFrame work on that table.
 */
#include "slots/themes/ynhs/Ynhs_FrameUILayer.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/ynhs/YnhsArt.h"
#include "slots/themes/ynhs/Ynhs_BackGround.h"
#include "slots/themes/ynhs/Ynhs_IconEffectMain.h"
#include "slots/themes/ynhs/Ynhs_MainUILayer.h"
#include "slots/themes/ynhs/Ynhs_PosConf.h"

namespace SLOTCOMMON_NS {

using namespace Ynhs;

static constexpr int kGrandPlate = kJackpots - 1;
// In order of level: mini, minor, major, grand, as in AddJackpots.
static constexpr float kAmountWidths[kJackpots] = {200, 200, 325, 380};

// --- the frame

void Ynhs_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    // The screen's icon effect layer must exist before this layer enters, since the frame and
    // leaves become its children.
    Node* effects = static_cast<Ynhs_MainUILayer*>(m_pMainUILayer.get())->m_pIconEffect.get();
    m_pFrameNode = Node::create();
    m_pFrameNode->setPosition(Ynhs_PosConf::g_ptFrameKuangPos - Ynhs_PosConf::g_ptRollerPos);
    effects->addChild(m_pFrameNode.get());
    const Vec2 middle = Ynhs_PosConf::WindowMiddle();
    m_pLeafUp = AddSkeleton(effects, "eff_spine_ynhs_bg_yezi_up", {}, middle + Vec2(0, -3), 1);
    m_pLeafDown = AddSkeleton(effects, "eff_spine_ynhs_bg_yezi_di", {}, middle, 3);

    // The locks have a node of their own, so they can be shaken or cleared without touching the
    // jackpots.
    m_pLockNode = Node::create();
    addChild(m_pLockNode.get());
    AddJackpots();
    SetUIState(kBaseState);
}

void Ynhs_FrameUILayer::SetUIState(UIState state) {
    // The table is emptied together with the nodes, so SetLockCount finds no labels of plates that
    // are gone.
    if (HasReels(state)) {
        m_pLockNode->removeAllChildren();
        m_locks = {};
    }
    DrawFrame(state);
    m_pLeafUp->setVisible(HasReels(state));
    ShowLeaves(m_pLeafUp.get(), state);
    ShowLeaves(m_pLeafDown.get(), state);
}

void Ynhs_FrameUILayer::DrawFrame(UIState state) {
    // The upper piece is held by its lower edge and the lower piece by its upper edge, so pictures
    // of another height grow away from the reels.
    static constexpr struct {
        const char* side;
        Vec2 place;
        float anchorY;
    } kPieces[] = {
        {"u", {0, 735}, 0}, {"d", {0, 353}, 1}, {"l", {-351.5f, 544}, 0.5f}, {"r", {351.5f, 544}, 0.5f}};
    m_pFrameNode->removeAllChildren();
    if (!HasReels(state)) return;
    for (const auto& [side, place, anchorY] : kPieces)
        AddSlotPicture(m_pFrameNode.get(), FormatText("ynhs_%s_frame_%s.png", NameOf(state), side), place)
            ->setAnchorPoint({0.5f, anchorY});
}

// --- the jackpots

void Ynhs_FrameUILayer::AddJackpots() {
    const struct {
        const char* name;
        Vec2 place;
        float scale;
    } looks[kJackpots] = {{"mini", {131, -74}, 0.68f},
                          {"minor", {-131, -74}, 0.68f},
                          {"major", Ynhs_PosConf::g_ptJPMajorUIPos + Vec2(0, -9), 0.9f},
                          {"grand", Ynhs_PosConf::g_ptJPGrandUIPos + Vec2(0, 71), 1}};
    m_pPlates = make<JackpotPlates>();
    m_pPlates->setPosition(Ynhs_PosConf::g_ptJPUIPos);
    addChild(m_pPlates.get(), 3);
    for (int level = 0; level < kJackpots; ++level) {
        const auto& look = looks[level];
        Node* plate =
            AddSlotPicture(m_pPlates.get(), FormatText("ynhs_main_jp_%s.png", look.name), look.place);
        // Lower levels lie in front where plates overlap.
        plate->setLocalZOrder(-level);
        const Vec2 middle = Vec2(plate->getContentSize().width, plate->getContentSize().height) / 2;
        Label* amount = Label::createWithBMFont("ynhs_main_jp_num.fnt", "0");
        amount->setPosition(middle + Vec2(0, -10));
        plate->addChild(amount, 0, look.name);
        m_amounts[level] = amount;
        AddSkeleton(plate, "eff_spine_ynhs_jpk", {.loop = look.name}, middle, 4);
        // The level is captured by value, as the function outlives this loop. It reads the
        // jackpots when called, so it gives what m_baseInfo holds then.
        m_pPlates->AddLevel(
            {.label = amount,
             .valueOf = [level](int bet) { return Ynhs_GameLogic::m_baseInfo.llJackpot[level][bet]; },
             .maxWidth = kAmountWidths[level],
             .margin = 0,
             .scale = look.scale});
    }
}

// An amount that would be too wide without its scale fills its plate.
void Ynhs_FrameUILayer::setBonusValue(int betIndex) {
    m_pPlates->SetPool(kGrandPlate, Ynhs_GameLogic::m_baseInfo.llGrandPool);
    m_pPlates->ShowBet(betIndex);
    // The grand is left out. The content size ignores the scale, so a mini amount 250 wide gets
    // 200 / 250 = 0.8 and fills its 200.
    for (int level = 0; level < kGrandPlate; ++level) {
        const float width = m_amounts[level]->getContentSize().width;
        if (width > kAmountWidths[level]) m_amounts[level]->setScale(kAmountWidths[level] / width);
    }
}

void Ynhs_FrameUILayer::setBonusGrand(int64_t pool) { m_pPlates->RunPool(kGrandPlate, pool); }

// --- the locks

void Ynhs_FrameUILayer::AddLock(int row, Node* plate) {
    const Vec2 middle = Ynhs_PosConf::WindowMiddle() + Ynhs_PosConf::g_ptRollerPos;
    // Row 0 is the highest, 300 above the middle of the window; row 3 is at 300 - 291 = 9.
    plate->setPosition(middle + Vec2(0, 300 - 97.0f * row));
    // Without this, fading the plate in RemoveLockFrame would leave its pictures at full strength.
    // The padlock needs the same for its fade-in.
    plate->setCascadeOpacityEnabled(true);
    m_pLockNode->addChild(plate);

    Lock& lock = m_locks[row];
    lock = {plate, AddSlotPicture(plate, "ynhs_bonus_unlock_bg.png"),
            AddSlotPicture(plate, "ynhs_bonus_lock.png", {-150, 0}),
            Label::createWithBMFont("ynhs_bonus_lock_num.fnt", "0")};
    lock.padlock->setCascadeOpacityEnabled(true);
    AddSlotPicture(lock.padlock.get(), "ynhs_bonus_unlock_word.png", {220, 35});
    lock.padlock->addChild(lock.count.get(), 0, FormatText("lock%d", row));
    // The label starts at "0" and gets its true number here.
    SetLockCount();
}

void Ynhs_FrameUILayer::SetStaticLockState() {
    for (int row = 0; row < LockCount(); ++row) AddLock(row, Node::create());
}

void Ynhs_FrameUILayer::PlaySmashEffect(int row) {
    // Each call sets one lock and starts the next 0.2 seconds later. With four locks they start at
    // 0, 0.2, 0.4 and 0.6, and the bonus game is entered at 0.8, while the last padlock has
    // settled only at about 1.0. With no locks it is entered at once.
    if (row >= LockCount()) return m_pMainUILayer->CallBackEnterBonusGame();
    ExSkeletonAnimation* plate = CreateSkeleton(kLockSkeleton);
    AddLock(row, plate);

    const Lock& lock = m_locks[row];
    // The background waits until the padlock has shrunk from 3 to its own size, 0.403 seconds
    // later.
    lock.background->setVisible(false);
    lock.padlock->setScale(3);
    lock.padlock->setOpacity(0);
    lock.padlock->runAction(FadeIn::create(0.2f));
    lock.padlock->runAction(Sequence::create(
        ScaleTo::create(0.1f, 2.2f), ScaleTo::create(0.133f, 0.95f), ScaleTo::create(0.17f, 1),
        CallFunc::create([background = lock.background] { background->setVisible(true); })));

    const auto slam = [this, plate] {
        constexpr int kInFront = 9999;
        Slot_BaseSound::PlayEffectSound("ynhs_bonus_lock");
        StartFrameShake();
        AddSparks(plate, "eff_ynhs_kuangli.plist", {}, kInFront);
    };
    RunStages(plate, {"kuang"}, {{"lizi", slam}});
    RunLater(this, 0.2f, [this, row] { PlaySmashEffect(row + 1); });
}

void Ynhs_FrameUILayer::StartFrameShake() {
    static_cast<Ynhs_MainUILayer*>(m_pMainUILayer.get())->StartFrameShake();
    Shake(m_pLockNode.get());
}

void Ynhs_FrameUILayer::SetLockCount() {
    for (int row = 0; row < kLocks; ++row) {
        // A lock that opens at 10 coins shows 3 once 7 are counted. Rows without a lock are
        // skipped, and a number of two digits stands a little further right.
        const int missing = CoinsToOpen(row) - YnhsLogic().m_iCoinCount;
        if (Label* count = m_locks[row].count.get()) {
            count->setString(std::to_string(missing));
            count->setPosition(missing >= 10 ? 33 : 31, 28);
        }
    }
}

void Ynhs_FrameUILayer::RemoveLockFrame(int row) {
    if (row < 0 || row >= kLocks) return;
    // The entry is emptied before the fade, so the count on the leaving plate no longer changes
    // and a second call for this row ends at the null check.
    Node* plate = std::exchange(m_locks[row], {}).plate.get();
    if (!plate) return;
    plate->runAction(FadeOut::create(0.2f));
    // Removal comes 0.1 seconds after the fade is over, so the plate doesn't vanish halfway.
    RemoveAfter(plate, 0.3f);
}

}  // namespace SLOTCOMMON_NS
