/*
 * Builds the frame around the reels, shows the jackpots for the present bet and runs the line of
 * text. onEnter makes the parts that the other methods use, and setBonusTipsToEffectMain the
 * bubble, which has to exist before setBonusValue wants to show it. A change of bet goes through
 * setBonusValue, which sets the open jackpots before it refreshes the plates, then shows the
 * bubble or an unlocking. Texts go through SetMessageTips, and update lets the first two take
 * turns while m_bAlternates is set.
 */
#include "slots/themes/cfzy/Cfzy_FrameUILayer.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "common/pieces/Skeletons.h"
#include "framework/FormatText.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

using namespace Cfzy;

namespace {

// From the Mini to the Grand.
constexpr struct {
    const char *file, *name;
    Vec2 plate;
    float titleX;
    Vec2 unlocking;
} kPlates[kJackpots] = {{"mini", "MINI", {935, 533}, 945, {-2, -17}},
                        {"minor", "MINOR", {705, 533}, 694, {0, -17}},
                        {"major", "MAJOR", {433, 533}, 436, {4, -18}},
                        {"grand", "GRAND", {161, 534}, 166, {-1, -17}}};

// The panel is shifted left by as much, so x = 548 in it lies at x = 0 of the layer.
constexpr float kPanelMiddle = 548;
constexpr Vec2 kMessagePlace{kPanelMiddle, 480};

// Places in the game's text table. After kFirstTipText they count on from 10, so kRespinsText is
// 15 and kBonusOverText 16; a name put in between shifts all that follow.
enum FrameText {
    kLeastBetText = 6,
    kFirstTipText = 10,
    kSecondTipText,
    kWinText,
    kFreeGamesText,
    kFreeGamesOverText,
    kRespinsText,
    kBonusOverText,
};

const std::string& TextOf(FrameText number) { return Slot_BaseText::g_szGameText[number]; }

}  // namespace

// --- its parts

void Cfzy_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("lanterns47_frame_u.plist");
    AddPlist("cfzy_frame_ui.plist");

    m_pDarkBar = LayerColor::create({0, 0, 0, 150}, 950, 10);
    m_pDarkBar->setPosition(-479, -285);
    addChild(m_pDarkBar.get());
    for (size_t i = 0; i < m_pSeparators.size(); ++i)
        m_pSeparators[i] = AddSlotPicture(this, "cfzy_main_kuang_gan.png", {-292 + kColumnWidth * i, -50});

    Node* panel = Node::create();
    panel->setPosition(-kPanelMiddle, -285);
    addChild(panel);
    AddPlates(panel);
    AddBorder(panel);
    AddMessageLine(panel);

    SetUIState(kBaseBoard);
    SetMessageTips(kFirstTip);
    scheduleUpdate();
}

void Cfzy_FrameUILayer::AddPlates(Node* panel) {
    m_pPlates = make<JackpotPlates>();
    addChild(m_pPlates.get());
    // A jackpot that becomes locked gives up its unlocking animation and gets its title back.
    m_pPlates->onLock = [this](int jackpot, bool isLocked) {
        if (isLocked) EndUnlocking(jackpot);
    };
    for (int jackpot = 0; jackpot < kJackpots; ++jackpot) {
        const auto& look = kPlates[jackpot];
        AddSlotPicture(panel, FormatText("cfzy_icon_2_%s_di.png", look.file), look.plate);
        m_pTitles[jackpot] =
            AddSlotPicture(panel, FormatText("cfzy_jp_%s.png", look.file), {look.titleX, 546});
        Label* amount = Label::createWithBMFont("lanterns47_jbp_nf.fnt", "0");
        amount->setAdditionalKerning(-3);
        amount->setPosition(look.titleX, 522);
        panel->addChild(amount, 0, look.file);
        // isLocked ignores the bet it is given and reads m_iOpenJackpots, so that number must be
        // right before the plates ask. With 2 open, Mini and Minor are lit, Major and Grand dark.
        m_pPlates->AddLevel(
            {.label = amount,
             .valueOf = [jackpot](int bet) { return Cfzy_GameLogic::m_baseInfo.llJackpot[jackpot][bet]; },
             .isLocked = [this, jackpot](int) { return jackpot >= m_iOpenJackpots; },
             .darkened = {m_pTitles[jackpot]}});
    }
}

void Cfzy_FrameUILayer::AddBorder(Node* panel) {
    // Five columns of 194 make half a board 485 wide, so the marks stand 505 from the middle, at x
    // = 43 and 1053 of the panel.
    constexpr float kHalfBoard = kColumns * kColumnWidth / 2, kToWayMark = kHalfBoard + 20;
    const auto addHalves = [&](const char* picture, float gap, float y) {
        Node* halves = CreateSlotHalves(picture, -gap);
        halves->setPosition(kPanelMiddle, y);
        panel->addChild(halves);
    };
    addHalves("cfzy_main_kuang_2.png", kHalfBoard, 178);
    addHalves("cfzy_main_kuang.png", 0, 510);
    for (const float side : {-kToWayMark, kToWayMark})
        AddSlotPicture(panel, "cfzy_main_way.png", {kPanelMiddle + side, 234});
}

void Cfzy_FrameUILayer::AddMessageLine(Node* panel) {
    m_pMessage = Label::createWithSystemFont("3 SCATTER TRIGGERS FREE SPINS", "Arial", 20, {440, 0});
    m_pMessage->setAlignment(TextHAlignment::Center, TextVAlignment::Center);
    m_pMessage->setColor({255, 255, 159});
    panel->addChild(m_pMessage.get(), 0, "message");

    m_pRespins = Label::createWithBMFont("cfzy_free_num2.fnt", "0");
    m_pRespins->setPosition(430, kMessagePlace.y);
    panel->addChild(m_pRespins.get(), 0, "respins_left");
}

void Cfzy_FrameUILayer::SetUIState(BoardState board) {
    // The four separators stand at x = -292, -98, 96 and 290. The two inner ones would cut through
    // the giant block, so they go while the board has one.
    for (const int inner : {1, 2}) m_pSeparators[inner]->setVisible(!HasBlock(board));
    m_pDarkBar->setVisible(IsRespinBoard(board));
}

// --- the jackpots

void Cfzy_FrameUILayer::setBonusValue(int betIndex) {
    const CfzyBaseInfo& info = Cfzy_GameLogic::m_baseInfo;
    log("Cfzy least bets of the jackpots [%d,%d,%d,%d]", info.iLeastBet[kMini], info.iLeastBet[kMinor],
        info.iLeastBet[kMajor], info.iLeastBet[kGrand]);
    const int open = OpenJackpots(ScreenState::Logic()->getTotalPlayMoney(), info.iLeastBet);
    if (open > 0) m_iOpenJackpots = open;
    m_pPlates->SetPool(kGrand, info.llGrandPool);
    m_pPlates->ShowBet(betIndex);

    // As jackpots count from 0, the number of open ones is also the next one to open: with 2 open
    // the bubble names the Major. With all four open it is held at the Grand, and shows just if no
    // bubble came before.
    if (open < kJackpots || m_bFirstTips) setBonusTips(std::min(Jackpot(open), kGrand));
    // The highest open jackpot is noted even when nothing is played, and the animation runs only
    // if it differs from the one noted before. The note starts at -1, which no jackpot equals.
    if (open > 0 && std::exchange(m_iLastUnlocked, open - 1) != open - 1) ShowUnlocking(Jackpot(open - 1));
}

// The animation stands in for the title.
void Cfzy_FrameUILayer::ShowUnlocking(Jackpot jackpot) {
    constexpr int kInFront = 50;
    Slot_BaseSound::PlayEffectSound("EOF_unlock_jackpot");
    // Takes away an animation of this jackpot that still runs, before its pointer is overwritten.
    EndUnlocking(jackpot);
    // The animations are numbered the other way round: 0 is the Grand, 3 the Mini.
    const int animation = kGrand - jackpot;
    auto* unlocking =
        AddSkeleton(this, "eff_spine_cfzy_jackpot", {animation}, kPlates[jackpot].unlocking, kInFront);
    m_pUnlocking[jackpot] = unlocking;
    m_pTitles[jackpot]->setVisible(false);
    RunLater(unlocking, SecondsOf(unlocking, animation), [this, jackpot] { EndUnlocking(jackpot); });
}

// Also fine when no animation runs; then it just shows the title.
void Cfzy_FrameUILayer::EndUnlocking(int jackpot) {
    if (m_pUnlocking[jackpot]) m_pUnlocking[jackpot]->removeFromParent();
    m_pTitles[jackpot]->setVisible(true);
}

void Cfzy_FrameUILayer::setBonusTipsToEffectMain(Node* topBar) {
    m_pBubble = CreateSlotStretched("rivo_tips.png", {300, 74}, {70, 30, 10, 10});
    m_pBubble->setVisible(false);
    topBar->addChild(m_pBubble.get());
    m_pBubbleText = Label::createWithSystemFont("", "Arial", 18, {260, 0});
    m_pBubbleText->setColor({255, 236, 133});
    m_pBubbleText->setPosition(150, 32);
    m_pBubble->addChild(m_pBubbleText.get(), 0, "jackpot_tips");
}

void Cfzy_FrameUILayer::setBonusTips(Jackpot jackpot) {
    constexpr float kRoom = 50;
    constexpr Vec2 kFromTitle{102, -375};
    const std::string bet =
        BaseGlobal::GetMonyString(Cfzy_GameLogic::m_baseInfo.iLeastBet[jackpot], kGrouped);
    m_pBubbleText->setString(FormatText(TextOf(kLeastBetText), bet, kPlates[jackpot].name));
    // The label is used again and again, so it starts from 18 each time and shrinks to 16 only if
    // the wrapped text is higher than 50.
    m_pBubbleText->setSystemFontSize(18);
    if (m_pBubbleText->getContentSize().height > kRoom) m_pBubbleText->setSystemFontSize(16);

    const Node& title = *m_pTitles[jackpot].get();
    // The title's place counts within the panel, so the panel's own is added. For the Mini that is
    // (945, 546) + (-548, -285) + (102, -375) = (499, -114).
    m_pBubble->setPosition(title.getParent()->getPosition() + title.getPosition() + kFromTitle);
    // Otherwise the hiding left from an earlier bubble would cut this one short.
    m_pBubble->stopAllActions();
    m_pBubble->setVisible(true);
    const float seconds = std::exchange(m_bFirstTips, false) ? 6 : 3;
    m_pBubble->runAction(Sequence::create(DelayTime::create(seconds), Hide::create()));
}

void Cfzy_FrameUILayer::setBonusGrand(int64_t pool) {
    // A pool that hasn't grown is set at once, along with the rest of the bet's display; a larger
    // one runs up from what is shown.
    if (m_pPlates->ShownPool(kGrand) >= pool) return setBonusValue(Local().m_iBetIndex);
    m_pPlates->RunPool(kGrand, pool);
}

void Cfzy_FrameUILayer::playCollectBonusEffect() {
    Slot_BaseSound::PlayEffectSound("game_whe_Partical");
    scheduleOnce(&Cfzy_FrameUILayer::stopCollectBonusEffect, 0);
}

void Cfzy_FrameUILayer::playEnterBonusEffect() {
    // Does now what playCollectBonusEffect left for the next frame, and unschedules that so it
    // isn't done twice.
    unschedule(&Cfzy_FrameUILayer::stopCollectBonusEffect);
    stopCollectBonusEffect(0);
}

void Cfzy_FrameUILayer::InitBonusGrand() {
    Cfzy_GameLogic::EmptyGrandPool();
    m_pPlates->SetPool(kGrand, 0);
}

// --- the line of text

void Cfzy_FrameUILayer::SetMessageTips(MessageTipsState state, int64_t amount, float delay) {
    constexpr int kAllRespins = 3;
    m_pRespins->setVisible(false);
    m_pMessage->setPosition(kMessagePlace);
    if (state == kOtherTip) state = m_bShowsFirstTip ? kSecondTip : kFirstTip;
    if (state != kSecondTip && state != kWinTip) m_bAlternates = state == kFirstTip;

    switch (state) {
        case kFirstTip: m_iTipFrames = 0; [[fallthrough]];
        case kSecondTip:
            m_bShowsFirstTip = state == kFirstTip;
            return ShowText(TextOf(m_bShowsFirstTip ? kFirstTipText : kSecondTipText), 18);
        case kFreeGamesTip: return ShowText(TextOf(kFreeGamesText), 18);
        // The amount waits in m_llWin, since a scheduled method is given nothing but the time.
        // Until then the old tips may go on alternating.
        case kWinTip: m_llWin = amount; return scheduleOnce(&Cfzy_FrameUILayer::SetWinMoney, delay);
        case kFreeGamesOverTip: return ShowText(TextOf(kFreeGamesOverText), 20);
        // With 3 left and an amount of 1 it shows 2.
        case kRespinsTip: return ShowRespins(Cfzy_GameLogic::m_baseInfo.iRespinLeft - amount);
        case kAllRespinsTip: return ShowRespins(kAllRespins);
        case kBonusOverTip: return ShowText(TextOf(kBonusOverText), 20);
        default: return;
    }
}

void Cfzy_FrameUILayer::SetWinMoney(float) {
    m_bAlternates = false;
    ShowText(FormatText(TextOf(kWinText), m_llWin), 20);
}

void Cfzy_FrameUILayer::ShowText(const std::string& text, float size) {
    m_pMessage->setSystemFontSize(size);
    SetMessage(text);
}

void Cfzy_FrameUILayer::ShowRespins(int64_t count) {
    m_pRespins->setString(std::to_string(count));
    m_pRespins->setVisible(true);
    m_pMessage->setPositionX(561);
    ShowText(TextOf(kRespinsText), 20);
}

void Cfzy_FrameUILayer::update(float) {
    constexpr int kFramesOfTip = 300;
    // Frames count only while the tips alternate. 300 of them are five seconds at 60 a second.
    if (!m_bAlternates || ++m_iTipFrames < kFramesOfTip) return;
    SetMessageTips(kOtherTip);
    // Needed for the second tip, as SetMessageTips resets the count just for the first.
    m_iTipFrames = 0;
}

}  // namespace SLOTCOMMON_NS
