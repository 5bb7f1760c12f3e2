#include "slots/windows/offers/Slot_BaseBetUnLockLayer.h"

#include "app/BaseGlobal.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "slots/effects/WindowParts.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr float kBoxMiddle = 93;

// The last bet of the first group of equal needs that the player lacks.
template <class NeedOf>
int EndOfLockedGroup(int have, NeedOf needOf) {
    for (int bet = 0; bet < kSlotBetNum && needOf(bet) >= 1; ++bet)
        if (needOf(bet) > have && (bet + 1 == kSlotBetNum || needOf(bet + 1) != needOf(bet))) return bet;
    return 0;
}

Node* AddNeedBox(Node* panel, float x, int bet) {
    constexpr int kBetUpToText = 19;
    Node* box = AddSlotPicture(panel, "Slot_limit_tk_icon_bg.png", {x, 206});
    const std::string amount =
        FormatText(Slot_BaseText::g_szSlotText[kBetUpToText],
                   BaseGlobal::GetMonyString(Logic()->getTotalPlayMoneyByBetIndex(bet)));
    AddText(box, amount, {20, kPanelTextColor}, {kBoxMiddle, 18})->setName("UnLockAmount");
    return box;
}

void ShowNeededLevel(Node* box, int level) {
    const std::string digits = std::to_string(level);
    Sprite* badge = AddSlotPicture(box, "Slot_limit_tk_icon_LV.png", {kBoxMiddle, 120});
    AddDigits(badge, "game_tk_limit_LV_n2.fnt", digits, {90, 102})->setName("UnLockLevel");
    Label* number = CreateDigits("game_tk_limit_LV_n.fnt", digits);
    const float half = MiddleOf(*number).x;
    Sprite* word = AddSlotPicture(box, "Slot_limit_tk_icon_LV_word.png", {kBoxMiddle - half, 54});
    PutAt(word, number, {CornerOf(*word).x + half, 13});
}

void ShowNeededVip(Node* box, int vip) {
    constexpr const char* kBadges[] = {"tong", "yin", "jin", "zs"};
    const std::string badge = std::string("Slot_limit_tk_icon_") +
                              (vip >= 1 && vip <= std::ssize(kBadges) ? kBadges[vip - 1] : "05");
    AddSlotPicture(box, badge + ".png", {kBoxMiddle, 110});
    AddSlotPicture(box, badge + "_word.png", {kBoxMiddle, 62});
}

}  // namespace

int Slot_BaseBetUnLockLayer::NextLockedBet(const SlotGameExtraInfo& rules, int level, int vip) {
    return std::max(EndOfLockedGroup(level, [&](int bet) -> int { return rules.iNeedLevel[bet]; }),
                    EndOfLockedGroup(vip, [&](int bet) -> int { return rules.iNeedVip[bet]; }));
}

void Slot_BaseBetUnLockLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"gamebase_box_msg_u.plist", "basegame_msg_box_word.plist"});
    const SlotGameExtraInfo& rules = Slot_BaseGameLogic::m_gameExtraInfo;
    const int bet = NextLockedBet(rules, static_cast<int>(Player().m_fNowExp), VK_LogicLayer::GetVip());
    AddModalMask(this);
    Node* panel = AddSlotPanel(this, {658, 412});
    AddSlotPicture(panel, "Slot_limit_tk_word.png", {329, 350});
    ShowNeededLevel(AddNeedBox(panel, 170, bet), rules.iNeedLevel[bet]);
    AddSlotPicture(panel, "Slot_limit_or.png", {329, 206});
    ShowNeededVip(AddNeedBox(panel, 488, bet), rules.iNeedVip[bet]);
    AddSlotButton(panel, {"UnLockBack", "Slot_btn_M_RD.png", "Slot_btn_M_RD_back.png", {169, 58}, 0.8f},
                  [this](Ref* sender) { OnClickClose(sender); });
    AddSlotButton(panel, {"UnLockCharge", "Slot_btn_M_GN.png", "Slot_btn_M_GN_recharge.png", {489, 58}, 0.8f},
                  [this](Ref* sender) { OnClickCharge(sender); });
}

void Slot_BaseBetUnLockLayer::OnClickCharge(Ref*) {
    if (m_pMainUILayer) m_pMainUILayer->CallBackUserBuy2(0);
}

}  // namespace SLOTCOMMON_NS
