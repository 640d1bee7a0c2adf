namespace Orlith.TesterGUI;

/// <summary>The page "Basic Inspector" shows the member, though it belongs to the running game, and keeps fingers off it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class DisableEditAttribute : Attribute
{
    /// <summary>Offers a switch that lets testers change it all the same.</summary>
    public bool CanToggle { get; set; }
}
