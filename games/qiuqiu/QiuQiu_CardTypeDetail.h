// The table of hand types, with an example of each.
#pragma once

#include "framework/PZGameLayer.h"

namespace ns_qiuqiu_qv_game {

// It lies below and left of its position. While it shows, nothing else hears touches, and one beside it
// removes it.
class QiuQiu_CardTypeDetail : public PZGameLayer {
public:
    void onEnter() override;
    bool onTouchBegan(Touch*, Event*) override { return IsShow(); }
    void onTouchEnded(Touch* touch, Event* event) override;

    void SetShow(bool show);
    bool IsShow() const { return m_pDetail && m_pDetail->isVisible(); }

private:
    void Build();

    RefPtr<Node> m_pDetail;
};

}  // namespace ns_qiuqiu_qv_game
