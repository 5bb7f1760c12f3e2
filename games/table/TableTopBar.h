// What lies above the seats and belongs to no hand.
#pragma once

#include <span>
#include <string>

#include "app/Callbacks.h"
#include "common/DelayIcon.h"
#include "framework/PZGameLayer.h"
#include "games/table/SeatRing.h"

namespace ns_agame_qv_game {

// Where a seat's speech bubble stands, seen from the seat.
struct BubblePlace {
    Vec2 offset;
    bool growsLeft = false;
};

struct TopBarStyle {
    const SeatRing& ring;
    Vec2 corner;  // of the delay icon
    const char* sitDownButton;
    const char* waitTip;
    float waitTipY;
    std::span<const BubblePlace> chat;  // by place
    const char* tapSound = nullptr;
};

// The clock and the delay, buttons to sit down, chat bubbles, and the veil while the game plays for the
// player. The view owns it and is its host.
class TableTopBar : public PZGameLayer {
public:
    static constexpr int kOrder = 100;

    void initGameTopLayer(IGameCallBack* host) { m_pGameCallBack = host; }
    void onEnter() override;
    void onTouchesBegan(const std::vector<Touch*>& touches, Event* event) override;

    void SetNetTime(int milliseconds);
    void ShowMyselfTuoGuan(bool show);
    void ShowWaitNextStartTips(bool show);
    void ShowWaitIntoIcon(int place, bool show);
    void ShowChatText(int place, const std::string& text, bool isOwn, bool pops, float seconds);
    virtual void OneGameReset();

protected:
    explicit TableTopBar(const TopBarStyle& style) : m_style(style) {}

    virtual DelayIconLook GetDelayLook() const { return {}; }
    virtual Node* CreateChatBubble(const std::string& text, bool growsLeft) const;
    // The veil of automatic play, which lets touches pass.
    virtual void AddAutoPlayVeil(Node* overlay);

    // The speech bubble of a player who passes; from the right it points the other way.
    void ShowPassBubble(const std::string& skeleton, const Vec2& position, bool isFromRight);

    IGameCallBack* m_pGameCallBack = nullptr;

private:
    void OnBtnSitDown(int place);

    const TopBarStyle& m_style;
    RefPtr<DelayIcon> m_pDelay;
};

// A line of a notice on one of the table's dark strips.
Label* PutNoticeText(Node* strip, const std::string& text, const Vec2& place);

}  // namespace ns_agame_qv_game
