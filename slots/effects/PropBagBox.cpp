/*
 * Reads how a win and the bag of props stand, then plays a skeleton box that presents them.
 * PropBagShare::Read picks a mode, and the box takes its animations, amounts and texts from that
 * share, which stays the same while the box lives. onEnter builds the skeleton first, since the
 * label and the panel hang on its slots, and then starts the count. The end of the count or the
 * button leads to MoenyReduceEndEvent, which sends the box off, calls onLeave at once and
 * onArrival later.
 */
#include "slots/effects/PropBagBox.h"

#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "common/MoneyText.h"
#include "common/PropId.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "lobby/logic/models/JbdjModel.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr const char* kBagSkeleton = "eff_spine_Slot_bag_djdl";
constexpr const char* kBagFont = "WY_tybj_font.fnt";
constexpr Color3B kBagTextColor{249, 225, 174};
constexpr int kBagNoteText = 30, kBagWorthText = 31, kBagBubbleText = 34;

const std::string& BagLine(int number) { return VK_QvActivityTTFText::g_szActivityText[number]; }

}  // namespace

// Without an open bag the mode stays kNoBag and the coins 0. With one, a win of 0 gives kOnlyBag
// whatever the bag holds, a win of 500 with 200 coins gives kWinAndBag, and a win of 500 with no
// coins gives kNoBag.
PropBagShare PropBagShare::Read(int64_t win) {
    PropBagShare share{.win = win};
    if (!Logic()->m_bJbdjOpen) return share;
    JbdjModel* bag = JbdjModel::getInstance();
    share.coins = bag->GetMoney(0);
    share.props = bag->GetPropInfoById(kPropCoinBox).llNum;
    share.mode = win == 0 ? kOnlyBag : share.coins >= 1 ? kWinAndBag : kNoBag;
    return share;
}

void PropBagShare::LogUse() const {
    if (!Logic()->m_bJbdjOpen) return;
    GameLogicLayer::shareGameLogicLayer()->RecordGameStateNew(
        kUseSlotBag, kShowsDrops, Player().m_iGameID, static_cast<int>(Player().m_lMoney),
        static_cast<int>(Total()), AsBytes(std::string_view("1")), AsBytes(std::to_string(props)));
}

int64_t PropBagShare::Total() const { return AddAmount(win, coins); }

void PropBagBox::onEnter() {
    constexpr float kOpening = 0.4f, kFalling = 1;
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_award.plist", "comm_msg_box_res.plist", "VK_lobby_ui.plist"});
    Open();
    CreateChaCao();
    m_pMoneyLabel =
        AttachToSlot(m_pBoxAni.get(), "jine", CreateDigits(m_style.font, "", {.scale = m_style.scale}));
    m_pMoneyLabel->setName("BagAmount");
    // The label stays empty while the box opens. With a win of 500 and 200 coins the count then
    // runs from 700 down to 500 within a second.
    RunLater(this, kOpening, [this] {
        m_count = {m_share.Total(), m_share.win, kFalling};
        scheduleUpdate();
    });
}

// Chooses by the mode and adds the ending of upright screens: for kOnlyBag, "wyjb_cx" becomes
// "wyjb_cx_shu" there. In kNoBag the name is empty.
std::string PropBagBox::Animation(const char* onlyBag, const char* winAndBag) const {
    if (m_share.mode == PropBagShare::kNoBag) return {};
    return std::string(m_share.mode == PropBagShare::kOnlyBag ? onlyBag : winAndBag) +
           (m_style.upright ? "_shu" : "");
}

void PropBagBox::Open() {
    constexpr float kGlowSeconds = 2.33f;
    const bool hasWin = m_share.mode == PropBagShare::kWinAndBag;
    std::string opening = hasWin ? m_style.openWinAndBag : m_style.openOnlyBag;
    // A name from the style is used as it stands, without "_shu" added. The usual one steps in if
    // the style names none, and kNoBag drops even the style's name.
    if (opening.empty() || m_share.mode == PropBagShare::kNoBag) opening = Animation("wyjb_cx", "yjb_cx_d");
    m_pBoxAni = AddSkeleton(this, kBagSkeleton, {opening, Animation("wjb_loop", "yjb_loop")});
    if (!hasWin) return;
    // Only kWinAndBag gets this far, so the empty first name is never chosen. This second skeleton
    // lies above the box and goes by itself after its time, while the box stays.
    RemoveAfter(AddSkeleton(this, kBagSkeleton, {Animation("", "yjb_cx_u")}, {}, 1), kGlowSeconds);
    const std::string win = ComMethod::GetMonyString(m_share.win, kGrouped);
    AttachToSlot(m_pBoxAni.get(), "jinbi_shuzi", CreateDigits(kBagFont, win, {.scale = m_style.winScale}));
}

// --- the panel

void PropBagBox::CreateChaCao() {
    Sprite* panel = CreateSlotPicture("VK_tybj_bg.png");
    AddSlotPicture(panel, "VK_tybj_bt.png", {MiddleOf(*panel).x, 81});
    ui::Button* button =
        CreateButton(kGreenButton, "BagClose", [this](Ref* sender) { onBtnJbdjClose(sender); },
                     {.caption = VK_QvGameBtnText::g_szGameBtnText[kCaptionOk], .zoom = 0});

    // The names are slots of the box's skeleton, so m_pBoxAni must exist by now. Hanging there,
    // the parts go along when the box flies off.
    const std::pair<const char*, Node*> parts[] = {
        {"tips", CreateBubble()},
        {"bt", panel},
        {"bx_shuzi", CreateDigits(kBagFont, std::to_string(m_share.props))},
        {"anniu", button},
        {"xiazi", CreateStrip()},
        {"tishi", CreateText(BagLine(kBagNoteText), {m_style.noteFont, {255, 232, 131}})},
    };
    for (const auto& [slot, node] : parts) AttachToSlot(m_pBoxAni.get(), slot, node);
}

Node* PropBagBox::CreateBubble() const {
    Node* bubble = CreateSlotStretched("VK_ty_bubble.png", {320, 120}, {15, 15, 16, 16});
    Sprite* arrow = CreateSlotPicture("VK_ty_bubble_jt.png");
    // The arrow is a child of the bubble, so its place is in the bubble's own coordinates and
    // turns with it. That's why the upright case needs another place, and no turn of its own.
    if (m_style.upright) {
        bubble->setRotation(-90);
        arrow->setPosition(137, 1);
    } else {
        arrow->setRotation(90);
        arrow->setPosition(-2, 50);
    }
    bubble->addChild(arrow);
    AddText(bubble, BagLine(kBagBubbleText) + "\n" + BagLine(kBagBubbleText + 1),
            {m_style.bubbleFont, kBagTextColor}, {160, 60})
        ->setDimensions(300, 0);
    return bubble;
}

Node* PropBagBox::CreateStrip() const {
    Node* strip = Node::create();
    AddSlotStretched(strip, "VK_tybj_tips.png", {773, m_style.stripHeight}, {}, {66, 15, 2, 2});
    const std::string worth =
        FormatText(BagLine(kBagWorthText), ComMethod::GetMonyString(m_share.coins, kWhole));
    AddText(strip, worth, {m_style.stripFont, kBagTextColor}, {});
    return strip;
}

// --- the amount falls, and the box goes

void PropBagBox::ShowAmount(int64_t amount) {
    // The label is held weakly and may be gone. The width changes with the digits, so the scale is
    // fitted again after each new text.
    if (!m_pMoneyLabel) return;
    m_pMoneyLabel->setString(ComMethod::GetMonyString(amount, kGrouped));
    ComMethod::SetLabelScaleByMaxWidth(m_pMoneyLabel.get(), m_style.maxWidth, 0, m_style.scale);
}

void PropBagBox::update(float seconds) {
    constexpr float kStay = 2.5f;
    const bool hasArrived = m_count.Step(seconds);
    ShowAmount(m_count.Shown());
    // The amount is shown before this test, so the last step still puts the final amount on the
    // label. Stopping the updates then keeps the wait from being scheduled anew with each frame.
    if (!hasArrived) return;
    unscheduleUpdate();
    scheduleOnce(&PropBagBox::MoenyReduceEndEvent, kStay);
}

void PropBagBox::MoenyReduceEndEvent(float) {
    constexpr float kMoving = 0.3f, kFlight = 1.13f;
    // Both the button and the end of the count lead here, possibly one after the other. The flag
    // lets only the first through, so the box moves once and onLeave and onArrival come once.
    if (std::exchange(m_iReduceEnd, true)) return;
    const float halfWidth = Director::getInstance()->getWinSize().width / 2;
    // The way depends on half the window's width: at a width of 1280 a wide screen gives 640 - 646
    // = -6, a small move to the left. A way in the style replaces it.
    const Vec2 way = m_style.upright ? Vec2(halfWidth - 371, GameSceneBase::m_ptBOffset.y > 0 ? 91 : 0)
                                     : Vec2(halfWidth - 646, 0);
    PlayMotion(m_pBoxAni.get(), {Animation("wyjb_xs", "yjb_xs")});
    m_pBoxAni->runAction(MoveBy::create(kMoving, m_style.way.value_or(way)));
    // The move takes 0.3 seconds, but the arrival is told after 1.13. The owner must keep the box
    // until then, as a node's scheduled calls end when it's removed.
    scheduleOnce(&PropBagBox::BaoXiangFlyEnd, kFlight);
    onLeave();
}

}  // namespace SLOTCOMMON_NS
