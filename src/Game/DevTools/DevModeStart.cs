using Velmora.DevMode;

namespace Torvik.DevTools;

/// <summary>Makes the developer mode available in every scene.</summary>
public sealed class DevModeStart : StartHook
{
    public override void AfterFirstScene()
    {
        var scenes = Game.Current.Scenes;
        scenes.Keep(scenes.Active.Add(new GameObject("DevModeManager") { new DevModeManager() }));
    }
}
