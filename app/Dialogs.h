// Windows and dialogs over the scene.
#pragma once

#include <string>

#include "app/GameSceneBase.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Buttons.h"

inline const Vec2& ScreenMiddle() { return GameSceneBase::m_ptSceneMid; }
// Wide screens have their corners further out: by so much to the right and, taken off, to the left.
inline Vec2 SideShift() { return GameSceneBase::m_ptLOffset * (2.0f / 3); }
// A scene file in the middle of the screen.
Node* AddScene(Node* window, const std::string& file, int z = 0);

enum LobbyFrameSize : int { kSmallFrame, kMediumFrame, kBigFrame, kHighSmallFrame };
// The common frame of the lobby's windows in the middle of the screen, with the picture of its title and a
// cross. Its origin is its middle.
Node* AddLobbyFrame(PZGameLayer* window, const std::string& title, LobbyFrameSize size, Handler onCross);

// With the sound for it, at the end of the frame.
void CloseWindow(Node* window);

// A message that the player confirms, and a question. Another message takes their place; for what mustn't be
// lost see GameMsgBox::ShowUntilAnswered.
void Say(PZGameLayer* layer, const std::string& text, const Click& then = {});
void Ask(PZGameLayer* layer, const std::string& text, const Click& yes, const Click& no = {});
// Says the text of a request that has failed, or else its number.
void TellFailure(PZGameLayer* layer, const RequestResult& result, const Click& then = {});
