namespace Orlith.TesterGUI;

/// <summary>
/// Lets the page "Basic Inspector" show a member that belongs to the running game. Testers can't change it there.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class DisableEditAttribute : Attribute
{
    /// <summary>Offers a switch with which testers can change the member all the same.</summary>
    public bool CanToggle { get; set; }
}
