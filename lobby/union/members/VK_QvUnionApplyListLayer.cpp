#include "lobby/union/members/VK_QvUnionApplyListLayer.h"

#include "lobby/union/members/VK_QvApplyUserItem.h"

using namespace unions;

namespace {

constexpr const char* kConditionFrame = "Frame_ApplyLimit";
constexpr int kAnybodyText = 336;  // then those who are accepted, and nobody
constexpr Chooser kConditions = {"Text_1", "Button_L", "Button_R", kAnybodyText, 3};

}  // namespace

void VK_QvUnionApplyListLayer::onEnter() {
    constexpr int kWhoMayJoinText = 591, kChangeCaption = 36;
    PZGameLayer::onEnter();
    m_pRoot = AddWindowScene(this, 200, "csd/Lobby_Union_ApplyList_Layer.csb", "VK_gh_title_rhsq.png",
                             WithClick([this] { removeFromParent(); }));
    WriteCaptions(m_pRoot, {{"Text_1_0", kWhoMayJoinText}});
    ShowCondition();
    AddButton(PartOf(m_pRoot, "Node_BtnSS"), kYellowButton, kChangeCaption, "BtnApplyLimit",
              [this] { onBtnChangeApplyLimit(); }, {}, {.scale = 0.7f});
    m_pList = PrepareView<ui::ListView>(m_pRoot, "ListView_1");
    m_pNoData = WritePart(m_pRoot, "Text_NoDate", LobbyText(kNothingYetText));
    RefreshViewList();
}

void VK_QvUnionApplyListLayer::ShowCondition() {
    const int condition = std::clamp(int{Union().base.iApplySet}, 0, kConditions.count - 1);
    WritePart(m_pRoot, "Text_ApplyText", LobbyText(kConditions.firstText + condition));
}

void VK_QvUnionApplyListLayer::RefreshViewList() {
    m_pNoData->setVisible(Union().applications.empty());
    FillList(m_pList, Union().applications, [this](const UnionUserInfo& player, int) {
        auto* row = make<VK_QvApplyUserItem>(player);
        row->SetCallBackInfo([this](int userId, int action) { CallBackApplyListUnionUser(userId, action); });
        return row;
    });
}

void VK_QvUnionApplyListLayer::CallBackApplyListUnionUser(int userId, int action) {
    if (userId < 1 || userId == User().iUserID) return;
    switch (action) {
        case VK_QvApplyUserItem::kShow:
            if (m_pMembers) m_pMembers->ShowUserDetail(userId);
            return;
        case VK_QvApplyUserItem::kIgnore:
            return NextFrameApplyListOperateUser(userId, VK_QvUnionBaseLayer::kRefuse);
        case VK_QvApplyUserItem::kAgree:
            return NextFrameApplyListOperateUser(userId, VK_QvUnionBaseLayer::kAccept);
    }
}

void VK_QvUnionApplyListLayer::NextFrameApplyListOperateUser(int userId,
                                                             VK_QvUnionBaseLayer::Operation operation) {
    const auto decided = [this, operation] {
        if (m_pMembers) m_pMembers->RefreshHongDian();
        if (m_pMembers && operation == VK_QvUnionBaseLayer::kAccept) m_pMembers->RefreshViewList();
        RefreshViewList();
        SayDone(this);
    };
    Request(
        this, [=] { return Logic().SendOperateUnionMemberReq(userId, operation); }, decided);
}

void VK_QvUnionApplyListLayer::onBtnChangeApplyLimit() {
    m_iEditedCondition = Union().base.iApplySet;
    Node* frame = OpenFrame(this, "csd/Lobby_Union_Frame_ApplyLimit.csb", kConditionFrame);
    ConnectChooser(frame, kConditions, m_iEditedCondition);
    AddConfirmButton(frame, [this] {
        if (m_iEditedCondition != Union().base.iApplySet) NextFrameChangeApplyLimitReq(m_iEditedCondition);
    });
}

void VK_QvUnionApplyListLayer::NextFrameChangeApplyLimitReq(int condition) {
    const auto changed = [this] {
        removeChildByName(kConditionFrame);
        ShowCondition();
        SayDone(this);
    };
    Request(
        this,
        [=] { return Logic().SendOperateUnionSetInfoReq(VK_LogicLayer::kUnionApply, condition, 0, {}); },
        changed);
}
