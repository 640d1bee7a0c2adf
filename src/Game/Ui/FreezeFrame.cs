namespace Torvik.Ui;

/// <summary>
/// Keeps the picture of the place that the player leaves, and lets the next place appear through it. It belongs beside
/// the image that shows it, over the world and under everything else.
/// </summary>
public sealed class FreezeFrame : MonoSingleton<FreezeFrame>
{
    private Tween _fading;
    private RenderTexture? _picture;

    /// <summary>A camera that only draws that picture.</summary>
    public required Camera Camera { get; init; }

    public required RawImage Image { get; init; }

    /// <summary>Keeps the next picture that is drawn.</summary>
    public void Take()
    {
        Clear();
        var size = Display.Current.Pixels;
        _picture = new RenderTexture("Freeze frame", (int)size.X, (int)size.Y) { IsLikeWindow = true };
        Camera.Target = _picture;
        Camera.GameObject.Active = true;
    }

    /// <summary>Covers the world with the picture and dissolves it.</summary>
    public void Dissolve(float delay, float seconds)
    {
        Camera.GameObject.Active = false;
        Image.Texture = _picture;
        Image.Color = Color.White;
        Image.Enabled = true;
        _fading = Image.FadeTo(0, seconds).SetDelay(delay).OnComplete(Clear);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Camera.Drawing += LookLikeMain;
        Clear();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Camera.Drawing -= LookLikeMain;
        Clear();
    }

    /// <summary>Moves the camera to the main one. Only now is it known where that has gone in this frame.</summary>
    private static void LookLikeMain(Camera camera)
    {
        if (Camera.Main is not { } main)
            return;

        camera.Transform.Position = main.Transform.Position;
        camera.Transform.Rotation = main.Transform.Rotation;
        (camera.Fov, camera.Near, camera.Far) = (main.Fov, main.Near, main.Far);
    }

    private void Clear()
    {
        _fading.Kill();
        Image.Enabled = false;
        Image.Texture = null;
        Camera.GameObject.Active = false;
        Camera.Target = null;
        _picture?.Release();
        _picture = null;
    }
}
