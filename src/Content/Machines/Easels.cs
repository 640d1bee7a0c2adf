using Torvik.Content.Models;
using Torvik.Places;
using static Kits.Ui;

namespace Torvik.Content.Machines;

/// <summary>Boards that tell from afar what something costs.</summary>
internal static class Easels
{
    private const float TextScale = .0185f;

    /// <param name="icon">Null for amounts that come with an icon of their own.</param>
    /// <param name="facing">The direction from which it is read.</param>
    public static GameObject Price(string? icon, Vector3 at, float facing, out Label amount)
    {
        // Prices of five digits get smaller letters.
        var number = Text("", TextStyles.Number with { Size = 40 }).Grow();
        amount = number.Need<Label>();
        var row = icon is null ? Row(6)[number] : Row(6)[Icon(icon, 38), number];
        var text = Canvas("Price")[row.Fill((8, 0, 8, 0))].Size(172, 84);
        text.Need<Canvas>().IsInWorld = true;
        text.Add(new CanvasGroup { TakesPointer = false });
        text.Transform.LocalAngles = new(0, 180, 0);
        text.Transform.LocalScale = new(TextScale);
        return new GameObject("Board", at: at, turn: new(0, facing, 0))
        {
            new MeshRenderer { Model = ProjectBoard.Easel },
            new ContactShade { Radius = 1.1f },
            Foot(),
            new GameObject("Paper", at: ProjectBoard.PaperPlace, turn: new(-ProjectBoard.Lean, 0, 0)) { text },
        };
    }

    /// <summary>Nobody walks through sheet and legs. Rocks may still grow close to them.</summary>
    public static GameObject Foot()
    {
        var (centre, size) = (new Vector3(0, 2, -.3f), new Vector3(3.2f, 4, 1));
        return new("Foot", layer: WorldLayers.Detectors)
        {
            new BoxCollider { Centre = centre, Size = size },
            new NavObstacle { Centre = centre, Size = size },
        };
    }
}
