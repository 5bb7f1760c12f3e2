#include "tests/lobby/shop/ShopHouse.h"

#include "common/ComMethod.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "framework/net/WebMessageHead.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/bag/VK_PackageDetails.h"
#include "lobby/shop/purchase/LobbyCommonVac.h"
#include "lobby/shop/window/VK_QvShopLayer.h"
#include "platform/GooglePay.h"
#include "tests/lobby/shop/ShopArt.h"

namespace {

enum Message {
    kConfiguration = 3,
    kKeyInfo = 34,
    kRefresh = 41,
    kVipAward = 67,
    kProps = 126,
    kWear = 128,
    kUser = 146,
    kTrial = 148,
    kUseProp = 178,
    kExchange = 181,
    kExchanges = 201,
};

struct Goods {
    int section;
    std::string id;
    int price;
    int64_t base, extra = 0;
    std::string keys = {};
};

std::vector<Goods> AllGoods() {
    constexpr int64_t kMillion = 1'000'000;
    std::vector<Goods> goods = {{0, "gift", 5000, kMillion, kMillion}};
    for (int n = 1; n <= 6; ++n) {
        goods.push_back(
            {n, FormatText("coins%d", n), 10000 * n, kMillion * n, 0,
             FormatText("add_acti_coin = %d\nadd_dig_type = 2\nadd_dig_coin = %d\npopularity_tag = %d\n",
                        10 * n, n,
                        n == 3   ? 1
                        : n == 6 ? 2
                                 : 0)});
    }
    for (int n = 0; n < 3; ++n) {
        goods.push_back({800 + n, FormatText("gems%d", n), 15000 * (n + 1), 100 * (n + 1)});
        goods.push_back(
            {911 + n, FormatText("choice%d", n), 5000 * (n + 1), kMillion * (n + 1), kMillion * (n + 1)});
        goods.push_back({934 + n, FormatText("pass%d", n), 5000 * (n + 1), kMillion});
        goods.push_back({939 + n, FormatText("hammers%d", n), 5000, 5});
    }
    for (int n = 0; n < 3; ++n)
        goods.push_back({930 + n, FormatText("spin%d", n + 1), 10000 * (n + 1) + 1, 0});
    goods.push_back({942, "lucky1", 20000, 5 * kMillion});
    goods.push_back({943, "lucky2", 60000, 90 * kMillion});
    goods.push_back({951, "island", 15000, 4 * kMillion});
    goods.push_back({922, "skin", 9000, kMillion});
    goods.push_back({923, "second", 8000, kMillion});
    goods.push_back({998, "discount", 3000, kMillion, 0,
                     "xianshi_libao_img = discount.png\nlibao_ok_btn_rect = 100,0,200,80\n"
                     "libao_close_btn_rect = 350,250,50,50\n"});
    goods.push_back({999, "first", 10000, 2 * kMillion, kMillion});
    return goods;
}

std::string CatalogueText() {
    std::string text = R"([ad]
act_coin_title_text_time = Until Sunday
act_coin_title_text_content = Every purchase brings lucky stars
act_coin_describe = Collect &#lucky stars& for prizes
act_dig_describe = Dig for &#treasures
)";
    for (const Goods& it : AllGoods()) {
        text += FormatText(
            "[%d]\ncharge_id = %s\nprice = %d\nshow_price = %s\nget_money = %d\nget_money_ex = %d\n"
            "sms_cz_id = 2,3\ne_wallet_cz_id = 4,15\nother_cz_id = 5\n%s",
            it.section, it.id, it.price, ComMethod::GetMonyString(it.price, 1), it.base, it.extra, it.keys);
    }
    return text;
}

constexpr const char* kItemTable = R"([100]
prop_name = Rose
prop_text = For a friend
prop_img_name = prop_gift.png
mall_show = 1
max_num = 3
buy_config = 3#500#0
[101]
prop_name = Golden frame
prop_text = It shines around your picture
prop_type = 1
prop_img_name = prop_frame.png
mall_show = 1
buy_config = 3#3000#7
[701]
prop_name = Spins
prop_text = Ten free spins in $Name$!@at a bet of $Bet$
prop_type = 7
package_show = 1
use_event = -2
order_num = 2
[1001]
prop_name = Coin pouch
prop_text = Open it for!@1,000 coins
prop_img_name = VK_prop_01.png
package_show = 1
use_event = -1
value_config = 1#1000
order_num = 1
)";

constexpr ChangeShopItem kExchangeOffers[] = {{1, 30, ShopHouse::kFrameProp, 7},
                                              {2, 10, 10300, 5},
                                              {3, 25, 303, 1},
                                              {4, 500, 10301, 50},
                                              {5, 5, 100, 2}};

std::string Parameter(const std::string& query, const std::string& name) {
    return ComMethod::GetParamMap(query, "&", "=")[name];
}

FixedText<20> Digits(int64_t amount) { return std::string_view(std::to_string(amount)); }

// Positions count from the reply's head.
void Put(std::string& reply, size_t position, const std::string& value) {
    reply.replace(position - 8, value.size(), value);
}

ShopHouse::Phone* InstallPhone() {
    OsApiBase::Install(std::make_unique<ShopHouse::Phone>());
    return static_cast<ShopHouse::Phone*>(OsApiBase::shareOsApi());
}

}  // namespace

ShopHouse::ShopHouse(Stage& player, Visit& visit) : phone(InstallPhone()), m_visit(visit) {
    const TempFolder& shipped = player.shipped;
    WriteShopArt(shipped);
    for (const char* file : {"game_shop_1.conf", "game_shop_2.conf"}) shipped.Write(file, CatalogueText());
    shipped.Write("prop_info_2.conf", kItemTable);
    shipped.Write("agent.txt", "[agent_info]\ngame_id = 9\n");
    const WebServer& server = visit.server;
    shipped.Write(
        "server.conf",
        FormatText(
            "[release]\nhttp_url = %s\nhttp_vac_url = %s\ninfull_notice_url = %s\nch_err_log_url = %s\n",
            server.Url(), server.Url("/order"), server.Url("/receipt"), server.Url("/error")));
    ServePurchases();
    ServePlayer();
    ServeProps();
}

// The server may still be asked while the application ends.
ShopHouse::~ShopHouse() {
    for (const int type : {kConfiguration, kKeyInfo, kRefresh, kProps, kUser})
        m_visit.server.On(type, [](Bytes) { return ""; });
}

void ShopHouse::OnPage(const std::string& path, std::function<std::string(const std::string&)> answer) {
    m_visit.server.OnPage(path, [=, this](const WebRequest& request) {
        const std::lock_guard lock(m_lock);
        std::deque<WebPage>& planned = m_pages[path];
        if (planned.empty()) return WebPage{answer(request.query)};
        const WebPage page = planned.front();
        planned.pop_front();
        return page;
    });
}

void ShopHouse::OnMessage(int type, std::function<WebReply(ByteReader&)> answer) {
    m_visit.server.On(type, [=, this](Bytes message) {
        beforeAnswer();
        const std::lock_guard lock(m_lock);
        ByteReader request(message.subspan(sizeof(TXWebMsgHead)));
        return answer(request);
    });
}

void ShopHouse::ServePurchases() {
    OnPage("/order", [this](const std::string& query) {
        const std::string order = FormatText("order%d", ++m_orders);
        m_items[order] = Parameter(query, "costKey");
        return "0#" + order +
               (Parameter(query, "infullType") == "1" ? "" : "^&*https://pay.example/" + order);
    });
    OnPage("/receipt", [this](const std::string& query) {
        const std::string order = Parameter(query, "orderNo");
        if (!m_receipts.insert(order).second) return "2#Used before.";
        Credit(order, receiptLag);
        return "0#";
    });
    OnPage("/error", [](const std::string&) { return "0"; });
    OnMessage(kKeyInfo, [this](ByteReader&) {
        if (!m_polls.empty()) {
            const WebReply reply = m_polls.front();
            m_polls.pop_front();
            return reply;
        }
        for (auto& [order, polls] : m_lagging)
            if (polls-- == 0) Book(order);
        return WebReply(Packed(Digits(m_books.coins), m_books.charged, int{m_books.charged > 0},
                               m_books.activityCoins, m_books.diamonds));
    });
}

void ShopHouse::ServePlayer() {
    OnMessage(kConfiguration, [this](ByteReader&) {
        std::string configuration(6000, '\0');
        Put(configuration, 192, Packed(m_books.reliefLine));
        if (m_books.reliefs > 0) Put(configuration, 4704, "1");
        Put(configuration, 1508, "https://game.example/charge");
        Put(configuration, 1896, "50000,300000,2000000,9000000,50000000");
        Put(configuration, 2024, "1000,5000,20000,90000,500000");
        Put(configuration, 4212, Packed(5000));
        Put(configuration, 4216, Packed(43'200));  // seconds to the next day
        return configuration;
    });
    OnMessage(kUser, [this, record = m_visit.SetPlayer("Ann", 0)](ByteReader&) {
        std::string player = record;
        Put(player, 276, Packed(Digits(m_books.coins)));
        Put(player, 320, Packed(m_books.charged));
        Put(player, 324, Packed(m_books.reliefs));
        Put(player, 344, Packed(static_cast<uint32_t>(m_flags | 1 << 10)));
        Put(player, 872, Packed(1));
        Put(player, 1568, Packed(static_cast<uint32_t>(m_flags >> 32)));
        Put(player, 1732, Packed(m_books.diamonds));
        Put(player, 1908, m_rowOrder);
        return player;
    });
    OnMessage(kRefresh, [this](ByteReader&) {
        return Packed(Digits(m_books.coins), Digits(120), std::string(8, '\0'));
    });
    OnMessage(kVipAward, [this](ByteReader& request) {
        constexpr int kReward = 50'000, kLevels = 5;
        const int level = request.Read<int>();
        if (level < 1 || level > kLevels) return WebReply::Refusal(9, "There is no such level.");
        m_books.vipAwards |= 1 << (level - 1);
        m_books.coins += kReward;
        return WebReply(Packed(Digits(kReward), m_books.vipAwards));
    });
}

void ShopHouse::ServeProps() {
    OnMessage(kProps, [this](ByteReader&) {
        std::string exchanged;
        for (const auto& [prop, count] : m_books.exchanged)
            exchanged += Packed(PropInfo{.iPropID = prop, .iPropNum = count});
        return Packed(0, 2 + static_cast<int>(m_books.exchanged.size()),
                      PropInfo{.iPropID = kPouch, .iPropNum = m_books.pouches},
                      PropInfo{.iPropID = kCardProp,
                               .iPropType = 7,
                               .iPropNum = 1,
                               .iGameID = 80,
                               .szPropBuff = "5000",
                               .iBuff1 = 11},
                      exchanged);
    });
    OnMessage(kUseProp, [this](ByteReader& request) {
        const int prop = request.Read<int>(), count = request.Read<int>();
        if (count < 1 || count > m_books.pouches) return WebReply::Refusal(9, "You don't have so many.");
        m_books.pouches -= count;
        m_books.coins += 1000 * count;
        return WebReply(Packed(prop, m_books.pouches, Digits(m_books.coins), 0, 0));
    });
    OnMessage(kWear, [](ByteReader&) { return ""; });
    OnMessage(kTrial, [](ByteReader& request) { return Packed(request.Read<int>(), 2'000'000'000); });
    OnMessage(kExchanges, [](ByteReader&) {
        return Packed(std::string(32, '\0'), static_cast<int>(std::size(kExchangeOffers)), kExchangeOffers);
    });
    OnMessage(kExchange, [this](ByteReader& request) {
        const auto* offer = std::ranges::find(kExchangeOffers, request.Read<int>(), &ChangeShopItem::iItemID);
        if (offer == std::end(kExchangeOffers)) return WebReply::Refusal(9, "There is no such offer.");
        m_books.diamonds -= offer->iDiamondNum;
        const bool isFrame = offer->iPropID == kFrameProp;  // of which the reply has the days
        const int count = isFrame ? offer->iPropNum : m_books.exchanged[offer->iPropID] += offer->iPropNum;
        return WebReply(Packed(m_books.diamonds, offer->iPropID, count, 0, 0));
    });
}

ShopHouse::Books ShopHouse::Now() const {
    const std::lock_guard lock(m_lock);
    return m_books;
}

void ShopHouse::Change(const std::function<void(Books&)>& change) {
    const std::lock_guard lock(m_lock);
    change(m_books);
}

void ShopHouse::Credit(const std::string& order, int polls) {
    const std::lock_guard lock(m_lock);
    if (polls == 0) return Book(order);
    m_lagging.emplace(order, polls);
}

// An order of an earlier run is one for the first coins.
void ShopHouse::Book(const std::string& order) {
    CreditItem(std::exchange(m_items.try_emplace(order, "coins1").first->second, {}));
}

void ShopHouse::CreditItem(const std::string& item) {
    const std::lock_guard lock(m_lock);
    for (const Goods& goods : AllGoods()) {
        if (goods.id != item) continue;
        m_books.charged += goods.price;
        if (item.starts_with("gems")) {
            m_books.diamonds += static_cast<int>(goods.base);
        } else if (!item.starts_with("hammers")) {
            m_books.coins += goods.base + goods.extra;
        }
    }
}

std::string ShopHouse::LastOrder() const {
    const std::lock_guard lock(m_lock);
    return FormatText("order%d", m_orders);
}

void ShopHouse::PlanPages(const std::string& path, std::deque<WebPage> pages) {
    const std::lock_guard lock(m_lock);
    m_pages[path] = std::move(pages);
}

void ShopHouse::PlanPolls(std::deque<WebReply> replies) {
    const std::lock_guard lock(m_lock);
    m_polls = std::move(replies);
}

size_t ShopHouse::Polls() const { return m_visit.server.Messages(kKeyInfo).size(); }

void ShopHouse::SetFlags(std::initializer_list<int> bits) {
    const std::lock_guard lock(m_lock);
    for (const int bit : bits) m_flags |= uint64_t{1} << bit;
}

void ShopHouse::SetRowOrder(const std::string& indexes) {
    const std::lock_guard lock(m_lock);
    m_rowOrder = indexes;
}

void ShopHouse::OpenActivity(int id) {
    Logic().m_vcActConfInfo.push_back({.iActID = id,
                                       .szStartTime = "0",
                                       .szEndTime = Digits(VK_LogicLayer::GetServerTime() + 3600),
                                       .iOpenFlag = 1});
}

void ShopHouse::HandOverReceipt(std::string order) {
    GooglePay::shareGooglePay()->SendGoogleData(
        {order.empty() ? LastOrder() : order, std::string(2000, 'd'), std::string(344, 's')});
}
