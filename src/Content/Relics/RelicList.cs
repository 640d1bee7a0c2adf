/*
 * Describes six relics as assets and tells on which floors their parts turn up. Each relic
 * property calls Whole with its parts, and Part pairs a shape from RelicModels with its place in
 * the finished relic. InRock and Buried name those properties directly and do not read All, so a
 * new relic has to be entered in OfGame and in the floor tables. A floor that Buried does not list
 * gives an empty list.
 */
using System.Runtime.CompilerServices;
using Torvik.Relics;

namespace Torvik.Content.Relics;

/// <summary>
/// The things that the village has lost over the centuries, and the floors on which their parts turn up.
/// </summary>
[Content]
public static class RelicList
{
    private static readonly PerGame<FullRelicTemplate[]> OfGame = new(static () =>
        [GrandmothersTeapot, BrassHen, FirstKey, FoundersLeftBoot, UnpaidBill, FiveOClockClock]
    );

    /// <summary>
    /// Heights are measured from the foot of the relic: the body reaches .24 below its middle, so
    /// it stands at y = .24. Its rim then lies at .24 + .22 = .46, just where the lid begins (.52 -
    /// .06).
    /// </summary>
    public static FullRelicTemplate GrandmothersTeapot =>
        Whole(
            "grandmothers_teapot",
            [
                Part("teapot_body", RelicModels.TeapotBody, 0, .24f),
                Part("teapot_lid", RelicModels.TeapotLid, 0, .52f),
                Part("teapot_spout", RelicModels.TeapotSpout, .36f, .28f),
                Part("teapot_handle", RelicModels.TeapotHandle, -.34f, .27f),
            ]
        );

    /// <summary>
    /// The hen looks along +z: her head is in front, her tail behind.
    /// </summary>
    public static FullRelicTemplate BrassHen =>
        Whole(
            "brass_hen",
            [
                Part("hen_nest", RelicModels.HenNest, 0, .08f),
                Part("hen_body", RelicModels.HenBody, 0, .3f),
                Part("hen_tail", RelicModels.HenTail, 0, .44f, -.24f),
                Part("hen_head", RelicModels.HenHead, 0, .54f, .17f),
            ]
        );

    /// <summary>
    /// Pieces overlap along the key, so that no gap shows: the shaft ends at .34 + .16 = .5, inside
    /// the collar, which begins at .55 - .07 = .48.
    /// </summary>
    public static FullRelicTemplate FirstKey =>
        Whole(
            "first_key",
            [
                Part("key_tip", RelicModels.KeyTip, .12f, .12f),
                Part("key_tooth", RelicModels.KeyTooth, .12f, .26f),
                Part("key_shaft", RelicModels.KeyShaft, 0, .34f),
                Part("key_collar", RelicModels.KeyCollar, 0, .55f),
                Part("key_ring", RelicModels.KeyRing, 0, .81f),
            ]
        );

    public static FullRelicTemplate FoundersLeftBoot =>
        Whole(
            "founders_left_boot",
            [
                Part("boot_sole", RelicModels.BootSole, 0, .09f),
                Part("boot_foot", RelicModels.BootFoot, 0, .22f, .06f),
                Part("boot_shaft", RelicModels.BootShaft, 0, .5f, -.12f),
            ]
        );

    /// <summary>
    /// Numbers run from 0 to 4. RelicModels.BillStrip puts the seal on number 4, so this count and
    /// that case must change together.
    /// </summary>
    public static FullRelicTemplate UnpaidBill => Whole("unpaid_bill", [.. Enumerable.Range(0, 5).Select(BillStrip)]);

    /// <summary>
    /// InRock never returns this relic; Buried lists it for floors 6 to 10. Dial and bird have a z
    /// above .1, where the front of the case is, or they would sink into it.
    /// </summary>
    public static FullRelicTemplate FiveOClockClock =>
        Whole(
            "five_o_clock_clock",
            [
                Part("clock_case", RelicModels.ClockCase, 0, .56f),
                Part("clock_pendulum", RelicModels.ClockPendulum, .06f, .2f),
                Part("clock_roof", RelicModels.ClockRoof, 0, .82f),
                Part("clock_weight", RelicModels.ClockWeight, -.1f, .2f),
                Part("clock_dial", RelicModels.ClockDial, 0, .53f, .12f),
                Part("clock_bird", RelicModels.ClockBird, 0, .73f, .17f),
            ]
        );

    public static IReadOnlyList<FullRelicTemplate> All => OfGame.Value;

    /// <summary>The relic whose part the rock that gives in to patience holds on a floor, counted from 0.</summary>
    public static FullRelicTemplate InRock(int floor) =>
        floor switch
        {
            < 3 => GrandmothersTeapot,
            < 5 => BrassHen,
            < 7 => FirstKey,
            < 9 => FoundersLeftBoot,
            _ => UnpaidBill,
        };

    /// <summary>The relics whose parts lie under common rocks there.</summary>
    public static IReadOnlyList<FullRelicTemplate> Buried(int floor) =>
        floor switch
        {
            2 => [GrandmothersTeapot],
            3 => [BrassHen],
            4 => [BrassHen, FirstKey],
            5 => [FirstKey],
            6 => [FirstKey, FiveOClockClock],
            7 => [FoundersLeftBoot, FiveOClockClock, FiveOClockClock],
            8 => [UnpaidBill, FiveOClockClock],
            9 or 10 => [UnpaidBill, UnpaidBill, FiveOClockClock],
            _ => [],
        };

    /// <summary>
    /// The asset takes the name of the calling property, so renaming a property renames its asset,
    /// while the id stays.
    /// </summary>
    private static FullRelicTemplate Whole(string id, RelicPartTemplate[] parts, [CallerMemberName] string name = "") =>
        Assets.Asset<FullRelicTemplate>(relic => (relic.Id, relic.FullTrophy) = (id, parts), name);

    /// <summary>
    /// Strips hang .145 apart but are .15 tall, so neighbours overlap slightly: number 0 lies at
    /// .76, number 4 at .76 - .58 = .18.
    /// </summary>
    private static RelicPartTemplate BillStrip(int number) =>
        Part($"bill_strip_{number + 1}", () => RelicModels.BillStrip(number), 0, .76f - number * .145f);

    /// <param name="name">The name under which it is saved.</param>
    /// <param name="shape">Makes its shape round its middle, in metres.</param>
    private static RelicPartTemplate Part(string name, Func<Geometry> shape, float x, float y, float z = 0) =>
        Assets.Asset<RelicPartTemplate>(
            part =>
            {
                // Parts shine a little, and more while they are shown to the player who has found them.
                part.Model = Modeller.Make(() => shape().Glow(.3f), Shading.Part, name);
                part.Place = WorldScale.ToObject(new(x, y, z));
            },
            name
        );
}
