namespace Engine;

/// <summary>The ear: sounds in space are heard from here. The one enabled last counts.</summary>
[Order(-100)]
public sealed class AudioListener : Component
{
    protected override void OnEnable() => Game.Current.Audio.Listeners.Add(this);

    protected override void OnDisable() => Game.Current.Audio.Listeners.Remove(this);
}
