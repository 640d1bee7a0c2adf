/*
 * Follows a preview camera through enabling, disabling, resizing and destroying its page, and
 * checks that camera, texture and image stay in step.
 */
namespace Velmora.Tests;

public sealed class RenderToTextureTests
{
    [Fact]
    public void ACameraOnlyWorksWhileItsPictureIsLookedAt()
    {
        using var game = new TestGame();
        var (camera, image) = (new Camera(), new RawImage());
        game.Add(camera);
        game.Add(image);
        var preview = new RenderToTextureScript
        {
            PreviewCamera = camera,
            PreviewTexture = [image],
            StartStopOnEnable = true,
        };
        // The page starts inactive, so that activating it is what starts the rendering.
        var page = game.Add(new GameObject("Page", active: false) { preview });
        page.Active = true;
        Assert.True(camera.IsActive);
        Assert.Same(camera.Target, image.Texture);

        page.Active = false;
        Assert.False(camera.IsActive);
        var last = image.Texture;
        page.Active = true;
        // Hiding the page keeps its texture for the next time; only the new size below replaces
        // and releases it.
        Assert.Same(last, image.Texture);

        preview.StopRender();
        preview.StartRender(64, 32);
        Assert.Equal((64, 32), (image.Texture!.Width, image.Texture.Height));
        Assert.True(((RenderTexture)last!).IsReleased);

        page.Destroy();
        // The cleanup is checked after one more frame.
        game.Step();
        Assert.False(camera.IsActive);
        Assert.Null(image.Texture);
    }
}
