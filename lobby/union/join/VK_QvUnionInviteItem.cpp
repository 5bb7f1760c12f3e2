#include "lobby/union/join/VK_QvUnionInviteItem.h"

#include "lobby/union/UnionParts.h"

using namespace unions;

VK_QvUnionInviteItem::VK_QvUnionInviteItem(const UnionInfo& info) : m_Info(info) {
    setName("VK_QvUnionInviteItem");
    setContentSize({520, 70});
    setTouchEnabled(true);
}

void VK_QvUnionInviteItem::Build() {
    PutAt(this, CreateEmptyButton(getContentSize(), "BtnShow", WithClick([this] { onBtnShow(); })),
          MiddleOf(*this));
    AddFrame(this, "VK_gh_sqlb_tbg.png", {}, {.anchor = kLowerLeft});
    m_pSelection = AddFrame(this, "VK_gh_sqlb_txz.png", {}, {.anchor = kLowerLeft});
    m_pName = AddCutText(this, m_Info.szName, {22, kRose, kSystem, kLeft}, {25, 35}, 150);
    m_pMembers =
        AddText(this, FormatText("%d / %d", m_Info.iMemberNum, m_Info.iMaxMemberNum), {20}, {263, 35});
    m_pTime = AddText(this, ComMethod::TimeToString(m_Info.iApplySet, ComMethod::kDayAndMinute),
                      {20, kRose, kRegular, kRight}, {500, 35});
    OnCallSelect(m_bSelected);
}

void VK_QvUnionInviteItem::OnCallSelect(bool selected) {
    m_bSelected = selected;
    if (!IsBuilt()) return;
    m_pSelection->setVisible(selected);
    const Color4B plain(selected ? Color3B(251, 209, 182) : kRose);
    m_pName->setTextColor(plain);
    m_pTime->setTextColor(plain);
    m_pMembers->setTextColor(Color4B(selected ? Color3B(253, 233, 65) : Color3B(255, 186, 0)));
}

void VK_QvUnionInviteItem::onBtnShow() {
    if (m_fnCallBack) m_fnCallBack(GetUnionID());
}
