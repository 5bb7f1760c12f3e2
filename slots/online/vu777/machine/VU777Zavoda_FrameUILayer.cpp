/*
 * Builds the cabinet's pictures and the pay table, and lets the amounts run whenever the bet
 * changes. CreateDetailView makes one label for each row, and ResetShowMoney works out through
 * PayOfRow what each row should show. From then on updateMoney moves the shown amounts by fixed
 * steps until all rows rest, and then takes itself off the schedule. The labels must exist before
 * ResetShowMoney is called, since the ticks write to them.
 */
#include "slots/online/vu777/machine/VU777Zavoda_FrameUILayer.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/online/vu777/VU777Zavoda_GameLogic.h"

namespace SLOTONLINE_NS {

static constexpr float kAmountScale = 0.85f;

// In place of the plain grid.
void VU777Zavoda_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddSlotPicture(this, "cz777_lobby_slot.png", {0, -33});
    m_pCabinetLeft = PutAt(this, Sprite::create(), {-132, -66});
    m_pCabinetRight = PutAt(this, Sprite::create(), {344, -61});
    // Both cabinet sprites were created empty; this call gives them their first pictures.
    SetGameViewByType(false);
    CreateDetailView();
    ResetShowMoney(Local().m_iBetIndex);
}

void VU777Zavoda_FrameUILayer::SetGameViewByType(bool isRespin) {
    ChangeSlotPicture(m_pCabinetLeft.get(), isRespin ? "cz777_lobby_slot1_1.png" : "cz777_lobby_slot1.png");
    ChangeSlotPicture(m_pCabinetRight.get(), isRespin ? "cz777_lobby_slot2_1.png" : "cz777_lobby_slot2.png");
}

// Behind each amount lie the segments that aren't lit.
void VU777Zavoda_FrameUILayer::CreateDetailView() {
    AddSlotPicture(this, "cz777_lobby_0.png", {-15, 205});
    for (int row = 0; row < kPayRows; ++row) {
        const bool isWide = row == kFirstMixRow;
        AddSlotPicture(this, isWide ? "cz777_lobby_number_frame2.png" : "cz777_lobby_number_frame1.png",
                       kPayRowPlaces[row]);
        const auto addDigits = [&](const char* font, const std::string& text) {
            Label* digits = AddDigits(this, font, text, kPayRowPlaces[row] + Vec2(-4, 1),
                                      {.scale = kAmountScale, .kerning = -3});
            digits->setDimensions(isWide ? 164 : 180, 20);
            digits->setHorizontalAlignment(TextHAlignment::Right);
            return digits;
        };
        // An 8 uses every segment of a digit. These eights share place, size and right alignment
        // with the real amount added after them, so the digits cover each other. The wide row has
        // room for ten digits, the others for eleven.
        addDigits("cz777_lobby_number5.fnt",
                  BaseGlobal::GetMonyString(isWide ? 8'888'888'888 : 88'888'888'888, kGrouped));
        m_rows[row].label = addDigits("cz777_lobby_number4.fnt", "");
        m_rows[row].label->setName("PayRow" + std::to_string(row));
    }
}

int64_t VU777Zavoda_FrameUILayer::PayOfRow(int row, int betIndex) {
    VU777Zavoda_GameLogic& logic = Logic777();
    const VU777Zavoda_BaseInfo& base = VU777Zavoda_GameLogic::m_baseInfo;
    // The rows from kRowOfS on pay a multiple of the whole bet, the rows above them a prize times
    // the unit bet.
    if (row >= kRowOfS)
        return SlotProduct<int64_t>(logic.getTotalPlayMoneyByBetIndex(betIndex),
                                    row == kRowOfS ? base.iPayOfS : base.iPayOfSS);
    const int pay =
        row < kFirstMixRow ? logic.GetItemPrizes(row + 1, 2) : logic.GetItemPrizesMix(row - kFirstMixRow, 2);
    return int64_t{pay} * base.iUnitBets[std::clamp(betIndex, 0, kSlotBetNum - 1)];
}

void VU777Zavoda_FrameUILayer::ResetShowMoney(int betIndex) {
    constexpr int kSteps = 20;
    for (int i = 0; i < kPayRows; ++i) {
        Row& row = m_rows[i];
        row.target = std::max<int64_t>(PayOfRow(i, betIndex), 0);
        // Whole division: from 0 to 1,010 the step is 50, and updateMoney adds the last 10 itself.
        // A difference below 20 gives a step of 0, which sends the row straight to its target.
        // Falling amounts get a negative step.
        row.step = (row.target - row.shown) / kSteps;
        row.isActive = true;
    }
    schedule(&VU777Zavoda_FrameUILayer::updateMoney, 0.04f);
}

// The rows come to rest one after the other: a tick ends with the first one that does.
void VU777Zavoda_FrameUILayer::updateMoney(float) {
    for (Row& row : m_rows) {
        if (!row.isActive) continue;
        const int64_t left = row.target - row.shown;
        row.isActive = left != 0 && row.step != 0;
        // Sizes are compared without sign, so that rising and falling amounts both stop exactly on
        // the target.
        row.shown += row.isActive && std::abs(row.step) < std::abs(left) ? row.step : left;
        row.label->setString(BaseGlobal::GetMonyString(row.shown, kGrouped));
        if (!row.isActive) break;
    }
    if (std::ranges::none_of(m_rows, &Row::isActive)) unschedule(&VU777Zavoda_FrameUILayer::updateMoney);
}

void VU777Zavoda_FrameUILayer::ShowWinMoneyAni(int row) {
    if (row < 0 || row >= kPayRows) return;
    // A swelling still under way is dropped. The new one ends at a fixed scale, so the label
    // returns to its usual size however often its row wins.
    m_rows[row].label->stopAllActions();
    m_rows[row].label->runAction(
        Sequence::create(ScaleTo::create(0.1f, 1), ScaleTo::create(0.2f, kAmountScale)));
}

}  // namespace SLOTONLINE_NS
