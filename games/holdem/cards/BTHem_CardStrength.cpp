#include "games/holdem/cards/BTHem_CardStrength.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/Text.h"

namespace ns_bouns_them_qv_game {

namespace {

constexpr char kStrengthFile[] = "bonusdz_cardTypeValue.conf";

int ValueOf(Card card) { return BTHem_CardRule::GetCardCompareValue(card); }

BTHem_CardStrength::Cards Dealt(const auto& slots) {
    BTHem_CardStrength::Cards cards(slots.begin(), slots.end());
    std::erase(cards, Card{});
    return cards;
}

// Fields count from 1.
int NumberIn(const std::vector<std::string>& row, size_t field) {
    return field >= 1 && field <= row.size() ? ToInt(row[field - 1]) : 0;
}

bool HasFourOfASuit(const BTHem_CardStrength::Cards& cards) {
    return std::ranges::any_of(cards, [&](Card card) {
        return std::ranges::count(cards, BTHem_CardRule::GetSuit(card), BTHem_CardRule::GetSuit) >= 4;
    });
}

}  // namespace

BTHem_CardStrength* BTHem_CardStrength::GetInstance() {
    static BTHem_CardStrength strength;
    return &strength;
}

BTHem_CardStrength::Rows BTHem_CardStrength::ReadSection(const char* section) {
    constexpr int kMostRows = 1000;
    int count = 0;
    GetConfValue(count, "count", kStrengthFile, section, "0");
    Rows rows;
    for (int index = 1; index <= std::min(count, kMostRows); ++index) {
        std::string line;
        GetConfValue(line, FormatText("index%d", index), kStrengthFile, section, "0");
        Row& row = rows.emplace_back(CutString(line, "\t"));
        if (!row.empty()) row.erase(row.begin());
    }
    return rows;
}

void BTHem_CardStrength::ReadConf() {
    ClearConfInfo(kStrengthFile);
    m_vcDifferentColor = ReadSection("different_color_cardTypeValueCof");
    m_vcSameColor = ReadSection("same_color_cardTypeValueCof");
    m_vcCardTypeValue = ReadSection("cardTypeValueCof");
    engine::log("BTHem_CardStrength::ReadConf end difNum=%d,sameNum=%d,cardType=%d",
                static_cast<int>(m_vcDifferentColor.size()), static_cast<int>(m_vcSameColor.size()),
                static_cast<int>(m_vcCardTypeValue.size()));
}

int BTHem_CardStrength::GetStrengthByCards(const HoleCards& hand, const FiveCards& table, int handClass) {
    const Cards own = Dealt(hand), common = Dealt(table);
    if (own.size() < hand.size()) return 0;
    if (m_vcDifferentColor.empty()) ReadConf();
    return common.empty() ? GetCardValueByHandCards(own)
                          : GetCardValueByAllCards(own, common, std::max(handClass, 1));
}

bool BTHem_CardStrength::IsSameColor(const Cards& cards) {
    return !cards.empty() && std::ranges::count(cards, BTHem_CardRule::GetSuit(cards[0]),
                                                BTHem_CardRule::GetSuit) == std::ssize(cards);
}

int BTHem_CardStrength::GetCardValueByHandCards(const Cards& hand) const {
    const bool isSuited = IsSameColor(hand);
    const int first = BTHem_CardRule::GetCardVal(hand[0]), second = BTHem_CardRule::GetCardVal(hand[1]);
    const std::string key =
        FormatText("%d_%d", std::min(first, second), std::max(first, second)) + (isSuited ? "_s" : "");
    for (const Row& row : isSuited ? m_vcSameColor : m_vcDifferentColor) {
        if (!row.empty() && row[0] == key) return NumberIn(row, 2);
    }
    return 0;
}

// The flop and the turn have a row for made hands and one for draws each; the river has only the first.
int BTHem_CardStrength::GetCardValueByAllCards(const Cards& hand, Cards table, int handClass) const {
    constexpr size_t kFlop = 3, kRiver = 5;
    constexpr int kStraightDrawField = 11, kSuitedDrawField = 13, kFlushDrawField = 15;
    if (table.size() < kFlop) return 0;
    size_t row = 2 * (table.size() - kFlop);
    int field = handClass;
    if (handClass == 1 && table.size() < kRiver) {
        table.insert(table.end(), hand.begin(), hand.end());
        const Draws draws = IsNeedOneCardStraight(std::move(table));
        if (draws.flush) field = kFlushDrawField;
        if (draws.straight != kNoDraw) field = draws.flush ? kSuitedDrawField : kStraightDrawField;
        row += field != handClass;
    }
    return row < m_vcCardTypeValue.size() ? NumberIn(m_vcCardTypeValue[row], field) : 0;
}

BTHem_CardStrength::Draws BTHem_CardStrength::IsNeedOneCardStraight(Cards cards) {
    constexpr size_t kDrawLength = 4;
    constexpr int kKing = 13;
    if (cards.size() < 2) return {};
    std::ranges::stable_sort(cards, {}, ValueOf);

    Cards run = {cards[0]};
    bool hasGap = false, hasLowAce = false;
    for (size_t i = 1; i < cards.size(); ++i) {
        const int value = ValueOf(cards[i]), lowest = ValueOf(run.front()),
                  step = value - ValueOf(run.back());
        if (step == 1 || (step == 2 && !hasGap)) {
            hasGap = hasGap || step == 2;
            run.push_back(cards[i]);
        } else if (value == BTHem_CardRule::kAceValue && (lowest == 2 || (lowest == 3 && !hasGap))) {
            hasLowAce = true;
            run.push_back(cards[i]);
        } else if (run.size() < kDrawLength) {
            hasGap = hasLowAce = false;
            run = {cards[i]};
        }
    }
    if (run.size() < kDrawLength) return {kNoDraw, HasFourOfASuit(cards)};
    return {hasGap || hasLowAce || ValueOf(run.back()) >= kKing ? kOneWay : kOpenEnded, IsSameColor(run)};
}

}  // namespace ns_bouns_them_qv_game
