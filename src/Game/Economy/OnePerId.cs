namespace Torvik.Economy;

/// <summary>Returns the same object for the same id, as long as the game runs.</summary>
public sealed class OnePerId<T>(Func<string, T> make)
{
    private readonly PerGame<Dictionary<string, T>> _known = new(static () => []);

    public T Get(string id)
    {
        if (!_known.Value.TryGetValue(id, out var one))
            _known.Value.Add(id, one = make(id));
        return one;
    }
}
