using Torvik.Hero;
using Torvik.Skills;
using Torvik.Ui;

namespace Torvik.Town;

/// <summary>
/// Lets a teacher cheer when the player has learned something, as soon as the screen no longer hides the teacher.
/// </summary>
public sealed class ProudTeacher : Component
{
    private bool _isProud;

    /// <summary>The mode of the screen in which the world is seen.</summary>
    public required UiAnimState PlayState { get; init; }

    public Signal OnCheer { get; } = [];

    protected override void OnCreate() =>
        PlayerFacade.Follow(
            this,
            player => player.Skills.Learned += OnLearned,
            player => player.Skills.Learned -= OnLearned
        );

    protected override void OnFrame()
    {
        if (!_isProud || !PlayState.IsActive)
            return;

        _isProud = false;
        OnCheer.Raise();
    }

    private void OnLearned() => _isProud = true;
}
