namespace Torvik.DevTools.Testing;

/// <summary>Loads the scene again when Q is pressed.</summary>
public sealed class SceneReload : Component
{
    protected override void OnFrame()
    {
        if (InputState.Current.Keys.WasReleased(Key.Q))
            Game.Current.Scenes.Load(Game.Current.Scenes.Active.Name);
    }
}
