using Torvik.Combat;
using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Hero.Reactions;

/// <summary>
/// Closes the page that the player looks at when somebody attacks him in a match, where time does not stop for it. What
/// he has chosen there is already done.
/// </summary>
public sealed class CallToArms : Component
{
    private PlayerFacade _player = null!;

    /// <summary>The modes of the screen that hide the world.</summary>
    public required UiAnimState[] Pages { get; init; }

    public required UiAnimState PlayState { get; init; }

    protected override void OnCreate() => _player = Need<PlayerFacade>();

    protected override void OnEnable()
    {
        _player.IsInCombatChanged += LookUp;
        _player.Hittable.HitEvent += Feel;
    }

    protected override void OnDisable()
    {
        _player.IsInCombatChanged -= LookUp;
        _player.Hittable.HitEvent -= Feel;
    }

    private void LookUp()
    {
        if (_player.IsInCombat)
            PutAway();
    }

    // A player who digs under attack does not count as fighting.
    private void Feel(HitResult hit) => PutAway();

    private void PutAway()
    {
        if (!Array.Exists(Pages, static page => page.IsActive))
            return;

        TriumphView.Instance.OrNull()?.End();
        PlayState.ResetToState();
    }
}
