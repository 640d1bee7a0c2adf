namespace Torvik.Combat;

public static class HitBoxExtensions
{
    /// <summary>Arms a box of an ability that strikes enemies and rocks alike, each with its own hit.</summary>
    /// <param name="time">Seconds for which it hits.</param>
    public static void Activate(
        this IHitBox hitBox,
        HitInfo attackHitInfo,
        HitInfo miningHitInfo,
        float time,
        bool canHitMultipleTimesOneObject = false
    )
    {
        var info = hitBox switch
        {
            MineableHitTrigger => miningHitInfo,
            HitTrigger => attackHitInfo,
            _ => throw new ArgumentException("HitBox is not of type MineableHitTrigger or HitTrigger", nameof(hitBox)),
        };
        hitBox.Activate(info, time, canHitMultipleTimesOneObject);
    }
}
