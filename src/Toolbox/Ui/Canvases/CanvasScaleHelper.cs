namespace Torvik.Ui;

/// <summary>Gives its rectangle another place after the first frame, when everything is laid out.</summary>
public sealed class CanvasScaleHelper : Component
{
    public Vector2 AnchoredPosition { get; set; }
    public Vector2 SizeDelta { get; set; }
    public Vector2 AnchorMin { get; set; }
    public Vector2 AnchorMax { get; set; } = Vector2.One;

    public void SetCanvasParams()
    {
        Rect.Position = AnchoredPosition;
        Rect.SizeDelta = SizeDelta;
        Rect.AnchorMin = AnchorMin;
        Rect.AnchorMax = AnchorMax;
    }

    protected override void OnStart() => Run(SetLate());

    private IEnumerator<Wait> SetLate()
    {
        yield return Wait.EndOfFrame;
        SetCanvasParams();
    }
}
