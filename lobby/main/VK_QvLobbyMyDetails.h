// The player's own profile.
#pragma once

#include <functional>
#include <string>

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "lobby/logic/IWebMsgInterface.h"

class RaVuzo_DedeViri;

// Shows who the player is, his level, VIP progress and luck, and how he has done in each game. On its third
// page he changes his picture, frame, sex and remark; a new name or an uploaded picture takes a card (see
// VK_QvLobbyMyDetailsVipTips). It belongs above the screen that opens it, at z order 100.
class VK_QvLobbyMyDetails : public PZGameLayer, public IWebMsgInterface, public IGameBaseCallBack {
public:
    enum Page : int { kTotalInfo, kGameInfo, kEditPage };
    static constexpr char kName[] = "pQvLobbyMyDetails";  // by which the lobby finds it, whoever opens it

    // The host may be null. It hears CallBackRefreshUserInfo after each change and when the window closes.
    explicit VK_QvLobbyMyDetails(IGameBaseCallBack* host) : m_pHost(host) { setName(kName); }
    static VK_QvLobbyMyDetails* create(IGameBaseCallBack* host) { return make<VK_QvLobbyMyDetails>(host); }

    void onEnter() override;
    void onExit() override;

    void OnShowType(int page);
    void onBtnClose();

    // --- VK_QvLobbyMyDetails.cpp: the player's facts and the pages
    void ShowUserIcoSexNickName();
    void RefreshGameInfo();
    void CallBackRefreshUserInfo() override;
    void CallBackRefreshMoney(int64_t) override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;

    // --- VK_QvLobbyMyDetailsTotal.cpp: level, VIP progress and talisman
    // 1 draws a talisman, 2 there is another one, 3 the coins have changed.
    void CallBackYunDaoCommon(int kind, int) override;
    void RefreshTotalInfo();
    void RefreshUserYunDaoIcon();
    void onBtnDrawLuckyTails();
    void onBtnCheckLuckyTails();

    // --- VK_QvLobbyMyDetailsEdit.cpp: what can be chosen on the edit page
    void RefreshReviseInfo();

    // --- VK_QvLobbyMyDetailsSave.cpp: sending it, and what takes a card
    void onBtnSave();
    // The server has taken an uploaded picture, or a new name.
    void CallBackChangeHeadSuc();
    void CallBackChangeNameSuc();
    // What the two cards are for.
    void CallBackChangeName();
    static void CallBackChangeHead();

private:
    // An item of the list of frames. `item` 0 is the frame of the VIP level.
    struct FrameChoice {
        std::string picture;
        bool isFile = false;  // else it's a frame of a sheet
        float size = 0;       // 0 leaves it to the scene file
        int item = 0;
        int whyLocked = 0;  // the lobby text that says why it can't be chosen
    };

    void FillScene();
    void ShowHints();
    void ShowPage();
    void BeginEditing();
    void ShowMoney();
    void ShowRemark();
    void CopyUserId();
    void ShowExpiredFrame();
    void TakeOffExpiredFrame();

    void ShowLevel();
    void ShowVip();
    void RememberTalismansSeen();
    void OpenTalismanDraw();

    // For players who are offered no frames.
    void PlaceFewerChoices();
    void ShowCardHints();
    void ShowCardTips(int card);
    void ShowSex();
    void ChooseSex(int sex);
    void ShowHeads();
    void AddUploadButton(ui::ListView& list);
    void AddHead(ui::ListView& list, RaVuzo_DedeViri* avatar, bool isChosen, std::function<void()> choose);
    void ShowFrames();
    void AddFrame(ui::ListView& list, const FrameChoice& frame);
    void ShowChosen();
    void ShowRemarkInput();
    std::string TypedRemark() const;

    bool HasOtherFacts() const;
    void SendFrame(bool factsToo);
    void SendFacts();
    void HandleSaved(int result, const std::string& text);
    void FinishSaving();

    WeakListener<IGameBaseCallBack> m_pHost;
    RefPtr<Node> m_pRoot, m_pContent, m_pTotalInfo, m_pGameInfo, m_pEdit;  // null off stage
    int m_iPage = kTotalInfo;
    Vec2 m_moneyPlace;  // as in the scene file
    float m_fMoneySize = 0;

    // Chosen on the edit page.
    bool m_bOffersFrames = true;
    int m_iSex = 0;
    int m_iHead = 0;
    bool m_bCustomHead = false;     // the uploaded picture in place of the head
    int m_iFrame = 0;               // an item; 0 is the frame of the VIP level
    std::string m_strFrameRefusal;  // waits until the other facts are saved
};
