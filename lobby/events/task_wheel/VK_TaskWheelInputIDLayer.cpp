#include "lobby/events/task_wheel/VK_TaskWheelInputIDLayer.h"

#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/MoneyText.h"
#include "common/award/AwardKind.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/events/task_wheel/VK_QvTaskWheelLayer.h"
#include "lobby/gifts/referrer/WriteReferrer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/TextFields.h"
#include "lobby/main/UsageLog.h"

namespace {

bool OnTextInsertText(Ref*, const std::string& added) {
    return added.find_first_not_of("0123456789 ") == std::string::npos;  // a pasted id has spaces around it
}

}  // namespace

void VK_TaskWheelInputIDLayer::onEnter() {
    PZGameLayer::onEnter();
    LogLobbyUse(kUseTaskWheel, VK_QvTaskWheelLayer::kAsksForReferrer);
    AddModalMask(this, 0);
    Node* root = AddScene(this, "csd/VornHall_TaskWheel_InputIDNode.csb");
    root->setName("pBindRootNode");
    ConnectCross(root, WithClick([this] { removeFromParent(); }));
    if (Node* box = FindPart(root, "Image_InputBg_1")) AddField(box);
    PutInto(root, "Node_BtnPos",
            CreateButton(kGreenButton, "pBtnEnterId", WithClick([this] { OnBtnLink(); }),
                         {.caption = ButtonText(VK_QvTaskWheelLayer::kEnterCaption)}));

    const int coins = VK_QvTaskWheelModel::getInstance()->m_iBindAward;
    SetShown(root, "Node_addMoney", coins >= 1);
    SetText(FindPart(root, "Node_addMoney"), "Text_d_2", Amount(coins, kShort));
}

void VK_TaskWheelInputIDLayer::AddField(Node* box) {
    constexpr int kHintText = 150;
    const FieldLook look = {.area = {470, 48},
                            .fontSize = 32,
                            .hintColor = {175, 47, 80, 255},
                            .textColor = {215, 107, 108, 255}};
    m_pTextField = PutAt(box, CreateTextField(g_szBaseText[kHintText], look), MiddleOf(*box));
    m_pTextField->setName("pIdField");
    m_pTextField->setInsertFilter(OnTextInsertText);
}

void VK_TaskWheelInputIDLayer::OnBtnLink() {
    const std::optional<int> referrer =
        m_pTextField ? ReadReferrerId(this, m_pTextField->getString()) : std::nullopt;
    if (!referrer) return;
    LogLobbyUse(kUseTaskWheel, VK_QvTaskWheelLayer::kNamesReferrer, 0, *referrer);
    WriteReferrer(this, *referrer, [this](int coins) { ShowSuccess(coins); });
}

void VK_TaskWheelInputIDLayer::ShowSuccess(int coins) {
    if (coins > 0) return ShowReferrerAward(this, coins, this);
    Say(this, FormatText(LobbyText(kTextInvitedBy), User().iSpreaderID),
        [this] { CallBackGetAward(kAwardInvited, 0); });
}

void VK_TaskWheelInputIDLayer::CallBackGetAward(int kind, int64_t amount) {
    if (kind != kAwardInvited) return;
    m_pWheel.Call(&IGameBaseCallBack::CallBackGetAward, kind, amount);
    RemoveSoon(this);
}
