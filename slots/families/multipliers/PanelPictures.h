// The pictures that take turns in the place of a frame's win while there is none.
#pragma once

#include <string>
#include <vector>

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// They fade into each other, and so do they and the win.
class PanelPictures : public Node {
public:
    PanelPictures(Node* winPanel, std::vector<std::string> pictures);
    // A child of the frame, in the place of the panel, which it hides.
    static PanelPictures* Add(Node* frame, Node* winPanel, std::vector<std::string> pictures);

    void ShowWin(bool show);

private:
    void ShowPictures();
    void ShowNext(float);

    const WeakRef<Node> m_winPanel;
    const std::vector<std::string> m_pictures;
    WeakRef<Sprite> m_picture;
    size_t m_index = 0;
    bool m_showsWin = false;
};

}  // namespace SLOTCOMMON_NS
