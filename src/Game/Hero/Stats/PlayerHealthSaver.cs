/*
 * Keeps the player's share of health in the saved data. Each change of health starts a countdown
 * of real seconds anew, and the value is written when that runs out, so a quick series of hits
 * costs a single write. Quitting and destruction write at once.
 */
using Torvik.Combat;

namespace Torvik.Hero.Stats;

/// <summary>Saves the part of health with which the player leaves the game.</summary>
public sealed class PlayerHealthSaver : Component
{
    private const float SecondsToSave = 5;
    private const float LeastPercent = .01f;
    private const float PercentAfterDeath = .25f;

    private IDataProperty<float> _percent = null!;
    private IHealth _health = null!;
    private float _timeToSave;

    public float SavedPercent => _percent.Value;

    public void Save() => _percent.Value = _health.Percent;

    public void TriggerSave()
    {
        _timeToSave = SecondsToSave;
        Enabled = true;
    }

    protected override void OnCreate()
    {
        _health = Need<IHealth>();
        _percent = DataSaveManager.Instance.GetProperty("player_health_percent", 1f);
        // Whoever left dead has 0 stored. Anything up to .01 becomes .25 here, so SavedPercent
        // doesn't pass that on.
        if (_percent.Value <= LeastPercent)
            _percent.Value = PercentAfterDeath;
        _health.ValueChanged += TriggerSave;
        Enabled = false;
    }

    protected override void OnFrame()
    {
        _timeToSave -= Time.RealDelta;
        if (_timeToSave > 0)
            return;
        Save();
        Enabled = false;
    }

    protected override void OnQuit() => Save();

    protected override void OnDestroy()
    {
        _health.ValueChanged -= TriggerSave;
        Save();
    }
}
