/*
 * Fetches texts and pictures without holding up the caller. A request shares its job with the
 * courier, whose one thread moves jobs from the waiting list into curl, collects the bytes,
 * decodes pictures and then hands the answer back by setting isDone. Only the waiting list needs
 * the mutex, since the running transfers are touched by the courier's thread alone until it has
 * been joined.
 */
#include "platform/web/WebRequest.h"

#include <curl/curl.h>

#include <algorithm>
#include <atomic>
#include <map>
#include <mutex>
#include <thread>
#include <vector>

#include "engine/draw/Png.h"
#include "platform/web/Nearby.h"
#include "platform/web/WebPicture.h"

namespace platform {

// The answer belongs to the courier until it is done.
struct WebRequest::Job {
  std::string address;  // empty: the body is there already
  Kind kind = Kind::Text;
  std::chrono::milliseconds timeLimit{};
  bool isOfStranger = false;
  std::string hostNearby;  // that he may lead to all the same
  WebAnswer answer;
  // Set last, after the answer is written, so whoever sees it true can read the answer without a
  // lock.
  std::atomic<bool> isDone = false;
  std::atomic<bool> isGivenUp = false;
};

namespace {

using Job = WebRequest::Job;

constexpr long kMostRedirects = 4;
constexpr long kMostConnections = 8;
constexpr int kLongestSleep = 1000;  // ms
constexpr const char* kProtocols = "http,https";

size_t Receive(char* bytes, size_t, size_t count, void* job) {
  const bool isText = static_cast<Job*>(job)->kind == WebRequest::Kind::Text;
  const size_t most = isText ? WebRequest::kMostTextBytes : WebRequest::kMostPictureBytes;
  std::string& body = static_cast<Job*>(job)->answer.body;
  // Taking less than what came makes curl end the transfer with an error, so a body never grows
  // past the limit.
  if (body.size() + count > most) return 0;
  body.append(bytes, count);
  return count;
}

// Every address that a name or a redirect leads to passes here before it is called.
curl_socket_t OpenSocket(void* job, curlsocktype, curl_sockaddr* address) {
  if (IsNearby(address->addr) && !IsAddressOf(static_cast<Job*>(job)->hostNearby, address->addr))
    return CURL_SOCKET_BAD;
  return socket(address->family, address->socktype | SOCK_CLOEXEC, address->protocol);
}

void KeepAway(CURL* transfer, Job& job) {
  curl_easy_setopt(transfer, CURLOPT_OPENSOCKETFUNCTION, &OpenSocket);
  curl_easy_setopt(transfer, CURLOPT_OPENSOCKETDATA, &job);
  curl_easy_setopt(transfer, CURLOPT_PROXY, "");  // it would look the name up itself
}

CURL* MakeTransfer(Job& job) {
  CURL* transfer = curl_easy_init();
  curl_easy_setopt(transfer, CURLOPT_URL, job.address.c_str());
  curl_easy_setopt(transfer, CURLOPT_PROTOCOLS_STR, kProtocols);
  curl_easy_setopt(transfer, CURLOPT_REDIR_PROTOCOLS_STR, kProtocols);
  curl_easy_setopt(transfer, CURLOPT_FOLLOWLOCATION, 1L);
  curl_easy_setopt(transfer, CURLOPT_MAXREDIRS, kMostRedirects);
  curl_easy_setopt(transfer, CURLOPT_TIMEOUT_MS, static_cast<long>(job.timeLimit.count()));
  curl_easy_setopt(transfer, CURLOPT_FAILONERROR, 1L);
  curl_easy_setopt(transfer, CURLOPT_NOSIGNAL, 1L);
  curl_easy_setopt(transfer, CURLOPT_QUICK_EXIT, 1L);    // while a name is still looked up
  curl_easy_setopt(transfer, CURLOPT_FORBID_REUSE, 1L);  // a stranger's redirect would take it
  curl_easy_setopt(transfer, CURLOPT_WRITEFUNCTION, &Receive);
  curl_easy_setopt(transfer, CURLOPT_WRITEDATA, &job);
  if (job.isOfStranger) KeepAway(transfer, job);
  return transfer;
}

void Decode(WebAnswer& answer) try {
  // value() throws if there is no picture, and the handler below turns that into the error text.
  answer.picture = DecodeWebPicture(answer.body).value();
  // A JPEG is written anew as a PNG, so that the body has one format whatever was fetched.
  if (!IsPng(answer.body)) answer.body = engine::EncodePng(answer.picture);
} catch (const std::exception&) {
  answer.error = "no picture that can be shown";
}

// The one thread on which all requests run side by side. It begins with the first of them.
class Courier {
 public:
  static Courier& Instance() {
    static Courier courier;
    return courier;
  }

  void Add(std::shared_ptr<Job> job) {
    const std::lock_guard lock(mutex_);
    waiting_.push_back(std::move(job));
    // Ends the sleep in Run at once; without it a new job could wait for up to a second.
    curl_multi_wakeup(transfers_);
  }

 private:
  Courier() {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    transfers_ = curl_multi_init();
    curl_multi_setopt(transfers_, CURLMOPT_MAX_TOTAL_CONNECTIONS, kMostConnections);
    thread_ = std::thread([this] { Run(); });
  }

  ~Courier() {
    // The flag is set before the wake-up, so that the loop sees it when it wakes. The transfers
    // are freed only after the join, when no other thread uses them any more.
    isEnding_ = true;
    curl_multi_wakeup(transfers_);
    thread_.join();
    while (!running_.empty()) Drop(running_.begin()->first);
    curl_multi_cleanup(transfers_);
  }

  void Run() {
    while (!isEnding_) {
      StartWaiting();
      DropGivenUp();
      int count = 0;
      curl_multi_perform(transfers_, &count);
      while (const CURLMsg* news = curl_multi_info_read(transfers_, &count))
        Finish(news->easy_handle, news->data.result);
      // Sleeps until a socket stirs, somebody wakes it or a second has passed. Giving up a job
      // wakes nobody, so its transfer may linger until the next turn of the loop.
      curl_multi_poll(transfers_, nullptr, 0, kLongestSleep, nullptr);
    }
  }

  void StartWaiting() {
    std::vector<std::shared_ptr<Job>> jobs;
    {
      // The list is emptied in one swap, so that Add needn't wait while a picture is decoded.
      const std::lock_guard lock(mutex_);
      jobs.swap(waiting_);
    }
    for (const std::shared_ptr<Job>& job : jobs) {
      if (job->address.empty()) {
        Hand(*job);
      } else {
        Start(job);
      }
    }
  }

  void Start(const std::shared_ptr<Job>& job) {
    CURL* transfer = MakeTransfer(*job);
    // Entered before it is added, because Finish looks the transfer up here if adding fails.
    running_[transfer] = job;
    if (curl_multi_add_handle(transfers_, transfer) != CURLM_OK)
      Finish(transfer, CURLE_FAILED_INIT);
  }

  void DropGivenUp() {
    for (auto next = running_.begin(); next != running_.end();) {
      // Steps on first, since Drop erases this entry and would leave its iterator invalid.
      const auto& [transfer, job] = *next++;
      if (job->isGivenUp) Drop(transfer);
    }
  }

  void Finish(CURL* transfer, CURLcode result) {
    // A copy, because Drop erases the map's share, which is the last one if the request is already
    // gone.
    const std::shared_ptr<Job> job = running_.at(transfer);
    Drop(transfer);
    if (result != CURLE_OK) job->answer = {.error = curl_easy_strerror(result)};
    Hand(*job);
  }

  static void Hand(Job& job) {
    if (job.kind == WebRequest::Kind::Picture && job.answer.IsOk()) Decode(job.answer);
    job.isDone = true;
  }

  void Drop(CURL* transfer) {
    curl_multi_remove_handle(transfers_, transfer);
    curl_easy_cleanup(transfer);
    running_.erase(transfer);
  }

  CURLM* transfers_ = nullptr;
  std::map<CURL*, std::shared_ptr<Job>> running_;
  std::mutex mutex_;  // for those that wait
  std::vector<std::shared_ptr<Job>> waiting_;
  std::atomic<bool> isEnding_ = false;
  std::thread thread_;
};

}  // namespace

WebRequest::WebRequest(const std::string& address, Kind kind) : job_(std::make_shared<Job>()) {
  job_->address = address;
  job_->kind = kind;
  Send();
}

WebRequest::WebRequest(const Strangers& picture) : job_(std::make_shared<Job>()) {
  job_->address = picture.address;
  job_->kind = Kind::Picture;
  job_->isOfStranger = true;
  job_->hostNearby = picture.hostNearby;
  Send();
}

void WebRequest::Send() {
  // Read at sending, so a later change affects only later requests.
  job_->timeLimit = timeLimit;
  if (IsWebAddress(job_->address)) {
    Courier::Instance().Add(job_);
  } else {
    job_->answer.error = "not a web address";
    job_->isDone = true;
  }
}

WebRequest::WebRequest(Stored picture) : job_(std::make_shared<Job>()) {
  job_->kind = Kind::Picture;
  job_->answer.body = std::move(picture.file);
  // Goes past Send, which would refuse the empty address; the courier takes that as the sign to
  // decode only.
  Courier::Instance().Add(job_);
}

// Only a sign: the courier still holds its share of the job and drops the transfer later, so
// nobody waits here.
WebRequest::~WebRequest() { job_->isGivenUp = true; }

bool WebRequest::IsWebAddress(std::string_view address) {
  return (address.starts_with("http://") || address.starts_with("https://")) &&
         std::ranges::none_of(address, [](unsigned char letter) { return letter < ' '; });
}

bool WebRequest::IsDone() const { return job_->isDone; }

engine::Routine WebRequest::Wait() const {
  while (!IsDone()) co_await engine::NextFrame();
}

WebAnswer& WebRequest::answer() const { return job_->answer; }

}  // namespace platform
