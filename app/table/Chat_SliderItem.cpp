/*
 * Lays out a chat line as a face, a voice message or a text, beside the sender's head. The
 * constructor picks the content by kind, and that content settles the row's height before the head
 * is hung. Place and Hang measure from the head's side and from the top, so the same numbers serve
 * own lines and those of others. Positions are stored from the bottom, though, so a height must be
 * set before anything is placed with it. For voice rows, PlaySoundAni switches between a still
 * icon and a filling bar.
 */
#include "app/table/Chat_SliderItem.h"

#include "common/animation/SpineCache.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pieces/Pieces.h"
#include "framework/Bytes.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace {

constexpr float kHeight = 70, kFaceHeight = 100;
constexpr float kBubbleSide = 70;  // from the head's side of the row
constexpr float kTextMargin = 20, kMostTextWidth = 260;

}  // namespace

Chat_SliderItem::Chat_SliderItem(float width, const HistoryChat& chat, VoiceCallback onVoice)
    : m_chat(chat),
      m_onVoice(std::move(onVoice)),
      m_bOwn(chat.iUserID == VK_LogicLayer::m_UserInfo.iUserID),
      m_bSecondSet(ChatData::GetInstance()->m_iGameType == 1) {
    setContentSize({width, kHeight});
    switch (chat.iKind) {
        case kChatFace: AddFace(); break;
        case kChatVoice: AddSound(); break;
        default: AddLabel();
    }
    // Last, because the contents change the height and the head is placed from the top.
    AddHead();
}

// In a row 400 wide and 70 high, 70 from the side and 0 from the top gives {330, 70} for an own
// line and {70, 70} for another's.
Vec2 Chat_SliderItem::Place(float fromSide, float fromTop) const {
    const Size& size = getContentSize();
    return {m_bOwn ? size.width - fromSide : fromSide, size.height - fromTop};
}

void Chat_SliderItem::Hang(Node* node, float fromSide, float fromTop, int zOrder) {
    node->setAnchorPoint({m_bOwn ? 1.0f : 0.0f, 1});
    node->setPosition(Place(fromSide, fromTop));
    addChild(node, zOrder);
}

void Chat_SliderItem::SetHeight(float height) { setContentSize({getContentSize().width, height}); }

void Chat_SliderItem::AddHead() {
    constexpr float kPictureWidth = 47;
    Sprite* frame = CreateFrame(m_bSecondSet ? "mj_lt_txk.png" : "pelvo_lt_txk.png");
    Hang(frame, 0, -2);
    const FileUtils* files = FileUtils::getInstance();
    const std::string path = RaVuzo_DedeViri::GetLocalUserFile(m_chat.iUserID);
    Sprite* head = files->isFileExist(path) ? Sprite::create(path)
                   : m_bSecondSet           ? Sprite::create("mj_com_default_show_96.png")
                                            : Sprite::create("pelvo_default_show_96.jpg");
    // A picture 94 wide is scaled by 0.5; the check avoids dividing by zero.
    if (head->getContentSize().width > 0) head->setScale(kPictureWidth / head->getContentSize().width);
    PutAt(frame, head, MiddleOf(*frame));
}

Sprite* Chat_SliderItem::AddBubble(const Size& inner, float top) {
    const std::string name = std::string(m_bSecondSet ? "mj" : "pelvo") + (m_bOwn ? "_lt_bk_1" : "_lt_bk_2");
    const Rect capInsets = m_bOwn ? Rect{20, 32, 165, 3} : Rect{50, 32, 160, 3};
    Sprite* bubble = Sprite::createWithSpriteFrameName(name + ".png");
    const Size picture = bubble->getContentSize();
    bubble->setCenterRect(capInsets);
    // Not narrower than the picture without its stretchable middle, nor lower than the picture, so
    // the borders keep their shape.
    bubble->setContentSize({std::max(inner.width, picture.width - capInsets.size.width),
                            std::max(inner.height, picture.height)});
    // Before Hang, which measures from the new top; the row grows here but doesn't shrink.
    SetHeight(std::max(getContentSize().height, bubble->getContentSize().height + top));
    Hang(bubble, kBubbleSide, top, -1);
    AddFrame(this, name + "_1.png", Place(kBubbleSide, kHeight / 2));
    return bubble;
}

void Chat_SliderItem::AddLabel() {
    constexpr size_t kMostBytes = 255;
    constexpr float kWrapMargin = 10;
    const Color3B color = m_bSecondSet ? Color3B{32, 114, 108} : Color3B{31, 0, 0};
    Label* label = CreateText(std::string(CutAtCharacter(m_chat.szText, kMostBytes)), {24, color, kSystem});
    // Measured on one line first: only a text of 260 or more gets the fixed width, and a shorter
    // one keeps its own.
    const bool wraps = label->getContentSize().width >= kMostTextWidth;
    if (wraps) label->setWidth(kMostTextWidth);
    const Size text = label->getContentSize();
    const Sprite* bubble = AddBubble({text.width + 2 * kTextMargin, text.height + kTextMargin}, 0);
    Hang(label, kBubbleSide + kTextMargin, (bubble->getContentSize().height - text.height) / 2);
    if (!wraps) return;
    // Room below, so that lines don't touch.
    SetHeight(getContentSize().height + kWrapMargin);
    // The top has moved up by 10, so what hangs from it must follow; the head comes later and uses
    // the new height.
    for (const auto& child : getChildren()) child->setPositionY(child->getPositionY() + kWrapMargin);
}

void Chat_SliderItem::AddFace() {
    SetHeight(kFaceHeight);
    SkeletonAnimation* face = SpineCache::GetInstance()->getSpine(
        ChatData::GetFaceAtlasName(m_chat.iFace), m_bSecondSet ? "mj_bq_zong" : "ddz_bq_zong");
    if (!face) return;
    face->setScale(m_bSecondSet ? 0.48f : 0.35f);
    face->setPosition(Place(kBubbleSide, kFaceHeight / 2));
    face->setAnimation(0, ChatData::GetFaceAniName(m_chat.iFace), true);
    addChild(face);
}

void Chat_SliderItem::AddSound() {
    constexpr float kWidth = 120, kIconSide = 36;
    Sprite* bubble = AddBubble({kWidth, 0}, 0);
    const auto icon = [this] {
        Sprite* sprite = CreateFrame("mj_com_yuyin_bg_9.png");
        sprite->setFlippedX(m_bOwn);
        return sprite;
    };
    const Vec2 place = Place(kBubbleSide + kIconSide, bubble->getContentSize().height / 2);
    m_pVoiceIcon = PutAt(this, icon(), place);
    m_pVoiceBar = PutAt(this, ProgressTimer::create(icon()), place);
    m_pVoiceBar->setType(ProgressTimer::Type::Bar);
    // The bar grows sideways only, from the head's side: from the right in own lines.
    m_pVoiceBar->setMidpoint({m_bOwn ? 1.0f : 0.0f, 0.5f});
    m_pVoiceBar->setBarChangeRate({1, 0});
    m_pVoiceBar->setVisible(false);
    Hang(CreateEmptyButton(bubble->getContentSize(), "voice", [this] { m_onVoice(this); }), kBubbleSide, 0);
}

void Chat_SliderItem::PlaySoundAni(bool play) {
    // Rows without a voice message have no bar and ignore the call.
    if (!m_pVoiceBar) return;
    m_bPlaying = play;
    m_pVoiceIcon->setVisible(!play);
    m_pVoiceBar->setVisible(play);
    // Ends the endless loop below; without it a second start would run two loops on one bar.
    m_pVoiceBar->stopAllActions();
    if (!play) return;
    m_pVoiceBar->setPercentage(0);
    m_pVoiceBar->runAction(
        RepeatForever::create(Sequence::create(ProgressFromTo::create(0.5f, 0, 100), DelayTime::create(0.3f),
                                               ProgressFromTo::create(0.02f, 100, 0))));
}
