#include "slots/themes/ace/Ace_GameView.h"

namespace SLOTCOMMON_NS {

Slot_ThemeFiles AceFiles(const Ace_Style& style, std::vector<std::string> sounds) {
    Slot_ThemeFiles files{
        .folder = style.name,
        .searched = {"music", "eff"},
        .texts = style.name + ".txt",
        .sheets = {"msg_box_base_game_u.plist", "ace_tip_ui.plist", "slot_wordUI_lanterns47.plist"},
        .sounds = std::move(sounds),
        .ahead = {style.Art("slot_%s_vk_fgame_bg.jpg")},
        .steps = {{{"eff_spine_slots_jinbi", "vorn_collectcoins_EFF_universal"}},
                  {{style.Art("slot_cardbox_Eff_%s")}},
                  {{"slot_loading_Eff_VuruzAdu"}}}};
    for (const char* part : {"multiple", "neahit", "preheat", "S_WR", "scatter", "settlement", "transition",
                             "trigger", "wild", "xjsk"})
        files.steps.push_back({{FormatText("slot_%s_Eff_%s", part, style.word)}});
    return files;
}

}  // namespace SLOTCOMMON_NS
