#include "lobby/rooms/VK_QvBtnRoomInfo.h"

#include "app/BaseGlobal.h"
#include "app/net/GameLogicLayer.h"
#include "common/pieces/Pieces.h"
#include "lobby/rooms/RoomFacts.h"
#include "lobby/rooms/VK_QvGameRoomLayer.h"

void VK_QvBtnRoomInfo::iniQvBtnRoomInfo(int index, const RoomItemInfo& room, VK_QvGameRoomLayer* owner) {
    m_iIndex = index;
    m_iServerID = room.pServer->iServerID;
    m_RoomType = *room.pRoomType;
    m_pOwner = owner;
}

void VK_QvBtnRoomInfo::onEnter() {
    PZGameLayer::onEnter();
    setAnchorPoint({0, 0});
    if (m_iIndex < 1 || m_iIndex > 4) return;
    AddFrame(this, "XK_xf_sd.png");
    PutAt(this, CreateEmptyButton({229, 300}, "BtnRoom", [this] { OnBtnIntoGame(); }), {0, 41})
        ->setZoomScale(-0.03f);
    AddDigits(this, "XK_xf_number2.fnt", CoinRangeText(m_RoomType), {0, 121})->setCascadeOpacityEnabled(true);
    AddDigits(this, "XK_xf_number1.fnt", BaseGlobal::GetMonyString(m_RoomType.llBasePoint), {0, 51},
              {.kerning = 1});
    m_pPeopleIcon = AddFrame(this, "VK_xf_rs_1.png");
    m_pOnlineLabel = AddText(this, "", {25, {240, 130, 0}}, {});
    RefeshOnlineNum();
}

void VK_QvBtnRoomInfo::RefeshOnlineNum() {
    if (!m_pOnlineLabel) return;
    m_pOnlineLabel->setString(
        std::to_string(GameLogicLayer::shareGameLogicLayer()->GetRoomOnLineNum(m_iServerID)));
    CentreOnlineRow(m_pPeopleIcon.get(), m_pOnlineLabel.get(), -50, 6);
}

void VK_QvBtnRoomInfo::OnBtnIntoGame() {
    PlayClick();
    if (m_pOwner) m_pOwner->CallBackIntoGame(m_RoomType.iRoomTypeID);
}
