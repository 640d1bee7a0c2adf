using Orlith.CrossPromo;
using Torvik.Ui;

namespace Torvik.Monetization;

/// <summary>Lets the icons of the studio's other games into the places below it, and says what the player will find there.</summary>
public sealed class HouseIcons : Component
{
    private readonly BoolRemoteValue _areWanted = new("xpig_active", true);
    private InteractiveIconsUiOverlay _places = null!;

    protected override void OnCreate()
    {
        _places = Need<InteractiveIconsUiOverlay>();
        foreach (var place in GetAllInChildren<InteractiveIconsUiSingleDisplay>(inactive: true))
            place.Clicked += static () => InfoMessage.Show("no_such_game");
    }

    protected override void OnEnable()
    {
        if (_areWanted.Value && HousePromotion.IsWelcome)
            _places.ShowAll();
        else
            _places.UnloadAll();
    }
}
