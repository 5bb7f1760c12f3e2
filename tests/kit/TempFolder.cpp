#include "tests/kit/TempFolder.h"

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <stdexcept>

#include "engine/files/FileUtils.h"

namespace fs = std::filesystem;

TempFolder::TempFolder() : m_path((fs::temp_directory_path() / "gamecore-XXXXXX").string()) {
    if (!mkdtemp(m_path.data())) throw std::runtime_error("can't make a folder in " + m_path);
    m_path += '/';
}

TempFolder::~TempFolder() {
    std::error_code ignored;
    fs::remove_all(m_path, ignored);
}

std::string TempFolder::Write(const std::string& name, std::string_view content) const {
    const fs::path path = m_path + name;
    fs::create_directories(path.parent_path());
    std::ofstream file(path, std::ios::binary);
    file << content;
    file.close();
    if (!file) throw std::runtime_error("can't write " + path.string());
    engine::FileUtils::getInstance()->forgetLookUps(path);
    return path.string();
}
