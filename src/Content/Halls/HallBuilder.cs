using Torvik.Cameras;
using Torvik.Caves;
using Torvik.Content.Doors;
using Torvik.Content.Lighting;
using Torvik.Content.Models;
using Torvik.Places;

namespace Torvik.Content.Halls;

/// <summary>
/// Furnishes one hall of doors. Its origin lies on the terrace in front of the cliff, where the stairs of ivy rise;
/// north, into the mountain, is +z.
/// </summary>
public sealed class HallBuilder
{
    /// <summary>The size of the doors. They are made for the people who come to collect.</summary>
    private const float DoorScale = 1.06f;

    public HallBuilder(string name, GraphicsSetSo air) =>
        Root = new GameObject(name)
        {
            new CaveHubModel(),
            // The picture shows all doors and the mountain behind them, wherever the player stands.
            new GameObject("View", at: new(0, 0, -6.4f))
            {
                new ViewAhead
                {
                    Size = new(46, 17),
                    // Low enough to keep the feet of players who come up the stairs clear of the buttons.
                    Way = new(0, 3.7f, 3),
                    Follows = new(0, .6f),
                    Reach = 14,
                    Pitch = 17,
                    Distance = 33,
                    Fov = 38,
                },
            },
            // The air begins behind the end of the town, whose light it replaces.
            new GameObject("Air", at: new(0, 4, -5.2f))
            {
                new BoxCollider { Size = new(52, 14, 16), IsTrigger = true },
                new GraphicsChangeVolume { GraphicsSet = air },
            },
        };

    public GameObject Root { get; }

    public HallBuilder Door(CaveLoadSettings cave, float x, float z = 0, float facing = 0, bool isOpenFromStart = false)
    {
        var door = CaveDoors.Door(cave, isOpenFromStart);
        door.Transform.LocalScale = new(DoorScale);
        Stand(door, x, z, facing);
        return this;
    }

    /// <param name="room">The radius of its foot; 0 if people can walk over it.</param>
    /// <param name="facing">Degrees from the camera's side, to the right.</param>
    public HallBuilder Put(Model model, float x, float z, float room = 0, float facing = 0, float scale = 1)
    {
        var prop = new GameObject(model.Name, size: new(scale)) { new MeshRenderer { Model = model } };
        if (room > 0)
        {
            prop.Add(new CapsuleCollider { Radius = room / scale, Height = 4 / scale });
            prop.Add(new ContactShade { Radius = room * 1.1f });
        }
        Stand(prop, x, z, facing);
        return this;
    }

    /// <summary>The seal of the Office on the ground in the middle.</summary>
    public HallBuilder Seal(Color color)
    {
        Root.Add(
            new GameObject("Seal", at: new(0, 0, -6.4f))
            {
                new MeshRenderer
                {
                    Model = HallFloor.Seal,
                    Tint = color,
                    CastsShadow = false,
                },
            }
        );
        return this;
    }

    /// <inheritdoc cref="Lamps.Lamp"/>
    public HallBuilder Light(float x, float height, float z, Color color, float brightness = 6, float range = 10)
    {
        Root.Add(Lamps.Lamp(new(x, height, z), color, brightness, range));
        return this;
    }

    private void Stand(GameObject who, float x, float z, float facing)
    {
        who.Transform.LocalPosition = new(x, 0, z);
        who.Transform.LocalAngles = new(0, 180 - facing, 0);
        Root.Add(who);
    }
}
