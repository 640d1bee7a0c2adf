namespace Velmora;

/// <summary>Remembers a component of which the loaded scenes have only one. It never makes one.</summary>
/// <param name="inactive">True if it also finds one whose object is switched off.</param>
public sealed class OneInScene<T>(bool inactive = false)
    where T : Component
{
    private readonly PerGame<T?> _known = new();

    public bool IsKnown => _known.Value.Exists();

    /// <summary>The component; null when there is none.</summary>
    public T? Value
    {
        get
        {
            if (!IsKnown)
                _known.Value = Game.Current.Scenes.Find<T>(inactive);
            return _known.Value.OrNull();
        }
    }

    /// <summary>Registers a component. The first one stays until it is destroyed.</summary>
    public void Register(T component)
    {
        if (!IsKnown)
            _known.Value = component;
    }
}
