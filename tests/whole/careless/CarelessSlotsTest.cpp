#include "lobby/logic/Shorthands.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "tests/whole/careless/CarelessVisit.h"

namespace SLOTCOMMON_NS {
namespace {

constexpr int kVisits = 3;
constexpr double kSittingSeconds = 25;
constexpr int64_t kSalePrice = 1000;

// Answers with the rounds of a theme's case in any order, and takes its time. It also sells free games.
class SlowRoom {
public:
    SlowRoom(ThemePlayer& player, Fingers::Chance& chance, const Fingers& fingers)
        : m_player(player), m_chance(chance), m_fingers(fingers) {
        std::vector<SlotHouse::Answer> listened = {{kSlotBuyFreeGame}};
        for (const ThemeRound& round : player.theme.rounds)
            for (const ThemeStep& step : round.steps) listened.push_back({step.request});
        player.house.PlanAnswers(listened);
        player.house.PlanAnswers({});
        constexpr int kEndless = 2;
        player.house.Send({RoomMessage(
            kSlotBuyFreeGameInfo,
            SlotBuyFreeGameInfo{.iKind = kEndless, .llMaxBet = 1000, .iPriceMultiple = 20, .iOfferNum = 1})});
    }

    void Serve() {
        const std::vector<SlotHouse::Request> requests = m_player.house.Requests();
        for (; m_heard < requests.size(); ++m_heard) Hear(requests[m_heard]);
        if (m_waiting.empty() || Clock::steadySeconds() < m_due) return;
        if ((m_step = StepFor(m_waiting.front().request))) {
            Book(AsBytes(m_waiting.front().bytes));
            for (const SlotHouse::Message& message : m_step->messages) m_player.house.Send(message);
        }
        m_waiting.pop_front();
    }
    // The answer that is owed now, or the next one, never comes.
    void FallSilent() { m_due = INFINITY; }
    // Not once the game has reckoned by itself what a claimed jackpot is worth, or has got parts of two
    // rounds.
    bool KnowsHisCoins() const { return m_knowsHisCoins; }
    // What the last answer wants the player to tap.
    std::vector<std::string> Choices() const { return m_step ? m_step->taps : std::vector<std::string>(); }

private:
    void Hear(const SlotHouse::Request& request) {
        const bool isPaid = request.first == kSlotStartReq || request.first == kSlotBuyFreeGame;
        const bool isNewBet = !isPaid && SlotHouse::IsIdle();  // he may change it as fast as he likes
        const std::string bytes = m_player.house.room.Messages(request.first).back();
        const bool isAgain = std::ranges::count(m_waiting, bytes, &Waiting::bytes) > 0;
        EXPECT_TRUE(isNewBet || !isAgain)
            << "request " << std::hex << request.first << " comes again before its answer, after"
            << m_fingers.LastDoings();
        if (request.first == kSlotStartReq && request.second > 1) m_knowsHisCoins = false;
        m_waiting.push_back({request, bytes});
        m_due = std::max(m_due, Clock::steadySeconds() + m_chance() % 8 / 10.0);
    }

    // A new round costs his bet, unless it's free or he has bought it.
    void Book(Bytes request) {
        m_player.house.money += m_step->coins;
        m_hasBought |= m_step == &m_sale;
        if (!m_isNewRound || m_step->request != kSlotStartReq) return;
        const auto spin = *ReadRecord<Slot_GameStartReq>(request, sizeof(GameMsgHead));
        if (spin.iFreeGame == 0 && !std::exchange(m_hasBought, false))
            m_player.house.money -= int64_t{spin.iUnitBet} * spin.iBetNum * spin.iBetMultiple;
    }

    const ThemeStep* StepFor(const SlotHouse::Request& request) {
        m_isNewRound = false;
        const auto fits = [&](const ThemeStep& step) {
            return step.request == request.first &&
                   (step.kind == ThemeStep::kAnyKind || step.kind == request.second);
        };
        if (!m_rest.empty() && fits(m_rest.front()))
            return &*std::exchange(m_rest, m_rest.subspan(1)).begin();
        std::vector<std::span<const ThemeStep>> starts, middles;
        for (const ThemeRound& round : m_player.theme.rounds)
            for (size_t at = 0; at < round.steps.size(); ++at)
                if (fits(round.steps[at]))
                    (at == 0 ? starts : middles).push_back(std::span(round.steps).subspan(at));
        m_isNewRound = !starts.empty();
        const auto& ways = m_isNewRound ? starts : middles;
        if (!m_isNewRound && !middles.empty()) m_knowsHisCoins = false;
        if (ways.empty()) return request.first == kSlotBuyFreeGame ? &m_sale : nullptr;
        const std::span<const ThemeStep> way = ways[m_chance() % ways.size()];
        m_rest = way.subspan(1);
        return &way.front();
    }

    ThemePlayer& m_player;
    Fingers::Chance& m_chance;
    const Fingers& m_fingers;
    size_t m_heard = 0;
    struct Waiting {
        SlotHouse::Request request;
        std::string bytes;
    };
    std::deque<Waiting> m_waiting;
    double m_due = 0;
    bool m_isNewRound = false, m_hasBought = false, m_knowsHisCoins = true;
    const ThemeStep m_sale{.request = kSlotBuyFreeGame,
                           .messages = {{RoomMessage(kSlotBuyFreeGameResult, Packed(0, kSalePrice))}},
                           .coins = -kSalePrice};
    const ThemeStep* m_step = nullptr;
    std::span<const ThemeStep> m_rest;  // of its round
};

class CarelessAtSlots : public CarelessVisit, public testing::WithParamInterface<int> {
protected:
    CarelessAtSlots() : CarelessVisit(100 + GetParam()) {}

    void TapSpin() {
        const Slot_BaseMainUILayer* screen = SlotHouse::Screen();
        if (screen && screen->m_pBottomUILayer->m_pSpinBtn)
            fingers.Tap(*screen->m_pBottomUILayer->m_pSpinBtn.get());
    }
    void TapChoice(const SlowRoom& room) {
        std::vector<std::string> names = room.Choices();
        for (const std::string& name : world.SlotPlayer().theme.taps) names.push_back(name);
        std::erase_if(names, [this](const std::string& name) { return !Find(name); });
        if (!names.empty()) fingers.Tap(*Find(names[chance() % names.size()]));
    }

    testing::AssertionResult Sit() {
        SlowRoom room(world.SlotPlayer(), chance, fingers);
        TapAround([&] {
            DisturbWeb();
            if (OneIn(4)) TapSpin();
            if (OneIn(3)) TapChoice(room);
        });
        Live(kSittingSeconds, [&] {
            room.Serve();
            if (OneIn(150)) Disturb(world.slotRoom);
            if (OneIn(1500)) room.FallSilent();
            return !SlotHouse::HasLeft();
        });
        Director::getInstance()->setTimeScale(4);  // a feature may take longer than his minute
        const testing::AssertionResult isOut = FindsHisWayOut([&] {
            room.Serve();
            if (fingers.IsIdle() && OneIn(20)) TapChoice(room);
        });
        Director::getInstance()->setTimeScale(1);
        if (isOut && !room.KnowsHisCoins()) world.SetCoins(User().iMoney);
        return isOut ? SeesHisCoins() : isOut;
    }
};

// Each visit has every third theme. GAMECORE_GAME=Roma is a visit to that game alone.
TEST_P(CarelessAtSlots, NeverPaysTwiceAndGetsOut) {
    world.hasThemeArt = OneIn(2);
    world.slotSpeed = 4;
    world.Start();
    world.LogIn(World::kAnn);
    std::vector<World::Game> games = world.Games();
    const char* wanted = std::getenv("GAMECORE_GAME");
    std::erase_if(games, [&, themes = 0](const World::Game& game) mutable {
        return !game.theme || (wanted ? game.name != wanted : themes++ % kVisits != GetParam());
    });
    std::ranges::shuffle(games, chance);
    for (const World::Game& game : games) {
        SCOPED_TRACE(game.name);
        game.enter();
        Director::getInstance()->setTimeScale(1);
        ASSERT_TRUE(Sit());
    }
}

INSTANTIATE_TEST_SUITE_P(Visits, CarelessAtSlots, testing::Range(0, kVisits));

}  // namespace
}  // namespace SLOTCOMMON_NS
