#include "tests/lobby/events/EventHouse.h"

#include "app/net/GameLogicLayer.h"
#include "framework/net/WebMessageHead.h"
#include "lobby/events/bag/SLot_ResidentActivity.h"
#include "lobby/events/column/CommonActivity.h"
#include "lobby/events/guides/QvGameActiGuideLayer.h"
#include "lobby/events/relief/GameJiuJiAdmLayer.h"
#include "lobby/events/task_wheel/VK_QvTaskWheelLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"
#include "tests/lobby/events/EventArt.h"

using namespace SLOTCOMMON_NS;

namespace {

constexpr int kReliefLine = 10'000, kShareBit = 43, kAdBit = 58;

}  // namespace

EventHouse::EventHouse(Stage& player, Visit& visit, ShopHouse& shop)
    : m_player(player), m_visit(visit), m_shop(shop) {
    constexpr int kBagBit = 57;
    WriteEventArt(player.shipped);
    // The slot's house has made the lobby's logic before the application could hear of its server.
    GameLogicLayer::shareGameLogicLayer()->SetLogHttpUrl(visit.server.Url());
    shop.SetFlags({kBagBit});
    ServeWheel();
    On(kRelief, [this](ByteReader&) {
        Pay(kReliefCoins);
        m_shop.Change([](ShopHouse::Books& books) { books.reliefs = std::max(books.reliefs - 1, 0); });
        return Packed(m_shop.Now().reliefs, kReliefCoins, 0, 0);
    });
    On(kOtherAward, [this](ByteReader&) {
        Pay(kAdCoins);
        return Packed(1, 1, kAdCoins);
    });
}

// The server may still be asked while the application ends.
EventHouse::~EventHouse() {
    for (const int type : m_served) m_visit.server.On(type, [](Bytes) { return ""; });
}

void EventHouse::On(int type, std::function<WebReply(ByteReader&)> answer) {
    m_served.push_back(type);
    m_visit.server.On(type, [answer = std::move(answer)](Bytes message) {
        ByteReader request(message.subspan(sizeof(TXWebMsgHead)));
        return answer(request);
    });
}

void EventHouse::Pay(int64_t coins) {
    m_shop.Change([coins](ShopHouse::Books& books) { books.coins += coins; });
}

// --- relief

void EventHouse::BookPoor(int reliefs) {
    m_shop.Change([reliefs](ShopHouse::Books& books) {
        books = {.coins = 0, .pouches = 0, .reliefs = reliefs, .reliefLine = kReliefLine};
    });
    m_shop.SetFlags({kShareBit, kAdBit});
}

void EventHouse::MakePoor(int reliefs) {
    BookPoor(reliefs);
    Purse::TakeOver(Purse::kCoins, 0);
    User().iChargeFlag = 1;
    User().iRemainReliefTimes = reliefs;
    Logic().m_vcPropInfo.clear();
    VK_LogicLayer::m_LobbyInfo.iShowAlmsMoney = kReliefLine;
    VK_LogicLayer::m_LobbyInfo.strADReliefNum = "1";
    VK_LogicLayer::m_LobbyInfo.strShareUrl = "https://share.test/page";
    for (const int bit : {kShareBit, kAdBit}) VK_LogicLayer::SetUserInfoFlagOneBit(bit, true);
}

void EventHouse::TellAd(int type, int code) {
    Platform().SendRewardedAdLogByPlatformType(type, code, {});
    m_player.Step(2);
}

// --- the task wheel

void EventHouse::ServeWheel() {
    constexpr int kCoinsProp = 1, kEnd = 1'706'000'000;
    On(kWheel, [this](ByteReader&) {
        const OneTaskWheelTaskDef tasks[] = {{1, 12, 10, 0}, {2, 20, 50, 0}, {3, 0, 1, 0},
                                             {4, 0, 1, 0},   {5, 1, 1, 1},   {6, 1, 3, 0}};
        std::array<OneTaskWheelItemDef, 6> items;
        for (int segment = 1; segment <= 6; ++segment)
            items[segment - 1] = {.iPropID = kCoinsProp,
                                  .szPropNum = FixedText<20>(std::to_string(WheelCoins(segment)))};
        for (int spin = 0; spin < m_won; ++spin) items[kWonSegments[spin] - 1].iGetFlag = 1;
        return Packed(TaskWheelHead{kEnd, m_spins, kReferrerCoins, 0, {}, 6}, tasks, 6, items);
    });
    On(kSpin, [this](ByteReader&) {
        const int segment = kWonSegments[m_won++];
        Pay(WheelCoins(segment));
        return TaskWheelSpinResDef{segment, --m_spins, kCoinsProp,
                                   FixedText<20>(std::to_string(WheelCoins(segment)))};
    });
    On(kFinishTask, [this](ByteReader& request) { return Packed(request.Read<int>(), ++m_spins); });
    On(kReferrer, [this](ByteReader&) {
        Pay(kReferrerCoins);
        return Packed(kReferrerCoins, FixedText<20>(std::to_string(m_shop.Now().coins)));
    });
}

void EventHouse::GiveWheel(int spins) {
    constexpr int kWheelBit = 13;
    m_spins = spins;
    VK_LogicLayer::SetUserInfoFlagOneBit(kWheelBit, true);
    RunningLobby()->OnRefreshActivityIcon();
    m_player.StepSeconds(1);
}

// --- in games

bool EventHouse::EnterSlot(TestHouse& slot) {
    constexpr int kOn = 1, kPouchCoins = 1000;
    slot.Announce();
    slot.money = User().iMoney;
    slot.room.On(kSlotPropBagUseReq, [](Bytes message) {
        const int count = ByteReader(message.subspan(sizeof(GameMsgHead))).Read<int>();
        return RoomMessage(kSlotPropBagUsed, Packed(1, count, 0, int64_t{kPouchCoins} * count, '\0'));
    });
    m_player.Tap("pBtnGame" + std::to_string(slot.gameId));
    if (!slot.Open()) return false;
    slot.Send({RoomMessage(kSlotPropBagInfo, Packed(1, 1, ShopHouse::kPouch, kOn, kOn))});
    m_player.StepSeconds(1);
    return true;
}

void EventHouse::TapBag() {
    m_player.Tap("DJk_icon_bb.png");
    m_player.StepSeconds(1);
}

void EventHouse::TellTask(TableHouse& table) {
    WriteArt(m_player.writable, R"(
picture task_icon.png 100x100 "Task" #c0502a
picture task_guide.png 700x400 "Win ten hands today" #4a3a86
)");
    table.Tell(ActGameBaseTaskInfoMsg{.head = {.usType = kGameTaskInfo},
                                      .iKind = 1,
                                      .iValue = 4,
                                      .szPicture = "task_icon.png",
                                      .szLink = "task_guide.png",
                                      .szText = {}});
}
