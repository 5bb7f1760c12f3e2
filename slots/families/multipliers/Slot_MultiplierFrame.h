// The frame of a MultiplierBoard, as far as it shows the win of a spin and multiplies it.
#pragma once

#include <algorithm>
#include <optional>
#include <string>

#include "slots/effects/TimedCount.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

// Times are seconds.
struct MultiplierRowStyle {
    std::string font = {};
    std::string times = {};  // between the win and the multiplier
    float scale = 1;
    bool staysCentred = false;  // also when the multiplier gets one more digit

    // A value has come: a skeleton flashes on the multiplier, which scales from, by way of, and back.
    struct Arrival {
        std::string sound = {}, skeleton = {}, clip = {};
        float flash = 0;
        std::optional<float> from = {};
        float via = 1, there = 0.2f, back = 0.2f;
    };
    Arrival arrival = {};

    // After the last one both numbers move to the middle, where their product swells.
    struct Merge {
        float delay = 0;
        float winMoves = 0, multipleMoves = 0, rest = 0, multipleRests = 0;
        float easeRate = 1;
        bool easesBySine = false;  // in place of that rate
        float swell = 1;
        std::string moveSound = {}, productSound = {};
        float report = 0;  // from the last value to the screen's CallBackBonusFlyEnd
    };
    Merge merge = {};
};

// Shows the row "win x multiplier", and without a win what the theme has in its place.
class Slot_MultiplierFrame : public Slot_BaseFrameUILayer {
public:
    Slot_MultiplierFrame(Slot_BaseMainUILayer* screen, MultiplierRowStyle style);
    void update(float seconds) override;

    // Both count over so many seconds: from 0, and on. Adding 0 clears the win.
    void SetWinMoney(int64_t win, float seconds);
    void SetAddMoney(int64_t amount, float seconds = 1);
    // The win takes its place on the frame, also if it is nothing yet.
    void SetKuangVisiAble();

    // Which of the values of a spin has come. After the last or only one the win is multiplied.
    enum Turn { kFirst = 0, kNext = 1, kLast = 2, kOnly = 3 };
    void SetMultiple(int value, Turn turn);
    // Where in the row a value is to fly.
    virtual Vec2 GetMultiple(int value) = 0;

    int m_iMultiple = 0;

protected:
    // The row's middle is the origin of that node.
    void AddRowTo(Node* node);
    // The win takes the place of what else is shown, or gives it back.
    virtual void ShowWinPanel(bool show) = 0;
    virtual int64_t MaxWin() const { return INT64_MAX; }
    // What is shown of the win times the multiplier.
    virtual int64_t LimitProduct(int64_t product) const { return std::min(product, MaxWin()); }
    // The last value has come; and the product shows.
    virtual void OnMerge() {}
    virtual void OnMerged(int multiple) {}

    // For GetMultiple: the multiplier's middle; or its left edge, for which the row makes room.
    Vec2 MiddleOfMultiple(int value);
    Vec2 MakeRoomForMultiple(int value);

    WeakRef<Node> m_pMultipleNode;
    WeakRef<Label> m_pMoneyLabel;

private:
    static constexpr const char *kTimesLabel = "pXLabel", *kMultipleLabel = "pMultiple";
    // A new label in the row.
    Label* AddToRow(const std::string& text, const std::string& name = {});
    // In place of the old one.
    Label* AddTimes();
    // The multiplier as it will be with that value.
    Label* AddComingMultiple(int value);
    // The win and these two, side by side.
    void SetNodeMiddle(Node* times, Node* multiple);

    void ShowMoney(int64_t money);
    void ShowArrival(Node* multiple);
    void Merge();
    void MoveTogether(int multiple);
    void NextFrameBonusFly(float);

    const MultiplierRowStyle m_row;
    TimedCount m_count;
    int64_t m_llShowWinMoney = 0;  // once it has been counted
};

}  // namespace SLOTCOMMON_NS
