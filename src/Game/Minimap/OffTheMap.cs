namespace Torvik.Minimap;

/// <summary>
/// Beside a canvas with news that pass over the play. Time stands still on the map, so they would lie there until it is left.
/// </summary>
public sealed class OffTheMap : Component
{
    private readonly CanvasGroup _news = new();

    protected override void OnCreate() => GameObject.Add(_news);

    protected override void OnEnable()
    {
        MinimapUi.InMinimapViewChanged += Look;
        Look();
    }

    protected override void OnDisable() => MinimapUi.InMinimapViewChanged -= Look;

    private void Look() => _news.Alpha = MinimapUi.InMinimapView ? 0 : 1;
}
