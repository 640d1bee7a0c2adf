using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>Pops up for a piece of ore with what it will sell for, and fades away.</summary>
public sealed class BackpackOreDisplay : Component
{
    public required UiAnimScalable Anim { get; init; }
    public required Label Price { get; init; }
    public required Image Image { get; init; }

    /// <summary>A price that is never written.</summary>
    public int Value { get; set; }

    public void SetMe(int price, Sprite? icon)
    {
        if (price == Value)
            return;
        Price.Text = $"+{PlayerFacade.Instance?.Coins.ToDisplay(price) ?? price}<sprite name=coin>";
        Image.Sprite = icon;
    }

    /// <summary>Shows what another one shows.</summary>
    public void Copy(BackpackOreDisplay other)
    {
        Price.Text = other.Price.Text;
        Image.Sprite = other.Image.Sprite;
    }
}
