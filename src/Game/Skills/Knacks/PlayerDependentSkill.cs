using Torvik.Ui;

namespace Torvik.Skills.Knacks;

/// <summary>A knack: it makes the player better for a while. Nothing of it is saved.</summary>
public abstract class PlayerDependentSkill : ConfigAssetWithId
{
    public string Icon { get; set; } = "";

    /// <summary>How often it can be raised after it was chosen.</summary>
    public int UseCount { get; set; } = 999;

    /// <summary>All of them have to be active before it can be chosen.</summary>
    public IReadOnlyList<PlayerDependentSkill> RequiredSkills { get; set; } = [];

    [Runtime]
    public bool IsActive { get; private set; }

    /// <summary>How often it has been raised.</summary>
    [Runtime]
    public int Level { get; private set; }

    public bool IsRequiredSkillsActive => RequiredSkills.All(static skill => skill.IsActive);

    public virtual bool IsAvailable => IsRequiredSkillsActive;

    /// <summary>It can be chosen, or chosen once more.</summary>
    public bool IsOnOffer => IsAvailable && (!IsActive || Level < UseCount);

    /// <summary>What choosing it would bring.</summary>
    public StatChange? Gift => Describe(IsActive ? Level + 1 : 0);

    /// <summary>Chooses it, or chooses it once more.</summary>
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

    /// <summary>Null for what can't be told in a number.</summary>
    protected virtual StatChange? Describe(int level) => null;

    /// <summary>The entry of a level; beyond the ends of a table that of the nearest one.</summary>
    protected static T At<T>(IReadOnlyList<T> table, int level) => table[Math.Clamp(level, 0, table.Count - 1)];
}
