#pragma once

#include <functional>
#include <vector>

#include "engine/ui/ScrollView.h"

namespace engine {

// A long list in the scroll view of the same object. Only the rows in view exist; they are copies
// of one that the scene file holds inside the content, at its top.
class RecycledList : public Element {
 public:
  using Fill = std::function<void(SceneObject& row, int index)>;

  Ref<UiRect> row;
  float spacing = 0;

  // Fills a row whenever it comes into view. `clear` is told when one leaves it.
  void Show(int count, Fill fill, Fill clear = {});
  void Arrange() override;

  BOOST_DESCRIBE_CLASS(RecycledList, (Element), (row, spacing), (), ())

 private:
  struct Shown {
    Ref<UiRect> rect;
    int index = -1;  // none
  };
  void Clear(Shown& shown);

  int count_ = 0;
  Fill fill_;
  Fill clear_;
  std::vector<Shown> shown_;
};

}  // namespace engine
