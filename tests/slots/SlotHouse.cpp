#include "tests/slots/SlotHouse.h"

#include "common/ComMethod.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/view/Slot_BaseGameLoading.h"
#include "slots/framework/view/Slot_BaseGameView.h"
#include "slots/framework/view/Slot_ResLoader.h"
#include "tests/app/net/GameRooms.h"
#include "tests/kit/DialogArt.h"
#include "tests/kit/SlotArt.h"

namespace SLOTCOMMON_NS {

namespace {

const std::map<int, std::string> kTexts = {
    {3, "You have free spins left."},
    {4, "Your bonus game is waiting."},
    {5, "You need more coins for this bet."},
    {7, "One moment, please"},
    {10, "The connection was lost."},
    {12, "Hold SPIN for automatic spins"},
    {13, "Three equal symbols win"},
    {14, "Spin again!"},
    {15, "Good luck!"},
    {16, "Here we go!"},
    {17, "Fingers crossed!"},
    {18, "Read the rules"},
    {19, "Bet up to %s"},
    {21, "Tap to go on"},
    {28, "PRICE"},
    {29, "Start "},
    {30, "free games"},
    {31, " at once,"},
    {32, "with the bet that you have chosen."},
    {34, "The offer ends in "},
    {37, "That can't be bought now."},
    {40, "Not now. Please try again."},
    {44, "Choose your "},
    {45, "bulls"},
    {46, "!"},
    {47, "horses"},
    {50, "for"},
    {55, "Line %d wins %s"},
    {57, "This bet isn't open to you yet."},
    {58, "This is what a spin costs."},
    {59, "Tap for your first spin."},
    {60, "Equal symbols on neighbouring reels win, from the left to the right, in any row, as now."},
    {61, "You have won this much with your first spin!"},
    {62, "The rules tell you the rest, and what each symbol pays."},
    {63, "Tap anywhere to go on"}};

template <class Layer>
Layer* InView() {
    Node* view = Slot_BaseGameView::shareGameView();
    if (!view) return nullptr;
    for (const auto& child : view->getChildren())
        if (auto* layer = dynamic_cast<Layer*>(child.get())) return layer;
    return nullptr;
}

}  // namespace

BaseInfoBase UsualBets(int multiple) {
    BaseInfoBase base{.iBigWinMultiple = {10, 20, 50},
                      .iUnitBet = 30,
                      .iBetNum = 1,
                      .iBetMultiple = multiple,
                      .autoSpinSetting = {10, 20, 50, -1, 100},
                      .iMaxBetIndex = 9};
    for (int bet = 0; bet <= base.iMaxBetIndex; ++bet) {
        base.iUnitBets[bet] = (bet + 1) * 10;
        base.iBetNums[bet] = 1;
    }
    return base;
}

std::string NumberedTexts(const std::map<int, std::string>& known, int count) {
    std::string texts;
    for (int i = 1; i <= count; ++i) {
        const auto text = known.find(i);
        texts += (text == known.end() ? "Text " + std::to_string(i) : text->second) + "\n";
    }
    return texts;
}

std::string PropsFallen(int count) {
    constexpr int kBagProp = 1001;
    return RoomMessage(kSlotPropBagNum, Packed(int32_t{1}, int32_t{kBagProp}, int32_t{count}));
}

void WriteReplay(const TempFolder& writable, const std::string& records, int64_t totalBet, int version) {
    writable.Write("slot_file/SlotRePlay_Data.dat",
                   Packed(std::string(64, '\0'), totalBet, '\0', static_cast<int8_t>(version),
                          std::string(50, '\0'), static_cast<int32_t>(records.size()), records));
}

SlotHouse::SlotHouse(Stage& player, int gameId)
    : gameId(gameId), ownRoom(std::make_unique<RoomServer>()), room(*ownRoom), m_player(player) {
    VK_LogicLayer::shareLogicLayer();  // it clears the player's record when it's made
    WriteDialogArt(player.shipped);
    ShipFiles(player.shipped);
    Announce();
    Listen(kSlotStartReq);
}

SlotHouse::SlotHouse(Stage& player, int gameId, RoomServer& knownRoom)
    : gameId(gameId), room(knownRoom), m_player(player) {
    Listen(kSlotStartReq);
}

void SlotHouse::ShipFiles(const TempFolder& shipped) {
    WriteSlotArt(shipped);
    shipped.Write("game_s_base.txt", NumberedTexts(kTexts, 63));
}

void SlotHouse::Announce() const {
    if (!ownRoom) return;
    TellRooms({RoomType(gameId, 1, "0", "100000000000", "1")}, {GameServer(gameId, 7, 1, room.Port())});
}

SlotHouse::~SlotHouse() {
    m_player.scene->removeAllChildren();
    VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = false;
    VK_LogicLayer::m_UserInfo = {};
    Slot_BaseGameLogic::m_baseLogicInfo = {};
    Slot_BaseGameLogic::m_baseLocalInfo = {};
}

// --- the way in

bool SlotHouse::Enter() {
    Purse::TakeOver(Purse::kCoins, money);
    m_player.scene->addChild(Slot_IntoGameLayer::create(nullptr, gameId));
    return Open();
}

bool SlotHouse::Greet() {
    if (!m_player.RunUntil([] { return Slot_BaseGameView::shareGameView() != nullptr; })) return false;
    MarkUpToDate();
    if (!m_player.RunUntil([] { return Local().m_bAuthenOK; })) return false;
    for (const std::string& notice : notices) Send({notice});
    room.Send(kSlotPlayerInfo, Packed(std::string(324, '\0'), money.load(), int64_t{0}, 1.0f));
    Send({BaseRecord()});
    return true;
}

bool SlotHouse::Open() {
    if (!Greet()) return false;
    const bool isThere = m_player.RunUntil([] { return Screen() && !InView<Slot_BaseGameLoading>(); }, 30);
    m_player.StepSeconds(0.5f);
    return isThere;
}

// The theme's folder, which its view has just named, needs no server.
void SlotHouse::MarkUpToDate() {
    Slot_ResLoader* loader = Slot_ResLoader::ShareResLoader();
    if (loader->GetGameResDir().empty()) return;
    m_player.writable.Write(loader->GetGameResDir() + "/res_conf.cf", "[info]\nupdate_time = 86400\n");
    loader->SetLastUpdateTime(static_cast<int>(Clock::wallSeconds()));
}

Slot_BaseMainUILayer* SlotHouse::Screen() { return InView<Slot_BaseMainUILayer>(); }

// --- the room

void SlotHouse::PlanAnswers(std::vector<Answer> answers) {
    for (const Answer& answer : answers) Listen(answer.request);
    const std::lock_guard lock(m_lock);
    m_answers = std::move(answers);
    m_requests.clear();
    m_next = 0;
}

void SlotHouse::Listen(int type) {
    room.On(type, [this, type](Bytes request) {
        Hear(type, request);
        return RoomServer::Answer();
    });
}

void SlotHouse::Hear(int type, Bytes request) {
    const Slot_GameStartReq spin = *ReadRecord<Slot_GameStartReq>(request, sizeof(GameMsgHead));
    const std::lock_guard lock(m_lock);
    m_requests.emplace_back(type, +spin.iFreeGame);
    if (m_next >= m_answers.size() || m_answers[m_next].request != type) return;
    const Answer& answer = m_answers[m_next];
    if (answer.mayCharge && type == kSlotStartReq && spin.iFreeGame == 0)
        money -= int64_t{spin.iUnitBet} * spin.iBetNum * spin.iBetMultiple;
    money += answer.coins;
    freeWin = answer.freeWin;
    for (const Message& message : answer.messages) Send(message);
    ++m_next;
}

void SlotHouse::Send(const Message& message) {
    const std::string_view body = std::string_view(message.bytes).substr(sizeof(GameMsgHead));
    room.Send(GameMessageType(AsBytes(message.bytes)), body, message.connection);
}

std::vector<SlotHouse::Request> SlotHouse::Requests() const {
    const std::lock_guard lock(m_lock);
    return m_requests;
}

std::string SlotHouse::Balance() const { return ComMethod::GetMonyString(money - freeWin, 1); }

std::string SlotHouse::Asked() {
    std::string asked;
    for (const std::string& request : room.Messages(kSlotStartReq))
        asked += ReadRecord<Slot_GameStartReq>(AsBytes(request))->iFreeGame ? "free " : "paid ";
    return asked;
}

// --- the player

void SlotHouse::TapSpin() {
    const Node& button = *Screen()->m_pBottomUILayer->m_pSpinBtn.get();
    m_player.TapAt(button.getParent()->convertToWorldSpace(button.getPosition()));
}

bool SlotHouse::IsIdle() {
    Slot_BaseMainUILayer* screen = Screen();
    return screen && screen->GetMainUiType() == Slot_BaseMainUILayer::kSpinIdle &&
           screen->m_pBottomUILayer->getBtnStatus() == Slot_BaseBottomUILayer::kCanSpin;
}

bool SlotHouse::Settle(float limitSeconds) {
    const bool isOver = m_player.RunUntil([] { return IsIdle(); }, limitSeconds);
    m_player.StepSeconds(1.1f);  // the coins are counted
    return isOver;
}

}  // namespace SLOTCOMMON_NS
