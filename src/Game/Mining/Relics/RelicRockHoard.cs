/*
 * Listens to the rock only while enabled, and makes the prize pop up when the rock has shrunk
 * away.
 */
using Torvik.Combat;

namespace Torvik.Mining;

/// <summary>Lets out what a relic rock hid, once the rock is broken.</summary>
public sealed class RelicRockHoard : Component
{
    private const float GrowSeconds = .5f;

    public required RelicRock Rock { get; init; }

    /// <summary>Inactive until then.</summary>
    public required GameObject Prize { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        Rock.OnDestroyed += Show;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Rock.OnDestroyed -= Show;
    }

    private void Show(IDestructableMineable rock)
    {
        // Read before the scale is cut to a tenth, since the tween must grow back to it: 2 starts
        // at 0.2 and ends at 2.
        var size = Prize.Transform.LocalScale;
        Prize.Active = true;
        Prize.Transform.LocalScale = size * .1f;
        Prize.Transform.ScaleTo(size, GrowSeconds).SetEase(Ease.OutBack);
    }
}
