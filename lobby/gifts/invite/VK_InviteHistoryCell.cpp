/*
 * Builds the row's nodes once and refills them for every record that it is given. The constructor
 * loads the scene and wires the claim button; RefreshUI copies the record, writes its texts and
 * has ShowState pick the parts that fit its progress. The button passes on the record copied last,
 * so a reused row claims for the friend it shows now.
 */
#include "lobby/gifts/invite/VK_InviteHistoryCell.h"

#include "common/ComMethod.h"
#include "common/labels/CutToWidth.h"
#include "common/pieces/Pieces.h"

VK_InviteHistoryCell::VK_InviteHistoryCell(std::function<void(const InviteHistoryInfo&)> claim)
    : m_pRoot(PutAt(this, SceneFile::createNode("csd/LobbyInviteActCell.csb"))),
      m_pName(ComMethod::CreateThaiDefaultTTFLabel({}, 20, TextHAlignment::Center)) {
    OnClick(m_pRoot, "Button_LQ", WithClick([this, claim = std::move(claim)] { claim(m_record); }));
    AddCaptionFrame(FindPart<ui::Widget>(m_pRoot, "Button_LQ"), "XK_btn_lv_lq.png");
    m_pName->setTextColor({231, 86, 15, 255});
    if (Node* place = FindPart(m_pRoot, "Text_name")) {
        // The art's own text just lends its parent and position to the label that replaces it.
        place->setVisible(false);
        PutAt(place->getParent(), m_pName.get(), place->getPosition());
    }
}

void VK_InviteHistoryCell::RefreshUI(const InviteHistoryInfo& record) {
    m_record = record;
    SetText(m_pRoot, "Text_date", record.szDate.Text());
    SetText(m_pRoot, "Text_id", std::to_string(record.iUserID));
    m_pName->setString(record.szNickName.Text());
    CutToWidth(m_pName.get(), 110);
    ShowState();

    const bool isFirst = record.iAwardType == kFirstAward, isSecond = record.iAwardType == kSecondAward;
    SetShown(m_pRoot, "Image_hf", isFirst);
    SetShown(m_pRoot, "Image_xko", isSecond);
    // This has to follow ShowState, which shows Text_task again for a row that isn't done.
    if (isFirst || isSecond) SetShown(m_pRoot, "Text_task", false);
}

void VK_InviteHistoryCell::ShowState() {
    constexpr std::pair<const char*, State> kParts[] = {
        {"Text_state_no_ok", kNotDone}, {"Image_hf_2", kNotDone}, {"Text_task", kNotDone},
        {"Text_task_1", kDue},          {"Button_LQ", kDue},      {"Text_state_ok", kClaimed},
        {"Image_hf_1", kClaimed}};
    if (m_record.iState < kNotDone || m_record.iState > kClaimed) return;
    for (const auto& [part, state] : kParts) SetShown(m_pRoot, part, state == m_record.iState);
}
