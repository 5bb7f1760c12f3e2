// The picture of a player, as every list, table and profile shows it.
#pragma once

#include <string>

#include "common/pictures/IGameImgDownInterface.h"
#include "framework/PZGameLayer.h"

// Posted when an avatar shows another head, or could show none.
inline constexpr char kEventHeadShown[] = "RAVUZO_DEDEVIRI_DOWN_END";

// A head cut out along a mask, in a frame that tells the VIP level or that the player has bought. Its middle
// is at (0, 0). Heads come from the network and are kept in files; for players without a known address it
// asks the lobby's server, and not again for two days. What can't be had is left out; in place of a head
// there is always one that ships with the application.
class RaVuzo_DedeViri : public PZGameLayer, public IGameImgDownInterface {
public:
    static RaVuzo_DedeViri* create() { return make<RaVuzo_DedeViri>(); }

    // What to show once it's on stage. User 0 is nobody. `headNumber` picks the head for players without a
    // picture. The frame type is -1 for none, 0 for a background only, or see GetUserIconKuanType; the
    // margins are added to the size for the frames. Without a mask it's the usual one, or none if there is no
    // frame. A frame prop, an item, comes in the frame's place. Mode 1 shows the player who is logged in his
    // own upload though he doesn't use it, mode 2 never does.
    void initUserIcon(int userId, const std::string& headUrl, int headNumber, const Size& size,
                      int frameType = -1, float frameMargin = 10, const std::string& mask = {},
                      int frameProp = 0, float framePropMargin = 30, int mode = 0);
    // The frame of a VIP level. `others` is the one for all others: the number N of "vorn_headProp_N.png".
    static int GetUserIconKuanType(int vip, int others);
    // Where the player's picture in the files came from; empty if there is none.
    static std::string GetLocalUserUrl(int userId);
    // Where that picture lies, once it has come.
    static std::string GetLocalUserFile(int userId);

    // Darkens the avatar.
    void setUserIconMask(bool on);
    void setUserIconPropKuan(int frameProp, float margin);
    // Another frame type, for who becomes VIP meanwhile.
    void setUserIconKuan(int frameType, float margin);
    // Puts the frame prop in place; false if there is none.
    bool AddPropKuan();

    // Plays an item's animation over the avatar: in a second, and then every `interval` seconds, each time
    // for twice its length.
    void setUserIconAni(int prop, float scale, float interval, const Vec2& position);
    void ShowUserIconAni();
    // Plays that of the frame prop without end. Null if it has none.
    Node* ShowUserIconLoopAni();

    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;
    void CallBackAsyncHttpRes(Bytes data, const std::string& url, int tag, int err) override;
    void CallBackGameImgDown(int state, const std::string& name, const std::string& path) override;

protected:
    // The frame of a type above 0.
    virtual Sprite* CreateFrame(int frameType) const;

private:
    void CallBackAniEnd(float);

    void ShowFrame();
    void TintFrame();
    // Stretches it, and puts it in place of the child of that name. False for an empty one.
    bool Place(Sprite* picture, const Size& size, int zOrder, const std::string& name);

    // --- RaVuzo_DedeViriHead.cpp: where its head comes from
    void FindHead();
    // From the file, or else from the URL. The key is the picture's name there.
    void LoadHead(const std::string& key, const std::string& url, int priority, bool force);
    // The first of it, the default one and the last resort that can be shown.
    void ShowHead(const std::string& file);
    void AskForUrl();
    void StopAsking();
    bool MayAskForUrl() const;
    void WaitBeforeAsking(int seconds) const;

    int m_iUserID = 0;
    int m_iHeadNumber = 0;
    int m_iFrameType = 0;
    float m_fFrameMargin = 0;
    std::string m_strHeadUrl;
    bool m_bCustomHead = false;  // the URL is that of the player's own upload
    bool m_bIsAsking = false;    // for the URL, or for the picture that the server has told
    Size m_size;
    std::string m_strMask;
    int m_iFrameProp = 0;
    float m_fFramePropMargin = 0;

    int m_iAniProp = 0;
    float m_fAniScale = 1, m_fAniInterval = 0;
    Vec2 m_aniPosition;
};
