#include "slots/windows/ranking/Slot_RankingLayer.h"

#include "app/GameSceneBase.h"
#include "common/BaseText.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/card/VK_QvRankingUserDetails.h"
#include "slots/effects/WindowParts.h"

namespace SLOTCOMMON_NS {

namespace {

auto& ListOf(int tab) { return ::Logic().m_AllRankInfo.slot[tab]; }

SlotRankingInfo OwnRow(int tab) {
    const UserInfoDef& user = User();
    SlotRankingInfo row;
    row.iUserId = user.iUserID;
    row.szNickName.Set(user.szNickName);
    row.iRankNo = ListOf(tab).own.iRankNo;
    row.szMoney = ListOf(tab).own.szMoney;
    row.iVipInfullNum = user.iTotalInfullNum;
    row.szMoney2.Set(std::to_string(user.iMoney));
    row.iSex = user.iSex;
    row.iShowLevel = static_cast<int>(user.fNowExp);
    row.iShowId = user.iShowID;
    row.iShowPropId = user.iUsePropID1;
    row.szSignature.Set(user.szSignature);
    return row;
}

SlotRankingInfo RowOfPlayer(int tab, int userId) {
    if (userId == User().iUserID) return OwnRow(tab);
    for (const SlotRankingInfo& row : ListOf(tab).rows)
        if (row.iUserId == userId) return row;
    return {};
}

}  // namespace

void Slot_RankingLayer::onEnter() {
    constexpr int kFirstHeading = 285;
    PZGameLayer::onEnter();
    AddSheets(this, {"gamebase_box_msg_u.plist", "basegame_msg_box_word.plist", "gamebase_ranking_u.plist",
                     "basegame_ranking_word.plist"});
    AddModalMask(this);
    Node* board = PutAt(this, Sprite::create("gamerank_bg.png"));
    if (board->getContentSize() == Size()) board->setPosition(-583, -330);
    m_pBg = board;
    AddSlotPicture(board, "Slot_rank_title.png", {583, 624});
    AddSlotButton(board, {"RankingClose", "Slot_btn_close.png", {}, {1150, 600}},
                  WithClick([this] { removeFromParent(); }))
        ->setZoomScale(0.01f);
    AddTabs();
    for (int text = kFirstHeading; const float x : {104, 302, 600, 950})
        AddText(board, LobbyText(text++), {24, kPanelTextColor}, {x, 518});
    m_pList = AddVerticalList(board, {1120, 368});
    m_pList->setAnchorPoint({0.5f, 0.5f});
    m_pList->setPosition(583, 315);
    m_pStatus = AddText(board, "", {24, kPanelTextColor}, {583, 300});
    m_pStatus->setName("RankingStatus");
    ChooseTab(1);
}

void Slot_RankingLayer::AddTabs() {
    constexpr const char* kCaptions[kTabs] = {"jr", "bz", "by"};
    for (int tab = 1; tab <= kTabs; ++tab) {
        const Vec2 place{-40.0f + 210 * tab, 572};
        const char* caption = kCaptions[tab - 1];
        const SlotButton look{FormatText("RankingTab%d", tab), "Slot_rank_btn_wxz.png",
                              FormatText("Slot_rank_btn_wxz_%s.png", caption), place};
        ui::Button* button = AddSlotButton(m_pBg.get(), look, WithClick([this, tab] { ChooseTab(tab); }));
        button->setZoomScale(0);
        m_pTabBtn[tab - 1] = button;
        Sprite* mark = AddSlotPicture(m_pBg.get(), "Slot_rank_btn_xz.png", place);
        AddSlotPicture(mark, FormatText("Slot_rank_btn_xz_%s.png", caption), MiddleOf(*mark));
        m_pTabMark[tab - 1] = mark;
    }
}

void Slot_RankingLayer::ChooseTab(int tab) {
    for (int index = 0; index < kTabs; ++index) {
        m_pTabMark[index]->setVisible(index + 1 == tab);
        m_pTabBtn[index]->setVisible(index + 1 != tab);
    }
    GetSlotRankData(tab);
}

// The logic alone would ask for an empty list again and again.
void Slot_RankingLayer::GetSlotRankData(int tab) {
    constexpr int kHour = 3600;
    const int fetched = ListOf(tab).iTime;
    const bool isFresh = fetched != 0 && VK_LogicLayer::GetServerTime() - fetched < kHour;
    const WebMsgResult result = isFresh ? WebMsgResult() : ::Logic().SendGetSlotRankingReq(tab);
    if (result.Ok()) return ShowViewList(tab);
    m_pList->removeAllItems();
    if (m_pOwnCard) m_pOwnCard->removeFromParent();
    m_pStatus->setString(result.text.empty() ? GameSceneBase::g_szBaseText[kLineNoServer] : result.text);
}

Slot_RankingItem* Slot_RankingLayer::CreateRow(const SlotRankingInfo& info, const Size& size, bool isOwn,
                                               float delay) {
    auto* row = make<Slot_RankingItem>();
    row->InitInfo(info, size, isOwn, delay);
    row->SetCallBackInfo([this](int userId) { CallBackShowUserInfo(userId); });
    return row;
}

void Slot_RankingLayer::ShowViewList(int tab) {
    if (m_pOwnCard) m_pOwnCard->removeFromParent();
    m_pOwnCard = PutAt(m_pBg.get(), CreateRow(OwnRow(tab), {1188, 98}, true, 0), {583, 90});
    m_pStatus->setString("");
    m_pList->removeAllItems();
    for (int index = 0; const SlotRankingInfo& info : ListOf(tab).rows) {
        m_pList->pushBackCustomItem(CreateRow(info, {1120, 80}, false, DelayedRow::DelayOf(index)));
        ++index;
    }
    m_pList->setTag(tab);
    m_pList->jumpToTop();
}

void Slot_RankingLayer::CallBackShowUserInfo(int userId) {
    auto* card = VK_QvRankingUserDetails::create();
    card->InitInfo(VK_QvRankingUserDetails::RecordOf(RowOfPlayer(m_pList->getTag(), userId)));
    PutAt(this, card, convertToNodeSpace({}), 100);
}

}  // namespace SLOTCOMMON_NS
