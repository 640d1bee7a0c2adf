namespace Velmora;

/// <summary>Something that a <see cref="GameObjectPool{T}"/> hands out and that finds its own way back.</summary>
public abstract class GameObjectPoolItem : Component
{
    private Action<GameObjectPoolItem>? _returning;

    /// <summary>Called once by the pool that it belongs to.</summary>
    public virtual void Init(Action<GameObjectPoolItem> returning) => _returning += returning;

    public void ReturnObjectToPool() => _returning?.Invoke(this);

    /// <summary>Called each time it is handed out, when it is active already.</summary>
    public virtual void OnGetFromPool() { }
}
