using Torvik.Combat;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// Takes a tenth of the health of somebody whom the shot beside it hits, and sends it to the shooter.
/// </summary>
public sealed class TaxCollector : Component
{
    private EnemyShot _shot = null!;
    private HitTrigger _trigger = null!;

    protected override void OnCreate()
    {
        _shot = Need<EnemyShot>();
        _trigger = Need<HitTrigger>();
        _trigger.HitCompleted += Collect;
    }

    protected override void OnDestroy() => _trigger.HitCompleted -= Collect;

    private void Collect(HitResult hit)
    {
        if (!hit.HitObject.Exists() || !_shot.Shooter.Exists())
            return;

        var place = hit.HitObject.Transform.Position + new Vector3(0, 1.4f, 0);
        var way = _shot.Shooter.Transform.Position + new Vector3(0, 3, 0) - place;
        Pools.Get(TitheEffects.TenthPool, at: place, turn: Angles.Look(way));
        if (_shot.Shooter.Get<TaxPurse>() is { } purse)
            purse.Coins++;
    }
}
