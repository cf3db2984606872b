/*
 * Checks how TaskOperation serves callers that poll KeepWaiting() and those that register handlers
 * with Completed(). A Completion plays the part of the work, so a test decides when the task ends
 * or fails. The handlers count or record their calls, which shows their order and whether Abort()
 * or the end of the operation's life silenced them.
 */
#include "engine/TaskOperation.h"

#include <gtest/gtest.h>

TEST(TaskOperationTest, HandlersRunInOrderOnceTheTaskHasEndedAndALateOneAtOnce) {
  Completion<int> work;
  TaskOperation<int> operation(work.GetTask());
  QString order;
  operation.Completed([&](const Task<int>& task) { order += "a" + QString::number(task.Result()); });
  operation.Completed([&](const Task<int>&) { order += "b"; });
  EXPECT_TRUE(operation.KeepWaiting());
  // Asking too early throws and doesn't wait.
  EXPECT_THROW(operation.Result(), std::logic_error);
  work.Set(5);
  EXPECT_FALSE(operation.KeepWaiting());
  EXPECT_EQ(operation.Result(), 5);
  operation.Completed([&](const Task<int>&) { order += "c"; });
  EXPECT_EQ(order, "a5bc");
}

TEST(TaskOperationTest, NoHandlerRunsAfterAbortOrWhenTheOwnerIsGone) {
  // The operation ends in two ways: it leaves its scope, or an empty one is assigned over it.
  for (const bool replaced : {false, true}) {
    Completion<> work;
    int calls = 0;
    {
      TaskOperation<> operation(work.GetTask());
      operation.Completed([&](const Task<>&) { ++calls; });
      if (replaced) operation = TaskOperation<>();
    }
    work.Set();
    EXPECT_EQ(calls, 0);
  }
  Completion<> work;
  int calls = 0;
  TaskOperation<> operation(work.GetTask());
  for (int i = 0; i < 2; ++i) {
    operation.Completed([&](const Task<>&) {
      ++calls;
      operation.Abort();
    });
  }
  work.Set();
  EXPECT_EQ(calls, 1) << "the first handler aborted the second";
}

TEST(TaskOperationTest, ALateHandlerMayAbortAndStillReadTheResult) {
  auto result = std::make_shared<int>(5);
  const std::weak_ptr<int> watched = result;
  // Only the operation holds this task, so Abort() within the handler could free the result that
  // the handler is about to read. The weak pointer tells whether it still exists.
  TaskOperation operation(
      [](auto value) -> Task<std::shared_ptr<int>> { co_return value; }(std::move(result)));
  int read = 0;
  operation.Completed([&](const auto& task) {
    operation.Abort();
    ASSERT_FALSE(watched.expired());
    read = *task.Result();
  });
  EXPECT_EQ(read, 5);
}

TEST(TaskOperationTest, AFailedTaskHandsItsErrorToResult) {
  Completion<int> work;
  auto operation = TaskExtensions::AsyncTaskOperation(work.GetTask());
  std::string message;
  operation.Completed([&](const Task<int>& task) {
    try {
      task.Result();
    } catch (const std::exception& error) {
      message = error.what();
    }
  });
  work.Fail(std::make_exception_ptr(std::runtime_error("no luck")));
  EXPECT_EQ(message, "no luck");
  // The handler has already caught the error once, yet the operation must still report it.
  EXPECT_THROW(operation.CheckException(), std::runtime_error);
}
