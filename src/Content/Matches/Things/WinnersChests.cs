using Oskel;
using Torvik.Collectables;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Items;

namespace Torvik.Content.Matches;

/// <summary>What winners get is in it. It is only looked at: everybody has his share by then.</summary>
[Content]
public static class WinnersChests
{
    private const float SecondsToWait = 1.5f;

    public static GameObject WinnersChest()
    {
        var whole = new GameObject("Winners' chest", size: new(2));
        var effects = whole.WithEffects(Rarity.Legendary);
        whole.Add(
            new GameObject("Chest")
            {
                new MeshRenderer { Model = CaveMachines.GoldenChest },
                new ContactShade { Radius = 1.1f },
                new GameObject("Lid", at: CaveMachines.ChestLidPlace)
                {
                    new MeshRenderer { Model = CaveMachines.GoldenChestLid },
                }.As(out var lid),
                GameSounds.ChestOpens.ToObject(out var opening),
            }
        );
        whole.Add(
            new ChestFromAbove
            {
                Effects = effects,
                Lid = lid.Transform,
                SecondsClosed = SecondsToWait,
                OnOpened = { opening.PlaySound },
            }
        );
        return whole;
    }
}
