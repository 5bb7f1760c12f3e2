// The lobby's chat: the strip, the channels, a private talk, the blacklist, and a cut connection.
#include "demo/Walk.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/shop/vip/VipLevels.h"
#include "slots/framework/slotlobby/Slot_MoreGameLayer.h"
#include "tests/kit/SlotLobbyArt.h"
#include "tests/lobby/chat/ChatVisit.h"

namespace {

// Bob's id comes back in the names looked for below, BtnPartner5001 and ID:5001.
const Chatter kBob{5001, "Bob"}, kCleo{5002, "Cleo", 3};

// The scenes depend on their order. WriteToTheWorld opens the chat, the next two work inside it,
// and AnswerAndBlock closes it. LoseTheConnection then reads the lobby's strip, and GoToTheSlots
// looks for the line that was said there.
class Chatting {
public:
    Chatting(Walk& walk, ChatServer& server) : m_walk(walk), m_server(server) {}

    void ReadTheStrip() {
        m_walk.Expect(LobbyChat().IsMainSocketConnect(), "the chat has connected while the lobby loaded");
        m_server.Announce("Welcome! Your #daily gift# is waiting.^&*5");
        m_server.Say(ChatServer::kWorld, kBob, "Hi all!");
        m_server.Say(ChatServer::kWorld, kCleo, "Good luck");
        // Waiting for the last line said makes sure that the picture has both.
        See("Good luck", "the strip shows what others say");
        m_walk.Show("chat-strip", "The strip in the lobby shows the latest two lines of the chat.");
    }

    void WriteToTheWorld() {
        Tap("BtnSmallChat");
        // The blank at the end stays in the text and separates the emoji that is added after it.
        m_walk.Type("ChatInput", "Hello everybody ");
        Tap("BtnShowFace");
        Tap("BtnFace0");
        m_walk.Show("chat-emoji", "A tap opens the chat. Ann writes, and picks an emoji.");
        Tap("BtnSend");
        // The whole list is compared, so a second sending or a changed blank would fail as well as
        // a missing message.
        m_walk.Expect(
            m_server.Texts(ChatServer::kToWorld) == std::vector<std::string>{"Hello everybody \U0001F603"},
            "the server gets her text");
        m_walk.Show("chat-world", "Her message stands on the right, below those of the world.");
    }

    void LookAtTheOtherChannels() {
        // The messages for both channels are sent while neither tab has been opened, so they must
        // be kept until Ann looks.
        m_server.Say(ChatServer::kVip, kCleo, "Tonight is my night");
        m_server.Say(ChatServer::kVip, kCleo, "13&*^0&*^2500000&*^1");
        m_server.Say(ChatServer::kUnion, kCleo, "15*&^@#$*Who helps with the union's task?");
        Tap("TabVip");
        // The banner is made from the coded message above: its 2500000 appears with separators.
        See("2,500,000", "a big win has its banner");
        // The cast gives null when the node is missing or isn't an edit box. The test of `field`
        // then fails the expectation before the pointer is used.
        const auto* field = dynamic_cast<ui::EditBox*>(m_walk.Find("ChatInput"));
        m_walk.Expect(
            field && field->getPlaceHolder() == "For " + VipLevels::GetVipName(0) + " VIPs and above",
            "the field names the level that writing there takes");
        m_walk.Show("chat-vip", "The VIPs' channel tells of big wins, which can be liked.");
        Tap("TabUnion");
        See("Who helps with the union's task?", "her union's message shows");
        m_walk.Show("chat-union", "Her union has a channel of its own.");
    }

    // Bob and Cleo have both written before the tab opens. Ann answers without choosing a partner,
    // and the talk that is open is Bob's.
    void AnswerAndBlock() {
        m_server.Say(ChatServer::kPrivate, kBob, "Can you lend me some coins?");
        m_server.Say(ChatServer::kPrivate, kCleo, "See you at the table");
        Tap("TabPrivate");
        See("Can you lend me some coins?", "the private message shows");
        m_walk.Type("ChatInput", "Sorry, no.");
        Tap("BtnSend");
        m_walk.Expect(m_server.Texts(ChatServer::kToPlayer) == std::vector<std::string>{"Sorry, no."},
                      "Bob gets her answer");
        m_walk.Show("chat-private", "She answers a private message; another one waits.");
        Tap("BtnPartner5001");
        m_walk.Show("chat-menu", "A tap on her partner opens a menu.");
        Tap("Block");
        m_server.Say(ChatServer::kPrivate, kBob, "Please!");
        // That something doesn't arrive can't be waited for with a condition, so the message gets
        // three seconds to come before its absence is checked.
        m_walk.StepSeconds(3);
        m_walk.Expect(!m_walk.Find("BtnPartner5001"), "nothing more of Bob's arrives");
        Tap("TabBlacklist");
        See("ID:5001", "he is on the blacklist");
        m_walk.Show("chat-blacklist", "She has blocked him.");
        Tap("BtnCloseChat");
    }

    void LoseTheConnection() {
        m_server.Cut();
        // The client notices the cut only while frames run. Without this wait the next steps could
        // begin with the old connection still counted as up.
        m_walk.Expect(m_walk.RunUntil([] { return !LobbyChat().IsMainSocketConnect(); }),
                      "the connection is cut");
        // The first of the two authentication requests came from the login, so the second proves a
        // new connection that nobody tapped for.
        m_walk.Expect(m_walk.RunUntil([&] { return m_server.Messages(kGameAuthenReq).size() == 2; }, 21),
                      "the chat connects again by itself");
        // Cleo speaks only after the second request, so her line has to travel over the new
        // connection.
        m_server.Say(ChatServer::kWorld, kCleo, "You're back");
        See("You're back", "messages arrive again");
        m_walk.Say("The connection was cut, and has come back by itself.");
    }

    void GoToTheSlots() {
        // The -2 is the first entry of the list of games that Play gives to the visit.
        Tap("pBtnGame-2");
        m_walk.StepSeconds(2);
        // The same text may stand elsewhere on the screen, so the loop climbs from the line
        // through its parents until it meets the strip. If the line or the strip is missing, or
        // the line lies outside it, the climb ends at null and the expectation fails.
        const Node* strip = m_walk.Find("BtnSlotChat");
        const Node* line = m_walk.Find("You're back");
        while (line && line != strip) line = line->getParent();
        m_walk.Expect(line != nullptr, "the slot lobby's strip has the same lines");
        m_walk.Show("chat-slot-lobby", "The slot lobby has a strip with the same lines.");
        Tap("BtnSlotChat");
        See("BtnSend", "it opens the chat too");
    }

private:
    // Two frames before the tap let the scene take in what the server has just sent, and 0.3
    // seconds after it let the chat react.
    void Tap(std::string_view name) {
        m_walk.Step(2);
        m_walk.Tap(name);
        m_walk.StepSeconds(0.3f);
    }
    // Messages need some frames to arrive and be drawn, so this runs the application until the
    // text is there instead of looking once.
    void See(std::string_view text, const char* what) {
        m_walk.Expect(m_walk.RunUntil([&] { return m_walk.Find(text) != nullptr; }), what);
    }

    Walk& m_walk;
    ChatServer& m_server;
};

}  // namespace

void Play(Walk& walk) {
    // The server is declared before the visit and so outlives it, which matters because the client
    // stays connected until the visit ends.
    ChatServer server;
    // The rules have to be set before the start, since the chat connects while the lobby loads.
    server.Admit({.vipChatNeedVip = 1, .likeAward = 500});
    Visit visit(walk, "-2,10,12,13,80,87");
    WriteSlotLobbyArt(walk.shipped);
    AddChatTo(visit, walk, server, 1);
    walk.Expect(visit.Start() && visit.LogInAsGuest(), "the guest comes into the lobby");

    Chatting ann(walk, server);
    ann.ReadTheStrip();
    ann.WriteToTheWorld();
    ann.LookAtTheOtherChannels();
    ann.AnswerAndBlock();
    ann.LoseTheConnection();
    ann.GoToTheSlots();
}
