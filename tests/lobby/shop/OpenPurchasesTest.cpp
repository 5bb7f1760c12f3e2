#include "lobby/shop/purchase/OpenPurchases.h"

#include <gtest/gtest.h>

#include "framework/Text.h"

namespace {

// "store a5": order a, which is worth 5, is handed to the store. "+5": the total charge has grown by that.
std::string Credited(const std::string& events) {
    constexpr int kUser = 4711;
    OpenPurchases list;
    int total = 100;
    list.TakeTotal(kUser, total);
    std::string credited;
    for (const std::string& event : CutString(events, ", ")) {
        const std::vector<std::string> words = CutString(event, " ");
        if (event == "saved") list = OpenPurchases::FromText(list.Text());
        if (event[0] == '+' || event[0] == '-') {
            const auto growth = list.TakeTotal(kUser, total += std::stoi(event));
            credited += !growth ? "nothing " : growth->empty() ? "elsewhere " : "";
            for (const Purchase& it : growth.value_or(std::vector<Purchase>())) credited += it.order + " ";
        }
        if (words.size() < 2) continue;
        const std::string order = words[1].substr(0, 1);
        if (words[0] == "paid") list.Pay(order, kUser);
        if (words[0] == "failed") list.Fail(order);
        if (words[0] == "store" || words[0] == "page")
            list.Add({.order = order,
                      .user = kUser,
                      .product = order,
                      .worth = ToInt(words[1].substr(1)),
                      .state = words[0] == "page" ? Purchase::kOnPage : Purchase::kOrdered});
    }
    return Trim(credited);
}

TEST(OpenPurchases, AGrowthOfTheTotalBelongsToTheLikeliest) {
    constexpr struct {
        const char *events, *credited;
    } kCases[] = {
        {"store a5, paid a, +5, +0", "a nothing"},
        {"page a5, page b3, +3", "b"},
        {"page a5, page b3, +8", "b a"},
        {"page a5, store b5, +5", "a"},
        {"store a5, failed a, +5", "elsewhere"},
        {"store a5, failed a, paid a, +5", "a"},
        {"store a0, paid a, +7", "a"},
        {"page a5, +7", "elsewhere"},
        {"page a0, page b5, +7", "a"},
        {"store a5, paid a, -5, +5", "nothing a"},
        {"store a5, paid a, saved, +5", "a"},
        {"store a5, paid a, +5, paid a, +4", "a elsewhere"},
    };
    for (const auto& [events, credited] : kCases) EXPECT_EQ(Credited(events), credited) << events;
}

}  // namespace
