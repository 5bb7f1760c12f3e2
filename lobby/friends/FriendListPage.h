// A page of the friends' window.
#pragma once

#include <string>
#include <vector>

#include "lobby/friends/FriendCell.h"
#include "lobby/logic/IWebMsgInterface.h"

// Shows a list of the lobby's records or, while there are none, a picture with a text.
class FriendListPage : public PZGameLayer, public IWebMsgInterface {
public:
    // A hidden page takes no touches.
    void SetShown(bool shown);
    // From the records: the list, or that there is nothing.
    virtual void RefreshShowFriendList() {}
    // The list alone.
    virtual void ShowFriendList() {}

protected:
    static constexpr Size kCellSize = {824, 90}, kSlotSize = {824, 96};
    static constexpr int kRowsAtOnce = 5;
    static constexpr Color3B kPaleBlue = {180, 237, 245};

    // The root is one of these: a part of the window's background, or a panel over the whole window.
    void AddRoot(const Size& size);
    void AddPanel(Click close);
    void AddTitle(int text, float fontSize, const Vec2& place);

    // Draws what there is after a request; unless a reply is to come, for good.
    void ShowAfterRequest(const WebMsgResult& result);

    // In place of the one before. Heights count from its lower edge.
    void ShowPicture(const std::string& frame, const Vec2& place, const std::string& text,
                     const TextLook& look, float textY);
    void AddToPicture(Node* node, const Vec2& fromBottomMiddle);
    void RemovePicture();

    // Once.
    void AddListFrame(const std::string& frame = "XK_tc_bg.png", const Size& size = {856, 468},
                      const Vec2& place = {442.5f, 311});
    // In place of the one before.
    void NewList(const Size& size = {830, 435}, const Vec2& place = {33.27f, 93.4f});
    void RemoveList();

    template <class Cell, class Record>
    void AddCell(const Record& record, float delay, const Size& size = kCellSize,
                 const Size& slot = kSlotSize) {
        auto* cell = make<Cell>();
        cell->InitInfo(record, size, delay);
        AddInSlot(cell, slot);
    }
    // All but the first few are built one after the other.
    template <class Cell, class Record>
    void AddCells(const std::vector<Record>& records, const Size& size = kCellSize,
                  const Size& slot = kSlotSize, int atOnce = kRowsAtOnce) {
        for (size_t i = 0; i < records.size(); ++i)
            AddCell<Cell>(records[i], social::RowDelay(i, atOnce), size, slot);
    }
    void AddInSlot(Node* cell, const Size& slot, int tag = social::kCellTag);

    // The first one of that player, or null.
    FriendCell* FindCell(int userId) const;
    template <class Record>
    void RefreshCell(const Record& record) {
        if (auto* cell = dynamic_cast<FriendCellOf<Record>*>(FindCell(record.iUserID)))
            cell->RefreshFriendInfo(record);
    }

    // A bar with a box to type in and a button; returns the box.
    static ui::EditBox* AddSearchBar(Node* parent, float width, float boxWidth, const Vec2& place, int hint,
                                     int mostCharacters, Click search);
    // Opens the search for players, if there is room for another friend.
    void onBtnAddFriend();
    ui::Button* CreateAddFriendButton(const std::string& picture, const std::string& icon);

    WeakRef<Node> m_pRootNode, m_pEmptyPic, m_pListBg;
    WeakRef<ui::ListView> m_pListView;

private:
    WeakRef<Layer> m_pMask;
};
