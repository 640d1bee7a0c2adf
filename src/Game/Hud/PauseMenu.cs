using Orlith;
using Orlith.Localization;
using Oskel;
using Torvik.Honours;
using Torvik.Items;
using Torvik.Localization;
using Torvik.Performance;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>Pauses the game, unless others play too, and lets the player change sound and picture, or leave.</summary>
public sealed class PauseMenu : Component
{
    private static readonly Color ShiningMark = Color.Hex(0xFFD95C);
    private static readonly Color DarkMark = Color.Black.WithAlpha(.4f);

    private TimeScaleRequest? _stillness;
    private bool _isFullScreen;
    private bool _isMeasuring;

    /// <summary>True while the player reads a page that leads back here.</summary>
    private bool _isReading;

    /// <summary>The window, which is active while the game is paused.</summary>
    public required GameObject Window { get; set; }

    /// <summary>The button that opens the menu. The player may only pause while it is shown.</summary>
    public required UiAnimScalable OpenButton { get; set; }
    public required Toggle SoundSwitch { get; set; }
    public required Label QualityText { get; set; }

    /// <summary>Marks, one for each quality: the more of them shine, the better is the picture.</summary>
    public IReadOnlyList<Image> QualityMarks { get; set; } = [];
    public required Toggle ScreenSwitch { get; set; }
    public required Label LanguageText { get; set; }

    /// <summary>The settings, which are shown unless the player chooses a language.</summary>
    public GameObject? Settings { get; set; }

    /// <summary>The languages, which are shown instead of the settings.</summary>
    public required GameObject LanguageWindow { get; set; }

    public bool IsOpen => Window.Active;

    /// <summary>
    /// Opens the menu. It does nothing until its button is shown: a hasty second click was meant for the window that
    /// lay over the button.
    /// </summary>
    public void Open()
    {
        if (!IsOpen && OpenButton.State == UiAnimScalable.States.Showed)
            Show();
    }

    public void Close()
    {
        _stillness?.Release();
        WinningsView.Instance?.Shower.IsWaiting = false;
        Window.Active = false;
        LanguageWindow.Active = false;
    }

    /// <summary>Chooses the next better quality, and after the best one the plainest.</summary>
    public void ChangeQuality()
    {
        if (_isMeasuring)
            return;
        var tiers = PerformanceConfig.Instance.Tiers;
        var next = tiers.FindIndex(tier => tier.Quality == Display.Current.Quality) + 1;
        PerformanceController.Instance.Choose(tiers[next % tiers.Count].Quality);
        Redraw();
    }

    /// <summary>Chooses the best quality that the machine draws fast enough.</summary>
    public void FindQuality()
    {
        if (!_isMeasuring)
            Measure().Forget();
    }

    public void AskToLeave()
    {
        GenericPopup.Ask(PopupSettings.YesOrNo("exit_game", "exit_question"), yesClicked: Application.Quit);
    }

    public void OpenLanguages() => LanguageWindow.Active = true;

    public void OpenAchievements() => Read(static book => book.OpenAchievements());

    public void OpenLeaders() => Read(static book => book.OpenLeaders());

    /// <summary>Opens the page of what the player allows, and of his age.</summary>
    public void OpenPrivacy() => ChangePrivacy().Forget();

    protected override void OnEnable()
    {
        LocalizationController.LanguageChanged += Redraw;
        UiAnimStateMachine.StateChanged += Return;
        SoundSwitch.Changed.Add(SwitchSound);
        ScreenSwitch.Changed.Add(SwitchFullScreen);
    }

    protected override void OnDisable()
    {
        SoundSwitch.Changed.Remove(SwitchSound);
        ScreenSwitch.Changed.Remove(SwitchFullScreen);
        UiAnimStateMachine.StateChanged -= Return;
        LocalizationController.LanguageChanged -= Redraw;
        Close();
    }

    protected override void OnFrame()
    {
        // A key can change it, too.
        if (_isFullScreen != Display.Current.FullScreen)
            Redraw();
        // A match goes on during the pause, and may have something else to show.
        if (IsOpen && OpenButton.State == UiAnimScalable.States.Hidden)
            Close();
        // Every open screen takes the key for "back" for itself, this one too.
        var input = InputState.Current;
        // The pad's "back" doesn't pause: a player who closes things with it presses once too often, and has another
        // button for the pause.
        var isAsked =
            input.WasBackPressed && !input.IsChoosing && !input.Pad.WasPressed(PadButton.East)
            || input.Pad.WasPressed(PadButton.Start);
        if (!isAsked || LanguageWindow.Active)
            return;

        if (!IsOpen && !input.IsChoosing)
            Open();
        // The start button must not close the menu under a question that leads back here.
        else if (IsOpen && OpenScreens.Current.Uppermost == Window.Get<ButtonFocus>())
            Close();
    }

    protected override void OnLateFrame()
    {
        if (Settings.Exists())
            Settings.Active = !LanguageWindow.Active;
    }

    private static void SwitchSound(bool isOn) => SoundsController.Instance.IsAudioOn = isOn;

    private static void SwitchFullScreen(bool isFull) => Display.Current.FullScreen = isFull;

    private void Show()
    {
        _stillness = Time.RequestScale(0);
        WinningsView.Instance?.Shower.IsWaiting = true;
        Window.Active = true;
        Redraw();
    }

    private void Read(Action<HonoursBook> open)
    {
        if (Game.Current.Scenes.Find<HonoursBook>() is not { } book)
            return;
        Close();
        open(book);
        _isReading = true;
    }

    private void Return(UiAnimState? state)
    {
        if (_isReading && UiAnimStateMachine.IsGoingBack)
            Show();
        _isReading = false;
    }

    private async Task Measure()
    {
        _isMeasuring = true;
        Redraw();
        try
        {
            await PerformanceController.Instance.StartBenchmarking(isWanted: true);
        }
        finally
        {
            _isMeasuring = false;
            Redraw();
        }
    }

    private static async Task ChangePrivacy()
    {
        if (Core.GetService<IConsentService>() is not { } consent)
            return;
        await consent.OpenConsentManagementAsync();
        // His age matters for everything that he has just allowed.
        await consent.AskForConsentAsync(ConsentType.All);
    }

    private void Redraw()
    {
        SoundSwitch.SetSilently(SoundsController.Instance.IsAudioOn);
        _isFullScreen = Display.Current.FullScreen;
        ScreenSwitch.SetSilently(_isFullScreen);
        LanguageText.Text = GameLanguages.Current.Active?.TranslatedName ?? "";
        if (_isMeasuring)
        {
            QualityText.Text = "…";
            return;
        }
        for (var i = 0; i < QualityMarks.Count; i++)
            QualityMarks[i].Color = i <= (int)Display.Current.Quality ? ShiningMark : DarkMark;
        QualityText.Text = LocalizationController.GetString(
            Display.Current.Quality switch
            {
                Quality.Low => "quality_low",
                Quality.Medium => "quality_medium",
                Quality.High => "quality_high",
                _ => "quality_ultra",
            }
        );
    }
}
