using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Hangs a bar over its place that shows how much of it is taken over.</summary>
public sealed class TakingOverPresenter : Component
{
    private TakeOverProgressWorldSpace? _progressBar;

    public required PoolData ProgressBarPoolData { get; init; }

    public Vector3 Offset { get; set; } = new(0, 3, 0);

    /// <param name="progress">From 0 to 1; the bar is seen above 0.</param>
    public void SetProgress(float progress) => _progressBar.OrNull()?.SetProgress(progress);

    protected override void OnStart()
    {
        if (DynamicElementsCanvas.Instance is not { } canvas)
            return;

        _progressBar = Pools.Get<TakeOverProgressWorldSpace>(
            ProgressBarPoolData,
            canvas.GetTransform(DynamicElementsCanvas.Layer.Default)
        );
        _progressBar.SetOffset(Offset);
        _progressBar.SetTarget(Transform);
        _progressBar.SetProgress(0);
    }

    protected override void OnDestroy()
    {
        if (_progressBar.Exists())
            Pools.TryReturn(ProgressBarPoolData, _progressBar);
    }
}
