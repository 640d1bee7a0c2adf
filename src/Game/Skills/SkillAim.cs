using Torvik.Hero;

namespace Torvik.Skills;

/// <summary>Draws a circle on the ground where a skill would work, while the player holds its button or key.</summary>
public sealed class SkillAim : Component
{
    private const float SecondsToFade = .4f;

    /// <summary>The height of the circle: over carpets and tiles, but under the marks of coming blows.</summary>
    private const float Lift = .16f;

    private PlayerFacade _player = null!;
    private PlayerAbilitySkill? _skill;
    private SkillCast? _cast;
    private float _strength;
    private float _lineAlpha;
    private float _groundAlpha;

    public required Decal Line { get; init; }
    public required Decal Ground { get; init; }

    [Runtime]
    public SkillArea Area { get; private set; }

    public bool IsShown => _strength > 0;

    /// <param name="skill">The skill; null when the player has let go.</param>
    public void Aim(PlayerAbilitySkill? skill)
    {
        if (skill == _skill)
            return;

        _skill = skill;
        _cast = skill?.Current is { } level ? new SkillCast(_player, level) : null;
    }

    protected override void OnCreate()
    {
        _player = GetInParents<PlayerFacade>()!;
        (_lineAlpha, _groundAlpha) = (Line.Color.A, Ground.Color.A);
        Show(0);
    }

    protected override void OnLateFrame()
    {
        if (_cast is { } cast)
        {
            Area = _skill!.FindArea(cast);
            Show(1);
        }
        else if (_strength > 0)
            Show(_strength - Time.Delta / SecondsToFade);
    }

    private void Show(float strength)
    {
        _strength = Math.Max(0, strength);
        Line.Enabled = Ground.Enabled = IsShown;
        if (!IsShown)
            return;

        Transform.Position = Area.Middle + new Vector3(0, Lift, 0);
        Line.Size = Ground.Size = new(Area.Radius);
        Line.Color = Line.Color.WithAlpha(_lineAlpha * _strength);
        Ground.Color = Ground.Color.WithAlpha(_groundAlpha * _strength);
    }
}
