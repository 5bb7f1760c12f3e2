// All that stands behind the shop: the server with its own books, and a phone with a store.
#pragma once

#include <deque>
#include <map>
#include <mutex>
#include <set>
#include <string>
#include <vector>

#include "platform/OsApiBase.h"
#include "tests/visit/Visit.h"

// To be made after the visit, before it starts. The catalogue's items are "coins1" to "coins6", which give
// that many millions, and others that are named after their windows.
class ShopHouse {
public:
    static constexpr int kCardProp = 701, kFrameProp = 101, kPouch = 1001;
    static constexpr int64_t kStartCoins = 1'234'567;

    // What the server knows of the player.
    struct Books {
        int64_t coins = kStartCoins;
        int charged = 0, diamonds = 40, activityCoins = 0, pouches = 7, vipAwards = 0;
        int reliefs = 0, reliefLine = 0;    // the last relief but one comes with an advertisement
        std::map<int, int> exchanged = {};  // props, and how many
    };
    struct Phone : OsApiBase {
        std::string GetMacAddr() override { return "device-address"; }
        int GetAgentIDInner() override { return agent; }
        void googleVac(const std::string& order, const std::string& product) override {
            inStore.push_back(order + " " + product);
        }
        void closeGoogleVac(const std::string& flag) override { closed += flag; }
        void OpenWebView(const std::string& url, WebEffectType, const std::string&,
                         const std::string&) override {
            page = url;
        }
        void OpenBrowser(const std::string& url) override { browser = url; }
        void ReportEventOrder(const std::string&, const std::string&, int price, const std::string&,
                              const std::string& order) override {
            reported.push_back(order);
            reportedPrice = price;
        }
        int GetNetStatusID() override { return network; }
        void GameShare(int kind, const std::string& picture, const std::string&, const std::string&,
                       const std::string& url, const std::string&, const std::string&, const std::string&,
                       int, const std::string&) override {
            shared = std::to_string(kind) + " " + (url.empty() ? picture : url);
        }
        void gameShareOneLink(int kind, const std::string&, const std::string&, const std::string& url, int,
                              const std::string&, const std::string&, const std::string&, int,
                              const std::string&) override {
            shared = std::to_string(kind) + " " + url;
        }
        void CopyTextToSysClipBoard(const std::string& text) override { copied = text; }
        void GameExit() override {}  // the process is the test's
        void OnShowAd(int) override { ads += "show "; }
        void StartLoadAd(int) override { ads += "load "; }

        int network = 2;
        int agent = 10000104;  // that of the store
        std::vector<std::string> inStore, reported;
        int reportedPrice = 0;  // of the last one, in hundredths
        std::string closed, page, browser, shared, copied, ads;
    };
    static constexpr int kAgentWithChannels = 10002102;

    ShopHouse(Stage& player, Visit& visit);
    ~ShopHouse();

    // --- the server
    Books Now() const;
    void Change(const std::function<void(Books&)>& change);
    // Books an order, once; `polls` more replies won't show it yet.
    void Credit(const std::string& order, int polls = 0);
    // An item that was paid on its own page, without an order.
    void CreditItem(const std::string& item);
    // "order1" and so on.
    std::string LastOrder() const;
    // The next requests for "/order" or "/receipt" get these answers, and do nothing.
    void PlanPages(const std::string& path, std::deque<WebPage> pages);
    void PlanPolls(std::deque<WebReply> replies);
    size_t Polls() const;
    // Switches of the player that his next login brings.
    void SetFlags(std::initializer_list<int> bits);
    // His own order of the shop's rows, which it brings too.
    void SetRowOrder(const std::string& indexes);
    // In the lobby's records, from now on and for an hour.
    static void OpenActivity(int id);

    // --- the store
    // It has taken the money for an order, the last one unless it's named.
    void HandOverReceipt(std::string order = {});

    Phone* const phone;
    int receiptLag = 1;  // polls that don't show an accepted receipt yet
    // Before each answer to a message, on the server's thread.
    std::function<void()> beforeAnswer = [] {};

private:
    void ServePurchases();
    void ServePlayer();
    void ServeProps();
    void OnPage(const std::string& path, std::function<std::string(const std::string& query)> answer);
    void OnMessage(int type, std::function<WebReply(ByteReader& request)> answer);
    void Book(const std::string& order);

    Visit& m_visit;
    mutable std::recursive_mutex m_lock;
    Books m_books;
    uint64_t m_flags = 0;
    std::string m_rowOrder;
    std::map<std::string, std::string> m_items;  // of the orders that aren't credited
    std::map<std::string, int> m_lagging;
    std::set<std::string> m_receipts;  // by their orders; each is good once
    int m_orders = 0;
    std::map<std::string, std::deque<WebPage>> m_pages;
    std::deque<WebReply> m_polls;
};
