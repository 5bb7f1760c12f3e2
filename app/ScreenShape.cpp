/*
 * Fits the game's design to the screen, and turns both between lying and upright. BasePT holds two
 * sizes: the window size is what the file asks for, the design size is the same with its long side
 * stretched towards the screen's shape. ReadBasePT sets both, derives the offsets of the edges and
 * the middle from them, and ShowDesign hands the result to the window. Turning swaps the sides of
 * both sizes and repeats the last two steps, without reading the file or stretching again.
 */
#include "app/ScreenShape.h"

#include <algorithm>
#include <chrono>
#include <thread>

#include "app/GameSceneBase.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/PZConf.h"
#include "platform/OsApiBase.h"

namespace {

constexpr const char* kDesignFile = "pt_base_ip5.conf";
// The longest long side for a short side of 720, and in proportion for others: 1560 allows 2340
// for a short side of 1080.
int g_maxWidthFor720 = 1560;
// Set by the first ReadBasePT. From then on the limit can't be changed, since a design has been
// made with it.
bool g_isKnown = false;

Director& director() { return *Director::getInstance(); }

ResolutionPolicy Policy() {
    // Without the setting this stays 0, and the picture keeps its proportions.
    int fullScreen = 0;
    GetConfValue(fullScreen, "always_full_screen", "agent.txt", "agent_info");
    return fullScreen == 0 ? ResolutionPolicy::ShowAll : ResolutionPolicy::ExactFit;
}

bool IsWide(const Size& size) { return size.width > size.height; }

// A design that stands in a lying window, or the other way round, is never stretched.
void ShowDesign() {
    Window& window = *director().getWindow();
    const Size design(static_cast<float>(BasePT::g_iDesignWidth),
                      static_cast<float>(BasePT::g_iDesignHeight));
    const bool standsAlike = IsWide(design) == IsWide(window.getFrameSize());
    window.setDesignResolutionSize(design.width, design.height,
                                   standsAlike ? Policy() : ResolutionPolicy::ShowAll);
    if (Scene* scene = GameSceneBase::m_pGameScene) scene->setContentSize(director().getWinSize());
}

// The long side of the design grows with that of the screen, up to the limit.
void Stretch(const Size& screen) {
    int& width = BasePT::g_iDesignWidth;
    int& height = BasePT::g_iDesignHeight;
    int& longSide = width >= height ? width : height;
    const int shortSide = std::min(width, height);
    // The lower bound of 1 keeps a window without a size from dividing by zero.
    const float ratio =
        std::max(screen.width, screen.height) / std::max(1.0f, std::min(screen.width, screen.height));
    if (ratio * static_cast<float>(shortSide) <= static_cast<float>(longSide)) return;
    // For a design of 1280 x 720, a screen of 2400 x 1200 has the ratio 2 and gives 1440. One of
    // 2400 x 1080 would give about 1600 and is cut to 1560. At 1920 x 1200 the ratio gives 1152,
    // less than 1280, so the design stays as it is.
    longSide =
        std::min(static_cast<int>(ratio * static_cast<float>(shortSide)), g_maxWidthFor720 * shortSide / 720);
}

void SetOffsets() {
    using Shell = GameSceneBase;
    // Half of what Stretch has added, as it's shared by two edges: from 1280 to 1440 it is 80, so
    // left gets 80 and right -80. Only the axis of the long side has offsets.
    const float wider = static_cast<float>(BasePT::g_iDesignWidth - BasePT::g_iWindowWidth) / 2;
    const float higher = static_cast<float>(BasePT::g_iDesignHeight - BasePT::g_iWindowHeight) / 2;
    const bool landscape = BasePT::g_iWindowWidth >= BasePT::g_iWindowHeight;
    Shell::m_ptLOffset = {landscape ? wider : 0, 0};
    Shell::m_ptROffset = {landscape ? -wider : 0, 0};
    Shell::m_ptTOffset = {0, landscape ? 0 : -higher};
    Shell::m_ptBOffset = {0, landscape ? 0 : higher};
    // Divided as integers, so the middle lies on a whole number: 1335 gives 667.
    Shell::m_ptSceneMid = {static_cast<float>(BasePT::g_iDesignWidth / 2),
                           static_cast<float>(BasePT::g_iDesignHeight / 2)};
}

// The window's size once the device is told to turn. A platform that can't see its screen turns it at once.
Size TurnedFrame(OsApiBase& platform, bool toLandscape) {
    const Size screen(static_cast<float>(platform.GetScreenWidth()),
                      static_cast<float>(platform.GetScreenHeight()));
    // A platform that knows its screen is believed, even if the screen hasn't turned yet; the
    // caller checks that.
    if (screen.width > 0 && screen.height > 0) return screen;
    Size frame = director().getWindow()->getFrameSize();
    if (platform.CanTurnScreen() && IsWide(frame) != toLandscape) std::swap(frame.width, frame.height);
    return frame;
}

}  // namespace

bool BasePT::GetPositionInfo(const std::string& file) {
    PZConf::SetFileAndSection(file, "game position info");
    PZConf::GetPZConfInfo(g_iWindowWidth, "g_iWindowWidth");
    PZConf::GetPZConfInfo(g_iWindowHeight, "g_iWindowHeight");
    PZConf::GetPZConfInfo(g_fContentScaleFactor, "g_fContentScaleFactor");
    PZConf::GetPZConfInfo(g_ptMsgBoxLeftBtn, "g_ptMsgBoxLeftBtn");
    PZConf::GetPZConfInfo(g_ptMsgBoxRightBtn, "g_ptMsgBoxRightBtn");
    PZConf::GetPZConfInfo(g_ptMsgBoxCenterBtn, "g_ptMsgBoxCenterBtn");
    PZConf::GetPZConfInfo(g_ptMsgBoxLabelPos, "g_ptMsgBoxLabelPos");
    PZConf::GetPZConfInfo(g_ptMsgBoxXBtn, "g_ptMsgBoxXBtn");
    PZConf::GetPZConfInfo(g_sizeMsgBoxStrSize, "g_sizeMsgBoxStrSize");
    PZConf::GetPZConfInfo(g_sizeMsgBoxBlock, "g_sizeMsgBoxBlock");
    PZConf::GetPZConfInfo(g_fShareBtnY, "g_fShareBtnY");
    PZConf::GetPZConfInfo(g_iShareBtnXGap, "g_iShareBtnXGap");
    PZConf::GetPZConfInfo(g_ptShareCancelBtn, "g_ptShareCancelBtn");
    PZConf::GetPZConfInfo(g_fShareMoveTime, "g_fShareMoveTime");
    PZConf::SetFileClose();
    // Only these three decide whether the file is usable; the places of buttons and labels aren't
    // checked.
    return g_iWindowWidth > 0 && g_iWindowHeight > 0 && g_fContentScaleFactor > 0;
}

bool ScreenShape::HasDesign() {
    if (BasePT::GetPositionInfo(kDesignFile)) return true;
    log("%s is missing, or lacks the size of the screens", kDesignFile);
    return false;
}

bool ScreenShape::ReadBasePT(bool landscape, const std::string& file) {
    g_isKnown = true;
    const bool isWhole = BasePT::GetPositionInfo(file);
    int& width = BasePT::g_iWindowWidth;
    int& height = BasePT::g_iWindowHeight;
    const float scale = BasePT::g_fContentScaleFactor;
    if (!isWhole || !director().getWindow()) {
        const std::string error = FormatText("get pt_base.conf error w[%d] h[%d] scale[%f]", width, height,
                                             static_cast<double>(scale));
        log("%s", error.c_str());
        OsApiBase::shareOsApi()->ShowOSMsg("error", error, {}, {});
        return false;
    }
    // The file may be written for either orientation: 1280 x 720 becomes 720 x 1280 for an upright
    // game. A square counts as lying.
    if (landscape != (width >= height)) std::swap(width, height);
    // Starts again from the file's size, so that an earlier stretch isn't stretched once more.
    // SetOffsets has to follow Stretch, since it measures the difference between the two sizes.
    BasePT::g_iDesignWidth = width;
    BasePT::g_iDesignHeight = height;
    Stretch(director().getWindow()->getFrameSize());
    director().setContentScaleFactor(scale);
    SetOffsets();
    log("base:win[%d,%d] Dsn[%d,%d]", width, height, BasePT::g_iDesignWidth, BasePT::g_iDesignHeight);
    return true;
}

int ScreenShape::GetScreenResolution() { return static_cast<int>(Policy()); }

bool ScreenShape::JudgeIP5Conf() {
    const Size frame = director().getWindow() ? director().getWindow()->getFrameSize() : Size();
    // True for long screens: 1334 x 750 has about 1.78, while 960 x 640 has 1.5. Without a window
    // both sides are 0 and the answer is false.
    return std::max(frame.width, frame.height) > 1.65f * std::min(frame.width, frame.height);
}

void ScreenShape::SetDefaultDesignSize(bool landscape) {
    if (ReadBasePT(landscape, kDesignFile)) ShowDesign();
}

void ScreenShape::ChangeDeviceOrientation() {
    constexpr int kCheckedTries = 5;
    constexpr std::chrono::milliseconds kPause(600);
    if (!director().getWindow()) return;

    int& orientation = GameSceneBase::m_iGameOrientation;
    orientation = orientation == 1 ? 0 : 1;
    log("ChangeDeviceOrientation: %d", orientation);
    OsApiBase& platform = *OsApiBase::shareOsApi();
    platform.SetScreenOrientation(orientation);
    const int waits = platform.CanTurnScreen() ? kCheckedTries : 0;
    // Up to five tries insist that the frame has turned, with 600 ms after each failure. The sixth
    // takes the frame as it is and returns true, so the loop ends after 3 seconds of waiting at
    // the latest. A platform that can't turn gets the unchecked try at once.
    for (int tries = 0; !WhileChangeFrameSize(orientation == 0, tries < waits); ++tries)
        std::this_thread::sleep_for(kPause);
    // The time spent waiting must not count as the length of the next frame.
    director().forgetElapsedTime();
}

void ScreenShape::Turn(bool toLandscape) {
    const Size window = director().getWinSize();
    // ChangeDeviceOrientation only flips the stored orientation, so it is first set to what the
    // window really shows. A square counts as upright here.
    GameSceneBase::m_iGameOrientation = window.width <= window.height;
    GameSceneBase* scene = GameSceneBase::m_pGameScene;
    if (scene && (GameSceneBase::m_iGameOrientation == GameSceneBase::kLandscape) != toLandscape)
        scene->ChangeDeviceOrientation();
}

bool ScreenShape::WhileChangeFrameSize(bool toLandscape, bool check) {
    const Size frame = TurnedFrame(*OsApiBase::shareOsApi(), toLandscape);
    // Returns before anything is changed, so the caller can simply try again.
    if (check && IsWide(frame) != toLandscape) return false;
    director().getWindow()->setFrameSize(frame.width, frame.height);
    // No design has been read yet, so there are no sides to swap and nothing to show.
    if (BasePT::g_iDesignWidth <= 0) return true;
    if ((BasePT::g_iDesignWidth > BasePT::g_iDesignHeight) != toLandscape) {
        // Both sizes are swapped together; otherwise SetOffsets would compare a lying size with an
        // upright one.
        std::swap(BasePT::g_iWindowWidth, BasePT::g_iWindowHeight);
        std::swap(BasePT::g_iDesignWidth, BasePT::g_iDesignHeight);
    }
    SetOffsets();
    ShowDesign();
    return true;
}

bool ScreenShape::SetMaxWidthFor720(int width) {
    if (g_isKnown) return false;
    // In relation to a short side of 720 this allows long sides from 1 to 3 times as long; 3000
    // becomes 2160.
    g_maxWidthFor720 = std::clamp(width, 720, 2160);
    return true;
}

// `edges` is a set of bits, so a corner can name two edges and gets both offsets. With the offset
// of 80 from above, x = 100 at the left edge becomes 180.
Vec2 ScreenShape::ExAdjustPos(Vec2 place, int edges) {
    if (edges & kLeft) place = place + GameSceneBase::m_ptLOffset;
    if (edges & kRight) place = place + GameSceneBase::m_ptROffset;
    if (edges & kTop) place = place + GameSceneBase::m_ptTOffset;
    if (edges & kBottom) place = place + GameSceneBase::m_ptBOffset;
    return place;
}
