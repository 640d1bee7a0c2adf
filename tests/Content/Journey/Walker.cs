using Torvik.Hero;
using Torvik.StandingStill;

namespace Torvik.Content.Journey.Tests;

/// <summary>Finds its way round corners by the stick.</summary>
internal sealed class Walker(Game game)
{
    private const float Near = .6f;
    private const float Reach = 2.4f;
    private const float Heap = 14;
    private const float SecondsBetweenSearches = .4f;

    /// <summary>Seconds in which every player who walks gets on by at least the smallest step.</summary>
    private const float Patience = 1.5f;
    private const float LeastStep = 1;
    private const float SecondsOfDetour = .6f;
    private const float SecondsOfWaiting = 4;
    private const float Trouble = 6;
    private const int MostDetours = 6;

    private readonly NavPath _path = new() { EndsAtObstacles = true };
    private readonly NavPath _view = new();
    private double _nextSearch;
    private int _corner;
    private Vector3 _mark;
    private double _marked;
    private double _lastStep;
    private Vector2 _freely;
    private double _freeUntil;
    private Vector3 _trouble;
    private int _detours;

    public Vector3 Target { get; private set; }

    /// <summary>Whether the way ends at the heap of rocks in whose middle the target is.</summary>
    public bool SeesWay => _path.Corners is [.., var last] && Vectors.FlatDistance(last, Target) < Heap;

    /// <summary>True when the player has come as far as the way leads.</summary>
    public bool IsAtEnd => _path.Corners is [.., var last] && Vectors.FlatDistance(last, Place) < Reach;

    private static Vector3 Place => PlayerFacade.Instance!.Transform.Position;

    /// <summary>What bars the player's way.</summary>
    public override string ToString()
    {
        var here = new List<Collider>();
        game.Physics.Overlap(Place + new Vector3(0, 1.5f, 0), 1.2f, here);
        return $"to {Target:0.0} by {string.Join(' ', _path.Corners.Select(static corner => $"{corner:0.0}"))}, at "
            + string.Join(
                ", ",
                here.Where(static thing => !thing.IsTrigger).Select(static thing => thing.GameObject.Path)
            );
    }

    /// <returns>Where to push the stick in this frame.</returns>
    public Vector2 GoTo(Vector3 target)
    {
        var from = Place;
        if (Time.Now < _freeUntil)
            return _freely;
        if (Vectors.FlatDistance(target, from) < Near || IsInRingOf(target))
        {
            // Some things happen only when a player comes anew, so he goes away for a moment.
            if (IsHeld(from, SecondsOfWaiting))
                Free();
            return default;
        }

        if (Time.Now > _nextSearch || Vectors.FlatDistance(target, Target) > Near)
        {
            game.Navigation.FindPath(from, target, _path);
            // The first corner is where the search began.
            (_nextSearch, Target, _corner) = (Time.Now + SecondsBetweenSearches, target, 1);
        }
        if (IsHeld(from, Patience))
            Free();
        while (_corner < _path.Corners.Count && Vectors.FlatDistance(_path.Corners[_corner], from) < 1)
            _corner++;
        if (_corner < _path.Corners.Count)
            target = _path.Corners[_corner];
        var way = (target - from).Flat().Normalized();
        return new Vector2(way.X, way.Z);
    }

    /// <summary>Standing anywhere in the ring before something is enough.</summary>
    private static bool IsInRingOf(Vector3 target) =>
        PlayerUiTriggerInteractor.Instance?.CurrentTrigger is { } ring
        && Vectors.FlatDistance(ring.Transform.Position, target) < Near
        && Vectors.FlatDistance(Place, target) < Reach;

    /// <summary>Whether the player has come nowhere for a while.</summary>
    private bool IsHeld(Vector3 place, float patience)
    {
        if (Vectors.FlatDistance(place, _mark) > LeastStep || Time.Now - _lastStep > .5f)
            (_mark, _marked) = (place, Time.Now);
        _lastStep = Time.Now;
        return Time.Now - _marked > patience;
    }

    /// <summary>Walks somewhere else for a moment, as everybody does who runs against a crate.</summary>
    private void Free()
    {
        var angle = game.Random.NextSingle() * MathF.Tau;
        _freely = new(MathF.Cos(angle), MathF.Sin(angle));
        // If the player is held again and again at one place, he goes farther away each time.
        _detours = Vectors.FlatDistance(Place, _trouble) < Trouble ? _detours + 1 : 1;
        _trouble = Place;
        _marked = _freeUntil = Time.Now + SecondsOfDetour * Math.Min(_detours, MostDetours);
    }

    /// <summary>Whether a way leads there that is not much longer than a player can see.</summary>
    public bool CanReach(Vector3 target, float sight)
    {
        if (Vectors.FlatDistance(target, Place) > sight || !game.Navigation.FindPath(Place, target, _view))
            return false;

        var (length, last) = (0f, Place);
        foreach (var corner in _view.Corners)
        {
            length += Vector3.Distance(last, corner);
            last = corner;
        }
        return length < sight * 1.5f;
    }
}
