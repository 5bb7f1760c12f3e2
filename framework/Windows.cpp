#include "framework/Windows.h"

namespace {

std::map<std::string, Windows::Factory>& Factories() {
    static std::map<std::string, Windows::Factory> factories;
    return factories;
}

}  // namespace

void Windows::Add(const std::string& name, Factory factory) { Factories()[name] = std::move(factory); }

bool Windows::Has(const std::string& name) { return Factories().contains(name); }

Node* Windows::Open(const std::string& name, const WindowRequest& request) {
    const auto found = Factories().find(name);
    if (found != Factories().end()) return found->second(request);
    logMissing("window", name);
    return nullptr;
}
