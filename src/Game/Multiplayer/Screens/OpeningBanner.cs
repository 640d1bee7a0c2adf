using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Says what a match is about for as long as it takes to read.</summary>
public sealed class OpeningBanner : Component
{
    public required UiAnimScalable Anim { get; init; }

    public void Show(float seconds = 4)
    {
        CancelCalls();
        Anim.Show();
        Later(seconds, Anim.Hide);
    }
}
