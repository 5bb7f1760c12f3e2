// What the pages of the union's window share: their owner, and the failures that close it.
#pragma once

#include <functional>

#include "lobby/union/UnionParts.h"
#include "lobby/union/VK_QvUnionMianLayer.h"

class UnionPage : public PZGameLayer {
public:
    explicit UnionPage(VK_QvUnionMianLayer* owner) : m_pOwner(owner) {}
    // Null without one.
    VK_QvUnionMianLayer* Owner() const { return m_pOwner.get(); }

protected:
    // Asks for what the page shows. What the records hold of that part will do if it's fresh or the server
    // can't be reached; any other failure closes the union's window.
    void Fetch(UnionALLInfo::Reply part, std::function<WebMsgResult()> send, Handler show);
    // For the `refused` of a request: true if it says that the player is no member, which he is told then.
    bool HandleLostMembership(const RequestResult& result);
    // The union's window closes when the player has read it.
    void SayAndClose(const std::string& text);
    void CloseOwner();

    RefPtr<Node> m_pRoot;

private:
    WeakRef<VK_QvUnionMianLayer> m_pOwner;
};
