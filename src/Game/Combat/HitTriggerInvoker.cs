namespace Torvik.Combat;

/// <summary>Arms the hit box beside it, for things that hurt by being there.</summary>
public sealed class HitTriggerInvoker : Component
{
    public bool HitOnEnable { get; set; } = true;
    public int Damage { get; set; }
    public float ActiveDuration { get; set; }

    public void Hit() => Need<HitTrigger>().Activate(new HitInfo { Amount = Damage }, ActiveDuration);

    protected override void OnEnable()
    {
        if (HitOnEnable)
            Hit();
    }
}
