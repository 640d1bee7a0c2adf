/*
 * Puts together the Landlady and the court where she is fought. Template wraps Pool, Pool refers
 * to TheLandlady, and Court hands Template to its zone, so her numbers and her figure reach the
 * fight by that one chain. TheLandlady builds from the inside out: the figure first, then voice
 * and sounds, then the closing scene, the entrance, the attacks and the mind that takes up the
 * last two. Court adds perches, rock and prize and ties them to the zone: completing it signs the
 * lease and removes the rock, and restoring it removes the rock as well.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Halls;
using Torvik.Content.Honours;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Arenas;
using Torvik.Enemies.Zones;
using Torvik.HardMode;
using Velmora.Achievements;

namespace Torvik.Content.Bosses;

/// <summary>Mrs. Ashworth, to whom eleven floors and a village owe their rent.</summary>
[Content]
public static class MrsAshworth
{
    /// <summary>Half as much again as other bosses have on their floors: she is the last one.</summary>
    private const int Health = 495_000;
    private const int Damage = 47;

    private const float BubbleHeight = 7.8f;

    /// <summary>Seconds for which she stays. There is tea.</summary>
    private const float SecondsToStay = 90;

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = TheLandlady);

    public static EnemyTemplate Template => Assets.Asset<EnemyTemplate>(boss => boss.SetNumbers(Pool, Health, Damage));

    public static GameObject TheLandlady()
    {
        var lady = new GameObject("Mrs. Ashworth") { LandladyFigure.Landlady().As(out var figure) };
        // LieSeconds has to outlast the scene in LeaseSigning, whose fixed waits alone make 8.2
        // seconds (3.2 to read, 2.4 to say, 2.6 of tea) before three clips are added. That scene
        // runs on her own object and stops when it is disabled.
        lady.Add(
            new BossBody
            {
                Title = "boss_landlady",
                Height = 7,
                Girth = 1.5f,
                Speed = LandladyMoves.Speed,
                ViewMiddle = .3f,
                ViewDistance = 34,
                LieSeconds = SecondsToStay,
                Farewell = 0,
                Lands = AshworthClips.SitsDown,
            }.AddTo
        );
        // LeaseSigning says talk_ashworth_2 and talk_ashworth_tea, and ShareAttack and SighAttack
        // say the lines named after them, so a key changed here must change there too.
        lady.Add(
            BossParts.Voice(
                figure.Transform,
                Voices.Ida,
                BubbleHeight,
                out var voice,
                "talk_ashworth_1",
                "talk_ashworth_sigh",
                "talk_ashworth_guests",
                "talk_ashworth_ow",
                "talk_ashworth_share",
                "talk_ashworth_2",
                "talk_ashworth_tea"
            )
        );
        lady.Add(GameSounds.Stamp.ToObject(out var stamp));
        lady.Add(GameSounds.Victory.ToObject(out var song));
        lady.Add(new HealthListener { OnDead = { BossParts.LetItSink } });
        // Stamp and song start together when the paid label goes up, not at her death, because
        // OnSigned is raised in the middle of the scene.
        lady.Add(
            new LeaseSigning
            {
                Lady = figure.Need<Animator>(),
                Voice = voice,
                OnSigned = { stamp.PlaySound, song.PlaySound },
            }
        );
        lady.Add(LandladyEntrance.Build(figure, voice).Out(out TimelinePlayer entrance));
        var attacks = new LandladyAttacks(lady, figure, voice);
        lady.Add(
            BossMind.Build(
                new()
                {
                    Scene = entrance,
                    CutsceneState = ScreenStates.Cutscene,
                    GameplayState = ScreenStates.Gameplay,
                },
                due: [attacks.Introduce(), attacks.Share(), attacks.RaiseRent(), attacks.SweepTail()],
                attacks:
                [
                    attacks.Claw(times: 1).Early(),
                    attacks.Claw(times: 2).Late(),
                    attacks.BreatheFire(),
                    attacks.ScratchAndFire(),
                    attacks.Surcharge(),
                    attacks.Drop(belowHealth: .4f),
                    attacks.Sigh(),
                ],
                breath: new()
                {
                    Distance = 4,
                    AtLeast = .9f,
                    Leash = 18,
                }
            )
        );
        return lady;
    }

    /// <summary>Her nest, two perches, and a rock that is not there yet.</summary>
    internal static GameObject Court()
    {
        var court = BossCourt.Zone("landlady", Template, at: new(0, 0, 10.5f), turn: 180, side: 50);
        court.Add(
            new GameObject("Perches")
            {
                new EnemyTeleportLocations(),
                new GameObject("Left", at: new(-11, 0, 3)),
                new GameObject("Right", at: new(11, 0, -3)),
            }
        );
        court.Add(GameSounds.Shatter.ToObject(out var crack));
        court.Add(GameSounds.RamThud.ToObject(out var thud));
        court.Add(BigRent(crack.PlaySound, thud.PlaySound).Out(out BigRock rock));
        // LeasePrize looks up the CombatZone with Need when it is created, so it goes on the court
        // that carries the zone.
        court.Add(new LeasePrize { Lease = DoubleRent.LeaseSigned });
        var zone = court.Need<CombatZone>();
        zone.OnCompleted.Add(rock.Remove);
        // The level is read at the victory, not while the court is built, and at level 0 nothing
        // is reported.
        zone.OnCompleted.Add(static () =>
        {
            if (HardModeController.Level > 0)
                AchievementsManager.Instance.ReportProgress(Deeds.BothRents);
        });
        zone.OnRestored.Add(rock.Remove);
        return court;
    }

    /// <summary>
    /// Only the inner Rock starts inactive. The outer object stays switched on to carry BigRock,
    /// which is given that body to work with.
    /// </summary>
    private static GameObject BigRent(Action crack, Action thud)
    {
        const float Size = 1.05f;

        var rent = new GameObject("Big Rent")
        {
            new GameObject("Rock", size: new(Size), active: false)
            {
                new MeshRenderer { Model = LandladyProps.BigRock },
                new CapsuleCollider
                {
                    Radius = 2.4f,
                    Height = 5,
                    Centre = new(0, 2.4f, 0),
                },
                new ContactShade { Radius = 3.2f },
            }.As(out var body),
        };
        rent.Add(
            new BigRock
            {
                Rock = body,
                OnLanded = { thud, Dust, static () => CameraRig.Main?.Shake(4, .6f) },
                OnShattered = { crack, Dust },
            }
        );
        return rent;

        // Reads the place at each call, so the dust appears where the rent is at that moment, on
        // landing and on shattering alike.
        void Dust() => Pools.Get(LandladyShots.BigShatters, at: rent.Transform.Position);
    }
}
