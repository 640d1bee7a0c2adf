using Orlith;
using Torvik.Ui;

namespace Torvik.Boot;

/// <summary>Shows the logo, then starts everything that the game stands on behind the loading page.</summary>
public sealed class SplashScreen : Component
{
    private const float FadeSeconds = 0.5f;

    /// <summary>More than the film's length, in case it never reports its end.</summary>
    private const float Patience = 1;

    private float _timeLeft;
    private bool _isVideoCompleted;

    /// <summary>Covers the logo at its end.</summary>
    public required CanvasGroup Black { get; init; }

    public bool SkipLogos { get; set; }

    protected override void OnCreate()
    {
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

    private static void InitCore()
    {
        // Whatever becomes of the SDK, the game goes on.
        DataSaveManager.Instance.CloudSave.IsStarting = true;
        Core.Initialize(_ => InitWithLoading());
    }

    private static void InitWithLoading()
    {
        LoadingHints.CanShowHints = false;
        var window = WindowsManager.Generic.LoadingWindow;
        window.Shown += SyncWithServer;
        window.Show();

        void SyncWithServer()
        {
            window.Shown -= SyncWithServer;
            ServerTimeGetter.Sync(InitSdk);
        }
    }

    private static void InitSdk() => SdkInitializer.Init(GameLoader.Load).Forget();
}
