#include "games/betting/rocket/Rocket_KeyBoardLayer.h"

#include "framework/Text.h"
#include "games/betting/rocket/Rocket_BetLayer.h"

namespace ns_brrocket {

namespace {

void CaptionKey(ui::Button* key, char caption, const Vec2& offset) {
    for (Sprite* look : key->GetBtnSpritePointer())
        if (look)
            AddDigits(look, "rocket_szjp_btn_num.fnt", std::string(1, caption), MiddleOf(*look) + offset)
                ->setName("text");
}

}  // namespace

void Rocket_KeyBoardLayer::onEnter() {
    constexpr const char* kKeyFrame = "rocket_szjp_btn_01.png";
    PZGameLayer::onEnter();
    PutVeil(this, 180);
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    Node* pad = AddFrame(this, "rocket_szjp_bg.png", {0, 29});
    m_pEntryLabel = AddDigits(pad, "rocket_szjp_num.fnt", "", {MiddleOf(*pad).x, 424}, {.kerning = 5});
    m_pEntryLabel->setName("entry");
    CaptionKey(PutButton(pad, "keyConfirm", "rocket_szjp_btn_03.png", "", {436, 144.5f},
                         [this] { OnClickSureBtn(); }),
               ')', {});
    PutButton(pad, "keyClose", "rocket_btn_close.png", "", {501.5f, 485.6f}, [this] { removeFromParent(); });

    AddKey(pad, '0', "rocket_szjp_btn_02.png", {144, 64.5f});
    for (int i = 0; i < 9; ++i)
        AddKey(pad, static_cast<char>('1' + i), kKeyFrame,
               {90 + static_cast<float>(i % 3) * 115.3f, 305 - static_cast<float>(i / 3) * 79});
    AddKey(pad, '.', kKeyFrame, {320.6f, 64.5f});
    AddKey(pad, kDeleteKey, kKeyFrame, {436, 305});
}

bool Rocket_KeyBoardLayer::onTouchBegan(Touch* touch, Event*) { return !Rocket_BetLayer::IsOnCashOut(touch); }

void Rocket_KeyBoardLayer::AddKey(Node* pad, char key, const char* frame, const Vec2& place) {
    CaptionKey(PutButton(pad, std::string("key") + key, frame, "", place, [this, key] { OnClickBtn(key); }),
               key, {0, 10});
}

std::string Rocket_KeyBoardLayer::Typed(std::string entry, char key) {
    constexpr size_t kMostWholeDigits = 3, kMostDecimals = 2;
    const size_t point = entry.find('.');
    const bool hasPoint = point != std::string::npos;
    if (key == kDeleteKey) return entry.empty() ? entry : entry.substr(0, entry.size() - 1);
    if (key == '.') return hasPoint ? entry : entry + key;
    if (hasPoint) return entry.size() - point > kMostDecimals ? entry : entry + key;
    if (entry.size() >= kMostWholeDigits) return "1000.00";
    return entry.empty() && key == '0' ? "1.01" : entry + key;
}

int Rocket_KeyBoardLayer::MultipleOf(const std::string& entry) {
    if (entry.empty()) return kLeastCashOut;
    const std::vector<std::string> parts = CutString(entry, ".");
    const std::string decimals = parts.size() > 1 ? parts[1] : "";
    return ToInt(parts[0]) * kMultipleOne + ToInt(decimals) * (decimals.size() == 1 ? 10 : 1);
}

bool Rocket_KeyBoardLayer::TakePress() {
    if (!std::exchange(m_bCanClick, false)) return false;
    RunLater(this, 0.2f, [this] { m_bCanClick = true; });
    return true;
}

void Rocket_KeyBoardLayer::OnClickBtn(char key) {
    if (!TakePress()) return;
    m_strEntry = Typed(m_strEntry, key);
    m_pEntryLabel->setString(m_strEntry.empty() ? "" : m_strEntry + "x");
}

void Rocket_KeyBoardLayer::OnClickSureBtn() {
    if (!TakePress()) return;
    if (!Room().IsLive(m_iSlot))
        Command(m_pCallBack, m_iSlot == 0 ? kFirstMultipleTyped : kSecondMultipleTyped,
                MultipleOf(m_strEntry));
    removeFromParent();
}

}  // namespace ns_brrocket
