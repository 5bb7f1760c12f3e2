// The pictures that an image downloader has been asked for, and who waits for each.
#pragma once

#include <deque>
#include <memory>
#include <string>
#include <vector>

#include "common/pictures/IGameImgDownInterface.h"
#include "framework/WeakListener.h"

struct GameImgDownLoad {
    std::string m_strName, m_strUrl;
    std::string m_strDir, m_strFileName;  // the folder ends in its separator
    int m_iPriority = 0;
    std::deque<WeakListener<IGameImgDownInterface>> m_vcInterface{};
    bool m_bEnded = false;  // its listeners are being told

    std::string Path() const { return m_strDir + m_strFileName; }
    bool IsThere() const;
    bool CanBeFetched() const;
    // A page that came in the picture's place is no use, and must not be taken for the picture the next time.
    bool LoadOrRemove() const;
};

// Requests of the same name and URL are one. While listeners are told they may go, ask again or remove
// others.
class ImgRequests {
public:
    using Request = std::shared_ptr<GameImgDownLoad>;
    enum Audience { kEverybody, kNodesOnStage };
    // What the downloaders answer to a request.
    enum Answer {
        kNoName = -1,  // there is no plain name for its file
        kStarted = 0,  // or there is nothing to fetch
        kIsThere = 1,
        kWaits = 2,
    };

    explicit ImgRequests(Audience audience = kEverybody) : m_audience(audience) {}

    // The listener, if there is one, waits for it. True if nobody had asked for it yet.
    bool Add(const GameImgDownLoad& wanted, IGameImgDownInterface* listener);
    // For pictures that never change. The listener hears at once of one that is there or can't be fetched; a
    // new request goes to `fetch`.
    Answer AddIfMissing(const GameImgDownLoad& wanted, IGameImgDownInterface* listener,
                        const std::function<void()>& fetch);
    // Tells all its listeners; then it's gone.
    void End(Request request, bool isReady);
    void Tell(const GameImgDownLoad& request, const WeakListener<IGameImgDownInterface>& listener,
              bool isReady) const;
    // The result is the requests for which it was the last one to wait.
    std::vector<Request> Forget(const IGameImgDownInterface* listener);

    // Those that haven't ended, the oldest first.
    std::vector<Request> Open() const;

private:
    const Audience m_audience;
    std::vector<Request> m_requests;
};
