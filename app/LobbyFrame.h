// The common frame of the lobby's windows.
#pragma once

#include <functional>
#include <string>

#include "framework/PZGameLayer.h"

enum LobbyFrameSize : int { kSmallFrame, kMediumFrame, kBigFrame, kHighSmallFrame };

// In the middle of the screen, with the picture of its title and a cross. Its origin is its middle.
Node* AddLobbyFrame(PZGameLayer* window, const std::string& title, LobbyFrameSize size,
                    std::function<void()> onCross);
// With the sound for it, at the end of the frame.
void CloseLobbyWindow(Node* window);
