/*
 * Takes pictures of the screen or of one node, writes them to files in the background and reports
 * the result. Screen requests wait in one list until `answerCaptures` takes them after a frame; a
 * node is drawn at once into a texture of its own. Both ways end in `save`, where a missing image
 * stands for failure.
 */
#include "engine/draw/Capture.h"

#include "engine/core/Background.h"
#include "engine/draw/RenderTexture.h"
#include "engine/scene/Director.h"

namespace engine {
namespace {

struct Request {
    CaptureCallback done;
    std::string path;
};

std::vector<Request>& waiting() {
    static auto* requests = new std::vector<Request>;
    return *requests;
}

// Without an image the answer is that it failed.
void save(Request request, std::optional<Image> image) {
    // Shared by the work, which sets it, and the answer, which reads it afterwards. Without an
    // image it stays false.
    const auto saved = std::make_shared<bool>(false);
    auto work = [saved, path = request.path, image = std::move(image)] {
        *saved = image && image->save(path);
    };
    Background::run(std::move(work), [saved, request = std::move(request)] {
        if (request.done) request.done(*saved, request.path);
    });
}

}  // namespace

void captureScreen(CaptureCallback done, const std::string& path) {
    Request request{std::move(done), path};
    const bool willBeDrawn = Renderer::getInstance() && Director::getInstance()->getRunningScene();
    // No frame would come to answer the request, so it fails now instead of waiting.
    if (!willBeDrawn) return save(std::move(request), std::nullopt);
    waiting().push_back(std::move(request));
}

bool isCaptureWaiting() { return !waiting().empty(); }

void answerCaptures(const Renderer* renderer) {
    if (waiting().empty()) return;
    std::optional<Image> image;
    if (renderer) {
        image.emplace();
        image->pixels = renderer->readPixels(image->width, image->height);
    }
    // The list is emptied first, so a request made from now on waits for the next frame.
    for (Request& request : std::exchange(waiting(), {})) save(std::move(request), image);
}

void captureNode(Node* node, CaptureCallback done, const std::string& path) {
    const Size size = node ? node->getContentSize() : Size();
    std::optional<Image> image;
    if (Renderer::getInstance() && !size.isEmpty()) {
        auto* picture = RenderTexture::create(static_cast<int>(std::ceil(size.width)),
                                              static_cast<int>(std::ceil(size.height)));
        // The inverse takes out the node's own transform, so that its points become those of the
        // picture.
        picture->render(node, node->getNodeToParentTransform().getInversed());
        image = picture->newImage();
    }
    save({std::move(done), path}, std::move(image));
}

}  // namespace engine
