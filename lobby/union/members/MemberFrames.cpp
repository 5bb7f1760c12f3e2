// The dialogs of the members' page: expelling, a new name, a new notice, and leaving.
#include "common/BaseText.h"
#include "framework/Text.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/union/UnionPlayerRow.h"
#include "lobby/union/members/VK_QvUnionBaseLayer.h"

using namespace unions;

namespace {

constexpr const char *kKickFrame = "Frame_KickUser", *kNameFrame = "Frame_ChangeName",
                     *kNoticeFrame = "Frame_ChangeRemark";
enum Leaving { kQuit, kDismissal };

}  // namespace

void VK_QvUnionBaseLayer::onShowFrameKickConfirm(const UnionUserInfo& member) {
    enum { kExpelAndBlockText = 583, kExpelText = 584, kExpelQuestionText = 648 };
    Node* frame = OpenFrame(this, "csd/Lobby_Union_Frame_KickUser.csb", kKickFrame);
    WriteCaptions(frame,
                  {{"Text_1", kExpelQuestionText}, {"Text_7_0", kExpelAndBlockText}, {"Text_7", kExpelText}});
    Node* plate = PartOf(frame, "Image_UserBg");
    const float y = MiddleOf(*plate).y;
    AddPlayer(plate, member, {60, {60, y}, {33, 65}, {147, y}, {300, y}});
    const int userId = member.iUserID;
    Connect(frame, "Image_Btn_L", [this, userId] { NextFrameKickUser(userId, kExpelAndBlock); });
    Connect(frame, "Image_Btn_R", [this, userId] { NextFrameKickUser(userId, kExpel); });
}

void VK_QvUnionBaseLayer::NextFrameKickUser(int userId, Operation operation) {
    if (userId < 1) return;
    const auto expelled = [this] {
        removeChildByName(kKickFrame);
        RefreshViewList();
        SayDone(this);
    };
    Request(
        this, [=] { return Logic().SendOperateUnionMemberReq(userId, operation); }, expelled);
}

void VK_QvUnionBaseLayer::onBtnChangeName() {
    constexpr int kSameNameText = 340;
    LogInUnion(kOpensName);
    Node* frame = OpenFrame(this, "csd/Lobby_Union_Frame_ChangeName.csb", kNameFrame);
    WriteCaptions(frame, {{"Text_2", kPriceText}});
    const RefPtr<ui::TextField> field =
        AddField(frame, kEnterNameText, {.area = {500, 50}, .mostBytes = kMostNameBytes});
    field->setString(Union().base.szName.Text());
    const int64_t price = VK_LogicLayer::m_LobbyInfo.llUnionConf[3];
    WritePrice(frame, price);
    AddConfirmButton(frame, [this, field, price] {
        const std::string name = Trim(field->getString());
        if (name.empty()) return Say(this, LobbyText(kEnterNameText));
        if (name == Trim(Union().base.szName.Text())) return Say(this, LobbyText(kSameNameText));
        if (User().iMoney < price && !Logic().IsPaymentOpen(kWebOperateUnionSetInfo))
            return Say(this, g_szBaseText[kLineNeedsCoins]);
        NextFrameChangeName(name, price);
    });
}

void VK_QvUnionBaseLayer::NextFrameChangeName(const std::string& name, int64_t price) {
    const auto renamed = [this, price] {
        removeChildByName(kNameFrame);
        ShowNameAndNotice();
        Pay(price);
        SayDone(this);
    };
    Request(
        this, [name] { return Logic().SendOperateUnionSetInfoReq(VK_LogicLayer::kUnionName, 0, 0, name); },
        renamed,
        [this](const RequestResult& refusal) {
            if (refusal.isOpen) {
                removeChildByName(kNameFrame);
                ShowNameAndNotice();
            }
            return false;
        });
}

void VK_QvUnionBaseLayer::onBtnChangeRemark() {
    constexpr int kWriteNoticeText = 342;
    LogInUnion(kOpensNotice);
    Node* frame = OpenFrame(this, "csd/Lobby_Union_Frame_ChangeRemark.csb", kNoticeFrame);
    const RefPtr<ui::TextField> field = AddField(frame, kWriteNoticeText,
                                                 {.area = {563, 155},
                                                  .fontSize = 26,
                                                  .mostCharacters = 80,
                                                  .mostBytes = kMostNoticeBytes,
                                                  .wraps = true});
    field->setString(Union().base.szNotice.Text());
    AddConfirmButton(frame, [this, field] { NextFrameChangeRemark(field->getString()); });
}

void VK_QvUnionBaseLayer::NextFrameChangeRemark(const std::string& notice) {
    const auto changed = [this] {
        removeChildByName(kNoticeFrame);
        ShowNameAndNotice();
        SayDone(this);
    };
    Request(
        this,
        [notice] { return Logic().SendOperateUnionSetInfoReq(VK_LogicLayer::kUnionNotice, 0, 0, notice); },
        changed);
}

void VK_QvUnionBaseLayer::onBtnQuitUnion() {
    constexpr int kQuitQuestionText = 646;
    LogInUnion(kWantsToLeave, kQuit);
    AskToLeave("tittle_zi_out", {"Text_Out", kQuitQuestionText}, [this] { NextFrameQuiteUnionReq(); });
}

void VK_QvUnionBaseLayer::onBtnDismissUnion() {
    constexpr int kDismissQuestionText = 647;
    LogInUnion(kWantsToLeave, kDismissal);
    AskToLeave("tittle_zi_Jiesan", {"Text_JieSan", kDismissQuestionText},
               [this] { NextFrameDismissUnionReq(); });
}

void VK_QvUnionBaseLayer::AskToLeave(const char* title, const Caption& question, Handler confirm) {
    Node* frame = OpenFrame(this, "csd/Lobby_Union_Frame_QuitAndBreak.csb", "Frame_QuitAndBreak");
    PartOf(frame, title)->setVisible(true);
    WritePart(frame, question.part, LobbyText(question.text))->setVisible(true);
    AddConfirmButton(frame, std::move(confirm));
}

void VK_QvUnionBaseLayer::NextFrameQuiteUnionReq() {
    constexpr int kHasLeftText = 485;
    Request(
        this, [] { return Logic().SendUnionQuitAndDismissReq(kQuit); },
        [this] { SayAndClose(LobbyText(kHasLeftText)); },
        [this](const RequestResult& result) { return HandleLostMembership(result); });
}

void VK_QvUnionBaseLayer::NextFrameDismissUnionReq() {
    constexpr int kIsDismissedText = 486;
    Request(
        this, [] { return Logic().SendUnionQuitAndDismissReq(kDismissal); },
        [this] { SayAndClose(LobbyText(kIsDismissedText)); });
}
