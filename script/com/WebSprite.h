// A picture from the web, of which the device keeps a copy.
#pragma once

#include <functional>
#include <string>
#include <unordered_map>
#include <vector>

#include "framework/framework.h"

namespace common_ns {

// A copy is shown at once and trusted for an hour; after that it's fetched again if the server announces
// another size. There is one request for an address, however many sprites wait for it, and it keeps them.
class WebSprite : public Sprite {
public:
    // A picture is shown, or its download has failed.
    using Callback = std::function<void(WebSprite* sprite, bool isShown)>;
    static WebSprite* create(const std::string& url, Node* placeholder, Callback callback);

    // The placeholder is a child until the picture is there. Without one the last one stays.
    void resetUrl(const std::string& url, Node* placeholder);

    // Below the writable folder, with a "/" at its end.
    static void setCachePath(const std::string& path) { s_strCachePath = path; }
    static std::string getCachePath() { return s_strCachePath; }
    // Reads when the copies were checked, and saves that from now on.
    static void loadCacheConfig();

private:
    using Sprites = std::vector<RefPtr<WebSprite>>;
    using Waiting = std::unordered_map<std::string, Sprites>;  // by address

    void ShowCopy(const std::string& path);
    void Show(Texture2D* picture);
    void Tell(bool isShown);
    void RemovePlaceholder();
    // True if nobody has waited for its address, so that the request is still to be sent.
    bool Join(Waiting& waiting);
    void Leave(Waiting& waiting);

    void SendCheck();
    void OnCheck(const std::string& url, const HttpResponse& response) const;
    static void processVector(const std::string& url);
    static void OnDownload(const std::string& url, const HttpResponse& response);
    static void KeepCopy(const std::string& url, const std::string& content);

    static std::string CacheFolder();
    static bool IsFresh(const std::string& url);
    static void MarkChecked(const std::string& url);
    static void SaveCacheConfig(float);

    std::string m_strUrl;
    WeakRef<Node> m_pPlaceholder;
    Callback m_funcCallback;
    bool m_bShowsCopy = false;

    static inline Waiting s_sharedUrl, s_sharedCheck;
    static inline std::string s_strCachePath;
    static inline ValueMap s_mapLastCheckTime;  // Unix seconds, by the names of the copies
    static inline bool s_bToSaveCacheConfig = false;
};

}  // namespace common_ns
