// What LuckyNeko shows on its cells.
#pragma once

#include <vector>

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/topreel/Slot_TopReelEffectMain.h"

namespace SLOTCOMMON_NS {

class LuckyNeko_MainUILayer;

using LuckyNeko_AniKuang = Slot_BaseAniSpine;

// The black behind the winners: on the top reel and the columns, and a little more. It begins transparent.
class LuckNeko_EffectColor : public Node {
public:
    LuckNeko_EffectColor();
};

// Scatters and wilds at rest are skeletons. Winners get a frame and a skeleton, above a darkened board.
class LuckyNeko_EffectMain : public Slot_TopReelEffectMain {
public:
    explicit LuckyNeko_EffectMain(Slot_BaseMainUILayer* screen);
    void onEnter() override;
    void removeItemEffect() override;

    // --- scatters and wilds; other symbols get nothing. A wild only lands, and then goes on by itself.
    enum State { kLands, kLandsLit, kWaits, kIdles, kPays };
    void playItemShowMySpeEffect(int cell, State state);
    // The board is dark behind scatters that wait for one more; and no longer.
    void CallBackSanDengYi(const std::vector<int>& scatters);
    void DelateSandengyi();

    // --- a near win
    void playColLightEffectColor();
    void playColLightEffect(int column) override;
    void CallBackLightFadeOut();
    void CallBackColorRemoveEffect();

    // --- a win
    void CreateColordeleteNode();
    void FadeColordeleteNode();
    void playItemDestoryIconEffect(int cell);
    // Those winners go, or turn wild.
    void CallBackDelateIcon();
    // The frames that are left of a win.
    void CallBackDeleteEffectFor200To700();

    // --- a silver winner: pictures cycle in it until the refill tells what it becomes
    void playItemChangeIconEffect(int cell);
    void update(float) override;
    // Whether any is still changing.
    bool CallBackChangeTips() const { return !m_vcChangeIcon.empty(); }
    void DeleteLoopNode();
    void CallBackChangeEnd();

private:
    LuckyNeko_MainUILayer& Screen() const;
    ExSkeletonAnimation* AddToCell(int cell, int kind, const std::string& skeleton, const Motion& motion,
                                   int z);
    // The skeleton in which a winner pays; null if it has none.
    ExSkeletonAnimation* AddPaying(const TallSymbol& symbol);
    void RemoveWinner(const TallSymbol& symbol);
    static Node* NewCycling(int height);
    void StopCycling();

    std::vector<TallSymbol> m_vcNormalIcon, m_vcChangeIcon;  // the winners, and the silver ones
    WeakRef<Node> m_pColorMask, m_pTransSoundNode, m_pColLight;
    int m_iUpdateTick = 0;
};

}  // namespace SLOTCOMMON_NS
