using Torvik.Hero;
using Torvik.Multiplayer;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>A pop-up that shows a piece of ore with its price, and fades away.</summary>
public sealed class BackpackOreDisplay : Component
{
    public required UiAnimScalable Anim { get; init; }
    public required Label Price { get; init; }
    public required Image Image { get; init; }

    /// <summary>A price that changes nothing when it is set.</summary>
    public int Value { get; set; }

    public void SetMe(int price, Sprite? icon)
    {
        if (price == Value)
            return;
        // Matches have money of their own.
        var money = MultiplayerPlayerSetter.Instance?.MultiplayerCurrency ?? PlayerFacade.Instance?.Coins;
        Price.Text = $"+{money?.ToDisplay(price) ?? price}<sprite name={money?.Icon ?? "coin"}>";
        Image.Sprite = icon;
    }

    /// <summary>Shows the same as another pop-up.</summary>
    public void Copy(BackpackOreDisplay other)
    {
        Price.Text = other.Price.Text;
        Image.Sprite = other.Image.Sprite;
    }
}
