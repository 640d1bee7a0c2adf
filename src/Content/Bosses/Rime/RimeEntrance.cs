using Torvik.Bosses;
using Torvik.Content.Halls;
using Torvik.Enemies;

namespace Torvik.Content.Bosses;

/// <summary>She turns the heating off. Then she notices the draught that the player is.</summary>
static class RimeEntrance
{
    const double Turns = 2.1;
    const double End = 4.8;

    /// <param name="valve">The stove goes out.</param>
    public static GameObject Build(GameObject rime, GameObject figure, BossVoice voice, Action valve)
    {
        var player = new TimelinePlayer();
        var scene = new GameObject("Entrance")
        {
            player,
            HallReveal.Shot(new(7.6f, 6.4f, 10.5f), new(-.4f, 3.6f, -1.6f)).Out(out VirtualCamera stove),
            HallReveal.Shot(new(-3.4f, 5.6f, 13.5f), new(.2f, 4.4f, 0)).Out(out VirtualCamera face),
        };
        player.Timeline = new Timeline(End)
        {
            new CameraTrack { { 0, Turns, stove, .7f }, { Turns, End, face, .8f } },
            new AnimationTrack("Rime", figure) { { 0, RimeClips.TurnsOff } },
            new SignalTrack
            {
                { RimeClips.StoveIsOff, valve },
                { RimeClips.StoveIsOff, () => rime.Need<Enemy>().Arena?.GetInChildren<RinkStove>()?.TurnOff() },
                { RimeClips.Speaks, () => voice.Say("talk_rime_1") },
                { End, voice.Hush },
            },
        };
        return scene;
    }
}
