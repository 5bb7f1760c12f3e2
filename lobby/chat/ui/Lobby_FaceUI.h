// Eight emoji to pick from.
#pragma once

#include <array>
#include <string>

#include "lobby/chat/ui/ChatPopup.h"

// It reports the index of each pick and stays open. Its pictures are in the sheets of whoever opens it.
class Lobby_FaceUI : public ChatPopup {
public:
    static constexpr int kFaces = 8;
    static Lobby_FaceUI* create() { return make<Lobby_FaceUI>(); }
    // Empty for an index that isn't one.
    static std::string TextOf(int index);

    void onEnter() override;

protected:
    // A panel of another shape makes its own buttons, which call OnBtnPitchOn.
    virtual void AddFaces();
    // Two rows, from the upper left one on. "%d" in the pictures' name is the index.
    void AddFaceGrid(Node* background, const std::string& pictures, const Vec2& first);
    void OnBtnPitchOn(Ref* sender);

    std::array<ui::Button*, kFaces> m_pBtnFace{};
};
