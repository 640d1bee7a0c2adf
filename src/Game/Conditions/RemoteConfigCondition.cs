namespace Torvik.Conditions;

/// <summary>A switch of the remote configuration.</summary>
public sealed class RemoteConfigCondition : Condition
{
    public BoolRemoteValue RemoteConfig { get; set; } = new("");

    /// <summary>The value that the switch has to have.</summary>
    public bool ValueForCondition { get; set; } = true;

    public override bool IsMet => RemoteConfig.Value == ValueForCondition;

    protected override void OnLoad()
    {
        base.OnLoad();
        // The switch listens only after it was read once, and has to hear of new values before the condition is asked.
        _ = RemoteConfig.Value;
        Velmora.RemoteConfig.RemoteConfigReady += OnChanged;
    }

    protected override void OnUnload()
    {
        base.OnUnload();
        Velmora.RemoteConfig.RemoteConfigReady -= OnChanged;
    }
}
