/*
 * Builds the scene that introduces the boss: a curtain, two camera shots and a timeline that plays
 * them together with his clips, voice and effects. The times are chained, so moving CurtainOpens
 * moves Notices and Speaks as well, but not End. Build only prepares; the callbacks run when the
 * returned scene's player reaches their times.
 */
using Torvik.Bosses;
using Torvik.Content.Halls;

namespace Torvik.Content.Bosses;

/// <summary>Somebody is singing behind a curtain. It opens when the player has the rudeness to come in.</summary>
internal static class SumpEntrance
{
    private const double CurtainOpens = 1.5;
    private const double Notices = CurtainOpens + .2;
    /// <summary>
    /// At 3.3 seconds, 1.6 into Startled, where he starts to draw himself up for the shout.
    /// Retiming that clip means changing this too.
    /// </summary>
    private const double Speaks = Notices + 1.6;
    private const double End = 5.6;

    /// <summary>
    /// How far the curtain rises above its usual place, in world units. There it is out of the picture.
    /// </summary>
    private const float CurtainRises = 8;
    /// <summary>
    /// The rise starts at 4.9, just as the 3.2 seconds of Startled are over, and finishes with the
    /// scene.
    /// </summary>
    private const float SecondsToRise = .7f;

    /// <summary>
    /// Set again at time 0, because the scene leaves the curtain raised by 8.
    /// </summary>
    private static readonly Vector3 CurtainPlace = new(0, 0, 2.8f);

    public static GameObject Build(GameObject sump, BossVoice voice, Action splash)
    {
        sump.Add(new SkinnedRenderer { Model = Sump.Brush, Enabled = false }.As(out var brush));
        var curtain = SumpBath.Curtain();
        curtain.Active = false;
        var player = new TimelinePlayer();
        var scene = new GameObject("Entrance")
        {
            player,
            curtain,
            HallReveal.Shot(new(6.5f, 8.6f, 21), new(0, 3.4f, 1)).Out(out VirtualCamera hall),
            HallReveal.Shot(new(-4, 5.6f, 13), new(0, 4.3f, 0)).Out(out VirtualCamera face),
        };
        // Assigned after the scene is built, since the camera track needs the two shots that its
        // construction hands out.
        player.Timeline = new Timeline(End)
        {
            new CameraTrack { { 0, Notices, hall, .8f }, { Notices, End, face, .5f } },
            new AnimationTrack("Uncle Sump", sump) { { 0, SumpClips.Scrub, Notices }, { Notices, SumpClips.Startled } },
            new ActivationTrack("Curtain", curtain, after: false) { { 0, End } },
            new SignalTrack
            {
                { 0, () => curtain.Transform.LocalPosition = CurtainPlace },
                { 0, () => brush.Enabled = true },
                { .3, () => voice.Say("talk_sump_song") },
                { CurtainOpens, () => curtain.Need<Animator>().Set(SumpBath.IsOpen, true) },
                { Notices, () => brush.Enabled = false },
                { Notices, splash },
                { Speaks, () => voice.Say("talk_sump_1") },
                { Speaks, static () => CameraRig.Main?.Shake(2, .6f) },
                {
                    End - SecondsToRise,
                    () => curtain.Transform.LocalMoveYTo(CurtainRises, SecondsToRise).SetEase(Ease.InQuad)
                },
            },
        };
        return scene;
    }
}
