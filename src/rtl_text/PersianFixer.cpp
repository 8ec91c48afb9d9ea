/*
 * Turns Persian text from typing order into the letters, and their order, that a label drawing
 * from left to right must show. Fix first has Shape choose joined forms, then VisualOrder places
 * runs of one direction from the right, and brackets are mirrored last. Shaping must come first,
 * because it reads a letter's neighbours in typing order. Results without a joined form are kept
 * in a shared set, by which IsFixed knows them until ForgetFixed empties it.
 */
#include "rtl_text/PersianFixer.h"

#include <algorithm>
#include <numeric>
#include <set>

#include "core/Game.h"
#include "engine/Utf8.h"
#include "rtl_text/PersianTextPreloader.h"

namespace game {
namespace {

// A letter that never joins the next has its isolated form as initial and its final form as
// medial, which is what JoinsNext relies on.
struct CharacterForms {
  char32_t isolated;
  char32_t initial;
  char32_t medial;
  char32_t final;

  // Letters like alef never join the one behind them, so they have no initial form of their own.
  bool JoinsNext() const { return initial != isolated; }
};

// The first column is the letter as typed and serves as the key. A letter that is not listed keeps
// its code and parts its neighbours like a blank.
constexpr CharacterForms kPersianChars[] = {
    {U'ا', U'ا', 0xFE8E, 0xFE8E},   {U'آ', U'آ', 0xFE82, 0xFE82},   {U'ب', 0xFE91, 0xFE92, 0xFE90},
    {U'پ', 0xFB58, 0xFB59, 0xFB57}, {U'ت', 0xFE97, 0xFE98, 0xFE96}, {U'ث', 0xFE9B, 0xFE9C, 0xFE9A},
    {U'ج', 0xFE9F, 0xFEA0, 0xFE9E}, {U'چ', 0xFB7C, 0xFB7D, 0xFB7B}, {U'ح', 0xFEA3, 0xFEA4, 0xFEA2},
    {U'خ', 0xFEA7, 0xFEA8, 0xFEA6}, {U'د', U'د', 0xFEAA, 0xFEAA},   {U'ذ', U'ذ', 0xFEAC, 0xFEAC},
    {U'ر', U'ر', 0xFEAE, 0xFEAE},   {U'ز', U'ز', 0xFEB0, 0xFEB0},   {U'ژ', U'ژ', 0xFB8B, 0xFB8B},
    {U'س', 0xFEB3, 0xFEB4, 0xFEB2}, {U'ش', 0xFEB7, 0xFEB8, 0xFEB6}, {U'ص', 0xFEBB, 0xFEBC, 0xFEBA},
    {U'ض', 0xFEBF, 0xFEC0, 0xFEBE}, {U'ط', 0xFEC3, 0xFEC4, 0xFEC2}, {U'ظ', 0xFEC7, 0xFEC8, 0xFEC6},
    {U'ع', 0xFECB, 0xFECC, 0xFECA}, {U'غ', 0xFECF, 0xFED0, 0xFECE}, {U'ف', 0xFED3, 0xFED4, 0xFED2},
    {U'ق', 0xFED7, 0xFED8, 0xFED6}, {U'ک', 0xFB90, 0xFB91, 0xFB8F}, {U'گ', 0xFB94, 0xFB95, 0xFB93},
    {U'ل', 0xFEDF, 0xFEE0, 0xFEDE}, {U'م', 0xFEE3, 0xFEE4, 0xFEE2}, {U'ن', 0xFEE7, 0xFEE8, 0xFEE6},
    {U'و', U'و', 0xFEEE, 0xFEEE},   {U'ه', 0xFEEB, 0xFEEC, 0xFEEA}, {U'ی', 0xFBFE, 0xFBFF, 0xFBFD},
    {U'ئ', 0xFE8B, 0xFE8C, 0xFE8A},
};

const CharacterForms* FormsOf(char32_t letter) {
  const auto forms = std::find_if(std::begin(kPersianChars), std::end(kPersianChars),
                                  [letter](const auto& f) { return f.isolated == letter; });
  return forms == std::end(kPersianChars) ? nullptr : forms;
}

bool IsBetween(char32_t c, char32_t first, char32_t last) { return c >= first && c <= last; }

bool IsBreakMark(char32_t c) { return c == 0x200C || c == U'|'; }
bool IsPersianDigit(char32_t c) { return IsBetween(c, U'۰', U'۹'); }
// Persian digits lie inside the first range but run from left to right, so they are taken out. The
// range also holds U+061C, which therefore counts as a letter here.
bool IsRightToLeftLetter(char32_t c) {
  return (IsBetween(c, 0x0600, 0x06FF) && !IsPersianDigit(c)) || IsBetween(c, 0x0750, 0x077F) ||
         IsBetween(c, 0xFB50, 0xFDFF) || IsBetween(c, 0xFE70, 0xFEFF);
}
// Part of a Latin phrase or a number when it stands inside one: "Level 5", "1,000".
bool IsJoiner(char32_t c) { return std::u32string_view(U" _,-.:").find(c) != std::u32string::npos; }

struct Run {
  size_t begin, end;
};

// Runs of one direction, in typing order.
std::vector<Run> Runs(std::u32string_view text) {
  std::vector<Run> runs;
  bool wasLeftToRight = false;
  for (size_t i = 0; i < text.size(); ++i) {
    const char32_t c = text[i];
    // A joiner continues a run only between Latin letters or digits: "1,000" is one run, but in
    // "a, b" the comma is followed by a blank and ends it. A Persian digit behind the joiner does
    // not count.
    const bool continues = wasLeftToRight && IsJoiner(c) && i + 1 < text.size() &&
                           PersianFixer::IsLatinOrDigit(text[i + 1]);
    const bool isLeftToRight = PersianFixer::IsLatinOrDigit(c) || IsPersianDigit(c) || continues;
    // A new run starts empty and the next line gives it its first letter, so no run stays empty.
    if (runs.empty() || isLeftToRight != wasLeftToRight) runs.push_back({i, i});
    ++runs.back().end;
    wasLeftToRight = isLeftToRight;
  }
  return runs;
}

// What came out of `Fix` without a joined form to tell it by.
std::set<std::string, std::less<>> plainResults;

}  // namespace

std::string PersianFixer::Fix(std::string_view text) {
  std::string fixed = ReverseText(ApplyCharacterForms(text));
  // A word of dal, alef and re has only isolated forms, which look just like typed letters. Only
  // its presence in the set keeps it from being turned around a second time.
  if (HasRightToLeftLetters(fixed) && !IsFixed(fixed)) plainResults.insert(fixed);
  return fixed;
}

bool PersianFixer::IsFixed(std::string_view text) {
  return PersianTextPreloader::HasPresentationForms(text) || plainResults.contains(text);
}

void PersianFixer::ForgetFixed() { plainResults.clear(); }

// Joining needs both sides: the earlier letter must reach forward and the later one must be in the
// table. For be, alef, be this gives initial be, final alef and isolated be, as alef does not
// reach forward.
std::u32string PersianFixer::Shape(std::u32string_view letters) {
  std::u32string shaped(letters);
  const CharacterForms* previous = nullptr;
  for (size_t i = 0; i < letters.size(); ++i) {
    const CharacterForms* const forms = FormsOf(letters[i]);
    if (forms) {
      const bool joinsPrevious = previous && previous->JoinsNext();
      const bool joinsNext =
          forms->JoinsNext() && i + 1 < letters.size() && FormsOf(letters[i + 1]);
      shaped[i] = joinsPrevious ? (joinsNext ? forms->medial : forms->final)
                                : (joinsNext ? forms->initial : forms->isolated);
    } else if (IsBreakMark(letters[i])) {
      // The 0 keeps the length, so that index i still means the same letter to callers who hold
      // something beside each one. ApplyCharacterForms erases it afterwards.
      shaped[i] = 0;
    }
    // This is null after a break mark or an unlisted letter, so the next letter starts afresh.
    previous = forms;
  }
  return shaped;
}

std::string PersianFixer::ApplyCharacterForms(std::string_view text) {
  std::u32string shaped = Shape(CodePoints(text));
  std::erase(shaped, 0);
  return Utf8(shaped);
}

// A run from begin to end takes the places from size - end to size - begin, so the first run
// stands rightmost. Two Persian letters, a blank and "12" give the order 3, 4, 2, 1, 0: the number
// keeps its order and the rest is reversed.
std::vector<size_t> PersianFixer::VisualOrder(std::u32string_view letters) {
  std::vector<size_t> order(letters.size());
  for (const auto [begin, end] : Runs(letters)) {
    const auto first = order.end() - end;
    const auto last = order.end() - begin;
    std::iota(first, last, begin);
    // Runs of marks alone, such as " + " between two numbers, are moved but not reversed.
    if (std::ranges::any_of(letters.substr(begin, end - begin), IsRightToLeftLetter))
      std::reverse(first, last);
  }
  return order;
}

std::string PersianFixer::ReverseText(std::string_view text) {
  const std::u32string letters = CodePoints(text);
  std::string visual;
  for (const size_t place : VisualOrder(letters)) AppendUtf8(visual, letters[place]);
  return FixParenthesesAndBrackets(visual);
}

// Both strings must have the same length, as an index into one is used in the other. The eight
// brackets swap in pairs, while the control characters 1 to 4 only become closing ones.
char32_t PersianFixer::Mirrored(char32_t c) {
  constexpr std::u32string_view kFrom = U"()[]{}«»\1\2\3\4";
  constexpr std::u32string_view kTo = U")(][}{»«)]}»";
  const size_t at = kFrom.find(c);
  return at == kFrom.npos ? c : kTo[at];
}

std::string PersianFixer::FixParenthesesAndBrackets(std::string_view text) {
  std::u32string letters = CodePoints(text);
  std::ranges::transform(letters, letters.begin(), Mirrored);
  return Utf8(letters);
}

// Goes by bytes without cutting a Persian letter, whose bytes are all neither blank nor Latin.
// Each piece is put in front of the earlier ones, so "ab cd" becomes "cd ab". Letters and digits
// are one kind: "ab12" stays whole.
std::string PersianFixer::ReverseWordsOnly(std::string_view text) {
  const auto isBlank = [](char c) { return c == ' ' || c == '\t' || c == '\n'; };
  std::string reversed;
  for (size_t begin = 0, end = 1; begin < text.size(); begin = end++) {
    while (!isBlank(text[begin]) && end < text.size() && !isBlank(text[end]) &&
           IsLatinOrDigit(text[end]) == IsLatinOrDigit(text[begin]))
      ++end;
    reversed.insert(0, text.substr(begin, end - begin));
  }
  return reversed;
}

bool PersianFixer::HasRightToLeftLetters(std::string_view text) {
  return std::ranges::any_of(CodePoints(text), IsRightToLeftLetter);
}

bool PersianFixer::IsLatinOrDigit(char32_t c) {
  return IsBetween(c, U'0', U'9') || IsBetween(c, U'A', U'Z') || IsBetween(c, U'a', U'z');
}

bool PersianFixer::IsLTRCharacter(char32_t c) {
  return IsLatinOrDigit(c) || std::u32string_view(U" !,.?").find(c) != std::u32string::npos;
}

// Looking at bytes is enough, since the characters sought are all ASCII. A single blank already
// makes this true.
bool PersianFixer::IsLTRString(std::string_view text) {
  return std::ranges::any_of(text, IsLTRCharacter);
}

}  // namespace game
