using Orlith;
using Orlith.CrossPromo;
using Torvik.Ui;

namespace Torvik.Monetization;

/// <summary>
/// Shows the icons of the studio's other games in the places below it, and reports which games the player will find
/// there.
/// </summary>
public sealed class HouseIcons : Component
{
    private readonly BoolRemoteValue _areWanted = new("xpig_active", true);
    private InteractiveIconsUiOverlay _places = null!;

    /// <summary>
    /// A button that leads to a page of these games. It is there as soon as the page is, even for players who have them
    /// all.
    /// </summary>
    public required GameObject AllGames { get; init; }

    private bool AreWelcome => _areWanted.Value && HousePromotion.IsWelcome;

    protected override void OnCreate()
    {
        _places = Need<InteractiveIconsUiOverlay>();
        foreach (var place in GetAllInChildren<InteractiveIconsUiSingleDisplay>(inactive: true))
            place.Clicked += static () => InfoMessage.Show("no_such_game");
    }

    protected override void OnEnable()
    {
        if (AreWelcome)
            _places.ShowAll();
        else
            _places.UnloadAll();
        OnFrame();
    }

    protected override void OnFrame() =>
        AllGames.Active =
            AreWelcome
            && Core.GetService<ICrossPromoService>() is { } service
            && service.IsAdAvailable(AdUnit.MoreGames);
}
