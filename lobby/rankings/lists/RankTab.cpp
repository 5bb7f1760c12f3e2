/*
 * Holds the steps that the tabs share: asking for records, refilling the list, turning pages and
 * showing the player's own bar. A derived tab gives Ask one function that sends and one that
 * shows; fresh records are shown at once, otherwise ShowIfAnswered goes on when a reply has come.
 * A refill empties the list, adds rows and ends with FinishList, which judges by the rows that are
 * there by then.
 */
#include "lobby/rankings/lists/RankTab.h"

#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/lists/VK_QvRankingLayer.h"
#include "lobby/rankings/lists/VK_QvRankingUserInfoItem.h"

void RankTab::AddFrameAndList(const Shape& shape) {
    const Vec2 middle = ScreenMiddle();
    AddStretched(this, "VK_tc_bg.png", {926, shape.frame}, middle + Vec2(104, -295), {.anchor = {0.5f, 0}});
    m_pNote = AddText(this, "", {24, {176, 95, 117}, kBold}, middle + Vec2(104, 28));
    m_pList =
        AddVerticalList(this, {RankingRow::kSize.width, shape.list}, middle - Vec2(348, shape.listBottom));
    m_pList->setName("RankList");
}

void RankTab::AddPages(std::initializer_list<int> captions) {
    Node* pages = AddGroup(this, ScreenMiddle(), 20);
    for (const int caption : captions) {
        // The page number is taken before the button is stored, so the first is 1, and it becomes
        // the button's tag. Buttons stand 208 apart: page 1 at x -224, page 2 at -16, page 3 at
        // 192.
        const int page = static_cast<int>(m_vcPageButtons.size()) + 1;
        const Vec2 place((page - 1) * 208 - 224, 255);
        ui::Button* button = CreateButton("VK_rank_yq_bg.png", FormatText("BtnPage%d", page),
                                          [this](Ref* sender) { OnClicPageBtn(sender); }, {.zoom = 0});
        PutAt(pages, button, place)->setTag(page);
        AddText(button, LobbyText(caption), {26, {224, 78, 109}, kBold}, MiddleOf(*button));
        Sprite* mark = AddFrame(pages, "VK_rank_yq_xz.png", place, {.z = 1});
        AddText(mark, LobbyText(caption), {26, {255, 235, 214}, kBold}, MiddleOf(*mark));
        m_vcPageButtons.push_back(button);
        m_vcPageMarks.push_back(mark);
    }
    // Marks the page without TurnToPage, so adding the buttons doesn't ask for records.
    MarkPage(m_iPage);
}

void RankTab::MarkPage(int page) {
    for (size_t i = 0; i < m_vcPageButtons.size(); ++i) {
        const bool isOpen = m_vcPageButtons[i]->getTag() == page;
        m_vcPageButtons[i]->setEnabled(!isOpen);
        m_vcPageMarks[i]->setVisible(isOpen);
    }
}

void RankTab::OnClicPageBtn(Ref* button) {
    const auto* node = dynamic_cast<Node*>(button);
    if (!node) return;
    PlayClick();
    // Neither this nor MarkPage changes m_iPage. An override of TurnToPage has to store the page
    // if Page() is to return it.
    MarkPage(node->getTag());
    TurnToPage(node->getTag());
}

void RankTab::CallBackClickUserInfo(int userId) { m_pWindow->CallBackShowGoldUserInfo(userId, userId); }

void RankTab::OnBtnShowMyInfo(Ref* sender) { m_pWindow->CallBackShowMyDetails(sender); }

// Both functions are kept, because sending may be repeated and showing may have to wait for a
// reply. A new call replaces the pair, so a late reply is shown the way the latest request wants
// it.
void RankTab::Ask(std::function<WebMsgResult()> send, std::function<void()> show) {
    m_send = std::move(send);
    m_show = std::move(show);
    m_bMayAskAgain = true;
    Send();
}

void RankTab::Send() {
    const WebMsgResult result = m_send();
    // A request that went out without fresh records does nothing more here; the list waits for
    // ShowIfAnswered.
    if (IsFresh(result))
        ShowIfAnswered(true);
    else if (!result.Ok())
        m_pWindow->TellRefusal(result);
}

void RankTab::ShowIfAnswered(bool isAnswer) {
    // Cleared before anything else runs, so one Ask is repeated once at most: a second reply that
    // doesn't fit is dropped. Clearing it after m_show would also undo the flag that an Ask from
    // within m_show has set.
    const bool mayAskAgain = std::exchange(m_bMayAskAgain, false);
    if (isAnswer)
        std::invoke(std::function(m_show));  // a list that moves may ask for more
    else if (mayAskAgain)
        Send();
}

void RankTab::EmptyList() { m_pList->removeAllItems(); }

void RankTab::EmptyListAndWait() {
    EmptyList();
    m_pNote->setString(g_szBaseText[kLineWait]);
}

void RankTab::AddRow(RankingRow* row, int index) {
    row->SetDelay(DelayedRow::DelayOf(index));
    row->SetCallBackInfo([this](int userId) { CallBackClickUserInfo(userId); });
    m_pList->pushBackCustomItem(row);
}

void RankTab::AddPlayerRow(const GoldRankingInfo& info, RankColumns::Currency currency, int index) {
    AddRow(make<VK_QvRankingUserInfoItem>(info, currency), index);
}

// Call it after the last AddRow. It also overwrites the waiting line that EmptyListAndWait has
// left in the note.
void RankTab::FinishList() {
    constexpr int kEmptyText = 192;
    m_pList->jumpToTop();
    m_pNote->setString(m_pList->getItems().empty() ? LobbyText(kEmptyText) : "");
}

void RankTab::RemoveOwnBar() { Discard(m_pOwnBar); }

RankColumns RankTab::AddOwnBar() {
    RemoveOwnBar();
    auto* bar = ui::ImageView::create("VK_rank_xx_bg3.png", ui::TextureResType::Plist);
    bar->setName("OwnBar");
    m_pOwnBar = PutAt(this, bar, ScreenMiddle() + Vec2(104, -248), 10);
    // Its columns lie below those of the rows, however wide its picture is.
    Node* columns = AddGroup(bar, MiddleOf(*bar) - Vec2(RankingRow::kSize.width / 2, 0));
    return {columns, 0, {251, 209, 182}, {253, 233, 65}, 24};
}

void RankTab::AddOwnRank(const RankColumns& bar, int rank) {
    // A rank of -100 becomes "100+". It's widened before the minus, since the lowest int has no
    // positive counterpart.
    const std::string text = rank < 0 ? FormatText("%d+", -int64_t{rank}) : std::to_string(rank);
    Label* label = AddText(bar.parent, text, {36, bar.amountColor, kBold}, {38, bar.y});
    label->setName("OwnRank");
    label->enableShadow({143, 26, 51, 255}, {0, -2});
    ComMethod::SetLabelScaleByMaxWidth(label, 90);
}

void RankTab::RefreshOwnPlayer() {
    if (m_pOwnBar) ShowOwnPlayer();
}

void RankTab::ShowOwnPlayerBar(OwnPlace place) {
    const RankColumns bar = AddOwnBar();
    // The click is bound by name, so this must stay the name that AddOwnBar sets, and the bar must
    // be there first.
    OnClick(this, "OwnBar", [this] { OnBtnShowMyInfo(this); });
    AddOwnRank(bar, place.rank);
    bar.AddFace(OwnFace(), User().iSex);
    bar.AddNickName(User().szNickName);
    bar.AddAmount(place.amount, place.currency);
    bar.AddSignature(User().szSignature);
}
