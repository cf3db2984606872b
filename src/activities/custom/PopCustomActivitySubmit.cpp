// The popup with a custom activity's questions. Each needs an answer before the application is sent.

#include "activities/custom/CustomActivityRequests.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"
#include "ui/inputs/InputFieldButton.h"
#include "ui/lists/UnitGroup.h"

namespace {

using Answers = std::vector<QuestionAndAnswerInfo>;

// One question with its answer field. A missing answer is marked when the player leaves the field
// empty, and the mark goes away with the next change.
class CustomActivityQNA : public UIComponent {
 public:
  void SetData(int index, const QuestionAndAnswerInfo& question, const Action& onChanged) {
    question_ = question.Question;
    TitleText->SetText(
        TextOf("CustomActivityQNATitle", {{"Number", QString::number(index + 1)}, {"Ttitle", question_}}));
    QNAInputFieldButton->SetInputText(question.Answer);
    QNAInputFieldButton->EndInputAction = [this] { CkeckTipsRule(); };
    // Listening starts after the saved answer is filled in, so that filling it in isn't taken for
    // typing.
    Listen(QNAInputFieldButton->InputField->ValueChanged, [this, onChanged](const QString&) {
      isMissing_.Set(false);
      onChanged();
    });
  }

  QString Answer() const { return QNAInputFieldButton->InputField->Text(); }
  // Returns the bare question, not the numbered title, because the activity's window finds saved
  // answers again by that exact text.
  QuestionAndAnswerInfo GetQNA() const { return {question_, Answer()}; }

 private:
  void CkeckTipsRule() {
    isMissing_.Set(Answer().isEmpty());
    if (isMissing_.Get()) QNAInputFieldButton->SetFirstFrameImageColor("danger");
  }

  Part<TextItem> TitleText{this, "QuestionText"};
  Part<InputFieldButton> QNAInputFieldButton{this, "AnswerField"};
  Property<bool> isMissing_{this, "missing"};
  QString question_;
};

class PopCustomActivitySubmit : public BasePopup {
 public:
  void SetData(const QString& id, const Answers& questionList, Action submitAction,
               std::function<void(const Answers&)> keepAnswers, Action closeAction) {
    // Reads the answers while the rows still exist and hands them back, so half-typed ones survive
    // closing. After a taken application the texts are blanked but the questions stay in the list,
    // because the activity's window ignores an empty list and would keep the old answers.
    BindClose([this, keepAnswers, closeAction] {
      Answers answers = GetAnswers();
      // After an application that was taken, the next one begins without answers.
      for (QuestionAndAnswerInfo& answer : answers)
        if (isTaken_) answer.Answer.clear();
      if (keepAnswers) keepAnswers(answers);
      closeAction();
    });
    Id = id;
    SubmitAction = std::move(submitAction);
    OnTap(SubmitBtn, &PopCustomActivitySubmit::ClickSubmitBtn);
    // Numbers follow the place in the full list, and an empty question gets no row: "A", "", "C"
    // show as 1 and 3.
    for (int index = 0; index < std::ssize(questionList); ++index) {
      if (!questionList[index].Question.isEmpty())
        QNAObjs.Add().SetData(index, questionList[index], [this] { OnAnswerInputChanged(); });
    }
    // Saved answers may already fill every row, so the button's state is worked out once before
    // anything is typed.
    OnAnswerInputChanged();
  }

 private:
  void OnAnswerInputChanged() {
    SubmitBtn->SetInteractable(
        std::ranges::none_of(QNAObjs, [](const auto& row) { return row->Answer().isEmpty(); }));
  }

  Answers GetAnswers() const {
    Answers answers;
    for (const auto& row : QNAObjs) answers.push_back(row->GetQNA());
    return answers;
  }

  Task<> ClickSubmitBtn() {
    // The result is stored before End closes the popup, because the close handler reads it to
    // decide whether to blank the answers. When the outcome can't be found out, End runs from
    // inside this call with isTaken_ still false, and the answers are kept.
    isTaken_ = co_await SubmitCustomActivity(Id, GetAnswers(), [this] { End(); });
    if (!isTaken_) co_return;
    UserNotices::ToastSuccess(TextOf("ApplySuccess"));
    End();
  }

  // Closing comes first, so that the answers are back with the activity's window before
  // SubmitAction reloads it.
  void End() {
    if (IsAlive()) Close();
    if (SubmitAction) SubmitAction();
  }

  UnitGroup<CustomActivityQNA> QNAObjs{this, "QNATemplate"};
  Part<ButtonItem> SubmitBtn{this, "SubmitBtn"};
  QString Id;
  Action SubmitAction;
  bool isTaken_ = false;
};

}  // namespace

REGISTER_COMPONENT(CustomActivityQNA);
REGISTER_COMPONENT(PopCustomActivitySubmit);

void DialogManager::ShowPopCustomActivitySubmit(const QString& id, const Answers& questionList,
                                                Action submitAction,
                                                std::function<void(const Answers&)> closeAction) {
  // Without questions there is nothing to fill in, and the activity's window sends such an
  // application itself. The closeAction given here arrives in SetData as keepAnswers.
  if (questionList.empty()) return;
  Show<PopCustomActivitySubmit>(PopCustomActivitySubmitAssetsName, {}, id, questionList,
                                std::move(submitAction), std::move(closeAction));
}
