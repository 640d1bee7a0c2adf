namespace Engine;

/// <summary>The 32 layers of objects: their names, and which of them touch each other. At first all do.</summary>
public sealed class Layers
{
    public const int Count = 32;

    /// <summary>The mask with every layer in it.</summary>
    public const uint All = ~0u;

    private readonly string[] _names = [.. Enumerable.Repeat("", Count)];
    private readonly uint[] _contacts = [.. Enumerable.Repeat(All, Count)];

    /// <summary>Counts the changes of which layers touch each other.</summary>
    internal int Version { get; private set; }

    /// <summary>The layer's name; empty until one is given.</summary>
    public string this[int layer]
    {
        get => _names[layer];
        set => _names[layer] = value;
    }

    /// <returns>-1 if no layer has the name.</returns>
    public int Find(string name) => Array.IndexOf(_names, name);

    public uint Mask(params ReadOnlySpan<string> names)
    {
        uint mask = 0;
        foreach (var name in names)
        {
            int layer = Find(name);
            if (layer < 0)
                throw new ArgumentException($"No layer is named \"{name}\".");
            mask |= 1u << layer;
        }
        return mask;
    }

    public static uint Mask(params ReadOnlySpan<int> layers)
    {
        uint mask = 0;
        foreach (int layer in layers)
            mask |= 1u << layer;
        return mask;
    }

    public bool Touch(int first, int second) => (_contacts[first] >> second & 1) != 0;

    public void SetTouch(int first, int second, bool touch)
    {
        Set(first, second, touch);
        Set(second, first, touch);
    }

    /// <summary>Lets a layer touch the layers of the mask and no others.</summary>
    public void TouchOnly(int layer, uint mask)
    {
        for (int other = 0; other < Count; other++)
            SetTouch(layer, other, (mask >> other & 1) != 0);
    }

    private void Set(int layer, int other, bool touch)
    {
        Version++;
        if (touch)
            _contacts[layer] |= 1u << other;
        else
            _contacts[layer] &= ~(1u << other);
    }
}
