using Torvik.Collectables;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Mining;

namespace Torvik.Enemies.Zones.Rewards;

/// <summary>Leaves a chest. A player who goes without it finds it at his next visit.</summary>
public sealed class CombatZoneChestReward : CombatZoneReward, IZonePrize
{
    private const float SecondsToOpen = 4;

    /// <summary>The distance that the chest keeps from the player, in world units.</summary>
    private const float RoomOfPlayer = 2.8f;

    /// <summary>
    /// The directions from the player in which the chest may come down instead, in degrees from the south, where the
    /// camera is.
    /// </summary>
    private static readonly float[] Ways = [0, 45, -45, 90, -90, 180];

    /// <summary>The chest faces south, where the camera is.</summary>
    private static readonly Quaternion Front = Angles.ToRotation(new(0, 180, 0));

    private BoolSaveContextProperty _isTaken = null!;
    private GameObject? _chest;

    /// <summary>
    /// An object with an <see cref="ArenaChestEffectPlayer"/>, and a <see cref="GenericCollectable"/> in it.
    /// </summary>
    public required Template ChestPrefab { get; init; }

    /// <summary>The offset of the chest from the middle of the zone.</summary>
    public Vector3 Aside { get; set; }

    /// <summary>
    /// True if it opens by itself for the player who has just won it, instead of waiting until he comes.
    /// </summary>
    public bool OpensByItself { get; init; }

    /// <summary>Raised with the place of the chest, when it has just been won and has come down.</summary>
    public Signal<Vector3> OnPlaced { get; } = [];

    public bool IsWaiting => CombatZone.IsCompleted && !_isTaken.Value;

    /// <summary>Moves the chest if it would come down on somebody. Then it comes down in front of him.</summary>
    /// <param name="room">World units that he needs for himself.</param>
    public void LeaveRoom(Vector3 place, float room)
    {
        if (Vectors.FlatDistance(Transform.Position + Aside, place) >= room)
            return;

        foreach (var way in Ways)
            if (
                Game.Current.Navigation.Sample(
                    place + Vector3.Transform(new(0, 0, -room), Angles.ToRotation(new(0, way, 0))),
                    1,
                    out var ground
                )
            )
            {
                Aside = ground - Transform.Position;
                return;
            }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        CombatZone.Prizes.Add(this);
        _isTaken = new BoolSaveContextProperty(this, CaveKeys.Of(this, "combat_zone_chest"));
    }

    protected override void OnStart()
    {
        if (CombatZone.IsCompleted && !_isTaken.Value)
            Place();
    }

    protected override void SpawnReward()
    {
        _isTaken.Settle(false);
        Run(Present());
    }

    private IEnumerator<Wait> Present()
    {
        yield return Wait.Seconds(CombatZone.SecondsToPrize);
        // Earlier, it would come down through the picture of the player who takes the rune.
        yield return Wait.Until(() =>
            !CombatZone.Prizes.Exists(prize => prize.IsComing || !ReferenceEquals(prize, this) && prize.IsWaiting)
        );
        if (PlayerFacade.Instance is { } player)
            LeaveRoom(player.Transform.Position, RoomOfPlayer);
        Place();
        var effects = _chest!.Need<ArenaChestEffectPlayer>();
        effects.OnLanded.Add(() => OnPlaced.Raise(effects.Transform.Position));
        effects.Fall();
        if (!OpensByItself)
            yield break;

        var content = _chest.GetInChildren<GenericCollectable>(inactive: true);
        yield return Wait.Seconds(SecondsToOpen);
        yield return Wait.Until(static () => !Attention.IsOn(Sight.Film | Sight.Talk | Sight.Screen));
        content.OrNull()?.OnCollected(delay: 0);
    }

    private void Place()
    {
        _chest.OrNull()?.Destroy();
        _chest = ChestPrefab.Spawn(GameObject, Transform.Position + Aside);
        _chest.Transform.Rotation = Front;
        _chest.GetInChildren<GenericCollectable>(inactive: true)!.Collected += Take;
    }

    private void Take(ICollectable collectable)
    {
        collectable.Collected -= Take;
        _isTaken.Settle(true);
    }
}
