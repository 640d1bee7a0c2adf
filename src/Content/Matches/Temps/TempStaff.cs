using Torvik.Combat;
using Torvik.Content.Clips;
using Torvik.Content.Enemies;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Enemies.Attacks;

namespace Torvik.Content.Matches;

/// <summary>
/// The minions of matches, in the colour of their side. Without orders they fight everybody who comes near, as all of
/// the staff.
/// </summary>
[Content]
public static class TempStaff
{
    private static readonly AnimatorController Jabs = StaffMoves.Clerk(
        StaffMoves.Swing(NibClips.Jab, NibClips.JabHits)
    );
    private static readonly AnimatorController Blows = StaffMoves.Clerk(
        StaffMoves.Swing(HumanClips.Stamp, HumanClips.StampHits)
    );

    private const float UsualSpeed = 6;

    public static PoolData TrowelPool => Assets.Asset<PoolData>(pool => pool.Reference = TrowelTemp);
    public static PoolData RakePool => Assets.Asset<PoolData>(pool => pool.Reference = RakeTemp);
    public static PoolData PotPool => Assets.Asset<PoolData>(pool => pool.Reference = PotTemp);

    /// <summary>A guard who stays where he is put.</summary>
    public static PoolData GuardPool => Assets.Asset<PoolData>(pool => pool.Reference = PotGuard);

    /// <summary>The temps by the level of the house that sends them, or by their wages.</summary>
    public static IReadOnlyList<PoolData> Pools => [TrowelPool, RakePool, PotPool];

    /// <summary>
    /// A dozen of them strike each other all the time: if each cried out, the player would hear nothing else.
    /// </summary>
    private static StaffVoice Voice =>
        new()
        {
            Threat = GameSounds.NibSqueaks,
            Blow = GameSounds.Swing,
            LastCry = GameSounds.NibGivesUp,
            Talk = GameSounds.ClerkMutters,
            IsArmed = true,
        };

    public static GameObject TrowelTemp() =>
        Temp("Trowel Temp", TempModels.Trowel, Jabs, height: 1.9f, girth: .6f, weight: .65f, reach: 1.3f, speed: 7)
            .With<GoesNextDoor>();

    public static GameObject RakeTemp() =>
        Temp("Rake Temp", TempModels.Rake, Jabs, height: 2.4f, girth: .6f, weight: .8f, reach: 1.9f)
            .With<GoesNextDoor>();

    public static GameObject PotTemp() => Pot("Pot Temp", speed: 4.8f).With<GoesNextDoor>();

    public static GameObject PotGuard() => Pot("Pot Guard").With<StaysAtPost>();

    private static GameObject Pot(string name, float speed = UsualSpeed) =>
        Temp(name, TempModels.Pot, Blows, height: 2.9f, girth: .95f, weight: 1.6f, reach: 1.7f, speed);

    private static GameObject Temp(
        string name,
        Character character,
        AnimatorController moves,
        float height,
        float girth,
        float weight,
        float reach,
        float speed = UsualSpeed
    )
    {
        var temp = new GameObject(name)
        {
            new StaffBody
            {
                Character = character,
                Moves = moves,
                Voice = Voice,
                Height = height,
                Girth = girth,
                Weight = weight,
                AttackRange = reach + .9f,
                Speed = speed,
                Sight = 11,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1, reach), radius: .95f).Out(out HitTrigger fist),
            new EnemyMeleeAttackState { TriggerOne = fist, AimSeconds = .42f },
            new NetworkTeamMember { NetworkTeam = TeamManager.NeutralTeam },
        };
        temp.TakeSharedSides();
        temp.Add(new TeamTint { Renderers = [temp.Need<SkinnedRenderer>()] });
        temp.Add(new TeamHealthColor());
        return temp;
    }
}
