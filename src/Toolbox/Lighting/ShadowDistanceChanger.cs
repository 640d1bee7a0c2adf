namespace Torvik.Lighting;

/// <summary>
/// Sets how far shadows reach while its place is active. If several places are active, the latest one counts.
/// </summary>
public sealed class ShadowDistanceChanger : Component
{
    private static readonly PerGame<List<ShadowDistanceChanger>> Active = new(static () => []);

    /// <inheritdoc cref="Display.ShadowDistance"/>
    public required float Distance { get; init; }

    protected override void OnEnable()
    {
        Active.Value.Add(this);
        Apply();
    }

    protected override void OnDisable()
    {
        Active.Value.Remove(this);
        Apply();
    }

    private static void Apply() => Display.Current.ShadowDistance = Active.Value.LastOrDefault()?.Distance;
}
