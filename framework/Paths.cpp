#include "framework/Paths.h"

#include "engine/files/FileUtils.h"
#include "framework/Device.h"
#include "framework/Text.h"

namespace {

std::string& ExternalPath() {
    static std::string path;
    return path;
}

}  // namespace

std::string GetExternalResourcePath(std::string_view name) {
    if (ExternalPath().empty()) {
        const std::string folder = Device::Get().resourceFolder();
        ExternalPath() =
            AsFolder(folder.empty() ? engine::FileUtils::getInstance()->getWritablePath() : folder);
    }
    return ExternalPath() + std::string(name);
}

void SetExternalResourcePath(std::string_view path) {
    ExternalPath() = AsFolder(path);
    CheckLocalDir(ExternalPath());
}

bool CheckLocalDir(std::string path) {
    ReplaceStringGap(path);
    path.resize(path.rfind('/') + 1);
    return path.empty() || engine::FileUtils::getInstance()->createDirectory(path);
}

void ReplaceStringGap(std::string& path) {
    ReplaceStr(path, "\\\\", "/");
    ReplaceStr(path, "\\", "/");
}

std::string WithSlashes(std::string path) {
    ReplaceStringGap(path);
    return path;
}

std::string AsFolder(std::string_view path) {
    return std::string(path) + (path.empty() || path.ends_with('/') ? "" : "/");
}
