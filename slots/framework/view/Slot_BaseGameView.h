// The root view of a slot game.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "common/award/PrizeToCome.h"
#include "framework/PZGameLayer.h"
#include "slots/framework/entry/Slot_MoreGameDelegate.h"
#include "slots/framework/view/IResLoaderListener.h"
#include "slots/framework/view/Slot_BaseGameViewLogicInterface.h"
#include "slots/framework/view/Slot_ThemeFiles.h"

namespace SLOTCOMMON_NS {

class Slot_BaseGameLoading;
class Slot_BaseGameLogic;
class Slot_BaseMainUILayer;
class Slot_BaseMsgBox;

// Brings the theme's resources up to date, loads them step by step behind a loading screen while the logic
// connects, and then shows the main screen. Afterwards it tells the player of trouble with the connection,
// and ends the game. Each theme derives its own, mostly from Slot_ThemeView.
class Slot_BaseGameView : public PZGameLayer,
                          public Slot_BaseGameViewLogicInterface,
                          public IResLoaderListener {
public:
    explicit Slot_BaseGameView(Slot_MoreGameDelegate* delegate, Slot_ThemeFiles files = {});
    ~Slot_BaseGameView() override;
    // The view of the running game, or null.
    static Slot_BaseGameView* shareGameView() { return g_pGameView; }

    void onEnter() override;
    void onExit() override;

    // --- what themes make
    virtual Slot_BaseGameLogic* shareGameLogic();
    virtual Slot_BaseMsgBox* shareMessageBox();
    virtual Slot_BaseGameLoading* createGameLoading();
    virtual Slot_BaseMainUILayer* createMainUILayer();

    // --- starting, in this order
    virtual void InitBaseInfo(Slot_BaseLogicInfo& info);
    // The window has the game's shape, and Slot_PosConf fits it: a theme works out its own places here.
    virtual void SetUpLayout() {}
    virtual void StartUpGame();
    virtual void NextFrameStartUpGame(Ref*);
    void CallBackResUpdateEnd(int code) override;
    virtual void updatePro(float);
    // One step of loading, as the theme's files say: gets what the last one answered, 0 at first. From 90 on
    // it answers 95 until the server has let the player in, then 100.
    int CallBackLoadResource(int progress) override;
    void CallBackLoadingEnd() override;
    // How the loading screen goes is its own business: see Slot_BaseGameLoading::Leave.
    virtual void CallBackRemoveLodingLayer();
    virtual void CheckUserLoginWhenLoad(float);
    // A skeleton to be released when the game has ended.
    virtual void AddSlotGameResourse(const std::string& name);
    // Loads the sounds that the theme's list of files names.
    virtual void AddSlotSoundResourse();

    // --- Slot_BaseGameViewLogicInterface, and the end
    void CallBackGetUserLoginRes(int result, const std::string& text) override;
    void CallBackKickOutServer(int code, const std::string& text) override;
    void CallBackShowIntoGameTips(const std::string& message) override;
    void CallBackLeaveGame(int) override;
    // What the lobby does afterwards: a Slot_MoreGameDelegate::QuitEvent.
    virtual void CallBackLeaveGameEvent(int action);
    virtual void OnMsgBoxQuitGame(Ref*);

protected:
    enum LoginState { kLoginIdle = 0, kLoginAsked = 1, kLoginOK = 11, kLoginFailed = 12, kLoginLate = 13 };

    Slot_MoreGameDelegate* m_pDelegate;  // lies below this view, so it outlives it
    WeakRef<Slot_BaseGameLoading> m_pLoadingLayer;
    WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    int m_iLoginState = kLoginIdle;
    int m_iProgress = 0;                       // percent
    std::vector<std::string> m_vcSearchPaths;  // as they were before the theme added its own
    std::vector<std::string> m_vcSoundName;
    std::string m_strVipNotice;  // waits for the main screen

    // The only way on from here is back to the lobby.
    void TellAndLeave(const std::string& text);

private:
    void AddSearchPaths();
    void LeaveDownload();
    void StartLoading();
    void PrepareLoading();
    int LoadStep(int progress);
    void Load(const Slot_ThemeFiles::Step& step);
    void ReadAhead();
    void ReadAhead(const std::string& name);
    void HoldPicture(const Texture2D* picture);
    void ShowScreenLate(float) { CallBackLoadingEnd(); }
    void KeepUpdateTime();
    void RestoreUpdateTime();
    std::string LoginError(int result);

    const Slot_ThemeFiles m_files;
    std::vector<std::string> m_vcPicturesAhead;
    int m_iUpdateTime = 0;  // of the resources, while they are being loaded
    // The room has told its balance, and only the screen could tell it of a purchase.
    std::optional<PrizeToCome> m_purchases{std::in_place};
    bool m_bLeftInMidRound = false;
    bool m_bIsCutOff = false;  // from a room that has let him in, while the game was loading or later
    static inline Slot_BaseGameView* g_pGameView = nullptr;
};

}  // namespace SLOTCOMMON_NS
