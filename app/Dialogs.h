// Windows and dialogs over the scene.
#pragma once

#include <string>

#include "app/GameSceneBase.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Buttons.h"

inline const Vec2& ScreenMiddle() { return GameSceneBase::m_ptSceneMid; }
// A scene file in the middle of the screen.
Node* AddScene(Node* window, const std::string& file, int z = 0);

enum LobbyFrameSize : int { kSmallFrame, kMediumFrame, kBigFrame, kHighSmallFrame };
// The common frame of the lobby's windows in the middle of the screen, with the picture of its title and a
// cross. Its origin is its middle.
Node* AddLobbyFrame(PZGameLayer* window, const std::string& title, LobbyFrameSize size, Handler onCross);

// With the sound for it, at the end of the frame.
void CloseWindow(Node* window);

// A message that the player confirms, and a question.
void Say(PZGameLayer* layer, const std::string& text, const Click& then = {});
// The text of a request that has failed, or else its number.
void TellFailure(PZGameLayer* layer, const RequestResult& result, const Click& then = {});
void Ask(PZGameLayer* layer, const std::string& text, const Click& yes, const Click& no = {});
