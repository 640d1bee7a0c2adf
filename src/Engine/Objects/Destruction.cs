namespace Engine;

/// <summary>
/// Destroyed objects and components count as absent at once, but are called until the frame ends. Then come their last
/// hooks.
/// </summary>
internal sealed class Destruction
{
    private readonly List<object> _ordered = [];

    public void Order(GameObject gameObject)
    {
        if (gameObject.Condemned || gameObject.Dead)
            return;
        gameObject.Condemned = true;
        Doom(gameObject);
        _ordered.Add(gameObject);
    }

    public void Order(GameObject gameObject, float after) =>
        Game.Current.Routines.Later(after, () => Order(gameObject));

    public void Order(Component component)
    {
        if ((component.Life & (Life.Condemned | Life.Dead)) != 0)
            return;
        component.Life |= Life.Condemned | Life.Doomed;
        _ordered.Add(component);
    }

    /// <summary>
    /// To be called after an object got another parent: one that left a doomed tree in time lives on.
    /// </summary>
    public static void FollowParent(GameObject gameObject)
    {
        bool isDoomed = gameObject.Condemned || gameObject.Parent is { Doomed: true };
        if (isDoomed && !gameObject.Doomed)
            Doom(gameObject);
        else if (!isDoomed && gameObject.Doomed && !gameObject.Dead)
            Spare(gameObject);
    }

    /// <summary>
    /// Runs the last hooks of all that was destroyed since the last time, and of what these hooks destroy.
    /// </summary>
    public void Sweep()
    {
        for (int i = 0; i < _ordered.Count; i++)
            if (_ordered[i] is GameObject { Dead: false } gameObject)
                Kill(gameObject);
            else if (_ordered[i] is Component component && (component.Life & Life.Dead) == 0)
                Remove(component);
        _ordered.Clear();
    }

    private static void Doom(GameObject gameObject)
    {
        gameObject.Doomed = true;
        foreach (var component in gameObject.Parts)
            component.Life |= Life.Doomed;
        foreach (var child in gameObject.Transform.List)
            Doom(child.GameObject);
    }

    private static void Spare(GameObject gameObject)
    {
        gameObject.Doomed = false;
        foreach (var component in gameObject.Parts)
            if ((component.Life & Life.Condemned) == 0)
                component.Life &= ~Life.Doomed;
        foreach (var child in gameObject.Transform.List)
            if (!child.GameObject.Condemned)
                Spare(child.GameObject);
    }

    private static void Kill(GameObject gameObject)
    {
        gameObject.Dead = true;
        Activation.Refresh(gameObject);
        KillTree(gameObject);
        gameObject.Transform.Leave();
    }

    private static void KillTree(GameObject gameObject)
    {
        gameObject.Dead = gameObject.Doomed = true;
        for (int i = 0; i < gameObject.Parts.Count; i++)
            Kill(gameObject.Parts[i]);
        var children = gameObject.Transform.List;
        for (int i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (child.GameObject.Dead)
                continue;
            KillTree(child.GameObject);
            child.LetGoOfParent();
            // Last hooks may take objects out of the tree: then the others have moved up.
            if (i >= children.Count || children[i] != child)
                i = -1;
        }
    }

    private static void Remove(Component component)
    {
        Kill(component);
        component.Owner?.Parts.Remove(component);
    }

    private static void Kill(Component component)
    {
        if ((component.Life & Life.Dead) != 0)
            return;
        component.MarkDead();
        Activation.Refresh(component);
        component.AbandonRoutines();
        if ((component.Life & Life.Created) != 0 && (component.Kind.Hooks & Hooks.Destroy) != 0)
            Game.Current.Guard(component, Component.Die);
    }
}
