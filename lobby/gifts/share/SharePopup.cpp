#include "lobby/gifts/share/SharePopup.h"

#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"

int DueShareAward() {
    return HasFlag(UserFlag::kShareIsPaid) ? std::max(VK_LogicLayer::m_LobbyInfo.iShareAward, 0) : 0;
}

ui::Button* SharePopup::AddShareButton(Node* panel, const char* picture, const char* caption,
                                       const Vec2& place) {
    const auto share = [this] {
        m_pHost.Call(&IGameBaseCallBack::CallBackShare, m_iShareCode, std::string());
        RemoveSoon(this);
    };
    return PutAt(panel, CreateButton(picture, "pBtnShareNow", WithClick(share), {.icon = caption}),
                 MiddleOf(*panel) + place, 10);
}

void SharePopup::AddCloseButton(Node* panel, const char* picture, const Vec2& place) {
    PutAt(panel, CreateButton(picture, "pBtnClose", WithClick([this] { RemoveSoon(this); })),
          MiddleOf(*panel) + place, 10);
}
