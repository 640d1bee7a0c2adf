using Torvik.Analytics;
using Torvik.Ui;

namespace Torvik.Monetization;

/// <summary>
/// Asks for one to five stars and leads to the page where players write about the game. A player who has given stars is
/// never asked again.
/// </summary>
public sealed class RateMeWindow : WindowSingleton<RateMeWindow>
{
    private const string OtherPage = "354";

    private readonly BoolRemoteValue _isActive = new("RATE_ME_ACTIVE", true);
    private readonly StringRemoteValue _appLink = new("RATE_ME_GP_LINK");
    private readonly BoolRemoteValue _usesOtherLink = new("RATE_ME_USE_ALT_LINK_GP");
    private readonly IntRemoteValue _starsForOtherLink = new("RATE_ME_ALT_LINK_COUNT", 3);
    private IDataProperty<bool>? _isUserRated;

    /// <summary>The stars: the first button gives one star, the last one five.</summary>
    public required Button[] Stars { get; init; }

    /// <summary>Asks again on another day.</summary>
    public required Button LaterButton { get; init; }

    [Runtime]
    public bool IsUserRated
    {
        get => Saved.Value;
        set => Saved.Value = value;
    }

    /// <summary>
    /// True if there is a page to which the stars lead. Without one the question would make no sense.
    /// </summary>
    private bool HasPage => Links.TryParse(_appLink.Value, out _);

    private IDataProperty<bool> Saved =>
        _isUserRated ??= DataSaveManager.Instance.GetProperty("RateMePopUpUserRated", false);

    /// <summary>Shows the window, unless it is switched off or was answered.</summary>
    public override void Show()
    {
        if (AdsConfig.Instance.ReviewMode || !_isActive.Value || IsUserRated || !HasPage)
            return;

        base.Show();
        GameEvents.RateMePopupShowed();
    }

    public void RateClicked(int stars)
    {
        GameEvents.RateMePopupClicked("rate_us");
        IsUserRated = true;
        // A publisher may want to hear from players who give few stars: they are led to a page of its own.
        if (_usesOtherLink.Value && stars <= _starsForOtherLink.Value)
            Links.Open(_appLink.Value + OtherPage);
        Links.Open(_appLink.Value);
        Hide();
    }

    public void BackButtonClicked()
    {
        GameEvents.RateMePopupClicked("later");
        Hide();
    }

    protected override void Init()
    {
        for (var i = 0; i < Stars.Length; i++)
        {
            var stars = i + 1;
            Stars[i].Clicked.Add(() => RateClicked(stars));
        }
        LaterButton.Clicked.Add(BackButtonClicked);
    }
}
