#include "games/betting/rocket/Rocket_GameChatLayer.h"

#include "common/pictures/RaVuzo_DedeViri.h"
#include "lobby/logic/Shorthands.h"

namespace ns_brrocket {

namespace {

constexpr int kBubbleTimer = 101;

// The result is its width. Other devices have written their lines as they like: a bubble takes no address of
// a picture from them, and one line of text.
float FillBubble(Node* bubble, const UserChatInfo& chat, bool isVip) {
    const bool isOwn = chat.iUserID == User().iUserID;
    const std::string line = chat.szText.substr(0, chat.szText.find_first_of("\r\n"));
    Label* label = CreateText(line, {22, isOwn ? Color3B{255, 255, 0} : Color3B::WHITE, kSystem, kLeft});
    const float textWidth = label->getContentSize().width;
    if (isVip) {
        RaVuzo_DedeViri* avatar = RaVuzo_DedeViri::create();
        avatar->initUserIcon(chat.iUserID, isOwn ? chat.szHeadImg : "", chat.iInfo5, {46, 46}, 0, 0, "", 0,
                             12);
        PutAt(bubble, avatar, {26, 1})->setCascadeOpacityEnabled(true);
    }
    const Node* background =
        isVip ? AddStretched(bubble, "rocket_chat_vip.png", {textWidth + 75, 50}, {},
                             {.anchor = kLeft, .insets = {66, 16, 14, 18}})
              : AddStretched(bubble, "rocket_chat_other.png", {textWidth + 40, 38}, {}, {.anchor = kLeft});
    PutAt(bubble, label, {isVip ? 60.0f : 20.0f, 0}, 0, "Label");
    return background->getContentSize().width;
}

}  // namespace

void Rocket_GameChatLayer::onEnter() {
    PZGameLayer::onEnter();
    setCascadeOpacityEnabled(true);
    for (ChatNode& slot : m_slots) {
        slot = {AddGroup(this)};
        slot.node->setOpacity(200);
    }
}

void Rocket_GameChatLayer::StartAllTips() {
    stopAllActions();
    runAction(FadeIn::create(1));
    SetTimer(kBubbleTimer, 0.3f);
}

void Rocket_GameChatLayer::StopAllTips(Stop stop) {
    if (stop == kFadeOut) {
        stopAllActions();
        runAction(FadeOut::create(1));
        return;
    }
    KillTimer(kBubbleTimer);
    if (stop != kHide) return;
    for (const ChatNode& slot : m_slots) slot.node->setVisible(false);
}

void Rocket_GameChatLayer::OnTimer(int) {
    std::deque<UserChatInfo>& waiting = Room().m_ChatQueue;
    const auto slot = std::ranges::find(m_slots, false, &ChatNode::busy);
    if (waiting.empty() || slot == m_slots.end()) return;
    const auto start = GetCurRandomPostion();
    if (!start) return;
    Launch(*slot, waiting.front(), *start);
    waiting.pop_front();
}

std::optional<Vec2> Rocket_GameChatLayer::GetCurRandomPostion() const {
    constexpr int kMostDraws = 500;
    const Vec2 lowest{std::trunc(Director::getInstance()->getWinSize().width + 50),
                      std::trunc(ScreenMiddle().y + 265)};
    for (int draw = 0; draw < kMostDraws; ++draw) {
        const Vec2 start = lowest + Vec2{0, static_cast<float>(Random::unit()) * 75};
        const auto isInTheWay = [&start](const ChatNode& slot) {
            const Vec2 place = slot.node->getPosition();
            return slot.busy && std::abs(start.y - place.y) < (slot.isVip ? 50 : 30) &&
                   place.x + slot.width >= start.x;
        };
        if (std::ranges::none_of(m_slots, isInTheWay)) return start;
    }
    return std::nullopt;
}

void Rocket_GameChatLayer::Launch(ChatNode& slot, const UserChatInfo& chat, const Vec2& start) {
    constexpr float kSpeed = 80;
    slot.busy = true;
    slot.isVip = chat.iVipType >= 1;
    slot.width = FillBubble(slot.node, chat, slot.isVip) + 22;
    slot.node->setVisible(true);
    slot.node->setPosition(start);
    const Vec2 end{-(Director::getInstance()->getWinSize().width + slot.width + 10), start.y};
    const auto free = [&slot] {
        slot.busy = false;
        slot.node->removeAllChildren();
    };
    slot.node->runAction(
        Sequence::create(MoveTo::create(start.distance(end) / kSpeed, end), CallFunc::create(free)));
}

}  // namespace ns_brrocket
