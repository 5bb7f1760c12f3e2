#include "lobby/chat/quiz/MyBtnSelect.h"

#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"

MyBtnSelect::MyBtnSelect(int option, const std::string& text)
    : m_iOption(option),
      m_pLetter(PutAt(this, ComMethod::CreateThaiBigTTFOutLineLabel(LetterOf(option), 36), {38, 40})),
      m_pText(AddText(this, text, {.size = 32, .font = kSystem, .anchor = kLeft}, {95, 40})) {
    setScale9Enabled(true);
    setTouchEnabled(true);
    ShowType(kNormal);
}

void MyBtnSelect::ShowType(MyBtnStateEnum state) {
    constexpr struct {
        const char* picture;
        Color3B color;
    } kLooks[] = {{"XK_dthd_btn_select.png", {36, 114, 159}},
                  {"XK_dthd_btn_selected.png", {48, 139, 33}},
                  {"XK_dthd_btn_select_no.png", {96, 96, 96}}};
    m_iState = state;
    loadTexture(kLooks[state].picture, ui::TextureResType::Plist);
    setContentSize({366, 76});
    for (Label* label : {m_pLetter, m_pText}) label->setColor(kLooks[state].color);
}
