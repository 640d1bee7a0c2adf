namespace Engine;

/// <summary>The ear: sounds in space are heard from here. The one enabled last counts.</summary>
[Order(-100)]
public sealed class AudioListener : Component
{
    /// <summary>
    /// The object whose left and right count; null is the listener's own. For a player who is seen from above it is the
    /// camera: otherwise the whole world would spin in the headphones whenever he turns.
    /// </summary>
    public GameObject? Facing { get; set; }

    internal Quaternion Rotation => (Facing.Exists() ? Facing : GameObject).Transform.Rotation;

    protected override void OnEnable() => Game.Current.Audio.Listeners.Add(this);

    protected override void OnDisable() => Game.Current.Audio.Listeners.Remove(this);
}
