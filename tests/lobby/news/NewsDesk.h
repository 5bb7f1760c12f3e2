// The operator: he tells the web server what to answer, and puts his files where downloads lie.
#pragma once

#include <initializer_list>
#include <string>
#include <vector>

#include "app/net/GameProtocol.h"
#include "lobby/logic/records/Activities.h"
#include "tests/visit/Visit.h"

// To be made before the visit starts. The server's clock is a day ahead of the device's.
class NewsDesk {
public:
    // Noon of 16 January 2024, in UTC, which is the device's time zone.
    static constexpr int kServerTime = 1'705'406'400, kDay = 86400;
    // Lines for the files of pop-ups: all of January.
    static constexpr const char* kJanuary = "start_time = 2024-1-1 0:0:0\nend_time = 2024-1-31 23:0:0\n";
    static constexpr int kSignInBit = 9, kWheelBit = 47;

    NewsDesk(Stage& player, Visit& visit);

    // Who logs in next.
    void SetPlayer(std::initializer_list<int> flagBits, int signInDays = 1, int serverTime = kServerTime);
    void SetChains(const std::vector<PopupEventGroup>& login,
                   const std::vector<PopupEventGroup>& afterGame = {});
    // JSON objects with "," between them.
    void SetBulletins(const std::string& objects);
    void SetEvents(const std::vector<LobbyEventDataItem>& events);
    // The wheel's prizes have the ids 1 to 8. Days 1 to 7 have 1, 1, 2, 1, 1, 4 and 2 spins.
    void LetWin(const WheelSignPrize& prize);

    // Pictures are 960 by 600, and are closed in their middle.
    void PutPictureBulletin(const std::string& lines);
    void PutActivity(const std::string& lines);
    void PutBulletinList(const std::string& lines);
    // Pictures "banner_0.png" to "banner_2.png" come with it.
    void PutBanners(const std::string& sections);

    // Open since yesterday, with a page of 800 by 520 that the server has.
    LobbyEventDataItem Event(int id, const std::string& title, const std::string& conditions = {},
                             int popKind = 0);
    // Its one segment lasts all January.
    static std::string Bulletin(int id, int repetition, const std::string& moreMembers = {});
    static CommBullMsg Win(const std::string& name, int64_t coins);

private:
    Stage& m_player;
    Visit& m_visit;
};
