#include "common/pictures/ImgRequests.h"

#include <algorithm>

#include "framework/Files.h"

namespace {

// Whether it had been waiting.
bool StopWaiting(GameImgDownLoad& request, const IGameImgDownInterface* listener) {
    return std::erase_if(request.m_vcInterface, [&](const auto& each) { return each.get() == listener; }) > 0;
}

}  // namespace

bool GameImgDownLoad::IsThere() const { return FileUtils::getInstance()->isFileExist(Path()); }

bool GameImgDownLoad::CanBeFetched() const {
    constexpr size_t kShortestUrl = 5;
    return m_strUrl.size() >= kShortestUrl;
}

// Who shows an older one keeps that: of a larger picture he'd show a corner.
bool GameImgDownLoad::LoadOrRemove() const {
    TextureCache::getInstance()->removeTextureForKey(Path());
    if (TextureCache::getInstance()->addImage(Path())) return true;
    FileUtils::getInstance()->removeFile(Path());
    return false;
}

bool ImgRequests::Add(const GameImgDownLoad& wanted, IGameImgDownInterface* listener) {
    const auto same = std::ranges::find_if(m_requests, [&](const Request& other) {
        return !other->m_bEnded && other->m_strName == wanted.m_strName && other->m_strUrl == wanted.m_strUrl;
    });
    const bool isNew = same == m_requests.end();
    const Request request =
        isNew ? m_requests.emplace_back(std::make_shared<GameImgDownLoad>(wanted)) : *same;
    StopWaiting(*request, listener);
    if (listener) request->m_vcInterface.emplace_back(listener);
    return isNew;
}

ImgRequests::Answer ImgRequests::AddIfMissing(const GameImgDownLoad& wanted, IGameImgDownInterface* listener,
                                              const std::function<void()>& fetch) {
    if (!IsPlainFileName(wanted.m_strName)) return kNoName;
    const bool isThere = wanted.IsThere();
    if (isThere || !wanted.CanBeFetched()) {
        Tell(wanted, listener, isThere);
        return isThere ? kIsThere : kStarted;
    }
    if (!Add(wanted, listener)) return kWaits;
    fetch();
    return kStarted;
}

void ImgRequests::End(Request request, bool isReady) {
    request->m_bEnded = true;
    while (!request->m_vcInterface.empty()) {
        const auto listener = request->m_vcInterface.front();
        request->m_vcInterface.pop_front();
        Tell(*request, listener, isReady);
    }
    std::erase(m_requests, request);
}

void ImgRequests::Tell(const GameImgDownLoad& request, const WeakListener<IGameImgDownInterface>& listener,
                       bool isReady) const {
    const auto* node = dynamic_cast<const Node*>(listener.get());
    if (m_audience == kNodesOnStage && !(node && node->isRunning())) return;
    listener.Call(&IGameImgDownInterface::CallBackGameImgDown, isReady ? 1 : 0, request.m_strName,
                  request.Path());
}

std::vector<ImgRequests::Request> ImgRequests::Forget(const IGameImgDownInterface* listener) {
    std::vector<Request> unwanted;
    for (const Request& request : m_requests) {
        if (StopWaiting(*request, listener) && request->m_vcInterface.empty()) unwanted.push_back(request);
    }
    return unwanted;
}

std::vector<ImgRequests::Request> ImgRequests::Open() const {
    std::vector<Request> open = m_requests;
    std::erase_if(open, [](const Request& request) { return request->m_bEnded; });
    return open;
}
