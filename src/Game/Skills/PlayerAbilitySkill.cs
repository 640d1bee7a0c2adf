using Torvik.Hero;

namespace Torvik.Skills;

/// <summary>A skill on the belt that the player uses from there.</summary>
public sealed class PlayerAbilitySkill : PlayerUpgradableSkill
{
    /// <summary>The numbers of all levels, from the first.</summary>
    public IReadOnlyList<PlayerAbilityLevel> Levels { get; set; } = [];

    /// <summary>The pool of objects with an <see cref="Skills.Ability"/>.</summary>
    public PoolData Ability { get; set; } = null!;

    /// <summary>True if the ability moves with the player, instead of staying where he used it.</summary>
    public bool InLocalSpace { get; set; }

    /// <summary>Seconds until it begins, at the player's place at that time.</summary>
    public float CastDelay { get; set; }

    /// <summary>Whether its first level is free now.</summary>
    public Func<bool> IsGift { get; set; } = static () => false;

    /// <summary>Finds the place where it would work now.</summary>
    public Func<SkillCast, SkillArea> FindArea { get; set; } = null!;

    public override int MaxLevel => Levels.Count;

    /// <summary>The numbers of the present level; null until it is learned.</summary>
    public PlayerAbilityLevel? Current => IsUnlocked ? Levels[Level - 1] : null;

    /// <summary>The numbers of the next level; null on the last.</summary>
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
