/*
 * Holds the animation clips of Miss Tangle and, in Bound, one for the digger. Single actions are
 * chains of keys wrapped in Walk; the looping ones are functions that fill a Pose from a phase and
 * end with Stand. In both, a leg is written as the offset of its tip from rest, kept in the slot
 * of its thigh joint, and Walk or Stand comes last because it needs the finished tips. Rest,
 * Gather, Clap and Slide add groups of keys that several moments share. Clips that follow one
 * another are matched by their end and start values, such as Climb and Drop, which meet at Roof.
 */
using Torvik.Content.Clips;
using static Torvik.Content.Clips.PinSteps;

namespace Torvik.Content.Bosses;

/// <summary>
/// Miss Tangle on her eight pins. The legs are written by their tips (see <see cref="PinSteps"/>): x is her left, in
/// metres.
/// </summary>
public static class TangleClips
{
    /// <summary>
    /// Seconds into the clip at which both front tips are keyed at height 0. The right one rests
    /// near x -1.03, z 1.39 and is sent .44 and 1.25 on from there, so it strikes at about x -.59,
    /// z 2.64, and the left one mirrors it. BlowAttack reads the same constant.
    /// </summary>
    public const float StabHits = .42f;
    /// <summary>
    /// The middle of the sweep, not its end: the tip is then at about x .07, straight in front of
    /// her, and goes on to her left until .62.
    /// </summary>
    public const float SweepHits = .48f;
    /// <summary>
    /// The front tips are keyed furthest forward here. Needles, Snares and Ink all let go at this
    /// moment.
    /// </summary>
    public const float FlingLetsGo = .50f;
    /// <summary>
    /// The first of three claps; the others follow .18 and .36 seconds later, at .84 and 1.02.
    /// </summary>
    public const float CallRings = .66f;

    /// <summary>
    /// Between .54 and this key she falls from 1.1 to .30 in a straight line, about 10 metres a
    /// second, so the fall does not slow down before the floor. Loose goes back to 0 at the same
    /// key.
    /// </summary>
    public const float DropLands = .62f;
    public const float AlightLands = .72f;
    /// <summary>
    /// The body is keyed at -.64 here. The ball has a radius of .70 around a height of 1.34, so its
    /// underside is normally .64 above the floor, and she sits down on it exactly. BossBody takes
    /// this as the moment she lands.
    /// </summary>
    public const float FaintLands = 1.30f;

    /// <summary>Metres above the floor, beyond the dark.</summary>
    private const float Roof = 11;

    /// <summary>Drums with her front pins until you have found your form.</summary>
    public static readonly Clip Wait = new("Wait", 2.4f, Drum);

    /// <summary>
    /// In one loop both groups of four step once, .26 seconds each.
    /// </summary>
    public static readonly Clip Scuttle = new("Scuttle", .52f, Run);

    /// <summary>She stabs with both front pins from above.</summary>
    public static readonly Clip Stab = Walk(
        Rest(new Clip("Stab", 1.15f), 0)
            .K(.28f, E.Out, (J.Hips, -26, 0, 0), (J.Pos, 0, .22f, -.38f), (J.Head, 18, 0, 0))
            .K(.12f, E.In, (FrontR, 0, .9f, .5f), (FrontL, 0, .9f, .5f))
            .K(.30f, E.Out, (FrontR, -1.0f, 3.6f, -1.3f), (FrontL, 1.0f, 3.6f, -1.3f))
            .K(.35f, E.Lin, (FrontR, -.9f, 3.8f, -1.4f), (FrontL, .9f, 3.8f, -1.4f), (J.Hips, -28, 0, 0))
            .K(StabHits, E.In, (J.Hips, 20, 0, 0), (J.Pos, 0, -.20f, .42f), (J.Head, -20, 0, 0))
            .K(StabHits, E.In, (FrontR, .44f, 0, 1.25f), (FrontL, -.44f, 0, 1.25f), (J.Squash, -.03f, 0, 0))
            .K(.60f, E.Out, (J.Hips, 16, 0, 0), (J.Pos, 0, -.12f, .36f), (J.Squash, 0, 0, 0))
            .K(.60f, E.Lin, (FrontR, .44f, 0, 1.25f), (FrontL, -.44f, 0, 1.25f))
            .K(.84f, E.IO, (FrontR, .2f, .5f, .6f), (FrontL, -.2f, .5f, .6f), (J.Pos, 0, .03f, .05f))
            .AndRest(1.15f)
    );

    /// <summary>She sweeps with one pin, from her right to her left.</summary>
    public static readonly Clip Sweep = Walk(
        Rest(new Clip("Sweep", 1.2f), 0)
            .K(.32f, E.Out, (J.Hips, -6, -34, 10), (J.Pos, .16f, .10f, -.14f), (J.Head, 4, 34, 0))
            .K(.32f, E.Out, (FrontR, -2.1f, 1.9f, -1.2f), (FrontL, .2f, 0, 0))
            .K(SweepHits, E.In, (J.Hips, 8, 30, -8), (J.Pos, -.10f, -.10f, .16f), (J.Head, -8, -30, 0))
            .K(SweepHits, E.In, (FrontR, 1.1f, .35f, 1.30f), (FrontL, .3f, 0, -.1f))
            .K(.62f, E.Out, (FrontR, 2.7f, .9f, .40f), (J.Hips, 6, 40, -6))
            .K(.90f, E.IO, (FrontR, .6f, .6f, .4f), (J.Hips, 0, 8, 0), (J.Pos, 0, 0, 0), (FrontL, .1f, .15f, 0))
            .AndRest(1.2f)
    );

    /// <summary>Winds what she is going to throw, while she aims.</summary>
    public static readonly Clip Wind = new("Wind", .64f, Reel);

    /// <summary>Flicks it off her pins: tape, ink, or a player.</summary>
    public static readonly Clip Fling = Walk(
        Rest(new Clip("Fling", 1.05f), 0)
            .K(.34f, E.Out, (J.Hips, -16, -14, 0), (J.Pos, 0, .12f, -.34f), (J.Head, 10, 14, 0))
            .K(.34f, E.Out, (FrontR, -.8f, 3.6f, -1.6f), (FrontL, .9f, 3.0f, -1.0f))
            .K(FlingLetsGo, E.In, (J.Hips, 14, 12, 0), (J.Pos, 0, -.08f, .32f), (J.Head, -14, -12, 0))
            .K(FlingLetsGo, E.In, (FrontR, .60f, 1.5f, 1.7f), (FrontL, -.60f, 1.2f, 1.5f))
            .K(.66f, E.Out, (FrontR, .60f, 1.0f, 1.6f), (FrontL, -.60f, .8f, 1.4f), (J.Hips, 15, 14, 0))
            .AndRest(1.05f)
    );

    /// <summary>Claps two pins together above her head: where are her assistants?</summary>
    public static readonly Clip Call = Walk(
        Rest(new Clip("Call", 1.5f), 0)
            .K(.34f, E.Out, (J.Hips, -10, 0, 0), (J.Pos, 0, .26f, -.16f), (J.Head, -14, 0, 0))
            .K(.34f, E.Out, (FrontR, -.3f, 4.0f, -1.2f), (FrontL, .3f, 4.0f, -1.2f))
            .Clap(CallRings)
            .Clap(CallRings + .18f)
            .Clap(CallRings + .36f)
            .AndRest(1.5f)
    );

    /// <summary>Ducks, leaps, and is pulled up on her thread.</summary>
    public static readonly Clip Climb = Walk(
        Rest(new Clip("Climb", 1.6f), 0)
            .K(.34f, E.Out, (J.Pos, 0, -.52f, 0), (J.Head, -34, 0, 0), (J.Hips, 0, 0, 0), (J.Squash, -.03f, 0, 0))
            .K(.46f, E.In, (J.Pos, 0, .42f, 0), (J.Squash, .03f, 0, 0), (Loose, 0, 0, 0))
            .Gather(.46f, 0)
            .K(.60f, E.Lin, (J.Pos, 0, 1.5f, 0), (Loose, 1, 0, 0), (J.Squash, 0, 0, 0))
            .Gather(.74f, .7f)
            .K(.74f, E.Out, (J.Pos, 0, 2.0f, 0), (J.Head, 14, 0, 0), (J.Hips, 0, 10, 0))
            .K(.90f, E.IO, (J.Pos, 0, 1.9f, 0), (J.Hips, 0, -8, 0))
            .K(1.6f, E.In, (J.Pos, 0, Roof, 0), (J.Hips, 0, 70, 0), (Loose, 1, 0, 0))
    );

    /// <summary>She falls onto all eight pins. Only the thread gives a warning.</summary>
    public static readonly Clip Drop = Walk(
        new Clip("Drop", 1.5f)
            .K(
                0,
                E.Lin,
                (J.Pos, 0, Roof, 0),
                (J.Hips, 0, -60, 0),
                (J.Head, 20, 0, 0),
                (Loose, 1, 0, 0),
                (J.Squash, 0, 0, 0)
            )
            .Gather(0, .8f)
            .Gather(.34f, .4f)
            .Gather(.54f, -.25f)
            .K(.54f, E.In, (J.Pos, 0, 1.1f, 0), (J.Hips, 0, 0, 0), (Loose, 1, 0, 0))
            .Gather(DropLands, -.25f)
            .K(DropLands, E.Lin, (J.Pos, 0, .30f, 0), (Loose, 0, 0, 0), (J.Head, 10, 0, 0))
            .K(.72f, E.Out, (J.Pos, 0, -.72f, 0), (J.Squash, -.05f, 0, 0), (J.Head, 14, 0, 0))
            .Gather(.90f, -.25f)
            .K(.94f, E.IO, (J.Pos, 0, .16f, 0), (J.Squash, .02f, 0, 0), (J.Head, -12, 0, 0))
            .AndRest(1.5f)
    );

    /// <summary>She hangs upside down from the roof, her face at the height of yours.</summary>
    public static readonly Clip Hang = new("Hang", 3.4f, Dangle);

    /// <summary>She comes down from <see cref="Hang"/> onto her pins.</summary>
    public static readonly Clip Alight = Walk(
        new Clip("Alight", 1.5f)
            .K(
                0,
                E.Lin,
                (J.Pos, 0, 1.35f, 0),
                (J.Hips, 0, 0, 180),
                (J.Head, -16, 0, 0),
                (Loose, 1, 0, 0),
                (J.Squash, 0, 0, 0)
            )
            .Gather(0, .45f)
            .K(.20f, E.Out, (J.Pos, 0, 2.0f, 0), (J.Hips, -10, 0, 196), (J.Head, -24, 0, 0))
            .Gather(.20f, .7f)
            .K(.56f, E.IO, (J.Pos, 0, 1.0f, 0), (J.Hips, 0, 0, 0), (J.Head, 10, 0, 0), (Loose, 1, 0, 0))
            .Gather(.56f, -.2f)
            .Gather(AlightLands, -.2f)
            .K(AlightLands, E.Lin, (J.Pos, 0, .25f, 0), (Loose, 0, 0, 0))
            .K(.82f, E.Out, (J.Pos, 0, -.60f, 0), (J.Head, 14, 0, 0), (J.Squash, -.04f, 0, 0))
            .Gather(1.0f, -.2f)
            .K(1.08f, E.IO, (J.Pos, 0, .12f, 0), (J.Head, -10, 0, 0), (J.Squash, .02f, 0, 0))
            .AndRest(1.5f)
    );

    /// <summary>
    /// The blow throws her back within .08 seconds, and the remaining .42 bring her to rest again.
    /// </summary>
    public static readonly Clip Hurt = Walk(
        Rest(new Clip("Hurt", .5f), 0)
            .K(.08f, E.Out, (J.Hips, -16, 8, 6), (J.Pos, 0, -.10f, -.30f), (J.Head, -22, -14, 10))
            .K(.08f, E.Out, (FrontR, 0, .5f, .1f), (FrontL, 0, .25f, 0))
            .AndRest(.5f)
    );

    /// <summary>
    /// The pins slide apart, one after the other, until she sits. Then her glasses are put away: she nods off.
    /// </summary>
    public static readonly Clip Faint = Walk(
        Rest(new Clip("Faint", 2.6f), 0)
            .K(.20f, E.Out, (J.Hips, -14, 10, 0), (J.Pos, 0, .14f, -.1f), (J.Head, -26, 0, 12))
            .K(.55f, E.IO, (J.Hips, 6, -12, -8), (J.Pos, .1f, 0, 0), (J.Head, 10, 16, -12))
            .K(.85f, E.IO, (J.Hips, -4, 10, 8), (J.Pos, -.1f, -.1f, 0), (J.Head, -10, -10, 12))
            .Slide(.50f, FrontR, -.5f, .6f)
            .Slide(.62f, SecondL, .8f, .2f)
            .Slide(.74f, LastR, -.4f, -.7f)
            .Slide(.84f, ThirdL, .8f, -.2f)
            .Slide(.92f, FrontL, .5f, .6f)
            .Slide(.98f, ThirdR, -.8f, -.2f)
            .Slide(1.04f, LastL, .4f, -.7f)
            .Slide(1.08f, SecondR, -.8f, .2f)
            .K(FaintLands, E.In, (J.Pos, 0, -.64f, 0), (J.Hips, 0, 0, 0), (J.Head, -24, 0, 0), (J.Squash, 0, 0, 0))
            .K(1.40f, E.Out, (J.Squash, -.07f, 0, 0), (J.Pos, 0, -.66f, 0))
            .K(1.62f, E.IO, (J.Squash, .02f, 0, 0), (J.Head, -12, 0, 0))
            .K(1.80f, E.IO, (J.Squash, 0, 0, 0), (J.Head, 4, 0, 6))
            .K(2.6f, E.IO, (J.Head, 34, 0, 12), (J.Hips, 6, 0, 4))
    );

    /// <summary>The digger in <c>TangleThings.Bonds</c>: hops, and gets nowhere.</summary>
    public static readonly Clip Bound = new("Bound", .9f, Struggle);

    /// <summary>
    /// Right and left in turn, from front to back; Run works out its groups from this order. The
    /// array is still null while the clips above are being built, so Run may only be called later,
    /// when Scuttle is played.
    /// </summary>
    private static readonly J[] Tips = [FrontR, FrontL, SecondR, SecondL, ThirdR, ThirdL, LastR, LastL];

    /// <summary>
    /// Ends a chain in the standing pose. Climb and Faint leave it out, as they finish at the roof
    /// and on the floor.
    /// </summary>
    private static Clip AndRest(this Clip clip, float at) => Rest(clip, at);

    /// <summary>
    /// Sets a key for the body and, through Gather with 0, for all eight tips. At time 0 this pins
    /// down legs the clip does not mention, and at the end it clears whatever the action has moved.
    /// </summary>
    private static Clip Rest(Clip clip, float at) =>
        clip.K(at, E.IO, (J.Hips, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Head, 0, 0, 0), (J.Squash, 0, 0, 0), (Loose, 0, 0, 0))
            .Gather(at, 0);

    /// <summary>Draws all tips in towards her; below 0 they stand wider.</summary>
    private static Clip Gather(this Clip clip, float at, float part)
    {
        foreach (var leg in Tangle.Legs)
        {
            // Every tip rests 1.84 metres from the middle, measured along the floor. A part of .7
            // leaves .55 of that and lifts the tip by .35; a part of -.25 spreads it to 2.30,
            // where Max keeps the height at 0 so that the pins do not sink into the floor.
            var away = (leg.Tip - Tangle.Middle) with { Y = 0 };
            clip = clip.K(at, E.IO, (leg.Thigh, -away.X * part, MathF.Max(0, part) * .5f, -away.Z * part));
        }
        return clip;
    }

    /// <summary>
    /// The tips rest at about x 1.03 on either side, so an offset of .98 brings them within .05 of
    /// the middle. They are apart again .09 seconds later, half the time between two claps.
    /// </summary>
    private static Clip Clap(this Clip clip, float at) =>
        clip.K(at, E.In, (FrontR, .98f, 4.25f, -1.2f), (FrontL, -.98f, 4.25f, -1.2f), (J.Head, -10, 0, 0))
            .K(at + .09f, E.Out, (FrontR, .1f, 4.1f, -1.2f), (FrontL, -.1f, 4.1f, -1.2f), (J.Head, -16, 0, 0));

    /// <summary>
    /// The first key holds the pin at rest until its turn comes; without it the pin would start
    /// drifting from the key at time 0. A slide takes .22 seconds, so the last one, begun at 1.08,
    /// ends exactly at FaintLands.
    /// </summary>
    private static Clip Slide(this Clip clip, float from, J leg, float x, float z) =>
        clip.K(from, E.Lin, (leg, 0, 0, 0)).K(from + .22f, E.In, (leg, x, 0, z));

    private static void Drum(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        pose.Pos = new(sine * .05f, MathF.Sin(phase * MathF.Tau * 2) * .04f, 0);
        pose[J.Hips] = new(cosine * 1.5f, sine * 3, sine * 2);
        pose[J.Head] = new(4 + cosine * 2, -sine * 12, cosine * 5);
        // The second pin starts .06 after the front one, and the left side half a loop after the
        // right. The last tap ends at .81, so nothing is cut off where the loop closes.
        pose[FrontR] = new(.1f, Tap(phase, .10f), .1f);
        pose[SecondR] = new(0, Tap(phase, .16f), 0);
        pose[FrontL] = new(-.1f, Tap(phase, .60f), .1f);
        pose[SecondL] = new(0, Tap(phase, .66f), 0);
        Stand(pose);

        // Twice in a row, like fingers on a counter.
        static float Tap(float phase, float at)
        {
            // Counts taps of .075 of the loop, or .18 seconds. With at = .10, phase .1375 gives .5
            // and the full lift of .26; between 1 and 2 the remainder runs through the same arc
            // again, and outside that range the pin stands still.
            var part = (phase - at) / .075f;
            return part is > 0 and < 2 ? MathF.Sin(part % 1 * MathF.PI) * .26f : 0;
        }
    }

    /// <summary>Four pins carry while the other four step.</summary>
    private static void Run(Pose pose, float phase)
    {
        // Half the length of a step: a tip goes from .42 behind its rest to .42 ahead. On the
        // floor it covers those .84 metres in .26 seconds, about 3.2 metres a second.
        const float Reach = .42f;

        var twice = MathF.Sin(phase * MathF.Tau * 2);
        pose.Clear();
        pose.Pos = new(MathF.Sin(phase * MathF.Tau) * .05f, twice * .05f - .06f, 0);
        pose[J.Hips] = new(7 + twice * 2, MathF.Sin(phase * MathF.Tau) * 5, MathF.Cos(phase * MathF.Tau) * 3);
        pose[J.Head] = new(-6 - twice * 2, -MathF.Sin(phase * MathF.Tau) * 5, 0);
        for (var i = 0; i < Tips.Length; i++)
        {
            // Neighbours never step together.
            var isEven = (i / 2 + i % 2) % 2 == 0;
            // The groups are half a loop apart: front right, second left, third right and last
            // left against the other four. The small lag of .015 per leg, at most .105, keeps a
            // group from landing as one.
            var own = (phase + (isEven ? 0 : .5f) + i * .015f) % 1;
            var isStepping = own < .5f;
            var part = isStepping ? own * 2 : own * 2 - 1;
            // In the air the tip swings from -1 to 1 with soft ends; on the floor it goes back
            // from 1 to -1 at an even speed. Both halves meet at the same values, so the tip does
            // not jump. At own = .25 it passes its rest place at the full height of .36, at .75 on
            // the floor.
            var way = isStepping ? -MathF.Cos(part * MathF.PI) : 1 - 2 * part;
            pose[Tips[i]] = new(0, isStepping ? MathF.Sin(part * MathF.PI) * .36f : 0, way * Reach);
        }
        Stand(pose);
    }

    private static void Reel(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        pose.Pos = new(0, -.06f + sine * .02f, -.22f);
        pose[J.Hips] = new(-10, 0, sine * 2);
        pose[J.Head] = new(12, sine * 4, 0);
        // Added to the rest places, these offsets hold the two tips in front of her, always .62
        // apart sideways, while their heights run against each other and differ by up to .80. That
        // makes the winding.
        pose[FrontR] = new(.72f + cosine * .34f, 1.40f + sine * .40f, .15f + sine * .2f);
        pose[FrontL] = new(-.72f + cosine * .34f, 1.40f - sine * .40f, .15f - sine * .2f);
        Stand(pose);
    }

    private static void Dangle(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        // The values swing around those of the first key of Alight: height 1.35, roll 180, head
        // -16 and tips drawn in by .45. Change them together, or she jerks when she comes down.
        pose.Pos = new(sine * .10f, 1.35f + cosine * .05f, 0);
        pose[J.Hips] = new(0, sine * 16, 180 + cosine * 4);
        pose[J.Head] = new(-16 + cosine * 3, sine * 10, 0);
        pose[Loose] = new(1, 0, 0);
        foreach (var leg in Tangle.Legs)
        {
            var away = (leg.Tip - Tangle.Middle) with { Y = 0 };
            // Each leg gets its own delay from where it stands, so they do not sway as one. The
            // part stays between .40 and .50, so no guard against negative heights is needed here,
            // unlike in Gather.
            var part = .45f + .05f * MathF.Sin(phase * MathF.Tau + away.X * 2 + away.Z);
            pose[leg.Thigh] = new(-away.X * part, part * .5f, -away.Z * part);
        }
        Stand(pose);
    }

    private static void Struggle(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Two hops in a loop: the sine is above 0 in the first and third quarter, and Max keeps
        // the body down in between. At phase .125 hop is 1, which lifts the body to .10 and
        // stretches it by .03.
        var hop = MathF.Max(0, MathF.Sin(phase * MathF.Tau * 2));
        pose.Clear();
        pose.Pos = new(sine * .05f, hop * .12f - .02f, 0);
        pose.Squash = hop * .05f - .02f;
        pose[J.Hips] = new(0, sine * 10, sine * 5);
        // Here the joints are those of the digger and hold plain angles, not tips. That is why no
        // Stand follows at the end.
        pose[J.Chest] = new(8 - hop * 10, sine * 16, cosine * 7);
        pose[J.Head] = new(-8, -sine * 24, cosine * 9);
        pose[J.ArmR] = new(6, 0, 9);
        pose[J.ArmL] = new(6, 0, -9);
        pose[J.ForeR] = new(-8, 0, 0);
        pose[J.ForeL] = new(-8, 0, 0);
        pose[J.LegR] = new(-hop * 16, 0, 3);
        pose[J.LegL] = new(-hop * 16, 0, -3);
        pose[J.ShinR] = new(hop * 30, 0, 0);
        pose[J.ShinL] = new(hop * 30, 0, 0);
    }
}
