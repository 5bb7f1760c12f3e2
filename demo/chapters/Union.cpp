// A player joins a union, claims its rewards and uses its store; then she founds and leads one of her own.
#include "demo/Walk.h"
#include "lobby/logic/Shorthands.h"
#include "tests/lobby/union/UnionServer.h"

using namespace union_server;

namespace {

// The methods build on each other's results and run in the order in which Play calls them: the 80
// boxes after Claim are what Deposit lowers to 60, and FoundHerOwn makes her the leader that Lead
// needs. It holds references only, so the walk and the books must outlive it.
class Joiner {
public:
    Joiner(Walk& walk, Books& books) : m_walk(walk), m_books(books) {}

    void Join() {
        Tap("pBtnUnion");
        m_walk.Type("InputField", "Otters");
        m_walk.Show("join", "Ann is in no union yet, and searches one.");
        Tap("BtnSearch");
        m_walk.Show("found", "She could apply to the Otters,");
        Tap("Button_Close", "Image_BtnYQ", "2 / 30");
        m_walk.Show("invitations", "but they have invited her already.");
        Tap("BtnJoin", "OK");
        m_walk.Show("members", "She accepts, and is one of them.");
        // Checks both sides: the server's books list Ann, and the screen shows another member.
        m_walk.Expect(m_books.HasAnn() && m_walk.Find("Cleo"), "she sees the members");
    }

    void Claim() {
        Tap("TabTasks");
        m_walk.Show("tasks", "A step of a task is done.");
        Tap("BtnClaim");
        m_walk.StepSeconds(2);
        Tap("Image_2");
        m_walk.Show("boxes", "Its points are enough for a box.");
        Tap(PartOfRow(m_walk, "Box", 2, "BtnClaim"));
        m_walk.StepSeconds(2);
        // The green button is tapped only if it is there, so the walk goes on without it too.
        if (m_walk.Find("BtnGreen")) Tap("BtnGreen");
        m_walk.StepSeconds(3);
        ExpectServersBag(80);
    }

    void Deposit() {
        Tap("TabStore");
        Tap(BagCell(m_walk, kBoxProp));
        Tap("Button_ADD");
        m_walk.Show("deposit", "She shares some of her boxes.");
        Tap("BtnTransfer", "OK");
        m_walk.Show("store", "They lie in the union's store.");
        // Claim left 80 boxes, so the transfer has moved 20 into the store.
        ExpectServersBag(60);
    }

    void FoundHerOwn() {
        Tap("TabMembers", "Button_3_0", "BtnConfirm", "OK", "pBtnUnion", "Image_BtnCJ");
        m_walk.Type("InputField", "Foxes");
        m_walk.Show("founding", "She quits, and founds a union of her own.");
        Tap("BtnConfirm", "OK", "Button_ChangeRemark");
        m_walk.Type("InputField", "Welcome to the Foxes! We play every evening, and we share our boxes.");
        m_walk.Show("notice", "She writes its notice.");
        Tap("BtnConfirm", "OK");
        // The client's balance and the server's must agree, and the fixed sum of 1,500,000 shows a
        // second charge even if both sides booked it.
        m_walk.Expect(User().iMoney == m_books.coins && m_books.coins == 1'500'000, "she has paid once");
    }

    void Lead() {
        Tap("Button_3", "MenuEntry3");
        m_walk.Show("applications", "Dan wants to join.");
        Tap("BtnAgree", "OK", "Button_Close", "Button_3");
        m_walk.Show("leader", "He is a member now; the leader has a menu.");
        Tap("BtnCloseMenu", "BtnKickOut");
        m_walk.Show("expel", "She thinks better of it,");
        Tap("Image_Btn_L", "OK", "Button_3", "MenuEntry1");
        m_walk.Show("black-list", "and he is on the black list.");
        // Dan must be on the black list and out of the members, which leaves one, Ann herself.
        m_walk.Expect(m_books.blackList.size() == 1 && m_books.members.size() == 1, "Dan is expelled");
        Tap("Button_Close", "TabStore");
        Tap(StoreCell(m_walk, kKeyProp));
        Tap("BtnTransfer", "OK", "Button_2");
        m_walk.Show("history", "The store's history tells who has moved what.");
    }

private:
    // One after the other.
    void Tap(auto... buttons) { ((m_walk.Tap(buttons), m_walk.StepSeconds(0.8f)), ...); }
    // Compares the server's bag with the client's own count, so a change that only one side has
    // made fails here.
    void ExpectServersBag(int boxes) {
        m_walk.Expect(m_books.bag[kBoxProp] == boxes && Logic().GetPropInfo(kBoxProp).iPropNum == boxes,
                      "her bag has the boxes that the server has for her");
    }

    Walk& m_walk;
    Books& m_books;
};

}  // namespace

void Play(Walk& walk) {
    Visit visit(walk);
    // Kept until the end of Play, because the Joiner refers to the books behind it.
    const auto books = Open(walk, visit);
    // Must come before Join, which starts with a button of the lobby.
    walk.Expect(LogIn(visit), "the guest comes into the lobby");

    Joiner ann(walk, *books);
    ann.Join();
    ann.Claim();
    ann.Deposit();
    ann.FoundHerOwn();
    ann.Lead();
}
