namespace Torvik.Conditions;

/// <summary>A switch of the remote configuration.</summary>
public sealed class RemoteConfigCondition : Condition
{
    private bool _isWaiting;

    public BoolRemoteValue RemoteConfig { get; set; } = new("");

    /// <summary>What the switch has to be.</summary>
    public bool ValueForCondition { get; set; } = true;

    public override event Action ValueChanged
    {
        add
        {
            base.ValueChanged += value;
            AwaitTexts();
        }
        remove => base.ValueChanged -= value;
    }

    public override bool IsMet => RemoteConfig.Value == ValueForCondition;

    private void AwaitTexts()
    {
        if (_isWaiting || Velmora.RemoteConfig.IsReady)
            return;

        _isWaiting = true;
        // The switch has to hear of them first.
        _ = RemoteConfig.Value;
        Velmora.RemoteConfig.RemoteConfigReady += Arrive;
    }

    private void Arrive()
    {
        _isWaiting = false;
        Velmora.RemoteConfig.RemoteConfigReady -= Arrive;
        OnChanged();
    }
}
