using Torvik.Ui;

namespace Torvik.Skills.Knacks;

/// <summary>A knack: a skill that makes the player stronger for a while. Nothing of it is saved.</summary>
public abstract class PlayerDependentSkill : ConfigAssetWithId
{
    public string Icon { get; set; } = "";

    /// <summary>How often it can be raised after it was chosen.</summary>
    public int UseCount { get; set; } = 999;

    /// <summary>Knacks that all have to be active before this one can be chosen.</summary>
    public IReadOnlyList<PlayerDependentSkill> RequiredSkills { get; set; } = [];

    [Runtime]
    public bool IsActive { get; private set; }

    /// <summary>How often it has been raised.</summary>
    [Runtime]
    public int Level { get; private set; }

    public bool IsRequiredSkillsActive => RequiredSkills.All(static skill => skill.IsActive);

    public virtual bool IsAvailable => IsRequiredSkillsActive;

    /// <summary>True if it can be chosen, or raised.</summary>
    public bool IsOnOffer => IsAvailable && (!IsActive || Level < UseCount);

    /// <summary>What choosing it would bring; null if that can't be told in a number.</summary>
    public StatChange? Gift => Describe(IsActive ? Level + 1 : 0);

    /// <summary>Chooses it, or raises it.</summary>
    public void Choose()
    {
        if (IsActive)
            Upgrade();
        else
            Activate();
    }

    public void Activate()
    {
        IsActive = true;
        OnActivated();
    }

    public void Upgrade()
    {
        if (!IsActive || Level >= UseCount)
            return;

        Level++;
        OnUpgraded();
    }

    public void Deactivate()
    {
        (IsActive, Level) = (false, 0);
        OnDeactivated();
    }

    protected abstract void OnActivated();

    protected abstract void OnUpgraded();

    protected abstract void OnDeactivated();

    /// <summary>Describes a level; null if it can't be told in a number.</summary>
    protected virtual StatChange? Describe(int level) => null;

    /// <summary>The entry of a level; beyond the ends of a table the nearest one.</summary>
    protected static T At<T>(IReadOnlyList<T> table, int level) => table[Math.Clamp(level, 0, table.Count - 1)];
}
