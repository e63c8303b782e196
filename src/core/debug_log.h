// The platform's log for whoever looks for a fault: with the object it is about, or with numbers put into "{0} of {1}".
#pragma once
#include <exception>
#include <sstream>
#include "platform/objects/log.h"
#include "platform/objects/object.h"
#include "platform/objects/texts.h"

// Static front to the platform's log functions. Plain calls add the object's name through With,
// the format calls fill their text through Put, and both then end in one of the three platform
// functions.
class DebugLog {
 public:
  static void Log(const std::string& message, const Object* about = nullptr) { ::LogNote(With(message, about)); }
  // The leading :: is needed: without it the name would mean this method, which would call itself
  // without end.
  static void LogWarning(const std::string& message, const Object* about = nullptr) { ::LogWarning(With(message, about)); }
  static void LogError(const std::string& message, const Object* about = nullptr) { ::LogError(With(message, about)); }
  static void LogException(const std::exception& fault, const Object* about = nullptr) { LogError(fault.what(), about); }
  template <class... Values> static void LogFormat(const char* format, const Values&... values) { Log(Put(format, values...)); }
  template <class... Values> static void LogWarningFormat(const char* format, const Values&... values) {
    LogWarning(Put(format, values...));
  }
  template <class... Values> static void LogErrorFormat(const char* format, const Values&... values) { LogError(Put(format, values...)); }

 private:
  // The object is optional; null leaves the message as it is.
  static std::string With(const std::string& message, const Object* about) { return about ? message + " [" + about->name + "]" : message; }
  template <class... Values> static std::string Put(std::string text, const Values&... values) {
    int number = 0;
    auto put = [&](const auto& value) {
      std::ostringstream written;
      // Any value that can be written to a stream will do.
      written << value;
      // The values are put in from left to right and number counts along, so "{0} of {1}" with 3
      // and 5 becomes "3 of 5".
      text = Filled(std::move(text), "{" + std::to_string(number++) + "}", written.str());
    };
    (put(values), ...);
    return text;
  }
};
