#include "tests/kit/BaseTexts.h"

#include <map>
#include <string>

namespace {

constexpr int kEntries = 154;

const std::map<int, std::string> kTexts = {
    {2, "Please wait ..."},
    {3, "The server can't be reached."},
    {37, "The server can't be reached. Leave the game?"},
    {41, "The game's configuration couldn't be fetched. Try again?"},
    {43, "Facebook didn't log you in. Play as a guest?"},
    {44, "Customer service"},
    {54, "Please enter your account ID."},
    {55, "Please enter your password."},
    {56, "Account ID"},
    {57, "Your account ID"},
    {58, "Password"},
    {59, "Your password"},
    {60, "Forget the account %s on this device?"},
    {62, "Phone number"},
    {63, "Code"},
    {66, "From the message"},
    {67, "Please enter a phone number of at least ten digits."},
    {68, "Please enter the code."},
    {69, "This account needs a code, which we send to your phone."},
    {70, "At least ten digits"},
    {73, "Phone number"},
    {74, "Code"},
    {75, "Your phone number"},
    {76, "4 digits"},
    {77, "Please enter a valid phone number."},
    {78, "Please enter the code."},
    {87, "Keep your second password to yourself.$"},
    {93, "LINE didn't log you in. Play as a guest?"},
    {96, "This phone now protects your account.$"},
    {97, "This account ID doesn't exist."},
    {115, "The code is on its way."},
    {122, "Terms of service"},
    {123, "Privacy policy"},
};

}  // namespace

void WriteBaseTexts(const TempFolder& shipped) {
    std::string lines;
    for (int entry = 1; entry <= kEntries; ++entry) {
        const auto text = kTexts.find(entry);
        lines += (text == kTexts.end() ? "Text " + std::to_string(entry) : text->second) + "\n";
    }
    for (const int language : {1, 2}) {
        shipped.Write("vorn_com_text_" + std::to_string(language) + ".conf", lines);
    }
}
