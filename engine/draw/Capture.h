// Pictures of what is on the screen.
#pragma once

#include <functional>
#include <string>

namespace engine {

class Node;

// The callback always comes, on the main thread and never inside the call; `saved` is false when it failed.
// PNG, or JPEG where the path ends in ".jpg".
using CaptureCallback = std::function<void(bool saved, const std::string& path)>;
// The next frame.
void captureScreen(CaptureCallback done, const std::string& path);
// What lies within the node's content size, as it is now.
void captureNode(Node* node, CaptureCallback done, const std::string& path);

class Renderer;
// From the renderer, after each frame; null when it ends, which makes all that wait fail.
void answerCaptures(const Renderer* renderer);

// Whether `captureScreen` waits for the next frame.
bool isCaptureWaiting();

}  // namespace engine
