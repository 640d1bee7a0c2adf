/*
 * Holds the states of an animation layer under unique names, in the order in which they were
 * added. Copy rebuilds the layer with its clips exchanged by a function.
 */
namespace Engine;

/// <summary>States of one layer; the first one is the default.</summary>
public class AnimLayer(string name = "Base Layer", JointMask? mask = null, float weight = 1, bool additive = false)
    : ISharedData
{
    public string Name => name;

    /// <summary>Ways out of every state of the layer; they come before the states' own.</summary>
    public AnimState Any { get; private protected set; } = [];

    internal JointMask? Mask => mask;
    internal float Weight => weight;
    internal bool Additive => additive;
    internal List<AnimState> States { get; } = [];

    public IEnumerable<string> StateNames => States.Select(state => state.Name);

    public AnimState this[string state]
    {
        get =>
            States.Find(s => s.Name == state)
            ?? throw new KeyNotFoundException($"Layer '{Name}' has no state '{state}'.");
        // Adds and never replaces: a name already taken throws. The state itself is renamed, so
        // one object can't serve under two names.
        set
        {
            if (States.Exists(s => s.Name == state))
                throw new ArgumentException($"Layer '{Name}' has two states '{state}'.");
            value.Name = state;
            States.Add(value);
        }
    }

    internal AnimLayer Copy(Func<Clip, Clip> by)
    {
        // The result is a plain AnimLayer, even when called on a derived class.
        var copy = new AnimLayer(name, mask, weight, additive);
        CopyTo(copy, by);
        return copy;
    }

    private protected void CopyTo(AnimLayer copy, Func<Clip, Clip> by)
    {
        // Going through the indexer in list order keeps the first state first, and so the default.
        foreach (var state in States)
            copy[state.Name] = state.Copy(by);
        copy.Any = Any.Copy(by);
    }
}
