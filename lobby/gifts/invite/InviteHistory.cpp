// The list of players whom the player has invited, and his awards for them.
#include "app/Dialogs.h"
#include "common/MoneyText.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/gifts/invite/VK_InviteHistoryCell.h"
#include "lobby/gifts/invite/VK_QvInviteACTLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"

namespace {

// TableViewScrollToLine reckons with the same height, so rows and scroll offsets stay in step.
constexpr float kRowWidth = 780, kRowHeight = 90;

std::vector<InviteHistoryInfo>& Invited() { return Logic().m_vcInviteHistoryInfo; }

}  // namespace

void VK_QvInviteACTLayer::AddHistory() {
    Node* panel = Panel(kHistoryTab);
    m_pTableView = TableView::create(this, {784, 350});
    m_pTableView->setName("pHistory");
    m_pTableView->setVerticalFillOrder(TableView::VerticalFillOrder::TopDown);
    // The scene's Node_13 only marks the place; the table is put beside it under the same parent.
    if (const Node* place = FindPart(panel, "Node_13"))
        PutAt(place->getParent(), m_pTableView.get(), place->getPosition());
    m_pTableView->reloadData();
    // Set after the first load, so that loading can't reach scrollViewDidScroll and ask for
    // another page.
    m_pTableView->setDelegate(this);
    SetShown(panel, "Text_wait", Invited().empty());
    if (!Invited().empty()) ShowAwardTotal();
}

void VK_QvInviteACTLayer::ShowAwardTotal() {
    SetText(Panel(kHistoryTab), "Text_money_2", Amount(Logic().m_llInviteAwardTotal, kShort));
}

ssize_t VK_QvInviteACTLayer::numberOfCellsInTableView(TableView*) { return std::ssize(Invited()); }

Size VK_QvInviteACTLayer::cellSizeForTable(TableView*) { return {kRowWidth, kRowHeight}; }

TableViewCell* VK_QvInviteACTLayer::tableCellAtIndex(TableView* table, ssize_t index) {
    constexpr int kRowTag = 1000;
    // Rows that have scrolled out are used again. Only a new cell gets a row and its handler; the
    // record is filled in each time, and the handler receives it as an argument, so it isn't bound
    // to an old one.
    TableViewCell* cell = table->dequeueCell();
    if (!cell) {
        cell = TableViewCell::create();
        auto* row =
            make<VK_InviteHistoryCell>([this](const InviteHistoryInfo& record) { showLQNode(record); });
        PutAt(cell, row, {kRowWidth / 2, kRowHeight / 2})->setTag(kRowTag);
    }
    // Another request may have made the list shorter.
    if (index < std::ssize(Invited()))
        cell->child<VK_InviteHistoryCell>(kRowTag)->RefreshUI(Invited()[index]);
    return cell;
}

void VK_QvInviteACTLayer::scrollViewDidScroll(TableView* table) {
    // The offset is negative at the top of a long list and rises to its maximum at the end. There
    // the next page is requested, with m_iInviteHistoryInfoPageSize serving as the number of
    // pages: at 2 of 3 page 3 is asked for, at 3 of 3 nothing. Page 0 asks for nothing either.
    const int page = Logic().m_iInviteHistoryInfoPageNo;
    const bool isAtEnd = table->getContentOffset().y >= table->maxContainerOffset().y;
    if (isAtEnd && page > 0 && page < Logic().m_iInviteHistoryInfoPageSize)
        Logic().SendGetUserInviteHistoryInfo(page + 1, this);
}

void VK_QvInviteACTLayer::CallBackHandleWebMsg(int type, int result, const std::string&) {
    // Failed requests and other messages leave the list as it is.
    if (type == kWebGetUserInviteHistoryInfo && result == 0) RefreshTableView();
}

void VK_QvInviteACTLayer::RefreshTableView() {
    constexpr int kRowsOfPage = 40;
    ShowAwardTotal();
    SetShown(Panel(kHistoryTab), "Text_wait", Invited().empty());
    m_pTableView->reloadData();
    const int64_t page = Logic().m_iInviteHistoryInfoPageNo;
    // Keeps the player where the old list ended. With 95 rows after page 3, 95 - 40 * 2 = 15 rows
    // are new; the offset of -15 * 90 = -1350 leaves just these below the visible part.
    if (page >= 2 && !Invited().empty())
        TableViewScrollToLine(std::ssize(Invited()) - kRowsOfPage * (page - 1));
}

void VK_QvInviteACTLayer::TableViewScrollToLine(int64_t line) {
    // Without a positive line, the first record with an award due is taken. If there is none, 0
    // stays 0 and a negative line becomes the last index.
    if (line <= 0) {
        const auto due = std::ranges::find_if(
            Invited(), [](const auto& it) { return it.iState == VK_InviteHistoryCell::kDue; });
        if (due != Invited().end())
            line = due - Invited().begin();
        else if (line < 0)
            line = std::ssize(Invited()) - 1;
    }
    m_pTableView->setContentOffset({0, -static_cast<float>(line) * kRowHeight});
}

// He may choose between two awards.
void VK_QvInviteACTLayer::showLQNode(const InviteHistoryInfo& record) {
    Node* popup = AddScene(this, "csd/LobbyInviteActLqNode.csb");
    Node* box = FindPart(popup, "XK_tc_00_1");
    if (box) AddModalMask(popup, 0);
    // The record's id is copied, because the list behind the reference may be reloaded while the
    // popup is open. Kind 0 stands for closing without a claim.
    const auto choose = [this, popup, id = record.iRecordID](int kind) {
        return WithClick([=, this] {
            popup->removeFromParent();
            if (kind != 0) Claim(id, kind);
        });
    };
    OnClick(box, "Button_close", choose(0));
    OnClick(box, "Button_3", choose(VK_InviteHistoryCell::kFirstAward));
    OnClick(box, "Button_3_0", choose(VK_InviteHistoryCell::kSecondAward));
}

void VK_QvInviteACTLayer::Claim(int recordId, int kind) {
    constexpr int kAwardIsYoursText = 405;
    const auto claimed = [=, this] {
        Say(this, LobbyText(kAwardIsYoursText));
        // Looked up again by id, as the list may have changed during the request. A record that is
        // gone needs no update; one still there is marked in the local list, so the table shows it
        // without fetching the pages anew.
        const auto record =
            std::ranges::find_if(Invited(), [=](const auto& it) { return it.iRecordID == recordId; });
        if (record == Invited().end()) return;
        record->iState = VK_InviteHistoryCell::kClaimed;
        record->iAwardType = kind;
        m_pTableView->reloadData();
    };
    RunBlocking(
        this, [=] { return Logic().SendInviteActLqReq(recordId, kind); }, claimed);
}
