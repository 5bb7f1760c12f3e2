#include "lobby/union/join/VK_QvUnionInviteLayer.h"

#include "lobby/union/UnionParts.h"
#include "lobby/union/join/VK_QvUnionInviteItem.h"

using namespace unions;

void VK_QvUnionInviteLayer::onEnter() {
    constexpr int kMembersColumnText = 656, kInvitedColumnText = 657, kRefuseCaption = 30;
    PZGameLayer::onEnter();
    Node* root = AddWindowScene(this, 180, "csd/Lobby_Union_InviteList_Layer.csb", "VK_gh_sqlb_bt.png",
                                WithClick([this] { removeFromParent(); }));
    WriteCaptions(root, {{"Text_1", kNameText},
                         {"Text_2", kMembersColumnText},
                         {"Text_3", kInvitedColumnText},
                         {"Text_Name", kNoticeText}});
    m_pNotice = WritePart(root, "Text_Decribe", {});
    AddButton(PartOf(root, "Node_BtnPos1"), kYellowButton, kRefuseCaption, "BtnIgnore",
              [this] { onBtnIgnore(); }, {}, {.scale = 0.7f});
    AddButton(PartOf(root, "Node_BtnPos2"), kGreenButton, kCaptionJoin, "BtnJoin", [this] { onBtnJoin(); },
              {}, {.scale = 0.7f});
    m_pList = PrepareView<ui::ListView>(root, "ListView_1");
    m_pList->setVerticalOutOfBoundsLimits(40, 40);
    RefreshViewList();
}

void VK_QvUnionInviteLayer::RefreshViewList() {
    m_pList->removeAllItems();
    for (const UnionInfo& info : Union().invitations) {
        auto* row = make<VK_QvUnionInviteItem>(info);
        row->SetCallBackInfo([this](int unionId) { CallBackClickOneInViteInfo(unionId); });
        m_pList->pushBackCustomItem(row);
    }
    m_pList->jumpToTop();
    m_Selected = {};
    m_pNotice->setString({});
    if (!Union().invitations.empty()) CallBackClickOneInViteInfo(Union().invitations.front().iUnionID);
}

void VK_QvUnionInviteLayer::CallBackClickOneInViteInfo(int unionId) {
    const UnionInfo* info = FindRecord(Union().invitations, unionId, &UnionInfo::iUnionID);
    if (!info) return;
    m_Selected = *info;
    for (const RefPtr<ui::Widget>& item : m_pList->getItems()) {
        auto* row = static_cast<VK_QvUnionInviteItem*>(item.get());
        row->OnCallSelect(row->GetUnionID() == unionId);
    }
    m_pNotice->setString(ShowsNotices() ? info->szNotice.Text() : "");
}

void VK_QvUnionInviteLayer::onBtnJoin() {
    Answer(kAcceptsInvitation, VK_QvJoinUnionLayer::kAccept, [this] {
        if (m_pOwner) m_pOwner->WelcomeMember(kWelcomeText);
    });
}

void VK_QvUnionInviteLayer::onBtnIgnore() {
    Answer(kRefusesInvitation, VK_QvJoinUnionLayer::kRefuse, [this] {
        RefreshViewList();
        if (m_pOwner) m_pOwner->OnRefreshInviteRedPoint();
        if (!Union().invitations.empty()) return SayDone(this);
        Say(this, LobbyText(kNoInvitationsText), [this] { removeFromParent(); });
    });
}

void VK_QvUnionInviteLayer::Answer(int step, VK_QvJoinUnionLayer::Operation operation, Handler done) {
    const int unionId = m_Selected.iUnionID;
    if (unionId < 1) return;
    LogAbout(step, m_Selected);
    Request(
        this, [=] { return Logic().SendJoinUnionReq(unionId, operation); }, std::move(done));
}
