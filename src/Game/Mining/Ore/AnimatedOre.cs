namespace Torvik.Mining;

/// <summary>Lets the most expensive ores shimmer, each piece in its own rhythm.</summary>
public sealed class AnimatedOre : Component
{
    private float _speed;
    private float _time;

    public required MeshRenderer MeshRenderer { get; init; }

    protected override void OnEnable() => _speed = Dice.Range(.4f, 2f);

    protected override void OnFrame()
    {
        _time += Time.Delta * _speed;
        MeshRenderer.Glow = ResourceFlying.Glow * (1.5f + MathF.Sin(_time * 4));
    }
}
