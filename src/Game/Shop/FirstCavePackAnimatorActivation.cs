using Torvik.Conditions;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>
/// Reveals a ware that has become available, once in a player's life. When its part of the shop is in sight, the ware
/// grows in place of its teaser. This component is beside the ware, not on it.
/// </summary>
public sealed class FirstCavePackAnimatorActivation : ConditionComponent
{
    private const float SecondsBeforeLook = 1;
    private const float SecondsToGrow = .6f;

    private IDataProperty<bool>? _isShown;
    private bool _hasPassed;
    private bool _looks;
    private Vector2 _offset;

    /// <summary>The name under which it is saved that the ware was revealed.</summary>
    public required string ConditionActivatorId { get; init; }

    /// <summary>While this is met, the ware is there without being revealed.</summary>
    public Condition? NotShowCondition { get; init; }

    /// <summary>The sections of the shop.</summary>
    public required SectionScroll Sections { get; init; }

    /// <summary>The section that has to be in sight.</summary>
    public required GameObject CavePacksSection { get; init; }

    /// <summary>The ware.</summary>
    public required GameObject CavePack1 { get; init; }

    /// <summary>The teaser that is there until then.</summary>
    public GameObject? CavePackTeaser { get; init; }

    /// <summary>Raised when the ware is revealed, for sounds and particles.</summary>
    public Signal OnReveal { get; } = [];

    private bool CannotPlayAnimation => NotShowCondition is { IsMet: true } || IsShown.Value;

    private IDataProperty<bool> IsShown =>
        _isShown ??= DataSaveManager.Instance.GetProperty($"{ConditionActivatorId}_shown", false);

    protected override void OnEnable()
    {
        base.OnEnable();
        _looks = false;
        SetCavePackScale();
        Later(SecondsBeforeLook, () => _looks = !CannotPlayAnimation, real: true);
    }

    protected override void OnConditionPassed() => _hasPassed = true;

    protected override void OnConditionNotPassed() => _hasPassed = false;

    protected override void OnFrame()
    {
        // A player who scrolls to another part only passes by, and the list doesn't move by itself while a finger drags
        // it.
        var list = Sections.Scroll;
        var rests = list.Offset == _offset && !list.IsDragged;
        _offset = list.Offset;
        if (rests && _looks && _hasPassed && list.Shows(CavePacksSection))
            ShowAnimation();
    }

    private void SetCavePackScale()
    {
        CavePack1.Transform.LocalScale = CannotPlayAnimation ? Vector3.One : Vector3.Zero;
        CavePackTeaser?.Active = !CannotPlayAnimation;
    }

    private void ShowAnimation()
    {
        _looks = false;
        if (!CannotPlayAnimation)
        {
            IsShown.Value = true;
            Sections.GoTo(CavePacksSection);
            OnReveal.Raise();
        }
        CavePackTeaser?.Active = false;
        CavePack1.Transform.ScaleTo(1, SecondsToGrow).SetEase(Ease.OutBack).SetUpdate(isIndependentUpdate: true);
    }
}
