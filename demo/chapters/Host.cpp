// What ships: the library itself, in the hands of a host that knows only its exported functions.
#include <cstdlib>

#include "demo/Walk.h"
#include "framework/FormatText.h"
#include "slots/framework/view/Slot_ResLoader.h"
#include "tests/app/net/GameRooms.h"
#include "tests/slots/themes/ThemePlayer.h"
#include "tests/slots/themes/aztec/AztecCase.h"
#include "tests/visit/Visit.h"

using namespace SLOTCOMMON_NS;

namespace {

// An upright game and its room, as a player finds them who has loaded it before.
class UprightGame {
public:
    // The theme's files, lobby button and art have to lie in walk.shipped before Play starts the
    // host, which gets that directory as an argument. The base class of the work is m_house: its
    // room answers the host's login while the host runs.
    explicit UprightGame(Walk& walk) : m_house(walk, m_theme.id) {
        for (const auto& [name, content] : m_theme.files) walk.shipped.Write(name, content);
        WriteLobbyButton(walk.shipped, m_theme);
        WriteThemeArt(walk.shipped, m_theme.art, true);
        Slot_ResLoader* loader = Slot_ResLoader::ShareResLoader();
        loader->Init(Slot_ResLoader::kVersion, "aztk");
        UserDefault::getInstance()->setIntegerForKey("xk_slot_speed_guide", 1);
        loader->SetLastUpdateTime(1);
        // The file is written under the directory that the loader names after Init. Its
        // update_time of 2000000000 is far above the 1 set through SetLastUpdateTime.
        walk.writable.Write(loader->GetGameResDir() + "/res_conf.cf", "[info]\nupdate_time = 2000000000\n");
        m_house.PlanAnswers({{.messages = m_theme.rounds[0].steps[0].messages}});
        m_house.room.On(kGameAuthenReq, [this](Bytes request) {
            if (!std::exchange(m_hasGreeted, true)) {
                // The body is packed in this order: 324 zero bytes, the house's balance as it
                // stands at this moment, a 64-bit zero and the float 1.0.
                m_house.room.Send(kSlotPlayerInfo,
                                  Packed(std::string(324, '\0'), m_house.money.load(), int64_t{0}, 1.0f));
                m_house.Send({m_theme.base});
            }
            return RoomServer::LetIn(request);
        });
    }
    // Room type 1 and the server entry share the theme's id, and the entry carries the port of the
    // house's own room, so a client that follows the list arrives there.
    std::string Rooms() const {
        return RoomsPayload({RoomType(m_theme.id, 1, "0", "100000000000", "1")},
                            {GameServer(m_theme.id, 7, 1, m_house.room.Port())});
    }

private:
    // Must stay above m_house: members are initialized in the order of their declaration, and
    // m_house is built from m_theme.id.
    const ThemeCase m_theme = kAztecCase.Make();
    SlotHouse m_house;
    bool m_hasGreeted = false;
};

}  // namespace

void Play(Walk& walk) {
    Visit files(walk, FormatText("10,%d", kSlotAztec));
    const UprightGame game(walk);
    constexpr int kRooms = 8;
    // The room list is built once, here, and the handler keeps its own copy to return on each
    // request.
    files.server.On(kRooms, [rooms = game.Rooms()](Bytes) { return rooms; });
    walk.Ship("sound music/vorn_button_click.mp3 0.1");
    // The program and log paths are relative, so the walk has to start in the directory that holds
    // build. The quotes keep a path with spaces in one piece.
    const std::string command = "build/release/host build/release/libgamecore.so '" + walk.shipped.Path() +
                                "' '" + walk.writable.Path() + "' build/pictures/host 2>build/host.log";
    // std::system blocks until the host has ended, so files and game stay alive to serve it. A
    // host that can't start or exits with another status than 0 fails the expectation.
    walk.Expect(std::system(command.c_str()) == 0, "the host runs the library (see build/host.log)");
}
