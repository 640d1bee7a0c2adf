namespace Torvik.DevTools.Testing;

/// <summary>Shows and hides an object by a key.</summary>
public sealed class GameObjectActivator : Component
{
    public required Key ToggleKey { get; init; }
    public required GameObject Target { get; init; }

    protected override void OnFrame()
    {
        if (InputState.Current.Keys.WasPressed(ToggleKey))
            Target.Active = !Target.Active;
    }
}
