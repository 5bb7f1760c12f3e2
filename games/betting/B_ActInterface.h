// A betting game as the host of activity widgets that were made for the seated games.
#pragma once

#include "app/Callbacks.h"
#include "framework/WeakListener.h"

namespace ns_bgame_qv_game {

class B_ActInterface : public ns_agame_qv_game::IGameCallBack {
public:
    void SetCallBack(IGameBaseCallBack* view) { m_pView = view; }
    void CallBackShowActiGuideLayer(const std::string& name) override {
        m_pView.Call(&IGameBaseCallBack::CallBackShowActiGuideLayer, name);
    }

private:
    WeakListener<IGameBaseCallBack> m_pView;
};

}  // namespace ns_bgame_qv_game
