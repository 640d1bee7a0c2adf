namespace Torvik.Content.PlaceKit;

/// <summary>
/// The places of a chunk's rocks. They should look grown, not planted: close to the middle, in staggered rows that run
/// aslant, with ragged edges and a few gaps, and never in a wall. Where there is room enough they leave niches free,
/// and every other patch has a lane through it.
/// </summary>
internal sealed class RockPatch
{
    /// <summary>World units between two rocks of a row, and between two rows.</summary>
    private const float Grid = 2;

    /// <summary>The number of rows and rocks to each side of the middle.</summary>
    private const int Reach = 9;

    /// <summary>World units from a rock's middle to the nearest wall.</summary>
    private const float FromWall = 1.2f;

    /// <summary>World units from a rock's middle to things that were put there before.</summary>
    private const float FromThings = .6f;

    /// <summary>The radius of the free ground round the prize in the middle.</summary>
    private const float Clearing = 1.7f;

    /// <summary>The share of places that stay empty if they can.</summary>
    private const float Gaps = .04f;

    /// <summary>The radius of the free ground round a thing in a niche.</summary>
    private const float NicheRadius = 2.1f;

    /// <summary>Half the width of a lane.</summary>
    private const float LaneWidth = 1.3f;

    private readonly List<(int Row, int Column, Vector2 Place)> _rocks = [];
    private readonly float _turn;
    private readonly Vector2[] _niches;

    /// <param name="ground">The place, on whose ground other things may stand already.</param>
    /// <param name="middle">The middle of the chunk, on the plan.</param>
    /// <param name="seed">Chunks with different seeds look different.</param>
    public RockPatch(PlaceBuilder ground, Vector2 middle, int count, int seed)
    {
        _turn = (Noise.Hash(seed, 31) - .5f) * 80;
        _niches = [.. PlaceNiches(seed).Where(niche => IsFree(ground, middle + Turned(niche), NicheRadius))];
        for (var row = -Reach; row <= Reach; row++)
        for (var column = -Reach; column <= Reach; column++)
        {
            var place = new Vector2((column + Noise.Hash(row, seed) - .5f) * Grid, row * Grid);
            if (place.Length() > Clearing && IsFree(ground, middle + Turned(place), FromThings))
                _rocks.Add((row, column, place));
        }
        TakeAwayBehindWalls(count);
        if (_rocks.Count > count)
            TakeNearest(count, seed);
    }

    /// <summary>Ends the patch at a thin wall: players who dig here could not get at rocks on its other side.</summary>
    private void TakeAwayBehindWalls(int count)
    {
        // World units between neighbouring rocks. Across a wall the nearest places are farther apart.
        const float NextTo = 2.95f;

        if (_rocks.Count == 0)
            return;

        var (isReached, open) = (new HashSet<Vector2>(), new Queue<Vector2>());
        Visit(_rocks.MinBy(static rock => rock.Place.Length()).Place);
        while (open.TryDequeue(out var from))
            foreach (var (_, _, place) in _rocks)
                if (Vector2.Distance(place, from) < NextTo)
                    Visit(place);
        // In a narrow place every rock counts.
        if (isReached.Count >= count)
            _rocks.RemoveAll(rock => !isReached.Contains(rock.Place));

        void Visit(Vector2 place)
        {
            if (isReached.Add(place))
                open.Enqueue(place);
        }
    }

    private void TakeNearest(int count, int seed)
    {
        // Rocks rather grow that much farther out than into a lane or a niche.
        const float ForLane = .9f;
        const float ForNiche = 1.5f;

        // The rows turn with the patch, so the lane has a direction of its own and crosses them.
        var laneTurn = Noise.Hash(seed, 37) * MathF.PI;
        var across = new Vector2(MathF.Cos(laneTurn), MathF.Sin(laneTurn));
        var hasLane = seed % 2 == 1;
        var ranked = _rocks.ConvertAll(rock => (Rock: rock, Rank: Rank(rock)));
        ranked.Sort(static (a, b) => a.Rank.CompareTo(b.Rank));
        var edge = ranked[count - 1].Rank;
        ranked = ranked.ConvertAll(place => (place.Rock, RankWithOpenings(place.Rock, place.Rank)));
        ranked.Sort(static (a, b) => a.Rank.CompareTo(b.Rank));
        _rocks.Clear();
        _rocks.AddRange(ranked.Take(count).Select(static place => place.Rock));
        _rocks.Sort(static (a, b) => (a.Row, a.Column).CompareTo((b.Row, b.Column)));

        float RankWithOpenings((int Row, int Column, Vector2 Place) rock, float rank)
        {
            // If rocks must stand in niches, one niche is filled before the next.
            var niche = Array.FindIndex(_niches, niche => Vector2.Distance(rock.Place, niche) <= NicheRadius);
            if (niche >= 0)
                return edge + ForNiche + niche * .01f;
            return hasLane && MathF.Abs(Vector2.Dot(rock.Place, across)) < LaneWidth ? edge + ForLane : rank;
        }

        // Places in a lobe of the edge count as nearer than places in a bay. Gaps are only filled for want of room.
        float Rank((int Row, int Column, Vector2 Place) rock)
        {
            const float Raggedness = .3f;
            const float Widest = 10.8f;
            const float Last = 100;

            var lobe = Noise.At(new(rock.Place.X * .22f, seed * 3.7f, rock.Place.Y * .22f));
            var distance = rock.Place.Length();
            var isGap = Noise.Hash(rock.Row, rock.Column, seed) < Gaps;
            return distance * (1 - lobe * Raggedness) + MathF.Max(0, distance - Widest) * 3 + (isGap ? Last : 0);
        }
    }

    /// <summary>The turn of the whole chunk.</summary>
    public Vector3 Angles => new(0, _turn, 0);

    /// <summary>The places of all rocks, seen from the middle.</summary>
    public IEnumerable<Vector2> Places => _rocks.Select(rock => Turned(rock.Place));

    /// <summary>
    /// The places where something of the floor's own can stand between the rocks, seen from the middle.
    /// </summary>
    public IEnumerable<Vector2> Niches =>
        _niches
            .Where(niche => _rocks.TrueForAll(rock => Vector2.Distance(rock.Place, niche) > NicheRadius))
            .Select(Turned);

    /// <summary>The same places in rows, before the chunk is turned.</summary>
    public (Vector3 First, int Width, int Height)[] MakeRows()
    {
        var rows = new List<(Vector3 First, int Width, int Height)>();
        for (var i = 0; i < _rocks.Count; i++)
        {
            var (row, column, place) = _rocks[i];
            var goesOn = i > 0 && _rocks[i - 1].Row == row && _rocks[i - 1].Column == column - 1;
            if (goesOn)
                rows[^1] = rows[^1] with { Width = rows[^1].Width + 1 };
            else
                rows.Add((new(place.X, 0, place.Y), 1, 1));
        }
        return [.. rows];
    }

    /// <summary>The niches round the middle, as far from each other as they can be.</summary>
    private static IEnumerable<Vector2> PlaceNiches(int seed)
    {
        const int Count = 3;
        const float Nearest = 4.6f;
        const float Spread = 2.2f;

        for (var i = 0; i < Count; i++)
        {
            var angle = (i + Noise.Hash(seed, i, 41) * .5f) / Count * MathF.Tau + seed;
            yield return new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (Nearest + Noise.Hash(seed, i, 43) * Spread);
        }
    }

    private static bool IsFree(PlaceBuilder ground, Vector2 place, float room) =>
        ground.Plan.RoomAt(place) > FromWall && ground.Plan.PitAt(place) < -FromWall && !ground.IsTaken(place, room);

    private Vector2 Turned(Vector2 place)
    {
        var (sine, cosine) = MathF.SinCos(_turn * MathF.PI / 180);
        return new(place.X * cosine + place.Y * sine, place.Y * cosine - place.X * sine);
    }
}
