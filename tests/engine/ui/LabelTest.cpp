/*
 * Checks how labels break, shrink, colour and place their letters, and how much of its area a
 * partly filled image covers. Apart from the test of shrinking, which asks for the preferred
 * height, a test loads one element through UiTest, draws it into a Notebook and judges the
 * recorded pictures. Lines turns such pictures back into words, for texts made of x, n and z. The
 * tests that replace the static TextLayout::toVisual put the usual one back, because it outlives
 * them.
 */
#include "engine/ui/Label.h"

#include "engine/ui/Image.h"
#include "tests/engine/ui/UiTest.h"

namespace engine {
namespace {

using testing::ElementsAre;

struct LabelTest : UiTest {
  // The lines as they stand, from the top, without their spaces.
  std::vector<std::string> Lines(Label& label) {
    // The same label first draws x, n and z at its current size, so their uv serve as an alphabet
    // for the real drawing. A picture that matches none of the three is left out of the lines.
    const std::string text = std::exchange(label.text, "xnz");
    Notebook alphabet;
    label.Draw(alphabet);
    label.text = text;
    Notebook notebook;
    label.Draw(notebook);
    // Heights are negated so that the map runs from the top line down, and rounded to a fiftieth
    // of a unit so that tiny differences do not split a line: bottoms at 0.301 and 0.299 both get
    // the key -15. The inner map sorts a line from left to right.
    std::map<float, std::map<float, char>> lines;
    for (const Notebook::Picture& picture : notebook.pictures)
      for (int i = 0; i < 3; ++i)
        if (alphabet.pictures[i].uv == picture.uv)
          lines[-std::round(picture.area.min.y * 50)][picture.area.min.x] = "xnz"[i];
    std::vector<std::string> all;
    for (const auto& [height, line] : lines) {
      all.emplace_back();
      for (const auto& [left, letter] : line) all.back() += letter;
    }
    return all;
  }
  // The text is pasted into JSON as it is, so a line break needs a doubled backslash in C++ to
  // arrive as a JSON escape. What is given as more follows the closing quote and has to begin with
  // a comma.
  Label& Load(const std::string& text, const std::string& more = "") {
    UiTest::Load(R"({"name": "Text", "UiRect": {"size": [90, 200]}, "Label": {"text": ")" + text +
                 "\"" + more + "}}");
    return *Get("Text")->Find<Label>();
  }
};

TEST_F(LabelTest, TextsReadFromTheirTopInBothDirections) {
  struct {
    const char* text;
    bool isRightToLeft;
    std::vector<std::string> lines;
  } cases[] = {
      {"xxx nnn zzz xxx", false, {"xxxnnn", "zzzxxx"}},
      {"zzz xxx nnn xxx", true, {"nnnxxx", "zzzxxx"}},  // its last word is read first
      {"x x x x x x x x", false, {"xxxx", "xxxx"}},     // none alone
      {"xxx\\nnnn", true, {"xxx", "nnn"}},
      {"xxxxxxxxx", false, {"xxxxxx", "xxx"}},  // longer than a line
      {"", false, {}},
  };
  const TextLayout::ToVisual usual = TextLayout::toVisual;
  for (const auto& [text, isRightToLeft, lines] : cases) {
    if (isRightToLeft)
      TextLayout::toVisual = [](const std::string& typed) { return VisualText{typed, true}; };
    Label& label = Load(text);
    label.size = 26;
    EXPECT_EQ(Lines(label), lines) << text;
    TextLayout::toVisual = usual;
  }
}

TEST_F(LabelTest, WordsKeepTheirLinesWhileATextIsTyped) {
  Label& label = Load("xxx nnn z", R"(, "grows": true)");
  label.size = 26;
  // With the lines evened out, nnn could move down to the lone z. A text that grows leaves it
  // where it was typed.
  EXPECT_EQ(Lines(label), (std::vector<std::string>{"xxxnnn", "z"}));
}

TEST_F(LabelTest, LettersShrinkUntilTheTextFitsButNoFurtherThanAllowed) {
  Label& label = Load("xxxxxxxxxxxxxxxx", R"(, "smallestSize": 4)");
  EXPECT_LT(label.PreferredHeight(), 16);  // one line
  // At 20 the sixteen letters no longer fit beside each other in 90 units, so the text has to take
  // more than one line.
  label.smallestSize = 20;
  EXPECT_GT(label.PreferredHeight(), 40);
}

TEST_F(LabelTest, TagsColourWhatStandsBetween) {
  Label& label = Load("a<color=#ff0000>b<color=#00ff0080>c</color></color>d<e");
  label.color = {1, 1, 1, 0.5f};
  Notebook notebook;
  label.Draw(notebook);
  std::vector<Color> colors;
  for (const Notebook::Picture& picture : notebook.pictures) colors.push_back(picture.color);
  const Color plain{1, 1, 1, 0.5f};
  // The label's alpha multiplies that of a tag: 0x80 is 128 of 255, halved by 0.5. The unfinished
  // tag at the end is drawn as two plain letters, which makes six pictures.
  EXPECT_THAT(colors, ElementsAre(plain, Color{1, 0, 0, 0.5f}, Color{0, 1, 0, 128 / 255.0f / 2},
                                  plain, plain, plain));
}

TEST_F(LabelTest, FillsCoverTheirShareOfAPicture) {
  UiTest::Load(R"({"name": "Image", "UiRect": {"size": [300, 200]}, "Image": {}})");
  Image& image = *Get("Image")->Find<Image>();
  image.sprite =
      std::make_shared<Sprite>(Sprite{.size = {1, 1}, .borders = {0.4f, 0.1f, 0.2f, 0.1f}});
  for (const Fill fill :
       {Fill::FromLeft, Fill::FromRight, Fill::FromTop, Fill::FromBottom, Fill::Clockwise}) {
    image.fill = fill;
    for (const float amount : {-1.0f, 0.0f, 0.125f, 0.5f, 0.875f, 1.0f, 2.0f}) {
      image.fillAmount = amount;
      Notebook notebook;
      image.Draw(notebook);
      // The 300 by 200 element is drawn 3 by 2 units large, so an eighth covers 0.75. Amounts of
      // -1 and 2 count as 0 and 1.
      EXPECT_NEAR(notebook.covered, 3 * 2 * Clamp01(amount), 1e-3f) << static_cast<int>(fill);
    }
  }
}

TEST_F(LabelTest, ThaiMarksStandAboveEachOther) {
  Label& label = Load("ที่");
  Notebook notebook;
  label.Draw(notebook);
  ASSERT_EQ(notebook.pictures.size(), 3u);  // a letter, its vowel, its tone
  const auto& [letter, vowel, tone] =
      std::tie(notebook.pictures[0], notebook.pictures[1], notebook.pictures[2]);
  EXPECT_GT(vowel.area.min.y, letter.area.max.y - 0.01f);
  EXPECT_GT(tone.area.min.y, vowel.area.min.y + 0.01f);
}

TEST_F(LabelTest, CyrillicLettersAreAsTallAsLatinOnesAndTheirWordsStandApart) {
  const auto draw = [&](const char* text) {
    Notebook notebook;
    Load(text).Draw(notebook);
    return std::pair(notebook.pictures.at(0).area, notebook.pictures.at(1).area);
  };
  const auto [latin, cyrillic] = draw("HН");
  EXPECT_NEAR(cyrillic.Size().y, latin.Size().y, latin.Size().y * 0.05f);
  const auto [one, next] = draw("нн");
  const auto [word, another] = draw("н н");
  // The space adds no picture, so the second one is the next letter in both words. The gap must
  // grow by at least 0.3 of a capital's height.
  EXPECT_GT(another.min.x - word.max.x, next.min.x - one.max.x + latin.Size().y * 0.3f);
}

TEST_F(LabelTest, EachParagraphWrapsInItsOwnDirection) {
  const TextLayout::ToVisual usual = TextLayout::toVisual;
  // The text as a whole runs from right to left, but the 1 excepts its second paragraph, counted
  // from 0. So the first takes its top line from its last words and the second from its first
  // words.
  TextLayout::toVisual = [](const std::string& typed) { return VisualText{typed, true, {1}}; };
  Label& label = Load("zzz xxx nnn xxx\\nzzz nnn xxx nnn");
  label.size = 26;
  EXPECT_EQ(Lines(label), (std::vector<std::string>{"nnnxxx", "zzzxxx", "zzznnn", "xxxnnn"}));
  TextLayout::toVisual = usual;
}

}  // namespace
}  // namespace engine
