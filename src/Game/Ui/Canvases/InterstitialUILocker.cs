namespace Torvik.Ui;

/// <summary>Keeps fingers off the game from the moment at which an advertisement over the whole screen is on its way.</summary>
public sealed class InterstitialUILocker : Component
{
    private static readonly PerGame<Phase> Current = new();

    public enum Phase
    {
        Hidden,
        WillShow,
        Showing,
    }

    /// <summary>Set by whoever shows advertisements.</summary>
    public static Phase State
    {
        get => Current.Value;
        set => Current.Value = value;
    }

    /// <summary>Covers the screen.</summary>
    public required CanvasGroup CanvasGroup { get; init; }

    protected override void OnCreate() => State = Phase.Hidden;

    protected override void OnFrame() => CanvasGroup.TakesPointer = State != Phase.Hidden;
}
