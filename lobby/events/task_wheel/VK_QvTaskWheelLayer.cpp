#include "lobby/events/task_wheel/VK_QvTaskWheelLayer.h"

#include "app/BaseGlobal.h"
#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/events/task_wheel/TaskWheelPrizes.h"
#include "lobby/events/task_wheel/VK_TaskWheelInputIDLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/RunningLobby.h"

namespace {

Node* CreateItemNode(int propId, int64_t count) {
    Node* item = Node::create();
    item->setCascadeOpacityEnabled(true);
    const WheelPrize* prize = FindWheelPrize(propId);
    item->addChild(prize ? CreateFrame(prize->icon, 0.8f) : CreateFrame("XK_icon_unknown.png"));
    AddDigits(item, "VK_testspin_wheel_icon_num.fnt", Amount(count, kShort), {0, -37});
    return item;
}

// It covers one segment, and stands on the middle of the wheel.
Sprite* AddWedge(Node* wheel, const char* frame, int segment, const Vec2& foot, int z) {
    Sprite* wedge = AddFrame(wheel, frame, foot, {.z = z, .anchor = {0.5f, 0}});
    wedge->setRotation(60 * static_cast<float>(segment));
    return wedge;
}

void ShowBindAward(Node* tip, int coins) {
    constexpr float kHeight = 46, kMargin = 10;
    if (!tip) return;
    tip->setVisible(coins >= 1);
    SetText(tip, "Text_10", Amount(coins, kShort));
    Node *icon = FindPart(tip, "Icon_Coin"), *amount = FindPart(tip, "Text_10");
    if (!icon || !amount) return;
    const float width = icon->getBoundingBox().size.width + amount->getBoundingBox().size.width + kMargin;
    tip->setContentSize({width, kHeight});
    ComMethod::BePlacedInTheMidNew({width / 2, 22}, icon, amount);
    if (Node* arrow = FindPart(tip, "Image_5")) arrow->setPosition(width / 2, -2);
}

}  // namespace

VK_QvTaskWheelLayer::VK_QvTaskWheelLayer(IGameBaseCallBack* host) : m_pCallBack(host) {
    setName("VK_QvTaskWheelLayer");
}

void VK_QvTaskWheelLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_rwzp_ui.plist", "VK_lobby_rwzp_word.plist", "VK_lobby_kuang_commmon.plist",
                     "comm_msg_box_res.plist", "VK_kefu_res.plist", "VK_lobby_award.plist",
                     "VK_lobby_tittle_word.plist"});
    AddModalMask(this);
    m_pMainNode = AddScene(this, "csd/VornHall_TaskWheel_MainNode.csb");
    AddSpecialPrize();
    SetText(m_pMainNode, "Text_end_time",
            BaseGlobal::TimeToString(Model().m_iEndTime, ComMethod::kDayAndMinute));
    ConnectCross(m_pMainNode, [this] { onBtnClose(); });
    AddReferrerEntry();
    for (size_t row = 0; row < m_pTaskBtnNode.size(); ++row) AddTaskRow(row);
    AddWheel();
    AddSpinButton();
    m_pWheelBgAni = AddSkeleton(m_pWheel->getParent(), kSkeleton, {"wheel_bg_appear", "wheel_bg"},
                                m_pWheel->getPosition(), 20);

    m_pMainNode->setScale(0.3f);
    m_pMainNode->runAction(EaseSineInOut::create(ScaleThrough({{0.3f, 1.05f}, {0.2f, 0.98f}, {0.2f, 1}})));
    Logic().setWebMsgInterface(this);
}

void VK_QvTaskWheelLayer::onExit() {
    Logic().RemoveWebMsgInterface(this);
    PZGameLayer::onExit();
}

void VK_QvTaskWheelLayer::AddSpecialPrize() {
    Node* top = FindPart(m_pMainNode, "Node_Top_Ani");
    const WheelPrize* prize = FindWheelPrize(Model().m_iSpecialPropID);
    if (!top || !prize) return;
    top->addChild(CreateSkeleton(kSkeleton, {{}, "award_glow"}), -1, "pSpineAniIconDi");
    AddFrame(top, prize->icon, {}, {.scale = 0.6f});
}

void VK_QvTaskWheelLayer::AddReferrerEntry() {
    Node* entry = FindPart(m_pMainNode, "Node_LinkBtn");
    if (!entry) return;
    if (User().iSpreaderID > 0 || User().iInviteTabState != 0) return entry->setVisible(false);
    ShowBindAward(FindPart(entry, "Image_Tip"), Model().m_iBindAward);
    entry->addChild(CreateButton(kYellowButton, "pBtnLink", [this] { OnBtnLink(); },
                                 {.caption = ButtonText(kEnterCaption), .scale = 0.5f}));
}

// --- the wheel

void VK_QvTaskWheelLayer::AddWheel() {
    m_pWheel = FindPart(m_pMainNode, "Node_WheelNode");
    if (!m_pWheel) m_pWheel = AddGroup(m_pMainNode);
    m_pWheel->removeAllChildren();
    for (int i = 0; i < kSegments; ++i) {
        const OneTaskWheelItemDef& item = Model().m_WheelInfo[i];
        PutAt(m_pWheel.get(), CreateItemNode(item.iPropID, ToInt64(item.szPropNum)), kPrizePlaces[i])
            ->setTag(i);
        m_pMask[i] = AddWedge(m_pWheel, "VK_testspin_wheel_mask.png", i, {}, 9);
        m_pMask[i]->setName(FormatText("pMaskNode%d", i));
        m_pLight[i] = AddWedge(m_pWheel, "VK_testspin_wheel_choose.png", i, {0, -3}, 5);
        m_pLight[i]->setName("pSprLight");
        m_pLight[i]->setTag(100 + i);
    }
    DarkenLights();
    RrfreshWheelMask();
}

void VK_QvTaskWheelLayer::RrfreshWheelMask() {
    for (int i = 0; i < kSegments; ++i) m_pMask[i]->setVisible(Model().m_WheelInfo[i].iGetFlag > 0);
}

void VK_QvTaskWheelLayer::AddSpinButton() {
    constexpr const char* kDigitsFont = "VK_testspin_wheel_btn_spin_num.fnt";
    ExSkeletonAnimation* skeleton =
        AddSkeleton(m_pWheel->getParent(), kSkeleton, {{}, "btn_idle"}, m_pWheel->getPosition(), 15);
    m_pSpinAni = skeleton;
    Node* face = AttachToSlot(skeleton, "btn_text", Node::create());
    m_pSpinNum = AddDigits(face, kDigitsFont, {}, {-5, 23});
    m_pSpinNum->setName("pSpinNum");
    AddDigits(face, kDigitsFont, "/", {-2, -22});
    m_pBtnSpin =
        PutAt(face, CreateButton("VK_testspin_wheel_btn_spin.png", "pBtnSpin", [this] { OnBtnSpin(); }));
    m_pBtnSpin->setOpacity(0);
    RefreshBtnContent();
}

void VK_QvTaskWheelLayer::RefreshBtnContent() {
    m_pBtnSpin->setTouchEnabled(Model().m_iSpinNum > 0);
    m_pSpinNum->setString(std::to_string(Model().m_iSpinNum));
}

// --- buttons

void VK_QvTaskWheelLayer::OnBtnLink() {
    if (m_bBusy) return;
    PlayClick();
    addChild(make<VK_TaskWheelInputIDLayer>(this), 100, "pTaskWheelInputIDLayer");
}

// Another message may have taken the place of the one that tells of the silence and leads out.
void VK_QvTaskWheelLayer::onBtnClose() {
    if (m_bBusy && !m_hasTimedOut) return;
    PlayClick();
    Close();
}

void VK_QvTaskWheelLayer::Close() {
    const RefPtr<Node> keep = this;
    Model().CheckCanGetReward();
    RunLobbyAction(kActionNext);
    removeFromParent();
}
