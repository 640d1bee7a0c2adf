using Torvik.Combat;

namespace Torvik.Hero.Attacks;

/// <summary>
/// One blow of the pickaxe on its way outwards. It hits one rock at a time, ring after ring, and goes on to the next
/// ring only past rocks that still stand. Swings are used again, so mining leaves no garbage.
/// </summary>
internal sealed class MiningSwing
{
    private const int RingCount = 3;
    private const float FarRange = 8;

    private readonly List<(float Distance, IMineable Rock)> _sorted = [];
    private readonly List<IMineable>[] _rings =
    [
        [],
        [],
        [],
    ];
    private GameObject? _digger;
    private int _damage;
    private int _lastRing;
    private int _ring;
    private int _position;

    /// <summary>The rocks that the swing can hit. Fill this before the swing begins.</summary>
    public List<IMineable> Rocks { get; } = [];

    public bool IsOver { get; private set; }

    public IMineable? Nearest { get; private set; }

    /// <param name="digger">The digger who gets the ore of rocks that several players mine.</param>
    public void Begin(GameObject digger, Vector3 from, float closeRange, PlayerMining.Range reach, int damage)
    {
        _digger = digger;
        (_damage, _lastRing, _ring, _position, IsOver) = (damage, (int)reach, 0, 0, false);
        Sort(from);
        foreach (var (distance, rock) in _sorted)
        {
            var ring = RingOf(distance, closeRange);
            if (ring <= _lastRing)
                _rings[ring].Add(rock);
        }
        Nearest = _sorted.Count > 0 ? _sorted[0].Rock : null;
    }

    /// <returns>How the blow felt, if it hit the front of the close ring; null otherwise.</returns>
    public MineableHitInfo? HitNext()
    {
        var ring = _rings[_ring];
        if (_position >= ring.Count)
        {
            End();
            return null;
        }

        var rock = ring[_position];
        var isFront = _ring == 0 && _position == 0;
        var info = Hit(rock);
        if (info.IsDestroyed)
            ring.RemoveAt(_position);
        else
            _position++;
        if (_position >= ring.Count)
            GoOutwards(ring.Count > 0);
        return isFront ? info.BaseHitInfo : null;
    }

    /// <summary>Finds the ring for a distance. Rings touch, so that no distance lies between two of them.</summary>
    private static int RingOf(float distance, float closeRange) =>
        distance < closeRange ? 0
        : distance < FarRange ? 1
        : 2;

    private void Sort(Vector3 from)
    {
        _sorted.Clear();
        foreach (var rock in Rocks)
            if (rock.CanBeHitFrom(from, out var distance))
                _sorted.Add((distance, rock));
        _sorted.Sort(static (first, second) => first.Distance.CompareTo(second.Distance));
    }

    private DestructableMineableHitInfo Hit(IMineable rock)
    {
        if (rock is IDestructableMineable destructable)
            return destructable.Strike(_digger, _damage);
        return rock.GameObject.Exists()
            ? new DestructableMineableHitInfo(rock.Hit(_damage), IsDestroyed: false)
            : new DestructableMineableHitInfo(MineableHitInfo.Empty, IsDestroyed: true);
    }

    private void GoOutwards(bool isAnyLeft)
    {
        _position = 0;
        if (!isAnyLeft || ++_ring > _lastRing || _rings[_ring].Count == 0)
            End();
    }

    private void End()
    {
        IsOver = true;
        Rocks.Clear();
        _sorted.Clear();
        for (var i = 0; i < RingCount; i++)
            _rings[i].Clear();
    }
}
