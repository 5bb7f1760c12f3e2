#include "tests/lobby/news/NewsDesk.h"

#include <cstdlib>
#include <ctime>

#include "framework/Files.h"
#include "framework/FormatText.h"
#include "tests/lobby/news/NewsArt.h"

namespace {

constexpr size_t kReplyHead = 8;
constexpr const char* kCloseInMiddle = "close_btn_rect = 430,250,100,100\n";

template <class Record>
std::string Counted(const std::vector<Record>& records, const std::string& between = {}) {
    std::string list = Packed(static_cast<int32_t>(records.size()), between);
    for (const Record& record : records) list += Packed(record);
    return list;
}

void Answer(Visit& visit, int type, const std::string& payload) {
    visit.server.On(type, [payload](Bytes) { return payload; });
}

}  // namespace

NewsDesk::NewsDesk(Stage& player, Visit& visit) : m_player(player), m_visit(visit) {
    constexpr size_t kNextDay = 4216;
    WriteNewsArt(player.shipped);
    SetPlayer({});
    const std::string signIn = Packed(int32_t{7400}, FixedText<32>("1,1,2,1,1,4,2"));
    Answer(visit, 3, std::string(6000, '\0').replace(kNextDay - kReplyHead, signIn.size(), signIn));
    const std::vector<WheelSignPrize> prizes = {{1, 1, "10000"},   {2, 2, "5"}, {3, 3, "20"},
                                                {4, 1, "1500000"}, {5, 5, "1"}, {6, 1, "250000"},
                                                {7, 7, "3"},       {8, 2, "50"}};
    Answer(visit, 199, Packed(int32_t{77}, int32_t{0}, Counted(prizes)));
}

void NewsDesk::SetPlayer(std::initializer_list<int> flagBits, int signInDays, int serverTime) {
    std::string player = m_visit.SetPlayer("Ann", 1'234'567);
    const auto put = [&player](size_t at, int32_t value) {
        player.replace(at - kReplyHead, 4, Packed(value));
    };
    put(304, serverTime);
    put(356, signInDays);
    for (const int bit : flagBits)
        player[(bit < 32 ? 344 : 1568) - kReplyHead + bit % 32 / 8] |= static_cast<char>(1 << bit % 8);
    Answer(m_visit, 146, player);
}

void NewsDesk::SetChains(const std::vector<PopupEventGroup>& login,
                         const std::vector<PopupEventGroup>& afterGame) {
    Answer(m_visit, 198, Counted(login) + Counted(afterGame));
}

void NewsDesk::SetBulletins(const std::string& objects) {
    const std::string text = R"({"main": [)" + objects + "]}";
    Answer(m_visit, 206, Packed(int64_t{0}, static_cast<int32_t>(text.size()), text));
}

void NewsDesk::SetEvents(const std::vector<LobbyEventDataItem>& events) {
    Answer(m_visit, 159,
           std::string(32, '\0') + Counted(events, Packed(int32_t{sizeof(LobbyEventDataItem)})));
}

void NewsDesk::LetWin(const WheelSignPrize& prize) { Answer(m_visit, 200, Packed(prize, FixedText<36>())); }

// The first of two values counts, so the given lines come first.
void NewsDesk::PutPictureBulletin(const std::string& lines) {
    WriteArt(m_player.writable, R"(picture bulletin.png 960x600 "Welcome back! Tap here to close." #2f7d5b)");
    m_player.writable.Write("game_img_bull.conf", "[img_bull]\n" + lines + "\nbull_img = bulletin.png\n" +
                                                      kCloseInMiddle + kJanuary);
}

void NewsDesk::PutActivity(const std::string& lines) {
    WriteArt(m_player.writable, R"(picture activity.png 960x600 "Festival! Tap here to close." #a0622d)");
    m_player.writable.Write(
        "game_activity.conf",
        "[pop_activity]\n" + lines + "\nactivity_img = activity.png\n" + kCloseInMiddle + kJanuary);
}

void NewsDesk::PutBulletinList(const std::string& lines) {
    m_player.writable.Write("game_bull.conf", "[bull_list]\n" + lines + R"(
bull_1_title_left = New game
bull_1_title_top = Rivo has come
bull_1_content = Four jackpots wait for you.!@!@Good luck!
bull_1_id = 1
bull_2_content = A notice without a tab isn't shown.
bull_3_title_left = Tournament
bull_3_title_top = Every evening
bull_3_content = The rules are on our page.
bull_3_id = 1
bull_3_type = 99
bull_3_url = http://example.test/rules
)" + kJanuary);
}

void NewsDesk::PutBanners(const std::string& sections) {
    WriteArt(m_player.writable, R"(picture banner_%d.png 0..2 216x398 "Banner" #a0622d)");
    m_player.writable.Write("game_lobby_banner_new.conf", sections);
}

LobbyEventDataItem NewsDesk::Event(int id, const std::string& title, const std::string& conditions,
                                   int popKind) {
    const std::string page = FormatText("page_%d.png", id);
    WriteArt(m_player.shipped, FormatText(R"(picture server/%s 800x520 "%s" #7a4fa3)", page, title));
    m_visit.server.Serve("/" + page, ReadWholeFile(m_player.shipped.Path() + "server/" + page).value());
    LobbyEventDataItem event{};
    event.iEventID = id;
    event.szTitle.Set(title);
    event.window[0] = {kServerTime - kDay, kServerTime + 3 * kDay};
    event.szCondition.Set(conditions);
    event.szPictureUrl.Set(m_visit.server.Url("/" + page));
    event.iPopKind = popKind;
    return event;
}

std::string NewsDesk::Bulletin(int id, int repetition, const std::string& moreMembers) {
    return FormatText(R"({%s "event_id": %d, "popup_type": [%d], "activity_type": 2, "title1": "Card %d",
        "start_time": "2024-1-1 0:0:0", "end_time": "2024-1-31 0:0:0", "time_zone": ["2024-1-31 0:0:0"]})",
                      moreMembers, id, repetition, id);
}

CommBullMsg NewsDesk::Win(const std::string& name, int64_t coins) {
    CommBullMsg win{};
    win.iGameID = 80;
    win.cRewardType = 1;
    win.cKind = 3;
    win.szNickName.Set(name);
    win.iUserID = 8;
    win.llMoney = coins;
    return win;
}
