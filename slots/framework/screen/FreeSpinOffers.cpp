// Free spins for coins, and for cards that the player owns.
#include "app/BaseGlobal.h"
#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/PropId.h"
#include "common/animation/SpineCache.h"
#include "common/award/AwardBurst.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "lobby/main/hooks/ShopHooks.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/framework/screen/FreeSpinOffer.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr const char* kCard = "vorn_buyfeature_bag_EFF_porp";

// The nearest bets that the offer is for; 0 if there is none.
int64_t LowerBetOfOffer() {
    for (int bet = Local().m_iBetIndex - 1; bet >= 0; --bet)
        if (const int64_t total = Logic()->getTotalPlayMoneyByBetIndex(bet);
            total <= Millions(Offer().llMaxBet))
            return total;
    return 0;
}
int64_t HigherBetOfOffer() {
    for (int bet = Local().m_iBetIndex; bet < kSlotBetNum; ++bet)
        if (const int64_t total = Logic()->getTotalPlayMoneyByBetIndex(bet);
            total >= Millions(Offer().llMinBet))
            return total;
    return 0;
}

}  // namespace

std::string ScreenState::WhyNotBought(int result) {
    constexpr int kTooFewCoinsText = 36, kLevelTooLowText = 38, kBetTooHighText = 39, kTryAgainText = 40,
                  kBetTooLowText = 42;
    const auto text = [](int number, const auto&... values) {
        return FormatText(Slot_BaseText::g_szSlotText[number], values...);
    };
    switch (result) {
        case kNotNow: return text(kTryAgainText);
        case kTooFewCoins:
            return text(kTooFewCoinsText, BaseGlobal::GetMonyString(SlotProduct<int64_t>(
                                              Offer().iPriceMultiple, Logic()->getTotalPlayMoney())));
        case kLevelTooLow:
            return text(kLevelTooLowText, Offer().iNeedLevel,
                        ShopHooks::vipName(AddAmount<int>(Offer().iNeedVip, -1)));
        case kBetTooHigh: return text(kBetTooHighText, BaseGlobal::GetMonyString(LowerBetOfOffer()));
        case kBetTooLow: return text(kBetTooLowText, BaseGlobal::GetMonyString(HigherBetOfOffer()));
        case kTryLater: return text(kCannotBuyText);
        default: return {};
    }
}

// --- the offer

void Slot_BaseMainUILayer::CreateBuyTc(int kind) {
    Close(m_pBuyFreeSpinsTC);
    m_pBuyFreeSpinsTC = OpenSlotWindow<ISlotBuyDialog>(
        SlotWindow::kBuyDialog, {.kind = kind, .id = Player().m_iGameID, .host = this});
    AddInMiddle(m_pBuyFreeSpinsTC.get());
}

bool Slot_BaseMainUILayer::IsBuyFreeSpinTcShow() { return m_pBuyFreeSpinsTC != nullptr; }

void Slot_BaseMainUILayer::ChangeButMoney() {
    constexpr int kEndless = 2;
    const bool isOver = Offer().iKind != kEndless && Offer().iEndTime <= VK_LogicLayer::GetServerTime();
    if (Local().m_baseInfo.iFreeLeft > 0 || isOver) return;
    if (!m_pBuyFreeSpins) return OnRefreshActivityIcon(false);
    m_pBuyFreeSpins->setVisible(true);
    m_pBuyFreeSpins->ChangeBuySLLabel();
}

void Slot_BaseMainUILayer::SetBuyFeatureLayerOpacity(bool full) {
    if (m_pBuyFreeSpins) m_pBuyFreeSpins->setOpacity(full ? 255 : 100);
}

void Slot_BaseMainUILayer::RefreshBuyFeatureLayer() {
    if (m_pBuyFreeSpins && Local().m_baseInfo.iFreeLeft < 1) m_pBuyFreeSpins->setVisible(true);
}

void Slot_BaseMainUILayer::CallBackRemoveBuyLayer(int kind) {
    if (kind == kWholeOfferSoon) return AddNextFrameToDo(&Slot_BaseMainUILayer::NextFrameRemoveBuyLayer);
    if (kind != kWholeOffer && kind != kOfferDialog) return;
    Close(m_pBuyFreeSpinsTC);
    if (kind == kWholeOffer && m_pBuyFreeSpins) m_pBuyFreeSpins->setVisible(false);
}

void Slot_BaseMainUILayer::NextFrameRemoveBuyLayer(Ref*) { CallBackRemoveBuyLayer(kWholeOffer); }

void Slot_BaseMainUILayer::CallBackBuySuccessStartGame(int result) {
    if (result == kBought) {
        CallBackRemoveBuyLayer(kOfferDialog);
        LockBars();
        ShowBalance();
        Local().m_iPendingBuyBet = 0;
        m_bIsSpinBought = true;
        if (m_pBottomUILayer) m_pBottomUILayer->startAutoSpin();
        return LogPurchase(kUseFreeSpinPurchase, 0);
    }
    EndRefusedPurchase(result);
    const std::string reason = WhyNotBought(result);
    if (!reason.empty()) return Say(this, reason);
    const Job remove = JobOf(&Slot_BaseMainUILayer::NextFrameRemoveBuyLayer);
    GameSceneBase::ShowMsgBox(0, Slot_BaseText::g_szSlotText[kOfferEndedText], kMsgTell, this, remove,
                              remove);
}

void Slot_BaseMainUILayer::EndRefusedPurchase(int result) {
    if (m_pBuyFreeSpinsTC) m_pBuyFreeSpinsTC->SetLoading(false);
    const bool wasLost = m_pTopUILayer && m_pTopUILayer->getBtnStatus() == Slot_BaseTopUILayer::kBroken;
    if (wasLost && m_iMainUiType == kSpinIdle) ReturnToIdle();
    LogPurchase(kUseFreeSpinOffer, result);
    if (Logic()->m_bTurboOverTime) CallBackCreateOverTimeLayer();
}

// The room may have sold them, so he mustn't buy again. He learns it when he comes back.
void Slot_BaseMainUILayer::CallBackBuyAnswerLost() {
    CallBackRemoveBuyLayer(kOfferDialog);
    LockBars();
    CallBackResultLost();
}

// --- spins that the player has bought and not played

bool Slot_BaseMainUILayer::CheckContinueBuyFeatureGame() {
    const int pending = Local().m_iPendingBuyBet;
    if (pending == 0) return false;
    const BaseInfoBase& base = Local().m_baseInfo;
    for (int bet = base.iMinBetIndex; bet <= base.iMaxBetIndex; ++bet) {
        if (Logic()->getTotalPlayMoneyByBetIndex(bet) != pending) continue;
        Local().m_iBetIndex = bet;
        break;
    }
    return true;
}

void Slot_BaseMainUILayer::OnBtnContinueBuyFeatureGame(Ref*) { CallBackBuySuccessStartGame(kBought); }

// --- a card pays

void Slot_BaseMainUILayer::CallBackBuyFeatureCardToGame() {
    AddNextFrameToDo(&Slot_BaseMainUILayer::DoNextStartBuyFeatureProp);
}

void Slot_BaseMainUILayer::DoNextStartBuyFeatureProp(Ref*) {
    if (m_bIsCardAsked || m_iMainUiType != kSpinIdle) return;
    const bool isChosen = Logic()->CheckUseBuyFeatureProp();
    DoStopTouch(isChosen);
    if (!isChosen) return ReturnToIdle();
    m_bIsCardAsked = true;
    LockBars();
    Close(m_pResidentActivity);
    LogPlay(kUseFeatureCard);
    const UsePropCard& card = Lobby().m_UsePropCard;
    Logic()->SendUserBuyFeaturePropReq(card.iPropID, card.iSubID);
}

void Slot_BaseMainUILayer::CallBackUseBuyPropSuccessStartGame(int result, int betIndex,
                                                              const std::string& text) {
    constexpr int kUsed = 1;
    constexpr float kSecondsOfCard = 2.26875f;
    Close(m_pResidentActivity);
    DoStopTouch(result == kUsed);
    if (result != kUsed) {
        m_bIsCardAsked = false;
        Logic()->ClearUseBuyFeatureProp();
        ReturnToIdle();
        if (Logic()->m_bTurboOverTime) CallBackCreateOverTimeLayer();
        return Say(this, text);
    }
    const UsePropCard& card = Lobby().m_UsePropCard;
    PropInfo used = Lobby().GetPropInfoEx(card.iSubID, card.iPropID);
    used.iPropType = kPropFreeSpins;
    used.iPropNum = 0;
    if (used.iPropID > 0) Lobby().SetPropInfo(used);

    const int bet = std::clamp<int>(betIndex, Base().iMinBetIndex, Base().iMaxBetIndex);
    m_iBetBeforeCard = Local().m_iBetIndex;
    ShowUsedCard(bet);
    RunLater(this, kSecondsOfCard, [this, bet] {
        if (Local().m_iBetIndex != bet) ShowCardBet(bet);  // the animation hasn't come so far
        DoStopTouch(false);
        if (m_pBottomUILayer) m_pBottomUILayer->startAutoSpin();
    });
}

// The card turns over above a darkened screen. On the way its bet flies down to the bar.
void Slot_BaseMainUILayer::ShowUsedCard(int betIndex) {
    constexpr float kFadeOut = 0.5f;
    AddSheets(this, {"VK_game_icon_ui.plist", "VK_package.plist"});
    SkeletonData* data = SpineCache::GetInstance()->getSkeletonData(kCard);
    if (!data) return;

    Node* show = Node::create();
    AddInMiddle(show);
    LayerColor* dark = ComMethod::AddBgLayerColor(show, 160, 0.3f);
    auto* card = ExSkeletonAnimation::createWithData(data);
    AttachToSlot(card, "icon", CreateFrame(FormatText("VK_game_icon_%d.png", Player().m_iGameID)));
    const int64_t bet = Logic()->getTotalPlayMoneyByBetIndex(betIndex);
    AttachToSlot(card, "bet", CreateDigits("DJ_sz_num.fnt", ComMethod::GetMonyString(bet)));
    AttachToSlot(card, "freespin", CreateFrame("DJk_bq_fs.png"));
    card->setEventListener(
        [this, betIndex, dark = WeakRef<LayerColor>(dark)](TrackEntry*, const std::string& event) {
            if (event == "change") ShowCardBet(betIndex);
            if (event == "out" && dark)
                dark->runAction(Sequence::create(FadeTo::create(kFadeOut, 0), RemoveSelf::create()));
        });
    card->setAnimation(0, "d", false);
    show->addChild(card);

    auto* light = ExSkeletonAnimation::createWithData(data);
    const bool hasInset = GameSceneBase::m_ptBOffset.y > 0;
    light->setAnimation(0, !IsUpright() ? "x_u" : hasInset ? "y_b_u" : "y_s_u", false);
    show->addChild(light);
    const float seconds = SpineCache::GetInstance()->getSpineAniDuration(card, "d") + kFadeOut;
    RemoveAfter(show, seconds);
}

void Slot_BaseMainUILayer::ShowCardBet(int betIndex) {
    if (!m_pBottomUILayer) return;
    m_pBottomUILayer->setBetIndex(betIndex);
    CallBackUpdateFrame();
    const Label* shown = m_pBottomUILayer->m_pTotalBetLabel.get();
    const auto addForASecond = [&](Node* node) { RemoveAfter(PutAt(this, node, PlaceOnBar(shown)), 1); };
    if (SkeletonAnimation* flash = SpineCache::GetInstance()->getSpine(kCard)) {
        flash->setAnimation(0, "bet_eff", false);
        addForASecond(flash);
    }
    addForASecond(CreateDigits(IsUpright() ? "gamevertical_bot_n.fnt" : "gamemain_score_n.fnt",
                               shown->getString(), {.scale = shown->getScale()}));
}

// If he has entered the game again since then, nobody knows which one it was.
void Slot_BaseMainUILayer::TakeBackCardBet() {
    const int bet = std::exchange(m_iBetBeforeCard, -1);
    if (m_pBottomUILayer && bet >= 0) {
        m_pBottomUILayer->setBetIndex(bet);
        CallBackUpdateFrame();
    }
    LowerLockedBet();
    if (m_pBottomUILayer) m_pBottomUILayer->ShowBottomBetKuangAni(0);
}

Vec2 Slot_BaseMainUILayer::PlaceOnBar(const Node* part) const {
    return convertToNodeSpace(part->getParent()->convertToWorldSpace(part->getPosition()));
}

}  // namespace SLOTCOMMON_NS
