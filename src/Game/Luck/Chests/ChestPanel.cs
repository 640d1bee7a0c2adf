using Torvik.Ui;

namespace Torvik.Luck;

/// <summary>Shows the chest in front of which the player stands, and opens it in the way that he chooses.</summary>
public sealed class ChestPanel : MonoSingleton<ChestPanel>
{
    private AdsChest? _current;

    public required Page<ChestInReach, ChestWish> Page { get; init; }

    public bool IsOpen => Page.Shown is { Offer: not null };

    public void Show(AdsChest chest)
    {
        _current = chest;
        Page.Show(new(chest.Offer));
    }

    /// <summary>Updates the price when the player's money has changed.</summary>
    public void Redraw(AdsChest chest)
    {
        if (_current == chest && Page.Shown?.Offer?.Price != chest.Offer.Price)
            Show(chest);
    }

    public void Hide(AdsChest chest)
    {
        if (_current == chest)
            Hide();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Page.Wished += OnWished;
    }

    private void Hide()
    {
        _current = null;
        Page.Show(new(null));
    }

    private void OnWished(ChestWish wish)
    {
        if (_current is not { } chest)
            return;
        switch (wish)
        {
            case ChestWish.Open:
                chest.Open();
                break;
            case ChestWish.Pay:
                chest.Pay();
                break;
            case ChestWish.WatchFilm:
                chest.WatchFilm();
                break;
            default:
                Hide();
                break;
        }
    }
}
