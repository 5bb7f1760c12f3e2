#include "tests/whole/World.h"

#include <stdexcept>

#include "app/GameSceneBase.h"
#include "framework/Ciphers.h"
#include "framework/FormatText.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/records/GameNumbers.h"
#include "tests/kit/SlotLobbyArt.h"
#include "tests/lobby/rankings/RankingServer.h"
#include "tests/lobby/rooms/RoomVisit.h"
#include "tests/lobby/rules/RuleArt.h"
#include "tests/lobby/settings/SettingsArt.h"
#include "tests/slots/windows/WindowArt.h"
#include "tests/update/screens/DownloadVisit.h"

namespace {

enum WebMessage {
    kConfiguration = 3,
    kRooms = 8,
    kPrizeExchange = 38,
    kSendCoins = 50,
    kAccountLogin = 115,
    kGuestLogin = 145,
    kUser = 146,
    kActivities = 183,
    kChallenge = 202,
};

// Bits of the player's flags.
constexpr int kSendsCoins = 6, kTopRow = 10, kTaskWheel = 13, kUnions = 17, kChats = 32, kPaidWheel = 56,
              kSlotBag = 57;

// The first house of all, since it replaces most files and answers.
std::shared_ptr<friends_server::Books> OpenRankingsAndFriends(Stage& player, Visit& visit,
                                                              const ChatServer& chat) {
    ranking_server::Open(player, visit, {});
    ranking_server::ServeRankings(visit.server);
    ranking_server::ServeRace(player, visit.server);
    ranking_server::ServeChallenge(visit.server, false);
    return friends_server::Open(player, visit, chat);
}

FixedText<20> AsDigits(int64_t number) { return std::string_view(std::to_string(number)); }

}  // namespace

unsigned World::Seed() {
    const char* seed = std::getenv("GAMECORE_SEED");
    return seed ? std::atoi(seed) : 1;
}

World::World(Stage& player)
    : stage(player),
      visit(player),
      friends(OpenRankingsAndFriends(player, visit, chat)),
      guild(union_server::Open(player, visit, {.role = union_server::kMember})),
      news(player, visit),
      shop(player, visit),
      gifts(player, visit, shop),
      events(player, visit, shop),
      holdem(player, visit),
      qiuqiu(player, visit, &holdem),
      zuzadu(player, visit, &qiuqiu),
      missile(player, visit),
      rocket(player, visit),
      scripts(player, visit) {
    AddTableGames();
    AddBettingGames();
    AddScriptGames();
    AddSlotGames();
    ShipLobby();
    ServeConfiguration();
    ServeRooms();
    ServePlayer();
    ServeChallenge();
    friends->mails = {friends_server::Mail(1, "Welcome, Ann")};
    news.SetChains({});
    news.SetEvents({news.Event(1, "Winter fair")});
    news.PutBulletinList("");
    // It keeps the first games clear of the activities' icons.
    news.PutBanners("[0]\nclick_event = 58\nimg_name = banner_0.png\n");
}

// The servers may still be asked while the application ends.
World::~World() {
    m_accounts.clear();
    for (const int type : {kSendCoins, kUser, kChallenge}) visit.server.On(type, [](Bytes) { return ""; });
}

void World::Need(bool holds, const std::string& what) const {
    if (holds) return;
    const std::string box = stage.Find("MsgBoxBg") ? " A box says: " + stage.TextOf("MsgBoxBg") : "";
    throw std::runtime_error("Not so that " + what + "." + box);
}

void World::NeedToSee(const std::string& text, const std::string& what) const {
    Need(stage.RunUntil([&] { return stage.Find(text); }, 3), FormatText("%s: %s", what, text));
}

// --- files and answers that several rooms have a share in

// The 777 room is left to the slot lobby.
void World::ShipLobby() {
    for (const auto write : {WriteRuleArt, WriteSettingsArt, WriteSlotLobbyArt,
                             SLOTCOMMON_NS::SlotHouse::ShipFiles, WriteSlotWindowArt})
        write(stage.shipped);
    std::string ids = FormatText("%d,%d", kSlotLobby, kMiniGames), tiles = "sheet VK_lobby_room.plist\n",
                names;
    for (int section = 0; const Game& game : m_games) {
        if (game.id == ScriptGames::kActivityGame) continue;
        names += FormatText("[%d]\ngame_id = %d\ngame_name = %s\nlv_limit_ingame = 0\n", section++, game.id,
                            game.name);
        if (game.id == kFishGame)
            names += FormatText("lua_game_dir = game_fish\nlua_game_size = %s\n", kDownloadQuestion);
        if (game.id == SLOTCOMMON_NS::kSlotVU777Zavoda || VK_LogicLayer::IfLuaSmallGameID(game.id)) continue;
        ids += FormatText(",%d", game.id);
        if (!game.theme) continue;
        tiles += FormatText(
            "  VK_lb_room_%d_bg.png 212x216 \"\" #25314d\n  VZ_lb_room_%d_zi.png 190x36 \"%s\" #25314d\n",
            game.id, game.id, game.name);
    }
    stage.Ship(tiles);
    stage.shipped.Write("game_info_2.conf", "[lobby_info]\nlobby_main_show_gameid_0 = " + ids + "\n" + names);
}

void World::ServeConfiguration() {
    constexpr int kChatChannels = 1 << 3 | 1 << 7 | 1 << 8, kRankingTabs = 1 << 15 | 1 << 18,
                  kCodes = 1 << 12;
    Payload configuration{std::string(6000, '\0')};
    configuration.At(8, kChatChannels | kRankingTabs | kCodes)
        .At(1508, "https://game.example/charge")
        .At(1768, "100,400,1000,5000,9000")
        .At(1896, "50000,300000,2000000,9000000,50000000")
        .At(2024, "1000,5000,20000,90000,500000")
        .At(3948, 1)
        .At(4212, 5000, 7400, "1,1,2,1,1,4,2")
        .At(4256, visit.server.Url("/replays/"));
    visit.server.On(kConfiguration, [configuration](Bytes) -> WebReply { return configuration; });

    visit.server.On(kPrizeExchange, [](Bytes) {
        return Packed(FixedText<128>("https://game.example/prizes"), 0, FixedText<128>());
    });

    const int64_t now = Clock::wallSeconds();
    std::vector<ActConfInfo> activities;
    for (const int id : {kActLuckyGift, kActIsland, kActFeatureCard, kActSlotChallenge}) {
        ActConfInfo& activity = activities.emplace_back(ActConfInfo{.iActID = id, .iOpenFlag = 1});
        activity.szShowStartTime = activity.szStartTime = AsDigits(now - NewsDesk::kDay);
        activity.szShowEndTime = activity.szEndTime = AsDigits(now + 5 * NewsDesk::kDay);
    }
    visit.server.On(kActivities, [reply = Counted(activities)](Bytes) { return reply; });
}

// One room of each game, whose kind and server have the game's number.
void World::ServeRooms() {
    std::vector<HttpRoomTypeRecord> types = {ChatServer::RoomKind()};
    std::vector<HttpServerInfo> servers = {ChatServer::RoomAt(chat.Port())};
    for (const Game& game : m_games) {
        if (!game.room) continue;
        types.push_back(RoomType(game.id, game.id, game.theme ? "0" : "10000", "900000000", "1000"));
        servers.push_back(GameServer(game.id, game.id, game.id, game.room->Port()));
    }
    visit.server.On(kRooms, [rooms = RoomsPayload(types, servers)](Bytes) { return rooms; });
}

void World::ServePlayer() {
    visit.server.On(kGuestLogin, [](Bytes) {
        return Packed(kAnn.id, FixedText<32>(kAnn.token), FixedText<64>("guest-code"));
    });
    visit.server.On(kAccountLogin, [](Bytes message) -> WebReply {
        if (AsText(message).find(MakeMD5(Visit::kPassword)) == std::string::npos)
            return WebReply::Refusal(9, "This password is wrong.");
        return Packed(kBen.id, FixedText<32>(kBen.token), 0);
    });
    visit.server.On(kSendCoins, [this](Bytes message) {
        friends->coins = Coins();
        const WebReply reply = friends_server::TakeCoins(*friends, message);
        SetCoins(friends->coins);
        return reply;
    });
}

void World::ServeChallenge() {
    constexpr int64_t kFee = 50'000, kPool = 8'050'000;
    visit.server.On(kChallenge, [this](Bytes) {
        shop.Change([](ShopHouse::Books& books) { books.coins -= kFee; });
        return Packed(AsDigits(Coins()), AsDigits(kPool));
    });
}

void World::KeepBooksOf(const Player& player) {
    m_who = player;
    shop.Change([&](ShopHouse::Books& books) { books = {.coins = player.coins, .charged = charged}; });
    OpenAccounts();
    gifts.WelcomeAnother();
    const bool isAnn = player.id == kAnn.id;
    if (!isAnn) {
        *friends = {};
        std::erase_if(guild->members, [](const UnionUserInfo& member) { return member.iUserID == kAnn.id; });
    }

    uint64_t flags = 0;
    for (const int bit : {kSendsCoins, kTopRow, kTaskWheel, kUnions, kChats, kPaidWheel, kSlotBag,
                          NewsDesk::kSignInBit, NewsDesk::kWheelBit, ranking_server::kRaceFlag,
                          ranking_server::kRankingsFlag, ranking_server::kSlotReplaysFlag})
        flags |= uint64_t{1} << bit;
    Payload record{visit.SetPlayer(player.name, player.coins)};
    record.At(344, static_cast<uint32_t>(flags))
        .At(356, 1)
        .At(872, 1)
        .At(1568, static_cast<uint32_t>(flags >> 32))
        .At(1772, isAnn ? union_server::kOtters : 0);
    visit.server.On(kUser, [this, record](Bytes) -> WebReply {
        const ShopHouse::Books books = shop.Now();
        return Payload(record)
            .At(276, AsDigits(books.coins))
            .At(304, static_cast<int32_t>(Clock::wallSeconds()))
            .At(320, books.charged)
            .At(1732, books.diamonds);
    });
}

void World::SetCoins(int64_t coins) {
    shop.Change([coins](ShopHouse::Books& books) { books.coins = coins; });
}

void World::OpenAccounts() {
    m_accounts.clear();
    for (TableHouse* house : std::initializer_list<TableHouse*>{&zuzadu, &qiuqiu, &holdem})
        m_accounts.push_back([house](int64_t gain) { return house->Me().llMoney += gain; });
    for (BettingHouse* house : std::initializer_list<BettingHouse*>{&missile, &rocket})
        m_accounts.push_back([house](int64_t gain) { return house->me.llMoney += gain; });
    m_accounts.push_back([this](int64_t gain) {
        return m_sittings.empty() ? m_lastCoins : m_sittings.back()->house.money += gain;
    });
    m_lastCoins = Coins();
    for (const auto& room : m_accounts) room(m_lastCoins - room(0));
}

// Once nobody is at work, so that a visit always goes the same way.
void World::Settle() {
    if (m_accounts.empty() || std::exchange(m_isSettling, true)) return;
    const std::shared_ptr<void> end(nullptr, [this](void*) { m_isSettling = false; });  // whatever is thrown
    outside::Settle();
    int64_t coins = Coins();
    for (const auto& room : m_accounts) coins += room(0) - m_lastCoins;
    if (coins == m_lastCoins) return;
    shop.Change([&](ShopHouse::Books& books) { books.coins = coins; });
    for (const auto& room : m_accounts) room(coins - room(0));
    m_lastCoins = coins;
}

// --- coming and going

void World::Start() {
    KeepBooksOf(kAnn);
    UserDefault::getInstance()->setBoolForKey("bonusdz_guide_complete", true);
    Need(visit.Start(), "the application starts");
}

void World::LogIn(const Player& player) {
    if (player.id != m_who.id) KeepBooksOf(player);
    if (player.id == kAnn.id) return Need(visit.LogInAsGuest(), "the guest comes into the lobby");
    Press("pBtnIDLogin");
    stage.Type("Your account ID", std::to_string(player.id));
    stage.Type("Your password", Visit::kPassword);
    stage.Tap("BtnGreen");
    Need(stage.RunUntil([&] { return stage.Find(player.name) && stage.Find("pBtnSet"); }, 30),
         "the account leads into the lobby");
    stage.StepSeconds(6);  // until the hints have gone
}

void World::LogOut() {
    for (const char* button : {"pBtnSet", "pBtnSettings", "BtnLogout"}) Press(button);
    Need(stage.RunUntil([this] { return stage.Find("pBtnGuestLogin"); }), "logging out leads to the login");
    stage.StepSeconds(1);
}

// --- the lobby

const std::vector<World::Window>& World::LobbyWindows() {
    static const std::vector<Window> windows = {
        {"profile", {"pBtnUserInfo"}, {"Button_1"}},
        {"shop", {"BtnShop"}, {"BtnBack"}},
        {"diamonds", {"BtnShop", "BtnTab1"}, {"BtnBack"}},
        {"exchange", {"BtnShop", "BtnTab2"}, {"BtnBack"}},
        {"bag", {"pBtnPackages"}, {"BtnClose"}},
        {"vip", {"pBtnVip"}, {"Button_Close"}},
        {"union", {"pBtnUnion"}, {"Button_Close"}},
        {"share", {"pBtnShare"}, {"Button_Close"}},
        {"mail", {"pBtnMail"}, {"Button_Close"}},
        {"events", {"pBtnEvent"}, {"BtnClose"}},
        {"send coins", {"pBtnSendMoney"}, {"Button_Close"}},
        {"sign-in", {"pBtnSignIn"}, {"BtnClose"}},
        {"chat", {"BtnSmallChat"}, {"BtnCloseChat"}},
        {"rankings", {"BtnRankings"}, {"BtnClose"}},
        {"race", {"pBtnCoinRank"}, {"Button_Close"}},
        {"lucky gift", {"pBtnYunDaoGift"}, {"pBtnClose"}},
        {"islands", {"pBtnIslandGift"}, {"btnClose"}},
        {"task wheel", {"pBtnTaskWheel"}, {"Button_Close"}},
        {"challenge", {"pBtnSlotsChallenge"}, {"btnCloseRules", "btnClose"}, true},
        {"feature cards", {"pBtnSlotsChallenge"}, {"pBtnCloseRule", "pBtnClose"}},
        {"service", {"pBtnSet", "pBtnKefu"}, {"Button_Close"}},
        {"settings", {"pBtnSet", "pBtnSettings"}, {"Button_Close"}},
        {"rules", {"pBtnSet", "pBtnHelp"}, {"Button_Close"}},
        {"bulletins", {"pBtnSet", "pBtnBulletin"}, {"Button_Close"}},
        {"slot lobby", {"pBtnGame-2"}, {"BtnBack"}},
    };
    return windows;
}

void World::Press(std::string_view name, float seconds) {
    Need(stage.RunUntil([&] { return stage.Find(name); }, 3), FormatText("he sees %s", name));
    stage.Tap(name);
    stage.StepSeconds(seconds);
}

void World::Open(const Window& window) {
    ScrollTo(kSlotLobby);
    if (window.isFirstOfName) {
        const char* name = window.taps.front();
        Need(stage.Find(name), FormatText("he sees %s", name));
        stage.Tap(stage.Find(name)->getParent()->getChildByName(name));
        stage.StepSeconds(0.7f);
    } else {
        for (const char* button : window.taps) Press(button);
    }
    Need(stage.RunUntil([&] { return stage.Find(window.closers.back()); }, 3),
         FormatText("the window '%s' opens", window.name));
}

void World::Close(const Window& window) {
    for (const char* button : window.closers)
        for (int taps = 0; stage.Find(button); ++taps) {
            Need(taps < 4, FormatText("the window '%s' closes", window.name));
            Press(button);
        }
}

bool World::ScrollTo(int game) {
    auto* list = stage.Find<ui::ScrollView>("BtnItemViews");
    const Node* tile = list ? list->find(FormatText("pBtnGame%d", game)) : nullptr;
    if (!tile) return false;
    const float width = list->getContentSize().width;
    const float x = list->convertToNodeSpace(tile->convertToWorldSpace({})).x;
    const float wanted = list->getInnerContainerPosition().x + width / 2 - x;
    list->setInnerContainerPosition(
        {std::clamp(wanted, width - list->getInnerContainerSize().width, 0.0f), 0});
    stage.Step(2);
    return true;
}
