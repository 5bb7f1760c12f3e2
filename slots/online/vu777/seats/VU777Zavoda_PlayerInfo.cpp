#include "slots/online/vu777/seats/VU777Zavoda_PlayerInfo.h"

#include "app/BaseGlobal.h"
#include "common/pieces/Pieces.h"
#include "slots/framework/shared/ButtonSound.h"

namespace SLOTONLINE_NS {

void VU777Zavoda_PlayerInfo::onEnter() {
    PZGameLayer::onEnter();
    Node* plate = AddFrame(this, "cz777_lobby_headbg.png", {0, -62});
    m_pPlate = plate;
    m_pNameLabel = AddText(plate, "", {16, {255, 104, 84}, kSystem}, MiddleOf(*plate) + Vec2(0, 6));
    AddFrame(plate, "VK_icon_jb_slot.png", {29, 20}, {.scale = 0.35f});
    m_pMoneyLabel = AddText(plate, "", {16, {255, 255, 101}, kSystem}, {70, 21});
    setVisible(false);
}

void VU777Zavoda_PlayerInfo::setPlayerInfo(const SlotOnline_PlayerNode* player) {
    if (!player) return;
    const PlayerInfoMsg& info = player->m_info;
    if (m_iUserID != +info.iUserID) AddHead(info);
    m_pPlate->setVisible(Table().GetClientTablePos(info.cSeat) != kOwnSeat);
    m_pNameLabel->setString(info.szNickName.Text());
    BaseGlobal::CutTTFWidth(m_pNameLabel.get(), 110);
    setMoneyByType(player->GetMoney(), kShort);
    setVisible(true);
}

void VU777Zavoda_PlayerInfo::AddHead(const PlayerInfoMsg& player) {
    resetPlayerInfo();
    m_iUserID = +player.iUserID;
    m_pUserIcon = PutAt(this, make<VU777Zavoda_UserIcon>(player, 80));
    const std::string name = "BtnHead" + std::to_string(m_pGameUILayer->getTablePos());
    m_pHeadBtn = PutAt(this, CreateEmptyButton({78, 78}, name, [this] { OnBtnHead(); }));
}

void VU777Zavoda_PlayerInfo::resetPlayerInfo() {
    if (Node* head = std::exchange(m_pUserIcon, nullptr).get()) head->removeFromParent();
    if (Node* button = std::exchange(m_pHeadBtn, nullptr).get()) button->removeFromParent();
    m_iUserID.reset();
    setVisible(false);
}

void VU777Zavoda_PlayerInfo::setMoneyByType(int64_t coins, AmountStyle style) {
    m_pMoneyLabel->setString(BaseGlobal::GetMonyString(coins, style));
}

void VU777Zavoda_PlayerInfo::setVipLevel(int level) {
    if (m_pUserIcon) m_pUserIcon->ShowVipLevel(level);
}

void VU777Zavoda_PlayerInfo::setBtnClick(bool enabled) {
    if (m_pHeadBtn) m_pHeadBtn->setTouchEnabled(enabled);
}

bool VU777Zavoda_PlayerInfo::setUserMask(bool on) {
    if (m_pUserIcon) m_pUserIcon->setUserIconMask(on);
    return !m_pUserIcon;
}

void VU777Zavoda_PlayerInfo::OnBtnHead() {
    PlayButtonSound();
    if (const SlotOnline_PlayerNode* player = Table().GetPlayer(m_pGameUILayer->getTablePos()))
        m_pGameUILayer->CallBackUserDetails(player);
}

}  // namespace SLOTONLINE_NS
