/*
 * Lays out a walk-over pad for each item in the catalogue and equips the local player with the
 * item of the pad they enter. Everything places the pads in rows through Build, which gives each
 * one a trigger and a PracticeOffer that holds its item; OnTriggerEnter does the rest.
 */
using Torvik.Content.Items;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Places;

namespace Torvik.Content.Hero;

/// <summary>A thing to wear that the player puts on by walking over it.</summary>
public sealed class PracticeOffer : Component
{
    private const int RowLength = 13;
    private const float Gap = 2.3f;

    public required InventoryItem Item { get; init; }

    /// <summary>Everything there is, in rows.</summary>
    /// <param name="at">The middle of the first row.</param>
    public static GameObject Everything(Vector3 at)
    {
        var all = new GameObject("Things to wear", at: at);
        foreach (var item in ItemCatalogue.Items.List)
        {
            // Has to be read before the new pad is added, as the count so far is the pad's index.
            var number = all.Count();
            // Counting from 0, item 13 gets row 1 and column 0, so x -13.8 and z -2.3. Column 6 is
            // the middle one, which needs an odd RowLength.
            var (row, column) = (number / RowLength, number % RowLength);
            all.Add(Build(item, new((column - RowLength / 2) * Gap, 0, -row * Gap)));
        }
        return all;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.GameObject.Tag == PlayerFacade.LocalTag)
            PlayerFacade.Instance?.Inventory.Controller.EquipItem(Item);
    }

    private static GameObject Build(InventoryItem item, Vector3 at) =>
        new(item.Id, at: at, layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = .8f, IsTrigger = true },
            new Decal
            {
                Size = new(.8f),
                Hole = .8f,
                Color = item.Upgrades.CostTable.ThemeColor.WithAlpha(.8f),
            },
            new GameObject("Icon", at: new(0, 1, 0))
            {
                new SpriteRenderer { Sprite = Kits.Icons.Get(item.Icon), Size = 1.2f },
            },
            new PracticeOffer { Item = item },
        };
}
