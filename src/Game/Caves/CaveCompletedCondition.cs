using Torvik.Conditions;

namespace Torvik.Caves;

/// <summary>Met once a cave has been opened at the normal level of difficulty.</summary>
public sealed class CaveCompletedCondition : Condition
{
    public CaveLoadSettings CaveLoadSettings { get; set; } = null!;

    public override bool IsMet => CaveLoadSettings.IsUnlockedInNormal;

    protected override void OnLoad()
    {
        base.OnLoad();
        CaveLoadSettings.ValueChanged += OnChanged;
    }

    protected override void OnUnload()
    {
        base.OnUnload();
        CaveLoadSettings.ValueChanged -= OnChanged;
    }
}
