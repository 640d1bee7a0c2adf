/*
 * Builds the entrance as one object with a timeline of 4.8 seconds: a shot of the stove while she
 * turns it off, then a shot of her face. The scene is put together first, because the tracks need
 * the cameras and the light that its initialiser hands out.
 */
using Torvik.Bosses;
using Torvik.Content.Halls;
using Torvik.Enemies;

namespace Torvik.Content.Bosses;

/// <summary>She turns the heating off. Then she notices the draught that the player is.</summary>
internal static class RimeEntrance
{
    /// <summary>
    /// The moment of the cut from stove to face. The light is timed from it too, rising from 1.8 to
    /// 2.7 seconds.
    /// </summary>
    private const double Turns = 2.1;
    private const double End = 4.8;

    /// <param name="valve">Heard when the stove goes out.</param>
    public static GameObject Build(GameObject rime, GameObject figure, BossVoice voice, Action valve)
    {
        // Made ahead of the scene, so that it can be a part of it and still get its timeline
        // afterwards.
        var player = new TimelinePlayer();
        var scene = new GameObject("Entrance")
        {
            player,
            HallReveal.Shot(new(7.6f, 6.4f, 10.5f), new(-.4f, 3.6f, -1.6f)).Out(out VirtualCamera stove),
            HallReveal.Shot(new(-3.4f, 5.6f, 13.5f), new(.2f, 4.4f, 0)).Out(out VirtualCamera face),
            FaceLight().Out(out PointLight light),
        };
        player.Timeline = new Timeline(End)
        {
            new CameraTrack { { 0, Turns, stove, .7f }, { Turns, End, face, .8f } },
            new AnimationTrack("Rime", figure) { { 0, RimeClips.TurnsOff } },
            new ValueTrack<PointLight>("Light", static (light, value) => light.Intensity = value, light, after: 0)
            {
                { Turns - .3, Turns + .6, 0, 12 },
                { End - .8, End, 12, 0 },
            },
            new SignalTrack
            {
                { RimeClips.StoveIsOff, valve },
                { RimeClips.StoveIsOff, () => rime.Need<Enemy>().Arena?.GetInChildren<RinkStove>()?.TurnOff() },
                { RimeClips.Speaks, () => voice.Say("talk_rime_1") },
            },
        };
        return scene;
    }

    /// <summary>A light for her face: with the stove off, she would be blue on blue.</summary>
    private static GameObject FaceLight() =>
        new("Light", at: new(-5, 7.5f, 8))
        {
            new PointLight
            {
                // Dark until the light track raises it to 12; the track takes it back to 0 between
                // 4 and 4.8 seconds.
                Color = Color.Hex(0xFFE9D6),
                Intensity = 0,
                Range = 15,
            },
        };
}
