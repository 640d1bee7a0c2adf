namespace Torvik.Skills;

/// <summary>
/// A place on the belt. It keeps the name of an unknown skill, which another version of the game may know.
/// </summary>
public sealed class SkillSlot(int number, int price, PlayerSkillsCollection skills)
{
    private readonly IDataProperty<string> _ability = DataSaveManager.Instance.GetProperty(
        $"slot_{number}_Ability",
        ""
    );
    private readonly IDataProperty<bool> _isLocked = DataSaveManager.Instance.GetProperty(
        $"slot_{number}_Locked",
        price > 0
    );

    /// <summary>The number of the place, from 1.</summary>
    public int Number => number;

    /// <summary>The price in gems, while it is locked.</summary>
    public int Price => price;

    public bool IsLocked
    {
        get => _isLocked.Value;
        internal set => _isLocked.Value = value;
    }

    public bool IsFree => !IsLocked && _ability.Value.Length == 0;

    public PlayerAbilitySkill? Skill
    {
        get => !IsLocked && skills.Find(_ability.Value) is { IsUnlocked: true } skill ? skill : null;
        internal set => _ability.Value = value?.Id ?? "";
    }
}
