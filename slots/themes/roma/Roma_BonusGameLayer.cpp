/*
 * Builds the arena and runs the pick of a coin. onEnter lays out the fighters, coins, lives,
 * countdown and bottom bar, and opens a pick if lives remain. A click or the end of the countdown
 * leads to Pick, which locks the coins and has the main screen ask for the outcome. That comes
 * back through CallBackFanYingBi, and a turn that leaves lives ends in AwaitPick again. m_phase
 * keeps this order: a click counts only in kPicks, an outcome only in kAsks.
 */
#include "slots/themes/roma/Roma_BonusGameLayer.h"

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/roma/Roma_MainUILayer.h"

namespace SLOTCOMMON_NS {

// The layer's origin is the middle of the window, so this is the distance from it to the upper and
// the lower edge.
static float HalfWindowHeight() { return Director::getInstance()->getWinSize().height / 2; }

// With its caption, on a half of the arena's bar.
static Label* AddAmountBox(Node* bar, float x, const char* caption, const Vec2& captionPlace) {
    Node* box = AddSlotPicture(bar, "Romax_bg_bg_d.png", {x, 51.89f});
    AddSlotPicture(bar, caption, captionPlace);
    Label* amount = Label::createWithBMFont("gamemain_score_n.fnt", "");
    amount->setPosition(box->getContentSize().width / 2, box->getContentSize().height / 2);
    box->addChild(amount);
    return amount;
}

Roma_BonusGameLayer::Roma_BonusGameLayer(Roma_MainUILayer* screen, int lives, EnterType how)
    : m_pMainUI(screen), m_iLivesAtEntry(lives), m_iEnterType(how) {}

// --- the arena

void Roma_BonusGameLayer::onEnter() {
    PZGameLayer::onEnter();
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayBackGroundMusic("romax_bonusgame", true);
    // The sheets come first, because the pictures below are asked for by their names in them.
    for (const char* sheet : {"Roma_bonus_ui.plist", "Roma_word_ui.plist"}) AddPlist(sheet);
    AddModalMask(this, 0);
    AddSlotPicture(this, "RomaX_bonusgame_bg.jpg");
    CreateNvWuShenByType();
    AddCoins();
    AddSlotPicture(this, "Romax_xueliang.png", kHealthBar);
    AddSlotPicture(this, "Romax_bg_sz_x.png", {-477.65f, 222});
    m_pLivesDigit = Sprite::create();
    m_pLivesDigit->setPosition(-436.12f, 222);
    addChild(m_pLivesDigit.get());
    ShowLives(m_iLivesAtEntry);
    AddCountdown();
    m_pTurnWinLabel = Label::createWithBMFont("RomaX_js_font.fnt", "0");
    m_pTurnWinLabel->setScale(0.45f);
    m_pTurnWinLabel->setPosition(0, 160);
    m_pTurnWinLabel->setVisible(false);
    addChild(m_pTurnWinLabel.get(), 0, "turn win");
    AddBottomBar();
    // Without lives no pick opens, and m_phase keeps its initial kFights, so the coins do not
    // react.
    if (m_iLivesAtEntry >= 1) AwaitPick(10);
}

void Roma_BonusGameLayer::CreateNvWuShenByType() {
    m_pShiZi = AddSkeleton(this, kLionSkeleton, {.loop = "idle"}, kLion);
    // A resumed game leaves the first clip empty, so the warrior stands idle without making the
    // entrance again.
    m_pNvWuShen = AddSkeleton(this, kWarriorSkeleton,
                              {m_iEnterType == kNewGame ? "entrance" : Clip(), "idle"}, kWarrior);
}

// In a new game they wait for the warrior.
void Roma_BonusGameLayer::AddCoins() {
    for (int index = 0; index < kCoins; ++index) {
        ui::Button* coin = ui::Button::create("Romax_yingbi.png", {}, {}, ui::TextureResType::Plist);
        // The middle coin is at 0 and the others at -142 and 142.
        coin->setPosition(142.0f * (index - 1), kCoinUpY);
        coin->addClickEventListener([this, index](Ref*) { OnClickGet(index); });
        addChild(coin, 0, FormatText("ArenaCoin%d", index + 1));
        m_pYingbiBtn[index] = coin;
        if (m_iEnterType != kNewGame) continue;
        coin->setVisible(false);
        // These seconds are part of the ten that onEnter gives for the first pick; the countdown
        // does not wait for the coins.
        coin->runAction(Sequence::create(DelayTime::create(2.13f), Show::create()));
    }
}

void Roma_BonusGameLayer::AddCountdown() {
    m_pCountdown = Node::create();
    m_pCountdown->setPosition(0, HalfWindowHeight() - 78);
    m_pCountdown->setVisible(false);
    addChild(m_pCountdown.get());
    Node* plate = AddSlotPicture(m_pCountdown.get(), "RomaX_bonusgame_djsbtn1.png");
    plate->setScale(0.8f);
    AddSlotPicture(plate, "Romax_bg_out_z.png", {98.5f, 24.45f});
    m_pCountdownLabel = Label::createWithBMFont("romax_bg_font.fnt", "");
    m_pCountdownLabel->setScale(1.2f);
    m_pCountdown->addChild(m_pCountdownLabel.get(), 0, "countdown");
    // A node of their own lets all highlights be cleared in one call. Its order, 15, puts them
    // above the coins and the bottom bar.
    m_pHighlights = Node::create();
    addChild(m_pHighlights.get(), 15);
}

void Roma_BonusGameLayer::AddBottomBar() {
    const auto addHalf = [this](float x, const Vec2& anchor) {
        Node* half = AddSlotPicture(this, "Romax_bg_bg.png", {x, -HalfWindowHeight()});
        half->setAnchorPoint(anchor);
        half->setLocalZOrder(10);
        return half;
    };
    // Mirrored about its left edge, where the anchor is, so the picture reaches to the left from x
    // = 479.
    addHalf(479, {0, 0})->setScaleX(-1);
    Node* left = addHalf(0, {1, 0});
    AddAmountBox(left, 279.41f, "Romax_bg_bet.png", {280.28f, 87.75f})
        ->setString(ComMethod::GetMonyString(ScreenState::Logic()->getTotalPlayMoney(), kGrouped));
    m_pTotalWinLabel = AddAmountBox(left, 681.32f, "Romax_bg_wim.png", {682.19f, 86.41f});
    m_pTotalWinLabel->setName("arena total");
    // Before any turn the total comes from m_baseInfo. ShowTotal stores it too, which gives the
    // first count its start.
    ShowTotal(Roma_GameLogic::m_baseInfo.lBonusTotalWin,
              m_pTotalWinLabel->getParent()->getContentSize().width);
}

void Roma_BonusGameLayer::ShowLives(int lives) {
    // Each number is a picture, so a frame has to exist for every value passed: 3 needs
    // "Romax_bg_sz_3.png".
    ChangeSlotPicture(m_pLivesDigit.get(), FormatText("Romax_bg_sz_%d.png", lives));
    m_pLivesDigit->setName(FormatText("%d lives", lives));
}

// All changes of the total go through here, which keeps m_lShownTotal equal to the text. The scale
// is fitted last, since it depends on the new text.
void Roma_BonusGameLayer::ShowTotal(int64_t total, float width) {
    m_lShownTotal = total;
    m_pTotalWinLabel->setString(ComMethod::GetMonyString(total, kGrouped));
    ComMethod::SetLabelScaleByMaxWidth(m_pTotalWinLabel.get(), width);
}

// --- the pick

void Roma_BonusGameLayer::AwaitPick(int seconds) {
    // The phase is set before the coins are enabled, as OnClickGet refuses clicks in any other
    // phase.
    m_phase = kPicks;
    m_iCountdown = seconds;
    for (const auto& coin : m_pYingbiBtn) coin->setEnabled(true);
    schedule(&Roma_BonusGameLayer::CountDown, 1);
}

void Roma_BonusGameLayer::CountDown(float) {
    constexpr int kShownFrom = 5, kHighlight = 2;
    // Counts before it compares: from 10, the ticks to 9, 8, 7 and 6 show nothing, 5 to 1 show a
    // digit, and 0 picks.
    if (--m_iCountdown > kShownFrom) return;
    if (m_iCountdown == 0) {
        // The digit 1 stays for another half second while the pick is already under way. A click
        // hides the countdown at once.
        RunLater(this, 0.5f, [this] { HideCountdown(); });
        return Pick(Random::between(0, kCoins - 1));
    }
    // Last second's highlights go first; otherwise a new set would pile up on the coins with each
    // tick.
    m_pHighlights->removeAllChildren();
    for (const auto& coin : m_pYingbiBtn)
        AddSkeleton(m_pHighlights.get(), kCoinSkeleton, {kHighlight}, coin->getPosition() + Vec2(0, 6));
    m_pCountdown->setVisible(true);
    m_pCountdownLabel->setString(std::to_string(m_iCountdown));
    m_pCountdownLabel->setPosition(m_iCountdown == 4 ? -3 : 0, 15.5f);  // that digit leans to the right
    Slot_BaseSound::PlayEffectSound("romax_bonus_countdown");
}

void Roma_BonusGameLayer::HideCountdown() { m_pCountdown->setVisible(false); }

void Roma_BonusGameLayer::OnClickGet(int coin) {
    // Needed besides the disabled buttons, because this method is public and can be called without
    // a button.
    if (m_phase != kPicks) return;
    log("Roma_BonusGameLayer::OnClickGet");
    HideCountdown();
    Pick(coin);
}

void Roma_BonusGameLayer::Pick(int coin) {
    // Set before the request goes out, since CallBackFanYingBi turns away an outcome in any other
    // phase, however soon it comes.
    m_phase = kAsks;
    m_iChosenCoin = coin;
    // Left running, the countdown would reach 0 during the fight and pick a second time.
    unschedule(&Roma_BonusGameLayer::CountDown);
    m_pHighlights->removeAllChildren();
    for (const auto& each : m_pYingbiBtn) each->setEnabled(false);
    m_pMainUI->DelaySendToServer(0);
}

}  // namespace SLOTCOMMON_NS
