// The right side of the mall: the chosen prop, and what the player can do with it.
#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/PointingHand.h"
#include "common/PropId.h"
#include "common/award/Comm_AniAwardProp.h"
#include "common/messages/GameMsgBox.h"
#include "common/messages/RunBlocking.h"
#include "common/messages/VK_QvLobbyWordTips.h"
#include "common/pictures/PropPicture.h"
#include "common/pieces/Pieces.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/shop/mall/VK_QvItemMallLayer.h"
#include "lobby/shop/mall/VK_QvMallInfoItem.h"

namespace {

constexpr int kFreeProp = 100;
enum UseType { kTakeOff, kPutOn };

// Brings money and user details in the lobby up to date after a change here; without a running
// lobby there is nothing to do.
void RefreshLobby() {
    VK_QvLobbyLayer* lobby = RunningLobby();
    if (!lobby) return;
    lobby->CallBackRefreshMoney(0);
    lobby->CallBackRefreshUserInfo();
}

}  // namespace

void VK_QvItemMallLayer::AddActionButtons() {
    constexpr int kFreeInText = 319;
    Node* back = m_pBgSprite.get();
    const auto add = [&](const char* group, const char* caption, float y, std::function<void()> action) {
        ui::Button* button = ui::Button::createWithExtraAbove(
            FormatText("VZ_deck_btn_%s_bg.png", group), {}, {},
            FormatText("VZ_deck_btn_%s_%s.png", group, caption), ui::TextureResType::Plist);
        button->setName(FormatText("Btn_%s", caption));
        button->setZoomScale(0.03f);
        button->addClickEventListener([action](Ref*) {
            PlayClick();
            if (action) action();
        });
        return PutAt(back, button, At(358, y));
    };
    // These three share one place, and so do the two below them. SetBtnUsedAndRemoveState and
    // SetBtnBuyAndFreeGetState decide which one is seen, so a new button here needs a rule there
    // too.
    m_pBtnRemove = add("GN", "remove", -240, [this] { SendUsedProp(kTakeOff); });
    m_pBtnUse = add("GN", "use", -240, [this] { onBtnUsed(); });
    m_pBtnSend = add("GN", "send", -240, [this] { onBtnUsed(); });
    m_pBtnBuy = add("YL", "buy", -147, {});
    m_pBtnFreeGet = add("YL", "lq", -147, [this] { onBtnFreeGet(); });
    m_pBtnFreeGet->addChild(PointAt(CreateFrame("VZ_lb_shou.png"), {160, -10}, {-13, 13}, 0.8f, 0.6f));

    m_pTextLabel = AddText(back, {}, {18, {180, 100, 64}, kSystem}, At(366, 10));
    m_pTextLabel->setDimensions(270, 90);
    m_pTextLabel->setAlignment(TextHAlignment::Center, TextVAlignment::Center);
    m_pAwardNode = AddGroup(back, At(250, -90));
    m_pShowNode = AddGroup(back, At(0, 0), 99);

    m_pFreeTimeNode = AddGroup(back, {1008, 170});
    Node* caption =
        AddText(m_pFreeTimeNode.get(), LobbyText(kFreeInText), {16, {254, 244, 183}, kSystem}, {});
    Node* clock = AddFrame(m_pFreeTimeNode.get(), "VZ_deck_icon_time.png");
    m_pFreeTimeLabel =
        AddDigits(m_pFreeTimeNode.get(), "VZ_deck_icon_time_num.fnt", "00:00", {}, {.kerning = -1});
    // The three parts were added without a position of their own; this call lines them up around
    // the middle of the group.
    ComMethod::BePlacedInTheMid2({caption, clock, m_pFreeTimeLabel.get()}, {});
}

// --- how it looks

void VK_QvItemMallLayer::ShowMallInfoItem(const VK_ItemInfo& item) {
    // The selection has to be stored first, since the methods called below read m_SelItemInfo and
    // not the argument.
    m_SelItemInfo = item;
    // Cells carry their prop's id as their tag, so this lights the chosen one and puts out the
    // rest of the shelf.
    for (VK_QvMallInfoItem* cell : CellsOf(m_iSelShelf)) cell->SetShowLight(cell->getTag() == item.prop_id);
    m_pTextLabel->setString(item.prop_text);
    ShowAwardAmounts();
    ShowStage();
    SetBtnUsedAndRemoveState();
    SetBtnBuyAndFreeGetState();
    // The hand follows the selection only if the mall was opened for a certain prop, and only
    // after GuideOnShelf has shown a first step; until then m_iNowTips is -1.
    if (m_iShowPropID < 1 || m_iNowTips == -1) return;
    // m_iEnterShelf counts from 1 and m_iSelShelf from 0, hence the subtraction.
    SetNewPlayerTips(item.prop_id == m_iShowPropID && m_iSelShelf == m_iEnterShelf - 1 ? kStepWear : kNoStep);
}

void VK_QvItemMallLayer::ShowAwardAmounts() {
    constexpr float kApart = 94;
    m_pAwardNode->removeAllChildren();
    // Centres the row in a width of 310. Two amounts start at (310 - 188) / 2 = 61, so the boards
    // stand at 61 and 155. The cast comes before the subtraction, which keeps unsigned arithmetic
    // out of it.
    float x = (310 - kApart * static_cast<float>(m_SelItemInfo.award_config.size())) / 2;
    for (const int64_t coins : m_SelItemInfo.award_config) {
        // The exchange hands over the current place and moves x on to the next board in one go.
        Sprite* board = AddFrame(m_pAwardNode.get(), "VZ_deck_jb_bg.png", {std::exchange(x, x + kApart), 26});
        const float y = MiddleOf(*board).y;
        AddFrame(board, "VK_icon_jb.png", {7, y}, {.scale = 0.55f});
        AddDigits(board, "VZ_deck_jb_num.fnt", Amount(coins, kShort), {50, y});
    }
}

void VK_QvItemMallLayer::ShowStage() {
    constexpr Vec2 kStage = {360, 210};
    Node* stage = m_pShowNode.get();
    // The stage is emptied even when nothing is selected, so that the last prop doesn't stay on
    // it.
    stage->removeAllChildren();
    if (m_SelItemInfo.prop_id < 1) return;
    const PropLook look = LookOf(m_SelItemInfo.prop_id);
    Node* skeleton = CreatePropSkeleton(look);
    // A skeleton is preferred; the still picture is the fallback for props that have none.
    if (skeleton) {
        PutAt(stage, skeleton, {}, 10);  // its own middle lies there
    } else {
        PutAt(stage, CreatePropPicture(look), kStage, 10);
    }
    if (look.type == kPropHeadFrame || look.type == 2) AddFrame(stage, "VZ_deck_show_txk_di.png", kStage);
    // Only a prop that isn't above kPropOrdinary and has a skeleton of its own goes without this
    // extra effect.
    if (look.type > kPropOrdinary || !skeleton)
        AddSkeleton(stage, "eff_spine_Tarvelstoneo_txtx", {{}, "lizi"});
}

void VK_QvItemMallLayer::RefreshMallInfoItem() {
    for (VK_QvMallInfoItem* cell : CellsOf(m_iSelShelf)) cell->ShowMyPropInfo();
}

// Ordinary props can be sent, while wearable ones are put on or taken off depending on whether
// they are worn now. With an empty selection the send button stays hidden.
void VK_QvItemMallLayer::SetBtnUsedAndRemoveState() {
    const VK_ItemInfo& item = m_SelItemInfo;
    const bool isWearable = JudgeTimeProp(item.prop_type);
    m_pBtnSend->setVisible(item.prop_id >= 1 && item.prop_type == kPropOrdinary);
    m_pBtnRemove->setVisible(isWearable && IsWorn(item));
    m_pBtnUse->setVisible(isWearable && !IsWorn(item));
}

// --- the free claim

void VK_QvItemMallLayer::SetBtnBuyAndFreeGetState() {
    // The free claim belongs to one prop. While it is due its button takes the place of the buy
    // button; while it is still counting down the buy button is back and the clock shows beside
    // it.
    const bool isFreeProp = m_SelItemInfo.prop_id == kFreeProp, isDue = isFreeProp && m_iFreeGetTime == 0;
    m_pBtnFreeGet->setVisible(isDue);
    m_pBtnBuy->setVisible(!isDue && m_SelItemInfo.prop_id >= 1);
    // A prop marked as permanent still shows the buy button, but it can't be pressed.
    m_pBtnBuy->setEnabled(m_SelItemInfo.if_permanent < 1);
    m_pFreeTimeNode->setVisible(isFreeProp && m_iFreeGetTime > 0);
    // The time is in seconds: 754 reads as 12:34. The text is set even while the clock is hidden,
    // which does no harm.
    m_pFreeTimeLabel->setString(FormatText("%02d:%02d", m_iFreeGetTime / 60, m_iFreeGetTime % 60));
}

void VK_QvItemMallLayer::CountDownFreeClaim() {
    // The timer may only run while the time is above 0. It ends on the step from 1 to 0, and the
    // refresh after it brings up the claim button; a start at 0 would step past this check.
    if (--m_iFreeGetTime == 0) KillTimer(kFreeClaimTimer);
    SetBtnBuyAndFreeGetState();
}

// There is no message for it yet, so a box would wait for ever.
void VK_QvItemMallLayer::onBtnFreeGet() {
    constexpr int kHasEnoughText = 373;
    if (Logic().GetPropInfo(kFreeProp).iPropNum >= GetItemInfo(kFreeProp).max_num)
        VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(LobbyText(kHasEnoughText), this);
}

// --- wearing and sending

void VK_QvItemMallLayer::onBtnUsed() {
    // Serves the use and send buttons and the box in CallBackGetPropAward. An ordinary prop closes
    // the mall and leads to the friends; a wearable one is put on if it has time left, and
    // otherwise the player is told to buy it first.
    constexpr int kMustBuyFirstText = 306;
    SetNewPlayerTips(kNoStep);
    if (m_SelItemInfo.prop_type == kPropOrdinary) {
        // The friends are reached through the lobby, so without one the mall stays open.
        if (!RunningLobby()) return;
        RemoveSoon(this);
        return RunLobbyAction(kActionFriends);
    }
    if (Logic().JudgePropTime(m_SelItemInfo.prop_id) > 0) return SendUsedProp(kPutOn);
    GameSceneBase::ShowMsgBox(0, LobbyText(kMustBuyFirstText), kMsgTellCross, this);
}

// Puts the selected prop on or takes it off through a blocking request. Success and failure both
// redraw the counts and buttons.
void VK_QvItemMallLayer::SendUsedProp(int useType) {
    // Noted before the request, so the answer is judged by the kind of prop that was sent. The
    // lobby is redrawn only for a head frame.
    const bool isFrame = m_SelItemInfo.prop_type == kPropHeadFrame;
    const auto showChange = [=, this] {
        RefreshMallInfoItem();
        SetBtnUsedAndRemoveState();
        if (isFrame) RefreshLobby();
    };
    // The request holds its own copy of the prop's id and doesn't read the window's selection when
    // it runs.
    RunBlocking(
        this, [prop = m_SelItemInfo.prop_id, useType] { return Logic().SendUserUsedPropReq(prop, useType); },
        showChange,
        [=](const RequestResult&) {
            showChange();  // the prop's time may be over
            return false;
        });
}

// --- what others tell

void VK_QvItemMallLayer::CallBackBuyProp(int propId, int count) {
    constexpr int kBoughtText = 312;
    RefreshMallInfoItem();
    ShowDiamonds();
    RefreshLobby();
    // The award animation is for props with a picture; for the others a line of text has to do.
    if (LookOf(propId).picture.empty()) {
        Say(this, LobbyText(kBoughtText));
    } else {
        auto* award = make<Comm_AniAwardProp>();
        award->initAnidAwardMoney(propId, count, this);
        PutAt(this, award, ScreenMiddle(), 100);
    }
    // The chat hears of the purchase only if the prop is the head frame that the player wears now.
    if (propId == WornProp(kPropHeadFrame)) LobbyChat().SendToChatUpdateUserShowPropID(propId);
}

void VK_QvItemMallLayer::CallBackGetPropAward(int prop, int64_t, int, int64_t) {
    constexpr int kWearItText = 328;
    SetNewPlayerTips(kStepGift);
    const int kind = GetItemInfo(prop).prop_type;
    // The offer to wear it comes only if nothing of that kind is worn yet, so a prop already in
    // use isn't disputed.
    if (JudgeTimeProp(kind) && WornProp(kind) < 1)
        GameSceneBase::ShowMsgBox(0, LobbyText(kWearItText), kMsgTellCross, this,
                                  [this](Ref*) { onBtnUsed(); });
}

// Code 0 refreshes what a purchase changes. Code 100 leaves it open, so a box comes first and its
// answer asks the server for the player's data. Other codes change nothing.
void VK_QvItemMallLayer::CallBackCloseShop(int code, int, int, int) {
    constexpr int kBought = 0, kMayHaveBought = 100;
    if (code == kMayHaveBought) {
        GameMsgBox::ShowUntilAnswered(
            g_szBaseText[kLineWaitSeconds], kMsgStripCountdown, this,
            [this](Ref*) { NextSendRefreshUserInfo(); }, {}, 3);
    } else if (code == kBought) {
        ShowDiamonds();
        RefreshLobby();
    }
}

void VK_QvItemMallLayer::NextSendRefreshUserInfo() {
    // Success comes back as code 0 and so takes the branch for a finished purchase. That branch
    // opens no box, so the two methods can't call each other in a circle.
    RunBlocking(
        this, [] { return Logic().SendRefreshUserInfo(); }, [this] { CallBackCloseShop(0, 0, 0, 0); });
}
