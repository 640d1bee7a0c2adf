namespace Engine;

/// <summary>
/// Tries its children in order and, in each frame, everything before the running one again, not only conditions: the first that no
/// longer fails takes its place.
/// </summary>
public sealed class InterruptSelectorTask : CompositeTask
{
    protected override TaskResult OnUpdate()
    {
        for (var i = 0; i < Children.Count; i++)
        {
            var result = Children[i].Update();
            if (result == TaskResult.Failure)
                continue;

            for (var later = i + 1; later < Children.Count; later++)
                Children[later].Interrupt();
            return result;
        }
        return TaskResult.Failure;
    }

    protected override void OnEnd() => InterruptChildren();
}
