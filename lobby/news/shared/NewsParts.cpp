#include "lobby/news/shared/NewsParts.h"

#include "common/ComMethod.h"
#include "framework/Text.h"

ui::Button* CreateGoButton(PZGameLayer* window, const std::string& caption, float scale, LobbyClick click) {
    window->AddPlist("comm_msg_box_res.plist");
    ui::Button* button = CreateLobbyButton("VK_btn_g.png", "BtnGo", std::move(click), 0.1f);
    button->setScale(scale);
    ComMethod::AddBtnExtraTTF(button, caption, 36, kCaptionGreen);
    return button;
}

Rect ReadNewsArea(const std::vector<std::string>& numbers) {
    if (numbers.size() < 4) return {};
    const auto number = [&](size_t index) { return static_cast<float>(ToInt(numbers[index])); };
    return {number(0), number(1), number(2), number(3)};
}

Label* CreateNewsLabel(const std::string& text, float size, int font, const Color3B& color) {
    Label* label = ComMethod::CreateLocalDefaultTTFLabel(text, size, font);
    label->setColor(color);
    return label;
}

Sprite* PutFrame(Node* parent, const std::string& frame, const Vec2& position, int z) {
    return PutAt(parent, Sprite::createWithSpriteFrameName(frame), position, z);
}

std::string TitleForReport(const std::string& title) {
    constexpr size_t kMostBytes = 11;
    return title.substr(0, kMostBytes);
}
