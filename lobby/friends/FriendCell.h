// A player in one of the lists of the friends' window.
#pragma once

#include <string>

#include "common/pieces/Lists.h"
#include "lobby/friends/SocialParts.h"
#include "lobby/main/Avatars.h"

// Its left half tells who he is; the right half is each page's own. It acts through the friends' window.
class FriendCell : public DelayedRow {
public:
    struct Player {
        AvatarFace face;
        std::string name;
        int sex = 0, level = 0;
        int64_t coins = 0;

        static Player Of(const GameFDApplyUserInfo& record);
        template <class Record>
        static Player Of(const Record& record) {
            return {{record.iUserID, record.iHeadID, record.iChargeNum, record.iHeadPropID},
                    record.szNickName,
                    record.iSex,
                    record.iLevel,
                    record.llMoney};
        }
    };

    int UserId() const { return m_player.face.userId; }

protected:
    // Where the pages differ.
    struct Look {
        float avatarX = 52, iconX = 130, nameWidth = 130, propMargin = 30;
        float coinSize = 24;  // 0: without coins, and the rest moves together
    };
    explicit FriendCell(const Look& look) : m_look(look) {}
    void SetPlayer(Player player, const Size& size, float delay);

    virtual void BuildRightHalf() = 0;
    // At half the height; below 0 it counts from the right edge.
    Vec2 At(float x) const;
    void AddBubble(float width, const std::string& text, float textWidth, TextFont font);
    // These take the place of what they showed before.
    void ShowWhereabouts(float x, int onlineState, int lastOnlineTime);
    void ShowMark(float x, Node* mark);
    void ShowRelation(const CLFBFriendInfo& info);
    // Sends him today's gift and notes that in the record, if nothing stands against it.
    void GiveGift(CLGameFriendInfo& info);

private:
    void Build() override;
    void AddNameAndCoins();

    const Look m_look;
    Player m_player;
    WeakRef<Node> m_pWhereabouts, m_pMark;
};

// With a copy of the record that it shows.
template <class Record>
class FriendCellOf : public FriendCell {
public:
    void InitInfo(const Record& info, const Size& size, float delay) {
        m_FriendInfo = info;
        SetPlayer(Player::Of(info), size, delay);
    }
    void RefreshFriendInfo(const Record& info) {
        m_FriendInfo = info;
        if (IsBuilt()) ShowState();
    }

protected:
    using FriendCell::FriendCell;
    // What may change of the right half.
    virtual void ShowState() {}
    void BuildRightHalf() override { ShowState(); }

    Record m_FriendInfo{};
};
