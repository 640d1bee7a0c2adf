using Torvik.Bosses;
using Torvik.Content.Halls;

namespace Torvik.Content.Bosses;

/// <summary>She hangs over the door by her thread and reads who is coming. It is not in order.</summary>
internal static class TangleEntrance
{
    private const double Speaks = .9;
    private const double ComesDown = 2.7;
    private const double End = 4.6;

    public static GameObject Build(GameObject tangle, BossVoice voice, Action land)
    {
        var thread = new RedThread { Height = 14 };
        var line = new GameObject("Thread") { thread };
        line.Active = false;
        var player = new TimelinePlayer();
        var scene = new GameObject("Entrance")
        {
            player,
            line,
            HallReveal.Shot(new(2.4f, 3.6f, 10.5f), new(0, 3, 0)).Out(out VirtualCamera face),
            HallReveal.Shot(new(-5, 6.4f, 13), new(0, 2, 0)).Out(out VirtualCamera hall),
        };
        player.Timeline = new Timeline(End)
        {
            new CameraTrack { { 0, ComesDown, face, .8f }, { ComesDown, End, hall, .7f } },
            new AnimationTrack("Miss Tangle", tangle)
            {
                { 0, TangleClips.Hang, ComesDown },
                { ComesDown, TangleClips.Alight },
            },
            new ActivationTrack("Thread", line, after: false) { { 0, ComesDown + TangleClips.AlightLands } },
            new SignalTrack
            {
                { 0, () => thread.Carries = tangle.Need<Animator>().Bone(J.Hips) },
                { Speaks, () => voice.Say("talk_tangle_1") },
                { ComesDown + TangleClips.AlightLands, land },
                { ComesDown + TangleClips.AlightLands, static () => CameraRig.Main?.Shake(2, .4f) },
            },
        };
        return scene;
    }
}
