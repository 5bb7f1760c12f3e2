#include "framework/PZGameLayer.h"

#include "framework/PZLoadingBase.h"
#include "framework/PZResourceManage.h"
#include "framework/PZTouchManager.h"

namespace {

constexpr int kLoadingZOrder = 1000000;
constexpr int kLoaded = 100;

std::vector<std::function<void(const PZGameLayer*)>>& LayerObservers() {
    // Some screens stay until the program ends.
    static auto* const observers = new std::vector<std::function<void(const PZGameLayer*)>>;
    return *observers;
}

// False if the name isn't there; otherwise it's there once less.
bool EraseOne(std::vector<std::string>& names, const std::string& name) {
    const auto found = std::find(names.begin(), names.end(), name);
    if (found == names.end()) return false;
    names.erase(found);
    return true;
}

}  // namespace

PZGameLayer::PZGameLayer(PZLoadingBase* loading) : m_pLoading(loading) {}

PZGameLayer::~PZGameLayer() {
    for (const auto& forget : LayerObservers()) forget(this);
}

void PZGameLayer::WhenLayerGoes(std::function<void(const PZGameLayer*)> forget) {
    LayerObservers().push_back(std::move(forget));
}

void PZGameLayer::onEnter() {
    if (m_bDisableOtherTouch) PZTouchManager::sharedTouchManager()->DisableAllTouch(this);
    Layer::onEnter();
    if (!m_pLoading) return;
    addChild(m_pLoading, kLoadingZOrder);
    schedule(&PZGameLayer::OnLoadingTimer, m_pLoading->GetLoadTimeGap());
    m_llLoadingStart = Clock::steadyMilliseconds();
}

void PZGameLayer::onExit() {
    Layer::onExit();
    PZTouchManager::sharedTouchManager()->RecoverAllTouch(this);
    removeAllChildren();
    unscheduleAllCallbacks();
    DropTimersAndJobs();
    setTouchEnabled(false, false, false);
    m_pLoading = nullptr;
    ReleaseResources();
    m_pLuaHttpAsyRes = nullptr;
    m_pLuaFileDownLoad = nullptr;
}

void PZGameLayer::cleanup() {
    Layer::cleanup();
    DropTimersAndJobs();  // those set off stage
}

void PZGameLayer::setVisible(bool visible) {
    Layer::setVisible(visible);
    // A job may hide the layer again, and so put off those behind it.
    const RefPtr<PZGameLayer> self = this;
    while (isVisible() && !m_whenSeen.empty()) {
        const auto job = std::move(m_whenSeen.front().second);
        m_whenSeen.erase(m_whenSeen.begin());
        job();
    }
}

void PZGameLayer::WhenSeen(const std::string& name, std::function<void()> job) {
    if (isVisible()) return job();
    std::erase_if(m_whenSeen, [&](const auto& waiting) { return waiting.first == name; });
    m_whenSeen.emplace_back(name, std::move(job));
}

void PZGameLayer::SetAllElementPosMove(int dx, int dy) {
    const Vec2 way(static_cast<float>(dx), static_cast<float>(dy));
    for (const RefPtr<Node>& child : getChildren()) child->setPosition(child->getPosition() + way);
}

// --- resources

void PZGameLayer::AddPlist(const std::string& name) {
    if (PZResourceManage::sharedResourceManage()->AddPlist(name)) m_vcPlist.push_back(name);
}

void PZGameLayer::RemovePlist(const std::string& name) {
    if (EraseOne(m_vcPlist, name)) PZResourceManage::sharedResourceManage()->RemovePlist(name);
}

void PZGameLayer::AddTextureNoLoad(const std::string& name) {
    m_vcTexture.push_back(name);
    PZResourceManage::sharedResourceManage()->AddTextureNoLoad(name);
}

void PZGameLayer::RemoveTextureNoLoad(const std::string& name) {
    if (EraseOne(m_vcTexture, name)) PZResourceManage::sharedResourceManage()->RemoveTextureNoLoad(name);
}

void PZGameLayer::ReleaseResources() {
    PZResourceManage& resources = *PZResourceManage::sharedResourceManage();
    for (const std::string& name : std::exchange(m_vcPlist, {})) resources.RemovePlist(name);
    for (const std::string& name : std::exchange(m_vcTexture, {})) resources.RemoveTextureNoLoad(name);
}

// --- loading

void PZGameLayer::OnLoadingTimer(float) {
    if (!m_pLoading) return;
    const int progress = m_pLoading->GetProNum();
    if (progress != kLoaded) {
        const int next = CallBackLoadResource(progress);
        if (m_pLoading) m_pLoading->SetProNum(next);  // the step may have removed the layer
        return;
    }
    if (Clock::steadyMilliseconds() - m_llLoadingStart < m_pLoading->GetLimitTime()) return;
    const RefPtr<PZLoadingBase> loading = std::exchange(m_pLoading, nullptr);
    unschedule(&PZGameLayer::OnLoadingTimer);
    loading->removeFromParent();
    CallBackLoadingEnd();
}

void PZGameLayer::LoadAllResource() {
    const RefPtr<PZGameLayer> self = this;
    const bool onStage = isRunning();
    for (int progress = 0; progress != kLoaded;) {
        progress = CallBackLoadResource(progress);
        if (onStage && !isRunning()) return;  // the step has removed the layer
    }
    CallBackLoadingEnd();
}
