namespace Torvik.Ui;

/// <summary>Keys begin at the control beside it, before all others of a screen: something waits there to be taken.</summary>
public sealed class ChosenFirst : Component
{
    /// <summary>Costs nothing, and can be taken as fast as the player likes.</summary>
    public bool IsGift { get; set; }
}
