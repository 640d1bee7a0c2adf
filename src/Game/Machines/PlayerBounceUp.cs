using Torvik.Hero;

namespace Torvik.Machines;

/// <summary>
/// Throws a player who steps onto it straight up. He can steer in the air, but obstacles on the ground stop him there,
/// too. If he comes down on it, he bounces again.
/// </summary>
public sealed class PlayerBounceUp : TagTrigger
{
    private const float Duration = 2;

    /// <summary>World units.</summary>
    private const float FullHeight = 30;

    private Routine? _bounce;

    /// <summary>
    /// The part of <see cref="FullHeight"/> at which the player is, from the beginning of the bounce (0) to its end
    /// (1).
    /// </summary>
    public required Curve JumpAnim { get; init; }

    public Signal OnBounce { get; } = [];

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        if (PlayerFacade.Instance is not { Control.IsLocked: false } player)
            return;

        _bounce?.Stop();
        _bounce = Run(Bounce(player));
        OnBounce.Raise();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (_bounce is not { IsDone: false })
            return;

        _bounce.Stop();
        PlayerFacade.Instance?.Animator.ToggleFlight(false);
    }

    private IEnumerator<Wait> Bounce(PlayerFacade player)
    {
        player.Animator.ToggleFlight(true);
        var height = JumpAnim.At(0);
        for (var passed = 0f; passed < Duration && player.Exists(); )
        {
            passed += Time.Delta;
            var next = JumpAnim.At(passed / Duration);
            if (next != height)
                player.Movement.Rise(FullHeight * (next - height));
            if (next < height && player.CharacterController.IsGrounded)
                break;

            height = next;
            yield return Wait.Frame;
        }
        player.OrNull()?.Animator.ToggleFlight(false);
    }
}
