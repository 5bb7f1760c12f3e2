// Where an avatar's head comes from.
#include "common/hooks/PlayerHooks.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pictures/SpriteClip.h"
#include "common/pictures/VK_GameImgDownLoadLogic.h"
#include "framework/Files.h"
#include "framework/Paths.h"
#include "framework/Text.h"
#include "framework/net/PZWebClient.h"
#include "framework/net/WebMessageHead.h"

namespace {

constexpr int kGetHeadUrl = 25;
constexpr size_t kShortestHeadUrl = 5;

#pragma pack(push, 1)
struct HeadUrlReq {
    TXWebMsgHead head;
    int32_t iUserID;
};
#pragma pack(pop)
static_assert(sizeof(HeadUrlReq) == 152);

// The URL in the reply; empty if it isn't one.
std::string ReadHeadUrl(Bytes reply) {
    ByteReader reader(reply);
    const auto head = reader.Read<TXCommonRes>();
    reader.Skip(sizeof(int32_t));
    const std::string url = reader.ReadText(reader.Left());
    const bool isOk = head.iMsgType == kGetHeadUrl && head.iResult == 0;
    return isOk && url.size() >= kShortestHeadUrl && url.starts_with("http") ? url : std::string();
}

std::string HeadFolder() { return FileUtils::getInstance()->getWritablePath() + "head_file/"; }
std::string KeyOf(int userId) { return std::to_string(userId) + "_3d"; }
// The server time until which the player's URL isn't asked for.
std::string WaitFile(int userId) { return HeadFolder() + std::to_string(userId) + "_uico_url_get_time.dat"; }

}  // namespace

std::string RaVuzo_DedeViri::GetLocalUserFile(int userId) {
    return HeadFolder() + KeyOf(userId) + "_img.dat";
}

std::string RaVuzo_DedeViri::GetLocalUserUrl(int userId) {
    return VK_GameImgDownLoadLogic::GetPictureUrl(HeadFolder(), KeyOf(userId));
}

void RaVuzo_DedeViri::FindHead() {
    if (m_iUserID < 1) return ShowHead({});
    if (m_strHeadUrl.size() >= kShortestHeadUrl) {
        const std::string key = m_bCustomHead ? std::to_string(m_iUserID) + "_vip" : KeyOf(m_iUserID);
        return LoadHead(key, m_strHeadUrl, 100, false);
    }
    if (MayAskForUrl()) return AskForUrl();
    const OwnHead own = PlayerHooks::ownHead();
    const bool hasHead = m_iUserID != own.userId || own.isUsed;
    const std::string url = hasHead ? GetLocalUserUrl(m_iUserID) : std::string();
    if (url.size() < kShortestHeadUrl) return ShowHead({});
    LoadHead(KeyOf(m_iUserID), url, 0, false);
}

void RaVuzo_DedeViri::LoadHead(const std::string& key, const std::string& url, int priority, bool force) {
    VK_GameImgDownLoadLogic::shareGameImgDownLoadLogic()->GetGameImgDownLoadInfo(key, url, this, HeadFolder(),
                                                                                 priority, force);
}

// --- asking the server for the URL

bool RaVuzo_DedeViri::MayAskForUrl() const {
    return PlayerHooks::serverTime() > ToInt64(ReadWholeFile(WaitFile(m_iUserID)).value_or("0"));
}

void RaVuzo_DedeViri::WaitBeforeAsking(int seconds) const {
    CheckLocalDir(HeadFolder());
    FileReplacement file(WaitFile(m_iUserID));
    file.Write(std::to_string(PlayerHooks::serverTime() + int64_t{seconds})) && file.Finish(false);
}

void RaVuzo_DedeViri::AskForUrl() {
    constexpr int kSoon = 5 * 60;
    WaitBeforeAsking(kSoon);
    m_bIsAsking = true;
    HeadUrlReq request{.head = {}, .iUserID = m_iUserID};
    FillWebMsgHead({reinterpret_cast<uint8_t*>(&request), sizeof(request)}, kGetHeadUrl,
                   static_cast<int>(Clock::wallSeconds()));
    PZWebClient::shareWebClient()->AsyncGetWebsiteContent(PlayerHooks::webMessageUrl(), this, kGetHeadUrl,
                                                          AsText(RecordBytes(request)), true);
}

void RaVuzo_DedeViri::CallBackAsyncHttpRes(Bytes data, const std::string& url, int tag, int err) {
    if (tag != kGetHeadUrl) return PZGameLayer::CallBackAsyncHttpRes(data, url, tag, err);
    const std::string headUrl = err == 0 ? ReadHeadUrl(data) : std::string();
    if (!headUrl.empty()) return LoadHead(KeyOf(m_iUserID), headUrl, 0, true);
    m_bIsAsking = false;
    ShowHead({});
}

// It's no answer that nobody has waited for one. But an earlier picture only shows at once while the wait
// lasts.
void RaVuzo_DedeViri::StopAsking() {
    if (std::exchange(m_bIsAsking, false) && GetLocalUserUrl(m_iUserID).empty())
        FileUtils::getInstance()->removeFile(WaitFile(m_iUserID));
}

// --- showing it

void RaVuzo_DedeViri::CallBackGameImgDown(int state, const std::string& name, const std::string& path) {
    constexpr int kTwoDays = 2 * 24 * 60 * 60;
    if (std::exchange(m_bIsAsking, false) && state == 1) WaitBeforeAsking(kTwoDays);
    ShowHead(state == 1 ? path : std::string());
}

void RaVuzo_DedeViri::ShowHead(const std::string& file) {
    if (!isRunning()) return;
    const bool isFramed = m_iFrameType >= 0;
    const std::string mask = m_strMask.empty() && isFramed ? "vorn_grxx_ico_exp.png" : m_strMask;
    const std::string pictures[] = {file, "VK_grxx_tx0" + std::to_string(m_iHeadNumber) + ".png",
                                    isFramed ? "VK_grxx_tx0101.png" : "VK_grxx_tx00.png"};
    removeChildByName("UserIcon");
    for (const std::string& picture : pictures) {
        if (!FileUtils::getInstance()->isFileExist(picture)) continue;
        Sprite* head = mask.empty() ? Sprite::create(picture) : SpriteClip::create(picture, mask);
        if (!Place(head, m_size, 0, "UserIcon")) continue;
        if (picture == file) AddTextureNoLoad(file);  // it goes with the last avatar that shows it
        break;
    }
    Director::getInstance()->getEventDispatcher()->dispatchCustomEvent(kEventHeadShown);
}
