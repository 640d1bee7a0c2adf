using Torvik.Content.Models;
using Torvik.Content.Town;
using Torvik.Town;

namespace Torvik.Content.PlaceKit;

/// <summary>Boards with things that the Deep Office and the village want to be known.</summary>
[Content]
public static class Signs
{
    private const float ReadingDistance = 4.5f;

    /// <param name="key">The key of its text.</param>
    public static GameObject Board(string key)
    {
        var sign = new GameObject("Sign")
        {
            new MeshRenderer { Model = CaveMachines.SignBoard },
            new ContactShade { Radius = .9f },
            new GameObject("Foot")
            {
                new BoxCollider { Centre = new(0, 1.5f, 0), Size = new(2.6f, 3, .5f) },
            },
        };
        LetRead(sign, key);
        return sign;
    }

    /// <summary>Lets players who come near read what is written on a thing.</summary>
    /// <param name="key">The key of its text.</param>
    public static void LetRead(GameObject thing, string key)
    {
        thing.Add(new SphereCollider { Radius = ReadingDistance, IsTrigger = true });
        thing.Add(Townsfolk.Bubble(thing.Transform, out var bubble));
        thing.Add(new Inscription { Bubble = bubble, Key = key });
    }
}
