// One player goes through all that the application has, and on the next day another one does the same on her
// phone.
#include <netinet/in.h>
#include <sys/socket.h>

#include <filesystem>
#include <map>
#include <set>

#include "common/ComMethod.h"
#include "engine/core/Census.h"
#include "framework/Ciphers.h"
#include "framework/FormatText.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/news/popups/VK_LobbyPopUpBulletin.h"
#include "lobby/news/wheel/WheelPrizes.h"
#include "settings.h"
#include "tests/kit/GameTest.h"
#include "tests/whole/World.h"

namespace {

using Counts = std::map<std::string, int>;

// Of both ends. Connections to the web server wait for the next request, and how many there are depends on
// how many requests have happened to overlap: they don't count.
int OpenSockets(int webPort) {
    int sockets = 0;
    // The entries are named by their numbers. The descriptor that reads this directory is among
    // them, but it's no socket and drops out with -1.
    for (const auto& file : std::filesystem::directory_iterator("/proc/self/fd")) {
        const int socket = std::stoi(file.path().filename());
        const auto portOf = [socket](auto end) {
            sockaddr_in address{};
            socklen_t size = sizeof address;
            return end(socket, reinterpret_cast<sockaddr*>(&address), &size) == 0 ? ntohs(address.sin_port)
                                                                                  : -1;
        };
        const int own = portOf(getsockname);
        // A listening socket has no peer, so its second port is -1 and it counts, unless it's the
        // web server's own. If the web port is 8080, a connection from 50000 to 8080 drops out at
        // both ends: at one by its peer's port, at the other by its own.
        sockets += own >= 0 && own != webPort && portOf(getpeername) != webPort;
    }
    return sockets;
}

// The entries are compared by name. Most of them come from the engine's running census, while
// search paths and sockets are counted at the moment of the call.
Counts CountAll(const World& world) {
    return {{"nodes", census.nodes},
            {"textures", census.textures},
            {"listeners", census.listeners},
            {"timers", census.timers},
            {"search paths", FileUtils::getInstance()->getSearchPaths().size()},
            {"sockets", OpenSockets(world.visit.server.Port())}};
}

// Also those of hidden nodes, which a tap may bring forth.
void CollectTexts(const Node& node, std::set<std::string>& texts) {
    if (const auto* label = dynamic_cast<const Label*>(&node)) texts.insert(label->getString());
    // Parts and children are two separate lists, and a text in either can be seen, so both are
    // walked down to the last level.
    for (const auto& part : node.getParts()) CollectTexts(*part, texts);
    for (const auto& child : node.getChildren()) CollectTexts(*child, texts);
}

// Steps are chained into the doings of a visit, which VisitTwice runs for two players. A step
// finds the lobby open and leaves it open, so that Done can compare the balance there and the next
// step can press its buttons.
class LongVisit : public GameTest {
protected:
    using Doings = std::function<void()>;
    static constexpr int kBob = friends_server::kBob;
    // What only Ann has, writes and reads.
    static constexpr const char* kAnnsOwn[] = {"Ann", "4711", "Otters"};
    // The windows in which everybody may read her name.
    static inline const std::set<std::string> kRankAnn = {"rankings", "race", "challenge"};

    void VisitTwice(const Doings& doings) {
        world.slotSpeed = 4;
        world.Start();
        // Ann has to come first, because LookAround searches only the later visit, for what she
        // has left behind.
        const auto first = VisitAs(World::kAnn, doings);
        Clock::advance(NewsDesk::kDay);
        const auto second = VisitAs(World::kBen, doings);
        // The first visit is the measure, not the state before it. What is loaded once and then
        // kept makes no difference, but what grows with each visit does.
        EXPECT_EQ(second, first);
        ExpectCleanLog();
    }

    // The numbers at its end: in the lobby, and then at the login.
    std::pair<Counts, Counts> VisitAs(const World::Player& player, const Doings& doings) {
        world.LogIn(player);
        Done("the login");
        doings();
        // Comes before the counting, so that whatever the way to the background and back leaves
        // behind is in the numbers too.
        GoToTheBackground();
        Counts inLobby = CountAll(world);
        inLobby.erase("nodes");  // what the lobby shows differs from player to player
        inLobby.erase("textures");
        world.LogOut();
        // Nodes and textures stay in this second count, as no player's lobby is open any more that
        // could make them differ.
        return {inLobby, CountAll(world)};
    }

    // --- what he does

    // The operator's news of the day, which come one after the other when he has logged in.
    void AnnounceNews() {
        // Has to run before the first login, since ClosePopups waits for the news right after it.
        constexpr const char* kAlways = "pop_id = 1\nopen_everyday = -1";
        world.news.PutPictureBulletin(kAlways);
        world.news.PutBulletinList(kAlways);
        world.news.SetBulletins(NewsDesk::Bulletin(7, BulletinInfo::kEachVisit));
        world.news.SetChains({{4, "2"}, {3, "78"}, {2, "3"}, {1, "1"}});
    }
    void ClosePopups() {
        // The pairs stand in the order in which the pop-ups come. One that doesn't appear within 3
        // seconds is reported, and the visit goes on.
        for (const auto& [popup, closer] : {std::pair("imgBull", "PopupPicture"),
                                            {"lobby_popup_bulletin", "Image_close"},
                                            {"bullList", "Button_Close"},
                                            {"Wheel", "BtnClose"}}) {
            EXPECT_TRUE(RunUntil([&] { return Find(popup); }, 3)) << popup;
            LookAround(popup);
            world.Press(closer, 1);
        }
        Done("the pop-ups");
    }

    void OpenEveryWindow() {
        for (const World::Window& window : World::LobbyWindows()) {
            world.Open(window);
            // Her name is allowed only while such a window is open. Done searches again when it
            // has closed.
            if (!kRankAnn.contains(window.name)) LookAround(window.name);
            world.Close(window);
            Done(window.name);
        }
    }

    // Only a mail leads there. The mailbox fetches it when it's opened for the first time.
    void OpenFriends() {
        world.friends->mails.push_back(friends_server::Mail(2, "Your friends", "Look at them.^&*4"));
        for (const char* button : {"pBtnMail", "Mail2", "BtnMailDetails"}) world.Press(button);
        EXPECT_TRUE(Find("TabGameFriends"));
        // One comparison for both players: Ann must see this friend and Ben must not. A list kept
        // from her visit would fail here, though the name isn't among those that LookAround knows.
        EXPECT_EQ(Find("Cleo") != nullptr, world.Who().id == World::kAnn.id);
        LookAround("the friends");
        world.Close({.name = "friends", .closers = {"BtnCloseFriends", "Button_Close"}});
        Done("the friends");
    }

    // What he has won or bought comes with a button.
    void Collect() {
        // A failure leaves only this method. The caller goes on, and its own check of the balance
        // fails as well if the coins haven't come.
        ASSERT_TRUE(RunUntil([this] { return Find("BtnGreen"); }, 30));
        StepSeconds(1);
        world.Press("BtnGreen", 3);
    }

    // Only who has never paid sees it.
    void BuyFirstOffer() {
        // Taken before the purchase, so that the check holds for whatever the player has at this
        // point.
        const int64_t coins = world.Coins();
        for (const char* button : {"pBtnReward", "BtnChange", "BtnBuy"}) world.Press(button);
        world.shop.HandOverReceipt();
        Collect();
        EXPECT_EQ(world.Coins(), coins + 2'000'000);
        EXPECT_FALSE(Find("pBtnReward"));
        Done("the first offer");
    }

    void Buy() {
        const int64_t coins = world.Coins();
        world.Press("BtnShop");
        world.Press("Item2");
        world.shop.HandOverReceipt();
        Collect();
        world.Press("BtnBack");
        EXPECT_EQ(world.Coins(), coins + 2'000'000);
        Done("a purchase");
    }

    // After the day's free spin the paid wheel takes its place.
    void SpinWheels() {
        constexpr int kSpin = 200, kPrize = 10'000;
        const int64_t coins = world.Coins();
        // The handler books the prize and also tells it, so kPrize and the text in the answer have
        // to stay the same number. Otherwise the window would show something else than the
        // balance.
        world.visit.server.On(kSpin, [this](Bytes) {
            world.SetCoins(world.Coins() + kPrize);
            return Packed(WheelSignPrize{1, kWheelCoins, "10000"}, FixedText<36>());
        });
        for (const char* button : {"pBtnSignIn", "BtnSpin"}) world.Press(button);
        Collect();
        // The first tap leads to a payment, and the second one, after the receipt, to the spin
        // that was paid for.
        world.Press("pBtnStart");
        world.shop.HandOverReceipt();
        Collect();
        world.Press("pBtnStart");
        Collect();
        world.Press("pBtnClose");
        // Two prizes and nothing else: 10'000 from the free spin and that of the paid wheel's
        // segment. The payment between them must bring no coins of its own.
        EXPECT_EQ(world.Coins(), coins + kPrize + GiftHouse::Prize(1, GiftHouse::kWonSegment));
        Done("the wheels");
    }

    void EnterCode() {
        constexpr int kRedeem = 151, kPrize = 500;
        // The answer doesn't depend on what was sent, so any other code would do as well. Tested
        // are the way through the windows and the balance after it.
        world.visit.server.On(kRedeem, [this](Bytes) {
            world.SetCoins(world.Coins() + kPrize);
            return Packed(1, 1, FixedText<20>("500"));
        });
        for (const char* button : {"pBtnSet", "pBtnChangKey"}) world.Press(button);
        Type("Your code", "SPRING");
        world.Press("BtnYellow");
        Collect();
        Done("a code");
    }

    // A web page, which tells the new balance and then closes.
    void ExchangeTickets() {
        world.Press("pBtnAddYB");
        auto* page = Find<ui::WebView>("web_page");
        ASSERT_TRUE(page);
        page->finishLoading(true);
        // The books change first, because the page tells the new total and not the gain: with
        // 3'000'000 before, it names 3'005'000.
        world.SetCoins(world.Coins() + 5000);
        page->navigate(FormatText("kestrova://enter?update_money_%d_close", world.Coins()));
        StepSeconds(1);
        EXPECT_FALSE(Find("web_page"));
        Done("the prize exchange");
    }

    void SendCoins() {
        const int64_t coins = world.Coins();
        world.Press("pBtnSendMoney");
        Type("ReceiverId", std::to_string(kBob));
        // The history is opened last, so that LookAround searches the list of sendings, where hers
        // would show up in Ben's visit.
        for (const char* button :
             {"BtnSearchReceiver", "BtnSendCoins", "BtnSendAmount", "BtnSendNow", "OK", "BtnHistory"})
            world.Press(button);
        LookAround("the sendings");
        world.Close({.name = "send coins", .closers = {"Button_Close"}});
        EXPECT_EQ(world.Coins(), coins - 1'025'000);
        Done("sending coins");
    }

    void Chat() {
        const std::string name = world.Who().name;
        // Checks both ends: the server has received the text under the expected request, and the
        // open window shows nothing of Ann's to Ben.
        const auto write = [&](ChatServer::Request request, const std::string& text) {
            Type("ChatInput", text);
            world.Press("BtnSend", 2);
            EXPECT_THAT(world.chat.Texts(request), testing::Contains(text));
            LookAround("the chat");
        };
        world.Press("BtnSmallChat");
        // The name makes each player's messages recognisable. If "Here is Ann" were still in the
        // window during Ben's visit, LookAround would find it.
        write(ChatServer::kToWorld, "Here is " + name);
        world.chat.Say(ChatServer::kPrivate, {kBob, "Bob"}, "A secret for " + name);
        world.Press("TabPrivate", 2);
        EXPECT_TRUE(Find("A secret for " + name));
        write(ChatServer::kToPlayer, "It's safe with " + name);
        world.Press("BtnCloseChat");
        Done("the chat");
    }

    void DrawTalisman() {
        // In the second visit this also shows that Ann's talisman hasn't stayed on the screen.
        EXPECT_FALSE(Find("pYunDaoIcon")) << "he has no talisman yet";
        GiftHouse::AllowDraws();
        // Reckoned anew in each visit, as the clock has moved by a day in between. The handler
        // takes it by value because it outlives this method.
        const auto end = static_cast<int32_t>(Clock::wallSeconds() + 2 * NewsDesk::kDay);
        world.visit.server.On(GiftHouse::kDraw, [end](Bytes) {
            return Packed(FixedText<20>("0"), FixedText<32>("2|2|80,81,87"), end);
        });
        for (const char* button : {"pBtnUserInfo", "Image_Btn_Add", "pBtnDraw", "pBtnConfirm", "Button_1"})
            world.Press(button, 1.5f);
        EXPECT_TRUE(Find("pYunDaoIcon"));
        Done("a talisman");
    }

    // Asks isChosen exactly once for each game, in the order of the list. A chooser that counts
    // relies on this.
    void Play(const std::function<bool(const World::Game&)>& isChosen) {
        for (const World::Game& game : world.Games()) {
            if (!isChosen(game)) continue;
            game.enter();
            game.play();
            LookAround(game.name);
            game.leave();
            Done(game.name);
        }
    }

    void GoToTheBackground() {
        world.visit.application.enterBackground();
        StepSeconds(5);
        world.visit.application.enterForeground();
        StepSeconds(1);
        Done("the background");
    }

    // --- what must hold

    // He is back in the lobby.
    void Done(const std::string& step) {
        // The player's record, the server's books and the text on the screen have to agree. A step
        // that changes the books must therefore let the news reach the lobby before it calls this.
        EXPECT_EQ(User().iMoney, world.Coins()) << "after " << step;
        EXPECT_TRUE(Find(ComMethod::GetMonyString(world.Coins()))) << "after " << step;
        LookAround(step);
    }

    // Does nothing in Ann's own visit. The search is for parts of a text and minds the case: "Ann"
    // would also be found in "Annual", so no such word may be on the screen when Ben looks.
    void LookAround(const std::string& place) {
        if (world.Who().id == World::kAnn.id) return;
        std::set<std::string> texts;
        CollectTexts(*Director::getInstance()->getRunningScene(), texts);
        for (const char* hers : kAnnsOwn)
            EXPECT_THAT(texts, testing::Each(testing::Not(testing::HasSubstr(hers)))) << "at " << place;
    }

    // Reads the log of both visits together, so it comes after the second. The password is looked
    // for as it is and as its digest.
    void ExpectCleanLog() {
        const std::string forbidden[] = {"missing window",
                                         World::kAnn.token,
                                         World::kBen.token,
                                         "guest-code",
                                         Visit::kPassword,
                                         MakeMD5(Visit::kPassword),
                                         std::string(settings::webBodySalt),
                                         std::string(settings::webMessageSalt),
                                         std::string(settings::aesKey),
                                         std::string(settings::httpDnsKey),
                                         std::string(settings::scriptKey)};
        for (const std::string& text : forbidden) EXPECT_FALSE(HasLogged(text)) << text;
    }

    World world{*this};
};

TEST_F(LongVisit, ThroughTheLobbyAndItsGames) {
    world.charged = 0;
    AnnounceNews();
    // The order matters. Pop-ups are closed before the lobby's buttons are pressed, the first
    // offer comes before any other purchase, and the friends' mail is there before another step
    // can open the mailbox.
    VisitTwice([this] {
        ClosePopups();
        BuyFirstOffer();
        OpenFriends();
        OpenEveryWindow();
        Buy();
        SendCoins();
        Chat();
        DrawTalisman();
        EnterCode();
        ExchangeTickets();
        SpinWheels();
        Play([](const World::Game& game) { return !game.theme; });
    });
}

// Each of these tests has every third theme.
constexpr int kShares = 3;
class LongVisitToSlots : public LongVisit, public testing::WithParamInterface<int> {};

TEST_P(LongVisitToSlots, ThroughTheirThemes) {
    VisitTwice([this] {
        // Starts at 0 in each visit, so both players get the same games. Only games with a theme
        // are counted, as && stops before the others: share 1 takes the themes 1, 4, 7 and so on,
        // counted from 0.
        int themes = 0;
        Play([&](const World::Game& game) { return game.theme && themes++ % kShares == GetParam(); });
    });
}

// The range leaves out its end, so the shares are 0, 1 and 2, and together they play each theme
// once.
INSTANTIATE_TEST_SUITE_P(Share, LongVisitToSlots, testing::Range(0, kShares));

}  // namespace
