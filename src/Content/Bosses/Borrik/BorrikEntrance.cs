/*
 * Stages Borrik's entrance as one object that holds a timeline player, the player's ticket, the
 * dust and three cameras. Build creates them and lays camera cuts, visibility, sounds and shakes
 * on a single timeline. Call runs at time 0 and fills in what depends on the player, because his
 * position is looked up only when the scene plays. The bell, thump and roar come from the caller
 * as actions.
 */
using Torvik.Bosses;
using Torvik.Content.Halls;
using Torvik.Enemies;
using Torvik.Hero;

namespace Torvik.Content.Bosses;

/// <summary>"Next." It is your number, and he has to stand up for the first time in years.</summary>
internal static class BorrikEntrance
{
    private const double LooksUp = .95;
    private const double LooksDown = 1.95;
    private const double Rises = 3.1;
    /// <summary>
    /// The clip times are counted from the moment he rises. Moving Rises therefore shifts the
    /// thump, the roar, the shakes, the dust and the end of the scene together.
    /// </summary>
    private const double FallsBack = Rises + BorrikClips.FallsBack;
    private const double IsUp = Rises + BorrikClips.IsUp;
    private const double End = IsUp + .55;

    /// <param name="bell">Rings for the next number.</param>
    /// <param name="thump">Heard when he sits down again at once.</param>
    /// <param name="roar">Heard when he is up.</param>
    public static GameObject Build(GameObject borrik, BossVoice voice, Action bell, Action thump, Action roar)
    {
        var player = new TimelinePlayer();
        var ticket = BorrikHall.YourNumber();
        var dust = BorrikEffects.GettingUp();
        // Both start switched off and are shown by their activation tracks. The dust is a burst at
        // time 0 of its own system, so if it were on from the start it would be spent before he is
        // up.
        dust.Active = ticket.Active = false;
        // The throne lies towards negative Z from the origin of the scene, at the same distance at
        // which the two throne cameras aim.
        dust.Transform.LocalPosition = new(0, BorrikClips.ThroneHeight, -ThroneSeat.Distance);
        var scene = new GameObject("Entrance")
        {
            player,
            ticket,
            dust,
            HallReveal.Shot(new(-3.4f, 5.4f, 4.6f), new(0, 4.1f, -ThroneSeat.Distance)).Out(out VirtualCamera face),
            HallReveal.Shot(new(7.5f, 3.2f, 6), new(0, 4.4f, -ThroneSeat.Distance)).Out(out VirtualCamera below),
            Ticket().Out(out VirtualCamera visitor),
        };
        // The camera rows meet end to end, so no moment before End is without a shot. Call has to
        // run before LooksUp, when the visitor camera takes over.
        player.Timeline = new Timeline(End)
        {
            new CameraTrack
            {
                { 0, LooksUp, face, .5f },
                { LooksUp, LooksDown, visitor, 0 },
                { LooksDown, Rises, face, 0 },
                { Rises, End, below, .3f },
            },
            new ActivationTrack("Ticket", ticket, after: false) { { 0, Rises } },
            new ActivationTrack("Dust", dust, after: false) { { IsUp, End } },
            new SignalTrack
            {
                { 0, () => Call(borrik, ticket, visitor) },
                { 0, bell },
                { BorrikClips.NumberIsRead, () => voice.Say("talk_borrik_yours") },
                { FallsBack, thump },
                { FallsBack, static () => CameraRig.Main?.Shake(3, .4f) },
                { IsUp, roar },
                { IsUp, static () => CameraRig.Main?.Shake(4, .6f) },
            },
        };
        return scene;
    }

    private static void Call(GameObject borrik, GameObject ticket, VirtualCamera visitor)
    {
        var enemy = borrik.Need<Enemy>();
        enemy.Animator.Play(BorrikMoves.ReadsNumber, fade: .15f);
        // His animation has already started by now, so it plays even without a player; only the
        // ticket and the camera are then left unplaced.
        if (PlayerFacade.Instance is not { } player)
            return;

        visitor.Follow = player.Transform;
        // Set once, in world space: the ticket stays where it was hung, while the camera goes on
        // following the player.
        ticket.Transform.Position = player.Transform.Position + BorrikHall.OverHead;
        ticket.Transform.Rotation = BorrikHall.ToCamera;
    }

    /// <summary>A camera that sees the player and the ticket above him.</summary>
    private static GameObject Ticket() =>
        new("Ticket shot")
        {
            new VirtualCamera
            {
                Priority = -1,
                Body = new Framing
                {
                    Distance = 12,
                    Pitch = 30,
                    Offset = new(0, 2, 0),
                },
            },
        };
}
