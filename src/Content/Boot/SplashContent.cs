/*
 * Fills the splash scene with a canvas and a camera. The canvas plays StudioLogo through a
 * VideoPlayer and has a black sheet, whose CanvasGroup goes to SplashScreen.
 */
using Torvik.Boot;
using static Kits.Ui;

namespace Torvik.Content.Boot;

/// <summary>What the player sees first.</summary>
[Content]
public static class SplashContent
{
    [InScene("Splash Screen")]
    public static GameObject Logo()
    {
        // Sound and screen are made first, since the player must refer to the very components that
        // sit on the objects.
        var sound = new AudioSource();
        var screen = new RawImage { Covers = true };
        var film = new GameObject("Film")
        {
            screen,
            new VideoPlayer
            {
                Clip = new StudioLogo(),
                Screen = screen,
                Output = sound,
            },
        };
        // Starts fully transparent, or it would hide the film.
        var black = new CanvasGroup { Alpha = 0 };
        return new GameObject("Splash Screen")
        {
            new Canvas(),
            sound,
            film.Fill(),
            new GameObject("Black") { black, Plain(Color.Black).Fill() }.Fill(),
            new SplashScreen { Black = black },
        };
    }

    [InScene("Splash Screen")]
    public static GameObject Camera() => new("Camera") { new Camera { Background = Color.Black } };
}
