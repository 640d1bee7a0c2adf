using System.Runtime.CompilerServices;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>What temps can do, and what they ask for a night.</summary>
[Content]
public static class TempWages
{
    private const string Trowel = "trowel_temp";
    private const string Rake = "rake_temp";
    private const string Pot = "pot_temp";

    /// <summary>Temps who come by themselves get better as the evening goes on.</summary>
    public static NetworkEnemyTemplateSO FirstTemp => Temp(TempStaff.TrowelPool, health: 80, damage: 8, coins: 4);
    public static NetworkEnemyTemplateSO SecondTemp => Temp(TempStaff.RakePool, health: 160, damage: 12, coins: 6);
    public static NetworkEnemyTemplateSO ThirdTemp => Temp(TempStaff.PotPool, health: 320, damage: 18, coins: 9);

    /// <summary>
    /// Hired temps pay the neighbour well when they fall. So a temp with a trowel, sent alone, is a present, and a
    /// player who saves for the best gets more for his money.
    /// </summary>
    public static NetworkEnemyTemplateSO HiredTrowel => Temp(TempStaff.TrowelPool, health: 80, damage: 8, coins: 36);
    public static NetworkEnemyTemplateSO HiredRake => Temp(TempStaff.RakePool, health: 180, damage: 13, coins: 34);
    public static NetworkEnemyTemplateSO HiredPot => Temp(TempStaff.PotPool, health: 550, damage: 30, coins: 20);

    /// <summary>They guard washing, and nobody has ever told them to stop.</summary>
    public static NetworkEnemyTemplateSO FirstGuard => Temp(TempStaff.GuardPool, health: 300, damage: 12, coins: 30);
    public static NetworkEnemyTemplateSO SecondGuard => Temp(TempStaff.GuardPool, health: 500, damage: 16, coins: 40);
    public static NetworkEnemyTemplateSO ThirdGuard => Temp(TempStaff.GuardPool, health: 800, damage: 20, coins: 50);
    public static NetworkEnemyTemplateSO FourthGuard => Temp(TempStaff.GuardPool, health: 1200, damage: 24, coins: 60);

    public static MinionSpawnItemsCollection Agency =>
        Assets.Asset<MinionSpawnItemsCollection>(static agency => agency.Items = [TrowelOffer, RakeOffer, PotOffer]);

    public static MinionSpawnItem TrowelOffer => Offer(Trowel, "trowel", 70, HiredTrowel);
    public static MinionSpawnItem RakeOffer => Offer(Rake, "rake", 110, HiredRake);
    public static MinionSpawnItem PotOffer => Offer(Pot, "flower_pot", 180, HiredPot);

    private static NetworkEnemyTemplateSO Temp(
        PoolData body,
        int health,
        int damage,
        int coins,
        [CallerMemberName] string name = ""
    ) =>
        Assets.Asset<NetworkEnemyTemplateSO>(
            temp =>
            {
                temp.EnemyPrefab = body;
                temp.Stats = new()
                {
                    Health = health,
                    Damage = damage,
                    HitReduction = 0,
                    AttackSpeed = 1,
                    AttackRange = 0,
                    CurrencyDrop = coins,
                };
            },
            name
        );

    private static MinionSpawnItem Offer(
        string id,
        string icon,
        int price,
        NetworkEnemyTemplateSO temp,
        [CallerMemberName] string name = ""
    ) =>
        Assets.Asset<MinionSpawnItem>(
            offer =>
            {
                (offer.Id, offer.Icon, offer.Price, offer.Template) = (id, Kits.Icons.Get(icon), price, temp);
            },
            name
        );
}
