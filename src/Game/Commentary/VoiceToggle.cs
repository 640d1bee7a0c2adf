namespace Torvik.Commentary;

/// <summary>Lets the switch beside it turn the player's remarks on and off.</summary>
public sealed class VoiceToggle : Component
{
    private Toggle _toggle = null!;
    private VoicePlayer? _player;

    private VoicePlayer? Player => _player.OrNull() ?? (_player = Game.Current.Scenes.Find<VoicePlayer>());

    protected override void OnCreate()
    {
        _toggle = Need<Toggle>();
        _toggle.Changed.Add(isOn => Player?.IsOn = isOn);
    }

    protected override void OnEnable() => _toggle.SetSilently(Player is { IsOn: true });
}
