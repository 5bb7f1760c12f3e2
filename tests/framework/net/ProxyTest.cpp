#include "framework/net/Proxy.h"

#include <gtest/gtest.h>

using namespace std::literals;

TEST(Proxy, SpeaksEachKindOfProxy) {
    struct Exchange {
        std::string answer;       // one part of what the proxy says
        int result;               // when there's nothing to send
        std::string packet = {};  // else
    };
    struct Case {
        __ProxyType__ type;
        std::string host, user;
        std::vector<Exchange> exchanges;
    };
    const std::string connect5 = "\5\1\0\3\3a.b\0\x50"s;
    const Case cases[] = {
        {kProxyHttp,
         "a.b",
         "",
         {{"", 0, "CONNECT a.b:80 HTTP/1.1\r\nHost: a.b:80\r\n\r\n"}, {"", kProxyBadAnswer}}},
        {kProxyHttp,
         "a.b",
         "u",
         {{"", 0,
           "CONNECT a.b:80 HTTP/1.1\r\nHost: a.b:80\r\nAuthorization: Basic dTpw\r\n"
           "Proxy-Authorization: Basic dTpw\r\n\r\n"},
          {"HTTP/1.1 403 No\r\n\r\n", kProxyRefused}}},
        {kProxyHttp, "", "", {{"", kProxyNoHost}}},
        {kProxySocks5,
         "a.b",
         "",
         {{"", 0, "\5\1\0"s},
          {"\5", kProxyIncomplete},
          {"\0"s, 0, connect5},
          {"\5\0\0\3\1"s, kProxyIncomplete},
          {"x\0\0server"s, kProxyOpen}}},
        {kProxySocks5,
         "a.b",
         "u",
         {{"", 0, "\5\2\2\0"s},
          {"\5\2", 0, "\1\1u\1p"},
          {"\1\0"s, 0, connect5},
          {"\5\4\0\1\0"s, kProxyNoWay}}},
        {kProxySocks5, "a.b", "", {{"", 0, "\5\1\0"s}, {"\5\xFF", kProxyRefused}}},
        {kProxySocks4,
         "a.b",
         "",
         {{"", 0, "\4\1\0\x50\0\0\0\1\0a.b\0"s}, {"\0\x5A\0\0\0\0\0\0server"s, kProxyOpen}}},
        {kProxySocks4,
         "1.2.3.4",
         "",
         {{"", 0, "\4\1\0\x50\1\2\3\4\0"s}, {"\0\x5C\0\0\0\0\0\0"s, kProxyNoWay}}},
    };
    for (const Case& c : cases) {
        Proxy proxy;
        proxy.Initialize(c.type, c.host, 80, c.user, "p");
        for (const Exchange& step : c.exchanges) {
            const int result = proxy.MakePacket(AsBytes(step.answer));
            EXPECT_EQ(result, step.packet.empty() ? step.result : static_cast<int>(step.packet.size()));
            if (result > 0) {
                EXPECT_EQ(AsText(proxy.GetPacketBuff()), step.packet);
            } else if (result == kProxyOpen) {
                EXPECT_EQ(AsText(proxy.GetServerBytes()), "server");
            }
        }
    }
}
