namespace Torvik.Hero;

/// <summary>A mark under a character's feet that is there while it walks.</summary>
public sealed class PlayerMoveIndicator : Component
{
    private SpriteRenderer _mark = null!;
    private IMovement _movement = null!;
    private float _alpha;

    /// <summary>How much its opacity changes in a second; 1 is its full opacity.</summary>
    public float FadeSpeed { get; set; } = 5;

    public Color TargetColor { get; set; } = Color.White;

    protected override void OnCreate()
    {
        _mark = GetInChildren<SpriteRenderer>()!;
        _movement = GetInParents<IMovement>()!;
    }

    protected override void OnFrame()
    {
        _alpha = Numbers.MoveTowards(_alpha, _movement.IsMoving ? 1 : 0, FadeSpeed * Time.Delta);
        _mark.Color = TargetColor.WithAlpha(TargetColor.A * _alpha);
    }
}
