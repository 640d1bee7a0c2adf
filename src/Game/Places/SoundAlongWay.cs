namespace Torvik.Places;

/// <summary>
/// The sound of something long, such as a brook. It comes from the point that is nearest to the listener.
/// </summary>
public sealed class SoundAlongWay : Component
{
    /// <summary>The bends of its way, in the world.</summary>
    public required IReadOnlyList<Vector3> Way { get; init; }

    protected override void OnFrame()
    {
        if (Game.Current.Audio.Listener is { } listener)
            Transform.Position = FindNearest(listener.Transform.Position);
    }

    private Vector3 FindNearest(Vector3 place)
    {
        var nearest = Way[0];
        for (var i = 1; i < Way.Count; i++)
        {
            var piece = Way[i] - Way[i - 1];
            var share = Vector3.Dot(place - Way[i - 1], piece) / piece.LengthSquared();
            var point = Way[i - 1] + piece * Math.Clamp(share, 0, 1);
            if (Vector3.DistanceSquared(place, point) < Vector3.DistanceSquared(place, nearest))
                nearest = point;
        }
        return nearest;
    }
}
