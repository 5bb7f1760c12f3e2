#include "games/betting/betlist/BetUnLockPage.h"

#include "framework/ModalMask.h"

namespace ns_bgame_qv_game {

BetUnLockPage::BetUnLockPage(BIGameCallBack* view, Offer offer)
    : m_pCallBack(view), m_offer(std::move(offer)) {
    SetNeedDiableOtherTouch(true);
}

BetUnLockPage::Offer BetUnLockPage::NextOffer(B_SUB_GAME_ID game, const BetListRoom& room) {
    constexpr int kAmountLine = 7;
    const int index = room.GetNextUnlockIndex();
    return {room.m_iUnlockLevel[index], room.m_iUnlockVip[index],
            FormatText(GameText(game, kAmountLine), Money(room.GetTotalBetMoney(index)))};
}

void BetUnLockPage::onEnter() {
    PZGameLayer::onEnter();
    for (const char* sheet : {"gamebase_box_msg_u.plist", "basegame_msg_box_word.plist",
                              "basegame_limit_bet_u.plist", "gamebase_betlimit_u_w.plist"})
        AddPlist(sheet);
    AddModalMask(this);
    Node* frame = AddStretched(this, "Slot_lobby_ty_S.png", {658, 412}, {}, {.insets = {298, 165, 2, 2}});
    AddFrame(frame, "Slot_limit_tk_word.png", {329, 350});
    AddLevel(AddBox(frame, 170));
    AddFrame(frame, "Slot_limit_or.png", {329, 206});
    AddMedal(AddBox(frame, 488));
    const Vec2 closePlace{m_pCallBack ? 169.0f : 329.0f, 58};
    PutButton(frame, "btnUnlockClose", "Slot_btn_M_RD.png", "Slot_btn_M_RD_back.png", closePlace, [this] {
        OnClickClose();
    })->setScale(0.8f);
    if (!m_pCallBack) return;
    PutButton(frame, "btnUnlockCharge", "Slot_btn_M_GN.png", "Slot_btn_M_GN_recharge.png", {489, 58}, [this] {
        OnClickCharge();
    })->setScale(0.8f);
}

Node* BetUnLockPage::AddBox(Node* frame, float x) const {
    Node* box = AddFrame(frame, "Slot_limit_tk_icon_bg.png", {x, 206});
    AddText(box, m_offer.amountLine, {22, {217, 92, 104}}, {93, 18})->setLocalZOrder(1);
    return box;
}

void BetUnLockPage::AddLevel(Node* box) const {
    const std::string level = std::to_string(m_offer.level);
    AddDigits(AddFrame(box, "Slot_limit_tk_icon_LV.png", {93, 120}), "game_tk_limit_LV_n2.fnt", level,
              {90, 102});
    Sprite* word = AddFrame(box, "Slot_limit_tk_icon_LV_word.png");
    Label* number = AddDigits(word, "game_tk_limit_LV_n.fnt", level, {});
    const float half = number->getContentSize().width / 2;
    number->setPosition(word->getContentSize().width + half, 13);
    word->setPosition(93 - half, 54);
}

void BetUnLockPage::AddMedal(Node* box) const {
    constexpr const char* kMedals[] = {"tong", "yin", "jin", "zs"};
    const char* medal =
        m_offer.vip >= 1 && m_offer.vip <= std::ssize(kMedals) ? kMedals[m_offer.vip - 1] : "05";
    AddFrame(box, FormatText("Slot_limit_tk_icon_%s.png", medal), {93, 110});
    AddFrame(box, FormatText("Slot_limit_tk_icon_%s_word.png", medal), {93, 62});
}

void BetUnLockPage::OnClickCharge() {
    Command(m_pCallBack, kAniGoShopping);
    removeFromParent();
}

}  // namespace ns_bgame_qv_game
