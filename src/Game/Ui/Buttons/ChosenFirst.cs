namespace Torvik.Ui;

/// <summary>
/// Marks a control at which keys begin, before all others of a screen: something waits there to be taken.
/// </summary>
public sealed class ChosenFirst : Component
{
    /// <summary>True if it costs nothing, and can be taken as fast as the player likes.</summary>
    public bool IsGift { get; set; }
}
