// One answer to a question of the quiz.
#pragma once

#include <string>

#include "framework/framework.h"

// Its letter and its text. The window hears of clicks and says how it looks.
class MyBtnSelect : public ui::ImageView {
public:
    enum MyBtnStateEnum { kNormal, kSelected, kDisabled };
    // "A" for option 1, and so on.
    static std::string LetterOf(int option) { return {static_cast<char>('A' + option - 1)}; }

    MyBtnSelect(int option, const std::string& text);

    void ShowType(MyBtnStateEnum state);
    bool IsChosen() const { return m_iState == kSelected; }
    int Option() const { return m_iOption; }

private:
    const int m_iOption;
    MyBtnStateEnum m_iState = kNormal;
    Label *m_pLetter, *m_pText;
};
