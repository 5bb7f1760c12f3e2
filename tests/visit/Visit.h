// The whole application as a player meets it, from its start over the login into the lobby, with a web server
// that lets him in. It has every room that the program was built with.
#pragma once

#include <string>

#include "app/GameApplication.h"
#include "tests/kit/Stage.h"
#include "tests/kit/WebServer.h"

class Visit {
public:
    static constexpr int kGuestId = 4711, kAccountId = 4712;
    static constexpr const char* kPassword = "open123";

    // Ships the files of the login and the lobby, which shows these games. Until `Start` there is time to
    // ship more, and to change what the server answers.
    explicit Visit(Stage& player, const std::string& games = "10,11,12,13,80,87");
    ~Visit();

    // Who logs in next. The answer is his record, for those who want to change it and serve it themselves.
    std::string SetPlayer(const std::string& name, int64_t coins);

    // These are false if the player doesn't get so far. To the login:
    bool Start();
    // From there to the lobby, until the hints for newcomers have gone:
    bool LogInAsGuest();

    WebServer server;
    GameApplication application;

private:
    Stage& m_player;
    std::string m_name;
};
