#include "lobby/union/join/VK_QvJoinUnionLayer.h"

#include "framework/Text.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/union/UnionParts.h"
#include "lobby/union/join/VK_QvUnionInviteLayer.h"

using namespace unions;

static constexpr const char* kSearchFrame = "Frame_SearchJion";

void VK_QvJoinUnionLayer::onEnter() {
    constexpr int kFoundUnionText = 581, kInvitationsText = 582;
    PZGameLayer::onEnter();
    Logic().setWebMsgInterface(this);
    AddSheets(this, {"comm_msg_box_res.plist", "VK_lobby_kuang_commmon.plist", "VK_lobby_send_money.plist",
                     "VK_lobby_union.plist", "VK_lobby_union_word.plist"});
    PlayWindowSound(true);
    Node* root = AddWindowScene(this, 200, "csd/Lobby_Union_Join_Layer.csb", "VK_gh_ssgh_bt.png",
                                [this] { onBtnClose(); });
    m_pSearchField = AddField(root, kEnterNameText, {{400, 50}});
    AddButton(PartOf(root, "Node_BtnSS"), kYellowButton, kCaptionSearch, "BtnSearch",
              [this] { onBtnSearchUnion(); }, {}, {.zoom = 0.02f});
    WritePart(Connect(root, "Image_BtnCJ", [this] { onBtnCreateUnion(); }), "Text_2",
              LobbyText(kFoundUnionText));
    m_pBtnInvite = Connect(root, "Image_BtnYQ", [this] { onBtnInviteList(); });
    WritePart(m_pBtnInvite, "Text_2_0", LobbyText(kInvitationsText));
    Logic().SendSearchUnionInviteInfoReq(this);
}

void VK_QvJoinUnionLayer::onExit() {
    Logic().RemoveWebMsgInterface(this);
    PZGameLayer::onExit();
}

void VK_QvJoinUnionLayer::CallBackHandleWebMsg(int type, int result, const std::string& text) {
    if (type != kWebSearchUnionInviteInfo) return;
    if (result == 0) return OnRefreshInviteRedPoint();
    TellFailure(this, {result, text}, Calls(this, &VK_QvJoinUnionLayer::onBtnClose));
}

void VK_QvJoinUnionLayer::OnRefreshInviteRedPoint() {
    SetShown(m_pBtnInvite, "dian", !Union().invitations.empty());
}

void VK_QvJoinUnionLayer::onBtnClose() { CloseWindow(this); }

bool VK_QvJoinUnionLayer::WelcomeMember(int text) {
    if (User().iUnionID < 1) return false;
    Say(this, LobbyText(text), Calls(this, &VK_QvJoinUnionLayer::onConfrimIntoUnion));
    return true;
}

void VK_QvJoinUnionLayer::onConfrimIntoUnion() {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->OnBtnUnion(nullptr);
    removeFromParent();
}

void VK_QvJoinUnionLayer::onBtnInviteList() {
    LogStep(kOpensInvitations);
    const auto show = [this] {
        OnRefreshInviteRedPoint();
        if (Union().invitations.empty()) return Say(this, LobbyText(kNoInvitationsText));
        addChild(make<VK_QvUnionInviteLayer>(this), kWindowOrder);
    };
    Request(
        this, [] { return Logic().SendSearchUnionInviteInfoReq(); }, show);
}

void VK_QvJoinUnionLayer::onBtnSearchUnion() {
    constexpr int kNoSuchUnionText = 322;
    const std::string name = Trim(m_pSearchField->getString());
    if (name.empty()) return Say(this, LobbyText(kEnterNameText));
    const auto found = std::make_shared<std::vector<UnionInfo>>();
    const auto show = [this, name, found] {
        if (found->empty()) return Say(this, LobbyText(kNoSuchUnionText));
        onShowFrameSearchUnion(found->front());
        LogStep(kFindsUnion, {.value1 = found->front().iUnionID, .text1 = name});
    };
    Request(
        this, [name, found] { return Logic().SendSearchUnionReq(name, *found); }, show);
}

void VK_QvJoinUnionLayer::onShowFrameSearchUnion(const UnionInfo& info) {
    constexpr int kMemberCountText = 650;
    Node* frame = OpenFrame(this, "csd/Lobby_Union_Frame_SearchJion.csb", kSearchFrame);
    WriteCaptions(frame, {{"Text_1", kNoticeText}, {"Text_3", kMemberCountText}});
    WritePart(frame, "Text_GH_Name", info.szName.Text());
    WritePart(frame, "Text_Shuoming", ShowsNotices() ? info.szNotice.Text() : "");
    WritePart(frame, "Text_number", FormatText("%d / %d", info.iMemberNum, info.iMaxMemberNum));
    const auto join = [this, info] {
        LogAbout(kApplies, info);
        NextFrameSearchJoin(info.iUnionID);
    };
    AddConfirmButton(frame, join, kCaptionJoin);
}

void VK_QvJoinUnionLayer::NextFrameSearchJoin(int unionId) {
    constexpr int kHasAppliedText = 343;
    if (unionId < 1) return;
    const auto applied = [this] {
        removeChildByName(kSearchFrame);
        if (!WelcomeMember(kWelcomeText)) Say(this, LobbyText(kHasAppliedText));
    };
    Request(
        this, [unionId] { return Logic().SendJoinUnionReq(unionId, kApply); }, applied);
}
