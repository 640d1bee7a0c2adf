using Torvik.Hero;

namespace Torvik.Skills;

/// <summary>A skill that hangs on the belt and is let loose from there.</summary>
public sealed class PlayerAbilitySkill : PlayerUpgradableSkill
{
    /// <summary>From the first on.</summary>
    public IReadOnlyList<PlayerAbilityLevel> Levels { get; set; } = [];

    /// <summary>An object with an <see cref="Skills.Ability"/>.</summary>
    public PoolData Ability { get; set; } = null!;

    /// <summary>The ability goes with the player, instead of staying where it was let loose.</summary>
    public bool InLocalSpace { get; set; }

    /// <summary>Seconds until it begins, where the player is by then.</summary>
    public float CastDelay { get; set; }

    /// <summary>Whether its first level costs nothing now.</summary>
    public Func<bool> IsGift { get; set; } = static () => false;

    /// <summary>Where it would work now.</summary>
    public Func<SkillCast, SkillArea> FindArea { get; set; } = null!;

    public override int MaxLevel => Levels.Count;

    /// <summary>What it can do now; null until it is learned.</summary>
    public PlayerAbilityLevel? Current => IsUnlocked ? Levels[Level - 1] : null;

    /// <summary>What the next level would bring; null on the last.</summary>
    public PlayerAbilityLevel? Next => Level < Levels.Count ? Levels[Level] : null;

    protected override IEnumerable<SkillRequirement> NextRequirements =>
        [.. base.NextRequirements, .. Next?.Requirements ?? []];

    internal void LetLoose(PlayerFacade player, PlayerAbilityLevel level)
    {
        if (CastDelay > 0)
            player.Later(CastDelay, Begin);
        else
            Begin();

        void Begin() =>
            Pools
                .Get<Ability>(
                    Ability,
                    InLocalSpace ? player.GameObject : null,
                    player.Transform.Position,
                    player.Transform.Rotation
                )
                .Begin(new SkillCast(player, level));
    }

    protected override int GetPrice(int level) => level == 1 && IsGift() ? 0 : Levels[level - 1].Price;
}
