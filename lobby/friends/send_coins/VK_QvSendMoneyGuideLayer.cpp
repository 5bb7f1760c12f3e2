#include "lobby/friends/send_coins/VK_QvSendMoneyGuideLayer.h"

#include "common/PointingHand.h"
#include "common/messages/VK_QvLobbyTipsNode.h"
#include "common/pictures/SpriteInverseOp.h"
#include "lobby/friends/SocialParts.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/hooks/SendCoinsHooks.h"

using enum SendCoinsHooks::GuideStep;

// A hole in the dark, and what is said about it. Texts are the lobby's, 0 for none.
struct VK_QvSendMoneyGuideLayer::Spot {
    Size size;
    Vec2 place;  // from the middle of the screen
    int tip = 0;
    TipsSide side = kArrowTop;
    int alignment = 0, arrow = 0, maxWidth = 800;
    int bottomText = 0;
};

void VK_QvSendMoneyGuideLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"comm_msg_box_res.plist", "comm_msg_box_word.plist"});
    setTouchMode(TouchMode::OneByOne);
    setSwallowsTouches(true);
    setTouchEnabled(true);
    m_iInGuideFlag = 1;
    ShowGuideByIndex(kAtButton);
}

void VK_QvSendMoneyGuideLayer::onExit() {
    m_iInGuideFlag = 0;
    PZGameLayer::onExit();
}

bool VK_QvSendMoneyGuideLayer::onTouchBegan(Touch*, Event*) {
    // Another message may have taken the place of the guide's.
    const bool showsMessage = m_iStep == kAtSent || m_iStep == kAtAdvice;
    if (m_iStep == kAtSearch || showsMessage) onBtnNextGuide();
    return true;
}

void VK_QvSendMoneyGuideLayer::ShowGuideByIndex(int step) {
    enum {
        kSearchText = 501,
        kReceiverText = 502,
        kAmountText = 503,
        kConfirmationText = 504,
        kTheyComeByMailText = 505,
        kMailButtonText = 506,
        kMailText = 507,
        kButtonText = 510,
    };
    constexpr int kWideBox = 2;
    static const std::map<int, Spot> kSpots = {
        {kAtButton, {{130, 100}, {}, kButtonText, kArrowTop, 0, 300, 400}},
        {kAtSearch, {{440, 100}, {74, 191}, kSearchText, kArrowTop, 4, 400, 800, kReceiverText}},
        {kAtReceiver, {{180, 100}, {322, 48}, kReceiverText, kArrowTop, 4, 220}},
        {kAtAmount, {{250, 100}, {0, -145}, kAmountText, kArrowTop, 0, 300}},
        {kAtConfirmation, {.size = {250, 100}, .place = {115, -98}, .bottomText = kConfirmationText}},
        {kAtMailButton, {{140, 100}, {-45, -310}, kMailButtonText, kArrowBottom, 0, 250}},
        {kAtMail, {{264, 100}, {340, -184}, kMailText, kArrowBottom, 0, 250}},
    };
    m_iStep = step;
    removeAllChildren();
    if (step != kAtButton) m_pCallBack.Call(&IGameBaseCallBack::CallBackLobbySendMoneyGuide, step);
    switch (step) {
        case kAtButton: {
            const Vec2 button = RunningLobby() ? RunningLobby()->GetSendMoneyBtnPos() : Vec2();
            return button == Vec2() ? onBtnClose() : ShowSpot(kSpots.at(step), button);
        }
        case kAtSent: return ShowMessage(0, kIsOnItsWayText);
        case kAtAdvice: return ShowMessage(kWideBox, kTheyComeByMailText);
        case kAtReward: return AddNextButton({250, 100}, ScreenMiddle() + Vec2(0, -200));
        case kAtEnd: return Finish();
        default: return ShowSpot(kSpots.at(step), ScreenMiddle() + kSpots.at(step).place);
    }
}

void VK_QvSendMoneyGuideLayer::ShowSpot(const Spot& spot, const Vec2& place) {
    Sprite* hole = Scale9Sprite::create("guideMask.png");
    hole->setContentSize(spot.size);
    hole->setPosition(place);
    const Size screen = Director::getInstance()->getWinSize();
    if (Node* veil = SpriteInverseOp::createWithStencilNodes(screen, {0, 0, 0, 128}, {hole}))
        PutAt(this, veil, {}, 1)->setAnchorPoint(kLowerLeft);

    const TipsLook look{24, {174, 252, 255}, spot.side, spot.alignment, spot.arrow, 0, spot.maxWidth};
    if (Node* tip = spot.tip ? VK_QvLobbyTipsNode::CreateTipsNode(LobbyText(spot.tip), look) : nullptr)
        PutAt(this, tip, place + Vec2(0, spot.side == kArrowTop ? -50 : 50), 3);
    if (spot.bottomText) AddText(this, LobbyText(spot.bottomText), {24}, ScreenMiddle() + Vec2(0, -313), 4);
    if (m_iStep != kAtSearch) AddNextButton(spot.size, place);
    if (m_iStep >= kAtSearch && m_iStep <= kAtConfirmation) AddHeader(5);
}

void VK_QvSendMoneyGuideLayer::ShowMessage(int boxId, int text) {
    constexpr int kAboveBox = 10002;
    GameSceneBase::ShowMsgBox(boxId, LobbyText(text), kMsgTell, this,
                              Calls(this, &VK_QvSendMoneyGuideLayer::onBtnNextGuide));
    if (const Node* box = FindPart(getChildByName("GameMsgBox"), "MsgBoxBg"))
        AddHand(ScreenMiddle() + Vec2(0, 76 - MiddleOf(*box).y), kAboveBox);
    AddHeader(kAboveBox + 1);
}

void VK_QvSendMoneyGuideLayer::AddNextButton(const Size& size, const Vec2& place) {
    PutAt(this,
          CreateEmptyButton(size, "BtnNextGuide", Calls(this, &VK_QvSendMoneyGuideLayer::onBtnNextGuide)),
          place, 3);
    AddHand(place, 10);
}

void VK_QvSendMoneyGuideLayer::AddHand(const Vec2& place, int z) {
    addChild(PointAt(Sprite::create("vorn_lb_shou.png"), place + Vec2(40, -50)), z, "SprHandle");
}

void VK_QvSendMoneyGuideLayer::AddHeader(int z) {
    constexpr int kThisIs = 554, kOnlyPractice = 555;
    PutAt(this,
          CreateRow({CreateText(LobbyText(kThisIs), {30}),
                     CreateText(LobbyText(kOnlyPractice), {30, {255, 218, 89}})}),
          ScreenMiddle() + Vec2(0, 317), z);
}

void VK_QvSendMoneyGuideLayer::Finish() {
    constexpr int kThisGuide = 2;
    Logic().SendGuideEventReq(kThisGuide, 0);
    SetFlag(UserFlag::kSendCoinsGuide, false);
    onBtnClose();
}

// The lobby's pop-ups go on.
void VK_QvSendMoneyGuideLayer::onBtnClose() {
    m_iInGuideFlag = 0;
    RunLobbyAction(kActionNext);
    removeFromParent();
}
