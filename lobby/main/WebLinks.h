// Links with parameters, as web pages of the game, of its shares and of others get them.
#pragma once

#include <string>
#include <string_view>

// Adds parameters to an address, which may have some already. Texts are escaped where a link can't hold them.
class WebLink {
public:
    explicit WebLink(std::string url) : m_text(std::move(url)) {}
    WebLink& Add(std::string_view name, std::string_view value);
    WebLink& Add(std::string_view name, int64_t value) { return Add(name, std::to_string(value)); }
    const std::string& Text() const { return m_text; }

private:
    std::string m_text;
};

// The server's own page for the game, which may know who the player is: the host is that of a page in the
// lobby's record, and the address is no other scheme than the web's.
bool IsOwnPage(std::string_view url);

// The player's login and the signature go to the game's own pages only.
std::string SignedPageLink(const std::string& url, int gameId, int userId);
struct PaymentLink {
    int gameId = 0, userId = 0;
    int kind = 0;
    std::string chargeId = {};
    int orderType = 0;
};
std::string BrowserPageLink(const std::string& url, const PaymentLink& payment);

// Where a share leads.
std::string ShareLink(const std::string& page, int shareType);
// Without the picture and the player.
std::string ShortShareLink(const std::string& page, int shareType);
