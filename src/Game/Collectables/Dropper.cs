namespace Torvik.Collectables;

/// <summary>Throws things from a pool in high arcs to its landing points, one point after the other.</summary>
public abstract class Dropper<T> : Component
    where T : Component
{
    private const float EndHeight = 10;
    private const float FlightSeconds = 1;
    private const float MostDelay = 1;

    private readonly List<Transform> _dropped = new(2);
    private int _dropIndex;

    public PoolData ObjectsPool { get; set; } = null!;

    /// <summary>The height of the arcs, in world units.</summary>
    public float DropFlyHeight { get; set; } = 3;

    /// <summary>The places where things land, at least one.</summary>
    public Transform[] DropPoints { get; set; } = [];

    /// <summary>Everything that was dropped so far, in that order.</summary>
    public IReadOnlyList<Transform> Dropped => _dropped;

    public void Drop(int amount)
    {
        for (var i = 0; i < amount; i++)
        {
            var item = Pools.Get<T>(ObjectsPool, at: Transform.Position);
            Throw(item.Transform);
            OnDropped(item);
        }
    }

    /// <summary>Called when a thing has just been thrown.</summary>
    protected virtual void OnDropped(T dropped) { }

    private void Throw(Transform item)
    {
        _dropIndex = (_dropIndex + 1) % DropPoints.Length;
        _dropped.Add(item);
        var start = Transform.Position;
        var end = DropPoints[_dropIndex].Position;
        var (rise, fall) = (start + new Vector3(0, DropFlyHeight, 0), end + new Vector3(0, EndHeight, 0));
        Tween
            .Value(0, 1, FlightSeconds, part => item.Position = ArcAt(part, start, rise, fall, end))
            .SetDelay(Dice.Range(0, MostDelay))
            .EndWith(item.GameObject);
    }

    private static Vector3 ArcAt(float part, Vector3 start, Vector3 rise, Vector3 fall, Vector3 end)
    {
        var rest = 1 - part;
        return start * (rest * rest * rest)
            + rise * (3 * rest * rest * part)
            + fall * (3 * rest * part * part)
            + end * (part * part * part);
    }
}
