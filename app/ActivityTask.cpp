#include "app/ActivityTask.h"

#include "framework/ConfigStore.h"
#include "framework/Files.h"
#include "framework/framework.h"
#include "lobby/logic/VK_LogicLayer.h"

bool CanShowTask(const ActGameBaseTaskInfoMsg& task) {
    if (task.iKind == 0 || !IsPlainFileName(task.szPicture)) return false;
    FileUtils* files = FileUtils::getInstance();
    if (!files->isFileExist(files->getWritablePath() + task.szPicture.Text())) return false;

    const std::string file = files->getWritablePath() + "game_activity.conf";
    ClearConfInfo(file);
    int onlyWithOtherCharges = 0;
    GetConfValue(onlyWithOtherCharges, "activity_sh_type", file, "pop_activity");
    return onlyWithOtherCharges < 1 || VK_LogicLayer::IFShowHFAndOtherCZ();
}

std::optional<ActGameBaseTaskInfoMsg> ReadTask(Bytes message) {
    auto task = ReadRecord<ActGameBaseTaskInfoMsg>(message);
    if (!task || !CanShowTask(*task)) return std::nullopt;
    if (task->szLink.View().size() <= 4) {
        std::string link;
        GetConfValue(link, "btn_open_url", FileUtils::getInstance()->getWritablePath() + "game_activity.conf",
                     "pop_activity");
        task->szLink.Set(link);
    }
    return task;
}
