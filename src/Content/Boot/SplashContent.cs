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
        var sound = new AudioSource();
        var screen = new RawImage { Covers = true };
        var black = new CanvasGroup { Alpha = 0 };
        return new GameObject("Splash Screen")
        {
            new Canvas(),
            sound,
            Box().Named("Logo").With(screen).With(new VideoPlayer { Clip = new StudioLogo(), Screen = screen, Output = sound }),
            Plain(Color.Black).Fill().Named("Black").With(black),
            new SplashScreen { Black = black },
        };
    }

    [InScene("Splash Screen")]
    public static GameObject Camera() => new("Camera") { new Camera { Background = Color.Black } };
}
