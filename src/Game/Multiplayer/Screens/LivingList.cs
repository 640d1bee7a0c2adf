namespace Torvik.Multiplayer;

/// <summary>
/// Fills its row or column with an object for each thing that is shown. The object stays as long as the thing does.
/// </summary>
public sealed class LivingList<T> : Component
{
    private readonly Dictionary<object, (GameObject Node, IShows<T> View)> _parts = [];

    /// <summary>The key that tells one thing from another.</summary>
    public required Func<T, object> Key { get; init; }

    /// <summary>Makes an object for a thing. It has a component that <see cref="IShows{T}"/> that.</summary>
    public required Func<T, GameObject> Make { get; init; }

    public void Show(IReadOnlyList<T> things)
    {
        foreach (var thing in things)
        {
            var key = Key(thing);
            if (!_parts.TryGetValue(key, out var part))
            {
                var node = Make(thing);
                GameObject.Add(node);
                _parts[key] = part = (node, node.Need<IShows<T>>());
            }
            part.View.Show(thing);
        }
        if (_parts.Count == things.Count)
            return;

        foreach (var key in _parts.Keys.Except(things.Select(Key)).ToArray())
        {
            _parts[key].Node.Active = false;
            _parts[key].Node.Destroy();
            _parts.Remove(key);
        }
    }
}
