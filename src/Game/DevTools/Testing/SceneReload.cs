namespace Torvik.DevTools.Testing;

/// <summary>Q begins the scene anew.</summary>
public sealed class SceneReload : Component
{
    protected override void OnFrame()
    {
        if (InputState.Current.Keys.WasReleased(Key.Q))
            Game.Current.Scenes.Load(Game.Current.Scenes.Active.Name);
    }
}
