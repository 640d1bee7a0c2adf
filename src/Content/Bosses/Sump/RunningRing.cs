namespace Torvik.Content.Bosses;

/// <summary>A ring of water that runs outwards once each time it is switched on, and flattens on the way.</summary>
public sealed class RunningRing : Component
{
    private const float Duration = .55f;

    /// <summary>The radius at which the ring ends, in world units.</summary>
    public float Reach { get; set; } = 15;

    protected override void OnEnable() => Run(Spread());

    /// <summary>
    /// Switches the object off. Otherwise a ring that was broken off would run again in its owner's next life.
    /// </summary>
    protected override void OnDisable() => GameObject.Active = false;

    private IEnumerator<Wait> Spread()
    {
        const float Height = 2.6f;

        for (var time = 0f; time < Duration; time += Time.Delta)
        {
            var part = time / Duration;
            var width = float.Lerp(2, Reach, E.Out(part)) / WorldScale.UnitsPerMetre;
            Transform.LocalScale = new(width, Height * (1 - part) + .05f, width);
            yield return Wait.Frame;
        }
        GameObject.Active = false;
    }
}
