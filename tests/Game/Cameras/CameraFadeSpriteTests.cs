/*
 * Checks that a dark sprite fades in and out and is enabled only while it is needed.
 */
namespace Torvik.Cameras.Tests;

public sealed class CameraFadeSpriteTests
{
    [Fact]
    public void ADarkThatIsCalledBackGoesFromWhereItIs()
    {
        using var game = new TestGame();
        var sprite = new SpriteRenderer();
        var fade = new CameraFadeSprite();
        game.Add(new GameObject("Dark") { sprite, fade });
        Assert.False(sprite.Enabled);

        fade.FadeIn(.8f);
        game.RunFor(.4f);
        var half = sprite.Color.A;
        fade.FadeOut();
        game.RunFor(.1f);
        // Fading out starts from the alpha reached so far, so the value must not rise above half
        // on its way down.
        Assert.InRange(sprite.Color.A, .01f, half);
        game.RunFor(.5f);
        Assert.False(sprite.Enabled);

        fade.FadeIn(.8f);
        game.RunFor(.9f);
        Assert.Equal(.8f, sprite.Color.A, .01f);
    }
}
