using Torvik.Commentary;
using Torvik.Items;
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Dialogues;

/// <summary>
/// Shows what a character says in large letters over the foot of the picture, one line at a time. The player need not
/// answer, nor stay. After a while the next line comes by itself, and gifts reach him in any case.
/// </summary>
public sealed class DialogueDisplayer : MonoSingleton<DialogueDisplayer>
{
    private const float SecondsToNotice = 2;
    private const float SecondsPerLetter = .055f;

    private Dialogue? _dialogue;
    private int _line;

    /// <summary>Seconds until the next line. They don't run while prize cards lie over this one.</summary>
    private float _secondsLeft;

    public required Page<Talk, DialogueWish> Page { get; init; }

    /// <summary>The voice of all speakers.</summary>
    public required AudioSource Voice { get; init; }

    /// <summary>The mode of the screen that has room for it; any other mode ends the talk.</summary>
    public required UiAnimState State { get; init; }

    /// <summary>Raised when a talk begins; its first line follows.</summary>
    public Signal ShowDialogueEvent { get; } = [];

    /// <summary>Raised when another line is shown.</summary>
    public Signal NextDialogueEvent { get; } = [];

    /// <summary>Raised when the talk is over, for whatever reason.</summary>
    public Signal TurnOffDialogueEvent { get; } = [];

    public bool IsShown => _dialogue is not null;

    /// <summary>
    /// The lines that were left when the last talk was ended, without any that was shown long enough to be read. Their
    /// gifts have been given.
    /// </summary>
    public IReadOnlyList<DialoguePart> Unsaid { get; private set; } = [];

    /// <summary>Starts a talk, and interrupts one that is going on.</summary>
    public void Show(Dialogue dialogue)
    {
        TurnOff();
        (_dialogue, _line) = (dialogue, 0);
        ShowDialogueEvent.Raise();
        if (dialogue.Lines.Count > 0)
            ShowLine(dialogue.Lines[0]);
        else
            TurnOff();
    }

    /// <summary>
    /// Goes on to the next line, as if the player had asked for it: a scene can use this to keep step with the words.
    /// </summary>
    public void ShowNextDial() => ShowNext(giftFrom: null);

    /// <summary>Ends the talk, and gives all gifts that are left.</summary>
    public void TurnOff()
    {
        if (_dialogue is not { } dialogue)
            return;

        _dialogue = null;
        Page.Show(new Talk(null));
        var said = _secondsLeft < SecondsToNotice ? _line + 1 : _line;
        Unsaid = [.. dialogue.Lines.Skip(said).Select(static line => line with { Gift = null })];
        var left = dialogue.Lines.Skip(_line).ToList();
        TurnOffDialogueEvent.Raise();
        foreach (var line in left)
            HandOver(dialogue, line, from: null);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Page.Wished += OnWished;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Page.Wished -= OnWished;
        TurnOff();
    }

    protected override void OnFrame()
    {
        if (!State.IsActive)
            TurnOff();
        if (!IsShown || WinningsView.IsOverAll)
            return;
        _secondsLeft -= Time.Delta;
        if (_secondsLeft <= 0)
            ShowNextDial();
    }

    private void OnWished(DialogueWish wish) => ShowNext((wish as DialogueWish.Collect)?.From);

    private void ShowNext(Vector2? giftFrom)
    {
        if (_dialogue is not { } dialogue)
            return;

        var answered = dialogue.Lines[_line++];
        if (_line < dialogue.Lines.Count)
        {
            ShowLine(dialogue.Lines[_line]);
            NextDialogueEvent.Raise();
        }
        else
            TurnOff();
        HandOver(dialogue, answered, giftFrom);
    }

    private void ShowLine(DialoguePart line)
    {
        Page.Show(new Talk(line, GoesOn: Page.Shown?.Line?.Speaker == line.Speaker));
        line.Reaction?.Invoke();
        if (line.Voice is { } voice)
            Voice.Speak(voice).Forget();
        _secondsLeft = SecondsToNotice + SecondsPerLetter * LocalizationController.GetString(line.Text).Length;
    }

    /// <summary>
    /// Gives the gift of a line. This has to come last, because the listener may start another talk to say thanks.
    /// </summary>
    private static void HandOver(Dialogue dialogue, DialoguePart line, Vector2? from)
    {
        if (line.Gift is not null)
            dialogue.Collected?.Invoke(from);
    }
}
