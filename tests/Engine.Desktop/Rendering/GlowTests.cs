namespace Engine.Desktop.Tests;

[Collection("Window")]
public sealed class GlowTests
{
    private const int Height = 720;

    /// <summary>A picture is finer with a better quality or a higher resolution of the screen.</summary>
    [Fact]
    public void AFinerPictureGlowsAsFar()
    {
        using var booth = new PictureBooth(Height, Height);
        var plain = Glow(Quality.High, 1);

        Assert.InRange(plain, 40, 200);
        Assert.InRange(Glow(Quality.High, 2), plain - 12, plain + 12);
        Assert.InRange(Glow(Quality.Ultra, 1), plain - 12, plain + 12);
        Assert.InRange(Glow(Quality.Ultra, 2), plain - 12, plain + 12);

        float Glow(Quality quality, float scale) =>
            booth
                .Take(
                    game =>
                    {
                        (Display.Current.Quality, Display.Current.RenderScale) = (quality, scale);
                        Looks.Base = new SceneLook { HasFog = false, Fog = Vector3.Zero };
                        game.Scenes.Active.AddAll([
                            new GameObject("Camera", new(0, 0, -10)) { new Camera { FlatSize = 5 } },
                            new GameObject("Lamp") { new MeshRenderer { Model = Shapes.Box(0x20ff20) } },
                        ]);
                    },
                    0
                )[0]
                // This is as far from the lamp as the glow of a plain picture is clearly visible.
                .At(Height / 2 + Height / 10 + 15, Height / 2)
                .Y;
    }
}
