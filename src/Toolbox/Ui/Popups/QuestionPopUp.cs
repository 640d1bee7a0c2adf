namespace Torvik.Ui;

/// <summary>A question with one or two answers. It is a part of the scene.</summary>
public sealed class QuestionPopUp : UiAnimation
{
    private static readonly OneInScene<QuestionPopUp> Only = new(inactive: true);

    private Action? _onYes;
    private Action? _onNo;

    public required Label QuestionText { get; init; }
    public required Button ButtonYes { get; init; }
    public required Button ButtonNo { get; init; }

    public static QuestionPopUp? Instance => Only.Value;

    /// <param name="question">The text of the question.</param>
    /// <param name="onYes">Called when the player chooses the first answer.</param>
    /// <param name="onNo">Called when the player chooses the second answer. Without it there is only one.</param>
    /// <param name="textAnchor">Where the text stands in its field.</param>
    public void Show(string question, Action? onYes, Action? onNo = null, At textAnchor = At.Center)
    {
        ButtonNo.GameObject.Active = onNo != null;
        QuestionText.Text = question;
        QuestionText.Align = (TextAlign)((int)textAnchor % 3);
        QuestionText.Upright = (int)textAnchor / 3 * 0.5f;
        _onYes = onYes;
        _onNo = onNo;
        Show();
    }

    // This closes first, since the answer may ask the next question.
    public void YesClicked()
    {
        Hide();
        _onYes?.Invoke();
    }

    public void NoClicked()
    {
        Hide();
        _onNo?.Invoke();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Only.Register(this);
        ButtonYes.Clicked.Add(YesClicked);
        ButtonNo.Clicked.Add(NoClicked);
    }
}
