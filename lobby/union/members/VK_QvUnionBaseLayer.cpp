#include "lobby/union/members/VK_QvUnionBaseLayer.h"

#include "lobby/logic/WebMsgType.h"
#include "lobby/union/members/VK_QvBaseUnionUserItem.h"
#include "lobby/union/members/VK_QvUnionApplyListLayer.h"
#include "lobby/union/members/VK_QvUnionBlackListAndFindPlayerLayer.h"
#include "lobby/union/members/VK_QvUnionMenuList.h"

using namespace unions;

void VK_QvUnionBaseLayer::onEnter() {
    constexpr int kPlayerText = 539, kMembersText = 630;
    PZGameLayer::onEnter();
    Logic().setWebMsgInterface(this);
    m_pRoot = AddScene(this, "csd/Lobby_Union_BaseInfo_Layer.csb");
    m_pList = PrepareView<ui::ListView>(m_pRoot, "ListView_1");
    for (const char* text : {"Text_GH_Name", "Text_Decribe", "Text_Number"}) WritePart(m_pRoot, text, {});
    ComMethod::SetLabelScaleByMaxWidth(WritePart(m_pRoot, "Text_Name", LobbyText(kNoticeText)), 278);
    WriteCaptions(
        m_pRoot,
        {{"Text_UserName", kPlayerText}, {"Text_UserName_0", kScoreText}, {"Text_15", kMembersText}});
    ConnectButtons();
    NextFrameRefreshUI();
}

void VK_QvUnionBaseLayer::onExit() {
    Logic().RemoveWebMsgInterface(this);
    PZGameLayer::onExit();
}

// Those that depend on the player's role wait until that is known.
void VK_QvUnionBaseLayer::ConnectButtons() {
    Connect(m_pRoot, "Button_Change", [this] { onBtnChangeName(); })->setVisible(false);
    Connect(m_pRoot, "Image_3", [this] { onBtnChangeRemark(); })->setTouchEnabled(false);
    Connect(m_pRoot, "Button_ChangeRemark", [this] { onBtnChangeRemark(); })->setVisible(false);
    Connect(m_pRoot, "Button_3_0", [this] { onBtnQuitUnion(); })->setVisible(false);
    m_pBtnManage = Connect(m_pRoot, "Button_3", [this] { onBtnGuanLi(); });
    m_pBtnManage->setVisible(false);
    ui::Widget* chat = Connect(m_pRoot, "Button_2", [this] { onBtnChat(); });
    chat->setVisible(IsOn(GameSwitch::kUnionChat));
}

void VK_QvUnionBaseLayer::NextFrameRefreshUI() {
    const auto show = [this] {
        ShowRole();
        ShowNameAndNotice();
        RefreshViewList();
    };
    Fetch(
        UnionALLInfo::kBase, [] { return Logic().SendGethUnionBaseInfoReq(); }, show);
}

void VK_QvUnionBaseLayer::ShowRole() {
    if (!Union().bIsLeader) return PartOf(m_pRoot, "Button_3_0")->setVisible(true);
    for (const char* button : {"Button_Change", "Button_ChangeRemark", "Button_3"})
        PartOf(m_pRoot, button)->setVisible(true);
    PartOf<ui::Widget>(m_pRoot, "Image_3")->setTouchEnabled(true);
    Logic().SendGetUnionBlackOrApplyList(kApplications, this);
    RefreshHongDian();
}

void VK_QvUnionBaseLayer::ShowNameAndNotice() {
    constexpr int kNoNoticeText = 341;
    const UnionInfo& base = Union().base;
    WritePart(m_pRoot, "Text_GH_Name", base.szName.Text());
    const std::string notice = base.szNotice.Text();
    if (ShowsNotices() || Union().bIsLeader)
        WritePart(m_pRoot, "Text_Decribe", notice.empty() ? LobbyText(kNoNoticeText) : notice);
}

void VK_QvUnionBaseLayer::CallBackHandleWebMsg(int type, int, const std::string&) {
    if (type == kWebGetUnionBlackOrApplyList) RefreshHongDian();
}

void VK_QvUnionBaseLayer::RefreshHongDian() {
    if (m_pBtnManage->isVisible()) SetShown(m_pBtnManage, "SP_Dian", !Union().applications.empty());
}

void VK_QvUnionBaseLayer::RefreshViewList() {
    FillList(m_pList, Union().members, [this](const UnionUserInfo& member, int) {
        auto* row = make<VK_QvBaseUnionUserItem>(member);
        row->SetCallBackInfo([this](int userId, int action) { CallBackUnionUser(userId, action); });
        return row;
    });
    WritePart(m_pRoot, "Text_Number",
              FormatText("%d/%d", Union().base.iMemberNum, Union().base.iMaxMemberNum));
}

void VK_QvUnionBaseLayer::ShowUserDetail(int userId) {
    if (Owner()) Owner()->CallBackShowUserDetail(userId);
}

void VK_QvUnionBaseLayer::CallBackUnionUser(int userId, int action) {
    switch (action) {
        case VK_QvBaseUnionUserItem::kShow: return ShowUserDetail(userId);
        case VK_QvBaseUnionUserItem::kChat:
            LogInUnion(kWritesToMember, userId);
            if (Owner()) Owner()->CallBackGotoChat(userId);
            return;
        case VK_QvBaseUnionUserItem::kKickOut:
            LogInUnion(kWantsToExpel, userId);
            if (const UnionUserInfo* member = FindRecord(Union().members, userId))
                onShowFrameKickConfirm(*member);
            return;
    }
}

void VK_QvUnionBaseLayer::onBtnChat() {
    LogInUnion(kOpensUnionChat);
    if (Owner()) Owner()->CallBackGotoChat(0);
}

void VK_QvUnionBaseLayer::onBtnGuanLi() {
    if (!Union().bIsLeader) return;
    auto* menu = make<VK_QvUnionMenuList>();
    menu->SetMenuCallBack([this](int tag) { CallBackMenuBtn(tag); });
    addChild(menu, kWindowOrder);
}

void VK_QvUnionBaseLayer::CallBackMenuBtn(int tag) {
    log("iMenuTag   [%d]", tag);
    switch (tag) {
        case VK_QvUnionMenuList::kBlackList: return NextFrameGetBlackListReq();
        case VK_QvUnionMenuList::kFindPlayer: return onBtnZhaoMuPlayer();
        case VK_QvUnionMenuList::kApplications: return NextFrameGetApplyListReq();
        case VK_QvUnionMenuList::kDismiss: return onBtnDismissUnion();
    }
}

void VK_QvUnionBaseLayer::NextFrameGetBlackListReq() {
    using Window = VK_QvUnionBlackListAndFindPlayerLayer;
    LogInUnion(kOpensBlackList);
    Request(
        this, [] { return Logic().SendGetUnionBlackOrApplyList(kBlackList); },
        [this] { addChild(make<Window>(this, Window::kBlackList), kWindowOrder); });
}

void VK_QvUnionBaseLayer::onBtnZhaoMuPlayer() {
    using Window = VK_QvUnionBlackListAndFindPlayerLayer;
    LogInUnion(kOpensPlayerSearch);
    addChild(make<Window>(this, Window::kFindPlayer), kWindowOrder);
}

void VK_QvUnionBaseLayer::NextFrameGetApplyListReq() {
    LogInUnion(kOpensApplications);
    const auto show = [this] {
        RefreshHongDian();
        addChild(make<VK_QvUnionApplyListLayer>(this), kWindowOrder);
    };
    Request(
        this, [] { return Logic().SendGetUnionBlackOrApplyList(kApplications); }, show);
}
