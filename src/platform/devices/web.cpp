/*
 * Runs one GET request through libcurl's multi interface, with no thread of its own. The
 * constructor only prepares the transfer; each call of Done moves it on, and Take gathers the
 * answer in `text`. So nothing goes forward unless Done is called again and again.
 */
#include "platform/devices/web.h"
#include <curl/curl.h>

static constexpr size_t kLongest = 1'000'000;   // no answer that the game asks for is as long
// A return other than the size offered makes curl fail the transfer: with 990,000 bytes held, a
// part of 16,000 is refused.
static size_t Take(char* part, size_t size, size_t count, void* text) {
  auto& whole = *static_cast<std::string*>(text);
  if (whole.size() + size * count > kLongest) return 0;   // ends it
  whole.append(part, size * count);
  return size * count;
}

WebRequest::WebRequest(const std::string& address, const std::vector<std::string>& headers) {
  static const bool ready = curl_global_init(CURL_GLOBAL_DEFAULT) == CURLE_OK;
  // `all` stays null here, which tells the destructor that there is nothing to free.
  if (!ready) {
    done = true;
    return;
  }
  curl_slist* list = nullptr;
  for (auto& header : headers) list = curl_slist_append(list, header.c_str());
  CURL* request = curl_easy_init();
  curl_easy_setopt(request, CURLOPT_URL, address.c_str());
  curl_easy_setopt(request, CURLOPT_PROTOCOLS_STR, "http,https");
  curl_easy_setopt(request, CURLOPT_HTTPHEADER, list);
  curl_easy_setopt(request, CURLOPT_WRITEFUNCTION, Take);
  curl_easy_setopt(request, CURLOPT_WRITEDATA, &text);
  // A status of 400 or more then counts as a failure.
  curl_easy_setopt(request, CURLOPT_FAILONERROR, 1L);
  curl_easy_setopt(request, CURLOPT_NOSIGNAL, 1L);
  curl_easy_setopt(request, CURLOPT_TIMEOUT, 60L);
  all = curl_multi_init(), one = request, lines = list;
  curl_multi_add_handle(all, one);
}
WebRequest::~WebRequest() {
  if (!all) return;
  // The handle leaves the multi before either is cleaned up; curl doesn't copy the header list, so
  // that goes last.
  curl_multi_remove_handle(all, one);
  curl_easy_cleanup(one);
  curl_multi_cleanup(all);
  curl_slist_free_all(static_cast<curl_slist*>(lines));
}
bool WebRequest::Done() {
  if (done) return true;
  int running = 0, left = 0;
  if (curl_multi_perform(all, &running) != CURLM_OK) return done = true;
  while (CURLMsg* message = curl_multi_info_read(all, &left))
    if (message->msg == CURLMSG_DONE) done = true, succeeded = message->data.result == CURLE_OK;
  return done;
}
