using Device;
using Orlith;
using Oskel;
using Torvik.Privacy;
using Torvik.Ui;

namespace Torvik.Boot;

/// <summary>Shows the logo, then starts all services of the game behind the loading page.</summary>
public sealed class SplashScreen : Component
{
    private const float FadeSeconds = 0.5f;

    /// <summary>Seconds beyond the film's length, in case it never reports its end.</summary>
    private const float Patience = 1;
    private const float SdkPatience = 15;

    private float _timeLeft;
    private bool _isVideoCompleted;

    /// <summary>A black picture that covers the logo at its end.</summary>
    public required CanvasGroup Black { get; init; }

    public bool SkipLogos { get; set; }

    /// <summary>
    /// Seconds for which the game waits for the store's prices. If they come later, the shop shows them as soon as they
    /// are there.
    /// </summary>
    public float StorePatience { get; set; }

    protected override void OnCreate()
    {
        // This loads the player's settings: if he has switched the sound off, the logo is silent, too.
        _ = SoundsController.Instance;
        var player = GetInChildren<VideoPlayer>();
        if (SkipLogos || !player.Exists())
        {
            player.OrNull()?.Stop();
            OnVideoCompleted();
            return;
        }

        player.Ended += OnVideoCompleted;
        _timeLeft = player.Clip.Seconds + Patience;
    }

    protected override void OnFrame()
    {
        _timeLeft -= Time.RealDelta;
        if (_timeLeft <= 0)
            OnVideoCompleted();
    }

    private void OnVideoCompleted()
    {
        if (_isVideoCompleted)
            return;

        _isVideoCompleted = true;
        Enabled = false;
        Black.FadeTo(1, FadeSeconds).OnComplete(InitCore);
    }

    private void InitCore()
    {
        DataSaveManager.Instance.CloudSave.IsStarting = true;
        StartGame(StorePatience).Forget();
    }

    private static async Task StartGame(float storePatience)
    {
        var covered = new TaskCompletionSource();
        Handset.Current.Privacy.Page = new FirstQuestionsDesk(covered.Task);
        await Task.WhenAll(Try(StartSdk), Try(ShowLoadingPage));
        covered.SetResult();
        await Try(SyncWithServer);
        await SdkInitializer.Init(GameLoader.Load, storePatience);
    }

    /// <summary>Tries a step. The game goes on whether it fails or not.</summary>
    private static async Task Try(Func<Task> step)
    {
        try
        {
            await step();
        }
        catch (Exception error)
        {
            Game.Current.Report(error, nameof(SplashScreen));
        }
    }

    private static async Task StartSdk()
    {
        var finished = new TaskCompletionSource();
        Core.Initialize(_ => finished.TrySetResult());
        await Task.WhenAny(finished.Task, Frames.RealSeconds(SdkPatience));
        if (!finished.Task.IsCompleted)
            GameLog.Current.Warning("The SDK does not come to the end of its start; the game goes on without it.");
    }

    private static Task ShowLoadingPage()
    {
        LoadingHints.CanShowHints = false;
        return LoadingPage.Cover();
    }

    private static Task SyncWithServer()
    {
        var synced = new TaskCompletionSource();
        ServerTimeGetter.Sync(synced.SetResult);
        return synced.Task;
    }
}
