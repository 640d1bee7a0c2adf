namespace Torvik.Combat;

/// <summary>
/// Shows the numbers of hits on the target beside it. A <see cref="LegacyHealth"/> does so by itself.
/// </summary>
public sealed class HitTextPresenter : Component
{
    private IHittable? _hittable;

    public DamageTextLook Look { get; set; } = new();

    /// <summary>Sets the colour for special damage. It does not switch that colour on.</summary>
    public void SetCustomColor(Color color) => Look.Color = color;

    /// <summary>Sets the icon for special damage. It does not switch that icon on.</summary>
    public void SetCustomIcon(Sprite icon) => Look.Icon = icon;

    protected override void OnCreate() => _hittable = Need<IHittable>();

    protected override void OnEnable() => _hittable!.HitEvent += OnHit;

    protected override void OnDisable() => _hittable!.HitEvent -= OnHit;

    private void OnHit(HitResult result) => DamageText.Of(result, Look).Show(Transform);
}
