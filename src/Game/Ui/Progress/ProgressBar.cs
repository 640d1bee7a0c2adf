namespace Torvik.Ui;

/// <summary>Shows a value as the filled part of an image, and updates it once in each frame.</summary>
public class ProgressBar : Component
{
    public required Image Image { get; init; }

    /// <summary>The value that was last set.</summary>
    [Runtime]
    public float Progress { get; private set; }

    /// <summary>The value that is drawn.</summary>
    [Runtime]
    public float DisplayedProgress { get; set; }

    public void Set(float value) => Progress = value;

    /// <summary>Sets and shows a value at once.</summary>
    public void SetRaw(float value)
    {
        Progress = value;
        DisplayedProgress = value;
        Draw();
    }

    public void Draw() => Image.Amount = DisplayedProgress;

    /// <summary>Moves the displayed value towards the one that was set. Override it for that.</summary>
    protected virtual void Main() { }

    protected override void OnFrame()
    {
        Main();
        Draw();
    }
}
