/*
 * Runs the rankings window: a column of tabs on the left, one open tab beside it and two lines of
 * explanation above. Opening a tab goes from SelectTab to ChangeUI, which discards the old tab and
 * makes the new one. The window, not the tab, listens for replies; CallBackHandleWebMsg passes a
 * good one to the open tab if its type fits and then lets the lobby's panel know. Buttons are told
 * apart by their tags, which are tab numbers and indexes into kTabs.
 */
#include "lobby/rankings/lists/VK_QvRankingLayer.h"

#include <algorithm>

#include "app/Dialogs.h"
#include "common/ISceneCallBack.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/rankings/lists/VK_QvLobbyRankLayer.h"
#include "lobby/rankings/lists/VK_RankGoldLayer.h"
#include "lobby/rankings/lists/VK_RankSelfSlotJPLayer.h"
#include "lobby/rankings/lists/VK_RankSlotJPLayer.h"
#include "lobby/rankings/lists/VK_RankSlotLayer.h"
#include "lobby/rankings/lists/VK_RankUnionLayer.h"

namespace {

// The message ties replies to tabs. Coins and coin boxes have the same one, so the type alone
// doesn't tell which of the two a reply is for.
struct TabFacts {
    int caption;  // a lobby text
    int message;
};
enum TabText {
    kCoinsText = 277,
    kCoinBoxesText = 278,
    kSlotsText = 279,
    kJackpotsText = 280,
    kMyJackpotsText = 281,
    kUnionsText = 308,
};
// By their numbers.
constexpr TabFacts kTabs[] = {
    {kCoinsText, kWebGetGoldRanking},          {kCoinBoxesText, kWebGetGoldRanking},
    {kSlotsText, kWebGetSlotRanking},          {kUnionsText, kWebGetUnionRanking},
    {kJackpotsText, kWebGetSlotJakpotRanking}, {kMyJackpotsText, kWebGetSlotSelfJakpotRanking}};

constexpr const char *kHasSeenJackpots = "Show_rank_jp_replay_%d", *kTabMark = "Btn_Mask";
constexpr int kTabDotTag = 10000;
constexpr Vec2 kUpperLinePlace = {526, 334}, kLowerLinePlace = {526, 309}, kOnlyLinePlace = {526, 322};

// A game that isn't in the map, such as 0, gets 50, and so does one whose stored value is below 1.
int LeastMultipleOf(int gameId) {
    constexpr int kUsual = 50;
    const auto& multiples = VK_QvRankingLayer::m_mapSlotGameRankBei;
    const auto found = multiples.find(gameId);
    return found != multiples.end() && found->second >= 1 ? found->second : kUsual;
}

void RefreshWidgetAfter(int message) {
    using Widget = VK_QvLobbyRankLayer;
    // Both coin lists come with the same message, so the kind of the last reply picks the list to
    // refresh. It's compared with the panel's tags, and other kinds leave the panel alone.
    const int kind = Logic().m_AllRankInfo.iLastGoldKind;
    if (message == kWebGetGoldRanking && (kind == Widget::kCoins || kind == Widget::kCoinBoxes))
        Widget::Refresh(kind);
    if (message == kWebGetSlotRanking) Widget::Refresh(Widget::kSlots);
    if (message == kWebGetSlotJakpotRanking) Widget::Refresh(Widget::kJackpots);
}

}  // namespace

VK_QvRankingLayer::VK_QvRankingLayer(int tab, int replayGameId)
    : m_iTab(tab), m_iReplayGameId(replayGameId) {}

VK_QvRankingLayer* VK_QvRankingLayer::sharedRankingLayer() { return g_pQvRankingLayer.get(); }

// Coin boxes and unions depend on switches; other tabs need only a number within the table. That
// check matters because the number may come from a request to open the window.
bool VK_QvRankingLayer::IsOffered(int tab) {
    if (tab == kCoinBoxesTab) return IsOn(GameSwitch::kCoinBoxes) && User().iUserCountryType != 1;
    if (tab == kUnionsTab) return IsOn(GameSwitch::kUnionRanking);
    return tab >= 0 && tab < std::ssize(kTabs);
}

void VK_QvRankingLayer::onEnter() {
    PZGameLayer::onEnter();
    // An older window goes before this one registers itself. Its onExit then clears its own
    // registration and can't touch the new one.
    if (g_pQvRankingLayer) g_pQvRankingLayer->removeFromParent();
    g_pQvRankingLayer = this;
    Logic().setWebMsgInterface(this);
    // The sheets come before the panel and the tabs, which take their pictures from them.
    AddSheets(this, {"VK_lobby_kuang_commmon.plist", "VK_lobby_union.plist", "VK_lb_player_info.plist",
                     "VK_rank_res.plist", "VK_lobby_tittle_word.plist", "lobby_base_word_res.plist",
                     "VK_lobby_rule_and_bull.plist", "VK_game_icon_ui.plist", "VK_game_icon_word_ui.plist",
                     "VK_prop_img_ui.plist", "vk_CGame_Rank_Ui.plist"});
    ReadGameRankBeiData();
    AddModalMask(this);
    AddPanel();
    // A request for a tab that isn't offered opens the coins instead. This must precede
    // AddTabColumn, which scrolls by m_iTab, and SelectTab, which needs the buttons.
    if (!IsOffered(m_iTab)) m_iTab = kCoinsTab;
    AddTabColumn();
    SelectTab(m_iTab);
}

void VK_QvRankingLayer::onExit() {
    // By now a newer window may have taken the place, and its pointer must stay.
    if (g_pQvRankingLayer.get() == this) g_pQvRankingLayer = nullptr;
    Logic().RemoveWebMsgInterface(this);
    PZGameLayer::onExit();
}

void VK_QvRankingLayer::AddPanel() {
    constexpr TextLook kLine = {22, {255, 176, 176}, kBold, kRight};
    const Vec2 middle = ScreenMiddle();
    Sprite* frame = AddStretched(this, "VK_tc_3.png", {1168, 612}, middle - Vec2(0, 7));
    AddStretched(frame, "VK_gh_L_bg.png", {212, 562}, {112, 299});
    AddFrame(frame, "VK_rank_title.png", {130, 622});
    PutAt(frame, CreateButton("VK_btn_close.png", "BtnClose", [this](Ref* sender) { onBtnClose(sender); }),
          CornerOf(*frame) + Vec2(-14, 10));
    m_pUpperLine = AddText(this, "", kLine, middle + kUpperLinePlace);
    m_pLowerLine = AddText(this, "", kLine, middle + kLowerLinePlace);
}

void VK_QvRankingLayer::AddTabColumn() {
    ui::ListView* column = AddVerticalList(this, {208, 522}, ScreenMiddle() - Vec2(576, 285));
    column->setItemsMargin(5);
    for (int tab = 0; tab < std::ssize(kTabs); ++tab) {
        // Tabs that aren't offered leave no gap, so a button's position in m_vcTabButtons isn't
        // its tab number; the tag is.
        if (!IsOffered(tab)) continue;
        ui::Layout* cell = ui::Layout::create();
        cell->setContentSize({208, 74});
        m_vcTabButtons.push_back(PutAt(cell, CreateTabButton(tab), MiddleOf(*cell)));
        column->pushBackCustomItem(cell);
    }
    // Tabs after the unions stand at the lower end of the column, so it's scrolled down to bring
    // the open one into view.
    m_iTab > kUnionsTab ? column->jumpToBottom() : column->jumpToTop();
}

ui::Button* VK_QvRankingLayer::CreateTabButton(int tab) {
    const std::string& caption = LobbyText(kTabs[tab].caption);
    ui::Button* button = CreateButton("VK_rank_tab_2.png", FormatText("BtnTab%d", tab),
                                      [this](Ref* sender) { OnClicLeftRankBtn(sender); }, {.zoom = 0});
    button->setTag(tab);
    AddText(button, caption, {26, {255, 127, 133}, kBold}, MiddleOf(*button));
    Sprite* mark = AddFrame(button, "VK_rank_tab_1.png", MiddleOf(*button), {.name = kTabMark});
    AddText(mark, caption, {26, {166, 14, 53}, kBold}, MiddleOf(*mark));
    // The dot stays until the jackpots have been opened once: SelectTab takes it off and ChangeUI
    // remembers that they were seen.
    if (tab == kJackpotsTab && !HasSeen(ForUser(kHasSeenJackpots).c_str()))
        AddFrame(button, kRedDot, CornerOf(*button) - Vec2(20, 20), {.z = 1000})->setTag(kTabDotTag);
    return button;
}

void VK_QvRankingLayer::OnClicLeftRankBtn(Ref* button) {
    const auto* node = dynamic_cast<Node*>(button);
    if (!node) return;
    PlayClick();
    SelectTab(node->getTag());
}

void VK_QvRankingLayer::SelectTab(int tab) {
    for (ui::Button* button : m_vcTabButtons) {
        const bool isOpen = button->getTag() == tab;
        // The open tab can't be tapped, so it isn't built anew and doesn't ask for its records
        // again.
        button->setTouchEnabled(!isOpen);
        button->getChildByName(kTabMark)->setVisible(isOpen);
        if (isOpen) button->removeChildByTag(kTabDotTag);
    }
    ChangeUI(tab);
}

void VK_QvRankingLayer::ChangeUI(int tab) {
    Discard(m_pTab);
    // Set before the new tab is made, because CallBackHandleWebMsg compares replies with the
    // message of m_iTab.
    m_iTab = tab;
    ShowDescribeText(tab, 0);
    if (tab == kJackpotsTab) RememberSeen(ForUser(kHasSeenJackpots).c_str());
    m_pTab = CreateTab(tab);
    if (!m_pTab) return;
    addChild(m_pTab.get(), 1, tab);
    auto* jackpots = dynamic_cast<VK_RankSlotJPLayer*>(m_pTab.get());
    // The game to start with is used up by the first opening of the jackpots; the exchange leaves
    // 0, so later visits begin without it. It comes after addChild, when the tab is already part
    // of the window.
    if (jackpots && m_iReplayGameId >= 1) jackpots->OnClickShowGameIDRank(std::exchange(m_iReplayGameId, 0));
}

RankTab* VK_QvRankingLayer::CreateTab(int tab) {
    switch (tab) {
        case kCoinsTab:
        case kCoinBoxesTab: return make<VK_RankGoldLayer>(this, tab);
        case kSlotsTab: return make<VK_RankSlotLayer>(this);
        case kUnionsTab: return make<VK_RankUnionLayer>(this);
        case kJackpotsTab: return make<VK_RankSlotJPLayer>(this);
        case kOwnJackpotsTab: return make<VK_RankSelfSlotJPLayer>(this);
    }
    return nullptr;
}

void VK_QvRankingLayer::ShowDescribeText(int tab, int gameId) {
    enum { kOwnJackpotsText = 191, kRefreshText = 305, kMultipleText = 306, kUserTypeText = 362 };
    // Before AddPanel has run there are no lines to fill.
    if (!m_pUpperLine) return;
    std::string upper;
    if (tab <= kSlotsTab && User().iUserType == 1) upper = LobbyText(kUserTypeText);
    if (tab == kJackpotsTab) upper = FormatText(LobbyText(kMultipleText), LeastMultipleOf(gameId));
    if (tab == kOwnJackpotsTab) upper = LobbyText(kOwnJackpotsText);
    m_pUpperLine->setString(upper);
    // The text of the own jackpots has no lower line, so it stands at 322, between the usual 334
    // and 309.
    m_pUpperLine->setPosition(ScreenMiddle() + (tab == kOwnJackpotsTab ? kOnlyLinePlace : kUpperLinePlace));
    m_pLowerLine->setString(tab <= kSlotsTab || tab == kJackpotsTab ? LobbyText(kRefreshText) : "");
}

// Search replies are taken first, as they belong to no tab and report their own failures. Types
// outside kTabs are ignored. A refusal is told whichever tab is open, and a good reply for another
// tab still refreshes the lobby's panel.
void VK_QvRankingLayer::CallBackHandleWebMsg(int type, int result, const std::string& text) {
    if (type == kWebSearchUserInfo) return TakeSearchReply({result, text});
    if (std::ranges::find(kTabs, type, &TabFacts::message) == std::end(kTabs)) return;
    if (result != 0) return TellRefusal({result, text});
    if (m_pTab && kTabs[m_iTab].message == type) m_pTab->TakeReply();
    RefreshWidgetAfter(type);
}

void VK_QvRankingLayer::TellRefusal(const WebMsgResult& result) {
    // Whether the login has expired is copied into the callback, since `result` may be gone when
    // the player answers. Then he's led out of the lobby; after other refusals the window closes.
    TellFailure(this, result, [this, hasExpired = result.code == kLoginExpired](Ref* sender) {
        hasExpired ? CallbackBtnLogout(sender) : onBtnClose(sender);
    });
}

void VK_QvRankingLayer::CallbackBtnLogout(Ref*) {
    if (GameSceneBase* scene = GameSceneBase::m_pGameScene) scene->QuitLobbyView(kWaitForPlayer);
}

void VK_QvRankingLayer::onBtnClose(Ref*) {
    PlayClick();
    RunLobbyAction(kActionNext);
    // Last, because it may destroy the window.
    removeFromParent();
}
