using Torvik.Collectables;
using Torvik.Enemies;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones.Rewards;

namespace Torvik.Content.Enemies;

/// <summary>
/// The staff that is on duty at night. Since the rent has doubled they also work by day, one on each floor, and drop a
/// nest egg.
/// </summary>
[Content]
public static class NightStaff
{
    public static PoolData SergeantPool => Assets.Asset<PoolData>(static pool => pool.Reference = SergeantByDay);
    public static PoolData ChemistPool => Assets.Asset<PoolData>(static pool => pool.Reference = ChemistByDay);

    public static GameObject SergeantByDay() => WithEgg(SergeantBolts.SergeantBoltBody());

    public static GameObject ChemistByDay() => WithEgg(NightChemists.NightChemistBody());

    public static EnemyTemplate SergeantOnFloor(int floor) =>
        StaffNumbers.MakeElite("sergeant_by_day", SergeantPool, floor);

    public static EnemyTemplate ChemistOnFloor(int floor) =>
        StaffNumbers.MakeElite("chemist_by_day", ChemistPool, floor);

    /// <param name="floor">The number of the floor, from 0.</param>
    internal static SpawnSet OnFloor(int floor) =>
        new(floor % 2 == 0 ? SergeantOnFloor(floor) : ChemistOnFloor(floor), 1) { IsForHardMode = true };

    private static GameObject WithEgg(GameObject who)
    {
        who.Add(new BonusCaveEggDropper { CollectableAsset = CampEggs.Pool });
        who.Add(new DropOnDead());
        return who;
    }
}
