// The main screen of Fdll.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/themes/fdll/FdllRecords.h"

namespace SLOTCOMMON_NS {

class Fdll_EffectMain;
class Fdll_FLSLayer;
class Fdll_FrameUILayer;
class Fdll_RollerLayer;

// When the reels have stopped, mysteries open, bags fly to their gods and jackpot icons to their plates; then
// come the lines. A full bag starts free games.
class Fdll_MainUILayer : public Slot_BaseMainUILayer {
public:
    // --- Fdll_MainUILayer.cpp: entering, the spin and its lines
    void onCreate() override;
    void NextFramePlayEnterEffect(Ref*) override;
    // A god's fdll::Bag, or one of these.
    enum EnterStep { kEnterScene = -1, kEnterPanels = 4 };
    void CallBackEnterAniIndex(int step);
    void CallBackUserLoginOK() override;
    void CallBackUpdateFrame() override;
    void CallBackGameInfoNotice() override;
    void CallBackRollReBound(int column) override;
    void doShowAllLineEffect(float) override;
    void doShowOneLineEffect(float) override;
    void doShowBigWinEffect(float) override;
    void doCheckNextDothing(float) override;
    // No code calls it at present.
    virtual void OnBtnNoMoneyTip(Ref*) { CallBackCloseShop(kShopSkipped); }
    // For effects that lie before the gods and behind the reels.
    Node* CentreNode() const { return m_pCentreNode.get(); }

    // --- Collecting.cpp: bags and jackpot icons
    void CallBackBonusFlyAniIndex(int item);  // it has arrived
    void CallBackShowJPAccumValue(int pool, int64_t add);
    void CallBackGetFreeGameJP(int level, bool isComplete);
    void CallBackGetBonusGameMoney() override;
    // The bag flashes as if it had taken one more item. No code calls these three at present.
    virtual void NextFramePlayLuCollect(Ref*) { FlashBag(fdll::kLu); }
    virtual void NextFramePlayShouCollect(Ref*) { FlashBag(fdll::kShou); }
    virtual void NextFramePlayFuCollect(Ref*) { FlashBag(fdll::kFu); }

    // --- FreeGames.cpp
    void NextFrameCheckFreeGame(Ref*) override;
    void doEnterFreeGame(float) override;
    void CallBackFreeGameEnterSX();
    enum Look { kMainGame = 0, kFreeGame = 1 };
    void CallBackChangeGame(int look);
    void CallBackFreeGameEnterAni();
    void CallBackFreeGameEnterEnd();
    void CallBackShowFreeGameWinEnd() { CallBackChangeGame(kMainGame); }
    void CallBackGetFreeGameMoney() override;
    void CallBackAllFlyEnd(int flight) override;

private:
    void AddBackground();
    void ShowResult() override;
    bool OpenMysteries();  // false if there are none
    Vec2 PlaceOfCell(int column, int row) override;
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "fdll_free_bgm" : "fdll_main_bgm";
    }
    const std::string& PromptText(int number) override;
    Fdll_FrameUILayer& Frame() const;
    Fdll_EffectMain& Effects() const;

    // The first cell with such an item, or -1.
    static int FindItem(bool (*fits)(int item));
    void FlyItem(int cell);
    void doShowBonusIconEffect(float);
    void FlashBag(int bag);
    void Collect(int bag);
    void doShowBonusCollectJP(float);
    // With a negative number the lines follow the last icon at once.
    void doShowJPIconEffect(float);

    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    void ShowFreeGameLook();
    void ShowMainGameLook();

    WeakRef<Sprite> m_pBackground;
    WeakRef<SkeletonAnimation> m_pEnterScene, m_pFreeScene;
    WeakRef<Node> m_pCentreNode;
    WeakRef<Fdll_FLSLayer> m_pFLSLayer;
    WeakRef<Fdll_RollerLayer> m_pRollerLayer;
};

}  // namespace SLOTCOMMON_NS
