namespace Torvik.Content.Bosses;

/// <summary>
/// Looks like one of several things, another one each time, and comes apart into the parts of that one.
/// </summary>
public sealed class JunkLook : Component
{
    private readonly GameObject _parts = new("Parts");
    private int _thing;

    public required IReadOnlyList<Junk> Things { get; init; }

    /// <summary>How fast it turns about each axis, in degrees a second.</summary>
    public Vector3 Spin { get; init; }

    /// <summary>The whole thing, seen until it breaks.</summary>
    public GameObject Whole { get; } = new("Whole");

    /// <summary>Breaks the thing, if it is still whole.</summary>
    public void Break()
    {
        if (!Whole.IsActive)
            return;

        Whole.Active = false;
        Burst();
    }

    public void Burst()
    {
        foreach (var part in _parts.Transform.Children[_thing].GameObject.GetAllInChildren<ParticleSystem>())
            part.Play();
    }

    protected override void OnCreate()
    {
        if (Spin != default)
            Whole.Add(new ObjectRotator { Speed = Spin });
        foreach (var thing in Things)
        {
            Whole.Add(new GameObject(thing.Whole.Name) { new MeshRenderer { Model = thing.Whole } });
            _parts.Add(Flying(thing));
        }
        GameObject.Add(Whole);
        GameObject.Add(_parts);
    }

    protected override void OnEnable()
    {
        _thing = Dice.Range(0, Things.Count);
        for (var i = 0; i < Things.Count; i++)
            Whole.Transform.Children[i].GameObject.Active = i == _thing;
        Whole.Active = true;
    }

    private static GameObject Flying(Junk thing)
    {
        var parts = new GameObject(thing.Whole.Name);
        foreach (var (model, place) in thing.Pieces)
            parts.Add(
                new GameObject("Part", at: place, turn: new(-90, 0, 0))
                {
                    new ParticleSystem
                    {
                        PlaysAtOnce = false,
                        Bursts = [new(0, 1)],
                        Duration = .1f,
                        Shape = new Cone(50, .1f),
                        Lifetime = (.6f, .78f),
                        Speed = (4, 8),
                        Gravity = 16,
                        Bounce = .3f,
                        Size = 1,
                        Spin = (-420, 420),
                        Look = new Shard { Model = model, Glow = 0 },
                        MaxCount = 2,
                    },
                }
            );
        return parts;
    }
}
