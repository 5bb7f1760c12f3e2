// The union together with the rooms that it leads to.
#include "common/PZTwoBtn.h"
#include "lobby/chat/ui/Lobby_ChatLayer.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/VK_QvLobbyMyDetails.h"
#include "lobby/rankings/lists/VK_QvRankingLayer.h"
#include "lobby/shop/window/VK_QvShopLayer.h"
#include "lobby/union/VK_QvUnionMianLayer.h"
#include "tests/kit/ChatServer.h"
#include "tests/lobby/chat/ChatArt.h"
#include "tests/lobby/rankings/RankingArt.h"
#include "tests/lobby/rankings/RankingServer.h"
#include "tests/lobby/shop/ShopArt.h"
#include "tests/lobby/union/UnionTest.h"

class NeighboursTest : public UnionTest {
protected:
    NeighboursTest() {
        WriteChatArt(shipped);
        WriteRankingArt(shipped);
        WriteShopArt(shipped);
        chat.ListOn(visit.server);
        ranking_server::ServeRankings(visit.server);
    }

    template <class Window>
    static Window* ChildOf(const Node* parent) {
        for (Node* child : parent->getChildren())
            if (auto* window = dynamic_cast<Window*>(child)) return window;
        return nullptr;
    }
    // That window has taken the union's place, to which the player then comes back.
    template <class Window>
    void ExpectInstead(const std::string& picture) {
        Screenshot("union_to_" + picture + ".png");
        EXPECT_FALSE(Find(windows::kUnion)) << picture;
        EXPECT_EQ(Message(), "") << picture;
        Window* window = ChildOf<Window>(RunningLobby());
        ASSERT_TRUE(window) << picture;
        window->removeFromParent();
        Press("pBtnUnion");
    }

    ChatServer chat;
};

TEST_F(NeighboursTest, ChatRankingsShopAndProfileOpenFromTheUnion) {
    Enter({.role = kMember});
    Press("Button_2");
    EXPECT_TRUE(Find<PZTwoBtn>("TabUnion")->IsSelected());
    ExpectInstead<Lobby_ChatLayer>("chat");

    Press(InRow("Member", kCleo, "BtnChat"));
    EXPECT_TRUE(Find<PZTwoBtn>("TabPrivate")->IsSelected() && Find("Cleo"));
    ExpectInstead<Lobby_ChatLayer>("private_chat");

    Press("TabTasks");
    Press("Button_Rank");
    EXPECT_TRUE(Find("Union 1"));
    ExpectInstead<VK_QvRankingLayer>("rankings");

    User().iChargeFlag = 1;  // no first offer comes in the shop's place
    Press("TabStore");
    Press(BagCell(*this, kBoxProp));
    Press("Btn_AddVip");
    Press("Button_Go");
    ExpectInstead<VK_QvShopLayer>("shop");

    Press("ID:4711");
    Screenshot("union_to_profile.png");
    EXPECT_TRUE(ChildOf<VK_QvLobbyMyDetails>(Find(windows::kUnion)));
}
