using Torvik.Localization;

namespace Torvik.Ui;

/// <summary>
/// Counts down to an advertisement, and offers a way to avoid it. The code that shows it first sets
/// <see cref="TotalTime"/>, and then waits for <see cref="IsAdReady"/>.
/// </summary>
public sealed class AdTeaserWindow : Window
{
    private static readonly WindowConfig.Options AtOnce = new(0, 0, 0);
    private static readonly PerGame<float> Total = new(static () => 3);
    private static readonly PerGame<bool> Ready = new();

    /// <summary>Seconds before the end at which the button for the offer goes.</summary>
    private readonly FloatRemoteValue _timeToHideExit = new("ad_teaser_time_to_hide_exit", 0.25f);
    private float _timeLeft;

    /// <summary>Seconds of the countdown.</summary>
    public static float TotalTime
    {
        get => Total.Value;
        set => Total.Value = value;
    }

    /// <summary>True if the countdown is over, or the offer was bought.</summary>
    public static bool IsAdReady
    {
        get => Ready.Value;
        set => Ready.Value = value;
    }

    public required Image FillImage { get; init; }
    public required Label TimeText { get; init; }

    /// <summary>The button that opens the offer instead of the advertisement.</summary>
    public required Button CloseButton { get; init; }

    /// <summary>The visible part of the window.</summary>
    public required CanvasGroup Content { get; init; }

    /// <summary>The offer; without one the advertisement can't be avoided.</summary>
    public ISpecialOffer? SpecialOffer { get; set; }

    protected override void Init() => CloseButton.Clicked.Add(OpenOffer);

    protected override void OnShow()
    {
        IsAdReady = false;
        Count();
    }

    protected override void OnFrame()
    {
        _timeLeft -= Time.RealDelta;
        Draw();
        if (_timeLeft <= 0)
            Finish();
    }

    private void Count()
    {
        _timeLeft = TotalTime;
        ShowContent(true);
        Draw();
        Enabled = true;
    }

    private void Draw()
    {
        var exit = _timeToHideExit.Value;
        FillImage.Amount = 1 - (_timeLeft - exit) / MathF.Max(0.01f, TotalTime - exit);
        TimeText.Text = TextFormatter.FormatTime(TimeSpan.FromSeconds(MathF.Max(0, _timeLeft)));
        CloseButton.GameObject.Active = SpecialOffer is { CanBuy: true } && _timeLeft > exit;
    }

    private void Finish()
    {
        Enabled = false;
        IsAdReady = true;
        // The next page lies over this window while that fades.
        ShowContent(false);
        Hide();
    }

    private void OpenOffer()
    {
        // This window would lie over the offer.
        Hide(AtOnce);
        SpecialOffer!.Bought += OnBought;
        SpecialOffer.Closed += OnClosed;
        SpecialOffer.Open();
    }

    private void OnClosed()
    {
        Forget();
        Show(AtOnce);
    }

    private void OnBought()
    {
        Forget();
        Finish();
    }

    private void Forget()
    {
        SpecialOffer!.Bought -= OnBought;
        SpecialOffer.Closed -= OnClosed;
    }

    private void ShowContent(bool isShown)
    {
        Content.Alpha = isShown ? 1 : 0;
        Content.IsInteractable = isShown;
        Content.TakesPointer = isShown;
    }
}
