namespace Torvik.Content.Places;

/// <summary>
/// The places of a chunk's rocks that looks grown and not planted: those nearest to its middle, in staggered rows that run
/// aslant, with ragged edges and a few gaps, and never in a wall.
/// </summary>
sealed class RockPatch
{
    /// <summary>World units between two rocks of a row, and between two rows.</summary>
    const float Grid = 2;

    /// <summary>Rows and rocks to each side of the middle.</summary>
    const int Reach = 9;

    /// <summary>From a rock's middle to the nearest wall.</summary>
    const float FromWall = 1.2f;

    /// <summary>From a rock's middle to whatever was put there before.</summary>
    const float FromThings = .6f;

    /// <summary>Free ground round the prize in the middle.</summary>
    const float Clearing = 1.7f;

    /// <summary>The share of places that stay empty if they can.</summary>
    const float Gaps = .04f;

    readonly List<(int Row, int Column, Vector2 Place)> _rocks = [];
    readonly float _turn;

    /// <param name="ground">Where other things may stand already.</param>
    /// <param name="middle">Of the chunk, on the plan.</param>
    /// <param name="seed">Chunks with different ones look different.</param>
    public RockPatch(PlaceBuilder ground, Vector2 middle, int count, int seed)
    {
        _turn = (Noise.Hash(seed, 31) - .5f) * 80;
        for (var row = -Reach; row <= Reach; row++)
        for (var column = -Reach; column <= Reach; column++)
        {
            var place = new Vector2((column + Noise.Hash(row, seed) - .5f) * Grid, row * Grid);
            if (place.Length() > Clearing && IsFree(ground, middle + Turned(place)))
                _rocks.Add((row, column, place));
        }
        _rocks.Sort((a, b) => Rank(a).CompareTo(Rank(b)));
        _rocks.RemoveRange(Math.Min(count, _rocks.Count), Math.Max(0, _rocks.Count - count));
        _rocks.Sort((a, b) => (a.Row, a.Column).CompareTo((b.Row, b.Column)));

        // What lies in a lobe of the edge counts as nearer than what lies in a bay. Gaps are only filled for want of room.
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

    /// <summary>How the whole chunk stands.</summary>
    public Vector3 Angles => new(0, _turn, 0);

    /// <summary>All places, seen from the middle.</summary>
    public IEnumerable<Vector2> Places => _rocks.Select(rock => Turned(rock.Place));

    /// <summary>The same in rows, before the chunk is turned.</summary>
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

    static bool IsFree(PlaceBuilder ground, Vector2 place) =>
        ground.Plan.RoomAt(place) > FromWall
        && ground.Plan.PitAt(place) < -FromWall
        && !ground.IsTaken(place, FromThings);

    Vector2 Turned(Vector2 place)
    {
        var (sine, cosine) = MathF.SinCos(_turn * MathF.PI / 180);
        return new(place.X * cosine + place.Y * sine, place.Y * cosine - place.X * sine);
    }
}
