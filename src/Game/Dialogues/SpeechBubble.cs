using Torvik.Items;
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Dialogues;

/// <summary>Shows what somebody says, for as long as it takes to read. Whoever begins silences the one before.</summary>
public sealed class SpeechBubble : Component
{
    private const float ShortestTime = 1.8f;
    private const float SecondsPerLetter = 0.05f;

    private static readonly PerGame<SpeechBubble?> Latest = new();

    /// <summary>Until it goes. They don't pass while prize cards lie over it.</summary>
    private float _secondsLeft;

    /// <summary>Somebody speaks.</summary>
    public static bool IsAnyShown => Latest.Value.OrNull() is { IsShown: true };

    public required LocalizationRichTextLabel Text { get; init; }
    public required UiAnimScalable Anim { get; set; }

    public bool IsShown => Anim.IsShown;

    public void Show(string key)
    {
        Text.Show(key);
        if (Latest.Value != this)
            Latest.Value.OrNull()?.Hide();
        Latest.Value = this;
        Anim.Show();
        _secondsLeft = ShortestTime + SecondsPerLetter * Text.LocalizedText.Length;
    }

    public void Hide() => Anim.Hide();

    /// <summary>The picture is about something else now.</summary>
    public static void Silence() => Latest.Value.OrNull()?.Hide();

    protected override void OnFrame()
    {
        if (!IsShown || WinningsView.IsOverAll)
            return;
        _secondsLeft -= Time.Delta;
        if (_secondsLeft <= 0)
            Hide();
    }

    /// <summary>Whoever goes in the middle of a word doesn't come back with it.</summary>
    protected override void OnDisable() => Hide();
}
