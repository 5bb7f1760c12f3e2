#include "framework/ModalMask.h"

namespace {

constexpr int kBehindAll = -1000;
// Wide enough for a window whose origin is anywhere on the screen.
constexpr float kScale = 3;

class ModalMask : public LayerColor {
public:
    ModalMask(uint8_t opacity, std::function<void()> onTap)
        : LayerColor(Color4B(0, 0, 0, opacity)), m_onTap(std::move(onTap)) {
        setScale(kScale);
        setTouchMode(TouchMode::OneByOne);
        setTouchEnabled(true);
    }
    void onTouchEnded(Touch*, Event*) override {
        if (m_onTap) m_onTap();
    }

private:
    std::function<void()> m_onTap;
};

}  // namespace

LayerColor* AddModalMask(Node* window, uint8_t opacity, std::function<void()> onTap) {
    auto* mask = make<ModalMask>(opacity, std::move(onTap));
    window->addChild(mask, kBehindAll);
    return mask;
}
