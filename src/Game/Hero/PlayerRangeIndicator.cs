namespace Torvik.Hero;

/// <summary>The ring on the ground that shows the reach of the weapon in hand.</summary>
public sealed class PlayerRangeIndicator : Component
{
    /// <summary>The ring with a radius of 1.</summary>
    public required GameObject Indicator { get; set; }

    public void Show(float range)
    {
        Indicator.Active = range > 0;
        Indicator.Transform.LocalScale = new Vector3(range, 1, range);
    }

    public void Hide() => Indicator.Active = false;
}
