using Torvik.Localization;

namespace Torvik.Ui;

/// <summary>
/// A popup with a title, a text and either one button or two. Show its <see cref="WindowConfig"/> first, then fill it
/// through <c>Instance</c>.
/// </summary>
public abstract class PopupWindowSingleton<T> : WindowSingleton<T>
    where T : PopupWindowSingleton<T>
{
    private Action? _okClicked;
    private Action? _yesClicked;
    private Action? _noClicked;
    private int _question;

    public required Label Header { get; init; }
    public required Label Message { get; init; }
    public required Label ConfirmText { get; init; }
    public required Label CancelText { get; init; }
    public required Label OkText { get; init; }
    public required Button OkButton { get; init; }
    public required Button YesButton { get; init; }
    public required Button NoButton { get; init; }

    /// <summary>Shows a message with one button.</summary>
    public void Show(string headerText, string messageText, Action? okClicked = null)
    {
        Header.Text = headerText;
        Message.Text = messageText;
        ShowButtons(isQuestion: false);
        _okClicked = okClicked;
        Show();
    }

    /// <summary>Shows a question with two buttons.</summary>
    public void Show(PopupSettings settings, Action? yesClicked = null, Action? noClicked = null)
    {
        Write(Header, settings.HeaderText);
        Write(Message, settings.MessageText);
        Write(ConfirmText, settings.ConfirmText);
        Write(CancelText, settings.CancelText);
        Write(OkText, settings.OkText);
        ShowButtons(isQuestion: true);
        _yesClicked = yesClicked;
        _noClicked = noClicked;
        Show();
    }

    public void OnOkClicked() => Answer(_okClicked);

    public void OnYesClicked() => Answer(_yesClicked);

    public void OnNoClicked() => Answer(_noClicked);

    protected override void Init()
    {
        OkButton.Clicked.Add(OnOkClicked);
        YesButton.Clicked.Add(OnYesClicked);
        NoButton.Clicked.Add(OnNoClicked);
    }

    private static void Write(Label label, string? text)
    {
        if (text != null)
            label.Text = text;
    }

    private void ShowButtons(bool isQuestion)
    {
        _question++;
        OkButton.GameObject.Active = !isQuestion;
        YesButton.GameObject.Active = isQuestion;
        NoButton.GameObject.Active = isQuestion;
        if (Get<ButtonFocus>() is { } keys)
            keys.BackButton = isQuestion ? NoButton : OkButton;
    }

    private void Answer(Action? clicked)
    {
        // The answer may open the next question in this same window.
        var question = _question;
        clicked?.Invoke();
        if (question == _question)
            Hide();
    }
}

/// <summary>The texts of a popup. A text that is null stays as it is.</summary>
public readonly record struct PopupSettings(
    string? HeaderText = null,
    string? MessageText = null,
    string? ConfirmText = null,
    string? CancelText = null,
    string? OkText = null
)
{
    /// <summary>A question to be answered by yes or no, in the player's language.</summary>
    /// <param name="header">The text key of the title; the message is a text key, too.</param>
    public static PopupSettings YesOrNo(string header, string message) =>
        new(
            LocalizationController.GetString(header),
            LocalizationController.GetString(message),
            LocalizationController.GetString("yes"),
            LocalizationController.GetString("no")
        );
}
