/*
 * Sets up the boss's attacks and hands them to BossMind, which gets them in two groups, those that
 * are due and the ordinary ones. Mind is the way in; each private method below it fills in one
 * kind of attack, with the times at which blows land taken from RimeClips, so that they keep step
 * with the movements. The actions given by the owner are hooked into the attacks as they are
 * built. Beam also adds objects to the scene, so Mind is not free of side effects.
 */
using Torvik.Bosses;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;

namespace Torvik.Content.Bosses;

/// <summary>
/// What Madam Rime does: cold comes in lanes, in rings and from above. Four touches of it freeze a player stiff.
/// </summary>
internal sealed class RimeAttacks
{
    public required GameObject Figure { get; init; }
    /// <summary>
    /// Only the escape uses this figure of ice.
    /// </summary>
    public required IceFigure Ice { get; init; }
    public required BossVoice Voice { get; init; }
    /// <summary>
    /// Like the three actions below, this goes into the attacks' event lists while Mind runs, so it
    /// must be set before then; "required" sees to that.
    /// </summary>
    public required Action Swing { get; init; }
    public required Action Howl { get; init; }
    public required Action Crack { get; init; }
    public required Action Chime { get; init; }

    /// <summary>
    /// Call this once for each boss, when Figure already has its parts: every call hangs another
    /// beam on the bulb. The stove is looked up only when the fight has begun, and an arena or a
    /// stove that is missing is passed over.
    /// </summary>
    public TaskTree Mind(GameObject rime, TimelinePlayer entrance) =>
        BossMind.Build(
            new()
            {
                Scene = entrance,
                CutsceneState = ScreenStates.Cutscene,
                GameplayState = ScreenStates.Gameplay,
                OnBegun = { () => rime.Need<Enemy>().Arena?.GetInChildren<RinkStove>()?.TurnOff() },
            },
            due: [Museum(), Escape()],
            attacks: [Waves(count: 3).Early(), Waves(count: 5).Late(), TurnDown(), Beam(rime), Icicles()],
            breath: new()
            {
                Distance = 3.6f,
                AtLeast = .9f,
                Leash = 12,
            }
        );

    /// <summary>She cuts waves over the ice, one after the other.</summary>
    private SpecialAttack Waves(int count) =>
        new VolleyAttack
        {
            Weight = 3,
            Count = count,
            Movement = RimeMoves.Waves,
            Lands = RimeClips.FirstWave,
            Shots = RimeShots.Waves,
            Angle = (count - 1) * 32,
            Length = 26,
            Width = 3.2f,
            SecondsBetween = RimeClips.BetweenWaves,
            Warning = 1.05f,
            Damage = 1.6f,
            OnWarning = { Chime },
            OnShot = { Swing },
        };

    /// <summary>
    /// The strike waits for the moment in the clip at which the valve turns, and the cold appears
    /// together with the crack.
    /// </summary>
    private SpecialAttack TurnDown() =>
        new BlowAttack
        {
            Weight = 3,
            Within = 7,
            Shape = AttackShape.Circle(5.5f),
            Movement = RimeMoves.TurnDown,
            Lands = RimeClips.ValveTurns,
            Warning = 1.15f,
            Damage = 2.2f,
            KnockBack = 14,
            OnWarning = { Howl },
            OnStrike = { Crack, () => Show(RimeEffects.ColdPool) },
        };

    private SpecialAttack Beam(GameObject rime)
    {
        // The two ends have different parents. The spot belongs to the boss herself, while the
        // beam hangs on the bulb's bone and follows her hand, with the spot as its target.
        var spot = new GameObject("Beam spot") { RimeEffects.BeamHit() };
        var beam = new GameObject("Frost beam", active: false) { new FrostBeam { Target = spot.Transform } };
        spot.Active = false;
        // The figure must have a part named "Bulb"; the "!" checks nothing at run time. Inactive
        // parts are searched too, so it need not be showing yet.
        Figure.GetAllInChildren<OnBone>(inactive: true).Find(static part => part.Name == "Bulb")!.GameObject.Add(beam);
        rime.Add(spot);
        return new SweepAttack
        {
            Weight = 2,
            Cooldown = 8,
            HealthBelow = .85f,
            Aim = RimeMoves.Aim,
            Burn = RimeMoves.Beam,
            Spot = spot.Transform,
            Beam = [spot, beam],
            Speed = 3.4f,
            SecondsBetween = .75f,
            Damage = .9f,
            OnWarning = { Chime },
            OnFlow = { Howl },
        };
    }

    /// <summary>Icicles fall from the roof. Nobody melts her meanwhile.</summary>
    private SpecialAttack Icicles() =>
        new LobAttack
        {
            Weight = 2,
            HealthBelow = .7f,
            Movement = RimeMoves.Stamp,
            Lands = RimeClips.FirstStamp,
            Shots = RimeShots.Icicles,
            Places = RimeRink.IciclePlaces,
            Count = 7,
            SecondsBetween = .18f,
            IsInvincible = true,
            Damage = 1.3f,
            OnWarning = { Howl },
            OnStrike = { Crack, static () => CameraRig.Main?.Shake(2, .4f) },
        };

    /// <summary>Her escape when she loses much health at once.</summary>
    private SpecialAttack Escape() =>
        new StatueEscape
        {
            WhenHurt = .09f,
            Cooldown = 9,
            Ice = Ice,
            Damage = 1.95f,
            KnockBack = 12,
            OnWarning = { Chime },
            OnStrike = { Crack },
        };

    /// <summary>
    /// The endless cooldown keeps it from coming round a second time. It becomes possible once her
    /// health is below half.
    /// </summary>
    private SpecialAttack Museum() =>
        new MuseumAttack
        {
            HealthBelow = .5f,
            Cooldown = float.PositiveInfinity,
            Damage = 1.3f,
            Voice = Voice,
            OnStrike = { Chime },
        };

    /// <summary>
    /// The place is read when the effect is shown, not when the attack is built, so it appears
    /// where she stands by then.
    /// </summary>
    private void Show(PoolData effect) => Pools.Get(effect, at: Figure.Transform.Position);
}
