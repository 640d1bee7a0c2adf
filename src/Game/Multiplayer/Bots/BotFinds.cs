namespace Torvik.Multiplayer;

/// <summary>
/// The money that lies about for a bot. Each player sees only his own, and picks it up by going there.
/// </summary>
public sealed class BotFinds : Component
{
    private const float Reach = 1.8f;

    private readonly List<(Vector3 Place, int Amount)> _finds = [];

    /// <summary>The nearest place that it can see; null if there is none.</summary>
    public Vector3? Nearest
    {
        get
        {
            var (nearest, least) = (default(Vector3?), Need<Bot>().SightRadius);
            foreach (var (place, _) in _finds)
            {
                var distance = Vectors.FlatDistance(place, Transform.Position);
                if (distance < least)
                    (nearest, least) = (place, distance);
            }
            return nearest;
        }
    }

    /// <summary>Leaves money of the match for it at a place.</summary>
    public void Add(Vector3 place, int amount) => _finds.Add((place, amount));

    protected override void OnFrame()
    {
        for (var i = _finds.Count - 1; i >= 0; i--)
            if (Vectors.FlatDistance(_finds[i].Place, Transform.Position) < Reach)
            {
                Need<SellAndUpgradeHelper>().Currency.Add(_finds[i].Amount);
                _finds.RemoveAt(i);
            }
    }
}
