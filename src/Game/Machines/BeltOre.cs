using Torvik.Hero;
using Torvik.Mining;

namespace Torvik.Machines;

/// <summary>
/// A load on a belt. Once the belt has been turned, the load is ore, and leaps into the backpack of a player who meets
/// it, once a visit.
/// </summary>
public sealed class BeltOre : Component
{
    private const int Pieces = 3;
    private const float Reach = 2.4f;
    private const float Size = 2;

    // Before that there is nothing to take.
    public BeltOre() => Enabled = false;

    public required SellableResource Ore { get; init; }

    /// <summary>The model of the load, which is something else at first.</summary>
    public required MeshRenderer Load { get; init; }

    public void Bring()
    {
        Load.Model = Ore.OreMesh;
        Load.Tint = Ore.Color;
        Load.Glow = 1;
        Transform.LocalScale = new(Size);
        Enabled = true;
    }

    protected override void OnFrame()
    {
        if (
            PlayerFacade.Instance is not { Backpack.CanPickupMore: true } player
            || Vectors.FlatDistance(player.Transform.Position, Transform.Position) > Reach
        )
            return;

        for (var i = 0; i < Pieces; i++)
        {
            var piece = Pools.Get<ResourceFlying>(Ore.PoolData, at: Transform.Position);
            piece.Initialize(Ore, Ore.Color);
            piece.SendOff(player.Backpack);
        }
        Load.Enabled = Enabled = false;
    }
}
