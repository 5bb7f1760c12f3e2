// One player on the blacklist.
#pragma once

#include <functional>

#include "common/pieces/Lists.h"
#include "lobby/chat/ChatRecords.h"

// His picture, name and id, and a button that it reports.
class Lobby_BlackUserInfoItem : public DelayedRow {
public:
    void InitInfo(const CM_BlacklistUserInfo& user, const Size& size, float delay);
    void SetCallBackInfo(std::function<void(int userId)> remove) { m_fnRemove = std::move(remove); }

private:
    void Build() override;
    void onBtnShow() const;

    CM_BlacklistUserInfo m_user;
    std::function<void(int)> m_fnRemove;
};
