/*
 * Puts together the whole fight with the Water Board under one root object. WaterBoard builds in
 * order of need: the figure first, then the voice and the members, then the entrance and the
 * attacks that use them, and last the mind that runs both. Two callbacks tie it to the fight:
 * Watch turns her head to the guest when it begins, and the death listener closes the session
 * through Adjourn.
 */
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>The Water Board in session: Aunt Bilge takes the chair, and has eight arms for everything else.</summary>
[Content]
public static class AuntBilge
{
    private const int Health = 195_000;
    private const int Damage = 60;

    private const float BubbleHeight = 7.8f;

    /// <summary>
    /// Hands over the method itself, so that asking for the pool does not build a board here.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = WaterBoard);

    public static EnemyTemplate Template => Assets.Asset<EnemyTemplate>(boss => boss.SetNumbers(Pool, Health, Damage));

    public static GameObject WaterBoard()
    {
        var board = new GameObject("Aunt Bilge") { BoardFigures.Aunt().As(out var figure) };
        // Only the figure moves to the chair. The root stays where it is, so the members seated on
        // it are not shifted.
        figure.Transform.LocalPosition = BoardTable.ChairPlace;
        var head = figure.Add(new BossGiantHeadRotator());
        board.Add(
            new BossBody
            {
                Title = "boss_water_board",
                Height = 5,
                Girth = 2,
                Speed = 0,
                // She sits further back than players can reach.
                ViewHeight = 10,
                ViewDistance = 38,
                LieSeconds = 6,
                Farewell = 4.6f,
            }.AddTo
        );
        // Adjourn speaks the last of these keys; change the two together.
        board.Add(
            BossParts.Voice(
                figure.Transform,
                Voices.Edda,
                BubbleHeight,
                out var voice,
                "talk_bilge_1",
                "talk_bilge_favour",
                "talk_bilge_against",
                "talk_bilge_carried",
                "talk_bilge_second",
                "talk_bilge_2"
            )
        );
        // One list serves both the attacks and the farewell, so both deal with the same members.
        var members = BoardTable.Seat(board);
        board.Add(
            new HealthListener
            {
                OnDead = { () => Adjourn(voice, members), head.ReturnToDefaultPosition, BossParts.LetItSink },
            }
        );
        board.Add(BoardEntrance.Build(figure, voice, Splinter).Out(out TimelinePlayer entrance));
        var attacks = new BoardAttacks(board, figure, voice, members, Splinter);
        // The lambda in OnBegun looks up the target when the fight begins, not while the board is
        // being built.
        board.Add(
            BossMind.Build(
                new()
                {
                    Scene = entrance,
                    CutsceneState = ScreenStates.Cutscene,
                    GameplayState = ScreenStates.Gameplay,
                    OnBegun = { () => Watch(board.Need<Enemy>().Target) },
                },
                due: [attacks.Vote()],
                attacks: [attacks.DualSlam(), attacks.Ink(), attacks.Agenda(count: 2), attacks.AnyOtherBusiness()],
                breath: new() { AtLeast = 1, Leash = 0 }
            )
        );
        return board;

        void Watch(GameObject? guest)
        {
            // Without a guest the head is left as it was. The target is handed over once, so a
            // later change of the enemy's target does not reach the head from here.
            const float DegreesPerSecond = 70;
            if (guest is not null)
                head.SetTarget(guest.Transform, DegreesPerSecond);
        }
    }

    /// <summary>
    /// Passed to both the entrance and the attacks, which need give only a place.
    /// </summary>
    private static void Splinter(Vector3 place) => Pools.Get(BoardShots.Splinters, at: place);

    private static void Adjourn(BossVoice voice, IReadOnlyList<BoardMember> members)
    {
        voice.Say("talk_bilge_2");
        // Takes in all members, whether or not their arms are up at that moment.
        foreach (var member in members)
            member.SayGoodbye();
    }
}
