namespace Velmora;

/// <summary>An object that a <see cref="GameObjectPool{T}"/> hands out. It finds its own way back.</summary>
public abstract class GameObjectPoolItem : Component
{
    private Action<GameObjectPoolItem>? _returning;
    private GameObject? _defaultParent;

    /// <summary>The parent that it had when the pool got it.</summary>
    public GameObject? DefaultParent => _defaultParent.OrNull() ?? GameObject.Parent;

    /// <summary>Called once by the pool that it belongs to.</summary>
    public virtual void Init(Action<GameObjectPoolItem> returning)
    {
        _returning += returning;
        _defaultParent = GameObject.Parent;
    }

    public void ReturnObjectToPool() => _returning?.Invoke(this);

    /// <param name="resetTransform">
    /// True if it waits under its <see cref="DefaultParent"/>, not beside all others.
    /// </param>
    /// <param name="resetLocalPositionAndRotation">
    /// True if it keeps its place under that parent, and not the one in the world.
    /// </param>
    public void ReturnObjectToPool(bool resetTransform, bool resetLocalPositionAndRotation = true)
    {
        ReturnObjectToPool();
        if (resetTransform)
            Transform.SetParent(DefaultParent?.Transform, keepWorld: !resetLocalPositionAndRotation);
    }

    /// <summary>Called each time it is handed out, when it is active already.</summary>
    public virtual void OnGetFromPool() { }
}
