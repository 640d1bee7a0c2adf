using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Says what a match is about for as long as it takes to read.</summary>
public sealed class OpeningBanner : Component
{
    private static readonly PerGame<OpeningBanner?> Latest = new();

    private bool _isRead;

    /// <summary>True if a match begins, and the player still has to read what it is about.</summary>
    public static bool IsInHand => Latest.Value.OrNull() is { _isRead: false };

    public required UiAnimScalable Anim { get; init; }

    public void Show(float seconds = 4)
    {
        CancelCalls();
        Anim.Show();
        Later(seconds, Hide);
    }

    /// <summary>Hides the banner, because the player knows what it says.</summary>
    public void Skip() => _isRead = true;

    protected override void OnCreate() => Latest.Value = this;

    private void Hide()
    {
        _isRead = true;
        Anim.Hide();
    }
}
