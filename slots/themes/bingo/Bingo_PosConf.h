// Where the parts of Bingo's screen stand.
#pragma once

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// For a window of 720 by 1280.
struct Bingo_PosConf {
    static constexpr int g_iWindowWidth = 720, g_iWindowHeight = 1280;

    static constexpr Size g_szMsgBoxBK{560, 294}, g_szMsgBoxTps{540, 58}, g_sizeMsgBoxStrSize{520, 170};
    static constexpr Vec2 g_ptMsgBoxLeftBtn{160, 80}, g_ptMsgBoxRightBtn{380, 80},
        g_ptMsgBoxCenterBtn{270, 80};
    static constexpr Vec2 g_ptMsgBoxLabelPos{270, 197}, g_ptMsgBoxBK{360, 640},
        g_ptCloseBtnInMsgBox{510, 265};
    static constexpr Vec2 g_ptClueMsgLablePos{270, 29};
    static constexpr Size g_ptClueMsgLableSize{506, 60};

    static constexpr Vec2 g_ptJPUIPos{360, 700}, g_ptRollerPos{360, 550}, g_ptBullPos{570, 1080};
    static constexpr Vec2 g_ptFrameKuangPos{360, 525}, g_ptFrameJPValuePos{360, 1100};
    static constexpr Vec2 g_ptFrameFreeSpinPos{120, 726}, g_ptFrameFreeSpinNumPos{240, 726};
    static constexpr Vec2 g_ptTopUIPos{360, 1242}, g_ptBottomUIPos{360, 120};
    static constexpr Vec2 g_ptChatBtnPos{-306, 420}, g_ptFlyGoldPos{-220, 560}, g_ptActIconPos{50, 1100};
};

}  // namespace SLOTCOMMON_NS
