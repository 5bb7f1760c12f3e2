// What a bottom bar says to the player, and what it points out.
#include <algorithm>

#include "app/BaseGlobal.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/animation/SpineCache.h"
#include "common/messages/VK_QvLobbyTipsNode.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

namespace {

// Lines of the slots' texts, and of the theme's.
enum { kWelcomeText = 12, kOtherWelcomeText = 13, kIdleText = 14, kLuckTexts = 15, kRuleText = 18 };
enum { kAllWinsText = 3, kWaysText = 4, kLineText = 5, kPaysText = 9, kThemeText = 31 };

constexpr float kRuleSeconds = 4;
constexpr const char* kBubble = "ruleTips";
constexpr const char* kTurboTitle = "tb_wz_djs3.png";

const char* UnLockSkeleton(int gameId) {
    if (gameId == kSlotVodo) return "slot_bettips_EFF_vodo";
    return VK_LogicLayer::IfVerticalSlotGame(gameId) ? "slot_bettipsV_EFF_universal"
                                                     : "slot_bettips_EFF_universal";
}

std::string Money(int64_t amount) { return BaseGlobal::GetMonyString(amount, kGrouped); }

constexpr TextLook kPrizeLook = {18, {165, 67, 39}};

}  // namespace

// --- in the middle of the bar

void Slot_BaseBottomUILayer::setSpinTips(int kind, const Slot_BasePrizeLine* line) {
    m_pSpinTipsNode->removeAllChildren();
    const TextTable& texts = Slot_BaseText::g_szSlotText;
    if (kind == kWelcomeTip) return AddTip(texts[kWelcomeText], true);
    if (kind == kThemeTip) return AddTip(Slot_BaseText::g_szGameText[kThemeText], false);
    if (kind == kPrizeLineTip && line && m_habits.hasPrizeLines) return AddPrizeLine(*line);
    if (m_pWinLabel->isVisible()) return;
    if (kind == kIdleTip) AddTip(texts[kIdleText], true);
    if (kind == kLuckTip) AddTip(texts[kLuckTexts + Random::between(0, 2)], false);
}

void Slot_BaseBottomUILayer::showSpinTips(int kind) {
    ShowWin(false);
    setSpinTips(kind, nullptr);
}

void Slot_BaseBottomUILayer::AddTip(const std::string& text, bool changes) {
    Label* tip = PutAt(m_pSpinTipsNode.get(), CreateText(text, {m_habits.tipSize}), {}, 0, kTip);
    if (!changes) return;
    tip->runAction(RepeatForever::create(Sequence::create(DelayTime::create(m_habits.tipSeconds),
                                                          CallFunc::create([this] { changeSpinTips(); }))));
}

void Slot_BaseBottomUILayer::changeSpinTips() {
    auto* tip = dynamic_cast<Label*>(m_pSpinTipsNode->getChildByName(kTip));
    if (!tip) return;
    tip->setString(Slot_BaseText::g_szSlotText[m_bOtherTip ? kOtherWelcomeText : kWelcomeText]);
    m_bOtherTip = !m_bOtherTip;
}

void Slot_BaseVerticalBottomUILayer::changeSpinTips() {
    constexpr float kUsualSize = 28;
    if (auto* tip = dynamic_cast<Label*>(m_pSpinTipsNode->getChildByName(kTip))) {
        TTFConfig font = tip->getTTFConfig();
        font.fontSize = kUsualSize;
        tip->setTTFConfig(font);
    }
    Slot_BaseBottomUILayer::changeSpinTips();
}

// "3 [symbol] pays 500". The line has what it pays for one coin of the bet.
void Slot_BaseBottomUILayer::AddPrizeLine(const Slot_BasePrizeLine& line) {
    Slot_BaseGameLogic* logic = Slot_BaseGameLogic::shareGameLogic();
    const TextTable& texts = Slot_BaseText::g_szGameText;
    const bool isScatter = line.iItemId == kScatterLine;
    std::vector<Node*> parts;
    if (line.iItemId == kAllWinsLine) {
        parts = {CreateText(FormatText(texts[kAllWinsText], Money(logic->GetLastResult().win)), kPrizeLook)};
    } else if (isScatter || line.iItemId > 1) {
        const Slot_BaseLocalInfo& local = Slot_BaseGameLogic::m_baseLocalInfo;
        const int64_t stake =
            isScatter ? logic->getTotalBetByBetIndex(local.m_iResultBetIndex) : local.ResultUnitBet();
        const std::string prize = Money(SlotProduct(stake, line.iPrize));
        const std::string way = Money(SlotProduct<int64_t>(stake, line.iBasePrize));
        const std::string symbol = FormatText("rivo_icon_%d_mini.png", std::max(line.iItemId, 0));
        parts = {CreateText(std::to_string(line.iLineType), kPrizeLook), CreateFrame(symbol),
                 CreateText(texts[kPaysText], kPrizeLook),
                 CreateText(line.iCount < 2 ? FormatText(texts[kLineText], prize)
                                            : FormatText(texts[kWaysText], way, line.iCount, prize),
                            kPrizeLook)};
    }
    constexpr float kGap = 10;
    const float gaps = kGap * static_cast<float>(std::max<size_t>(parts.size(), 1) - 1);
    ComMethod::BePlacedInTheMid(parts, {-gaps / 2, 62}, kGap);
    for (Node* part : parts) m_pSpinTipsNode->addChild(part);
}

void Slot_BaseBottomUILayer::SetTipsNode(Node* node) {
    if (node) m_pTipsNode = node;
}

// --- bubbles

void Slot_BaseBottomUILayer::showRuleTips(const Vec2& position, int side, int alignment) {
    const std::string key = FormatText("SlotRule_%d", Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID);
    UserDefault* settings = UserDefault::getInstance();
    if (settings->getIntegerForKey(key) > 0) return;
    settings->setIntegerForKey(key, 1);
    settings->flush();

    OnShowTipsTime(0);
    Node* bubble = VK_QvLobbyTipsNode::CreateTipsNode(
        Slot_BaseText::g_szSlotText[kRuleText],
        {.fontSize = 22, .color = {249, 225, 174}, .side = side, .alignment = alignment, .arrow = 40});
    if (!bubble) return;
    PutAt(this, bubble, position == Vec2{} ? Vec2{32, 0} : position, 0, kBubble);
    schedule(&Slot_BaseBottomUILayer::OnShowTipsTime, kRuleSeconds);
}

void Slot_BaseBottomUILayer::showBetUnLockTips(const Vec2& position) {
    OnShowTipsTime(0);
    const int game = Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID;
    Node* bubble = AddGroup(this, position == Vec2{} ? Vec2{32, 0} : position);
    bubble->setName(kBubble);
    if (game == kSlotMahjong || game == kSlotMahjong2) {  // where there is less room
        bubble->setScale(0.7f);
        bubble->setPosition(position + Vec2{-18, 0});
    }

    Sprite* plate = AddFrame(bubble, "Slot_limit_bg.png");
    AddFrame(plate, "Slot_limit_title.png", {171, 86});
    Sprite* word = AddFrame(plate, "Slot_limit_BET.png");
    const int64_t price = Slot_BaseGameLogic::shareGameLogic()->getTotalPlayMoneyByBetIndex(
        Slot_BaseGameLogic::m_baseLocalInfo.m_iUnLockBetIndex);
    Label* bet =
        AddDigits(plate, "game_limit_BET_n.fnt", BaseGlobal::GetMonyString(price), {}, {.kerning = -12});
    word->setPosition(171 - MiddleOf(*bet).x, 42);
    bet->setPosition(171 + MiddleOf(*word).x, 42);
    AddUnLockSign();
}

void Slot_BaseBottomUILayer::AddUnLockSign() {
    SkeletonAnimation* sign =
        SpineCache::GetInstance()->getSpine(UnLockSkeleton(Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID));
    if (!sign) return;
    sign->setAnimation(0, "bettishi", true);
    PutAt(m_pPlusBtn.get(), sign, MiddleOf(*m_pPlusBtn.get()), 0, kUnLockSign);
}

void Slot_BaseBottomUILayer::OnShowTipsTime(float) {
    unschedule(&Slot_BaseBottomUILayer::OnShowTipsTime);
    removeChildByName(kBubble);
    m_pPlusBtn->removeChildByName(kUnLockSign);
}

// --- the turbo bet

void Slot_BaseBottomUILayer::ChangeTotalBetSp(int on) {
    if (m_pTotalBetWord) m_pTotalBetWord->setSpriteFrame(on ? kTurboTitle : "slot_main_word_total.png");
}

void Slot_BaseVerticalBottomUILayer::ChangeTotalBetSp(int on) {
    const auto show = [&](Sprite* title, const char* picture) {
        title->setSpriteFrame(on ? kTurboTitle : picture);
        title->setScale(on ? 0.8f : 1);
        title->setPosition(115, on ? 35 : 38);
    };
    show(m_pTotalBetTitle.get(), "slot_vertical_bott_word_totalbet.png");
    show(m_pMaxBetTitle.get(), "slot_vertical_bott_word_maxbet.png");
}

void Slot_BaseBottomUILayer::ShowBottomBetKuangAni(int flag) {
    if (flag == 0 && m_pTotalBetWord) FlashBet("x_xs", m_pTotalBetWord->getPosition() + Vec2{0, -27});
}

void Slot_BaseVerticalBottomUILayer::ShowBottomBetKuangAni(int flag) {
    if (flag == 0) FlashBet("y_xs", m_pTotalBetLabel->getPosition());
}

void Slot_BaseBottomUILayer::FlashBet(const char* animation, const Vec2& place) {
    SkeletonAnimation* flash = SpineCache::GetInstance()->getSpine("vorn_buyfeature_bag_EFF_porp");
    if (!flash) return;
    flash->setPosition(place);
    flash->setCompleteListener([flash](TrackEntry*) { flash->removeFromParent(); });
    AddPart("bet_flash", flash);
    flash->setAnimation(0, animation, false);
}

}  // namespace SLOTCOMMON_NS
