/*
 * Lets the player type the code of his inviter and shows what entering it brings. onBtnConfirm
 * reads the id and sends it; on success the award is shown over the owner's window, and
 * CallBackGetAward then passes it to the host and removes this layer.
 */
#include "lobby/gifts/referral/QvInviteCodeLayer.h"

#include "common/MoneyText.h"
#include "common/labels/MyRichText.h"
#include "common/pieces/Pieces.h"
#include "lobby/gifts/referrer/Invitations.h"
#include "lobby/gifts/referrer/WriteReferrer.h"
#include "lobby/logic/Shorthands.h"

static void AddCodeAward(Node* panel, const Vec2& middle) {
    constexpr int kCodeGivesText = 381;
    MyRichText* line = MyRichText::create();
    line->myInit({{.text = LobbyText(kCodeGivesText), .color = {121, 203, 255}, .fontSize = 20},
                  {.text = Amount(VK_LogicLayer::m_LobbyInfo.iInviteSwitch, kShort),
                   .color = {255, 218, 89},
                   .fontSize = 20},
                  {.image = "VK_icon_jb.png"}},
                 500);
    // Moves the line left by half its drawn width to centre it; a width of 200 shifts it by 100.
    PutAt(panel, line, middle - Vec2{line->getRenderWidth() / 2, 0});
}

void QvInviteCodeLayer::onEnter() {
    const Color4B letters = {150, 192, 217, 255};
    PZGameLayer::onEnter();
    Node* panel = AddPanel("csd/LobbySpreaderInviteCodeNode.csb", 200);
    if (!panel) return;
    m_pField = CreateReferrerField(24, letters, letters);
    // The picture from the scene only tells where the field goes.
    if (const Node* box = FindPart(panel, "Image_11"))
        PutAt(box->getParent(), m_pField.get(), box->getPosition());
    OnClick(panel, "Button_5", WithClick([this] { onBtnConfirm(); }));
    AddCaptionFrame(FindPart<ui::Widget>(panel, "Button_5"), "XK_btn_lv_bc.png");
    if (const Node* place = FindPart(panel, "Node_1_0"))
        AddCodeAward(place->getParent(), place->getPosition());
    GrowFrom(panel, 0.75f);
}

void QvInviteCodeLayer::onBtnConfirm() {
    const std::optional<int> referrer = ReadReferrerId(this, m_pField->getString());
    // Without a valid id nothing is sent, and the prompt stays open for another try.
    if (!referrer) return;
    WriteReferrer(this, *referrer, [this](int coins) {
        ShowReferrerAward(m_pOwner, coins, this);
        // The prompt is hidden, not removed, because it is still the listener for the award;
        // CallBackGetAward removes it.
        m_pRoot->setVisible(false);
        m_pMask->setVisible(false);
        m_pOwner->RefreshRule3();
    });
}

void QvInviteCodeLayer::CallBackGetAward(int type, int64_t amount) {
    m_pHost.Call(&IGameBaseCallBack::CallBackGetAward, type, amount);
    RemoveSoon(this);
}
