#include "script/com/WebSprite.h"

#include "framework/Ciphers.h"
#include "framework/Files.h"
#include "framework/Text.h"
#include "framework/net/HttpAnswer.h"
#include "script/com/Strings.h"

namespace common_ns {
namespace {

constexpr int kFreshSeconds = 3600;
constexpr const char* kCheckTimesFile = "cacheDate.conf";

std::string NameOfCopy(const std::string& url) { return MakeMD5(url); }

bool IsWholePage(const HttpResponse& response) { return response.succeeded && response.code == 200; }

std::optional<int64_t> AnnouncedSize(const HttpResponse& response) {
    constexpr std::string_view kName = "Content-Length:";  // many servers write it in small letters
    if (!IsWholePage(response)) return std::nullopt;
    for (const std::string& line : stringSlipt(response.header.c_str(), "\n")) {
        if (SameWord(line.substr(0, kName.size()), kName)) return ToInt64(line.substr(kName.size()));
    }
    return std::nullopt;
}

}  // namespace

WebSprite* WebSprite::create(const std::string& url, Node* placeholder, Callback callback) {
    auto* sprite = make<WebSprite>();
    sprite->m_funcCallback = std::move(callback);
    sprite->resetUrl(url, placeholder);
    return sprite;
}

// --- what it shows

void WebSprite::resetUrl(const std::string& url, Node* placeholder) {
    const RefPtr<Node> alive = this, next = placeholder;
    m_bShowsCopy = false;
    if (url != m_strUrl) {
        Leave(s_sharedCheck);
        Leave(s_sharedUrl);
        m_strUrl = url;
    }
    if (placeholder) {
        RemovePlaceholder();
        m_pPlaceholder = placeholder;
        addChild(placeholder);
    }
    if (url.empty()) return;

    const std::string path = CacheFolder() + NameOfCopy(url);
    if (!FileUtils::getInstance()->isFileExist(path)) {
        if (Join(s_sharedUrl)) processVector(url);
        return;
    }
    if (!IsFresh(url) && Join(s_sharedCheck)) SendCheck();
    ShowCopy(path);
}

void WebSprite::ShowCopy(const std::string& path) {
    Texture2D* picture = TextureCache::getInstance()->addImage(path);
    if (!picture) {
        FileUtils::getInstance()->removeFile(path);
        return;
    }
    m_bShowsCopy = true;
    Show(picture);
    Tell(true);
}

void WebSprite::Show(Texture2D* picture) {
    setTexture(picture);
    setTextureRect({Vec2(), picture->getContentSize()});
    RemovePlaceholder();
}

void WebSprite::Tell(bool isShown) {
    if (const Callback callback = m_funcCallback) callback(this, isShown);
}

void WebSprite::RemovePlaceholder() { removeChild(std::exchange(m_pPlaceholder, nullptr).get()); }

// --- requests

bool WebSprite::Join(Waiting& waiting) {
    const bool isFirst = !waiting.contains(m_strUrl);
    Sprites& sprites = waiting[m_strUrl];
    if (std::find(sprites.begin(), sprites.end(), this) == sprites.end()) sprites.emplace_back(this);
    return isFirst;
}

void WebSprite::Leave(Waiting& waiting) {
    if (const auto found = waiting.find(m_strUrl); found != waiting.end()) std::erase(found->second, this);
}

void WebSprite::SendCheck() {
    HttpClient::getInstance()->send(
        {.url = m_strUrl}, this,
        [this, url = m_strUrl](const HttpResponse& response) { OnCheck(url, response); });
}

void WebSprite::OnCheck(const std::string& url, const HttpResponse& response) const {
    const Sprites sprites = std::move(s_sharedCheck[url]);
    s_sharedCheck.erase(url);
    const std::optional<int64_t> size = AnnouncedSize(response);
    if (size == FileUtils::getInstance()->getFileSize(CacheFolder() + NameOfCopy(url)))
        return MarkChecked(url);
    if (!size && m_bShowsCopy) return;

    if (s_sharedUrl.try_emplace(url).second) processVector(url);
    for (const RefPtr<WebSprite>& sprite : sprites) sprite->Join(s_sharedUrl);
}

void WebSprite::processVector(const std::string& url) {
    HttpClient::getInstance()->send({.url = url},
                                    [url](const HttpResponse& response) { OnDownload(url, response); });
}

// What hears of one sprite may give the next one another address.
void WebSprite::OnDownload(const std::string& url, const HttpResponse& response) {
    const Sprites sprites = std::move(s_sharedUrl[url]);
    s_sharedUrl.erase(url);
    std::optional<Image> image = IsWholePage(response) ? Image::decode(response.data) : std::nullopt;
    const RefPtr<Texture2D> picture = image ? Texture2D::create(std::move(*image)) : nullptr;
    if (picture) KeepCopy(url, response.data);
    for (const RefPtr<WebSprite>& sprite : sprites) {
        if (picture && sprite->m_strUrl == url) sprite->Show(picture);
    }
    for (const RefPtr<WebSprite>& sprite : sprites) {
        if (sprite->m_strUrl == url) sprite->Tell(picture != nullptr);
    }
}

// --- the copies

std::string WebSprite::CacheFolder() { return FileUtils::getInstance()->getWritablePath() + s_strCachePath; }

void WebSprite::KeepCopy(const std::string& url, const std::string& content) {
    const std::string path = CacheFolder() + NameOfCopy(url);
    FileUtils::getInstance()->createDirectory(CacheFolder());
    ReplaceFile(path, content);
    TextureCache::getInstance()->removeTextureForKey(path);
    MarkChecked(url);
}

bool WebSprite::IsFresh(const std::string& url) {
    const auto found = s_mapLastCheckTime.find(NameOfCopy(url));
    return found != s_mapLastCheckTime.end() &&
           Clock::wallSeconds() - kFreshSeconds <= found->second.asInt64();
}

void WebSprite::MarkChecked(const std::string& url) {
    s_mapLastCheckTime[NameOfCopy(url)] = Clock::wallSeconds();
    s_bToSaveCacheConfig = true;
}

void WebSprite::loadCacheConfig() {
    ValueMap& times = s_mapLastCheckTime;
    times = FileUtils::getInstance()->getValueMapFromFile(CacheFolder() + kCheckTimesFile);
    if (!times.empty() && !times.begin()->second.isInteger()) {
        times.clear();
        s_bToSaveCacheConfig = true;
        return;
    }
    // Without a sign a time in the future is very old.
    const auto now = static_cast<uint32_t>(Clock::wallSeconds());
    const auto isOld = [now](const auto& entry) {
        return now - static_cast<uint32_t>(entry.second.asInt64()) > kFreshSeconds;
    };
    if (std::erase_if(times, isOld) > 0) s_bToSaveCacheConfig = true;
    Director* director = Director::getInstance();
    director->getScheduler()->schedule(director, "websprite_cache_config_save_timer", SaveCacheConfig, 1);
}

void WebSprite::SaveCacheConfig(float) {
    if (!std::exchange(s_bToSaveCacheConfig, false)) return;
    FileUtils::getInstance()->createDirectory(CacheFolder());
    FileUtils::getInstance()->writeValueMapToFile(s_mapLastCheckTime, CacheFolder() + kCheckTimesFile);
}

}  // namespace common_ns
