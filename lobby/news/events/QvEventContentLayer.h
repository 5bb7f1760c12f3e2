// The page of an event: one picture from the network.
#pragma once

#include <optional>

#include "common/pictures/IGameImgDownInterface.h"
#include "framework/PZGameLayer.h"

// Its middle is at (0, 0). A spinner turns until the picture is there; if that fails, a tap tries again.
// The picture is kept for all later runs.
class QvEventContentLayer : public PZGameLayer, public IGameImgDownInterface {
public:
    struct Button {
        std::string caption;
        float scale = 1;
        Vec2 place = {};
    };

    // The area is in the picture's own points.
    QvEventContentLayer(std::string url, const Rect& area, std::optional<Button> button)
        : m_strUrl(std::move(url)), m_area(area), m_button(std::move(button)) {}
    // Hears taps in the area and on the button.
    void SetClickHandle(std::function<void()> onClick) { m_onClick = std::move(onClick); }
    // What stands in place of a page.
    static void AddNothingToShow(Node* parent, const std::string& reason);

    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;
    bool onTouchBegan(Touch* touch, Event* event) override;
    void onTouchEnded(Touch* touch, Event* event) override;
    void CallBackGameImgDown(int state, const std::string& name, const std::string& path) override;

private:
    void AddViews();
    void ShowOnly(const Node* view);
    // False if the address names no file.
    bool Fetch();
    void ReloadUrl();
    void AddSingleContent(const std::string& path);
    bool IsInArea(const Touch& touch) const;
    void ClickEvent();

    const std::string m_strUrl;
    const Rect m_area;
    const std::optional<Button> m_button;
    std::function<void()> m_onClick;
    RefPtr<Node> m_pContent, m_pLoading, m_pError;
};
