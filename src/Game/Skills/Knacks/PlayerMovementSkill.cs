using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Skills.Knacks;

public sealed class PlayerMovementSkill : PlayerDependentSkill
{
    private const float Fastest = 2;

    private float _added;

    /// <summary>Parts of the speed. Each level adds to the ones before it.</summary>
    public IReadOnlyList<float> AdditionalMoveSpeedPercent { get; set; } = [];

    public override bool IsAvailable =>
        base.IsAvailable && PlayerFacade.Instance is { Movement.SpeedMultiplier: < Fastest };

    protected override void OnActivated() => Add(At(AdditionalMoveSpeedPercent, Level));

    protected override void OnUpgraded() => OnActivated();

    // Only its own part is taken away: other effects on the speed go on.
    protected override void OnDeactivated() => Add(-_added);

    protected override StatChange Describe(int level) =>
        new("boots", "stat_pace", 0, At(AdditionalMoveSpeedPercent, level) * 100, "%");

    private void Add(float part)
    {
        _added += part;
        PlayerFacade.Instance?.Movement.AddAdditionalMoveSpeedPercent(part);
    }
}
