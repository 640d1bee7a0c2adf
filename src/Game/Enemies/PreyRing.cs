using Torvik.Hero;

namespace Torvik.Enemies;

/// <summary>A ring at the feet of an enemy that is after this game's player, so that he sees it in a crowd.</summary>
public sealed class PreyRing : Component
{
    /// <summary>World units by which the ring is wider than the enemy.</summary>
    private const float Margin = .35f;
    private const float SecondsToShow = .25f;

    private static readonly Color Threat = Color.Hex(0xFF4B3A);

    private NetworkEnemy _enemy = null!;
    private Decal _ring = null!;
    private float _shown;

    protected override void OnCreate()
    {
        _enemy = Need<NetworkEnemy>();
        _ring = new Decal
        {
            Size = new((Get<NavAgent>()?.Radius ?? 1) + Margin),
            Hole = .8f,
            Enabled = false,
        };
        GameObject.Add(new GameObject("Prey Ring") { _ring });
    }

    protected override void OnFrame()
    {
        var isMine = _enemy.IsFighting && PlayerFacade.Instance is { } player && _enemy.Prey == player.GameObject;
        _shown = Math.Clamp(_shown + (isMine ? 1 : -1) * Time.Delta / SecondsToShow, 0, 1);
        _ring.Enabled = _shown > 0;
        _ring.Color = Threat.WithAlpha(.85f * _shown);
        _ring.Transform.LocalScale = new(2 - Easing.Apply(_shown, Ease.OutBack));
    }
}
