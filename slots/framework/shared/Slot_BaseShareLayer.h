// Offers to share a picture of a big win.
#pragma once

#include <functional>
#include <string>

#include "app/Callbacks.h"
#include "framework/PZGameLayer.h"
#include "slots/framework/shared/WinPicture.h"

namespace SLOTCOMMON_NS {

// The badges of the application, on a picture that is to be shared. They are in "gamebase_share_u.plist".
void AddShareBadges(Node* picture, bool upright = false);

// A theme adds it after a big win and goes on when `done` is called, in any case: once a day there is an
// offer first, which the player may take for some seconds. The history of big wins shares past ones. While
// it's there, nothing below it is touched.
class Slot_BaseShareLayer : public PZGameLayer, public ns_agame_qv_game::IGameCallBack {
public:
    static constexpr const char* kSheets[] = {"gamebase_share_u.plist", "game_share_u.plist",
                                              "basegame_msg_box_word.plist"};

    Slot_BaseShareLayer();
    void onEnter() override;
    void onExit() override;
    bool onTouchBegan(Touch*, Event*) override { return true; }

    // The kind of win: 1 to 3 big wins, 4 to 7 jackpots, 99 the highest win; some themes have more.
    void setData(int kind, int gameId, int64_t money, int multiple);
    void doScreenShotAndShare(Node* game, std::function<void()> done);
    // The picture is there. Of a past win there is none; it's drawn again.
    void CallBackShot(bool success, const std::string& path);
    void OnBtnShareNew(Ref*);
    void OnBtnSkip(Ref*);

    bool m_bFromHistory = false;

private:
    bool MayOffer() const;
    bool isVertical() const;
    void ShowOffer();
    void CallBackTimeEnd(float);
    void CloseIn(float seconds);
    void SpriteAddItem();
    void AddPlayer(Vec2 place);
    void doSaveAndShare(Ref*);
    void SaveCallBack(bool success, const std::string& path);
    void Report(int step) const;

    SlotWin m_win;
    bool m_bOffers = false;
    std::function<void()> m_fnDone;
    WeakRef<Node> m_pShotNode;
    WeakRef<Sprite> m_pSharePic;
};

}  // namespace SLOTCOMMON_NS
