#include <cstdio>
#include <cstdlib>

#include "app/GameSceneBase.h"
#include "engine/core/Log.h"
#include "framework/Ciphers.h"
#include "settings.h"
#include "tests/whole/careless/CarelessVisit.h"

namespace {

constexpr float kSlowFrame = 1 / 20.0f;
constexpr double kMinute = 60;
constexpr int16_t kEnd = 1, kNotice = 2;  // kinds of a kick-out

// By its name, as a player would by its picture.
bool LooksLikeAnExit(const Node& button) {
    std::string name = button.getName();
    std::ranges::transform(name, name.begin(), [](char letter) { return std::tolower(letter); });
    for (const char* word : {"close", "back", "quit", "leave", "lobby", "menu", "btn_more", "cancel",
                             "confirm", "btngreen", "btnred", "button_1", "guestlogin"})
        if (name.find(word) != std::string::npos) return true;
    return false;
}

bool HasExitInFront(const Node& button) {
    const std::vector<Node*> targets = Fingers::Targets();
    return std::any_of(std::ranges::find(targets, &button), targets.end(),
                       [](const Node* target) { return LooksLikeAnExit(*target); });
}

}  // namespace

std::vector<int> Seeds() {
    int first = 0, last = 0;
    const char* given = std::getenv("GAMECORE_SEEDS");
    if (!given || std::sscanf(given, "%d-%d", &first, &last) < 1) return {};
    std::vector<int> seeds = {first};
    while (seeds.back() < last) seeds.push_back(seeds.back() + 1);
    return seeds;
}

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

CarelessVisit::CarelessVisit(int seed) : chance(seed), m_seed(seed) { Random::seed(seed); }

CarelessVisit::~CarelessVisit() {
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

void CarelessVisit::Live(double seconds, const std::function<bool()>& goesOn) {
    for (double passed = 0; passed < seconds && goesOn(); passed += kSlowFrame) {
        LeaveStore();
        outside::Settle();
        Clock::advance(kSlowFrame);
        Director::getInstance()->step(kSlowFrame);
        outside::Settle();
    }
}

// The phone's store covers the application until he has paid or given up.
void CarelessVisit::LeaveStore() {
    ShopHouse::Phone& phone = *world.shop.phone;
    if (phone.inStore.empty() || !OneIn(10)) return;
    phone.inStore.clear();
    if (OneIn(2)) return world.shop.HandOverReceipt();
    phone.CallBackVacResult(0, world.shop.LastOrder(), "Cancelled", 1);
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
testing::AssertionResult CarelessVisit::FindsHisWayOut(const std::function<void()>& serve,
                                                       const std::function<void()>& knack) {
    const std::string careless = fingers.LastDoings();
    bool isOut = false, hasTriedMenu = false;
    fingers.whenIdle = [&] {
        if ((isOut = hasTriedMenu && Fingers::Target("pBtnSettings"))) return;
        Node* menu = Fingers::Target("pBtnSet");
        if ((hasTriedMenu = menu && !hasTriedMenu && (!HasExitInFront(*menu) || OneIn(5))))
            fingers.Tap(*menu);
        if (fingers.IsIdle() && knack) knack();
        if (fingers.IsIdle()) TryAnExit();
        fingers.Rest(0.35);
    };
    Live(kMinute, [&] {
        if (serve) serve();
        return !isOut;
    });
    fingers.whenIdle = {};
    if (!isOut) {
        std::string seen;
        for (const Node* target : Fingers::Targets()) seen += " " + target->getName();
        Screenshot("careless_" + std::to_string(m_seed) + ".png");
        return testing::AssertionFailure() << "With seed " << m_seed << " he is stuck after" << careless
                                           << "\nHe has tried" << fingers.LastDoings() << "\nHe sees" << seen;
    }
    TapAt({5, 360});  // beside the menu
    StepSeconds(0.5f);
    return testing::AssertionSuccess();
}

// One of the front ones that he hasn't tried, else the one that he has tried longest ago. Hints and pick
// games want other taps.
void CarelessVisit::TryAnExit() {
    constexpr size_t kFront = 3;
    std::vector<Node*> exits = Fingers::Targets(), fresh;
    std::erase_if(exits, [](const Node* button) { return !LooksLikeAnExit(*button); });
    std::erase_if(m_tried, [&](const auto& tried) { return std::ranges::count(exits, tried.get()) == 0; });
    for (Node* exit : exits)
        if (std::ranges::none_of(m_tried, [&](const auto& tried) { return tried == exit; }))
            fresh.push_back(exit);
    const bool isInShop = Fingers::Target("VipPanel");  // where they would begin one purchase after another
    if (fresh.empty() && (exits.empty() || (OneIn(3) && !isInShop))) return fingers.Tap(fingers.Aim());

    Node* exit = fresh.empty() ? m_tried.front().get()
                               : fresh[fresh.size() - 1 - chance() % std::min(kFront, fresh.size())];
    if (fresh.empty()) m_tried.erase(m_tried.begin());
    m_tried.emplace_back(exit);
    fingers.Tap(*exit);
}
