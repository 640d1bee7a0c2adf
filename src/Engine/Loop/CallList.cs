namespace Engine;

/// <summary>
/// The components that one phase calls, by the order of their classes, then as they were enabled. Components may come
/// and go while it runs: those that come are first called the next time.
/// </summary>
internal sealed class CallList(Component.Phase phase, CallList.SlotOf slotOf)
{
    private readonly SortedList<int, Group> _groups = [];

    /// <summary>Where a component remembers its place in this list; below 0 when it is not in it.</summary>
    internal delegate ref int SlotOf(Component component);

    public void Add(Component component)
    {
        if (!_groups.TryGetValue(component.Kind.Order, out var group))
            _groups.Add(component.Kind.Order, group = new Group());
        if (group.Count == group.Items.Length)
            Array.Resize(ref group.Items, group.Count * 2);
        slotOf(component) = group.Count;
        group.Items[group.Count++] = component;
    }

    public void Remove(Component component)
    {
        ref int slot = ref slotOf(component);
        if (slot < 0)
            return;
        var group = _groups[component.Kind.Order];
        group.Items[slot] = null;
        if (slot < group.Called.Length)
            group.Called[slot] = null;
        group.Holes++;
        slot = -1;
    }

    public void Run(Game game)
    {
        for (int i = 0; i < _groups.Count; i++)
            Prepare(_groups.Values[i]);

        // A call may add a group for a new order: the one at this place is then called, or called again with limit 0.
        for (int i = 0; i < _groups.Count; i++)
            Run(game, _groups.Values[i]);
    }

    private void Run(Game game, Group group)
    {
        int limit = group.Limit;
        group.Limit = 0;
        group.Called = group.Items;
        for (int index = 0; index < limit; index++)
            try
            {
                Component.CallAll(phase, group.Called, ref index, limit);
            }
            catch (Exception error)
            {
                game.Report(error, group.Items[index]);
            }
    }

    private void Prepare(Group group)
    {
        if (group.Holes > 32 && group.Holes > group.Count / 4)
            Close(group);
        group.Limit = group.Count;
    }

    private void Close(Group group)
    {
        int count = 0;
        for (int i = 0; i < group.Count; i++)
            if (group.Items[i] is { } component)
            {
                group.Items[count] = component;
                slotOf(component) = count++;
            }
        Array.Clear(group.Items, count, group.Count - count);
        group.Count = count;
        group.Holes = 0;
    }

    private sealed class Group
    {
        public Component?[] Items = new Component?[16];

        /// <summary>
        /// The array that the running calls walk along. Items that come meanwhile may need a longer one.
        /// </summary>
        public Component?[] Called = [];
        public int Count;
        public int Holes;

        /// <summary>How many components are called this time.</summary>
        public int Limit;
    }
}
