namespace Engine;

/// <summary>The 32 kinds of ground: their names and what it costs to walk on them.</summary>
public sealed class NavAreas
{
    public const int Count = 32;
    public const int Walkable = 0;
    public const int NotWalkable = 1;
    public const int Jump = 2;

    /// <summary>The mask with every area in it.</summary>
    public const uint All = ~0u;

    private readonly string[] _names = [.. Enumerable.Repeat("", Count)];
    private readonly float[] _costs = [.. Enumerable.Repeat(1f, Count)];

    public NavAreas()
    {
        _names[Walkable] = "Walkable";
        _names[NotWalkable] = "Not Walkable";
        _names[Jump] = "Jump";
    }

    public string this[int area]
    {
        get => _names[area];
        set => _names[area] = value;
    }

    /// <returns>-1 if no area has the name.</returns>
    public int Find(string name) => Array.IndexOf(_names, name);

    public uint Mask(params ReadOnlySpan<string> names)
    {
        uint mask = 0;
        foreach (var name in names)
        {
            int area = Find(name);
            if (area < 0)
                throw new ArgumentException($"No area is named \"{name}\".");
            mask |= 1u << area;
        }
        return mask;
    }

    /// <summary>The mask of all areas that no path avoids.</summary>
    internal uint Cheapest { get; private set; } = All;

    public float Cost(int area) => _costs[area];

    /// <summary>
    /// To keep off the area, a path accepts a way round of up to this many times its length. Never below 1.
    /// </summary>
    public void SetCost(int area, float cost)
    {
        _costs[area] = MathF.Max(1, cost);
        Cheapest = cost > 1 ? Cheapest & ~(1u << area) : Cheapest | 1u << area;
    }
}
