/*
 * Writes into the bottom bar what a line has won, and takes in the words that fly from the coins.
 * For a line, ShowOneLineWin asks DescribeLine for the stake and the prize, DescribeWin or
 * DescribeLine picks a sentence, and OneLineWinText fills it. The result stands in a node that is
 * replaced with the next line. For a coin, MoveBonusLabel flies a copy of its word down, and on
 * landing PlayBonusWinEffect plays the flash and sound and sets the total.
 */
#include "slots/themes/ynhs/Ynhs_BottomUILayer.h"

#include <algorithm>

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/themes/ynhs/YnhsArt.h"
#include "slots/themes/ynhs/Ynhs_GameLogic.h"
#include "slots/themes/ynhs/Ynhs_PosConf.h"

namespace SLOTCOMMON_NS {

using namespace Ynhs;
using namespace ScreenState;

void Ynhs_BottomUILayer::setSpinTips(int kind, const Slot_BasePrizeLine* line) {
    constexpr int kThemeText = 31;
    constexpr float kThemeTipSize = 24;  // smaller than the others
    // The base class writes the other kinds of tip; this one only handles the theme's own text.
    if (kind != kThemeTip) return Slot_BaseVerticalBottomUILayer::setSpinTips(kind, line);
    m_pSpinTipsNode->removeAllChildren();
    m_pSpinTipsNode->addChild(
        Label::createWithSystemFont(Slot_BaseText::g_szGameText[kThemeText], "Arial", kThemeTipSize), 0,
        "SpinTips");
}

// --- what a line has won

std::string Ynhs_BottomUILayer::OneLineWinText(LineText type, const LineAmounts& win) {
    const auto money = [](int64_t coins) { return BaseGlobal::GetMonyString(coins, kGrouped); };
    // The plain amount is the whole win before the wilds multiplied it. The multiple must not be 0
    // here; it is 1 by default, and DescribeWin keeps it at 1 or more.
    const std::string one = money(win.one), plain = money(win.all / win.multiple), all = money(win.all);
    switch (type) {
        case kWins: return FormatText("Wins %s", all);
        case kWinsTimes: return FormatText("Wins %s (x%d) = %s", one, win.times, all);
        case kWinsInAll: return FormatText("Wins %s = %s", one, all);
        case kLineTimes: return FormatText("Line %d Wins %s (x%d)", win.line, all, win.times);
        case kLine: return FormatText("Line %d Wins %s", win.line, all);
        case kWinsTimesMultiplied:
            return FormatText("Wins %s (x%d) = %s x %d", one, win.times, plain, win.multiple);
        case kWinsMultiplied: return FormatText("Wins %s = %s x %d", all, plain, win.multiple);
        case kLineMultiplied: return FormatText("Line %d Wins %s x %d", win.line, plain, win.multiple);
    }
    return {};
}

Ynhs_BottomUILayer::LineWin Ynhs_BottomUILayer::DescribeWin(const Slot_BasePrizeItem& item, int lineMode,
                                                            int64_t stake) {
    constexpr int kWays = 1, kLinesFromBothSides = 3;
    const int multiple = std::max(item.iWildMultiple, 1);
    // Say the stake is 100, the base prize 5, the prize 60 and the wild multiple 3. Then one is
    // 500, all is 6000 and times is 60 / 5 / 3 = 4, which the ways tell as 500 (x4) = 2000 x 3. A
    // base prize below 1 would spoil the division, so times is then 1.
    const LineAmounts win{.one = SlotProduct<int64_t>(stake, item.iBasePrize),
                          .all = SlotProduct<int64_t>(stake, item.iPrize),
                          .times = item.iBasePrize >= 1 ? item.iPrize / item.iBasePrize / multiple : 1,
                          .multiple = multiple,
                          .line = item.iLineIndex + 1};
    const bool isSeveral = win.times > 1;
    // An unknown line mode gives an empty text and no symbol.
    if (lineMode < kWays || lineMode > kLinesFromBothSides) return {};
    // Lines are told by their number and without a symbol. A wild multiple goes before the times,
    // so a line with both shows just the multiple.
    if (lineMode != kWays)
        return {OneLineWinText(multiple > 1 ? kLineMultiplied : isSeveral ? kLineTimes : kLine, win)};
    const LineText type = multiple > 1 ? (isSeveral ? kWinsTimesMultiplied : kWinsMultiplied)
                                       : (isSeveral ? kWinsTimes : kWins);
    return {OneLineWinText(type, win), item.iItemId, item.iLineType};
}

// The rules tell prizes for one coin of the bet. Scatters and plates come after the lines.
Ynhs_BottomUILayer::LineWin Ynhs_BottomUILayer::DescribeLine(int index) {
    const Slot_BasePrizeLine& line = Rule().getSlotPrizeLine()[index];
    const bool isScatter = line.iItemId == kScatterLine;
    // Scatters pay on the total bet, the others on the unit bet, both as they were for this
    // result.
    const int64_t stake =
        isScatter ? Logic()->getTotalBetByBetIndex(Local().m_iResultBetIndex) : Local().ResultUnitBet();
    const Slot_BasePrizeResult& result = Rule().getSlotPrizeResult();
    // The first iPrizeItemCount lines share their index with the prize items; what follows has no
    // item and is told from the line itself.
    if (index < result.iPrizeItemCount)
        return DescribeWin(result.stPrizeItem[index], Rule().m_iLineMode, stake);

    const LineAmounts win{.one = SlotProduct<int64_t>(stake, line.iBasePrize),
                          .all = SlotProduct<int64_t>(stake, line.iPrize)};
    if (isScatter) return {OneLineWinText(kWins, win), kScatter, line.iLineType};
    return {OneLineWinText(kWinsTimes, win), line.iLineType, index};
}

void Ynhs_BottomUILayer::ShowOneLineWin(int index) {
    constexpr float kSize = 24, kIconRoom = 22, kGap = 3;
    if (index < 0 || index + 1 >= std::ssize(Rule().getSlotPrizeLine())) return;
    // The former line goes first, or two texts would lie on top of each other.
    HideOneLineWin();
    m_pWinWord->setVisible(false);
    m_pOneLineNode = AddPart("one_line", Node::create());
    m_pOneLineNode->setPosition(-4, 187);
    const auto addText = [this](const std::string& text) {
        Label* label = Label::createWithSystemFont(text, "Arial", kSize);
        label->setColor({234, 81, 148});
        m_pOneLineNode->addChild(label);
        return label;
    };

    const LineWin win = DescribeLine(index);
    Label* text = addText(win.text);
    text->setName("line_win");
    // A line without a symbol gets an empty count, which takes no width.
    Label* count = addText(win.symbol >= 0 ? std::to_string(win.count) : "");
    SpriteFrame* symbol =
        SpriteFrameCache::getInstance()->findSpriteFrame(FormatText("ynhs_icon_%d.png", win.symbol));
    // The icon gets room only if its picture was found; otherwise the method ends once the texts
    // are placed.
    const float ofCount = count->getContentSize().width, ofIcon = symbol ? kIconRoom : 0;
    const float ofText = text->getContentSize().width;
    count->setPositionX(-(ofCount + ofIcon + ofText) / 2 - kGap);
    text->setPositionX((ofCount + ofIcon) / 2 + kGap);
    if (!symbol) return;
    Sprite* icon = Sprite::createWithSpriteFrame(symbol);
    // The longer side becomes 24: a picture of 120 by 96 is scaled by 0.2. The 1.0f keeps an empty
    // picture from dividing by zero.
    icon->setScale(kSize / std::max({icon->getContentSize().width, icon->getContentSize().height, 1.0f}));
    icon->setPositionX((ofCount - ofText) / 2 - kGap);
    m_pOneLineNode->addChild(icon);
}

void Ynhs_BottomUILayer::HideOneLineWin() {
    // The pointer is emptied before the node goes, so a second call does nothing.
    if (m_pOneLineNode) std::exchange(m_pOneLineNode, nullptr)->removeFromParent();
}

// --- the coins of the board

void Ynhs_BottomUILayer::MoveBonusLabel(int cell, int worth, int64_t coins, float delay,
                                        std::function<void()> done) {
    constexpr float kFirstRow = 522, kFlight = 0.3f, kEase = 2;
    Node* word = CreateBonusWord(worth);
    // A coin worth nothing sets no total and plays no sound, but the caller's chain must still go
    // on.
    if (!word) return done();
    // The word becomes a child of the bar, so the place of the reels is reckoned from the bar's
    // own position.
    const Vec2 reels = Ynhs_PosConf::g_ptRollerPos - getPosition();
    const float height = Director::getInstance()->getWinSize().height;
    word->setPosition(reels + Ynhs_PosConf::CellPlace(cell / kBoardRows, cell % kBoardRows, kFirstRow, 95));
    addChild(word, 1);
    // The word swells for 0.167 seconds and flies for 0.3, so `done` comes 0.467 seconds plus the
    // delay after the start. Until then the word is only hidden, not removed, because its own
    // actions carry the wait; if it were removed early, `done` would not come.
    word->runAction(Sequence::create(
        EaseIn::create(ScaleTo::create(0.167f, 1.5f), kEase),
        Spawn::create(EaseIn::create(ScaleTo::create(kFlight, 1), kEase),
                      MoveTo::create(kFlight, reels + Vec2(0, kFirstRow - height / 2 - 150))),
        CallFunc::create([=, this] { PlayBonusWinEffect(worth, coins); }), Hide::create(),
        DelayTime::create(delay), CallFunc::create(std::move(done)), RemoveSelf::create()));
}

void Ynhs_BottomUILayer::PlayBonusWinEffect(int worth, int64_t coins) {
    FlashSkeleton(this, "eff_spine_ynhs_dfb", "animation", {0, 152});
    // The order matters: the high numbers are tested from the top down, and kGrand before the
    // negative worths, which would otherwise take its sound. So 500 plays collect2 and 20 the
    // plain collect.
    Slot_BaseSound::PlayEffectSound(worth >= 1050     ? "ynhs_bonus_collect3"
                                    : worth >= 300    ? "ynhs_bonus_collect2"
                                    : worth == kGrand ? "ynhs_bonus_collect5"
                                    : worth < 0       ? "ynhs_bonus_collect4"
                                                      : "ynhs_bonus_collect");
    setSpinTips(kNoTip, nullptr);
    // Zero coins leave the total as it stands.
    if (coins > 0) setTotalWin(coins, 0.01f);
}

}  // namespace SLOTCOMMON_NS
