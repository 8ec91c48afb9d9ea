#pragma once

#include <string>
#include <string_view>

namespace game {

// Saves and rooms hold a country as its place in a fixed list.
int CountryNumber(std::string_view code);     // "IR" is 104; -1: there is no such country
std::string_view CountryCodeOf(int country);  // empty without such a country
std::string FlagAddress(int country);         // empty without such a country, or without a service

}  // namespace game
