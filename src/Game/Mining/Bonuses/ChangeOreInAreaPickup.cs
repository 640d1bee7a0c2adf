using Torvik.Collectables;
using Torvik.Places;

namespace Torvik.Mining;

/// <summary>
/// Gives all whole rocks round it another ore, in a wave that runs outwards. They keep it until the player leaves.
/// </summary>
public sealed class ChangeOreInAreaPickup : GenericCollectable
{
    private const float RadiusPerTick = .5f;

    public required RockSettings NewRockSettings { get; init; }
    public float StartChangeAreaRadius { get; init; } = 1;
    public float TargetChangeAreaRadius { get; init; } = 10;

    /// <summary>Seconds between two steps of the wave.</summary>
    public float WaveChangeTickDelay { get; init; } = .04f;

    /// <summary>Raised when the wave begins.</summary>
    public Signal OnSpread { get; } = [];

    protected override void OnCollect()
    {
        OnSpread.Raise();
        Run(Spread());
    }

    private IEnumerator<Wait> Spread()
    {
        var here = Transform.Position;
        var touched = new List<Collider>();
        Game.Current.Physics.Overlap(here, TargetChangeAreaRadius, touched, Layers.Mask(WorldLayers.Rocks));
        touched.Sort((a, b) => Distance(a).CompareTo(Distance(b)));
        var next = 0;
        for (var radius = StartChangeAreaRadius; next < touched.Count; radius += RadiusPerTick)
        {
            for (; next < touched.Count && Distance(touched[next]) < radius; next++)
                touched[next].Get<ManagedRock>()?.ChangeOre(NewRockSettings);
            if (radius >= TargetChangeAreaRadius)
                break;
            yield return Wait.Seconds(WaveChangeTickDelay);
        }

        float Distance(Collider rock) => rock.Exists() ? Vectors.FlatDistance(rock.Transform.Position, here) : 0;
    }
}
