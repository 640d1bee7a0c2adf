namespace Torvik.Content.Bosses;

/// <summary>A thing that flies whole and ends in pieces. Both come from the same parts, so they fit exactly.</summary>
public sealed class Junk
{
    private readonly Part[] _parts;

    internal Junk(string name, params Part[] parts)
    {
        _parts = parts;
        Whole = Modeller.Make(Build, name: name);
        Pieces =
        [
            .. parts.Select(
                (part, number) =>
                    new JunkPiece(
                        Modeller.Make(part.Build, Shading.Part, $"{name} {number}"),
                        WorldScale.ToObject(part.Place)
                    )
            ),
        ];
    }

    public Model Whole { get; }

    public IReadOnlyList<JunkPiece> Pieces { get; }

    internal Geometry Build()
    {
        var whole = new Geometry();
        foreach (var part in _parts)
            whole.Add(part.Build(), part.Place);
        return whole;
    }

    /// <param name="Place">The place of its middle, in metres.</param>
    /// <param name="Build">Makes the part round its own middle.</param>
    internal readonly record struct Part(Vector3 Place, Func<Geometry> Build);
}

/// <param name="Place">Its place in the object that shows the whole.</param>
public readonly record struct JunkPiece(Model Model, Vector3 Place);
