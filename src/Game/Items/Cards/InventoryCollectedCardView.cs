/*
 * Fills one card with a collected item and plays its short appearance. Set writes the pictures and
 * texts from the item's present state, then calls Fly, which resets the card and starts its
 * movement, turn and fade together.
 */
using Torvik.Localization;

namespace Torvik.Items;

/// <summary>A card that flies in, is read, and goes.</summary>
public sealed class InventoryCollectedCardView : Component
{
    private const float FlySeconds = .4f;
    private const float ReadSeconds = 2.2f;
    private const float LeaveSeconds = .25f;
    private static readonly Vector2 From = new(0, -260);

    /// <summary>What moves; its parent keeps the place.</summary>
    public required GameObject Card { get; init; }
    public required Image Background { get; init; }
    public required Image IconImage { get; init; }
    public required Label NameText { get; init; }

    /// <summary>How many cards towards the next level.</summary>
    public required Label CardsCountText { get; init; }

    /// <summary>Shown with the first card of an item.</summary>
    public required GameObject NewBadge { get; init; }

    /// <summary>One for each rarity.</summary>
    public required IReadOnlyList<Sprite> Styles { get; init; }

    public void Set(CollectedCard card)
    {
        var upgrades = card.Item.Upgrades;
        // The rarity's number is the index, so the sprites must stand in the order of that enum.
        Background.Sprite = Styles[(int)card.Item.Rarity];
        IconImage.Sprite = Canvases.Current.Icons?.Find(card.Item.Icon);
        NameText.Text = LocalizationController.GetString(card.Item.Id);
        // With 3 of 10 cards it shows "3/10"; on the last level there is no goal, so 2 new cards
        // show "+2".
        CardsCountText.Text = upgrades.IsMaxLevel ? $"+{card.Count}" : $"{upgrades.Cards}/{upgrades.RequiredCards}";
        CardsCountText.GameObject.Active = !card.IsNew;
        NewBadge.Active = card.IsNew;
        Fly();
    }

    private void Fly()
    {
        var group = Card.Need<CanvasGroup>();
        // An earlier run ends at 0, so without this a reused card would stay invisible.
        group.Alpha = 1;
        Card.Rect.Position = From;
        Card.Transform.LocalRotation = Angles.ToRotation(new(0, 0, -25));
        Card.Rect.MoveTo(default, FlySeconds).SetEase(Ease.OutBack);
        Card.Transform.LocalRotateTo(default, FlySeconds).SetEase(Ease.OutBack);
        // The delay counts from the start of the flight: the fade begins after 0.4 + 2.2 = 2.6
        // seconds.
        group.FadeTo(0, LeaveSeconds).SetDelay(FlySeconds + ReadSeconds);
    }
}
