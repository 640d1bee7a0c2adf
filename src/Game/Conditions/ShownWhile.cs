using Torvik.Places;

namespace Torvik.Conditions;

/// <summary>
/// Shows an object while a function returns true. It asks twice a second, and when the player enters or leaves a cave.
/// </summary>
public sealed class ShownWhile : Component
{
    private const float SecondsBetweenLooks = 0.5f;

    public required GameObject Shown { get; init; }
    public required Func<bool> IsSo { get; init; }

    protected override void OnEnable()
    {
        Look();
        Every(SecondsBetweenLooks, Look);
        CaveTrigger.PlayerLocationChanged += Look;
    }

    protected override void OnDisable() => CaveTrigger.PlayerLocationChanged -= Look;

    private void Look() => Shown.Active = IsSo();
}
