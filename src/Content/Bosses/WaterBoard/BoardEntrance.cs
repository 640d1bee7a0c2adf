/*
 * Builds the scene of her entrance as one object that holds a timeline player, two cameras, hidden
 * effects and sounds. The parts are made first and caught in variables, because the tracks of the
 * timeline refer to them. While it plays, the tracks switch cameras and effects, and signals set
 * off sound, shaking, slow motion and her first line. Splinters are left to the caller, who gets
 * the place in the world where a hand lands.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Content.Halls;
using Torvik.Content.Sounds;

namespace Torvik.Content.Bosses;

/// <summary>She rises out of the lake, lays both hands on the table, and the meeting is open.</summary>
internal static class BoardEntrance
{
    private const double Surfaces = .25;
    /// <summary>
    /// The spray is switched on at 2.7 and bursts 0, .15 and .3 seconds later. At 2.95 two bursts
    /// are out and the third is just due, so this time must move with the spray.
    /// </summary>
    private const double SprayHangs = 2.95;
    private const double End = 4.8;

    public static GameObject Build(GameObject figure, BossVoice voice, Action<Vector3> splinter)
    {
        const float HandAside = 4.8f;

        var player = new TimelinePlayer();
        var scene = new GameObject("Entrance")
        {
            player,
            HallReveal.Shot(new(-9, 15, 27), new(0, 4.5f, -4)).Out(out VirtualCamera far),
            HallReveal.Shot(new(3.4f, 9.4f, 18), new(0, 5.6f, -3)).Out(out VirtualCamera near),
            Hidden(BoardEffects.RaftExplosion(), new(0, -1, -4)).As(out var fountain),
            Hidden(BoardEffects.Spray(), new(0, 5, -4)).As(out var spray),
            GameSounds.Splash.ToObject(out var splash),
            GameSounds.RamThud.ToObject(out var thud),
        };
        player.Timeline = new Timeline(End)
        {
            new CameraTrack { { 0, 2.6, far, .3f }, { 2.6, End, near, .9f } },
            new AnimationTrack("Chair", figure) { { 0, BilgeClips.Intro, End } },
            new ActivationTrack("Fountain", fountain, after: false) { { Surfaces, 3 } },
            new ActivationTrack("Spray", spray, after: false) { { 2.7, 4.5 } },
            new SignalTrack
            {
                { Surfaces, splash.PlaySound },
                { Surfaces, static () => CameraRig.Main?.Shake(3, .7f) },
                { BilgeClips.RightHandLands, () => Land(HandAside) },
                { BilgeClips.LeftHandLands, () => Land(-HandAside) },
                // Time nearly stops while the water that she has splashed hangs in the air.
                { SprayHangs, () => Slow(target: .1f, step: .1f, hold: 1) },
                { BilgeClips.LooksUp, () => voice.Say("talk_bilge_1") },
            },
        };
        return scene;

        // The place is given in the space of the scene and turned into a world point, so the
        // splinters follow wherever the scene is put. Only the side differs between the hands: 4.8
        // or -4.8.
        void Land(float aside)
        {
            thud.PlaySound();
            Slow(target: .7f, step: .15f, hold: .4f);
            CameraRig.Main?.Shake(4, .4f);
            splinter(scene.Transform.ToWorldPoint(new(aside, 0, 10)));
        }

        // A player who skips the scene doesn't want to wait for slow motion.
        void Slow(float target, float step, float hold)
        {
            if (!player.IsSkipping)
                TimeSlower.Play(target, interval: .1f, step, hold, lowest: .1f);
        }
    }

    /// <summary>
    /// The effect has to be inactive until its track switches it on; otherwise its bursts would go
    /// off as soon as the scene exists.
    /// </summary>
    private static GameObject Hidden(GameObject effect, Vector3 place)
    {
        effect.Transform.LocalPosition = place;
        effect.Active = false;
        return effect;
    }
}
