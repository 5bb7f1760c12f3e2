/*
 * Builds the wheel, matches its cells to the server's entries and turns it to the entry that was
 * drawn. The cells must have their entries from initTurnTableItemData before enterTurn can find
 * one by its index. A turn is a chain of actions that ends in stopTurn, which shows the prize and
 * then tells the screen. The wheel's position outlives the turn, and the next one starts from
 * there.
 */
#include "slots/themes/vodo/Vodo_RandomTable.h"

#include <algorithm>

#include "common/pieces/Skeletons.h"
#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/vodo/Vodo_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

// With the clock, from the top.
constexpr int kCellKinds[Vodo::kWheelEntries] = {0, 1, 2, 1, 2, 1, 2, 1, 2, 2, 1, 2, 1, 2, 1, 2, 1, 2};
// Eighteen cells would take 20 degrees each. The turning table and the win frames share
// kWheelScale, so that the frames fit the cells.
constexpr float kCellDegrees = 360.0f / Vodo::kWheelEntries, kWheelScale = 1.8f;

constexpr const char* kWheelSkeleton = "eff_spine_slot_vodo_jlp";
// The values are passed on as the skeleton's animation numbers, so their order matters.
enum WheelAnimation { kWheelGlows, kWheelChanges, kWheelWins };

// Anchored at the middle of its lower edge, the picture stands on the hub and turns about it.
Sprite* AddOnHub(Node* parent, const std::string& picture, float scale = 1) {
    Sprite* sprite = AddSlotPicture(parent, picture);
    sprite->setAnchorPoint({0.5f, 0});
    sprite->setScale(scale);
    return sprite;
}

Node* AddWheelPart(Node* wheel, float scale) {
    Node* part = Node::create();
    part->setScale(scale);
    wheel->addChild(part);
    return part;
}

}  // namespace

Vodo_RandomTable::Vodo_RandomTable(Vodo_MainUILayer* screen) : m_pMainUILayer(screen) {}

void Vodo_RandomTable::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("slot_jp_ui.plist");
    AddPlist("slot_jp_num.plist");
    AddOnHub(this, "vodo_jp_bg2.png", 1.9f);
    AddCells();
    // The glow's node must exist before updateMaskEffect, which empties and refills it. The win
    // frames are added last and so lie over the cells.
    m_pGlow = AddWheelPart(this, 1);
    updateMaskEffect(0);
    AddWinFrames();
}

void Vodo_RandomTable::AddCells() {
    m_pTable = AddWheelPart(this, kWheelScale);
    for (int i = 0; i < Vodo::kWheelEntries; ++i) {
        Slot_TurnItem& cell = m_cells[i];
        // Cells are laid with the clock but their positions count against it: of eighteen, cell 0
        // has position 1, cell 1 has 18 and cell 17 has 2. Turning the table by (position - 1)
        // cells with the clock therefore brings a cell to the top.
        cell.initDate(kCellKinds[i], i == 0 ? 1 : Vodo::kWheelEntries + 1 - i);
        for (const auto& [node, z] : {std::pair(cell.frame.get(), 0), std::pair(cell.content.get(), 1)}) {
            if (!node) continue;
            node->setRotation(kCellDegrees * i);
            m_pTable->addChild(node, z);
        }
    }
}

void Vodo_RandomTable::AddWinFrames() {
    // This part is no child of m_pTable, so the frames stay at the top while the cells pass
    // beneath them.
    m_pWinFrames = AddWheelPart(this, kWheelScale);
    m_pWinFrames->setVisible(false);
    m_pMultiplierFrame = AddOnHub(m_pWinFrames.get(), "vodo_jp_win1.png");
    m_pCoinFrame = AddOnHub(m_pWinFrames.get(), "vodo_jp_win2.png");
    AddOnHub(m_pWinFrames.get(), "vodo_jp_winkuang.png", 0.6060606f);
}

// --- its values

void Vodo_RandomTable::initTurnTableItemData(int64_t totalBet) {
    const VodoBaseInfo& info = Vodo_GameLogic::m_baseInfo;
    // Every cell is freed first, or those matched last time would count as taken.
    for (Slot_TurnItem& cell : m_cells) cell.serverIndex = -1;
    for (int entry = 0; entry < Vodo::kWheelEntries; ++entry) {
        // Entries of one kind take the cells of that kind in the order they are drawn. Kinds 0, 2,
        // 1 at the start of the server's list go to cells 0, 2 and 1.
        const auto cell = std::ranges::find_if(m_cells, [&](const Slot_TurnItem& free) {
            return free.kind == info.iWheelKind[entry] && free.serverIndex < 0;
        });
        // An entry for which no cell is left gets none, and enterTurn will not find it.
        if (cell == m_cells.end()) continue;
        cell->serverIndex = entry;
        if (cell->kind == Vodo::kGrand) continue;
        // Widened before multiplying, so the product is not cut to 32 bits. A value of 5 with a
        // boost of 3 makes a multiplier of 15, or at a total bet of 1000 a coin prize of 15,000.
        const int64_t boosted = int64_t{info.iWheelValue[entry]} * info.iWheelBoost[info.iWheelLevel];
        const int64_t value = cell->kind == Vodo::kCoinPrize ? SlotProduct(boosted, totalBet) : boosted;
        // The first filling is no change: 0 to 15 leaves the flag off, 15 to 30 sets it, and 30 to
        // 30 clears it again.
        cell->hasChanged = cell->value > 0 && cell->value != value;
        cell->value = value;
    }
}

void Vodo_RandomTable::showTurnTableItem() {
    for (const Slot_TurnItem& cell : m_cells) cell.showTurnTableItem();
    const int level = Vodo_GameLogic::m_baseInfo.iWheelLevel;
    // The flags stand until the next initTurnTableItemData, so calling this twice after a change
    // flashes twice.
    if (level == m_iShownLevel && std::ranges::none_of(m_cells, &Slot_TurnItem::hasChanged)) return;
    updateMaskEffect(level);
    playChangedEffect();
    if (level > 0) Slot_BaseSound::PlayEffectSound(FormatText("vodo_whe_w%02d", std::min(level, 3)));
}

// --- turning

const Slot_TurnItem* Vodo_RandomTable::TopCell() const {
    // Positions begin at 1 and m_iTableIndex at 0, so before the first turn this answers null. The
    // pointer leads into m_cells and must not outlive the wheel.
    const auto cell = std::ranges::find(m_cells, m_iTableIndex, &Slot_TurnItem::position);
    return cell == m_cells.end() ? nullptr : &*cell;
}

// It swings back first, and runs one cell too far.
void Vodo_RandomTable::enterTurn(int iBonuseIdx) {
    constexpr float kFullTurns = 2;
    log("Vodo_RandomTable::enterTurn iBonuseIdx=[%d]", iBonuseIdx);
    const auto cell = std::ranges::find(m_cells, iBonuseIdx, &Slot_TurnItem::serverIndex);
    // Cells without an entry hold -1, so a negative index must not be allowed to match them. If
    // nothing fits, the wheel turns to the place it already had.
    if (iBonuseIdx >= 0 && cell != m_cells.end()) m_iTableIndex = cell->position;
    log("Vodo_RandomTable::enterTurn m_iTableIndex=[%d]", m_iTableIndex);

    // From position 1 to 4 this is 720 + 60 = 780 degrees with 20 to a cell. The steps below make
    // -20, +820 and -20, which add up to the same 780 in two seconds.
    const float angle = kFullTurns * 360 + (m_iTableIndex - m_iLastIndex) * kCellDegrees;
    m_pTable->stopAllActions();
    // Setting the rotation afresh from the last position keeps small errors from adding up over
    // many turns.
    m_pTable->setRotation((m_iLastIndex - 1) * kCellDegrees);
    m_pTable->runAction(Sequence::create(RotateBy::create(0.3f, -kCellDegrees), DelayTime::create(0.1f),
                                         RotateBy::create(1.2f, angle + 2 * kCellDegrees),
                                         DelayTime::create(0.1f), RotateBy::create(0.3f, -kCellDegrees),
                                         CallFunc::create([this] { stopTurn(); })));
    // While it turns only the border shows, as ShowPrize chooses the frame for the kind at the
    // end.
    m_pWinFrames->setVisible(true);
    m_pMultiplierFrame->setVisible(false);
    m_pCoinFrame->setVisible(false);
    playChangedEffect();
    Slot_BaseSound::PlayEffectSound("game_whe_Partical");
    schedule(&Vodo_RandomTable::playWheelRoll, 0.2f);
    m_bTurning = true;
}

void Vodo_RandomTable::stopTurn() {
    unschedule(&Vodo_RandomTable::playWheelRoll);
    // Cleared before the screen is called, so that IsTurning already answers false there.
    m_bTurning = false;
    m_iLastIndex = m_iTableIndex;
    if (!m_pMainUILayer) return;
    const bool hasNewLevel = m_iShownLevel != Vodo_GameLogic::m_baseInfo.iWheelLevel;
    // With game type 1, a level that came during the turn is drawn only now that the wheel stands.
    if (hasNewLevel && Local().m_baseInfo.iGameType == 1) m_pMainUILayer->refreshTurnTableItem();
    if (const Slot_TurnItem* cell = TopCell()) ShowPrize(cell->kind);
    m_pMainUILayer->CallBackExitTurn();
}

void Vodo_RandomTable::ShowPrize(int kind) {
    constexpr const char* kSounds[] = {"Grand_vodo_win_1", "game_win_X", "credit_vodo_win_1"};
    // The GRAND gets neither of these frames, only the border. The kind is also the index into
    // kSounds, so the sounds must keep the order of the kinds.
    m_pMultiplierFrame->setVisible(kind == Vodo::kMultiplier);
    m_pCoinFrame->setVisible(kind == Vodo::kCoinPrize);
    // A multiplier on a spin that won nothing gets its own sound and no flash.
    if (kind == Vodo::kMultiplier && Vodo_GameLogic::m_gameInfo.llWinMoney < 1)
        return Slot_BaseSound::PlayEffectSound("vodo_nWin_mc");
    playWinEffect();
    Slot_BaseSound::PlayEffectSound(kSounds[kind]);
}

// --- effects

void Vodo_RandomTable::updateMaskEffect(int level) {
    constexpr int kBrightest = 4;
    m_iShownLevel = level;
    m_pGlow->removeAllChildren();
    // The second half is the first one mirrored. They reach one point past the middle from either
    // side, so no gap shows between them.
    for (const float mirror : {1.0f, -1.0f}) {
        const std::string picture = FormatText("vodo_jp_shan%d.png", std::min(level, kBrightest));
        Sprite* half = AddSlotPicture(m_pGlow.get(), picture, {mirror, -100});
        half->setAnchorPoint({1, 0});
        half->setScale(1.3f * mirror, 1.3f);
    }
    // The skeleton is made once, runs on through all levels from 1 up, and goes when the level
    // falls below 1.
    if (level < 1 && m_pGlowAni) std::exchange(m_pGlowAni, nullptr)->removeFromParent();
    if (level >= 1 && !m_pGlowAni)
        m_pGlowAni = AddSkeleton(this, kWheelSkeleton, {.loop = kWheelGlows}, {0, -20});
}

void Vodo_RandomTable::playChangedEffect() { FlashSkeleton(this, kWheelSkeleton, kWheelChanges, {0, -60}); }

void Vodo_RandomTable::playWinEffect() { FlashSkeleton(this, kWheelSkeleton, kWheelWins, {0, -70}); }

void Vodo_RandomTable::playWheelRoll(float) { Slot_BaseSound::PlayEffectSound("game_wheRoll"); }

}  // namespace SLOTCOMMON_NS
