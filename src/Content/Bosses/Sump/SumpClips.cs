/*
 * Holds the animation clips of Uncle Sump and of the visitors on his sofa. Some clips are lists of
 * timed keys, built by chaining K with the helpers Plunge, Swallow, Tremble and AndRest; they end
 * with Corrected(Stand), which lifts the feet out of the floor. The others are computed from a
 * phase by functions such as Wallow, Walk and Suck, which clear the pose before they set joints.
 * Rest and the start of Soak are the same pose, so keyed clips can begin and end there without a
 * jump. The constants time both the keys and the events of other classes.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Bosses;

/// <summary>
/// Uncle Sump in his tub. The hips are the tub; the chest is himself: (lean, back, up), in degrees and metres. The jaw
/// is his moustache. Moments are named for the events that each use adds.
/// </summary>
public static class SumpClips
{
    /// <summary>
    /// Seconds into Slam, not into SlamReady: the tub drops from its reared pose within a tenth of
    /// a second. The three keys of the impact share this constant and move together.
    /// </summary>
    public const float SlamHits = .10f;
    /// <summary>
    /// The head is thrown back to -52 degrees here, and trembles from .62 on. Moving this past .62
    /// would put the key among those of the tremble.
    /// </summary>
    public const float ShoutBegins = .55f;
    /// <summary>
    /// The moment he lands. Plunge sets keys from .24 before to .32 after it, here from 1.46 to
    /// 2.02, so it must stay clear of the crouch at 1.36.
    /// </summary>
    public const float FirstRing = 1.70f;
    /// <summary>
    /// Comes .8 after the first ring. A plunge takes .56 seconds in all, so the leap at 2.26 begins
    /// after the last one has settled at 2.02. Rings closer together than .56 would mix their keys.
    /// </summary>
    public const float SecondRing = 2.50f;
    /// <summary>
    /// Settles at 3.62, which leaves him the time until 4.3 to come back to rest.
    /// </summary>
    public const float ThirdRing = 3.30f;
    /// <summary>
    /// Both Spit and Swallow in SumpAttacks land at this moment. It lies between the swelling at
    /// .46 and the tremble that starts at .68, and has to stay there for the keys to keep their
    /// order.
    /// </summary>
    public const float SpitLetsGo = .62f;
    /// <summary>
    /// Follows the third gulp, whose last key is at 1.68, and comes before the next pose at 2.3. He
    /// swells up here with a squash of .08.
    /// </summary>
    public const float DrinkHeals = 2.0f;
    /// <summary>
    /// The middle of the shaking, between the keys at .54 and .84, when he rises highest and his
    /// arms are flung out. SumpAttacks.Damps uses it as its landing moment.
    /// </summary>
    public const float DropsFly = .70f;
    /// <summary>
    /// The legs splay by 86 degrees while the tub drops by .29. The keys at .62 hold the legs and
    /// the position still until then; without them the tub would begin to sink from the very start.
    /// </summary>
    public const float TubSitsDown = .95f;
    /// <summary>
    /// His chest has sunk by 2.8 metres here. The pack joint goes down later and faster, from 1.2
    /// to 2.6, and the empty tub rocks a little afterwards.
    /// </summary>
    public const float DrainIsEmpty = 2.7f;

    /// <summary>At rest he is always a little in motion.</summary>
    public static readonly Clip Soak = new("Soak", 2.6f, (pose, phase) => Wallow(pose, phase));

    /// <summary>The tub waddles; he slops after it.</summary>
    public static readonly Clip Waddle = new("Waddle", .84f, Walk);

    /// <summary>
    /// Grips the rim and rears up on the tub's hind feet, where he trembles. The clip holds its last pose.
    /// </summary>
    public static readonly Clip SlamReady = Rest(new Clip("SlamReady", 2), 0)
        .K(.26f, E.Out, (J.Hips, 5, 0, 0), (J.Pos, 0, .05f, 0), (J.Chest, 15, 0, -.20f), (J.Head, 6, 0, 0))
        .K(.26f, E.Out, (J.ArmR, 12, 8, 0), (J.ArmL, 12, -8, 0), (J.Jaw, 10, 0, 0), (J.Squash, -.05f, 0, 0))
        .K(.80f, E.Back, (J.Hips, -25, 0, 0), (J.Pos, 0, .27f, -.06f), (J.Chest, -10, .06f, .42f), (J.Head, 2, 0, 0))
        .K(.80f, E.Back, (J.ArmR, 36, 22, 0), (J.ArmL, 36, -22, 0), (J.Jaw, -20, 0, 0), (J.Squash, .05f, 0, 0))
        .K(.80f, E.Out, (J.LegR, -34, 0, 0), (J.LegL, -22, 0, 0), (J.ShinR, 25, 0, 0), (J.ShinL, 25, 0, 0))
        .Tremble(.90f, 2, (J.Hips, -25, 0, 1.4f), (J.Chest, -10, .06f, .42f))
        .Corrected(Stand);

    /// <summary>Begins where <see cref="SlamReady"/> holds: down at once.</summary>
    public static readonly Clip Slam = new Clip("Slam", 1.25f)
        .K(0, E.Lin, (J.Hips, -25, 0, 0), (J.Pos, 0, .27f, -.06f), (J.Chest, -10, .06f, .42f), (J.Head, 2, 0, 0))
        .K(0, E.Lin, (J.ArmR, 36, 22, 0), (J.ArmL, 36, -22, 0), (J.Jaw, -20, 0, 0), (J.Squash, .05f, 0, 0))
        .K(0, E.Lin, (J.LegR, -34, 0, 0), (J.LegL, -22, 0, 0), (J.ShinR, 25, 0, 0), (J.ShinL, 25, 0, 0))
        .K(SlamHits, E.In, (J.Hips, 7, 0, 0), (J.Pos, 0, .03f, .16f), (J.Chest, 17, -.10f, -.20f), (J.Head, 8, 0, 0))
        .K(SlamHits, E.In, (J.ArmR, -30, -30, 0), (J.ArmL, -30, 30, 0), (J.Jaw, 30, 0, 0), (J.Squash, -.12f, 0, 0))
        .K(SlamHits, E.In, (J.LegR, -12, 0, -16), (J.LegL, -12, 0, 16), (J.ShinR, 10, 0, -12), (J.ShinL, 10, 0, 12))
        .K(.27f, E.Out, (J.Hips, 2, 0, 0), (J.Pos, 0, .02f, .16f), (J.Chest, 8, -.06f, .30f), (J.Head, -24, 0, 0))
        .K(.27f, E.Out, (J.Jaw, -40, 0, 0), (J.Squash, .06f, 0, 0))
        .K(.46f, E.IO, (J.Hips, 1, 0, 0), (J.Pos, 0, 0, .16f), (J.Chest, 13, -.04f, -.14f), (J.Head, 5, 0, 0))
        .K(.46f, E.IO, (J.Jaw, 14, 0, 0), (J.Squash, -.04f, 0, 0), (J.ArmR, -8, -12, 0), (J.ArmL, -8, 12, 0))
        .K(.70f, E.IO, (J.Chest, 6, 0, .07f), (J.Squash, .015f, 0, 0), (J.Jaw, -5, 0, 0))
        .AndRest(1.25f)
        .Corrected(Stand);

    /// <summary>Shouts so that the player can see his furniture, then throws himself about: three rings.</summary>
    public static readonly Clip MakeWaves = Rest(new Clip("MakeWaves", 4.3f), 0)
        .K(.34f, E.Out, (J.Chest, 14, 0, -.24f), (J.Head, 10, 0, 0), (J.Squash, -.05f, 0, 0), (J.Jaw, 20, 0, 0))
        .K(.34f, E.Out, (J.ArmR, 8, 10, 0), (J.ArmL, 8, -10, 0))
        .K(
            ShoutBegins,
            E.Back,
            (J.Chest, -10, 0, .20f),
            (J.Head, -52, 0, 0),
            (J.Squash, .05f, 0, 0),
            (J.Jaw, -34, 0, 0)
        )
        .K(ShoutBegins, E.Back, (J.ArmR, -70, -50, 0), (J.ArmL, -70, 50, 0), (J.Hips, -3, 0, 0))
        .Tremble(.62f, 1.20f, (J.Head, -50, 0, 3), (J.Chest, -10, 0, .22f))
        .K(
            1.36f,
            E.IO,
            (J.Chest, 8, 0, -.26f),
            (J.Head, 6, 0, 0),
            (J.Squash, -.05f, 0, 0),
            (J.Jaw, 0, 0, 0),
            (J.Hips, 0, 0, 0)
        )
        .K(1.36f, E.IO, (J.ArmR, -60, -36, 0), (J.ArmL, -60, 36, 0))
        .K(1.36f, E.Lin, (J.Pos, 0, 0, 0), (J.LegR, 0, 0, 0), (J.LegL, 0, 0, 0), (J.ShinR, 0, 0, 0), (J.ShinL, 0, 0, 0))
        .Plunge(FirstRing)
        .Plunge(SecondRing)
        .Plunge(ThirdRing)
        .AndRest(4.3f)
        .Corrected(Stand);

    /// <summary>Breathes out, leans back, opens up. What follows is <see cref="Inhale"/>.</summary>
    public static readonly Clip InhaleBegins = Rest(new Clip("InhaleBegins", .9f), 0)
        .K(.36f, E.Out, (J.Chest, 15, -.06f, -.04f), (J.Head, 5, 0, 0), (J.Jaw, -30, 0, 0), (J.Squash, -.06f, 0, 0))
        .K(.36f, E.Out, (J.ArmR, 6, 14, 0), (J.ArmL, 6, -14, 0))
        .K(.9f, E.Back, (J.Chest, -4, .06f, .12f), (J.Head, -56, 0, 0), (J.Jaw, 38, 0, 0), (J.Squash, .03f, 0, 0))
        .K(.9f, E.Back, (J.ArmR, -34, -40, 0), (J.ArmL, -34, 40, 0), (J.Hips, 5, 0, 0))
        .Corrected(Stand);

    /// <summary>The moustache shows which way the wind blows.</summary>
    public static readonly Clip Inhale = new("Inhale", .6f, Suck);

    /// <summary>Shuts up, swells, and out with everything.</summary>
    public static readonly Clip Spit = new Clip("Spit", 1.6f)
        .K(0, E.Lin, (J.Chest, -4, .06f, .12f), (J.Head, -56, 0, 0), (J.Jaw, 38, 0, 0), (J.Squash, .03f, 0, 0))
        .K(0, E.Lin, (J.ArmR, -34, -40, 0), (J.ArmL, -34, 40, 0), (J.Hips, 5, 0, 0), (J.Pos, 0, 0, 0))
        .K(.14f, E.In, (J.Head, 4, 0, 0), (J.Chest, 8, 0, -.10f), (J.Jaw, 0, 0, 0), (J.Squash, -.08f, 0, 0))
        .K(.46f, E.Out, (J.Head, 2, 0, 0), (J.Chest, -24, .22f, .16f), (J.Jaw, 8, 0, 0), (J.Squash, -.11f, 0, 0))
        .K(.46f, E.Out, (J.ArmR, -8, 26, 0), (J.ArmL, -8, -26, 0), (J.Hips, -7, 0, 0), (J.Pos, 0, .02f, -.14f))
        .K(
            SpitLetsGo,
            E.In,
            (J.Head, -44, 0, 0),
            (J.Chest, 15, -.10f, .30f),
            (J.Jaw, -70, 0, 0),
            (J.Squash, .10f, 0, 0)
        )
        .K(SpitLetsGo, E.In, (J.ArmR, 26, -46, 0), (J.ArmL, 26, 46, 0), (J.Hips, 8, 0, 0), (J.Pos, 0, 0, .16f))
        .Tremble(.68f, .92f, (J.Head, -40, 0, 4), (J.Chest, 15, -.10f, .28f))
        .K(1.14f, E.IO, (J.Head, 6, 0, 0), (J.Chest, 8, 0, -.08f), (J.Jaw, 10, 0, 0), (J.Squash, -.03f, 0, 0))
        .K(1.32f, E.IO, (J.Chest, 2, 0, .03f), (J.Jaw, -6, 0, 0), (J.Squash, .01f, 0, 0))
        .AndRest(1.6f)
        .Corrected(Stand);

    /// <summary>Bends to the barrel and drinks it with a straw, which is <c>Sump.Straw</c>.</summary>
    public static readonly Clip Drink = Rest(new Clip("Drink", 2.9f), 0)
        .K(.40f, E.IO, (J.Chest, 17, -.10f, .12f), (J.Head, -6, 0, 0), (J.Jaw, 0, 0, 0), (J.Hips, 4, 0, 0))
        .K(.40f, E.IO, (J.ArmR, -26, 18, 0), (J.ArmL, -6, -10, 0))
        .Swallow(.70f)
        .Swallow(1.10f)
        .Swallow(1.50f)
        .K(DrinkHeals, E.Back, (J.Chest, -10, 0, .28f), (J.Head, 4, 0, 0), (J.Squash, .08f, 0, 0), (J.Hips, 0, 0, 0))
        .K(DrinkHeals, E.Back, (J.ArmR, -50, -40, 0), (J.ArmL, -50, 40, 0))
        .K(2.3f, E.IO, (J.Chest, 6, 0, -.08f), (J.Head, -22, 0, 0), (J.Jaw, -40, 0, 0), (J.Squash, -.03f, 0, 0))
        .K(2.44f, E.Out, (J.Head, 4, 0, 0), (J.Jaw, 12, 0, 0))
        .AndRest(2.9f)
        .Corrected(Stand);

    /// <summary>Shakes himself like a wet dog. Some of the drops wear ties.</summary>
    public static readonly Clip Shake = Rest(new Clip("Shake", 1.5f), 0)
        .K(.30f, E.Out, (J.Chest, 8, 0, -.22f), (J.Head, 8, 0, 0), (J.Squash, -.06f, 0, 0))
        .K(.42f, E.IO, (J.Hips, 0, 0, 6), (J.Head, 0, 26, 10), (J.ArmR, -40, -50, 0), (J.ArmL, -40, 50, 0))
        .K(.42f, E.IO, (J.Chest, 0, 0, .10f), (J.Jaw, 0, 30, 0), (J.Squash, .02f, 0, 0))
        .K(.54f, E.IO, (J.Hips, 0, 0, -7), (J.Head, 0, -30, -12), (J.Jaw, 0, -34, 0), (J.Chest, 0, 0, .20f))
        .K(DropsFly, E.IO, (J.Hips, 0, 0, 7), (J.Head, -10, 30, 12), (J.Jaw, 0, 34, 0), (J.Chest, -4, 0, .30f))
        .K(DropsFly, E.IO, (J.Squash, .08f, 0, 0), (J.ArmR, -60, -64, 0), (J.ArmL, -60, 64, 0))
        .K(.84f, E.IO, (J.Hips, 0, 0, -6), (J.Head, 0, -26, -10), (J.Jaw, 0, -30, 0), (J.Chest, 0, 0, .20f))
        .K(.98f, E.IO, (J.Hips, 0, 0, 3), (J.Head, 0, 14, 5), (J.Jaw, 0, 14, 0), (J.Chest, 4, 0, -.06f))
        .K(.98f, E.IO, (J.Squash, -.03f, 0, 0))
        .AndRest(1.5f)
        .Corrected(Stand);

    /// <summary>
    /// Thrown back within .07 seconds, swung a little too far forward at .24, and at rest again at
    /// .5. The quick first key makes the hit readable; the opposite signs in the second make him
    /// slop.
    /// </summary>
    public static readonly Clip Hurt = Rest(new Clip("Hurt", .5f), 0)
        .K(.07f, E.Out, (J.Chest, -14, .12f, -.12f), (J.Head, -16, 8, 0), (J.Jaw, -24, 0, 0), (J.Squash, -.08f, 0, 0))
        .K(.07f, E.Out, (J.Hips, -4, 0, 2), (J.ArmR, -30, -14, 0), (J.ArmL, -30, 14, 0))
        .K(.24f, E.IO, (J.Chest, 6, -.04f, .08f), (J.Head, 2, 0, 0), (J.Jaw, 10, 0, 0), (J.Squash, .04f, 0, 0))
        .AndRest(.5f)
        .Corrected(Stand);

    /// <summary>He scrubs his back with <c>Sump.Brush</c> and sings, before anybody comes in.</summary>
    public static readonly Clip Scrub = new("Scrub", 1.2f, Sing);

    /// <summary>"Do you mind?" Covers himself, remembers that he is in the right, and says so.</summary>
    public static readonly Clip Startled = new Clip("Startled", 3.2f)
        .K(
            0,
            E.Lin,
            (J.Chest, 2, 0, 0),
            (J.Head, -8, 0, 0),
            (J.ArmR, -96, 26, 0),
            (J.ForeR, -30, 40, 0),
            (J.ArmL, 0, 0, 0)
        )
        .K(.12f, E.Out, (J.Chest, -8, .10f, .30f), (J.Head, -14, 0, 0), (J.Jaw, -50, 0, 0), (J.Squash, .10f, 0, 0))
        .K(.40f, E.Back, (J.Chest, 4, .06f, -.34f), (J.Head, 6, 0, 0), (J.Jaw, 12, 0, 0), (J.Squash, -.04f, 0, 0))
        .K(.40f, E.Back, (J.ArmR, -34, 46, 0), (J.ForeR, -10, 40, 0), (J.ArmL, -34, -46, 0), (J.ForeL, -10, -40, 0))
        .K(.90f, E.IO, (J.Head, 4, -16, 0), (J.Chest, 4, .06f, -.34f))
        .K(1.25f, E.IO, (J.Head, 4, 14, 0), (J.Chest, 4, .06f, -.32f), (J.ArmR, -34, 46, 0), (J.ArmL, -34, -46, 0))
        .K(1.60f, E.IO, (J.Head, 8, 0, 0), (J.Chest, 13, 0, -.16f), (J.Jaw, 0, 0, 0))
        .K(1.60f, E.IO, (J.ArmR, 4, 8, 0), (J.ForeR, 0, 0, 0), (J.ArmL, 4, -8, 0), (J.ForeL, 0, 0, 0))
        .K(1.84f, E.Back, (J.Chest, -10, 0, .26f), (J.Head, -52, 0, 0), (J.Jaw, -40, 0, 0), (J.Squash, .06f, 0, 0))
        .K(1.84f, E.Back, (J.ArmR, -70, -54, 0), (J.ArmL, -70, 54, 0))
        .Tremble(1.9f, 2.6f, (J.Head, -50, 0, 3), (J.Chest, -10, 0, .28f))
        .AndRest(3.2f)
        .Corrected(Stand);

    /// <summary>Somebody has pulled the plug. The tub sits down; what stays is a ring.</summary>
    public static readonly Clip Drain = Rest(new Clip("Drain", 3.4f), 0)
        .K(.18f, E.Out, (J.Chest, -8, .06f, .26f), (J.Head, -20, 0, 0), (J.Jaw, -46, 0, 0), (J.Squash, .07f, 0, 0))
        .K(.18f, E.Out, (J.ArmR, -60, -40, 0), (J.ArmL, -60, 40, 0))
        .K(.62f, E.IO, (J.Chest, 9, 0, -.10f), (J.Head, 8, -14, 0), (J.Jaw, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(.62f, E.IO, (J.ArmR, -10, 20, 0), (J.ArmL, -10, -20, 0))
        .K(.62f, E.Lin, (J.Pos, 0, 0, 0), (J.LegR, 0, 0, 0), (J.LegL, 0, 0, 0), (J.ShinR, 0, 0, 0), (J.ShinL, 0, 0, 0))
        .K(TubSitsDown, E.In, (J.Pos, 0, -.29f, 0), (J.LegR, 0, 0, -86), (J.LegL, 0, 0, 86), (J.ShinR, 0, 0, -86))
        .K(TubSitsDown, E.In, (J.ShinL, 0, 0, 86), (J.Squash, -.04f, 0, 0))
        .K(1.15f, E.IO, (J.Chest, 4, 0, -.34f), (J.Head, -4, 16, 0), (J.Jaw, -14, 0, 0), (J.Squash, 0, 0, 0))
        .K(1.15f, E.IO, (J.ArmR, -88, 30, 0), (J.ArmL, -88, -30, 0))
        .K(1.60f, E.IO, (J.Head, 0, -14, 0), (J.Jaw, 40, 0, 0), (J.ArmR, -100, 64, 0), (J.ArmL, -84, -64, 0))
        .K(1.90f, E.IO, (J.Head, 0, 10, 0), (J.ArmR, -84, 130, 0), (J.ArmL, -100, -130, 0))
        .K(
            DrainIsEmpty,
            E.In,
            (J.Chest, 0, .06f, -2.8f),
            (J.Head, 0, -8, 0),
            (J.ArmR, -92, 170, 0),
            (J.ArmL, -92, -170, 0)
        )
        .K(1.2f, E.Lin, (J.Pack, 0, 0, 0))
        .K(2.6f, E.IO, (J.Pack, 0, 0, -.68f))
        .K(2.84f, E.Out, (J.Hips, 0, 0, 3), (J.Squash, .03f, 0, 0))
        .K(3.0f, E.IO, (J.Hips, 0, 0, -2), (J.Squash, -.02f, 0, 0))
        .K(3.4f, E.Back, (J.Hips, 0, 0, 0), (J.Squash, 0, 0, 0))
        .Corrected(Stand);

    /// <summary>For the digger on the sofa in <c>SumpLivingRoom</c>: the feet don't reach the carpet.</summary>
    public static readonly Clip Visit = new("Visit", 2, (pose, phase) => Sit(pose, phase, .33f, 1));

    /// <summary>How lodgers sit who have been there for longer.</summary>
    public static readonly Clip Lodge = new("Lodge", 3.1f, (pose, phase) => Sit(pose, phase, .30f, .35f));

    /// <summary>He leaps out of the tub and falls flat into it again.</summary>
    private static Clip Plunge(this Clip clip, float at) =>
        clip.K(
                at - .24f,
                E.Out,
                (J.Pos, 0, .34f, 0),
                (J.Chest, -10, 0, .56f),
                (J.Head, 4, 0, 0),
                (J.Squash, .07f, 0, 0)
            )
            .K(at - .24f, E.Out, (J.ArmR, -100, -40, 0), (J.ArmL, -100, 40, 0), (J.LegR, 16, 0, 0), (J.LegL, 16, 0, 0))
            .K(at - .24f, E.Out, (J.ShinR, -16, 0, 0), (J.ShinL, -16, 0, 0), (J.Jaw, 12, 0, 0))
            .K(at, E.In, (J.Pos, 0, 0, 0), (J.Chest, 10, 0, -.36f), (J.Head, 8, 0, 0), (J.Squash, -.12f, 0, 0))
            .K(at, E.In, (J.ArmR, -20, -60, 0), (J.ArmL, -20, 60, 0), (J.LegR, -14, 0, -10), (J.LegL, -14, 0, 10))
            .K(at, E.In, (J.ShinR, 14, 0, -10), (J.ShinL, 14, 0, 10), (J.Jaw, -46, 0, 0))
            .K(at + .16f, E.Out, (J.Chest, 2, 0, .10f), (J.Head, 0, 0, 0), (J.Squash, .03f, 0, 0), (J.Jaw, 10, 0, 0))
            .K(
                at + .32f,
                E.IO,
                (J.Pos, 0, 0, 0),
                (J.Chest, 8, 0, -.24f),
                (J.Squash, -.04f, 0, 0),
                (J.ArmR, -50, -36, 0)
            )
            .K(
                at + .32f,
                E.IO,
                (J.ArmL, -50, 36, 0),
                (J.LegR, 0, 0, 0),
                (J.LegL, 0, 0, 0),
                (J.ShinR, 0, 0, 0),
                (J.ShinL, 0, 0, 0)
            );

    /// <summary>A gulp goes up the straw and down into him.</summary>
    private static Clip Swallow(this Clip clip, float at) =>
        clip.K(at, E.IO, (J.Chest, 16, -.10f, .20f), (J.Head, -2, 0, 0), (J.Squash, -.04f, 0, 0))
            .K(at + .18f, E.IO, (J.Chest, 18, -.10f, .10f), (J.Head, -9, 0, 0), (J.Squash, .04f, 0, 0));

    /// <summary>Keeps those joints shivering about their values, the third axis to and fro.</summary>
    private static Clip Tremble(
        this Clip clip,
        float from,
        float to,
        params (J Joint, float X, float Y, float Z)[] joints
    )
    {
        // Seconds between two keys. One full swing to and fro takes two of them, .12 seconds.
        const float Beat = .06f;
        // Changes with each beat, not with each joint, so the trembling joints swing together.
        var sign = 1f;
        // The end is left out: from .62 to 1.20 there are ten keys, the last at 1.16. The first
        // axis swings by 1.2 degrees about its value, and the third flips its sign, so a head of
        // (-50, 0, 3) goes from (-48.8, 0, 3) to (-51.2, 0, -3). The chest is the exception: its
        // third value is a height in metres, and flipping it would throw him up and down, so it
        // moves by only .02.
        for (var at = from; at < to; at += Beat, sign = -sign)
            foreach (var (joint, x, y, z) in joints)
                clip = clip.K(at, E.Lin, (joint, x + sign * 1.2f, y, joint == J.Chest ? z + sign * .02f : z * sign));
        // The loop keeps the result of each K, so callers must go on with the returned clip, as
        // the chains do.
        return clip;
    }

    /// <summary>
    /// The same as Rest in a form that fits into a chain. Rest(clip, 0) opens a clip and this
    /// closes it, usually at its full length.
    /// </summary>
    private static Clip AndRest(this Clip clip, float at) => Rest(clip, at);

    /// <summary>Adds the first pose of <see cref="Soak"/>.</summary>
    private static Clip Rest(Clip clip, float at) =>
        clip.K(at, E.IO, (J.Hips, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Chest, 0, 0, 0), (J.Head, 0, 0, 0), (J.Jaw, 0, 0, 0))
            .K(
                at,
                E.IO,
                (J.ArmR, 0, 0, 0),
                (J.ForeR, 0, 0, 0),
                (J.ArmL, 0, 0, 0),
                (J.ForeL, 0, 0, 0),
                (J.Squash, 0, 0, 0)
            )
            .K(at, E.IO, (J.LegR, 0, 0, 0), (J.LegL, 0, 0, 0), (J.ShinR, 0, 0, 0), (J.ShinL, 0, 0, 0));

    /// <summary>
    /// Size scales the whole movement: at 0 he would sit still, and at 1 he leans by 2 degrees and
    /// rises by .05 metres either way.
    /// </summary>
    private static void Wallow(Pose pose, float phase, float size = 1)
    {
        var sine = MathF.Sin(phase * MathF.Tau) * size;
        // Runs .8 radians behind the body, so that head and moustache trail after it. The .717
        // cancels the sine of -.8 at phase 0, which makes the first pose practically zero and
        // equal to the one Rest adds. Change the lag and this number has to change with it.
        var late = (MathF.Sin(phase * MathF.Tau - .8f) + .717f) * size;
        // Comes before the joints are set, since it would wipe them. What isn't set below stays in
        // its cleared state.
        pose.Clear();
        pose[J.Chest] = new(sine * 2, 0, sine * .05f);
        pose[J.Head] = new(late * -1.6f, sine * 3, 0);
        // As late runs from about -.28 to 1.72, the moustache swings between about -1 and 7
        // degrees, mostly to one side.
        pose[J.Jaw] = new(late * 4, 0, 0);
        pose[J.ArmR] = new(sine * 3, 0, 0);
        pose[J.ArmL] = new(sine * 3, 0, 0);
        pose.Squash = sine * .012f;
    }

    /// <summary>
    /// One cycle holds two steps, one for each half of the sine. The tub rolls and shifts once to
    /// each side, while whatever uses the absolute sine or the doubled phase happens twice.
    /// </summary>
    private static void Walk(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // One radian behind the tub, about .13 seconds of the .84 that a cycle takes. Chest, head,
        // moustache and arms use it to slop after the tub.
        var late = MathF.Sin(phase * MathF.Tau - 1);
        pose.Clear();
        pose[J.Hips] = new(3, sine * 5, sine * 7);
        // The absolute value makes a hop out of each half: .09 high at phases .25 and .75, and
        // down on the floor at 0 and .5.
        pose.Pos = new(-sine * .05f, MathF.Abs(sine) * .09f, 0);
        // Leans between 2 and 10 degrees, twice a cycle: furthest forward when the tub touches
        // down, furthest back at the top of the hop.
        pose[J.Chest] = new(6 + MathF.Cos(phase * MathF.Tau * 2) * 4, 0, MathF.Abs(late) * .12f);
        pose[J.Head] = new(-6, -sine * 4, -late * 6);
        pose[J.Jaw] = new(late * 8, 0, 0);
        // The feet go in diagonal pairs: LegR with ShinL here, LegR's opposite with ShinR below.
        // The second pair gets both values with the sign turned, so it is half a cycle behind and
        // only one pair lifts at a time.
        Step(pose, J.LegR, J.ShinL, cosine, MathF.Max(0, sine));
        Step(pose, J.LegL, J.ShinR, -cosine, MathF.Max(0, -sine));
        pose[J.ArmR] = new(late * 6, 0, 0);
        pose[J.ArmL] = new(-late * 6, 0, 0);
        // Runs from -.02 when the tub is down to .02 at the top of the hop, so he is flattened on
        // landing and stretched in the air.
        pose.Squash = (MathF.Abs(sine) - .5f) * .04f;
        // Has to come last, because it measures the feet of the finished pose.
        Stand(pose);

        static void Step(Pose pose, J front, J back, float swing, float lift)
        {
            // At phase 0 the first pair is swung to 30 degrees and the other to -30. At phase .25
            // the swing is 0 and the lift 1, which leaves the first pair at -14.
            pose[front] = new(swing * 30 - lift * 14, 0, 0);
            pose[back] = new(swing * 30 - lift * 14, 0, 0);
        }
    }

    /// <summary>Keeps all feet above the floor, however the tub tilts.</summary>
    private static void Stand(Pose pose)
    {
        // One matrix for each joint, indexed by the value of J. It lives on the stack, so
        // correcting a pose allocates nothing for it on the heap.
        Span<Matrix4x4> joints = stackalloc Matrix4x4[(int)J.Count];
        // Turns the pose into joint matrices first, because how low a foot is depends on the hips
        // and position above it as well as on its own angle.
        Sump.Rig.Eval(pose, joints);
        // Starting at 0 means that the correction only ever raises him. Feet that are in the air
        // stay there, so the leaps of Plunge and the hops of Walk survive.
        var lowest = 0f;
        foreach (var (foot, sole) in Sump.Soles)
            lowest = MathF.Min(lowest, Vector3.Transform(sole * Sump.Rig.Scale, joints[(int)foot]).Y);
        // Soles were measured at the rig's scale, but the position of a pose is unscaled, hence
        // the division. With a scale of 2 and a sole at -.1, the position goes up by .05 and that
        // sole ends on the floor.
        pose.Pos.Y -= lowest / Sump.Rig.Scale;
    }

    /// <summary>
    /// Sways about the pose in which InhaleBegins ends and Spit begins: chest at -4, head at -56,
    /// moustache at 38, arms at -34. Whoever changes one of the three has to change the others, or
    /// he jerks between the clips.
    /// </summary>
    private static void Suck(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        pose[J.Hips] = new(5, 0, sine * 1.5f);
        pose[J.Chest] = new(-4 + sine * 2, .06f, .12f + sine * .05f);
        pose[J.Head] = new(-56 + cosine * 3, sine * 2, 0);
        // Flutters three times a cycle, every .2 seconds, between 26 and 50 degrees. The factor
        // has to be a whole number for phase 1 to meet phase 0.
        pose[J.Jaw] = new(38 + MathF.Sin(phase * MathF.Tau * 3) * 12, 0, 0);
        // The arms sway against each other: one adds the sine, the other takes it away.
        pose[J.ArmR] = new(-34 + sine * 6, -40, 0);
        pose[J.ArmL] = new(-34 - sine * 6, 40, 0);
        pose.Squash = .03f + sine * .02f;
        Stand(pose);
    }

    /// <summary>
    /// At phase .5 chest, head and arms pass through the values from which Startled begins, so he
    /// can be interrupted there without a jump.
    /// </summary>
    private static void Sing(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Called first because it clears the pose. The joints it sets are all replaced below; its
        // squash is what remains.
        Wallow(pose, phase);
        pose[J.Hips] = new(0, 0, cosine * 2);
        pose[J.Chest] = new(2, 0, MathF.Abs(sine) * .08f);
        // The head goes from -8 back to -22 degrees only while the cosine is above 0, which is
        // half of the cycle. The left arm and the moustache use the same condition, so all three
        // mark the same note.
        pose[J.Head] = new(-8 - MathF.Max(0, cosine) * 14, sine * 6, sine * 7);
        // The scrubbing: upper arm and forearm swing on the same sine, 14 and 8 degrees either
        // way.
        pose[J.ArmR] = new(-96 + sine * 14, 26, 0);
        pose[J.ForeR] = new(-30, 40 + sine * 8, 0);
        pose[J.ArmL] = new(MathF.Max(0, cosine) * -30, 0, 0);
        pose[J.Jaw] = new(-MathF.Max(0, cosine) * 20, 0, 0);
        Stand(pose);
    }

    /// <param name="height">How much higher than the hips the seat is, in metres.</param>
    /// <param name="unease">Nervousness: at 0 the visitor has settled in.</param>
    private static void Sit(Pose pose, float phase, float height, float unease)
    {
        // Stand isn't called in here, since it measures Sump's own rig and soles, and the one who
        // sits is somebody else. The height of the seat alone decides where the feet end up.
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        pose.Pos = new(0, height, 0);
        pose[J.Chest] = new(-6 + sine, 0, 0);
        // Looks 42 degrees to each side in Visit, where unease is 1, and about 15 in Lodge, where
        // it is .35.
        pose[J.Head] = new(4, sine * 42 * unease, cosine * 5 * unease);
        pose[J.LegR] = new(-80, 0, -8);
        pose[J.LegL] = new(-80, 0, 8);
        // The lower legs dangle twice a cycle and against each other: between 50 and 82 degrees in
        // Visit, by less than 6 either way in Lodge. Unlike the breathing of the chest, this stops
        // altogether at an unease of 0.
        pose[J.ShinR] = new(66 + MathF.Sin(phase * MathF.Tau * 2) * 16 * unease, 0, 0);
        pose[J.ShinL] = new(66 - MathF.Sin(phase * MathF.Tau * 2) * 16 * unease, 0, 0);
        pose[J.ArmR] = new(-30, 0, -8);
        pose[J.ArmL] = new(-30, 0, 8);
        pose[J.ForeR] = new(-46, 20, 0);
        pose[J.ForeL] = new(-46, -20, 0);
    }
}
