// The rules of a slot game, on pages that the player turns.
#pragma once

#include <functional>
#include <string_view>

#include "framework/PZGameLayer.h"
#include "slots/framework/shared/Slot_RulePagesStyle.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

// Lies above the main screen and keeps all touches from it. The pages form a ring. Mostly a theme only says
//
//     Node* Vozo_MainUILayer::CreateRules() {
//         using Style = Slot_RulePagesStyle;
//         return make<Slot_BaseRuleUILayer>(this, Style{.sheets = {"vozo_rule_ui.plist"},
//                                                       .background = {{"vozo_rule_bg.png"}},
//                                                       .pages = Style::Numbered(3, {{{"vozo_%d.png"}}}),
//                                                       .previous = ..., .next = ..., .close = ...});
//     }
//
// and one with pay tables or pages made by code derives its own. A screen that keeps the layer in a RefPtr
// may return it again: it is built anew, on the page that it was left on.
class Slot_BaseRuleUILayer : public PZGameLayer {
public:
    Slot_BaseRuleUILayer(Slot_BaseMainUILayer* screen, Slot_RulePagesStyle style);

    // Asks the main screen to take it away.
    virtual void Close();
    // From 0; beyond the ends the ring goes on.
    void SetRulePage(int page);
    int GetRulePage() const { return m_iPage; }

    void onEnter() override;

protected:
    // All is built but for the page. Buttons that aren't the scene's are the children "BtnPrevious",
    // "BtnNext" and "BtnBack".
    virtual void onCreate() {}
    // What is added to `content` goes with the page.
    virtual void OnPageShown(int page, Node* content) {}

    // A node of the scene file; null if there is none of that path and class.
    template <class T = Node>
    T* Part(std::string_view path) const {
        return dynamic_cast<T*>(FindPart(path));
    }

    const Slot_RulePagesStyle m_style;
    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;

private:
    Node* FindPart(std::string_view path) const;
    void AddDots();
    Vec2 DotPlace(int page) const;
    void AddButton(const char* name, const Slot_RulePagesStyle::Button& look, bool sounds,
                   std::function<void()> onClick);
    void FollowPageView();
    void ShowPage();

    int m_iPage = 0;
    WeakRef<Node> m_pScene, m_pContent, m_pLitDot;
};

}  // namespace SLOTCOMMON_NS
