// The bubbles and the hand that show the way through the mall.
#include "common/PointingHand.h"
#include "common/PropId.h"
#include "common/messages/VK_QvLobbyTipsNode.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/mall/VK_QvItemMallLayer.h"
#include "lobby/shop/mall/VK_QvMallInfoItem.h"

namespace {

constexpr const char *kHand = "ItemMallHandle", *kBubble = "ItemMallTips", *kScrollHint = "pSprRoll";

void AddHand(Node* back, const Vec2& place) {
    back->addChild(PointAt(CreateFrame("VZ_lb_shou.png"), place, {-13, 13}, 1, 0.6f), 300, kHand);
}

// Above what the hand points at.
void AddHandAndBubble(Node* back, const Vec2& hand, int text, int width,
                      const Color3B& color = {255, 248, 70}) {
    AddHand(back, hand);
    Node* bubble = VK_QvLobbyTipsNode::CreateTipsNode(
        LobbyText(text),
        {.fontSize = 22, .color = color, .side = kArrowBottom, .arrow = 10000, .maxWidth = width});
    // The bubble gets a name, as the hand does, because SetNewPlayerTips finds both by name to
    // remove them.
    if (bubble) PutAt(back, bubble, hand + Vec2{-50, 80}, 100)->setName(kBubble);
}

}  // namespace

// Shows one step of the guide in place of the last and returns it, or kNoStep if the player has
// already been that far. m_iNowTips changes only when a step goes ahead, so after a refusal it
// still holds the one before.
int VK_QvItemMallLayer::SetNewPlayerTips(int step) {
    enum { kNextShelfText = 321, kGiftText = 323, kSendText = 324, kExpiredText = 348 };
    constexpr Vec2 kBeside = {50, -40};
    Node* back = m_pBgSprite.get();
    // This comes before the check below, so a refused step still clears the hand and bubble.
    // Callers use that to take them away.
    for (const char* name : {kHand, kBubble}) back->removeChildByName(name);
    if (step < kStepWear) {
        // Steps below kStepWear are saved as progress and only go upwards: once one is stored, it
        // and those before it are refused. Steps from kStepWear on can come again.
        if (m_iGuideStep >= step) return kNoStep;
        VK_LogicLayer::SetUserLocalDefaultInfoInt("key_item_mall_yd", m_iGuideStep = step);
    }
    m_iNowTips = step;
    AddPlist("VZ_friend_res.plist");
    // The gift step looks at the shelf of ordinary props, whichever shelf is selected.
    const std::vector<VK_QvMallInfoItem*> cells = CellsOf(step == kStepGift ? kPropOrdinary : m_iSelShelf);
    switch (step) {
        case kStepGift: {
            // Points at the first prop on the shelf that the player owns. Without one there is no
            // hand, but the timer starts all the same.
            const auto owned = std::ranges::find_if(
                cells, [](const Node* cell) { return Logic().GetPropInfo(cell->getTag()).iPropNum > 0; });
            if (owned != cells.end())
                AddHandAndBubble(back, (*owned)->getPosition() + Vec2{320, 30}, kGiftText, 240);
            SetTimer(kGuideTimer, 3, 1);
            break;
        }
        case kStepSend: AddHandAndBubble(back, m_pBtnUse->getPosition() + kBeside, kSendText, 600); break;
        case kStepWear: AddHand(back, m_pBtnUse->getPosition() + kBeside); break;
        case kStepExpired:
            AddHandAndBubble(back, m_pBtnShelf[0]->getPosition() + Vec2{100, 300}, kExpiredText, 400,
                             {255, 248, 173});
            break;
        case kStepProp: {
            // A prop that isn't on the shelf gives a place equal to the number of cells, which the
            // check below catches. The cell at place 0 gets its hand at 490, 440, and the one at
            // place kColumns, first in the second row, at 490, 254.
            const auto place = std::ranges::find(cells, m_iShowPropID, &Node::getTag) - cells.begin();
            const auto column = static_cast<float>(place % kColumns),
                       row = static_cast<float>(place / kColumns);
            if (place < std::ssize(cells)) AddHand(back, {490 + 200 * column, 440 - 186 * row});
            break;
        }
        default:
            // Points at the tab after the current one: shelf 1 asks for kStepFirstTab + 1, which
            // gives button 2.
            AddHandAndBubble(back, m_pBtnShelf[step - kStepFirstTab + 1]->getPosition() + kBeside,
                             kNextShelfText, 600);
    }
    return step;
}

void VK_QvItemMallLayer::GuideOnShelf(int spareProp) {
    const int shelf = m_iSelShelf;
    // A mall opened for a certain prop has its own guide and skips everything below. The hand on
    // the prop comes only as the first step, and only on the shelf that holds it.
    if (m_iShowPropID >= 1 && m_iEnterShelf >= 1) {
        if (m_iNowTips == -1 && shelf == m_iEnterShelf - 1) SetNewPlayerTips(kStepProp);
        return;
    }
    const bool leadsOn = shelf == 1 || shelf == 2;
    // Only one hint wins. The way to the next shelf goes first; if that is refused or doesn't
    // apply, a spare prop to wear comes next, and then the news of an expired one.
    if (SetNewPlayerTips(leadsOn ? kStepFirstTab + shelf : kNoStep) == kNoStep) {
        if (spareProp >= 1) {
            SetNewPlayerTips(kStepWear);
        } else if (HasUntoldExpiry(shelf)) {
            SetNewPlayerTips(kStepExpired);
            // Remembered for each shelf by itself, as key_show_off_yd_2 for shelf 2.
            VK_LogicLayer::SetUserLocalDefaultInfoInt(FormatText("key_show_off_yd_%d", shelf), 1);
        }
    }
    ShowScrollHint();
}

void VK_QvItemMallLayer::ShowScrollHint() {
    constexpr const char* kSeenKey = "key_show_off_yd_roll";
    // The hint belongs to one shelf, so a change to another takes it away.
    if (m_iSelShelf != m_iScrollTipsShelf) return m_pBgSprite->removeChildByName(kScrollHint);
    if (VK_LogicLayer::GetUserLocalDefaultInfoInt(kSeenKey) != 0) return;
    // Stored as soon as the hint appears, so it counts as seen even if the player never scrolls.
    VK_LogicLayer::SetUserLocalDefaultInfoInt(kSeenKey, 1);
    Sprite* arrow = AddFrame(m_pBgSprite.get(), "VZ_deck_ydjt.png", At(100, 0), {.name = kScrollHint});
    const auto move = [](float y) { return EaseSineInOut::create(MoveBy::create(1.5f, Vec2{0, y})); };
    Sprite* hand = AddFrame(arrow, "VZ_lb_shou.png", {CornerOf(*arrow).x, 0},
                            {.scale = 0.9f, .z = 300, .name = "ItemHandle"});
    // The two moves cancel out, so the hand swings without drifting, three seconds for each round.
    hand->runAction(RepeatForever::create(Sequence::create(move(80), move(-80))));
}

void VK_QvItemMallLayer::CallBackScrollViewEvent(ui::ScrollView::EventType event) {
    if (event != ui::ScrollView::EventType::Scrolling) return;
    // The hand and bubble stand on the background and don't move with the cells, so once the
    // player scrolls they would point at the wrong place.
    if (m_iNowTips == kStepExpired || m_iNowTips == kStepProp) SetNewPlayerTips(kNoStep);
    m_pBgSprite->removeChildByName(kScrollHint);
}
