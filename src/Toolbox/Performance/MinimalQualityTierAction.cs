namespace Torvik.Performance;

/// <summary>Tells a scene after each change of the picture's quality whether it is good enough for something.</summary>
public sealed class MinimalQualityTierAction : Component
{
    public Quality MinQualityLevel { get; set; }
    public Signal<bool> OnQualityChanged { get; } = [];

    protected override void OnCreate() => Display.Current.QualityChanged += OnQualityLevelChanged;

    protected override void OnDestroy() => Display.Current.QualityChanged -= OnQualityLevelChanged;

    private void OnQualityLevelChanged(Quality quality) => OnQualityChanged.Raise(quality >= MinQualityLevel);
}
