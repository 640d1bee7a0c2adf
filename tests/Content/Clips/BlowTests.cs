/*
 * Checks that the head of a tool is in front of the digger at the moment its clip hits and shortly
 * after. Each clip is sampled into a pose, the rig turns the pose into joint matrices, and the
 * tool's joint carries the head to its place.
 */
using Torvik.Content.Models;

namespace Torvik.Content.Clips.Tests;

public sealed class BlowTests
{
    /// <summary>Seconds for which a blow is seen to land.</summary>
    private const float Contact = .04f;

    private const float MostDegreesAside = 25;

    /// <summary>From the fist to the head of a tool, in metres.</summary>
    private static readonly Vector3 Head = Vector3.Transform(new(0, .8f, 0), Angles.About(Vector3.UnitX, 118));

    [Fact]
    public void ToolsAreInFrontOfTheDiggerWhileTheyHit()
    {
        AssertAhead(DiggerClips.Mine, DiggerClips.MineHits);
        AssertAhead(DiggerClips.TurboMine, DiggerClips.TurboHits);
        AssertAhead(WeaponClips.Swat, WeaponClips.SwatHits);
        // Both swats are judged at the same moment of impact.
        AssertAhead(WeaponClips.BackSwat, WeaponClips.SwatHits);
        AssertAhead(WeaponClips.Smash, WeaponClips.SmashHits);
    }

    private static void AssertAhead(Clip clip, float hits)
    {
        var (pose, joints) = (new Pose(), new Matrix4x4[(int)J.Count]);
        foreach (var time in (float[])[hits, hits + Contact])
        {
            // Sample takes a share of the clip, so seconds are divided by its length.
            clip.Sample(time / clip.Length, pose);
            Digger.Rig.Eval(pose, joints);
            var head = Vector3.Transform(Digger.Rig.Pivots[(int)J.Tool] + Head * Digger.Rig.Scale, joints[(int)J.Tool]);
            // 0° is straight ahead along Z. A head at X = 1, Z = 2 is about 27° aside and fails;
            // the sign is dropped below, so left and right count alike.
            var aside = float.RadiansToDegrees(MathF.Atan2(head.X, head.Z));
            Assert.True(MathF.Abs(aside) < MostDegreesAside, $"{clip.Name} at {time:0.00} s: {aside:0}° aside");
        }
    }
}
