using Oskel;
using Torvik.Collectables;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Items;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>What winners get is in it. It is only looked at: everybody has his share by then.</summary>
[Content]
public static class WinnersChests
{
    private const float SecondsToWait = 1.5f;

    /// <summary>Where it comes down; its own z leads to whoever looks on.</summary>
    /// <param name="light">Off until then.</param>
    /// <param name="team">Whose it is; null where all win together.</param>
    internal static GameObject Place(GameObject light, int? team = null)
    {
        var place = new GameObject("Chest place");
        var eye = MatchViews.Eye("Prize camera", new(3.6f, 5.6f, 12.5f), new(-.6f, 2.6f, -5), out var camera);
        // Against each other one comes from the neighbours' garden: a flight over the street would last until it is down.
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

    /// <summary>It waits high above the place.</summary>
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
