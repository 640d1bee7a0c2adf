using Torvik.Hero;

namespace Torvik.Town.Buildings;

/// <summary>
/// Gives a part of a building another colour, and another surface if it has one, while the player is in its trigger.
/// </summary>
[Order(1)]
public sealed class MaterialColorToggler : PlayerDetector
{
    /// <summary>Seconds until the surface changes: the new colour has to begin first.</summary>
    private const float SecondsToSurface = .1f;

    /// <summary>A surface of its own: a change of the shared one would change other objects, too.</summary>
    private Surface _shown = new();
    private Tween _fade;

    public required MeshRenderer Renderer { get; init; }

    /// <summary>The colour while the player is outside.</summary>
    public Color OnColor { get; init; } = Color.White;

    /// <summary>The colour while he is inside.</summary>
    public required Color OffColor { get; init; }

    /// <inheritdoc cref="OnColor"/>
    public Surface? OnMaterial { get; init; }

    /// <inheritdoc cref="OffColor"/>
    public Surface? OffMaterial { get; init; }

    /// <summary>Seconds in which the colour changes.</summary>
    public float FadeDuration { get; init; } = .5f;

    // This has to be later than SeeThrough, which leaves objects alone that already have a surface. Otherwise the roof
    // would hide a player behind the house.
    protected override void OnStart()
    {
        base.OnStart();
        _shown.Color = OnColor;
        Show(OnMaterial);
    }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        Fade(OffColor);
        Later(SecondsToSurface, () => Show(OffMaterial));
    }

    protected override void OnPlayerLostDetection()
    {
        base.OnPlayerLostDetection();
        CancelCalls();
        Show(OnMaterial);
        Fade(OnColor);
    }

    private void Show(Surface? material)
    {
        var color = _shown.Color;
        _shown = material?.Copy() ?? new Surface();
        (_shown.Color, Renderer.Surface) = (color, _shown);
    }

    private void Fade(Color color)
    {
        var before = _shown.Color;
        _fade.Kill();
        _fade = Tween
            .Value(0, 1, FadeDuration, part => _shown.Color = Color.Lerp(before, color, part))
            .SetEase(Ease.Linear)
            .EndWith(GameObject);
    }
}
