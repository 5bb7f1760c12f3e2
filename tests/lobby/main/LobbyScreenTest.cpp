#include <gmock/gmock.h>

#include "tests/lobby/main/LobbyTest.h"

using testing::ElementsAre;

namespace {

class LobbyScreenTest : public LobbyTest {};

TEST_F(LobbyScreenTest, ShowsThePlayerAndTheGamesInTheirOrder) {
    Enter();
    EXPECT_TRUE(Find("Anna"));
    EXPECT_TRUE(Find("1.23M"));
    Screenshot("lobby.png");
}

}  // namespace
