// A mail with a gift, the friends' window with all its pages, and coins for others.
#include "common/ComMethod.h"
#include "demo/Walk.h"
#include "framework/FormatText.h"
#include "lobby/friends/VK_QvFriendLayer.h"
#include "lobby/friends/mail/VK_MailLayer.h"
#include "lobby/friends/send_coins/VK_QvSendMoneyLayer.h"
#include "tests/lobby/friends/FriendsServer.h"

using namespace friends_server;

namespace {

// The scenes share one account and one set of books, so their order fixes the numbers. Her coins
// go from 20,250,000 after the mail to 20,255,000 after Cleo's gift, 18,205,000 after Bob's coins
// and 17,180,000 after Eve's. A scene moved or left out changes the balances that later ones
// expect.
class Sociable {
public:
    Sociable(Walk& walk, WebServer& server, Books& books) : m_walk(walk), m_server(server), m_books(books) {}

    void ClaimAMail() {
        Tap("pBtnMail");
        Tap("Mail2");
        m_walk.Show("mailbox", "Ann's mailbox has a mail with coins and tickets.");
        Tap("BtnClaim");
        CollectAward("mail-award", "She claims them.");
        // The mailbox must still be open, because the next scene taps the other mail in it.
        m_walk.Expect(VK_MailLayer::Opened() && !m_walk.Find("BtnClaim"), "the mail is done with");
        ExpectServersCoins(20'250'000);
    }

    void AcceptAnApplication() {
        Tap("Mail1");
        Tap("BtnMailDetails");
        m_walk.Show("friends", "Another mail leads to her friends.");
        Tap("BtnApplications");
        m_walk.Show("friends-applications", "Dan asks to be one.");
        TapOf(kDan, "BtnAccept");
        // The panel of applications lies over the list and has to go before Cleo's row can be
        // tapped.
        Tap("BtnClosePanel");
        // The name checks what the window shows and the count what the server has booked: the two
        // friends from before, and Dan.
        m_walk.Expect(m_walk.Find("Dan") && m_books.friends.size() == 3, "Dan is her friend");
        TapOf(kCleo, "BtnDetails");
        m_walk.Show("friends-card", "Cleo's card tells what she plays.");
        Tap("Button_Close");
    }

    void SwapGifts() {
        TapOf(kBob, "BtnGift");
        // Bob is the first friend in the books, and Dan's arrival hasn't moved him.
        m_walk.Expect(m_books.friends[0].iGiveFlag == 1, "Bob gets her gift");
        Tap("TabGifts");
        m_walk.Show("friends-gifts", "She has sent Bob a gift, and one of Cleo's waits.");
        TapOf(kCleo, "BtnCollect");
        CollectAward("friends-award", "She collects it.");
        // Cleo's gift adds 5,000 to the coins from the mail.
        ExpectServersCoins(20'255'000);
        // The window shortens the amount to two decimals, so 20,255,000 reads 20.25M and its last
        // 5,000 can't be seen there. The exact amount is checked the line before.
        m_walk.Expect(m_walk.TextOf("FriendsCoins") == "20.25M", "the window shows her coins");
    }

    void LookForMoreFriends() {
        Tap("TabSocialFriends");
        m_walk.Show("friends-social", "Friends of the social network come in batches.");
        Tap("BtnMoreFriends");
        m_walk.Expect(m_walk.Find("Gus") != nullptr, "the next batch is listed");
        for (const auto& [view, name] :
             {std::pair(VK_QvFriendLayer::kSystemLog, "log"), {VK_QvFriendLayer::kHelp, "help"}}) {
            // These two views are opened by a direct call, as no tap leads to them.
            VK_QvFriendLayer::sharedFriendLayer()->ShowCurView(view);
            m_walk.StepSeconds(0.3f);
            m_walk.Show(FormatText("friends-%s", name),
                        FormatText("The %s is a page to which no button leads.", name));
        }
        Tap("TabGameFriends");
        Tap("BtnAddFriend");
        // This is Eve's id. She isn't in the list, so only the search can give her a row with an
        // apply button.
        m_walk.Type("SearchBox", "5004");
        Tap("BtnSearch");
        m_walk.Show("friends-search", "She finds Eve by her id,");
        TapOf(kEve, "BtnApply");
        m_walk.Show("friends-apply", "and asks her to be a friend.");
        Tap("BtnSendApplication");
        Tap("OK");
        // One message means that the confirmation sent the application once, and that Dan's
        // acceptance wasn't counted with it.
        m_walk.Expect(m_server.Messages(80).size() == 1, "the server gets her application");
        Tap("BtnClosePanel");
    }

    void SendToAFriend() {
        TapOf(kBob, "BtnCoins");
        // The window for coins has rows of its own kind, "Receiver", so TapOf, which looks in the
        // "Player" rows, can't be used here.
        Tap(PartOfRow(m_walk, "Receiver", kBob, "BtnSendCoins"));
        Tap("BtnMore");
        m_walk.Show("send-amount", "From Bob's row she chooses an amount for him.");
        Tap("BtnSendAmount");
        m_walk.Show("send-confirmation", "She is asked once more.");
        // The sending takes 2,050,000 from her 20,255,000.
        SendTo(kBob, 18'205'000);
        Tap("Button_Close");
    }

    // The lock is set between the two sendings on purpose of the story: Bob's coins went without a
    // password, and Eve's will ask for it. The window stays open for the next scene.
    void LockTheCoins() {
        Tap("pBtnSendMoney");
        m_walk.Show("send-coins", "The lobby's button lists partners and those whom she has sent coins.");
        Tap("BtnSafeLock");
        GivePassword();
        Tap("Btn_1");
        Tap("Btn_4");
        m_walk.Show("send-safe-lock", "Behind her second password she locks her coins.");
        Tap("BtnConfirmLock");
    }

    void SendToAStranger() {
        m_walk.Type("ReceiverId", "5004");
        Tap("BtnSearchReceiver");
        Tap(PartOfRow(m_walk, "Receiver", kEve, "BtnSendCoins"));
        m_walk.Show("send-password", "Now coins for Eve take that password.");
        // The password comes between choosing the receiver and choosing the amount. Without it the
        // button for the amount can't be reached.
        GivePassword();
        Tap("BtnSendAmount");
        SendTo(kEve, 17'180'000);
        Tap("BtnHistory");
        m_walk.Show("send-log", "The log has both sendings.");
        // The count covers the whole visit, Bob's sending and Eve's, so a repeated request in
        // either scene would show here.
        m_walk.Expect(m_server.Messages(50).size() == 2, "each was sent once");
    }

private:
    // The parameter is `auto` because callers pass either a button's name or the node that
    // PartOfRow has found.
    void Tap(auto button) {
        m_walk.Tap(button);
        m_walk.StepSeconds(0.5f);
    }
    void TapOf(int player, std::string_view button) { Tap(PartOfRow(m_walk, "Player", player, button)); }

    // The award gets a second to unfold before its picture, and two more after the tap, so that
    // the coins have arrived when the caller checks them.
    void CollectAward(const std::string& picture, const std::string& line) {
        m_walk.StepSeconds(1);
        m_walk.Show(picture, line);
        Tap("BtnGreen");
        m_walk.StepSeconds(2);
    }
    void GivePassword() {
        m_walk.Type("Your second password", kSecondPassword);
        Tap("BtnGreen");
    }
    // This begins at the question that follows the amount and confirms it twice. The books are
    // tested for being empty first, since back() needs an element.
    void SendTo(int receiver, int64_t coinsLeft) {
        Tap("BtnSendNow");
        Tap("OK");
        m_walk.Expect(!m_books.sendings.empty() && m_books.sendings.back().iOtherUserId == receiver,
                      "the coins go to the player whom she chose");
        ExpectServersCoins(coinsLeft);
    }
    // Three places must agree: the server's books, the client's own data and the text on the
    // screen. A client that only guessed the new balance, or didn't redraw it, would fail.
    void ExpectServersCoins(int64_t coins) {
        m_walk.Expect(m_books.coins == coins && VK_LogicLayer::m_UserInfo.iMoney == coins &&
                          m_walk.Find(ComMethod::GetMonyString(coins)),
                      "the lobby shows the coins that the server has for her");
    }

    Walk& m_walk;
    WebServer& m_server;
    Books& m_books;
};

}  // namespace

void Play(Walk& walk) {
    constexpr int kHasSecondPassword = 12, kHasSafeLock = 35;
    // The chat is declared before the visit and so is destroyed after the client that uses it.
    ChatServer chat;
    chat.SetOnline({kFinn});
    Visit visit(walk);
    const auto books = Open(walk, visit, chat, {.flags = {kHasSecondPassword, kHasSafeLock}});
    // The mails must be in the books before the login, so that they are there when she first opens
    // the mailbox.
    books->mails = {Mail(1, "Your friends", "Somebody wants to be your friend.^&*4"),
                    Mail(2, "Welcome back", "We have missed you. Here is a little something.")};
    // An award is a kind and an amount: kind 1 is coins, and these 250,000 are part of the
    // 20,250,000 expected after the claim. The next one is the tickets.
    books->mails[1].szAward[0] = "1#250000";
    books->mails[1].szAward[1] = "2#30";
    books->mails[1].iImportant = 1;
    walk.Expect(LogIn(visit), "the guest comes into the lobby");

    Sociable ann(walk, visit.server, *books);
    ann.ClaimAMail();
    ann.AcceptAnApplication();
    ann.SwapGifts();
    ann.LookForMoreFriends();
    ann.SendToAFriend();
    ann.LockTheCoins();
    ann.SendToAStranger();
}
