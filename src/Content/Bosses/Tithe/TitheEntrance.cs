using Torvik.Bosses;
using Torvik.Content.Halls;

namespace Torvik.Content.Bosses;

/// <summary>He is at his books. Somebody has come in who is not in them yet.</summary>
internal static class TitheEntrance
{
    private const double End = 5.4;

    /// <param name="shut">Heard when he shuts his wings, which are the ledger.</param>
    public static GameObject Build(GameObject figure, BossVoice voice, Action shut)
    {
        var player = new TimelinePlayer();
        var scene = new GameObject("Entrance")
        {
            player,
            HallReveal.Shot(new(6.4f, 7, 11), new(-.2f, 4, 0)).Out(out VirtualCamera close),
            HallReveal.Shot(new(-4.4f, 5.6f, 14.5f), new(0, 4.6f, 0)).Out(out VirtualCamera whole),
        };
        player.Timeline = new Timeline(End)
        {
            new CameraTrack { { 0, TitheClips.AuditHears, close, .7f }, { TitheClips.AuditHears, End, whole, .9f } },
            new AnimationTrack("Tithe", figure) { { 0, TitheClips.Audit } },
            new SignalTrack
            {
                { TitheClips.AuditHears + .5, () => voice.Say("talk_tithe_1") },
                { TitheClips.AuditShuts, shut },
            },
        };
        return scene;
    }
}
