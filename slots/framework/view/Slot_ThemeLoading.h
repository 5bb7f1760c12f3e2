// The loading screen that nearly all themes share.
#pragma once

#include "slots/framework/view/Slot_BaseGameLoading.h"

namespace SLOTCOMMON_NS {

// Pictures, and a bar on which a coin rolls. A theme says what is different, and how the screen goes:
//
//     Train_GameLoading()
//         : Slot_ThemeLoading({.background = "train_bg.jpg", .pictures = {{"train_tip.png", {-480, 46}}}}) {}
//     void Leave() override {
//         FadeAway(Background(), 0.5f);
//         FadeAway(Content(), 0.5f);
//         LeaveAfter(2.5f);
//     }
//
// Anything else it adds to Content() in its onEnter.
class Slot_ThemeLoading : public Slot_BaseGameLoading {
public:
    struct Picture {
        std::string frame;  // or a file
        Vec2 place;         // from the middle of the window
    };
    struct Look {
        std::string background = {};                // a picture file
        std::vector<std::string> sheets = {};       // beside those of the bar
        std::string skeleton = {}, animation = {};  // it plays again and again in front of the background
        enum Depth { kBehindPictures, kBehindBar, kInFront };
        Depth skeletonDepth = kBehindPictures;
        std::vector<Picture> pictures = {};

        std::string barFrame = "slot_base_loading_jdt_bg.png", bar = "slot_base_loading_jdt.png";
        Vec2 barPlace{0, 100};  // from the middle of the lower edge; the following ones are from here
        std::string coin = "coin_001.000%d.png";  // six pictures, from 1 on
        float coinStart = -304, coinWay = 608;
        std::string caption = "slot_base_loading_zi.png";
        Vec2 captionPlace{-40, -40}, percentPlace{60, -40};
        Size barFrameSize = {};  // to which it is stretched; none is its own
        float percentKerning = 0;
        Vec2 barShift{0, 2};        // from its frame
        std::string barCover = {};  // a picture in front of it, stretched like the frame
        Rect barFrameInsets = {};
        // What the first check for new files fetches fills so much of the bar; that of a second one fills the
        // rest.
        float downloadShare = 1;
    };
    explicit Slot_ThemeLoading(Look look) : m_look(std::move(look)) {}

    void onEnter() override;
    void SetProgressValue(float part) override;
    void SetProgressVisible(bool visible) override;
    void CallBackCheckStart() override;
    void CallBackResUpdateEnd(int code) override;

protected:
    void ShowDownload(float part) override;

    // Named "pBack", "pAni" and "pLoadNode"; the last one has the bar and, unless they lie behind the
    // skeleton, the pictures. They stand in the middle of the window and pass their opacity on, as the whole
    // screen does. Without a skeleton that one is null.
    Node* Background() const { return m_pBackground.get(); }
    SkeletonAnimation* Skeleton() const { return m_pSkeleton.get(); }
    Node* Content() const { return m_pContent.get(); }

    // For Leave. The node is removed afterwards; it may be null.
    static void FadeAway(Node* node, float seconds, float delay = 0);
    void LeaveAfter(float seconds);

private:
    void AddInMiddle(Node* node, const char* name);
    template <class T>
    T* AddToContent(T* node, const Vec2& place);
    void PlaceSkeleton();
    void AddPictures();
    void AddBar();

    const Look m_look;
    int m_iCheck = 0;  // for new files
    WeakRef<Node> m_pBackground, m_pContent;
    WeakRef<SkeletonAnimation> m_pSkeleton;
    WeakRef<ProgressTimer> m_pProgress;
    WeakRef<Sprite> m_pCoin;
    WeakRef<Label> m_pPercentLabel;
};

}  // namespace SLOTCOMMON_NS
