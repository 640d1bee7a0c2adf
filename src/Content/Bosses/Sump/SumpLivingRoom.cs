using Torvik.Content.Enemies;
using Torvik.Content.Floors;

namespace Torvik.Content.Bosses;

/// <summary>
/// The room in which a swallowed player sits. It has its own camera and lamp. Place it far below the arena and switch
/// it on for two seconds: the picture then shows the room.
/// </summary>
[Content]
public static class SumpLivingRoom
{
    /// <summary>The priority of the room's camera, above every camera of the fight.</summary>
    private const int CameraPriority = 100;

    /// <summary>
    /// The place in the middle of the sofa. Put the swallowed digger's figure there, with
    /// <see cref="SumpClips.Visit"/>.
    /// </summary>
    public const string Seat = "Seat";

    public static GameObject LivingRoom() =>
        new("Uncle Sump's living room")
        {
            Show(SumpHome.Room, 0, 0, 0),
            Show(SumpHome.Portrait, .35f, 2.05f, -2.36f),
            Show(SumpHome.Sofa.Whole, 0, 0, -1.05f),
            Show(SumpHome.Lamp.Whole, 1.55f, 0, -1.2f),
            Show(SumpHome.Slippers.Whole, -.75f, .04f, .45f, 24),
            Show(SumpHome.Gramophone.Whole, -2.35f, .98f, -1.0f, 40),
            Show(SumpHome.Drawers.Whole, -2.4f, 0, -1.05f, 40),
            Show(SumpHome.Aspidistra.Whole, 2.75f, 0, -.75f),
            Show(RepossessionYard.Armchair, 2.35f, 0, .55f, -52),
            Guest(),
            new GameObject(Seat, WorldScale.ToObject(new(0, 0, -.95f))),
            Light(1.5f, 1.9f, -.8f, 0xFFC070, 5.4f, 13),
            Light(-1.2f, 2.9f, 2.4f, 0xFFD9A0, 3.4f, 14),
            Light(0, 4.4f, -1.4f, 0x58E8A8, 3, 9),
            new GameObject("Eye", WorldScale.ToObject(new(0, 3.0f, 7.6f)), new(16, 180, 0))
            {
                new VirtualCamera
                {
                    Priority = CameraPriority,
                    Fov = 30,
                    Blend = 0,
                    NoiseGain = .6f,
                },
            },
        };

    /// <summary>A guest who came to deliver a letter, some years ago.</summary>
    private static GameObject Guest() =>
        new("Guest", WorldScale.ToObject(new(2.31f, .13f, .61f)), new(0, 52, 0))
        {
            new Animator
            {
                Rig = Nib.Body.Rig,
                Controller = new() { ["Sit"] = new(SumpClips.Lodge) },
            },
            new SkinnedRenderer { Model = Nib.Body.Model },
        };

    /// <param name="turn">Degrees to the right, as the player sees it.</param>
    private static GameObject Show(Model model, float x, float y, float z, float turn = 0) =>
        new(model.Name, WorldScale.ToObject(new(x, y, z)), new(0, -turn, 0)) { new MeshRenderer { Model = model } };

    private static GameObject Light(float x, float y, float z, uint color, float strength, float range) =>
        new("Light", WorldScale.ToObject(new(x, y, z)))
        {
            new PointLight
            {
                Color = Color.Hex(color),
                Intensity = strength,
                Range = range,
            },
        };
}
