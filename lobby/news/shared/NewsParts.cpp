#include "lobby/news/shared/NewsParts.h"

#include "framework/Text.h"

ui::Button* CreateGoButton(PZGameLayer* window, const std::string& caption, float scale, Click click) {
    window->AddPlist("comm_msg_box_res.plist");
    return CreateButton(kGreenButton, "BtnGo", std::move(click),
                        {.caption = caption, .scale = scale, .zoom = 0.1f});
}

Rect ReadNewsArea(const std::vector<std::string>& numbers) {
    if (numbers.size() < 4) return {};
    const auto number = [&](size_t index) { return static_cast<float>(ToInt(numbers[index])); };
    return {number(0), number(1), number(2), number(3)};
}

std::string TitleForReport(const std::string& title) {
    constexpr size_t kMostBytes = 11;
    return title.substr(0, kMostBytes);
}
