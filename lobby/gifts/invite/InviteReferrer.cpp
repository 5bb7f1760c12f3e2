// The tab about who has invited the player.
#include "app/GameSceneBase.h"
#include "common/messages/TipOnce.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pieces/Pieces.h"
#include "lobby/gifts/invite/VK_QvInviteACTLayer.h"
#include "lobby/gifts/referrer/Invitations.h"
#include "lobby/gifts/referrer/WriteReferrer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/ProfileParts.h"

namespace {

constexpr const char *kEntryNode = "Node_1", *kReferrerNode = "Node_2", *kNoticeNode = "Node_3",
                     *kFieldBox = "Image_47";

// Hides the tab's other two forms. Null if the art lacks it.
Node* ShowOnly(Node* panel, std::string_view form) {
    // Exactly the node whose name equals form ends up visible, so each caller also hides what an
    // earlier call had shown.
    for (const char* node : {kEntryNode, kReferrerNode, kNoticeNode}) SetShown(panel, node, node == form);
    return FindPart(panel, form);
}

}  // namespace

// State 4 takes the tab away altogether: AddTabs disables its button and RefreshTabState hides its
// parts.
bool VK_QvInviteACTLayer::HasReferrerTab() { return User().iInviteTabState != 4; }

// States 1 to 3 are reasons why he can't name anybody.
void VK_QvInviteACTLayer::FillReferrerTab() {
    constexpr int kFirstReasonText = 442;
    Node* panel = Panel(kReferrerTab);
    const int state = User().iInviteTabState;
    // A known referrer outranks the state, so with an id and state 2 the referrer form is shown,
    // not a reason. Its contents wait for ShowReferrer, which asks the server and so runs when the
    // tab is opened.
    if (User().iSpreaderID >= 1) {
        ShowOnly(panel, kReferrerNode);
        return;
    }
    // The reasons' texts follow one another: state 1 reads text 442, state 3 reads 444. m_pField
    // stays null here, which does no harm because the button that reads it is wired further down.
    if (state >= 1 && state <= 3)
        return SetText(ShowOnly(panel, kNoticeNode), "Text_info", LobbyText(kFirstReasonText + state - 1));

    Node* entry = ShowOnly(panel, kEntryNode);
    m_pField = CreateReferrerField(36, {231, 186, 147, 255}, {169, 99, 43, 255});
    if (Node* box = FindPart(entry, kFieldBox)) PutAt(box, m_pField.get(), MiddleOf(*box));
    OnClick(entry, "Button_ok", WithClick([this] { onBtnConfirm(); }));
    AddCaptionFrame(FindPart<ui::Widget>(entry, "Button_ok"), "XK_btn_lv_vk.png");
}

void VK_QvInviteACTLayer::ShowReferrer() {
    constexpr const char* kAvatar = "pReferrerHead";
    const int referrer = User().iSpreaderID;
    Node* node = ShowOnly(Panel(kReferrerTab), kReferrerNode);
    SetText(FindPart(node, "Image_52"), "Text_65", std::to_string(referrer));
    const Node* place = FindPart(node, "Node_head");
    // The id is already written by now. Without a place for the picture there is no point in
    // asking the server.
    if (!place) return;

    SearchUserInfoRes found;
    const bool isFound = Logic().SendSearchUserInfoReq(referrer, found).Ok();
    if (isFound) GameSceneBase::CloseMsgBox();
    RaVuzo_DedeViri* avatar = RaVuzo_DedeViri::create();
    // A failed search still gives a picture, made from the id alone with sex 0 and frame 0.
    avatar->initUserIcon(referrer, {}, isFound ? found.iSex : 0, {90, 90}, -1, 10, {},
                         isFound ? FrameInUse() : 0);
    avatar->setName(kAvatar);
    // Each visit to the tab comes through here, so the former picture has to go or they would pile
    // up.
    place->getParent()->removeChildByName(kAvatar);
    PutAt(place->getParent(), avatar, place->getPosition());
}

void VK_QvInviteACTLayer::ShowNewPlayerTips() {
    constexpr int kWhoInvitedYouText = 441;
    const Node* box = FindPart(FindPart(Panel(kReferrerTab), kEntryNode), kFieldBox);
    if (!box || User().iInviteTabState != 0) return;
    // The tip lies in m_pTopLayer, which the touch listener from onEnter empties at the next
    // touch.
    TipOnce("show_invite_act_tips", m_pTopLayer,
            {.name = "pNewPlayerTips",
             .text = LobbyText(kWhoInvitedYouText),
             .look = {.fontSize = 28, .color = {174, 252, 255}, .arrow = 300, .maxWidth = 600},
             .place = PlaceIn(m_pTopLayer, box) - Vec2{0, 30},
             .seconds = 0});
}

void VK_QvInviteACTLayer::onBtnConfirm() {
    // Without a valid id ReadReferrerId gives nothing, and no request is sent.
    if (const std::optional<int> referrer = ReadReferrerId(this, m_pField->getString()))
        WriteReferrer(this, *referrer, [this](int coins) { ShowReferrerAward(this, coins, this); });
}

void VK_QvInviteACTLayer::CallBackGetAward(int type, int64_t amount) {
    m_pHost.Call(&IGameBaseCallBack::CallBackGetAward, type, amount);
    // Opening the tab again swaps the entry form for the referrer's, provided that iSpreaderID is
    // set by now.
    onBtnTab(kReferrerTab);
}
