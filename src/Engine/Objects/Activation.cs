namespace Engine;

/// <summary>
/// Brings components into the state that the switches above them ask for. First the whole tree is marked, then the
/// hooks are called. Every call looks at the marks again, so hooks may switch anything on and off.
/// </summary>
internal static class Activation
{
    /// <summary>To be called after a switch of the object or its place in the tree has changed.</summary>
    public static void Refresh(GameObject gameObject)
    {
        if (gameObject.ShouldBeActive != gameObject.InHierarchy)
            Switch(!gameObject.InHierarchy, [gameObject]);
    }

    /// <summary>Wakes several trees as one batch: all are created before the first is enabled.</summary>
    public static void Enter(ReadOnlySpan<GameObject> roots) => Switch(true, roots);

    public static void Enter(Component component)
    {
        Create(component);
        Refresh(component);
    }

    /// <summary>Calls the enable or disable hook if the component's state is not the wanted one.</summary>
    public static void Refresh(Component component)
    {
        if ((component.Life & (Life.Created | Life.Waiting)) != Life.Created)
            return;
        bool isWanted = component.Enabled && component.Owner!.InHierarchy && (component.Life & Life.Dead) == 0;
        if (isWanted != component.IsActive)
            Switch(component, isWanted);
    }

    private static void Switch(bool on, ReadOnlySpan<GameObject> roots)
    {
        var game = Game.Current;
        var batch = game.RentBatch();
        foreach (var root in roots)
            Mark(root, on, batch);
        batch.Sort();
        if (on)
            foreach (var component in batch.AsSpan())
                Create(component);
        foreach (var component in batch.AsSpan())
            Refresh(component);
        if (!on)
            foreach (var component in batch.AsSpan())
                if (component.Owner!.Doomed)
                    component.AbandonRoutines();
                else if (!component.Owner.InHierarchy)
                    component.StopRoutines();
        game.ReturnBatch(batch);
    }

    /// <summary>Marks a new tree as active and collects its components, without calling them yet.</summary>
    public static void Mark(GameObject root, ComponentBatch batch) => Mark(root, true, batch);

    private static void Mark(GameObject gameObject, bool on, ComponentBatch batch)
    {
        if (gameObject.ShouldBeActive != on || gameObject.InHierarchy == on)
            return;
        gameObject.InHierarchy = on;
        gameObject.OwnRect?.RequestLayout();
        if (on)
            gameObject.Lives++;
        foreach (var component in gameObject.Parts)
            batch.Add(component);
        foreach (var child in gameObject.Transform.List)
            Mark(child.GameObject, on, batch);
    }

    public static void Create(Component component)
    {
        if ((component.Life & (Life.Created | Life.Dead)) != 0 || !component.Owner!.InHierarchy)
            return;
        component.Life |= Life.Created;
        if ((component.Kind.Hooks & Hooks.Create) != 0)
            Game.Current.Guard(component, Component.Create);
    }

    private static void Switch(Component component, bool on)
    {
        var game = Game.Current;
        if (on)
        {
            component.Life |= Life.Enabled;
            game.Calls.Add(component);
            if ((component.Kind.Hooks & Hooks.Enable) != 0)
                game.Guard(component, Component.Enable);
            return;
        }
        component.Life &= ~Life.Enabled;
        game.Calls.Remove(component);
        if ((component.Kind.Hooks & Hooks.Disable) != 0)
            game.Guard(component, Component.Disable);
    }
}
