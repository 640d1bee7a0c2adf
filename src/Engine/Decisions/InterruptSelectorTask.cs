namespace Engine;

/// <summary>
/// Tries its children in order. In each frame it tries everything before the running child again, not only conditions.
/// The first that no longer fails takes the running one's place.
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
