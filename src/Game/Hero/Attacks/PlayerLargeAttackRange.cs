using Torvik.Combat;

namespace Torvik.Hero.Attacks;

/// <summary>The rocks round the player that one swing can shake. It needs a large enough detector beside it.</summary>
public sealed class PlayerLargeAttackRange : Component
{
    private TriggerDetector _detector = null!;

    public void GetAllColliders(List<IMineable> into)
    {
        var detected = _detector.AllDetected;
        for (var i = 0; i < detected.Count; i++)
            if (detected[i] is IMineable rock)
                into.Add(rock);
    }

    protected override void OnCreate() => _detector = Need<TriggerDetector>();
}
