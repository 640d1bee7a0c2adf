namespace Torvik.Content.Bosses;

/// <summary>
/// Shows the Grand Usher on his throne while the boss himself stands where he is going to land. There he has ground
/// under him, and everybody can see him.
/// </summary>
public sealed class ThroneSeat : Component
{
    /// <summary>World units between the throne and the place where his leap ends.</summary>
    public const float Distance = 5.5f;

    private static readonly Vector3 Place = new(0, BorrikClips.ThroneHeight, -Distance);

    public required Transform Usher { get; init; }

    public bool IsTaken => Usher.LocalPosition != default;

    public void Leave()
    {
        // The clip of his leap has some of its way left: it would take him into the floor.
        Usher.GameObject.Need<Animator>().RootMotion = false;
        Usher.LocalPosition = default;
        Need<ContactShade>().Enabled = true;
    }

    protected override void OnEnable()
    {
        Usher.GameObject.Need<Animator>().RootMotion = true;
        Usher.LocalPosition = Place;
        Need<ContactShade>().Enabled = false;
    }
}
