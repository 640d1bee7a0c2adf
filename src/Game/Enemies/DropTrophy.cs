using Torvik.Hero;
using Torvik.Mining;

namespace Torvik.Enemies;

/// <summary>
/// Gives the trophy that an enemy's template names to the player who beats it. It flies into the backpack like ore, and
/// is sold like it.
/// </summary>
public sealed class DropTrophy : Component
{
    private const float Height = 1.2f;

    private Enemy _enemy = null!;
    private SellableResource? _trophy;

    /// <summary>Sets another trophy than the template names, for one life. Null changes nothing.</summary>
    public void SetTrophy(SellableResource? trophy) => _trophy = trophy ?? _trophy;

    protected override void OnCreate()
    {
        _enemy = Need<Enemy>();
        _enemy.Beaten += Drop;
    }

    protected override void OnDestroy() => _enemy.Beaten -= Drop;

    protected override void OnEnable() => _trophy = null;

    private void Drop(Enemy enemy)
    {
        if ((_trophy ?? enemy.Template?.Trophy) is not { } trophy || PlayerFacade.Instance is not { } player)
            return;

        var place = enemy.Transform.Position + new Vector3(0, Height, 0);
        var piece = Pools.Get<ResourceFlying>(trophy.PoolData, at: place);
        piece.Initialize(trophy, trophy.Color);
        piece.SendOff(player.Backpack);
    }
}
