using Oskel;
using Torvik.Collectables;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Items;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>A chest with the winners' prizes. They only look at it: everybody has his share by then.</summary>
[Content]
public static class WinnersChests
{
    private const float SecondsToWait = 1.5f;

    /// <summary>The place where the chest comes down; its own z leads to the players who look on.</summary>
    /// <param name="light">The light, which is off until then.</param>
    /// <param name="team">The team to which the chest belongs; null where all win together.</param>
    internal static GameObject Place(GameObject light, int? team = null)
    {
        var place = new GameObject("Chest place");
        var eye = MatchViews.Eye("Prize camera", new(3.6f, 5.6f, 12.5f), new(-.6f, 2.6f, -5), out var camera);
        // The camera cuts there. In a match against each other it may come from the neighbours' garden, and a flight
        // over the street would last until the chest is down.
        camera.Blend = 0;
        // The winners stand beside the chest.
        camera.LeastAspect = 1.25f;
        return new("Prize")
        {
            place,
            eye,
            light,
            new MultiplayerMapChestReward
            {
                Team = team,
                Chest = WinnersChest,
                PlaceToSpawn = place.Transform,
                VirtualCamera = camera,
                RewardLight = light,
            },
        };
    }

    /// <summary>The chest. It waits high above the place.</summary>
    [Unseen]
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
