/*
 * Builds the cutscene in which the king gets up, as an object with a timeline, two cameras, a wall
 * of dust and two sounds. The tracks take their times from UbboClips, so cameras, dust and sounds
 * stay with the clip Rises when its moments move.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Content.Halls;
using Torvik.Content.Sounds;

namespace Torvik.Content.Bosses;

/// <summary>First his hands get up, then he does. He yawns, and sees that it is far too early.</summary>
internal static class UbboEntrance
{
    /// <summary>
    /// 4.1 + .5 = 4.6 seconds: he speaks in the middle of the yawn, and the dust wall goes at the
    /// same moment.
    /// </summary>
    private const double Speaks = UbboClips.Yawns + .5;
    /// <summary>
    /// Stops .3 seconds before Rises does, while he is easing into his resting pose.
    /// </summary>
    private const double End = 6.3;

    public static GameObject Build(GameObject king, BossVoice voice)
    {
        // Made before the scene and given its timeline after it, since the tracks need the
        // cameras, dust and sounds that the initialiser hands out.
        var player = new TimelinePlayer();
        var scene = new GameObject("Entrance")
        {
            player,
            HallReveal.Shot(new(-7.5f, 10, 9.5f), new(0, 1.6f, -1.6f)).Out(out VirtualCamera bed),
            HallReveal.Shot(new(3.4f, 5.4f, 10), new(0, 3, 0)).Out(out VirtualCamera face),
            UbboEffects.DustWall().As(out var dust),
            GameSounds.Rumble.ToObject(out var rumble),
            GameSounds.BigGrowl.ToObject(out var yawn),
        };
        // Off until its track turns it on at HeadRises.
        dust.Active = false;
        player.Timeline = new Timeline(End)
        {
            new CameraTrack { { 0, UbboClips.HeadRises, bed, .4f }, { UbboClips.HeadRises, End, face, 1.4f } },
            new AnimationTrack("King", king) { { 0, UbboClips.Rises } },
            new ActivationTrack("Dust", dust, after: false) { { UbboClips.HeadRises, Speaks } },
            new ValueTrack<GameObject>("Skin", Crumble, king, after: 0) { { 0, UbboClips.HandsRise, 1, 0 } },
            new SignalTrack
            {
                { UbboClips.HandsRise, rumble.PlaySound },
                { UbboClips.HandsRise, static () => CameraRig.Main?.Shake(2, .5f) },
                { UbboClips.Yawns, yawn.PlaySound },
                { Speaks, () => voice.Say("talk_ubbo_1") },
            },
        };
        return scene;
    }

    /// <summary>After so many centuries he has to come together first.</summary>
    private static void Crumble(GameObject king, float part)
    {
        // Any part above 0 needs a surface, made here if there is none. At 0 the surface is
        // dropped, along with whatever else was set on it.
        foreach (var skin in king.GetAll<SkinnedRenderer>())
            if (part > 0)
                (skin.Surface ??= new()).Dissolve = part;
            else
                skin.Surface = null;
    }
}
