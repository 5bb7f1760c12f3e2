#include "lobby/union/members/VK_QvUnionBlackListAndFindPlayerLayer.h"

#include "common/TypedText.h"
#include "lobby/union/members/VK_QvUnSearchItem.h"

using namespace unions;

void VK_QvUnionBlackListAndFindPlayerLayer::onEnter() {
    constexpr int kCannotApplyText = 653;
    PZGameLayer::onEnter();
    Node* root = AddWindowScene(this, 200, "csd/Lobby_Union_BlackListZhaoMu_Layer.csb",
                                m_iMode == kBlackList ? "VK_gh_title_hmd.png" : "VK_gh_title_zmcy.png",
                                WithClick([this] { removeFromParent(); }));
    m_pField = AddField(root, kTextPlayersId, {.area = {400, 46}, .fontSize = 28, .mostCharacters = 10});
    AddButton(PartOf(root, "Node_BtnSS"), "VK_zs_btn.png", kCaptionSearch, "BtnSearch",
              [this] { onBtnSearchUser(); }, {}, {.zoom = 0.02f, .letters = kCaptionBrown});
    m_pHeader = WritePart(root, "Text_2", {});
    m_pNoUser = WritePart(root, "Text_NoUser", {});
    WritePart(root, "Text_Di", LobbyText(kCannotApplyText))->setVisible(m_iMode == kBlackList);
    m_pCards = PrepareView<ui::ScrollView>(root, "ScrollView_1");
    if (m_iMode == kBlackList) ShowBlackList();
}

void VK_QvUnionBlackListAndFindPlayerLayer::onBtnSearchUser() {
    constexpr int kOwnIdText = 487, kIsMemberText = 488;
    if (m_pField->getString().empty()) return;
    const std::optional<int> userId = ParseUserId(m_pField->getString());
    if (!userId) return Say(this, LobbyText(kTextIsNoId));
    if (*userId == User().iUserID) return Say(this, LobbyText(kOwnIdText));
    if (m_iMode == kFindPlayer && FindRecord(Union().members, *userId))
        return Say(this, LobbyText(kIsMemberText));

    const UnionUserInfo* listed = m_iMode == kBlackList ? FindRecord(Union().blackList, *userId) : nullptr;
    if (listed) m_Found = *listed;
    if (*userId >= 1 && *userId == m_Found.iUserID) return ShowSearchUserInfo(listed != nullptr);
    NextFrameSearchUser(*userId);
}

void VK_QvUnionBlackListAndFindPlayerLayer::NextFrameSearchUser(int userId) {
    const auto reply = std::make_shared<SearchUserInfoRes>();
    const auto show = [this, reply] {
        m_Found = {reply->iUserID, reply->szNickName, reply->iTotalCharge, reply->iSex,
                   reply->iLevel,  reply->iShowID,    reply->iHeadFrameId};
        if (m_Found.iUserID >= 1) ShowSearchUserInfo(false);
    };
    const auto forget = [this](const RequestResult&) {
        if (std::exchange(m_Found, {}).iUserID >= 1) {
            m_pCards->removeAllChildren();
            m_pNoUser->setString(LobbyText(kTextNobodyFound));
        }
        return false;
    };
    m_pNoUser->setString({});
    Request(
        this, [userId, reply] { return Logic().SendSearchUserInfoReq(userId, *reply); }, show, forget);
}

void VK_QvUnionBlackListAndFindPlayerLayer::ClearCards(const std::string& header) {
    m_pHeader->setString(header);
    m_pNoUser->setString({});
    m_pCards->removeAllChildren();
}

void VK_QvUnionBlackListAndFindPlayerLayer::AddCard(const UnionUserInfo& player, Operation operation,
                                                    const Vec2& place, float delay) {
    auto* card = make<VK_QvUnSearchItem>(player, operation);
    card->SetDelay(delay);
    card->SetCallBackInfo(
        [this](int userId, int action) { CallBackUnionBlackListAndFinderUser(userId, action); });
    PutAt(m_pCards, card, place);
}

void VK_QvUnionBlackListAndFindPlayerLayer::ShowBlackList() {
    constexpr int kNobodyListedText = 327, kBlackListText = 329;
    ClearCards(LobbyText(kBlackListText));
    const std::vector<UnionUserInfo>& players = Union().blackList;
    if (players.empty()) return m_pNoUser->setString(LobbyText(kNobodyListedText));
    const int count = static_cast<int>(players.size()), rows = (count + 1) / 2;
    const float height = SetInnerHeight(m_pCards, (rows - 1) * 87 + 92);
    for (int i = 0; i < count; ++i) {
        AddCard(players[i], Operation::kOffBlackList, Vec2(214 + i % 2 * 430, height - 46 - i / 2 * 87),
                0.01f * i);
    }
    m_pCards->jumpToTop();
}

void VK_QvUnionBlackListAndFindPlayerLayer::ShowSearchUserInfo(bool isBlackListed) {
    constexpr int kFoundPlayerText = 330;
    ClearCards(LobbyText(kFoundPlayerText));
    SetInnerHeight(m_pCards, 0);
    const Operation listing = isBlackListed ? Operation::kOffBlackList : Operation::kOnBlackList;
    AddCard(m_Found, m_iMode == kBlackList ? listing : Operation::kRecruit, {214, 270}, 0);
    m_pCards->jumpToTop();
}

void VK_QvUnionBlackListAndFindPlayerLayer::CallBackUnionBlackListAndFinderUser(int userId, int action) {
    if (userId < 1 || userId == User().iUserID) return;
    if (action == VK_QvUnSearchItem::kShow) {
        if (m_pMembers) m_pMembers->ShowUserDetail(userId);
        return;
    }
    if (action == Operation::kRecruit) LogInUnion(kRecruitsPlayer, userId);
    Request(
        this, [=] { return Logic().SendOperateUnionMemberReq(userId, action); },
        [=, this] { ShowOperated(userId, action); });
}

void VK_QvUnionBlackListAndFindPlayerLayer::ShowOperated(int userId, int operation) {
    std::vector<UnionUserInfo>& blackList = Union().blackList;
    if (operation == Operation::kOnBlackList && m_Found.iUserID == userId && !FindRecord(blackList, userId))
        blackList.push_back(m_Found);
    if (operation != Operation::kOffBlackList) m_pField->setString({});
    operation == Operation::kRecruit ? ClearCards({}) : ShowBlackList();
    SayDone(this);
}
