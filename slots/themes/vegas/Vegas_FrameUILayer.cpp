/*
 * Builds the jackpot panels and the respin counter, and runs the growing jackpot displays.
 * setBonusValue draws a starting offset for each jackpot and starts the per-frame update, which
 * raises the offsets towards their caps. GetJpNum stops that growth, and JackpotWin adds the
 * offset to the jackpot for the current bet. The offsets are shared by all of these, so they
 * should be frozen before a win is worked out from them.
 */
#include "slots/themes/vegas/Vegas_FrameUILayer.h"

#include "common/pieces/Skeletons.h"
#include "slots/effects/JackpotPlates.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/themes/vegas/VegasArt.h"
#include "slots/themes/vegas/Vegas_GameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

// x is a place in the layer, while titleX and labelX are places inside the panel; labelWidth
// limits the amount's width.
struct JackpotPanel {
    const char *name, *panel, *title;
    float width, x, titleX, labelX, labelWidth;
};

// A row's index is the jackpot number passed to JackpotOf and to the plates, so the order can't
// change on its own.
constexpr JackpotPanel kJackpotPanels[Vegas::kJackpots] = {
    {"mini", "vegas_frame_jpkuang4.png", "vegas_frame_zimini.png", 264, 410, 81, 180, 116},
    {"minor", "vegas_frame_jpkuang3.png", "vegas_frame_ziminor.png", 353, 160, 139, 259, 130},
    {"major", "vegas_frame_jpkuang2.png", "vegas_frame_zimajor.png", 353, -90, 115, 249, 150},
    {"grand", "vegas_frame_jpkuang1.png", "vegas_frame_zigrand.png", 336, -360, 69, 216, 180}};

constexpr Vec2 kRespinCounterPlace{0, 225};

}  // namespace

void Vegas_FrameUILayer::onEnter() {
    constexpr int kTotalWinGlow = 3;
    PZGameLayer::onEnter();
    AddPlist("Vegas_frame_ui.plist");
    AddPlist("Vegas_word_ui.plist");
    AddJackpots();
    AddRespinCounter();
    // Subtracting the layer's own height keeps the glow at 56 in the parent, wherever the layer is
    // put.
    AddSkeleton(this, Vegas::kCollectEffects, {.loop = kTotalWinGlow}, {0, 56 - getPositionY()});
}

// --- the jackpots

void Vegas_FrameUILayer::AddJackpots() {
    m_pPlates = PutAt(this, make<JackpotPlates>());
    for (int jackpot = 0; jackpot < Vegas::kJackpots; ++jackpot) {
        const JackpotPanel& look = kJackpotPanels[jackpot];
        Node* panel = AddSlotStretched(this, look.panel, {look.width, 70}, {look.x, 270}, {}, jackpot + 1);
        AddSlotPicture(panel, look.title, {look.titleX, 32});
        Label* label = AddDigits(panel, "grand_font.fnt", "0", {look.labelX, 37});
        label->setName(look.name);
        m_pPlates->AddLevel({.label = label,
                             .valueOf = [=](int bet) { return Vegas_GameLogic::JackpotOf(jackpot, bet); },
                             .maxWidth = look.labelWidth});
    }
}

int64_t Vegas_FrameUILayer::PartOf(int jackpot, int rate) {
    // A negative jackpot or rate counts as zero. Multiplying before dividing keeps the fraction:
    // 1,000,000 at a rate of 250 gives 25,000.
    const int64_t whole = std::max<int64_t>(Vegas_GameLogic::JackpotOf(jackpot, Local().m_iBetIndex), 0);
    return SlotProduct<int64_t>(whole, std::max(rate, 0)) / 10'000;
}

void Vegas_FrameUILayer::setBonusValue(int) {
    for (int jackpot = 0; jackpot < Vegas::kJackpots; ++jackpot) {
        // Working in tens keeps the start a multiple of ten. A part of 2,505 gives 250 tens, and a
        // draw of 1,003 then starts at 30. Zero tens skips the modulo, which would divide by zero.
        const int64_t tens = PartOf(jackpot, Vegas_GameLogic::m_baseInfo.iJpStartRate) / 10;
        m_llOffset[jackpot] = tens > 0 ? Random::next() % tens * 10 : 0;
    }
    m_iJpRolling.fill(true);
    m_pPlates->ShowBet(Local().m_iBetIndex);
    scheduleUpdate();
}

void Vegas_FrameUILayer::update(float) {
    const Vegas_BaseInfo& info = Vegas_GameLogic::m_baseInfo;
    for (int jackpot = 0; jackpot < Vegas::kJackpots; ++jackpot) {
        if (!m_iJpRolling[jackpot]) continue;
        const int64_t cap = PartOf(jackpot, info.iJpMaxRate[jackpot]);
        // The growth is per frame, not per second, and whole numbers are divided: a step of 25
        // adds 2, and one below 10 adds nothing.
        m_llOffset[jackpot] += std::max(info.iJpStep[jackpot] / 10, 0);
        m_iJpRolling[jackpot] = m_llOffset[jackpot] < cap;
        m_pPlates->SetPool(jackpot, std::min(m_llOffset[jackpot], cap));
    }
}

const Vegas::JackpotAmounts& Vegas_FrameUILayer::GetJpNum() {
    unscheduleUpdate();
    // This is a reference to the live offsets, so the next setBonusValue changes what the caller
    // sees; copy it to keep it.
    return m_llOffset;
}

int64_t Vegas_FrameUILayer::JackpotWin(int jackpot) const {
    return AddAmount(Vegas_GameLogic::JackpotOf(jackpot, Local().m_iBetIndex), m_llOffset[jackpot]);
}

// --- the features

void Vegas_FrameUILayer::AddRespinCounter() {
    constexpr Size kSize{356, 53};
    constexpr Vec2 kMiddle{kSize.width / 2, kSize.height / 2};
    Node* panel =
        AddSlotStretched(this, "vegas_frame_flashbg.png", kSize, kRespinCounterPlace, {38, 27, 1, 1}, 30);
    m_pRespinPanel = panel;
    m_pRespinNumLabel = AddDigits(panel, "vegas_flash_font_d.fnt", "0", kMiddle + Vec2(-85, 3));
    m_pRespinNumLabel->setName("respins");
    m_pRespinWord = AddSlotPicture(panel, "vegas_frame_flashingzi.png", kMiddle + Vec2(15, 0));
    m_pLastRespin = AddSlotPicture(panel, "vegas_frame_lastrespin.png", kMiddle);
    panel->setVisible(false);
}

void Vegas_FrameUILayer::setRespinTimes(int left) {
    constexpr int kRefill = 1;
    // A full count means the respins have just been set or refilled, which is marked by a flash
    // over the counter.
    if (left == Vegas::kRespins) FlashSkeleton(this, Vegas::kMeterEffects, kRefill, kRespinCounterPlace);
    m_pRespinNumLabel->setString(std::to_string(left));
    // The number with its word and the last-respin picture exclude each other: 1 still shows the
    // number, 0 or less the picture. The panel itself is shown or hidden separately.
    m_pRespinNumLabel->setVisible(left > 0);
    m_pRespinWord->setVisible(left > 0);
    m_pLastRespin->setVisible(left < 1);
}

void Vegas_FrameUILayer::stopEnterBonusEffect(float) {
    // This runs from a timer, so the screen is checked again before it is called.
    if (m_pMainUILayer) m_pMainUILayer->CallBackEnterBonusGame();
}

}  // namespace SLOTCOMMON_NS
