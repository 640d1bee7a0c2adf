namespace Torvik.Combat;

public static class HitBoxExtensions
{
    /// <summary>
    /// Arms a hit box of an ability that strikes both enemies and rocks. Each kind of box gets its own hit.
    /// </summary>
    /// <param name="time">Seconds for which the box hits.</param>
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
