using Device;
using Torvik.Localization;
using Torvik.Privacy;
using Torvik.Ui;

namespace Torvik.Content.Privacy;

/// <summary>Hangs the questions in front of the night, or over the game when that has begun.</summary>
public sealed class PaperPlace : Component, IQuestionsPlace
{
    public required GameObject Night { get; init; }
    public required GameObject Wilma { get; init; }
    public required GameObject Veil { get; init; }
    public required GameObject Paper { get; init; }

    /// <summary>The text on the button that ends the questions.</summary>
    public required LocalizationTextComponent Done { get; init; }

    public void Lay(PrivacyLayout layout)
    {
        var isFull = layout == PrivacyLayout.Fullscreen;
        // A game that loads behind the questions would be painted as well without a cover.
        Need<Canvas>().IsCover = Night.Active = Wilma.Active = isFull;
        Veil.Active = !isFull;
        if (isFull)
            return;
        Done.Show("back_to_game");
        // The key for "back" does the same as this button here, instead of asking for the player's age.
        Done.GetInParents<ButtonFocus>(inactive: true)!.BackButton = Done.GetInParents<Button>(inactive: true);
        Paper.Need<ByShape>().Enabled = false;
        _ = layout switch
        {
            PrivacyLayout.Sheet => Paper.At(At.Bottom, 0, -14),
            PrivacyLayout.BottomPopup => Paper.At(At.Bottom, 0, 40),
            _ => Paper.At(At.Center),
        };
    }
}
