using Device;
using Orlith.ModuleInfo;

namespace Orlith.Privacy.Usercentrics;

/// <summary>The settings of the consent platform that asks the player.</summary>
public sealed class UsercentricsConfigNode : ConfigNode
{
    public override string Key => "usercentrics";

    /// <summary>
    /// The rules by which the platform begins to ask: those for minors, until the player's age is known.
    /// </summary>
    public string RuleSetId { get; set; } = "";

    /// <summary>The rules for players who are old enough.</summary>
    public string GeneralRuleSetId { get; set; } = "";

    /// <summary>True to ask all players by <see cref="RuleSetId"/>.</summary>
    public bool UseGeneralRuleSetRegardlessOfAge { get; set; }

    public PrivacyLayout PopupLayout { get; set; }

    /// <summary>True to ask at each start, even players who have answered.</summary>
    public bool ForcePopupDisplay { get; set; }

    public override IEnumerable<ValidationResult> ValidatePrebuild()
    {
        if (RuleSetId.Length == 0 || GeneralRuleSetId.Length == 0)
            yield return new(ValidationSeverity.Warning, "A rule set is missing.");
        if (UseGeneralRuleSetRegardlessOfAge != CoreModuleInfo.Modules.ContainsKey("admob_mediation"))
            yield return new(
                ValidationSeverity.BuildBlockingError,
                "Use General Rule Set Regardless Of Age must be enabled when AdMob Mediation is installed and disabled when AdMob Mediation is not installed."
            );
    }
}
