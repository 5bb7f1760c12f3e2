// The purchase of a lucky gift: the last choices, the order, the ladder and the talisman.
#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "framework/RunLater.h"
#include "framework/Text.h"
#include "lobby/gifts/lucky/VK_LuckyTaisGiftLayer.h"
#include "lobby/gifts/talisman/TalismanParts.h"
#include "lobby/gifts/talisman/VK_LuckyTaisSysDrawLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"

using namespace gifts;

namespace {

// Takes one out of the list; 0 if that is empty.
int DrawOne(std::vector<int>& from) {
    if (from.empty()) return 0;
    const auto drawn = from.begin() + Random::between(0, static_cast<int>(from.size()) - 1);
    const int value = *drawn;
    from.erase(drawn);
    return value;
}

}  // namespace

bool VK_LuckyTaisGiftLayer::IsBought(int level) {
    const std::vector<int>& bought = Model().m_vcBuyLevel;
    return std::ranges::find(bought, level) != bought.end();
}

const VK_ChargeInfoDef* VK_LuckyTaisGiftLayer::ChargeItem() const {
    const ChargeCatalogue::Items& items = ChargeCatalogue::m_vcYunDaoGiftChargeInfo;
    const bool isSold = m_iCurLevel <= std::ssize(items) && !items[m_iCurLevel - 1].szChargeID.empty();
    return isSold ? &items[m_iCurLevel - 1] : nullptr;
}

void VK_LuckyTaisGiftLayer::onBtnCompletDZ() {
    if (m_bBusy) return;
    PlayClick();
    if (ChosenTalisman() < 1) return ShowRandMsgTips(kSelectTalisman);
    if (!HasAllGames()) return ShowRandMsgTips(kSelectGames);
    OrderGift();
}

void VK_LuckyTaisGiftLayer::ShowRandMsgTips(LT_SELECT kind) {
    AskAboutTalisman(this, {.picture = "YD_lb_tc_2.png",
                            .left = {kBuyButton, "YD_lb_btn_sj.png", true, [this] { onBtnGoRankAndDZ(); }},
                            .right = {"YD_lb_btn.png", "YD_lb_btn_xz.png", true,
                                      [this, kind] { onBtnSelectItem(kind); }}});
}

// Chance chooses what the player hasn't.
void VK_LuckyTaisGiftLayer::onBtnGoRankAndDZ() {
    if (ChosenTalisman() < 1) {
        std::vector<int> talismans = Model().GetGiftGiftIDConf(m_iCurLevel);
        ChangeLuckIconByID(DrawOne(talismans));
    }
    std::vector<int> games = Model().GetGiftGameIDConf(m_iCurLevel);
    std::erase_if(games, [this](int game) { return Model().IsHaveSelGameID(m_iCurLevel, game); });
    for (size_t place = 0; place < ChosenGames().size(); ++place) {
        if (ChosenGames()[place] > 0) continue;
        ChosenGames()[place] = DrawOne(games);
        ShowGame(place);
    }
    OrderGift();
}

void VK_LuckyTaisGiftLayer::OrderGift() {
    constexpr size_t kLongestGames = 19;  // that the request has room for
    if (IsBought(m_iCurLevel)) return CloseWithThanks();
    const std::string games = FormatText("%d,%d,%d", ChosenGames()[0], ChosenGames()[1], ChosenGames()[2]);
    if (!ChargeItem() || Model().GetGiftMoneyConf(m_iCurLevel).empty())
        return ::Say(this, g_szBaseText[kLineNoServer]);
    if (ChosenTalisman() < 1) return ::Say(this, LobbyText(kNeedsTalismanText));
    if (!HasAllGames() || games.size() > kLongestGames) return ::Say(this, LobbyText(kNeedsGamesText));
    // A second finger may choose the other level before the request goes out.
    const int level = m_iCurLevel, talisman = ChosenTalisman();
    RunBlocking(
        this, [=] { return Logic().SendYunDaoDingZhiReq(level, talisman, games); },
        [this, level, item = *ChargeItem()] {
            m_iMadeUpLevel = level;
            m_pChargeInfo = item;
            onBtnConfirm(nullptr);
        });
}

void VK_LuckyTaisGiftLayer::CloseWithThanks() {
    VK_QvLobbyLayer* lobby = RunningLobby();
    if (lobby) lobby->OnRefreshActivityIcon();
    ::Say(lobby, g_szBaseText[kLineThanksForBuying]);
    RunLobbyAction(kActionNext);
    CloseWindow(this);
}

void VK_LuckyTaisGiftLayer::PrepareRequest(LobbyComVacInfo& request) {
    VK_QvFristChargeLayer::PrepareRequest(request);
    m_iOrderedLevel = m_iMadeUpLevel;
    const DingZhiResult& gift = Model().m_DingZhiResult;
    m_llOrderedCoins = ToInt64(gift.szWinMoney);
    request.goods.push_back(FormatText("lucky %d %d %s", m_iOrderedLevel, gift.iLuckTime, gift.szLuckInfo));
}

// An order that was late may have brought the amount of an earlier draw.
void VK_LuckyTaisGiftLayer::CallBackVacSuccessToDo(int64_t gain) {
    m_bBusy = true;
    const std::vector<int64_t> amounts = Model().GetGiftMoneyConf(m_iOrderedLevel);
    if (std::ranges::find(amounts, gain) != amounts.end()) m_llOrderedCoins = gain;
    // A slow payment leaves the player time to look around.
    CloseSelectLayer();
    if (!std::exchange(m_iShowDZ, true) || m_iCurLevel != m_iOrderedLevel) SelectLevel(m_iOrderedLevel);
    m_pGameCallBack.Call(&IGameBaseCallBack::CallBackRefreshUserInfo);
    RunLater(this, ClimbLadder(m_llOrderedCoins) + 1, [this, coins = m_llOrderedCoins] {
        auto* award = make<Comm_AniAwardMoney>();
        award->initAnidAwardMoney(kAwardLuckyGift, coins, this);
        PutAt(this, award, ScreenMiddle(), 100);
    });
}

float VK_LuckyTaisGiftLayer::ClimbLadder(int64_t coins) {
    constexpr float kStep = 0.5f;
    const std::vector<int64_t> amounts = Model().GetGiftMoneyConf(m_iCurLevel);
    const auto found = std::ranges::find(amounts, coins);
    if (found == amounts.end()) return 0;
    const int won = std::min(static_cast<int>(found - amounts.begin()), kRungs);
    float seconds =
        SecondsOf(AddSkeleton(m_pContentNode, kLadderSkeleton, {"start"}, kStageMiddle, 3), "start");
    for (int rung = 0; rung <= won; ++rung, seconds += kStep)
        RunLater(this, seconds, [this, rung, won] { LightRung(rung, rung == won); });
    return seconds;
}

void VK_LuckyTaisGiftLayer::LightRung(int rung, bool isWon) {
    Node* node = m_pLadderNode[rung];
    if (!node) return;
    if (!isWon) return node->addChild(CreateSkeleton(kLadderSkeleton, {FormatText("k_%d", rung / 2 + 1)}), 2);
    m_pRightAni->setAnimation(0, "you_zj_idle", true);
    if (rung < kRungs) return node->addChild(CreateSkeleton(kLadderSkeleton, {"k_zj", "k_zj_idle"}), 2);
    AddSkeleton(m_pContentNode, kLadderSkeleton, {"num_eff"}, {265, 256}, 6);
    GrowFrom(node, 0.5f, {{0.13f, 1.14f}, {0.13f, 1}});
}

void VK_LuckyTaisGiftLayer::CallBackGetAward(int kind, int64_t) {
    if (kind != kAwardLuckyGift) return;
    if (VK_QvLobbyLayer* lobby = RunningLobby()) {
        lobby->OnRefreshActivityIcon();
        lobby->ShowWindow(make<VK_LuckyTaisSysDrawLayer>(VK_LuckyTaisSysDrawLayer::kFromLuckyGift, nullptr),
                          100);
    }
    m_bBusy = false;
    RunLater(this, 0.03f, [this] { removeFromParent(); });
}
