/*
 * Shows a long list with just enough copies of one row to cover the window. Show stores the count
 * and the callbacks; Arrange then works out which rows are in view, clears copies that have left
 * and fills them for new rows.
 */
#include "engine/ui/RecycledList.h"

#include "engine/data/SceneFiles.h"

namespace engine {

void RecycledList::Show(int count, Fill fill, Fill clear) {
  // Before the callbacks change, so that old rows are cleared by the one that belongs to them.
  for (Shown& shown : shown_) Clear(shown);
  count_ = count;
  fill_ = std::move(fill);
  clear_ = std::move(clear);
  row->object().Switch(false);
}

void RecycledList::Clear(Shown& shown) {
  if (shown.index >= 0 && clear_) clear_(shown.rect->object(), shown.index);
  shown.index = -1;
  shown.rect->object().Switch(false);
}

void RecycledList::Arrange() {
  if (!fill_) return;
  const Ref<ScrollView> view = object().Find<ScrollView>();
  const float step = row->Height() + spacing;
  UiRect& content = *view->content;
  content.size.y = std::max(count_ * step - spacing, 1.0f);

  const Rect window = rect().Area();
  const float top = content.object().localPosition().y + content.Area().max.y - window.max.y;
  const int first = std::max(static_cast<int>(top / step), 0);
  const int last = std::min(static_cast<int>((top + window.Size().y) / step), count_ - 1);
  // Two more for rows cut at both ends: a window of 250 with steps of 100, scrolled by 60, shows
  // rows 0 to 3.
  const size_t needed = static_cast<size_t>(window.Size().y / step) + 2;
  while (shown_.size() < needed) Clear(shown_.emplace_back(Shown{Clone(row)}));

  for (Shown& shown : shown_)
    if (shown.index >= 0 && (shown.index < first || shown.index > last)) Clear(shown);
  for (int index = first; index <= last; ++index) {
    // There are at least as many copies as rows in view, so no two of these share one. With 4
    // copies, row 5 takes the one of row 1.
    Shown& shown = shown_[index % shown_.size()];
    if (shown.index == index) continue;
    shown.index = index;
    shown.rect->object().Switch(true);
    shown.rect->SetAnchoredPosition({row->anchoredPosition().x, -index * step});
    fill_(shown.rect->object(), index);
  }
}

}  // namespace engine
