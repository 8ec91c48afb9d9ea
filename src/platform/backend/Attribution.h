#pragma once

#include <map>
#include <string>

namespace platform {

// Tells who has advertised the game what became of the players that he brought. This one tells
// nobody.
class Attribution {
 public:
  virtual ~Attribution() = default;
  virtual void Start(const std::string& /*key*/, const std::string& /*appId*/,
                     bool /*collectsImei*/) {}
  virtual void ReportLaunch() {}
  virtual void Send(const std::string& /*event*/,
                    const std::map<std::string, std::string>& /*values*/) {}
};

}  // namespace platform
