#include "tests/lobby/gifts/GiftHouse.h"

// Who has this has the rooms of all gifts, since it includes their headers.
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/gifts/cards/VK_FeatureGiftPackages.h"
#include "lobby/gifts/island/VK_QvIslandGiftLayer.h"
#include "lobby/gifts/lucky/VK_LuckyTaisGiftLayer.h"
#include "lobby/gifts/share/VK_ChooseShareChannel.h"
#include "lobby/gifts/turntable/QvPayTurnTableLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "tests/lobby/gifts/GiftArt.h"

namespace {

FixedText<20> InDigits(int64_t amount) { return std::string_view(std::to_string(amount)); }

// With its end.
std::string PackedTalisman(const std::string& text) {
    return Packed(FixedText<32>(text), 2 * GiftHouse::kDay);
}

// Pearls, a purchase, and a free one with a talisman.
constexpr int kTalismanIsland = 13, kCardIsland = 14;
const OneIslandInfo kChain[] = {
    {11, "1#500000,3#5", 20, "", kIslandOpen, {}},
    {12, "1#4000000", 0, "island", kIslandLocked, {}},
    {kTalismanIsland, "8#1", 0, "", kIslandLocked, {}},
    {kCardIsland, "701#3#80#10#5", 10, "", kIslandLocked, {}},
};
constexpr const char* kLastAwards = "1#9000000,3#50";

}  // namespace

GiftHouse::GiftHouse(Stage& player, Visit& visit, ShopHouse& shop) : m_visit(visit), m_shop(shop) {
    constexpr int kHasPaidWheel = 56;
    WriteGiftArt(player.shipped);
    WriteInvitationArt(player.shipped);
    shop.SetFlags({kHasPaidWheel});
    On(kActivities, [](ByteReader&) {
        std::string reply = Packed(3);
        for (const int id : {kActLuckyGift, kActIsland, kActFeatureCard})
            reply += Packed(ActConfInfo{
                .iActID = id, .szStartTime = "0", .szEndTime = InDigits(3 * kDay), .iOpenFlag = 1});
        return reply;
    });
    ServeCards();
    ServeTurntable();
    ServeTalismans();
    ServeIslands();
}

GiftHouse::~GiftHouse() {
    for (const int type : m_served) m_visit.server.On(type, [](Bytes) { return ""; });
    VK_QvLuckGiftModel::destroyQvLuckGiftModel();
    *VK_LuckyTaismanSys::getInstance() = {};
}

void GiftHouse::On(int type, std::function<WebReply(ByteReader&)> answer) {
    m_served.push_back(type);
    m_visit.server.On(type, [=, this](Bytes message) {
        const std::lock_guard lock(m_lock);
        ByteReader request(message.subspan(sizeof(TXWebMsgHead)));
        return answer(request);
    });
}

void GiftHouse::Pay(int64_t coins) {
    m_shop.Change([coins](ShopHouse::Books& books) { books.coins += coins; });
}

// The first package can be bought once, the third is sold out.
void GiftHouse::ServeCards() {
    On(kCards, [](ByteReader&) {
        constexpr int kCard = ShopHouse::kCardProp;
        return Packed(80, 3, FeatureCardGiftInfo{"coins1", 0, 1, 0, "3000000", kCard, 1, 1, "5000"},
                      FeatureCardGiftInfo{"coins2", 50, 3, 1, "99999999", kCard, 3, 1, "20000"},
                      FeatureCardGiftInfo{"coins3", 200, 2, 2, "100000000", kCard, 10, 1, "100000"});
    });
}

// Only the prices of spins end in 1. The fourth comes with the third.
int GiftHouse::ReadyTier() const {
    const int bought = m_shop.Now().charged % 10;
    return bought > m_spins || m_spins == 3 ? m_spins + 1 : 0;
}

void GiftHouse::ServeTurntable() {
    On(kTier, [](ByteReader& request) {
        const int tier = request.Read<int>();
        std::string reply = Packed(tier, 50 * tier, 0, 8);
        for (int i = 0; i < 8; ++i)
            reply += Packed(TurnTableItemInfo{10 * tier + i, 1, InDigits(Prize(tier, i))});
        return reply + Packed(1'705'600'000);
    });
    On(kProgress, [this](ByteReader&) { return Packed(std::min(m_spins, 3), freeTier.load(), ReadyTier()); });
    On(kWinners, [](ByteReader&) { return Packed(1, PayTurnTableBullRecord{50, 77, "Budi", 1, "800000"}); });
    On(kSpin, [this](ByteReader&) {
        const int tier = freeTier > 0 ? freeTier.exchange(0) : ++m_spins;
        Pay(Prize(tier, kWonSegment));
        return Packed(10 * tier + kWonSegment, 1, InDigits(Prize(tier, kWonSegment)));
    });
}

void GiftHouse::AllowDraws() {
    VK_LuckyTaismanSys& talismans = *VK_LuckyTaismanSys::getInstance();
    talismans.m_vcDrawCost = {kDrawPrice, 2 * kDrawPrice};
    talismans.m_iDrawCostNum = talismans.m_iLeftDrawNum = 2;
    talismans.m_iDrawTipTime = 600;
    Logic().m_iLuckTaisResetTime = 5 * 3600;
}

void GiftHouse::WelcomeAnother() {
    const std::lock_guard lock(m_lock);
    m_spins = m_draws = m_claims = 0;
    m_pearls = kPearls;
}

void GiftHouse::PlanDraws(std::deque<std::string> talismans) {
    const std::lock_guard lock(m_lock);
    m_talismans = std::move(talismans);
}

void GiftHouse::ServeTalismans() {
    On(kDraw, [this](ByteReader&) {
        if (m_talismans.empty()) return WebReply::Refusal(7, "No luck today.");
        m_drawn = m_talismans.front();
        m_talismans.pop_front();
        const int64_t price = kDrawPrice * m_draws++;
        Pay(-price);
        return WebReply(Packed(InDigits(price), PackedTalisman(m_drawn)));
    });
    On(kReplace, [this](ByteReader&) { return PackedTalisman(m_drawn); });
    On(kLuckyLevels, [](ByteReader&) {
        return Packed(std::string(32, '\0'), 2, OneYunDaoGiftConf{1, "2,3,5,8,10,12,15,18,20", "1,2,3"},
                      OneYunDaoGiftConf{2, "10,20,30,40,50,60,70,80,90", "3,4"});
    });
    On(kMakeUp, [](ByteReader& request) {
        const int level = request.Read<int>(), talisman = request.Read<int>();
        const std::string text = FormatText("%d|%d|%s", talisman, level + 1, request.ReadText(20));
        return DingZhiResult{std::string_view(text), InDigits(level == 1 ? 5'000'000 : 90'000'000),
                             30 * kDay - 1};
    });
}

void GiftHouse::ServeIslands() {
    On(kIslands, [this](ByteReader&) {
        std::string islands;
        for (int i = 0; i < static_cast<int>(std::size(kChain)); ++i) {
            OneIslandInfo island = kChain[i];
            if (m_claims > 0) island.iState = i < m_claims ? kIslandClaimed : i == m_claims;
            islands += Packed(island);
        }
        return Packed(IslandHead{kLastAwards, m_pearls, m_claims, {}, std::size(kChain)}, islands);
    });
    On(kClaim, [this](ByteReader& request) {
        const int id = request.Read<int>(), isLast = request.Read<int>();
        const OneIslandInfo* island = std::ranges::find(kChain, id, &OneIslandInfo::iIslandID);
        if (!isLast && island == std::end(kChain)) return WebReply::Refusal(9, "There is no such island.");
        ++m_claims;
        std::string awards = isLast ? kLastAwards : island->szAwardConf.Text();
        // The map has a card's days, and the claim their end.
        if (id == kCardIsland) awards = "701#1705600000#80#10#5";
        if (!isLast) m_pearls -= island->iPearlCost;
        if (awards.starts_with("1#")) Pay(ToInt64(awards.substr(2)));
        const std::string talisman = PackedTalisman(id == kTalismanIsland ? "4|1|80,81,87" : "");
        return WebReply(Packed(isLast, m_pearls, talisman, awards, '\0'));
    });
}
