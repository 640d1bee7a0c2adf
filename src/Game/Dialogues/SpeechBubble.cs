using Torvik.Items;
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Dialogues;

/// <summary>
/// Shows a character's words for as long as it takes to read them. If another character begins to speak, the bubble
/// before goes.
/// </summary>
public sealed class SpeechBubble : Component
{
    private const float ShortestTime = 1.8f;
    private const float SecondsPerLetter = 0.05f;

    private static readonly PerGame<SpeechBubble?> Latest = new();

    /// <summary>Seconds until it goes. They don't run while prize cards lie over it.</summary>
    private float _secondsLeft;

    /// <summary>True while a bubble is shown.</summary>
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

    /// <summary>Hides the present bubble, because the camera shows something else now.</summary>
    public static void Silence() => Latest.Value.OrNull()?.Hide();

    protected override void OnFrame()
    {
        if (!IsShown || WinningsView.IsOverAll)
            return;
        _secondsLeft -= Time.Delta;
        if (_secondsLeft <= 0)
            Hide();
    }

    /// <summary>Hides the bubble, so that it isn't there when its object is enabled again.</summary>
    protected override void OnDisable() => Hide();
}
