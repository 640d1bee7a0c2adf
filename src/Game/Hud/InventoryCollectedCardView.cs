using Torvik.Equipment;
using Torvik.Items;
using Torvik.Localization;

namespace Torvik.Hud;

/// <summary>A card that flies in, can be read, and flies to where it belongs.</summary>
public sealed class InventoryCollectedCardView : Component
{
    private const float FlySeconds = .4f;
    private const float ReadSeconds = 2.2f;

    /// <summary>Seconds for which a new card can be read: the player has never seen its name before.</summary>
    private const float ReadNewSeconds = 3.4f;
    private const float LeaveSeconds = .45f;

    /// <summary>Seconds to count one more card, within the two limits that follow.</summary>
    private const float SecondsPerCard = .1f;
    private const float LeastCountSeconds = .5f;
    private const float MostCountSeconds = 1;
    private const float LeastSize = .2f;
    private static readonly Vector2 From = new(0, -260);

    /// <summary>The card that moves; its parent keeps the place.</summary>
    public required GameObject Card { get; init; }
    public required Image Background { get; init; }
    public required Image IconImage { get; init; }
    public required Label NameText { get; init; }

    public required Label LevelText { get; init; }

    /// <summary>The part of the dust for the next level that the player has.</summary>
    public required Image ProgressBar { get; init; }
    public required Label DustText { get; init; }

    /// <summary>The number of cards, shown only if there are several.</summary>
    public required Label CardsCountText { get; init; }

    /// <summary>A badge for the first card of an item.</summary>
    public required GameObject NewBadge { get; init; }

    /// <summary>The backgrounds, one for each rarity.</summary>
    public required IReadOnlyList<Sprite> Styles { get; init; }

    /// <param name="home">The place to which the card flies in the end; null if there is none.</param>
    public void Set(CollectedCard card, GameObject? home)
    {
        Background.Sprite = Styles[(int)card.Item.Rarity];
        IconImage.Sprite = Canvases.Current.Icons?.Find(card.Item.Icon);
        NameText.Text = LocalizationController.GetString(card.Item.Id);
        // A single long word would be broken anywhere, so it shrinks instead.
        NameText.IsWrapping = NameText.Text.Contains(' ');
        var gear = GearReport.Card(card.Item);
        LevelText.Text = $"{gear.Level}";
        ProgressBar.Amount = gear.Needed > 0 ? MathF.Min(1, gear.Dust / (float)gear.Needed) : 1;
        DustText.Text = gear.Needed > 0 ? $"{gear.Dust}/{gear.Needed}" : InventoryItem.MaxLevelText;
        NewBadge.Active = card.IsNew;
        Fly();
        Count(card.Count);
        Tween
            .Value(0, 1, LeaveSeconds, part => Leave(part, home))
            .SetDelay(FlySeconds + (card.IsNew ? ReadNewSeconds : ReadSeconds))
            .EndWith(Card);
    }

    private void Fly()
    {
        Card.Need<CanvasGroup>().Alpha = 1;
        Card.Rect.Position = From;
        Card.Transform.LocalScale = Vector3.One;
        Card.Transform.LocalRotation = Angles.ToRotation(new(0, 0, -25));
        Card.Rect.MoveTo(default, FlySeconds).SetEase(Ease.OutBack);
        Card.Transform.LocalRotateTo(default, FlySeconds).SetEase(Ease.OutBack);
    }

    private void Count(int cards)
    {
        CardsCountText.Text = "";
        if (cards > 1)
            Tween
                .Value(
                    1,
                    cards,
                    Math.Clamp(cards * SecondsPerCard, LeastCountSeconds, MostCountSeconds),
                    count => CardsCountText.Text = $"×{MathF.Round(count)}"
                )
                .SetDelay(FlySeconds)
                .EndWith(Card);
    }

    private void Leave(float part, GameObject? home)
    {
        if (home is not { IsActive: true })
        {
            Card.Need<CanvasGroup>().Alpha = 1 - part;
            return;
        }

        var way = Easing.Apply(part, Ease.InCubic);
        Card.Rect.Position = Rect.FromScreen(home.Rect.Middle) * way;
        Card.Transform.LocalScale = new Vector3(float.Lerp(1, LeastSize, way));
        if (part < 1)
            return;
        Card.Need<CanvasGroup>().Alpha = 0;
        home.Transform.LocalScale = new Vector3(1.35f);
        home.Transform.ScaleTo(1, .25f).SetEase(Ease.OutBack);
    }
}
