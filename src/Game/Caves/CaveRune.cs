using Torvik.World;

namespace Torvik.Caves;

/// <summary>Opens a cave to whoever walks into it: the prize at the end of the floor below.</summary>
public sealed class CaveRune : TagTrigger
{
    public required CaveLoadSettings Cave { get; set; }

    public Signal OnTaken { get; } = [];

    protected override void OnEnable()
    {
        base.OnEnable();
        if (Cave.IsUnlocked)
            GameObject.Active = false;
    }

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        if (Cave.IsUnlocked)
            return;

        Cave.Unlock();
        OnTaken.Raise();
        if (BackToTownArrowHintInBonusCave.Instance is not { } hint)
            return;

        hint.TimeToStartHint = 0;
        hint.StartHintShowCounting();
    }
}
