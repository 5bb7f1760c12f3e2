/*
 * Saves a picture of a node or of the whole screen, one at a time. InitShareLayer raises m_bSaving
 * and notes the path, then captures the screen or goes through SaveNode. The engine's report and
 * the polling in ShareUpdate both lead to End, where the first report for the noted path counts
 * and runs the callback.
 */
#include "common/pictures/VK_QvLayerShareUtil.h"

#include "framework/Paths.h"

VK_QvLayerShareUtil* VK_QvLayerShareUtil::getInstance() {
    static auto* util = new VK_QvLayerShareUtil;
    return util;
}

void VK_QvLayerShareUtil::InitShareLayer(Node* node, const Size& size, const Vec2& offset,
                                         const std::string& fileName, const SpriteCallback& decorate,
                                         SavedCallback saved, bool wholeScreen) {
    // A call that comes too early is dropped whole: its callback is never run.
    if (std::exchange(m_bSaving, true)) return;
    m_pShareNode = node;
    m_fnSaved = std::move(saved);
    m_iPollCount = 0;
    const std::string path = m_strPath = FileUtils::getInstance()->getWritablePath() + fileName;
    CheckLocalDir(path);
    TextureCache::getInstance()->removeTextureForKey(path);
    // ShareUpdate takes a file at this path for success, so an older one mustn't be left.
    FileUtils::getInstance()->removeFile(path);
    if (!wholeScreen) return SaveNode(size, offset, path, decorate);
    // `this` may be captured however late the report comes, as the one object is never deleted.
    captureScreen([this](bool isSaved, const std::string& file) { End(isSaved, file); }, path);
}

void VK_QvLayerShareUtil::SaveNode(const Size& size, const Vec2& offset, const std::string& path,
                                   const SpriteCallback& decorate) {
    const auto create = [](float width, float height) {
        return RenderTexture::create(static_cast<int>(width), static_cast<int>(height));
    };
    RenderTexture* whole = create(size.width, size.height);
    whole->render(m_pShareNode);
    Sprite* picture = whole->getSprite();
    // Shifts the picture so that the second texture cuts it. With a size of 800 x 600 and an
    // offset of (100, 50) its centre lies at (300, 250) and its lower left corner at (-100, -50),
    // and the part kept is 700 x 550.
    picture->setPosition(size.width / 2 - offset.x, size.height / 2 - offset.y);
    if (decorate) decorate(picture);

    RenderTexture* part = create(size.width - offset.x, size.height - offset.y);
    part->render(picture);
    part->saveToFile(path,
                     [this](RenderTexture*, bool isSaved, const std::string& file) { End(isSaved, file); });
}

bool VK_QvLayerShareUtil::ShareUpdate() {
    constexpr int kMostPolls = 600;
    if (m_strPath.empty()) return false;
    const bool isThere = FileUtils::getInstance()->isFileExist(m_strPath);
    // A file found at the 600th call still counts as saved.
    if (!isThere && ++m_iPollCount < kMostPolls) return true;
    // A copy, because End empties m_strPath and still needs the path for the callback.
    End(isThere, std::string(m_strPath));
    return false;
}

void VK_QvLayerShareUtil::RemoveShareLayer() {
    // The path and the callback stay, so that End can still report this picture.
    m_pShareNode = nullptr;
    m_bSaving = false;
}

// A picture may be reported twice, or when the next one is under way.
void VK_QvLayerShareUtil::End(bool saved, const std::string& path) {
    if (path != m_strPath) return;
    m_strPath.clear();
    RemoveShareLayer();
    // Taken out before it runs, since it may call InitShareLayer, which sets m_fnSaved anew.
    const SavedCallback callback = std::exchange(m_fnSaved, nullptr);
    if (callback) callback(saved, path);
}
