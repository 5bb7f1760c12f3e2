#include "games/betting/missile/Missile_KeyBoardLayer.h"

#include "framework/ModalMask.h"
#include "framework/Text.h"

namespace ns_brmissile {

namespace {
constexpr int kDeleteKey = 10;
}

void Missile_KeyBoardLayer::onEnter() {
    constexpr int kConfirmLine = 34, kHintLine = 35;
    PZGameLayer::onEnter();
    AddModalMask(this, 180);
    Node* panel = AddFrame(this, "XK_missile_calculator.png");
    AddFrame(panel, "XK_missile_calculator_levels.png", {73, 420});
    m_pInputLabel = PutAt(panel, CreateText("", {62, {219, 252, 255}, kBold}), {272, 419}, 0, "entry");

    ui::Button* confirm = PutButton(panel, "keyConfirm", "XK_missile_calculator_yes.png", "", {226, 76},
                                    [this] { OnClickSureBtn(); });
    for (Sprite* look : confirm->GetBtnSpritePointer()) {
        if (!look) continue;
        AddFrame(look, "XK_missile_calculator_yes_icon.png", {45, 36}, {.name = "spr"});
        PutAt(look, CreateText(MissileText(kConfirmLine), {32, {255, 95, 17}, kBold}), {199, 36}, 0, "text");
    }
    AddText(panel, MissileText(kHintLine), {20, {166, 122, 228}, kBold}, {MiddleOf(*panel).x, 23});
    PutButton(panel, "keyClose", "XK_missile_calculator_closr.png", "", {478, 416}, [this] { OnBtnClose(); });
    AddKeys(panel);
}

void Missile_KeyBoardLayer::AddKeys(Node* panel) {
    for (int digit = 0; digit <= 9; ++digit) {
        const auto column = static_cast<float>((digit - 1) % 3), row = static_cast<float>((digit - 1) / 3);
        const Vec2 place = digit == 0 ? Vec2{376, 159} : Vec2{77 + column * 99, 318 - row * 80};
        PutButton(panel, FormatText("key%d", digit), FormatText("XK_missile_calculator_%d.png", digit), "",
                  place, [this, digit] { OnClickBtn(digit); });
    }
    PutButton(panel, "keyDelete", "XK_missile_calculator_del.png", "", {376, 278},
              [this] { OnClickBtn(kDeleteKey); });
}

void Missile_KeyBoardLayer::OnClickBtn(int key) {
    constexpr size_t kMostDigits = 3;
    if (key == kDeleteKey && !m_strInput.empty()) m_strInput.pop_back();
    if (key != kDeleteKey && m_strInput.size() < kMostDigits) m_strInput += std::to_string(key);
    m_pInputLabel->setString(m_strInput);
}

void Missile_KeyBoardLayer::OnClickSureBtn() {
    Missile_RoomInfo& room = Room();
    if (room.m_iMyBetArea > 0) {
        room.m_iAutoArea = room.m_iMyBetArea;
        const int typed = ToInt(m_strInput), streak = room.m_iContinueWinNum;
        room.m_iAutoWinNum =
            streak < typed ? std::min(typed, room.MostWins()) : streak + (streak < INT32_MAX);
        room.m_bAutoBet = true;
        Command(m_pCallBack, kAutoSwitchedOn, room.m_iAutoWinNum);
    }
    removeFromParent();
}

}  // namespace ns_brmissile
