// The cards of the small game, their marks, and the result over them.
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/events/cards/VK_QvSmallGameLayer.h"

namespace {

constexpr const char *kCardsLayout = "LayoutCards", *kResultNode = "ResultAniNode";

void DrawFace(Sprite* sheet, int8_t card) {
    constexpr int kJack = 11, kHighestRank = 13, kLastCard = 63;
    constexpr const char* kFaces[] = {"J", "Q", "K"};
    const auto [suit, rank] = VK_QvSmallGameLayer::GetCardVals(card);
    // Leaves the sheet blank for a code outside 1 to 63 or a rank outside 1 to 13. The upper limit
    // on the rank also keeps the index into kFaces within 0 to 2.
    if (card <= 0 || card > kLastCard || rank < 1 || rank > kHighestRank) return;
    const Vec2 middle = MiddleOf(*sheet);
    // From the jack on the middle shows a figure: rank 12 gives index 1, the queen. Lower ranks
    // show their suit there.
    if (rank >= kJack)
        AddFrame(sheet, FormatText("handcard_type_%s.png", kFaces[rank - kJack]), middle + Vec2(8, -13));
    else
        AddFrame(sheet, FormatText("handcard_type_%d.png", suit + 1), middle + Vec2(9, -30));
    AddFrame(sheet, FormatText("handcard_type_S%d.png", suit + 1), {31, 104});
    // Even suits use the black numbers and odd ones the red. The pictures count from 0, so rank 1
    // is picture 0.
    AddFrame(sheet,
             FormatText(suit % 2 == 0 ? "handcard_num_bk_%d.png" : "handcard_num_red_%d.png", rank - 1),
             middle + Vec2(-33.54f, 54.5f));
}

void AddGameAniNode(Node* node, int hand, int64_t reward) {
    constexpr const char* kSkeleton = "eff_spine_Dummy_baojiang";
    constexpr const char* kHands[] = {"pt_8d", "pt_9d", "pt_3h", "pt_xk", "pt_sz", "pt_ths", "pt_3z"};
    std::string once, loop;
    if (hand == VK_QvSmallGameLayer::kThreeAces) {
        once = "jackpot_down";
        loop = "jackpot_idle";
        AddSkeleton(node, kSkeleton, {"jackpot_up"}, {}, 3);
    } else if (hand <= std::ssize(kHands)) {
        // Hands count from 1, so hand 3 plays "pt_3h" and then "pt_3h_idle". A hand below 1 would
        // index before the array; AddGameResultAni keeps those out.
        once = kHands[hand - 1];
        loop = once + "_idle";
    }
    AttachToSlot(AddSkeleton(node, kSkeleton, {once, loop}, {}, 2), "shuzi",
                 CreateDigits("dummy_szp_jp_num_02.fnt", Amount(reward, kGrouped)));
}

}  // namespace

Node* VK_QvSmallGameLayer::CreateOneCardSpriteNode(int8_t card, float scale, bool back) {
    Node* holder = Node::create();
    // The scale goes on the sheet alone. The holder stays unscaled, so the keep mark that
    // ShowSaveFlags hangs on it has its own size.
    Sprite* sheet = AddFrame(holder, back ? "handcard_bg_0.png" : "handcard_bg_1.png", {}, {.scale = scale});
    // Nodes don't pass colour and opacity to their children by default. Without this, fading the
    // holder in UpdateCardsAni would leave the sheet and its face fully visible.
    for (Node* node : std::initializer_list<Node*>{holder, sheet}) {
        node->setCascadeColorEnabled(true);
        node->setCascadeOpacityEnabled(true);
    }
    if (!back) DrawFace(sheet, card);
    return holder;
}

Node* VK_QvSmallGameLayer::AddCard(CardWindow& window, int place, int8_t card) {
    Node* node = CreateOneCardSpriteNode(card, window.look->cardScale);
    node->setPosition(window.look->cards[place]);
    if (Node* layout = FindPart(window.root.get(), kCardsLayout)) layout->addChild(node);
    // Overwrites the reference to the place's former card, so that one has to be taken out first,
    // as both callers do.
    window.cards[place] = node;
    return node;
}

void VK_QvSmallGameLayer::InitCardsInfo(CardWindow& window, const Cards& cards) {
    if (Node* layout = FindPart(window.root.get(), kCardsLayout)) layout->removeAllChildren();
    for (int place = 0; place < std::ssize(cards); ++place) AddCard(window, place, cards[place]);
}

float VK_QvSmallGameLayer::UpdateCardsAni(const Cards& cards, const Flags& kept) {
    constexpr float kMove = 0.2f, kFirstDelay = 0.4f;
    // Counts the new cards so far, to deal them one after another. With new cards in places 0 and
    // 2 the delays are 0.4 and 0.6 seconds.
    float dealt = 0;
    for (int place = 0; place < std::ssize(cards); ++place) {
        if (kept[place] > 0) continue;
        for (CardWindow& window : m_windows) {
            if (!window.root) continue;
            const Vec2 rise = {0, window.look->rise};
            // Clearing the reference first lets the old card rise, fade and remove itself while
            // the place already belongs to the new one.
            if (Node* old = std::exchange(window.cards[place], nullptr).get())
                old->runAction(
                    Sequence::create(Spawn::create(MoveBy::create(kMove, rise), FadeOut::create(kMove)),
                                     RemoveSelf::create()));
            // A code of 0 or less only clears the place.
            if (cards[place] <= 0) continue;
            Node* card = AddCard(window, place, cards[place]);
            // Starts off by the rise, so that the opposite move ends exactly at the card's place.
            card->setPosition(card->getPosition() + rise);
            card->runAction(Sequence::create(DelayTime::create(dealt * kMove + kFirstDelay),
                                             MoveBy::create(kMove, -rise)));
        }
        // Raised after the loop over the windows, so both deal the same card at the same moment.
        if (cards[place] > 0) ++dealt;
    }
    // The time until the last card lies: two new cards give 2 * 0.2 + 0.4 = 0.8 seconds, which is
    // the second one's delay of 0.6 plus its move. With none dealt it is the time an old card
    // needs to leave.
    return dealt > 0 ? dealt * kMove + kFirstDelay : kMove;
}

void VK_QvSmallGameLayer::ShowSaveFlags(const Flags& keep) {
    constexpr const char* kMark = "SaveFlag";
    for (const CardWindow& window : m_windows) {
        for (size_t place = 0; place < keep.size(); ++place) {
            Node* card = window.cards[place].get();
            if (!card) continue;
            // The old mark goes first, so repeated calls don't pile up marks and a 0 takes the
            // mark away.
            card->removeChildByName(kMark);
            if (keep[place] > 0)
                AddFrame(card, window.look->keepMark, {0, window.look->keepMarkY}, {.z = 2, .name = kMark});
        }
    }
}

void VK_QvSmallGameLayer::AddGameResultAni(int hand, int64_t reward) {
    for (const CardWindow& window : m_windows) {
        // Only the window in view gets the result; SwitchWindow refuses to change windows while
        // m_bResult is set.
        if (!window.root || !window.root->isVisible()) continue;
        const WindowLook& look = *window.look;
        Node* result = AddGroup(window.root.get());
        result->setName(kResultNode);
        FadeInAfter(AddFrame(result, look.resultMask), 0);
        // Without a hand or a reward the round counts as lost and offers another go.
        if (hand < 1 || reward < 1) {
            AddFrame(result, "dummy_szp_again.png", {0, look.resultY},
                     {.scale = look.againScale, .name = "PlayAgain"});
        } else {
            Node* win = AddGroup(result, {0, look.resultY});
            win->setScale(look.winScale);
            AddGameAniNode(win, hand, reward);
        }
        result->runAction(
            Sequence::create(DelayTime::create(2), FadeOut::create(0.2f), RemoveSelf::create()));
    }
}

// Takes a result away before its 2.2 seconds are over, found by the name AddGameResultAni gave it.
void VK_QvSmallGameLayer::RmoveGameResultAni() {
    for (const CardWindow& window : m_windows)
        if (window.root) window.root->removeChildByName(kResultNode);
}
