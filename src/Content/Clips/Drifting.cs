namespace Torvik.Content.Clips;

/// <summary>Carries its object down a river, and begins again at its source.</summary>
public sealed class Drifting : Component
{
    private const float Speed = 2.2f;

    /// <summary>Degrees a second.</summary>
    private const float Turn = 14;

    /// <summary>Points at even distances, downstream.</summary>
    public required IReadOnlyList<Vector2> Way { get; init; }

    /// <summary>The place on its way where it begins, from 0 to 1.</summary>
    public required float Start { get; init; }

    private float _at;
    private float _pointsPerSecond;

    protected override void OnCreate()
    {
        _at = Start * (Way.Count - 1);
        _pointsPerSecond = Speed / Vector2.Distance(Way[0], Way[1]);
    }

    protected override void OnFrame()
    {
        _at = (_at + _pointsPerSecond * Time.Delta) % (Way.Count - 1);
        var point = (int)_at;
        var place = Vector2.Lerp(Way[point], Way[point + 1], _at - point);
        Transform.LocalPosition = Transform.LocalPosition with { X = place.X, Z = place.Y };
        Transform.LocalAngles += new Vector3(0, Turn * Time.Delta, 0);
    }
}
