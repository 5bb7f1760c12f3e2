#include "lobby/shop/purchase/OpenPurchases.h"

#include <algorithm>
#include <ranges>
#include <span>

#include "framework/FormatText.h"
#include "framework/PZSimpleJsonString.h"
#include "framework/Text.h"
#include "lobby/shop/purchase/Goods.h"

namespace {

constexpr size_t kMostPurchases = 10;

// The first of them whose worth makes up the sum, if there are any.
bool AddUp(std::span<Purchase* const> from, int64_t sum, std::vector<Purchase*>& found) {
    if (sum == 0) return true;
    if (sum < 0 || from.empty()) return false;
    Purchase* first = from.front();
    if (first->worth > 0) {
        found.push_back(first);
        if (AddUp(from.subspan(1), sum - first->worth, found)) return true;
        found.pop_back();
    }
    return AddUp(from.subspan(1), sum, found);
}

}  // namespace

std::string Purchase::PageOrder(int user, const std::string& product) {
    return FormatText("page %d %s", user, product);
}

// --- what happens to them

void OpenPurchases::Add(Purchase purchase) {
    std::erase_if(m_purchases, [&purchase](const Purchase& it) { return it.order == purchase.order; });
    if (m_purchases.size() == kMostPurchases)
        m_purchases.erase(std::ranges::min_element(m_purchases, {}, &Purchase::state));
    m_purchases.push_back(std::move(purchase));
}

const Purchase* OpenPurchases::Find(const std::string& order) const {
    const auto found = std::ranges::find(m_purchases, order, &Purchase::order);
    return found == m_purchases.end() ? nullptr : &*found;
}

const Purchase* OpenPurchases::FindOpen(int user, const std::string& product) const {
    const Purchase* found = nullptr;
    for (const Purchase& it : m_purchases) {
        const bool isOpen = it.user == user && it.product == product && it.state >= Purchase::kOrdered;
        if (isOpen && (!found || it.state >= found->state)) found = &it;
    }
    return found;
}

Purchase* OpenPurchases::Record(const std::string& order) { return const_cast<Purchase*>(Find(order)); }

void OpenPurchases::Pay(const std::string& order, int user, Purchase::State state) {
    Purchase* purchase = Record(order);
    if (!purchase) return Add({.order = order, .user = user, .state = state, .goods = {kUnknownGoods}});
    if (purchase->state != Purchase::kClosed) purchase->state = state;
}

void OpenPurchases::Fail(const std::string& order) {
    Purchase* purchase = Record(order);
    if (purchase && purchase->state == Purchase::kOrdered) purchase->state = Purchase::kFailed;
}

void OpenPurchases::LeavePages(int user) {
    for (Purchase& purchase : m_purchases)
        if (purchase.user == user && purchase.state == Purchase::kOnPage) purchase.state = Purchase::kOrdered;
}

bool OpenPurchases::Has(int user, Purchase::State atLeast) const {
    return std::ranges::any_of(m_purchases,
                               [=](const Purchase& it) { return it.user == user && it.state >= atLeast; });
}

// --- what is credited

std::optional<std::vector<Purchase>> OpenPurchases::TakeTotal(int user, int total) {
    int& known = m_totals.try_emplace(user, total).first->second;
    const int64_t growth = int64_t{total} - std::exchange(known, total);
    if (growth <= 0) return std::nullopt;  // a refund lowers it
    std::vector<Purchase> credited;
    for (Purchase* purchase : FindCredited(user, growth)) {
        purchase->state = Purchase::kClosed;
        credited.push_back(*purchase);
    }
    return credited;
}

// A set of them is as likely as its least likely one.
std::vector<Purchase*> OpenPurchases::FindCredited(int user, int64_t growth) {
    std::vector<Purchase*> open, found;  // the likeliest first; of equals the newest
    for (Purchase& purchase : m_purchases | std::views::reverse)
        if (purchase.user == user && purchase.state >= Purchase::kOrdered) open.push_back(&purchase);
    std::ranges::stable_sort(open, std::greater(), &Purchase::state);
    for (size_t count = 1; count <= open.size(); ++count)
        if (AddUp(std::span(open).first(count), growth, found)) return found;
    const auto fits = [](const Purchase* it) {
        const bool hasNoPrice = it->worth == 0 && !it->product.empty();
        return it->state == Purchase::kPaid || (it->state == Purchase::kOnPage && hasNoPrice);
    };
    if (const auto other = std::ranges::find_if(open, fits); other != open.end()) found = {*other};
    return found;
}

// --- the text: an object a line

std::string OpenPurchases::Text() const {
    std::string text;
    for (const auto& [user, total] : m_totals) {
        PZSimpleJsonString line;
        line.AddMember("user", int64_t{user});
        line.AddMember("total", int64_t{total});
        text += line.GetJsonString() + "\n";
    }
    for (const Purchase& purchase : m_purchases) {
        PZSimpleJsonString line;
        line.AddMember("order", purchase.order);
        line.AddMember("user", int64_t{purchase.user});
        line.AddMember("product", purchase.product);
        line.AddMember("price", purchase.price);
        line.AddMember("worth", int64_t{purchase.worth});
        line.AddMember("state", int64_t{purchase.state});
        std::string goods;
        for (const std::string& it : purchase.goods) goods += it + "\n";
        line.AddMember("goods", goods);
        text += line.GetJsonString() + "\n";
    }
    return text;
}

OpenPurchases OpenPurchases::FromText(const std::string& text) {
    OpenPurchases read;
    for (const std::string& line : SplitAtAny(text, "\n")) {
        auto fields = PZSimpleJsonString::ParseSimpleJsonString(line);
        const int user = ToInt(fields["user"]);
        if (!fields.contains("order")) {
            read.m_totals[user] = ToInt(fields["total"]);
            continue;
        }
        const int state = std::clamp<int>(ToInt(fields["state"]), Purchase::kClosed, Purchase::kPaid);
        read.Add({.order = fields["order"],
                  .user = user,
                  .product = fields["product"],
                  .price = fields["price"],
                  .worth = ToInt(fields["worth"]),
                  .state = static_cast<Purchase::State>(state),
                  .goods = SplitAtAny(fields["goods"], "\n")});
    }
    return read;
}
