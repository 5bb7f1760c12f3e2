// The three tasks among which a player in a free-task room chooses.
#pragma once

#include "framework/PZGameLayer.h"
#include "games/zuzadu/FreeTaskParts.h"

namespace ns_zuzadujl_qv_game {

// A modal window; it's filled anew with each offer. The host must outlive it.
class ZuZaduJL_FreeTaskChooseLayer : public PZGameLayer, Registered<ZuZaduJL_FreeTaskChooseLayer> {
public:
    explicit ZuZaduJL_FreeTaskChooseLayer(IFreeTaskHost& host) : Registered(this), m_host(host) {}
    // Null while there is none.
    static ZuZaduJL_FreeTaskChooseLayer* shareLayer() { return Newest(); }
    void onEnter() override;
    void ShowAllTask(const FreeTaskOffers& offers);

private:
    void AddOffer(int index, const FreeTask& task);
    void OnBtnChooseTask(FreeTask task);
    void OnBtnChangeTask();
    void OnBtnClose();

    IFreeTaskHost& m_host;
    RefPtr<Node> m_pOffers;
    RefPtr<ui::Button> m_pCloseBtn;
};

}  // namespace ns_zuzadujl_qv_game
