using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Arenas;

/// <summary>
/// A rock that can come down in an arena. It then stands in everybody's way, until somebody falls on it or the fight is
/// over. Its zone is above it.
/// </summary>
public sealed class BigRock : Component
{
    private const float Sky = 14;
    private const float Radius = 3.6f;
    private const float Warning = 1.3f;
    private const float FallSeconds = .4f;

    /// <summary>The model of the rock, on an object that is inactive.</summary>
    public required GameObject Rock { get; init; }

    public Signal OnLanded { get; } = [];
    public Signal OnShattered { get; } = [];

    [Runtime]
    public bool IsStanding { get; private set; }

    /// <param name="mark">Marks the ground for the attack that brings the rock down.</param>
    internal IEnumerator<Wait> Fall(
        Func<Vector3, AttackShape, Quaternion?, AttackField> mark,
        Vector3 wanted,
        Combat.HitInfo hit
    )
    {
        if (!Game.Current.Navigation.Sample(wanted, 2, out var place))
            yield break;

        var field = mark(place, AttackShape.Circle(Radius), null);
        Transform.Position = place;
        try
        {
            for (var time = 0f; time < Warning; time += Time.Delta)
            {
                field.Filled = time / Warning;
                var left = Math.Clamp((Warning - time) / FallSeconds, 0, 1);
                Rock.Active = left < 1;
                Rock.Transform.LocalPosition = new(0, Sky * left, 0);
                yield return Wait.Frame;
            }
            IsStanding = true;
        }
        finally
        {
            // The attack may be broken off, and nobody should see it hang there.
            Rock.Transform.LocalPosition = default;
            Rock.Active = IsStanding;
        }
        field.Strike(hit);
        field.Hide();
        OnLanded.Raise();
    }

    /// <summary>Breaks the rock if it stands within that distance of a place.</summary>
    public bool Shatter(Vector3 place, float reach)
    {
        if (!IsStanding || Vectors.FlatDistance(place, Transform.Position) > reach)
            return false;

        Remove();
        OnShattered.Raise();
        return true;
    }

    /// <summary>Takes the rock away without a sound, because the fight is over.</summary>
    public void Remove() => Rock.Active = IsStanding = false;

    protected override void OnEnable() => Remove();
}
