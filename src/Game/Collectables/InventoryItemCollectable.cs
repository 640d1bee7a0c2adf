using Oskel;
using Torvik.Hud;
using Torvik.Items;

namespace Torvik.Collectables;

/// <summary>Cards of a piece of equipment, with its picture, in the light of its rarity.</summary>
public sealed class InventoryItemCollectable : GenericCollectable
{
    /// <summary>Seconds until a legendary one is heard: by then it has popped up, and its content is known.</summary>
    private const float SecondsToCall = .3f;

    [Runtime]
    public InventoryItem? InvItem
    {
        get;
        set
        {
            field = value;
            if (value is null)
                return;

            Picture.Sprite = Canvases.Current.Icons?.Find(value.Icon);
            Shine.Color = value.Upgrades.CostTable.ThemeColor;
        }
    }

    public required SpriteRenderer Picture { get; init; }
    public required Halo Shine { get; init; }

    /// <summary>The sound of a legendary one, which can be heard before it is seen.</summary>
    public OskelSoundSourceCompatibilityWrapper? LegendarySound { get; init; }

    /// <summary>Particles round a legendary one while it waits.</summary>
    public ParticleSystem? LegendaryParticle { get; init; }

    public int CardsToAdd { get; set; } = 1;

    protected override void OnAppear()
    {
        base.OnAppear();
        Later(SecondsToCall, Call);
    }

    private void Call()
    {
        if (InvItem is not { Rarity: Rarity.Legendary })
            return;

        LegendarySound.OrNull()?.PlaySound();
        LegendaryParticle.OrNull()?.Play();
    }

    protected override void OnCollect()
    {
        LegendaryParticle.OrNull()?.Stop();
        if (InvItem is not null)
            InventoryCollectedView.Collect(InvItem, CardsToAdd);
    }
}
