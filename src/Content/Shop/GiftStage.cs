using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Shop;

/// <summary>
/// A small place far from everything, where gifts are handed over, and the camera that shows it on the canvas.
/// </summary>
[Content]
public static class GiftStage
{
    /// <summary>The size of the picture, in canvas units.</summary>
    private const float Width = 900;
    private const float Height = 720;

    /// <summary>Pixels for each canvas unit.</summary>
    private const float Sharpness = 1.25f;

    private static readonly Vector3 Place = new(0, -300, -900);

    /// <summary>The light of the stage: warm, from the front, and without haze.</summary>
    private static readonly SceneLook Look = SceneLook.Town with
    {
        HasFog = false,
        Vignette = 0,
        SunDirection = new(.35f, .7f, -.8f),
    };

    public static Model Podium { get; } = Modeller.Make(BuildPodium, name: "Gift podium");

    /// <param name="layer">The object that shows the gift. The stage is filmed while it is active.</param>
    /// <param name="ground">The ground where the giver stands.</param>
    /// <param name="picture">The picture of the stage. Lay it over the lower edge of the layer.</param>
    internal static GameObject Build(GameObject layer, out GameObject ground, out GameObject picture)
    {
        var image = new RawImage { TakesPointer = false };
        picture = new GameObject("Giver") { image }
            .Size(Width, Height)
            .At(At.Bottom);
        ground = new GameObject("Ground");
        var eye = new Camera
        {
            Fov = 20,
            Far = 30,
            Look = Look,
            Enabled = false,
        };
        layer.Add(
            new RenderToTextureScript
            {
                PreviewCamera = eye,
                PreviewTexture = [image],
                StartStopOnEnable = true,
                Width = (int)(Width * Sharpness),
                Height = (int)(Height * Sharpness),
            }
        );
        return new GameObject("Gift stage", at: Place)
        {
            ground,
            new GameObject("Eye", at: new(0, 3.7f, -10.7f), turn: new(11, 0, 0)) { eye },
        };
    }

    private static Geometry BuildPodium() =>
        Lathe(28, Color.Hex(0x7C6AA6), (0, -.2f), (.74f, -.2f), (.78f, -.08f), (.84f, -.03f), (.8f, 0), (0, 0))
            .Add(Lathe(28, Paints.Gold, (0, -.06f), (.87f, -.06f), (.87f, -.03f), (0, -.03f)));
}
