using Torvik.Items;
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>
/// Shows the boxes that films open. A dot on its button shows that there are new ones, or that the big one waits: the
/// player may have earned that anywhere.
/// </summary>
public sealed class AdBoxView : Component
{
    private const float SecondsBetweenLooks = 0.5f;

    private readonly IDataProperty<bool> _hasNews = DataSaveManager.Instance.GetProperty(
        "AD_BOX_REWARDS_TIMER_IS_UP",
        false
    );

    // The list of contents stays the same, so that the boxes aren't drawn anew under the player's finger.
    private IReadOnlyList<Prize> _prizes = [];

    public required Page<FilmBox, FilmBoxWish> Page { get; init; }

    /// <summary>The window, which is seen while it is active.</summary>
    public required GameObject Window { get; init; }

    public required Button OpenButton { get; init; }
    public required GameObject Dot { get; init; }

    private static AdBox Box => AdBox.Instance;

    protected override void OnCreate()
    {
        Page.Wished += OnWished;
        OpenButton.Clicked.Add(Open);
        Dot.Active = _hasNews.Value;
    }

    protected override void OnStart() => Every(SecondsBetweenLooks, Look, real: true);

    private void Look()
    {
        if (Box.RenewInTime())
        {
            _hasNews.Value = !Window.Active;
            LookIntoBoxes();
        }
        if (Window.Active)
            Redraw();
        else
            Dot.Active = _hasNews.Value || Box.HasBigReward;
    }

    private void Open()
    {
        Dot.Active = _hasNews.Value = false;
        LookIntoBoxes();
        Redraw();
        Window.Active = true;
    }

    private void LookIntoBoxes() => _prizes = [.. Box.Offers.Select(static offer => offer.Prizes[0])];

    private void Redraw() =>
        Page.Show(
            new FilmBox(
                _prizes,
                Box.Opened,
                TextFormatter.FormatTime(Box.Renewal.Remaining),
                Box.BigReward.Prizes[0],
                Math.Min(Box.FilmsSeen, Box.FilmsNeeded),
                Box.FilmsNeeded,
                Box.IsStrip,
                Box.Film.IsFree
            )
        );

    private void OnWished(FilmBoxWish wish)
    {
        switch (wish)
        {
            case FilmBoxWish.Watch:
                Box.Watch(finished: Redraw);
                break;
            case FilmBoxWish.TakeBigPrize:
                Box.TakeBigReward();
                Redraw();
                break;
            case FilmBoxWish.Leave:
                Window.Active = false;
                break;
        }
    }
}
