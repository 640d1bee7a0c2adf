namespace Torvik.Lighting;

/// <summary>Lets shadows reach as far as its place needs them, while it is there.</summary>
public sealed class ShadowDistanceChanger : Component
{
    /// <inheritdoc cref="Display.ShadowDistance"/>
    public required float Distance { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        Display.Current.ShadowDistance = Distance;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Display.Current.ShadowDistance = null;
    }
}
