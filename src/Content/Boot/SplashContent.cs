namespace Torvik.Content.Boot;

[Content]
public static class SplashContent
{
    [InScene("Splash Screen")]
    public static GameObject Camera() => new("Camera") { new Camera { Background = Color.Black } };
}
