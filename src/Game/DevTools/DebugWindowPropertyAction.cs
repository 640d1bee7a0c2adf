namespace Torvik.DevTools;

/// <summary>The row of a function without a parameter.</summary>
public sealed class DebugWindowPropertyAction : DebugWindowProperty
{
    public required Button Button { get; init; }

    protected override void OnCreate() => Button.Clicked.Add(() => Change(null));
}
