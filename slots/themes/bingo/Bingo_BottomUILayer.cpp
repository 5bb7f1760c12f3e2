#include "slots/themes/bingo/Bingo_BottomUILayer.h"

#include <algorithm>

#include "common/pieces/Buttons.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr const char* kBarSheets[] = {"gamevertical_bot_u.plist", "gamebase_bottom_u.plist",
                                      "basegame_word_skin1_u.plist", "slot_vertical_bot_skin1_u.plist"};

// The same pictures in these places and sizes.
std::vector<BarPart> MovedParts(const BarLook& look, std::initializer_list<BarPart> moves) {
    std::vector<BarPart> parts(look.parts.begin(), look.parts.end());
    parts.insert(parts.end(), moves);
    return parts;
}

}  // namespace

void Bingo_BottomUILayer::onEnter() {
    Slot_BaseVerticalBottomUILayer::onEnter();
    m_pAverageBetTitle =
        AddSlotPicture(m_pTotalFrame.get(), "slot_vertical_bott_word_averagebet.png", {116, 28});
    m_pAverageBetTitle->setVisible(false);
    AddBetArea("minus_area", m_pMinusBtn, -290);
    AddBetArea("plus_area", m_pPlusBtn, -170);
}

void Bingo_BottomUILayer::AddBetArea(const char* name, const WeakRef<ui::Button>& sign, float x) {
    const auto press = [this, sign] {
        if (sign->isEnabled()) OnClickBtn(sign.get());
    };
    AddPart(name, CreateEmptyButton({105, 90}, {}, press), -1)->setPosition(x, 74);
}

// --- its looks

const BarLook& Bingo_BottomUILayer::LookOf(bool skin) const {
    const auto usual = [this](bool withSkin) { return Slot_BaseVerticalBottomUILayer::LookOf(withSkin); };
    static const auto kParts =
        MovedParts(usual(false), {{.name = "choices", .place = {206, 100}, .size = {250, 330}}});
    static const auto kSkinParts = MovedParts(usual(true), {{"choices", {206, 90}},
                                                            {"max_frame", {-20, 64}},
                                                            {"max_bet", {-20, 70}},
                                                            {"free_spins", {-20, 70}},
                                                            {"total_frame", {-231, 89}},
                                                            {"total_bet", {-231, 85}},
                                                            {"minus", {-292, 40}},
                                                            {"plus", {-172, 40}}});
    static const BarLook kLook = [&] {
        BarLook look = usual(false);
        look.sheets = kBarSheets;
        look.bar.place = {0, -150};
        look.parts = kParts;
        look.maxBetMark = {38, 25};
        return look;
    }();
    static const BarLook kSkinLook = [&] {
        BarLook look = usual(true);
        look.bar.place = {0, -140};
        look.parts = kSkinParts;
        look.spinPlace = {206, 67};
        look.countdownPlace = {206, 167};
        return look;
    }();
    return skin ? kSkinLook : kLook;
}

// After a skin the words stand higher than at first.
void Bingo_BottomUILayer::setSpinStyle() {
    Slot_BaseVerticalBottomUILayer::setSpinStyle();
    if (!m_pSpinBtn) return;
    m_stSpinStyle.spinWordPos = {133, 53};
    m_stSpinStyle.stopWordPosWithCount = {133, 51};
}

void Bingo_BottomUILayer::setAutoSpin(const int32_t* counts) {
    Slot_BaseVerticalBottomUILayer::setAutoSpin(counts);
    for (size_t i = 0; i < m_pAutoBtn.size(); ++i) {
        if (counts[i] != kQuickSpins) continue;
        ui::Button* choice = m_pAutoBtn[i].get();
        const Size size = choice->getContentSize();
        choice->removeChildByName("count");
        AddSlotPicture(choice, "slot_base_bott_word_fast_2.png", {size.width / 2, size.height / 2 + 10})
            ->setName("count");
    }
}

void Bingo_BottomUILayer::showAdvBet(bool on) {
    const bool isMax = Local().m_iBetIndex == Base().iMaxBetIndex;
    m_pAverageBetTitle->setVisible(on);
    m_pTotalBetLabel->setVisible(!on);
    m_pTotalBetTitle->setVisible(!on && !isMax);
    m_pMaxBetTitle->setVisible(!on && isMax);
}

// --- its buttons

void Bingo_BottomUILayer::Spin() {
    if (Local().m_iAutoSpinNum == kQuickSpins && m_pMainUILayer) m_pMainUILayer->SetFastAuto();
    Slot_BaseVerticalBottomUILayer::Spin();
}

// It ends automatic spins, in free games too. Quick ones run out.
void Bingo_BottomUILayer::Stop() {
    if (!m_pStopBtn->isVisible() || !m_pStopBtn->isEnabled() || !m_pMainUILayer) return;
    m_pMainUILayer->GetFastAutoTips() ? m_pMainUILayer->SetFastAuto() : m_pMainUILayer->doFastStop();
    Local().EndAutoSpins("stop was tapped");
    setSpinStopStatus(kLocked);
}

bool Bingo_BottomUILayer::judgeBetLimit() {
    const int bet = UnLockBets();
    const bool canPay = bet >= 0 && Logic()->getTotalPlayMoneyByBetIndex(bet) <= Player().m_lMoney;
    if (canPay) showBetUnLockTips({-207, 112});
    return true;
}

}  // namespace SLOTCOMMON_NS
