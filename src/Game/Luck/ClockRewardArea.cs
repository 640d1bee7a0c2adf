namespace Torvik.Luck;

/// <summary>A part of a <see cref="RewardClock"/>.</summary>
public sealed class ClockRewardArea : Component
{
    private const float SecondsToShrink = 1;
    private const float SecondsOfRegret = 2;

    private Color _color;
    private float _extent;

    /// <summary>The fill of the part, which begins at the top and goes clockwise.</summary>
    public required Image FillImage { get; init; }
    public required Label MultiplierText { get; init; }

    /// <summary>Moves the text from the middle of the clock to that of the part.</summary>
    public required Transform MultiplierContainer { get; init; }

    public Color HoverColor { get; set; } = Color.White;
    public Color LooseColor { get; set; } = Color.Black;

    [Runtime]
    public int Multiplier { get; private set; }

    /// <param name="start">The start of the part, clockwise from the top; 1 is the whole clock.</param>
    /// <param name="size">The size of the part; 1 is the whole clock.</param>
    public void Init(float start, float size, int multiplier)
    {
        (Multiplier, _extent, _color) = (multiplier, size * 360, FillImage.Color);
        Transform.LocalAngles = new(0, 0, -start * 360);
        MultiplierContainer.LocalAngles = new(0, 0, -_extent / 2);
        FillImage.Amount = size;
        MultiplierText.Text = $"×{multiplier}";
        MultiplierText.Transform.LocalScale = new(1 + size);
        MultiplierText.Transform.Rotation = Quaternion.Identity;
    }

    /// <summary>Whether a hand points at the part. Its start belongs to it; its end doesn't.</summary>
    public bool IsInRange(Transform hand) => Numbers.Repeat(Transform.Angles.Z - hand.Angles.Z, 360) < _extent;

    public void Focus() => FillImage.Color = HoverColor;

    public void Blur() => FillImage.Color = _color;

    public void PlayLooseAnimation()
    {
        var text = MultiplierText.Transform;
        Tween.KillAll(text, complete: true);
        Tween.KillAll(FillImage);
        text.LocalScale = Vector3.One;
        text.ScaleTo(0, SecondsToShrink).SetEase(Ease.OutSine).SetLoops(2, LoopType.Yoyo);
        FillImage.Color = LooseColor;
        FillImage.ColorTo(_color, SecondsOfRegret).SetEase(Ease.OutSine);
    }
}
