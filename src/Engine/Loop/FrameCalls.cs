namespace Engine;

/// <summary>
/// The components that are called in every frame or physics step, and those that have not started yet.
/// </summary>
internal sealed class FrameCalls
{
    private readonly CallList _frame = new(Component.Phase.Frame, static component => ref component.FrameSlot);
    private readonly CallList _late = new(Component.Phase.Late, static component => ref component.LateSlot);
    private readonly CallList _step = new(Component.Phase.Step, static component => ref component.StepSlot);
    private readonly CallList _networkTick = new(
        Component.Phase.NetworkTick,
        static component => ref component.NetworkTickSlot
    );
    private List<Component> _starts = [];
    private List<Component> _startsNow = [];

    public void Add(Component component)
    {
        var hooks = component.Kind.Hooks;
        if ((hooks & Hooks.Frame) != 0)
            _frame.Add(component);
        if ((hooks & Hooks.Late) != 0)
            _late.Add(component);
        if ((hooks & Hooks.Step) != 0)
            _step.Add(component);
        if ((hooks & Hooks.NetworkTick) != 0)
            _networkTick.Add(component);
        if ((hooks & Hooks.Start) != 0 && (component.Life & (Life.Started | Life.StartQueued)) == 0)
        {
            component.Life |= Life.StartQueued;
            _starts.Add(component);
        }
    }

    public void Remove(Component component)
    {
        _frame.Remove(component);
        _late.Remove(component);
        _step.Remove(component);
        _networkTick.Remove(component);
    }

    /// <summary>
    /// Starts what is new, so that nothing is called before its start; then makes the calls of the phase.
    /// </summary>
    public void Run(Game game, Component.Phase phase)
    {
        while (_starts.Count > 0)
            Start(game);
        var list = phase switch
        {
            Component.Phase.Frame => _frame,
            Component.Phase.Late => _late,
            Component.Phase.NetworkTick => _networkTick,
            _ => _step,
        };
        list.Run(game);
    }

    private void Start(Game game)
    {
        (_starts, _startsNow) = (_startsNow, _starts);
        foreach (var component in _startsNow)
        {
            component.Life &= ~Life.StartQueued;

            // A component that was disabled meanwhile is queued again when it is enabled.
            if ((component.Life & Life.Enabled) == 0 || (component.Life & (Life.Started | Life.Dead)) != 0)
                continue;
            component.Life |= Life.Started;
            game.Guard(component, Component.Start);
        }
        _startsNow.Clear();
    }
}
