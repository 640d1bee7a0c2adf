namespace Engine;

public static class GameObjectUtils
{
    /// <summary>
    /// Sets the layer of an object and of all below it, except of those that have a component of a type.
    /// </summary>
    public static void SetLayerRecursively(this GameObject obj, int newLayer, Type? type = null)
    {
        if (type is null || !obj.GetAll<Component>().Exists(type.IsInstanceOfType))
            obj.Layer = newLayer;
        foreach (var child in obj)
            child.SetLayerRecursively(newLayer, type);
    }

    /// <param name="mask">One bit for each layer.</param>
    public static bool IsInLayer(this GameObject obj, uint mask) => (mask >> obj.Layer & 1) != 0;

    /// <summary>
    /// Destroys all children. They are switched off at once, so new ones in their place are alone there.
    /// </summary>
    /// <param name="onlyDisable">Leaves them there, switched off.</param>
    public static void DestroyChildren(this GameObject obj, bool onlyDisable = false)
    {
        foreach (var child in obj.ToArray())
        {
            child.Active = false;
            if (!onlyDisable)
                child.Destroy();
        }
    }

    /// <summary>Switches an object off until the section ends: <c>using (gameObject.Deactivate())</c>.</summary>
    public static GameObjectDeactivateSection Deactivate(this GameObject obj) => new(obj);

    /// <summary>Adds a component that comes to life only when it is set up.</summary>
    public static T AddComponent<T>(this GameObject gameObject, Action<T>? action = null)
        where T : Component, new()
    {
        using var section = gameObject.Deactivate();
        var component = gameObject.Add<T>();
        action?.Invoke(component);
        return component;
    }

    public readonly ref struct GameObjectDeactivateSection
    {
        private readonly GameObject _go;
        private readonly bool _oldState;

        internal GameObjectDeactivateSection(GameObject go)
        {
            (_go, _oldState) = (go, go.Active);
            go.Active = false;
        }

        public void Dispose() => _go.Active = _oldState;
    }
}
