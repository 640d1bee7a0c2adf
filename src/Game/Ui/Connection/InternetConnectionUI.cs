namespace Torvik.Ui;

/// <summary>
/// A page that needs a network. Each time it is opened, players see that it looks for one; then come its contents, or a
/// message about what is wrong.
/// </summary>
public sealed class InternetConnectionUI : Component
{
    private const float FadeSeconds = 0.5f;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    private Tween[] _tweens = [];
    private int _attempt;

    public required CanvasGroup Loading { get; init; }
    public required CanvasGroup Content { get; init; }
    public required CanvasGroup Error { get; init; }

    /// <summary>
    /// Loads the contents of the page, and returns whether they have come; null if the page only needs a network.
    /// </summary>
    [Runtime]
    public Func<Task<bool>>? Load { get; set; }

    /// <summary>Looks for the network again. If there are several attempts, only the last one counts.</summary>
    public void Refresh() => RefreshAsync(++_attempt).Forget();

    protected override void OnEnable()
    {
        Content.Alpha = Error.Alpha = 0;
        Refresh();
    }

    protected override void OnDisable()
    {
        _attempt++;
        Stop();
    }

    private async Task RefreshAsync(int attempt)
    {
        Show(Loading);
        var isThere = false;
        try
        {
            isThere = await (Load ?? InternetConnection.CheckInternetConnection)()
                .WaitAsync(Patience, Game.Current.Clock);
        }
        catch (TimeoutException)
        {
            // No answer means that there is no network.
        }
        finally
        {
            if (attempt == _attempt)
                Show(isThere ? Content : Error);
        }
    }

    private void Show(CanvasGroup shown)
    {
        Stop();
        CanvasGroup[] groups = [Loading, Content, Error];
        foreach (var group in groups)
            group.IsInteractable = group.TakesPointer = group == shown;
        _tweens =
        [
            .. groups.Select(group =>
                group.FadeTo(group == shown ? 1 : 0, FadeSeconds).SetUpdate(isIndependentUpdate: true)
            ),
        ];
    }

    private void Stop()
    {
        foreach (var tween in _tweens)
            tween.Kill();
    }
}
