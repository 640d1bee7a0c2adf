using Torvik.Caves;
using Torvik.Content.Models;
using Torvik.Hud;
using Torvik.Localization;
using static Kits.Ui;

namespace Torvik.Content.Doors;

/// <summary>
/// The names over the doors. Their boards lean back, straight towards the eye of the game, which looks down at them.
/// </summary>
public static class DoorSigns
{
    /// <summary>World units of a canvas unit.</summary>
    private const float Scale = .025f;
    private const float Width = 242;
    private const float Height = 54;

    /// <summary>Degrees that a board leans back in a cave, where the eye of the game looks down steeply.</summary>
    private const float UsualLean = 47;

    private static readonly Vector3 Place = new(0, 6.5f, .1f);

    private static readonly TextStyle Name = TextStyles.Heading with { Size = 31 };
    private static readonly TextStyle NameOfShut = TextStyles.Heading with { Size = 27 };
    private static readonly TextStyle Wish = new(17) { Color = Color.Hex(0x6A3B2C), Weight = .03f };

    public static GameObject Board(Color rim, float lean = UsualLean) =>
        new("Board", Place, new(-lean, 0, 0))
        {
            new MeshRenderer { Model = DoorFaces.Board, Tint = rim },
        };

    public static GameObject Open(CaveLoadSettings cave, float lean) =>
        Written(lean, NameLabel(cave.LocalizationId, Name).Fill());

    /// <summary>The sign of any other place.</summary>
    /// <param name="key">The key of its name.</param>
    public static GameObject Open(string key) => Written(UsualLean, NameLabel(key, Name).Fill());

    /// <summary>The name, and below it what the door waits for.</summary>
    public static GameObject Shut(CaveLoadSettings cave, float lean)
    {
        var below = CaveLoadSettingsCollection.Instance.List.Find(other => other.CaveLevel == cave.CaveLevel - 1);
        return Written(
            lean,
            NameLabel(cave.LocalizationId, NameOfShut).Fill((0, 0, 0, 21)),
            Text("", Wish)
                .With<ShutDoorText>(text =>
                {
                    text.Cave = cave;
                    text.RunePlace = below;
                    text.RuneKey = "door_rune";
                    text.BuildersKey = "door_builders";
                })
                .Fill((0, 31, 0, 0))
        );
    }

    /// <summary>A board at a machine, half as large. Its text may change.</summary>
    public static GameObject Small(string key, out LocalizationRichTextLabel text)
    {
        const float Size = .5f;

        var label = NameLabel(key, Name).Fill();
        text = label.Need<LocalizationRichTextLabel>();
        return new GameObject("Sign", at: new(0, .2f, 0), turn: new(0, 180, 0), size: new(Size))
        {
            Board(Color.Hex(0xC8455A)),
            Written(UsualLean, label),
        };
    }

    private static GameObject NameLabel(string key, TextStyle style) =>
        Text("", style).With<LocalizationRichTextLabel>(label => label.LocalizationKey = key);

    private static GameObject Written(float lean, params GameObject?[] lines)
    {
        var text = Canvas("Text")[lines].Size(Width, Height);
        text.Need<Canvas>().IsInWorld = true;
        text.Add(new CanvasGroup { TakesPointer = false }.As(out var group));
        text.Add(new BehindHeroPlate { Group = group });
        text.Transform.LocalPosition = new(0, 0, .16f);
        text.Transform.LocalAngles = new(0, 180, 0);
        text.Transform.LocalScale = new(Scale);
        return new GameObject("Name", Place, new(-lean, 0, 0)) { text };
    }
}
