using Torvik.Collectables;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Mining;

namespace Torvik.Enemies.Zones.Rewards;

/// <summary>Leaves a chest. Whoever goes without it finds it at the next visit.</summary>
public sealed class CombatZoneChestReward : CombatZoneReward, IZonePrize
{
    private const float SecondsToOpen = 4;

    /// <summary>World units.</summary>
    private const float RoomOfPlayer = 2.8f;

    /// <summary>Degrees from the south, whence the player looks, to where else it may come down.</summary>
    private static readonly float[] Ways = [0, 45, -45, 90, -90, 180];

    /// <summary>To the south, whence the player looks.</summary>
    private static readonly Quaternion Front = Angles.ToRotation(new(0, 180, 0));

    private BoolSaveContextProperty _isTaken = null!;
    private GameObject? _chest;

    /// <summary>An object with an <see cref="ArenaChestEffectPlayer"/>, and a <see cref="GenericCollectable"/> in it.</summary>
    public required Template ChestPrefab { get; init; }

    /// <summary>From the middle of the zone to the chest.</summary>
    public Vector3 Aside { get; set; }

    /// <summary>For whoever has just won it: it does not wait until he comes.</summary>
    public bool OpensByItself { get; init; }

    /// <summary>With the place, when it has just been won and come down.</summary>
    public Signal<Vector3> OnPlaced { get; } = [];

    public bool IsWaiting => CombatZone.IsCompleted && !_isTaken.Value;

    /// <summary>Whoever is where it would come down has it before him instead of on him.</summary>
    /// <param name="room">World units that he takes up.</param>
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
        // Otherwise it would come down through the picture of whoever takes the rune.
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
