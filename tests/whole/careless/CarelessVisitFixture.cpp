#include <sanitizer/common_interface_defs.h>

#include <cstdio>
#include <cstdlib>

#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "engine/core/Log.h"
#include "framework/Ciphers.h"
#include "framework/FormatText.h"
#include "framework/net/WebMessageHead.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMessage.h"
#include "settings.h"
#include "tests/whole/careless/CarelessVisit.h"

namespace {

constexpr float kSlowFrame = 1 / 20.0f;
constexpr double kLongestSearch = 180;    // for the way out
constexpr double kPopUpSeconds = 6;       // in which a new lobby may show the next one
constexpr int16_t kEnd = 1, kNotice = 2;  // kinds of a kick-out

// The web messages that give or take coins, diamonds or props.
std::vector<int> Bookings() {
    std::vector<int> types = {128, 4117, 4124};  // whose lost answers need no look at the balance
    for (const WebMessage& message : WebMessages())
        if (message.rules & WebMessage::kPays) types.push_back(message.type);
    return types;
}

const CarelessVisit* g_visit = nullptr;

// The more a target looks like the way out, the less it costs him to try it.
double CostOf(const Node& target) {
    std::string look = Fingers::LookOf(target);
    std::ranges::transform(look, look.begin(), [](char letter) { return std::tolower(letter); });
    const auto has = [&look](std::initializer_list<const char*> words) {
        return std::ranges::any_of(words, [&](const char* word) { return look.find(word) != look.npos; });
    };
    if (has({"close", "back", "quit", "exit", "leave", "tolobby", "more", "menu", "pbtnset", "guestlogin"}))
        return 1;
    return has({"ok", "confirm", "cancel", "btngreen", "btnred", "btnyellow", "button_1"}) ? 2 : 8;
}

}  // namespace

CarelessVisit::Log::Log() {
    setLogSink([this, isShown = std::getenv("GAMECORE_LOG") != nullptr](std::string_view line) {
        if (isShown) std::fprintf(stderr, "%.*s\n", static_cast<int>(line.size()), line.data());
        const std::lock_guard guard(lock);
        text.append(line) += '\n';
    });
}

CarelessVisit::Log::~Log() {
    setLogSink([](std::string_view) {});
}

CarelessVisit::CarelessVisit(int number)
    : seed(static_cast<int>(World::Seed() * 1000 + number)), chance(seed) {
    Random::seed(seed);
    g_visit = this;
    __sanitizer_set_death_callback([] {
        if (g_visit) std::fprintf(stderr, "He has done:%s\n", g_visit->fingers.LastDoings().c_str());
    });
    if (OneIn(2)) world.shop.phone->agent = ShopHouse::kAgentWithChannels;
    fingers.isAway = [this] {
        const ShopHouse::Phone& phone = *world.shop.phone;
        return !phone.inStore.empty() || !phone.page.empty();
    };
}

CarelessVisit::~CarelessVisit() {
    g_visit = nullptr;
    const std::string digest = MakeMD5(Visit::kPassword);
    const std::lock_guard guard(m_log.lock);
    for (const std::string_view secret : std::initializer_list<std::string_view>{
             World::kAnn.token, World::kBen.token, "guest-code", Visit::kPassword, digest,
             settings::webBodySalt, settings::webMessageSalt, settings::aesKey, settings::httpDnsKey,
             settings::scriptKey}) {
        const size_t at = m_log.text.find(secret);
        EXPECT_EQ(at, std::string::npos)
            << "logged: " << m_log.text.substr(m_log.text.rfind('\n', at) + 1, 200);
    }
}

void CarelessVisit::SetUp() {
    static int visits = 0;
    ASSERT_EQ(++visits, 1) << "Each visit needs a process of its own: ./run test whole/careless";
}

void CarelessVisit::Live(double seconds, const std::function<bool()>& goesOn) {
    for (double passed = 0; passed < seconds && goesOn(); passed += kSlowFrame) {
        ComeBackFromStore();
        outside::Settle();
        Clock::advance(kSlowFrame);
        Director::getInstance()->step(kSlowFrame);
        outside::Settle();
    }
}

void CarelessVisit::TapAround(const std::function<void()>& first) {
    fingers.whenIdle = [this, first] {
        ExpectNothingBookedTwice();
        if (first) first();
        fingers.DoAnything();
    };
}

// The phone's store and the pages cover the application until he has paid or given up. The store may tell of
// a payment twice.
void CarelessVisit::ComeBackFromStore() {
    ShopHouse::Phone& phone = *world.shop.phone;
    if (!fingers.isAway() || !OneIn(10)) return;
    for (const std::string& line : std::exchange(phone.inStore, {})) {
        const std::string order = line.substr(0, line.find(' '));
        if (OneIn(2)) {
            phone.CallBackVacResult(0, order, "Cancelled", 1);
        } else {
            for (int times = OneIn(3) ? 2 : 1; times > 0; --times) world.shop.HandOverReceipt(order);
        }
    }
    const std::string page = std::exchange(phone.page, {});
    if (page.empty()) return;
    if (page.starts_with("https://pay.")) world.shop.Credit(page.substr(page.rfind('/') + 1));
    if (OneIn(2)) phone.CallbackWebReturnParam(OneIn(2) ? "codapayComplete" : "codapayClose");
    phone.CallbackCloseWebView();
}

// What he has asked for with one gesture.
void CarelessVisit::ExpectNothingBookedTwice() {
    static const std::vector<int> types = Bookings();
    for (const int type : types) {
        const std::vector<std::string> all = world.visit.server.Messages(type);
        std::set<std::string> bodies;
        for (size_t& at = m_bookings[type]; at < all.size(); ++at)
            EXPECT_TRUE(bodies.insert(all[at].substr(sizeof(TXWebMsgHead))).second)
                << "web message " << type << " comes twice after" << fingers.LastDoings();
    }
}

void CarelessVisit::DisturbWeb() {
    constexpr double kLong = 12;
    WebServer& web = world.visit.server;
    web.DelayAnswers(OneIn(300) ? kLong : OneIn(8) ? 0.15 : 0);
    web.OnPage("", OneIn(12) ? [](const WebRequest&) { return WebPage{"", 503}; } : WebServer::PageHandler());
}

void CarelessVisit::Close(RoomServer& room) {
    room.Send(kGameKickOut, CommonClientRes{{}, kEnd, OneIn(2), "The room closes."});
}

void CarelessVisit::Disturb(RoomServer& room) {
    const unsigned choice = chance() % 10;
    log("the server: trouble %u", choice);
    switch (choice) {
        case 0: return room.Cut();
        case 1: return room.Cut(RoomServer::kAll);
        case 2: return Close(room);
        case 3:
        case 4:
            return room.Send(kGameBulletin,
                             CommBullMsg{.cKind = 3, .szNickName = "Budi", .szText = "A big win"},
                             RoomServer::kAll);
        case 5:
            return room.Send(kGameVipEntered, VipPlayerIntoGameNotice{.iUserID = 101, .szNickName = "Budi"});
        case 6: return world.chat.Announce("Welcome, everybody");
        default:
            return room.Send(kGameKickOut, CommonClientRes{{}, kNotice, OneIn(2), "We close at midnight."});
    }
}

// He is out when the lobby's menu opens at his tap.
testing::AssertionResult CarelessVisit::FindsHisWayOut(const std::function<void()>& serve) {
    const std::string careless = fingers.LastDoings();
    world.visit.server.DelayAnswers(0);
    world.visit.server.OnPage("", {});
    bool isOut = false, wasShut = false;
    m_tapped.clear();
    fingers.whenIdle = [&] {
        const bool isOpen = Fingers::Target("pBtnSettings");
        if ((isOut = isOpen && wasShut)) return;
        wasShut = !isOpen;
        TryAnExit();
        fingers.Rest(0.35);
    };
    Live(kLongestSearch, [&] {
        if (serve) serve();
        return !isOut;
    });
    fingers.whenIdle = {};
    if (!isOut) {
        std::string seen;
        for (const Node* target : Fingers::Targets()) seen += "\n    " + Fingers::LookOf(*target);
        Screenshot("careless_" + std::to_string(seed) + ".png");
        return testing::AssertionFailure() << "With seed " << seed << " he is stuck after" << careless
                                           << "\nHe has tried" << fingers.LastDoings() << "\nHe sees" << seen;
    }
    StepSeconds(0.5f);
    TapAt({5, 360});  // beside the menu
    StepSeconds(0.5f);
    const auto isFree = [] { return Fingers::Target("pBtnSet") && !Fingers::Target("pBtnSettings"); };
    Live(kPopUpSeconds, isFree);
    return isFree() ? testing::AssertionSuccess() : FindsHisWayOut();
}

testing::AssertionResult CarelessVisit::SeesHisCoins() {
    constexpr double kPatience = 80;
    const auto sees = [this] {
        return User().iMoney == world.Coins() && Find(ComMethod::GetMonyString(world.Coins()));
    };
    Live(kPatience, [&] { return !sees(); });
    if (sees()) return testing::AssertionSuccess();
    return testing::AssertionFailure() << "With seed " << seed << " the lobby has " << User().iMoney
                                       << " coins, and the servers " << world.Coins();
}

// The front one of those that seem best, and of equal ones the one that he has tapped least. Now and then he
// taps somewhere: hints and pick games want that.
void CarelessVisit::TryAnExit() {
    constexpr double kSomewhereCost = 4;
    const auto keyOf = [](const Node& target) {
        const Vec2 place = target.convertToWorldSpace({});
        return FormatText("%s %d %d", Fingers::LookOf(target), static_cast<int>(place.x / 40),
                          static_cast<int>(place.y / 40));
    };
    Node* best = nullptr;
    double least = kSomewhereCost * (m_tapped["<somewhere>"] + 1);
    for (Node* target : Fingers::Targets()) {
        const double cost = CostOf(*target) * (m_tapped[keyOf(*target)] + 1);
        if (cost > least) continue;
        least = cost;
        best = target;
    }
    ++m_tapped[best ? keyOf(*best) : "<somewhere>"];
    best ? fingers.Tap(*best) : fingers.Tap(fingers.Aim());
}
