using Oskel;

namespace Torvik.Combat;

/// <summary>Plays a sound at each hit of a hit box, one of several at a time.</summary>
public sealed class HitTriggerSoundEffects : Component
{
    private HitTrigger? _hitTrigger;

    /// <summary>The hit box; null for the one beside it.</summary>
    public HitTrigger? HitTrigger { get; set; }

    public IReadOnlyList<OskelSoundSourceCompatibilityWrapper> Sounds { get; set; } = [];

    protected override void OnCreate() => _hitTrigger = HitTrigger ?? Need<HitTrigger>();

    protected override void OnEnable() => _hitTrigger!.HitCompleted += OnHitCompleted;

    protected override void OnDisable() => _hitTrigger!.HitCompleted -= OnHitCompleted;

    private void OnHitCompleted(HitResult result)
    {
        if (Sounds.Count > 0)
            Dice.Pick(Sounds).PlaySound(static play => play.Settings.Pitch = Dice.Range(.85f, 1));
    }
}
