using Torvik.Bosses;
using Torvik.Content.Halls;

namespace Torvik.Content.Bosses;

/// <summary>He is at his books. Somebody has come in who is not in them yet.</summary>
static class TitheEntrance
{
    const double End = 5.4;

    /// <param name="shut">His wings are the ledger.</param>
    public static GameObject Build(GameObject figure, BossVoice voice, Action shut)
    {
        var player = new TimelinePlayer();
        var scene = new GameObject("Entrance")
        {
            player,
            HallReveal.Shot(new(3.2f, 5, 7), new(-.2f, 3.6f, 0)).Out(out VirtualCamera close),
            HallReveal.Shot(new(-4.2f, 4.6f, 10.5f), new(0, 3.4f, 0)).Out(out VirtualCamera whole),
        };
        player.Timeline = new Timeline(End)
        {
            new CameraTrack { { 0, TitheClips.AuditHears, close, .7f }, { TitheClips.AuditHears, End, whole, .9f } },
            new AnimationTrack("Tithe", figure) { { 0, TitheClips.Audit } },
            new SignalTrack
            {
                { TitheClips.AuditHears + .5, () => voice.Say("talk_tithe_1") },
                { TitheClips.AuditShuts, shut },
                { End, voice.Hush },
            },
        };
        return scene;
    }
}
