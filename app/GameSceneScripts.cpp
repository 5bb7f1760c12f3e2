// What scripts leave for each other and for native code.
#include "app/GameScene.h"

// A second object under the same name replaces the first.
void GameScene::setLuaVoidPoint(const std::string& name, Ref* object) {
    m_mapFromLuaVoidPoint[name] = object;
}

Ref* GameScene::getLuaVoidPoint(const std::string& name, bool clear) {
    // Searched with find, since operator[] would leave an empty entry behind for each name that is
    // only asked about.
    const auto found = m_mapFromLuaVoidPoint.find(name);
    if (found == m_mapFromLuaVoidPoint.end()) return nullptr;
    Ref* object = found->second.get();
    if (clear) m_mapFromLuaVoidPoint.erase(found);
    return object;
}

void GameScene::clearLuaVoidPoint(const std::string& name) { m_mapFromLuaVoidPoint.erase(name); }
void GameScene::clearAllLuaVoidPoint() { m_mapFromLuaVoidPoint.clear(); }

void GameScene::setLuaValue(const std::string& name, const Value& value) { m_mapFromLuaValue[name] = value; }

// Gives a default Value for an unknown name. The copy is made before the erase, because the
// entry's own value goes with it; with `clear` a value can thus be fetched just once.
Value GameScene::getLuaValue(const std::string& name, bool clear) {
    const auto found = m_mapFromLuaValue.find(name);
    if (found == m_mapFromLuaValue.end()) return {};
    Value value = found->second;
    if (clear) m_mapFromLuaValue.erase(found);
    return value;
}

void GameScene::clearLuaValue(const std::string& name) { m_mapFromLuaValue.erase(name); }
void GameScene::clearAllLuaValue() { m_mapFromLuaValue.clear(); }
