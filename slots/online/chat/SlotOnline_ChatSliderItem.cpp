#include "slots/online/chat/SlotOnline_ChatSliderItem.h"

#include "common/BaseCommUI.h"
#include "common/VipLevel.h"
#include "common/labels/CutToWidth.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pieces/Pieces.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"

namespace SLOTONLINE_NS {

namespace {

constexpr Color3B kChatGold{254, 198, 26}, kChatGreen{63, 255, 4}, kChatRed{255, 98, 67};

}  // namespace

SlotOnline_ChatSliderItem::SlotOnline_ChatSliderItem(const Size& size, SlotOnline_ChatMsgInfo line)
    : m_line(std::move(line)) {
    ignoreContentAdaptWithSize(false);
    setContentSize(size);
}

void SlotOnline_ChatSliderItem::onEnter() {
    constexpr float kLeastDelay = 0.001f;
    Widget::onEnter();
    if (m_fDelay < kLeastDelay) return scheduleShowInfo(0);
    scheduleOnce(&SlotOnline_ChatSliderItem::scheduleShowInfo, m_fDelay);
}

void SlotOnline_ChatSliderItem::scheduleShowInfo(float) {
    removeAllChildren();
    Node* top = PutAt(this, Node::create());
    const bool isBulletin = m_line.m_iKind == SlotOnline_ChatMsgInfo::kBulletin;
    const float height = isBulletin ? setSystemSliderItem(top) : setChatSliderItem(top);
    top->setPositionY(height);
    setContentSize({getContentSize().width, height});
}

// --- what a player says

float SlotOnline_ChatSliderItem::setChatSliderItem(Node* top) const {
    const Node* bubble = PutAt(top, CreateLabelNode(), {m_style.nameX, -28});
    AddSender(top);
    return std::max(bubble->getContentSize().height + 30, getContentSize().height);
}

Node* SlotOnline_ChatSliderItem::CreateLabelNode() const {
    constexpr float kPadding = 12;
    const float width = getContentSize().width - (m_style.textMargin + 6);
    std::string shown = m_line.m_strContent;
    if (m_style.isSingleLine) {
        Label* measure = CreateText(shown, {.size = m_style.fontSize, .font = kSystem});
        CutToWidth(measure, width);
        shown = measure->getString();
    }
    ui::RichText* text = BaseCommUI::createRichText(shown, m_style.fontSize, "Arial", {255, 246, 140}, width);
    const Size used = text->getVirtualRendererSize();

    auto* bubble = Scale9Sprite::createWithSpriteFrameName(
        m_line.m_bMyself ? "Slot_4P_chat_word_bg1.png" : "Slot_4P_chat_word_bg2.png", {12, 12, 2, 2});
    const Size least = bubble->getContentSize();
    const Size size(std::max(used.width + kPadding, least.width),
                    std::max(used.height + kPadding, least.height));
    bubble->setPreferredSize(size);
    bubble->setAnchorPoint(kTopLeft);
    PutAt(bubble, text, {8, (used.height + size.height) / 2});
    return bubble;
}

void SlotOnline_ChatSliderItem::AddSender(Node* top) const {
    constexpr int kPlainFrame = 100;
    const int vip = m_line.m_iVipLevel, frame = RaVuzo_DedeViri::GetUserIconKuanType(vip, kPlainFrame);
    RaVuzo_DedeViri* head = RaVuzo_DedeViri::create();
    head->initUserIcon(m_line.m_iUserID, m_line.m_strHeadUrl, m_line.m_iHeadIndex, {30, 30}, frame,
                       frame == kPlainFrame ? 7 : 11, {}, m_line.m_iHeadFrameID, 11);
    PutAt(top, head, {m_style.headX, -28});

    float x = m_style.nameX;
    if (vip >= 1 && vip <= kHighestVip) {
        AddFrame(top, FormatText("VZ_VIP_hz_%d.png", frame), {x, -13}, {.scale = 0.4f, .anchor = kLeft});
        x += 30;
    }
    const Color3B& color = m_line.m_bMyself ? kChatGreen : kChatRed;
    AddCutText(top, m_line.m_strNickName, {m_style.fontSize, color, kSystem, kLeft}, {x, -17}, 140);
}

// --- bulletins

float SlotOnline_ChatSliderItem::setSystemSliderItem(Node* top) const {
    return PutAt(top, CreateSysLabelNode(), {6, -8})->getVirtualRendererSize().height + 8;
}

// The text has two halves around "!@". A half may have something between two "^&*" that stands out.
ui::RichText* SlotOnline_ChatSliderItem::CreateSysLabelNode() const {
    ui::RichText* text = ui::RichText::create();
    text->ignoreContentAdaptWithSize(false);
    text->setContentSize({getContentSize().width - 12, 0});
    text->setAnchorPoint(kTopLeft);
    const auto add = [&](const std::string& piece, const Color3B& color, float larger = 0) {
        text->pushBackElement(
            ui::RichElementText::create(0, color, 255, piece, "Arial", m_style.fontSize + larger));
    };
    add(LobbyText(kTextCongratulations), kChatGold);
    add(" " + m_line.m_strNickName, kChatRed, 2);
    const std::vector<std::string> halves = CutString(m_line.m_strContent, "!@");
    if (halves.size() != 2) return text;
    for (const std::string& half : halves) {
        const std::vector<std::string> pieces = CutString(half, "^&*");
        if (pieces.size() == 1 || pieces.size() == 3) add(" " + pieces[0], kChatGold);
        if (pieces.size() != 3) continue;
        add(" " + pieces[1], kChatGreen, 2);
        add(" " + pieces[2] + ".", kChatGold);
    }
    return text;
}

}  // namespace SLOTONLINE_NS
