namespace Velmora;

/// <summary>Shows on the canvas what a camera of its own sees, such as a figure in a menu.</summary>
public sealed class RenderToTextureScript : Component
{
    private RenderTexture? _previewRender;

    /// <summary>
    /// The camera. It rests while nothing is rendered. Without a background the canvas is seen round what the camera
    /// sees.
    /// </summary>
    public required Camera PreviewCamera { get; init; }

    /// <summary>The images that show the picture. They keep the last one when rendering ends.</summary>
    public required IReadOnlyList<RawImage> PreviewTexture { get; init; }

    /// <summary>True if it renders as long as its object is active.</summary>
    public bool StartStopOnEnable { get; init; }

    /// <summary>The width in pixels. A change counts from the next start on.</summary>
    public int Width { get; set; } = 512;

    /// <inheritdoc cref="Width"/>
    public int Height { get; set; } = 512;

    [Runtime]
    public bool IsRendering { get; private set; }

    public void StartRender(int width, int height)
    {
        (Width, Height) = (width, height);
        StartRender();
    }

    public void StartRender()
    {
        if (IsRendering)
            return;

        IsRendering = true;
        if (_previewRender is not { } old || (old.Width, old.Height) != (Width, Height))
        {
            _previewRender?.Release();
            _previewRender = new RenderTexture(Name, Width, Height);
        }
        PreviewCamera.Target = _previewRender;
        PreviewCamera.Enabled = true;
        foreach (var image in PreviewTexture)
            (image.Enabled, image.Texture) = (true, _previewRender);
    }

    public void StopRender()
    {
        IsRendering = false;
        if (PreviewCamera.Exists())
            PreviewCamera.Enabled = false;
    }

    protected override void OnCreate() => StopRender();

    protected override void OnEnable()
    {
        if (StartStopOnEnable)
            StartRender();
    }

    protected override void OnDisable()
    {
        if (StartStopOnEnable)
            StopRender();
    }

    protected override void OnDestroy()
    {
        StopRender();
        _previewRender?.Release();
        foreach (var image in PreviewTexture)
            if (image.Texture == _previewRender)
                image.Texture = null;
    }
}
