namespace Torvik.Conditions;

/// <summary>A switch of the remote configuration.</summary>
public sealed class RemoteConfigCondition : Condition
{
    public BoolRemoteValue RemoteConfig { get; set; } = new("");

    /// <summary>What the switch has to be.</summary>
    public bool ValueForCondition { get; set; } = true;

    public override bool IsMet => RemoteConfig.Value == ValueForCondition;

    protected override void OnLoad()
    {
        base.OnLoad();
        // The switch listens from its first reading on, and has to hear of new values before anybody asks for it.
        _ = RemoteConfig.Value;
        Velmora.RemoteConfig.RemoteConfigReady += OnChanged;
    }

    protected override void OnUnload()
    {
        base.OnUnload();
        Velmora.RemoteConfig.RemoteConfigReady -= OnChanged;
    }
}
